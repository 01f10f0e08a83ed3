-- The partners. card_type is the post that suits them: 1 promoter, 2 cook, 3 waiter, 4 cashier; color their rank, 3 to 5.
local people = {
  { 4101, "栗子", 2, 3, "炒货", 1, "后山长大的姑娘，闻一闻就知道栗子熟没熟。", "今天的栗子，我多放了一勺糖！", { "火候刚刚好！", "要不要先尝一颗？" } },
  { 4102, "阿焙", 2, 4, "烘焙", 2, "天不亮就起来揉面，围裙上永远有面粉。", "面团也需要睡觉，别吵它。", { "再等三分钟。", "闻到香味了吗？" } },
  { 4103, "沈勺", 2, 5, "炖煮", 3, "走过很多城市的大厨，胡子里藏着半本菜谱。", "急什么，好汤都是等出来的。", { "盐，最后放。", "这锅汤，熬了一夜。" } },
  { 4104, "小桃", 3, 3, "笑容", 1, "记得住每位客人爱坐哪张桌子。", "欢迎回来！老位子给您留着呢。", { "请跟我来～", "小心烫哦！" } },
  { 4105, "林晚", 3, 4, "端盘", 2, "话不多，一次能端六个盘子。", "……菜齐了，请慢用。", { "借过一下。", "水，给您续上了。" } },
  { 4106, "艾草", 3, 4, "茶点", 2, "在窗台上种满了香草，也给客人泡茶。", "累的话，喝一杯薄荷茶吧。", { "这是今早摘的。", "慢慢来，不着急。" } },
  { 4107, "金穗", 4, 3, "记账", 2, "算盘打得比谁都快，一分钱也不会错。", "今天的账，一分不差！", { "找您两块，收好。", "请这边结账。" } },
  { 4108, "白砚", 4, 5, "品鉴", 3, "没人知道她从哪里来，只知道她尝得出水的味道。", "这家店，我愿意多留几天。", { "承蒙惠顾。", "这一单，我请。" } },
  { 4109, "铃铛", 1, 3, "吆喝", 1, "嗓门清亮，站在门口就像过节。", "走过路过，闻一闻再走呀！", { "刚出锅的！", "里面请里面请！" } },
  { 4110, "阿橘", 1, 4, "杂耍", 3, "从马戏团溜出来的少年，帽子里能变出菜单。", "猜猜今天的招牌菜在哪只手里？", { "嘿，别走嘛！", "今天有惊喜哦。" } },
}

-- What the plainest partner has at the start, by rank a little more.
local posts = {
  [1] = { 60, 10, 15, 40 }, [2] = { 10, 60, 10, 40 }, [3] = { 15, 10, 60, 40 }, [4] = { 10, 15, 15, 160 },
}

local rows = {}
for i, p in ipairs(people) do
  local id, name, post, rank, good_at, camp, desc, solo, lines = table.unpack(p)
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
    icon = "card_icon_" .. id, icon2 = "card_bust_" .. id, half_pic = "card_half_" .. id, picture = "card_pic_" .. id, Q_picture = "card_q_" .. id, prefab = "card" .. id,
    skill = levels[1], skill_group = levels, attribution = attribution, interval = 12 + i,
    -- What they say at the till, the stove, the tables and the door.
    standby_dia = { lines, lines, lines, lines },
    sale_time = worth(work[1]), cook_speed = worth(work[2]), tips_rate = worth(work[3]), collect_limit = worth(work[4]), power = worth(120),
    warrior = worth(fight[1]), king = worth(fight[3]), wisdom = worth(fight[2]), speed = worth(14 + i % 4), hedge = worth(8), defense = worth(10),
    crit_rate = 500, crit_damage = 2000, grow_rate = 10000, like = 0, talent = 0,
    talk = {}, favor_stroy = {}, interaction = {}, interaction_area = {}, customer = { (i - 1) % 12 + 1 }, voice = { "", "", "", "" },
  }
end
return rows
