-- How much of each level's gain a partner makes their own, in ten-thousandths: most at what suits them.
local rows = {}
for i, card in ipairs(dofile(content .. "/lua/tables/card.lua")) do
  local base = 6000 + (card.color - 3) * 2000
  local rates, row = {}, { id = card.id, name = card.name }
  for _, id in ipairs { 1, 2, 3, 4, 5, 7, 8, 9, 10, 11, 12 } do
    local best = id == card.card_type or (id == 7 and card.warrior > card.king and card.warrior > card.wisdom) or (id == 8 and card.king > card.warrior) or (id == 9 and card.wisdom > card.warrior)
    rates[#rates + 1] = { id, best and base + 4000 or base }
    local column = ({ [5] = "power", [7] = "warrior", [8] = "king", [9] = "wisdom" })[id]
    if column then row[column] = rates[#rates][2] end
  end
  row.attribution = rates
  rows[i] = row
end
return rows
