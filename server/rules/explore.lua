-- Walks: how often one can go, and what is found.

local function Allowance(player) return Setting("explore", 3) * #Shops(player) end
--- They come back one by one, all of them within a day.
local function Interval(player) return 24 * 3600 // Allowance(player) end

--- What is left: {tries, last = since when the next one comes back}.
local Tries = Part("walks", function(player) return FullEnergy(1, Allowance(player)) end)

local function Left(player)
  local tries = Tries(player)
  Recover(tries, Allowance(player), Interval(player))
  return tries
end

--- At most as many again can be bought.
local function CanBuy(player) return math.max(0, Allowance(player) - (Today(player).walksBought or 0)) end

Answer("C2S_DailyExplorNum", function(_, player)
  local tries = Left(player)
  return {
    Result = 1, ExplorNum = tries[1], explorExtraCount = CanBuy(player),
    next_recover_time = tries[1] < Allowance(player) and tries.last + Interval(player) or 0,
  }
end)

Answer("C2S_BUY_DAILY_EXPLOR_EXTRA", function(_, player)
  if CanBuy(player) < 1 then Refuse {msg = "no more today"} end
  Pay(player, {{900002, Setting("explore_buy", 10)}})
  Left(player)[1] = Left(player)[1] + 1
  Today(player).walksBought = (Today(player).walksBought or 0) + 1
  return {result = 1}
end)

-- Each rank is found a third as often as the one below.
local function Find(walk)
  local weights, sum = {}, 0
  for i, item in ipairs(walk.show) do
    weights[i] = 3.0 ^ -(Row("item", item).color or 1)
    sum = sum + weights[i]
  end
  local drawn = math.random() * sum
  for i, weight in ipairs(weights) do
    drawn = drawn - weight
    if drawn <= 0 then return walk.show[i] end
  end
  return walk.show[1]
end

Answer("C2S_Explore", function(message, player)
  local walk, tries = Row("explore", message.MapID), Left(player)
  if not walk.explore_id or player.level < walk.lvl_limit then Refuse {Result = 2, langId = 2214} end
  if tries[1] < 1 then Refuse {Result = 2, langId = 2205} end
  Pay(player, {walk.cost})
  tries[1] = tries[1] - 1
  local finds = {}
  for i = 1, 3 do
    finds[i] = {PropID = Find(walk), PropNum = 1}
    Give(player, finds[i].PropID, 1)
  end
  Give(player, walk.drop2[1], walk.drop2[2])
  return {Result = 1, MultiProps = finds}
end)
