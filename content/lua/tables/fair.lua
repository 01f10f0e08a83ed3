-- Themes for a food fair. cost_1: tickets; cost_2: dishes and the level that some restaurant must know them at.
-- award_1: gold and experience, which the result raises or lowers; award_2: what a good one brings besides.
local ticket, gold, exp = 900014, 900001, 900003
local rows = {}
for i, given in ipairs {
  -- name, description, stars, tickets, dishes, gold, experience, extras
  { "街坊小聚", "把桌子搬到街口，谁路过都能坐下吃一口。", 1, 1, { { 3001, 1 }, { 3002, 1 } }, 2000, 60, { { 1101, 3 }, { 1102, 3 } } },
  { "葱香早市", "天一亮就开张，葱油的香味比闹钟管用。", 1, 1, { { 3003, 1 } }, 1800, 80, { { 1104, 4 }, { 1105, 4 } } },
  { "栗子节", "后山的栗子熟了，一条街都在剥壳。", 2, 1, { { 3001, 2 } }, 4000, 150, { { 1101, 6 }, { 1201, 1 } } },
  { "热汤夜", "河边起风的晚上，每人捧一碗热的。", 2, 1, { { 3005, 1 }, { 3004, 1 } }, 4500, 180, { { 1109, 3 }, { 1107, 4 } } },
  { "面点大会", "蒸笼叠得比人高，面粉飞得像下雪。", 3, 2, { { 3003, 2 }, { 3009, 1 }, { 3013, 1 } }, 9000, 500, { { 1202, 1 }, { 1104, 8 } } },
  { "河鲜宴", "渔船直接靠在灶台边，鱼还在跳。", 3, 2, { { 3015, 1 }, { 3016, 1 } }, 11000, 600, { { 1112, 4 }, { 1113, 4 } } },
  { "桂花甜品会", "桂花落进糖罐里，就不用另外放香料了。", 4, 2, { { 3007, 2 }, { 3020, 1 } }, 18000, 1200, { { 1110, 5 }, { 1203, 1 } } },
  { "百味长街", "从桥头摆到巷尾，拿手的菜一道都不能少。", 5, 3, { { 3002, 3 }, { 3006, 2 }, { 3008, 1 } }, 36000, 2500, { { 1204, 1 }, { 900002, 10 } } },
} do
  rows[i] = {
    fair_id = i, name = given[1], desc = given[2], star = given[3], rate = 1,
    cost_1 = { ticket, given[4] }, cost_2 = given[5],
    award_1 = { { gold, given[6] }, { exp, given[7] } }, award_2 = given[8], award_show = given[8][2][1],
  }
end
return rows
