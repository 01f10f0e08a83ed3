-- The parts of all people, each drawn round the joint at which it moves. The layouts of q_roleani put them together.
local figure = dofile(content .. "/art/parts/figure.lua")
local people = dofile(content .. "/art/parts/people.lua")
local iso = dofile(content .. "/art/parts/iso.lua")
local made = {}
local visitors = {}
for _, event in ipairs(dofile(content .. "/lua/tables/business_event.lua")) do visitors[event.npc] = true end

local usual = dofile(content .. "/art/parts/rig.lua").joints "plain"

-- The joint in the whole figure, and how far the part reaches from it: to the left, right, up and down.
local reaches = {
  head = { "head", 60, 58, 101, 14 },
  trunk = { "trunk", 39, 39, 58, 20 },
  arm = { "near_arm", 28, 10, 8, 46 },
  leg = { "near_leg", 14, 20, 6, 38 },
  lap = { "trunk", 28, 44, 25, 44 },
  hair = { "head", 56, 52, 44, 46 },
  back = { "trunk", 62, 50, 86, 10 },
}
-- Some hats and things reach farther.
local larger = {
  top = { 62, 68, 140 }, straw = { 68, 68, 106 }, witch = { 72, 78, 152 }, chef = { 52, 56, 126 }, feather = { 56, 68, 138 }, crown = { 52, 52, 124 },
  southwester = { 74, 66, 110 }, hard = { 58, 72, 124 }, fedora = { 66, 74, 112 }, explorer = { 68, 76, 122 }, cap = { 54, 70, 108 }, helmet = { 58, 66, 110 },
  space = { 60, 78, 116 }, panda = { 66, 66, 116 }, bear = { 54, 58, 108 }, beret = { 58, 64, 114 }, blossom = { 58, 52, 104 }, bow = { 56, 52, 110 },
  burr = { 68, 72, 116 }, sprout = { 60, 60, 136 }, shrimp = { 78, 84, 136 },
  balloon = { 78, 10, 144, 10 }, basket = { 30, 28, 36, 46 }, flag = { 84, 12, 80, 22 }, clapper = { 36, 22, 32, 30 }, oar = { 42, 14, 114, 44 }, rope = { 28, 28, 12, 60 }, speaker = { 28, 28, 14, 56 }, bowl = { 38, 24, 44, 22 }, ladle = { 54, 14, 44, 22 }, lantern = { 30, 30, 8, 60 }, kettle = { 28, 40, 20, 46 }, balls = { 42, 8, 66, 4 }, rose = { 42, 12, 46, 16 }, fish = { 18, 20, 4, 62 },
  sack = { 76, 50, 72, 14 }, parasol = { 104, 60, 178, 4 }, guitar = { 90, 52, 118, 22 }, cape = { 62, 50, 54, 34 }, rucksack = { 66, 58, 88, 10 }, wares = { 80, 62, 142, 10 },
  ponytail = { 78, 58, 101 }, gathered_bun = { 72, 58, 101 }, tails = { 78, 74, 101 }, buns = { 64, 64, 116 }, bun = { 60, 58, 122 }, curls = { 66, 70, 108 },
  robe = { 44, 44, 58, 44 }, tutu = { 54, 56, 58, 24 }, suit = { 42, 44, 58, 20 },
}

local function picture(name, joint, reach, drawn)
  local left, right, up, down = table.unpack(reach)
  made[name] = iso.drawing({ left = left, right = right, up = up, down = down }, ('<g transform="translate(%d %d)">%s</g>'):format(-joint[1], -joint[2], drawn), 1.5)
end

local function part(name, kind, drawn, what, longer)
  if not drawn then return end
  local joint, reach = reaches[kind][1], { table.unpack(reaches[kind], 2) }
  for _, one in ipairs(what) do
    for i, far in ipairs(larger[one] or {}) do reach[i] = math.max(reach[i], far) end
  end
  reach[4] = reach[4] + (longer or 0)
  picture(name, usual[joint], reach, drawn)
end

