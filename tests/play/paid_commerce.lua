-- What the bag and the shops turn into something else: see shared/mishaps.lua.
include "shared/mishaps.lua"

local today = (1766620800 + 3 * 3600) // 86400 -- when plays begin
local function bag(items) return { parts = { bag = items } } end

-- The merchant's wagon: a pack at 70 of a hundred, and prices to haggle about.
local wagon = { gold = 20000, diamond = 200, level = 6, parts = { offer = { since = 1766620800, pack = 3, discount = 2, left = 1, haggled = 0 }, hagglesUnasked = true } }
local function tired(bag) return { level = 5, diamond = 200, partners = 6, parts = { vim = { 0, last = 1766620800 }, bag = bag } } end

-- Something was bought, and the first step of one kind of thanks waits.
local lengths = { 1, 7, 28 }
local function thanks(kind)
  return { level = 6, parts = { purchases = { [101] = 1 }, thanks = { [kind] = { period = (today + 3) // lengths[kind], value = kind == 2 and 1 or 30, taken = {} } } } }
end

local function hand_in()
  for number, kind in pairs { "Single", "Multiple", "Single", "Single", [6] = "Single" } do
    state(("node('SurveyModule#%d/OptionModule#1/%sToggle'):Get(Engine.Toggle):SetOn(true)"):format(number, kind))
  end
  state "node('SurveyModule#7/InputContent'):Get(Engine.InputField):SetText('面')"
  tap "SubmitBtn"
end

local function give_away()
  if not visible "Btn_recoveryConfirm" then through("PropModule#1", "Btn_recovery")() wait(0.3) end
  tap "Btn_recoveryConfirm"
end

local goods, items = table_of("shop", "id"), table_of("item", "id")
local pack, discount = table_of "random_shop"[wagon.parts.offer.pack], table_of "random_discount"[wagon.parts.offer.discount]

mishaps {
  -- Who counts what was bought: the game itself, or the server, whom it then asks for the whole bag. Coins are always the server's.
  { "goods of the shop", "S2C_PropExchange", { gold = 1000 }, { "ShopUIForm", through("ShopItemModule#4/BuyBtn", "BuyPanel/ConfirmBtn") },
    paid({ goods[101].cost }, { ["item 1101"] = 2 }), counted_by = "game" },
  { "a drink on the spot", "S2C_PropExchange", tired {},
    { "PartnerToggle", "Btn_date", "ShopQuickBuyUIForm/BuyBtn" }, paid({ goods[1].cost }, { ["item 6301"] = 1 }), close = { "ShopQuickBuyUIForm/ExitBtn", "MainToggle" }, counted_by = "game", once = true, news = { "ShopQuickBuyUIForm" } },
  { "a drink is drunk", "S2C_PropUse", tired { [6301] = 3 }, { "PartnerToggle", "Btn_vimPill", "UsePropUIForm/UseBtn" }, { ["item 6301"] = -1, strength = 5 },
    close = { "UsePropUIForm/ExitBtn", "MainToggle" }, counted_by = "game" },
  { "tickets by number", "S2C_PropExchange", { diamond = 200, level = 6 }, { "PopLotterySysUIForm", "Btn_buyLottery", "Btn_purchase" }, paid({ goods[4].cost }, { ["item 6401"] = 1 }),
    close = { "PopPropPurchaseUIForm/ExitBtn", "ExitBg" }, leave = "ExitBg", silent = true, follow_up = true, counted_by = "server" },
  { "a turn of the wheel", "S2C_LotteryDraw", { level = 6, parts = { bag = { [6401] = 3 } } }, { "PopLotterySysUIForm", "Btn_luckDraw" }, { ["item 6401"] = -1 },
    close = { "ExitBg" }, leave = { "Btn_define", "ExitBg" }, follow_up = true, counted_by = "game", news = { "Host", "Prize" } },
  { "somebody for keepsakes", "S2C_PropExchange", { level = 6, partners = 1, parts = { bag = { [900026] = 999 } } }, { "PopExchangeShopUIForm", "4102/Btn_Exchange" },
    { ["partner 4102"] = 1 }, close = { "Btn_Return" }, leave = { "Img_card_show", "Btn_Return" }, once = true, follow_up = true, counted_by = "server" },
  { "the merchant's pack", "S2C_RANDOM_SHOP_BUY", wagon, { "RandomShopUIForm", "RandomShopUIForm/BuyBtn" },
    { Diamonds = -(pack.cost[2] * discount.discount // 100), ["item 1203"] = 2, ["item 1202"] = 2 }, once = true, follow_up = true, counted_by = "server" },
  { "another price", "S2C_RANDOM_SHOP_REFRESH", wagon, { "RandomShopUIForm", "RefreshDiscountBtn" },
    paid({ table_of("misc_conf", "key").random_shop_discount.value }, {}), once = true }, -- by chance it is free then
  { "a basket is opened", "S2C_UseDrop", bag { [9801] = 1 }, { "PopBackpackSysUIForm", through("PropModule#1", "Btn_use") }, { ["item 9801"] = -1 },
    once = true, close = { "Exit_bg" }, follow_up = true, counted_by = "server" },
  { "a present too many", "S2C_PropRecycling", bag { [1201] = 2 }, { "PopBackpackSysUIForm", give_away },
    { ["item 1201"] = -1, Gold = items[1201].recycle[2] }, silent = true, close = { "Exit_bg" }, follow_up = true, counted_by = "server" },
  { "a large hourglass is made", "S2C_PropSynthesis", bag { [7101] = 6 }, { "PopBackpackSysUIForm", "Btn_SynthesisFBg", through("PropModule#1", "Btn_synthesis") },
    paid({ items[7102].combine }, { ["item 7102"] = 1 }), once = true, silent = true, close = { "Exit_bg" }, follow_up = true, counted_by = "server" },
  { "a day's task is claimed", "S2C_FINISH_DAILY_TASK", { parts = { today = { day = today, counts = { [302] = 10 } } } },
    { "DailyTaskUIForm", "DailyTaskModule#1/ReceiveBtn" }, { ["item 1105"] = 6 }, once = true, counted_by = "game" },
  { "a day's chest is opened", "S2C_FINISH_DAILY_AWARD", { parts = { today = { day = today, counts = {}, dailyTasks = { [3] = true, [4] = true, [5] = true }, dailyAwards = { [1] = true } } } },
    { "DailyTaskUIForm", "DailyRewardModule#2/ReceiveBtn" }, { Diamonds = 10, ["item 1102"] = 5 }, once = true, counted_by = "game" },
  { "an achievement is claimed", "S2C_FINISH_ACHIEVEMENT_TASK", { parts = { counts = { [502] = 100 } } }, { "AchievementTaskUIForm", "AchievementTaskModule#1/ReceiveBtn" },
    { Diamonds = 10 }, once = true, counted_by = "game" },

  -- What comes with purchases.
  { "the present for the first purchase", "S2C_GetFirstPayAward", { level = 6, parts = { purchases = { [101] = 1 } } }, { "PopFirstChargeUIForm", "Btn_recive" },
    { ["partner 4116"] = 1, ["item 6401"] = 3, ["item 6301"] = 3 }, once = true, silent = true, follow_up = true, leave = { "Img_card_show" }, counted_by = "server", news = { "Tex_owned" } },
  { "a day's thanks", "S2C_GET_PAY_DAILY_REWARD", thanks(1), { "PayActivityUIForm", "PayActivityModule#1/ClickBtn" }, { ["item 6301"] = 1, ["item 7101"] = 2 }, once = true, counted_by = "game" },
  { "a week's thanks", "S2C_GET_PAY_CONTINUED_REWARD", thanks(2), { "PayActivityUIForm", "PayActivityToggleModule#2/Tab", "PayActivityModule#1/ClickBtn" }, { ["item 7101"] = 3 }, once = true, counted_by = "game" },
  { "thanks for four weeks", "S2C_GET_PAY_TOTAL_REWARD", thanks(3), { "PayActivityUIForm", "PayActivityToggleModule#3/Tab", "PayActivityModule#1/ClickBtn" },
    { ["item 6301"] = 2, ["item 6302"] = 2 }, once = true, counted_by = "game" },
  { "a fund's free part", "S2C_GetFundAward", { level = 6, partners = 6 }, { "FundUIForm", "btn_grow_up", "FundModule#1/Empty_free/ItemSourceBtn" }, { Diamonds = 10, CardExp = 100 },
    once = true, silent = true, leave = { "ExitBg" }, close = { "ExitBg" }, counted_by = "game" },
  { "a fund's paid part", "S2C_GetFundAward", { level = 6, partners = 6, parts = { purchases = { [201] = 1 } } }, { "FundUIForm", "btn_grow_up", "FundModule#1/Empty_charge/ItemSourceBtn" },
    { Diamonds = 60 }, once = true, silent = true, leave = { "ExitBg" }, close = { "ExitBg" }, counted_by = "game" },
  { "the book of opinions is handed in", "S2C_SUBMIT_SURVERY", { level = 6 }, { "SurveyUIForm", hand_in }, { Diamonds = 30, ["item 6401"] = 1 }, once = true, counted_by = "game", news = { "SurveyRoot" } },
}
