-- Draws the places along the river out of few pieces. A place says in a few words what hour it is, what lies far away,
-- what the way is made of, what stands beside it and what is in the air: art/parts/places.lua has them all.
--
-- A strip is 1200 units long and meets itself at its ends. People walk along it with their feet at 365; they are 180
-- high. Pieces stand on their foot at 0, 0. All are drawn in full daylight: the hour and the distance colour them, and
-- what shines by itself is written `!glow`.
local iso = dofile(content .. "/art/parts/iso.lua")
local palette = dofile(content .. "/palette.lua")
local mix = iso.mix
local scenery = { length = 1200, feet = 365 }

-- sky: above and at the horizon · air: what is far away turns into it · tint: lies on everything, and how strongly
local hours = {
  morning = { sky = { "#a9d6df", "#fff0cd" }, air = "#f2e8cc", tint = { "#ffdf9a", 0.07 }, sun = { 250, 120, "#fff6d8" } },
  noon = { sky = { "#7cc4dc", "#dff2e4" }, air = "#cfe8e2", tint = { "#fff6d0", 0.03 }, sun = { 930, 70, "#fffbe6" } },
  dusk = { sky = { "#6a6aa6", "#ffc08a" }, air = "#c99aa6", tint = { "#7d5f9e", 0.15 }, sun = { 690, 206, "#ffe3a8" }, lit = true },
  late = { sky = { "#3f4a70", "#a99aa8" }, air = "#8c8aa2", tint = { "#4b5480", 0.42 }, sun = { 980, 90, "#e9e4e4", moon = true } }, -- and nobody has lit anything
  night = { sky = { "#232f57", "#6a78ad" }, air = "#54669c", tint = { "#2a3a7a", 0.48 }, sun = { 880, 90, "#fff3cf", moon = true }, lit = true },
}

-- Colours ---------------------------------------------------------------------------------------------------------

-- Lays the hour, and the air between us and the piece, over its colours.
-- `by_lamp`: it stands in the light of lanterns and keeps more of its own colours.
local function seen(drawn, hour, far, by_lamp)
  local tint = hour.tint[2] * (by_lamp and hour.lit and 0.5 or 1)
  local function through(colour)
    return mix(mix(colour, hour.tint[1], tint), hour.air, far or 0)
  end
  drawn = drawn:gsub("%$pane", hour.lit and "!glow" or "#a9cdd0")
  drawn = drawn:gsub("([\"'>;])%$(%a%w*)", function(before, name) return before .. through(palette[name] or error("there is no colour " .. name, 0)) end)
  drawn = drawn:gsub("([\"'>;])(#%x%x%x%x%x%x)%f[%X]", function(before, hex) return before .. "~" .. through(hex):sub(2) end):gsub("~(%x%x%x%x%x%x)", "#%1")
  return (drawn:gsub("!(%a+)", function(name) return mix(palette[name], hour.air, (far or 0) * 0.5) end))
end

-- Strokes ---------------------------------------------------------------------------------------------------------

local function shape(d, colour, more) return ('<path d="%s" fill="%s" %s/>'):format(d, colour, more or "") end
local function plain(d, colour, opacity) return ('<path d="%s" fill="%s" stroke="none" opacity="%g"/>'):format(d, colour, opacity or 1) end
local function line(d, width, colour, opacity) return ('<path d="%s" fill="none" stroke-width="%g" stroke="%s" opacity="%g"/>'):format(d, width or 3, colour or "$ink", opacity or 1) end
local function disc(x, y, rx, ry, colour, opacity) return ('<ellipse cx="%g" cy="%g" rx="%g" ry="%g" fill="%s" stroke="none" opacity="%g"/>'):format(x, y, rx, ry or rx, colour, opacity or 1) end
local function at(x, y, inside, scale, mirrored) return ('<g transform="translate(%.1f %.1f) scale(%g %g)">%s</g>'):format(x, y, (mirrored and -1 or 1) * (scale or 1), scale or 1, inside) end
local function pool(half) return scenery.lit and disc(0, 34, half, half * 0.3, "url(#lamp)") .. disc(0, 34, half * 0.6, half * 0.18, "url(#lamp)") or "" end
local function shadow(half) return disc(10, 2, half, half * 0.13 + 5, "$shadow", 0.18) end

local dice = dofile(content .. "/art/parts/shapes.lua").dice

-- An outline that comes round again after the strip's length.
local function wave(y, ...)
  local parts = { ... }
  return function(x)
    local at = y
    for _, p in ipairs(parts) do at = at - p[1] * math.sin(2 * math.pi * (p[2] * x / scenery.length + (p[3] or 0))) end
    return at
  end