local function look(who, style) return iso.drawing({ left = 12, right = 46, up = 42, down = -2 }, '<g transform="translate(0 82)">' .. figure.look(who, style) .. "</g>", 1.5) end
local shadow = iso.drawing({ left = 36, right = 44, up = 16, down = 16 }, '<ellipse cx="4" cy="-1" rx="37" ry="14" fill="#3a1f10" opacity="0.2"/>')

for name, who in pairs(people) do
  made[name .. "_shadow"], made[name .. "_eyes_open"], made[name .. "_eyes_closed"] = shadow, look(who), look(who, "closed")
  local cut, hat, cloth = who.hair[1], who.hat and who.hat[1], who.wear[1]
  local hangs = (cut == "braid" or cut == "long") and 34 or cut == "tails" and 6 or 0
  part(name .. "_head", "head", figure.head(who), { cut, hat }, hangs)
  part(name .. "_head_rear", "head", figure.head_rear(who), { cut, hat }, cut == "ponytail" and 14 or hangs + (cut == "long" and 10 or 0))
  part(name .. "_hair", "hair", figure.hair_behind(who), { cut })
  part(name .. "_trunk", "trunk", figure.trunk(who), { cloth })
  part(name .. "_trunk_rear", "trunk", figure.trunk_rear(who), { cloth })
  part(name .. "_arm", "arm", figure.arm(who), {})
  part(name .. "_leg", "leg", figure.leg(who), {})
  part(name .. "_lap", "lap", figure.lap(who), {})
  local held, back = figure.in_hand(who), figure.on_back(who)
  if held then picture(name .. "_hand", { 0, 0 }, larger[who.hand[1]] or { 50, 34, 48, 46 }, held) end
  part(name .. "_back", "back", back.front, { who.back and who.back[1] })
  part(name .. "_back_rear", "back", back.rear, { who.back and who.back[1] })
  -- Regulars are also shown whole, in the album, and whoever has a request beside it.
  local regular = name:match "^customer"
  if regular or visitors[name] then made[name] = iso.drawing({ left = regular and 112 or 90, right = regular and 98 or 76, up = 228, down = regular and 26 or 18 }, figure.standing(who), 1.5) end
end

made.spoon = iso.drawing({ left = 12, right = 12, up = 28, down = 12 }, [[<g stroke-linecap="round"><path d="M0 8 V-12" stroke="$ink" stroke-width="8"/><path d="M0 8 V-12" stroke="$stone" stroke-width="3"/><ellipse cy="-17" rx="6" ry="8" fill="$stone" stroke="$ink" stroke-width="3.5"/></g>]], 1.5)
made.tray = iso.drawing({ left = 36, right = 36, up = 42, down = 10 }, [[<g stroke="$ink" stroke-width="4.5" stroke-linejoin="round" stroke-linecap="round">
  <path d="M-31 -3 H31 L26 5 H-26 Z" fill="$stone"/><path d="M-21 -4 Q-20 -28 0 -28 Q20 -28 21 -4 Z" fill="$white"/><circle cy="-31" r="4" fill="$glow"/><path d="M-12 -14 Q-9 -21 -3 -22" fill="none" stroke="$stone" stroke-width="3"/></g>]], 1.5)

