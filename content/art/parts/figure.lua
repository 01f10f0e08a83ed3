-- Draws people of all kinds out of a few words about them. They stand at 0, 0 and look to the lower right, or, seen
-- from behind, to the upper right; the other two directions are the same pictures mirrored.

local iso = dofile(content .. "/art/parts/iso.lua")
local palette = dofile(content .. "/palette.lua")
local mix = iso.mix
local ink = palette.ink
local figure = {}

local pen = ('stroke="%s" stroke-width="4.5" stroke-linejoin="round" stroke-linecap="round"'):format(ink)
local copies = 0

local function colour(name) return palette[name] or name end
local function fill(d, c) return ('<path d="%s" fill="%s"/>'):format(d, colour(c)) end
local function line(d, c, width) -- within a shape
  return ('<path d="%s" fill="none" stroke="%s" stroke-width="%s" stroke-linejoin="round" stroke-linecap="round"/>'):format(d, colour(c or ink), width or 3)
end
-- An outlined shape; `inside` is drawn within its edge.
local function solid(d, c, inside)
  if not inside then return ('<path d="%s" fill="%s" %s/>'):format(d, colour(c), pen) end
  copies = copies + 1
  return ('<clipPath id="c%d"><path d="%s"/></clipPath><path d="%s" fill="%s"/><g clip-path="url(#c%d)">%s</g><path d="%s" fill="none" %s/>')
    :format(copies, d, d, colour(c), copies, inside, d, pen)
end
local function dark(c, part) return mix(c, "#6b2f45", part or 0.22) end
local function pale(c, part) return mix(c, "#fff0cc", part or 0.35) end

-- Hair. `behind` hangs behind the body, `cap` lies over the face, `rear` is the head from behind. -------------------

local crown = "M-46 -110 C-56 -160 -18 -178 4 -176 C34 -176 54 -154 47 -114"

local function gleam(h) return line("M-30 -150 C-23 -161 -12 -167 3 -167", pale(h, 0.3), 6) end

local hair = {}

function hair.bob(h)
  local d = dark(h)
  return {
    under = solid("M-46 -112 C-50 -90 -40 -79 -28 -79 L20 -79 C38 -81 46 -92 46 -114 Z", d),
    cap = solid(crown .. " C45 -104 41 -106 40 -112 C40 -124 38 -130 34 -136 C24 -126 10 -126 0 -130 C-8 -124 -18 -122 -24 -122 C-26 -112 -24 -100 -26 -90 C-30 -82 -38 -82 -42 -88 C-46 -94 -46 -102 -46 -110 Z", h)
      .. gleam(h) .. line("M34 -136 C34 -142 30 -148 26 -152 M-24 -122 C-20 -130 -14 -136 -8 -140"),
    rear = solid("M-46 -112 C-54 -160 -20 -178 0 -176 C32 -176 48 -156 44 -122 C42 -108 42 -98 36 -88 C24 -76 -24 -76 -38 -84 C-46 -92 -45 -102 -46 -112 Z", h,
      fill("M-50 -100 C-20 -84 20 -84 50 -104 L50 -70 L-50 -70 Z", d)) .. gleam(h) .. line("M-14 -90 Q-18 -102 -16 -114 M12 -88 Q16 -100 14 -112"),
  }
end

function hair.short(h)
  return {
    cap = solid("M-42 -104 C-50 -124 -50 -146 -36 -160 C-40 -164 -38 -170 -32 -172 C-26 -172 -22 -172 -20 -172 C-8 -182 30 -182 42 -156 C50 -144 46 -128 43 -118 C42 -124 40 -130 37 -134 C32 -128 26 -132 24 -140 C18 -130 6 -128 2 -140 C-2 -130 -12 -126 -20 -130 C-22 -120 -24 -114 -26 -106 C-30 -96 -38 -96 -42 -104 Z", h)
      .. gleam(h) .. line("M2 -140 C2 -146 4 -150 8 -154 M24 -140 C25 -146 24 -150 20 -154"),
    rear = solid("M-42 -112 C-52 -140 -48 -158 -36 -162 C-40 -166 -36 -172 -30 -171 C-14 -182 30 -180 42 -152 C48 -138 42 -120 38 -108 C34 -96 22 -92 10 -90 L4 -96 L-4 -88 L-10 -95 L-20 -90 C-32 -92 -38 -100 -42 -112 Z", h,
      fill("M-50 -112 C-20 -96 20 -96 50 -114 L50 -80 L-50 -80 Z", dark(h))) .. gleam(h),
  }
