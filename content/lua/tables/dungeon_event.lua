-- What waits in the cellar. event_type: 1 somebody to feed, 2 a label that teaches, 3 soup, 4 what the cat lies on, 5 somebody new,
-- 6 a draught. value: of soup, how much of the party's strength it brings back, in percent. value2: what is found, {item, count}.
-- rate: how often it comes, among its kind.
local insight, whetstone, letter, ticket = 900013, 6403, 6101, 6401
local rows = {}

local function kind(first, type, icon, enter, events)
  for i, event in ipairs(events) do
    rows[#rows + 1] = {
      id = first + i, event_type = type, icon = icon .. "_" .. i, enter_name = event.enter or enter, name = event[1], desc = event[2], value = event.value or {},
      value2 = event.value2 or {}, rate = event.rate or 10,
    }
  end
end

-- Everybody came for a midnight snack. Their names and looks are in the table "monster", in the same order.
kind(0, 1, "cellar_guest", "请他尝尝", {
  { "来查水管的", "“我来查水管的。”水管也在嚼。" },
  { "来数坛子的", "“十二坛，都在。……十一坛。”" },
  { "梦游的", "“我睡着呢。”说完，打了个嗝。" },
  { "来躲雨的", "“外头雨大。”外头满天星星。" },
  { "来找猫的", "猫在他背后，装作没被找。" },
  { "来还勺子的", "勺子是热的，还滴着汤。" },
  { "来写生的", "画上的火腿，比桌上多一块。" },
  { "来捉迷藏的", "藏了三个晚上，没人来找。" },
  { "来听回声的", "“不饿！”墙说：“饿……饿……”" },
  { "来量尺寸的", "“都合格。就是蜜罐浅了两寸。”" },
})

kind(20, 2, "cellar_label", "读一读", {
  { "外婆的标签", "“盐要少，心要宽，盖要严。”" },
  { "掉进酱里的菜谱", "第九页泡过酱，更好懂了。" },
  { "泡菜老师", "在坛里坐了十年，什么都懂。" },
  { "墙上的刻痕", "每道菜都在这儿量过身高。" },
  { "会响的锅盖", "敲三下，它就告诉你火候。" },
})

kind(30, 3, "cellar_soup", "喝一口", {
  { "剩汤", "还热着，像是刚有人走开。", value = { 30 } },
  { "一锅白粥", "什么都没放，什么都治。", value = { 40 } },
  { "藤摇椅", "坐下晃两晃，嘴又硬了。", value = { 25 } },
  { "薄荷水", "一口下去，刚才的都不算。", value = { 35 } },
  { "热毛巾", "擦擦嘴，谁也看不出来。", value = { 25 } },
  { "外婆留的夜宵", "字条上写着：“别装不饿。”", value = { 60 }, rate = 3 },
})

kind(40, 4, "cellar_chest", "请猫让让", {
  { "橘猫压着的箱子", "它不让。给条鱼干，它吃完还不让。", value2 = { { insight, 1 } } },
  { "橘猫压着的筐", "筐里有东西，猫说没有。", value2 = { { whetstone, 1 } } },
  { "橘猫压着的布袋", "布袋在动。哦，是猫在呼噜。", value2 = { { 1110, 2 }, { 1117, 3 } } },
  { "橘猫压着的信", "信捂得很暖，字都睡着了。", value2 = { { 1201, 1 }, { 900004, 60 } } },
  -- What the rival leaves behind.
  { "他忘了带走的盒子", "盒上写着：“不是送你们的。”", enter = "收下", value2 = { { ticket, 1 } }, rate = 0 },
  { "他忘了带走的袋子", "里头有回礼，和一张道歉的便条。", enter = "收下", value2 = { { insight, 1 }, { whetstone, 1 } }, rate = 0 },
})

kind(50, 5, "cellar_curtain", "掀开帘子", {
  { "有人在嚼", "帘子后头停了一下，又嚼起来。" },
  { "鼓着腮帮的人", "“唔唔唔。”大概是说没吃。" },
  { "米缸里的手电", "缸里有人说：“这里没有人。”" },
  { "桌子底下", "露出三双鞋，一双在抖腿。" },
})

kind(60, 6, "cellar_draught", "等灯亮", {
  { "一阵穿堂风", "灯灭了。再亮时，谁都换了位子。" },
  { "橘猫关了灯", "黑暗里，全是咽口水的声音。" },
  { "会转的架子", "推一下，那边的人就转过来。" },
  { "换班的钟", "敲十二下，夜宵的人换一拨。" },
})

rows[#rows + 1] = { id = 80, const = "dungeonBoss", event_type = 1, icon = "cellar_boss", enter_name = "请他坐下", name = "对面饭馆老板", desc = "“我走错门了。”他围着餐巾。", value = {}, value2 = {}, rate = 0 }
-- Who comes last, and what that brings.
rows[#rows + 1] = { id = 90, const = "dungeonReward", event_type = 0, icon = "cellar_boss", enter_name = "", name = "天亮了", desc = "坛子又都满了。", value = { 300 }, value2 = { { letter, 1 }, { insight, 3 }, { whetstone, 2 } }, rate = 0 }
return rows
