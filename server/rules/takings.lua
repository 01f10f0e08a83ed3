-- What the restaurant floor earns: gold and experience that the player picks up.

-- No order is worth more than this many portions of the dearest dish.
local mostPortions = 100

local function Gold(player, amount)
  local prices = DishPrices(player)
  return Amount(amount, mostPortions * (prices[#prices] or 0))
end

-- The game shows the same sum. Its request doesn't say in which shop the gold lay, so the main shop's decorations
-- count.
Answer("C2S_PickupGold", function(message, player)
  local percent = 100 + Setting("like_add", 0) * Likes(player) + BusinessRate(player) + ComfortRate(player) +
                  DecorationRate(player, Shops(player)[1])
  player.gold = player.gold + Gold(player, message.GoldNum) * percent // 100
  return {Result = 1}
end)

Answer("C2S_COIN_IN_COME", function(message, player)
  player.gold = player.gold + Gold(player, message.coinNum)
  return {result = 1}
end)

Answer("C2S_ExpIncomeTimes", function(message, player)
  return {Result = 1, IncomeTimes = Today(player).experienceDrops or 0, ShopId = message.ShopId}
end)

-- Fifty drops are worth what the next level costs.
local function ExperienceOfDrop(player)
  for _, cost in ipairs(Row("role_grow", player.level + 1).cost or {}) do
    if cost[1] == 900003 then return math.max(cost[2] // 50, 1) end
  end
  return 1
end

Answer("C2S_ExpIncome", function(_, player)
  local today = Today(player)
  local drops = today.experienceDrops or 0
  if drops >= (Row("role_grow", player.level).exp_drop or 0) then Refuse() end
  today.experienceDrops = drops + 1
  player.exp = player.exp + ExperienceOfDrop(player)
  return {Result = 1}
end)

-- Only tasks will count these.
Answer("C2S_DROP_GOLD", function() return {result = 1} end)
Answer("C2S_SucceedSolicit", function() return {result = 1} end)
