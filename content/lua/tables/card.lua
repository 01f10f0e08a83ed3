-- The partners. card_type is the post that suits them: 1 promoter, 2 cook, 3 waiter, 4 cashier; color their rank, 3 to 5.
local people = {
  { 4101, "栗子", 2, 3, "炒货", 1, "后山长大的姑娘，闻一闻就知道栗子熟没熟。", "今天的栗子，我多放了一勺糖！" },
  { 4102, "阿焙", 2, 4, "烘焙", 2, "天不亮就起来揉面，围裙上永远有面粉。", "面团也需要睡觉，别吵它。" },
  { 4103, "沈勺", 2, 5, "炖煮", 3, "走过很多城市的大厨，胡子里藏着半本菜谱。", "急什么，好汤都是等出来的。" },
  { 4104, "小桃", 3, 3, "笑容", 1, "记得住每位客人爱坐哪张桌子。", "欢迎回来！老位子给您留着呢。" },
  { 4105, "林晚", 3, 4, "端盘", 2, "话不多，一次能端六个盘子。", "……菜齐了，请慢用。" },
  { 4106, "艾草", 3, 4, "茶点", 2, "在窗台上种满了香草，也给客人泡茶。", "累的话，喝一杯薄荷茶吧。" },
  { 4107, "金穗", 4, 3, "记账", 2, "算盘打得比谁都快，一分钱也不会错。", "今天的账，一分不差！" },
  { 4108, "白砚", 4, 5, "品鉴", 3, "没人知道她从哪里来，只知道她尝得出水的味道。", "这家店，我愿意多留几天。" },
  { 4109, "铃铛", 1, 3, "吆喝", 1, "嗓门清亮，站在门口就像过节。", "走过路过，闻一闻再走呀！" },
  { 4110, "阿橘", 1, 4, "杂耍", 3, "从马戏团溜出来的少年，帽子里能变出菜单。", "猜猜今天的招牌菜在哪只手里？" },
}

-- What the plainest partner has at the start, by rank a little more.
local posts = {
  [1] = { 60, 10, 15, 40 }, [2] = { 10, 60, 10, 40 }, [3] = { 15, 10, 60, 40 }, [4] = { 10, 15, 15, 160 },
}

-- What each of them says while waiting for work: at the till, at the stove, between the tables, at the door.
local waiting = {
  [4101] = { "找零给您换成栗子行吗？", "锅热了，谁点栗子？", "我闻见有人饿了。", "现炒的栗子，先尝后买！" },
  [4102] = { "钱上有面粉，别介意。", "面团睡着了，我小声点。", "这盘我能先咬一口吗？", "刚出炉！真的是刚刚！" },
  [4103] = { "饭钱可以算，手艺算不出来。", "火候到了，人怎么还没到？", "我端菜？汤可别洒了。", "香不香，站三秒就知道。" },
  [4104] = { "您笑一个，我给您抹零！……才怪。", "我会煮糖水，真的！", "三号桌的伯伯又没带眼镜。", "老位子空着呢，快来呀！" },
  [4105] = { "……您好。一共。谢谢。", "……盐在左边。", "……还能再端两盘。", "……进来吧。外面冷。" },
  [4106] = { "付钱不急，茶喝完再说。", "再放一片薄荷，就一片。", "窗台上的罗勒又长高了。", "路过也行，闻闻花再走。" },
  [4107] = { "噼里啪啦……一分不差！", "这道菜，成本三块七。", "七桌，十九位，两位没洗手。", "现在进来，平均等四分钟。" },
  [4108] = { "收您一点诚意。", "水开的声音，不对。再来。", "那位客人，其实想要甜的。", "懂的人，会自己走进来。" },
  [4109] = { "收钱啦——！啊，小声点。", "这锅菜，我喊一声就熟！", "上——菜——咯——！", "走过路过，别饿着路过！" },
  [4110] = { "看好了，硬币变……咦，哪去了？", "我能颠三口锅！扔一口吧。", "盘子转起来才不会洒嘛。", "猜中我手里的菜，就进来吃！" },
}

local favour = dofile(content .. "/lua/favour.lua").cards

local rows = {}
for i, p in ipairs(people) do
  local id, name, post, rank, good_at, camp, desc, solo = table.unpack(p)
  local more = 1 + (rank - 3) * 0.3
  local function worth(value) return math.floor(value * more + 0.5) end
  local work = posts[post]
  local fight = { 20, 20, 20 }
  fight[camp] = 34
  local attribution = { { 1, worth(work[1]) }, { 2, worth(work[2]) }, { 3, worth(work[3]) }, { 4, worth(work[4]) }, { 5, worth(120) }, { 7, worth(fight[1]) },
    { 8, worth(fight[3]) }, { 9, worth(fight[2]) }, { 10, worth(14 + i % 4) }, { 11, worth(8) }, { 12, worth(10) }, { 13, 500 }, { 14, 2000 } }
  local levels = {}
  for level = 1, 3 do levels[level] = id * 10 + level end
  rows[i] = {
    id = id, name = name, card_type = post, color = rank, good_at = good_at, desc = desc, solo_talk = solo,
    icon = "card_icon_" .. id, icon2 = "card_bust_" .. id, half_pic = "card_view_" .. id, picture = "card_pic_" .. id, Q_picture = "card_q_" .. id, prefab = "card" .. id,
    skill = levels[1], skill_group = levels, attribution = attribution, interval = 12 + i,
    standby_dia = { { waiting[id][1] }, { waiting[id][2] }, { waiting[id][3] }, { waiting[id][4] } },
    sale_time = worth(work[1]), cook_speed = worth(work[2]), tips_rate = worth(work[3]), collect_limit = worth(work[4]), power = worth(120),
    warrior = worth(fight[1]), king = worth(fight[3]), wisdom = worth(fight[2]), speed = worth(14 + i % 4), hedge = worth(8), defense = worth(10),
    crit_rate = 500, crit_damage = 2000, grow_rate = 10000, like = 0, talent = 0,
    talk = {}, customer = { (i - 1) % 12 + 1 }, voice = { "voice_" .. id .. "_1", "voice_" .. id .. "_2", "voice_" .. id .. "_3", "voice_" .. id .. "_4" },
  }
  for field, value in pairs(favour[id] or {}) do rows[i][field] = value end
end
return rows