-- Duels: faces over everybody's own, the dishes that fly, and what slips out when a mouth has gone soft.
local function mood(inside) return iso.drawing({ left = 40, right = 56, up = 56, down = 10 }, '<g transform="translate(0 82)" stroke="$ink" stroke-width="4.5" stroke-linejoin="round" stroke-linecap="round">' .. inside .. "</g>", 2) end
local blush = '<g fill="#f2705c" stroke="none" opacity="0.6"><ellipse cx="-9" cy="-98" rx="10" ry="6.5"/><ellipse cx="37" cy="-98" rx="6.5" ry="6"/></g>'
-- Firm: under heavy lids, lips pressed together, one brow up. It says: I'm not hungry.
made.firm = mood '<g fill="$ink" stroke="none"><path d="M-3 -114 H9 Q9 -104.5 3 -104.5 Q-3 -104.5 -3 -114 Z M26 -114 H37 Q37 -104.5 31.5 -104.5 Q26 -104.5 26 -114 Z"/></g><path d="M-7 -115 H11 M23 -115 H39" fill="none" stroke-width="5"/><path d="M-7 -124 L9 -122 M24 -125 Q31 -130 38 -127" fill="none" stroke-width="4"/><path d="M9 -95 q4.5 -5 9 0 t9 0" fill="none" stroke-width="4.5"/>'
local eyes = '<g stroke="none"><g fill="$ink"><ellipse cx="3" cy="-112" rx="6" ry="9"/><ellipse cx="31" cy="-112" rx="5.4" ry="9"/></g><g fill="#ffffff"><circle cx="5" cy="-116" r="3"/><circle cx="33" cy="-116" r="2.8"/><circle cx="1" cy="-108" r="1.6"/><circle cx="29.5" cy="-108" r="1.6"/></g></g>'
made.tempted = mood(blush .. eyes .. '<path d="M-6 -127 Q1 -133 9 -129 M25 -129 Q32 -133 38 -128" fill="none" stroke-width="4"/><path d="M11 -99 Q19 -96 27 -99 Q27 -87 19 -87 Q11 -87 11 -99 Z" fill="#b9423c" stroke-width="3.5"/><path d="M25 -92 Q32 -82 28 -76 Q22 -75 22 -82 Z" fill="#bfe6ee" stroke-width="2.5"/>')
made.melted = mood(blush .. '<path d="M-6 -108 Q3 -121 12 -108 M24 -108 Q31 -121 38 -108" fill="none" stroke-width="5"/><path d="M7 -101 H30 Q29 -82 18 -82 Q8 -82 7 -101 Z" fill="#b9423c"/><path d="M11 -88 Q18 -94 26 -88 Q22 -83 18 -83 Q14 -83 11 -88 Z" fill="#f2938a" stroke="none"/>')
local spark = '<path d="M0 -13 Q2 -3 10 0 Q2 3 0 13 Q-2 3 -10 0 Q-2 -3 0 -13 Z" fill="$glow" stroke-width="3.5"/>'
made.thrilled = mood(blush .. '<g transform="translate(3 -112)">' .. spark .. '</g><g transform="translate(31 -112)">' .. spark .. '</g><path d="M6 -101 H31 Q31 -80 18 -80 Q7 -80 6 -101 Z" fill="#b9423c"/><path d="M11 -87 Q18 -93 27 -87 Q22 -81 18 -81 Q14 -81 11 -87 Z" fill="#f2938a" stroke="none"/>')

local food = dofile(content .. "/art/icon/food.lua")
for i, name in ipairs { "chestnuts", "montblanc", "chicken", "dumplings", "noodles", "soup", "buns", "fried_rice" } do
  made["dish_" .. i] = iso.drawing({ left = 50, right = 50, up = 50, down = 50 }, '<g transform="scale(0.6) translate(-80 -84)" stroke="$ink" stroke-width="7" stroke-linejoin="round" stroke-linecap="round">' .. food["food_" .. name] .. "</g>", 2)
end
local function sigh(inside) return iso.drawing({ left = 66, right = 66, up = 70, down = 10 }, '<g stroke="$ink" stroke-width="4.5" stroke-linejoin="round" stroke-linecap="round">' .. inside .. "</g>", 2) end
made.sigh_1 = sigh '<path d="M-56 -64 H56 Q62 -64 62 -56 V-24 Q62 -16 54 -16 H8 L-4 2 L-8 -16 H-54 Q-62 -16 -62 -24 V-56 Q-62 -64 -56 -64 Z" fill="$white"/><text x="2" y="-27" font-family="Noto Sans CJK SC" font-weight="900" font-size="36" text-anchor="middle" fill="$tomato" stroke="none">真香~</text>'
made.sigh_2 = sigh '<path d="M0 -8 C-30 -26 -26 -52 -10 -52 Q-2 -52 0 -42 Q2 -52 10 -52 C26 -52 30 -26 0 -8 Z" fill="$tomato"/><path d="M-14 -38 Q-12 -44 -7 -44" fill="none" stroke="$white"/>'
made.sigh_3 = sigh '<path d="M-10 -16 V-54 L18 -60 V-22" fill="none" stroke-width="6"/><ellipse cx="-17" cy="-15" rx="9" ry="7" fill="$glow"/><ellipse cx="11" cy="-21" rx="9" ry="7" fill="$glow"/>'
made.sigh_4 = sigh '<path d="M-34 -52 H34 Q42 -52 42 -44 V-24 Q42 -16 34 -16 H8 L-2 0 L-6 -16 H-34 Q-42 -16 -42 -24 V-44 Q-42 -52 -34 -52 Z" fill="$white"/><text x="2" y="-24" font-family="Noto Sans CJK SC" font-weight="900" font-size="26" text-anchor="middle" fill="$sea" stroke="none">嗝……</text>'

