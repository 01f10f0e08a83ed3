-- What the travelling merchant may have in her wagon: one pack at a time, and its full price.
local diamond = 900002
return {
  { id = 1, award = { { 6403, 5 }, { 6402, 1 } }, cost = { diamond, 30 }, rate = 4 },
  { id = 2, award = { { 6101, 1 }, { 7101, 2 } }, cost = { diamond, 45 }, rate = 4 },
  { id = 3, award = { { 1203, 2 }, { 1202, 2 } }, cost = { diamond, 60 }, rate = 2 },
  { id = 4, award = { { 1204, 1 } }, cost = { diamond, 50 }, rate = 1 },
}
