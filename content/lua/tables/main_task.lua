-- What to do next, from the first day to the tenth level. judge: the kind, from "task_type"; condition: how much of it.
-- function_id: where "go" leads.
local gold, diamond, exp = 900001, 900002, 900003
local hub, quarter, partners, upriver, dishes, furniture, staff, expand = 1001, 1002, 1003, 1004, 1009, 1010, 1011, 1034
local plan = dofile(content .. "/lua/floorplan.lua")
local rows = {}

local function task(desc, judge, count, go, award, more)
  local row = { id = #rows + 1, desc = desc, judge = judge, condition = count, function_id = go, award = award, next_to = #rows + 2, tip = "", isGuide = 0, notices_id = {} }
  for key, value in pairs(more or {}) do row[key] = value end
  rows[#rows + 1] = row
end

-- The first two levels, in the tutorial's order. Their experience is just what the next level costs.
task("请1位客人进门", 507, 1, hub, { { 4105, 1 }, { gold, 300 }, { exp, 100 } }, { tip = "点一点路过的人，请他进来坐坐。" })
task("给6个岗位排好班", 401, 6, staff, { { gold, 400 }, { exp, 150 } })
task("备好3份菜", 302, 3, dishes, { { gold, 500 }, { exp, 150 } })
task("招待3桌客人", 502, 3, hub, { { gold, 800 }, { exp, 200 } }, { tip = "点一点路过的人，客人来得更快。", notices_id = { 1 } })
task("把小馆扩建到2级", 101, 2, expand, { { gold, 1500 }, { exp, 300 }, { diamond, 20 } })
task("招待5桌客人", 502, 5, dishes, { { gold, 1000 }, { exp, 350 } })
task("备好8份菜", 302, 8, dishes, { { gold, 1000 }, { exp, 350 } }, { notices_id = { 2 } })
task("添置1件家具", 204, 1, furniture, { { gold, 1500 }, { exp, 500 } })
task("把小馆扩建到3级", 101, 3, expand, { { gold, 1500 }, { diamond, 30 } })

-- From level to level. A level's tasks bring four fifths of the experience and a quarter of the gold that the next one
-- costs; the rest lies on the floor. In the first half hour they bring all of the experience, so that there is
-- something to do while one saves the gold; and until the sixth level half of the gold, so that each pays more than some tables.
local growth = {}
for _, row in ipairs(dofile(content .. "/lua/tables/role_grow.lua")) do growth[row.level] = row end

local practice = "会做的菜，也在“学新菜”那一页练。"
local best = "几家店都会的菜，只算练得最好的那一家。" -- from the fifth level on there are branches
-- How one asks people in and picks up coins is known by now: what helps is a full kitchen.
local kinds = {
  [102] = { "在别处再开%d家小馆", expand, tip = "点一点新店那一行，就能开张。" }, [104] = { "在街区盖一座菜园", quarter }, [204] = { "添置%d件家具", furniture },
  [301] = { "一共学会%d道菜", dishes, tip = "点一点“学新菜”，挑一道学。" }, [302] = { "备好%d份菜", dishes }, [304] = { "把一道菜练到%d级", dishes, tip = practice }, [305] = { "所有菜加起来练到%d级", dishes, tip = practice },
  [401] = { "让%d位伙伴上岗", staff }, [402] = { "点一点伙伴的画像，聊%d次", partners, tip = "挑一位伙伴，点一点头或手。" },
  [403] = { "给伙伴升%d次级", partners, tip = "经验不够了？换一位等级低的，花得少。" }, [414] = { "给伙伴穿上%d件装备", partners },
  [502] = { "招待%d桌客人", dishes }, [506] = { "送一位熟客手写信", 1024 }, [507] = { "请%d位客人进门", hub, tip = "点一点街上的路人。自动揽客请来的不算。" },
  [701] = { "办%d场美食节", 1025 }, [702] = { "往上游走%d步", upriver }, [703] = { "去地窖走到底%d次", 2005 }, [704] = { "带伙伴一共探索%d次", 2003 }, [705] = { "请河边%d位朋友吃饭", upriver },
  [801] = { "在擂台一共比%d场", 1005 }, [901] = { "在%d张榜上收下小礼", 2006, tip = "除了高峰，每张榜上都有一份“看榜有礼”。" }, [902] = { "在星婆那儿转%d次转盘", 1014 }, [908] = { "一共开%d次高峰时段", 1026 }, [909] = { "一共接待%d位上门的街坊", 1027 },
  [913] = { "舒适达到%d", furniture }, [914] = { "收下%d万金币", dishes, unit = 10000 },
}
-- Kind, how much of it, and what it brings besides. Later partners come to whoever has learnt enough dishes.
-- `notice` is told when it is done.
local steps = {
  [3] = {
    { 502, 8 }, { 301, 4 }, { 204, 2, { 1201, 4 } }, { 506, 2 }, { 302, 15, { 1101, 15 } }, { 304, 2 }, { 909, 1 }, { 507, 5, { 1103, 15 } }, { 402, 2 }, { 204, 1 },
    { 908, 1 }, { 502, 15, { 4111, 1 } }, { 401, 7 }, { 701, 1 },
  },
  [4] = {
    { 901, 3 }, { 204, 2 }, { 502, 15, { 4112, 1 } }, { 104, 1 }, { 301, 6, { 6401, 1 } }, { 902, 1, { 1102, 15 } }, { 204, 2 }, { 403, 3 }, { 305, 10, { 1104, 15 } },
    { 909, 2 }, { 507, 10, { 4113, 1 } }, { 302, 30 }, { 402, 4 }, { 502, 30 }, { 908, 2 }, { 502, 20 },
  },
  [5] = {
    { 704, 1 }, { 502, 25, { 1101, 15 } }, { 302, 30, { 4115, 1 } }, { 801, 1 }, { 102, 1, { 4103, 1 }, notice = 9 }, { 204, 2, { 1105, 15 } }, { 702, 5 }, { 304, 3 }, { 705, 1, { 6401, 2 } },
    { 414, 1 }, { 204, 2, { 1107, 15 } }, { 909, 3 }, { 402, 5 }, { 507, 5 }, { 908, 3 }, { 502, 40 }, { 704, 2 }, { 305, 20 }, { 801, 2 }, { 302, 60 }, { 909, 4 }, { 204, 3 },
    { 502, 60 },
  },
  [6] = { { 502, 40 }, { 301, 12, { 4106, 1 } }, { 801, 3 }, { 704, 3 }, { 705, 2 }, { 204, 5, { 1101, 20 } }, { 302, 60, { 1103, 20 } }, { 914, 30000 }, { 913, 900 }, { 507, 20 } },
  [7] = { { 204, 6, { 1102, 20 } }, { 301, 15, { 4110, 1 } }, { 703, 1 }, { 705, 3 }, { 502, 80 }, { 914, 60000, { 1104, 20 } }, { 913, 1500 }, { 302, 100 } },
  [8] = {
    { 502, 120 }, { 705, 5 }, { 204, 8, { 1105, 20 } }, { 801, 15 }, { 301, 18, { 4119, 1 } }, { 914, 200000, { 1107, 20 } }, { 703, 3 }, { 913, 2400 },
    { 705, 6 }, { 302, 150 }, { 914, 400000 }, { 705, 7 }, { 507, 30 },
  },
  [9] = { -- a week, with something for each day
    { 502, 200 }, { 705, 8 }, { 204, 10, { 1101, 30 } }, { 305, 75 }, { 801, 35 }, { 914, 500000, { 1103, 30 } }, { 705, 9 }, { 703, 7 }, { 913, 3200 },
    { 914, 1000000, { 6401, 2 } }, { 705, 10 }, { 301, 21, { 4117, 1 } }, { 305, 90 }, { 703, 9 }, { 914, 2000000 }, { 705, 11 }, { 507, 60 }, { 305, 105 },
  },
}

for level = 3, #plan.levels - 1 do
  local price, list = growth[level + 1].cost, steps[level]
  local share, coins = price[1][2] * (level < 5 and 5 or 4) // (5 * #list), price[2][2] // ((level < 6 and 2 or 4) * #list)
  for _, step in ipairs(list) do
    local kind = kinds[step[1]]
    local tip = level > 4 and (step[1] == 301 or step[1] == 305) and best or kind.tip
    task(kind[1]:format(step[2] // (kind.unit or 1)), step[1], step[2], kind[2], { { gold, coins }, { exp, share }, step[3] }, { tip = tip, notices_id = { step.notice } })
  end
  task(("把小馆扩建到%d级"):format(level + 1), 101, level + 1, expand, { { diamond, 20 + level * 5 }, { gold, coins } })
end
rows[#rows].next_to = 0

return rows
