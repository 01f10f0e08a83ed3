-- What stands in the restaurant's rooms. Each piece is drawn round the place of the floor where it stands.
local iso = dofile(content .. "/art/parts/iso.lua")
local mix, light, shade = iso.mix, iso.light, iso.shade
local ink = "#5a3825"
local made = {}

-- A flat drawing that stands upright at a place, in canvas units.
local function upright(x, y, z, inside, scale)
  local px, py = iso.at(x, y, z)
  return ('<g transform="translate(%.1f %.1f) scale(%g)" stroke="%s" stroke-width="4" stroke-linejoin="round" stroke-linecap="round">%s</g>'):format(px, py, scale or 1, ink, inside)
end

-- Chairs ----------------------------------------------------------------------------------------------------------
--
-- Four legs, a cushion, a round back. Those that turn their back to us are two pictures, for the guest sits between
-- the back and the seat. They are moved up to the table a little.

local function chair(wood, cloth, away)
  local w, nearer = 0.5, away and 0.15 or -0.15
  local function leg(x, y) return iso.box(x - 0.09, y - 0.09 + nearer, 0, x + 0.09, y + 0.09 + nearer, 0.6, wood, nil, 4) end
  local function board(y, half, low, high, bend)
    local points = {}
    for i = 0, 12 do
      local a = math.pi * i / 12
      points[#points + 1] = { -half * math.cos(a), y, high - bend + bend * math.sin(a) ^ 0.6 }
    end
    points[#points + 1] = { half, y, low }
    points[#points + 1] = { -half, y, low }
    return points
  end
  local y = (away and -w or w) + nearer
  local back = iso.face(board(y + 0.1, w, 0.6, 1.95, 0.42), shade(wood, 0.35)) .. iso.face(board(y - 0.06, w, 0.6, 1.95, 0.42), wood)
  if away then
    back = back .. iso.face(board(y - 0.06, w - 0.17, 1.0, 1.72, 0.3), shade(wood, 0.2), 3)
  else
    back = back .. iso.face(board(y - 0.06, w - 0.15, 0.9, 1.76, 0.32), cloth, 3)
  end
  local function slab(inset, low, high, colour, top, line)
    return iso.body(iso.rounded(-w + inset, -w + inset + nearer, w - inset, w - inset + nearer, 0.22), low, high, colour, top, line)
  end
  return back, leg(-w + 0.1, w - 0.1) .. leg(w - 0.1, w - 0.1) .. leg(-w + 0.1, -w + 0.1) .. leg(w - 0.1, -w + 0.1)
    .. slab(-0.04, 0.54, 0.7, wood) .. slab(0.03, 0.7, 0.86, cloth, light(cloth, 0.25), 4)
end

local function chairs(name, wood, cloth)
  local reach = { left = 56, right = 56, up = 121, down = 31 }
  local back, seat = chair(wood, cloth, false)
  made["chair_" .. name .. "_front"] = iso.drawing(reach, iso.shadow(0, -0.15, 0.62) .. back .. seat, 1.5)
  back, seat = chair(wood, cloth, true)
  made["chair_" .. name .. "_seat"] = iso.drawing(reach, iso.shadow(0, 0.15, 0.62) .. seat, 1.5)
  made["chair_" .. name .. "_back"] = iso.drawing(reach, back, 1.5)
end
chairs("chestnut", "#c08150", "#e0705f")
chairs("sea", "#f1e2c6", "#6fa3a6")
chairs("meadow", "#a9714a", "#9dbb72")
chairs("garden", "#dcb477", "#a2c97c")
chairs("festive", "#b8473a", "#f0c05a")

-- Tables ----------------------------------------------------------------------------------------------------------

local top = 1.3 -- how high a table is

local function stripes(x0, y0, x1, y1, z, colour, size)
  local out = {}
  local function every(from, to, make)
    local count = math.floor((to - from) / size + 0.5)
    for i = 0, count - 1, 2 do out[#out + 1] = make(from + (to - from) * i / count, from + (to - from) * (i + 1) / count) end
  end
  every(x0, x1, function(a, b) return iso.face({ { a, y0, z }, { b, y0, z }, { b, y1, z }, { a, y1, z } }, colour, 0, 'opacity="0.42"') end)
  every(y0, y1, function(a, b) return iso.face({ { x0, a, z }, { x1, a, z }, { x1, b, z }, { x0, b, z } }, colour, 0, 'opacity="0.42"') end)
  return table.concat(out)
end

-- A cloth across the table; it hangs down at our side.
local function runner(x0, x1, y, colour, checked)
  local drop, front = 0.42, -y - 0.02
  local out = { iso.face({ { x0, -y, top }, { x1, -y, top }, { x1, y, top }, { x0, y, top } }, checked and "#fffdf6" or colour, 0) }
  if checked then out[#out + 1] = stripes(x0, -y, x1, y, top, colour, 0.24) end
  out[#out + 1] = iso.face({ { x0, front, top }, { x1, front, top }, { x1, front, top - drop }, { x0, front, top - drop } }, checked and "#f3dccb" or shade(colour, 0.1), 0)
  if checked then
    local count = math.floor((x1 - x0) / 0.24 + 0.5)
    for i = 0, count - 1, 2 do
      local a, b = x0 + (x1 - x0) * i / count, x0 + (x1 - x0) * (i + 1) / count
      out[#out + 1] = iso.face({ { a, front, top }, { b, front, top }, { b, front, top - drop }, { a, front, top - drop } }, colour, 0, 'opacity="0.42"')
    end
  end
  return table.concat(out)
    .. iso.shape(iso.path { { x0, y, top }, { x0, front, top }, { x0, front, top - drop }, { x1, front, top - drop }, { x1, front, top }, { x1, y, top } }, nil, 3.5)
end

local function vase(x, y, flower, glass)
  return upright(x, y, top, ('<path d="M0 -18 C-3 -28 -10 -32 -14 -36 M0 -18 C0 -30 2 -38 4 -44 M0 -18 C4 -28 10 -30 14 -32" fill="none" stroke="#5d8446"/><g fill="%s" stroke-width="3"><circle cx="-14" cy="-38" r="7"/><circle cx="5" cy="-46" r="8"/><circle cx="16" cy="-34" r="6.5"/></g><g fill="#ffd778" stroke="none"><circle cx="-14" cy="-38" r="2.5"/><circle cx="5" cy="-46" r="3"/><circle cx="16" cy="-34" r="2.4"/></g><path d="M-6 -20 L6 -20 L9 -6 Q8 2 0 2 Q-8 2 -9 -6 Z" fill="%s"/>'):format(flower, glass or "#9ccbd0"))
end

local function candle(x, y)
  return upright(x, y, top, '' .. iso.glow(0, -26, 34, 0.5) .. '<path d="M-8 0 V-16 H8 V0 Q0 5 -8 0 Z" fill="#fffdf6"/><path d="M0 -18 C-8 -24 -3 -31 0 -36 C3 -31 8 -24 0 -18 Z" fill="#ffc04d" stroke-width="3"/>')
end

local function pedestal(x, y, wood, wide)
  return iso.body(iso.round(x, y, wide or 0.55), 0, 0.14, shade(wood, 0.1)) .. iso.body(iso.round(x, y, 0.17), 0.14, 1.1, wood)
end

local function plate_top(outline, wood, face) return iso.body(outline, top - 0.2, top, wood, face or light(wood, 0.4)) end

-- Along x if `long`.
local function dining(name, half, wood, dressed)
  local y = 1.0
  local feet = half < 1.5 and pedestal(0, 0, wood) or pedestal(-half + 0.75, 0, wood, 0.48) .. pedestal(half - 0.75, 0, wood, 0.48)
  made[name] = iso.drawing({ left = 45 + half * 44, right = 45 + half * 44, up = 112 + half * 17, down = 22 + half * 22 },
    iso.shadow_of(-half - 0.2, -1.15, half + 0.2, 1.15) .. feet .. plate_top(iso.rounded(-half, -y, half, y, 0.3), wood) .. dressed, 1.5)
end

local oak, cream = "#d09560", "#f3e6cd"

local function round_table(name, wood, face, dressed)
  made[name] = iso.drawing({ left = 68, right = 82, up = 134, down = 41 }, iso.shadow(0, 0, 1.1) .. pedestal(0, 0, wood) .. plate_top(iso.round(0, 0, 0.95), wood, face) .. dressed, 1.5)
end
round_table("table_single_chestnut", oak, nil, iso.disc(0, 0, top, 0.62, "#fffdf6", 3) .. iso.disc(0, 0, top, 0.46, "#f3b4a6", 0) .. vase(0.1, 0.25, "#f0c05a"))
round_table("table_single_sea", "#5f8f93", "#fdf8ec", iso.disc(0, 0, top, 0.72, "#dfe9e2", 0) .. candle(0, 0.2))

dining("table_double_chestnut", 1.12, oak, runner(-0.6, 0.6, 1, "#e0604a", true) .. vase(0, 0.1, "#f0a9a0"))
dining("table_double_sea", 1.12, cream, runner(-0.6, 0.6, 1, "#7fb0ac") .. iso.stroke({ { -0.44, 1, top }, { -0.44, -1, top } }, "#fffdf6", 4) .. iso.stroke({ { 0.44, 1, top }, { 0.44, -1, top } }, "#fffdf6", 4) .. candle(0, 0.1))

dining("table_four_chestnut", 2.15, oak, iso.face({ { -2.12, -0.42, top }, { 2.12, -0.42, top }, { 2.12, 0.42, top }, { -2.12, 0.42, top } }, "#fffdf6", 0)
  .. stripes(-2.12, -0.42, 2.12, 0.42, top, "#e0604a", 0.21) .. iso.face({ { -2.12, -0.42, top }, { 2.12, -0.42, top }, { 2.12, 0.42, top }, { -2.12, 0.42, top } }, nil, 3.5)
  .. vase(-0.75, 0.1, "#f0c05a") .. vase(0.85, 0.1, "#f0a9a0"))
dining("table_four_sea", 2.15, cream, iso.face({ { -2.12, -0.4, top }, { 2.12, -0.4, top }, { 2.12, 0.4, top }, { -2.12, 0.4, top } }, "#7fb0ac", 3.5)
  .. candle(-0.8, 0.05) .. vase(0.1, 0.1, "#fffdf6", "#e0a05a") .. candle(1, 0.05))

-- The garden's tables are woven, with leaves for mats; those of the lanterns are red, with gold.
local rattan, lacquer, gilt = "#cfa264", "#b8473a", "#eebf5c"
local function woven(half, deep)
  local out = {}
  for x = -half + 0.24, half - 0.1, 0.24 do out[#out + 1] = iso.stroke({ { x, -deep, top }, { x, deep, top } }, "#bd9458", 2, 'opacity="0.6"') end
  for y = -deep + 0.24, deep - 0.1, 0.24 do out[#out + 1] = iso.stroke({ { -half, y, top }, { half, y, top } }, "#bd9458", 2, 'opacity="0.6"') end
  return table.concat(out)
end
local function leaf_mat(x, y, size)
  local green = "#9cc077"
  local outline = {}
  for i = 0, 12 do outline[#outline + 1] = { x - size + 2 * size * i / 12, y + math.sin(math.pi * i / 12) * size * 0.5, top } end
  for i = 11, 1, -1 do outline[#outline + 1] = { x - size + 2 * size * i / 12, y - math.sin(math.pi * i / 12) * size * 0.5, top } end
  return iso.face(outline, green, 3.5) .. iso.stroke({ { x - size, y, top }, { x + size * 0.8, y, top } }, "#6f9553", 3)
end
local function pot(x, y) -- of herbs
  return upright(x, y, top, '<g fill="#8db86a" stroke-width="3"><circle cx="-9" cy="-24" r="9"/><circle cx="9" cy="-25" r="9"/><circle cy="-33" r="10"/></g><circle cx="2" cy="-33" r="3" fill="#fffaf0" stroke="none"/><circle cx="-9" cy="-24" r="2.6" fill="#fffaf0" stroke="none"/><path d="M-12 -18 H12 L9 0 Q0 4 -9 0 Z" fill="#e39a72"/>')
end
local function table_lantern(x, y)
  return upright(x, y, top, iso.glow(0, -22, 46, 0.55) .. '<path d="M-12 0 H12" stroke-width="7"/><ellipse cy="-21" rx="19" ry="17" fill="#e0503f"/><path d="M0 -38 C-10 -32 -10 -10 0 -4 C10 -10 10 -32 0 -38" fill="#ff9668" stroke-width="2.5"/><path d="M-8 -41 H8 V-36 H-8 Z M-8 -6 H8 V-1 H-8 Z" fill="#eebf5c" stroke-width="2.5"/>')
end
local function gilded(half, deep)
  local edge = iso.rounded(-half + 0.14, -deep + 0.14, half - 0.14, deep - 0.14, 0.2)
  for _, point in ipairs(edge) do point[3] = top end
  return iso.face(edge, nil, 0, ('stroke="%s" stroke-width="4"'):format(gilt)) end

round_table("table_single_garden", rattan, "#f0dba8", iso.disc(0, 0, top, 0.74, "#e6cc92", 2.5) .. leaf_mat(0.05, -0.2, 0.5) .. pot(0.05, 0.3))
round_table("table_single_festive", lacquer, "#cf5d49", iso.disc(0, 0, top, 0.76, gilt, 0) .. iso.disc(0, 0, top, 0.7, "#cf5d49", 0) .. table_lantern(0.05, 0.2))
dining("table_double_garden", 1.12, rattan, woven(1.0, 0.9) .. leaf_mat(0, -0.55, 0.6) .. leaf_mat(0, 0.55, 0.6) .. pot(0.1, 0.05))
dining("table_double_festive", 1.12, lacquer, gilded(1.12, 1) .. runner(-0.5, 0.5, 1, gilt) .. table_lantern(0, 0.1))
dining("table_four_garden", 2.15, rattan, woven(2.0, 0.9) .. leaf_mat(-1.1, -0.58, 0.6) .. leaf_mat(1.1, -0.58, 0.6) .. leaf_mat(-1.1, 0.58, 0.6) .. leaf_mat(1.1, 0.58, 0.6) .. pot(-0.5, 0) .. vase(0.5, 0.05, "#fffaf0", "#e39a72"))
dining("table_four_festive", 2.15, lacquer, gilded(2.15, 1) .. iso.face({ { -2.12, -0.36, top }, { 2.12, -0.36, top }, { 2.12, 0.36, top }, { -2.12, 0.36, top } }, gilt, 3.5)
  .. table_lantern(-0.95, 0.05) .. vase(0.05, 0.1, "#e0604a", "#fff0c8") .. table_lantern(1.05, 0.05))

-- Decorations -----------------------------------------------------------------------------------------------------

local function piece(name, inside, up) made[name] = iso.drawing({ left = 112, right = 96, up = up, down = 47 }, inside, 1.5) end

local function leaf(x, y, turn, length, colour)
  return ('<g transform="translate(%g %g) rotate(%g)"><path d="M0 0 C-%g -%g -%g -%g 0 -%g C%g -%g %g -%g 0 0 Z" fill="%s"/><path d="M0 -8 V-%g" stroke-width="3" stroke="%s"/></g>')
    :format(x, y, turn, length * 0.34, length * 0.3, length * 0.3, length * 0.78, length, length * 0.3, length * 0.78, length * 0.34, length * 0.3, colour, length * 0.8, mix(colour, "#35563f", 0.55))
end

piece("decor_fern", iso.shadow(0, 0, 0.9) .. iso.body(iso.round(0, 0, 0.62), 0, 0.9, "#d98a68", "#7a5138", 5, 0.25) .. upright(0, 0, 0.95,
  leaf(0, 4, -74, 84, "#6f9a55") .. leaf(0, 4, 74, 84, "#6f9a55") .. leaf(0, 2, -46, 104, "#7fa65a") .. leaf(0, 2, 46, 104, "#7fa65a") .. leaf(0, 2, -18, 122, "#8db86a") .. leaf(0, 2, 20, 118, "#8db86a") .. leaf(0, 6, 0, 86, "#a2c97c")), 170)

piece("decor_lamp", iso.shadow(0, 0, 0.7) .. iso.body(iso.round(0, 0, 0.5), 0, 0.14, "#a9714a") .. upright(0, 0, 0.1,
  '<path d="M0 0 V-128" stroke-width="9"/>' .. iso.glow(0, -152, 96, 0.5) .. '<path d="M-44 -126 L-25 -184 H25 L44 -126 Q0 -112 -44 -126 Z" fill="#fff0b8" stroke-width="5"/><path d="M-40 -134 Q0 -120 40 -134" fill="none" stroke="#e0705f" stroke-width="6"/><path d="M26 -122 V-94" stroke-width="3"/><circle cx="26" cy="-90" r="5" fill="#e0705f" stroke-width="3"/>'), 251)

local function books(x0, x1, z, seed)
  local colours, out, x = { "#e0705f", "#6fa3a6", "#f0c05a", "#9dbb72", "#c9779a", "#fffdf6" }, {}, x0
  local i = seed
  while x < x1 - 0.16 do
    i = i + 1
    local wide, high = 0.15 + (i * 7 % 3) * 0.035, 0.5 + (i * 5 % 4) * 0.05
    out[#out + 1] = iso.face({ { x, -0.38, z }, { x + wide, -0.38, z }, { x + wide, -0.38, z + high }, { x, -0.38, z + high } }, colours[1 + i % 6], 3)
    x = x + wide + 0.02
  end
  return table.concat(out)
end
piece("decor_books", iso.shadow(0, 0, 0.9) .. iso.box(-0.95, -0.4, 0, 0.95, 0.4, 2.6, "#b97a4a")
  .. iso.face({ { -0.82, -0.4, 0.2 }, { 0.82, -0.4, 0.2 }, { 0.82, -0.4, 2.45 }, { -0.82, -0.4, 2.45 } }, "#6d452c", 3.5)
  .. books(-0.8, 0.2, 0.24, 1) .. books(-0.8, 0.8, 0.98, 5) .. books(-0.3, 0.8, 1.74, 9)
  .. iso.stroke({ { -0.82, -0.4, 0.92 }, { 0.82, -0.4, 0.92 } }, "#d49a63", 6) .. iso.stroke({ { -0.82, -0.4, 1.68 }, { 0.82, -0.4, 1.68 } }, "#d49a63", 6)
  .. upright(-0.1, 0, 2.6, '<part name="flowerpot" transform="scale(0.3) translate(-75 -184)"/>'), 197)

piece("decor_cat", iso.shadow(0, 0, 1.0) .. iso.body(iso.round(0, 0, 0.85), 0, 0.36, "#8fb3b0", "#6fa3a6") .. iso.disc(0, 0, 0.34, 0.66, "#f7e5c3", 4)
  .. upright(0, -0.05, 0.34, '<part name="cat" transform="scale(0.5) translate(-84 -178)"/>'), 108)

piece("decor_fish", iso.shadow(0, 0, 0.95) .. iso.box(-0.85, -0.45, 0, 0.85, 0.45, 1.1, "#b97a4a")
  .. iso.face({ { -0.7, -0.45, 0.16 }, { -0.06, -0.45, 0.16 }, { -0.06, -0.45, 0.95 }, { -0.7, -0.45, 0.95 } }, "#cb8f5e", 3) .. iso.face({ { 0.06, -0.45, 0.16 }, { 0.7, -0.45, 0.16 }, { 0.7, -0.45, 0.95 }, { 0.06, -0.45, 0.95 } }, "#cb8f5e", 3)
  .. iso.box(-0.8, -0.4, 1.1, 0.8, 0.4, 2.1, "#a7dbe0", "#d3f0f0")
  .. iso.on_right_wall(0, -0.4, 1.6, '<g stroke="#5a3825" stroke-width="3" stroke-linejoin="round"><path d="M-36 26 q4 -22 -2 -34 M-28 26 q8 -14 6 -26" stroke="#6f9a55" stroke-width="5" fill="none"/><path d="M-6 -6 q10 -11 22 0 l9 -7 v14 l-9 -7 q-12 11 -22 0 Z" fill="#f08a4a"/><path d="M34 10 q-8 -8 -17 0 l-7 -5 v10 l7 -5 q9 8 17 0 Z" fill="#ffd778"/></g><circle cx="-14" cy="-14" r="3.5" fill="#ffffff"/><circle cx="-10" cy="-22" r="2.5" fill="#ffffff"/>'), 143)

piece("decor_fountain", iso.shadow(0, 0, 1.1) .. iso.body(iso.round(0, 0, 0.98), 0, 0.62, "#c9c2ae", "#d9d2bf") .. iso.disc(0, 0, 0.6, 0.82, "#8fd0d8", 4) .. iso.disc(-0.05, 0.05, 0.6, 0.5, "#b4e4e8", 0)
  .. iso.body(iso.round(0, 0, 0.17), 0.55, 1.65, "#c9c2ae", nil, 4) .. iso.body(iso.round(0, 0, 0.52), 1.6, 1.85, "#d0c9b6", "#8fd0d8", 4, 0.45)
  .. upright(0, 0, 1.85, '<g fill="none" stroke="#8fd0d8" stroke-width="7"><path d="M0 0 V-34 M0 -32 C-14 -46 -28 -30 -32 -2 M0 -32 C14 -46 28 -30 32 -2"/></g><g fill="none" stroke="#ffffff" stroke-width="3"><path d="M0 -4 V-32 M-3 -32 C-14 -42 -25 -28 -29 -8 M3 -32 C14 -42 25 -28 29 -8"/></g><path d="M-30 16 V54 M31 16 V54" stroke="#b4e4e8" stroke-width="5"/>')
  .. upright(0.62, -0.62, 0.62, leaf(0, 2, -50, 30, "#8db86a") .. leaf(0, 2, 10, 34, "#a2c97c") .. '<circle cx="-12" cy="-14" r="7" fill="#f7b8b4" stroke-width="3"/>'), 158)

piece("decor_lanterns", iso.shadow(0, 0, 0.9) .. iso.box(-0.55, -0.55, 0, 0.55, 0.55, 0.65, "#b8473a", "#7a5138") .. iso.on_right_wall(0, -0.55, 0.32, '<path d="M-12 0 L0 -11 L12 0 L0 11 Z" fill="#eebf5c" stroke="#5a3825" stroke-width="3"/>')
  .. upright(0, 0, 0.7, '<g fill="none" stroke="#5a3825" stroke-width="15"><path d="M0 4 C-6 -50 8 -90 -4 -142 M0 -60 C-24 -76 -42 -80 -56 -104 M2 -84 C24 -96 44 -98 58 -124"/></g><g fill="none" stroke="#a9714a" stroke-width="8"><path d="M0 4 C-6 -50 8 -90 -4 -142 M0 -60 C-24 -76 -42 -80 -56 -104 M2 -84 C24 -96 44 -98 58 -124"/></g>'
    .. '<g fill="#f0a9a0" stroke-width="3"><circle cx="-4" cy="-152" r="9"/><circle cx="-18" cy="-138" r="7"/><circle cx="10" cy="-142" r="8"/><circle cx="-62" cy="-110" r="8"/><circle cx="-42" cy="-100" r="7"/><circle cx="62" cy="-132" r="8"/><circle cx="42" cy="-116" r="7"/><circle cx="20" cy="-102" r="6"/></g>'
    .. iso.glow(-52, -62, 50, 0.5) .. iso.glow(54, -80, 50, 0.5) .. iso.glow(2, -106, 50, 0.4)
    .. '<part name="festive" transform="translate(-73 -100) scale(0.52)"/><part name="festive" transform="translate(33 -120) scale(0.52)"/><part name="festive" transform="translate(-20 -134) scale(0.52)"/>'), 215)

piece("decor_gramophone", iso.shadow(0, 0, 0.95) .. iso.box(-0.62, -0.62, 0, 0.62, 0.62, 0.16, "#8a5a42") .. iso.box(-0.54, -0.54, 0.16, 0.54, 0.54, 1.25, "#b97a4a", "#d49a63")
  .. iso.on_right_wall(0, -0.54, 0.72, '<path d="M-15 0 L0 -14 L15 0 L0 14 Z" fill="#eebf5c" stroke="#5a3825" stroke-width="3"/>')
  .. iso.disc(-0.04, -0.04, 1.27, 0.42, "#4a3434", 4) .. iso.disc(-0.04, -0.04, 1.28, 0.13, "#e0705f", 3)
  .. upright(0.3, 0.3, 1.25, '<path d="M8 4 C22 -26 6 -34 -6 -42" fill="none" stroke-width="15"/><path d="M8 4 C22 -26 6 -34 -6 -42" fill="none" stroke="#e0aa3e" stroke-width="7"/>'
    .. '<path d="M-18 -122 Q-14 -72 6 -46 L-6 -34 Q-40 -52 -80 -60 Z" fill="#d99a34"/><ellipse cx="-49" cy="-91" rx="44" ry="25" transform="rotate(-45 -49 -91)" fill="#f7d67e"/><ellipse cx="-46" cy="-88" rx="25" ry="13" transform="rotate(-45 -46 -88)" fill="#b06a2c" stroke-width="3"/>'), 200)

local paper_boat = '<g stroke-width="3"><path d="M-13 3 L0 -27 L13 3 Z" fill="#fffdf6"/><path d="M0 -27 V3" fill="none"/><path d="M-32 -5 L-18 15 H18 L32 -5 L13 3 H-13 Z" fill="%s"/></g>'
piece("decor_boats", iso.shadow(0, 0, 1.05) .. iso.body(iso.round(0, 0, 0.95), 0, 0.95, "#6fa3a6", "#9cc4c4", 5, 0.28) .. iso.disc(0, 0, 0.93, 0.78, "#8fd0d8", 4) .. iso.disc(-0.06, 0.06, 0.93, 0.48, "#b4e4e8", 0)
  .. upright(0.5, 0.42, 0.95, leaf(0, 2, -24, 40, "#8db86a") .. leaf(0, 2, 20, 48, "#a2c97c")) .. upright(-0.42, 0.2, 1, paper_boat:format "#fffdf6") .. upright(0.28, -0.22, 1, paper_boat:format "#f0a08e", 1.1), 130)

-- Sale tables -----------------------------------------------------------------------------------------------------

local function chestnuts(x, y, z)
  local out = {}
  for i, p in ipairs { { -22, -4 }, { 0, -8 }, { 22, -4 }, { -12, 3 }, { 12, 3 }, { 0, -1 } } do
    out[i] = ('<path d="M%g %g q-12 6 -9 14 q9 7 18 0 q3 -8 -9 -14 Z" fill="%s" stroke-width="3"/>'):format(p[1], p[2] - 10, i % 2 == 0 and "#a55b32" or "#b9693c")
  end
  return upright(x, y, z, table.concat(out))
end

local function canopy(x0, x1, y0, y1, z0, z1, colour)
  local out, count = {}, 6
  for i = 0, count - 1 do
    local a, b = x0 + (x1 - x0) * i / count, x0 + (x1 - x0) * (i + 1) / count
    local c = i % 2 == 0 and colour or "#fffdf6"
    local p, q = { iso.at(a, y0, z0) }, { iso.at(b, y0, z0) }
    out[#out + 1] = iso.face({ { a, y0, z0 }, { b, y0, z0 }, { b, y1, z1 }, { a, y1, z1 } }, c, 3)
      .. iso.shape(("M%.1f %.1f L%.1f %.1f V%.1f Q%.1f %.1f %.1f %.1f Z"):format(p[1], p[2], q[1], q[2], q[2] + 13, (p[1] + q[1]) / 2, (p[2] + q[2]) / 2 + 24, p[1], p[2] + 13), c, 3.5)
  end
  return table.concat(out) .. iso.face({ { x1, y0, z0 }, { x1, y1, z1 }, { x1, y1, z0 } }, shade(colour, 0.3), 4) .. iso.face({ { x0, y0, z0 }, { x1, y0, z0 }, { x1, y1, z1 }, { x0, y1, z1 } }, nil, 5)
end

piece("sale_chestnuts", iso.shadow(0, 0, 1.3) .. iso.box(-1.15, -0.55, 0.3, 1.15, 0.55, 1.35, "#d9745c", "#f3c9a0")
  .. iso.on_right_wall(0, -0.55, 0.82, '<rect x="-46" y="-17" width="92" height="34" rx="8" fill="#fff5df" stroke="#5a3825" stroke-width="4"/><part name="chestnut" transform="translate(-13 -14) scale(0.31)"/><path d="M-36 0 h14 M22 0 h14" stroke="#a9683c" stroke-width="5" stroke-linecap="round"/>')
  .. iso.on_right_wall(-0.75, -0.58, 0.3, '<circle r="17" fill="#8f5f40" stroke="#5a3825" stroke-width="4.5"/><circle r="5" fill="#f3dcae" stroke="#5a3825" stroke-width="3"/>')
  .. iso.on_right_wall(0.75, -0.58, 0.3, '<circle r="17" fill="#8f5f40" stroke="#5a3825" stroke-width="4.5"/><circle r="5" fill="#f3dcae" stroke="#5a3825" stroke-width="3"/>')
  .. iso.box(-1.05, 0.36, 1.35, -0.93, 0.48, 3.0, "#b97a4a", nil, 4) .. iso.box(0.93, 0.36, 1.35, 1.05, 0.48, 3.0, "#b97a4a", nil, 4)
  .. iso.body(iso.round(-0.2, 0, 0.5), 1.35, 1.55, "#6a7674", "#4c5554", 4) .. chestnuts(-0.2, -0.02, 1.6)
  .. upright(0.75, -0.1, 1.35, '<path d="M-12 0 L-15 -26 H15 L12 0 Z" fill="#fff5df"/><path d="M-14 -16 H14" stroke="#e0705f" stroke-width="5"/>')
  .. iso.box(-1.05, -0.48, 1.35, -0.93, -0.36, 2.75, "#b97a4a", nil, 4) .. iso.box(0.93, -0.48, 1.35, 1.05, -0.36, 2.75, "#b97a4a", nil, 4)
  .. canopy(-1.35, 1.35, -0.85, 0.65, 2.6, 3.25, "#e0604a"), 221)

local function cake(x, z, colour) return iso.on_right_wall(x, -0.42, z, ('<path d="M-13 8 H13 V-4 Q0 -10 -13 -4 Z" fill="#f7dcae" stroke="#5a3825" stroke-width="3"/><path d="M-13 -4 Q0 -10 13 -4 V-9 Q0 -16 -13 -9 Z" fill="%s" stroke="#5a3825" stroke-width="3"/><circle cy="-16" r="4.5" fill="#e0604a" stroke="#5a3825" stroke-width="2.5"/>'):format(colour)) end
piece("sale_sweets", iso.shadow(0, 0, 1.3) .. iso.box(-1.15, -0.5, 0, 1.15, 0.5, 0.8, "#7fa8a0", "#fdf8ec") .. iso.face({ { -0.95, -0.5, 0.14 }, { 0.95, -0.5, 0.14 }, { 0.95, -0.5, 0.64 }, { -0.95, -0.5, 0.64 } }, "#98bcb2", 3)
  .. iso.box(-1.1, -0.45, 0.8, 1.1, 0.45, 2.2, "#fbeecb", "#cfe8e6")
  .. iso.stroke({ { -1.02, -0.45, 1.48 }, { 1.02, -0.45, 1.48 } }, "#e3c08a", 5)
  .. cake(-0.7, 0.98, "#f3a6a0") .. cake(0, 0.98, "#a55b32") .. cake(0.7, 0.98, "#fffdf6") .. cake(-0.7, 1.68, "#ffd778") .. cake(0, 1.68, "#f3a6a0") .. cake(0.7, 1.68, "#9dbb72")
  .. iso.face({ { -1, -0.45, 0.9 }, { -0.4, -0.45, 0.9 }, { -0.75, -0.45, 2.1 }, { -1, -0.45, 2.1 } }, "#ffffff", 0, 'opacity="0.4"')
  .. upright(0.2, 0, 2.2, '<path d="M-26 0 Q-26 -26 0 -26 Q26 -26 26 0 Q0 10 -26 0 Z" fill="#ffffff" fill-opacity="0.6"/><path d="M-15 0 Q-12 -14 0 -14 Q12 -14 15 0 Z" fill="#a55b32" stroke-width="3"/><circle cy="-30" r="4.5" fill="#ffd778" stroke-width="3"/>'), 156)

local function awning_posts(wood)
  local function post(x, y, z) return iso.box(x - 0.06, y - 0.06, 1.35, x + 0.06, y + 0.06, z, wood, nil, 4) end
  return post(-0.99, 0.42, 3.0) .. post(0.99, 0.42, 3.0), post(-0.99, -0.42, 2.75) .. post(0.99, -0.42, 2.75)
end

local function jar(x, colour) -- of tea with fruit in it
  return upright(x, -0.05, 1.35, ('<path d="M-13 0 Q-17 -24 -10 -34 H10 Q17 -24 13 0 Q0 5 -13 0 Z" fill="#eef8ee"/><path d="M-13 -2 Q-16 -16 -13 -24 H13 Q16 -16 13 -2 Q0 3 -13 -2 Z" fill="%s" stroke="none"/><circle cx="-4" cy="-10" r="5" fill="#ffe9a0" stroke-width="2"/><path d="M-11 -34 H11 V-41 H-11 Z" fill="#cfa264" stroke-width="3"/>'):format(colour))
end
local rear, fore = awning_posts("#cfa264")
piece("sale_garden", iso.shadow(0, 0, 1.3) .. iso.box(-1.15, -0.55, 0, 1.15, 0.55, 1.35, "#dcb477", "#f6efd8")
  .. iso.on_right_wall(0, -0.55, 0.68, '<g stroke="#b08a4e" stroke-width="2.5"><path d="M-48 -18 H48 M-48 -6 H48 M-48 6 H48 M-48 18 H48 M-40 -28 V28 M-27 -28 V28 M27 -28 V28 M40 -28 V28"/></g><circle r="22" fill="#fffaf0" stroke="#5a3825" stroke-width="4"/><path d="M-10 8 C-12 -8 0 -14 12 -12 C13 2 4 12 -10 8 Z M-13 12 L5 -5" fill="#9cc077" stroke="#5a3825" stroke-width="3" stroke-linecap="round"/>')
  .. rear .. jar(-0.66, "#f0b85c") .. jar(-0.05, "#a2c97c") .. jar(0.56, "#f0968a") .. fore .. canopy(-1.35, 1.35, -0.85, 0.65, 2.6, 3.25, "#9cc077"), 221)

local function skewer(x, lean)
  return upright(x, 0.05, 1.62, ('<g transform="rotate(%g)"><path d="M0 6 V-62" stroke="#5a3825" stroke-width="6"/><path d="M0 6 V-62" stroke="#f3dcae" stroke-width="2.5"/><g fill="#e0503f" stroke-width="3"><circle cy="-16" r="8"/><circle cy="-31" r="8"/><circle cy="-46" r="8"/></g><g fill="#ffd0b8" stroke="none"><circle cx="-3" cy="-19" r="2.3"/><circle cx="-3" cy="-34" r="2.3"/><circle cx="-3" cy="-49" r="2.3"/></g></g>'):format(lean))
end
rear, fore = awning_posts("#b8473a")
piece("sale_festive", iso.shadow(0, 0, 1.3) .. iso.box(-1.15, -0.55, 0, 1.15, 0.55, 1.35, "#b8473a", "#eebf5c")
  .. iso.on_right_wall(0, -0.55, 0.68, '<path d="M-50 -24 H50 V24 H-50 Z" fill="none" stroke="#eebf5c" stroke-width="4"/><path d="M-26 0 L0 -20 L26 0 L0 20 Z" fill="#eebf5c" stroke="#5a3825" stroke-width="3"/><part name="chestnut" transform="translate(-11 -12) scale(0.26)"/>')
  .. rear .. iso.body(iso.round(0, 0.05, 0.36), 1.35, 1.75, "#dcb477", "#c29a5c", 4) .. skewer(-0.2, -26) .. skewer(0.2, 26) .. skewer(-0.08, -9) .. skewer(0.08, 9)
  .. fore .. canopy(-1.35, 1.35, -0.85, 0.65, 2.6, 3.25, "#c9503f")
  .. upright(-1.2, -0.85, 2.55, '<part name="festive" transform="translate(-18 0) scale(0.44)"/>') .. upright(1.25, -0.85, 2.55, '<part name="festive" transform="translate(-18 0) scale(0.44)"/>'), 221)

-- Empty places: a dashed outline on the floor and a sign to tap ------------------------------------------------------

local function marker(name, half, deep)
  local outline = iso.path(iso.rounded(-half, -deep, half, deep, 0.4))
  made["marker_" .. name] = iso.drawing({ left = 30 + (half + deep) * 45, right = 30 + (half + deep) * 45, up = math.max(92, 12 + (half + deep) * 23), down = 12 + (half + deep) * 23 },
    iso.shape(outline, "#ffffff", 0, 'fill-opacity="0.32"') .. iso.shape(outline, nil, 0, 'stroke="#fffdf6" stroke-width="6" stroke-dasharray="16 13" stroke-linecap="round"')
    .. '<g transform="translate(0 -48)"><circle cy="4" r="32" fill="#3a1f10" opacity="0.2"/><circle r="32" fill="#f5913d" stroke="#5a3825" stroke-width="5.5"/><path d="M-15 0 H15 M0 -15 V15" stroke="#fffdf6" stroke-width="10" stroke-linecap="round"/></g>', 1.5)
end
marker("table", 1.2, 1.1)
marker("long_table", 2.2, 1.1)
marker("decoration", 0.7, 0.7)
marker("sale", 1.2, 0.6)

return made
