-- What the neighbours say while somebody listens: to each other in the street and in the guild, and to whoever talks to them.
-- They get round to it when the game next asks for something.

-- Each is a conversation, in which every line is somebody else's. "201" and the like are large pictures.
local talk = {
  street = {
    {"谁家的锅在响？", "我家的。它在练歌。"},
    {"今天的葱切得很整齐，舍不得放。"},
    {"有人捡到一只勺子吗？", "捡到了，正在喝汤。", "那不急。"},
    {"橘猫在秤上，今天一律按猫收钱。", "210"},
    {"汤咸了，急求爱喝水的客人。", "我店里有水，急求爱喝汤的客人。"},
    {"打烊了。", "你刚开门。", "对，先说一声。"},
    {"顾爷爷给了我九十八分。", "还有两分呢？", "他说打包带走了。"},
    {"对面饭馆老板又路过了，第三回。", "我没有。我在散步，路很短。"},
    {"包子出笼了[灯笼]", "闻到了，鼻子已经出门。"},
    {"谁知道面团几点醒？", "你小声点，它就不醒。"},
    {"今天没客人，我把菜单背熟了。", "那你点一个。", "卖完了。"},
    {"辣椒放多了[辣]", "多了多少？", "我在河里给你发的消息。"},
    {"有没有人要一只很安静的公鸡？", "它几点叫？", "从来不叫，所以我又迟到了。"},
    {"我家的灯笼和月亮吵架了。", "谁赢了？", "都很亮。"},
    {"我不饿。", "没人问你。", "那我再说一遍。", "202"},
    {"新菜叫“随便”。终于有了。", "来一份随便。", "随便卖完了。"},
    {"雾太大，我给自己送了一碗面。", "送到了吗？", "没有，退回来了。"},
    {"面汤里有一片桂花，是它自己来的。"},
    {"谁把我的招牌擦干净了？我一直以为我姓王。"},
    {"客人说汤像外婆煮的[心]", "那你哭了没？", "汤有点咸了。"},
    {"我的盐罐空了。", "我的满了，是糖。", "……那我昨天的糖醋鱼是谁的？"},
    {"豆腐今天心情好，没有碎[笑]"},
    {"鸽子又来了，不点菜，只点头。"},
    {"第一锅饭煮糊了。", "锅巴多少钱？", "刚刚涨价。"},
  },
  guild = {
    {"这周的米，谁家先拿？", "年纪大的先拿。", "那给我的锅。"},
    {"提醒各位：借的桌子，要连桌腿一起还。"},
    {"鱼价落了，鱼很不高兴。", "208"},
    {"下次开会带点吃的。", "上次带了。", "上次没开成会。"},
    {"谁的推车停在桥头？橘猫已经搬进去了。"},
    {"账对上了[赞]", "哪年的？", "我先不说。"},
    {"面粉到了，请来三个力气大的，一个会数数的。", "我会数到三。", "正好。"},
    {"公告：公告栏借去当砧板了，有事喊一声。"},
  },
}

-- What they answer, by the words that they hear. The last answers suit everything.
local answers = {
  {{"你好", "您好", "早", "在吗", "在不在", "嗨", "哈喽"}, {"在呢，锅也在。", "早！粥还没醒，我醒了。", "在，刚把火劝小。"}},
  {{"晚安", "睡", "困"}, {"晚安，灯我替你留着。", "睡吧，面团也睡了。", "206"}},
  {{"谢"}, {"不谢，碗记得还。", "客气什么，勺子也是你的。"}},
  {{"汤", "咸", "淡"}, {"汤好了，你来了就刚好。", "咸了就多坐会儿，喝口水。"}},
  {{"饿", "吃", "饭", "香"}, {"我不饿。给我留一口就行。", "来吧，多一副碗筷的事。", "203"}},
  {{"辣"}, {"不辣，我的眼泪是高兴的。", "先喝水，再说话。"}},
  {{"猫"}, {"猫在秤上，今天不营业。", "210"}},
  {{"？", "?", "吗", "谁", "怎么"}, {"这个要问锅，我只是盖子。", "问得好，我先想一顿饭的工夫。", "知道。等我尝一口再告诉你。"}},
  {{""}, {"有道理，我去跟汤说一声。", "哈哈，勺子都笑掉了。", "等等，锅在叫我。", "我记在菜单背面了。", "你这话，值一碗面。", "[笑][汤]"}},
}

local greetings = {"路过你家门口，闻见了，没进去。真的没进去。", "今天多煮了一碗，碗在想你。", "你家的灯亮着，我就多看了一眼。", "借点火，还你一锅汤。"}

