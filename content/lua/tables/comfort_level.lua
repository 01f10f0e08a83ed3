-- How comfortable guests expect the shop to be: from the player's level and the seconds played on. They pay more where it is, and less where it isn't.
return {
  { id = 1, level = 1, time = 0, comfort = 60 },
  { id = 2, level = 1, time = 3600, comfort = 110 },
  { id = 3, level = 2, time = 7200, comfort = 200 },
  { id = 4, level = 5, time = 7200, comfort = 400 },
  { id = 5, level = 7, time = 7200, comfort = 900 },
  { id = 6, level = 8, time = 7200, comfort = 1600 },
  { id = 7, level = 9, time = 7200, comfort = 4500 },
  { id = 8, level = 10, time = 7200, comfort = 9000 },
  { id = 9, level = 10, time = 72000, comfort = 15000 },
}
