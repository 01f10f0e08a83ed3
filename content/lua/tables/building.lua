-- The buildings of the quarter, level by level, and what they bring in a round: always, and with some luck.
local kinds = {
  { "菜园", "种着番茄、小葱和南瓜。", 1103, 1105 },
  { "鸡舍", "每天早上都很吵。", 1102, 1106 },
  { "磨坊", "水车转一圈，面粉落一撮。", 1104, 1108 },
  { "栗子林", "秋天的时候，记得戴帽子。", 1101, 1110 },
  { "豆腐坊", "天没亮，豆浆先醒了。", 1108, 1201 },
  { "奶牛棚", "花花只让会唱歌的人挤奶。", 1109, 1202 },
  { "桂花亭", "坐着坐着，茶里就落了花。", 1110, 1203 },
  { "渔码头", "船靠岸的时候，猫比人先到。", 1112, 1204 },
  { "邮局", "有些包裹，是寄给小馆的。", 1201, 6401 },
  { "灯塔", "夜里亮着，像一盏特别高的栗子灯。", 6403, 6301 },
}
local levels = 5
local rows = {}
for type, kind in ipairs(kinds) do
  for level = 1, levels do
    rows[#rows + 1] = {
      id = type * 100 + level, name = kind[1], type = type, lvl = level, pic = "building_" .. type, desc = kind[2], time = 1200 + type * 600, drop = 0,
      lvl_up = { { 900001, (type * 400 + 600) * level * (level + 1) // 2 }, { 1103, level * 2 } }, condition = math.max(1, math.min(10, (type + 1) // 2 + level - 1)),
      rewards = { { kind[3], type < 9 and 4 + level * 4 or 1 + level }, { 900001, (type + 2) * 300 * level } }, random_rewards = { { kind[4], 1 } }, anim = "tri_run_2",
    }
  end
end
return rows
