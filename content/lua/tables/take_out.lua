-- Orders to take away: a dish, and how many portions.
return {
  { takeout_id = 1, takeout_name = "一屋子的糖炒栗子", takeout_request = { 3001, 4 } },
  { takeout_id = 2, takeout_name = "夜班的番茄炒蛋饭", takeout_request = { 3002, 3 } },
  { takeout_id = 3, takeout_name = "六碗葱油拌面", takeout_request = { 3003, 6 } },
  { takeout_id = 4, takeout_name = "一叠葱花蛋饼", takeout_request = { 3009, 5 } },
  { takeout_id = 5, takeout_name = "八个茶叶蛋", takeout_request = { 3011, 8 } },
  { takeout_id = 6, takeout_name = "一笼香菇菜包", takeout_request = { 3013, 6 } },
  { takeout_id = 7, takeout_name = "三碗红烧肉", takeout_request = { 3014, 3 } },
  { takeout_id = 8, takeout_name = "四份香菇滑鸡饭", takeout_request = { 3018, 4 } },
  { takeout_id = 9, takeout_name = "两杯焙香奶茶", takeout_request = { 3019, 2 } },
}
