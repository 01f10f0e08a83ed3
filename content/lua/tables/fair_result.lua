-- How a fair can turn out. rate: how often; award_1_rate and award_2_rate: what it makes of the theme's awards, in percent.
local results = {
  { "人气爆棚", "BF4636", "food_montblanc", 15, 160, 200,
    { "队伍从街口排到了桥上！", "隔壁的汤锅也借来用了，还是不够。", "有人为最后一份甜点猜起了拳。", "灯都亮了，谁也不肯回家。", "猫也排进了队伍里，秩序良好。" },
    { "顾爷爷：一百分，不怕你骄傲。", "白先生：我的本子写满了。", "豆豆：我要在这里住下来！", "陈奶奶：明年早点告诉我，我带凳子来。", "大壮：吃了三份，扛着锅走的。" } },
  { "宾主尽欢", "5D8446", "food_chicken", 45, 120, 100,
    { "锅盖一掀，整条街都安静了一下。", "乐手卷卷吹起口琴，有人跟着打拍子。", "第一锅刚出，就一份不剩。", "邮递员绕了远路，就为了路过这里。", "天气很好，胃口更好。" },
    { "春和：花都闻饿了。", "柳医生：多吃一点，这是医嘱。", "小满：作业沾了酱油，但是值得。", "老海：比海上的风还暖。" } },
  { "小有名气", "44727F", "food_noodles", 40, 100, 0,
    { "灶火点着了，锅铲叮叮当当。", "风有点大，菜单飞走了两张。", "刚坐下的客人说，味道像小时候。", "一位客人吃完，又悄悄排回了队尾。" },
    { "阿哲：下班还能赶上，真好。", "木木：摆盘再歪一点，就是画了。", "书宁：好吃。（很小声）" } },
}
local rows = {}
for i, given in ipairs(results) do
  rows[i] = {
    result_fair_id = i, result_text = given[1], result_outline = given[2], pic = given[3],
    rate = given[4], award_1_rate = given[5], award_2_rate = given[6], news = given[7], commit = given[8],
  }
end
return rows
