-- The levels of partners. Every tenth is a hurdle, whose whole price stands in break_cost: there are ingredients in it, too.
-- revolution: the highest level before and after it.
local rows = {}
for level = 1, 30 do
  local hurdle = level % 10 == 0
  local experience = level == 1 and 0 or math.floor(20 * level ^ 1.45)
  rows[level] = {
    level = level,
    lvlup_cost = { 900004, hurdle and 0 or experience },
    break_cost = hurdle and { { 900004, experience }, { 1101, level }, { 1110, level // 5 } } or {},
    revolution = hurdle and { level - 1, math.min(level + 9, 30) } or {},
    attribution = { { 1, level * 2 }, { 2, level * 2 }, { 3, level * 2 }, { 4, level * 12 }, { 5, level * 18 }, { 7, level * 4 }, { 8, level * 4 }, { 9, level * 4 }, { 10, level }, { 11, level }, { 12, level } },
    power = level * 18, warrior = level * 4, king = level * 4, wisdom = level * 4,
  }
end
return rows