end

function hair.parted(h) -- a gentleman's
  return {
    cap = solid("M-41 -106 C-48 -128 -46 -150 -30 -162 C-12 -178 28 -178 40 -156 C48 -142 46 -128 43 -118 C42 -126 40 -134 34 -140 C18 -142 0 -146 -8 -154 C-10 -142 -18 -134 -24 -128 C-24 -118 -25 -110 -27 -102 C-32 -96 -38 -98 -41 -106 Z", h)
      .. line("M-2 -168 C6 -170 18 -168 26 -162", pale(h, 0.3), 6) .. line("M-8 -154 C-12 -160 -14 -164 -14 -168"),
    rear = solid("M-41 -112 C-52 -150 -24 -174 0 -174 C30 -174 48 -152 42 -122 C40 -106 32 -96 18 -93 C4 -90 -12 -90 -24 -94 C-34 -98 -39 -104 -41 -112 Z", h,
      fill("M-50 -110 C-20 -96 20 -96 50 -112 L50 -80 L-50 -80 Z", dark(h))) .. gleam(h),
  }
end

function hair.long(h)
  local d = dark(h)
  return {
    behind = solid("M-44 -120 C-52 -92 -50 -66 -48 -46 C-40 -40 -30 -42 -26 -48 L26 -48 C34 -44 40 -48 42 -54 C44 -76 46 -96 44 -118 Z", d),
    cap = solid(crown .. " C46 -96 46 -84 44 -74 C40 -70 37 -72 36 -78 C38 -96 40 -112 38 -126 C30 -120 22 -128 18 -140 C10 -128 -6 -122 -20 -124 C-24 -110 -24 -92 -26 -66 C-30 -60 -40 -60 -44 -66 C-48 -82 -46 -100 -46 -110 Z", h)
      .. gleam(h) .. line("M18 -140 C18 -146 16 -150 12 -154 M-36 -108 C-37 -96 -37 -86 -36 -76"),
    rear = solid("M-46 -112 C-54 -160 -20 -178 0 -176 C32 -176 50 -156 45 -122 C47 -96 48 -70 42 -50 C30 -42 18 -46 8 -42 C-4 -46 -18 -40 -28 -44 C-40 -42 -46 -50 -46 -58 C-50 -80 -48 -98 -46 -112 Z", h,
      fill("M-54 -70 C-20 -56 20 -56 54 -72 L54 -30 L-54 -30 Z", d)) .. gleam(h) .. line("M-18 -60 Q-20 -86 -16 -106 M16 -58 Q20 -84 16 -104"),
  }
end

-- A smooth fringe, and on it what `more` adds.
local function gathered(h, front, behind, rear)
  return {
    behind = behind,
    cap = (front or "") .. solid("M-40 -106 C-50 -150 -22 -176 4 -175 C34 -175 52 -152 45 -116 C43 -126 40 -134 34 -140 C24 -130 0 -124 -22 -128 C-23 -118 -24 -110 -26 -103 C-30 -97 -37 -98 -40 -106 Z", h)
      .. gleam(h) .. line("M34 -140 C32 -146 28 -150 22 -154"),
    rear = solid("M-42 -112 C-52 -154 -22 -176 0 -175 C32 -175 48 -152 42 -122 C40 -106 30 -95 16 -92 C2 -90 -12 -90 -24 -94 C-34 -98 -40 -104 -42 -112 Z", h,
      fill("M-50 -108 C-20 -94 20 -94 50 -110 L50 -80 L-50 -80 Z", dark(h))) .. gleam(h) .. (rear or ""),
  }
end

