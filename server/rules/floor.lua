-- What can have happened in the restaurants. Their people live in the game, and the server only hears what they did; but it knows how
-- many restaurants there are, and for how long the game has been there. Whatever a game reports draws on that: nothing counts
-- that can't have happened in the time, and nobody pays more than was served. The fullest house stays far below these limits.

-- Seconds of it that may come all at once, as after a lost link.
local atOnce = 120

-- How often something can happen in a second. No hour is busier than the rush, when groups come one after the other, of two
-- guests on the whole, and a dish takes as little as it ever does.
local function Guests(player) return #Shops(player) * 2 / Setting("fever_gen_customer_time", 2) end

local function Dishes(player)
  local cooks = 0
  for _, shop in ipairs(Shops(player)) do cooks = cooks + PlacesAtPost(player, shop, 2) end
  return cooks / Setting("fever_cook_time", 1)
end

local function Stars() return 2 / Setting("exp_drop", 60) end

local paces = {served = Guests, paid = Guests, invited = Guests, cooked = Dishes, stars = Stars}

--- By kind, the time in the game by which all that was reported had become possible.
local Reported = Part("reported", function() return {} end)

--- Counts what a game reports to have happened so often; refuses what can't have.
function Happened(player, what, times)
  local reported, now = Reported(player), TimePlayed(player)
  local possible = math.max(reported[what] or 0, now) + times / paces[what](player)
  if possible > now + atOnce then Refuse {msg = "not in so short a time", Msg = "not in so short a time"} end
  reported[what] = possible
end

-- Gold ------------------------------------------------------------------------------------------------------

-- What may always lie about: somebody throws coins, somebody loses some, and a dish may have become dearer since it was served.
local function Change(player)
  local prices = DishPrices(player)
  return atOnce * #Shops(player) * (prices[#prices] or 0)
end
local changeComesBack = 600 -- seconds

--- The gold that lies in the restaurants or soon will, and when that was last counted.
local Owed = Part("owed", function(player) return {gold = Change(player), counted = TimePlayed(player)} end)

-- What the carts sell in a second, wherever the best ones stand.
local function Sales(player)
  local sales = 0
  for _, shop in ipairs(Shops(player)) do
    local growth, best = Growth(player, shop), 0
    for _, cart in ipairs(growth.sale_table or {}) do best = math.max(best, (Row("item", cart).use or {0})[1]) end
    sales = sales + best / (Row("map", growth.map_id).sale_born_time or {35})[1]
  end
  return sales
end

-- Coins lie as long as the game is there, so what is owed has no end.
local function Count(player)
  local owed, now, change = Owed(player), TimePlayed(player), Change(player)
  local passed = now - owed.counted
  owed.counted = now
  owed.gold = owed.gold + passed * Sales(player)
  owed.gold = math.max(owed.gold, math.min(change, owed.gold + change * passed / changeComesBack))
  return owed
end

--- Somebody will leave that much in a restaurant.
function Owe(player, gold) Owed(player).gold = Owed(player).gold + gold end

--- What was served in the last minutes, by minute.
local Served = Part("served", function() return {} end)

--- Guests will pay the bill. Not all leave a tip, and all tips together are half of the bills at most.
function OweBill(player, bill)
  Owe(player, bill * 1.5)
  local served, minute = Served(player), TimePlayed(player) // 60
  served[minute] = (served[minute] or 0) + bill
  for passed in pairs(served) do
    if passed < minute - 1 then served[passed] = nil end
  end
end

--- In a rush that has just ended, everybody has left a tip.
function OweRushTips(player)
  for _, bills in pairs(Served(player)) do Owe(player, bills * Setting("fever_tips_add_rate", 0) / 100) end
  player.served = {}
end

--- Takes gold that a game says to have picked up; refuses more than is owed.
function Collect(player, gold)
  local owed = Count(player)
  if gold < 0 or gold > owed.gold then Refuse {msg = "nobody owes that much", Msg = "nobody owes that much"} end
  owed.gold = owed.gold - gold
  return gold
end
