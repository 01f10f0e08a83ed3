-- Sets that differ in colour only.
local made = {}

local function drawing(width, height, inside)
  return ('<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d">%s</svg>'):format(width, height, inside)
end

-- The plates of items, plain to rare.
for rank = 1, 5 do
  made["color_" .. rank] = drawing(160, 160, '<part name="frame" rank="$rank' .. rank .. '"/>')
end

-- The lantern of a game server tells how full it is.
for state, glass in ipairs { "$leaf", "$sea", "$glow", "$tomato" } do
  made["server_icon_" .. state] = drawing(64, 64, '<part name="lamp" glass="' .. glass .. '"/>')
end

local folder = content .. "/art/icon/"

for _, set in ipairs { "food", "things", "gems" } do
  for name, inside in pairs(dofile(folder .. set .. ".lua")) do
    made[name] = drawing(160, 160, '<g stroke="$ink" stroke-width="6" stroke-linejoin="round" stroke-linecap="round">' .. inside .. "</g>")
  end
end

for _, set in ipairs { "arena", "badges", "cellar", "faces", "floor", "shops" } do
  for name, what in pairs(dofile(folder .. set .. ".lua")) do
    local drawn = drawing(what[1], what[2], what[3])
    for _, more in ipairs { "border", "scale" } do
      if what[more] then drawn = drawn:gsub("<svg", ('<svg data-%s="%g"'):format(more, what[more]), 1) end
    end
    made[name] = drawn
  end
end

-- Furniture, as large as fits.
local function fit(drawn, size)
  local width, height = tonumber(drawn:match 'width="(%d+)"'), tonumber(drawn:match 'height="(%d+)"')
  local scale = size / math.max(width, height)
  return drawing(size, size, ('<g transform="translate(%.1f %.1f) scale(%.4f)">%s</g>'):format((size - width * scale) / 2, (size - height * scale) / 2, scale, drawn:match "<svg[^>]*>(.*)</svg>"))
end
for name, drawn in pairs(dofile(content .. "/art/furniture/pictures.lua")) do
  if not name:match "^chair" and not name:match "^marker" then made[name] = fit(drawn, 160) end
end
local _, samples = dofile(content .. "/art/background/rooms.lua")
for name, drawn in pairs(samples) do made[name] = fit(drawn, 160) end
for name, drawn in pairs(dofile(folder .. "buildings.lua")) do made[name] = drawn end

-- The hearth spirits: in their pots, as they stand on the mantelpiece, and their faces alone.
local spirit = dofile(content .. "/art/parts/spirit.lua")
for race = 1, spirit.count do
  made["child_icon_" .. race] = '<svg xmlns="http://www.w3.org/2000/svg" width="240" height="290"><g transform="translate(-12 34) scale(0.415) translate(38 0)">' .. spirit.draw(race, 1) .. "</g></svg>"
end

return made
