-- 星婆's stall at the corner, at night: its awning, herself, calm and cheering, and the turntable on which the prizes go round.
local spirit = dofile(content .. "/art/parts/spirit.lua")
local brush = spirit.brush -- whose shapes are numbered
local solid, line, fill, spot, disc, at = brush.flat, brush.line, brush.fill, brush.spot, brush.disc, brush.at

local shapes = dofile(content .. "/art/parts/shapes.lua")
local star = shapes.star
local function svg(width, height, inside) return shapes.svg(width, height, nil, inside) end
local violet, violetShade, violetLight = "#6a5090", "#4d3a70", "#9a82c4"
local function little_star(x, y, scale, c) return at(x, y, ('<path d="%s" fill="%s" stroke="$ink" stroke-width="%g" stroke-linejoin="round"/>'):format(star, c or "$glow", 5 / scale), scale) end

-- The street behind her ---------------------------------------------------------------------------------------------

local function house(x, wide, y, c, lights)
  local out = { fill(("M%d %d L%d %d L%d %d V1240 H%d Z"):format(x, y, x + wide // 2, y - 74, x + wide, y, x), c) }
  for _, w in ipairs(lights) do out[#out + 1] = ('<rect x="%d" y="%d" width="36" height="46" rx="8" fill="#f3c46a"/>'):format(x + w[1], y + w[2]) end
  return table.concat(out)
end
local stars = {}
for i, p in ipairs { { 60, 60 }, { 170, 130 }, { 300, 40 }, { 420, 110 }, { 560, 36 }, { 700, 96 }, { 840, 50 }, { 960, 130 }, { 1030, 40 }, { 250, 170 }, { 640, 150 } } do stars[i] = spot(p[1], p[2], i % 3 + 2, "glowLight", 0.9) end
local street = '<linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#26324e"/><stop offset="0.5" stop-color="#4b4a78"/><stop offset="1" stop-color="#7a5a80"/></linearGradient><rect width="1080" height="1920" fill="url(#sky)"/>' .. table.concat(stars)
  .. house(-60, 240, 300, "#37406a", {}) .. house(150, 200, 250, "#3d4470", { { 40, 40 }, { 120, 40 } }) .. house(760, 210, 260, "#3d4470", { { 50, 50 } }) .. house(930, 240, 310, "#37406a", {})

-- Inside: a back wall with her jars, in the light of two lamps.
local function jar(x, y, c, high)
  return solid(("M%d %d v%d q0 -14 14 -14 h40 q14 0 14 14 v%d Z"):format(x, y, -high, high), "#cfdfe4", fill(("M%d %d h90 v%d h-90 Z"):format(x - 6, y - high + 26, high), c), 6) .. solid(("M%d %d h52 v-18 h-52 Z"):format(x + 8, y - high - 12), "woodLight", nil, 6)
end
local inside = fill("M60 180 H1020 V1000 H60 Z", "#54406f") .. '<radialGradient id="lamp" gradientUnits="userSpaceOnUse" cx="540" cy="560" r="560"><stop offset="0" stop-color="#ffcf70" stop-opacity="0.75"/><stop offset="1" stop-color="#ffcf70" stop-opacity="0"/></radialGradient>'
  .. solid("M60 560 H270 V582 H60 Z M810 560 H1020 V582 H810 Z", "wood", nil, 6)
  .. jar(104, 556, "tomato", 66) .. jar(186, 556, "glow", 50) .. jar(830, 556, "leaf", 52) .. jar(912, 556, "berry", 70)
  .. '<rect x="60" y="180" width="960" height="800" fill="url(#lamp)"/>'

local posts = solid("M40 180 H92 V1100 H40 Z M988 180 H1040 V1100 H988 Z", "wood", fill("M72 180 H92 V1100 H72 Z M1020 180 H1040 V1100 H1020 Z", "woodShade"), 8)

-- The cloth hangs in scallops; the sky's lamps before it.
local awning = {}
for i = 0, 8 do
  local x = i * 126 - 27
  awning[#awning + 1] = solid(("M%d 210 H%d L%d 320 a63 40 0 0 1 -126 0 Z"):format(x + (4 - i) * 4, x + 126 + (3 - i) * 4, x + 126), i % 2 == 0 and violet or "#fdf1d6", fill(("M%d 296 h140 v90 h-140 Z"):format(x - 8), "shadow", 0.16), 8)
  if i % 2 == 0 then awning[#awning + 1] = little_star(x + 63, 318, 0.72) end
end
awning = table.concat(awning) .. solid("M-10 190 H1090 V222 H-10 Z", "woodLight", nil, 8)

local lights = 0
local function halo(x, y, size)
  lights = lights + 1
  return ('<radialGradient id="h%d"><stop offset="0" stop-color="#ffd778" stop-opacity="0.7"/><stop offset="1" stop-color="#ffd778" stop-opacity="0"/></radialGradient><circle cx="%g" cy="%g" r="%g" fill="url(#h%d)"/>'):format(lights, x, y, size, lights)
end
local function lantern(x, y, scale) return halo(x, y + 50 * scale, 170 * scale) .. ('<part name="festive" paper="#f0a93a" transform="translate(%g %g) scale(%g)"/>'):format(x - 40 * scale, y, scale) end

-- The table with its cloth, and the turntable on it -------------------------------------------------------------------

local cx, cy = 540, 1130
local table_top = fill("M-40 1060 H1120 V1920 H-40 Z", violetShade) .. solid("M-60 1130 C-60 800 1140 800 1140 1130 V1960 H-60 Z", violet, fill("M-60 1400 Q540 1740 1140 1400 V1960 H-60 Z", violetShade, 0.75) .. line("M-60 1380 Q540 1720 1140 1380", "glow", 10), 8)
for _, p in ipairs { { 70, 1560, 0.8 }, { 1010, 1560, 0.8 } } do table_top = table_top .. at(p[1], p[2], ('<path d="%s" fill="%s"/>'):format(star, violetLight), p[3], 12) end

local rx, ry, places = 504, 352, 10
local wedges = {}
for i = 0, places - 1 do
  local function at(turn) local a = math.rad(turn * 360 / places - 90) return ("%.0f %.0f"):format(cx + rx * math.cos(a), cy + ry * math.sin(a)) end
  wedges[#wedges + 1] = ('<path d="M%d %d L%s A%d %d 0 0 1 %s Z" fill="%s"/>'):format(cx, cy, at(i - 0.5), rx, ry, at(i + 0.5), i % 2 == 0 and "#f6dfae" or "#e9bf82")
end
local function ellipse(x, y, a, b, c, width, more) return ('<ellipse cx="%g" cy="%g" rx="%g" ry="%g" fill="%s" stroke="$ink" stroke-width="%g" %s/>'):format(x, y, a, b, c, width or 8, more or "") end
local pins = {}
for i = 0, places - 1 do
  local a = math.rad((i + 0.5) * 360 / places - 90)
  pins[#pins + 1] = ('<circle cx="%.0f" cy="%.0f" r="11" fill="$glow" stroke="$ink" stroke-width="5"/>'):format(cx + (rx - 4) * math.cos(a), cy + (ry - 4) * math.sin(a))
end
local turntable = ('<ellipse cx="%d" cy="%d" rx="%d" ry="%d" fill="$shadow" opacity="0.4"/>'):format(cx, cy + 54, rx + 22, ry + 10) .. ellipse(cx, cy + 34, rx + 14, ry + 10, "$woodShade") .. ellipse(cx, cy, rx + 14, ry + 10, "$wood") .. table.concat(wedges) .. ellipse(cx, cy, rx, ry, "none", 6)
  .. ('<ellipse cx="%d" cy="%d" rx="%d" ry="%d" fill="none" stroke="#fff6d8" stroke-width="7" opacity="0.7"/>'):format(cx, cy, rx - 16, ry - 14) .. table.concat(pins)
  -- In the middle, the cat; somebody has to turn with it.
  .. ellipse(cx, cy + 64, 158, 92, "$tomatoShade") .. ellipse(cx, cy + 46, 158, 92, "$tomato") .. ('<ellipse cx="%d" cy="%d" rx="128" ry="70" fill="none" stroke="$glow" stroke-width="6" stroke-dasharray="3 15" stroke-linecap="round"/>'):format(cx, cy + 46)
  .. ('<part name="cat" transform="translate(%d %d) scale(1.12)"/>'):format(cx - 94, cy - 148)

-- 星婆 ---------------------------------------------------------------------------------------------------------------

local hair, hat = "#b9b0c4", violet
local function host(cheers)
  local function hand(x, y) return disc(x, y, 27, "skin", nil, 8) end
  local lock = solid("M132 230 C92 330 92 430 116 520 Q148 540 176 516 L196 380 Z M428 230 C468 330 468 430 444 520 Q412 540 384 516 L364 380 Z", hair, line("M132 300 Q116 400 136 500 M428 300 Q444 400 424 500", "#8d84a0", 6))
  local robe = solid("M212 372 C130 410 84 520 76 660 H484 C476 520 430 410 348 372 Z", hat, fill("M330 360 Q430 480 420 680 H500 V360 Z", violetShade, 0.7) .. at(190, 560, ('<path d="%s" fill="$glow"/>'):format(star), 0.7, -12) .. at(372, 588, ('<path d="%s" fill="$glow"/>'):format(star), 0.55, 14)) .. solid("M214 372 Q280 420 346 372 Q372 396 352 420 Q280 462 208 420 Q188 396 214 372 Z", "glow", nil, 8)
    .. disc(280, 452, 26, "#8fc4e0", spot(272, 444, 8, "#ffffff"), 7)
  local crown = solid("M130 304 C112 170 190 120 280 120 C370 120 448 170 430 304 C410 280 402 256 396 232 C350 236 310 216 280 190 C250 216 210 236 164 232 C158 256 150 280 130 304 Z", hair, line("M280 190 V140 M206 214 Q214 170 246 144 M354 214 Q346 170 314 144", "#8d84a0", 6))
  local cap = solid("M150 160 C196 70 216 -2 166 -78 C152 -104 176 -118 196 -104 C296 -58 388 44 410 160 Z", hat, fill("M300 -40 Q430 60 400 200 H440 V-40 Z", violetShade, 0.7) .. fill("M130 104 Q280 150 430 104 V150 Q280 196 130 150 Z", "glow")) .. solid("M42 196 C110 126 206 132 280 132 C354 132 450 126 518 196 C526 220 490 222 462 214 C350 180 210 180 98 214 C70 222 34 220 42 196 Z", hat, fill("M30 196 Q280 150 530 196 V236 H30 Z", violetShade, 0.5)) .. little_star(280, 72, 1.05) .. little_star(176, -92, 0.66)
  local lines = line("M196 352 q-8 10 -4 20 M364 352 q8 10 4 20 M178 268 l-14 -6 M382 268 l14 -6", "#c98a68", 5)
  local rings = little_star(132, 346, 0.46) .. little_star(428, 346, 0.46)
  local arms = cheers and (solid("M196 412 C120 420 60 372 24 290 L92 250 C120 320 170 352 226 372 Z", hat, fill("M20 300 L100 250 L110 270 L34 320 Z", "glow")) .. hand(46, 244) .. solid("M364 412 C440 420 500 372 536 290 L468 250 C440 320 390 352 334 372 Z", hat, fill("M540 300 L460 250 L450 270 L526 320 Z", "glow")) .. hand(514, 244))
    or (hand(20, 556) .. solid("M190 410 C110 424 44 470 10 524 L66 588 C120 556 180 536 226 506 Z", hat, fill("M4 524 L30 498 L92 570 L66 596 Z", "glow")) .. hand(540, 556) .. solid("M370 410 C450 424 516 470 550 524 L494 588 C440 556 380 536 334 506 Z", hat, fill("M556 524 L530 498 L468 570 L494 596 Z", "glow")))
  return svg(660, 800, '<g transform="translate(50 134)">' .. lock .. robe .. (cheers and "" or arms) .. spirit.face(cheers and "merry" or "wink", cheers and "grin" or "smile", 0.6) .. lines .. crown .. cap .. rings .. (cheers and arms or "") .. "</g>")
end

-- Prizes ---------------------------------------------------------------------------------------------------------------

local dish = ellipse(94, 104, 84, 74, "#d9cdbb", 7) .. ellipse(94, 94, 84, 74, "$white", 7) .. '<ellipse cx="94" cy="94" rx="60" ry="51" fill="#f3ead6"/>'
-- The dish that was drawn.
local dish_won = ellipse(94, 104, 84, 74, "$rank5", 7) .. ellipse(94, 94, 84, 74, "$glow", 7) .. '<ellipse cx="94" cy="94" rx="60" ry="51" fill="$glowLight"/>'
-- Her star stops over it.
local rays = {}
for i = 0, 15 do
  local a, wide, far = i * math.pi / 8, 0.1, i % 2 == 0 and 190 or 150
  rays[#rays + 1] = ("M200 200 L%.0f %.0f L%.0f %.0f Z"):format(200 + far * math.cos(a - wide), 200 + far * math.sin(a - wide), 200 + far * math.cos(a + wide), 200 + far * math.sin(a + wide))
end
local burst = '<radialGradient id="b"><stop offset="0.3" stop-color="#fff0b8" stop-opacity="0.95"/><stop offset="1" stop-color="#ffd778" stop-opacity="0"/></radialGradient><circle cx="200" cy="200" r="196" fill="url(#b)"/>' .. ('<path d="%s" fill="#fffdf6" opacity="0.75"/>'):format(table.concat(rays, " "))
local pointer = svg(110, 110, at(55, 58, ('<path d="%s" fill="$glow" stroke="$ink" stroke-width="5" stroke-linejoin="round"/><circle cx="-8" cy="-2" r="3.4" fill="$ink"/><circle cx="8" cy="-2" r="3.4" fill="$ink"/><path d="M-5 6 Q0 11 5 6" fill="none" stroke="$ink" stroke-width="3" stroke-linecap="round"/>'):format(star), 1.55))

return {
  stall = svg(1080, 1920, street .. inside .. posts),
  -- Before her: the table hides her from the waist down, the awning her hat's tip.
  stall_table = svg(1080, 1170, '<g transform="translate(0 -750)">' .. table_top .. turntable .. "</g>"),
  stall_awning = svg(1080, 480, '<g transform="translate(0 -84)">' .. lantern(166, 350, 1.2) .. lantern(914, 350, 1.2) .. awning .. "</g>"),
  star_host = host(false), star_host_cheers = host(true),
  dish = svg(188, 188, dish), dish_won = svg(188, 188, dish_won), dish_burst = svg(400, 400, burst), dish_star = pointer,
}
