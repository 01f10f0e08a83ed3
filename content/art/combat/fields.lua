-- Where duels are fought. A tablecloth is spread wherever two sides feed each other: it keeps the people on it in sight,
-- whatever lies around. They stand between 900 and 1200 from the top; the scores cover what lies below 1330.
local figure = dofile(content .. "/art/parts/figure.lua")
local people = dofile(content .. "/art/parts/people.lua")
local dice = dofile(content .. "/art/parts/shapes.lua").dice
local food = dofile(content .. "/art/icon/food.lua")
local made = {}

-- The field is shown larger than it is drawn, and with it all who stand on it. Tall windows see farther up, to `above`.
local grown = 1.3
local function field(inside, above)
  return ('<svg xmlns="http://www.w3.org/2000/svg" width="%g" height="%g" data-scale="%g"><g transform="scale(%.5f) translate(0 240)"><rect y="-240" width="1080" height="242" fill="%s"/>%s</g></svg>')
    :format(1080 / grown, 2400 / grown, grown, 1 / grown, above, inside)
end

local function at(x, y, inside, scale, turn) return ('<g transform="translate(%.1f %.1f) rotate(%g) scale(%g)">%s</g>'):format(x, y, turn or 0, scale or 1, inside) end
local function flipped(inside) return '<g transform="scale(-1 1)">' .. inside .. "</g>" end
local function drawn(width, inside, colour) -- with an outline
  return ('<g stroke="%s" stroke-width="%g" stroke-linejoin="round" stroke-linecap="round">%s</g>'):format(colour or "$ink", width, inside)
