-- The town around the restaurant. Places are those of the map's grid: x its columns, y its rows.
local iso = dofile(content .. "/art/parts/iso.lua")
local corner = dofile(content .. "/lua/floorplan.lua").border[1]
local mix, light, shade = iso.mix, iso.light, iso.shade

local far = "#8a6248" -- outlines that don't compete with the room's

-- Windows behind which somebody is at home, and the houses that may stand before them.
local homes, houses = {}, {}

local function covers(outline, px, py)
  local inside = false
  for i, a in ipairs(outline) do
    local b = outline[i % #outline + 1]
    if (a[2] > py) ~= (b[2] > py) and px < a[1] + (b[1] - a[1]) * (py - a[2]) / (b[2] - a[2]) then inside = not inside end
  end
  return inside
end

local dice = dofile(content .. "/art/parts/shapes.lua").dice

-- Pieces are drawn from the back to the front.
local function scene()
  local things = {}
  return {
    add = function(x, y, drawn) things[#things + 1] = { depth = y - x, order = #things, drawn = drawn } end,
    draw = function()
      table.sort(things, function(a, b)
        if a.depth ~= b.depth then return a.depth > b.depth end
        return a.order < b.order
      end)
      local out = {}
      for i, thing in ipairs(things) do out[i] = thing.drawn end
      return table.concat(out)
    end,
  }
end

local function moved(x, y, z, inside, scale)
  local px, py = iso.at(x, y, z)
  return ('<g transform="translate(%.1f %.1f) scale(%.2f)">%s</g>'):format(px, py, scale or 1, inside)
end

-- Ground ----------------------------------------------------------------------------------------------------------

local function ground(x0, y0, x1, y1, colour, line)
  return iso.face({ { x0, y0 }, { x1, y0 }, { x1, y1 }, { x0, y1 } }, colour, line or 0)
end

-- Flagstones, some of them lighter or darker.
local function paving(x0, y0, x1, y1, size, colour, roll)
  local out = { ground(x0, y0, x1, y1, colour) }
  for x = x0, x1 - size / 2, size do
    for y = y0, y1 - size / 2, size do
      local pick = roll(0, 1)
      if pick < 0.3 then
        out[#out + 1] = ground(x + 0.08, y + 0.08, math.min(x1, x + size) - 0.08, math.min(y1, y + size) - 0.08, mix(colour, pick < 0.15 and "#ffffff" or "#a98a68", 0.16))
      end
    end
  end
  local seam = mix(colour, "#8f6f52", 0.3)
  for x = x0, x1, size do out[#out + 1] = iso.stroke({ { x, y0 }, { x, y1 } }, seam, 2) end
  for y = y0, y1, size do out[#out + 1] = iso.stroke({ { x0, y }, { x1, y } }, seam, 2) end
  return table.concat(out)
end

-- Plants ----------------------------------------------------------------------------------------------------------

local function tree(leaf)
  local d, l = mix(leaf, "#35563f", 0.35), mix(leaf, "#fff0a0", 0.32)
  local pen = ('stroke="%s" stroke-width="4" stroke-linejoin="round"'):format(mix(far, leaf, 0.25))
  local blobs = { { 0, -150, 50 }, { -44, -118, 40 }, { 44, -122, 40 }, { -16, -98, 40 }, { 24, -94, 38 } }
  local out = { '<ellipse cx="10" cy="0" rx="62" ry="24" fill="#3a1f10" opacity="0.16"/>',
    ('<path d="M-9 2 L-7 -80 L8 -80 L11 2 Q0 8 -9 2 Z" fill="#a9764f" %s/>'):format(pen) }
  for _, b in ipairs(blobs) do out[#out + 1] = ('<circle cx="%g" cy="%g" r="%g" fill="%s" %s/>'):format(b[1], b[2], b[3], d, pen) end
  for _, b in ipairs(blobs) do out[#out + 1] = ('<circle cx="%g" cy="%g" r="%g" fill="%s"/>'):format(b[1], b[2], b[3] - 2, d) end
  for _, b in ipairs(blobs) do out[#out + 1] = ('<circle cx="%g" cy="%g" r="%g" fill="%s"/>'):format(b[1] - 5, b[2] - 7, b[3] * 0.78, leaf) end
  for i = 1, 3 do out[#out + 1] = ('<ellipse cx="%g" cy="%g" rx="%g" ry="%g" fill="%s"/>'):format(blobs[i][1] - 12, blobs[i][2] - 18, blobs[i][3] * 0.36, blobs[i][3] * 0.26, l) end
  return table.concat(out)
end

local function bush(leaf, flower)
  local pen = ('stroke="%s" stroke-width="4"'):format(mix(far, leaf, 0.25))
  local d = mix(leaf, "#35563f", 0.3)
  local out = { '<ellipse cx="6" cy="2" rx="40" ry="13" fill="#3a1f10" opacity="0.14"/>' }
  for _, b in ipairs { { -20, -16, 20 }, { 18, -15, 19 }, { 0, -26, 22 } } do out[#out + 1] = ('<circle cx="%g" cy="%g" r="%g" fill="%s" %s/>'):format(b[1], b[2], b[3], d, pen) end
  for _, b in ipairs { { -20, -16, 18 }, { 18, -15, 17 }, { 0, -26, 20 } } do out[#out + 1] = ('<circle cx="%g" cy="%g" r="%g" fill="%s"/>'):format(b[1], b[2], b[3], leaf) end
  if flower then
    for _, b in ipairs { { -24, -22 }, { -8, -34 }, { 12, -30 }, { 22, -14 }, { -12, -12 }, { 4, -18 } } do out[#out + 1] = ('<circle cx="%g" cy="%g" r="4.6" fill="%s"/>'):format(b[1], b[2], flower) end
  end
  return table.concat(out)
end

-- Houses ----------------------------------------------------------------------------------------------------------

local function pane(w, h, glass, flowers)
  return ('<rect x="%g" y="%g" width="%g" height="%g" rx="3" fill="#fff5df" stroke="%s" stroke-width="4"/><rect x="%g" y="%g" width="%g" height="%g" fill="%s"/><path d="M0 %g V%g M%g 0 H%g" stroke="#fff5df" stroke-width="5"/>')
      :format(-w / 2, -h / 2, w, h, far, -w / 2 + 6, -h / 2 + 6, w - 12, h - 12, glass, -h / 2, h / 2, -w / 2, w / 2)
    .. (flowers and ('<rect x="%g" y="%g" width="%g" height="12" fill="#a9683c" stroke="%s" stroke-width="3.5"/><g fill="%s"><circle cx="%g" cy="%g" r="7"/><circle cx="0" cy="%g" r="8"/><circle cx="%g" cy="%g" r="7"/></g>')
      :format(-w / 2 - 5, h / 2, w + 10, far, flowers, -w / 3, h / 2 - 2, h / 2 - 4, w / 3, h / 2 - 2) or "")
end

local function awning(w, colour)
  local out, count = {}, math.floor(w / 22)
  for i = 0, count - 1 do
    local a, b = -w / 2 + w * i / count, -w / 2 + w * (i + 1) / count
    out[#out + 1] = ('<path d="M%.1f 0 H%.1f L%.1f 44 Q%.1f 58 %.1f 44 Z" fill="%s" stroke="%s" stroke-width="3"/>'):format(a, b, b + 3, (a + b) / 2, a, i % 2 == 0 and colour or "#fffdf6", far)
  end
  return table.concat(out)
end

-- `look`: wall, roof, height in steps, shop (the colour of its awning).
local function house(x0, y0, x1, y1, look, roll)
  local h, wall, roof = look.height, look.wall, look.roof
  local lit, dark = wall, shade(wall, 0.2)
  local out = {
    iso.face({ { x0, y0, 0 }, { x1, y0, 0 }, { x1, y0, h }, { x0, y0, h } }, lit, 4),
    iso.face({ { x1, y0, 0 }, { x1, y1, 0 }, { x1, y1, h }, { x1, y0, h } }, dark, 4),
    iso.face({ { x0, y0, 0 }, { x1, y0, 0 }, { x1, y0, 0.5 }, { x0, y0, 0.5 } }, mix(lit, "#8f7a6a", 0.35), 0),
    iso.face({ { x1, y0, 0 }, { x1, y1, 0 }, { x1, y1, 0.5 }, { x1, y0, 0.5 } }, mix(dark, "#8f7a6a", 0.35), 0),
  }
  local glass, flowers = "#b9dadb", look.flowers or "#e58a7a"
  local function window(x, y, z)
    local home = roll(0, 1) < 0.3
    if home then homes[#homes + 1] = { x, y, z, depth = y0 - x1 } end
    return pane(62, 84, home and "#ffe3a0" or glass, roll(0, 1) < 0.55 and flowers)
  end
  local function storeys(from, to, place)
    local count = math.max(1, math.floor((to - from) / 3))
    for z = look.shop and 5.6 or 2.4, h - 1.2, 3.4 do
      for i = 1, count do
        local at = from + (to - from) * (i - 0.5) / count
        out[#out + 1] = place(at, z)
      end
    end
  end
  storeys(x0, x1, function(at, z) return iso.on_right_wall(at, y0, z, window(at, y0, z)) end)
  storeys(y0, y1, function(at, z) return iso.on_left_wall(x1, at, z, window(x1, at, z)) end)
  if look.shop then
    local function front(length)
      local w = length * 52
      return ('<rect x="%g" y="-40" width="%g" height="150" fill="#a9683c" stroke="%s" stroke-width="4"/><rect x="%g" y="-24" width="%g" height="112" fill="#ffe9b8"/><rect x="%g" y="-24" width="%g" height="134" fill="#7d5138" stroke="%s" stroke-width="3.5"/>')
        :format(-w / 2, w, far, -w / 2 + 12, w - 24, -26, 52, far) .. '<g transform="translate(0 -56)">' .. awning(w + 16, look.shop) .. "</g>"
    end
    out[#out + 1] = iso.on_right_wall((x0 + x1) / 2, y0, 2.2, front(math.min(6, x1 - x0 - 1.5)))
    out[#out + 1] = iso.on_left_wall(x1, (y0 + y1) / 2, 2.2, front(math.min(6, y1 - y0 - 1.5)))
  end
  -- A hipped roof with its rows of tiles.
  local o, rise = 0.5, math.min(x1 - x0, y1 - y0) * 0.36
  local a, b, c, d = { x0 - o, y0 - o, h }, { x1 + o, y0 - o, h }, { x1 + o, y1 + o, h }, { x0 - o, y1 + o, h }
  local inset = math.min(x1 - x0, y1 - y0) / 2 + o
  local r1, r2
  if x1 - x0 > y1 - y0 then r1, r2 = { x0 - o + inset, (y0 + y1) / 2, h + rise }, { x1 + o - inset, (y0 + y1) / 2, h + rise }
  else r1, r2 = { (x0 + x1) / 2, y0 - o + inset, h + rise }, { (x0 + x1) / 2, y1 + o - inset, h + rise } end
  local outline = {}
  for i, point in ipairs { { x0, y0, 0 }, { x1, y0, 0 }, { x1, y1, 0 }, c, r2, r1, a } do outline[i] = { iso.at(point[1], point[2], point[3]) } end
  houses[#houses + 1] = { depth = y0 - x1, outline = outline }
  local along_x = x1 - x0 > y1 - y0
  local function slope(p, q, top_q, top_p, colour)
    local rows = {}
    for i = 1, 6 do
      local k = i / 7
      local function on(u, v) return { u[1] + (v[1] - u[1]) * k, u[2] + (v[2] - u[2]) * k, u[3] + (v[3] - u[3]) * k } end
      rows[i] = iso.stroke({ on(p, top_p), on(q, top_q) }, shade(colour, 0.28), 3)
    end
    return iso.face({ p, q, top_q, top_p }, colour, 0) .. table.concat(rows) .. iso.face({ p, q, top_q, top_p }, nil, 4)
  end
  local pale, deep = light(roof, 0.12), shade(roof, 0.2)
  if along_x then
    out[#out + 1] = slope(d, a, r1, r1, shade(roof, 0.1)) .. slope(c, d, r1, r2, shade(roof, 0.1)) .. slope(a, b, r2, r1, pale) .. slope(b, c, r2, r2, deep)
  else
    out[#out + 1] = slope(d, a, r1, r2, shade(roof, 0.1)) .. slope(c, d, r2, r2, shade(roof, 0.1)) .. slope(a, b, r1, r1, pale) .. slope(b, c, r2, r1, deep)
  end
  if look.chimney then
    out[#out + 1] = iso.box(x0 + 2, (y0 + y1) / 2 + 1, h + 0.6, x0 + 2.9, (y0 + y1) / 2 + 1.9, h + rise + 1.3, "#c27a5c", nil, 4)
  end
  return table.concat(out)
end

-- Things on the street --------------------------------------------------------------------------------------------

local function lamp()
  return iso.shadow(0, 0, 0.4) .. ('<path d="M-8 0 L-5 -12 L-3.5 -176 L3.5 -176 L5 -12 L8 0 Z" fill="#5f7a78" stroke="%s" stroke-width="4" stroke-linejoin="round"/>'):format(far)
    .. ('<circle cx="0" cy="-196" r="42" fill="#ffd778" opacity="0.22"/><path d="M-13 -214 H13 L10 -178 H-10 Z" fill="#fff0b8" stroke="%s" stroke-width="4" stroke-linejoin="round"/><path d="M-18 -214 L0 -230 L18 -214 Z" fill="#5f7a78" stroke="%s" stroke-width="4" stroke-linejoin="round"/>'):format(far, far)
end

local function bench(along_x)
  local function b(x0, y0, z0, x1, y1, z1, c) if along_x then return iso.box(x0, y0, z0, x1, y1, z1, c, nil, 3.5) end return iso.box(y0, x0, z0, y1, x1, z1, c, nil, 3.5) end
  return b(-1.3, -0.3, 0, -1.1, 0.3, 0.6, "#7d8a86") .. b(1.1, -0.3, 0, 1.3, 0.3, 0.6, "#7d8a86") .. b(-1.5, -0.35, 0.6, 1.5, 0.35, 0.75, "#c99058")
end

local wall_colours = { "#f3dfb9", "#efcfae", "#dfe0c0", "#f0d9d0", "#e7dcc4", "#d9dcd4" }
local roofs = { "#cf7f5f", "#b9785c", "#7e9c95", "#c98f5e", "#a9746a" }
local leaves = { "#9dbb72", "#8db06f", "#b4bd6a", "#a7c080", "#e0a95e" }
local function pick_leaf(roll) return leaves[1 + math.floor(roll(0, #leaves - 0.001))] end

local town = {}

function town.scene()
  homes, houses = {}, {}
  local roll = dice(11)
  local flat, things = {}, scene()
  local function lay(text) flat[#flat + 1] = text end
  local function pick(list) return list[1 + math.floor(roll(0, #list - 0.001))] end

  -- The ground: grass, a canal with its promenade, and the two streets that meet at the corner.
  lay(ground(-70, -70, 90, 100, "#b9c98c"))
  lay(ground(-70, 7, 24, 100, "#e2cba0"))
  lay(paving(-54, -5, 32, 7, 2, "#ecd8b2", roll))
  lay(paving(24, -5, 32, 90, 2, "#ecd8b2", roll))
  lay(ground(-70, -15, 90, -5, "#d9c3a0"))
  lay(ground(-70, -14, 90, -5.6, "#8fc1c4"))
  for i = 1, 90 do
    local x, y = roll(-60, 80), roll(-13, -6.5)
    lay(iso.stroke({ { x, y }, { x + roll(0.8, 2.4), y } }, "#c4e2df", 4, 'opacity="0.7"'))
  end
  lay(iso.face({ { -70, -5.6, 0 }, { 90, -5.6, 0 }, { 90, -5.6, -0.9 }, { -70, -5.6, -0.9 } }, "#c7ae8c", 0))
  lay(iso.stroke({ { -70, -5.2 }, { 90, -5.2 } }, "#b3936f", 4))
  lay(iso.stroke({ { 32, 7 }, { 32, 100 } }, "#b3936f", 4))

  -- Houses behind the restaurant, street by street.
  local function row(x0, x1, y0, y1, height)
    local x = x1
    while x > x0 do
      local w = roll(8, 12)
      things.add(x, y0, house(x - w + 0.4, y0, x, y1, { wall = pick(wall_colours), roof = pick(roofs), height = height + roll(-0.8, 1.6), chimney = roll(0, 1) < 0.5, flowers = pick { "#e58a7a", "#f0c05a", "#c9779a" } }, roll))
      x = x - w - 0.3
    end
  end
  for i = 0, 4 do row(-60 + i * 4, 23.2, 44 + i * 16, 53 + i * 16, 7.5) end
  -- The neighbours: one at each side of the restaurant.
  things.add(1, 7, house(-9, 7.4, 1, 17, { wall = "#f0d2b0", roof = "#7e9c95", height = 9, shop = "#e58a6a", chimney = true }, roll))
  things.add(-9.6, 7, house(-20, 7.4, -9.4, 17, { wall = "#dfe0c0", roof = "#cf7f5f", height = 8, shop = "#7fa8a0" }, roll))
  things.add(-21, 7, house(-31, 7.4, -20.4, 17, { wall = "#f3dfb9", roof = "#b9785c", height = 9, chimney = true }, roll))
  things.add(23.2, 29.5, house(12, 29.6, 23.2, 39, { wall = "#efcfae", roof = "#cf7f5f", height = 9, shop = "#8fb36a", chimney = true }, roll))
  things.add(11, 29.5, house(0, 29.6, 11.4, 39, { wall = "#e7dcc4", roof = "#a9746a", height = 8.4 }, roll))
  things.add(-1, 29.5, house(-12, 21, -0.6, 31, { wall = "#f0d9d0", roof = "#c98f5e", height = 8 }, roll))
  things.add(-13, 29.5, house(-25, 21, -12.6, 31, { wall = "#d9dcd4", roof = "#cf7f5f", height = 8 }, roll))

  -- The park on the other side.
  for _ = 1, 150 do
    local x, y = roll(34, 76), roll(-3, 70)
    if roll(0, 1) < 0.62 then things.add(x, y, moved(x, y, 0, tree(pick_leaf(roll)), roll(0.8, 1.15)))
    else things.add(x, y, moved(x, y, 0, bush(pick(leaves), roll(0, 1) < 0.5 and pick { "#f3a6a0", "#ffe08a", "#ffffff" }))) end
  end
  -- The yards beside the restaurant, until it grows over them.
  for _, p in ipairs { { 2.4, 8 }, { 4.2, 8 }, { 22.2, 26 }, { 22.2, 27.6 } } do things.add(p[1], p[2], moved(p[1], p[2], 0, bush("#8db06f", "#f3a6a0"))) end
  things.add(3.2, 9, iso.box(2.7, 9, 0, 3.9, 10, 1.1, "#c08150", nil, 4))
  for _ = 1, 110 do
    local x, y = roll(-40, 80), roll(-48, -17)
    things.add(x, y, moved(x, y, 0, tree(pick_leaf(roll)), roll(0.8, 1.15)))
  end
  for i = -40, 24, 8 do things.add(i, -4, moved(i, -4.2, 0, lamp())) end
  for i = 12, 60, 9 do things.add(31, i, moved(31.3, i, 0, lamp())) end
  for i = -36, 20, 16 do things.add(i, -3.4, moved(i, -3.6, 0, bench(true))) end

  -- A little haze, so that the restaurant stands out.
  return table.concat(flat) .. things.draw() .. iso.face({ { -70, -70 }, { 100, -70 }, { 100, 110 }, { -70, 110 } }, "#fff1d0", 0, 'opacity="0.14"')
end

-- The lit windows that one can see, once the scene is drawn. `restaurant` is the outline of what stands before them all.
function town.windows(restaurant)
  local seen = {}
  for _, home in ipairs(homes) do
    local px, py = iso.at(home[1], home[2], home[3])
    local hidden = covers(restaurant, px, py)
    for _, house in ipairs(houses) do hidden = hidden or house.depth < home.depth and covers(house.outline, px, py) end
    if not hidden then seen[#seen + 1] = home end
  end
  return seen
end

-- Near us: trees where people come from and go to.
function town.front()
  local roll, things = dice(5), scene()
  for _, p in ipairs { { -1.5, 0.5, 1.7 }, { 0.5, -2, 1.3 }, { -2, 4.5, 1.5 }, { 28.5, 32, 1.6 }, { 31, 30.5, 1.4 }, { 33, 33, 1.7 } } do
    things.add(p[1], p[2], moved(p[1], p[2], 0, tree(pick_leaf(roll)), p[3]))
  end
  return things.draw()
end

-- A picture of it; `width` and `height` in canvas units round the middle of the map.
function town.picture(inside, width, height, scale)
  return ('<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d" data-scale="%s"><g transform="translate(%.0f %.0f)">%s</g></svg>')
    :format(width, height, scale, width / 2 + corner[1] * 100, height / 2 - corner[2] * 100, iso.with_ink(far, inside))
end

-- What grows elsewhere, too.
town.tree, town.bush = tree, bush

return town
