-- What partners wear or carry. attribution: an attribute and how much of it; refining_team: the lines that refining can
-- bring, refining_num of them at once.
local rows = {}
for i, piece in ipairs(dofile(content .. "/lua/equipment.lua")) do
  local _, _, rank, attribute, amount = table.unpack(piece)
  rows[i] = { id = 5100 + i, attribution = { attribute, amount }, refining_num = rank < 4 and 2 or 3, refining_team = { 1, 2, 3, 4, 5, 6, 7, 8, 9, 10 } }
end
return rows
