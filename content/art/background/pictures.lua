-- Everything of the restaurant's scene that doesn't move.
local folder = content .. "/art/background/"
local made = dofile(folder .. "rooms.lua")
for _, set in ipairs { "lights", "dressing", "hearth", "grown", "stall" } do
  for name, drawn in pairs(dofile(folder .. set .. ".lua")) do made[name] = drawn end
end

local town = dofile(folder .. "town.lua")
made.town = town.picture(town.scene, 2800, 2000, 0.8)
-- The same as far as one can see around the map, where it needs to be less sharp.
made.town_far = town.picture(town.scene, 3000, 4200, 0.4)
made.town_front = town.picture(town.front, 3000, 2000, 0.4)
made.quarter = dofile(folder .. "quarter.lua")

return made
