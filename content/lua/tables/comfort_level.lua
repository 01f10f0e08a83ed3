-- How comfortable guests expect the shop to be: from the player's level and the seconds played on.
return {
  { id = 1, level = 1, time = 0, comfort = 60 },
  { id = 2, level = 1, time = 3600, comfort = 110 },
  { id = 3, level = 2, time = 7200, comfort = 200 },
  { id = 4, level = 2, time = 36000, comfort = 320 },
  { id = 5, level = 4, time = 72000, comfort = 600 },
  { id = 6, level = 6, time = 180000, comfort = 1200 },
}
