-- The other restaurants of the town. Friends, visits, ranks, the chat and the arena find their people here:
--
--   for _, neighbour in ipairs(Neighbours()) do … end    -- the smallest restaurant first
--   for _, player in ipairs(AllPlayers()) do … end       -- these and everybody who plays (core/players.lua)
--
-- A neighbour is a player like any other, only that nobody plays it. FindPlayer(9001) finds it and every rule reads it:
-- TotalAttributes(neighbour), Comfort(neighbour), Portrait(neighbour), Likes(neighbour), Dishes(Shops(neighbour)[1], neighbour).
-- What somebody's request changes in another player lasts only after Touch(neighbour). `says` is what it says of itself,
-- and `neighbour.says` tells neighbours from players.

local firstPid = 9001 -- those who play begin at 10001

-- From the smallest restaurant to the largest: name, level, partners, their level and stars, which of the sets of
-- furniture, likes, and what they say. Their faces are head_owner_1, head_owner_2, … in this order.
local people = {
  {"葱花太多", 2, 6, 1, 1, 1, 3, "葱花不多，是碗小。"},
  {"锅盖呢", 2, 6, 2, 1, 1, 1, "谁看见我的锅盖？圆的。"},
  {"晚点开门", 3, 6, 3, 1, 1, 5, "今天也准时迟到。"},
  {"三勺盐", 3, 6, 4, 1, 2, 8, "汤咸了，急求爱喝水的客人。"},
  {"豆腐小弟", 3, 7, 4, 1, 1, 12, "豆腐摔了一跤，改卖豆腐脑。"},
  {"借点醋", 4, 7, 5, 1, 2, 9, "有人有醋吗？我有饺子。"},
  {"一碗云", 4, 7, 6, 1, 1, 16, "馄饨卖完了，只剩云。"},
  {"半夜揉面", 4, 8, 6, 1, 2, 14, "面团醒了，我睡了。"},
  {"刚好九点", 5, 8, 6, 2, 1, 7, "九点打烊。现在也是九点。"},
  {"慢火煮面", 5, 8, 7, 2, 2, 21, "面在煮。面说它也没办法。"},
  {"糖醋一下", 5, 9, 7, 2, 3, 18, "先糖还是先醋，吵到打烊。"},
  {"四点半", 5, 9, 8, 2, 2, 11, "下午没人，我请了自己一碗。"},
  {"麦子熟了", 6, 9, 9, 2, 3, 33, "面包出炉，鸽子先知道。"},
  {"芝麻开门", 6, 9, 10, 2, 2, 25, "门开了。钥匙在里面。"},
  {"大碗小碟", 6, 10, 10, 2, 3, 30, "大碗在忙，小碟装得很努力。"},
  {"橘猫分店", 6, 10, 11, 2, 3, 88, "店长今天在。它在秤上睡觉。"},
  {"河边小厨", 7, 10, 11, 3, 3, 41, "河水涨了，离客人更近了。"},
  {"咸甜都行", 7, 10, 12, 3, 2, 37, "豆花的事，本店不表态。"},
  {"老汤", 7, 11, 12, 3, 3, 52, "这锅汤比我大，我叫它哥。"},
  {"灯塔食堂", 7, 11, 13, 3, 3, 46, "雾太大，第一碗端给了雾。"},
  {"只是路过", 8, 11, 14, 3, 4, 60, "没在看你。顺路，绕了三条街。"},
  {"山里来信", 8, 11, 15, 3, 3, 49, "蘑菇寄到了，信被它盖住了。"},
  {"不放辣", 8, 12, 15, 3, 4, 64, "说好不辣。先喝口水，再说。"},
  {"蒸笼阿姨", 8, 12, 16, 4, 4, 71, "别掀盖子！……掀了就都吃吧。"},
  {"月亮饼铺", 9, 13, 17, 4, 3, 83, "圆的卖完了，剩下的是弯的。"},
  {"明天再算", 9, 13, 18, 4, 4, 58, "账明天算，今晚数星星。"},
  {"鱼先生", 9, 14, 19, 4, 4, 79, "今天的鱼很新鲜，它亲口说的。"},
  {"第九盏灯", 10, 15, 21, 4, 4, 95, "前八盏在隔壁，我借来的。"},
  {"七里香", 10, 16, 23, 5, 4, 108, "只香七里，第八里请自备鼻子。"},
  {"金勺世家", 10, 18, 26, 5, 4, 132, "奖杯拿来舀米，一次正好一杯。"},
}

-- The cards by what they are good at: whoever sits in a row here makes a restaurant with a kind of its own.
local ring = {
  4101, 4104, 4109, 4111, 4113, 4115, 4119, 4102, 4105, 4106, 4107, 4116, 4117, 4118, 4103, 4108, 4110, 4112, 4114, 4120,
}

local function PartnersOf(place, count, level, stars)
  local partners = {}
  for i = 1, count do
    local id = ring[(7 * place + i) % #ring + 1]
    partners[i] = {id = id, level = level, quality = stars, favors = 0, skill = id * 10 + math.min(3, 1 + level // 8)}
  end
  return partners
end

local neighbours = {}
for place, one in ipairs(people) do
  local name, level, partners, partnerLevel, stars, taste, likes, says = table.unpack(one)
  neighbours[place] = Settle(firstPid + place - 1, {
    name = name, level = level, gold = level * 1000, diamond = 0, exp = 0, cardExp = 0, popularity = level * 120,
    portrait = "head_owner_" .. place, says = says, likes = likes, shops = {{id = 0, chain = 0, taste = taste}},
    partners = PartnersOf(place, partners, partnerLevel, stars),
  })
end

--- The smallest restaurant first.
function Neighbours() return neighbours end
