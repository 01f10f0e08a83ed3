-- The buildings of the quarter, seen from the restaurant's side. Each stands round a point of the ground, on a plot of 4 by
-- 3.4 steps, and shows what one knows it by.
local iso = dofile(content .. "/art/parts/iso.lua")
local town = dofile(content .. "/art/background/town.lua")
local shade, light, mix = iso.shade, iso.light, iso.mix
local ink = "#5a3825"

-- A flat drawing that stands upright at a place.
local function upright(x, y, z, inside, scale)
  local px, py = iso.at(x, y, z)
  return ('<g transform="translate(%.1f %.1f) scale(%g)" stroke="%s" stroke-width="4.5" stroke-linejoin="round" stroke-linecap="round">%s</g>'):format(px, py, scale or 1, ink, inside)
end
local function tree(x, y, leaf, size)
  local px, py = iso.at(x, y, 0)
  return ('<g transform="translate(%.1f %.1f) scale(%g)">%s</g>'):format(px, py, size or 0.6, town.tree(leaf))
end
local function bush(x, y, leaf, flower, size)
  local px, py = iso.at(x, y, 0)
  return ('<g transform="translate(%.1f %.1f) scale(%g)">%s</g>'):format(px, py, size or 0.8, town.bush(leaf, flower))
end
local function plot(colour) return iso.face(iso.rounded(-2.2, -1.9, 2.2, 1.9, 0.7), colour or "#d9c58e", 0) .. iso.face(iso.rounded(-2.0, -1.7, 2.0, 1.7, 0.6), light(colour or "#d9c58e", 0.25), 0) end

-- Houses ----------------------------------------------------------------------------------------------------------

local function door(colour, w, h)
  w, h = w or 42, h or 74
  return ('<path d="M%g 0 V%g Q0 %g %g %g V0 Z" fill="%s" stroke="%s" stroke-width="4.5" stroke-linejoin="round"/><circle cx="%g" cy="%g" r="4" fill="#ffd778"/>')
    :format(-w / 2, -h + 12, -h - 8, w / 2, -h + 12, colour, ink, w / 2 - 10, -h * 0.42)
end
local function pane(w, h, flowers)
  return ('<rect x="%g" y="%g" width="%g" height="%g" rx="4" fill="#ffe9a8" stroke="%s" stroke-width="4.5"/><path d="M0 %g V%g M%g 0 H%g" stroke="%s" stroke-width="3.5"/>'):format(-w / 2, -h / 2, w, h, ink, -h / 2, h / 2, -w / 2, w / 2, ink)
    .. (flowers and ('<rect x="%g" y="%g" width="%g" height="11" rx="3" fill="#a9683c" stroke="%s" stroke-width="3.5"/><g fill="%s" stroke="%s" stroke-width="2.5"><circle cx="%g" cy="%g" r="7"/><circle cy="%g" r="8"/><circle cx="%g" cy="%g" r="7"/></g>')
      :format(-w / 2 - 4, h / 2 + 2, w + 8, ink, flowers, ink, -w / 3, h / 2, h / 2 - 2, w / 3, h / 2) or "")
end

