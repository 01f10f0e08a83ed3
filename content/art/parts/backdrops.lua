-- Where partners stand on their cards: 1080 by 1620 units, the ground at 1530. Far things are pale and have soft edges, so that
-- whoever stands before them is seen first. A place is a few words: its light, its ground, what is in it, what is in the air.
local brush = dofile(content .. "/art/parts/brush.lua")
local mix, colour, dark, pale = brush.mix, brush.colour, brush.dark, brush.pale
local fill, line, circle, at = brush.fill, brush.line, brush.circle, brush.at
local backdrops = {}

-- Like a shape of the foreground, but its line has its own colour, and is thin.
local function soft(d, c, inside) return fill(d, c) .. (inside or "") .. line(d, mix(colour(c), "#5a3050", 0.38), 5) end
local function box(x, y, w, h, r) r = r or 0 return ("M%g %g h%g q%g 0 %g %g v%g q0 %g %g %g h%g q%g 0 %g %g v%g q0 %g %g %g Z"):format(x + r, y, w - 2 * r, r, r, r, h - 2 * r, r, -r, r, 2 * r - w, -r, -r, -r, 2 * r - h, -r, r, -r) end
local function each(count, make) local out = {} for i = 1, count do out[i] = make(i) end return table.concat(out) end
-- Scattered, but always in the same way.
local function chance(i, salt) local v = math.sin(i * 12.9898 + salt * 78.233) * 43758.5453 return v - math.floor(v) end
local function ramp(id, from, to) return ('<linearGradient id="%s" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="%s"/><stop offset="1" stop-color="%s"/></linearGradient>'):format(id, colour(from), colour(to)) end

-- Light -----------------------------------------------------------------------------------------------------------

local function beams(c, opacity) return ('<g fill="%s" opacity="%g"><path d="M-100 -40 L260 -40 L760 1620 L180 1620 Z"/><path d="M420 -40 L560 -40 L1120 1300 L1120 1620 L960 1620 Z"/></g>'):format(colour(c), opacity) end
local function moon(x, y, r) return fill(circle(x, y, r * 1.7), "#fff6d8", 0.14) .. fill(circle(x, y, r * 1.3), "#fff6d8", 0.2) .. fill(circle(x, y, r), "#fff3cf") .. fill(circle(x - r * 0.3, y - r * 0.2, r * 0.2), "#f0dca8", 0.7) .. fill(circle(x + r * 0.35, y + r * 0.3, r * 0.14), "#f0dca8", 0.7) end
local function stars(n, low) return each(n, function(i) local x, y, s = chance(i, 1) * 1080, chance(i, 2) * low, 5 + chance(i, 3) * 13 return fill(("M%g %g l%g %g l%g %g l%g %g l%g %g Z"):format(x, y - s, s * 0.3, s * 0.7, s * 0.7, s * 0.3, -s * 0.7, s * 0.3, -s * 0.3, s * 0.7) .. ("M%g %g l%g %g l%g %g l%g %g Z"):format(x, y - s, -s * 0.3, s * 0.7, -s * 0.7, s * 0.3, s * 0.7, s * 0.3), "#fff3cf", 0.75) end) end
local function spot(x, c) return ('<path d="M%g -60 L%g -60 L%g 1560 L%g 1560 Z" fill="%s" opacity="0.16"/>'):format(x - 40, x + 40, 540 + 330, 540 - 330, colour(c)) end

-- Out of doors ----------------------------------------------------------------------------------------------------

