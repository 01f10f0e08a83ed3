-- Single settings. Times are seconds, rates percent, unless something else is said.
local settings = {
  -- The restaurant's floor.
  AI_blink_time = { 3, 7 },
  customer_AI = { 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21, 22, 23, 24, 25 }, -- who comes while fewer kinds know the shop: few meet their twin
  customer_speed = { 2 },
  customer_enter_speed = { 3 },
  line_limit = { 12 },
  customer_talk = { 4, 2 }, -- seconds between the lines of who passes by, and how many
  customer_meal_time = { 7 },
  cook_at_once = { 10 }, -- portions that a quick hand makes
  order_time = { 4 },
  sale_table_finish_time = { 4 },
  sales_succ_rate = { 60 },
  promote_time = { 25 },
  exp_drop = { 60 },
  comfort_dialogue_time = { 60 },
  comfort_buff = { 15 },
  comfort_debuff = { 20 },
  like_add = { 1 }, -- what guests pay more for each like
  dish_likes = { 8 }, -- neighbours who come for a dish, whichever it is: a long menu is worth it
  offline_work_time = { 60 },
  random_shop_refresh = { 3600 },
  random_shop_refresh_count = { 5 },
  random_shop_discount = { 900001, 500 },
  event_refresh = { 900 },
  customer_meet = { 300 }, -- guests after whom the restaurant gets to know another regular
  business_event_gold_num = { 10 }, -- coins that a visitor leaves, each as dear as the whole order

  -- How large things are drawn, in percent.
  food_scale = { 45 },
  furiture_scale = { 100 },

  -- The rush hour.
  fever_time = { 60 },
  fever_count = { 3 },
  fever_move_speed = { 4 },
  fever_meal_time = { 2 },
  fever_order_time = { 2 },
  fever_cook_time = { 1 },
  fever_gen_customer_time = { 2 },
  fever_gen_customer_sale_time = { 3 },
  fever_tips_rate = { 100 },
  fever_tips_add_rate = { 250 }, -- what usually has guests pay more doesn't count in a rush

  -- Groups of the tutorial that must be finished before guests come by themselves, coins are pointed at, …
  main_guide_group = { 1 },
  customer_guide_solicit = {},
  gold_guide_begin = { 1 },
  gold_guide_end = { 2 },
  gold_guide_interval = { 3, 3 },
  first_event_guide_client = { 5 },
  random_notice_guide = { 5 },
  random_notice_time = { 90 },

  -- Partners.
  card_list = { 4101, 4102, 4103, 4104, 4105, 4106, 4107, 4108, 4109, 4110, 4111, 4112, 4113, 4114, 4115, 4116, 4117, 4118, 4119, 4120 },
  first_partners = { 4101, 4104, 4107, 4109, 4102 }, -- who is there from the start
  present_list = { 1201, 1202, 1203, 1204 },
  card_levels_at_once = { 10 },
  card_interact_time = { 5 },
  card_interact_add = { 5 },
  redpoint_gift = { 3 },
  data_award = { 900004, 150 },
  appoint_data_quality = { 4 },
  vim_recover = { 2400 },
  energy_recover = { 1200 },

  -- Children: the meals until they have grown up; from which on they look older; how many it takes to learn something,
  -- and how much of their talent that is, in percent; the seconds for which they look for somebody to marry.
  raise_proc_limit = { 270 },
  raise_adult_limit = { 135 },
  raise_proc_grade = { 27 },
  child_atrAdd_period = { 10 },
  child_sale_time = { 43200 },
  child_name_length = { 8 },

  food_eat_limit = { 8 },
  refining_cost = { 6403, 1 },
  refining_lock_cost = { 1, 2, 3 }, -- for each line
  talent_begin = { 101, 201, 301, 401, 501, 601, 701, 801, 901, 1001, 1101, 1201, 1301, 1401, 1501, 1601, 1701, 1801, 1901, 2001 }, -- the first talent of each tree
  talent_unlock = { 4101, 4102, 4103, 4104, 4105, 4106, 4107, 4108, 4109, 4110, 4111, 4112, 4113, 4114, 4115, 4116, 4117, 4118, 4119, 4120 }, -- whose it is
  talent_reset = { 900002, 50 },

  -- The way upriver: into how many stages the bar divides a chapter; by how many percent a step gets cheaper or dearer with each
  -- percent that the party is stronger or weaker than recommended, in hundredths, and at most.
  period_grade = { 5 },
  chap_cost_fix = { 30, 30 },
  chap_fiX_limit = { 40, 100 },

  -- Walks: how many a day for each restaurant, and what one more costs.
  explore = { 3 },
  explore_buy = { 10 },

  -- What brings a party's strength back in the cellar.
  dungeon_reborn = { 900002, 10 },

  -- The arena: days of a season; fights and other opponents a day; after how many fights the cooks rest, and for how many seconds.
  arena_season = { 7 },
  arena_challenges = { 5 },
  arena_refreshes = { 3 },
  arena_challenge_cold = { 3 },
  arena_challenge_cold_time = { 60 },

  -- The city and its people.
  customer_list = { 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21, 22, 23, 24, 25 },
  food_list = {}, -- all dishes, in their order
  building_unlock_cost = { 900001, 1000 },
  daily_time = { 5 }, -- the hour at which a day begins
  fair_tickets = { 3 }, -- to this many they are filled up each morning
  fair_refresh = { 900002, 20 }, -- the price of other themes
  friends_limit = { 50 },
  like_num = { 10 },
  belike_num = { 20 },
  visit_reward = { 900001, 300 }, -- for looking at a board, once a day each
  talk_condition = { 0 },
  world_chat_unlock = { 1 },
  world_chat_limit = { 60 },
  world_chat_interval = { 10 },
  survey_content_length = { 300 },
  survey_reward = { 900002, 30, 6401, 1 },
  first_pay_award = { 4116, 1, 6401, 3, 6301, 3 }, -- a partner first
  partner_keepsakes = { 3, 8, 20 }, -- in place of a partner who is here already, by rank from 3 on
  top_collection_count_limit = { 3 },

  -- The raffle: what one draw costs, and ten, on top of which some are free; in how many draws somebody comes at the latest; how
  -- often it is one of the third, fourth and fifth rank, in percent.
  raffle_cost = { 6401, 1 },
  raffle_cost_ten = { 6401, 10 },
  raffle_free = { 1 },
  raffle_patience = { 30 },
  raffle_ranks = { 70, 25, 5 },

  -- Music, effects, sounds of the street.
  music_volume = { 70, 90, 60 },
  name_length = { 12 },
}
for i, dish in ipairs(dofile(content .. "/lua/tables/food.lua")) do settings.food_list[i] = dish.id end

