-- The dishes: plain ones first, then what a larger restaurant can cook, then what each partner brings along, and what only the
-- largest restaurants cook. What a level opens sells for more than most of what one knows by then, and so is worth learning at
-- once. Guests order each known dish equally often: plain ones have more levels, until all sell for about 1,500.
-- cost[1] is what it takes to learn a dish, the others to do it better; the last one is empty. A dish with `senior` has a recipe
-- that must be guessed: cost[1] lists its ingredients, and its description hints at them.
local gold = 900001
local rows = {}

-- Their names and looks are those of the items.
local items, ingredients = {}, {}
for _, item in ipairs(dofile(content .. "/lua/tables/item.lua")) do
  items[item.id] = item
  if item.main_type == 1 and item.sub_type == 4 then ingredients[item.icon:sub(6)] = item.id end
end

--- What a dish sells for from the second level on.
local function levels_above(price)
  local list, highest, now = { math.floor(price * 1.6) }, 1400 + price // 2, price * 2.5
  while now * 1.3 < highest do
    list[#list + 1] = math.floor(now)
    now = now * 2
  end
  list[#list + 1] = highest
  return list
end

--- What it takes to do a dish better. The first two steps are cheap; from then on each coin that it sells for more costs more, up to
--- what it brings in four days.
local function price_of_level(level, first, now, better)
  if level == 2 then return first * 25 end
  if level == 3 then return first * (first < 90 and 80 or 150) end
  return (better - now) * (better < 100 and 120 or better < 250 and 200 or better < 1000 and 300 or 400)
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
  { 12, 50, "rice greens pork", 2 },
  { 12, 66, "flour mushroom greens", 3 },

  { 16, 76, "pork honey", 3 },
  { 13, 68, "shrimp flour", 3 },
  { 14, 92, "fish onion", 4 },
  { 16, 130, "fish tomato", 5 },
  { 15, 165, "mushroom chicken rice", 6 },
  { 12, 72, "tea milk honey", 2, senior = 1 },
  { 16, 210, "rice osmanthus honey", 7, senior = 1 },

  { 10, 52, "chestnut flour honey", 2, 4101 },
  { 10, 70, "flour milk egg", 3, 4102 },
  { 20, 130, "mushroom chicken pork", 0, 4103, senior = 1 },
  { 10, 95, "egg rice tomato", 4, 4104 },
  { 11, 58, "shrimp rice egg", 0, 4105 },
  { 12, 160, "greens rice honey", 0, 4106 },
  { 9, 125, "pumpkin egg", 5, 4107 },
  { 18, 250, "tofu fish osmanthus", 0, 4108, senior = 1 },
  { 9, 36, "chicken onion honey", 0, 4109 },
  { 12, 200, "milk egg honey", 0, 4110 },

  { 16, 260, "tofu pork onion", 8 },
  { 16, 330, "osmanthus milk honey", 9, senior = 1 },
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
  local prices, costs = { price }, { learn }
  for _, dearer in ipairs(levels_above(price)) do
    local level = #prices
    costs[level + 1] = portions(math.min(2 + level * 2, 10)) -- a day brings some 400 ingredients
    table.insert(costs[level + 1], 1, { gold, price_of_level(level + 1, price, prices[level], dearer) })
    prices[level + 1] = dearer
  end
  local affect = {} -- what a partner gains who eats it: the same at each level
  for level, worth in ipairs(prices) do
    affect[level] = item.use
    prices[level] = { gold, worth }
  end
  costs[#costs + 1] = {}
  rows[i] = {
    id = item.id, name = item.name, icon = item.icon, time = given[1],
    desc = ("%s\n每家店都会做，客人就多付{percent(dish_likes * like_add)}。练到头，一份卖%d。"):format(item.desc, prices[#prices][2]),
    lvl_limit = level, card_limit = partner or 0, unlock_show = level > 1 and "小馆扩建后解锁" or "",
    cost = costs,
    -- For scripts: the game sells no dishes back.
    sale_cost = { { gold, math.floor(price / 2) } },
    price = prices,
    affect = affect,
    senior = given.senior or 0,
  }
end

return rows
