-- How a spirit can be brought up. One meal costs `cost`, brings `award` and `grade` steps of the way; attribute_add, in
-- ten-thousandths, is what the spirit learns more.
local gold, partner_exp = 900001, 900004
return {
  { raise_lvl = 1, grade = 1, type = 1, name = "家常饭", cost = { gold, 150 }, award = { partner_exp, 5 }, attribute_add = 0 },
  { raise_lvl = 2, grade = 1, type = 1, name = "荤素搭配", cost = { gold, 300 }, award = { partner_exp, 6 }, attribute_add = 2500 },
  { raise_lvl = 3, grade = 1, type = 1, name = "顿顿加菜", cost = { gold, 800 }, award = { partner_exp, 8 }, attribute_add = 5000 },
}
