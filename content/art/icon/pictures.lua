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

return made
