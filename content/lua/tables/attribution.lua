-- What partners can be good at. attribution_type 1 is a plain value, 2 a rate in hundredths of a percent; score is the
-- weight of a point in ten-thousandths.
local rows = {}
for i, given in ipairs {
  { "揽客", 1, 20000 }, { "烹饪", 1, 20000 }, { "服务", 1, 20000 }, { "收银", 1, 500 },
  { "厨艺", 1, 10000 }, { "成长", 1, 0 },
  { "热情", 1, 8000 }, { "优雅", 1, 8000 }, { "巧思", 1, 8000 }, { "速度", 1, 12000 },
  { "闪避", 1, 6000 }, { "沉稳", 1, 6000 },
  { "灵光率", 2, 900 }, { "灵光效果", 2, 500 }, { "回击率", 2, 900 }, { "回击效果", 2, 500 }, { "回味", 2, 700 },
  { "吸引率", 2, 900 }, { "吸引效果", 2, 500 }, { "无视闪避", 2, 600 }, { "无视沉稳", 2, 600 }, { "无视回击", 2, 600 }, { "额外发挥", 2, 800 },
} do
  rows[i] = { id = i, name = given[1], attribution_type = given[2], score = given[3] }
end
return rows
