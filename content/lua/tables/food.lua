-- The dishes, in the order in which they are learnt: plain ones first, then what a larger restaurant can cook, then what
-- each partner brings along, and what only the largest restaurants cook. Each has three levels: cost[1] is what it takes to learn it, cost[2] and cost[3] to do it
-- better; the last one is empty. A dish with `senior` has a recipe that must be guessed: cost[1] lists its ingredients,
-- and its description hints at them.
local gold = 900001
local rows = {}

-- Their names and looks are those of the items.
local items, ingredients = {}, {}
for _, item in ipairs(dofile(content .. "/lua/tables/item.lua")) do
  items[item.id] = item
  if item.main_type == 1 and item.sub_type == 4 then ingredients[item.icon:sub(6)] = item.id end
end

for i, given in ipairs {
  -- seconds, price, what it is made of, the player's level, and the partner who knows it
  { 6, 12, "chestnut", 1 },
  { 8, 16, "tomato egg", 1 },
  { 8, 18, "flour onion", 1 },
  { 10, 24, "tofu onion", 1 },
  { 12, 30, "pumpkin milk", 1 },
  { 15, 56, "chestnut chicken", 2 },
  { 14, 54, "osmanthus flour", 2 },
  { 18, 140, "chestnut milk egg", 4, senior = 1 },

  { 7, 20, "flour egg onion", 1 },
  { 6, 21, "greens", 1 },
  { 9, 22, "tea egg", 1 },
  { 12, 28, "rice greens pork", 1 },
  { 12, 32, "flour mushroom greens", 1 },

  { 16, 76, "pork honey", 3 },
  { 13, 68, "shrimp flour", 3 },
  { 14, 92, "fish onion", 4 },
  { 16, 220, "fish tomato", 5 },
  { 15, 320, "mushroom chicken rice", 6 },
  { 12, 72, "tea milk honey", 2, senior = 1 },
  { 16, 400, "rice osmanthus honey", 7, senior = 1 },

  { 10, 34, "chestnut flour honey", 0, 4101 },
  { 10, 34, "flour milk egg", 0, 4102 },
  { 20, 84, "mushroom chicken pork", 0, 4103, senior = 1 },
  { 10, 33, "egg rice tomato", 0, 4104 },
  { 11, 45, "shrimp rice egg", 0, 4105 },
  { 12, 43, "greens rice honey", 0, 4106 },
  { 9, 31, "pumpkin egg", 0, 4107 },
  { 18, 82, "tofu fish osmanthus", 0, 4108, senior = 1 },
  { 9, 36, "chicken onion honey", 0, 4109 },
  { 12, 44, "milk egg honey", 0, 4110 },

  { 16, 520, "tofu pork onion", 8 },
  { 16, 680, "osmanthus milk honey", 9, senior = 1 },
} do
  local price, level, partner = given[2], given[4], given[5]
  local item = items[3000 + i]
  local function portions(count)
    local list = {}
    for name in given[3]:gmatch "%a+" do list[#list + 1] = { assert(ingredients[name], name), count } end
    return list
  end
  local learn = portions(given.senior and 1 or 2)
  if not given.senior then table.insert(learn, 1, { gold, price * 20 }) end
  local better = portions(4)
  table.insert(better, 1, { gold, price * 25 })
  local best = portions(10)
  table.insert(best, 1, { gold, price * 80 })
  rows[i] = {
    id = item.id, name = item.name, icon = item.icon, desc = item.desc, time = given[1],
    lvl_limit = level, card_limit = partner or 0, unlock_show = level > 1 and "小馆扩建后解锁" or "",
    cost = { learn, better, best, {} },
    sale_cost = { { gold, math.floor(price / 2) } },
    price = { { gold, price }, { gold, math.floor(price * 1.6) }, { gold, math.floor(price * 2.5) } },
    affect = { { item.use[1], 1 }, { item.use[1], 2 }, { item.use[1], 4 } },
    senior = given.senior or 0,
  }
end

return rows
