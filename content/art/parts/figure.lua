-- Draws people of all kinds out of a few words about them. They stand at 0, 0 and look to the lower right, or, seen
-- from behind, to the upper right; the other two directions are the same pictures mirrored.

local palette = dofile(content .. "/palette.lua")
local strokes = dofile(content .. "/art/parts/strokes.lua")
local ink, colour, fill, line, solid = strokes.ink, strokes.colour, strokes.fill, strokes.line, strokes.solid
local dark = strokes.dark
local function with_strokes(name) return assert(loadfile(content .. "/art/parts/" .. name .. ".lua"))(strokes) end
local hair, hat, thing = with_strokes "hair", with_strokes "hats", with_strokes "things"
local rig = dofile(content .. "/art/parts/rig.lua")
local figure = {}

-- The head ---------------------------------------------------------------------------------------------------------

local function face(who)
  local skin = who.skin or "#ffdcb8"
  local out = { solid("M-34 -118 C-36 -150 40 -150 42 -116 C42 -94 26 -80 6 -80 C-18 -80 -33 -94 -34 -118 Z", skin) }
  if (who.hair and who.hair[1]) == "fringe" then
    out[1] = solid("M-38 -118 C-46 -160 -14 -172 6 -172 C34 -172 48 -148 43 -116 C42 -94 26 -80 6 -80 C-18 -80 -35 -94 -38 -118 Z", skin)
  end
  out[#out + 1] = ('<g fill="#f2836f" opacity="0.5"><ellipse cx="-8" cy="-99" rx="7.5" ry="4.4"/><ellipse cx="35" cy="-99" rx="4.6" ry="3.8"/></g>')
  return table.concat(out)
end

local function extras(who)
  local out = {}
  local h = who.hair[2]
  if who.beard == "full" then
    out[1] = solid("M-31 -114 C-29 -98 -18 -88 -6 -90 C2 -90 4 -96 12 -95 L24 -95 C32 -96 36 -92 41 -108 C45 -84 28 -69 10 -69 C-14 -69 -29 -84 -31 -114 Z", h)
      .. solid("M18 -102 C12 -108 0 -106 -5 -95 C4 -92 14 -93 18 -98 C23 -93 32 -93 38 -96 C35 -106 24 -108 18 -102 Z", h) .. line("M14 -88 Q18 -85 23 -88")
  elseif who.beard == "moustache" then
    out[1] = solid("M18 -101 C10 -108 0 -104 -4 -96 C4 -94 14 -94 18 -99 C23 -94 32 -94 38 -97 C34 -106 24 -108 18 -101 Z", h)
  end
  if who.glasses then
    out[#out + 1] = ('<g fill="#ffffff" fill-opacity="0.35" stroke="%s" stroke-width="3.5"><circle cx="2" cy="-112" r="12"/><ellipse cx="31" cy="-112" rx="9.5" ry="12"/></g>'):format(ink) .. line("M14 -113 L21 -113 M-10 -114 L-28 -118", ink, 3.5)
  end
  return table.concat(out)
end

-- Eyes and mouth, which change together.
function figure.look(who, style)
  local mouth = who.beard and "" or line(who.mood == "joy" and "M12 -99 Q18 -88 25 -99 Z" or "M14 -98 Q19 -92.5 24 -98", ink, 3.5)
  if style == "closed" then return mouth .. line("M-3 -111 Q3 -106 9 -111 M27 -111 Q32 -106 36 -111", ink, 4) end
  return mouth .. ('<g fill="%s"><ellipse cx="3" cy="-112" rx="4.8" ry="7.4"/><ellipse cx="31" cy="-112" rx="4.2" ry="7.4"/></g><g fill="#ffffff"><circle cx="4.8" cy="-115.4" r="2"/><circle cx="32.4" cy="-115.4" r="1.9"/></g>'):format(ink)
end

local function hair_of(who)
  local h = who.hair
  return hair[h[1]](colour(h[2]), colour(h[3] or "tomato"))
end

-- Without the look on the face.
function figure.head(who)
  local h = hair_of(who)
  local hooded = who.hat and hat.hoods[who.hat[1]]
  return (h.under or "") .. face(who) .. (hooded and "" or h.cap) .. extras(who) .. (who.hat and hat[who.hat[1]](colour(who.hat[2])) or "")
end

function figure.head_rear(who)
  if who.hat and hat.hoods[who.hat[1]] then return hat[who.hat[1] .. "_rear"](colour(who.hat[2])) end
  local skin = who.skin or "#ffdcb8"
  local neck = solid("M-15 -100 L-16 -78 L13 -78 L12 -100 Z", skin)
  local out = neck .. solid("M30 -130 Q50 -124 42 -102 Q36 -94 26 -94 Z", skin)
  if who.hair[1] == "fringe" then out = neck .. solid("M-42 -116 C-52 -154 -22 -172 0 -172 C32 -172 48 -152 42 -118 C38 -98 20 -90 0 -90 C-22 -90 -38 -98 -42 -116 Z", skin) end
  return out .. hair_of(who).rear .. (who.hat and '<g transform="translate(-4 0)">' .. (hat[who.hat[1] .. "_rear"] or hat[who.hat[1]])(colour(who.hat[2])) .. "</g>" or "")
end

function figure.hair_behind(who)
  return not (who.hat and hat.hoods[who.hat[1]]) and hair_of(who).behind or nil
end

-- Clothes. The trunk reaches from the shoulders (-82) to the hips (-34). -------------------------------------------

local cut = {
  dress = "M-16 -83 C-24 -66 -30 -46 -32 -29 Q0 -17 34 -29 C31 -46 26 -66 20 -83 Q2 -78 -16 -83 Z",
  shirt = "M-17 -83 C-24 -70 -26 -50 -25 -32 Q0 -24 27 -32 C28 -50 26 -68 21 -83 Q2 -78 -17 -83 Z",
  robe = "M-17 -83 C-26 -66 -31 -36 -34 -8 Q0 4 36 -8 C34 -36 28 -66 21 -83 Q2 -78 -17 -83 Z",
  tutu = "M-15 -83 C-20 -70 -20 -60 -18 -54 C-36 -52 -46 -40 -48 -28 Q-36 -30 -30 -22 Q-16 -28 -6 -19 Q6 -27 16 -19 Q26 -27 34 -22 Q40 -30 50 -30 C46 -42 38 -52 21 -54 C23 -62 22 -72 19 -83 Q2 -78 -15 -83 Z",
  suit = "M-20 -84 C-34 -70 -36 -46 -30 -30 Q0 -20 32 -30 C38 -46 36 -70 24 -84 Q2 -78 -20 -84 Z",
  coat = "M-18 -83 C-26 -66 -29 -40 -29 -20 Q0 -12 31 -20 C32 -42 28 -66 22 -83 Q2 -78 -18 -83 Z",
}

-- What lies on the clothes in front; `c` is a second colour.
local detail = {}
function detail.collar(c) return solid("M-13 -85 Q3 -72 20 -85 L25 -76 Q8 -62 2 -68 Q-6 -62 -18 -76 Z", c) end
function detail.hem(c) return fill("M-40 -44 Q0 -30 40 -44 L40 -10 L-40 -10 Z", c) end
function detail.stripes(c)
  return line("M-30 -70 Q0 -60 30 -70 M-32 -56 Q0 -46 32 -56 M-34 -42 Q0 -32 34 -42", c, 6)
end
function detail.buttons(c) return ('<g fill="%s"><circle cx="5" cy="-62" r="3"/><circle cx="6" cy="-50" r="3"/><circle cx="6" cy="-38" r="3"/></g>'):format(colour(c)) end
function detail.tie(c) return solid("M1 -76 L8 -76 L11 -50 L6 -44 L0 -50 Z", c) end
function detail.bowtie(c) return solid("M4 -74 L-8 -80 L-7 -67 Z M4 -74 L16 -80 L15 -67 Z", c) .. ('<circle cx="4" cy="-74" r="3.5" fill="%s"/>'):format(ink) end
function detail.waistcoat(c) return fill("M-40 -90 L-10 -86 L5 -58 L20 -86 L40 -90 L40 -20 L-40 -20 Z", c) .. line("M-12 -84 L5 -58 L21 -84 M5 -58 L6 -28", ink, 3) end
function detail.lapels(c) return line("M-10 -84 L5 -62 L19 -84 M5 -62 L6 -10", ink, 3) .. fill("M-6 -84 L5 -64 L15 -84 Z", c) end
function detail.apron(c)
  return fill("M-13 -70 L19 -70 L22 -54 C30 -44 30 -30 30 -16 L-26 -16 C-26 -32 -24 -46 -18 -54 Z", c)
    .. line("M-13 -70 L19 -70 M-13 -70 L-18 -54 L-32 -52 M19 -70 L22 -54 L32 -53 M-18 -54 C-24 -46 -25 -34 -25 -20 M22 -54 C28 -46 30 -34 30 -20 M-10 -42 H16 V-32 Q3 -28 -10 -32 Z", ink, 3)
end
function detail.scarf(c) return solid("M-22 -86 Q2 -70 26 -86 L27 -76 Q4 -62 -23 -75 Z", c) .. solid("M-14 -72 L-4 -68 L-8 -46 L-18 -50 Z", c) end
function detail.sash(c) return fill("M-40 -60 Q0 -48 40 -60 L40 -48 Q0 -36 -40 -48 Z", c) .. line("M-34 -60 Q0 -48 36 -60 M-34 -48 Q0 -36 36 -48", ink, 3) end
function detail.crossed(c) return line("M-8 -84 L14 -62 L10 -30 M20 -84 L14 -62", c, 6) end
function detail.straps(c) return fill("M-40 -56 Q0 -46 40 -56 L40 -10 L-40 -10 Z M-12 -86 L-4 -86 L-6 -54 L-16 -54 Z M14 -86 L21 -84 L24 -54 L15 -54 Z", c) .. line("M-32 -56 Q0 -46 32 -56", ink, 3) end
function detail.star(c) return fill("M4 -66 l3.4 7 7.6 1 -5.6 5.2 1.4 7.6 -6.8 -3.8 -6.8 3.8 1.4 -7.6 -5.6 -5.2 7.6 -1 Z", c) end
function detail.pearls() return ('<g fill="#fffdf6" stroke="%s" stroke-width="2"><circle cx="-10" cy="-79" r="4"/><circle cx="-3" cy="-74" r="4"/><circle cx="5" cy="-72" r="4"/><circle cx="13" cy="-74" r="4"/><circle cx="19" cy="-79" r="4"/></g>'):format(ink) end

function detail.wrap(c) return line("M-10 -86 L10 -58 M20 -86 L-4 -58", c, 6) .. fill("M-40 -60 Q0 -50 40 -60 L40 -46 Q0 -36 -40 -46 Z", c) .. line("M4 -42 Q8 -24 6 -2", c, 4) end
function detail.vest(c) return fill("M-40 -90 L-8 -88 L-2 -20 L-40 -20 Z M14 -88 L40 -90 L40 -20 L12 -20 Z", c) .. line("M-40 -52 H-6 M13 -52 H40", "#fff7d8", 6) .. line("M-8 -86 L-3 -24 M14 -86 L12 -24", ink, 3) end
function detail.stethoscope(c) return line("M-10 -84 C-8 -62 14 -60 18 -84 M4 -66 V-54", c, 4) .. ('<circle cx="4" cy="-50" r="5" fill="#f3ead8" stroke="%s" stroke-width="3"/>'):format(ink) end
function detail.number(c) return fill("M-10 -66 h22 v20 h-22 Z", "white") .. line("M-3 -60 L2 -62 V-50", c, 4) end
function detail.panel(c) return fill("M-12 -66 h28 v18 h-28 Z", "stone") .. ('<g fill="%s"><circle cx="-5" cy="-57" r="3.5"/><circle cx="4" cy="-57" r="3.5"/></g><circle cx="12" cy="-57" r="3" fill="%s"/>'):format(colour(c), colour "leaf") end
function detail.belly(c) return ('<ellipse cx="3" cy="-46" rx="19" ry="20" fill="%s"/>'):format(colour(c)) end
function detail.napkin(c) return solid("M-12 -84 L20 -84 L18 -60 L4 -50 L-10 -60 Z", c) end

local worn_behind = { hem = true, stripes = true, sash = true, scarf = true, straps = true, vest = true }
local over_edge = { collar = true, scarf = true, bowtie = true, pearls = true, stethoscope = true, napkin = true }

local function trunk(who, rear)
  local c = who.wear
  local shape, base = cut[c[1]], colour(c[2])
  local inside, over = { fill(rear and "M-40 -90 L-22 -90 C-28 -60 -30 -40 -30 -10 L-50 -10 Z" or "M16 -90 L50 -90 L50 -5 L22 -5 C24 -40 22 -64 16 -90 Z", dark(base, 0.18)) }, {}
  for i = 3, #c do
    local name, second = c[i][1], colour(c[i][2] or "white")
    if not rear or worn_behind[name] then
      local list = over_edge[name] and over or inside
      list[#list + 1] = detail[name](second)
    elseif name == "apron" then
      inside[#inside + 1] = line("M-34 -52 Q0 -42 34 -52", second, 6)
      over[#over + 1] = solid("M0 -48 L-13 -56 L-12 -42 Z M0 -48 L13 -56 L12 -42 Z M-2 -47 L-8 -30 M2 -47 L8 -30", second)
    end
  end
  return solid(shape, base, table.concat(inside)) .. table.concat(over)
end

function figure.trunk(who) return trunk(who, false) end
function figure.trunk_rear(who) return '<g transform="translate(-2 0)">' .. trunk(who, true) .. "</g>" end

-- The arm hangs from -14, -78.
function figure.arm(who)
  local sleeve, skin = colour(who.sleeve or who.wear[2]), who.skin or "#ffdcb8"
  if who.sleeve == "none" then sleeve = skin end
  return solid("M-36 -49 Q-39 -37 -30 -36 Q-21 -37 -22 -48 Z", skin)
    .. solid("M-15 -81 C-27 -77 -35 -63 -37 -48 Q-30 -41 -21 -46 C-21 -56 -17 -64 -10 -70 Z", sleeve)
end

-- One leg; it hangs from -8, -34.
function figure.leg(who)
  local cloth, shoe = colour(who.legs or "#f3e7d3"), colour(who.shoes or "brickShade")
  return solid("M-17 -36 L-16 -8 L-1 -8 L0 -36 Z", cloth) .. solid("M-17 -11 L-17 -5 Q-17 0 -11 0 L4 0 Q9 -8 0 -10 L-2 -12 Z", shoe)
end

-- Both legs of somebody who sits: the thighs come towards us.
function figure.lap(who)
  local cloth, shoe = colour(who.legs or "#f3e7d3"), colour(who.shoes or "brickShade")
  local over = (who.wear[1] == "dress" or who.wear[1] == "robe" or who.wear[1] == "tutu") and colour(who.wear[2]) or cloth
  local function one(x, y)
    return ('<g transform="translate(%d %d)">'):format(x, y) .. solid("M2 -14 L4 16 L18 16 L19 -12 Z", cloth) .. solid("M3 13 L3 19 Q3 24 9 24 L23 24 Q28 16 19 14 Z", shoe)
      .. solid("M-14 -22 C-4 -28 14 -24 21 -16 C24 -8 20 2 10 2 C0 0 -12 -4 -18 -8 Z", over) .. "</g>"
  end
  return one(14, -28) .. one(-4, -20)
end

-- What hangs from a hand at 0, 0; what is on the back, for somebody who looks at us and away.
function figure.in_hand(who) return who.hand and thing.hand[who.hand[1]](colour(who.hand[2])) end
function figure.on_back(who) return who.back and thing.back[who.back[1]](colour(who.back[2])) or {} end

-- Whole people, as for a picture -----------------------------------------------------------------------------------

-- Parts are drawn where they are on somebody of usual build.
local usual = rig.joints "plain"

local function put_together(who, parts)
  local build = who.build or "plain"
  local joints, out = rig.joints(build), {}
  for _, part in ipairs(parts) do
    local joint, kind, drawn, flipped = table.unpack(part)
    if drawn then
      local wide, high = rig.size(build, kind)
      local from = usual[kind == "arm" and "near_arm" or kind == "leg" and "near_leg" or joint]
      out[#out + 1] = ('<g transform="translate(%.2f %.2f) scale(%.3f %.3f) translate(%g %g)">%s</g>')
        :format(joints[joint][1], joints[joint][2], flipped and -wide or wide, high, -from[1], -from[2], drawn)
    end
  end
  return ('<ellipse cx="4" cy="-1" rx="%g" ry="14" fill="%s" opacity="0.2"/>'):format(37 * rig.builds[build].wide, palette.shadow) .. table.concat(out)
end

-- The thing in the hand, as part of the arm.
local function held(who)
  local drawn = figure.in_hand(who)
  return drawn and '<g transform="translate(-30 -40)">' .. drawn .. "</g>"
end

function figure.standing(who)
  return put_together(who, {
    { "trunk", "back", figure.on_back(who).front }, { "head", "head", figure.hair_behind(who) }, { "far_arm", "arm", figure.arm(who), true },
    { "far_leg", "leg", figure.leg(who) }, { "near_leg", "leg", figure.leg(who) }, { "trunk", "trunk", figure.trunk(who) },
    { "near_arm", "arm", held(who) }, { "near_arm", "arm", figure.arm(who) }, { "head", "head", figure.head(who) .. figure.look(who) },
  })
end

return figure
