-- What money buys: the prices, the present for the first purchase, the cards, the thanks and the funds. Nothing is bought in
-- the game; the test's server grants it.
include "shared/account.lua"
server.seed("chef1", { password = "chestnut", level = 6, partners = 6, diamond = 100 })
log_in("chef1", "chestnut")
wait(1)

local function buy(id)
  state(("Net_Helps.SendMsgPayNotice(%d, 'TE', 0)"):format(id))
  wait_for_form("PopBattleRewardUIForm", 3)
  wait(0.3)
  tap "PopBattleRewardUIForm/Btn_define"
  wait(0.5)
end
local function confirm()
  wait_for_form("ItemGainUIForm", 3)
  wait(0.3)
  tap "ItemGainUIForm/ConfirmBtn"
  wait(0.5)
end
local function from_hub(button, form)
  if not visible(button) then
    tap "CollectOffBtn"
    wait(0.6)
  end
  tap(button)
  wait_for_form(form, 3)
  wait(0.5)
end
local function diamonds() return player().Diamonds end

-- The present leads to the prices first.
from_hub("Btn_FirstCharge", "PopFirstChargeUIForm")
shot "first"
expect("the way to the prices", visible "Img_go_to", true)
tap "Btn_recive"
wait_for_form("PopRechargeSysUIForm", 3)
wait(0.5) shot "prices"
expect("the first purchase", text "RechargeModule#2/Tex_ExtraNum", "300")
local before = #sent "C2S_PayNotice"
tap "RechargeModule#2/Btn_Recharge"
wait(0.3)
expect("purchases asked for by the game", #sent "C2S_PayNotice", before)

local owned = diamonds()
buy(102)
expect("diamonds with the first purchase", diamonds() - owned, 600)
expect("the next purchase", text "RechargeModule#2/Tex_ExtraNum", "20")
shot "prices-bought"
buy(102)
expect("diamonds with the second", diamonds() - owned, 920)
tap "Exit_bg"
wait_for_form("MainCity_Info", 3)
wait(0.5)

from_hub("Btn_FirstCharge", "PopFirstChargeUIForm")
expect("the present waits", visible "Img_receive", true)
tap "Btn_recive"
wait_for_form("PopGetCardRewardUIForm", 3)
wait(2.5) shot "partner"
expect("somebody new", state "player().DicCardLevel[4116] ~= nil", true)
tap "Img_card_show"
confirm()
wait(0.5)
expect("it is taken", visible "Img_received", true)
shot "first-taken"
tap "PopFirstChargeUIForm/ExitBtn"
wait(0.5)
expect("the present's button", state "node('Btn_FirstCharge'):IsActiveSelf()", false)

-- The cards. A letter brings each day's diamonds.
from_hub("MonthCardBtn", "MonthCardUIForm")
shot "cards"
expect("no time without a card", visible "MonthCard/EndTimeText", false)
buy(1)
local function days() return state "math.floor((player().MonthCards.monthCard.endTime - player().Timestamp) / 86400 + 0.5)" end
expect("the card's days", days(), 30)
buy(1)
expect("the days of two", days(), 60)
shot "cards-bought"
local function left(seconds)
  state(("player().MonthCards.monthCard.endTime = player().Timestamp + %d MessageCenter.SendMessage 'MainItemRefresh'"):format(seconds))
  return text "MonthCard/EndTimeText"
end
expect("the last day", left(86400), "还有 0 小时 0 分")
expect("more than a day", left(86402):find "天" ~= nil, true)
expect("a card that has ended", left(-1), "已经到期了")
tap "MonthCardUIForm/ExitBtn"
wait_for_form("MainCity_Info", 3)
local function letters()
  state "component('MainCity_Info', MainCity_Info):SendGetMailList()"
  wait(0.3)
  local all, count = received "S2C_GET_MAIL_LIST", 0
  for _, letter in ipairs(all[#all].MailDataList) do if letter.Id == 101 then count = count + 1 end end
  return count
end
expect("letters on the first day", letters(), 1)

-- The thanks.
from_hub("PayActivityBtn", "PayActivityUIForm")
wait_to_see("PayActivityModule#1", 3)
shot "thanks"
expect("a step without a count", text "PayActivityModule#1/SliderText", "1/1")
expect("more than needed", text "PayActivityModule#2/SliderText", "120/30")
local drinks = state "SysHelper.GetAppointPropNum(6301)"
tap "PayActivityModule#1/ClickBtn"
confirm()
expect("the thanks", state "SysHelper.GetAppointPropNum(6301)", drinks + 1)
expect("a step taken", visible "PayActivityModule#1/ReceivedBtn", true)
-- When the day is over, the next one is asked for.
local asked = #sent "C2S_GET_PAY_DAILY_INFO"
state "component('PayActivityUIForm', PayActivityUIForm).currentActivityEndTime = player().Timestamp + 2"
wait(4)
expect("questions about the next day", #sent "C2S_GET_PAY_DAILY_INFO" - asked, 1)
tap "PayActivityToggleModule#2/Tab"
wait(0.5) shot "thanks-week"
expect("the days of the week", text "PayActivityModule#2/SliderText", "1/2")
tap "PayActivityModule#1/ItemModule#1/ItemSourceBtn"
wait_for_form("PopGetPathUIForm", 3)
tap { x = 540, y = 300 }
wait(0.5)
-- The hub asks for its dot. What comes then isn't for this page.
server.push("S2C_GET_PAY_CONTINUED_INFO", { result = 1, payDayCount = 7 })
wait(0.2)
expect("the days of the week", text "PayActivityModule#2/SliderText", "1/2")
-- What comes when another tab is on show puts out the dot of its own.
server.hold "S2C_GET_PAY_CONTINUED_REWARD"
tap "PayActivityModule#1/ClickBtn"
tap "PayActivityToggleModule#3/Tab"
wait(0.5)
expect("the week's dot", visible "PayActivityToggleModule#2/RedDot", true)
server.release "S2C_GET_PAY_CONTINUED_REWARD"
confirm()
expect("the week's dot", visible "PayActivityToggleModule#2/RedDot", false)
shot "thanks-weeks"
tap "PayActivityModule#4/ClickBtn" -- not reached
wait_for_form("PopRechargeSysUIForm", 3)
tap "Exit_bg"
wait_for_form("MainCity_Info", 3)
expect("the dot for what waits", state "node('PayActivityRedDot'):IsActiveSelf()", true)

-- The funds.
wait(0.5)
from_hub("Btn_Fund", "FundUIForm")
wait_to_see("FundModule#1", 3)
shot "fund"
tap "btn_grow_up"
wait(0.3) shot "fund-score"
owned = diamonds()
tap "FundModule#1/Empty_free/ItemSourceBtn"
confirm()
expect("the free part", diamonds() - owned, 10)
tap "FundModule#1/Empty_charge/ItemSourceBtn"
wait_to_see("Purchase_mask", 2)
wait(0.3) shot "fund-offer"
tap "Btn_purchase"
wait(0.3)
expect("the offer", visible "Purchase_mask", false)
buy(201)
wait(0.5)
owned = diamonds()
shot "fund-bought"
tap "FundModule#1/Empty_charge/ItemSourceBtn"
confirm()
expect("the paid part", diamonds() - owned, 60)
shot "fund-taken"
tap "FundModule#1/Empty_charge/ItemSourceBtn"
toast(2404)
tap "ExitBg"
wait_for_form("MainCity_Info", 3)

-- Days later: what was forgotten has come, and a letter for each day.
wait(0.5)
local tickets = state "SysHelper.GetAppointPropNum(6401)"
background(3 * 24 * 3600)
come_back()
wait(70)
expect("letters after three days", letters(), 4)
from_hub("PayActivityBtn", "PayActivityUIForm")
wait_to_see("PayActivityModule#1", 3)
expect("a new day", text "PayActivityModule#2/SliderText", "0/30")
tap "PayActivityUIForm/ExitBtn"
wait_for_form("MainCity_Info", 3)
state "Net_Helps.SendMsgBackpack()"
wait(0.3)
expect("tickets of the first day", state "SysHelper.GetAppointPropNum(6401)", tickets + 4)

-- Somebody who is here already sends keepsakes instead, and the page says so before.
log_in_again("chef1", { level = 6, partners = 20, parts = { purchases = { [101] = 1 } } })
open "PopFirstChargeUIForm"
wait(0.5) shot "first-known"
expect("what is said", text "Tex_owned", "这位已经在店里了，改送信物 8 件。")
tap "Btn_recive"
confirm()
expect("keepsakes", state "SysHelper.GetAppointPropNum(900026)", 8)
tap "PopFirstChargeUIForm/ExitBtn"

-- Large numbers, and what no table knows.
state "player().Diamonds, player().MonthCards.yearCard.endTime = 2147483647, player().Timestamp + 9999 * 86400"
for _, button in ipairs { "Recharge", "MonthCard", "PayActivity", "Fund" } do
  state(("component('MainCity_Info', MainCity_Info):OnClick%s()"):format(button))
  wait(0.5)
  server.push("S2C_PayPropFall", { PayId = 999 })
  wait(0.5)
  tap "PopBattleRewardUIForm/Btn_define"
  wait(0.5)
  server.push("S2C_FundInfo", { result = 1, buyed = "[201,999]", history_score = 2147483647, educate_score = 2147483647, comfort = 2147483647, free_comfort = "[301,", fund_comfort = "nonsense" })
  wait(0.3) shot("large-" .. button)
  local exit = ({ Recharge = "Exit_bg", Fund = "ExitBg" })[button] or front() .. "/ExitBtn"
  tap(exit)
  wait_for_form("MainCity_Info", 3)
end

-- Below a display's cut-out.
restart(nil, "--notch", "90")
wait_to_see("LoginUIForm", 20)
enter_game()
for _, button in ipairs { "Recharge", "MonthCard", "PayActivity", "Fund" } do
  state(("component('MainCity_Info', MainCity_Info):OnClick%s()"):format(button))
  wait(0.8) shot("notch-" .. button)
  tap(({ Recharge = "Exit_bg", Fund = "ExitBg" })[button] or front() .. "/ExitBtn")
  wait_for_form("MainCity_Info", 3)
end
