-- What a house gains with its levels. Everything is drawn round the place of the floor below it; what hangs on a wall is
-- a piece of four steps, to be put in a row.
local iso = dofile(content .. "/art/parts/iso.lua")
local mix = iso.mix
local ink = "#5a3825"
local made = {}

local top = 6.2 -- of the walls
local colours = { "#e0604a", "#ffd778", "#7fb0ac", "#fffaf0", "#c9779a" }

local function drawn(inside, up, down, side) return iso.drawing({ left = side or 110, right = side or 110, up = up, down = down or 60 }, inside, 1.1) end
local function left(along, z) return { 0, along, z } end
local function right(along, z) return { along, 0, z } end

local function pennants(at)
  local out, cord, count = {}, {}, 6
  local function hang(k) return top - 0.22 - math.sin(math.pi * k) * 0.5 end
  for i = 0, 12 do cord[i + 1] = at(-2 + i / 3, hang(i / 12)) end
  for i = 0, count - 1 do
    local a, b = (i + 0.12) / count, (i + 0.88) / count
    out[#out + 1] = iso.face({ at(-2 + 4 * a, hang(a)), at(-2 + 4 * b, hang(b)), at(-2 + 2 * (a + b), hang((a + b) / 2) - 0.62) }, colours[1 + i % 5], 3.5)
  end
  return iso.stroke(cord, ink, 4) .. table.concat(out)
end
made.pennants_left, made.pennants_right = drawn(pennants(left), 375, 0), drawn(pennants(right), 375, 0)

-- Climbing roses on the top of the wall.
local function roses(at)
  local seed = 77
  local function roll() seed = (seed * 1103515245 + 12345) % 2147483648; return seed / 2147483648 end
  local leaves, blossoms = {}, {}
  for i = 0, 26 do
    local p = at(-2 + 4 * (i + 0.5) / 27, top + 0.12 + roll() * 0.2 - (i % 7 == 3 and 0.45 or 0) - (i % 7 == 4 and 0.25 or 0))
    local x, y = iso.at(p[1], p[2], p[3])
    leaves[#leaves + 1] = ('<circle cx="%.1f" cy="%.1f" r="%.1f" fill="%s" stroke="%s" stroke-width="3.5"/>'):format(x, y, 9 + roll() * 5, mix("#8db06f", "#6f9553", roll()), ink)
    if i % 3 == 1 then
      blossoms[#blossoms + 1] = ('<circle cx="%.1f" cy="%.1f" r="8.5" fill="%s" stroke="%s" stroke-width="3"/><path d="M%.1f %.1f q4 -6 7 0 q-1 5 -5 3" fill="none" stroke="#fffaf0" stroke-width="2.2"/>')
        :format(x, y - 4, i % 2 == 0 and "#f08a90" or "#f7b8b4", ink, x - 4, y - 3)
    end
  end
  return table.concat(leaves) .. table.concat(blossoms)
end
made.roses_left, made.roses_right = drawn(roses(left), 410, 0, 125), drawn(roses(right), 410, 0, 125)

-- Two paper lanterns on the wall.
local function lanterns(at)
  local out = {}
  for _, along in ipairs { -0.42, 0.42 } do
    local p = at(along, top - (along < 0 and 0.1 or 0.22))
    local x, y = iso.at(p[1], p[2], p[3])
    out[#out + 1] = iso.glow(x, y + 28, 52, 0.4) .. ('<part name="festive" transform="translate(%.1f %.1f) scale(0.5)"/>'):format(x - 20, y)
  end
  return table.concat(out)
end
made.lantern_left, made.lantern_right = drawn(lanterns(left), 380, 0, 80), drawn(lanterns(right), 380, 0, 80)

-- A lamp on the fence.
local x, y = iso.at(0, 0, 1.9)
made.lamp_post = drawn(iso.box(-0.13, -0.13, 0, 0.13, 0.13, 1.85, "#6f8f8c", nil, 4) .. iso.glow(x, y - 18, 62, 0.55)
  .. ('<g transform="translate(%.1f %.1f)" stroke="%s" stroke-width="4" stroke-linejoin="round"><path d="M-15 0 L-20 -34 H20 L15 0 Z" fill="#fff0b8"/><path d="M0 -34 V0" stroke-width="2.5"/><path d="M-25 -34 L0 -52 L25 -34 Z" fill="#6f8f8c"/><circle cy="-55" r="4.5" fill="#ffd778" stroke-width="3"/></g>'):format(x, y, ink), 185, 20, 66)

-- A rug that reaches out under a long table.
local function mat(half, deep, colour, edge, inner)
  local function ring(inset, c, line) return iso.face(iso.rounded(-half + inset, -deep + inset, half - inset, deep - inset, 0.7), c, line) end
  return ring(0, edge, 4) .. ring(0.28, colour, 0) .. ring(0.62, inner, 0) .. ring(0.8, colour, 0)
end
made.rug = drawn(mat(3.2, 2.9, "#8fb3b0", "#f3e2bd", "#f0c98a"), 150, 150, 290)

-- From the door to the tables.
local function carpet()
  local out = { iso.face({ { -0.95, -3 }, { 0.95, -3 }, { 0.95, 3 }, { -0.95, 3 } }, "#b8473a", 4) }
  for _, a in ipairs { -0.74, 0.74 } do out[#out + 1] = iso.stroke({ { a, -2.9 }, { a, 2.9 } }, "#eebf5c", 5) end
  for i = -2, 2 do out[#out + 1] = iso.face({ { -0.3, i * 1.1 }, { 0, i * 1.1 - 0.3 }, { 0.3, i * 1.1 }, { 0, i * 1.1 + 0.3 } }, "#eebf5c", 0, 'opacity="0.8"') end
  return table.concat(out)
end
made.carpet = drawn(carpet(), 100, 100, 190)

-- The house's sign, on top of the wall with bulbs round it.
local function sign()
  local out = { '<path d="M-70 0 V60 M70 0 V60" stroke="#5a3825" stroke-width="12"/><rect x="-104" y="-58" width="208" height="96" rx="26" fill="#b8473a" stroke="#5a3825" stroke-width="6"/><rect x="-86" y="-41" width="172" height="62" rx="16" fill="#fff0c8" stroke="#5a3825" stroke-width="4"/>' }
  for i = 0, 9 do
    for _, z in ipairs { -50, 30 } do out[#out + 1] = ('<circle cx="%g" cy="%g" r="5" fill="#ffe08a" stroke="#5a3825" stroke-width="2"/>'):format(-81 + i * 18, z) end
  end
  out[#out + 1] = '<part name="chestnut" transform="translate(-24 -36) scale(0.55)"/>'
  for _, a in ipairs { -56, 56 } do
    out[#out + 1] = ('<path d="M%g -14 h28 q-2 20 -14 20 q-12 0 -14 -20 Z M%g -22 q5 -6 0 -12 M%g -22 q5 -6 0 -12" fill="#e0604a" stroke="#5a3825" stroke-width="3.5" stroke-linejoin="round"/>'):format(a - 14, a - 5, a + 5)
  end
  return table.concat(out)
end
x, y = iso.at(0, 0, top + 1.0)
made.roof_sign = drawn(iso.glow(x, y, 150, 0.35) .. iso.on_right_wall(0, 0, top + 1.0, sign()), 540, 0, 160)

-- The golden chestnut, where the walls meet.
x, y = iso.at(0, 0, top)
made.crown = drawn(iso.glow(x, y - 50, 110, 0.6) .. iso.body(iso.round(0, 0, 0.5), top, top + 0.4, "#b8473a", "#e67a62", 4)
  .. ('<g transform="translate(%.1f %.1f)" stroke="%s" stroke-linejoin="round"><path d="M0 -86 C-16 -74 -38 -58 -38 -34 C-38 -12 -20 -4 0 -4 C20 -4 38 -12 38 -34 C38 -58 16 -74 0 -86 Z" fill="#ffd25e" stroke-width="5"/><path d="M-33 -20 Q0 -36 33 -20 Q24 -4 0 -4 Q-24 -4 -33 -20 Z" fill="#f0a93a" stroke-width="3.5"/><path d="M-22 -46 Q-18 -58 -8 -64" fill="none" stroke="#fff6d0" stroke-width="7" stroke-linecap="round"/><path d="M0 -118 l6 12 13 2 -9 9 2 13 -12 -6 -12 6 2 -13 -9 -9 13 -2 Z" fill="#fff0a8" stroke-width="4"/></g>'):format(x, y - 18, ink), 470, 0, 120)

return made
