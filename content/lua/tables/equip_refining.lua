-- The lines that refining brings. attri_rate: the same attribute in five qualities. Of rates, the party has the mean of its members.
local rows = {}
for i, given in ipairs { { 5, 10 }, { 7, 4 }, { 8, 4 }, { 9, 4 }, { 10, 2 }, { 13, 300 }, { 15, 300 }, { 17, 100 }, { 18, 300 }, { 20, 300 } } do
  local qualities = {}
  for quality = 1, 5 do qualities[quality] = { given[1], given[2] * quality } end
  rows[i] = { id = i, rate = 20, attri_rate = qualities }
end
return rows