end
local function along(edge, from, to, step)
  local points = {}
  for x = from, to, step or 20 do points[#points + 1] = ("%.0f %.1f"):format(x, edge(x)) end
  return "M" .. table.concat(points, " L")
end

-- Pieces ----------------------------------------------------------------------------------------------------------

local pieces = {}
local snowy = false

-- A cap of snow along an edge from the left to the right.
local function snow(d) return snowy and shape(d, "#fbfcfa", 'stroke-width="4"') or "" end

function pieces.tree(o)
  local leaf, shade = o.leaf or "$leaf", o.shade or "$leafShade"
  return shadow(62) .. shape("M-11 2 Q-6 -40 -8 -96 H9 Q8 -40 14 2 Q0 8 -11 2 Z", "$woodShade")
    .. ('<g fill="%s"><path d="M-74 -120 C-92 -160 -56 -190 -34 -184 C-26 -226 38 -226 44 -184 C74 -188 98 -152 76 -120 C70 -92 36 -88 20 -98 C4 -84 -20 -86 -32 -98 C-52 -86 -76 -98 -74 -120 Z"/></g>'):format(shade)
    .. plain("M-68 -128 C-80 -158 -52 -182 -31 -176 C-24 -216 32 -216 37 -178 C58 -184 76 -160 64 -142 C44 -150 36 -132 20 -134 C6 -118 -12 -124 -20 -134 C-34 -120 -60 -112 -68 -128 Z", leaf)
    .. plain("M-54 -156 Q-46 -170 -32 -166 M-16 -190 Q0 -208 20 -196 Q4 -198 -16 -190 Z", "#ffffff", 0.25)
    .. snow("M-66 -150 C-64 -180 -44 -188 -34 -184 C-26 -226 38 -226 44 -184 C66 -186 80 -168 78 -150 Q60 -164 50 -154 Q36 -178 16 -166 Q-4 -178 -18 -160 Q-40 -170 -66 -150 Z")
end

function pieces.pine(o)
  local c, out = o.leaf or "#6f9a7c", { shadow(50), shape("M-8 2 V-40 H8 V2 Q0 6 -8 2 Z", "$woodShade") }
  for i, r in ipairs { { -22, 56, 70 }, { -72, 45, 62 }, { -116, 34, 62 } } do
    local y, half, high = r[1], r[2], r[3]
    out[#out + 1] = shape(("M0 %g Q%g %g %g %g Q%g %g 0 %g Q%g %g %g %g Q%g %g 0 %g Z"):format(y - high, -half * 0.4, y - high * 0.4, -half, y, -half * 0.5, y + 10, y + 3, half * 0.5, y + 10, half, y, half * 0.4, y - high * 0.4, y - high), c)
      .. plain(("M4 %g Q%g %g %g %g Q%g %g 8 %g Z"):format(y - high + 10, half * 0.4, y - high * 0.4, half - 6, y, half * 0.5, y + 6, y), "$nightShade", 0.18)
      .. snow(("M0 %g Q%g %g %g %g Q%g %g %g %g Q%g %g %g %g Q%g %g %g %g Q%g %g 0 %g Z"):format(y - high, -half * 0.36, y - high * 0.44, -half * 0.8, y - 12, -half * 0.5, y - 4, -half * 0.36, y - 16, -half * 0.1, y, half * 0.1, y - 18, half * 0.4, y - 2, half * 0.66, y - 16, half * 0.3, y - high * 0.5, y - high))
  end
  return table.concat(out)
end

function pieces.willow(o)
  local leaf = o.leaf or "#9dbb62"
  local out = { shadow(70), shape("M-12 2 Q-2 -60 -16 -120 L6 -126 Q10 -60 16 2 Q2 8 -12 2 Z", "$woodShade"),
    shape("M-96 -40 C-110 -110 -76 -190 -6 -192 C72 -194 106 -120 94 -36 Q84 -20 74 -40 Q64 -12 52 -44 Q40 -30 32 -66 Q14 -84 -6 -70 Q-24 -86 -36 -58 Q-44 -24 -58 -50 Q-70 -14 -80 -42 Q-90 -24 -96 -40 Z", leaf) }
  for i = -4, 4 do out[#out + 1] = line(("M%g -176 Q%g -130 %g %g"):format(i * 9, i * 20, i * 19, -62 + math.abs(i) * 4), 3, "$leafShade", 0.75) end
  return table.concat(out)
end

function pieces.bush(o)
  local c = o.leaf or "$leaf"
  local flowers = ""
  if o.flowers then for i, p in ipairs { { -30, -20 }, { -8, -38 }, { 16, -24 }, { 34, -12 }, { -16, -12 } } do flowers = flowers .. disc(p[1], p[2], 5, 5, o.flowers) .. disc(p[1], p[2], 2, 2, "$glowLight") end end
  return disc(6, 1, 54, 8, "$shadow", 0.16) .. shape("M-50 0 C-60 -26 -40 -38 -28 -32 C-22 -56 16 -56 20 -32 C38 -40 58 -22 48 0 Z", c) .. plain("M-44 -8 C-48 -26 -34 -32 -24 -24 C-18 -46 10 -46 12 -28 Q-10 -34 -20 -14 Q-34 -20 -44 -8 Z", "#ffffff", 0.2) .. flowers
    .. snow("M-46 -18 C-46 -34 -36 -36 -28 -32 C-22 -56 16 -56 20 -32 C34 -38 46 -28 46 -18 Q34 -26 24 -18 Q8 -34 -8 -22 Q-28 -30 -46 -18 Z")
end

-- Stalks that move together: reeds, wheat, rice.
function pieces.stalks(o)
  local out, wide, high = {}, o.wide or 90, o.high or 60
  local roll = dice(o.seed or 7)
  for i = 0, math.floor(wide / 11) do
    local x, h, lean = -wide / 2 + i * 11 + roll(-3, 3), high * roll(0.8, 1.1), roll(6, 16)
    out[#out + 1] = line(("M%.0f 2 Q%.0f %.0f %.0f %.0f"):format(x, x, -h * 0.6, x + lean, -h), 5, o.stalk or "$leafShade")
      .. (o.ear and ('<ellipse cx="%.0f" cy="%.0f" rx="5" ry="13" transform="rotate(%.0f %.0f %.0f)" fill="%s" stroke-width="3"/>'):format(x + lean, -h, lean * 2, x + lean, -h, o.ear) or "")
  end
  return table.concat(out)
end

function pieces.lamp(o) -- a lantern on a post
  return pool(150) .. shadow(16) .. shape("M-5 2 V-150 H5 V2 Z", "$woodShade") .. line("M0 -146 Q34 -156 34 -132", 7) .. line("M0 -146 Q34 -156 34 -132", 2.5, "$woodLight") .. at(34, -130, pieces.lantern(o))
end
function pieces.lantern(o)
  return (scenery.lit and disc(0, 24, 74, 74, "url(#lamp)") or "") .. line("M0 -4 V6", 3)
    .. ('<ellipse cx="0" cy="26" rx="24" ry="21" fill="%s"/>'):format(scenery.lit and (o.light or "!tomato") or "$tomato") .. plain("M-14 12 Q-18 26 -10 38 Q-2 26 -14 12 Z", "#ffffff", 0.35)
    .. line("M-7 6 Q-12 26 -7 46 M7 6 Q12 26 7 46", 2.5, "$ink", 0.5) .. line("M-9 4 H9 M-9 48 H9", 6) .. line("M0 50 V64", 4, "$glow")
end

function pieces.floor_lantern() -- of paper, put down beside the way
  return disc(0, -10, 120, 44, "url(#lamp)") .. shape("M-20 0 L-24 -44 H24 L20 0 Z", "!glow") .. line("M-8 -44 L-7 0 M8 -44 L7 0 M-23 -24 H23", 3) .. line("M-26 -46 H26 M-22 0 H22", 7) .. line("M-10 -48 Q0 -66 10 -48", 4)
end

-- Across the way, over everybody's heads. `drop`: how far it sags.
function pieces.string(o)
  local wide, drop, out = o.wide or 300, o.drop or 40, {}
  out[1] = line(("M0 0 Q%g %g %g 0"):format(wide / 2, drop * 2, wide), 3.5)
  local count = o.count or 4
  for i = 1, count do
    local p = i / (count + 1)
    local y = 4 * drop * p * (1 - p)
    out[#out + 1] = o.flags and shape(("M%.0f %.0f h30 l-15 30 Z"):format(p * wide - 15, y), ({ "$tomato", "$glow", "$leaf", "$sea", "$white" })[i % 5 + 1], 'stroke-width="4"') or at(p * wide, y + 4, pieces.lantern(o), i % 2 == 0 and 0.8 or 1)
  end
  return table.concat(out)
end

local function window(x, y, wide, high, flowers)
  return (scenery.lit and disc(x, y + high / 2, wide * 1.5, high * 1.3, "url(#lamp)") or "")
    .. shape(("M%g %g H%g V%g H%g Z"):format(x - wide / 2, y, x + wide / 2, y + high, x - wide / 2), "$pane", 'stroke-width="4"')
    .. line(("M%g %g V%g M%g %g H%g"):format(x, y, y + high, x - wide / 2, y + high * 0.45, x + wide / 2), 3)
    .. (flowers and shape(("M%g %g h%g l-5 10 h%g Z"):format(x - wide / 2 - 6, y + high, wide + 12, -wide - 2), "$woodLight", 'stroke-width="4"') .. disc(x - 10, y + high - 3, 6, 6, "$tomato") .. disc(x + 2, y + high - 5, 6, 6, "$leaf") .. disc(x + 13, y + high - 3, 6, 6, "$berry") or "")
    .. snow(("M%g %g q%g -10 %g 0 q-4 7 %g 3 q%g 6 %g -3 Z"):format(x - wide / 2 - 4, y + high, wide / 2 + 4, wide + 8, -wide / 2, -wide / 4, -wide / 2 - 8))
end

-- Two planks across a door, a cobweb, and a lantern that nobody has lit.
local function boarded(x, high)
  return shape(("M%g -66 l72 -14 l2 12 l-72 14 Z M%g -36 l72 10 l-2 12 l-72 -10 Z"):format(x - 37, x - 35), "$woodLight", 'stroke-width="4"') .. disc(x - 27, -61, 2.5, 2.5, "$ink") .. disc(x + 27, -71, 2.5, 2.5, "$ink") .. disc(x - 26, -28, 2.5, 2.5, "$ink") .. disc(x + 27, -21, 2.5, 2.5, "$ink")
    .. at(x - 46, -high + 12, pieces.lantern {}, 0.75) .. line(("M%g %g q14 -6 26 -22 M%g %g q6 -2 8 -14 M%g %g q12 10 24 12"):format(x + 34, -high + 40, x + 36, -high + 24, x + 32, -high + 14), 2, "#ffffff", 0.7)
end

-- A house seen from its street. wide, high: the walls · roof: its colour, roof_high · floors · door: where, or false
-- curtain: before the door · chimney: "cold" without smoke · lanterns: beside the door · shut: for a long time
function pieces.house(o)
  local half, high, up = (o.wide or 170) / 2, o.high or 110, o.roof_high or 74
  local wall, roof = o.wall or "$plaster", o.roof or "$tomatoShade"
  local out = { o.door and at(o.door, 0, pool(130)) or "", shadow(half + 16) }
  local function add(drawn) out[#out + 1] = drawn end
  if o.chimney then
    local x = half * 0.45
    if o.chimney ~= "cold" then add(line(("M%g %g q-14 -16 2 -30 q16 -14 2 -30 q-12 -14 4 -26"):format(x + 12, -high - up - 26), 10, "#ffffff", 0.55)) end
    add(shape(("M%g %g V%g H%g V%g Z"):format(x, -high - up * 0.3, -high - up - 22, x + 26, -high - up * 0.3), "$brick") .. snow(("M%g %g q17 -14 34 0 q-4 8 -34 0 Z"):format(x - 4, -high - up - 20)))
  end
  add(shape(("M%g 0 V%g H%g V0 Z"):format(-half, -high, half), wall))
  add(plain(("M%g 0 V%g H%g V0 Z"):format(half * 0.62, -high, half), "$shadow", 0.1) .. plain(("M%g %g H%g V%g H%g Z"):format(-half, -high, half, -high + 18, -half), "$shadow", 0.2))
  add(shape(("M%g 0 V-18 H%g V0 Z"):format(-half, half), "$stone"))
  add(line(("M%g -18 V%g M%g -18 V%g"):format(-half + 9, -high, half - 9, -high), 7, "$wood"))
  for floor = 1, o.floors or 1 do
    local y = -high + 30 + (floor - 1) * 84
    if floor > 1 then add(shape(("M%g %g H%g V%g H%g Z"):format(-half - 8, y - 30, half + 8, y - 18, -half - 8), "$wood")) end
    local ground = floor == (o.floors or 1)
    local step = half * 2 / (o.windows or 3)
    for i = 1, o.windows or 3 do
      local x = -half + step * (i - 0.5)
      if not (ground and o.door and math.abs(x - o.door) < 40) then add(window(x, y, math.min(34, step - 18), 40, o.flowers)) end
    end
  end
  if o.door then
    add(shape(("M%g -8 V-78 Q%g -96 %g -78 V-8 Z"):format(o.door - 24, o.door, o.door + 24), scenery.lit and "!glow" or "$woodShade"))
    if o.curtain then add(shape(("M%g -82 H%g V-44 Q%g -36 %g -44 Q%g -36 %g -44 Q%g -36 %g -44 Z"):format(o.door - 28, o.door + 28, o.door + 19, o.door + 10, o.door, o.door - 10, o.door - 19, o.door - 28), o.curtain) .. line(("M%g -80 V-44 M%g -80 V-44"):format(o.door - 10, o.door + 10), 2.5)) end
    add(shape(("M%g -8 H%g V2 H%g Z"):format(o.door - 32, o.door + 32, o.door - 32), "$stone"))
  end
  if o.shut then add(boarded(o.door, high)) end
  -- The eaves turn up a little, as everywhere along the river.
  add(shape(("M%g %g Q%g %g %g %g H%g Q%g %g %g %g Q%g %g %g %g H%g Q%g %g %g %g Z"):format(-half - 30, -high - 8, -half, -high - 14, -half + 26, -high - up, half - 26, half, -high - 14, half + 30, -high - 8, half + 20, -high + 12, half + 6, -high + 10, -half - 6, -half - 20, -high + 12, -half - 30, -high - 8), roof))
  local rows = {}
  for i = -3, 3 do rows[#rows + 1] = ("M%g %g Q%g %g %g %g"):format(i * (half - 30) / 3.6, -high - up + 6, i * (half - 10) / 3.4, -high - up * 0.45, i * (half + 14) / 3.6, -high + 4) end
  add(line(table.concat(rows, " "), 3, "$ink", 0.35) .. plain(("M%g %g Q%g %g %g %g L%g %g Q%g %g %g %g Z"):format(-half - 16, -high - 8, -half + 6, -high - 16, -half + 30, -high - up + 6, -half + 52, -high - up + 6, -half + 34, -high - 16, -half + 14, -high - 2), "#ffffff", 0.2))
  add(line(("M%g %g H%g"):format(-half + 22, -high - up, half - 22), 11) .. line(("M%g %g H%g"):format(-half + 22, -high - up, half - 22), 3.5, "$woodLight"))
  add(snow(("M%g %g Q%g %g %g %g Q0 %g %g %g Q%g %g %g %g Q%g %g %g %g Q%g %g %g %g Q%g %g %g %g Q0 %g %g %g Q%g %g %g %g Q%g %g %g %g Z"):format(-half - 30, -high - 12, -half, -high - 20, -half + 20, -high - up - 6, -high - up - 22, half - 20, -high - up - 6, half, -high - 20, half + 30, -high - 12,
    half + 16, -high + 4, half * 0.8, -high - 20, half * 0.62, -high + 2, half * 0.42, -high - 22, half * 0.2, -high - 6, -half * 0.1, -high - 26, -high - 4, -half * 0.4, -high - 20, -half * 0.6, -high + 4, -half * 0.78, -high - 18, -half, -high, -half - 30, -high - 12)))
  if o.lanterns then
    local y = (o.floors or 1) > 1 and -88 or -high + 12
    add(at(o.door - 46, y, pieces.lantern(o), 0.75) .. at(o.door + 46, y, pieces.lantern(o), 0.75))
  end
  return table.concat(out)
end

-- Its sails turn to `turn`.
function pieces.mill(o)
  local sails = {}
  for i = 0, 3 do
    sails[i + 1] = ('<g transform="rotate(%g)">'):format((o.turn or 20) + i * 90) .. shape("M-4 0 V-128 H4 V0 Z", "$wood", 'stroke-width="4"')
      .. shape("M4 -30 H34 V-126 H4 Z", o.sail or "$white", 'stroke-width="4"') .. line("M19 -30 V-126 M4 -54 H34 M4 -78 H34 M4 -102 H34", 2.5, "$ink", 0.6) .. "</g>"
  end
  return shadow(70) .. shape("M-58 0 L-38 -170 Q0 -182 38 -170 L58 0 Q0 12 -58 0 Z", o.wall or "$plaster") .. plain("M22 -172 L38 -170 L56 0 Q44 5 30 6 Z", "$shadow", 0.12)
    .. shape("M-58 0 L-53 -40 Q0 -28 53 -40 L58 0 Q0 12 -58 0 Z", "$stone") .. line("M-30 -34 V-14 M4 -31 V-12 M34 -34 V-10 M-54 -14 Q0 -4 54 -14", 3, "$ink", 0.5)
    .. shape("M-50 -166 Q-34 -236 0 -240 Q34 -236 50 -166 Q0 -184 -50 -166 Z", o.roof or "$tomatoShade") .. line("M-18 -178 Q-16 -214 -2 -232 M18 -178 Q18 -214 6 -232", 3, "$ink", 0.35)
    .. shape("M-17 2 V-48 Q0 -70 17 -48 V2 Z", "$woodShade") .. window(0, -118, 26, 30) .. at(0, -176, table.concat(sails) .. '<circle r="10" fill="$glow"/>', o.sails or 1)
end

-- A stall; `goods`: buns, pot, fruit.
local goods = {
  buns = '<g transform="translate(0 -10) scale(0.9)"><path d="M-44 -98 q-8 -12 2 -24 q8 -10 0 -20 M-4 -102 q-8 -12 2 -24 q8 -10 0 -18" fill="none" stroke="#ffffff" stroke-width="6" opacity="0.7"/><g stroke-width="4"><g fill="$white"><path d="M-62 -86 C-62 -106 -48 -106 -44 -112 C-40 -106 -26 -106 -26 -86 Z"/><path d="M-20 -86 C-20 -106 -6 -106 -2 -112 C2 -106 16 -106 16 -86 Z"/><path d="M-42 -88 C-42 -110 -27 -110 -23 -117 C-19 -110 -4 -110 -4 -88 Z"/></g><path d="M-30 -104 L-23 -112 L-16 -104 M-50 -101 L-44 -108 M4 -101 L-2 -108" fill="none" stroke-width="3"/><path d="M-68 -90 H22 V-72 H-68 Z" fill="$woodLight"/><path d="M-68 -81 H22" fill="none" stroke-width="3"/><path d="M34 -74 V-96 H64 V-74 Z" fill="$tomato"/><path d="M30 -96 H68 L62 -106 H36 Z" fill="$glow"/></g></g>',
  pot = '<path d="M-34 -110 H34 L28 -76 H-28 Z" fill="$stone"/><path d="M-42 -112 H42" stroke-width="9"/><path d="M-14 -122 q-10 -12 0 -24 q8 -10 0 -20 M14 -122 q-10 -12 0 -24 q8 -10 0 -20" fill="none" stroke="#ffffff" stroke-width="7" opacity="0.8"/>',
  fruit = '<g stroke-width="4"><g fill="$tomato"><circle cx="-46" cy="-86" r="12"/><circle cx="-20" cy="-86" r="12"/></g><g fill="$glow"><circle cx="8" cy="-86" r="12"/><circle cx="34" cy="-86" r="12"/></g><g fill="$leaf"><circle cx="-33" cy="-104" r="12"/><circle cx="-6" cy="-104" r="12"/><circle cx="21" cy="-104" r="12"/></g></g>',
}
function pieces.stall(o)
  local half, out = (o.wide or 150) / 2, {}
  out[1] = pool(half * 1.7) .. shadow(half + 16) .. line(("M%g -160 V-50 M%g -160 V-50"):format(-half + 10, half - 10), 13) .. line(("M%g -160 V-50 M%g -160 V-50"):format(-half + 10, half - 10), 5, "$woodLight")
  if scenery.lit then out[2] = plain(("M%g -160 H%g V-70 H%g Z"):format(-half + 10, half - 10, -half + 10), "!glow", 0.55) .. disc(0, -110, half * 1.6, 90, "url(#lamp)") end
  out[#out + 1] = goods[o.goods or "buns"] .. shape(("M%g -62 H%g V0 H%g Z"):format(-half, half, -half), "$wood") .. line(("M%g -32 H%g"):format(-half + 12, half - 12), 4, "$woodShade") .. shape(("M%g -76 H%g V-56 H%g Z"):format(-half - 8, half + 8, -half - 8), "$woodLight")
  local count = math.floor(half / 13)
  for i = 0, count - 1 do
    local a, b = -half - 14 + (half * 2 + 28) * i / count, -half - 14 + (half * 2 + 28) * (i + 1) / count
    out[#out + 1] = shape(("M%.1f -206 H%.1f V-158 Q%.1f -138 %.1f -158 Z"):format(a + (half - a) * 0.04, b, (a + b) / 2, a), i % 2 == 0 and (o.colour or "$tomato") or "$white", 'stroke-width="4"')
  end
  return table.concat(out)
end

function pieces.gate(o) -- at the end of a street, with what is cooked behind it shining through
  return pool(150) .. (scenery.lit and plain("M-66 0 V-104 H66 V0 Z", "!glow") or plain("M-66 0 V-104 H66 V0 Z", "$woodShade")) .. (scenery.lit and disc(0, -40, 110, 90, "url(#lamp)") or "")
    .. shape("M-66 -104 H-22 Q-28 -44 -62 -22 L-66 0 Z M66 -104 H22 Q28 -44 62 -22 L66 0 Z", o.colour or "$tomato") .. line("M-50 -100 Q-50 -60 -62 -34 M50 -100 Q50 -60 62 -34", 3, "$ink", 0.4)
    .. shape("M-82 0 V-112 H-62 V0 Z M62 0 V-112 H82 V0 Z", "$tomatoShade") .. shape("M-90 4 V-16 H-54 V4 Z M54 4 V-16 H90 V4 Z", "$stone") .. shape("M-94 -108 H94 V-92 H-94 Z", "$woodLight")
    .. shape("M-116 -112 Q-92 -116 -74 -146 H74 Q92 -116 116 -112 Q112 -102 102 -104 H-102 Q-112 -102 -116 -112 Z", o.roof or "$sea") .. line("M-44 -142 L-54 -110 M-16 -144 L-20 -110 M16 -144 L20 -110 M44 -142 L54 -110", 3, "$ink", 0.35) .. line("M-78 -146 H78", 11) .. line("M-78 -146 H78", 3.5, "$woodLight")
    .. shape("M-34 -122 H34 V-84 H-34 Z", "$glow") .. line("M-14 -110 H14 M-14 -98 H14", 5) .. at(-88, -92, pieces.lantern(o), 0.7) .. at(88, -92, pieces.lantern(o), 0.7)
end

function pieces.bridge(o) -- over the river, far enough away to fit
  local half = (o.wide or 300) / 2
  return shape(("M%g 6 Q0 -110 %g 6 H%g Q0 -52 %g 6 Z"):format(-half, half, half - 46, -half + 46), o.colour or "$stone") .. line(("M%g -20 Q0 -136 %g -20"):format(-half + 8, half - 8), 10) .. line(("M%g -20 Q0 -136 %g -20"):format(-half + 8, half - 8), 4, "$tomato")
    .. line("M-86 -62 V-42 M-44 -78 V-56 M0 -84 V-60 M44 -78 V-56 M86 -62 V-42", 6)
end

function pieces.waterfall() -- out of a rock, into the river
  return shape("M-160 10 L-150 -58 L-122 -80 L-118 -136 L-86 -158 L-72 -208 L-34 -222 H38 L76 -204 L90 -156 L118 -132 L126 -76 L152 -52 L160 10 Z", "$stone")
    .. plain("M38 -222 L76 -204 L90 -156 L118 -132 L126 -76 L152 -52 L160 10 H104 L98 -44 L76 -70 L72 -130 L52 -150 Z", "$shadow", 0.15) .. plain("M-122 -80 L-92 -88 L-84 -48 L-104 10 H-160 L-150 -58 Z M-72 -208 L-52 -200 L-58 -150 L-86 -158 Z", "#ffffff", 0.16)
    .. line("M-92 -88 L-84 -48 L-94 -20 M-58 -150 L-62 -116 M76 -70 L98 -44 L94 -14 M72 -130 L88 -112", 4, "$ink", 0.45)
    .. shape("M-34 -222 Q0 -236 38 -222 Q30 -120 50 12 H-48 Q-28 -120 -34 -222 Z", "#bfe3ea") .. line("M-14 -206 Q-8 -120 -20 -20 M8 -210 Q10 -130 12 -40 M26 -190 Q24 -110 34 -14", 5, "#ffffff", 0.9) .. '<g fill="#ffffff" stroke="none" opacity="0.9"><circle cx="-40" cy="6" r="16"/><circle cx="-14" cy="12" r="20"/><circle cx="18" cy="10" r="20"/><circle cx="44" cy="6" r="15"/></g>'
    .. shape("M-82 -200 Q-78 -230 -34 -232 V-210 q-8 12 -16 0 q-8 16 -16 2 q-8 14 -16 8 Z M38 -232 Q80 -228 86 -194 q-10 10 -16 -6 q-8 14 -16 -4 q-8 12 -16 -6 Z M-130 -130 Q-118 -156 -84 -164 q4 12 -6 20 q-6 16 -16 4 q-10 18 -24 10 Z", "$leaf", 'stroke-width="4"')
end

function pieces.boat(o)
  return disc(0, 6, 74, 7, "#ffffff", 0.4) .. shape("M-72 -20 Q-50 -12 0 -12 Q50 -12 72 -22 Q60 8 34 8 H-38 Q-60 6 -72 -20 Z", o.colour or "$wood") .. shape("M-30 -12 V-38 Q0 -58 32 -38 V-12 Z", "$woodLight") .. line("M-14 -14 V-46 M2 -14 V-50 M18 -14 V-46", 3, "$ink", 0.5)
end

function pieces.sign(o) -- which way, on two boards
  return shadow(18) .. shape("M-6 2 V-128 H6 V2 Z", "$woodShade") .. shape("M-44 -122 H34 L52 -106 L34 -90 H-44 Z", "$leaf") .. shape("M44 -82 H-34 L-52 -66 L-34 -50 H44 Z", "$woodLight") .. line("M-26 -106 H20 M-20 -66 H26", 5, "$white", 0.9) .. snow("M-46 -120 Q0 -136 38 -120 Q20 -112 0 -118 Q-20 -110 -46 -120 Z")
end

function pieces.fence(o)
  local wide, out = o.wide or 160, {}
  out[1] = line(("M%g -40 H%g M%g -20 H%g"):format(-wide / 2, wide / 2, -wide / 2, wide / 2), 12) .. line(("M%g -40 H%g M%g -20 H%g"):format(-wide / 2, wide / 2, -wide / 2, wide / 2), 5, "$woodLight")
  for x = -wide / 2 + 10, wide / 2 - 4, 38 do out[#out + 1] = shape(("M%g 4 V-50 L%g -60 L%g -50 V4 Z"):format(x - 7, x, x + 7), "$woodLight", 'stroke-width="4"') end
  return table.concat(out) .. (snowy and line(("M%g -47 H%g"):format(-wide / 2 + 3, wide / 2 - 3), 8, "#fbfcfa") or "")
end

-- Flowers close by, in a row that the edge of the picture cuts off.
function pieces.flowers(o)
  local out, roll = {}, dice(o.seed or 4)
  for i = 0, 6 do
    local x, high = -60 + i * 20, roll(34, 70)
    out[#out + 1] = line(("M%.0f 4 Q%.0f %.0f %.0f %.0f"):format(x, x - 4, -high / 2, x + 4, -high), 5, "$leafShade") .. line(("M%.0f %.0f q14 -16 24 -10"):format(x, -high * 0.3), 7, "$leaf")
    for petal = 0, 4 do out[#out + 1] = ('<circle cx="%.1f" cy="%.1f" r="6.5" fill="%s" stroke-width="3"/>'):format(x + 4 + 8 * math.cos(petal * 1.257), -high + 8 * math.sin(petal * 1.257), (o.colours or { "$white", "$tomato", "$glow" })[i % 3 + 1]) end
    out[#out + 1] = disc(x + 4, -high, 5.5, 5.5, i % 3 == 2 and "$wood" or "$glow")
  end
  return table.concat(out)
end

function pieces.log() -- to be jumped over
  return disc(6, 2, 62, 9, "$shadow", 0.2) .. shape("M-52 0 Q-62 -14 -52 -30 H48 Q60 -14 48 0 Z", "$wood") .. line("M-34 -20 H6 M-20 -10 H30", 3, "$woodShade") .. '<ellipse cx="48" cy="-15" rx="11" ry="15" fill="$woodLight"/><ellipse cx="48" cy="-15" rx="4" ry="6" fill="none" stroke-width="3"/>'
    .. shape("M-40 -30 Q-42 -46 -36 -46 H-28 Q-24 -40 -26 -30 Z", "$white", 'stroke-width="4"') .. shape("M-50 -44 Q-46 -64 -32 -64 Q-18 -62 -14 -44 Q-32 -36 -50 -44 Z", "$tomato", 'stroke-width="4"') .. disc(-36, -54, 4, 3, "$white") .. disc(-24, -50, 3, 3, "$white")
end
function pieces.basket(o)
  return shadow(40) .. shape("M-40 -34 H40 L30 0 H-30 Z", "$woodLight") .. line("M-34 -20 H34 M-18 -32 L-14 -2 M0 -32 V-2 M18 -32 L14 -2", 3, "$woodShade") .. line("M-34 -34 Q0 -92 34 -34", 8) .. line("M-34 -34 Q0 -92 34 -34", 3, "$woodLight")
    .. '<part name="chestnut" transform="translate(-36 -60) scale(0.36)"/><part name="chestnut" transform="translate(-12 -66) scale(0.36) rotate(10)"/><part name="chestnut" transform="translate(8 -58) scale(0.34)"/>'
end

function pieces.sacks() return shadow(46) .. shape("M-44 0 C-56 -30 -44 -48 -30 -52 L-36 -62 H-12 L-18 -52 C-2 -46 4 -24 -2 0 Z", "#f3e6c8") .. shape("M2 2 C-8 -26 2 -42 14 -46 L8 -56 H32 L26 -46 C42 -40 48 -20 40 2 Z", "#f8efd8") .. line("M-34 -52 H-14 M10 -46 H30", 5, "$tomato") end
function pieces.barrel(o) return shadow(28) .. shape("M-24 0 Q-32 -30 -24 -58 H24 Q32 -30 24 0 Z", o.colour or "$wood") .. line("M-28 -16 Q0 -10 28 -16 M-28 -44 Q0 -38 28 -44", 5, "$stoneShade") .. snow("M-26 -58 Q0 -76 26 -58 Q10 -50 0 -56 Q-12 -50 -26 -58 Z") end
function pieces.stone(o) return shape("M-30 2 C-36 -18 -16 -30 2 -26 C24 -28 36 -10 30 2 Z", o.colour or "$stone") .. plain("M-22 -10 Q-12 -22 4 -20 Q-8 -16 -12 -6 Z", "#ffffff", 0.35) .. snow("M-28 -10 C-22 -26 -8 -30 2 -26 C16 -28 28 -20 30 -8 Q14 -16 2 -10 Q-12 -16 -28 -10 Z") end
function pieces.snowman() return shadow(34) .. '<g fill="#fbfcfa"><circle cy="-26" r="32"/><circle cy="-76" r="24"/></g>' .. shape("M-20 -60 Q0 -48 20 -60 L22 -52 Q0 -40 -22 -52 Z", "$tomato") .. disc(-7, -80, 3.5, 3.5, "$ink") .. disc(9, -80, 3.5, 3.5, "$ink") .. shape("M2 -74 L24 -70 L2 -67 Z", "$accentLight", 'stroke-width="3"') .. shape("M-24 -92 H24 L18 -100 H14 L12 -120 H-12 L-14 -100 H-18 Z", "$stoneShade") end
function pieces.scarecrow() return shadow(30) .. line("M0 2 V-120 M-52 -92 H52", 12) .. line("M0 2 V-120 M-52 -92 H52", 5, "$woodLight") .. shape("M-46 -102 H46 L44 -80 L24 -78 L28 -30 H-28 L-24 -78 L-44 -80 Z", "$sea") .. '<circle cy="-124" r="22" fill="$glowLight"/>' .. line("M-9 -126 v1 M9 -126 v1", 6) .. line("M-8 -114 Q0 -110 8 -114", 3.5) .. shape("M-40 -136 Q0 -148 40 -136 L18 -144 Q0 -178 -18 -144 Z", "$glow") end
function pieces.tent(o)
  local c, out = o.colour or "$tomato", { shadow(124) }
  for i = 0, 5 do out[#out + 1] = shape(("M0 -208 Q%.0f -150 %.0f -104 H%.0f Q%.0f -150 0 -208 Z"):format((-124 + i * 41) * 0.35, -124 + i * 41, -83 + i * 41, (-83 + i * 41) * 0.35), i % 2 == 0 and c or "$white", 'stroke-width="4"') end
  out[#out + 1] = shape("M-112 0 V-104 H112 V0 Z", "$white") .. plain("M-112 0 V-104 H-72 V0 Z M-32 0 V-104 H8 V0 Z M48 0 V-104 H88 V0 Z", c) .. line("M-112 0 V-104 H112 V0 Z", 5) .. shape("M-34 0 Q-24 -60 0 -84 Q24 -60 34 0 Z", scenery.lit and "!glow" or "$chestnutShade") .. line("M0 -208 V-240", 5) .. shape("M0 -240 L34 -230 L0 -218 Z", "$glow", 'stroke-width="4"')
  return table.concat(out)
end
-- What one finds on walks.
function pieces.hive() -- a house for bees, with one of them out
  local out = { shadow(34), line("M-24 2 V-16 M24 2 V-16", 8), shape("M-36 -60 H36 V-12 H-36 Z", "$glow"), line("M-36 -36 H36", 4, "$wood"), shape("M-44 -62 H44 L34 -80 H-34 Z", "$tomato"), shape("M-14 -24 H14 V-16 H-14 Z", "$chestnutShade", 'stroke-width="3"') }
  for _, bee in ipairs { { 52, -84 }, { -54, -50 } } do out[#out + 1] = at(bee[1], bee[2], disc(-2, -9, 7, 6, "#ffffff", 0.9) .. '<ellipse rx="9" ry="7" fill="$glow" stroke-width="3"/>' .. line("M-1 -6 V6 M4 -5 V5", 3)) end
  return table.concat(out)
end
function pieces.cabbages(o)
  local out = {}
  for i = 0, (o.count or 4) - 1 do
    out[#out + 1] = at(i * 44 - (o.count or 4) * 22 + 22, 0, disc(4, 2, 24, 6, "$shadow", 0.18) .. shape("M-24 -4 C-30 -28 -10 -38 0 -30 C10 -38 30 -28 24 -4 Q0 8 -24 -4 Z", "$leaf", 'stroke-width="4"') .. shape("M-14 -6 C-16 -26 14 -28 14 -6 Q0 2 -14 -6 Z", "#dbe8a6", 'stroke-width="3"') .. disc(10, -20, 3, 3, "#ffffff", 0.9))
  end
  return table.concat(out)
end
function pieces.lighthouse()
  return shadow(64) .. shape("M-52 0 L-36 -216 H36 L52 0 Z", "$white") .. plain("M-49 -40 L-45 -94 H45 L49 -40 Z M-41 -146 L-38 -196 H38 L41 -146 Z", "$tomato") .. line("M-52 0 L-36 -216 H36 L52 0 Z", 5) .. shape("M-14 0 V-34 Q0 -50 14 -34 V0 Z", "$woodShade") .. shape("M-46 -216 H46 V-228 H-46 Z", "$stoneShade")
    .. shape("M-24 -228 H24 V-268 H-24 Z", "!glow") .. line("M0 -228 V-268", 4) .. shape("M-34 -266 Q0 -310 34 -266 Z", "$tomato") .. line("M0 -288 V-304", 5)
end
function pieces.crab()
  return disc(2, 2, 26, 5, "$shadow", 0.2) .. line("M-20 -8 l-14 8 M-18 -4 l-8 9 M20 -8 l14 8 M18 -4 l8 9", 5) .. shape("M-24 -12 Q0 -38 24 -12 Q0 4 -24 -12 Z", "$accentLight", 'stroke-width="4"') .. shape("M-26 -20 C-44 -22 -42 -42 -28 -40 L-32 -30 L-22 -34 Z M26 -20 C44 -22 42 -42 28 -40 L32 -30 L22 -34 Z", "$accentLight", 'stroke-width="4"') .. line("M-7 -24 v-8 M7 -24 v-8", 4) .. disc(-7, -34, 4, 4, "$ink") .. disc(7, -34, 4, 4, "$ink")
end
function pieces.hull(o) -- a boat on the dock, its paint half done
  return disc(0, 2, 104, 10, "$shadow", 0.18) .. line("M-58 2 L-40 -22 M58 2 L40 -22 M-40 2 L-54 -22 M40 2 L54 -22", 9, "$woodShade") .. shape("M-112 -78 Q0 -60 112 -84 Q92 -18 52 -16 H-56 Q-96 -20 -112 -78 Z", o.colour or "$sea") .. plain("M14 -69 Q70 -72 109 -81 Q92 -20 52 -18 H10 Z", "$woodLight") .. line("M-104 -58 Q0 -42 104 -62", 4, "$white", 0.9) .. line("M-112 -78 Q0 -60 112 -84", 8)
end
-- 橘猫 is where it is needed least, once in every place.
function pieces.full_cat() -- it has helped
  return disc(2, 2, 48, 8, "$shadow", 0.2) .. pieces.cat() .. '<g stroke="!ink" stroke-width="2.6">' .. '<ellipse cy="-13" rx="38" ry="18" fill="!chestnutLight"/>' .. disc(0, -11, 25, 13, "!paper")
    .. shape("M-26 5 C-30 -6 -10 -6 -10 5 Z M26 5 C30 -6 10 -6 10 5 Z", "!chestnutLight") .. line("M-2 -9 l3 3 M1 -9 l-3 3", 2.2, "!chestnut") .. "</g>"
end
-- What somebody put down beside the way for a moment: `dish` by its picture, or what is left of it.
local food = dofile(content .. "/art/icon/food.lua")
function pieces.treat(o)
  return shadow(34) .. line("M-22 -20 L-27 2 M22 -20 L27 2", 7, "$woodShade") .. shape("M-36 -28 H36 V-18 H-36 Z", "$woodLight", 'stroke-width="3.5"')
    .. (o.dish and at(-36, -92, ('<g stroke-width="6">%s</g>'):format(food[o.dish]), 0.45) or at(0, -28, shape("M-26 -18 H26 Q24 0 8 0 H-8 Q-24 0 -26 -18 Z", "$white", 'stroke-width="3.5"') .. line("M6 -16 L22 -38", 6) .. line("M6 -16 L22 -38", 2.5, "$woodLight")))
end
function pieces.cat(o) return '<part name="cat" transform="translate(-30 -66) scale(0.35)"/>' end

-- What lies far away ----------------------------------------------------------------------------------------------

local far = {}
function far.hills(o, from, to, down)
  local edge = wave(o.y or 230, { o.high or 22, o.count or 2, o.shift or 0 }, { (o.high or 22) * 0.4, (o.count or 2) * 2 + 1, (o.shift or 0) * 3 + 0.2 })
  local out = { shape(("%s V%g H%g Z"):format(along(edge, from, to), down, from), o.colour or "$leaf", ('stroke-width="4"')) }
  if o.rows then -- tea, or rice, in terraces
    for i = 1, o.rows do
      local function row(x) return edge(x) + i * 15 + 4 * math.sin(2 * math.pi * 3 * x / scenery.length + i) end
      out[#out + 1] = line(along(row, from, to), 6, o.row or "$leafShade", 0.75)
    end
  end
  return table.concat(out)
end
function far.peaks(o, from, to, down)
  local out, count = {}, o.count or 5
  local step = scenery.length / count
  for i = math.floor(from / step) - 1, math.ceil(to / step) + 1 do
    local roll = dice(i % count * 977 + (o.seed or 3))
    roll(0, 1)
    local x, high, half = (i + 0.5) * step + roll(-0.2, 0.2) * step, (o.high or 130) * roll(0.65, 1), step * roll(0.66, 0.84)
    local y = o.y or 260
    local function p(a, b) return ("%.0f %.0f"):format(x + half * a, y - high * b) end
    out[#out + 1] = { high, shape(("M%s L%s Q%s %s L%s Z"):format(p(-1, 0), p(-0.1, 0.95), p(0, 1.04), p(0.1, 0.95), p(1, 0)), o.colour or "#a9b4c4", 'stroke-width="4"')
      .. plain(("M%s L%s L%s L%s Z"):format(p(0.02, 0.98), p(1, 0), p(0.2, 0), p(0.12, 0.5)), "$nightShade", 0.13)
      .. (o.bare and "" or shape(("M%s L%s Q%s %s L%s L%s L%s L%s L%s Z"):format(p(-0.42, 0.6), p(-0.1, 0.95), p(0, 1.04), p(0.1, 0.95), p(0.42, 0.6), p(0.24, 0.68), p(0.1, 0.54), p(-0.06, 0.7), p(-0.2, 0.56)), "#fbfcfa", 'stroke-width="4"')) }
  end
  table.sort(out, function(a, b) return a[1] > b[1] end)
  for i, one in ipairs(out) do out[i] = one[2] end
  return table.concat(out) .. plain(("M%g %g H%g V%g H%g Z"):format(from, (o.y or 260) - 2, to, down, from), o.colour or "#a9b4c4")
end
function far.town(o, from, to, down)
  local out, count = {}, o.count or 8
  local step = scenery.length / count
  for i = math.floor(from / step) - 1, math.ceil(to / step) + 1 do
    local roll = dice(i % count * 1471 + (o.seed or 5))
    roll(0, 1)
    local wide = step * roll(0.9, 1.1)
    out[#out + 1] = at((i + 0.5) * step, (o.y or 262), pieces.house { wide = wide, high = roll(70, 130), roof_high = roll(36, 60), windows = 2, floors = 1, wall = ({ "$plaster", "$plasterShade", "$paperShade" })[i % 3 + 1], roof = ({ "$sea", "$brick", "$woodShade" })[(i * 2) % count % 3 + 1] }, o.scale or 1)
  end
  return table.concat(out)
end
function far.clouds(o, from, to, down) -- a sea of them
  local out = {}
  for i = math.floor(from / 60) - 1, math.ceil(to / 60) + 1 do
    local roll = dice(i % 20 * 611 + (o.seed or 9))
    roll(0, 1)
    out[#out + 1] = disc(i * 60, (o.y or 240) + roll(-8, 12), roll(46, 70), roll(26, 40), o.colour or "#ffffff")
  end
  return table.concat(out) .. plain(("M%g %g H%g V%g H%g Z"):format(from, (o.y or 240) + 10, to, down, from), o.colour or "#ffffff")
end

-- The way itself --------------------------------------------------------------------------------------------------

-- verge: behind the way · way · near: before it · texture
local grounds = {
  grass = { "#a5c168", "#efd7a4", "#8fb35a", tufts = "$leafShade" },
  wheat = { "#e6c465", "#f1dcae", "#a9bb5c", tufts = "$leafShade" },
  stone = { "#cdb592", "#dcc9a8", "#bfa583", slabs = true },
  snow = { "#eef2f3", "#d9e2e8", "#fafbf9", steps = true },
  wood = { "#b98a5c", "#d3a371", "#9c7049", planks = true },
  tea = { "#8db267", "#e3cc9c", "#76a055", tufts = "$leafShade" },
  sand = { "#e3cd9a", "#f3e3bd", "#d8bf8c" },
  cloud = { "#dccb78", "#f0e0b4", "#fdfdfb", tufts = "$glow" },
}

local function ground(kind, from, to, down)
  local g, out = grounds[kind], {}
  local verge, top, bottom = wave(276, { 4, 2, 0.1 }, { 2, 5 }), wave(320, { 5, 2, 0.4 }, { 2, 7 }), wave(424, { 6, 3, 0.2 }, { 2, 5, 0.3 })
  local function band(edge, colour) return shape(("%s V%g H%g Z"):format(along(edge, from, to), down, from), colour, 'stroke="none"') end
  out[1] = band(verge, g[1]) .. line(along(verge, from, to), 4, "$ink", 0.55) .. band(top, g[2]) .. line(along(top, from, to), 3, "$ink", 0.3)
  local roll = dice(31)
  if g.slabs then
    for row = 0, 3 do
      local y = 328 + row * 25
      out[#out + 1] = line(("M%g %g H%g"):format(from, y + 20, to), 3, "$woodShade", 0.35)
      for i = math.floor(from / 60), math.ceil(to / 60) do out[#out + 1] = line(("M%g %g l-6 20"):format(i * 60 + row % 2 * 30, y), 3, "$woodShade", 0.35) end
    end
  end
  if g.planks then for i = math.floor(from / 40), math.ceil(to / 40) do out[#out + 1] = line(("M%g 322 l-12 102"):format(i * 40), 3, "$ink", 0.3) end end
  local marks = {}
  for i = 1, 16 do marks[i] = { roll(0, scenery.length), roll(334, 408), roll(10, 26) } end
  for turn = -1, 1 do
    for i, m in ipairs(marks) do
      local x = m[1] + turn * scenery.length
      if x > from - 40 and x < to + 40 then
        out[#out + 1] = g.steps and disc(x, m[2], 9, 4, "#b4c4d0", 0.8) .. disc(x + 18, m[2] + 7, 9, 4, "#b4c4d0", 0.8) or not g.slabs and not g.planks and disc(x, m[2], m[3], m[3] * 0.26, "$wood", 0.16) or ""
      end
    end
  end
  out[#out + 1] = band(bottom, g[3]) .. line(along(bottom, from, to), 4, "$ink", 0.45)
  if g.tufts then
    for i = 1, 44 do
      local x, y = roll(0, scenery.length), i % 3 == 0 and roll(288, 306) or roll(440, math.max(520, down - 20))
      for turn = -1, 1 do
        local at_x = x + turn * scenery.length
        if at_x > from - 20 and at_x < to + 20 then out[#out + 1] = line(("M%.0f %.0f l-6 -12 M%.0f %.0f v-15 M%.0f %.0f l7 -11"):format(at_x, y, at_x + 3, y, at_x + 6, y), 3.5, g.tufts, 0.8) end
      end
    end
  end
  return table.concat(out)
end

-- The river flows through most places. kind: broad, brook, ice
local function river(kind, from, to)
  local y = kind == "brook" and 256 or 236
  local water = kind == "ice" and "#d3e4ec" or "#8fc0c6"
  local out = { plain(("M%g %g H%g V300 H%g Z"):format(from, y, to, from), water) .. line(("M%g %g H%g"):format(from, y, to), 3.5, "$ink", 0.45) }
  for i = math.floor(from / 75), math.ceil(to / 75) do
    local roll = dice(i % 16 * 331 + 17)
    roll(0, 1)
    local x, wide = i * 75 + roll(0, 30), roll(16, 44)
    out[#out + 1] = line(("M%.0f %.0f h%.0f"):format(x, y + roll(9, 34), wide), 4, "#ffffff", kind == "ice" and 0.9 or 0.6)
  end
  return table.concat(out)
end

-- What is in the air: over the place, before the people ------------------------------------------------------------

local air = {}
local function scattered(count, seed, from, to, top, down, draw)
  local roll, out = dice(seed), {}
  for i = 1, count do
    local x, y, size = roll(0, scenery.length), roll(0, 1), roll(0.6, 1.3)
    for turn = -1, 1 do
      local at_x = x + turn * scenery.length
      if at_x > from - 300 and at_x < to + 300 then out[#out + 1] = draw(at_x, top + (down - top) * y, size, i) end
    end
  end
  return table.concat(out)
end
function air.snow(from, to, top, down) return scattered(90, 77, from, to, top, down, function(x, y, s) return disc(x, y, 4.4 * s, 4.4 * s, "!white", 0.9) end) end
function air.petals(from, to, top, down) return scattered(30, 41, from, to, top, down, function(x, y, s, i) return ('<ellipse cx="%.0f" cy="%.0f" rx="7" ry="4" transform="rotate(%d %.0f %.0f)" fill="%s" stroke="none" opacity="0.9"/>'):format(x, y, i * 37, x, y, "#f7c1c8") end) end
function air.leaves(from, to, top, down) return scattered(24, 61, from, to, top, down, function(x, y, s, i) return ('<path d="M-9 0 Q0 -8 9 0 Q0 8 -9 0 Z" transform="translate(%.0f %.0f) rotate(%d) scale(%.1f)" fill="%s" stroke-width="2.5"/>'):format(x, y, i * 47, s, i % 2 == 0 and "#e2a23c" or "#cf7a3a") end) end
function air.sparks(from, to, top, down) return scattered(26, 19, from, to, top, down, function(x, y, s) return disc(x, y, 10 * s, 10 * s, "!glow", 0.25) .. disc(x, y, 3 * s, 3 * s, "!glowLight") end) end
function air.wind(from, to, top, down)
  return scattered(9, 23, from, to, top + 50, math.min(down, 250), function(x, y, s) return line(("M%.0f %.0f q50 -14 96 0 q26 8 22 -12 q-8 -14 -20 -2"):format(x - 60, y), 4, "#ffffff", 0.8) end)
end
local function far_mist(from, to) return scattered(26, 13, from, to, 170, 280, function(x, y, s) return disc(x, y, 210 * s, 30 * s, "url(#mist)") end) end
function air.mist(from, to, top, down)
  return scattered(9, 57, from, to, 290, math.max(500, down), function(x, y, s) return disc(x, y, 230 * s, 22 * s, "url(#mist)") end)
end

-- Putting a place together ----------------------------------------------------------------------------------------

-- Far things lie in the air already; what stands behind the way does a little.
local function stand(things, hour, from, to, distance)
  local out = {}
  for _, thing in ipairs(things or {}) do
    local draw = pieces[thing[1]] or error("there is no piece " .. thing[1], 0)
    local drawn = seen(at(0, 0, draw(thing), thing.scale, thing.mirrored), hour, thing.far or distance, distance <= 0.04)
    for turn = -1, 1 do
      local x = thing[2] + turn * scenery.length
      if x > from - 460 and x < to + 260 then out[#out + 1] = ('<g transform="translate(%g %g)">%s</g>'):format(x, thing[3], drawn) end
    end
  end
  return table.concat(out)
end

-- What the frame `view` (x, y, width, height) shows of a place, `scale` times as large.
function scenery.draw(place, view, scale, more)
  local hour = hours[place.hour]
  scenery.lit, snowy = hour.lit, place.ground == "snow"
  scale = scale or 1
  local from, to, top, down = view[1] - 20, view[1] + view[3] + 20, view[2], view[2] + view[4]
  local out = {}
  local function add(drawn, distance) out[#out + 1] = seen(drawn, hour, distance) end
  out[1] = ([[<defs><linearGradient id="sky" gradientUnits="userSpaceOnUse" x1="0" y1="%g" x2="0" y2="250"><stop offset="0" stop-color="%s"/><stop offset="1" stop-color="%s"/></linearGradient>
    <radialGradient id="lamp"><stop offset="0" stop-color="#ffe08a" stop-opacity="0.62"/><stop offset="0.45" stop-color="#ffd27a" stop-opacity="0.24"/><stop offset="1" stop-color="#ffd27a" stop-opacity="0"/></radialGradient>
    <radialGradient id="mist"><stop offset="0" stop-color="%s" stop-opacity="0.75"/><stop offset="1" stop-color="%s" stop-opacity="0"/></radialGradient></defs>]])
    :format(math.min(top, 40), hour.sky[1], hour.sky[2], mix(hour.air, "#ffffff", 0.4), mix(hour.air, "#ffffff", 0.4))
  out[2] = ('<rect x="%g" y="%g" width="%g" height="%g" fill="url(#sky)" stroke="none"/>'):format(from, top, to - from, view[4])
  if hour.sun.moon then out[3] = scattered(46, 5, from, to, top, 210, function(x, y, s) return disc(x, y, 2.4 * s, 2.4 * s, "#fff3cf", 0.8) end) end
  local sun = hour.sun
  for turn = -1, 1 do
    local x = sun[1] + turn * scenery.length
    if not place.sunless and x > from - 120 and x < to + 120 then out[#out + 1] = disc(x, sun[2], 88, 88, sun[3], 0.22) .. disc(x, sun[2], 62, 62, sun[3], 0.35) .. disc(x, sun[2], 40, 40, sun[3]) end
  end
  if not place.clear then
    out[#out + 1] = scattered(7, 3, from, to, top + 20, 150, function(x, y, s)
      return ('<g fill="%s" stroke="none" opacity="0.85" transform="translate(%.0f %.0f) scale(%.2f)"><path d="M-70 10 C-74 -12 -48 -20 -38 -12 C-30 -36 14 -38 20 -14 C38 -24 64 -10 62 10 Z"/></g>'):format(mix(hour.sky[2], "#ffffff", hour.lit and 0.2 or 0.7), x, y, s)
    end)
  end
  for i, layer in ipairs(place.far or {}) do add(far[layer[1]](layer, from, to, down), layer.far or (0.62 - 0.2 * i)) end
  if place.river then add(river(place.river, from, to), 0.08) end
  out[#out + 1] = stand(place.on_river, hour, from, to, 0.1)
  out[#out + 1] = seen(ground(place.ground, from, to, down), { tint = { hour.tint[1], hour.tint[2] * 1.25 }, air = hour.air, lit = hour.lit })
  if place.air == "mist" then out[#out + 1] = far_mist(from, to) end
  out[#out + 1] = stand(place.beside, hour, from, to, 0.04)
  if place.air == "mist" then out[#out + 1] = air.mist(from, to, top, down) end
  out[#out + 1] = stand(place.near, hour, from, to, 0)
  if place.air and place.air ~= "mist" then add(air[place.air](from, to, top, down)) end
  if place.sparks then add(air.sparks(from, to, top, 320)) end
  local drawn = ('<svg xmlns="http://www.w3.org/2000/svg" width="%g" height="%g" viewBox="%g %g %g %g" data-scale="%g"><g stroke="%s" stroke-width="5" stroke-linejoin="round" stroke-linecap="round">%s</g></svg>')
    :format(view[3] * scale, view[4] * scale, view[1], view[2], view[3], view[4], more or 1, mix(mix(palette.ink, hour.tint[1], hour.tint[2] * 0.5), hour.air, 0.05), table.concat(out))
  -- From nearer by, outlines grow less than what they surround.
  if scale == 1 then return drawn end
  return (drawn:gsub('stroke%-width="([%d.]+)"', function(width) return ('stroke-width="%g"'):format(width * 1.24 / scale) end))
end

-- A single piece in daylight, for maps and cards. `pen`: how wide its outline is there; `paper`: how much it fades.
function scenery.piece(name, o, x, y, scale, pen, paper)
  scenery.lit, snowy = o.lit, o.snowy
  local drawn = seen(pieces[name](o), { tint = { "#ffffff", 0 }, air = "#fff0d2", lit = o.lit }, paper)
  return ('<g stroke="%s" stroke-width="%g" stroke-linejoin="round" stroke-linecap="round" transform="translate(%g %g) scale(%g)">%s</g>'):format(mix(palette.ink, "#fff0d2", paper or 0), (pen or 5) / scale, x, y, scale, drawn)
end

-- What the window of a walk shows: its full length, to be put side by side.
function scenery.strip(place) return scenery.draw(place, { 0, 0, scenery.length, 540 }) end

-- The same place for a whole page, from nearer by: `x` is where on the strip one stands.
function scenery.page(place, x) return scenery.draw(place, { x, -190, 540, 960 }, 2, 0.75) end

-- What happens on the way there, on two cards: somebody's dish beside the cat, and the two of them some hours later.
local later = { morning = "dusk", noon = "dusk", dusk = "night", night = "morning" }
function scenery.event(place, dish)
  local x, pair, over = place.event[1], place.event[2], not dish
  local card = setmetatable({ hour = over and later[place.hour] or place.hour, beside = {} }, { __index = place })
  for _, thing in ipairs(place.beside) do if thing[1] ~= "cat" then table.insert(card.beside, thing) end end
  card.near = { { "treat", pair, 330, dish = dish, scale = 1.15 }, { over and "full_cat" or "cat", pair + (over and 92 or 78), 332, scale = 1.25 } }
  if card.hour == "morning" then card.sparks = false end
  return scenery.draw(card, { x, 142, 500, 200 }, 1.6)
end

-- A corner of one, as large as the window of a walk. Who walks there jumps in its middle.
function scenery.corner(place, x) return scenery.draw(place, { x - 230, 8, 460, 430 }) end

return scenery
