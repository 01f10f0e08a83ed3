-- The stars of each piece of equipment; a star takes letters and gives some of them back.
local rows = {}
for i, attribution in ipairs { { 2, 8 }, { 5, 25 }, { 3, 15 }, { 8, 12 } } do
  for star = 1, 3 do
    rows[#rows + 1] = {
      id = (5100 + i) * 10 + star, equip = 5100 + i, star = star, attribution = { attribution[1], attribution[2] * star },
      cost = { 6101, star * 2 }, recycle = { 6101, star },
    }
  end
end
return rows
