-- The dishes. Each has three levels: cost[1] is what it takes to learn it, cost[2] and cost[3] to do it better; the last
-- one is empty. A dish with `senior` has a recipe that must be guessed: cost[1] lists its ingredients.
local gold = 900001
local egg, tomato, flour, onion, chicken, pumpkin, tofu, milk, osmanthus, chestnut = 1102, 1103, 1104, 1105, 1106, 1107, 1108, 1109, 1110, 1101
local rows = {}

-- Their names and looks are those of the items.
local items = {}
for _, item in ipairs(dofile(content .. "/lua/tables/item.lua")) do items[item.id] = item end

for i, given in ipairs {
  -- seconds, price, what it is made of, the shop's level
  { 6, 12, { chestnut }, 1 },
  { 8, 16, { tomato, egg }, 1 },
  { 8, 18, { flour, onion }, 1 },
  { 10, 24, { tofu, onion }, 1 },
  { 12, 30, { pumpkin, milk }, 1 },
  { 15, 42, { chestnut, chicken }, 2 },
  { 14, 40, { osmanthus, flour }, 2 },
  { 18, 60, { chestnut, milk, egg }, 2, senior = 1 },
} do
  local price, made_of, level = given[2], given[3], given[4]
  local item = items[3000 + i]
  local function portions(count)
    local list = {}
    for j, ingredient in ipairs(made_of) do list[j] = { ingredient, count } end
    return list
  end
  local learn = portions(given.senior and 1 or 2)
  if not given.senior then table.insert(learn, 1, { gold, price * 20 }) end
  local better = portions(6)
  table.insert(better, 1, { gold, price * 60 })
  local best = portions(15)
  table.insert(best, 1, { gold, price * 180 })
  rows[i] = {
    id = item.id, name = item.name, icon = item.icon, desc = item.desc, time = given[1],
    lvl_limit = level, card_limit = 0, unlock_show = level > 1 and "小馆扩建后解锁" or "",
    cost = { learn, better, best, {} },
    sale_cost = { { gold, math.floor(price / 2) } },
    price = { { gold, price }, { gold, math.floor(price * 1.35) }, { gold, math.floor(price * 1.8) } },
    affect = { { item.use[1], 1 }, { item.use[1], 2 }, { item.use[1], 4 } },
    senior = given.senior or 0,
  }
end

return rows
