-- Dishes get better for their price, and a secret recipe has to be found.

local function owned(item)
  for _, one in ipairs(ask("C2S_Backpack").Items) do
    if one.ItemId == item then return one.Num end
  end
  return 0
end

register "anna"
local flour, gold, diamonds = owned(3001), ask("C2S_KernalData").Gold, ask("C2S_KernalData").Diamond

done("C2S_DevelopFood", {FoodId = 2001, ShopPid = 0})
equal(owned(3001), flour - 2)
equal(ask("C2S_KernalData").Gold, gold - 50)
for _, wrong in ipairs {
  {FoodId = 2001, ShopPid = 0}, -- at the top
  {FoodId = 2004, ShopPid = 0}, -- for a larger restaurant
  {FoodId = 2002, ShopPid = 5},
  {FoodId = 2002, ShopPid = 0, lackItems = {{id = 3001, value = -3}}},
  {FoodId = 2002, ShopPid = 0, lackItems = {{id = 3001, value = 4}}},
  {FoodId = 2002, ShopPid = 0, lackItems = {{id = 900001, value = 1}}},
} do
  refused("C2S_DevelopFood", wrong)
end
equal(owned(3001), flour - 2)

-- Diamonds stand in for two of the three.
done("C2S_DevelopFood", {FoodId = 2002, ShopPid = 0, lackItems = {{id = 3001, value = 2}}})
equal(owned(3001), flour - 3)
equal(ask("C2S_KernalData").Diamond, diamonds - 4)

refused("C2S_DevelopFood", {FoodId = 2003, ShopPid = 0})
local dish = owned(2001)
equal(refused("C2S_DevelopFood", {FoodId = 2003, ShopPid = 0, unLockItems = {{id = 2001, value = 1}}}).Result, 3)
equal(owned(2001), dish - 1, "what was tried is gone")
done("C2S_DevelopFood", {FoodId = 2003, ShopPid = 0, unLockItems = {{id = 3001, value = 1}}})
equal(owned(3001), flour - 4)
