-- Presents of the calendar, day by day; then it begins anew.
local gold, diamond, experience = 900001, 900002, 900004
local days = {
  { gold, 1000 }, { diamond, 10 }, { 1101, 5 }, { experience, 300 }, { 6401, 1 },
  { gold, 2000 }, { 1203, 1 }, { diamond, 15 }, { 7101, 2 }, { 6301, 1 },
  { gold, 3000 }, { 1105, 5 }, { experience, 600 }, { diamond, 20 }, { 6401, 2 },
}
for day, reward in ipairs(days) do days[day] = { id = day, reward = reward } end
return days
