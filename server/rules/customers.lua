-- The customers who know the player's restaurants.

local startCount = 5

--- Friendship and bond levels of the unlocked customers, by id.
Customers = Part("customers", function()
  local friendship, bond = Rows("customer_friendship")[1] or {}, Rows("customer_trammels")[1] or {}
  local customers = {}
  for i, row in ipairs(Rows "customer") do
    if i > startCount then break end
    customers[row.id] = {friendship = friendship.friendship_lvl or 1, bond = bond.trammels_lvl or 1}
  end
  return customers
end)

Answer("C2S_UnlockCustomers", function(_, player)
  local customers, list = Customers(player), {}
  for i, id in ipairs(Sorted(customers)) do
    list[i] = {CustomerID = id, CustomerLv = customers[id].friendship, CustomerTrammelsLv = customers[id].bond}
  end
  return {Result = 1, Customers = list}
end)
