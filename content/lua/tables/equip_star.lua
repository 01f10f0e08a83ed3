-- The stars of each piece of equipment; a star takes letters and gives some of them back.
local rows = {}
for i, piece in ipairs(dofile(content .. "/lua/equipment.lua")) do
  local _, _, _, attribute, _, more = table.unpack(piece)
  for star = 1, 3 do
    rows[#rows + 1] = {
      id = (5100 + i) * 10 + star, equip = 5100 + i, star = star, attribution = { attribute, more * star },
      cost = { 6101, star * 2 }, recycle = { 6101, star },
    }
  end
end
return rows
