-- Six walks. `show`: what may be found there, the rarer the better it is; `drop2`: what always is. The way costs ten seconds of
-- what restaurants earn by then.
local gold = 900001
local chestnut, tomato, onion, osmanthus, rice, fish, shrimp, mushroom, greens, honey, tea = 1101, 1103, 1105, 1110, 1111, 1112, 1113, 1115, 1116, 1117, 1118
local letter, cookies, flowers, music, recruiting, whetstone = 1201, 1202, 1203, 1204, 6101, 6403
local rows = {}
for i, walk in ipairs {
  { "后山栗林", "chestnuts", 5, 300, { chestnut, mushroom, letter }, { chestnut, 1 } },
  { "露水菜地", "garden", 5, 300, { greens, onion, tomato, letter }, { greens, 2 } },
  { "蜂箱坡", "hives", 6, 700, { honey, osmanthus, tea, cookies }, { honey, 1 } },
  { "退潮滩", "tide", 7, 1000, { shrimp, fish, cookies, recruiting }, { fish, 1 } },
  { "旧船坞", "dock", 8, 1300, { fish, cookies, flowers, recruiting }, { rice, 5 } },
  { "灯塔礁", "lighthouse", 9, 1600, { fish, flowers, music, whetstone }, { shrimp, 1 } },
} do
  local name, picture, level, cost, found, sure = table.unpack(walk)
  rows[i] = { explore_id = i, lvl_limit = level, map_name = name, map_path = "walk_" .. picture, cost = { gold, cost }, show = found, drop2 = sure }
end
return rows
