-- What can be bought: in the town's shop, on the spot, at the raffle's stall, from the travelling merchant, and partners for keepsakes.
include "shared/account.lua"
local now = 1766620800 -- when plays begin
local function owned(item) return state("SysHelper.GetAppointPropNum(" .. item .. ")") end
local function begin_anew(seed) log_in_again("buyer", seed) end
local function close_rewards()
  wait_for_form("ItemGainUIForm", 3)
  wait(0.4)
  tap "ItemGainUIForm/ConfirmBtn"
  wait(0.3)
end

-- The town's shop. The diamonds are enough for two tickets.
local ticket = table_of("shop", "id")[4].cost[2]
server.seed("buyer", { password = "chestnut", level = 5, gold = 5000, diamond = 2 * ticket + 20, parts = { bag = { [1101] = 7 } } })
log_in("buyer", "chestnut")
open "ShopUIForm"
wait_to_see("ShopItemModule#6", 3)
wait(0.5)
shot "shop"
expect("a limit", state "component('ShopItemModule#3', InfoShopItem).buyLimitText:GetNode():IsActiveSelf()", false)
tap "ShopItemModule#3/BuyBtn"
wait(0.5)
shot "how_many"
expect("how many", text "BuyCount", "1/2")
tap "BuyPanel/AddBtn"
tap "BuyPanel/AddBtn"
expect("no more than can be paid", text "BuyCount", "2/2")
tap "BuyPanel/ConfirmBtn"
close_rewards()
expect("tickets", owned(6401), 2)
expect("diamonds", player().Diamonds, 20)

-- Ingredients come in pairs, three a day.
tap "ShopItemModule#4/BuyBtn"
tap "BuyPanel/AddBtn"
tap "BuyPanel/ConfirmBtn"
close_rewards()
expect("chestnuts", owned(1101), 11)
expect("how many are left", text("ShopItemModule#4/BuyLimitText"):match "%d+<", "1<")

-- Two purchases before the first reply: each is credited and shown for itself.
state [[
  local form = component("ShopUIForm", ShopUIForm)
  local function offer(row) return component("ShopItemModule#" .. row, InfoShopItem).data end
  form:Buy(offer(4), 1)
  form:Buy(offer(5), 2)
]]
close_rewards()
close_rewards()
expect("chestnuts", owned(1101), 13)
expect("eggs", owned(1102), 4)
expect("chestnuts left", text("ShopItemModule#4/BuyLimitText"):match "%d+<", "0<")
expect("eggs left", text("ShopItemModule#5/BuyLimitText"):match "%d+<", "1<")
tap "ShopItemModule#4/BuyBtn"
wait(0.3)
tap "BuyPanel/ConfirmBtn"
toast(3404)
tap "ShopUIForm/ExitBtn"

-- More than anybody earns, and nothing at all.
begin_anew { level = 10, gold = 123456789012, diamond = 1999999999, parts = { bag = { [1101] = 99999999 } } }
open "ShopUIForm"
wait_to_see("ShopItemModule#6", 3)
tap "ShopItemModule#3/BuyBtn"
wait(0.5)
shot "how_many_rich"
tap "BuyPanel/ExitBtn"
state "component('ShopItemRoot', Rect):SetAnchoredPosition(native.Engine.Vec2(0, 2000))"
wait(0.5)
shot "shop_rich"
tap "ShopUIForm/ExitBtn"

-- Somebody without strength for an outing buys a drink on the spot, and drinks it.
begin_anew { level = 5, diamond = 90, partners = 6, parts = { vim = { 0, last = now } } }
tap "PartnerToggle"
wait_for_form("PartnerUIForm", 3)
wait(0.5)
tap "Btn_date"
wait_for_form("ShopQuickBuyUIForm", 3)
wait(0.5)
expect("how many", text "ShopQuickBuyUIForm/Input", "1")
shot "quick_buy"
tap "ShopQuickBuyUIForm/AddBtn"
tap "ShopQuickBuyUIForm/BuyBtn"
close_rewards()
expect("drinks", owned(6301), 2)
expect("how many are left", state "component('ShopQuickBuyUIForm', ShopQuickBuyUIForm).buyLimitNum", 2)
tap "ShopQuickBuyUIForm/ExitBtn"
wait(0.3)
tap "Btn_date"
wait_for_form("UsePropUIForm", 3)
wait(0.5)
shot "use"
expect("how many of how many", text "UsePropCountText", "1/2")
tap "UsePropUIForm/UseBtn"
wait_for_form("PartnerUIForm", 3)
wait_for("player().Vim == 5", 3, "new strength")
expect("drinks", owned(6301), 1)

-- Tickets at the stall, by number.
begin_anew { level = 6, diamond = 500 }
open "PopLotterySysUIForm"
wait(0.5)
tap "Btn_buyLottery"
wait_for_form("PopPropPurchaseUIForm", 3)
write("PopPropPurchaseUIForm/InputField", "12")
wait(0.4)
shot "tickets"
expect("the price", text "Tex_consumNum", tostring(12 * ticket))
tap "Btn_purchase"
wait_for_form("PopLotterySysUIForm", 3)
toast(130)
wait_for("SysHelper.GetAppointPropNum(6401) == 12", 3, "twelve tickets")
expect("tickets at the stall", text "Tex_lotteryNum", "12")
tap "Btn_buyLottery"
wait(0.3)
expect("a new start", text "PopPropPurchaseUIForm/InputField/Text", "1")
write("PopPropPurchaseUIForm/InputField", "9999")
wait(0.3)
shot "tickets_dear"
tap "Btn_purchase"
wait_for_form("PopGetPathUIForm", 3)