function hair.ponytail(h, tie)
  local tail = "M-34 -152 C-58 -160 -72 -142 -70 -118 C-70 -98 -62 -84 -52 -78 C-50 -92 -40 -100 -38 -116 Z"
  return gathered(h, solid(tail, h, fill("M-80 -112 C-60 -104 -50 -104 -34 -112 L-34 -70 L-80 -70 Z", dark(h))) .. solid("M-40 -158 Q-30 -154 -32 -142 Q-42 -140 -48 -148 Z", tie), nil,
    solid("M-14 -150 C-26 -130 -24 -96 -12 -74 C-6 -62 8 -62 12 -76 C22 -98 24 -130 12 -150 Z", h,
      fill("M-40 -96 C-10 -86 10 -86 40 -98 L40 -50 L-40 -50 Z", dark(h))) .. solid("M-15 -152 Q0 -160 14 -152 L13 -142 Q0 -148 -14 -142 Z", tie))
end

function hair.buns(h, tie)
  local function bun(x, y) return solid(("M%d %d m-17 0 a17 16 0 1 1 34 0 a17 16 0 1 1 -34 0 Z"):format(x, y), h) .. line(("M%d %d q6 -7 13 -3"):format(x - 8, y + 1)) end
  local function ribbon(x, y) return solid(("M%d %d l-11 -6 l1 13 Z M%d %d l11 -6 l-1 13 Z"):format(x, y, x, y), tie) end
  return gathered(h, bun(-30, -172) .. bun(36, -172), nil, bun(-32, -170) .. bun(32, -170) .. ribbon(-26, -156) .. ribbon(26, -156))
end

function hair.tails(h, tie)
  local function tail(x, side)
    return solid(("M%d -128 C%d -130 %d -104 %d -78 C%d -68 %d -66 %d -74 C%d -92 %d -108 %d -116 Z"):format(x, x + side * 26, x + side * 28, x + side * 20,
      x + side * 14, x + side * 6, x + side * 4, x + side * 8, x + side * 4, x), h) .. solid(("M%d -132 q%d 2 %d 10 q%d 4 %d -2 Z"):format(x, side * 10, side * 6, -side * 8, -side * 8), tie)
  end
  return gathered(h, tail(-38, -1), tail(38, 1), tail(-38, -1) .. tail(38, 1) .. line("M0 -170 C2 -140 2 -116 0 -92"))
end

