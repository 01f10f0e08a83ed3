-- The way upriver: a place and a friend of grandmother's for each chapter. A chapter has twenty steps; each costs ten seconds
-- of what restaurants earn by then, the duel at its end two minutes. Who is much stronger or weaker than recommended pays less or
-- more for a step; who is as strong as that wins the duel more often than not.
local gold, experience = 900001, 900004
-- Of equipment, what the friends part with: the first pieces are such as a newcomer notices.
local pieces = { 5103, 5102, 5109, 5106, 5101, 5105, 5108, 5107, 5110, 5104, 5111, 5112 }
-- As strong as a party had better be: about a chapter a day.
local recommended = { 1530, 2000, 2700, 3400, 4100, 4650, 5200, 5900, 6800, 7700, 8800, 9900 }
local rows = {}
for i, chapter in ipairs {
  { "葱姨", "桥头早市", "food_noodles", 160, { "customer1", "customer4", "customer6" } },
  { "老桨", "芦苇渡", "food_wonton", 350, { "customer8", "customer15", "customer2" } },
  { "石磨哥", "风车坡", "food_buns", 700, { "customer11", "customer17", "customer4" } },
  { "雾老板", "雾夜市", "food_fish_pot", 900, { "customer20", "customer23", "customer9" } },
  { "九泡先生", "茶山", "food_milk_tea", 1000, { "customer5", "customer19", "customer12" } },
  { "阿醒", "打盹村", "food_mushroom_rice", 1100, { "customer7", "customer25", "customer14" } },
  { "团长", "马戏草地", "food_rice", 1200, { "customer10", "customer16", "customer3", "customer1" } },
  { "回先生", "回声谷", "food_chicken", 1400, { "customer3", "customer21", "customer13" } },
  { "暖婶", "雪线客栈", "food_soup", 1600, { "customer22", "customer24", "customer13" } },
  { "老禾", "云上稻田", "food_osmanthus_cake", 1800, { "customer21", "customer4", "customer18" } },
  { "白墨", "甜水源", "food_dumplings", 2000, { "customer18", "customer19", "customer14" } },
  { "外婆", "灯笼街", "food_chestnuts", 2200, { "customer1", "customer6", "customer11", "customer25" } },
} do
  local name, place, dish, step, passers_by = table.unpack(chapter)
  rows[i] = {
    chap_id = i, chap_name = name, map = place, page = dish, Q_Pre = passers_by, moster_id = i, recommed = recommended[i],
    push_cost = { gold, step }, battle_cost = { gold, step * 12 }, push_award = { experience, 15 + i }, award_grade = { experience, 40 + 4 * i },
    battle_award = { pieces[i], 1 }, story_id = 1000 + i * 10 + 1, end_story = 1000 + i * 10 + 2, battle_scene = "story_" .. i, map_pic = "chapter_" .. i,
  }
end
return rows
