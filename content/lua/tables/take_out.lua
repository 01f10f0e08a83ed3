-- Orders to take away: a dish, and how many portions.
return {
  { takeout_id = 1, takeout_name = "一屋子的糖炒栗子", takeout_request = { 3001, 4 } },
  { takeout_id = 2, takeout_name = "夜班的番茄炒蛋饭", takeout_request = { 3002, 3 } },
  { takeout_id = 3, takeout_name = "六碗葱油拌面", takeout_request = { 3003, 6 } },
}
