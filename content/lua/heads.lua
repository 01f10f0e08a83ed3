-- The heads that players choose from: whose face it is, and what it takes: the kind of condition (1 the player's level, 2 a
-- partner, 3 a regular), and which. The table and the drawings are made from them.
local heads = {
  { "customer1" }, { "customer2" }, { "customer10" }, { "customer7" }, { "customer8" }, { "customer11" },
  { "card4101", 2, 4101 }, { "card4105", 2, 4105 },
  { "customer16", 1, 5 }, { "customer24", 1, 8 }, { "customer5", 3, 5 }, { "customer12", 3, 12 }, { "customer15", 3, 15 },
}
for card = 4102, 4120 do
  if card ~= 4105 then heads[#heads + 1] = { "card" .. card, 2, card } end
end
return heads
