-- What the game offers: from which level on, and the form that it opens. jump_index is the tab of the city's bar.
-- What a new level opens is told with it, but for what has no desc: nobody celebrates a shop.
-- From 3001 on: conveniences that a month card brings, or a high level. induce: what is explained about it.
local rows = {}
local function add(id, const, name, level, form, tab, more)
  local row = { id = id, const = const, name = name, lvl_limit = level, jump_to = form or "", jump_index = tab or 0, desc = name, icon = "", induce = {}, production = {} }
  for key, value in pairs(more or {}) do row[key] = value end
  rows[#rows + 1] = row
end

-- From where on the arena takes stars, too; and what the raffle brings how often, the likeliest first after whoever comes.
local strict, prizes, odds = "", dofile(content .. "/lua/tables/raffle_jackpot.lua"), {}
for _, stage in ipairs(dofile(content .. "/lua/tables/arena_stage.lua")) do
  if strict == "" and stage.decrease > 0 then strict = stage.stage_name end
end
table.sort(prizes, function(a, b)
  if a.bonus_type ~= b.bonus_type then return a.bonus_type ~= nil end
  return a.rate > b.rate or a.rate == b.rate and a.id < b.id
end)
for place, prize in ipairs(prizes) do
  local rate = ("raffle_jackpot[%d].rate / 10"):format(prize.id)
  if prize.bonus_type then
    local ranks = {}
    for rank, name in ipairs { "蓝卡", "紫卡", "金卡" } do ranks[rank] = ("%s {percent(%s * raffle_ranks[%d] / 100)}"):format(name, rate, rank) end
    odds[place] = ("伙伴 {percent(%s)}：%s"):format(rate, table.concat(ranks, "，"))
  else
    odds[place] = ("{item[%d].name} ×{digits(%d)}　{percent(%s)}"):format(prize.item_id[1], prize.item_id[2], rate)
  end
end

-- The tabs.
add(1001, "main", "小馆", 1, "MainCity_Info", 0, { desc = "小馆营业" })
add(1002, "building", "街区", 4, "BuildingUIForm", 1)
add(1003, "partner", "伙伴", 2, "PartnerUIForm", 2)
add(1004, "adventure", "冒险", 5, "PopAdventureLevelUIForm", 3, { induce = { { "每次约会消耗一点活力。", "活力会慢慢恢复，热可可也能补充。" } } })
add(1005, "arena", "厨艺擂台", 5, "ArenaUIForm", 4, { induce = { { "每天比{arena_challenges}场，赢了{arena_stage[1].win_award[1][2]}枚徽章，输了也有{arena_stage[1].lose_award[1][2]}枚。", "赢够了星，就升一段；到了" .. strict .. "，输了会掉星。", "金栗子只看名次：赢了谁，就站到谁的位子上。", "每{arena_challenge_cold}场，灶台歇{time(arena_challenge_cold_time)}。", "每周一结算，奖励随信送到。" } } })
add(1006, "backpack", "背包", 1, "PopBackpackSysUIForm", 5)
add(1007, "extra", "更多", 1, "MainCity_Info", 6)

-- The shop.
add(1009, "food", "厨房", 1, "PopWorktopUIForm")
add(1010, "furniture", "家具", 1, "FurnitureUIForm")
add(1011, "manage", "员工", 1, "ManageUIForm")
add(1012, "shop", "商店", 1, "ShopUIForm")
add(1013, "dailyTask", "每日任务", 3, "DailyTaskUIForm")
add(1014, "lottery_sys", "转盘", 4, "PopLotterySysUIForm", 0, { induce = {
  { "一张奖券转一次。{raffle_cost_ten[2]}张一起，星婆再送{raffle_free}次。\n{raffle_patience}次之内，一定有一位伙伴上门。\n已经在店里的，会留下信物：蓝卡{partner_keepsakes[1]}件，紫卡{partner_keepsakes[2]}件，金卡{partner_keepsakes[3]}件。攒够了信物，就能请来想见的人。" },
  { table.concat(odds, "\n") },
} })
add(1015, "pay", "充值", 1, "PopRechargeSysUIForm", 0, { production = { 900002 } })
add(1016, "achievement", "成就", 4, "AchievementTaskUIForm")
add(1017, "sign", "签到", 1, "PopSignUIForm")
add(1018, "monthCard", "月卡", 1, "MonthCardUIForm")
add(1019, "payActivity", "谢礼", 5, "PayActivityUIForm", 0, { desc = "" })
add(1020, "grow_fund", "成长基金", 4, "FundUIForm", 0, { desc = "", production = { 900002 }, induce = { { "走到哪一步，就拿哪一步的。左边人人都有，右边给买下的人。不限时，慢慢来。" } } })
add(1021, "sevenDay", "七日礼", 1, "PopSevenDayLoginUIForm")
add(1022, "firstCharge", "首充好礼", 3, "PopFirstChargeUIForm", 0, { desc = "" })
add(1023, "online", "在线奖励", 1)
add(1024, "customer", "熟客", 2, "CustomerUIForm")
add(1025, "exhibition", "美食节", 3, "PopExhibitionUIForm")
add(1026, "fever", "高峰时段", 2, "FeverConfirmUIForm")
add(1027, "business_event", "街坊的事", 1, "BusinessEventsUIForm")
add(1028, "randomShop", "行脚商人", 1, "RandomShopUIForm")
add(1029, "offline", "打烊后的收入", 1, "PopOfflineRevenueUIForm", 0, { induce = { { "店长不在的时候，收银台也会攒下一些金币。", "收银的伙伴越能干，攒得越多。会的菜多了，攒得也快。" } } })
add(1030, "extend_shop", "开分店", 1, "PopShopExpendUIForm", 0, { production = { 900001 }, induce = { { "扩建" }, { "经验和金币都够了，就能扩建小馆。" }, { "分店" }, { "小馆够大了，就能在别的街上开分店。\n会做的菜，分店一开张就全会。\n店长不在，每家店也各自攒金币。" } } })
add(1031, "skill_sum", "技能一览", 1, "PopSkillSummaryUIForm", 0, { induce = { { "伙伴的技能，有热情、巧思和优雅。" }, { "前面几道菜里，{share(camp_affect[1].condition)}是同一种，每一口都更有味。" }, { "热情的菜只看热情，巧思的菜只看巧思，优雅的菜只看优雅。" } } })
add(1032, "survey", "意见簿", 6, "SurveyUIForm")
add(1033, "mail", "信箱", 1, "MailUIForm")
add(1034, "expand", "扩建", 1, "PopShopExpendUIForm")

-- Others, and the rest of the city.
add(2001, "friend", "好友", 1, "FriendUIForm")
add(2002, "interact", "互动", 1, "PartnerUIForm", 2, { induce = { { "每天可以和伙伴互动几次。", "关系越好，会讲的故事越多。" } } })
add(2003, "explore", "探索", 5, "PopExploreUIForm", 6)
add(2004, "raise", "小灶", 6, "ChildRaiseUIForm", 0, { induce = { { "和伙伴约会，有时会有小家伙跟着回家。", "喂一次，花一点力气和金币。", "伙伴们在旁边看着，也长经验。", "力气每{time(energy_recover)}回来一点，蜂蜜牛奶也能补。", "喂满{raise_proc_limit}次，它就长大了，", "以后一直帮着小馆。" } } })
add(2005, "dungeon", "地窖", 7, "DungeonUIForm")
add(2006, "rank", "排行", 4, "RankUIForm", 0, { induce = {
  { "舒适：所有家具加在一起。", "评分：伙伴们会的一切。", "厨艺：伙伴们的厨艺。", "高峰：今天最好的一次高峰，每天重新开始。" },
  { "除了高峰，每张榜上，街坊每天都留着一份小礼。" },
} })
add(2007, "talent", "天赋", 8, "TalentTreeUIForm")
add(2008, "guild", "商会", 99)
add(2009, "pet", "店猫", 99)
add(2017, "worldChat", "街头闲聊", 1, "WorldChatUIForm")

-- Conveniences: each by the words of what turns it on; where a new level is told, one needs its place, and all that come
-- together have one name.
add(3000, "conveniences", "自动和一键的功能", 10, "MainCity_Info")
for i, given in ipairs { -- a duel is a joy at first, and then a wait; ten meals at once come before all at once
  { "makeFoodAuto", "自动备菜" }, { "makeFoodFast", "一次做{cook_at_once}份" }, { "autoOrder", "自动点单" }, { "autoSolicit", "自动揽客" }, { "oneKeyPick", "一键收金币" }, { "oneKeyChildRaise", "全部力气" },
  { "childRaiseFast", "一次喂饱", 7, "小灶一次喂饱" }, { "oneKeyDate", "一次约完" }, { "autoForward", "自动前进" }, { "cardUpgradeFast", "一次升{card_levels_at_once}级" }, { "battleSkip", "跳过对决", 6 },
} do
  add(3000 + i, given[1], given[4] or given[2], given[3] or 10, given[3] and "MainCity_Info" or "", 0, { induce = { { "小馆到{0}级，或者成为街坊会员，就能使用“" .. given[2] .. "”。" } } })
end

return rows
