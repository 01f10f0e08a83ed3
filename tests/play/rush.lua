-- A rush from the question to its result; its gold is paid once, whatever happens to the reply.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut", level = 2, partners = 8 })
log_in("chef1", "chestnut")
wait(20)

local function begin()
  tap "FeverBtn"
  wait_for_form("FeverConfirmUIForm", 2)
  wait(0.4) shot "rush-question"
  tap "ConfirmBtn"
  wait(1) shot "rush-clouds"
  wait_for("shop().isFever", 5, "the rush")
end

begin()
wait(1) shot "rush-countdown"
wait(30) shot "rush"

-- A form that hides the others, as a battle does, hides the hub; the clock runs on behind it.
open "CustomerUIForm"
state [[ UIManager.GetInstance():GetBaseUIForm("CustomerUIForm").CurrentUIType.UIForm_ShowMode = 2 ]]
tap "CustomerUIForm/ExitBtn"
local left = text "FeverTimeText"
open "CustomerUIForm"
expect("the hub", visible "FeverTimeRoot", false)
wait(5)
tap "CustomerUIForm/ExitBtn"
wait(0.5)
expect("the clock", tonumber(left:sub(4)) - tonumber(text "FeverTimeText":sub(4)) >= 5, true)

-- Nor does a page that is opened from the worktop bring the ordinary hub back.
local function go(feature) state(("UIHelps.GotoTargetUIForm(nil, PrivilegeHelper.FindFunction(%q))"):format(feature)) wait(0.5) end
local function expect_shown(nodes)
  for node, shown in pairs(nodes) do expect(node, visible(node), shown) end
end
go "monthCard"
go "main"
expect_shown { FeverGold = true, FeverExitBtn = true, TitleDiamond = false, LeftRoot = false }
expect("the music", state "AudioManager.GetAppointAudioSource(0).clip.name", "bg_fever")

state "for _ = 1, #shop().lisGolds do shop().lisGolds[1]:GoldGuide() end"
local counted = state "component('MainCity_Info', MainCity_Info).feverGoldData.itemValue"
expect("gold was counted", counted > 0, true)
server.fail "S2C_FINISH_FEVER"
-- Whoever thinks about breaking it off until it is over isn't asked any longer.
wait_for("text 'FeverTimeText' == '00:02'", 40)
tap "FeverExitBtn"
wait_for_form("FeverExitConfirmUIForm", 1)
wait_for_form("FeverResultUIForm", 40)
wait_to_see("RetryBtn", 3)
local before, paid = player().Gold, state "BlackBoard.Instance.feverTotalMoney"
wait(0.3) shot "rush-failed"
tap "RetryBtn"
wait(4) shot "rush-result"
expect("the gold", player().Gold, before + paid)
expect("the runs left", player().feverCount, 2)
tap "FeverResultUIForm/ExitBtn"
expect("the rush is over", state "shop().isFever", false)
expect("the form in front", front(), "MainCity_Info")

-- One that is broken off pays nothing, and costs no run.
begin()
wait(5)
tap "FeverExitBtn"
wait_for_form("FeverExitConfirmUIForm", 2)
tap "ConfirmBtn"
wait(1)
expect("the results", #sent "C2S_FINISH_FEVER", 2)
expect("the runs left", player().feverCount, 2)
wait(60) shot "after-the-rush" -- no rush ends sooner after the last
local guests = state "#all(CustomerController)"
state "MessageCenter.SendMessage('ForceStopFever', nil)"
expect("guests of an ordinary evening", state "#all(CustomerController)", guests)

-- Gold that the server didn't take is told again before the next one.
before = player().Gold
state "BlackBoard.Instance.feverTotalMoney = 300"
server.fail "S2C_FINISH_FEVER"
open "FeverResultUIForm"
wait_to_see("RetryBtn", 3)
tap { x = 540, y = 1860 }
expect("the form in front", front(), "MainCity_Info")
tap "FeverBtn"
wait(1)
expect("the gold", player().Gold, before + 300)
expect("what is still to be told", state "BlackBoard.Instance.feverTotalMoney", 0)
tap "FeverConfirmUIForm/ExitBtn"
expect("the form in front", front(), "MainCity_Info")

-- A page shows what is its own, amid the rush and after its end, and there are tabs to leave by.
begin()
wait(5)
go "extra"
expect_shown { TitleGold = true, TitleDiamond = true, FeverTimeRoot = true, FeverGold = false, FeverExitBtn = false }
tap "BackpackToggle"
wait_for_form("FeverResultUIForm", 80)
wait(4)
tap "FeverResultUIForm/ExitBtn"
wait(0.5)
expect("the page", front(), "PopBackpackSysUIForm")
expect_shown { LeftRoot = false, TitleGold = false }
tap "MainToggle"
wait(0.5)
expect_shown { LeftRoot = true, TitleGold = true, TitleDiamond = true }

-- The next one begins in sight, wherever the last one has ended; who looks elsewhere while it is counted in comes back to it.
server.seed("chef1", { password = "chestnut", level = 6 })
log_out_and_in()
begin()
go "extra"
wait_for_form("FeverResultUIForm", 80)
wait(4)
tap "FeverResultUIForm/AgainBtn"
wait_for_form("FeverConfirmUIForm", 2)
expect_shown { ExtraPanel = false }
tap "FeverConfirmUIForm/ConfirmBtn"
wait_to_see("FeverTimeRoot", 5)
go "extra"
go "main"
expect("its end, before it has begun", state "component('MainCity_Info', MainCity_Info).feverEnd", 0)
expect_shown { FeverGold = true, LeftRoot = false }
