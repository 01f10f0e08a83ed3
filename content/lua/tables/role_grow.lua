-- What a shop offers at each level, and what it costs to get there.
local plan = dofile(content .. "/lua/floorplan.lua")
local rows = {}

local order = { "single", "double", "four", "decoration", "sale" }
local left = 3 -- ways to look: up 1, down 2, left 3, right 4

local growth = {
  { cost = { { 900003, 0 }, { 900001, 0 } }, looks = 1, adopt_num = 1, exp_drop = 20,
    desc = { { "小馆开张了" } } },
  { cost = { { 900003, 600 }, { 900001, 4000 } }, looks = 2, adopt_num = 2, exp_drop = 30,
    desc = { { "店面扩大，可以多摆四张桌子" }, { "厨房能站下三位厨师" }, { "学会三道新菜" }, { "可以邀请街坊开分店" } } },
  { cost = { { 900003, 1500 }, { 900001, 8000 } }, looks = 2, adopt_num = 2, exp_drop = 40,
    desc = { { "店面再扩大，可以多摆三张桌子" }, { "能请四位服务员" }, { "每天能捡到更多经验" } } },
}
-- From here on more guests come, and more is learnt from them each day.
for level = #growth + 1, plan.growth do
  growth[level] = { cost = { { 900003, 1000 * (level - 1) }, { 900001, 6000 * (level - 1) } }, looks = 2, adopt_num = 2, exp_drop = 10 + level * 10,
    desc = { { "名气更大，客人来得更勤" }, { "每天能捡到更多经验" } } }
end

for level = 1, plan.growth do
  local built = math.min(level, #plan.levels)
  local room, grown = plan.levels[built], growth[level]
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
        slots[#slots + 1] = tostring(built * 1000 + kind * 100 + counts[kind])
      end
    end
  end
  for _ = 6, 11 do counts[#counts + 1] = 1 end

  -- The pieces to choose from: the second look of each kind comes with the second level, some decorations too.
  local function choice(kind, count)
    local ids = {}
    for i = 1, count do ids[i] = 20000 + kind * 100 + i end
    return ids
  end

  local gate, till = room.gate, room.till
  local promoters = level == 1 and { { gate[1] + 3, -3 } } or { { gate[1] + 3, -3 }, { gate[1] + 5, -3 } }
  rows[level] = {
    level = level,
    map_id = built,
    border = plan.border,
    customer_auto_time = level == 1 and 20 or math.max(19 - level * 2, 8),
    furniture = counts,
    furn_pos = positions,
    furn_id = slots,
    single_table = choice(1, 2), double_table = choice(2, 2), triable_table = choice(3, 2),
    descri = choice(4, level == 1 and 3 or 5), sale_table = choice(5, 2),
    cook_table = choice(6, 2), cashier = choice(7, 2), wall = choice(8, 2), floor = choice(9, 2), fence = choice(10, 2), door = choice(11, 2),

    -- Posts in this order: promoters, nobody, cooks, waiters, cashier.
    person = { #promoters, 0, #room.cooks, #room.waiters, 1 },
    person_pos = { all(promoters), {}, all(room.cooks), all(room.waiters), { at(till[1], till[2] + 2) } },
    person_direct = { same(left, #promoters), {}, same(left, #room.cooks), same(left, #room.waiters), { left } },

    food_add = "", food = {}, time = 0,
    cost = grown.cost, adopt_num = grown.adopt_num, adopt_lvl = {}, energy = 10 + level * 2, vim = 10 + level * 2,
    exp_drop = grown.exp_drop, desc = grown.desc, notices_id = {},
  }
end

return rows
