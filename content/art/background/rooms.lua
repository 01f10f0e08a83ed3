-- The rooms themselves: floor, walls, fence, door, worktop and till, each in several looks and grown with the room.
-- Floor, walls and fence are drawn round the first place of the room's floor, its left corner.
local iso = dofile(content .. "/art/parts/iso.lua")
local plan = dofile(content .. "/lua/floorplan.lua")
local mix, light, shade = iso.mix, iso.light, iso.shade
local made = {}

local height = 6.2 -- of the walls
local ink = "#5a3825"

-- How far a drawing reaches that is as wide as the room.
local function reach(size, up, down)
  return { left = 90, right = size * 2 * 45.16 + 40, up = up, down = down }
end

local function each(from, to, step, make)
  local out, i, at = {}, 0, from
  while at < to - 1e-6 do
    i = i + 1
    out[#out + 1] = make(at, math.min(at + step, to), i)
    at = at + step
  end
  return table.concat(out)
end

-- The same sequence every time, so that a picture only changes with its drawing.
local dice = dofile(content .. "/art/parts/shapes.lua").dice

local function square(x, y, x2, y2, colour, with) return iso.face({ { x, y }, { x2, y }, { x2, y2 }, { x, y2 } }, colour, 0, with) end

-- Floors ----------------------------------------------------------------------------------------------------------

local floors = {}

function floors.boards(low, high)
  local roll = dice(7)
  return square(low, low, high, high, "#d9a468") .. each(low, high, 1, function(y, y2, row)
    return each(low - (row * 2.7) % 5, high, 5, function(x, x2)
      local a, b = math.max(low, x), math.min(high, x2)
      if b <= a then return "" end
      return square(a, y, b, y2, mix("#dcaa70", "#cd9459", roll()))
        .. iso.stroke({ { a, y2 }, { a, y }, { b, y } }, "#b47a45", 2.5, 'opacity="0.75"')
        .. (roll() < 0.35 and iso.stroke({ { a + 0.8, y + 0.5 }, { math.min(b, a + 2 + roll()), y + 0.5 } }, "#b98250", 2, 'opacity="0.5"') or "")
    end)
  end)
end

-- Two kinds of tiles, with small ones between them.
function floors.tiles(low, high)
  local roll = dice(5)
  return square(low, low, high, high, "#efe0c2") .. each(low, high, 2, function(x, x2, i)
    return each(low, high, 2, function(y, y2, j)
      local c = (i + j) % 2 == 0 and mix("#f4e6ca", "#e9d7b4", roll()) or mix("#a9c2b0", "#9ab6a6", roll())
      return square(x, y, x2, y2, c) .. iso.stroke({ { x, y2 }, { x, y }, { x2, y } }, "#b9a17c", 2.5, 'opacity="0.8"')
    end)
  end) .. each(low + 2, high - 0.1, 2, function(x)
    return each(low + 2, high - 0.1, 2, function(y)
      return iso.face({ { x - 0.34, y }, { x, y - 0.34 }, { x + 0.34, y }, { x, y + 0.34 } }, "#cf7f63", 0)
    end)
  end)
end

-- Woven mats, each turned against the next, with narrow green bands.
function floors.bamboo(low, high)
  local roll = dice(11)
  return square(low, low, high, high, "#e6d29c") .. each(low, high, 2, function(x, x2, i)
    return each(low, high, 2, function(y, y2, j)
      local turned = (i + j) % 2 == 0
      local out = { square(x, y, x2, y2, mix("#efdfae", "#dcc88e", roll())) }
      for k = 1, 3 do
        local a = k * 0.5
        out[#out + 1] = turned and iso.stroke({ { x + a, y }, { x + a, y2 } }, "#bfa566", 2, 'opacity="0.55"') or iso.stroke({ { x, y + a }, { x2, y + a } }, "#bfa566", 2, 'opacity="0.55"')
      end
      return table.concat(out) .. iso.stroke({ { x, y2 }, { x, y }, { x2, y } }, "#8da368", 4, 'opacity="0.85"')
    end)
  end)
end

-- Dark boards in squares, with a gold flower where four of them meet.
function floors.lacquer(low, high)
  local roll = dice(13)
  return square(low, low, high, high, "#d49a6c") .. each(low, high, 3, function(x, x2, i)
    return each(low, high, 3, function(y, y2, j)
      local out = { square(x, y, x2, y2, (i + j) % 2 == 0 and mix("#d49a6c", "#c98d60", roll()) or mix("#dfa878", "#d69d6e", roll())) }
      for k = 1, 2 do
        local upright = (i + j) % 2 == 0
        if k < (upright and x2 - x or y2 - y) then out[#out + 1] = upright and iso.stroke({ { x + k, y }, { x + k, y2 } }, "#a8663f", 2, 'opacity="0.5"') or iso.stroke({ { x, y + k }, { x2, y + k } }, "#a8663f", 2, 'opacity="0.5"') end
      end
      return table.concat(out) .. iso.stroke({ { x, y2 }, { x, y }, { x2, y } }, "#a3573d", 3, 'opacity="0.8"')
    end)
  end) .. each(low + 3, high - 0.1, 3, function(x)
    return each(low + 3, high - 0.1, 3, function(y)
      return iso.face({ { x - 0.42, y }, { x, y - 0.42 }, { x + 0.42, y }, { x, y + 0.42 } }, "#eebf5c", 2) .. iso.disc(x, y, 0, 0.14, "#c9503f", 0)
    end)
  end)
end

local borders = { boards = "#b97a4a", tiles = "#cf7f63", bamboo = "#7f9c5c", lacquer = "#b8473a" }

local function floor(size, look)
  local low, high = -0.5, size - 0.5
  local border = borders[look]
  local function strip(a, b) return iso.stroke({ { a, a }, { b, a }, { b, b }, { a, b }, { a, a } }, border, 7, 'opacity="0.55"') end
  return iso.face({ { low, low, 0 }, { high, low, 0 }, { high, low, -0.35 }, { low, low, -0.35 } }, "#d9c8ae", 5)
    .. iso.face({ { high, low, 0 }, { high, high, 0 }, { high, high, -0.35 }, { high, low, -0.35 } }, "#b5a391", 5)
    .. floors[look](low, high) .. strip(low + 0.5, high - 0.5)
    .. iso.stroke({ { low, low }, { high, low }, { high, high } }, ink, 5)
end

-- On the walls: drawn as seen from the front, round their middle ----------------------------------------------------

local function rect(x, y, w, h, colour, line, round)
  return ('<rect x="%g" y="%g" width="%g" height="%g" rx="%g" fill="%s" stroke="%s" stroke-width="%g"/>'):format(x, y, w, h, round or 3, colour, line and ink or "none", line or 0)
end

local function window(w, h, curtain)
  local l, t = -w / 2, -h / 2
  local function arch(d) return ("M%g %g V%g Q%g %g 0 %g Q%g %g %g %g V%g Z"):format(l + d, -t - d * 0.7, t / 2, l + d, t + d, t + d, -l - d, t + d, -l - d, t / 2, -t - d * 0.7) end
  return ('<path d="%s" fill="#a9683c" stroke="%s" stroke-width="5" stroke-linejoin="round"/><path d="%s" fill="#bfe3e6" stroke="%s" stroke-width="3.5"/>'):format(arch(0), ink, arch(12), ink)
    .. ('<path d="M%g %g L%g %g H%g L%g %g Z" fill="#ffffff" opacity="0.55"/>'):format(l + 20, h * 0.2, -w / 8, t + 26, w / 10, l + 20, -t - 18)
    .. ('<path d="M0 %g V%g M%g 0 H%g" stroke="%s" stroke-width="4.5"/>'):format(t + 12, -t - 8, l + 12, -l - 12, ink)
    .. (curtain and ('<path d="M%g %g H%g Q%g %g %g %g Z M%g %g H%g Q%g %g %g %g Z" fill="%s" stroke="%s" stroke-width="4" stroke-linejoin="round"/>')
      :format(l - 4, t - 4, l + w * 0.42, l + w * 0.3, h * 0.1, l - 4, h * 0.3, -l + 4, t - 4, -l - w * 0.42, -l - w * 0.3, h * 0.1, -l + 4, h * 0.3, curtain, ink)
      .. rect(l - 14, t - 14, w + 28, 12, "#d49a63", 4) or "")
    .. rect(l - 12, -t - 6, w + 24, 13, "#d49a63", 4.5)
end

local function picture(w, h, inside) return rect(-w / 2, -h / 2, w, h, "#b97a4a", 4.5) .. rect(-w / 2 + 9, -h / 2 + 9, w - 18, h - 18, "#fff5df", 3) .. inside end
local landscape = '<path d="M-26 16 L-8 -10 L4 6 L14 -4 L27 16 Z" fill="#8db06f"/><circle cx="14" cy="-13" r="6" fill="#f5a35a"/>'
local bowl = '<path d="M-18 -2 H18 Q16 16 0 16 Q-16 16 -18 -2 Z" fill="#e0604a"/><path d="M-7 -10 q4 -6 0 -12 M5 -10 q4 -6 0 -12" stroke="#96704f" stroke-width="3" fill="none"/>'

local function menu_board()
  local out = { rect(-58, -74, 116, 148, "#b97a4a", 5), rect(-47, -63, 94, 126, "#4c5b54", 3.5), '<path d="M-20 -40 Q0 -56 20 -40 Z M-26 -36 H26" stroke="#fffdf6" stroke-width="4" fill="none" stroke-linecap="round"/>' }
  for i = 0, 3 do out[#out + 1] = ('<path d="M-34 %g h%g" stroke="#fffdf6" stroke-width="4.5" stroke-linecap="round"/><path d="M24 %g h10" stroke="#ffd778" stroke-width="4.5" stroke-linecap="round"/>'):format(-14 + i * 19, 34 - (i * 13) % 17, -14 + i * 19) end
  return table.concat(out)
end

local function clock()
  return ('<circle r="34" fill="#b97a4a" stroke="%s" stroke-width="5"/><circle r="25" fill="#fff5df" stroke="%s" stroke-width="3"/><path d="M0 0 V-16 M0 0 L11 6" stroke="%s" stroke-width="4" stroke-linecap="round"/>'):format(ink, ink, ink)
end

-- A lamp; its light lies on the wall.
local function sconce()
  return iso.glow(0, -8, 105, 0.6)
    .. ('<path d="M0 26 V4" stroke="%s" stroke-width="6"/><circle cy="28" r="8" fill="#d49a63" stroke="%s" stroke-width="4"/><path d="M-20 6 L-12 -24 H12 L20 6 Z" fill="#fff0b8" stroke="%s" stroke-width="4.5" stroke-linejoin="round"/>'):format(ink, ink, ink)
end

local function shelf(w, things)
  local out, colours = {}, { "#e0604a", "#7fb0ac", "#f0c05a", "#fffdf6", "#8db06f", "#c9779a" }
  local roll, x = dice(things), -w / 2 + 12
  while x < w / 2 - 26 do
    local wide, high = 16 + roll() * 12, 22 + roll() * 18
    out[#out + 1] = rect(x, -high, wide, high, colours[1 + math.floor(roll() * 5.99)], 3.5, 5) .. rect(x + 2, -high - 6, wide - 4, 7, "#d49a63", 3)
    x = x + wide + 6
  end
  return table.concat(out) .. rect(-w / 2, 0, w, 11, "#b97a4a", 4)
end

-- Walls -----------------------------------------------------------------------------------------------------------

local walls = {
  plaster = { upper = "#fbe9c6", panel = "#7fb0ac", rail = "#b97a4a", curtain = "#e0604a" },
  brick = { upper = "#e3e6c8", panel = "#cf8768", rail = "#8f5f40", curtain = "#f0c05a", bricks = true },
  leaves = { upper = "#e4efd0", panel = "#d9b77c", rail = "#a9794a", curtain = "#fffaf0", over = "#8db06f", leaves = true },
  lattice = { upper = "#f8dca6", panel = "#b8473a", rail = "#8f3a30", curtain = "#e0604a", over = "#eebf5c", lattice = true },
}

-- Sprigs on the wallpaper, and a paper flower in every second stripe.
local function pattern(look, length, rail, at)
  if not look.over then return "" end
  return each(0.5, length, 1, function(x, _, i)
    return each(rail + 0.6 + i % 2 * 0.45, height - 0.4, 0.9, function(z)
      if look.leaves then
        return iso.face({ at(x, z), at(x + 0.2, z + 0.16), at(x + 0.16, z + 0.42), at(x - 0.02, z + 0.24) }, look.over, 0, 'opacity="0.5"')
          .. iso.face({ at(x, z), at(x - 0.2, z + 0.1), at(x - 0.22, z + 0.34), at(x - 0.03, z + 0.2) }, look.over, 0, 'opacity="0.34"')
      end
      return i % 2 == 0 and iso.face({ at(x, z), at(x + 0.16, z + 0.16), at(x, z + 0.32), at(x - 0.16, z + 0.16) }, look.over, 0, 'opacity="0.6"') or ""
    end)
  end)
end

-- One wall: `at` gives a place on it, `tone` its share of the light.
local function side(length, look, at, tone)
  local rail = 2.1
  local function band(x0, x1, z0, z1, c, with) return iso.face({ at(x0, z0), at(x1, z0), at(x1, z1), at(x0, z1) }, c, 0, with) end
  local out = { band(0, length, 0, height, tone(look.upper)), band(0, length, 0, rail, tone(look.panel)) }
  out[#out + 1] = each(0, length, 2, function(x) return band(x, x + 1, rail, height, "#ffffff", 'opacity="0.26"') end) .. pattern(look, length, rail, at)
  if look.bricks then
    local roll = dice(3)
    out[#out + 1] = each(0, rail, 0.35, function(z, z2, row)
      return each(row % 2 * -0.5, length, 1, function(x, x2)
        return band(math.max(0, x) + 0.04, math.min(x2, length) - 0.04, z + 0.04, z2 - 0.04, tone(mix("#d8957a", "#bf7357", roll())))
      end)
    end)
  elseif look.leaves then -- a mat of bamboo canes
    out[#out + 1] = each(0, length, 0.5, function(x, _, i)
      return band(x + 0.05, x + 0.45, 0.25, rail, tone(i % 3 == 0 and "#e6c88f" or "#cfab70")) .. iso.stroke({ at(x + 0.05, 0.7 + i % 3 * 0.4), at(x + 0.45, 0.7 + i % 3 * 0.4) }, tone("#9c7a48"), 2.5)
    end)
  elseif look.lattice then
    out[#out + 1] = each(0, length, 1.5, function(x)
      local a, b, c, d = x + 0.22, x + 1.28, 0.45, rail - 0.25
      return band(a, b, c, d, tone("#c95a48")) .. iso.stroke({ at(a, c), at(b, c), at(b, d), at(a, d), at(a, c) }, tone("#eebf5c"), 3)
        .. iso.stroke({ at((a + b) / 2, c + 0.2), at(b - 0.2, (c + d) / 2), at((a + b) / 2, d - 0.2), at(a + 0.2, (c + d) / 2), at((a + b) / 2, c + 0.2) }, tone("#eebf5c"), 3)
    end)
  else
    out[#out + 1] = each(0, length, 1.5, function(x)
      return band(x + 0.2, x + 1.3, 0.45, rail - 0.25, tone(light(look.panel, 0.2)))
        .. iso.stroke({ at(x + 0.2, 0.45), at(x + 0.2, rail - 0.25), at(x + 1.3, rail - 0.25) }, tone(shade(look.panel, 0.35)), 3)
    end)
  end
  local function bar(z0, z1, c) return iso.face({ at(0, z0), at(length, z0), at(length, z1), at(0, z1) }, tone(c), 3.5) end
  return table.concat(out) .. bar(0, 0.24, look.rail) .. bar(rail, rail + 0.2, look.rail) .. bar(height - 0.2, height, light(look.rail, 0.2))
    .. iso.face({ at(0, 0), at(length, 0), at(length, height), at(0, height) }, nil, 6)
end

-- What the kitchen keeps along the right wall: stove, oven and sink under a hood and shelves.
local function kitchen(high, long)
  local y, steel = high, "#b9c4c2"
  local out = { iso.on_right_wall(2.4, y, 4.0, shelf(150, 2)), iso.on_right_wall(2.4, y, 5.1, shelf(150, 9)) }
  out[#out + 1] = iso.box(0.4, y - 1.25, 0, 3.4, y, 1.55, "#e8d2ac", "#f6ead2")
    .. iso.on_right_wall(1.9, y - 1.25, 0.75, rect(-62, -26, 56, 56, "#f3dfb9", 3.5) .. rect(6, -26, 56, 56, "#f3dfb9", 3.5) .. '<path d="M-14 -4 v12 M14 -4 v12" stroke="#96704f" stroke-width="5" stroke-linecap="round"/>')
  -- The stove with two pans and its hood.
  out[#out + 1] = iso.box(3.7, y - 1.3, 0, 6.7, y, 1.55, steel, "#6a7674")
    .. iso.on_right_wall(5.2, y - 1.3, 0.7, rect(-52, -16, 104, 50, "#54605f", 4) .. rect(-42, -8, 84, 32, "#ffb866", 3) .. '<path d="M-46 -26 H46" stroke="#5a3825" stroke-width="5" stroke-linecap="round"/>')
  for _, x in ipairs { 4.5, 5.9 } do
    out[#out + 1] = iso.body(iso.round(x, y - 0.7, 0.44), 1.58, 2.0, x < 5 and "#e0604a" or "#5f93a0", x < 5 and "#f0d9a0" or "#e9b26a", 4)
  end
  local px, py = iso.at(4.5, y - 0.7, 2.4)
  out[#out + 1] = ('<path d="M%g %g q10 -12 0 -24 q-10 -12 2 -24" fill="none" stroke="#ffffff" stroke-width="6" stroke-linecap="round" opacity="0.7"/>'):format(px, py)
  out[#out + 1] = iso.body({ { 6.4, y }, { 4.0, y }, { 4.0, y - 1.1 }, { 6.4, y - 1.1 } }, 4.3, 4.6, steel, light(steel, 0.3))
    .. iso.body({ { 5.7, y }, { 4.7, y }, { 4.7, y - 0.6 }, { 5.7, y - 0.6 } }, 4.6, height + 0.3, steel, light(steel, 0.3))
  if long then
    out[#out + 1] = iso.on_right_wall(8.6, y, 4.4, shelf(130, 4)) .. iso.box(7.1, y - 1.3, 0, 9.6, y, 3.6, "#dfe6dc", "#f6f4e6")
      .. iso.on_right_wall(8.35, y - 1.3, 1.8, '<path d="M-62 10 H62 M-44 -8 v-22 M-44 26 v22" stroke="#5a3825" stroke-width="5" stroke-linecap="round"/>')
  end
  return table.concat(out)
end

local function bare_wall(size, look)
  local low, high, t = -0.5, size - 0.5, 0.45
  local function shaded(c) return shade(c, 0.13) end
  return table.concat {
    side(size, look, function(x, z) return { low, low + x, z } end, shaded),
    side(size, look, function(x, z) return { low + x, high, z } end, function(c) return c end),
    -- Where the walls are cut through.
    iso.face({ { low, low, height }, { low, high, height }, { high, high, height }, { high, high + t, height }, { low - t, high + t, height }, { low - t, low, height } }, "#f3dcae", 6),
    iso.face({ { low, low, 0 }, { low, low, height }, { low - t, low, height }, { low - t, low, 0 } }, "#e3c08a", 6),
    iso.face({ { high, high, 0 }, { high, high, height }, { high, high + t, height }, { high, high + t, 0 } }, "#c9a06c", 6),
  }
end

local function wall(room, look, level)
  local low, high = -0.5, room.size - 0.5
  local out = { bare_wall(room.size, look) }
  local function left(y, z, d) out[#out + 1] = iso.on_left_wall(low, y, z, d) end
  local function right(x, z, d) out[#out + 1] = iso.on_right_wall(x, high, z, d) end
  left(0.5, 4.1, picture(72, 84, bowl))
  for _, y in ipairs(room.lamps.left) do left(y - 3, 4.15, window(150, 168, look.curtain)) end
  for _, y in ipairs(room.lamps.left) do left(y, 4.2, sconce()) end
  out[#out + 1] = kitchen(high, level > 1)
  local x = level == 1 and 8.9 or 11.6
  right(x, 4.0, menu_board())
  right(x + 4.7, 4.15, window(150, 168, look.curtain))
  right(x + (level == 1 and 7.4 or 9), 4.7, clock())
  for _, lamp in ipairs(room.lamps.right) do right(lamp, 4.2, sconce()) end
  return table.concat(out)
end

-- The fence: boxes of flowers along the two open sides, with a way through for the door ------------------------------

local flower_colours = { "#e0604a", "#f3a6a0", "#ffd778", "#fffdf6", "#c9779a" }

local function flowers(x0, y0, x1, y1, z, roll)
  local out, count = {}, math.floor(((x1 - x0) + (y1 - y0)) * 2.1)
  for i = 0, count do
    local k = (i + 0.5) / (count + 1)
    local px, py = iso.at(x0 + (x1 - x0) * k, y0 + (y1 - y0) * k, z)
    local leaf = mix("#8db06f", "#6f9553", roll())
    out[#out + 1] = ('<circle cx="%.1f" cy="%.1f" r="%.1f" fill="%s" stroke="%s" stroke-width="4"/>'):format(px, py - 4, 12 + roll() * 4, leaf, ink)
  end
  for i = 0, count do
    local k = (i + 0.5) / (count + 1)
    local px, py = iso.at(x0 + (x1 - x0) * k, y0 + (y1 - y0) * k, z)
    out[#out + 1] = ('<circle cx="%.1f" cy="%.1f" r="11" fill="%s"/>'):format(px, py - 4, mix("#9bbd78", "#7fa65a", roll()))
    if roll() < 0.75 then
      out[#out + 1] = ('<circle cx="%.1f" cy="%.1f" r="5.6" fill="%s" stroke="%s" stroke-width="2.5"/>'):format(px + roll() * 10 - 5, py - 9 - roll() * 5, flower_colours[1 + math.floor(roll() * 4.99)], ink)
    end
  end
  return table.concat(out)
end

local fences = {}

function fences.flowers(x0, y0, x1, y1, roll)
  local along_x = x1 - x0 > y1 - y0
  local wood = "#c08150"
  return iso.box(x0, y0, 0, x1, y1, 0.5, wood, "#7a5138")
    .. (along_x and iso.stroke({ { x0, y0, 0.25 }, { x1, y0, 0.25 } }, shade(wood, 0.3), 3) or iso.stroke({ { x1, y0, 0.25 }, { x1, y1, 0.25 } }, shade(wood, 0.45), 3))
    .. flowers(along_x and x0 or (x0 + x1) / 2, along_x and (y0 + y1) / 2 or y0, along_x and x1 or (x0 + x1) / 2, along_x and (y0 + y1) / 2 or y1, 0.55, roll)
end

function fences.pickets(x0, y0, x1, y1)
  local along_x = x1 - x0 > y1 - y0
  local m = along_x and (y0 + y1) / 2 or (x0 + x1) / 2
  local function b(a0, a1, w, z0, z1) if along_x then return iso.box(a0, m - w, z0, a1, m + w, z1, "#fffaf0", "#ffffff", 4) end return iso.box(m - w, a0, z0, m + w, a1, z1, "#fffaf0", "#ffffff", 4) end
  local from, to = along_x and x0 or y0, along_x and x1 or y1
  local out = { b(from, to, 0.05, 0.42, 0.56) }
  local count = math.floor((to - from) / 0.74)
  for i = 0, count do
    -- Those along the second side are drawn from the back.
    local k = along_x and i or count - i
    local a = from + (to - from - 0.34) * k / count
    out[#out + 1] = b(a, a + 0.34, 0.07, 0, 0.84)
  end
  return table.concat(out)
end

-- A clipped hedge behind bamboo canes.
function fences.hedge(x0, y0, x1, y1, roll)
  local along_x = x1 - x0 > y1 - y0
  local out = { iso.box(x0, y0, 0, x1, y1, 0.85, "#8db06f", "#a9c987") }
  local from, to = along_x and x0 or y0, along_x and x1 or y1
  local count = math.floor((to - from) * 5)
  for i = 1, count do
    local a, across = from + (to - from) * (i - 0.5) / count, 0.08 + roll() * 0.54
    local px, py = iso.at(along_x and a or x0 + across, along_x and y0 + across or a, 0.86)
    out[#out + 1] = ('<circle cx="%.1f" cy="%.1f" r="%.1f" fill="%s"/>'):format(px, py, 5 + roll() * 3, mix("#b9d897", "#8fb56c", roll()))
    if roll() < 0.16 then out[#out + 1] = ('<circle cx="%.1f" cy="%.1f" r="6" fill="#fffaf0" stroke="%s" stroke-width="2.5"/><circle cx="%.1f" cy="%.1f" r="2" fill="#ffd778"/>'):format(px, py - 3, ink, px, py - 3) end
  end
  for k = 0, 1 do
    local z = 0.28 + k * 0.34
    local line = along_x and { { x0, y0 - 0.04, z }, { x1, y0 - 0.04, z } } or { { x1 + 0.04, y0, z }, { x1 + 0.04, y1, z } }
    out[#out + 1] = iso.stroke(line, ink, 10) .. iso.stroke(line, "#e6c88f", 5)
  end
  return table.concat(out)
end

-- A red rail on posts with gold heads.
function fences.rail(x0, y0, x1, y1)
  local along_x = x1 - x0 > y1 - y0
  local m = along_x and (y0 + y1) / 2 or (x0 + x1) / 2
  local function b(a0, a1, w, z0, z1, c, top) if along_x then return iso.box(a0, m - w, z0, a1, m + w, z1, c, top, 4) end return iso.box(m - w, a0, z0, m + w, a1, z1, c, top, 4) end
  local from, to = along_x and x0 or y0, along_x and x1 or y1
  local out = { b(from, to, 0.05, 0.12, 0.24, "#b8473a") }
  local count = math.max(2, math.floor((to - from) / 0.5))
  for i = 1, count - 1 do
    local k = along_x and i or count - i
    local a = from + (to - from) * k / count
    out[#out + 1] = b(a - 0.05, a + 0.05, 0.05, 0.24, 0.62, "#d8604c")
  end
  out[#out + 1] = b(from, to, 0.08, 0.62, 0.78, "#c9503f", "#e67a62")
  for k = 0, 1 do
    local a = (along_x and k or 1 - k) == 0 and from or to - 0.26
    out[#out + 1] = b(a, a + 0.26, 0.15, 0, 0.95, "#b8473a") .. b(a - 0.03, a + 0.29, 0.18, 0.95, 1.1, "#eebf5c", "#ffe08a")
  end
  return table.concat(out)
end

local function fence(room, look)
  local roll, f, size = dice(21), fences[look], room.size
  local gate = { room.gate[1] - 1.3, room.gate[1] + 1.3 }
  local near, far = -1.3, size + 0.3
  local out = {}
  local function pieces(from, to, make)
    local count = math.max(1, math.floor((to - from) / 3 + 0.5))
    for i = 0, count - 1 do out[#out + 1] = make(from + (to - from) * i / count + 0.08, from + (to - from) * (i + 1) / count - 0.08) end
  end
  -- From the back to the front: first the right side, downwards.
  local count = math.floor(size / 3)
  for i = count - 1, 0, -1 do out[#out + 1] = f(far - 0.7, size * i / count - 0.3, far, size * (i + 1) / count - 0.5, roll) end
  pieces(-0.5, gate[1] - 0.2, function(a, b) return f(a, near, b, near + 0.7, roll) end)
  pieces(gate[2] + 0.2, far, function(a, b) return f(a, near, b, near + 0.7, roll) end)
  -- The mat at the door.
  out[#out + 1] = square(gate[1] + 0.45, -2.2, gate[2] - 0.45, -0.7, "#a9523a") .. iso.stroke({ { gate[1] + 0.65, -2 }, { gate[2] - 0.65, -2 }, { gate[2] - 0.65, -0.9 }, { gate[1] + 0.65, -0.9 }, { gate[1] + 0.65, -2 } }, "#ffd778", 4)
    .. iso.face({ { gate[1] + 0.45, -2.2 }, { gate[2] - 0.45, -2.2 }, { gate[2] - 0.45, -0.7 }, { gate[1] + 0.45, -0.7 } }, nil, 4)
  return table.concat(out)
end

-- The door: an arch that people walk through, drawn round the middle of its threshold ---------------------------------

local function sign(colour)
  return rect(-56, -30, 112, 60, colour, 5, 12) .. rect(-47, -21, 94, 42, "#fff5df", 3, 8)
    .. '<part name="chestnut" transform="translate(-17 -19) scale(0.42)"/><path d="M-36 -8 h10 M-38 2 h12 M-34 12 h8 M26 -8 h10 M26 2 h12 M26 12 h8" stroke="#a9683c" stroke-width="4" stroke-linecap="round"/>'
end

local doors = {}

function doors.arch(level)
  local wood, w, h = "#c08150", 1.3, 4.1
  local out = { iso.box(w, -0.18, 0, w + 0.34, 0.16, h, wood), iso.box(-w - 0.34, -0.18, 0, -w, 0.16, h, wood) }
  out[#out + 1] = iso.box(-w - 0.6, -0.22, h, w + 0.6, 0.2, h + 0.36, wood)
  -- Leaves climb over it.
  local roll = dice(level * 9)
  local function leaf(x, z, r)
    local px, py = iso.at(x, -0.2, z)
    return ('<circle cx="%.1f" cy="%.1f" r="%.1f" fill="%s" stroke="%s" stroke-width="4"/>'):format(px, py, r, mix("#8db06f", "#6f9553", roll()), ink)
  end
  local spots = { { -1.8, h + 0.4, 15 }, { -1.3, h + 0.62, 17 }, { -0.7, h + 0.55, 13 }, { -1.75, h - 0.2, 13 }, { 1.75, h + 0.5, 16 }, { 1.3, h + 0.66, 13 }, { 1.72, h - 0.1, 12 }, { -1.62, h - 0.7, 10 } }
  if level > 1 then for i = -4, 4 do spots[#spots + 1] = { i * 0.38, h + 0.6 + (i % 2) * 0.14, 15 } end end
  for _, s in ipairs(spots) do out[#out + 1] = leaf(s[1], s[2], s[3]) end
  for _, s in ipairs(spots) do
    local px, py = iso.at(s[1], -0.2, s[2])
    out[#out + 1] = ('<circle cx="%.1f" cy="%.1f" r="%.1f" fill="%s"/>'):format(px, py, s[3] - 2, mix("#9bbd78", "#7fa65a", roll()))
    if roll() < 0.7 then out[#out + 1] = ('<circle cx="%.1f" cy="%.1f" r="5.5" fill="%s" stroke="%s" stroke-width="2.5"/>'):format(px + 3, py - 4, flower_colours[1 + math.floor(roll() * 4.99)], ink) end
  end
  out[#out + 1] = iso.stroke({ { -0.7, -0.22, h }, { -0.7, -0.22, h - 0.35 } }, ink, 4) .. iso.stroke({ { 0.7, -0.22, h }, { 0.7, -0.22, h - 0.35 } }, ink, 4)
    .. iso.on_right_wall(0, -0.24, h - 0.9, sign("#a9683c"))
  return table.concat(out)
end

function doors.awning()
  local w, h = 1.3, 3.9
  local metal = "#6f8f8c"
  local cloth = "#5f93a0"
  local out = { iso.box(w, -0.12, 0, w + 0.24, 0.12, h, metal), iso.box(-w - 0.24, -0.12, 0, -w, 0.12, h, metal) }
  local x0, x1, y0, y1, z0, z1, count = -w - 0.8, w + 0.8, -1.0, 0.5, h - 0.35, h + 0.75, 7
  for i = 0, count - 1 do
    local a, b = x0 + (x1 - x0) * i / count, x0 + (x1 - x0) * (i + 1) / count
    local c = i % 2 == 0 and cloth or "#fffdf6"
    out[#out + 1] = iso.face({ { a, y0, z0 }, { b, y0, z0 }, { b, y1, z1 }, { a, y1, z1 } }, c, 3)
    local p, q = { iso.at(a, y0, z0) }, { iso.at(b, y0, z0) }
    out[#out + 1] = iso.shape(("M%.1f %.1f L%.1f %.1f L%.1f %.1f Q%.1f %.1f %.1f %.1f Z"):format(p[1], p[2], q[1], q[2], q[1], q[2] + 16, (p[1] + q[1]) / 2, (p[2] + q[2]) / 2 + 30, p[1], p[2] + 16), c, 3.5)
  end
  out[#out + 1] = iso.face({ { x1, y0, z0 }, { x1, y1, z1 }, { x1, y1, z0 } }, shade(cloth, 0.3), 4)
    .. iso.face({ { x0, y0, z0 }, { x1, y0, z0 }, { x1, y1, z1 }, { x0, y1, z1 } }, nil, 5)
    .. iso.stroke({ { 0, y0, z0 - 0.3 }, { 0, y0, z0 - 0.5 } }, ink, 4) .. iso.on_right_wall(0, y0, z0 - 1.0, '<g transform="scale(0.86)">' .. sign("#6f8f8c") .. "</g>")
  return table.concat(out)
end

-- A round gate of bent bamboo with leaves.
function doors.moon(level)
  local out, w, h = {}, 1.62, 2.35
  local function ring(radius, y, colour, width)
    local points = {}
    for i = -4, 28 do
      local a = math.pi * i / 24
      points[#points + 1] = { radius * math.cos(a), y, h + radius * 1.12 * math.sin(a) }
    end
    table.insert(points, 1, { points[1][1], y, 0 })
    points[#points + 1] = { points[#points][1], y, 0 }
    return iso.stroke(points, colour, width)
  end
  out[#out + 1] = ring(w + 0.1, 0.1, ink, 24) .. ring(w + 0.1, 0.1, "#a9794a", 15) .. ring(w, -0.1, ink, 27) .. ring(w, -0.1, "#e0bd80", 18) .. ring(w - 0.05, -0.12, "#f3dba6", 5)
  local roll = dice(level * 7 + 2)
  for i = 0, level > 1 and 26 or 15 do
    local a = math.pi * (i / (level > 1 and 26 or 24))
    local px, py = iso.at((w + 0.06) * math.cos(a), -0.12, h + w * 1.14 * math.sin(a))
    local turn = roll() * 360
    out[#out + 1] = ('<g transform="translate(%.1f %.1f) rotate(%.0f)"><path d="M0 0 C-10 -8 -9 -24 0 -30 C9 -24 10 -8 0 0 Z" fill="%s" stroke="%s" stroke-width="3.5"/></g>'):format(px, py, turn, mix("#a2c97c", "#7fa65a", roll()), ink)
    if roll() < 0.34 then out[#out + 1] = ('<circle cx="%.1f" cy="%.1f" r="8" fill="#fffaf0" stroke="%s" stroke-width="3"/><circle cx="%.1f" cy="%.1f" r="2.8" fill="#ffd778"/>'):format(px, py, ink, px, py) end
  end
  out[#out + 1] = iso.stroke({ { -0.6, -0.14, h + 1.6 }, { -0.6, -0.14, h + 1 } }, ink, 4) .. iso.stroke({ { 0.6, -0.14, h + 1.6 }, { 0.6, -0.14, h + 1 } }, ink, 4) .. iso.on_right_wall(0, -0.2, h + 0.75, '<g transform="scale(0.86)">' .. sign("#7f9c5c") .. "</g>")
  return table.concat(out)
end

-- Red posts under a small roof, with a lantern on either side.
function doors.gate(level)
  local w, h, red = 1.35, 4.0, "#c9503f"
  local out = { iso.box(w, -0.16, 0, w + 0.32, 0.16, h, red), iso.box(-w - 0.32, -0.16, 0, -w, 0.16, h, red) }
  out[#out + 1] = iso.box(-w - 0.7, -0.2, h - 0.1, w + 0.7, 0.2, h + 0.22, red) .. iso.box(-w - 0.32, -0.12, h - 0.85, w + 0.32, 0.12, h - 0.62, "#eebf5c", "#ffe08a", 4)
  local x, z, rise = w + 0.8, h + 0.22, 0.5
  out[#out + 1] = iso.face({ { x, -0.55, z }, { x, 0.5, z }, { x - 0.1, 0, z + rise } }, "#6b4a52", 5)
    .. iso.face({ { -x, -0.55, z }, { x, -0.55, z }, { x - 0.1, 0, z + rise }, { -x + 0.1, 0, z + rise } }, "#8a6468", 5)
  for i = 1, 8 do
    local a = -x + 2 * x * i / 9
    out[#out + 1] = iso.stroke({ { a, -0.55, z }, { a * 0.95, 0, z + rise } }, "#64454d", 4)
  end
  out[#out + 1] = iso.stroke({ { -x + 0.1, 0, z + rise }, { x - 0.1, 0, z + rise } }, ink, 14) .. iso.stroke({ { -x + 0.1, 0, z + rise }, { x - 0.1, 0, z + rise } }, "#eebf5c", 7)
    .. iso.stroke({ { -x, -0.57, z }, { x, -0.57, z } }, "#eebf5c", 6)
  for _, a in ipairs { -w - 0.5, w + 0.5 } do
    local px, py = iso.at(a, -0.5, z - 0.1)
    out[#out + 1] = ('<g transform="translate(%.1f %.1f) scale(%g)">%s<part name="festive" transform="translate(-40 0)"/></g>'):format(px, py, level > 1 and 0.9 or 0.75, iso.glow(0, 55, 75, 0.45))
  end
  out[#out + 1] = iso.on_right_wall(0, -0.24, h - 0.55, '<g transform="scale(0.8)">' .. sign("#b8473a") .. "</g>")
  return table.concat(out)
end

-- Worktop and till ------------------------------------------------------------------------------------------------

local tops = {
  wood = { front = "#c08150", top = "#edc791", panel = "#d19a66" },
  marble = { front = "#7fa8a0", top = "#fdf8ec", panel = "#98bcb2" },
  rattan = { front = "#cfab70", top = "#f6efd8", panel = "#e3c68c", woven = "#a9854f" },
  lacquer = { front = "#b8473a", top = "#8a4a3c", panel = "#c95a48", gold = "#eebf5c" },
}

local function counter(x0, y0, x1, y1, z, look)
  local out = { iso.box(x0, y0, 0, x1, y1, z - 0.16, look.front), iso.box(x0 - 0.14, y0 - 0.14, z - 0.18, x1 + 0.14, y1 + 0.1, z, light(look.top, 0.1), look.top) }
  local count = math.floor((x1 - x0) / 1.45)
  for i = 0, count - 1 do
    local a, b = x0 + (x1 - x0) * i / count + 0.14, x0 + (x1 - x0) * (i + 1) / count - 0.14
    out[#out + 1] = iso.face({ { a, y0, 0.2 }, { b, y0, 0.2 }, { b, y0, z - 0.42 }, { a, y0, z - 0.42 } }, look.panel, 3)
    if look.woven then
      for k = 1, 4 do
        local c = a + (b - a) * k / 5
        out[#out + 1] = iso.stroke({ { c, y0, 0.2 }, { c, y0, z - 0.42 } }, look.woven, 2.5) .. iso.stroke({ { a, y0, 0.2 + (z - 0.62) * k / 5 }, { b, y0, 0.2 + (z - 0.62) * k / 5 } }, look.woven, 2.5)
      end
    elseif look.gold then
      local m, n = (a + b) / 2, (z - 0.22) / 2
      out[#out + 1] = iso.face({ { m - 0.34, y0, n }, { m, y0, n - 0.36 }, { m + 0.34, y0, n }, { m, y0, n + 0.36 } }, look.gold, 3) .. iso.stroke({ { a + 0.08, y0, 0.28 }, { b - 0.08, y0, 0.28 }, { b - 0.08, y0, z - 0.5 }, { a + 0.08, y0, z - 0.5 }, { a + 0.08, y0, 0.28 } }, look.gold, 2.5)
    end
  end
  return table.concat(out)
end

local function plate(x, y, z, food)
  local px, py = iso.at(x, y, z)
  return ('<g transform="translate(%.1f %.1f)"><ellipse rx="25" ry="12.5" fill="#fffdf6" stroke="%s" stroke-width="3.5"/><ellipse cy="-1" rx="17" ry="8" fill="#f0e2c8"/>%s</g>'):format(px, py, ink, food)
end
local cake = ('<path d="M-14 -2 L4 6 L16 -4 V-17 L-2 -23 L-14 -14 Z" fill="#f7dcae" stroke="%s" stroke-width="3.5" stroke-linejoin="round"/><path d="M-14 -14 L4 -7 L16 -17 L-2 -23 Z" fill="#e58a7a" stroke="%s" stroke-width="3"/><circle cx="1" cy="-20" r="5" fill="#e0604a" stroke="%s" stroke-width="2.5"/>'):format(ink, ink, ink)
local soup = ('<path d="M-17 -12 H17 Q16 4 0 4 Q-16 4 -17 -12 Z" fill="#7fb0ac" stroke="%s" stroke-width="3.5"/><ellipse cy="-12" rx="17" ry="7" fill="#f0b04e" stroke="%s" stroke-width="3.5"/><circle cx="-4" cy="-13" r="2.6" fill="#7fa65a"/><circle cx="5" cy="-11" r="2.6" fill="#7fa65a"/>'):format(ink, ink)
local function bell(x, y, z)
  local px, py = iso.at(x, y, z)
  return ('<g transform="translate(%.1f %.1f)"><ellipse rx="15" ry="6" fill="#b9785c" stroke="%s" stroke-width="3.5"/><path d="M-12 -2 Q-12 -18 0 -18 Q12 -18 12 -2 Z" fill="#ffd778" stroke="%s" stroke-width="3.5"/><circle cy="-21" r="3.6" fill="#ffd778" stroke="%s" stroke-width="3"/></g>'):format(px, py, ink, ink, ink)
end

-- With a crate of vegetables before it, where nobody is to walk.
local function worktop(length, look)
  local z, x0 = 1.5, -length + 2.7
  local out = { counter(x0, -0.5, x0 + length, 0.6, z, look) }
  local board = { x0 + 0.5, x0 + 2.1 }
  out[#out + 1] = iso.box(board[1], -0.3, z, board[2], 0.4, z + 0.1, "#c98a57", "#e9bd86", 3.5)
  local px, py = iso.at(x0 + 1.2, 0, z + 0.1)
  out[#out + 1] = ('<g transform="translate(%.1f %.1f)"><circle cx="-12" cy="-8" r="9" fill="#e0604a" stroke="%s" stroke-width="3.5"/><path d="M4 -4 l26 8 l8 -6 l-26 -8 Z" fill="#e58a3a" stroke="%s" stroke-width="3.5" stroke-linejoin="round"/></g>'):format(px, py, ink, ink)
  out[#out + 1] = plate(x0 + length * 0.5, -0.05, z, soup) .. plate(x0 + length * 0.5 + 1.3, -0.05, z, cake) .. bell(x0 + length - 1.6, -0.1, z)
  if length > 8 then out[#out + 1] = plate(x0 + length * 0.36, 0.05, z, cake) end
  -- The crate.
  out[#out + 1] = iso.box(x0 + 0.2, -2.2, 0, x0 + 2.2, -1.0, 0.75, "#d19a66", "#8f5f40")
    .. iso.stroke({ { x0 + 0.2, -2.2, 0.38 }, { x0 + 2.2, -2.2, 0.38 }, { x0 + 2.2, -1.0, 0.38 } }, "#96633e", 3)
  local colours = { "#8db06f", "#e0604a", "#f0a93a", "#9bbd78", "#e0604a", "#b4cf86" }
  for i, c in ipairs(colours) do
    local qx, qy = iso.at(x0 + 0.5 + (i - 1) % 3 * 0.68, -1.3 - math.floor((i - 1) / 3) * 0.5, 0.85)
    out[#out + 1] = ('<circle cx="%.1f" cy="%.1f" r="15" fill="%s" stroke="%s" stroke-width="4"/><path d="M%.1f %.1f q6 -5 11 0" fill="none" stroke="#fff8d8" stroke-width="3.5" stroke-linecap="round" opacity="0.7"/>'):format(qx, qy, c, ink, qx - 8, qy - 6)
  end
  return table.concat(out)
end

local function till(look, level)
  local z = 1.6
  local out = { counter(-1.5, -0.5, 1.5, 0.5, z, look) }
  -- The cash register, its keys towards the cashier.
  out[#out + 1] = iso.box(-0.5, -0.3, z, 0.5, 0.4, z + 0.55, "#e0604a", "#f08a76", 4) .. iso.box(-0.4, -0.3, z + 0.55, 0.4, -0.05, z + 0.95, "#e0604a", "#f08a76", 4)
    .. iso.on_right_wall(0, -0.3, z + 0.75, rect(-15, -7, 30, 14, "#d8f0d0", 3)) .. iso.on_right_wall(0, -0.3, z + 0.26, '<path d="M-16 0 H16" stroke="#ffd778" stroke-width="5" stroke-linecap="round"/>')
  local px, py = iso.at(1.05, 0, z)
  out[#out + 1] = ('<g transform="translate(%.1f %.1f)"><path d="M-12 0 Q-16 -24 -9 -32 H9 Q16 -24 12 0 Q0 5 -12 0 Z" fill="#e3f3ee" stroke="%s" stroke-width="3.5"/><g stroke="%s" stroke-width="2"><circle cx="-5" cy="-6" r="5" fill="#e0604a"/><circle cx="5" cy="-7" r="5" fill="#ffd778"/><circle cx="0" cy="-15" r="5" fill="#8db06f"/></g><path d="M-10 -32 H10 V-39 H-10 Z" fill="#d49a63" stroke="%s" stroke-width="3.5"/></g>'):format(px, py, ink, ink, ink)
  if level > 1 then
    px, py = iso.at(-1.05, 0, z)
    out[#out + 1] = ('<g transform="translate(%.1f %.1f) scale(0.34)"><part name="flowerpot" transform="translate(-75 -186)"/></g>'):format(px, py)
  end
  return table.concat(out)
end

-- All of it -------------------------------------------------------------------------------------------------------

local looks = {
  floor = { "boards", "tiles", "bamboo", "lacquer" }, wall = { "plaster", "brick", "leaves", "lattice" }, fence = { "flowers", "pickets", "hedge", "rail" },
  door = { "arch", "awning", "moon", "gate" }, top = { "wood", "marble", "rattan", "lacquer" },
}

local rooms = {} -- one of each house
for _, room in ipairs(plan.levels) do rooms[room.house] = rooms[room.house] or room end

for house, room in ipairs(rooms) do
  local size = room.size
  for _, look in ipairs(looks.floor) do made["floor_" .. look .. "_" .. house] = iso.drawing(reach(size, size * 22.58 + 20, size * 22.58 + 30), floor(size, look), 0.72) end
  for _, look in ipairs(looks.wall) do made["wall_" .. look .. "_" .. house] = iso.drawing(reach(size, size * 22.58 + 350, 30), wall(room, walls[look], house), 0.9) end
  for _, look in ipairs(looks.fence) do made["fence_" .. look .. "_" .. house] = iso.drawing(reach(size, 70, size * 22.58 + 70), fence(room, look), 0.9) end
  for _, look in ipairs(looks.door) do made["door_" .. look .. "_" .. house] = iso.drawing({ left = 160, right = 160, up = 340, down = 90 }, doors[look](house), 1.5) end
  for _, look in ipairs(looks.top) do
    local length = room.worktop.length
    made["worktop_" .. look .. "_" .. house] = iso.drawing({ left = length * 45.2, right = 170, up = 160 + length * 23, down = 110 }, worktop(length, tops[look]), 1.2)
    made["till_" .. look .. "_" .. house] = iso.drawing({ left = 120, right = 120, up = 190, down = 80 }, till(tops[look], house), 1.5)
  end
end

-- For icons: small pieces of what fills a whole room.
local samples = {}
-- A floor is seen from higher above, for its pattern is what one buys; that of the red one is wider.
for _, look in ipairs(looks.floor) do
  local size, steep = look == "lacquer" and 6 or 4, 1.65
  local first, last = -0.5, size - 0.5
  local far = size * 22.6 * steep + 6
  samples["floor_" .. look] = iso.drawing({ left = 52, right = last * 90.4 + 7, up = far, down = far + 30 },
    ('<g transform="scale(1 %g)">%s%s</g>'):format(steep, floor(size, look), iso.stroke({ { first, first }, { first, last }, { last, last } }, ink, 5)))
end
for _, look in ipairs(looks.wall) do
  samples["wall_" .. look] = iso.drawing({ left = 64, right = 390, up = 444, down = 30 }, bare_wall(4, walls[look]) .. iso.on_left_wall(-0.5, 1.5, 4.1, window(110, 150, walls[look].curtain)) .. iso.on_right_wall(1.5, 3.5, 4.1, picture(96, 96, landscape)))
end
for _, look in ipairs(looks.fence) do samples["fence_" .. look] = iso.drawing({ left = 84, right = 94, up = 96, down = 50 }, fences[look](-1.3, -0.35, 1.5, 0.35, dice(4))) end
for _, look in ipairs(looks.door) do samples["door_" .. look] = iso.drawing({ left = 170, right = 170, up = 330, down = 70 }, doors[look](1)) end
for _, look in ipairs(looks.top) do
  samples["worktop_" .. look] = iso.drawing({ left = 320, right = 150, up = 260, down = 80 }, worktop(5.4, tops[look]))
  samples["till_" .. look] = iso.drawing({ left = 100, right = 110, up = 170, down = 70 }, till(tops[look], 1))
end

return made, samples
