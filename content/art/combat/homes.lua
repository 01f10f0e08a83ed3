-- Where partners tell their stories: the place of their card, without them.
local people = dofile(content .. "/art/parts/people.lua")
local backdrops = dofile(content .. "/art/parts/backdrops.lua")
local made = {}
for _, card in ipairs(dofile(content .. "/lua/tables/card.lua")) do
  local behind, before = backdrops.draw(people["card" .. card.id].place)
  made["home_" .. card.id] = '<svg xmlns="http://www.w3.org/2000/svg" width="1080" height="1920" viewBox="84 0 911 1620" data-scale="0.6">' .. behind .. before .. "</svg>"
end
return made
