-- The little hearth spirits, a kind for each race. base_attribute is what a grown one is worth to the kitchen before its
-- flame and its upbringing count.
local races = {
  { "栗壳", "毛栗", "扎扎", "小壳", "板栗", "别抱", desc = "浑身是刺，心里是粉的。谁都不许抱，抱了也不松手。" },
  { "面团", "发发", "团团", "呼噜", "小酵", "翻面", desc = "睡着了，还在长个子。请不要在下午三点叫它。" },
  { "茶芽", "慢慢", "阿泡", "明前", "等等", "小叶", desc = "今天问的话，明天回答。答得都对。" },
  { "灯花", "亮亮", "小芯", "不黑", "灯灯", "满街", desc = "怕黑，所以自己发光。半夜起来，也顺便陪陪你。" },
  { "虾跳", "蹦蹦", "浪浪", "虾米", "停停", "三尺", desc = "一刻也停不下来。名字叫停停的那只跳得最高。" },
  { "桂朵", "朵朵", "小蜜", "真真", "香香", "桂圆", desc = "一说谎，满屋子都是桂花香。它说它没有。" },
}

local rows = {}
for i, race in ipairs(races) do
  rows[i] = {
    child_id = i, icon = "child_icon_" .. i, name = { table.unpack(race, 2) }, race = i, race_name = race[1], sex = 0,
    pic_1 = ("child_%d_1"):format(i), pic_2 = ("child_%d_2"):format(i), lvl_limit = 6, card_limit = 0,
    unlock_show = "和伙伴约会，也许会跟着回家", base_attribute = { 5, 100 }, desc = race.desc, voice = "ef_child_" .. i,
  }
end
return rows