-- Over the head of who could be asked in, and over a busy cook.
made.hand = iso.drawing({ left = 42, right = 42, up = 140, down = -46 }, '<g transform="rotate(180 0 -90) translate(-40 -134) scale(0.7)">' .. dofile(content .. "/art/icon/floor.lua").hand[3] .. "</g>", 1.5)

local function small(reach, inside)
  return iso.drawing({ left = reach[1], right = reach[2], up = reach[3], down = reach[4] }, '<g stroke="$ink" stroke-width="4.5" stroke-linejoin="round" stroke-linecap="round">' .. inside .. "</g>", 1.5)
end
made.litter_shadow = iso.drawing({ left = 46, right = 46, up = 24, down = 24 }, '<ellipse cx="0" cy="2" rx="40" ry="16" fill="$shadow" opacity="0.2"/>', 1.5)
made.litter_paper = small({ 46, 12, 46, 16 }, '<path d="M-38 -4 L-32 -28 L-14 -38 L4 -26 L2 -2 L-18 8 Z" fill="$white"/><path d="M-32 -28 L-18 -16 L4 -26 M-18 -16 L-18 8 M-9 -12 L-6 -3" fill="none" stroke-width="3"/>')
made.litter_core = small({ 6, 44, 46, 18 }, '<path d="M12 -8 C4 -14 8 -30 18 -30 C24 -34 36 -28 34 -18 C26 -16 26 -8 34 -2 C30 12 16 12 12 4 C18 0 18 -4 12 -8 Z" fill="$glow"/><path d="M22 -30 Q22 -40 30 -42" fill="none"/><path d="M21 -15 v7" stroke-width="3"/>')
made.litter_fly = small({ 12, 12, 10, 8 }, '<path d="M-1 -1 C-11 -12 -12 0 -1 1 Z M1 -1 C11 -12 12 0 1 1 Z" fill="$white" stroke-width="2"/><circle r="3.5" fill="$ink" stroke="none"/>')
made.litter_dust = small({ 26, 26, 22, 18 }, '<path d="M-18 10 C-28 2 -18 -10 -10 -8 C-8 -20 10 -20 12 -9 C22 -11 28 4 17 10 Q0 15 -18 10 Z" fill="$white" stroke="$paperEdge" stroke-width="4"/>')
made.cook_bubble = small({ 46, 46, 44, 46 }, '<path d="M-18 16 L-12 42 L2 18 Z" fill="$white"/><ellipse rx="40" ry="34" cy="-4" fill="$white"/><path d="M-9 27 L1 23" stroke="$white" stroke-width="9"/>')
made.cook_pan = small({ 30, 38, 10, 22 }, '<path d="M-24 0 H12 Q12 15 -6 15 Q-24 15 -24 0 Z" fill="$stone"/><path d="M12 3 H29" stroke-width="9"/><path d="M12 3 H29" stroke="$chestnutLight" stroke-width="3"/>')
made.cook_food = '<svg xmlns="http://www.w3.org/2000/svg" width="28" height="20" data-pivot="0.714 0.25" data-scale="1.5"><path d="M4 14 C4 0 24 0 24 14 Q14 19 4 14 Z" fill="$glow" stroke="$ink" stroke-width="4" stroke-linejoin="round"/><path d="M11 9 v3 M17 9 v3" stroke="$tomato" stroke-width="3" stroke-linecap="round"/></svg>'

return made
