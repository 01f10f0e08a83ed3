-- How close regulars feel to the shop; presents bring them closer.
local rows = {}
for level = 1, 10 do
  rows[level] = { friendship_lvl = level, cost = level < 10 and { 1201, level * 2 } or {}, tip_rate = (level - 1) * 2, tip_add = (level - 1) * 5 }
end
return rows
