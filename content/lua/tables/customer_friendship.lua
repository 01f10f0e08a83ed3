-- How close regulars feel to the shop; presents bring them closer. cost: what it takes to reach the level.
local rows = {}
for level = 1, 10 do
  -- A task asks for the first step. It takes a single letter, for partners may have had the others.
  rows[level] = { friendship_lvl = level, cost = { 1201, level == 2 and 1 or level * 2 }, tip_rate = (level - 1) * 2, tip_add = (level - 1) * 5 }
end
return rows
