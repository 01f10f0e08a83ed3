-- Faces, busts and whole figures of everybody, made of the same drawings as they are elsewhere.
local figure = dofile(content .. "/art/parts/figure.lua")
local portrait = dofile(content .. "/art/parts/portrait.lua")
local people = dofile(content .. "/art/parts/people.lua")
local cards = dofile(content .. "/art/cardori/pictures.lua")
local made = {}

-- A part of a larger drawing, as much of it as fits.
local function cut(width, height, x, y, wide, inside)
  return { width, height, ('<svg width="%g" height="%g" viewBox="%g %g %g %g">%s</svg>'):format(width, height, x, y, wide, wide * height / width, inside) }
end

-- What needs more room than a face.
local wider = { witch = 200, fedora = 150, cap = 142, hard = 150, crown = 150, explorer = 150, space = 156, southwester = 146, panda = 136, ponytail = 152, gathered_bun = 150, long = 162, braid = 172 }
local lower = { long = -34, braid = -22, space = -60 }

for name, who in pairs(people) do
  local id = name:match "^card(%d+)"
  if id then
    local face = portrait.draw(who, true)
    made["card_icon_" .. id] = cut(160, 160, 166, 28, 390, face)
    made["card_bust_" .. id] = cut(200, 200, 121, 0, 480, face)
    made["card_view_" .. id] = { 306, 376, ('<clipPath id="view"><rect width="306" height="376" rx="22"/></clipPath><g clip-path="url(#view)"><svg width="306" height="376" viewBox="85 150 910 1118">%s</svg></g>'):format(cards["card_pic_" .. id]:match "<svg[^>]*>(.*)</svg>"), scale = 0.75 }
    made["card_q_" .. id] = cut(280, 300, -124, -214, 212, figure.standing(who))
  elseif name:match "^customer" then
    local wide, low = 132, -66
    for _, one in ipairs { who.hair[1], who.hat and who.hat[1] } do wide, low = math.max(wide, wider[one] or 0), math.max(low, lower[one] or low) end
    made[name .. "_icon"] = cut(160, 160, who.hair[1] == "ponytail" and 66 - wide or -wide / 2, low - wide, wide, figure.head(who) .. figure.look(who))
  end
end

-- Who speaks in stories and in the tutorial: down to the knees, 760 by 1000. A mood behind the name gives another face.
local function speaker(name, mood)
  local who = setmetatable({ mood = mood }, { __index = people[name] })
  made["story_" .. name .. (mood and "_" .. mood or "")] = cut(760, 1000, 21, -56, 680, portrait.draw(who))
end
speaker("card4101", "melted") speaker("card4101", "tempted")
for partner = 4101, 4120 do speaker("card" .. partner) end
for i = 1, 11 do speaker("Friend" .. i, "firm") speaker("Friend" .. i, "melted") end
speaker "Rival" speaker "Business" speaker("Grandmother", "firm") speaker("Grandmother", "melted")

-- The heads that players choose from for themselves: a face on a coloured ground.
local grounds = { "#f3b4a6", "#bfe0d8", "#ffe0a0", "#cfe0b0", "#d9c8ea", "#f7cfae", "#b8d8ee", "#f3c4d0" }
local function head(name, who, ground)
  made[name] = { 180, 180, ('<circle cx="90" cy="90" r="86" fill="%s"/><clipPath id="round"><circle cx="90" cy="90" r="86"/></clipPath><g clip-path="url(#round)"><g transform="translate(84 214) scale(1.05)">%s%s%s</g></g>')
    :format(ground, figure.trunk(who), figure.head(who), figure.look(who)) }
end
for i, given in ipairs(dofile(content .. "/lua/heads.lua")) do head("head_" .. i, people[given[1]], grounds[(i - 1) % #grounds + 1]) end
head("head_AlmostCook", people.AlmostCook, grounds[7]) head("head_PatientCook", people.PatientCook, grounds[3])
for i, who in ipairs(dofile(content .. "/art/parts/owners.lua")) do head("head_owner_" .. i, who, grounds[i * 3 % #grounds + 1]) end

return made
