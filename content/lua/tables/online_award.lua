-- Presents for the day's time in the game, in seconds.
return {
  { id = 1, time = 300, award = { 900002, 10 } },
  { id = 2, time = 600, award = { 6301, 1 } },
  { id = 3, time = 1200, award = { 900002, 20 } },
  { id = 4, time = 1800, award = { 6401, 1 } },
}
