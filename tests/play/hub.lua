-- The hub: what it asks the server, where it leads, and what it remembers of it all.
include "shared/account.lua"
join("chef1", "chestnut", "小栗")
wait(1)

-- What it sends at its start, in this order.
local wanted = { "C2S_MAIN_TASK_INFO", "C2S_DAILY_TASK_INFO", "C2S_ACHIEVEMENT_TASK_INFO", "C2S_SignInfo", "C2S_GET_PAY_DAILY_INFO",
  "C2S_GET_PAY_CONTINUED_INFO", "C2S_GET_PAY_TOTAL_INFO", "C2S_GET_MAIL_LIST", "C2S_GET_RANK_LIST", "C2S_COMFORT_RANKING",
  "C2S_TalentTree", "C2S_GET_CHILDREN", "C2S_GET_MARRIAGE_LIST", "C2S_FundInfo", "C2S_SevenDayLogin", "C2S_TodayOnlineTime" }
local requests = {}
for _, message in ipairs(log()) do
  if message.direction == "in" then requests[#requests + 1] = message.name end
end
local start
for i, request in ipairs(requests) do start = start or request == wanted[1] and i end
for i, request in ipairs(wanted) do expect("request " .. i, requests[start + i - 1], request) end

-- New totals.
server.push("S2C_RefreshTitleInfo", { Gold = 100000, Exp = 150, Diamond = 1234567, CardExp = 5 })
wait(0.1)
expect("gold", text "TitleGold/ItemValue", "10.00万")
expect("diamonds", text "TitleDiamond/ItemValue", "1234567")
expect("experience", text "ExpSliderText", "150/600")

-- What is locked says so and changes nothing.
tap "ArenaLock"
wait_for('text "Tex_TipsInfo" == "小馆到5级，就开放“厨艺擂台”。"', 2, "the lock's word")
expect("the tab", state "component('MainToggle', Toggle):IsOn()", true)
state [[ player().Level = 6 MessageCenter.SendMessage "UpgradeLevel" ]]
wait(3)
tap "ArenaToggle"
wait_for_form("ArenaUIForm", 2)
expect("the restaurant's buttons", state "node('MainTaskRoot'):IsActiveSelf()", false)
tap "ArenaUIForm/ExitBtn"
wait(0.5)
expect("the restaurant's buttons", state "node('MainTaskRoot'):IsActiveSelf()", true)
expect("the tab", state "component('MainToggle', Toggle):IsOn()", true)

-- The first purchase's gift has a dot after the login, until the player has looked at it.
local function gift_dot() return state "node('FirstChargeRedDot'):IsActiveSelf()" end
expect("the gift's dot", gift_dot(), true)
state "component('MainCity_Info', MainCity_Info):OnClickFirstChar()"
server.push("S2C_FirstPay", { result = 1, BuyedPayids = "[]" })
wait(0.1)
expect("the gift's dot", gift_dot(), false)
tap(front() .. "/ExitBtn")

-- Nothing is offered that has been taken already, though its level is reached.
local function offered(button) return state(("node(%q):IsActiveSelf()"):format(button)) end
state "player().Level = 6 MessageCenter.SendMessage 'UpgradeLevel'"
expect("a week's presents", offered "Btn_SevenDay", true)
expect("the survey", offered "SurveyBtn", true)
state "MessageCenter.SendMessage 'FinishSurvey'"
expect("the survey", offered "SurveyBtn", false)
state [[
  local p = player()
  p.isFinishSurvey = true
  for day = 1, #SysDefine.loginAwardIds do p.sevenDayGainRewards[day] = day end
  MessageCenter.SendMessage "UpgradeLevel"
]]
expect("a week's presents", offered "Btn_SevenDay", false)
expect("the survey", offered "SurveyBtn", false)
state "player().Level = 6 MessageCenter.SendMessage 'UpgradeLevel'"

-- A jump opens its form once; the hub only makes room.
local function jump(key) state(("UIHelps.GotoTargetUIForm(nil, PrivilegeHelper.FindFunction('%s'))"):format(key)) end
jump "dailyTask"
wait(0.1)
expect("open forms", table.concat(open_forms(), " "), "DailyTaskUIForm MainCity_Info")
expect("jumping", state "component('MainCity_Info', MainCity_Info).isJump", false)
jump "main"
wait(0.1)
expect("open forms", table.concat(open_forms(), " "), "MainCity_Info")

-- What is opened from the panel of the last tab leads back there.
tap "ExtraToggle"
wait(0.3)
tap "ExploreBtn"
wait_for_form("PopExploreUIForm", 2)
tap "PopExploreUIForm/ExitBtn"
wait(0.3)
expect("the panel", visible "ExtraPanel", true)
tap "MainToggle"
wait(0.3)
expect("the restaurant's buttons", visible "RightRoot", true)
expect("the panel", visible "ExtraPanel", false)

-- A visit hides everything; afterwards the tab's own parts are back.
state "MessageCenter.SendMessage 'HideAllUI'"
expect("the hub", visible "TitleRoot" or visible "BottomRoot", false)
state "MessageCenter.SendMessage 'ShowAllUI'"
expect("the restaurant's buttons", visible "RightRoot", true)
expect("the panel", visible "ExtraPanel", false)

-- A tab that fails leaves the next ones as they are.
state [[
  local hub = component("MainCity_Info", MainCity_Info)
  local panel = hub.extraPanel
  hub.extraPanel = nil
  pcall(UIHelps.GotoTargetUIForm, nil, PrivilegeHelper.FindFunction "main")
  hub.extraPanel = panel
]]
expect("jumping", state "component('MainCity_Info', MainCity_Info).isJump", false)

-- A mail that brings something.
server.push("S2C_GET_MAIL_LIST", { Result = 1, MailDataList = { { Mid = 1, Id = 1, State = 1 } } })
wait(0.1)
expect("the mail's dot", state "node('MailRedDot'):IsActiveSelf()", true)
expect("the dot of what hides it", visible "LeftCollectionRedDot", true)

-- A duel hides everything, here in place of the settings. Afterwards the day's time is asked for once more, and nothing listens twice.
open "SetUpUIForm"
state [[ UIManager.GetInstance():GetBaseUIForm("SetUpUIForm").CurrentUIType.UIForm_ShowMode = 2 ]]
tap "SetUpUIForm/ExitBtn"
local listeners, asked = count().listeners, #sent "C2S_TodayOnlineTime"
open "SetUpUIForm"
expect("the hub", visible "TitleRoot", false)
tap "SetUpUIForm/ExitBtn"
wait(0.2)
expect("the hub", visible "TitleRoot", true)
expect("the day's time", #sent "C2S_TodayOnlineTime" - asked, 1)
expect("listeners", count().listeners, listeners)

-- What others write is shown as they wrote it, and what nobody knows as nothing.
local function chat(line)
  server.push("S2C_WorldChatOne", line)
  wait(0.1)
  return text "WorldChatBtn/Content"
end
expect("a line", chat { Pid = 7, Name = "阿福", Msg = "<color=#FF0000>便宜卖</color>" }, "阿福：＜color=#FF0000>便宜卖＜/color>")
expect("an unknown emoji", chat { Pid = 7, Name = "阿福", Msg = "987654", IsEmoji = 1 }, "阿福：")

-- A present for five minutes. When it can't be had at once, it can be later.
tap "CollectOffBtn"
wait_for('text "OnlineAwardText" == "领取"', 310, "five minutes")
server.fail("S2C_OnlineAward", {}, 1)
tap "OnlineAwardBtn"
toast(114)
tap "OnlineAwardBtn"
tap "OnlineAwardBtn"
wait_for_form("ItemGainUIForm", 2)
expect("claims", #sent "C2S_OnlineAward", 2)
expect("diamonds have come", player().Diamonds > 0, true)
tap "ItemGainUIForm/ConfirmBtn"
expect("the next one", text "OnlineAwardText":match "^%d%d:%d%d$" ~= nil, true)
tap "CollectOnBtn"

-- The testers' panel. The server obeys it, since it was started for a test.
wait(3) -- for the toast to go
for _ = 1, 3 do tap "Tex_Role_Name" end
tap "Btn_Pop"
write("InputField_PropID", "1104")
write("InputField_PropNum", "7")
shot "testers"
tap "_DevelopTest/Btn_Send"
wait(0.5)
expect("granted", state "SysHelper.GetAppointPropNum(1104)" >= 7, true)
tap "Tex_Role_Name"
