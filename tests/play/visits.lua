-- The calendar and the presents of the first seven days: what is there, what is taken, and what waits.
include "shared/account.lua"
server.seed("guest", { password = "chestnut", level = 3, parts = {
  calendar = { days = 3, last = 1766620800 - 86400 }, visits = { count = 6, last = 0, taken = { [1] = true } },
} })
log_in("guest", "chestnut")
local function mark(day) return visible("SignModule#" .. day .. "/Img_signed_mask") end

open "PopSignUIForm"
wait_to_see("SignModule#4", 3)
wait(0.5)
shot "calendar"
expect("the third day", mark(3), true)
expect("the fourth day", mark(4), false)
tap "Btn_Sign"
tap "Btn_Sign"
wait_for_form("PopBattleRewardUIForm", 3)
wait(0.5)
shot "signed"
expect("requests", #sent "C2S_Sign", 1)
tap "Btn_define"
wait(0.5)
expect("the fourth day", mark(4), true)
expect("the button", visible "Img_signed", true)
tap "Btn_Sign"
expect("requests", #sent "C2S_Sign", 1)
tap "PopSignUIForm/ExitBtn"

-- The seventh day.
open "PopSevenDayLoginUIForm"
wait_to_see("RewardModule#2", 3)
wait(0.5)
shot "seven_days"
expect("the first day", visible "RewardModule#1/received_state_mask", true)
local drinks = state "SysHelper.GetAppointPropNum(6301)"
tap "RewardModule#2"
wait_for_form("ItemGainUIForm", 3)
tap "ItemGainUIForm/ConfirmBtn"
wait(0.5)
expect("drinks", state "SysHelper.GetAppointPropNum(6301)", drinks + 3)
expect("the second day", visible "RewardModule#2/received_state_mask", true)
tap "FinalAwardBtn"
wait_for(function() return #sent "C2S_GetLoginAward" == 2 end, 3, "the partner to be asked for")
wait(1)
shot "partner"
expect("白砚", state "player().DicMultipleNature[4108] ~= nil", true)

-- Who leaves before the reply meets him all the same; in the place of one who is here already come keepsakes.
local seventh = { level = 3, parts = { visits = { count = 7, last = 0, taken = {} } } }
local function take_seventh()
  open "PopSevenDayLoginUIForm"
  wait_to_see("RewardModule#2", 3)
  tap "FinalAwardBtn"
end
log_in_again("guest", seventh)
server.hold "S2C_GetLoginAward"
take_seventh()
tap "PopSevenDayLoginUIForm/ExitBtn"
wait(0.5)
server.release "S2C_GetLoginAward"
wait_for_form("PopGetCardRewardUIForm", 3)
wait_for("player().DicCardLevel[4108] ~= nil", 3, "白砚")
seventh.parts.partners = { { id = 4108, level = 1, quality = 1, favors = 0 } }
log_in_again("guest", seventh)
take_seventh()
wait_for_form("ItemGainUIForm", 3)
expect("keepsakes", state "SysHelper.GetAppointPropNum(900026)", 20)

-- Who signs after midnight has done it for the day that begins in the morning.
log_in_again("guest", { level = 3 })
return_after(17)
open "PopSignUIForm"
wait(0.5)
tap "Btn_Sign"
wait_for_form("PopBattleRewardUIForm", 3)
return_after(8)
open "DailyTaskUIForm"
wait_to_see("DailyTaskModule[=在柜台签到]/ReceiveBtn", 3)
