-- The parts of all people, each drawn round the joint at which it moves. The layouts of q_roleani put them together.
local figure = dofile(content .. "/art/parts/figure.lua")
local people = dofile(content .. "/art/parts/people.lua")
local iso = dofile(content .. "/art/parts/iso.lua")
local made = {}

-- The joint in the whole figure, and how far the part reaches from it.
local joints = {
  head = { 0, -82, left = 76, right = 70, up = 129, down = 14 },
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
-- As large as a whole figure: taps are caught where it is.
made.shadow = iso.drawing({ left = 44, right = 46, up = 176, down = 16 }, '<ellipse cx="4" cy="-1" rx="37" ry="14" fill="#3a1f10" opacity="0.2"/>')

return made
