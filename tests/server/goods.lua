-- Shops sell what they offer, as often as they say so, and only for its price.
local chestnuts, letter, partner = 101, 3, 306 -- rows of the table "shop": the town's, the arena's, and somebody for keepsakes

local function start(more)
  local seed = {seed = "anna", password = "secret", level = 5, gold = 1000, diamond = 100, partners = 1}
  for key, value in pairs(more or {}) do seed[key] = value end
  control(seed)
  login "anna"
end
local function owned(item)
  for _, one in ipairs(ask(1022).Items) do
    if one.ItemId == item then return one.Num end
  end
  return 0
end
local function buy(offer, lots) return {ShopItemId = offer, ShopItemNum = lots} end

register "anna"
start()
local before = owned(1101)
for _, lots in ipairs {0, -5, 4, 2147483647} do refused(1066, buy(chestnuts, lots)) end
for _, offer in ipairs {0, 999, letter, partner} do refused(1066, buy(offer, 1)) end
equal(ask(1006).Gold, 1000)
done(1066, buy(chestnuts, 3))
equal(ask(1006).Gold, 400)
equal(owned(1101), before + 6)
equal(ask(1900).ShopItemList[1].BuyCount, 3)
refused(1066, buy(chestnuts, 1))
control {advance = 24 * 3600}
done(1066, buy(chestnuts, 1))
refused(1066, buy(chestnuts, 2)) -- 200 coins are left

-- Partners come once, also on another day.
start {parts = {bag = {["900026"] = 999}}}
done(1066, buy(partner, 1))
control {advance = 24 * 3600}
refused(1066, buy(partner, 1))

-- The merchant sells one pack. Each other price costs twice as much to ask for, five times at most.
local now = 1800000000
control {clock = now}
start {gold = 100000, parts = {offer = {since = now, pack = 3, discount = 1, left = 1, haggled = 0}}}
local gold, tries = 100000, 0
for _ = 1, 9 do
  local reply = ask(1751, {IsSkip = 1})
  if reply.Result == 1 then
    gold, tries = gold - 500 * 2 ^ tries, tries + 1
  end
end
equal(tries <= 5, true, "at most five tries")
equal(ask(1006).Gold, gold)
local info = ask(1750)
equal(info.RefreshDiscountCount, tries)
equal(info.IsSkip, 1)
done(1752)
refused(1752)
refused(1751)
