-- The ground of the quarter's map: meadows, a lane with a ring for sparring, a path to each plot.
local town = dofile(content .. "/art/background/town.lua")
local roll = town.dice(7)
local lanes, plants, flowers = {}, {}, {}

local function lane(path, width) lanes[#lanes + 1] = { path, width } end
lane("M760 -20 C640 160 870 330 760 560 S650 900 760 1130 V1480 C870 1600 640 1780 760 2000 S830 2330 760 2520", 124)
for row = 0, 4 do
  local y = 760 + row * 275 + 55
  lane(("M480 %d Q620 %d 760 %d"):format(y, y + 46, y + 14), 50)
  lane(("M1040 %d Q900 %d 760 %d"):format(y, y + 46, y + 14), 50)
end
local function drawn(colour, more)
  local out = {}
  for i, one in ipairs(lanes) do out[i] = ('<path d="%s" stroke="%s" stroke-width="%d"/>'):format(one[1], colour, one[2] + more) end
  return '<g fill="none" stroke-linecap="round">' .. table.concat(out) .. "</g>"
end

local function stand(x, y, size, inside) plants[#plants + 1] = { y, ('<g transform="translate(%.0f %.0f) scale(%.2f)">%s</g>'):format(x, y, size, inside) } end
local leaves = { "#9dbb72", "#8db06f", "#a7c080", "#b4bd6a" }
for row = -2, 6 do
  local y = 770 + row * 275
  for _, x in ipairs { 232, 1292 } do
    stand(x + roll(-14, 14), y - 120 + roll(-20, 20), roll(0.62, 0.8), town.tree(leaves[1 + math.floor(roll(0, 3.99))]))
    stand(x + roll(-24, 24), y + 60 + roll(-20, 20), 0.9, town.bush("#8db06f", roll(0, 1) < 0.5 and "#f3a6a0" or "#ffe08a"))
  end
  stand(632 + roll(-8, 8), y - 110, 0.7, town.bush("#9dbb72", "#fffdf6"))
  stand(888 + roll(-8, 8), y - 100, 0.7, town.bush("#9dbb72", "#ffe08a"))
end
for _, at in ipairs { { 400, 500, 0.8 }, { 500, 462, 0.66 }, { 1010, 470, 0.72 }, { 1110, 508, 0.82 } } do stand(at[1], at[2], at[3], town.tree(leaves[1 + at[1] % 4])) end
for _ = 1, 60 do -- the wood around it
  local side = roll(0, 1) < 0.5
  stand(side and roll(-20, 170) or roll(1350, 1520), roll(-20, 2500), roll(0.7, 0.95), town.tree(leaves[1 + math.floor(roll(0, 3.99))]))
end
table.sort(plants, function(a, b) return a[1] < b[1] end)
for i, plant in ipairs(plants) do plants[i] = plant[2] end
for i = 1, 46 do
  local colour = ({ "#fffdf6", "#ffe08a", "#f3b4a6" })[1 + math.floor(roll(0, 2.99))]
  flowers[i] = ('<g transform="translate(%.0f %.0f) scale(%.2f)"><path d="M0 16 V2" stroke="#8fae63" stroke-width="3"/><g fill="%s"><circle cx="-5" r="5"/><circle cx="5" r="5"/><circle cy="-5" r="5"/><circle cy="5" r="5"/></g><circle r="3.4" fill="#f0a93a"/></g>')
    :format(roll(180, 1340), roll(0, 2500), roll(0.7, 1.1), colour)
end
-- Cobbles along the lane.
local stones = {}
for i, aside in ipairs { -30, -4, 26 } do
  stones[i] = ('<path d="%s" transform="translate(%d 0)" stroke-dasharray="0.1 %d"/>'):format(lanes[1][1], aside, 74 + i * 23)
end

return ([[<svg xmlns="http://www.w3.org/2000/svg" width="1500" height="2500" data-opaque="true">
<rect width="1500" height="2500" fill="#bcd092"/>
<path d="M0 420 Q380 290 760 440 T1500 390 V860 Q1120 1000 740 870 T0 940 Z M0 1370 Q400 1250 780 1390 T1500 1330 V1760 Q1120 1900 700 1780 T0 1840 Z" fill="#b0c884"/>
%s%s%s<g fill="none" stroke="#dcc08c" stroke-width="13" stroke-linecap="round">%s</g>
<ellipse cx="760" cy="1322" rx="178" ry="96" fill="#c9a877"/><ellipse cx="760" cy="1316" rx="166" ry="86" fill="#f3e0b5"/><ellipse cx="760" cy="1316" rx="126" ry="62" fill="none" stroke="#d96a50" stroke-width="7" opacity="0.65"/>
%s</svg>]]):format(table.concat(flowers), drawn("#c9a877", 14), drawn("#ecd8a8", 0), table.concat(stones), table.concat(plants))
