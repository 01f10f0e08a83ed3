-- Faces, busts and whole figures of everybody, made of the same drawings as they are elsewhere.
local figure = dofile(content .. "/art/parts/figure.lua")
local portrait = dofile(content .. "/art/parts/portrait.lua")
local people = dofile(content .. "/art/parts/people.lua")
local iso = dofile(content .. "/art/parts/iso.lua")
local made = {}

-- A part of a larger drawing, as much of it as fits.
local function cut(width, height, x, y, wide, inside)
  return { width, height, ('<svg width="%g" height="%g" viewBox="%g %g %g %g">%s</svg>'):format(width, height, x, y, wide, wide * height / width, inside) }
end

for name, who in pairs(people) do
  local id = name:match "^card(%d+)"
  if id then
    local drawn = portrait.draw(who)
    made["card_icon_" .. id] = cut(160, 160, 142, -48, 438, drawn)
    made["card_bust_" .. id] = cut(200, 200, 100, -60, 520, drawn)
    made["card_half_" .. id] = cut(320, 400, 70, -70, 580, drawn)
    made["card_q_" .. id] = cut(220, 340, -70, -202, 140, figure.standing(who))
  elseif name:match "^customer" then
    made[name .. "_icon"] = cut(160, 160, -66, -198, 132, figure.head(who) .. figure.eyes())
  end
end

-- The heads that players choose from for themselves: a face on a coloured ground.
local grounds = { "#f3b4a6", "#bfe0d8", "#ffe0a0", "#cfe0b0", "#d9c8ea", "#f7cfae", "#b8d8ee", "#f3c4d0" }
local heads = { "customer1", "customer2", "customer10", "customer7", "customer8", "customer11", "card4101", "card4105" }
for i, name in ipairs(heads) do
  local who = people[name]
  made["head_" .. i] = { 180, 180, ('<circle cx="90" cy="90" r="86" fill="%s"/><clipPath id="round"><circle cx="90" cy="90" r="86"/></clipPath><g clip-path="url(#round)"><g transform="translate(84 214) scale(1.05)">%s%s%s</g></g>')
    :format(grounds[i], figure.trunk(who), figure.head(who), figure.eyes()) }
end

return made
