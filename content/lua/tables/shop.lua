-- What the shops sell, in lots. shop_type: 1 the arena's, for badges; 2 the town's; 3 partners, who come for keepsakes.
-- buy_limit is for a day; 0: as many as one likes. Ingredients at most double what the quarter and walks bring.
local diamond, gold, badge, keepsake = 900002, 900001, 900016, 900026
local rows = {
  { id = 1, const = "vimPill", shop_type = 2, buy_limit = 4, condition = 1, award = { 6301, 1 }, cost = { diamond, 20 } },
  { id = 2, const = "energyPill", shop_type = 2, buy_limit = 4, condition = 1, award = { 6302, 1 }, cost = { diamond, 20 } },
  { id = 4, shop_type = 2, buy_limit = 0, condition = 1, award = { 6401, 1 }, cost = { diamond, 40 } },
  { id = 3, shop_type = 1, buy_limit = 5, condition = 0, award = { 6101, 1 }, cost = { badge, 40 } },
  { id = 5, shop_type = 1, buy_limit = 5, condition = 0, award = { 6402, 1 }, cost = { badge, 10 } },
  { id = 6, shop_type = 1, buy_limit = 1, condition = 5, award = { 6401, 1 }, cost = { badge, 80 } }, -- condition: the arena's stage
}
local ranks = { 2, 1, 1, 1, 1, 2, 2, 1, 2, 3, 1, 3, 3, 2, 2, 1, 2, 2 }
for i, rank in ipairs(ranks) do
  rows[#rows + 1] = { id = 100 + i, shop_type = 2, buy_limit = 3, condition = 1, award = { 1100 + i, 2 }, cost = { gold, 100 * rank } }
end

-- Keepsakes keep coming when all partners are here.
rows[#rows + 1] = { id = 7, shop_type = 2, buy_limit = 0, condition = 1, award = { 6101, 1 }, cost = { keepsake, 5 } }

-- What partners wear: the friends upriver part with one of each, and there are more partners than pieces.
for i, piece in ipairs(dofile(content .. "/lua/equipment.lua")) do
  local rank = piece[3]
  rows[#rows + 1] = { id = 200 + i, shop_type = 1, buy_limit = 1, condition = rank * 2 - 1, award = { 5100 + i, 1 }, cost = { badge, 50 + 50 * rank } }
end

-- Partners, for keepsakes by rank.
local keepsakes = { [3] = 60, [4] = 150, [5] = 400 }
for i, card in ipairs(dofile(content .. "/lua/tables/card.lua")) do
  rows[#rows + 1] = { id = 300 + i, shop_type = 3, buy_limit = 1, condition = 0, award = { card.id, 1 }, cost = { keepsake, keepsakes[card.color] } }
end
return rows
