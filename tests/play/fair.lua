-- A food fair from its theme to what it has brought.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut", level = 2 })
log_in("chef1", "chestnut")

local function gold() return player().Gold end
local function tickets() return player().TicketNum end
local function choose()
  tap "PopExhibitionUIForm/ThemeBtn#1"
  wait_for_form("PopHoldConsumUIForm", 2)
end

open "PopExhibitionUIForm"
wait_to_see("PopExhibitionUIForm/ThemeBtn#1", 2)
wait(0.5) shot "fair-themes"
expect("the tickets", tickets(), 3)
choose()
wait(0.4) shot "fair-price"

local before = gold()
tap "Btn_define"
wait_for_form("PopCutSceneAniUIForm", 2)
expect("the tickets left", tickets(), 2)
film("fair-opening", 4, { pictures = 6 })
wait_for_form("PopEnterExhibitionUIForm", 4)
wait(7) shot "fair-run"

-- Neither the window nor what lies beside it ends the show.
pcall(tap, { x = 540, y = 1410 })
pcall(tap, { x = 20, y = 1900 })
wait(0.2)
expect("the fair goes on", front(), "PopEnterExhibitionUIForm")
wait_for_form("PopEndExhibitionUIForm", 40)
wait(2.5) shot "fair-over"
wait_to_see("Btn_Receive", 30)
wait(0.5) shot "fair-result"

local profits = state "SysDefine.lisExhibitionResult"
local function expect_city()
  expect("back in the city", front(), "MainCity_Info")
  expect("the city's music", state "AudioManager.GetAppointAudioSource(0).clip.name", "bg_manage")
  expect("tips may show", state "BlackBoard.Instance.CanShowTip and BlackBoard.Instance.CanNoticeShowTip", true)
  expect("the window is closed", visible "_MaskReverse", false)
end
local function count(index) return profits[index]:match ",(%d+)" end
expect("the gold shown", text "PopEndExhibitionUIForm/Tex_goldNum", count(1))
expect("the experience shown", text "PopEndExhibitionUIForm/Tex_expNum", count(2))
expect("the gold in the purse", gold() >= before + tonumber(count(1)), true)
tap "Btn_Receive"
wait(0.3) shot "fair-after"
expect_city()

-- The theme was held; others cost a few diamonds. Who has gone on hears of the result, and sees no show.
open "PopExhibitionUIForm"
wait(0.5) shot "fair-held"
local diamonds = player().Diamonds
tap "Btn_Refresh"
wait(0.5)
expect("the price of other themes", player().Diamonds, diamonds - 20)
choose()
server.hold "S2C_ThemeResult"
tap "Btn_define"
wait(0.2)
tap "Btn_Cancel"
tap "PopExhibitionUIForm/ExitBtn"
wait(0.3)
server.release "S2C_ThemeResult"
wait(0.5) shot "fair-heard"
expect("no show", front(), "MainCity_Info")
expect("the tickets left", tickets() < 2, true)

-- Another player's fair starts from nothing.
restart()
server.seed("chef2", { password = "chestnut", level = 2 })
wait_to_see("LoginUIForm", 20)
log_in("chef2", "chestnut")
open "PopExhibitionUIForm"
wait(0.5)
choose()
tap "Btn_define"
wait_for_form("PopCutSceneAniUIForm", 2)
tap "Skip_btn"
wait_for_form("PopEnterExhibitionUIForm", 1.8)
expect("the takings at first", tonumber(text "PopEnterExhibitionUIForm/Tex_goldNum") < 10, true)

-- Who is logged out in the middle of it finds everything in its place again.
log_out_and_in()
wait(1) shot "fair-left"
expect("the window is closed", visible "_MaskReverse", false)
expect("what floats over the map shows", state "UIFW.UI_Define.AI_ItemRoot:IsActiveSelf()", true)

-- A lost link takes whoever awaits an answer home, out of the fair, too.
log_in_again("chef2", { password = "chestnut", level = 2 })
open "PopSignUIForm"
server.hold "S2C_Sign"
tap "Btn_Sign"
tap "PopSignUIForm/ExitBtn"
open "PopExhibitionUIForm"
wait(0.5)
choose()
tap "Btn_define"
wait_for_form("PopEnterExhibitionUIForm", 8)
server.drop()
toast(132)
wait(1)
expect_city()