-- Somebody who can't do without sees the price of one in red, and is told that nothing was chosen.
begin_anew { level = 6, gold = 20 }
open "ShopUIForm"
wait_to_see("ShopItemModule#6", 3)
tap "ShopItemModule#4/BuyBtn"
wait(0.5)
shot "how_many_poor"
expect("how many", text "BuyCount", "0/0")
tap "BuyPanel/ConfirmBtn"
toast(3404)

-- The merchant: a pack, and haggling about its price. 30% of it is a price to keep.
local function merchant(discount, more)
  local offer = { since = now - 3510, pack = 3, discount = discount, left = 1, haggled = 1 }
  for key, value in pairs(more or {}) do offer[key] = value end
  begin_anew { level = 6, gold = 20000, diamond = 100, parts = { offer = offer } }
  open "RandomShopUIForm"
  wait_to_see("DiscountRoot", 3)
  wait(0.5)
end
merchant(4)
shot "merchant"
local try = table_of("misc_conf", "key").random_shop_discount.value[2] -- twice as dear each time
expect("the price", text "DiscountCostValue", tostring(table_of "random_shop"[3].cost[2] * 30 // 100))
expect("tries", text "RefreshDiscountCountText", "4/5")
expect("the next try's price", text "RefreshCost/ItemValue", tostring(2 * try))
expect("the time", text("RefreshTimeText"):sub(1, 6), "00:01:")
tap "RefreshDiscountBtn"
wait_to_see("RefreshConfirmPanel", 2)
wait(0.3)
shot "sure"
tap "SkipToggle"
tap "RefreshConfirmPanel/ConfirmBtn"
wait_for('text "RefreshDiscountCountText" == "3/5"', 3, "another discount")
expect("gold", player().Gold, 20000 - 2 * try)
expect("the next try's price", text "RefreshCost/ItemValue", tostring(4 * try))
local price, diamonds = tonumber(text "DiscountCostValue"), player().Diamonds
tap "RandomShopUIForm/BuyBtn"
close_rewards()
expect("diamonds", player().Diamonds, diamonds - price)
wait_for("SysHelper.GetAppointPropNum(1203) == 2", 3, "the flowers")
expect("nothing is left", visible "CantBuyRoot", true)
shot "merchant_empty"
tap "RandomShopUIForm/ExitBtn"
merchant(5)
expect("a gift", text "DiscountCostValue", "0")
shot "merchant_gift"
tap "RefreshDiscountBtn"
toast(3409)
merchant(3) -- 50%: no price to be asked about
tap "RefreshDiscountBtn"
wait_for('text "RefreshDiscountCountText" == "3/5"', 3, "another price")
merchant(1, { haggled = 5 })
expect("another try's price", visible "RefreshCost", false)
tap "RefreshDiscountBtn"
toast(3408)

-- Her page keeps its pack when her hour is over. Once another has come, nobody is asked about the old one's price.
local function shortly_before(discount, more)
  more.since = state "player().Timestamp" - 3590
  merchant(discount, more)
end
shortly_before(4, {})
tap "RefreshDiscountBtn"
wait_to_see("RefreshConfirmPanel", 2)
local asked = #sent "C2S_RANDOM_SHOP_INFO"
wait(15)
expect("requests for other goods", #sent "C2S_RANDOM_SHOP_INFO", asked)
server.drop()
wait_for_form("PopReconnectionUIForm", 5)
wait_for_form("RandomShopUIForm", 5)
wait(0.5)
expect("the question about the old price", visible "RefreshConfirmPanel", false)

-- Whoever has bought it sees her again with the next one.
shortly_before(4, { left = 0 })
tap "RandomShopUIForm/ExitBtn"
expect("merchants", state "#all(BusinessController)", 0)
wait_for("#all(BusinessController) == 1", 20, "the merchant")

-- Partners for keepsakes.
begin_anew { level = 6, partners = 5, parts = { bag = { [900026] = 100 } } }
open "PopLotterySysUIForm"
wait(0.3)
tap "Btn_MallExchange"
wait_to_see("4106", 3)
wait(0.5)
shot "exchange"
expect("who is here", visible "4101/Btn_Exchange", false)
local function somebody(rank)
  for id = 4106, 4120 do
    if state(("component('%d', InfoExchangeCard).data.color"):format(id)) == rank then return tostring(id) end
  end
end
local dear, cheap = somebody(5), somebody(3)
show(dear .. "/Btn_Exchange")
tap(dear .. "/Btn_Exchange")
wait_for_form("PopGetPathUIForm", 3)
close "PopGetPathUIForm"
show(cheap .. "/Btn_Exchange")
tap(cheap .. "/Btn_Exchange")
wait_for_form("PopGetCardRewardUIForm", 3)
wait(2)
shot "came"
tap "Img_card_show"
wait_for_form("PopExchangeShopUIForm", 4)
expect("the button", visible(cheap .. "/Btn_Exchange"), false)
expect("keepsakes", text "Tex_coin_Num", tostring(100 - table_of("shop", "id")[300 + cheap - 4100].cost[2]))
tap(cheap .. "/OpenBtn")
wait_for_form("PartnerRoleInfoUIForm", 3)
wait(0.5)
shot "exchange_detail"
