-- What regulars and their favourite partners do for each other.
local rows = {}
for level = 1, 5 do
  rows[level] = { trammels_lvl = level, cost = { 1202, level * 2 }, lvlup_limit = level * 2, power_rate = (level - 1) * 200 }
end
return rows
