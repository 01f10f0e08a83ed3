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
  balloon = { 78, 10, 144, 10 }, basket = { 30, 28, 36, 46 }, flag = { 84, 12, 80, 22 }, clapper = { 36, 22, 32, 30 }, oar = { 42, 14, 114, 44 }, rope = { 28, 28, 12, 60 }, speaker = { 28, 28, 14, 56 }, bowl = { 38, 24, 44, 22 }, kettle = { 28, 40, 20, 46 }, balls = { 28, 22, 60, 4 }, fish = { 18, 20, 4, 62 },
  sack = { 76, 50, 72, 14 }, parasol = { 104, 60, 178, 4 }, guitar = { 90, 52, 118, 22 }, cape = { 62, 50, 54, 34 }, rucksack = { 66, 58, 88, 10 },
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

local function eyes(style) return iso.drawing({ left = 12, right = 46, up = 42, down = -18 }, '<g transform="translate(0 82)">' .. figure.eyes(style) .. "</g>", 1.5) end
local shadow = iso.drawing({ left = 36, right = 44, up = 16, down = 16 }, '<ellipse cx="4" cy="-1" rx="37" ry="14" fill="#3a1f10" opacity="0.2"/>')

for name, who in pairs(people) do
  made[name .. "_shadow"], made[name .. "_eyes_open"], made[name .. "_eyes_closed"] = shadow, eyes "open", eyes "closed"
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
  if name:match "^customer" or visitors[name] then made[name] = iso.drawing({ left = 90, right = 76, up = 228, down = 18 }, figure.standing(who), 1.5) end
end

made.spoon = iso.drawing({ left = 12, right = 12, up = 28, down = 12 }, [[<g stroke-linecap="round"><path d="M0 8 V-12" stroke="$ink" stroke-width="8"/><path d="M0 8 V-12" stroke="$stone" stroke-width="3"/><ellipse cy="-17" rx="6" ry="8" fill="$stone" stroke="$ink" stroke-width="3.5"/></g>]], 1.5)
made.tray = iso.drawing({ left = 36, right = 36, up = 42, down = 10 }, [[<g stroke="$ink" stroke-width="4.5" stroke-linejoin="round" stroke-linecap="round">
  <path d="M-31 -3 H31 L26 5 H-26 Z" fill="$stone"/><path d="M-21 -4 Q-20 -28 0 -28 Q20 -28 21 -4 Z" fill="$white"/><circle cy="-31" r="4" fill="$glow"/><path d="M-12 -14 Q-9 -21 -3 -22" fill="none" stroke="$stone" stroke-width="3"/></g>]], 1.5)

-- Over the head of who could be asked in, and over a busy cook.
made.hand = iso.drawing({ left = 42, right = 42, up = 140, down = -46 }, '<g transform="translate(-40 -134) scale(0.7)">' .. dofile(content .. "/art/icon/floor.lua").hand[3] .. "</g>", 1.5)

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
