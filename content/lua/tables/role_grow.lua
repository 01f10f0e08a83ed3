-- What a shop offers at each level, and what it costs to get there.
local plan = dofile(content .. "/lua/floorplan.lua")
local pieces = dofile(content .. "/lua/furniture.lua")
local rows = {}

-- The level at which the pieces of a kind can be chosen: the sets of garden and lanterns come later, and what costs as much as a
-- larger restaurant waits until that is there.
local dear = { 1, 3, 4, 5 } -- stoves, tills, walls, floors
local opened = { [4] = { 1, 1, 1, 2, 2, 3, 5, 9, 10 }, [6] = dear, [7] = dear, [8] = dear, [9] = dear, others = { 1, 1, 3, 5 } }

local order = { "single", "double", "four", "decoration", "sale" }
local left = 3 -- ways to look: up 1, down 2, left 3, right 4

-- What the step to each level costs in experience and gold, and what players are told that it brings; new dishes,
-- features and branches are told by the tables that hold them.
local growth = {
  { 0, 0, "桌椅都摆好了", "闲着的伙伴来帮忙，缺人就向老店借", "灯一亮，客人就来了" },
  { 600, 2500, "店面扩大，可以多摆四件家具", "厨房能站下三位厨师" },
  { 1500, 4000, "墙上挂起彩旗", "多一张双人桌" },
  { 3000, 7000, "长桌下铺了地毯", "多一处装饰" },
  { 6000, 13500, "搬进全街最大的店面", "多一位厨师，多一张单人桌" },
  { 11000, 36000, "墙上亮起纸灯笼", "多一张长桌" },
  { 20000, 50000, "围栏上点起街灯", "多一张单人桌，多一位服务员" },
  { 35000, 300000, "屋顶立起招牌", "多一处装饰，多一位揽客的伙伴" },
  { 60000, 900000, "墙头开满蔷薇", "再多一张长桌", "家具店到了一台留声机" },
  { 100000, 10000000, "红毯铺到门口，墙角立着金栗子", "再多一处装饰", "纸船有了自己的港口" },
}

for level, room in ipairs(plan.levels) do
  local grown = growth[level]
  local function at(x, y) return ("%02d%02d"):format(room.row + y + 1, room.column + x + 1) end
  local function all(places)
    local keys = {}
    for i, place in ipairs(places) do keys[i] = at(place[1], place[2]) end
    return keys
  end
  local function same(way, count)
    local ways = {}
    for i = 1, count do ways[i] = way end
    return ways
  end

  local counts, positions, slots = {}, {}, {}
  for kind, name in ipairs(order) do
    counts[kind] = 0
    for _, slot in ipairs(room.slots) do
      if slot[1] == name then
        counts[kind] = counts[kind] + 1
        positions[#positions + 1] = at(slot[2], slot[3])
        slots[#slots + 1] = tostring(level * 1000 + kind * 100 + counts[kind])
      end
    end
  end
  for _ = 6, 11 do counts[#counts + 1] = 1 end

  local function choice(kind)
    local ids = {}
    for _, piece in ipairs(pieces) do
      if piece.sub_type == kind and level >= (opened[kind] or opened.others)[#ids + 1] then ids[#ids + 1] = piece.id end
    end
    return ids
  end

  local gate, till = room.gate, room.till
  local promoters = {}
  for i = 1, room.promoters do promoters[i] = { gate[1] + 1 + 2 * i, -3 } end
  local desc = {}
  for i = 3, #grown do desc[i - 2] = { grown[i] } end
  rows[level] = {
    level = level,
    map_id = level,
    border = plan.border,
    customer_auto_time = ({ 15, 12, 11, 9, 7 })[level] or 6,
    furniture = counts,
    furn_pos = positions,
    furn_id = slots,
    single_table = choice(1), double_table = choice(2), triable_table = choice(3), descri = choice(4), sale_table = choice(5),
    cook_table = choice(6), cashier = choice(7), wall = choice(8), floor = choice(9), fence = choice(10), door = choice(11),

    -- Posts in this order: promoters, nobody, cooks, waiters, cashier.
    person = { #promoters, 0, #room.cooks, #room.waiters, 1 },
    person_pos = { all(promoters), {}, all(room.cooks), all(room.waiters), { at(till[1], till[2] + 2) } },
    person_direct = { same(left, #promoters), {}, same(left, #room.cooks), same(left, #room.waiters), { left } },

    food_add = "", food = {}, time = 0,
    cost = { { 900003, grown[1] }, { 900001, grown[2] } }, adopt_num = math.min(1 + level // 2, 4), adopt_lvl = level < 8 and { 1, 2 } or { 1, 2, 3 }, energy = 10 + level * 2, vim = 4 + level // 2,
    exp_drop = level < 6 and 40 + level * 20 or 30, -- later on it comes from tasks
    desc = desc, notices_id = {},
  }
end

return rows
