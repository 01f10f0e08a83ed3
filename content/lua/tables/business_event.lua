-- People from the neighbourhood who want something. event_type: 1 a big order to take away (event_cost: rows of take_out),
-- 2 somebody who can't eat just anything (rows of special_customer), 3 help with the shop's name, 4 a guest who is beside
-- himself, 5 a trade. A choice gives the dishes, takes the buff named with it, or declines.
-- dialogue: done, not enough, declined.
-- Some only want to look, and are won over in a duel; the server sends the one of their rows who is a match for the player.
local gold = 900001
local takeAway, specialGuest, promoter, upset, trade = 1, 2, 3, 4, 5
local rows = {}

--- `answers`: the choices in their order, { text, buff }; the one without a buff comes last and declines. `serve` is what
--- gives the dishes, and comes first.
local function event(kind, who, name, text, given)
  local row = {
    id = #rows + 1, event_type = kind, name = name, event_icon = who, npc = who, text = text,
    event_cost = given.wants or {}, choice = {}, choice_result = {}, buff_bonus = {},
    buff_tips = given.buff and { given.buff .. "，\n收入增加 " }, dialogue = { { given.done or "" }, { given.short or "" }, { given.declined } },
    succeed_bonus = given.consolation and { gold, 100 }, failed_bonus = given.consolation,
  }
  local function choice(words, result, buff)
    table.insert(row.choice, { words })
    table.insert(row.choice_result, result)
    table.insert(row.buff_bonus, buff or 0)
  end
  if given.serve then choice(given.serve, kind) end
  for _, answer in ipairs(given.answers) do choice(answer[1], answer[2] and 4 or 3, answer[2]) end
  rows[#rows + 1] = row
end

event(takeAway, "Bookseller", "书店的夜班", "今晚盘点，一屋子人都还没吃饭。能给我们打包一些吗？", {
  wants = { 1, 2, 3, 6 }, consolation = { gold, 10 },
  serve = "打包好了！", answers = { { "带上书，来店里看。", 4 }, { "今天实在忙不过来。" } }, buff = "书虫们坐下就不走了",
  done = "太好了，书架都香了起来！", short = "啊，还不够分呢……那我去买包子吧。", declined = "没关系，我们啃两页菜谱。",
})
event(specialGuest, "Grandmother", "嘴刁的奶奶", "我只想吃一口从前的味道。你们会做吗？", {
  wants = { 1, 2, 4 }, consolation = { gold, 10 },
  serve = "请您尝尝！", answers = { { "请您进厨房指点。", 5 }, { "这道菜还没学会。" } }, buff = "奶奶坐镇厨房，没人敢剩饭",
  done = "和当年一模一样。碗给我，我再盛点。", short = "这个呀……我下次再来。", declined = "没关系，我本来也只是出来走走。",
})
event(promoter, "Neighbour", "街角的传单", "我要去河对岸发传单，顺便给你们说几句好话？", {
  answers = { { "那就拜托啦！", 1 }, { "低调一点好。" } }, buff = "街坊们都听说了", declined = "好，那我只夸一句。",
})
event(takeAway, "Courier", "外送小哥", "有人点名要你们家的菜，能装几份让我带走吗？", {
  wants = { 1, 2, 3, 8, 9 }, consolation = { 1104, 2 }, serve = "马上装好！", answers = { { "今天不外送。" } },
  done = "还烫手呢，客人肯定高兴！", short = "不够啊……没事，下回我早点来。", declined = "好吧，那我去别家问问。",
})
event(specialGuest, "Inspector", "美食调查员", "我只尝一道菜，但要最拿手的。", {
  wants = { 1, 2, 5, 8 }, consolation = { 1109, 1 }, serve = "请您尝尝！", answers = { { "改天再来吧。" } },
  done = "他在本子上写了很久，合上时嘴角翘了一下。", short = "火候还差一点。这瓶牛奶，拿去练手。", declined = "嗯。我会再来的。",
})
event(promoter, "Newsboy", "小报童", "号外号外！要不要让全城都知道你们小馆？", {
  answers = { { "登在头版上！", 2 }, { "登在天气旁边就好。", 6 }, { "不用啦。" } }, buff = "报纸上有我们的名字", declined = "想好了随时叫我！",
})
event(promoter, "Magician", "流浪魔术师", "借个角落，我给客人们变几个戏法？", {
  answers = { { "欢迎欢迎！", 3 }, { "里面坐满了。" } }, buff = "客人们看得高兴", declined = "他鞠了一躬，纸鸽子停在了你的肩上。",
})
event(takeAway, "FilmCrew", "剧组场务", "今天拍吃饭的戏。导演喊了六遍重来，道具被演员吃光了。", {
  wants = { 1, 2, 7 }, consolation = { gold, 20 },
  serve = "道具来了，还是热的！", answers = { { "来店里拍吧。", 7 }, { "用空碗，靠演技。" } }, buff = "街坊都来当群众演员",
  done = "导演喊“过”！演员喊“再来一条”！", short = "不够分……主角说，他可以演减肥。", declined = "他们演得太像，把自己看饿了。",
})
event(takeAway, "Ferryman", "渡船船长", "船马上就开，一船人的肚子比汽笛还响。能带些吃的上船吗？", {
  wants = { 1, 4, 5, 6 }, consolation = { 1112, 1 }, serve = "快，接着！", answers = { { "船好像已经开了……" } },
  done = "汽笛响了三声：真、好、吃！", short = "不够一船人吃。这条鱼留给你，刚上船的。", declined = "糟了，我是船长啊！",
})
event(takeAway, "TugCaptain", "拔河队队长", "我们连输九年。今年终于查明原因：没吃饱。", {
  wants = { 1, 2, 3, 7, 8 }, consolation = { 1111, 2 },
  serve = "吃饱了再拉！", answers = { { "来门口练，我们喊加油。", 8 }, { "要不，改下棋？" } }, buff = "加油声传了三条街",
  done = "赢了！对面那队问，他们能不能也来吃。", short = "只够一半人吃……那就单手拉。", declined = "下过。我们把棋盘拉成了两半。",
})
event(specialGuest, "Suitor", "相亲的先生", "她五分钟后到。请上一道菜，显得我很会过日子。", {
  wants = { 1, 3, 5, 6 }, consolation = { 1203, 1 },
  serve = "这道最会过日子。", answers = { { "全店为您打气！", 9 }, { "自然一点就好。" } }, buff = "大家都留下来看结果",
  done = "她说菜很好。又说，人也还行。", short = "没有菜，他念了一遍菜单。她笑了，花送给你。", declined = "他很自然地，坐到了别人那桌。",
})
event(specialGuest, "Rival", "可疑的路人", "我只是路过，绝对不是对面饭馆的老板。来一份拿手菜。", {
  wants = { 1, 2, 3, 7 }, consolation = { 1105, 3 },
  serve = "请慢用，“路人”先生。", answers = { { "您的胡子掉汤里了。", 10 }, { "那您接着路过吧。" } }, buff = "那撇假胡子逗笑了全场",
  done = "盘子舔干净了。对面贴出告示：老板外出进修。", short = "没有？太好……太可惜了！这把葱，节哀。", declined = "他又路过了四次。",
})
event(promoter, "Storyteller", "说书先生", "给我一壶茶，我把贵店说成传奇。想听哪一种？", {
  answers = { { "大侠为一碗饭退隐江湖", 11 }, { "半夜，锅自己响了……", 12 }, { "照实说就行。" } }, buff = "听的人都听饿了",
  declined = "“从前有家店，菜好吃。”说完了。",
})
event(promoter, "DanceLeader", "广场舞领队", "我们就在门口跳一小会儿。音响不大，也就半条街听得见。", {
  answers = { { "算我一个！", 13 }, { "换首慢歌吧。", 14 }, { "厨师会跟着节拍切菜的。" } }, buff = "跳完的人都饿了", declined = "她们静音跳完了全场。看的人更多了。",
})
event(upset, "SoupGuest", "喝汤的客人", "汤里有一根头发！别看我，我二十年没有头发了。", {
  answers = { { "给您换一碗，再送一碟。", 15 }, { "全店都来认领！", 16 }, { "那是粉丝。" } }, buff = "误会解开，大家又添了菜", declined = "他尝了尝。真的是粉丝。",
})
event(upset, "ChilliGuest", "逞强的客人", "我刚才说了“特辣”。我想……换……一……个……词。", {
  answers = { { "快，牛奶！", 17 }, { "给您颁一张勇士奖状。", 18 }, { "再坚持一下！" } }, buff = "人人都想来试试那道菜", declined = "他坚持住了。他的眼泪没有。",
})
event(trade, "JunkCollector", "收旧货的大爷", "旧锅旧勺，高价回收！灶上那口缺角的，卖不卖？", {
  answers = { { "卖！换串铃铛挂门口。", 19 }, { "那可是镇店之宝。", 20 }, { "汤还在里面呢。" } }, buff = "街坊都来看热闹", declined = "他等汤炖好，喝了两碗才走。",
})
event(trade, "Salesman", "热情的推销员", "自动切菜机！切得飞快，就是还没学会停。", {
  answers = { { "买一台，摆在门口。", 21 }, { "先切根葱试试。", 22 }, { "我们有菜刀。" } }, buff = "大家围着看它切了一下午", declined = "他借去试了试。现在他卖菜刀。",
})

local accepted, refused = 6, 3
for _, given in ipairs {
  { 20, "Rival", "又是路人", "我不饿。我就看看，你们今天值几分。", "那您尝一口再打分！", "分数请寄给门口的猫。", "先说好，我只看，不吃！", "猫给了他九分。他要求复议。" },
  { 30, "AlmostCook", "差不多酒楼", "都说你们家好吃。我们家，也差不多。", "差多少，尝了才知道！", "那就差不多吧。", "好！输的人……再来一碗。", "他走到街口，又走回来闻了闻。" },
  { 40, "PatientCook", "别催面馆", "我那碗面，煮了三个钟头。你们敢比吗？", "面归您，火归我们！", "您的面还在锅里……", "不急。先坐，先坐。", "糟了！他跑起来，比谁都急。" },
} do
  local first, who, name, text, yes, no, accepts, declined = table.unpack(given)
  for step = 1, 5 do
    rows[#rows + 1] = {
      id = #rows + 1, event_type = trade, name = name, event_icon = who, npc = who, text = text, event_cost = {}, choice = { { yes }, { no } }, choice_result = { accepted, refused },
      buff_bonus = { 0, 0 }, buff_tips = { "" }, dialogue = { { accepts }, { accepts }, { declined } }, monster_id = first + step, battle_scene = "story_12",
      succeed_bonus = { 1105, 2 + 2 * step }, failed_bonus = { 1105, step },
    }
  end
end

return rows
