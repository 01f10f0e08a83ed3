-- What stands in the restaurant's rooms. Each piece is drawn round the point of the floor where it stands.
local iso = dofile(content .. "/art/parts/iso.lua")
local mix, light, shade = iso.mix, iso.light, iso.shade
local made = {}

-- Chairs: four legs, a cushion, a round back. Those that turn their back to us are two pictures, for the guest sits
-- between the back and the seat.
local function chair_parts(wood, cloth, away)
  local w = 0.5
  local function leg(x, y) return iso.box(x - 0.09, y - 0.09, 0, x + 0.09, y + 0.09, 0.6, wood, nil, 4) end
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
  local y = away and -w or w
  local back = iso.face(board(y + 0.1, w, 0.6, 1.95, 0.42), shade(wood, 0.35), 5)
    .. iso.face(board(y - 0.06, w, 0.6, 1.95, 0.42), wood, 5)
  if away then
    back = back .. iso.face(board(y - 0.06, w - 0.17, 1.0, 1.72, 0.3), shade(wood, 0.2), 3)
  else
    back = back .. iso.face(board(y - 0.06, w - 0.15, 0.9, 1.76, 0.32), cloth, 3)
  end
  local seat = leg(-w + 0.1, w - 0.1) .. leg(w - 0.1, w - 0.1) .. leg(-w + 0.1, -w + 0.1) .. leg(w - 0.1, -w + 0.1)
    .. iso.body(iso.rounded(-w - 0.04, -w - 0.04, w + 0.04, w + 0.04, 0.2), 0.54, 0.7, wood)
    .. iso.body(iso.rounded(-w + 0.03, -w + 0.03, w - 0.03, w - 0.03, 0.24), 0.7, 0.86, cloth, light(cloth, 0.25), 4)
  return seat, back
end

local chair = { left = 80, right = 80, up = 135, down = 45 }

local function chairs(name, wood, cloth)
  local seat, back = chair_parts(wood, cloth, false)
  made["chair_" .. name .. "_front"] = iso.drawing(chair, iso.shadow(0, 0, 0.62) .. back .. seat, 1.5)
  seat, back = chair_parts(wood, cloth, true)
  made["chair_" .. name .. "_seat"] = iso.drawing(chair, iso.shadow(0, 0, 0.62) .. seat, 1.5)
  made["chair_" .. name .. "_back"] = iso.drawing(chair, back, 1.5)
end
chairs("chestnut", "#c08150", "#e0705f")

-- Tables.
local function checks(x0, y0, x1, y1, z, colour, size)
  local out = {}
  local nx, ny = math.floor((x1 - x0) / size + 0.5), math.floor((y1 - y0) / size + 0.5)
  for i = 0, nx - 1, 1 do
    if i % 2 == 0 then
      local a, b = x0 + (x1 - x0) * i / nx, x0 + (x1 - x0) * (i + 1) / nx
      out[#out + 1] = iso.face({ { a, y0, z }, { b, y0, z }, { b, y1, z }, { a, y1, z } }, colour, 0, 'opacity="0.42"')
    end
  end
  for i = 0, ny - 1 do
    if i % 2 == 0 then
      local a, b = y0 + (y1 - y0) * i / ny, y0 + (y1 - y0) * (i + 1) / ny
      out[#out + 1] = iso.face({ { x0, a, z }, { x1, a, z }, { x1, b, z }, { x0, b, z } }, colour, 0, 'opacity="0.42"')
    end
  end
  return table.concat(out)
end

local function vase(x, y, z, flower)
  local cx, cy = iso.at(x, y, z)
  return ('<g transform="translate(%.1f %.1f)">'):format(cx, cy)
    .. iso.shape("M0 -20 C-3 -30 -10 -34 -14 -38 M0 -20 C0 -30 2 -38 4 -46 M0 -20 C4 -28 10 -32 14 -34", nil, 0, 'stroke="#5d8446" stroke-width="4" stroke-linecap="round"')
    .. ('<g fill="%s" stroke="#5a3825" stroke-width="3"><circle cx="-14" cy="-40" r="7"/><circle cx="5" cy="-48" r="8"/><circle cx="16" cy="-36" r="6.5"/></g><g fill="#ffd778"><circle cx="-14" cy="-40" r="2.5"/><circle cx="5" cy="-48" r="3"/><circle cx="16" cy="-36" r="2.4"/></g>'):format(flower)
    .. iso.shape("M-6 -20 L6 -20 L9 -6 Q8 2 0 2 Q-8 2 -9 -6 Z", "#9ccbd0", 4) .. "</g>"
end

local function double_table()
  local wood = "#d09560"
  local z = 1.3
  return iso.shadow(0, 0, 1.3)
    .. iso.body(iso.round(0, 0, 0.55), 0, 0.14, shade(wood, 0.1))
    .. iso.body(iso.round(0, 0, 0.17), 0.14, 1.1, wood)
    .. iso.body(iso.rounded(-1.12, -1.0, 1.12, 1.0, 0.3), z - 0.2, z, wood, light(wood, 0.4))
    .. iso.face({ { -0.6, -1, z }, { 0.6, -1, z }, { 0.6, 1, z }, { -0.6, 1, z } }, "#fffdf6", 0)
    .. checks(-0.6, -1, 0.6, 1, z, "#e0604a", 0.24)
    .. iso.face({ { -0.6, -1.02, z }, { 0.6, -1.02, z }, { 0.6, -1.02, z - 0.42 }, { -0.6, -1.02, z - 0.42 } }, "#f3dccb", 0)
    .. iso.face({ { -0.36, -1.02, z }, { -0.12, -1.02, z }, { -0.12, -1.02, z - 0.42 }, { -0.36, -1.02, z - 0.42 } }, "#e0604a", 0, 'opacity="0.42"')
    .. iso.face({ { 0.12, -1.02, z }, { 0.36, -1.02, z }, { 0.36, -1.02, z - 0.42 }, { 0.12, -1.02, z - 0.42 } }, "#e0604a", 0, 'opacity="0.42"')
    .. iso.shape(iso.path { { -0.6, 1, z }, { -0.6, -1.02, z }, { -0.6, -1.02, z - 0.42 }, { 0.6, -1.02, z - 0.42 }, { 0.6, -1.02, z }, { 0.6, 1, z } }, nil, 3.5)
    .. vase(0, 0.1, z, "#f0a9a0")
end
made.table_double_chestnut = iso.drawing({ left = 130, right = 130, up = 150, down = 80 }, double_table(), 1.5)

return made
