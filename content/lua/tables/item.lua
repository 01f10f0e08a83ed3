-- Everything that can be owned. main_type: 1 goods (2 presents, 4 ingredients), 2 furniture, 3 dishes, 4 partners,
-- 5 equipment, 6 letters and cards, 7 what speeds up buildings, 90 what is counted among the player's own values.
-- souce: the features that bring it, by their row in "function". The first is where a player who lacks it is led.
local gold, diamond = 900001, 900002
local hub, quarter, partners, adventure, arena, bag, dishes = 1001, 1002, 1003, 1004, 1005, 1006, 1009
local shop, tasks, raffle, achievements, calendar, fair, letters, walks, cellar = 1012, 1013, 1014, 1016, 1017, 1025, 1033, 2003, 2005
local rows = {}
local function add(row) rows[#rows + 1] = row end

local function value(id, const, name, icon, color, desc, source)
  add { id = id, const = const, name = name, icon = icon, color = color, main_type = 90, desc = desc, souce = source or {}, isShow = 1 }
end
value(900001, "gold", "金币", "gold_icon", 2, "小馆的流水，装修、进货都要用到它。", { hub, tasks })
value(900002, "diamond", "钻石", "diamond_icon", 5, "亮晶晶的，行脚商人最爱收。开分店也要。", { tasks, achievements, calendar })
value(900003, "exp", "经验", "exp_icon", 2, "经验够了，小馆就能扩建。", { hub, fair })
value(900004, "cardexp", "伙伴经验", "card_exp_icon", 3, "让伙伴学会新本事。", { partners, adventure, tasks })
value(900006, nil, "人气", "popularity_icon", 3, "街坊们有多喜欢这里。攒不来，也花不掉，小桃替您记着。")
value(900013, "talentCoin", "心得", "talent_icon", 4, "写满心得的叶子，用来点亮天赋。", { cellar, adventure })
value(900014, "fairTicket", "美食节门票", "fair_ticket_icon", 3, "凭票在街口办一场美食节。每天清早补到{fair_tickets}张。", { fair })
value(900026, nil, "信物", "keepsake_icon", 4, "伙伴留下的小物件。能请来想见的人，也能换嘉奖信。", { raffle })
value(900016, "arenaCoin", "擂台徽章", "arena_coin_icon", 4, "厨艺擂台上赢来的徽章。", { arena })

-- Ingredients.
for i, given in ipairs {
  { "板栗", "item_chestnut", 2, "后山捡来的板栗，又大又甜。", { shop, quarter, walks } },
  { "鸡蛋", "item_egg", 1, "清早刚送到的鲜鸡蛋。", { shop, quarter } },
  { "番茄", "item_tomato", 1, "晒足了太阳，汁水饱满。", { shop, quarter, walks } },
  { "面粉", "item_flour", 1, "石磨磨的，带着麦香。", { shop, quarter } },
  { "小葱", "item_onion", 1, "一把水灵灵的小葱。", { shop, quarter, walks } },
  { "鸡腿肉", "item_chicken", 2, "紧实的鸡腿肉，最适合慢慢焖。", { shop, quarter } },
  { "南瓜", "item_pumpkin", 2, "圆滚滚的，抱在怀里沉甸甸。", { shop } },
  { "豆腐", "item_tofu", 1, "隔壁豆腐坊的老手艺。", { shop, quarter } },
  { "牛奶", "item_milk", 2, "玻璃瓶装的，还带着凉气。", { shop, quarter } },
  { "桂花", "item_osmanthus", 3, "风一吹，满街都是它的香味。", { shop, quarter, walks } },
  { "大米", "item_rice", 1, "新米，淘一遍水就清了。", { shop, walks } },
  { "鲜鱼", "item_fish", 3, "河里早上刚捞的，还会甩尾巴。", { shop, quarter, walks } },
  { "鲜虾", "item_shrimp", 3, "一个个精神得很，会弹手指。", { shop, walks } },
  { "五花肉", "item_pork", 2, "肥瘦刚好五层，肉铺老板特意留的。", { shop } },
  { "香菇", "item_mushroom", 2, "雨后冒出来的，伞还没撑开。", { shop, walks } },
  { "青菜", "item_greens", 1, "叶子上还有露水。", { shop, walks } },
  { "蜂蜜", "item_honey", 2, "后山的蜜蜂忙了一个春天。", { shop, walks } },
  { "茶叶", "item_tea", 2, "谷雨前摘的，泡开是一片山。", { shop, walks } },
} do
  add { id = 1100 + i, name = given[1], icon = given[2], color = given[3], desc = given[4], main_type = 1, sub_type = 4, souce = given[5], isShow = 1, cost = { gold, 10 * given[3] }, replace = { { diamond, given[3] } } }
end

-- Presents for partners: use is how much closer they bring. Who has too many gets a little gold for them.
for i, given in ipairs {
  { "手写信", "gift_letter", 2, 5, "一笔一划写下的谢意。", { tasks, walks, quarter, raffle } },
  { "曲奇罐", "gift_cookies", 3, 12, "打开就停不下来。", { walks, quarter } },
  { "花束", "gift_flowers", 4, 25, "今天花店里最好看的几枝。", { walks, quarter, raffle } },
  { "八音盒", "gift_music", 5, 60, "拧紧发条，放的是小馆的歌。", { walks, quarter } },
} do
  add { id = 1200 + i, name = given[1], icon = given[2], color = given[3], use = { given[4] }, recycle = { gold, 10 * given[3] }, desc = given[5],
    main_type = 1, sub_type = 2, souce = given[6], isShow = 1 }
end

-- Dishes: use is the attribute that a partner gains by eating one, and how much of it.
for i, given in ipairs {
  { "糖炒栗子", "food_chestnuts", 2, { 2, 1 }, "趁热剥开，又粉又甜。" },
  { "番茄炒蛋饭", "food_rice", 2, { 3, 1 }, "谁都不会说不好吃。" },
  { "葱油拌面", "food_noodles", 2, { 1, 1 }, "葱要熬到焦黄，香味才肯出来。" },
  { "麻婆豆腐", "food_tofu", 3, { 7, 2 }, "又麻又烫，配两碗饭。" },
  { "奶油南瓜汤", "food_soup", 3, { 9, 2 }, "雨天喝上一碗，整个人都暖了。" },
  { "栗子焖鸡", "food_chicken", 4, { 8, 3 }, "砂锅盖一掀，半条街都闻得到。" },
  { "桂花酒酿圆子", "food_dumplings", 4, { 9, 3 }, "软软糯糯，醉人的是桂花。" },
  { "栗子蒙布朗", "food_montblanc", 5, { 8, 5 }, "奶油的雪盖着栗子的山，山脚是打发的蛋糕。" },

  { "葱花蛋饼", "food_pancake", 2, { 1, 1 }, "两面金黄，卷起来就能边走边吃。" },
  { "清炒时蔬", "food_greens", 2, { 2, 1 }, "火要大，手要快。" },
  { "茶叶蛋", "food_tea_egg", 2, { 3, 1 }, "裂纹越多，越入味。" },
  { "青菜瘦肉粥", "food_congee", 3, { 9, 2 }, "小火守了一个早上。" },
  { "香菇菜包", "food_buns", 3, { 7, 2 }, "一掀笼盖，眼镜全白了。" },

  { "红烧肉", "food_pork", 3, { 7, 3 }, "筷子一夹，颤三颤。" },
  { "鲜虾馄饨", "food_wonton", 3, { 8, 3 }, "皮薄得看得见里面的虾。" },
  { "葱油蒸鱼", "food_fish", 4, { 10, 2 }, "热油一浇，滋啦一声就好了。" },
  { "番茄鱼片锅", "food_fish_pot", 4, { 7, 4 }, "酸酸的汤，喝完还想添。" },
  { "香菇滑鸡饭", "food_mushroom_rice", 4, { 8, 4 }, "锅底那层焦饭，大家抢着要。" },
  { "焙香奶茶", "food_milk_tea", 5, { 9, 5 }, "茶山遇见奶牛，路过的蜜蜂添了一勺甜。" },
  { "桂花蜜糕", "food_osmanthus_cake", 5, { 9, 5 }, "米磨成粉，秋天的花撒在上面，蜜蜂也来帮忙。" },

  { "栗子酥", "food_chestnut_puff", 3, { 8, 2 }, "栗子小时候，奶奶总在口袋里塞一个。" },
  { "牛奶小餐包", "food_milk_rolls", 3, { 7, 2 }, "阿焙天不亮就起来揉它们。" },
  { "老火菌菇汤", "food_old_soup", 5, { 8, 6 }, "沈勺只肯说：山里撑伞的、院里打鸣的、圈里打呼的，一起炖。" },
  { "笑脸蛋包饭", "food_omelette", 3, { 8, 2 }, "小桃说，番茄酱要从嘴角画起。" },
  { "深夜虾仁炒饭", "food_fried_rice", 4, { 10, 3 }, "林晚收工以后，给自己炒的那一盘。" },
  { "艾草青团", "food_green_balls", 4, { 9, 3 }, "咬开是春天的味道。" },
  { "金沙南瓜", "food_golden_pumpkin", 3, { 4, 20 }, "金穗数过，一盘正好十八块。" },
  { "月白豆腐羹", "food_moon_tofu", 5, { 8, 6 }, "白砚的诗：水里游的，磨里出的白，再落一点秋天的香。" },
  { "葱香烤鸡串", "food_skewers", 3, { 1, 3 }, "铃铛一边烤一边喊，整条街都来了。" },
  { "帽子布丁", "food_pudding", 4, { 10, 3 }, "阿橘从帽子里变出来的，还在晃。" },

  { "火山豆腐", "food_volcano", 5, { 7, 5 }, "椒椒炒的，会喷火。她自己在旁边喝粥。" },
  { "桂花牛奶冰", "food_milk_ice", 5, { 9, 5 }, "秋天落的，奶牛给的，蜜蜂酿的。霜降摸了一下，就成了冰。" },
} do
  add { id = 3000 + i, name = given[1], icon = given[2], color = given[3], use = given[4], desc = given[5], main_type = 3, souce = { dishes }, isShow = 1, chair_pos_fix = {} }
end

for _, row in ipairs(dofile(content .. "/lua/furniture.lua")) do add(row) end

-- Partners have an item each, as do the letters that call them.
for _, card in ipairs(dofile(content .. "/lua/tables/card.lua")) do
  add { id = card.id, name = card.name, icon = card.icon, color = card.color, main_type = 4, desc = card.desc, souce = { raffle }, isShow = 1 }
end

for i, piece in ipairs(dofile(content .. "/lua/equipment.lua")) do
  local name, icon, rank, _, _, _, desc = table.unpack(piece)
  add { id = 5100 + i, name = name, icon = icon, color = rank, main_type = 5, desc = desc, recycle = { 6403, rank - 1 }, souce = { adventure, arena }, isShow = 1 }
end

add { id = 6101, name = "嘉奖信", icon = "letter_star", color = 4, main_type = 6, sub_type = 1, desc = "写给已经在这儿的伙伴：再亮一颗星吧。", souce = { arena, cellar, walks, shop }, isShow = 1 }
add { id = 6201, name = "月卡兑换券", icon = "lottery_icon", color = 5, main_type = 6, sub_type = 2, desc = "换一个月的街坊会员。", use = { 1 }, souce = { achievements }, isShow = 1 }
add { id = 6301, const = "vimPill", name = "热可可", icon = "vim_icon", color = 3, main_type = 6, sub_type = 3, use = { 5 }, quick_buy = 1, desc = "喝完又有活力了，还能约会{item[6301].use[1]}次。", souce = { shop, tasks, raffle }, isShow = 1 }
add { id = 6302, const = "energyPill", name = "蜂蜜牛奶", icon = "energy_icon", color = 3, main_type = 6, sub_type = 4, use = { 20 }, quick_buy = 2, desc = "孩子们一口气就能喝完，还能再喂{item[6302].use[1]}次。", souce = { shop }, isShow = 1 }
add { id = 6401, const = "lottery", name = "奖券", icon = "lottery_icon", color = 4, main_type = 1, sub_type = 1, quick_buy = 4, desc = "星婆的转盘收这个。钻石别花光，开分店也要。", souce = { tasks, shop, achievements }, isShow = 1 }
add { id = 6402, const = "refining_lock", name = "小铜锁", icon = "lock_icon", color = 3, main_type = 1, sub_type = 1, desc = "把中意的那一条锁住。", souce = { arena }, isShow = 1 }
add { id = 6403, const = "refining_stone", name = "磨刀石", icon = "stone_icon", color = 3, main_type = 1, sub_type = 1, desc = "旧物件磨一磨，又是好东西。", souce = { cellar, quarter, walks }, isShow = 1 }

add { id = 7101, name = "小沙漏", icon = "speed_small_icon", color = 2, main_type = 7, value = 600, desc = "省下{time(item[7101].value)}。", souce = { tasks, raffle, calendar }, isShow = 1 }
add { id = 9801, name = "街坊的篮子", icon = "basket_icon", color = 3, main_type = 98, use = { 1108, 5, 1113, 5, 1201, 3, 1202, 1, 7101, 2 }, desc = "盖着花布，闻得出里面是好东西。篮子要还。", souce = { letters }, isShow = 1 }
add { id = 6102, name = "邻居的介绍信", icon = "letter_partner", color = 5, main_type = 6, sub_type = 1, use = { 1 }, desc = "“他做饭好吃，就是嘴硬。”凭信请来一位伙伴。", souce = { letters }, isShow = 1 }
add { id = 7102, combine = { 7101, 6 }, name = "大沙漏", icon = "speed_big_icon", color = 4, main_type = 7, value = 3600, desc = "省下{time(item[7102].value)}。", souce = { bag }, isShow = 1 }

return rows
