-- The ground of the quarter's map: the hill behind, a paved lane with a ring for sparring, a garden for each building, and
-- the river, which the last two stand by. Buildings stand where forms/building/BuildingMap.lua has them: 100 units make one
-- of the world's, and the middle of the picture is its origin.
local town = dofile(content .. "/art/background/town.lua")
local scenery = dofile(content .. "/art/parts/scenery.lua")
local roll = dofile(content .. "/art/parts/shapes.lua").dice(7)

local plots = {}
for type = 1, 10 do plots[type] = { x = type % 2 == 1 and 480 or 1030, y = 660 + (type - 1) // 2 * 290 } end

local standing = {} -- from the back to the front
local function stand(x, y, inside) standing[#standing + 1] = { y = y, order = #standing, inside = inside } end
local function piece(name, x, y, size, given) stand(x, y, scenery.piece(name, given or {}, x, y, size, 3.6)) end
local function plant(x, y, size, inside) stand(x, y, ('<g transform="translate(%.0f %.0f) scale(%.2f)">%s</g>'):format(x, y, size, inside)) end
local leaves = { "#8fb56a", "#7fa862", "#a3bf74", "#c2b75e", "#dca255" }
local function tree(x, y, size) plant(x, y, size, town.tree(leaves[1 + math.floor(roll(0, #leaves - 0.01))])) end
local function bush(x, y, size, flower) plant(x, y, size, town.bush("#86ae62", flower)) end

-- Ground: meadows, and the way through them.
local lane = "M760 240 C700 420 812 560 772 700 C748 800 752 850 752 960 V1180 C752 1300 690 1400 712 1540 C734 1690 812 1760 768 1900 C740 1990 700 2060 742 2240 V2520"
local function way(path, width, colour) return ('<path d="%s" fill="none" stroke="%s" stroke-width="%g" stroke-linecap="round"/>'):format(path, colour, width) end
local paths = {}
for type, plot in ipairs(plots) do
  local side = type % 2 == 1 and 1 or -1
  paths[type] = ("M%d %d Q%d %d 750 %d"):format(plot.x + side * 50, plot.y + 62, plot.x + side * 150, plot.y + 104, plot.y + 74)
end
local function ways(more, colour, lane_colour)
  local out = {}
  for i, path in ipairs(paths) do out[i] = way(path, 46 + more, colour) end
  return table.concat(out) .. way(lane, 116 + more, lane_colour or colour)
end

-- Flagstones in rows across the lane.
local stones = {}
for i, row in ipairs { { -38, 62, 0 }, { -13, 54, 30 }, { 13, 58, 12 }, { 38, 50, 40 } } do
  stones[i] = ('<path d="%s" transform="translate(%d 0)" stroke-dasharray="%d 9" stroke-dashoffset="%d" stroke="%s"/>'):format(lane, row[1], row[2], row[3], i % 2 == 0 and "#f4e3bd" or "#ead3a6")
end

-- A lawn with a low hedge behind, for each building on land.
local gardens = {}
for type, plot in ipairs(plots) do
  if type ~= 8 and type ~= 10 then
    gardens[#gardens + 1] = ('<path d="M%g %g l142 -72 q22 -10 44 0 l126 64 q18 10 0 20 l-140 72 q-22 10 -44 0 l-128 -64 q-18 -10 0 -20 Z" fill="#a9c67c" stroke="#8fae62" stroke-width="5"/>'):format(plot.x - 156, plot.y + 26)
    bush(plot.x - 138, plot.y + 8, 0.56) bush(plot.x - 104, plot.y - 12, 0.62, type % 3 == 0 and "#f3a6a0" or "#fffdf6")
  end
end

-- The river comes round the last two.
local shore = "M1520 1330 C1390 1330 1330 1420 1220 1432 C1080 1446 900 1480 884 1590 C872 1690 930 1730 905 1810 C880 1900 860 1940 930 2040 C990 2130 960 2260 1000 2520"
local ripples = {}
for i = 1, 44 do
  local x, y = roll(930, 1480), roll(1480, 2480)
  ripples[i] = ('M%.0f %.0f h%.0f'):format(x, y, roll(18, 58))
end
local river = ([[<path d="%s H1520 Z" fill="#e6d3a0" stroke="#d8c08a" stroke-width="46" stroke-linejoin="round"/><path d="%s H1520 Z" fill="#8cc3c9" stroke="#79aeb6" stroke-width="6"/>
<path d="%s" fill="none" stroke="#d9f0ee" stroke-width="7" stroke-dasharray="70 34" transform="translate(22 16)" opacity="0.8"/><path d="%s" fill="none" stroke="#e6f6f3" stroke-width="5" stroke-linecap="round" opacity="0.75"/>]])
  :format(shore, shore, shore, table.concat(ripples))

-- The hill behind, wood over wood.
local hill = { '<rect width="1500" height="420" fill="#cfe6dc"/>',
  '<path d="M0 330 Q180 210 400 300 Q560 200 790 290 Q1010 190 1200 290 Q1360 230 1500 310 V440 H0 Z" fill="#a9c9a8"/><path d="M0 400 Q240 300 520 390 Q760 310 1000 392 Q1260 320 1500 400 V640 Q1180 520 820 560 T0 520 Z" fill="#a2c584"/>' }
for i = 0, 24 do
  hill[#hill + 1] = ('<g transform="translate(%.0f %.0f) scale(%.2f)" opacity="0.85">%s</g>'):format(i * 64 + roll(-16, 16), 420 + math.abs(i - 12) * -1.6 + roll(-10, 14), roll(0.4, 0.52), town.tree(leaves[1 + i % #leaves]))
end

-- What stands about. In the middle people walk, so it stays free.
for _, at in ipairs { { 268, 500 }, { 1240, 512 }, { 250, 800 }, { 1262, 790 }, { 240, 1090 }, { 1268, 1100 }, { 246, 1400 }, { 238, 1710 }, { 262, 2030 } } do
  tree(at[1] + roll(-12, 12), at[2], roll(0.72, 0.9))
  tree(at[1] + (at[1] < 750 and -96 or 96), at[2] + roll(20, 60), roll(0.8, 1))
end
for _ = 1, 34 do
  local left = roll(0, 1) < 0.6
  tree(left and roll(-20, 130) or roll(1380, 1520), left and roll(540, 2500) or roll(540, 1300), roll(0.8, 1.05))
end
for i, at in ipairs { { 660, 500 }, { 868, 640 }, { 658, 812 }, { 866, 1000 }, { 640, 1330 }, { 838, 1380 }, { 618, 1700 }, { 858, 1760 }, { 650, 2000 } } do
  if i % 2 == 1 then piece("lamp", at[1], at[2], 0.62) else bush(at[1], at[2], 0.6, "#ffe08a") end
end
piece("sign", 846, 470, 0.56)
piece("barrel", 650, 1468, 0.5) piece("flowers", 870, 830, 0.4) piece("flowers", 640, 930, 0.4) piece("flowers", 860, 1300, 0.4)
piece("boat", 1210, 1694, 0.62, { colour = "#d96a50" })
piece("stalks", 896, 1786, 0.6, { high = 60, ear = "#935b35" }) piece("stalks", 1236, 1950, 0.7, { high = 60, ear = "#935b35" })
piece("cat", 690, 1062, 0.5)

local tufts = {}
for i = 1, 130 do
  local x, y = roll(180, 1330), roll(540, 2480)
  tufts[i] = ("M%.0f %.0f l-5 -11 m8 11 v-14 m3 14 l6 -10"):format(x, y)
end
local flowers = {}
for i = 1, 60 do
  flowers[i] = ('<circle cx="%.0f" cy="%.0f" r="%.1f" fill="%s"/>'):format(roll(180, 1330), roll(540, 2480), roll(3.5, 6), ({ "#fffdf6", "#ffe08a", "#f3b4a6" })[1 + math.floor(roll(0, 2.99))])
end

table.sort(standing, function(a, b) if a.y ~= b.y then return a.y < b.y end return a.order < b.order end)
for i, thing in ipairs(standing) do standing[i] = thing.inside end

local ring = [[<g transform="translate(750 1140)"><ellipse cy="8" rx="166" ry="88" fill="#b08c5e"/><ellipse rx="166" ry="86" fill="#f3e0b5" stroke="#c9a877" stroke-width="7"/><ellipse rx="124" ry="62" fill="#f9edcf" stroke="#d96a50" stroke-width="7"/><ellipse rx="30" ry="15" fill="none" stroke="#d96a50" stroke-width="5" opacity="0.6"/></g>]]

return ([[<svg xmlns="http://www.w3.org/2000/svg" width="1500" height="2500" data-opaque="true">
<rect width="1500" height="2500" fill="#b7d08a"/>%s
<path d="M0 760 Q380 650 760 790 T1500 730 V1130 Q1120 1260 740 1130 T0 1210 Z M0 1600 Q400 1480 780 1620 T1500 1560 V1960 Q1120 2100 700 1980 T0 2040 Z" fill="#adc97f"/>
<path d="%s" fill="none" stroke="#8fae62" stroke-width="4" stroke-linecap="round"/>%s%s%s%s
<g fill="none" stroke-width="19" stroke-linecap="butt">%s</g>%s
%s</svg>]]):format(table.concat(hill), table.concat(tufts), table.concat(flowers), table.concat(gardens), river, ways(14, "#c3a06c") .. ways(0, "#ecd8a8", "#dcc190"), table.concat(stones), ring, table.concat(standing))
