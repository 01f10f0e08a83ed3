-- The parts of all people, each drawn round the joint at which it moves. The layouts of q_roleani put them together.
local figure = dofile(content .. "/art/parts/figure.lua")
local people = dofile(content .. "/art/parts/people.lua")
local iso = dofile(content .. "/art/parts/iso.lua")
local made = {}

-- The joint in the whole figure, and how far the part reaches from it.
local joints = {
  head = { 0, -82, left = 76, right = 70, up = 144, down = 14 },
  trunk = { 0, -34, left = 39, right = 39, up = 58, down = 24 },
  arm = { -14, -78, left = 28, right = 10, up = 8, down = 46 },
  leg = { -8, -34, left = 14, right = 20, up = 6, down = 38 },
  lap = { 0, -34, left = 28, right = 44, up = 25, down = 44 },
  hair = { 0, -82, left = 56, right = 52, up = 44, down = 46 },
}

local function part(name, kind, drawn, longer)
  if not drawn then return end
  local joint = joints[kind]
  local reach = { left = joint.left, right = joint.right, up = joint.up, down = joint.down + (longer or 0) }
  made[name] = iso.drawing(reach, ('<g transform="translate(%d %d)">%s</g>'):format(-joint[1], -joint[2], drawn), 1.5)
end

for name, who in pairs(people) do
  local cut = who.hair[1]
  local hangs = (cut == "braid" or cut == "long") and 34 or cut == "tails" and 6 or 0
  part(name .. "_head", "head", figure.head(who), hangs)
  part(name .. "_head_rear", "head", figure.head_rear(who), cut == "ponytail" and 14 or hangs + (cut == "long" and 10 or 0))
  part(name .. "_hair", "hair", figure.hair_behind(who))
  part(name .. "_trunk", "trunk", figure.trunk(who))
  part(name .. "_trunk_rear", "trunk", figure.trunk_rear(who))
  part(name .. "_arm", "arm", figure.arm(who))
  part(name .. "_leg", "leg", figure.leg(who))
  part(name .. "_lap", "lap", figure.lap(who))
  -- Regulars are also shown whole, in the album.
  if name:match "^customer" then made[name] = iso.drawing({ left = 76, right = 76, up = 205, down = 18 }, figure.standing(who), 1.5) end
end

local function eyes(style) return iso.drawing({ left = 12, right = 46, up = 42, down = -18 }, '<g transform="translate(0 82)">' .. figure.eyes(style) .. "</g>", 1.5) end
made.eyes_open, made.eyes_closed = eyes "open", eyes "closed"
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
