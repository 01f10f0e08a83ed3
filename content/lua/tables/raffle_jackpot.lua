-- What lies on the dishes of the turntable, clockwise from the top. The last dish is for whoever comes.
return {
  { id = 1, item_id = { 900001, 3000 }, rate = 180 },
  { id = 2, item_id = { 1201, 1 }, rate = 140 },
  { id = 3, item_id = { 7101, 2 }, rate = 120 },
  { id = 4, item_id = { 900026, 2 }, rate = 100 },
  { id = 5, item_id = { 1105, 5 }, rate = 110 },
  { id = 6, item_id = { 900002, 20 }, rate = 40 },
  { id = 7, item_id = { 6301, 1 }, rate = 70 },
  { id = 8, item_id = { 900004, 300 }, rate = 100 },
  { id = 9, item_id = { 1203, 1 }, rate = 40 },
  { id = 10, item_id = { 6102, 1 }, rate = 100, bonus_type = 1 },
}
