-- What partners can be good at. attribution_type 1 is a plain value, 2 a rate in hundredths of a percent; score is the
-- weight of a point in ten-thousandths.
local rows = {}
for i, given in ipairs {
  { "揽客", 1, 20000 }, { "掌勺", 1, 20000 }, { "端菜", 1, 20000 }, { "收银", 1, 500 },
  { "厨艺", 1, 10000 }, { "成长", 1, 0 },
  { "热情", 1, 8000 }, { "优雅", 1, 8000 }, { "巧思", 1, 8000 }, { "手速", 1, 12000 },
  { "抿嘴", 1, 6000 }, { "定力", 1, 6000 },
  { "灵光机会", 2, 900 }, { "灵光加料", 2, 500 }, { "回敬机会", 2, 900 }, { "回敬分量", 2, 500 }, { "回味", 2, 700 },
  { "偷吃机会", 2, 900 }, { "偷吃分量", 2, 500 }, { "撬开嘴", 2, 600 }, { "动摇定力", 2, 600 }, { "不接回敬", 2, 600 }, { "加菜", 2, 800 },
} do
  rows[i] = { id = i, name = given[1], attribution_type = given[2], score = given[3] }
end
return rows
