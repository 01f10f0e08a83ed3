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

--- The levels of a shop's developed dishes. A new shop can cook three.
Dishes = Part("dishes", function(_, player)
  local levels, count = {}, 0
  for _, dish in ipairs(UnlockedDishes(player)) do
    if count < 3 and (dish.senior or 0) == 0 then levels[dish.id], count = 1, count + 1 end
  end
  return levels
end)

--- The prices of all dishes that the player's shops sell.
function DishPrices(player)
  local prices = {}
  for _, shop in ipairs(Shops(player)) do
    for dish, level in pairs(Dishes(shop, player)) do
      local price = (Row("food", dish).price or {})[level]
      prices[#prices + 1] = price and price[2]
    end
  end
  table.sort(prices)
  return prices
end

Answer("C2S_FoodsData", function(_, player)
  local unlocked, shops = {}, {}
  for i, dish in ipairs(UnlockedDishes(player)) do unlocked[i] = dish.id end
  for i, shop in ipairs(Shops(player)) do
    local levels, developed = Dishes(shop, player), {}
    for j, dish in ipairs(Sorted(levels)) do developed[j] = {Id = dish, Level = levels[dish]} end
    shops[i] = {ShopPid = shop.id, LisDvlFoods = developed, LisUnlockFoodds = unlocked}
  end
  return {Result = 1, ShopFoods = shops}
end)

local function CanCook(player, dish)
  for _, shop in ipairs(Shops(player)) do
    if Dishes(shop, player)[dish] then return true end
  end
  return false
end

Answer("C2S_CookedFoodSubmit", function(message, player)
  if not CanCook(player, message.FoodId) then Refuse {Msg = "nobody knows this dish"} end
  Give(player, message.FoodId, 1)
  return {Result = 1}
end)

Answer("C2S_CookedFoodConsume", function(message, player)
  local bag, left = Bag(player), {}
  for _, food in ipairs(message.foods) do
    local dish = food.foodId
    left[dish] = (left[dish] or bag[dish] or 0) - food.consumeNum
    if food.consumeNum < 1 or left[dish] < 0 then Refuse {Msg = "not in stock"} end
  end
  for dish, count in pairs(left) do bag[dish] = count end
  return {Result = 1, ShopId = message.shopId}
end)
