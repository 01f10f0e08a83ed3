-- One partner's page, as a player comes to it: through the hub and the list.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut", level = 3, partners = 6,
  parts = { cardExp = 20000, bag = { [1201] = 3, [1101] = 30, [1110] = 10, [6101] = 4 } } })
log_in("chef1", "chestnut")

local function speed() return state "shop().aiManager.allCookMap[4101].data.attributtion[2]" end
wait(1)
local slow = speed()

tap "PartnerToggle"
wait_for_form("PartnerUIForm", 3)
wait(1) shot "partner-list"
tap "4101/OpenBtn"
wait_for_form("PartnerRoleInfoUIForm", 3)
wait(3) shot "partner-page"

-- Growing.
tap "Btn_Culture"
wait(0.5) shot "partner-growing"
tap "Btn_CardUpgrade"
wait(0.15) shot "partner-raised"
wait(2) shot "partner-raised-2"
expect("the level", state "player().DicCardLevel[4101]", 2)

-- Held, the button goes on: each request waits for the reply to the one before.
local before = #sent "C2S_CardLvUp"
hold("Btn_CardUpgrade", 1)
wait(1)
expect("several levels", #sent "C2S_CardLvUp" - before > 3, true)
expect("each is one", state "player().DicCardLevel[4101]", 2 + #sent "C2S_CardLvUp" - before)
before = #sent "C2S_CardLvUp"
server.hold "S2C_CardLvUp"
hold("Btn_CardUpgrade", 2)
expect("requests while one is unanswered", #sent "C2S_CardLvUp" - before, 1)
server.release "S2C_CardLvUp" wait(1)

-- A limit takes more.
while state "player().DicCardLevel[4101]" < 9 do tap "Btn_CardUpgrade" wait(0.5) end
tap "Btn_CardUpgrade"
wait_to_see "Breach_mask"
wait(0.5) shot "partner-limit"
tap "Btn_breach"
wait(1)
expect("past the limit", state "player().DicCardLevel[4101]", 10)
tap "Btn_CardAscend" wait(0.5)
expect("a star", state "player().DicQuality[4101]", 2)
tap "Btn_Upgrade" wait(0.5)
shot "partner-grown"
tap "CultureDetailBtn" wait(0.5) shot "partner-abilities"
tap "Btn_define"
tap "CultureExit_T"

-- Talking: five times a day it brings them closer.
for i = 1, 5 do
  tap("Btn_roleInfoFeedback#" .. (i % 3 + 1))
  wait(0.6)
  if i == 1 then
    shot "partner-touched"
    expect("a word from her", visible "Dialogue_bg", true)
    wait(1.6)
    expect("a word after two seconds", visible "Dialogue_bg", false)
  end
end
expect("the favour", state "player().DicCardFavors[4101]", 25)
wait(2)
tap "Btn_roleInfoFeedback#1"
wait(0.5) shot "partner-enough"
expect("the talks that count", #sent "C2S_AddCardFavors", 5)

-- A present.
tap "Btn_Gift" wait(0.5)
tap "Btn_send" toast(2912)
tap "Img_roleInfoUIF_Gift#1"
wait(3) shot "partner-gifts"
tap "Btn_send" wait(0.6) shot "partner-given"
expect("the favour after a present", state "player().DicCardFavors[4101]", 30)
tap "Btn_Gift"

-- A story.
tap "Btn_StoryShow"
wait_for_form("PartnerRoleInfoPopUIForm", 2)
wait(0.6) shot "partner-stories"
tap "StoryModule#2/LockNode" wait(0.5) shot "partner-locked"
tap "StoryModule#1/ShowButton"
wait_for_form("StoryUIForm", 3)
wait(3) shot "partner-story"
tap "SkipBtn" wait(0.5) tap "SkipConfirmBtn"
wait_for_form("PartnerRoleInfoPopUIForm", 3)
wait(0.5) shot "partner-told"
expect("it is told", visible "StoryModule#1/UnCompletedNode", false)
tap "ExitBtn"
expect("nothing more to tell", visible "StoryRedDot", false)

-- Who has grown works better at once.
expect("the cook's speed", speed() > slow, true)

-- Ten levels at once are for those who may. The next limit still asks first.
log_in_again("chef1", { password = "chestnut", level = 10, partners = 6, parts = { cardExp = 90000, bag = { [1101] = 30, [1110] = 10 } } })
tap "PartnerToggle" wait_for_form("PartnerUIForm", 3) wait(0.5)
tap "4101/OpenBtn" wait_for_form("PartnerRoleInfoUIForm", 3)
tap "Btn_Culture" wait(0.5)
local score = player().TotalScore
tap "CardUpgradeFastToggle" tap "Btn_CardUpgrade"
wait(0.3) shot "partner-fast"
local requests = sent "C2S_CardLvUp"
expect("the levels asked for", requests[#requests].Rounds, 8)
expect("the level below the limit", state "player().DicCardLevel[4101]", 9)
expect("the rise that is shown", text "AddText", "+" .. player().TotalScore - score)
tap "Btn_CardUpgrade" wait_to_see("Breach_mask", 2)
expect("nothing is paid before", #sent "C2S_CardLvUp", #requests)
tap "Btn_breach" wait(0.5)
expect("past the limit", state "player().DicCardLevel[4101]", 10)

-- Whoever waits at table shows their card when tapped, each their own.
state "UIHelps.GotoUIForm(nil, 'MainCity_Info')"
wait_for_form("MainCity_Info", 3)
for _, waiter in ipairs { 4104, 4105 } do
  show("card" .. waiter .. "(Clone)") tap("card" .. waiter .. "(Clone)")
  wait_for_form("CardShowUIForm", 2)
  wait(0.4) shot("partner-at-work-" .. waiter)
  expect("whose card it is", picture "CardImg", "card_pic_" .. waiter)
  expect("nothing is left for the next", state "BlackBoard.Instance.showCardData == nil", true)
  tap "CardShowUIForm/ExitBtn" wait(0.5)
end
