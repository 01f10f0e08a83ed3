-- What people say about the restaurant: more takings, in percent, for some seconds. What passes quickly brings more; what is
-- said instead of serving a single dish brings less, or nobody would cook it.
local rows = {}
for i, given in ipairs {
  { "街坊们都在夸", 10, 900 },
  { "小报头版有我们的名字", 15, 600 },
  { "魔术师的掌声还在响", 20, 300 },
  { "书虫们坐着不走", 10, 900 },
  { "奶奶在厨房里看着", 6, 600 },
  { "天气预报旁边有我们的名字", 8, 1200 },
  { "门口在拍电影", 20, 300 },
  { "拔河队在门口喊号子", 15, 600 },
  { "大家在等相亲的结果", 8, 300 },
  { "假胡子的笑话传开了", 6, 600 },
  { "大侠的故事正讲到一半", 20, 300 },
  { "没人敢一个人先回家", 10, 900 },
  { "老板在门口跳舞", 20, 300 },
  { "门口放着慢歌", 10, 900 },
  { "换汤换得很大方", 10, 900 },
  { "头发的主人还没找到", 20, 300 },
  { "牛奶救了一位客人", 10, 900 },
  { "勇士奖状挂在墙上", 15, 600 },
  { "门口的铃铛真好听", 10, 900 },
  { "镇店之宝有人排队看", 20, 300 },
  { "切菜机还没停下来", 20, 300 },
  { "葱花切得像雪花", 10, 900 },
} do
  rows[i] = { id = i, desc = given[1], buff_type = 1, effect = given[2], time = given[3] }
end
return rows
