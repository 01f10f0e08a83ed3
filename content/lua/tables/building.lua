-- The buildings of the street, level by level, and what they bring in a round.
local kinds = {
  { "菜园", "种着番茄、小葱和南瓜。", 1103, 1105 },
  { "鸡舍", "每天早上都很吵。", 1102, 1106 },
  { "磨坊", "水车转一圈，面粉落一撮。", 1104, 1108 },
  { "栗子林", "秋天的时候，记得戴帽子。", 1101, 1110 },
}
local rows = {}
for type, kind in ipairs(kinds) do
  for level = 1, 3 do
    rows[#rows + 1] = {
      id = type * 100 + level, name = kind[1], type = type, lvl = level, pic = "", desc = kind[2], time = 3600, drop = 0,
      lvl_up = level < 3 and { { 900001, level * 3000 * type }, { kind[3], level * 10 } } or {}, condition = type > 2 and 2 or 1,
      rewards = { { kind[3], 3 + level * 2 } }, random_rewards = { { kind[4], level } }, anim = "tri_run_2",
    }
  end
end
return rows