local function hills(y, rise, c, salt)
  local d = { ("M-20 1620 L-20 %g"):format(y) }
  for i = 0, 3 do d[#d + 1] = ("Q%g %g %g %g"):format(i * 280 + 120, y - rise * (1 + chance(i + 1, salt)), i * 280 + 280, y - rise * 0.3 * chance(i + 5, salt)) end
  return soft(table.concat(d, " ") .. " L1120 1620 Z", c)
end
local function tree(x, y, s, c)
  return at(x, y, soft("M-20 10 Q-10 -80 -18 -170 H20 Q10 -80 26 10 Z", "#9a6a4a") .. soft("M-110 -150 C-170 -180 -150 -270 -90 -270 C-80 -350 50 -370 76 -300 C150 -310 170 -200 116 -168 C90 -120 -60 -110 -110 -150 Z", c, fill("M-90 -220 C-80 -290 -10 -310 30 -290 C-20 -280 -50 -250 -60 -200 Z", pale(c, 0.5), 0.6)), s)
end
local function pine(x, y, s) return at(x, y, soft("M-14 0 V-40 H14 V0 Z", "#8a6a5a") .. soft("M0 -300 L70 -190 H40 L100 -100 H60 L120 -30 H-120 L-60 -100 H-100 L-40 -190 H-70 Z", "#7fa6a8", fill("M0 -300 L70 -190 Q0 -230 -70 -190 Z M-100 -100 L-62 -154 Q0 -120 62 -154 L100 -100 Q0 -150 -100 -100 Z", "#f4fafc")), s) end
local function house(x, y, w, h, wall, roof, lit)
  local windows = each(math.floor(w / 90), function(i) local wx = x + i * 90 - 56 return soft(box(wx, y - h + 60, 50, 66, 8), lit and "#ffe39a" or "#bfe0e0") .. line(("M%g %g v66 M%g %g h50"):format(wx + 25, y - h + 60, wx, y - h + 92), mix(colour(wall), "#5a3050", 0.38), 4) end)
  return soft(box(x, y - h, w, h), wall) .. windows .. soft(("M%g %g Q%g %g %g %g L%g %g Q%g %g %g %g Z"):format(x - 40, y - h + 10, x - 4, y - h - 20, x + 40, y - h - 110, x + w - 40, y - h - 110, x + w + 4, y - h - 20, x + w + 40, y - h + 10), roof, line(("M%g %g h%g M%g %g h%g"):format(x + 20, y - h - 60, w - 40, x, y - h - 25, w), dark(roof, 0.35), 4))
end
local function lantern(x, y, s, c) return at(x, y, line("M0 -70 V-42 M0 44 V84", "#8a5a3a", 6) .. fill(circle(0, 0, 120), "#ffe08a", 0.16) .. soft(circle(0, 0, 58, 46), c or "#e8705a", fill(circle(-8, 0, 26, 40), "#ffd27a", 0.75) .. line("M-30 -38 Q-50 0 -30 38 M30 -38 Q50 0 30 38 M0 -46 V46", dark(c or "#e8705a", 0.3), 4)) .. soft(box(-26, -54, 52, 14, 5), "#f0c05a") .. soft(box(-26, 40, 52, 14, 5), "#f0c05a"), s) end
local function hung(y, sag, make) -- across the street
  return line(("M-20 %g Q540 %g 1100 %g"):format(y, y + sag * 2, y), "#8a5a3a", 5, 0.8) .. each(9, function(i) local t = (i - 0.5) / 9 return make(-20 + t * 1120, y + sag * 4 * t * (1 - t), i) end)
end
local function flags(y, sag, colours) return hung(y, sag, function(x, fy, i) return soft(("M%g %g h76 l-38 78 Z"):format(x - 38, fy), colours[i % #colours + 1]) end) end
local function lanterns(y, sag) return hung(y, sag, function(x, fy, i) return i % 2 == 0 and lantern(x, fy + 56, 0.8) or "" end) end
local function water(y, c)
  return fill(("M-20 %g H1100 V1640 H-20 Z"):format(y), c) .. each(16, function(i) local x, wy = chance(i, 6) * 1000, y + 30 + chance(i, 7) * (1500 - y) return line(("M%g %g q30 -12 60 0 q30 12 60 0"):format(x, wy), "#ffffff", 7, 0.4) end)
end
local function reeds(x, y, s, c) return at(x, y, each(6, function(i) local lean = (i - 3.5) * 34 return line(("M%g 0 Q%g -150 %g %g"):format(i * 14 - 50, i * 14 - 50 + lean * 0.3, i * 14 - 50 + lean, -240 - i % 3 * 50), c, 11) end), s) end
local function bamboo(x, s, c) return at(x, 1560, line("M0 0 V-1600", c, 34) .. line("M-14 -260 H14 M-14 -560 H14 M-14 -860 H14 M-14 -1160 H14", pale(c, 0.5), 7) .. each(5, function(i) return at(0, -260 - i * 210, fill("M0 0 Q70 -60 170 -30 Q80 10 0 0 Z M0 0 Q50 30 120 90 Q30 70 0 0 Z", c), 1, i % 2 == 0 and 180 or 0) end), s) end
local function bridge(y) return soft(("M-30 %g Q300 %g 640 %g L640 %g Q600 %g 520 %g Q300 %g 90 %g Q60 %g -30 %g Z"):format(y, y - 240, y, y + 80, y + 80, y + 60, y - 90, y + 60, y + 80, y + 80), "#d9c3a8", line(("M-30 %g Q300 %g 640 %g"):format(y + 34, y - 200, y + 34), "#b99a7c", 5)) end
local function waterfall() return soft("M540 1000 L600 700 L660 640 L680 500 Q760 440 860 470 L900 600 L980 660 L1060 1000 Z", "#9fb8a4", line("M640 720 l50 -40 M900 660 l40 60 M620 860 l40 -30 M960 800 l30 50", "#84a08c", 8)) .. soft("M744 470 Q790 454 834 472 L850 960 H720 Z", "#eef9fb", line("M766 500 L750 940 M792 490 L788 950 M816 500 L822 940", "#a9dbe6", 9)) .. fill(circle(730, 960, 50) .. circle(790, 976, 60) .. circle(850, 962, 46), "#ffffff", 0.9) end
local function signpost(x, y) return at(x, y, soft("M-13 0 V-500 H13 V0 Z", "#a5724a") .. soft("M-10 -480 H150 L190 -440 L150 -400 H-10 Z", "#d9a866") .. soft("M20 -370 H-150 L-190 -330 L-150 -290 H20 Z", "#e9bd7c") .. soft("M-14 -260 H120 L156 -224 L120 -188 H-14 Z", "#d9a866") .. line("M30 -440 h80 M-110 -330 h80 M20 -224 h70", "#8a5a3a", 9), 0.9) end

-- Indoors ---------------------------------------------------------------------------------------------------------

local function window(x, y, w, h, view, frame)
  return fill(box(x, y, w, h, 14), "#cfe8ee") .. ('<svg x="%g" y="%g" width="%g" height="%g" viewBox="0 0 %g %g">%s</svg>'):format(x, y, w, h, w, h, view) .. line(box(x, y, w, h, 14), frame or "#a5724a", 22) .. line(("M%g %g v%g M%g %g h%g"):format(x + w / 2, y, h, x, y + h * 0.55, w), frame or "#a5724a", 12) .. soft(box(x - 34, y + h + 4, w + 68, 30, 8), pale(frame or "#a5724a", 0.3))
end
local function sky_view(c) return fill("M0 0 H600 V700 H0 Z", c) end
local goods = {
  jar = function(c) return soft(box(-30, -78, 60, 78, 14), c, fill(box(-20, -52, 40, 26, 4), "#fff6e0", 0.9)) .. soft(box(-25, -94, 50, 20, 6), "#b98a5c") end,
  bread = function() return soft("M-46 0 Q-60 -64 0 -66 Q60 -64 46 0 Z", "#e2ac68", line("M-22 -48 l14 22 M8 -52 l14 22", "#fff0c8", 6)) end,
  book = function(c) return soft(box(-16, -92, 32, 92, 4), c, line("M-8 -70 h16", "#fff6e0", 6)) end,
  pot = function(c) return soft("M-38 -46 H38 L28 0 H-28 Z", "#d98a5c") .. soft("M0 -44 C-70 -60 -56 -120 -20 -106 C-16 -150 20 -150 22 -106 C60 -120 66 -60 0 -44 Z", c) end,
  bowl = function(c) return soft("M-44 -40 H44 Q40 0 0 0 Q-40 0 -44 -40 Z", c) .. soft("M-40 -74 H40 Q36 -38 0 -38 Q-36 -38 -40 -74 Z", pale(c, 0.3)) end,
  coins = function() return each(4, function(i) return soft(("M-34 %g h68 v18 h-68 Z"):format(-i * 18), "#ffd778") end) end,
}
local function shelf(x, y, w, kinds, colours)
  local n = math.floor(w / 92)
  return each(n, function(i) return at(x + (i - 0.5) * w / n, y, goods[kinds[i % #kinds + 1]](colours[(i * 2) % #colours + 1])) end) .. soft(box(x - 14, y, w + 28, 24, 5), "#b9835a") .. fill(box(x, y + 24, w, 18), "#5a3050", 0.12)
end
local function floor(c, y) y = y or 1330 return soft(("M-20 %g H1100 V1640 H-20 Z"):format(y), c, line(("M180 %g L-60 1640 M400 %g L300 1640 M680 %g L780 1640 M900 %g L1140 1640 M-20 %g H1100 M-20 %g H1100"):format(y, y, y, y, y + 80, y + 190), dark(c, 0.14), 5)) end
local function wainscot(c) return soft("M-20 1090 H1100 V1340 H-20 Z", c, line("M120 1130 V1330 M300 1130 V1330 M480 1130 V1330 M660 1130 V1330 M840 1130 V1330 M1020 1130 V1330", dark(c, 0.16), 5)) .. soft("M-20 1074 H1100 V1100 H-20 Z", pale(c, 0.2)) end
local function curtain(c)
  local half = soft("M-20 -20 H330 C330 260 250 560 70 800 C110 1060 90 1300 120 1560 H-20 Z", c, line("M60 -20 C80 300 60 600 20 800 M150 -20 C170 260 140 520 50 770 M240 -20 C250 240 200 500 70 780 M60 840 V1540", dark(c, 0.4), 9) .. line("M110 -20 C130 280 100 560 34 780 M290 -20 C290 200 240 460 90 760", pale(c, 0.4), 7, 0.5)) .. soft("M-20 770 Q50 800 96 770 L100 812 Q50 844 -20 812 Z", "glow")
  return half .. '<g transform="translate(1080 0) scale(-1 1)">' .. half .. "</g>" .. soft("M-20 -20 H1100 V110 Q1010 200 920 110 Q830 200 740 110 Q640 200 540 110 Q440 200 340 110 Q250 200 160 110 Q70 200 -20 110 Z", dark(c, 0.12), line("M-20 90 Q70 180 160 90 Q250 180 340 90 Q440 180 540 90 Q640 180 740 90 Q830 180 920 90 Q1010 180 1100 90", "#f0c05a", 10))
end
local function pans() return line("M60 250 H1020", "#8a5a3a", 14) .. each(5, function(i) local x = i * 190 - 30 return line(("M%g 250 v70"):format(x), "#6a5a5a", 9) .. soft(i % 2 == 0 and circle(x, 400, 76) or ("M%g 320 h120 v96 q-60 30 -120 0 Z"):format(x - 60), i % 2 == 0 and "#7d8a94" or "#d08a5a", line(("M%g 370 q10 -24 34 -28"):format(x - 40), "#ffffff", 8, 0.6)) end) end
local function oven() return soft("M640 1340 V840 Q640 600 870 600 Q1100 600 1100 840 V1340 Z", "#c98a6a", line("M660 900 H740 M660 1000 H760 M690 760 l50 40 M800 630 l20 60 M940 630 l-20 60", "#a8684c", 7)) .. soft("M740 1120 V920 Q740 760 880 760 Q1020 760 1020 920 V1120 Z", "#7a3a30", fill("M770 1120 C740 1000 820 980 830 900 C890 950 880 990 900 1010 C920 980 920 960 920 930 C1000 1000 990 1080 970 1120 Z", "#ffb054") .. fill("M820 1120 C810 1060 850 1040 860 1000 C900 1050 930 1070 920 1120 Z", "#ffe59a")) .. fill(circle(880, 960, 330), "#ffc46a", 0.2) end
local function bigpot() return soft("M-70 1340 V1010 H360 V1340 Z", "#a8644a") .. soft("M-60 1010 Q-40 800 -30 780 H310 Q330 860 330 1010 Z", "#6f7f8c", line("M10 820 Q-4 900 0 980", "#ffffff", 12, 0.5)) .. soft(box(-50, 750, 380, 40, 16), "#8a9aa8") .. each(3, function(i) return line(("M%g 720 q-50 -70 0 -140 q50 -70 0 -150"):format(i * 100 - 40), "#fffdf6", 24, 0.45) end) end
local function chillies() return each(7, function(i) local x, n = i * 170 - 130, 4 + i % 3 return line(("M%g -20 V%g"):format(x, 140 + n * 60), "#8a5a3a", 6) .. each(n, function(j) return at(x, 80 + j * 62, soft("M0 -8 C44 -12 52 30 40 62 C20 44 0 30 0 -8 Z", "#d84a34") .. soft("M0 -8 C-44 -12 -52 30 -40 62 C-20 44 0 30 0 -8 Z", "#e86a44")) end) end) end
local function notes(strings) -- pegged on strings
  return each(strings, function(row) local y = 130 + row * 240 return line(("M-20 %g Q540 %g 1100 %g"):format(y, y + 60, y), "#a5724a", 5) .. each(7, function(i) local x = i * 160 - 100 + row % 2 * 70 local dy = 30 * 4 * (x / 1080) * (1 - x / 1080) return at(x, y + dy, soft("M-46 0 H46 V118 H-46 Z", i % 3 == 0 and "#ffe8b0" or i % 3 == 1 and "#fffaf0" or "#f8d8d0", line("M-26 34 H26 M-26 58 H26 M-26 82 H6", "#b99a7c", 6)) .. soft(box(-8, -16, 16, 34, 4), "#d9a866"), 1, (chance(i, row) - 0.5) * 16) end) end)
end
local function drawers() return soft("M-20 240 H1100 V1340 H-20 Z", "#8fb8ae") .. each(5, function(r) return each(6, function(i) local x, y = i * 184 - 174, r * 200 + 70 return soft(box(x, y, 160, 170, 10), (i + r) % 3 == 0 and "#a9cdc2" or "#9cc3b8", soft(box(x + 50, y + 30, 60, 34, 4), "#fff6e0")) .. soft(circle(x + 80, y + 112, 13), "#ffd778") end) end) end
local function sacks(x, y, s) return at(x, y, soft("M-90 0 C-130 -80 -90 -170 -30 -180 L-40 -220 H40 L30 -180 C90 -170 130 -80 90 0 Z", "#e3c898", line("M-34 -180 Q0 -166 34 -180", "#a5824c", 8) .. fill("M0 -50 c-30 -16 -30 -60 0 -70 c30 10 30 54 0 70 Z", "#c9903c", 0.8)), s) end
local function wheat(y, c) return each(26, function(i) local x, h = i * 44 - 40, 150 + chance(i, 4) * 80 return line(("M%g %g q6 -%g %g -%g"):format(x, y, h / 2, 18, h), dark(c, 0.1), 6) .. fill(("M%g %g q-24 -40 4 -92 q26 50 -4 92 Z"):format(x + 18, y - h + 50), c) end) end
local function tent(a, b) return each(12, function(i) local from, to = (i - 6.5) * 0.26 - 0.13, (i - 6.5) * 0.26 + 0.13 return fill(("M540 -120 L%g 1340 L%g 1340 Z"):format(540 + math.tan(from * 0.8) * 1500, 540 + math.tan(to * 0.8) * 1500), i % 2 == 0 and a or b) end) .. line("M-20 1080 Q540 1180 1100 1080", "#f0c05a", 12) end
local function glass() return line("M180 -20 V1100 M420 -20 V1100 M660 -20 V1100 M900 -20 V1100 M-20 260 H1100 M-20 640 H1100", "#8fae8a", 14) .. line("M40 120 L130 30 M470 420 L590 300 M930 560 L1020 470", "#ffffff", 14, 0.6) end
local function hanging(x, y, s, c) return at(x, y, line("M0 -400 L-50 -50 M0 -400 L50 -50", "#a5724a", 5) .. each(7, function(i) return line(("M%g -10 q%g 60 %g %g"):format(i * 16 - 64, (i - 4) * 8, (i - 4) * 18, 110 + i % 3 * 50), c, 13) .. fill(circle(i * 16 - 64 + (i - 4) * 18, 100 + i % 3 * 50, 18, 14), pale(c, 0.2)) end) .. soft("M-64 -60 H64 L46 14 H-46 Z", "#d98a5c"), s) end
local function table_for_two(x, y, s) return at(x, y, soft("M-10 -20 H10 V150 H-10 Z", "#a5724a") .. soft(circle(0, -20, 150, 40), "#fff6ea", line("M-130 -10 Q0 40 130 -10", "#f0b4b4", 7)) .. soft("M-16 -40 L-22 -100 H22 L16 -40 Z", "#9fc4d0") .. fill(circle(-16, -122, 22) .. circle(18, -128, 22) .. circle(0, -152, 22), "#f08a9a"), s) end
local function roof(y, c) return soft(("M-20 %g Q540 %g 1100 %g V1640 H-20 Z"):format(y, y - 60, y), c, each(5, function(r) return each(13, function(i) return line(("M%g %g q45 44 90 0"):format(i * 90 - 90 + r % 2 * 45, y - 70 + r * 74), dark(c, 0.3), 7) end) end)) end
local function cat(x, y, s) return at(x, y, soft("M-60 0 C-90 -110 -40 -130 -36 -160 L-44 -214 L-10 -190 H22 L54 -214 L48 -150 C80 -110 70 -30 62 0 Z", "#f0a050", line("M-30 -84 h26 M-34 -60 h30", "#d0783a", 8)) .. line("M60 -10 C130 -10 120 -90 150 -110", "#f0a050", 24) .. line("M-14 -160 q8 8 16 0 M18 -160 q8 8 16 0", "#5a3825", 6), s) end

-- In the air: behind, and large and out of focus before the one who stands there.
local flying = {
  leaf = function(c) return fill("M0 -20 C26 -16 26 16 0 26 C-26 16 -26 -16 0 -20 Z", c) .. line("M0 -16 V30", dark(c, 0.4), 3) end, petal = function(c) return fill("M0 -16 C20 -20 22 10 0 18 C-20 8 -16 -16 0 -16 Z", c) end,
  snow = function() return fill(circle(0, 0, 12), "#ffffff", 0.9) end, mote = function(c) return fill(circle(0, 0, 8), c, 0.7) end, ember = function() return fill("M0 -18 Q14 0 0 14 Q-14 0 0 -18 Z", "#ffd06a", 0.95) end,
  coin = function() return soft(circle(0, 0, 20), "#ffd778") .. line("M-5 -8 v16", "#fff6d0", 5) end, scrap = function(c) return fill("M-12 -7 L10 -12 L13 7 L-9 12 Z", c) end,
  note = function() return soft("M-22 -28 L20 -32 L26 26 L-18 30 Z", "#fffaf0", line("M-10 -10 L12 -12 M-8 6 L14 4", "#b99a7c", 4)) end, star = function() return fill("M0 -22 L6 -6 L22 0 L6 6 L0 22 L-6 6 L-22 0 L-6 -6 Z", "#fff3b8") end,
  boat = function() return soft("M-36 0 H36 L22 20 H-22 Z", "#fffdf6") .. soft("M-20 -2 L0 -36 L20 -2 Z", "#fffdf6") end,
}
local function air(kind, colours, near)
  return each(near and 7 or 22, function(i)
    local x, y = chance(i, 11) * 1080, chance(i, 12) * 1500
    if near then x, y = i % 2 == 0 and 20 + chance(i, 13) * 150 or 1060 - chance(i, 13) * 150, 160 + i * 190 end
    return at(x, y, flying[kind](colours[i % #colours + 1]), near and 1.7 + chance(i, 14) or 0.7 + chance(i, 14) * 0.7, chance(i, 15) * 360)
  end)
end

-- The places: light from above and below, what stands there from far to near, the air.
local gold, wine = "#f0c05a", "#a83f4a"
local all = {
  chestnuts = { "#ffd9a0", "#f7a978", function() return moon(250, 330, 110) .. hills(900, 190, "#e8a67c", 1) .. hills(1060, 130, "#d98f62", 2) .. tree(150, 1180, 1.5, "#e0813f") .. tree(960, 1150, 1.7, "#d0683a") .. tree(760, 1060, 0.9, "#eda04c") .. hills(1300, 50, "#c98352", 3) .. lantern(930, 700, 1.1) end, "leaf", { "#e8743a", "#f0a040", "#c9552e" } },
  bakery = { "#5a6a98", "#a98aa0", function() return window(90, 260, 330, 420, sky_view "#34406a" .. moon(210, 130, 54) .. stars(9, 300)) .. shelf(60, 930, 380, { "bread", "bread", "jar" }, { "#8fb0c0", "#d9b38c" }) .. wainscot "#8a7a90" .. oven() .. floor "#9a7a80" end, "mote", { "#fff6e0" } },
  stews = { "#f3c58c", "#c98458", function() return pans() .. shelf(520, 690, 520, { "jar", "bowl", "jar" }, { "#c9604a", "#7fa65a", "#e0a13c", "#8a6a9a" }) .. shelf(560, 930, 480, { "book", "jar", "book" }, { "#5f93a0", "#c9577a", "#e0a13c" }) .. wainscot "#b5714c" .. bigpot() .. floor "#a8684a" end, "mote", { "#fff0c8" } },
  seats = { "#ffe6dc", "#f8c3bc", function() return window(70, 220, 380, 560, sky_view "#c8ecf4" .. hills(420, 80, "#a9d49a", 2), "#f0a8a8") .. window(630, 220, 380, 560, sky_view "#c8ecf4" .. hills(440, 80, "#a9d49a", 4), "#f0a8a8") .. wainscot "#f0aeb0" .. floor "#e8b49a" .. table_for_two(150, 1230, 1.15) .. table_for_two(950, 1250, 1.15) end, "petal", { "#f58aa0", "#ffb8c4" } },
  evening = { "#34466e", "#7a6a94", function() return window(380, 240, 320, 520, sky_view "#22305a" .. stars(10, 400), "#6a5a7c") .. lanterns(80, 40) .. lantern(130, 520, 1.3) .. lantern(950, 560, 1.4) .. wainscot "#55507c" .. floor "#5a4a6e" .. table_for_two(130, 1240, 1.1) .. table_for_two(970, 1240, 1.1) end, "mote", { "#ffd27a" } },
  herbs = { "#eaf6d0", "#b9d99a", function() return hills(800, 120, "#c5e0a8", 6) .. glass() .. hanging(140, 430, 1.3, "#6fa65a") .. hanging(950, 400, 1.4, "#7fb65a") .. hanging(560, 190, 0.8, "#8fc06a") .. shelf(40, 1110, 1000, { "pot", "pot", "jar" }, { "#5f9450", "#7fb65a", "#8fae5a" }) .. wainscot "#a9b98a" .. floor "#c0a888" end, "leaf", { "#8fc06a", "#6aa04a" } },
  till = { "#d9f0e4", "#a9cdc2", function() return drawers() .. floor "#b98f6c" .. shelf(30, 1330, 300, { "coins" }, { "glow" }) .. shelf(760, 1330, 300, { "coins" }, { "glow" }) end, "coin", { "glow" } },
  mist = { "#4a4a80", "#c5b4dc", function() return stars(20, 600) .. moon(760, 380, 170) .. hills(1000, 220, "#8a80b4", 3) .. hills(1090, 110, "#a598c8", 5) .. water(1090, "#9a9ad0") .. fill(circle(760, 1230, 170, 26), "#fff3cf", 0.5) .. fill(circle(760, 1290, 110, 14), "#fff3cf", 0.4) .. bamboo(70, 1, "#5f6f9a") .. bamboo(170, 0.8, "#7a86b0") .. reeds(980, 1500, 1.3, "#6a6a9c") end, "mote", { "#fffbe8" } },
  fair = { "#ffe9a8", "#ffbe86", function() return house(-60, 1300, 360, 640, "#f8d8a8", "#d9705a") .. house(800, 1300, 360, 700, "#f3c9a0", "#6fa3a0") .. house(330, 1300, 420, 480, "#fbe6c0", "#e0a050") .. flags(60, 60, { "#e8705a", "#7fb6a8", "#f5b040", "#c98ab0" }) .. lanterns(330, 40) .. floor("#e0b080", 1300) end, "scrap", { "#e8564a", "#5fa6a0", "#ffffff", "#f5b040" } },
  circus = { "#f8d0a0", "#e89a70", function() return tent("#f6e3c0", "#7fb0bc") .. fill(circle(540, 480, 420), "#fff3cf", 0.35) .. flags(140, 90, { "#e8705a", "#fff3d8", "#f5b040" }) .. floor("#e3b880", 1300) .. soft("M-20 1290 Q540 1190 1100 1290 V1370 Q540 1270 -20 1370 Z", "#d95f4a", each(8, function(i) return at(i * 140 - 90, 1300 - 60 * 4 * (i / 8) * (1 - i / 8) + 22, flying.star(), 1.2) end)) end, "star", { gold } },
  chillies = { "#ffcf80", "#e8704a", function() return chillies() .. shelf(20, 860, 300, { "jar", "bowl" }, { "#c9402e", "#e8903a" }) .. shelf(780, 860, 280, { "jar", "bowl" }, { "#e8903a", "#7fa65a" }) .. wainscot "#c9583e" .. floor "#a8523e" end, "ember", { gold } },
  snow = { "#bfe0f4", "#eef6fa", function() return hills(900, 260, "#d8ebf5", 4) .. hills(1080, 140, "#e6f3f9", 6) .. pine(110, 1220, 1.6) .. pine(300, 1130, 0.9) .. pine(970, 1230, 1.8) .. pine(790, 1130, 1) .. house(420, 1130, 250, 200, "#e0b890", "#f4fafc", true) .. hills(1330, 60, "#f6fbfd", 2) end, "snow", { "white" } },
  harvest = { "#fff0b0", "#ffcf70", function() return fill(circle(540, 430, 330), "#fffbe0", 0.6) .. hills(900, 130, "#e0c070", 2) .. tree(930, 1060, 0.9, "#a9b85a") .. wheat(1240, "#f0b84a") .. hills(1300, 50, "#d9a65a", 3) .. sacks(130, 1420, 1.35) .. sacks(940, 1430, 1.5) .. sacks(790, 1400, 0.9) end, "mote", { "#fffbe0" } },
  banquet = { "#7a2f40", "#c0605a", function() return window(320, 260, 440, 700, sky_view "#3a3a68" .. stars(12, 500), gold) .. curtain(wine) .. floor("#8a4444", 1320) .. soft("M360 1320 H720 L900 1640 H180 Z", "#c94a50", line("M400 1320 L250 1640 M680 1320 L830 1640", gold, 10)) end, "star", { gold } },
  tomorrow = { "#ffeccc", "#f5c8a0", function() return notes(4) .. wainscot "#d98a7a" .. floor "#c99070" .. at(130, 1330, goods.bowl "#c9577a", 1.8) .. at(960, 1330, goods.bread(), 2.2) end, "mote", { "#fffdf0" } },
  roofs = { "#2f3a68", "#6f6f9c", function() return stars(26, 800) .. moon(270, 360, 150) .. house(-80, 1200, 330, 330, "#5f6492", "#454a78", true) .. house(760, 1200, 380, 430, "#6a6c9a", "#4a5080", true) .. house(300, 1200, 380, 230, "#565c8a", "#3f4674", true) .. roof(1240, "#4a5080") .. cat(930, 1240, 1) end, "mote", { "#ffe39a" } },
  letters = { "#f2ead2", "#cfd8b0", function() return fill(circle(540, 540, 400), "#dfeee0") .. at(0, 0, bamboo(330, 0.8, "#9fc08a") .. bamboo(760, 0.7, "#b0cc9a")) .. line(circle(540, 540, 410), "#a5724a", 30) .. '<path d="M-20 -20 H1100 V1100 H-20 Z M130 540 a410 410 0 1 0 820 0 a410 410 0 1 0 -820 0 Z" fill="#f2e3c0" fill-rule="evenodd"/>' .. line(circle(540, 540, 410), "#b9835a", 22) .. shelf(30, 1070, 1020, { "book", "book", "book", "jar" }, { "#7f9a6a", "#c98a6a", "#5f93a0", "#e0b45c" }) .. wainscot "#b5a884" .. floor "#b08a68" end, "note", { "white" } },
  river = { "#bfe8f4", "#fff0cc", function() return fill(circle(820, 300, 120), "#fffbe0", 0.9) .. hills(840, 130, "#bfdca8", 3) .. house(650, 880, 200, 150, "#fbe6c0", "#e0846a") .. house(880, 890, 220, 190, "#f3d3a8", "#7fa8a8") .. water(890, "#8fcbd8") .. bridge(960) .. at(180, 1200, flying.boat(), 1.9, -4) .. at(930, 1130, flying.boat(), 1.5, 5) .. at(830, 1290, flying.boat(), 2.2, -3) .. hills(1400, 40, "#a9cf8a", 2) .. reeds(60, 1520, 1.2, "#6fa65a") .. reeds(1020, 1530, 1.2, "#7fb65a") end, "petal", { "white", "#ffd9e0" } },
  signposts = { "#c5ecf0", "#f6f2c8", function() return hills(760, 260, "#bcd8c8", 1) .. waterfall() .. hills(990, 120, "#a9cf9a", 4) .. tree(140, 1130, 1.2, "#86b86a") .. tree(1010, 1150, 1, "#7aac60") .. hills(1240, 60, "#94c27a", 2) .. soft("M420 1640 C360 1480 700 1400 560 1300 C500 1250 640 1220 620 1196 L656 1198 C700 1240 620 1260 690 1310 C860 1420 640 1500 760 1640 Z", "#ecd6a0") .. signpost(900, 1440) end, "petal", { "#fff6c8", "white" } },
  stage = { "#4a2848", "#a8486a", function() return fill("M-20 -20 H1100 V1340 H-20 Z", "#5a2f58") .. spot(180, "#fff0c0") .. spot(900, "#ffd0e0") .. fill(circle(540, 520, 400), "#ffd8a0", 0.22) .. stars(24, 1100) .. curtain "#c9405a" .. floor("#9a5f58", 1330) .. fill(circle(540, 1530, 430, 70), "#fff0c0", 0.35) end, "petal", { "#f0506a", "#ff9ab0" } },
}

-- What lies behind whoever stands there, and what before.
function backdrops.draw(name)
  local top, low, stands, kind, colours = table.unpack(all[name or "seats"] or error("there is no place " .. name, 0))
  local behind = ramp("sky", top, low) .. '<radialGradient id="halo"><stop offset="0" stop-color="#fffbe6" stop-opacity="0.75"/><stop offset="0.55" stop-color="#fff3cf" stop-opacity="0.32"/><stop offset="1" stop-color="#fff3cf" stop-opacity="0"/></radialGradient><filter id="far" x="0" y="0" width="1" height="1"><feGaussianBlur stdDeviation="2.6"/></filter><filter id="near" x="-0.2" y="-0.2" width="1.4" height="1.4"><feGaussianBlur stdDeviation="5"/></filter>'
    .. '<rect width="1080" height="1620" fill="url(#sky)"/><g filter="url(#far)">' .. stands() .. "</g>" .. beams("#fff6d8", 0.1) .. '<ellipse cx="540" cy="620" rx="560" ry="640" fill="url(#halo)"/>' .. air(kind, colours) .. '<ellipse cx="550" cy="1532" rx="270" ry="36" fill="#3a1f30" opacity="0.26"/>'
  -- Who stands there has the light of the place on them, and a glow round them.
  local worn = ('<filter id="lit" x="-0.1" y="-0.1" width="1.2" height="1.2"><feGaussianBlur in="SourceAlpha" stdDeviation="13" result="wide"/><feFlood flood-color="#fff3cf" flood-opacity="0.75"/><feComposite in2="wide" operator="in" result="glow"/><feFlood flood-color="%s" flood-opacity="0.05"/><feComposite in2="SourceGraphic" operator="atop" result="tinted"/><feMerge><feMergeNode in="glow"/><feMergeNode in="tinted"/></feMerge></filter>'):format(colour(low))
  return behind .. worn .. '<g filter="url(#lit)">', '</g><g filter="url(#near)" opacity="0.85">' .. air(kind, colours, true) .. "</g>"
end

return backdrops
