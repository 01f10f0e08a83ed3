-- The partners as their cards show them: each where he or she belongs. A card fills the screen's width when it is shown at 1.1
-- of its size, and may be cut off anywhere below the knees.
local portrait = dofile(content .. "/art/parts/portrait.lua")
local people = dofile(content .. "/art/parts/people.lua")
local backdrops = dofile(content .. "/art/parts/backdrops.lua")
local made = {}

local sizes = { tall = 1.33, old = 1.25 }
for name, who in pairs(people) do
  local id = name:match "^card(%d+)"
  if id then
    local behind, before = backdrops.draw(who.place)
    local size = sizes[who.build] or 1.3
    made["card_pic_" .. id] = ('<svg xmlns="http://www.w3.org/2000/svg" width="1080" height="1620" data-scale="0.75">%s<g transform="translate(%g %g) scale(%g)">%s</g>%s</svg>')
      :format(behind, 540 - 361 * size, 1530 - 1070 * size, size, portrait.draw(who), before)
  end
end

-- The hearth spirits, at both ages; `_fed` shows for a moment after each bite.
local spirit = dofile(content .. "/art/parts/spirit.lua")
for race = 1, spirit.count do
  for age = 1, 2 do
    for mood, fed in pairs { [""] = false, _fed = true } do
      made[("child_%d_%d%s"):format(race, age, mood)] = '<svg xmlns="http://www.w3.org/2000/svg" width="560" height="680"><g transform="translate(0 46)">' .. spirit.draw(race, age, true, fed) .. "</g></svg>"
    end
  end
end
return made
