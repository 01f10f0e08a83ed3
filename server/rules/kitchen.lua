-- The dishes of the shops, from their recipes to the guests.

--- The rows of the dishes that the player may develop or has developed, by id.
function UnlockedDishes(player)
  local dishes = {}
  for _, dish in ipairs(Rows "food") do
    local partner = dish.card_limit or 0
    if (dish.lvl_limit or 0) <= player.level and (partner == 0 or OwnsPartner(player, partner)) then
      dishes[#dishes + 1] = dish
    end
  end
  table.sort(dishes, function(a, b) return a.id < b.id end)
  return dishes
end

--- The levels of a shop's developed dishes. The first shop begins with three; a branch begins with all that is cooked there, as
--- well as there, and learns by itself from then on.
Dishes = Part("dishes", function(shop, player)
  local levels, count = {}, 0
  local first = Shops(player)[1]
  if shop ~= first then
    for dish, level in pairs(Dishes(first, player)) do levels[dish] = level end
    return levels
  end
  for _, dish in ipairs(UnlockedDishes(player)) do
    if count < 3 and (dish.senior or 0) == 0 then levels[dish.id], count = 1, count + 1 end
  end
  return levels
end)

--- What guests pay for a dish in the shop; nil for one that it doesn't cook.
function DishPrice(player, shop, dish)
  local level = Dishes(shop, player)[dish]
  return ((Row("food", dish).price or {})[level] or {})[2]
end

--- The prices of all dishes that the player's shops sell.
function DishPrices(player)
  local prices = {}
  for _, shop in ipairs(Shops(player)) do
    for dish in pairs(Dishes(shop, player)) do prices[#prices + 1] = DishPrice(player, shop, dish) end
  end
  table.sort(prices)
  return prices
end

-- What was found out about secret recipes that nobody can cook yet: by dish a set of ingredients.
local Recipes = Part("recipes", function() return {} end)

local function Known(shop, dish)
  local items = {}
  for i, item in ipairs(Sorted(Recipes(shop)[dish] or {})) do items[i] = {id = item, value = 1} end
  return items
end

Answer("C2S_FoodsData", function(_, player)
  local unlocked, shops = {}, {}
  for i, dish in ipairs(UnlockedDishes(player)) do unlocked[i] = dish.id end
  for i, shop in ipairs(Shops(player)) do
    local levels, developed = Dishes(shop, player), {}
    for j, dish in ipairs(Sorted(levels)) do developed[j] = {Id = dish, Level = levels[dish]} end
    local tried = {}
    for j, dish in ipairs(Sorted(Recipes(shop))) do tried[j] = {Id = dish, unLockItems = Known(shop, dish)} end
    shops[i] = {ShopPid = shop.id, LisDvlFoods = developed, LisUnlockFoodds = unlocked, lisUnlockingFoods = tried}
  end
  return {Result = 1, ShopFoods = shops}
end)

-- The price, when so many pieces of some ingredients are paid for with what replaces them.
local function Replaced(price, lacks)
  local missing, paid = {}, {}
  for _, lack in ipairs(lacks) do missing[lack.id] = Amount(lack.value, 1000000) end
  for _, cost in ipairs(price) do
    local item, count = cost[1], cost[2]
    local lack, replace = missing[item] or 0, Row("item", item).replace or {}
    if lack > count or lack > 0 and #replace == 0 then Refuse {Msg = "nothing replaces this"} end
    if count > lack then paid[#paid + 1] = {item, count - lack} end
    for _, instead in ipairs(lack > 0 and replace or {}) do paid[#paid + 1] = {instead[1], instead[2] * lack} end
    missing[item] = nil
  end
  if next(missing) then Refuse {Msg = "the dish doesn't take this"} end
  return paid
end

-- Each ingredient that was tried is gone. Gives the reply when the recipe isn't found yet.
local function Try(player, shop, dish, recipe, tried)
  local price, chosen, right = {}, {}, 0
  for i, item in ipairs(tried) do
    if chosen[item.id] then Refuse {Msg = "twice the same"} end
    chosen[item.id], price[i] = true, {item.id, 1}
  end
  if #tried ~= #recipe then Refuse {Msg = "not as many as the recipe has"} end
  Pay(player, price)
  local known = Recipes(shop)[dish] or {}
  Recipes(shop)[dish] = known
  for _, part in ipairs(recipe) do
    if chosen[part[1]] then known[part[1]], right = true, right + 1 end
  end
  if right < #recipe then return {Result = 3, ShopPid = shop.id, developFood = {Id = dish, unLockItems = Known(shop, dish)}} end
end

Answer("C2S_DevelopFood", function(message, player)
  local shop, dish = ShopWith(player, message.ShopPid) or Refuse(), message.FoodId
  if not Has(UnlockedDishes(player), Row("food", dish)) then Refuse {Msg = "not within reach"} end
  local levels = Dishes(shop, player)
  local level = levels[dish] or 0
  local price = (Row("food", dish).cost or {})[level + 1] or {}
  if #price == 0 then Refuse {Msg = "can't be done better"} end
  if level == 0 and (Row("food", dish).senior or 0) > 0 then
    local answer = Try(player, shop, dish, price, message.unLockItems)
    if answer then return answer end
  else
    Pay(player, Replaced(price, message.lackItems))
  end
  levels[dish], Recipes(shop)[dish] = level + 1, nil
  if level == 0 then PushLikes(player) end
  return {Result = 1, ShopPid = shop.id, developFood = {Id = dish, Level = level + 1}}
end)

local function CanCook(player, dish)
  for _, shop in ipairs(Shops(player)) do
    if Dishes(shop, player)[dish] then return true end
  end
  return false
end

Answer("C2S_CookedFoodSubmit", function(message, player)
  if not CanCook(player, message.FoodId) then Refuse {Msg = "nobody knows this dish"} end
  Happened(player, "cooked", 1)
  Give(player, message.FoodId, 1)
  return {Result = 1}
end)

Answer("C2S_CookedFoodConsume", function(message, player)
  local bag, left, portions = Bag(player), {}, 0
  for _, food in ipairs(message.foods) do
    local dish = food.foodId
    left[dish] = (left[dish] or bag[dish] or 0) - food.consumeNum
    if food.consumeNum < 1 or left[dish] < 0 then Refuse {Msg = "not in stock"} end
    portions = portions + food.consumeNum
  end
  Happened(player, "served", portions)
  for dish, count in pairs(left) do bag[dish] = count end
  RememberBill(player, message.shopId, message.foods)
  return {Result = 1, ShopId = message.shopId}
end)
