-- How warm a spirit burns. condition is the favour that the partner whom it follows must have at least; raise_add, in
-- ten-thousandths, is what it learns more than others.
return {
  { child_quality = 1, name = "余温", ui = "7A5A48", condition = 0, raise_add = 0, marry_award = { 900002, 10 } },
  { child_quality = 2, name = "小火", ui = "4F7A3A", condition = 20, raise_add = 1000, marry_award = { 900002, 15 } },
  { child_quality = 3, name = "旺火", ui = "B5472B", condition = 60, raise_add = 2500, marry_award = { 900002, 20 } },
  { child_quality = 4, name = "长明", ui = "9A6A10", condition = 150, raise_add = 5000, marry_award = { 900002, 30 } },
}
