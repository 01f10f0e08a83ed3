-- The three funds: what everybody gets on reaching a step, and what those who bought the fund get besides. award_show1 is
-- what a buyer has got with this step, award_show2 what the fund brings as a whole; return_rate compares that with
-- the diamonds that the same money buys, in percent.
local diamond, experience = 900002, 900004
local at_once, price = 300, 300 -- in diamonds: see "pay"
local funds = {
  { "小馆评分到 %d", { 2500, 3500, 5000, 7000, 9000, 12000, 15000, 20000 } },
  { "喂过小灶 %d 次", { 30, 90, 180, 270, 540, 810, 1350, 2160 } },
  { "舒适到 %d", { 200, 320, 450, 600, 800, 1000, 1300, 1700 } },
}
local free, paid = { 10, 10, 10, 15, 15, 20, 20, 30 }, { 60, 70, 80, 100, 120, 140, 160, 170 }

local rows = {}
for kind, fund in ipairs(funds) do
  local sum, whole = 0, 0
  for _, diamonds in ipairs(paid) do whole = whole + diamonds end
  for step, needed in ipairs(fund[2]) do
    sum = sum + paid[step]
    rows[#rows + 1] = {
      id = kind * 100 + step, grow_type = kind, conditon = needed, desc = fund[1]:format(needed), show_id = step, pay_id = 200 + kind,
      award_free = { { diamond, free[step] }, { experience, 100 * step } }, award_pay = { { diamond, paid[step] } },
      award_show1 = { { diamond, at_once + sum } }, award_show2 = { { diamond, at_once + whole } }, return_rate = (at_once + whole) * 100 // price,
    }
  end
end
return rows