-- Settings that are texts, or have some.
local plan = dofile(content .. "/lua/floorplan.lua")
local room = plan.levels[1]
local function at(x, y) return ("%02d%02d"):format(room.row + y + 1, room.column + x + 1) end
local texts = {
  refining_lock_cost = { "还没有花纹", "这里没有花纹", "这一件只有两道花纹" },
  customer_guide_born_pos = { at(room.gate[1] - 8, -4), at(room.gate[1], -4), at(room.gate[1] + 6, -4) },
  date_told = { -- what happened on an outing with a partner
    "走了一段路，分了一份点心。\n大的那半，谁也不肯拿。", "说好只看看。\n回来的时候，两个人都抱着纸袋。", "桥上风大，帽子先过了河。\n在对岸跟它会合了。",
    "比谁先看见星星。\n路灯赢了。", "坐在河边数船。\n数到七，第七只是鸭子。", "买了一串糖葫芦。\n最后一颗让来让去，掉了。",
    "长椅刚刷过漆。\n现在两个人都有条纹了。", "喂了鱼，鱼没吃。\n橘猫替它们吃了。", "聊了一路的菜谱。\n肚子比脚先累。",
    "下了几滴雨，只有一把伞。\n伞说，它也挺挤的。", "走到路口，都说随便。\n站了好一会儿。", "迷了一小会儿路。\n是故意的，谁也没说破。",
  },
  opening_story = { "河边的小街上，有一家关了很久的小馆。", "今天，门口的灯笼又亮了起来。" },
}

local keys, rows = {}, {}
for key in pairs(settings) do keys[#keys + 1] = key end
for key in pairs(texts) do if not settings[key] then keys[#keys + 1] = key end end
table.sort(keys)
for i, key in ipairs(keys) do rows[i] = { key = key, value = settings[key] or {}, desc = texts[key] or {} } end
return rows