-- Walls with a gabled roof whose ridge runs along x. `front` and `side` are drawings at the middle of the walls' feet.
local function house(x0, y0, x1, y1, height, wall, roof, given)
  given = given or {}
  local middle, top, over = (y0 + y1) / 2, height + (given.rise or 1), 0.2
  local function slope(k) -- a line along the roof, from the eaves (0) to the ridge (1)
    local y, z = y0 - over + (middle - y0 + over) * k, height - 0.12 + (top + 0.1 - height + 0.12) * k
    return { { x0 - over, y, z }, { x1 + over, y, z } }
  end
  local tiles = {}
  for i = 1, 4 do tiles[i] = iso.stroke(slope(i / 5), shade(roof, 0.3), 3.5) end
  local low, high = slope(0), slope(1)
  return iso.box(x0, y0, 0, x1, y1, height, wall, wall)
    .. iso.face({ { x1, y0, height }, { x1, y1, height }, { x1, middle, top } }, shade(wall))
    .. iso.stroke({ { x0, y0, 0.28 }, { x1, y0, 0.28 }, { x1, y1, 0.28 } }, mix(wall, "#7a4a30", 0.35), 4)
    .. (given.side and iso.on_left_wall(x1, middle, 0, given.side) or "")
    .. (given.front and iso.on_right_wall((x0 + x1) / 2, y0, 0, given.front) or "")
    .. (given.chimney and iso.box(x0 + 0.45, middle + 0.15, height + 0.3, x0 + 0.85, middle + 0.5, top + 0.5, "#c27a5c", nil, 4) or "")
    .. iso.face({ { x1 + over, middle, top + 0.1 }, { x1 + over, y1 + 0.12, height - 0.02 }, { x1 + over, y1 + 0.12, height - 0.2 }, { x1 + over, middle, top - 0.12 } }, shade(roof, 0.35), 4)
    .. iso.face({ low[1], low[2], high[2], high[1] }, light(roof, 0.08), 0) .. table.concat(tiles)
    .. iso.face({ low[1], low[2], high[2], high[1] }, nil, 5.5)
    .. iso.face({ low[2], high[2], { x1 + over, middle, top - 0.12 }, { x1 + over, y0 - over, height - 0.3 } }, shade(roof, 0.2), 4)
    .. iso.face({ low[1], low[2], { x1 + over, y0 - over, height - 0.3 }, { x0 - over, y0 - over, height - 0.3 } }, shade(roof, 0.2), 4)
end
local function at(x, y, inside) return ('<g transform="translate(%g %g)">%s</g>'):format(x, y, inside) end
local function steam(x, y, z) return upright(x, y, z, '<path d="M-8 0 C-18 -14 4 -20 -6 -36 M10 -4 C0 -18 20 -24 10 -42" fill="none" stroke="#fffdf6" stroke-width="6" opacity="0.9"/>') end

-- What stands before them -----------------------------------------------------------------------------------------

local function hen(x, y, turned)
  return upright(x, y, 0, ('<g transform="scale(%d 1)"><path d="M-6 0 V-8 M6 0 V-8" stroke="#e59a3c" stroke-width="4"/><path d="M-24 -30 Q-22 -8 0 -7 Q20 -7 20 -30 Q20 -46 10 -46 Q0 -46 -2 -32 Q-12 -34 -24 -30 Z" fill="#fffdf6"/><path d="M4 -46 q2 -9 6 -3 q4 -7 7 2" fill="#e0503f" stroke-width="3"/><path d="M20 -36 l9 3 l-9 4 Z" fill="#f0a93a" stroke-width="3"/><circle cx="12" cy="-36" r="2.6" fill="%s" stroke="none"/></g>'):format(turned and -1 or 1, ink), 0.8)
end
local function cow(x, y)
  return upright(x, y, 0, '<path d="M-34 0 V-24 M-20 0 V-22 M14 0 V-22 M28 0 V-24" stroke-width="13"/><path d="M-34 -2 V-24 M-20 -2 V-22 M14 -2 V-22 M28 -2 V-24" stroke="#fffdf6" stroke-width="6"/><path d="M-44 -52 Q-44 -64 -30 -64 H26 Q38 -64 38 -48 V-32 Q36 -20 22 -20 H-30 Q-44 -20 -44 -36 Z" fill="#fffdf6"/><path d="M-30 -64 Q-36 -44 -20 -44 Q-6 -46 -8 -64 Z M8 -20 Q4 -38 18 -38 Q30 -36 28 -20 Z" fill="#7c5a48" stroke="none"/><path d="M26 -78 Q26 -90 42 -90 Q58 -90 58 -78 V-58 Q58 -46 42 -46 Q26 -46 26 -58 Z" fill="#fffdf6"/><path d="M28 -60 H56 Q58 -46 42 -46 Q26 -46 28 -60 Z" fill="#f3b4a6"/><path d="M30 -86 l-7 -9 M54 -86 l7 -9" stroke="#c99058" stroke-width="6"/><circle cx="35" cy="-70" r="3" fill="#5a3825" stroke="none"/><circle cx="49" cy="-70" r="3" fill="#5a3825" stroke="none"/>', 0.78)
