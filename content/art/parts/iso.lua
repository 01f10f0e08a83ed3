-- Draws what stands on the restaurant's floor, all from the same side.
--
-- Places are measured in steps of the floor's grid: x towards the lower right, y towards the upper right, z upwards.
-- The light comes from the left: faces towards the lower left are light, those towards the lower right lie in shade.

local palette = dofile(content .. "/palette.lua")
local iso = {}

-- Canvas units for a step along either axis, and for one upwards: the grid has 31 steps on a line of 14 by 7 units.
local across, down, up = 1400 / 31, 700 / 31, 52

-- Colours ---------------------------------------------------------------------------------------------------------

local function channels(colour)
  local hex = palette[colour] or colour
  local r, g, b = hex:match("^#(%x%x)(%x%x)(%x%x)")
  if not r then error("there is no colour " .. tostring(colour), 3) end
  return tonumber(r, 16), tonumber(g, 16), tonumber(b, 16)
end

-- The colour that lies between two others.
function iso.mix(from, to, part)
  local r, g, b = channels(from)
  local r2, g2, b2 = channels(to)
  local function between(a, c) return math.floor(a + (c - a) * part + 0.5) end
  return ("#%02x%02x%02x"):format(between(r, r2), between(g, g2), between(b, b2))
end
local mix = iso.mix

function iso.light(colour, part) return mix(colour, "#fff3cf", part or 0.3) end
function iso.shade(colour, part) return mix(colour, "#7a3b3f", part or 0.28) end

-- Places ----------------------------------------------------------------------------------------------------------

function iso.at(x, y, z)
  return (x + y) * across, (x - y) * down - (z or 0) * up
end

local function spot(x, y, z) return ("%.1f %.1f"):format(iso.at(x, y, z)) end
iso.spot = spot

