-- The lines that refining brings. attri_rate: the same attribute in five qualities.
local rows = {}
for i, given in ipairs { { 5, 10 }, { 7, 4 }, { 8, 4 }, { 9, 4 }, { 10, 2 } } do
  local qualities = {}
  for quality = 1, 5 do qualities[quality] = { given[1], given[2] * quality } end
  rows[i] = { id = i, rate = 20, attri_rate = qualities }
end
return rows
