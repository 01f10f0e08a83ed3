-- People from the neighbourhood who want something. event_type: 1 a big order to take away (event_cost: rows of take_out),
-- 2 somebody who can't eat just anything (rows of special_customer), 3 help with the shop's name.
-- choice_result: 1 and 2 give the dishes, 3 says no, 4 takes the buff of buff_bonus. dialogue: done, not enough, refused.
local gold = 900001
local function lines(...)
  local list = {}
  for i, line in ipairs { ... } do list[i] = { line } end
  return list
end

return {
  { id = 1, event_type = 1, name = "书店的夜班", event_icon = "Neighbour", npc = "Neighbour", event_cost = { 1, 2, 3 },
    text = "今晚盘点，一屋子人都还没吃饭。能给我们打包一些吗？",
    choice = lines("打包好了！", "今天实在忙不过来。"), choice_result = { 1, 3 }, buff_bonus = { 0, 0 },
    dialogue = lines("太好了，书架都香了起来！", "啊，还不够分呢……那我去买包子吧。", "没关系，我们啃两页菜谱。"),
    succeed_bonus = { gold, 120 }, failed_bonus = { gold, 10 } },
  { id = 2, event_type = 2, name = "怕辣的外婆", event_icon = "Neighbour", npc = "Neighbour", event_cost = { 1, 2 },
    text = "外婆只想吃一口从前的味道。你们会做吗？",
    choice = lines("请她尝尝！", "这道菜还没学会。"), choice_result = { 2, 3 }, buff_bonus = { 0, 0 },
    dialogue = lines("她说，和当年一模一样。", "这个呀……她说下次再来。", "没关系，她本来也只是想出来走走。"),
    succeed_bonus = { gold, 90 }, failed_bonus = { gold, 10 } },
  { id = 3, event_type = 3, name = "街角的传单", event_icon = "Neighbour", npc = "Neighbour", event_cost = {},
    text = "我要去河对岸发传单，顺便给你们说几句好话？",
    choice = lines("那就拜托啦！", "低调一点好。"), choice_result = { 4, 3 }, buff_bonus = { 1, 0 }, buff_tips = { "街坊们都听说了，收入增加 " },
    dialogue = lines("包在我身上！", "哎呀，下雨了。", "好，那我只夸一句。") },
  { id = 4, event_type = 1, name = "外送小哥", event_icon = "Courier", npc = "Courier", event_cost = { 1, 2, 3 },
    text = "有人点名要你们家的菜，能装几份让我带走吗？",
    choice = lines("马上装好！", "今天不外送。"), choice_result = { 1, 3 }, buff_bonus = { 0, 0 },
    dialogue = lines("还烫手呢，客人肯定高兴！", "不够啊……没事，下回我早点来。", "好吧，那我去别家问问。"),
    succeed_bonus = { gold, 100 }, failed_bonus = { 1104, 2 } },
  { id = 5, event_type = 2, name = "美食调查员", event_icon = "Inspector", npc = "Inspector", event_cost = { 1, 2 },
    text = "我只尝一道菜，但要最拿手的。",
    choice = lines("请您尝尝！", "改天再来吧。"), choice_result = { 2, 3 }, buff_bonus = { 0, 0 },
    dialogue = lines("他在本子上写了很久，合上时嘴角翘了一下。", "火候还差一点。这瓶牛奶，拿去练手。", "嗯。我会再来的。"),
    succeed_bonus = { gold, 120 }, failed_bonus = { 1109, 1 } },
  { id = 6, event_type = 3, name = "小报童", event_icon = "Newsboy", npc = "Newsboy", event_cost = {},
    text = "号外号外！要不要让全城都知道你们小馆？",
    choice = lines("登在头版上！", "不用啦。"), choice_result = { 4, 3 }, buff_bonus = { 2, 0 }, buff_tips = { "头版登出来了，收入增加 " },
    dialogue = lines("印好啦！", "哎呀，油墨用完了。", "想好了随时叫我！") },
  { id = 7, event_type = 3, name = "流浪魔术师", event_icon = "Magician", npc = "Magician", event_cost = {},
    text = "借个角落，我给客人们变几个戏法？",
    choice = lines("欢迎欢迎！", "里面坐满了。"), choice_result = { 4, 3 }, buff_bonus = { 3, 0 }, buff_tips = { "客人们看得高兴，收入增加 " },
    dialogue = lines("帽子里飞出了一只纸鸽子。", "鸽子睡着了。", "他鞠了一躬，纸鸽子停在了你的肩上。") },
}
