-- Everything that can be owned: the game says where it comes from and leads there, and there it can be had. And each of them is
-- good for something. What features give is read from their tables; where a rule of the server gives it, that is said here.
include "shared/account.lua"
local features, settings = table_of("function", "id"), table_of("misc_conf", "key")
local id = {}
for _, feature in pairs(features) do id[feature.const] = feature.id end

-- Where things come from --------------------------------------------------------------------------------------

local given = {} -- by feature: the items
local function gives(feature, item)
  given[feature] = given[feature] or {}
  given[feature][item] = true
end
local function gives_all(feature, awards)
  for _, award in ipairs(awards or {}) do gives(feature, award[1]) end
end

local gold, experience, badge, fair_ticket = 900001, 900003, 900016, 900014
gives(id.main, gold) -- what guests pay
gives(id.main, experience) -- the stars that they leave
gives(id.exhibition, fair_ticket) -- some each morning
gives(id.arena, badge) -- for each fight
gives(id.partner, settings.data_award.value[1])
for _, offer in ipairs(table_of "shop") do gives(({ id.arena, id.shop, id.lottery_sys })[offer.shop_type], offer.award[1]) end
for _, task in ipairs(table_of "daily_task") do gives(id.dailyTask, task.award[1]) end
for _, chest in ipairs(table_of "daily_award") do gives_all(id.dailyTask, chest.award) end
for _, prize in ipairs(table_of "raffle_jackpot") do
  if not prize.bonus_type then gives(id.lottery_sys, prize.item_id[1]) end
end
for _, card in ipairs(table_of "card") do gives(id.lottery_sys, card.id) end
for _, step in ipairs(table_of "achievement") do gives_all(id.achievement, step.award) end
for _, day in ipairs(table_of "sign") do gives(id.sign, day.reward[1]) end
for _, letter in ipairs(table_of "mail") do gives_all(id.mail, letter.items) end
for _, fair in ipairs(table_of "fair") do
  gives_all(id.exhibition, fair.award_1)
  gives_all(id.exhibition, fair.award_2)
end
for _, building in ipairs(table_of "building") do
  gives_all(id.building, building.rewards)
  gives_all(id.building, building.random_rewards)
end
for _, chapter in ipairs(table_of "main_chapter") do gives_all(id.adventure, { chapter.push_award, chapter.award_grade, chapter.battle_award }) end
for _, event in ipairs(table_of "chapter_event") do gives_all(id.adventure, event.reward) end
for _, walk in ipairs(table_of "explore") do
  gives(id.explore, walk.drop2[1])
  for _, item in ipairs(walk.show) do gives(id.explore, item) end
end
for _, event in ipairs(table_of "dungeon_event") do gives_all(id.dungeon, event.value2) end
for _, dish in ipairs(table_of "food") do gives(id.food, dish.id) end

-- What they are good for --------------------------------------------------------------------------------------

local needed = {}
local function needs(price) if price and price[1] then needed[price[1]] = true end end
local function needs_all(prices) for _, price in ipairs(prices or {}) do needs(price) end end
for _, dish in ipairs(table_of "food") do
  for _, price in ipairs(dish.cost) do needs_all(price) end
end
for _, offer in ipairs(table_of "shop") do needs(offer.cost) end
for _, level in ipairs(table_of "role_grow") do needs_all(level.cost) end
for _, fair in ipairs(table_of "fair") do needs(fair.cost_1) end
for _, talent in ipairs(table_of "talent_tree") do
  for _, price in ipairs(talent.cost) do needs_all(price) end
end
for _, price in ipairs { "raffle_cost", "refining_cost" } do needs(settings[price].value) end
needed[900004] = true -- partners rise with it
needed[6402] = true -- keeps a line while refining

local function is_used(item)
  local goods, furniture, dish, partner, equipment, present = 1, 2, 3, 4, 5, 2
  local kind = item.main_type
  if kind == furniture or kind == dish or kind == partner or kind == equipment then return true end
  return needed[item.id] or kind == goods and item.sub_type == present or kind == 6 or kind == 7 or kind == 98
end

-- The walk ----------------------------------------------------------------------------------------------------

local told = { [900006] = true } -- its description says that it can't be gathered or spent

local plain = {}
for _, page in ipairs(dofile "content/forms/plain.lua") do plain[page[1]] = true end

server.seed("seeker", { password = "chestnut", level = 10, partners = 10, gold = 100000 })
log_in("seeker", "chestnut")

local function ask(item)
  state(("UIHelps.GotoGetStuffPathUIForm(nil, %d)"):format(item.id))
  wait_for_form("PopGetPathUIForm", 3)
  wait(0.1)
  expect("who is asked about", text "Tex_stuffTitle", item.name)
end

local function home()
  for _ = 1, 5 do
    if front() == "MainCity_Info" then return end
    close(front())
    wait(0.3)
  end
  error("there is no way home from " .. front(), 0)
end

local problems, seen, count = {}, {}, 0
local function bad(item, ...) problems[#problems + 1] = ("%d %s "):format(item.id, item.name) .. string.format(...) end
for _, item in ipairs(table_of "item") do
  count = count + 1
  if not told[item.id] then
    if #item.souce == 0 then bad(item, "comes from nowhere") end
    if not is_used(item) then bad(item, "is good for nothing") end
  end
  for _, source in ipairs(item.souce) do
    if not (given[source] or {})[item.id] and not (item.main_type == 2 and source == id.furniture) and not (item.combine and source == id.backpack) then
      bad(item, "isn't to be had from %s", features[source].name)
    end
  end
  ask(item)
  expect(item.name .. " has a way to it", visible "Btn_GetPath", #item.souce > 0)
  local first = features[item.souce[1] or 0]
  if first and not seen[first.id] then
    seen[first.id] = true
    tap "Btn_GetPath"
    wait(0.5)
    local form = front()
    if form ~= first.jump_to then bad(item, "leads to %s, not %s", form, first.jump_to) end
    if plain[form] then print(("%s has only a plain page yet: %s"):format(first.name, item.name)) end
    home()
    if first.jump_index > 0 then tap "MainToggle" end
  else
    close "PopGetPathUIForm"
  end
end
print(("%d things were looked at"):format(count))
if #problems > 0 then error(table.concat(problems, "\n"), 0) end
