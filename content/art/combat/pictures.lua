-- The stage of the food fair, as its window shows it: people walk between the two layers. They come from behind what stands
-- in the lower left and on the right, and leave through the gate.
local made = {}
local width, height = 1060, 530

local function drawing(inside)
  return ('<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d"><g stroke="$ink" stroke-width="5" stroke-linejoin="round" stroke-linecap="round">%s</g></svg>'):format(width, height, inside)
end
local function at(x, y, inside, scale) return ('<g transform="translate(%g %g) scale(%g)">%s</g>'):format(x, y, scale or 1, inside) end
local function plain(inside) return '<g stroke="none">' .. inside .. "</g>" end

local function lantern(x, y, colour)
  return at(x, y, plain '<circle cx="0" cy="26" r="52" fill="$glow" opacity="0.28"/>'
    .. ('<path d="M0 -18 V4" stroke-width="4"/><ellipse cx="0" cy="26" rx="24" ry="21" fill="%s"/><path d="M-9 7 Q-15 26 -9 45 M9 7 Q15 26 9 45" fill="none" stroke-width="3" opacity="0.5"/><path d="M-10 3 H10 M-10 48 H10" stroke-width="7"/><path d="M0 50 V64" stroke="$glow" stroke-width="5"/>'):format(colour))
end

local scenery = dofile(content .. "/art/parts/scenery.lua")
local food = dofile(content .. "/art/icon/food.lua")
local paving = {}
for row = 0, 4 do
  local y, high = 304 + row * 32 + row * row * 5, 32 + row * 10
  paving[#paving + 1] = ("M0 %d H%d"):format(y + high, width)
  for i = 0, 12 do paving[#paving + 1] = ("M%d %d l-%d %d"):format(i * 100 + row % 2 * 50, y + 4, 8 + row * 3, high - 4) end
end
made.bg_exhibition0 = scenery.draw({ hour = "dusk", ground = "stone", clear = true, sunless = true, sparks = true, far = { { "town", y = 282, count = 12, scale = 0.62, far = 0.35 } },
  beside = { { "tree", 66, 326, scale = 0.84 }, { "house", 440, 304, wide = 180, high = 74, roof_high = 58, windows = 3, roof = "$tomato" }, { "house", 690, 304, wide = 210, high = 80, roof_high = 60, windows = 4, roof = "$leafShade" }, { "house", 940, 304, wide = 180, high = 74, roof_high = 58, windows = 3, roof = "$berry" },
    { "gate", 230, 308 }, { "stall", 470, 392, goods = "buns" }, { "stall", 655, 402, goods = "pot", colour = "$sea" }, { "stall", 840, 412, goods = "fruit", colour = "$accent" } },
}, { 0, 134, width, height }):gsub("</g></svg>$", ('<path transform="translate(0 134)" d="%s" fill="none" stroke="$chestnutShade" stroke-width="4" opacity="0.22"/></g></svg>'):format(table.concat(paving, " ")))
-- The sky over it, where the page is taller.
made.fair_sky = '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="600"><linearGradient id="s" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#4f5590"/><stop offset="1" stop-color="#ad9199"/></linearGradient><rect width="40" height="600" fill="url(#s)"/></svg>'

local bunting = {}
for i = 0, 19 do
  local x, y = 14 + i * 54, 22 + 26 * math.sin(math.pi * ((i % 10) + 0.5) / 10)
  bunting[#bunting + 1] = ('<path d="M%g %.1f h34 l-17 34 Z" fill="%s" stroke-width="4"/>'):format(x, y, ({ "$tomato", "$glow", "$leaf", "$sea", "$white" })[i % 5 + 1])
end

-- What stands nearer than the people.
local function served(name, x, y, scale) return at(x - 80 * scale, y - 146 * scale, food["food_" .. name], scale) end
local cloth = {}
for i = 0, 6 do cloth[i + 1] = ('<path d="M%d 396 h50 v28 q-25 26 -50 0 Z" fill="%s" stroke-width="4"/>'):format(-16 + i * 50, i % 2 == 0 and "$tomato" or "$white") end
made.bg_exhibition1 = drawing('<path d="M0 16 Q270 74 535 16 Q800 74 1060 16" fill="none" stroke-width="4"/>' .. table.concat(bunting)
  .. lantern(280, 66, "$tomato") .. lantern(535, 34, "$accent") .. lantern(790, 66, "$tomato")
  .. scenery.piece("stall", { goods = "buns", colour = "$leaf", wide = 190 }, 936, 490, 1.45)
  .. '<path d="M-10 400 H326 V540 H-10 Z" fill="$wood"/><path d="M-10 470 H326" stroke="$woodShade" fill="none"/>' .. table.concat(cloth) .. '<path d="M-20 378 H340 V402 H-20 Z" fill="$woodLight"/>'
  .. served("skewers", 70, 392, 0.72) .. served("buns", 178, 392, 0.72) .. served("montblanc", 282, 392, 0.66)
  .. scenery.piece("floor_lantern", {}, 430, 524, 1.1) .. scenery.piece("flowers", { seed = 4 }, 700, 540, 1.2))

-- The places of the adventure: the strip that passes by, the page behind a story, and two cards for what happens on the way.
local chapters = dofile(content .. "/lua/tables/main_chapter.lua")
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