function hair.braid(h, tie) -- over the shoulder
  local function plait(x)
    local out = {}
    for i = 0, 3 do out[#out + 1] = solid(("M%d %d m-9 0 a9 9 0 1 1 18 0 a9 9 0 1 1 -18 0 Z"):format(x - i, -92 + i * 13), h) end
    return table.concat(out) .. solid(("M%d -44 l-6 12 l12 0 Z"):format(x - 3), h) .. solid(("M%d -49 h10 v7 h-10 Z"):format(x - 8), tie)
  end
  local made = gathered(h, nil, nil, line("M0 -170 C2 -140 2 -116 0 -92"))
  made.cap = made.cap .. plait(-34)
  made.rear = made.rear .. plait(-30)
  return made
end

function hair.curls(h)
  local function cloud(points, r)
    local out, inner = {}, {}
    for _, p in ipairs(points) do
      out[#out + 1] = ('<circle cx="%d" cy="%d" r="%d" fill="%s" %s/>'):format(p[1], p[2], p[3] or r, h, pen)
      inner[#inner + 1] = ('<circle cx="%d" cy="%d" r="%.1f" fill="%s"/>'):format(p[1], p[2], (p[3] or r) - 1.5, h)
    end
    return table.concat(out) .. table.concat(inner)
  end
  local curl = line("M-28 -156 q8 -8 14 0 M2 -166 q9 -6 14 3 M-38 -130 q2 -9 11 -8 M26 -152 q9 -2 10 7", dark(h), 3.5)
  return {
    under = cloud({ { -36, -104 }, { -30, -92, 12 }, { 40, -108, 12 } }, 15),
    cap = cloud({ { -38, -112 }, { -40, -134 }, { -28, -152 }, { -8, -164 }, { 14, -166 }, { 34, -154 }, { 44, -136, 14 }, { 26, -146 }, { 4, -146 }, { -16, -142 }, { 36, -138, 10 } }, 17) .. curl,
    rear = cloud({ { -38, -108 }, { -40, -132 }, { -28, -152 }, { -6, -162 }, { 16, -162 }, { 36, -150 }, { 44, -130 }, { 40, -108 }, { 24, -96 }, { 2, -92 }, { -20, -96 }, { 0, -126, 30 }, { -14, -120, 26 }, { 18, -124, 26 } }, 17) .. curl,
  }
end

function hair.bun(h) -- a grandmother's
  local knot = solid("M-28 -176 m-17 0 a17 15 0 1 1 34 0 a17 15 0 1 1 -34 0 Z", h)
  return gathered(h, knot, nil, solid("M-18 -146 a18 16 0 1 1 36 0 a18 16 0 1 1 -36 0 Z", h) .. line("M-8 -146 q8 -9 16 0"))
end

function hair.fringe(h) -- round the back of a bald head
  return {
    cap = solid("M-41 -128 C-47 -118 -46 -104 -38 -98 C-32 -94 -27 -98 -26 -106 C-25 -114 -25 -122 -28 -128 C-32 -134 -38 -134 -41 -128 Z", h) .. line("M-16 -154 C-8 -161 4 -163 12 -160", "#ffffff", 6),
    rear = solid("M-40 -132 C-48 -112 -40 -96 -22 -92 C-6 -89 14 -89 26 -94 C40 -100 44 -114 40 -130 C20 -118 -20 -118 -40 -132 Z", h),
    bald = true,
  }
end

-- What is worn on the head; it lies over the hair. -----------------------------------------------------------------

local hat = {}

function hat.chef(c)
  local d = dark(c, 0.12)
  local puff = "M-34 -156 C-54 -164 -50 -192 -28 -190 C-22 -208 24 -210 30 -192 C52 -194 56 -166 38 -156 Z"
  local band = "M-34 -160 Q4 -172 40 -158 L38 -142 Q4 -156 -32 -144 Z"
  return solid(puff, c, fill("M-60 -172 C-20 -160 30 -160 60 -174 L60 -140 L-60 -140 Z", d)) .. line("M-16 -164 L-18 -176 M8 -167 L9 -180 M26 -164 L30 -176") .. solid(band, c)
end

function hat.beret(c)
  return solid("M-46 -146 C-56 -172 -20 -190 12 -186 C44 -184 58 -164 48 -148 C24 -160 -20 -158 -46 -146 Z", c, fill("M-60 -154 C-20 -172 30 -172 60 -156 L60 -130 L-60 -130 Z", dark(c)))
    .. line("M0 -186 q2 -7 8 -8", ink, 5)
end

function hat.straw(c)
  return solid("M-62 -142 C-50 -162 52 -166 62 -142 C44 -130 -42 -128 -62 -142 Z", c, fill("M-66 -138 C-30 -148 30 -148 66 -140 L60 -120 L-60 -120 Z", dark(c, 0.16)))
    .. solid("M-36 -148 C-38 -184 40 -186 38 -148 C16 -156 -14 -156 -36 -148 Z", c) .. solid("M-37 -156 C-14 -166 18 -166 39 -156 L38 -146 C16 -156 -14 -156 -36 -146 Z", "tomato")
end

function hat.cap(c)
  return solid("M-44 -138 C-50 -176 -16 -182 4 -181 C34 -180 50 -164 46 -142 C20 -154 -20 -152 -44 -138 Z", c, fill("M-50 -176 C-40 -150 -20 -146 0 -146 L-50 -130 Z", dark(c)))
    .. solid("M10 -150 C34 -154 58 -148 64 -136 C54 -132 30 -136 8 -140 Z", dark(c, 0.12)) .. ('<circle cx="3" cy="-181" r="4.5" fill="%s" %s/>'):format(colour(c), pen)
end

function hat.band(c) -- a folded kerchief
  return solid("M-46 -134 C-30 -156 30 -158 47 -136 L46 -150 C30 -172 -28 -172 -45 -148 Z", c) .. fill("M-20 -154 m-3 0 a3 3 0 1 0 6 0 a3 3 0 1 0 -6 0 M4 -158 m-3 0 a3 3 0 1 0 6 0 a3 3 0 1 0 -6 0 M26 -154 m-3 0 a3 3 0 1 0 6 0 a3 3 0 1 0 -6 0", "white")
end

function hat.top(c)
  return solid("M-30 -152 L-34 -212 Q4 -222 42 -212 L38 -152 Z", c, fill("M-40 -168 Q4 -154 46 -168 L46 -154 L-40 -154 Z", "tomato")) .. solid("M-56 -150 Q4 -168 62 -150 Q52 -136 4 -140 Q-46 -136 -56 -150 Z", c)
end

function hat.bow(c)
  return solid("M-24 -166 C-44 -184 -50 -160 -44 -150 Z M-24 -166 C-10 -190 4 -174 0 -162 Z", c) .. solid("M-30 -172 a7 7 0 1 1 12 8 a7 7 0 1 1 -12 -8 Z", dark(c))
end

function hat.bear(c) -- a hood with ears
  local ear = function(x) return ('<circle cx="%d" cy="-170" r="15" fill="%s" %s/><circle cx="%d" cy="-169" r="7" fill="%s"/>'):format(x, colour(c), pen, x, pale(c, 0.5)) end
  return ear(-28) .. ear(36) .. solid("M-48 -108 C-56 -160 -20 -178 4 -176 C38 -176 56 -152 48 -108 C46 -92 34 -82 20 -79 C34 -92 40 -108 39 -120 C36 -142 18 -146 4 -146 C-16 -146 -32 -136 -32 -116 C-32 -100 -24 -88 -12 -79 C-32 -80 -46 -92 -48 -108 Z", c)
end

-- The head ---------------------------------------------------------------------------------------------------------

local function face(who)
  local skin = who.skin or "#ffdcb8"
  local out = { solid("M-34 -118 C-36 -150 40 -150 42 -116 C42 -94 26 -80 6 -80 C-18 -80 -33 -94 -34 -118 Z", skin) }
  if (who.hair and who.hair[1]) == "fringe" then
    out[1] = solid("M-38 -118 C-46 -160 -14 -172 6 -172 C34 -172 48 -148 43 -116 C42 -94 26 -80 6 -80 C-18 -80 -35 -94 -38 -118 Z", skin)
  end
  out[#out + 1] = ('<g fill="#f2836f" opacity="0.5"><ellipse cx="-8" cy="-99" rx="7.5" ry="4.4"/><ellipse cx="35" cy="-99" rx="4.6" ry="3.8"/></g>')
  out[#out + 1] = who.beard and "" or line(who.mouth == "open" and "M12 -99 Q18 -88 25 -99 Z" or "M14 -98 Q19 -92.5 24 -98", ink, 3.5)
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

function figure.eyes(style)
  if style == "closed" then return line("M-3 -111 Q3 -106 9 -111 M27 -111 Q32 -106 36 -111", ink, 4) end
  return ('<g fill="%s"><ellipse cx="3" cy="-112" rx="4.8" ry="7.4"/><ellipse cx="31" cy="-112" rx="4.2" ry="7.4"/></g><g fill="#ffffff"><circle cx="4.8" cy="-115.4" r="2"/><circle cx="32.4" cy="-115.4" r="1.9"/></g>'):format(ink)
end

local function hair_of(who)
  local h = who.hair
  return hair[h[1]](colour(h[2]), colour(h[3] or "tomato"))
end

-- Without the eyes, for those open and close.
function figure.head(who)
  local h = hair_of(who)
  local hooded = who.hat and who.hat[1] == "bear"
  return (h.under or "") .. face(who) .. (hooded and "" or h.cap) .. extras(who) .. (who.hat and hat[who.hat[1]](colour(who.hat[2])) or "")
end

function figure.head_rear(who)
  local skin = who.skin or "#ffdcb8"
  local out = solid("M30 -130 Q50 -124 42 -102 Q36 -94 26 -94 Z", skin)
  if who.hair[1] == "fringe" then out = solid("M-42 -116 C-52 -154 -22 -172 0 -172 C32 -172 48 -152 42 -118 C38 -98 20 -90 0 -90 C-22 -90 -38 -98 -42 -116 Z", skin) end
  if who.hat and who.hat[1] == "bear" then
    local c = colour(who.hat[2])
    local ear = function(x) return ('<circle cx="%d" cy="-168" r="15" fill="%s" %s/>'):format(x, c, pen) end
    return ear(-32) .. ear(32) .. solid("M-46 -112 C-54 -160 -20 -176 0 -176 C32 -176 52 -156 45 -116 C42 -92 24 -80 0 -80 C-26 -80 -42 -92 -46 -112 Z", c, fill("M-60 -100 C-20 -84 20 -84 60 -102 L60 -60 L-60 -60 Z", dark(c)))
  end
  return out .. hair_of(who).rear .. (who.hat and '<g transform="translate(-4 0)">' .. (hat[who.hat[1] .. "_rear"] or hat[who.hat[1]])(colour(who.hat[2])) .. "</g>" or "")
end

function figure.hair_behind(who)
  return not (who.hat and who.hat[1] == "bear") and hair_of(who).behind or nil
end

-- Clothes. The trunk reaches from the shoulders (-82) to the hips (-34). -------------------------------------------

local cut = {
  dress = "M-16 -83 C-24 -66 -30 -46 -32 -29 Q0 -17 34 -29 C31 -46 26 -66 20 -83 Q2 -78 -16 -83 Z",
  shirt = "M-17 -83 C-24 -70 -26 -50 -25 -32 Q0 -24 27 -32 C28 -50 26 -68 21 -83 Q2 -78 -17 -83 Z",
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

local worn_behind = { hem = true, stripes = true, sash = true, scarf = true, straps = true }
local over_edge = { collar = true, scarf = true, bowtie = true, pearls = true }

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
  local over = who.wear[1] == "dress" and colour(who.wear[2]) or cloth
  local function one(x, y)
    return ('<g transform="translate(%d %d)">'):format(x, y) .. solid("M2 -14 L4 16 L18 16 L19 -12 Z", cloth) .. solid("M3 13 L3 19 Q3 24 9 24 L23 24 Q28 16 19 14 Z", shoe)
      .. solid("M-14 -22 C-4 -28 14 -24 21 -16 C24 -8 20 2 10 2 C0 0 -12 -4 -18 -8 Z", over) .. "</g>"
  end
  return one(14, -28) .. one(-4, -20)
end

-- Whole people, as for a picture -----------------------------------------------------------------------------------

local shadow = ('<ellipse cx="4" cy="-1" rx="37" ry="14" fill="%s" opacity="0.2"/>'):format(palette.shadow)
local function moved(x, y, inside) return inside and ('<g transform="translate(%s %s)">%s</g>'):format(x, y, inside) or "" end
local function mirrored(inside) return '<g transform="translate(4 0) scale(-1 1)">' .. inside .. "</g>" end

function figure.standing(who)
  return shadow .. (figure.hair_behind(who) or "") .. mirrored(figure.arm(who)) .. moved(18, -2, figure.leg(who)) .. figure.leg(who)
    .. figure.trunk(who) .. figure.arm(who) .. figure.head(who) .. figure.eyes()
end

function figure.standing_rear(who)
  return shadow .. moved(18, -2, figure.leg(who)) .. figure.leg(who) .. mirrored(figure.arm(who)) .. figure.trunk_rear(who) .. figure.arm(who) .. figure.head_rear(who)
end

function figure.sitting(who)
  return (figure.hair_behind(who) or "") .. mirrored(figure.arm(who)) .. figure.trunk(who) .. figure.lap(who) .. figure.arm(who) .. figure.head(who) .. figure.eyes()
end

return figure
