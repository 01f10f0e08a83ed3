-- The day's chests, by how much was done.
return {
  { id = 1, active = 20, award = { { 900001, 1000 } } },
  { id = 2, active = 45, award = { { 900002, 10 }, { 1102, 5 } } },
  { id = 3, active = 70, award = { { 6401, 1 } } },
  { id = 4, active = 95, award = { { 900002, 10 }, { 900004, 300 } } },
}