end
local function bucket(x, y, filled)
  return iso.body(iso.round(x, y, 0.3), 0, 0.5, "#c08150", filled or "#8a5a3a", 4, 0.12)
end

-- The ten ---------------------------------------------------------------------------------------------------------

local drawn = {}

-- Vegetables in rows behind a low fence, guarded by a scarecrow.
do
  local out = { iso.box(-1.9, -1.6, 0, 1.9, 1.6, 0.16, "#8a5a3a", "#a87850", 5) }
  for row = 0, 3 do
    local y = 1.1 - row * 0.75
    out[#out + 1] = iso.stroke({ { -1.7, y - 0.3, 0.16 }, { 1.7, y - 0.3, 0.16 } }, "#8f6242", 5)
    if row == 1 then out[#out + 1] = upright(-0.1, 0.75, 0.16, '<path d="M0 0 V-92 M-34 -62 H34" stroke-width="7" stroke="#935b35"/><path d="M-30 -72 H30 L22 -28 H-22 Z" fill="#5f93a0"/><circle cy="-88" r="17" fill="#f0d09a"/><path d="M-30 -98 Q0 -110 30 -98 L14 -102 Q12 -124 0 -124 Q-12 -124 -14 -102 Z" fill="#e0a93a"/><path d="M-6 -88 h1 M6 -88 h1 M-5 -80 q5 4 10 0" fill="none" stroke-width="3.5"/>') end
    for i = 0, 5 do
      local x = -1.5 + i * 0.6
      if not (row < 2 and (i == 2 or i == 3)) then
        out[#out + 1] = upright(x, y, 0.16, ({
          '<path d="M0 0 V-40" stroke="#7a9c52"/><path d="M0 -14 q-14 -2 -15 -14 q14 0 15 14 M0 -24 q14 -2 15 -14 q-14 0 -15 14" fill="#8db86a" stroke-width="3"/><circle cx="-8" cy="-8" r="7.5" fill="#e0503f" stroke-width="3.5"/><circle cx="9" cy="-20" r="7.5" fill="#e0503f" stroke-width="3.5"/>',
          '<path d="M-17 0 Q-20 -18 -8 -20 Q0 -28 8 -20 Q20 -18 17 0 Q0 7 -17 0 Z" fill="#a2c97c"/><path d="M-8 -2 Q-6 -16 0 -16 Q6 -16 8 -2" fill="#c9dd9b" stroke-width="3"/>',
          '<path d="M-6 0 L-12 -30 M0 0 V-36 M6 0 L12 -30" stroke="#6f9a55" stroke-width="6"/><path d="M-6 0 H6" stroke="#fffdf6" stroke-width="7"/>',
          '<ellipse cy="-9" rx="16" ry="12" fill="#f0953a"/><path d="M-5 -20 Q-9 -9 -5 2 M5 -20 Q9 -9 5 2" fill="none" stroke-width="3"/><path d="M0 -20 q2 -6 6 -7" fill="none" stroke="#6f9a55" stroke-width="5"/>',
        })[row + 1], 0.86)
      end
    end
  end
  for x = -1.9, 1.9, 0.475 do out[#out + 1] = iso.box(x - 0.05, -1.78, 0, x + 0.05, -1.68, 0.55, "#fff5df", nil, 3) end
  out[#out + 1] = iso.stroke({ { -1.9, -1.78, 0.36 }, { 1.9, -1.78, 0.36 } }, ink, 8) .. iso.stroke({ { -1.9, -1.78, 0.36 }, { 1.9, -1.78, 0.36 } }, "#fff5df", 4)
  drawn[1] = table.concat(out)
end

-- A coop on stilts, and who lives there.
drawn[2] = plot() .. bush(-1.7, 1.3, "#8db06f", "#fffdf6")
  .. iso.box(-1.2, -0.5, 0, -1.05, -0.35, 0.5, "#935b35", nil, 4) .. iso.box(1.05, -0.5, 0, 1.2, -0.35, 0.5, "#935b35", nil, 4) .. iso.box(1.05, 1.05, 0, 1.2, 1.2, 0.5, "#935b35", nil, 4)
  .. ('<g transform="translate(0 -26)">%s</g>'):format(house(-1.25, -0.5, 1.25, 1.25, 1.5, "#d96a50", "#f0c680", { rise = 0.85, front = at(-24, -2, '<path d="M-20 0 V-28 Q-20 -46 0 -46 Q20 -46 20 -28 V0 Z" fill="#5a3825"/>') .. at(32, -36, pane(34, 28)), side = at(0, -52, '<circle r="17" fill="#fff5df" stroke="#5a3825" stroke-width="4.5"/><path d="M0 -9 Q8 2 5 8 Q0 12 -5 8 Q-8 2 0 -9 Z" fill="#f3d6a4" stroke="#5a3825" stroke-width="3.5"/>') }))
  .. iso.face({ { -0.75, -0.5, 0.5 }, { -0.2, -0.5, 0.5 }, { -0.2, -1.5, 0 }, { -0.75, -1.5, 0 } }, "#c08150", 4) .. iso.stroke({ { -0.75, -0.85, 0.33 }, { -0.2, -0.85, 0.33 } }, ink, 3) .. iso.stroke({ { -0.75, -1.18, 0.16 }, { -0.2, -1.18, 0.16 } }, ink, 3)
  .. hen(-1.5, -0.9) .. hen(0.7, -1.2, true) .. hen(1.7, -0.5, true)

-- The mill's wheel turns in the brook.
do
  local spokes = {}
  for i = 0, 7 do
    local a = math.pi * i / 4
    spokes[#spokes + 1] = ('<path d="M0 0 L%.1f %.1f"/>'):format(58 * math.cos(a), 58 * math.sin(a))
  end
  local wheel = ('<g fill="none" stroke="%s"><circle r="60" stroke-width="17"/><circle r="60" stroke="#b97a4a" stroke-width="8"/><g stroke-width="12">%s</g><g stroke="#c99058" stroke-width="5">%s</g></g><circle r="11" fill="#c99058" stroke="%s" stroke-width="4.5"/>'):format(ink, table.concat(spokes), table.concat(spokes), ink)
  drawn[3] = plot() .. iso.face(iso.rounded(1.3, -2, 2.25, 1.7, 0.4), "#8fc1c4", 4) .. iso.stroke({ { 1.7, -1.6 }, { 1.7, -0.9 } }, "#e6f6f3", 5) .. iso.stroke({ { 2, 0.4 }, { 2, 1.1 } }, "#e6f6f3", 5)
    .. house(-1.7, -0.9, 1.1, 1.3, 2.2, "#f8e3bb", "#5f93a0", { rise = 1, chimney = true, front = at(-34, 0, door("#a9683c")) .. at(32, -52, pane(38, 34, "#e58a7a")) })
    .. iso.on_left_wall(1.45, 0.1, 0.95, wheel)
    .. upright(-1.7, -1.5, 0, '<path d="M-20 0 Q-26 -28 -12 -38 Q-16 -46 -8 -46 H8 Q16 -46 12 -38 Q26 -28 20 0 Q0 6 -20 0 Z" fill="#fff0d0"/><path d="M-12 -38 H12" stroke="#c96b4b" stroke-width="5"/>') .. upright(-0.9, -1.6, 0, '<path d="M-18 0 Q-22 -24 -11 -32 Q-14 -40 -7 -40 H7 Q14 -40 11 -32 Q22 -24 18 0 Q0 6 -18 0 Z" fill="#f3dfb9"/><path d="M-11 -32 H11" stroke="#5f93a0" stroke-width="5"/>')
end

-- Chestnut trees in autumn, and a full basket.
local burr = '<g stroke-width="3"><circle r="11" fill="#b4bd6a"/><path d="M-6 4 Q0 -8 6 4 Q0 8 -6 4 Z" fill="#8a4a2c"/></g>'
drawn[4] = plot "#c9b67c" .. tree(-1.1, 1.4, "#d9923c", 0.72) .. tree(1.5, 1.2, "#e0a95e", 0.7) .. tree(-1.6, -0.3, "#c98a3a", 0.68) .. tree(0.9, -0.2, "#d97a45", 0.74)
  .. upright(-0.6, -0.6, 0, burr) .. upright(0.1, 0.3, 0, burr) .. upright(1.8, -0.9, 0, burr)
  .. upright(-0.3, -1.4, 0, '<path d="M-30 -26 Q0 -70 30 -26" fill="none" stroke="#935b35" stroke-width="7"/><g fill="#8a4a2c" stroke-width="3.5"><circle cx="-17" cy="-28" r="10"/><circle cx="1" cy="-33" r="11"/><circle cx="18" cy="-28" r="10"/></g><path d="M-34 -26 H34 L26 2 Q0 8 -26 2 Z" fill="#d9a45f"/><path d="M-30 -14 H30 M-12 -26 L-9 4 M12 -26 L9 4" stroke-width="3" fill="none"/>')

-- The tofu maker is up before the sun.
local cloth = '<path d="M-44 -78 H44 V-48 H-44 Z" fill="#5f93a0" stroke="#5a3825" stroke-width="4"/><path d="M-15 -78 V-48 M15 -78 V-48" stroke="#5a3825" stroke-width="3"/><circle cy="-63" r="8" fill="#fffdf6"/>'
drawn[5] = plot() .. bush(-1.9, 1.2, "#8db06f", "#f3a6a0") .. house(-1.6, -0.6, 1.5, 1.5, 2.15, "#fffaf0", "#84746c", { rise = 0.8, chimney = true, front = at(-18, 0, door("#c99058", 56, 80) .. cloth) .. at(52, -50, pane(34, 34)) })
  .. steam(-0.95, 0.8, 3.5) .. iso.box(-0.1, -1.7, 0, 1.5, -1.1, 0.5, "#c08150", nil, 4) .. iso.box(0.1, -1.58, 0.5, 0.55, -1.2, 0.75, "#fffdf6", "#fffdf6", 3.5) .. iso.box(0.75, -1.58, 0.5, 1.2, -1.2, 0.75, "#fffdf6", "#fffdf6", 3.5) .. bucket(-1.3, -1.3, "#fffdf6")

-- A barn, and Huahua.
local barn = '<path d="M-42 0 V-76 H42 V0 Z" fill="#b9503c" stroke="#fff5df" stroke-width="7"/><path d="M-42 0 L42 -76 M-42 -76 L42 0 M0 -76 V0" stroke="#fff5df" stroke-width="6"/><path d="M-46 2 V-80 H46 V2" fill="none" stroke="#5a3825" stroke-width="3.5"/>'
drawn[6] = plot "#c6cf8f" .. house(-1.7, -0.5, 1.5, 1.6, 2.2, "#d96a50", "#f3e6cd", { rise = 1.1, front = at(-4, 0, barn), side = at(0, -112, '<circle r="15" fill="#ffe9a8" stroke="#5a3825" stroke-width="4.5"/><path d="M0 -14 V14 M-14 0 H14" stroke="#5a3825" stroke-width="3.5"/>') })
  .. iso.body(iso.round(-1.6, -1.2, 0.42), 0, 0.7, "#f0c05a", nil, 4) .. cow(0.8, -1.4)

-- A pavilion under an osmanthus tree, with tea.
do
  local function post(x, y) return iso.box(x - 0.09, y - 0.09, 0.2, x + 0.09, y + 0.09, 2.35, "#c9503f", nil, 4) end
  local roof = iso.body(iso.round(0, 0, 1.5), 2.3, 2.45, "#5f8f93", "#7fb0ac", 5)
    .. iso.shape(("M%s Q%s %s Q%s %s Z"):format(iso.spot(-1.07, -1.07, 2.45), iso.spot(-0.3, -0.3, 2.8), iso.spot(0, 0, 3.6), iso.spot(0.3, 0.3, 2.8), iso.spot(1.07, 1.07, 2.45)), "#7fb0ac", 5)
    .. iso.stroke({ { 0, 0, 3.5 }, { -0.35, -1.3, 2.5 } }, "#5f8f93", 4) .. iso.stroke({ { 0, 0, 3.5 }, { 1.3, 0.35, 2.5 } }, "#5f8f93", 4)
    .. upright(0, 0, 3.6, '<circle cy="-6" r="9" fill="#ffd778"/>')
  local dots = {}
  for _, p in ipairs { { -30, -60 }, { -12, -78 }, { 8, -66 }, { 26, -74 }, { -20, -46 }, { 18, -50 }, { 0, -90 }, { -36, -74 }, { 34, -58 } } do dots[#dots + 1] = ('<circle cx="%g" cy="%g" r="4.5" fill="#ffcf5a" stroke="none"/>'):format(p[1], p[2]) end
  drawn[7] = plot() .. tree(1.7, 1.4, "#8db06f", 0.7) .. upright(1.7, 1.4, 0, table.concat(dots)) .. iso.body(iso.round(0, 0, 1.6), 0, 0.2, "#b9a58c", "#e2d3b4")
    .. post(0.9, 0.9) .. post(-1.05, 0.75) .. iso.body(iso.round(0, 0, 0.14), 0.2, 0.75, "#a9683c", nil, 4) .. iso.body(iso.round(0, 0, 0.5), 0.75, 0.88, "#d09560", nil, 4)
    .. upright(0, 0, 0.88, '<path d="M-12 -14 H8 Q12 -2 4 0 H-8 Q-16 -2 -12 -14 Z" fill="#fffdf6" stroke-width="3.5"/><path d="M-16 -10 h-6 M9 -10 q10 0 5 7" fill="none" stroke-width="3.5"/>') .. steam(0, 0, 1.2)
    .. post(-0.9, -0.9) .. post(1.05, -0.75) .. roof
end

-- A hut on the quay, with a boat alongside.
drawn[8] = iso.face(iso.rounded(-2.3, -2.1, 2.3, 0.4, 0.7), "#8fc1c4", 4) .. iso.stroke({ { -1.9, -1.7 }, { -1.2, -1.7 } }, "#e6f6f3", 5) .. iso.stroke({ { 1.3, -1.5 }, { 2, -1.5 } }, "#e6f6f3", 5)
  .. iso.face(iso.rounded(-2.1, 0.2, 2.1, 1.9, 0.5), "#dccd9c", 0) .. iso.box(-1.9, -0.6, 0, 1.9, 0.5, 0.3, "#b97a4a", "#d9a871", 5)
  .. iso.stroke({ { -0.95, -0.6, 0.3 }, { -0.95, 0.5, 0.3 } }, "#a9714a", 3) .. iso.stroke({ { 0, -0.6, 0.3 }, { 0, 0.5, 0.3 } }, "#a9714a", 3) .. iso.stroke({ { 0.95, -0.6, 0.3 }, { 0.95, 0.5, 0.3 } }, "#a9714a", 3)
  .. house(-1.5, 0.5, 1.1, 1.9, 2, "#6f9fa8", "#fff0d0", { rise = 0.75, front = at(-26, 0, door("#fff0d0", 40, 68)) .. at(32, -48, pane(36, 32)) })
  .. upright(1.65, 0.2, 0.3, '<path d="M0 0 V-74 M-26 -66 H26" stroke-width="6" stroke="#935b35"/><g fill="#c9dde0" stroke-width="3.5"><path d="M-16 -62 q-9 14 0 30 q9 -16 0 -30 M-16 -32 l-7 8 h14 Z"/><path d="M14 -62 q-9 14 0 30 q9 -16 0 -30 M14 -32 l-7 8 h14 Z"/></g>')
  .. upright(-0.5, -1.6, 0, '<path d="M-62 -22 Q0 -4 62 -22 Q54 12 24 14 H-24 Q-54 12 -62 -22 Z" fill="#d96a50"/><path d="M-62 -22 Q0 -4 62 -22 Q0 -36 -62 -22 Z" fill="#a9683c"/><path d="M-40 2 Q0 14 42 0" stroke="#fff5df" stroke-width="5" fill="none"/>')

-- The post office, and the box before it.
local letter = '<rect x="-30" y="-20" width="60" height="40" rx="5" fill="#fffdf6" stroke="#5a3825" stroke-width="4.5"/><path d="M-28 -17 L0 6 L28 -17" fill="none" stroke="#5a3825" stroke-width="4"/><circle cy="7" r="6" fill="#e0503f"/>'
drawn[9] = plot() .. bush(-1.9, 1.2, "#9dbb72", "#ffe08a") .. house(-1.6, -0.6, 1.5, 1.5, 2.25, "#9dbb8a", "#cf6a4c", { rise = 1, front = at(-36, 0, door("#fff0d0")) .. at(34, -56, letter), side = at(0, -72, pane(40, 40, "#f0c05a")) })
  .. upright(0.9, -1.5, 0, '<path d="M-18 0 V-50 Q-18 -68 0 -68 Q18 -68 18 -50 V0 Z" fill="#e0503f"/><path d="M-10 -44 H10" stroke-width="6"/><path d="M-20 -2 H20" stroke-width="8"/><path d="M-8 -32 H8 V-20 H-8 Z" fill="#fffdf6" stroke-width="3"/>') .. upright(-0.6, -1.5, 0, '<path d="M-22 0 V-24 L0 -34 L22 -24 V0 Z" fill="#d9a45f"/><path d="M-22 -24 L0 -14 L22 -24 M0 -14 V2" fill="none" stroke-width="3.5"/>')

-- The lighthouse on its rock.
drawn[10] = iso.face(iso.rounded(-2.3, -2, 2.3, 2, 0.9), "#8fc1c4", 4) .. iso.stroke({ { -1.6, -1.7 }, { -0.9, -1.7 } }, "#e6f6f3", 5) .. iso.stroke({ { 1.9, -0.6 }, { 1.9, 0.3 } }, "#e6f6f3", 5)
  .. iso.body(iso.rounded(-1.5, -1.3, 1.5, 1.3, 0.9), 0, 0.4, "#a99c8c", "#bcc48c", 5) .. house(-1.4, -0.1, 0.1, 1, 1.4, "#fff5df", "#cf6a4c", { rise = 0.8 })
  .. iso.body(iso.round(0.5, 0, 0.82), 0.4, 1.5, "#fffaf0", nil, 5) .. iso.body(iso.round(0.5, 0, 0.76), 1.5, 2.4, "#d96a50", nil, 5) .. iso.body(iso.round(0.5, 0, 0.7), 2.4, 3.2, "#fffaf0", nil, 5)
  .. iso.body(iso.round(0.5, 0, 0.88), 3.2, 3.32, "#84746c", nil, 4.5) .. upright(0.5, 0, 3.6, iso.glow(0, 0, 90, 0.6)) .. iso.body(iso.round(0.5, 0, 0.46), 3.32, 3.95, "#ffe08a", "#ffe08a", 4.5)
  .. upright(0.5, 0, 3.9, '<path d="M-40 4 Q0 22 40 4 L0 -42 Z" fill="#cf6a4c"/><circle cy="-44" r="6" fill="#ffd778"/>') .. upright(0.1, -0.55, 0.45, '<path d="M-13 0 V-30 Q-13 -42 0 -42 Q13 -42 13 -30 V0 Z" fill="#5f93a0"/>')

local made = {}
for type, drawing in ipairs(drawn) do made["building_" .. type] = iso.drawing({ left = 200, right = 215, up = 262, down = 105 }, drawing) end

-- What there is before: a plot with stakes and a rope round it, and planks that wait.
do
  local function stake(x, y) return iso.box(x - 0.07, y - 0.07, 0, x + 0.07, y + 0.07, 0.75, "#d9a871", nil, 4) end
  local function rope(x0, y0, x1, y1) return iso.stroke({ { x0, y0, 0.6 }, { (x0 + x1) / 2, (y0 + y1) / 2, 0.45 }, { x1, y1, 0.6 } }, ink, 7) .. iso.stroke({ { x0, y0, 0.6 }, { (x0 + x1) / 2, (y0 + y1) / 2, 0.45 }, { x1, y1, 0.6 } }, "#fff0d0", 3) end
  made.building_site = iso.drawing({ left = 200, right = 215, up = 262, down = 105 }, plot "#cfae78"
    .. stake(-1.8, 1.5) .. rope(-1.8, 1.5, 1.8, 1.5) .. stake(1.8, 1.5) .. rope(-1.8, 1.5, -1.8, -1.5) .. rope(1.8, 1.5, 1.8, -1.5)
    .. stake(-1.8, -1.5) .. rope(-1.8, -1.5, 1.8, -1.5) .. stake(1.8, -1.5))
end
return made
