-- Small things to do each day. judge: the kind, from "task_type"; active: how much they fill the bar with the chests. Most bring what
-- is worth as much in the third week as on the first day, and so hardly any gold.
local gold, experience, letter, pill, glass = 900001, 900004, 1201, 6301, 7101
local onion, chicken, pork, greens = 1105, 1106, 1114, 1116 -- which most dishes take
local hub, food, partner, sign, adventure, explore = 1001, 1009, 1003, 1017, 1004, 2003
local rank, arena = 2006, 1005
local rows = {}

local function task(desc, judge, count, go, active, award, from)
  rows[#rows + 1] = { id = #rows + 1, desc = desc, judge = judge, condition = count, function_id = go, active = active, award = award, level = { from or 1, 10 } }
end

task("在柜台签到", 103, 1, sign, 10, { greens, 6 })
task("亲自请 5 位客人进门", 507, 5, hub, 10, { gold, 800 })
task("招待 30 桌客人", 502, 30, hub, 20, { experience, 100 })
task("备 10 份菜", 302, 10, food, 15, { onion, 6 })
task("收下 5000 金币", 914, 5000, hub, 15, { glass, 1 })
task("打开一次收银台", 912, 1, hub, 10, { pork, 6 })
task("点伙伴的画像，聊 3 次", 402, 3, partner, 15, { letter, 1 })
task("往上游走 5 步", 702, 5, adventure, 20, { experience, 200 }, 5)
task("出门探索一次", 704, 1, explore, 15, { pill, 1 }, 5)
task("给街坊点 3 个赞", 903, 3, rank, 10, { letter, 1 }, 4)
task("在 3 张榜上收下小礼", 901, 3, rank, 10, { chicken, 6 }, 4)
task("去地窖走到底", 703, 1, 2005, 15, { experience, 200 }, 7)
task("去擂台比一场", 801, 1, arena, 15, { 900016, 10 }, 5)

return rows