-- A path through points in space.
function iso.path(points, open)
  local parts = {}
  for i, p in ipairs(points) do
    parts[#parts + 1] = (i == 1 and "M" or "L") .. spot(p[1], p[2], p[3])
  end
  return table.concat(parts, " ") .. (open and "" or " Z")
end

-- Shapes ----------------------------------------------------------------------------------------------------------

local ink = palette.ink

-- Draws with another outline: what lies far away has a softer one.
function iso.with_ink(colour, draw)
  local before = ink
  ink = palette[colour] or colour
  local made = draw()
  ink = before
  return made
end

-- `line`: width of the outline, 0 for none. `with`: further attributes.
function iso.shape(path, fill, line, with)
  line = line or 5
  local stroke = line > 0 and (' stroke="%s" stroke-width="%s" stroke-linejoin="round" stroke-linecap="round"'):format(ink, line) or ""
  return ('<path d="%s" fill="%s"%s %s/>'):format(path, fill and (palette[fill] or fill) or "none", stroke, with or "")
end
local shape = iso.shape

function iso.face(points, fill, line, with) return shape(iso.path(points), fill, line, with) end

-- A line in space in a colour of its own.
function iso.stroke(points, colour, width, with)
  return ('<path d="%s" fill="none" stroke="%s" stroke-width="%s" stroke-linejoin="round" stroke-linecap="round" %s/>')
    :format(iso.path(points, true), palette[colour] or colour, width or 3, with or "")
end

-- A level disc.
function iso.disc(x, y, z, radius, fill, line, with)
  local cx, cy = iso.at(x, y, z)
  local rx = radius * across * 2 ^ 0.5
  line = line or 5
  return ('<ellipse cx="%.1f" cy="%.1f" rx="%.1f" ry="%.1f" fill="%s" %s %s/>'):format(cx, cy, rx, rx / 2, palette[fill] or fill,
    line > 0 and ('stroke="%s" stroke-width="%s"'):format(ink, line) or "", with or "")
end

-- The outline of a rectangle with round corners, seen from above, against the clock as seen on the screen.
function iso.rounded(x0, y0, x1, y1, radius)
  local points = {}
  local corners = { { x1 - radius, y1 - radius, 0 }, { x0 + radius, y1 - radius, 90 }, { x0 + radius, y0 + radius, 180 },
    { x1 - radius, y0 + radius, 270 } }
  local steps = radius > 0 and 6 or 0
  for _, c in ipairs(corners) do
    for i = 0, steps do
      local angle = math.rad(c[3] + (steps > 0 and i * 90 / steps or 45))
      local r = steps > 0 and radius or 0
      points[#points + 1] = { c[1] + r * math.cos(angle), c[2] + r * math.sin(angle) }
    end
  end
  return points
end

function iso.round(x, y, radius) return iso.rounded(x - radius, y - radius, x + radius, y + radius, radius) end

-- A body that stands upright on its outline. `colour` is its side towards the light; `top` that of its upper face.
-- `taper`: how much narrower it is below.
function iso.body(points, z0, z1, colour, top, line, taper)
  line = line or 5
  local outline = {} -- where two round corners meet, they share a point
  for i, p in ipairs(points) do
    local before = points[(i - 2) % #points + 1]
    if math.abs(p[1] - before[1]) + math.abs(p[2] - before[2]) > 1e-6 then outline[#outline + 1] = p end
  end
  local cx, cy = 0, 0
  for _, p in ipairs(outline) do cx, cy = cx + p[1] / #outline, cy + p[2] / #outline end
  local function low(p)
    local k = 1 - (taper or 0)
    return { cx + (p[1] - cx) * k, cy + (p[2] - cy) * k, z0 }
  end
  local lit, dark = colour, iso.shade(colour)
  local sides, edge = {}, {}
  local count = #outline
  local seen = {}
  for i = 1, count do
    local a, b = outline[i], outline[i % count + 1]
    local nx, ny = b[2] - a[2], a[1] - b[1] -- outwards
    local length = math.sqrt(nx * nx + ny * ny)
    if length > 1e-6 then
      nx, ny = nx / length, ny / length
      seen[i] = nx - ny > 1e-3
      if seen[i] then
        -- From the lower left (0) over the front to the lower right (1).
        local part = math.max(0, math.min(1, (nx + ny + 1) / 2))
        local fill = mix(lit, dark, part)
        sides[#sides + 1] = ('<path d="%s" fill="%s" stroke="%s" stroke-width="1"/>'):format(
          iso.path { { a[1], a[2], z1 }, { b[1], b[2], z1 }, low(b), low(a) }, fill, fill)
      end
    end
  end
  -- The outline: down on the left, along the bottom, up on the right.
  local first
  for i = 1, count do
    if seen[i] and not seen[(i - 2) % count + 1] then first = i end
  end
  if first and line > 0 then
    local p = outline[first]
    edge[1] = { p[1], p[2], z1 }
    local i = first
    while seen[i] do
      edge[#edge + 1] = low(outline[i])
      i = i % count + 1
      if i == first then break end
    end
    edge[#edge + 1] = low(outline[i])
    edge[#edge + 1] = { outline[i][1], outline[i][2], z1 }
  end
  local lid = {}
  for i, p in ipairs(outline) do lid[i] = { p[1], p[2], z1 } end
  return table.concat(sides) .. (#edge > 0 and shape(iso.path(edge, true), nil, line) or "")
    .. iso.face(lid, top or iso.light(colour), line)
end

-- A box. The edge between its two sides is drawn finer.
function iso.box(x0, y0, z0, x1, y1, z1, colour, top, line)
  line = line or 5
  return iso.face({ { x0, y0, z0 }, { x1, y0, z0 }, { x1, y0, z1 }, { x0, y0, z1 } }, colour, 0)
    .. iso.face({ { x1, y0, z0 }, { x1, y1, z0 }, { x1, y1, z1 }, { x1, y0, z1 } }, iso.shade(palette[colour] or colour), 0)
    .. iso.face({ { x0, y0, z1 }, { x1, y0, z1 }, { x1, y1, z1 }, { x0, y1, z1 } }, top or iso.light(colour), 0)
    .. (line > 0 and iso.stroke({ { x0, y0, z1 }, { x1, y0, z1 }, { x1, y1, z1 } }, ink, line * 0.6)
      .. iso.stroke({ { x1, y0, z0 }, { x1, y0, z1 } }, ink, line * 0.6)
      .. shape(iso.path { { x0, y0, z0 }, { x1, y0, z0 }, { x1, y1, z0 }, { x1, y1, z1 }, { x0, y1, z1 }, { x0, y0, z1 } }, nil, line) or "")
end

-- Flat drawings ---------------------------------------------------------------------------------------------------
--
-- They are drawn as seen from the front, 52 units to a step, y downwards, and laid onto a wall or the floor.

local function laid(x, y, z, a, b, c, d, inside)
  local px, py = iso.at(x, y, z)
  return ('<g transform="matrix(%.4f %.4f %.4f %.4f %.1f %.1f)">%s</g>'):format(a / up, b / up, c / up, d / up, px, py, inside)
end

-- On a wall that runs towards the upper right, and on one that runs towards the lower right.
function iso.on_left_wall(x, y, z, inside) return laid(x, y, z, across, -down, 0, up, inside) end
function iso.on_right_wall(x, y, z, inside) return laid(x, y, z, across, down, 0, up, inside) end

-- A soft shadow on the floor, drawn out to the right.
function iso.shadow(x, y, radius, wide)
  local cx, cy = iso.at(x, y, 0)
  local rx = radius * across * 2 ^ 0.5
  return ('<ellipse cx="%.1f" cy="%.1f" rx="%.1f" ry="%.1f" fill="%s" opacity="0.2"/>'):format(cx + 7, cy + 2, rx * (wide or 1), rx / 2, palette.shadow)
end

-- The same below something long.
function iso.shadow_of(x0, y0, x1, y1)
  local points = iso.rounded(x0, y0, x1, y1, math.min(x1 - x0, y1 - y0) / 2)
  return ('<g transform="translate(7 2)">%s</g>'):format(iso.face(points, "shadow", 0, 'opacity="0.2"'))
end

-- Light round a lamp, softer outwards.
function iso.glow(x, y, radius, strength)
  local name = ("glow%d"):format(math.floor((strength or 0.5) * 100 + 0.5))
  return ('<radialGradient id="%s"><stop offset="0" stop-color="#ffe08a" stop-opacity="%g"/><stop offset="0.45" stop-color="#ffe08a" stop-opacity="%g"/><stop offset="1" stop-color="#ffe08a" stop-opacity="0"/></radialGradient><circle cx="%g" cy="%g" r="%g" fill="url(#%s)" stroke="none"/>')
    :format(name, strength or 0.5, (strength or 0.5) * 0.45, x, y, radius, name)
end

-- A drawing round a point of the floor: how far it reaches from there, in canvas units.
function iso.drawing(reach, inside, scale)
  local left, up = math.ceil(reach.left), math.ceil(reach.up)
  local width, height = left + math.ceil(reach.right), up + math.ceil(reach.down)
  return ('<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d" data-pivot="%.4f %.4f" data-scale="%s"><g transform="translate(%d %d)">%s</g></svg>')
    :format(width, height, left / width, 1 - up / height, scale or 1, left, up, inside)
end

return iso
