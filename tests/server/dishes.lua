-- Dishes get better for their price, and a secret recipe has to be found.

local function owned(item)
  for _, one in ipairs(ask(1022).Items) do
    if one.ItemId == item then return one.Num end
  end
  return 0
end

register "anna"
local flour, gold, diamonds = owned(3001), ask(1006).Gold, ask(1006).Diamond

done(1012, {FoodId = 2001, ShopPid = 0})
equal(owned(3001), flour - 2)
equal(ask(1006).Gold, gold - 50)
for _, wrong in ipairs {
  {FoodId = 2001, ShopPid = 0}, -- at the top
  {FoodId = 2004, ShopPid = 0}, -- for a larger restaurant
  {FoodId = 2002, ShopPid = 5},
  {FoodId = 2002, ShopPid = 0, lackItems = {{id = 3001, value = -3}}},
  {FoodId = 2002, ShopPid = 0, lackItems = {{id = 3001, value = 4}}},
  {FoodId = 2002, ShopPid = 0, lackItems = {{id = 900001, value = 1}}},
} do
  refused(1012, wrong)
end
equal(owned(3001), flour - 2)

-- Diamonds stand in for two of the three.
done(1012, {FoodId = 2002, ShopPid = 0, lackItems = {{id = 3001, value = 2}}})
equal(owned(3001), flour - 3)
equal(ask(1006).Diamond, diamonds - 4)

refused(1012, {FoodId = 2003, ShopPid = 0})
local dish = owned(2001)
equal(refused(1012, {FoodId = 2003, ShopPid = 0, unLockItems = {{id = 2001, value = 1}}}).Result, 3)
equal(owned(2001), dish - 1, "what was tried is gone")
done(1012, {FoodId = 2003, ShopPid = 0, unLockItems = {{id = 3001, value = 1}}})
equal(owned(3001), flour - 4)