local firstWords = 120 -- seconds of a day in the game after which the neighbours speak up
local pause = 150      -- between two conversations, at least

local function Picture(text) return text:find "^%d+$" ~= nil or nil end
local function LineOf(neighbour, text, at) return {pid = neighbour.pid, text = text, emoji = Picture(text), at = at} end
local function Neighbour(number) return Neighbours()[number % #Neighbours() + 1] end

--- How far the conversations are: {turn, next (when), later = {{place, pid, text, due}}}.
local Talk = Part("talk", function() return {turn = 0, next = 0, later = {}} end)

-- The next conversation of a place: its lines, and who says them.
local function NextTalk(place)
  local state = Talk(Town)
  state.turn = state.turn + 1
  local lines = {}
  for i, text in ipairs(talk[place][state.turn * 5 % #talk[place] + 1]) do
    lines[i] = {who = Neighbour(state.turn * 7 + i * 11), text = text}
  end
  return lines
end

--- Whoever comes to a silent place hears what was said there within the last hour.
function Recall(place)
  local said = Said[place](Town)
  local last = said[#said] and said[#said].at or 0
  for ago = place == "street" and 5 or 2, 1, -1 do
    local at = Now() - ago * 720
    if at - last > 720 then
      for i, one in ipairs(NextTalk(place)) do Remember(place, LineOf(one.who, one.text, at + i * 14)) end
    end
  end
end

local function Later(list, due, entry)
  entry.due = Now() + due
  list[#list + 1] = entry
end

-- Calls say(entry) for all that are due. A clock that was set back keeps nobody waiting.
local function SayDue(list, say)
  local now = Now()
  for i = #list, 1, -1 do
    if list[i].due > now + 600 then list[i].due = now end
  end
  for _, entry in ipairs(table.move(list, 1, #list, 1, {})) do
    if entry.due <= now then
      for i, one in ipairs(list) do
        if one == entry then table.remove(list, i) break end
      end
      say(entry)
    end
  end
end

local function Chat()
  local state = Talk(Town)
  if state.next > Now() + 3600 then state.next = Now() end
  if state.next > Now() or #state.later > 0 then return end
  local place = state.turn % 5 == 4 and "guild" or "street"
  for i, one in ipairs(NextTalk(place)) do Later(state.later, (i - 1) * 12, {place = place, pid = one.who.pid, text = one.text}) end
  state.next = Now() + pause + state.turn * 53 % pause
  Touch(Town)
end

-- Friends ----------------------------------------------------------------------------------------------------

--- What neighbours are about to tell the player: {pid, text, due}.
local Answers = Part("answers", function() return {} end)
local Heard = Part("heard", function() return {count = 0} end)

local function AnswerTo(player, text)
  local heard = Heard(player)
  heard.count = heard.count + 1
  for _, one in ipairs(answers) do
    for _, word in ipairs(one[1]) do
      if text:find(word, 1, true) then return one[2][heard.count % #one[2] + 1] end
    end
  end
end

local function IsAlone()
  local players = 0
  for _, link in pairs(Links) do players = players + (link.player and 1 or 0) end
  return players < 2
end

--- A neighbour hears what the player says: a friend to whom it was said, or somebody in the street, unless others play who
--- may answer.
function Listen(player, where, line)
  local text = line.emoji and "" or line.text
  if type(where) == "table" then
    if #Answers(player) < 5 then Later(Answers(player), 3 + #text % 9, {pid = where.pid, text = AnswerTo(player, text)}) end
    return
  end
  local later = Talk(Town).later
  if #later < 5 and IsAlone() then Later(later, 5 + #text % 9, {place = where, pid = Neighbour(line.at).pid, text = AnswerTo(player, text)}) end
end

-- Once a day a friend says something first.
local function Greet(player)
  local today = Today(player)
  if today.greeted or (today.online or 0) < 2 * firstWords then return end
  today.greeted = true
  for i = 1, #Neighbours() do
    local neighbour = Neighbour(today.day * 7 + i)
    if AreFriends(player, neighbour) then
      return Whisper(player, LineOf(neighbour, greetings[today.day % #greetings + 1], Now()))
    end
  end
end

AfterAny(function(player)
  SayDue(Answers(player), function(entry)
    local neighbour = FindPlayer(entry.pid)
    if neighbour and AreFriends(player, neighbour) then Whisper(player, LineOf(neighbour, entry.text, Now())) end
  end)
  SayDue(Talk(Town).later, function(entry) Say(entry.place, LineOf(entry, entry.text, Now())) end)
  if (Today(player).online or 0) < firstWords then return end
  Greet(player)
  Chat()
end)
