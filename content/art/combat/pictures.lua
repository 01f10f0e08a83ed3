-- The stage of the food fair, as its window shows it: people walk between the two layers. They come from behind what stands
-- in the lower left and on the right, and leave through the gate.
local made = {}
local width, height = 1060, 530

local function drawing(inside)
  return ('<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d"><g stroke="$ink" stroke-width="5" stroke-linejoin="round" stroke-linecap="round">%s</g></svg>'):format(width, height, inside)
end
local function at(x, y, inside, scale) return ('<g transform="translate(%g %g) scale(%g)">%s</g>'):format(x, y, scale or 1, inside) end
local function plain(inside) return '<g stroke="none">' .. inside .. "</g>" end

-- A stall stands on its middle; `goods` lie on its counter.
local function stall(wide, colour, goods)
  local half, out = wide / 2, {}
  out[1] = plain(('<ellipse cx="0" cy="2" rx="%g" ry="16" fill="$shadow" opacity="0.25"/>'):format(half + 12))
  out[2] = ('<path d="M%g -150 V-50 M%g -150 V-50" stroke-width="13"/><path d="M%g -150 V-50 M%g -150 V-50" stroke="$woodLight" stroke-width="5"/>'):format(-half + 10, half - 10, -half + 10, half - 10)
  out[3] = ('<path d="M%g -62 H%g V0 H%g Z" fill="$wood"/><path d="M%g -74 H%g V-54 H%g Z" fill="$woodLight"/><path d="M%g -30 H%g" stroke="$woodShade" fill="none"/>'):format(-half, half, -half, -half - 8, half + 8, -half - 8, -half + 12, half - 12)
  out[4] = goods
  local count = math.floor(wide / 26)
  for i = 0, count - 1 do
    local a, b = -half - 14 + (wide + 28) * i / count, -half - 14 + (wide + 28) * (i + 1) / count
    out[#out + 1] = ('<path d="M%.1f -196 H%.1f V-150 Q%.1f -132 %.1f -150 Z" fill="%s" stroke-width="4"/>'):format(a, b, (a + b) / 2, a, i % 2 == 0 and colour or "$white")
  end
  return table.concat(out)
end

local function lantern(x, y, colour)
  return at(x, y, plain '<circle cx="0" cy="26" r="52" fill="$glow" opacity="0.28"/>'
    .. ('<path d="M0 -18 V4" stroke-width="4"/><ellipse cx="0" cy="26" rx="24" ry="21" fill="%s"/><path d="M-9 7 Q-15 26 -9 45 M9 7 Q15 26 9 45" fill="none" stroke-width="3" opacity="0.5"/><path d="M-10 3 H10 M-10 48 H10" stroke-width="7"/><path d="M0 50 V64" stroke="$glow" stroke-width="5"/>'):format(colour))
end

local buns = '<g fill="$white"><circle cx="-40" cy="-86" r="15"/><circle cx="-10" cy="-86" r="15"/><circle cx="-25" cy="-106" r="15"/></g><path d="M18 -76 H62 L56 -100 H24 Z" fill="$woodLight"/>'
local pot = '<path d="M-34 -110 H34 L28 -76 H-28 Z" fill="$stone"/><path d="M-42 -112 H42" stroke-width="9"/>' .. '<path d="M-14 -122 q-8 -10 0 -20 M12 -122 q-8 -10 0 -20" fill="none" stroke="$white" stroke-width="6"/>'
local sweets = '<g fill="$berry"><circle cx="-44" cy="-86" r="12"/><circle cx="-18" cy="-86" r="12"/></g><g fill="$glow"><circle cx="8" cy="-86" r="12"/><circle cx="34" cy="-86" r="12"/></g><g fill="$leaf"><circle cx="-31" cy="-104" r="12"/><circle cx="-5" cy="-104" r="12"/><circle cx="21" cy="-104" r="12"/></g>'

local function tree(leaf, shade)
  return '<path d="M-10 0 L-8 -90 H8 L12 0 Z" fill="$woodShade"/>'
    .. ('<g fill="%s"><circle cx="-38" cy="-110" r="42"/><circle cx="38" cy="-112" r="40"/><circle cx="0" cy="-152" r="48"/></g>'):format(shade)
    .. plain(('<g fill="%s"><circle cx="-42" cy="-118" r="32"/><circle cx="32" cy="-120" r="31"/><circle cx="-4" cy="-158" r="37"/><circle cx="0" cy="-112" r="34"/></g>'):format(leaf))
end

local houses = {}
for i, look in ipairs { { -10, 170, 190, "$night" }, { 340, 150, 220, "#4a6078" }, { 480, 190, 170, "$night" }, { 660, 160, 210, "#4a6078" }, { 810, 250, 180, "$night" } } do
  local x, wide, high, colour = table.unpack(look)
  houses[i] = ('<path d="M%g 250 V%g L%g %g L%g %g V250 Z" fill="%s" stroke="$nightShade"/>'):format(x, 250 - high + 46, x + wide / 2, 250 - high, x + wide, 250 - high + 46, colour)
    .. plain(('<g fill="$glow" opacity="0.9"><rect x="%g" y="%g" width="24" height="30" rx="3"/><rect x="%g" y="%g" width="24" height="30" rx="3"/></g>'):format(x + wide * 0.28, 250 - high + 62, x + wide * 0.58, 250 - high + 62))
end

-- The street at dusk, the gate on the left, stalls along it.
made.bg_exhibition0 = drawing(plain '<rect width="1060" height="530" fill="#6d7f9c"/><rect y="120" width="1060" height="140" fill="#c99a86" opacity="0.55"/>'
  .. table.concat(houses)
  .. plain '<path d="M0 214 H1060 V530 H0 Z" fill="#e3c193"/><path d="M170 160 Q250 300 560 430 Q760 500 1060 400 V530 H0 V470 Q170 420 150 160 Z" fill="#f0d6ab"/>'
  .. plain '<g fill="#d3ab7b" opacity="0.7"><ellipse cx="380" cy="330" rx="26" ry="8"/><ellipse cx="560" cy="480" rx="30" ry="9"/><ellipse cx="760" cy="420" rx="26" ry="8"/><ellipse cx="300" cy="450" rx="24" ry="8"/><ellipse cx="900" cy="470" rx="30" ry="9"/></g>'
  .. at(230, 172, '<path d="M-72 0 V-150 H72 V0 Z" fill="$nightShade"/><path d="M-72 0 V-150 H-30 Q-34 -70 -62 0 Z M72 0 V-150 H30 Q34 -70 62 0 Z" fill="$tomato"/><path d="M-88 2 V-160 M88 2 V-160" stroke-width="26"/><path d="M-88 0 V-160 M88 0 V-160" stroke="$tomatoShade" stroke-width="15"/>')
  .. at(70, 260, tree("$leaf", "$leafShade"))
  .. at(455, 268, stall(150, "$tomato", buns)) .. at(640, 282, stall(150, "$sea", pot)) .. at(825, 292, stall(150, "$accent", sweets)))

local bunting = {}
for i = 0, 19 do
  local x, y = 14 + i * 54, 22 + 26 * math.sin(math.pi * ((i % 10) + 0.5) / 10)
  bunting[#bunting + 1] = ('<path d="M%g %.1f h34 l-17 34 Z" fill="%s" stroke-width="4"/>'):format(x, y, ({ "$tomato", "$glow", "$leaf", "$sea", "$white" })[i % 5 + 1])
end

-- What stands nearer than the people.
made.bg_exhibition1 = drawing('<path d="M0 16 Q270 74 535 16 Q800 74 1060 16" fill="none" stroke-width="4"/>' .. table.concat(bunting)
  .. lantern(280, 66, "$tomato") .. lantern(535, 34, "$accent") .. lantern(790, 66, "$tomato")
  .. at(936, 470, stall(190, "$leaf", buns), 1.45)
  .. at(225, 560, '<path d="M-190 0 V-150 H120 V0 Z" fill="$wood"/><path d="M-200 -168 H130 V-140 H-200 Z" fill="$woodLight"/><g fill="$glow"><circle cx="-140" cy="-186" r="19"/><circle cx="-100" cy="-186" r="19"/><circle cx="-120" cy="-212" r="19"/></g><path d="M-50 -168 H30 L20 -204 H-40 Z" fill="$sea"/><path d="M52 -168 H112 V-196 H52 Z" fill="$white"/>')
  .. plain '<g fill="$leafShade"><circle cx="430" cy="535" r="34"/><circle cx="480" cy="542" r="34"/><circle cx="700" cy="542" r="34"/><circle cx="745" cy="534" r="36"/></g>')

-- The places of the adventure: the strip that passes by, the page behind a story, and two cards for what happens on the way.
local chapters = dofile(content .. "/lua/tables/main_chapter.lua")
local scenery = dofile(content .. "/art/parts/scenery.lua")
for name, place in pairs(dofile(content .. "/art/parts/places.lua")) do
  if chapters[name] then made["chapter_" .. name] = scenery.strip(place) end
  if place.story then made["story_" .. name] = scenery.page(place, place.story) end
  if place.walk then made["walk_" .. name] = scenery.corner(place, place.walk) end
  if place.event then
    made["event_" .. name .. "_ask"] = scenery.event(place, place.dish or chapters[name].page)
    made["event_" .. name .. "_well"] = scenery.event(place)
  end
end
for _, set in ipairs { "journey", "fields", "duel", "homes" } do
  for name, drawn in pairs(dofile(content .. "/art/combat/" .. set .. ".lua")) do made[name] = drawn end
end
return made
