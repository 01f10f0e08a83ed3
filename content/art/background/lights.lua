-- The light of the hours: soft colours that lie over the whole map.
local iso = dofile(content .. "/art/parts/iso.lua")
local plan = dofile(content .. "/lua/floorplan.lua")
local town = dofile(content .. "/art/background/town.lua")
town.scene()
local made = {}

local width, height = 3000, 4200
local left, top = width / 2 + plan.border[1][1] * 100, height / 2 - plan.border[1][2] * 100 -- of the grid's first corner
local function light(inside)
  return ('<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d" data-scale="0.1">%s</svg>'):format(width, height, inside)
end

-- It comes from the left; `far` is what is left of it on the right.
local function sun(near, near_strength, far, far_strength)
  return light(('<linearGradient id="sun" x1="0.1" y1="0.3" x2="0.9" y2="0.7"><stop offset="0" stop-color="%s" stop-opacity="%g"/><stop offset="1" stop-color="%s" stop-opacity="%g"/></linearGradient><rect width="%d" height="%d" fill="url(#sun)"/>')
    :format(near, near_strength, far, far_strength, width, height))
end
made.light_morning = sun("#ffd080", 0.2, "#ffc0a0", 0.08)
made.light_noon = sun("#fffbe0", 0.1, "#ffffff", 0.02)
made.light_afternoon = sun("#ffa850", 0.26, "#e08a6a", 0.12)

-- At night lamps push the blue away.
local function night(room)
  local holes, warm = {}, {}
  local function place(column, row, z)
    local x, y = iso.at(column, row, z)
    return x + left, y + top
  end
  local function lamp(column, row, z, radius, strength)
    local x, y = place(column, row, z)
    holes[#holes + 1] = ('<ellipse cx="%.0f" cy="%.0f" rx="%g" ry="%g" fill="url(#dark)" opacity="%g"/>'):format(x, y, radius, radius * 0.72, strength)
    warm[#warm + 1] = ('<ellipse cx="%.0f" cy="%.0f" rx="%g" ry="%g" fill="url(#warm)" opacity="%g"/>'):format(x, y, radius, radius * 0.72, strength)
  end
  local c, r, size = room.column, room.row, room.size
  local function outline(z)
    local points = {}
    for i, p in ipairs { { 0, 0, 0 }, { size, 0, 0 }, { size, size, 0 }, { size, size, z }, { 0, size, z }, { 0, 0, z } } do
      points[i] = { iso.at(c + p[1], r + p[2], p[3]) }
    end
    return points
  end
  for _, window in ipairs(town.windows(outline(6.5))) do lamp(window[1], window[2], window[3], 75, 1) end
  for column = -40, 24, 8 do lamp(column, -4.2, 2.4, 330, 0.8) end
  for row = 12, 60, 9 do lamp(31.3, row, 2.4, 330, 0.8) end
  lamp(-4, 6, 2, 420, 0.5)
  lamp(18, 28, 2, 420, 0.5)
  for _, y in ipairs(room.lamps.left) do lamp(c, r + y, 3.4, 330, 0.9) end
  for _, x in ipairs(room.lamps.right) do lamp(c + x, r + size, 3.4, 330, 0.9) end
  lamp(c + room.gate[1], r - 1, 2, 260, 0.8)
  if room.dressing.posts then
    for _, x in ipairs { -0.5, 5.5, 11.5, size } do lamp(c + x, r - 1, 1.9, 180, 0.7) end
    for y = 8, size, 6 do lamp(c + size, r + y, 1.9, 180, 0.7) end
  end
  if room.dressing.sign then lamp(c + size - 6, r + size, 7, 190, 0.9) end
  if room.dressing.carpet then lamp(c - 0.5, r + size, 7.3, 170, 0.95) end
  -- The room itself, its edges blurred.
  local corners = {}
  for i, p in ipairs(outline(5)) do
    corners[i] = ("%s%.0f %.0f"):format(i == 1 and "M" or "L", p[1] + left, p[2] + top)
  end
  local shape = table.concat(corners, " ") .. " Z"
  return light(([[<radialGradient id="dark"><stop offset="0" stop-color="#000"/><stop offset="1" stop-color="#000" stop-opacity="0"/></radialGradient>
    <radialGradient id="warm"><stop offset="0" stop-color="#ffc860" stop-opacity="0.34"/><stop offset="1" stop-color="#ffb050" stop-opacity="0"/></radialGradient>
    <filter id="soft" x="-20%%" y="-20%%" width="140%%" height="140%%"><feGaussianBlur stdDeviation="70"/></filter>
    <mask id="away"><rect width="%d" height="%d" fill="#fff"/><path d="%s" fill="#000" opacity="0.8" filter="url(#soft)"/>%s</mask>
    <rect width="%d" height="%d" fill="#23355f" opacity="0.6" mask="url(#away)"/><path d="%s" fill="#ffb45a" opacity="0.16" filter="url(#soft)"/>%s]])
    :format(width, height, shape, table.concat(holes), width, height, shape, table.concat(warm)))
end
for level, room in ipairs(plan.levels) do made["light_night_" .. level] = night(room) end

-- The quarter has its lanterns along the lane, and a lamp in each house.
do
  local holes, warm = {}, {}
  local function lamp(x, y, radius, strength)
    local ellipse = ('<ellipse cx="%g" cy="%g" rx="%g" ry="%g" fill="url(#%%s)" opacity="%g"/>'):format(x, y, radius, radius * 0.8, strength)
    holes[#holes + 1], warm[#warm + 1] = ellipse:format "dark", ellipse:format "warm"
  end
  for _, at in ipairs { { 660, 420 }, { 658, 732 }, { 640, 1250 }, { 618, 1620 }, { 650, 1920 } } do lamp(at[1], at[2], 210, 0.9) end
  for row = 0, 4 do lamp(480, 715 + row * 290, 200, 0.7) lamp(1030, 715 + row * 290, 200, 0.7) end
  lamp(750, 1140, 260, 0.8)
  made.light_quarter = ([[<svg xmlns="http://www.w3.org/2000/svg" width="1500" height="2500" data-scale="0.1"><radialGradient id="dark"><stop offset="0" stop-color="#000"/><stop offset="1" stop-color="#000" stop-opacity="0"/></radialGradient>
    <radialGradient id="warm"><stop offset="0" stop-color="#ffc860" stop-opacity="0.34"/><stop offset="1" stop-color="#ffb050" stop-opacity="0"/></radialGradient>
    <mask id="away"><rect width="1500" height="2500" fill="#fff"/>%s</mask><rect width="1500" height="2500" fill="#23355f" opacity="0.6" mask="url(#away)"/>%s</svg>]]):format(table.concat(holes), table.concat(warm))
end

return made
