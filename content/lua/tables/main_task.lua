-- What to do next, from the first day to the tenth level. judge: the kind, from "task_type"; condition: how much of it.
-- function_id: where "go" leads.
local gold, diamond, exp = 900001, 900002, 900003
local hub, dishes, furniture, staff, expand = 1001, 1009, 1010, 1011, 1034
local plan = dofile(content .. "/lua/floorplan.lua")
local rows = {}

local function task(desc, judge, count, go, award, more)
  local row = { id = #rows + 1, desc = desc, judge = judge, condition = count, function_id = go, award = award, next_to = #rows + 2, tip = "", isGuide = 0, notices_id = {} }
  for key, value in pairs(more or {}) do row[key] = value end
  rows[#rows + 1] = row
end

-- The first two levels, in the tutorial's order. Their experience is just what the next level costs.
task("请一位客人进门", 507, 1, hub, { { 4105, 1 }, { gold, 300 }, { exp, 100 } }, { tip = "点一点路过的人，请他进来坐坐。" })
task("给六个岗位排好班", 401, 6, staff, { { gold, 400 }, { exp, 150 } })
task("备好三份菜", 302, 3, dishes, { { gold, 500 }, { exp, 150 } })
task("招待三桌客人", 502, 3, hub, { { gold, 800 }, { exp, 200 } }, { tip = "点一点路过的人，客人来得更快。", notices_id = { 1 } })
task("把小馆扩建到 2 级", 101, 2, expand, { { gold, 3000 }, { exp, 300 }, { diamond, 20 } })
task("招待五桌客人", 502, 5, hub, { { gold, 2000 }, { exp, 350 } }, { tip = "点一点路过的人，客人来得更快。" })
task("备好八份菜", 302, 8, dishes, { { gold, 2000 }, { exp, 350 } }, { notices_id = { 2 } })
task("添置一件家具", 204, 1, furniture, { { gold, 2500 }, { exp, 500 } })
task("把小馆扩建到 3 级", 101, 3, expand, { { gold, 3000 }, { diamond, 30 } })

-- From level to level, with what the game has by then. A level's tasks bring a third of the experience for the next; the
-- rest lies on the floor.
local growth = {}
for _, row in ipairs(dofile(content .. "/lua/tables/role_grow.lua")) do growth[row.level] = row end

for level = 3, #plan.levels - 1 do
  local i = level - 2
  local price = growth[level + 1].cost
  local share, coins = price[1][2] // 12, price[2][2] // 20
  local guests = 10 + i * 5
  task(("招待%d桌客人"):format(guests), 502, guests, hub, { { gold, coins }, { exp, share } })
  if i % 2 == 1 then
    task(("备好%d份菜"):format(10 + i * 5), 302, 10 + i * 5, dishes, { { gold, coins }, { exp, share }, { 1101, 15 }, { 1103, 15 }, { 1102, 15 } })
  else
    task(("请%d位客人进门"):format(5 + i), 507, 5 + i, hub, { { gold, coins }, { exp, share }, { 1104, 15 }, { 1105, 15 }, { 1107, 15 } })
  end
  task("添置一件家具", 204, 1, furniture, { { gold, coins }, { exp, share } })
  task(("收下%d金币"):format(level * 300), 914, level * 300, hub, { { gold, coins }, { exp, share } })
  if level == 3 then task("开一家分店", 102, 1, expand, { { 4110, 1 }, { gold, coins }, { exp, share } }) end
  task(("把小馆扩建到 %d 级"):format(level + 1), 101, level + 1, expand, { { diamond, 20 + level * 5 }, { gold, coins } })
end
rows[#rows].next_to = 0

return rows
