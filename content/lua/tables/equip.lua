-- What partners wear or carry. attribution: an attribute and how much of it; refining_team: the lines that refining can
-- bring, refining_num of them at once.
local rows = {}
for i, attribution in ipairs { { 2, 15 }, { 5, 40 }, { 3, 30 }, { 8, 25 } } do
  rows[i] = { id = 5100 + i, attribution = attribution, refining_num = i < 3 and 2 or 3, refining_team = { 1, 2, 3, 4, 5 } }
end
return rows
