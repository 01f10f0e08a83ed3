-- The steps of each kind (act_type): yuan, or days for the second kind, and what is given for them. What is reached and
-- not taken isn't lost: it comes by itself when the time is over.
local drink, milk, ticket, letter, flowers, hourglass, keepsake = 6301, 6302, 6401, 6101, 1203, 7101, 900026
local rows = {}
local function add(kind, condition, desc, award, without_count)
  rows[#rows + 1] = { id = kind * 100 + #rows + 1, act_type = kind, condition = condition, desc = desc:format(condition), award = award, no_progress = without_count and 1 or 0 }
end
add(1, 1, "今天买过一样东西", { { drink, 1 }, { hourglass, 2 } }, true)
add(1, 30, "今天买了 %d 元", { { ticket, 1 }, { milk, 1 } })
add(1, 98, "今天买了 %d 元", { { ticket, 3 }, { flowers, 1 } })
add(2, 1, "这周有一天买过东西", { { hourglass, 3 } })
add(2, 2, "这周有两天买过东西", { { ticket, 1 }, { drink, 1 } })
add(2, 3, "这周有三天买过东西", { { ticket, 2 }, { flowers, 1 } })
add(3, 30, "四周里买了 %d 元", { { drink, 2 }, { milk, 2 } })
add(3, 98, "四周里买了 %d 元", { { ticket, 3 }, { keepsake, 3 } })
add(3, 198, "四周里买了 %d 元", { { letter, 2 }, { keepsake, 8 } })
add(3, 328, "四周里买了 %d 元", { { letter, 4 }, { keepsake, 15 }, { flowers, 2 } })
return rows
