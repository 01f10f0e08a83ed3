-- What the restaurant floor earns: gold and experience that the player picks up.

--- How often a shop's guests have owed each sum today.
function RememberBill(player, id, foods)
  local shop, sum = ShopWith(player, id), 0
  if not shop then return end
  for _, food in ipairs(foods) do sum = sum + food.consumeNum * (DishPrice(player, shop, food.foodId) or 0) end
  local today = Today(player)
  today.bills = today.bills or {}
  local bills = today.bills[id] or {}
  today.bills[id] = bills
  bills[sum] = (bills[sum] or 0) + 1
  OweBill(player, sum)
end

-- A pick-up doesn't say in which shop the gold lay. Most of it is what some guests owed; tips and sales lay where the player
-- has just picked up a bill.
local function ShopOfTakings(player, sum)
  local today = Today(player)
  local function Owed(shop)
    local bills = (today.bills or {})[shop.id] or {}
    if not bills[sum] then return false end
    bills[sum] = bills[sum] > 1 and bills[sum] - 1 or nil
    today.takingsFrom = shop.id
    return true
  end
  local last = ShopWith(player, today.takingsFrom) or Shops(player)[1]
  if Owed(last) then return last end
  for _, shop in ipairs(Shops(player)) do
    if Owed(shop) then return shop end
  end
  return last
end

-- Gold from the floor, as much of it as tasks count.
local function Earn(player, gold)
  player.gold = player.gold + gold
  Done(player, 914, gold)
end

-- The game shows the same sum.
Answer("C2S_PickupGold", function(message, player)
  local plain = Collect(player, message.GoldNum)
  local percent = 100 + Setting("like_add", 0) * LikesInTown(player) + BusinessRate(player) + ComfortRate(player) +
                  DecorationRate(player, ShopOfTakings(player, plain))
  local gold = plain * percent // 100
  Earn(player, gold)
  Done(player, 910, gold)
  return {Result = 1}
end)

Answer("C2S_COIN_IN_COME", function(message, player)
  Earn(player, Collect(player, message.coinNum))
  return {result = 1}
end)

-- The stars that fell in a shop today, and those that were picked up there.
local function StarsOf(player, shop)
  local today = Today(player)
  today.stars = today.stars or {}
  today.stars[shop.id] = today.stars[shop.id] or {fallen = 0, taken = 0}
  return today.stars[shop.id], Growth(player, shop).exp_drop or 0
end

--- How many lie about, wherever and since when.
local Lying = Part("starsLying", function() return 0 end)

-- The game lets one fall when the shop's limit isn't reached.
Answer("C2S_ExpIncomeTimes", function(message, player)
  local stars, most = StarsOf(player, ShopWith(player, message.ShopId) or Refuse())
  if stars.taken < most then
    Happened(player, "stars", 1)
    stars.fallen, player.starsLying = stars.fallen + 1, Lying(player) + 1
  end
  return {Result = 1, IncomeTimes = stars.taken, ShopId = message.ShopId}
end)

-- The request doesn't say in which shop the star lay: in one where some still lie, unless they fell yesterday.
local function StarsToTake(player)
  local others
  for _, shop in ipairs(Shops(player)) do
    local stars, most = StarsOf(player, shop)
    if stars.taken < most then
      if stars.taken < stars.fallen then return stars end
      others = others or stars
    end
  end
  return others
end

-- Fifty drops are worth what the next level costs, or the last one, since the other restaurants rise to it later.
local function ExperienceOfDrop(player)
  for _, cost in ipairs(Row("role_grow", player.level + 1).cost or Row("role_grow", player.level).cost or {}) do
    if cost[1] == 900003 then return math.max(cost[2] // 50, 1) end
  end
  return 1
end

Answer("C2S_ExpIncome", function(_, player)
  if Lying(player) < 1 then Refuse() end
  local stars = StarsToTake(player) or Refuse()
  stars.taken, player.starsLying = stars.taken + 1, Lying(player) - 1
  player.exp = player.exp + ExperienceOfDrop(player)
  return {Result = 1}
end)

-- Tasks and regulars count these.
local function Counted(request, what)
  Answer(request, function(_, player)
    Happened(player, what, 1)
    return {result = 1}
  end)
end
Counted("C2S_DROP_GOLD", "paid")
Counted("C2S_SucceedSolicit", "invited")
