-- Shops sell what they offer, as often as they say so, and only for its price.
local chestnuts, letter, partner = 101, 3, 306 -- rows of the table "shop": the town's, the arena's, and somebody for keepsakes

local function start(more)
  local seed = {seed = "anna", password = "secret", level = 5, gold = 1000, diamond = 100, partners = 1}
  for key, value in pairs(more or {}) do seed[key] = value end
  control(seed)
  login "anna"
end
local function owned(item)
  for _, one in ipairs(ask("C2S_Backpack").Items) do
    if one.ItemId == item then return one.Num end
  end
  return 0
end
local function buy(offer, lots) return {ShopItemId = offer, ShopItemNum = lots} end

register "anna"
start()
local before = owned(1101)
for _, lots in ipairs {0, -5, 4, 2147483647} do refused("C2S_PropExchange", buy(chestnuts, lots)) end
for _, offer in ipairs {0, 999, letter, partner} do refused("C2S_PropExchange", buy(offer, 1)) end
equal(ask("C2S_KernalData").Gold, 1000)
done("C2S_PropExchange", buy(chestnuts, 3))
equal(ask("C2S_KernalData").Gold, 400)
equal(owned(1101), before + 6)
equal(ask("C2S_GET_SHOP_BUY_LIMIT").ShopItemList[1].BuyCount, 3)
refused("C2S_PropExchange", buy(chestnuts, 1))
control {advance = 24 * 3600}
done("C2S_PropExchange", buy(chestnuts, 1))
refused("C2S_PropExchange", buy(chestnuts, 2)) -- 200 coins are left

-- Partners come once, also on another day.
start {parts = {bag = {["900026"] = 999}}}
done("C2S_PropExchange", buy(partner, 1))
control {advance = 24 * 3600}
refused("C2S_PropExchange", buy(partner, 1))

-- The merchant sells one pack. Each other price costs twice as much to ask for, five times at most.
local now = 1800000000
control {clock = now}
start {gold = 100000, parts = {offer = {since = now, pack = 3, discount = 1, left = 1, haggled = 0}}}
local gold, tries = 100000, 0
for _ = 1, 9 do
  local reply = ask("C2S_RANDOM_SHOP_REFRESH", {IsSkip = 1})
  if reply.Result == 1 then
    gold, tries = gold - 500 * 2 ^ tries, tries + 1
  end
end
equal(tries <= 5, true, "at most five tries")
equal(ask("C2S_KernalData").Gold, gold)
local info = ask "C2S_RANDOM_SHOP_INFO"
equal(info.RefreshDiscountCount, tries)
equal(info.IsSkip, 1)
done "C2S_RANDOM_SHOP_BUY"
refused "C2S_RANDOM_SHOP_BUY"
refused "C2S_RANDOM_SHOP_REFRESH"
