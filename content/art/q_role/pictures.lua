-- The parts of all people, each drawn round the joint at which it moves. The layouts of q_roleani put them together.
local figure = dofile(content .. "/art/parts/figure.lua")
local people = dofile(content .. "/art/parts/people.lua")
local iso = dofile(content .. "/art/parts/iso.lua")
local made = {}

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
  balloon = { 78, 10, 144, 10 }, basket = { 30, 28, 36, 46 }, flag = { 84, 12, 80, 22 }, balls = { 28, 22, 60, 4 }, fish = { 18, 20, 4, 62 },
  parasol = { 104, 60, 178, 4 }, guitar = { 90, 52, 118, 22 }, cape = { 62, 50, 54, 34 }, rucksack = { 66, 58, 88, 10 },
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

for name, who in pairs(people) do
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
  if held then picture(name .. "_hand", { 0, 0 }, larger[who.hand[1]] or { 34, 34, 48, 46 }, held) end
  part(name .. "_back", "back", back.front, { who.back and who.back[1] })
  part(name .. "_back_rear", "back", back.rear, { who.back and who.back[1] })
  -- Regulars are also shown whole, in the album.
  if name:match "^customer" then made[name] = iso.drawing({ left = 90, right = 76, up = 228, down = 18 }, figure.standing(who), 1.5) end
end

local function eyes(style) return iso.drawing({ left = 12, right = 46, up = 42, down = -18 }, '<g transform="translate(0 82)">' .. figure.eyes(style) .. "</g>", 1.5) end
made.eyes_open, made.eyes_closed = eyes "open", eyes "closed"
made.spoon = iso.drawing({ left = 12, right = 12, up = 28, down = 12 }, [[<g stroke-linecap="round"><path d="M0 8 V-12" stroke="$ink" stroke-width="8"/><path d="M0 8 V-12" stroke="$stone" stroke-width="3"/><ellipse cy="-17" rx="6" ry="8" fill="$stone" stroke="$ink" stroke-width="3.5"/></g>]], 1.5)
made.tray = iso.drawing({ left = 36, right = 36, up = 42, down = 10 }, [[<g stroke="$ink" stroke-width="4.5" stroke-linejoin="round" stroke-linecap="round">
  <path d="M-31 -3 H31 L26 5 H-26 Z" fill="$stone"/><path d="M-21 -4 Q-20 -28 0 -28 Q20 -28 21 -4 Z" fill="$white"/><circle cy="-31" r="4" fill="$glow"/><path d="M-12 -14 Q-9 -21 -3 -22" fill="none" stroke="$stone" stroke-width="3"/></g>]], 1.5)
made.shadow = iso.drawing({ left = 36, right = 44, up = 16, down = 16 }, '<ellipse cx="4" cy="-1" rx="37" ry="14" fill="#3a1f10" opacity="0.2"/>')

-- Over the head of who could be asked in, and over a busy cook.
made.hand = iso.drawing({ left = 42, right = 42, up = 140, down = -46 }, '<g transform="translate(-40 -134) scale(0.7)">' .. dofile(content .. "/art/icon/floor.lua").hand[3] .. "</g>", 1.5)
made.garbage = iso.drawing({ left = 52, right = 58, up = 52, down = 24 }, iso.shadow(0, 0, 0.7) .. [[<g stroke="$ink" stroke-width="4.5" stroke-linejoin="round" stroke-linecap="round">
  <path d="M-38 -2 L-30 -26 L-12 -34 L2 -22 L-2 0 L-20 8 Z" fill="$white"/><path d="M-30 -26 L-18 -14 L2 -22 M-18 -14 L-20 8" fill="none" stroke-width="3"/>
  <path d="M8 -8 C2 -14 4 -28 14 -28 C20 -32 32 -26 30 -16 C22 -14 22 -6 30 0 C26 12 12 12 8 4 C14 0 14 -4 8 -8 Z" fill="$glow"/><path d="M18 -28 Q18 -38 26 -42" fill="none"/>
  <circle cx="-8" cy="12" r="5" fill="$leaf" stroke-width="3"/></g>]], 1.5)
made.cooking = iso.drawing({ left = 46, right = 46, up = 266, down = -180 }, ([[<g transform="translate(0 -222)" stroke="$ink" stroke-width="4.5" stroke-linejoin="round" stroke-linecap="round">
  <path d="M-18 8 L-12 34 L2 10 Z" fill="$white"/><ellipse rx="38" ry="32" cy="-8" fill="$white"/><path d="M-9 19 L1 15" stroke="$white" stroke-width="9"/><path d="M-20 -6 H14 Q14 10 -3 10 Q-20 10 -20 -6 Z" fill="$stone"/><path d="M14 -4 H30" stroke-width="9"/><path d="M14 -4 H30" stroke="$chestnutLight" stroke-width="3"/>
  <path d="M-10 -14 q-5 -6 0 -12 M2 -14 q-5 -6 0 -12" fill="none" stroke="$tomato" stroke-width="4"/></g>]]), 1.5)

return made
