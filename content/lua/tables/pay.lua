-- What can be bought for money, and what it costs in yuan (currency 1). pay_type: 1 diamonds, 2 cards by their row in
-- "month_card", 3 funds. `award` are the diamonds that come at once; those of fisrt_charge_award come on top with the first
-- purchase of a row, those of charge_award with each later one. The pictures of the price list follow the order.
local rows = {}
for i, given in ipairs { { 6, 3 }, { 30, 20 }, { 68, 60 }, { 128, 120 }, { 198, 220 }, { 328, 400 } } do
  local price, more = given[1], given[2]
  local diamonds = price * 10
  rows[i] = { id = 100 + i, name = tostring(diamonds), pay_type = 1, currency = 1, price = price, award = diamonds, fisrt_charge = 1, fisrt_charge_award = diamonds, charge_award = more, channel = 0 }
end
local function add(id, name, kind, price, diamonds)
  rows[#rows + 1] = { id = id, name = name, pay_type = kind, currency = 1, price = price, award = diamonds, fisrt_charge = 0, fisrt_charge_award = 0, charge_award = 0, channel = 0 }
end
local prices = { 30, 288 }
for i, card in ipairs(dofile(content .. "/lua/tables/month_card.lua")) do add(card.id, card.name, 2, prices[i], card.award) end
for i, name in ipairs { "成长基金", "开灶基金", "舒适基金" } do add(200 + i, name, 3, 30, 300) end
return rows