end
local gradients = 0
local function shaded(colours, draw) -- from top to bottom
  gradients = gradients + 1
  local stops = {}
  for i, colour in ipairs(colours) do stops[i] = ('<stop offset="%g" stop-color="%s"/>'):format((i - 1) / (#colours - 1), colour) end
  return ('<linearGradient id="s%d" x1="0" y1="0" x2="0" y2="1">%s</linearGradient>'):format(gradients, table.concat(stops)) .. draw:format("url(#s" .. gradients .. ")")
end
local function glow(x, y, radius, colour, strength)
  gradients = gradients + 1
  return ('<radialGradient id="s%d"><stop offset="0" stop-color="%s" stop-opacity="%g"/><stop offset="1" stop-color="%s" stop-opacity="0"/></radialGradient><circle cx="%g" cy="%g" r="%g" fill="url(#s%d)"/>')
    :format(gradients, colour, strength or 0.8, colour, x, y, radius, gradients)
end

local function dish(name, x, y, scale) return at(x - 80 * scale, y - 140 * scale, drawn(6, food[name]), scale) end

-- The cloth, seen from the front and a little above. ---------------------------------------------------------------
local function spread(u, v)
  local deep = v * (0.72 + 0.28 * v)
  local left, right = 130 - 118 * deep, 950 + 118 * deep
  return left + (right - left) * u, 868 + 402 * deep + 5 * math.sin(u * 19 + 1)
end
local function patch(u0, v0, u1, v1)
  local out = {}
  local function go(u, v) out[#out + 1] = ("%s%.1f %.1f"):format(#out == 0 and "M" or "L", spread(u, v)) end
  for i = 0, 8 do go(u0 + (u1 - u0) * i / 8, v0) end
  for i = 0, 8 do go(u1 + (u0 - u1) * i / 8, v1) end
  return table.concat(out, " ") .. " Z"
end
local function cloth()
  local colour, paper = "$tomato", "#fff8e8"
  local out = { ('<path d="%s" transform="translate(0 20)" fill="$shadow" opacity="0.25"/>'):format(patch(0, 0, 1, 1)),
    ('<path d="%s" fill="%s"/>'):format(patch(0, 0, 1, 1), paper) }
  local columns, rows = 17, 11
  for i = 0, columns - 1, 2 do out[#out + 1] = ('<path d="%s" fill="%s" opacity="0.2"/>'):format(patch(i / columns, 0, (i + 1) / columns, 1), colour) end
  for i = 0, rows - 1, 2 do out[#out + 1] = ('<path d="%s" fill="%s" opacity="0.2"/>'):format(patch(0, i / rows, 1, (i + 1) / rows), colour) end
  out[#out + 1] = ('<path d="%s" fill="none" stroke="%s" stroke-width="9" opacity="0.85" stroke-dasharray="22 13"/>'):format(patch(0.018, 0.03, 0.982, 0.965), colour)
  local function fold(u0, v0, u1, v1)
    local a, b = { spread(u0, v0) }, { spread(u1, v1) }
    return ("M%.0f %.0f Q%.0f %.0f %.0f %.0f"):format(a[1], a[2], (a[1] + b[1]) / 2 + 26, (a[2] + b[2]) / 2 - 12, b[1], b[2])
  end
  local folds = table.concat({ fold(0.04, 0.9, 0.3, 0.78), fold(0.97, 0.86, 0.72, 0.7), fold(0.46, 0.97, 0.52, 0.8), fold(0.05, 0.16, 0.2, 0.24), fold(0.94, 0.2, 0.8, 0.12) }, " ")
  out[#out + 1] = ('<g fill="none" stroke-linecap="round"><path d="%s" stroke="%s" stroke-width="7" opacity="0.4"/><path d="%s" transform="translate(0 7)" stroke="$white" stroke-width="6" opacity="0.8"/></g>'):format(folds, colour, folds)
  out[#out + 1] = drawn(7, ('<path d="%s" fill="none"/>'):format(patch(0, 0, 1, 1)))
  return table.concat(out)
end

-- Enough for everybody, whoever wins.
local function served()
  return dish("food_old_soup", 540, 1276, 0.95) .. dish("food_buns", 420, 1284, 0.62) .. dish("food_greens", 656, 1284, 0.6) .. dish("food_osmanthus_cake", 322, 1288, 0.5) .. dish("food_tea_egg", 752, 1288, 0.5)
end

-- 风车坡: a late morning that smells of flour. ----------------------------------------------------------------------
local function cloud(x, y, scale)
  return at(x, y, '<g fill="#f2dfc0"><circle cx="-74" cy="6" r="36"/><circle cx="-26" cy="-16" r="52"/><circle cx="36" cy="-8" r="46"/><circle cx="82" cy="10" r="32"/><rect x="-98" y="4" width="206" height="40" rx="20"/></g>'
    .. '<g fill="#fffdf6"><circle cx="-74" cy="0" r="34"/><circle cx="-26" cy="-22" r="49"/><circle cx="36" cy="-14" r="43"/><circle cx="82" cy="4" r="30"/><rect x="-96" y="0" width="202" height="32" rx="16"/></g>', scale)
end

local function sail(turn, cover, far)
  local bars = {}
  for i = 0, 6 do bars[i + 1] = ("M6 %d H54"):format(-62 - i * 28) end
  return ('<g transform="rotate(%g)"><path d="M8 -56 H54 V-238 H8 Z" fill="%s"/><path d="%s M31 -56 V-238" fill="none" stroke-width="4" opacity="0.55"/><path d="M0 0 V-246" stroke-width="15"/><path d="M0 0 V-246" stroke="%s" stroke-width="5"/></g>')
    :format(turn, cover, table.concat(bars, " "), far or "$woodLight")
end
local function mill()
  local tower = '<path d="M-104 0 L-70 -330 H70 L104 0 Q0 22 -104 0 Z" fill="#fbe9c6"/>'
  local shade = '<path d="M26 -330 H70 L104 0 Q70 10 40 11 Q44 -180 26 -330 Z" fill="#e3bd8c" opacity="0.7"/>'
  local stones = '<path d="M-84 -54 h34 M-72 -84 h26 M40 -230 h26 M52 -260 h18 M-60 -276 h24 M50 -40 h34 M58 -70 h22" fill="none" stroke="#d5a877" stroke-width="6"/>'
  -- A page out of a cookbook keeps the wind out of the window.
  local window = '<path d="M-30 -176 V-212 Q0 -244 30 -212 V-176 Z" fill="$glow"/><path d="M0 -228 V-176 M-30 -200 H30" fill="none" stroke-width="5"/><path d="M-2 -204 L30 -210 L34 -172 L2 -166 Z" fill="$white" stroke-width="4"/><path d="M6 -196 L24 -199 M7 -187 L26 -190 M8 -178 L20 -180" fill="none" stroke="$tomato" stroke-width="3"/>'
  local door = '<path d="M-34 8 V-78 Q0 -118 34 -78 V8 Q0 14 -34 8 Z" fill="$chestnut"/><path d="M0 -98 V8" fill="none" stroke-width="4"/><circle cx="12" cy="-38" r="5" fill="$glow" stroke-width="3"/><path d="M-52 12 Q0 24 52 12 L58 26 Q0 40 -58 26 Z" fill="#d9c6a4"/>'
  local cap = '<path d="M-88 -322 Q-78 -420 0 -430 Q78 -420 88 -322 Q0 -300 -88 -322 Z" fill="$brick"/><path d="M28 -426 Q78 -412 88 -322 Q66 -314 44 -312 Q52 -380 28 -426 Z" fill="$brickShade" stroke="none" opacity="0.7"/><path d="M-72 -352 Q0 -332 72 -352 M-56 -386 Q0 -368 56 -386" fill="none" stroke="$brickShade" stroke-width="5"/>'
  local sails = {}
  for i = 0, 3 do sails[i + 1] = sail(24 + i * 90, i == 1 and "#f6cf9a" or "$white") end
  return drawn(7, tower .. '<g stroke="none">' .. shade .. "</g>" .. stones .. window .. door .. cap .. at(0, -352, table.concat(sails) .. '<circle r="19" fill="$wood"/><circle r="6" fill="$glow" stroke-width="4"/>'))
end

local function windmills()
  local roll = dice(21)
  local out = {
    shaded({ "#8fcbd6", "#c6e4dc", "#fdf0cf" }, '<rect width="1080" height="720" fill="%s"/>'), glow(262, 250, 330, "#fff6cf", 0.95), '<circle cx="262" cy="250" r="66" fill="#fff9df"/>',
    cloud(520, 150, 1.15), cloud(120, 430, 0.72), cloud(960, 300, 0.8),
    -- Hills, the river, and very small: a lantern that is lit by day.
    '<path d="M0 590 Q150 500 330 560 T700 540 T1080 500 V760 H0 Z" fill="#b9d3b4"/><path d="M0 640 Q240 560 470 620 T1080 580 V800 H0 Z" fill="#a6c493"/>',
    '<path d="M300 612 Q380 620 372 640 Q350 664 250 668 Q140 674 0 712 V690 Q120 652 230 648 Q330 642 300 612 Z" fill="#a8d8dc"/>',
    glow(322, 590, 44, "#ffb04e", 0.95), drawn(3, '<path d="M300 612 V590 L322 574 L344 590 V612 Z" fill="#f8e3bb"/><path d="M296 592 L322 572 L348 592" fill="none"/><circle cx="322" cy="598" r="6" fill="$tomato"/>', "#8a6248"),
    at(126, 640, drawn(7, '<path d="M-50 0 L-34 -170 H34 L50 0 Z" fill="#f3e4c4"/><path d="M-42 -166 Q-36 -214 0 -218 Q36 -214 42 -166 Z" fill="#d99a7c"/>' .. at(0, -180, table.concat { sail(62, "#fff8e6"), sail(152, "#fff8e6"), sail(242, "#fff8e6"), sail(332, "#fff8e6") }, 0.62), "#a07a5c"), 0.62),
    -- Wheat on both sides of the path.
    '<path d="M0 700 Q280 620 560 680 T1080 640 V1000 H0 Z" fill="#efcf7a"/>',
    '<g fill="none" stroke="#dcb45c" stroke-width="7" stroke-linecap="round"><path d="M0 742 Q260 664 520 716 M0 790 Q240 706 470 758 M0 842 Q200 760 400 800 M820 690 Q960 676 1080 684 M860 730 Q980 720 1080 730 M900 776 Q1000 766 1080 780"/></g>',
    '<path d="M690 650 Q640 720 560 760 Q440 820 400 900 H760 Q740 820 770 760 Q790 700 760 650 Z" fill="#f6e5bd"/><path d="M690 650 Q640 720 560 760 Q440 820 400 900 M760 900 Q740 820 770 760 Q790 700 760 650" fill="none" stroke="#d9b978" stroke-width="7"/>',
    '<ellipse cx="752" cy="668" rx="170" ry="26" fill="$shadow" opacity="0.16"/>', at(738, 664, mill(), 0.98),
  }
  local function put(text) out[#out + 1] = text end
  -- Sacks, a mill stone, and a fence.
  put(drawn(6, '<path d="M0 778 H250 M0 812 H240" stroke-width="14"/><path d="M0 778 H250 M0 812 H240" stroke="#d9a86c" stroke-width="5"/><path d="M40 850 V752 M130 846 V750 M222 842 V748" stroke-width="22"/><path d="M40 850 V752 M130 846 V750 M222 842 V748" stroke="#d9a86c" stroke-width="11"/>'))
  put(at(900, 772, drawn(6, '<path d="M-46 0 Q-56 -66 -24 -84 L-30 -104 H18 L12 -84 Q46 -64 38 0 Z" fill="#f0dcb4"/><path d="M-24 -84 Q-4 -76 12 -84" fill="none"/><path d="M30 4 Q24 -46 52 -60 L48 -76 H88 L84 -60 Q112 -44 104 4 Z" fill="#e6cda0"/><path d="M-24 -40 h34 M-18 -26 h22" fill="none" stroke="#c99a62"/>'), 0.95))
  put(at(986, 806, drawn(6, '<ellipse cx="0" cy="-6" rx="62" ry="30" fill="#b9b0a6"/><ellipse cx="0" cy="-22" rx="62" ry="30" fill="#d9d2c6"/><ellipse cx="0" cy="-22" rx="14" ry="7" fill="$ink"/><path d="M0 -50 V-34 M0 -10 V6 M-58 -22 H-22 M22 -22 H58" fill="none" stroke="#a39a92"/>'), 0.9))
  -- The meadow, where the cloth lies.
  put '<path d="M0 850 Q270 800 540 838 T1080 820 V1920 H0 Z" fill="#a9c877"/><path d="M0 1180 Q300 1120 560 1230 T1080 1190 V1920 H0 Z" fill="#98ba69"/>'
  for _ = 1, 60 do
    local x, y = roll(10, 1070), roll(860, 1330)
    put(('<path d="M%.0f %.0f q4 -14 2 -20 m5 20 q2 -10 8 -16" fill="none" stroke="#7fa65a" stroke-width="4.5" stroke-linecap="round"/>'):format(x, y))
  end
  for i = 1, 26 do
    local x = i % 2 == 0 and roll(0, 60) or roll(1020, 1080)
    put(at(x, roll(880, 1320), ('<g fill="%s" stroke="#a8794a" stroke-width="1.5"><circle cx="-7" r="7"/><circle cx="7" r="7"/><circle cy="-7" r="7"/><circle cy="7" r="7"/></g><circle r="5" fill="#f0a93a"/>'):format(({ "#fffdf6", "#ffe08a", "#f3a6a0" })[i % 3 + 1])))
  end
  return field(table.concat(out), "#8fcbd6")
end

-- 擂台: in the evening, at the bridge, with the whole town looking on. ------------------------------------------------
local function onlooker(name, x, y, scale, mirrored)
  local who = people[name]
  local drawing = figure.trunk(who) .. (figure.hair_behind(who) or "") .. figure.head(who) .. figure.look(who)
  return at(x, y, mirrored and flipped(drawing) or drawing, scale)
end
local function lantern(x, y, scale, colour)
  return at(x, y, glow(0, 26, 92, "#ffc766", 0.75) .. drawn(5, ('<path d="M0 -18 V4"/><ellipse cx="0" cy="28" rx="29" ry="25" fill="%s"/><path d="M-11 6 Q-18 28 -11 50 M11 6 Q18 28 11 50" fill="none" stroke-width="3.5" opacity="0.5"/><path d="M-12 3 H12 M-12 53 H12" stroke-width="8"/><path d="M0 56 V74" stroke="$glow"/>'):format(colour)) .. '<ellipse cx="-9" cy="20" rx="8" ry="10" fill="#fff0b8" opacity="0.6"/>', scale)
end

local function arena()
  local out = {
    shaded({ "#3c4a70", "#7a6f96", "#f0a683", "#ffd9a0" }, '<rect width="1080" height="760" fill="%s"/>'), glow(540, 640, 520, "#ffd9a0", 0.55),
    '<g fill="#fff3cf"><circle cx="120" cy="90" r="4"/><circle cx="300" cy="52" r="3"/><circle cx="430" cy="130" r="3.5"/><circle cx="690" cy="64" r="4"/><circle cx="850" cy="140" r="3"/><circle cx="980" cy="60" r="4.5"/><circle cx="210" cy="180" r="3"/></g>',
  }
  local function put(text) out[#out + 1] = text end
  local function word(text, x, y, size, colour) return ('<text x="%g" y="%g" font-family="Noto Sans CJK SC" font-weight="900" font-size="%g" text-anchor="middle" fill="%s">%s</text>'):format(x, y, size, colour, text) end
  -- Roofs of the town, with people at home.
  for i, house in ipairs { { -20, 190, 250 }, { 150, 150, 200 }, { 285, 120, 160 }, { 690, 130, 170 }, { 810, 150, 220 }, { 940, 180, 260 } } do
    local x, wide, high = table.unpack(house)
    local y = 620 - high
    put(drawn(5, ('<path d="M%g 640 V%g H%g V640 Z" fill="%s"/><path d="M%g %g Q%g %g %g %g Q%g %g %g %g Q%g %g %g %g Z" fill="%s"/>')
      :format(x + 10, y + 44, x + wide - 10, i % 2 == 0 and "#75638a" or "#6a5a80", x - 14, y + 52, x + wide * 0.2, y + 36, x + wide * 0.36, y, x + wide / 2, y - 6, x + wide * 0.64, y, x + wide * 0.8, y + 36, x + wide + 14, y + 52, i % 2 == 0 and "#4f5278" or "#5a4f78"), "#3d3a5c"))
    for w = 0, 1 do put(('<rect x="%g" y="%g" width="26" height="32" rx="4" fill="#ffd778"/>'):format(x + wide * (0.24 + 0.34 * w), y + 74)) end
  end
  -- The bridge, and its light in the river.
  put '<path d="M0 610 H1080 V900 H0 Z" fill="#6f7fa6"/>'
  put '<g stroke="#ffcf8e" stroke-width="6" stroke-linecap="round" opacity="0.7"><path d="M90 676 h70 M230 700 h46 M820 690 h80 M960 668 h50 M420 690 h60 M610 704 h70 M520 668 h44"/></g>'
  put(drawn(7, '<path d="M-20 560 Q540 330 1100 560 V690 H960 Q950 590 850 590 Q750 590 740 690 H690 Q680 540 540 540 Q400 540 390 690 H340 Q330 590 230 590 Q130 590 120 690 H-20 Z" fill="#c9a58c"/><path d="M-20 560 Q540 330 1100 560 V592 Q540 364 -20 592 Z" fill="#e6c6a4"/>', "#6b4a46"))
  put '<g fill="none" stroke="#a98270" stroke-width="5" stroke-linecap="round"><path d="M60 610 h44 M318 520 h40 M720 520 h42 M980 612 h40 M362 610 h18 M700 610 h18 M40 650 h50 M990 652 h50 M470 478 h46 M590 486 h40"/></g>'
  local rail = {}
  for i = 0, 8 do
    local x = 60 + i * 120
    local t = (x + 20) / 1120
    local y = 560 - 2 * t * (1 - t) * 230
    rail[i + 1] = ("%s%g %g"):format(i == 0 and "M" or "L", x, y - 46)
    put(drawn(6, ('<path d="M%g %g v-58" stroke-width="19"/><path d="M%g %g v-58" stroke="#e6c6a4" stroke-width="9"/>'):format(x, y + 2, x, y + 2), "#6b4a46"))
  end
  put(drawn(6, ('<path d="%s" fill="none" stroke-width="15"/><path d="%s" fill="none" stroke="#e6c6a4" stroke-width="6"/>'):format(table.concat(rail, " "), table.concat(rail, " ")), "#6b4a46"))
  -- The gate over the bridge, and its lights.
  put(drawn(8, '<path d="M262 484 V170 M818 484 V170" stroke-width="34"/><path d="M262 484 V170 M818 484 V170" stroke="$tomato" stroke-width="18"/><path d="M170 178 Q250 160 300 104 H780 Q830 160 910 178 L900 214 H180 Z" fill="#4f5278"/><path d="M300 104 H780 L800 130 H280 Z" fill="#6c7098"/><rect x="352" y="196" width="376" height="136" rx="20" fill="$chestnutShade"/><rect x="370" y="212" width="340" height="104" rx="12" fill="$chestnut" stroke-width="4"/>'))
  put(word("擂  台", 540, 293, 82, "#ffd778"))
  put '<path d="M-10 250 Q120 420 262 300 M818 300 Q960 420 1090 250" fill="none" stroke="$ink" stroke-width="5"/>'
  for _, l in ipairs { { 40, 322, 1.1, "$tomato" }, { 130, 372, 1.2, "$accent" }, { 214, 352, 1, "$tomato" }, { 866, 352, 1, "$tomato" }, { 950, 372, 1.2, "$accent" }, { 1040, 322, 1.1, "$tomato" } } do put(lantern(table.unpack(l))) end
  -- Who came early has a seat, above the heads of a party of twenty.
  local lift = 180
  local rows = {
    { 726 - lift, 0.92, { "customer13", "customer4", "customer20", "customer17", "customer6", "customer22" }, { "customer23", "customer2", "customer15", "customer8", "customer19", "customer25" } },
    { 812 - lift, 1.08, { "customer1", "customer11", "customer16", "customer14" }, { "customer24", "customer3", "customer10", "customer9" } },
  }
  for i, row in ipairs(rows) do
    local y, scale, left, right = table.unpack(row)
    for j, name in ipairs(left) do put(onlooker(name, 34 + (j - 1) * 60 * scale + (i - 1) * 12, y + (j % 2) * 8, scale)) end
    for j, name in ipairs(right) do put(onlooker(name, 1046 - (j - 1) * 60 * scale - (i - 1) * 12, y + (j % 2) * 8, scale, true)) end
    local reach = i == 1 and 372 or 300
    for _, x in ipairs { -10, 1090 - reach } do
      put(drawn(6, ('<rect x="%g" y="%g" width="%g" height="56" rx="10" fill="%s"/>'):format(x, y - 30, reach, i == 1 and "#a8584c" or "$tomato")))
      put(('<path d="M%g %g h%g" stroke="$glow" stroke-width="6" stroke-dasharray="2 26" stroke-linecap="round" opacity="0.9"/>'):format(x + 24, y - 2, reach - 44))
    end
  end
  -- The ground and the stage.
  put '<path d="M0 620 H1080 V1920 H0 Z" fill="#8d6f7c"/><path d="M0 620 H1080 V670 Q540 620 0 670 Z" fill="#5f4a62" opacity="0.4"/>'
  put(drawn(8, '<path d="M-60 1040 V1130 Q160 1420 540 1420 Q920 1420 1140 1130 V1040 Z" fill="$woodShade"/><ellipse cx="540" cy="1060" rx="620" ry="262" fill="#d9a268"/>'))
  put '<g fill="none" stroke="#b97d48" stroke-width="5"><path d="M-40 980 H1120 M-70 1030 H1150 M-70 1084 H1150 M-60 1142 H1140 M-30 1204 H1110 M40 1264 H1040 M60 924 H1020 M120 868 H960"/></g>'
  put(glow(540, 1070, 600, "#fff0b8", 0.55))
  -- The judges: points, stars, and whoever licks the plates.
  put(at(0, -lift,
    glow(540, 730, 250, "#ffe2a0", 0.65) ..
    onlooker("customer5", 412, 808, 1.3) .. onlooker("customer12", 668, 808, 1.3, true) .. onlooker("customer7", 536, 826, 1.24) ..
    drawn(7, '<path d="M312 778 H768 L792 876 H288 Z" fill="$tomato"/><path d="M300 762 H780 L786 790 H294 Z" fill="$white"/><path d="M294 790 q20.5 24 41.0 0 q20.5 24 41.0 0 q20.5 24 41.0 0 q20.5 24 41.0 0 q20.5 24 41.0 0 q20.5 24 41.0 0 q20.5 24 41.0 0 q20.5 24 41.0 0 q20.5 24 41.0 0 q20.5 24 41.0 0 q20.5 24 41.0 0 q20.5 24 41.0 0" fill="$white" stroke-width="4"/>') ..
    word("评  委", 540, 858, 40, "#fff0b8") ..
    at(326, 740, drawn(6, '<path d="M0 10 V50" stroke-width="12"/><rect x="-38" y="-44" width="76" height="58" rx="14" fill="$white"/>') .. word("99", 0, 0, 42, "$tomato"), 1, -8) ..
    at(754, 740, drawn(6, '<path d="M0 10 V50" stroke-width="12"/><rect x="-40" y="-44" width="80" height="58" rx="14" fill="$white"/><path d="M0 -38 l7 15 16 2 -12 11 3 16 -14 -8 -14 8 3 -16 -12 -11 16 -2 Z" fill="$rank5" stroke-width="4"/>'), 1, 8) ..
    at(546, 766, drawn(5, '<ellipse rx="36" ry="11" fill="$white"/><ellipse rx="20" ry="5" fill="$paper" stroke-width="3"/>'))))
  return field(table.concat(out), "#3c4a70")
end

-- 地窖: jars that are full again by the morning. ----------------------------------------------------------------------
local function jar(x, y, colour, label)
  return at(x, y, drawn(5, ('<path d="M-30 0 Q-36 -56 -20 -66 H20 Q36 -56 30 0 Z" fill="%s"/><path d="M-24 -66 H24 L20 -84 Q0 -96 -20 -84 Z" fill="#c96b4b"/><path d="M-26 -68 H26" stroke="$glow" stroke-width="6"/><rect x="-17" y="-46" width="34" height="28" rx="4" fill="#fff3d6" stroke-width="3.5"/>'):format(colour))
    .. ('<text y="-24" font-family="Noto Sans CJK SC" font-weight="900" font-size="%d" text-anchor="middle" fill="$tomatoShade">%s</text>'):format(#label > 3 and 15 or 22, label))
end
local function barrel(x, y, scale)
  return at(x, y, drawn(6, '<path d="M-62 0 Q-86 -72 -62 -144 H62 Q86 -72 62 0 Q0 18 -62 0 Z" fill="#b97a4a"/><path d="M-26 4 Q-34 -72 -26 -144 M26 4 Q34 -72 26 -144" fill="none" stroke="#8d5a38" stroke-width="4"/><path d="M-70 -30 Q0 -12 70 -30 M-70 -112 Q0 -96 70 -112" fill="none" stroke-width="17"/><path d="M-70 -30 Q0 -12 70 -30 M-70 -112 Q0 -96 70 -112" fill="none" stroke="#a39a92" stroke-width="7"/><ellipse cx="0" cy="-144" rx="62" ry="17" fill="#d9a268"/>'), scale)
end
local function cellar()
  local out = { shaded({ "#4a3b46", "#7a5a52", "#8f6a58" }, '<rect width="1080" height="900" fill="%s"/>') }
  local function put(text) out[#out + 1] = text end
  local roll = dice(4)
  for row = 0, 13 do -- stones of the vault
    for column = -1, 7 do
      if roll(0, 1) < 0.42 then put(('<rect x="%g" y="%g" width="118" height="50" rx="14" fill="%s" opacity="0.5"/>'):format(column * 142 + row % 2 * 70, row * 62, roll(0, 1) < 0.5 and "#96715f" or "#664c4c")) end
    end
  end
  put(drawn(9, '<path d="M-20 -300 H1100 V420 Q1040 96 540 96 Q40 96 -20 420 Z" fill="#5a4650"/>', "#3a2a30"))
  put(glow(540, 360, 520, "#ffc766", 0.5))
  -- Steps that lead up to the kitchen, where it is light.
  put(drawn(8, '<path d="M418 700 V380 Q418 262 540 262 Q662 262 662 380 V700 Z" fill="#ffe2a0"/><path d="M460 268 V330 M500 250 V300 M548 250 V344 M604 262 V310" fill="none" stroke-width="5"/><path d="M460 330 q-14 10 -12 22 q12 10 24 0 q2 -12 -12 -22 Z" fill="$stone" stroke-width="5"/><circle cx="500" cy="322" r="22" fill="#a35a3c" stroke-width="5"/><path d="M536 344 H560 L556 392 H540 Z" fill="$woodLight" stroke-width="5"/><circle cx="604" cy="336" r="27" fill="$stone" stroke-width="5"/><path d="M440 700 V654 H470 V612 H498 V572 H526 V534 H662 V700 Z" fill="#c9a58c"/><path d="M440 654 H662 M470 612 H662 M498 572 H662" fill="none" stroke-width="5"/>', "#4a342e"))
  -- Shelves.
  local labels = { "辣", "甜", "酸", "别动", "梅", "酱", "椒", "蜜" }
  local colours = { "#d98a5a", "#8fb0a0", "#c9a24a", "#b5708a", "#7f9a6a", "#a5724a" }
  for side = 0, 1 do
    for row = 0, 2 do
      local y, x = 440 + row * 122, side == 0 and 30 or 716
      for i = 0, 3 do put(jar(x + 46 + i * 80, y, colours[(i * 2 + row + side) % 6 + 1], labels[(i + row * 3 + side * 5) % 8 + 1])) end
      put(drawn(6, ('<path d="M%g %g h334 v18 h-334 Z" fill="#a8683c"/>'):format(x, y)))
    end
  end
  -- Garlic, chillies and a lamp hang from the vault.
  for _, x in ipairs { 250, 830 } do
    put(drawn(5, ('<path d="M%g 130 V200" fill="none"/>'):format(x)))
    for i = 0, 4 do put(at(x + (i % 2 * 2 - 1) * 13, 206 + i * 19, drawn(5, x == 250 and '<path d="M0 -16 Q-18 -4 -15 10 Q0 20 15 10 Q18 -4 0 -16 Z" fill="#fff3e2"/>' or '<path d="M-9 -14 Q14 -10 6 26 Q-12 10 -9 -14 Z" fill="$tomato"/>'))) end
  end
  put(drawn(5, '<path d="M540 96 V170" fill="none"/>') .. lantern(540, 178, 1.5, "$accent"))
  put(shaded({ "#a37a60", "#6f5048" }, '<path d="M0 770 Q540 730 1080 770 V1920 H0 Z" fill="%s"/>'))
  for _ = 1, 34 do put(('<ellipse cx="%.0f" cy="%.0f" rx="%.0f" ry="13" fill="#6f5048" opacity="0.35"/>'):format(roll(0, 1080), roll(800, 1330), roll(30, 66))) end
  put(glow(540, 1010, 560, "#ffd08a", 0.5))
  put(barrel(84, 876, 0.95) .. barrel(196, 858, 0.75) .. barrel(1000, 876, 0.95))
  put(at(868, 868, drawn(6, '<path d="M-70 0 V-62 H70 V0 Z" fill="#b97a4a"/><path d="M-74 -56 Q-74 -96 0 -96 Q74 -96 74 -56 Z" fill="#d49a63"/><path d="M-40 0 V-88 M40 0 V-88" fill="none" stroke="$glow" stroke-width="9"/><rect x="-13" y="-66" width="26" height="28" rx="5" fill="$glow"/>'), 0.95) .. '<g transform="translate(806 640) scale(0.76)"><part name="cat"/></g>')
  return field(table.concat(out), "#5a4650")
end

-- Farther in: three niches, each with its lamp, and a cat that knows the way. What waits there covers what lies between 500 and 1210.
local function hall()
  local roll = dice(11)
  local out = { shaded({ "#2f2a3c", "#4a3c4c", "#5c4849" }, '<rect width="1080" height="1920" fill="%s"/>') }
  local function put(text) out[#out + 1] = text end
  for row = 0, 21 do
    for column = -1, 7 do
      if roll(0, 1) < 0.4 then put(('<rect x="%g" y="%g" width="120" height="50" rx="14" fill="%s" opacity="0.45"/>'):format(column * 142 + row % 2 * 70, row * 62, roll(0, 1) < 0.5 and "#6d5660" or "#3c3242")) end
    end
  end
  -- Beams, and what is hung up to dry.
  put(drawn(8, '<path d="M-20 176 H1100 V226 H-20 Z" fill="#7a4f38"/><path d="M-20 194 H1100" fill="none" stroke="#98663f" stroke-width="6"/>', "#2c1f26"))
  for i = 0, 8 do
    local x = 52 + i * 122
    local what = i % 3
    put(drawn(5, ('<path d="M%g 226 V262" fill="none"/>'):format(x), "#2c1f26"))
    if what == 0 then put(at(x, 268, drawn(5, '<path d="M-20 0 Q-30 60 0 92 Q30 60 20 0 Z" fill="#b5604a"/><path d="M-22 22 Q0 32 22 22 M-21 48 Q0 58 21 48" fill="none" stroke="#8a4438" stroke-width="4"/>')))
    elseif what == 1 then for k = 0, 3 do put(at(x + (k % 2 * 2 - 1) * 12, 276 + k * 18, drawn(5, '<path d="M0 -16 Q-18 -4 -15 10 Q0 20 15 10 Q18 -4 0 -16 Z" fill="#e8d8c8"/>'))) end
    else for k = 0, 3 do put(at(x + (k % 2 * 2 - 1) * 10, 274 + k * 18, drawn(5, '<path d="M-9 -14 Q14 -10 6 26 Q-12 10 -9 -14 Z" fill="$tomato"/>'))) end end
  end
  -- The niches.
  for i = 0, 2 do
    local x = 190 + i * 350
    put(drawn(9, ('<path d="M%g 1260 V600 Q%g 420 %g 420 Q%g 420 %g 600 V1260 Z" fill="#3a2c36"/>'):format(x - 168, x - 168, x, x + 168, x + 168), "#2c1f26"))
    put(glow(x, 500, 260, "#ffb95a", 0.6))
    put(drawn(7, ('<path d="M%g 600 Q%g 420 %g 420 Q%g 420 %g 600" fill="none" stroke-width="34"/><path d="M%g 600 Q%g 420 %g 420 Q%g 420 %g 600" fill="none" stroke="#8d6f66" stroke-width="22"/>')
      :format(x - 172, x - 172, x, x + 172, x + 172, x - 172, x - 172, x, x + 172, x + 172), "#2c1f26"))
    put(lantern(x, 438, 0.92, i == 1 and "$accent" or "$tomato"))
  end
  put(shaded({ "#6f5048", "#4c3a40" }, '<path d="M0 1200 Q540 1176 1080 1200 V1920 H0 Z" fill="%s"/>'))
  for _ = 1, 20 do put(('<ellipse cx="%.0f" cy="%.0f" rx="%.0f" ry="11" fill="#3a2c36" opacity="0.35"/>'):format(roll(0, 1080), roll(1230, 1350), roll(30, 66))) end
  put(barrel(40, 1318, 0.62) .. barrel(1046, 1318, 0.62))
  return ('<svg xmlns="http://www.w3.org/2000/svg" width="1080" height="1920">%s</svg>'):format(table.concat(out))
end

local top, high = 850, 480
made.battle_cloth = ('<svg xmlns="http://www.w3.org/2000/svg" width="%g" height="%g" viewBox="0 %g 1080 %g" data-scale="%g">%s</svg>')
  :format(1080 / grown, high / grown, top, high, grown, cloth() .. served())
made.battle_windmill, made.ArenaBattleMap, made.DungeonBattleMap, made.cellar_hall = windmills(), arena(), cellar(), hall()
return made
