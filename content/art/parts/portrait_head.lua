-- Heads of large portraits: 0, 0 lies between the eyes, the chin at 138. Hair, hats and faces are named in people.lua.
local brush = ... -- that of the portrait, for its shapes are numbered
local ink, mix, colour, dark, pale = brush.ink, brush.mix, brush.colour, brush.dark, brush.pale
local fill, line, solid, band, circle = brush.fill, brush.line, brush.solid, brush.band, brush.circle
local head = {}

-- Hair ------------------------------------------------------------------------------------------------------------

-- Its edge over the forehead, from the right temple to the left, and the strands that lead to its tips.
local fringes = {
  full = { "Q114 -34 102 -24 Q94 -42 90 -60 Q78 -28 52 -16 Q48 -40 44 -58 Q24 -22 -8 -14 Q-12 -38 -12 -58 Q-34 -22 -64 -16 Q-64 -38 -60 -58 Q-84 -28 -106 -24 Q-116 -36 -120 -44", "M90 -60 Q84 -96 62 -124 M44 -58 Q42 -100 30 -130 M-12 -58 Q-12 -100 -8 -132 M-60 -58 Q-60 -100 -40 -130" },
  side = { "C108 -84 92 -116 62 -134 C50 -96 8 -50 -44 -30 Q-36 -48 -34 -62 C-56 -40 -84 -26 -108 -18 Q-116 -34 -120 -44", "M62 -134 Q72 -160 66 -184 M-34 -62 Q10 -96 34 -140 M-92 -60 Q-60 -96 -40 -140" },
  soft = { "C110 -70 66 -96 14 -146 C-4 -104 -58 -62 -104 -26 Q-116 -36 -120 -44", "M14 -146 Q18 -166 10 -190 M70 -84 Q58 -130 36 -160 M-60 -76 Q-46 -126 -18 -156" },
  wild = { "Q120 -30 110 -20 Q102 -48 104 -74 Q88 -40 60 -22 Q58 -52 64 -80 Q38 -44 4 -30 Q4 -58 12 -86 Q-20 -50 -54 -34 Q-54 -60 -46 -82 Q-76 -52 -108 -22 Q-118 -34 -120 -44", "M104 -74 Q100 -110 84 -136 M64 -80 Q66 -120 50 -150 M12 -86 Q20 -130 14 -160 M-46 -82 Q-36 -120 -24 -150" },
  swept = { "C120 -78 112 -104 96 -120 C74 -96 30 -86 -6 -96 Q6 -106 12 -118 C-26 -96 -74 -96 -104 -70 Q-116 -56 -120 -44", "M96 -120 Q92 -150 70 -172 M12 -118 Q44 -130 60 -160 M-60 -100 Q-40 -140 -6 -166" },
  back = { "C114 -92 92 -124 50 -132 Q0 -142 -50 -132 C-92 -124 -114 -92 -120 -44", "M50 -132 Q44 -164 30 -184 M0 -138 V-188 M-50 -132 Q-44 -164 -30 -184" },
}

local cast -- what throws a shade on the face
-- `sides` is how far it hangs down beside the face; `more` are further shapes of the same hair.
local function crown(h, fringe, sides, more)
  local edge = fringes[fringe]
  cast = ("M120 -44 %s Q-130 -6 -122 %g Q-122 %g -136 %g C-168 -20 -180 -116 -124 -172 C-86 -208 -40 -218 0 -218 C40 -218 86 -208 124 -172 C180 -116 168 -20 136 %g Q122 %g 122 %g Q130 -6 120 -44 Z")
    :format(edge[1], sides * 0.5, sides * 0.86, sides, sides, sides * 0.86, sides * 0.5)
  local d = { cast }
  for _, one in ipairs(more or {}) do d[#d + 1] = one end
  local gloss = line("M-126 -92 Q-96 -158 -34 -172 M-12 -176 Q6 -178 22 -175", pale(h, 0.8), 15, 0.5)
  return solid(d, h, fill("M70 -230 H200 V160 H112 Q142 -90 70 -230 Z", dark(h, 0.45), 0.25) .. gloss .. line(edge[2], dark(h, 0.5), 4.5, 0.8))
end
local function strands(d, h) return line(d, dark(h, 0.5), 4.5, 0.8) end
local function nape(h, low) return solid(("M-132 -40 C-150 60 -126 %g -96 %g L96 %g C126 %g 150 60 132 -40 Z"):format(low, low, low, low), dark(h, 0.3)) end
local function bow(x, y, c, turn, size)
  return brush.at(x, y, solid({ "M0 0 C-16 -34 -48 -34 -46 -4 C-46 26 -18 24 0 0 Z", "M0 0 C16 -34 48 -34 46 -4 C46 26 18 24 0 0 Z" }, c, line("M-12 -4 L-30 -8 M12 -4 L30 -8", dark(c, 0.5), 4)) .. solid(circle(0, 0, 11), c), size or 1, turn)
end

local hair = {}
function hair.ponytail(h, tie)
  local tail = { "M86 -150 C104 -206 196 -214 232 -140 C262 -76 232 -14 226 44 C220 100 246 134 222 204 C214 176 204 168 196 152 C196 176 190 188 178 200 C174 150 128 104 132 34 C136 -30 148 -72 86 -150 Z" }
  return { behind = solid(tail, h, strands("M122 -176 C196 -180 222 -84 196 8 C184 60 200 104 214 150 M112 -160 C176 -140 184 -64 164 10 C152 60 166 110 186 156", h) .. line("M168 -178 C206 -158 218 -114 214 -80", pale(h, 0.8), 13, 0.45)) .. nape(h, 60),
    front = crown(h, "side", 64), top = solid("M92 -186 Q128 -176 134 -134 Q126 -118 108 -122 Q104 -152 78 -164 Q76 -182 92 -186 Z", tie, line("M96 -172 Q114 -160 120 -136", dark(tie, 0.5), 4)) }
end
function hair.short(h, _, covered)
  return { behind = nape(h, 84), front = crown(h, "wild", 34, not covered and { band({ { -20, -190 }, { -54, -232 }, { -104, -236 } }, { 34, 16, 1 }), band({ { 20, -196 }, { 40, -250 }, { 96, -262 } }, { 36, 18, 1 }), band({ { 100, -140 }, { 152, -160 }, { 186, -150 } }, { 34, 16, 1 }), band({ { -110, -100 }, { -160, -104 }, { -184, -86 } }, { 30, 14, 1 }) }) }
end
function hair.parted(h)
  return { behind = nape(h, 70), front = crown(h, "swept", 20, { band({ { 70, -150 }, { 20, -226 }, { -60, -222 }, { -112, -180 } }, { 20, 32, 26, 4 }) }) }
end
function hair.tails(h, tie)
  local function tail(s)
    return { band({ { s * 112, -96 }, { s * 190, -100 }, { s * 226, 10 }, { s * 206, 150 }, { s * 232, 270 } }, { 20, 42, 54, 42, 2 }), band({ { s * 196, 90 }, { s * 176, 170 }, { s * 186, 226 } }, { 30, 22, 2 }) }
  end
  local left, right = tail(-1), tail(1)
  return { behind = solid({ left[1], left[2], right[1], right[2] }, h, strands("M-150 -90 C-216 -40 -204 80 -200 180 M150 -90 C216 -40 204 80 200 180 M-180 -80 C-240 0 -230 90 -222 190 M180 -80 C240 0 230 90 222 190", h)) .. nape(h, 50), front = crown(h, "full", 70), top = bow(-136, -104, tie, -58) .. bow(136, -104, tie, 58) }
end
function hair.bob(h)
  return { behind = solid("M-146 -60 C-184 40 -176 120 -130 146 Q0 168 130 146 C176 120 184 40 146 -60 Z", dark(h, 0.3)),
    front = crown(h, "soft", 84, { band({ { -142, 0 }, { -156, 70 }, { -112, 140 } }, { 18, 28, 3 }), band({ { 142, 0 }, { 156, 70 }, { 112, 140 } }, { 18, 28, 3 }) }) }
end
function hair.braid(h, tie)
  local lumps = {}
  for i = 0, 6 do lumps[i + 1] = ("M%g %g c-40 -2 -46 40 -10 56 c34 -8 42 -52 10 -56 Z"):format(-128 + (i % 2) * 16, 76 + i * 36) end
  return { behind = nape(h, 70), front = crown(h, "side", 74), over = solid(lumps, h, strands("M-142 96 q20 16 34 4 M-126 132 q20 16 34 4 M-142 168 q20 16 34 4 M-126 204 q20 16 34 4 M-142 240 q20 16 34 4 M-126 276 q20 16 34 4", h)) .. solid(band({ { -126, 344 }, { -132, 392 } }, { 12, 22 }), h) .. bow(-126, 342, tie, 0, 0.8) }
end
function hair.long(h)
  return { behind = solid({ "M140 -60 C196 100 192 300 170 430 L-170 430 C-192 300 -196 100 -140 -60 Z", band({ { -140, 300 }, { -156, 420 }, { -136, 540 } }, { 40, 30, 2 }), band({ { -70, 340 }, { -84, 450 }, { -60, 530 } }, { 40, 34, 2 }), band({ { 140, 300 }, { 156, 420 }, { 136, 540 } }, { 40, 30, 2 }), band({ { 70, 340 }, { 84, 450 }, { 60, 530 } }, { 40, 34, 2 }) }, dark(h, 0.16), strands("M-150 120 Q-166 300 -146 440 M150 120 Q166 300 146 440 M-110 160 Q-122 320 -104 450 M110 160 Q122 320 104 450", h)),
    front = crown(h, "side", 70, { band({ { -142, -20 }, { -164, 120 }, { -134, 250 }, { -150, 330 } }, { 16, 26, 18, 2 }), band({ { 142, -20 }, { 164, 120 }, { 140, 230 }, { 152, 300 } }, { 16, 26, 18, 2 }) }) }
end
function hair.buns(h, tie)
  local function bun(s) return solid({ circle(s * 112, -188, 54), band({ { s * 150, -170 }, { s * 184, -180 }, { s * 196, -206 } }, { 16, 8, 1 }) }, h, strands(("M%g -194 q%g -34 %g -14 q%g 30 %g 30 q%g -6 %g -26"):format(s * 84, s * 26, s * 52, s * 8, -s * 20, -s * 16, -s * 4), h)) end
  return { behind = nape(h, 60) .. bun(-1) .. bun(1), front = crown(h, "full", 76), top = bow(-92, -152, tie, -24, 0.75) .. bow(92, -152, tie, 24, 0.75) }
end
function hair.curls(h)
  local round, lines = {}, {}
  for i, p in ipairs { { -150, 30, 40 }, { -168, -34, 44 }, { -160, -100, 46 }, { -120, -158, 48 }, { -62, -196, 48 }, { 4, -208, 50 }, { 70, -194, 48 }, { 126, -154, 48 }, { 162, -98, 46 }, { 170, -32, 44 }, { 150, 32, 40 } } do
    round[i] = circle(p[1], p[2], p[3])
    lines[i] = ("M%g %g q14 -26 34 -8 q8 22 -14 24"):format(p[1] - 18, p[2] + 4)
  end
  local tips = {}
  cast = "M-130 -60 C-150 -170 -60 -206 0 -206 C60 -206 150 -170 130 -60 Q60 -60 0 -64 Q-60 -60 -130 -60 Z"
  for i, p in ipairs { { -92, -62, 30 }, { -46, -78, 32 }, { 4, -84, 32 }, { 54, -78, 32 }, { 98, -60, 30 } } do tips[i] = circle(p[1], p[2], p[3]) lines[#lines + 1] = ("M%g %g q12 -22 28 -6 q6 18 -12 18"):format(p[1] - 14, p[2] + 4) end
  return { behind = solid(round, h, strands(table.concat(lines, " ", 1, #round), h)) .. nape(h, 60),
    front = solid({ cast, table.unpack(tips) }, h, strands(table.concat(lines, " ", #round + 1), h) .. line("M-110 -130 Q-70 -176 -10 -180", pale(h, 0.8), 14, 0.45)) }
end

function hair.bun(h)
  return { behind = solid(circle(0, -232, 62), h, strands("M-40 -246 q34 -36 66 -8 q14 34 -22 40 q-26 0 -22 -24", h)) .. nape(h, 60), front = crown(h, "back", 44) }
end
function hair.fringe(h) return { behind = nape(h, 90), front = crown(h, "full", 78) } end

-- Hats ------------------------------------------------------------------------------------------------------------

local hat = {}
function hat.chef(c)
  return solid({ "M-112 -150 C-206 -176 -196 -290 -104 -282 C-84 -346 -20 -350 4 -322 C36 -356 108 -340 116 -284 C204 -284 204 -172 116 -150 Z" }, c, line("M-66 -156 Q-74 -214 -90 -236 M0 -160 Q2 -226 -2 -262 M66 -156 Q74 -214 92 -236", dark(c, 0.3), 6)
    .. fill("M90 -360 H220 V-130 H110 Q150 -250 90 -360 Z", dark(c, 0.5), 0.12)) .. solid("M-126 -166 Q0 -206 126 -166 L120 -96 Q0 -136 -120 -96 Z", c, line("M-110 -112 Q0 -150 110 -112", dark(c, 0.25), 5))
end
function hat.band(c)
  return solid("M-148 -86 C-130 -226 130 -226 148 -86 L126 -58 C104 -160 -104 -160 -126 -58 Z", c, '<g fill="#fffdf6"><circle cx="-110" cy="-112" r="10"/><circle cx="-64" cy="-152" r="10"/><circle cx="-6" cy="-166" r="10"/><circle cx="54" cy="-156" r="10"/><circle cx="104" cy="-120" r="10"/></g>') .. bow(84, -152, c, 24)
end
function hat.cap(c)
  return solid({ "M-140 -82 C-156 -220 -74 -254 4 -254 C84 -254 158 -214 142 -82 Q0 -140 -140 -82 Z", circle(2, -256, 14) }, c, line("M2 -254 Q-10 -180 -8 -120 M-76 -236 Q-106 -170 -100 -100 M80 -236 Q108 -170 102 -100", dark(c, 0.5), 4.5) .. line("M-116 -150 Q-96 -204 -50 -224", pale(c, 0.8), 13, 0.5))
    .. solid("M-124 -100 Q0 -166 124 -100 C180 -56 148 -34 118 -46 Q0 -100 -118 -46 C-148 -34 -180 -56 -124 -100 Z", dark(c, 0.12))
end

function hat.straw(c)
  return solid("M-108 -120 C-112 -230 -60 -272 0 -272 C60 -272 112 -230 108 -120 Z", c, line("M-70 -240 Q-84 -190 -80 -130 M-24 -268 V-140 M30 -266 Q34 -200 32 -140 M76 -234 Q88 -190 82 -130", dark(c, 0.4), 4.5, 0.7)) .. solid("M-112 -136 Q0 -178 112 -136 V-104 Q0 -146 -112 -104 Z", "#d9543f")
    .. solid("M-216 -62 C-196 -124 -90 -142 0 -142 C90 -142 196 -124 216 -62 C140 -84 60 -94 0 -94 C-60 -94 -140 -84 -216 -62 Z", c, line("M-180 -86 Q-90 -122 0 -120 Q90 -122 180 -86", dark(c, 0.4), 4.5, 0.7))
end
function hat.top(c)
  return solid("M-100 -120 L-112 -290 Q0 -320 112 -290 L100 -120 Z", c, line("M-86 -270 L-78 -170", pale(c, 0.7), 14, 0.4)) .. solid("M-104 -186 Q0 -222 104 -186 L101 -132 Q0 -168 -101 -132 Z", "#ffcf5a")
    .. solid("M-170 -100 C-180 -150 -90 -160 0 -160 C90 -160 180 -150 170 -100 Q0 -132 -170 -100 Z", dark(c, 0.15))
end
function hat.feather(c) -- soft, for all weathers
  return solid(band({ { 70, -150 }, { 112, -220 }, { 190, -274 } }, { 10, 26, 2 }), "tomato", line("M74 -152 Q112 -226 184 -270", "#ffc2a8", 5)) .. solid("M-122 -112 C-128 -206 -74 -236 0 -232 C74 -236 128 -206 122 -112 Z", c, line("M-96 -168 Q-78 -206 -34 -212", pale(c, 0.8), 13, 0.5) .. line("M30 -228 Q10 -206 22 -186", dark(c, 0.5), 5)) .. solid("M-124 -142 Q0 -186 124 -142 V-104 Q0 -148 -124 -104 Z", "glow")
    .. solid("M-196 -70 C-180 -128 -90 -140 0 -140 C90 -140 180 -128 196 -70 C170 -54 120 -76 60 -88 Q0 -96 -60 -88 C-120 -76 -170 -54 -196 -70 Z", c, line("M-166 -88 Q-90 -116 0 -116 Q90 -116 166 -88", dark(c, 0.5), 4.5, 0.7))
end
function hat.fedora(c)
  return solid("M-112 -112 C-122 -228 -76 -268 -30 -252 Q0 -234 30 -252 C76 -268 122 -228 112 -112 Z", c, line("M-20 -246 Q0 -222 20 -246 M-86 -220 Q-98 -176 -92 -140", dark(c, 0.4), 5)) .. solid("M-113 -150 Q0 -188 113 -150 V-112 Q0 -150 -113 -112 Z", dark(c, 0.45))
    .. solid("M-190 -84 C-170 -136 -80 -142 0 -142 C80 -142 170 -136 190 -84 Q100 -66 0 -98 Q-100 -66 -190 -84 Z", c)
end
function hat.bear(c) -- a hood that keeps the ears warm, with two more
  local function ear(s) return solid(circle(s * 104, -224, 46), c) .. fill(circle(s * 104, -220, 24), pale(c, 0.5)) end
  return ear(-1) .. ear(1) .. solid("M-158 -20 C-186 -180 -90 -262 0 -262 C90 -262 186 -180 158 -20 L122 -40 C126 -130 66 -170 0 -170 C-66 -170 -126 -130 -122 -40 Z", c, line("M-120 -160 Q-84 -224 -20 -234", pale(c, 0.8), 13, 0.5))
end

-- Faces -----------------------------------------------------------------------------------------------------------

-- eyes, brows, mouth; a second pair of eyes is that of the right one.
local moods = {
  calm = { "open", "soft", "smile" }, joy = { "open", "up", "laugh" }, melted = { "happy", "up", "laugh" }, scent = { "closed", "up", "smile" }, hush = { "half", "soft", "o" },
  cool = { "half", "flat", "flat" }, shout = { "open", "up", "shout" }, wink = { "open", "up", "laugh", "happy" }, smirk = { "half", "uneven", "smirk" }, shiver = { "open", "worried", "wavy" },
  grin = { "open", "keen", "teeth" }, proud = { "closed", "up", "smile" }, dream = { "open", "soft", "smile" }, taste = { "half", "soft", "smile" }, sure = { "open", "keen", "laugh" }, dusk = { "half", "up", "smirk" },
  firm = { "half", "uneven", "wavy" }, tempted = { "open", "up", "o" },
  tears = { "open", "worried", "wavy" }, sobs = { "happy", "worried", "laugh" }, aside = { "half", "up", "flat" }, huff = { "open", "keen", "wavy" }, peeks = { "half", "worried", "flat" }, red = { "open", "worried", "wavy" },
  still = { "closed", "flat", "flat" }, awake = { "half", "uneven", "flat", "open" }, asleep = { "closed", "soft", "o" }, booms = { "closed", "keen", "shout" }, warm = { "open", "worried", "smile" }, blank = { "open", "flat", "flat" }, soothed = { "closed", "soft", "smile" },
}
local function tear(x, y, size) return brush.at(x, y, solid("M0 -22 C18 2 18 22 0 22 C-18 22 -18 2 0 -22 Z", "#bfe6f4", nil, 4.5), size) end
local more = {
  tears = function() return tear(-92, 62, 0.9) .. tear(94, 78, 1.15) end, sobs = function() return tear(-104, 64, 1.2) .. tear(104, 64, 1.2) end,
  red = function() return '<g fill="#f0503c" opacity="0.42"><ellipse cx="-74" cy="64" rx="50" ry="32"/><ellipse cx="74" cy="64" rx="50" ry="32"/></g>' end,
  blank = function() return tear(104, -40, 0.9) end,
  asleep = function() return '<circle cx="34" cy="74" r="25" fill="#e4f4f8" fill-opacity="0.75" stroke="#5a3825" stroke-width="5"/>' .. line("M22 66 Q26 58 34 57", "#ffffff", 6) end,
}
local looks = { firm = { -8, 2 }, hush = { 0, 5 }, dream = { 6, -7 }, smirk = { 6, 2 }, dusk = { 0, 0 }, sure = { -6, 0 }, taste = { 4, 7 }, cool = { 0, 2 }, aside = { 12, 2 }, tears = { 3, 0 }, peeks = { -9, 0 }, huff = { -5, 0 }, red = { 10, 6 }, warm = { -6, 0 } }

local function eye(x, side, iris, style, look, lashes)
  if style == "closed" then return line(("M%g 20 Q%g 44 %g 20"):format(x - 27, x, x + 27), ink, 9) .. line(("M%g 28 l%g 9 M%g 36 l%g 9"):format(x + side * 22, side * 12, x + side * 10, side * 7), ink, 5) end
  if style == "happy" then return line(("M%g 38 Q%g 0 %g 38"):format(x - 28, x, x + 28), ink, 10) end
  brush.eyes = (brush.eyes or 0) + 1
  local n, top = brush.eyes, style == "half" and 6 or -12
  local opening = style == "half" and ("M%g 16 Q%g 4 %g 6 Q%g 4 %g 16 Q%g 58 %g 58 Q%g 58 %g 16 Z"):format(x - 29, x - 16, x, x + 16, x + 29, x + 22, x, x - 22, x - 29)
    or ("M%g 24 Q%g -14 %g -14 Q%g -14 %g 24 Q%g 60 %g 60 Q%g 60 %g 24 Z"):format(x - 28, x - 22, x, x + 22, x + 28, x + 20, x, x - 20, x - 28)
  local ix, iy = x + (look and look[1] or 0), 24 + (look and look[2] or 0)
  return ('<clipPath id="e%d"><path d="%s"/></clipPath><linearGradient id="i%d" x1="0" y1="0" x2="0" y2="1"><stop offset="0.1" stop-color="%s"/><stop offset="0.55" stop-color="%s"/><stop offset="1" stop-color="%s"/></linearGradient>')
    :format(n, opening, n, mix(iris, "#1d0f18", 0.72), iris, mix(iris, "#ffe9b8", 0.55))
    .. ('<g clip-path="url(#e%d)"><rect x="%g" y="-30" width="80" height="100" fill="#fffdf8"/><ellipse cx="%g" cy="%g" rx="23" ry="32" fill="url(#i%d)"/><ellipse cx="%g" cy="%g" rx="10" ry="15" fill="#1d0f18"/><rect x="%g" y="%g" width="80" height="13" fill="#7a4a5a" opacity="0.28"/><ellipse cx="%g" cy="%g" rx="9" ry="11" fill="#ffffff"/><circle cx="%g" cy="%g" r="5" fill="#ffffff" opacity="0.9"/></g>')
      :format(n, x - 40, ix, iy, n, ix, iy - 1, x - 40, top, ix + 8, iy - 11, ix - 9, iy + 17)
    .. (style == "half" and line(("M%g 17 Q%g 2 %g 4 Q%g 2 %g 17"):format(x - 32, x - 16, x, x + 16, x + 32), ink, 10) .. line(("M%g -8 Q%g -14 %g -8"):format(x - 18, x, x + 18), mix(ink, "#ffdcb8", 0.4), 4)
      or line(("M%g 20 Q%g -17 %g -17 Q%g -17 %g 20"):format(x - 31, x - 24, x, x + 24, x + 31), ink, 10)) .. (lashes and line(("M%g %g l%g -12"):format(x + side * 30, style == "half" and 14 or 6, side * 13), ink, 7) or "")
end

local brows = {
  soft = "M-82 -38 Q-56 -54 -30 -44 M30 -44 Q56 -54 82 -38", up = "M-82 -48 Q-56 -68 -30 -56 M30 -56 Q56 -68 82 -48", flat = "M-82 -34 L-30 -34 M30 -34 L82 -34",
  uneven = "M-82 -34 Q-56 -42 -30 -32 M30 -54 Q56 -70 84 -48", worried = "M-84 -30 Q-60 -50 -34 -58 M34 -58 Q60 -50 84 -30", keen = "M-84 -50 Q-56 -54 -30 -36 M30 -36 Q56 -54 84 -50",
}
local tongue = "#f2938a"
local mouths = {
  smile = function() return line("M-22 84 Q0 104 22 84", ink, 6.5) .. line("M-26 82 l-5 -4 M26 82 l5 -4", ink, 5) end,
  laugh = function() return solid("M-30 80 Q0 90 30 80 Q28 122 0 123 Q-28 122 -30 80 Z", "#a83a3a", fill("M-30 108 Q0 94 30 108 V130 H-30 Z", tongue) .. fill("M-30 78 Q0 90 30 78 V87 Q0 98 -30 87 Z", "#fffdf8"), 5) end,
  shout = function() return solid("M-34 76 Q0 62 34 76 Q40 128 0 130 Q-40 128 -34 76 Z", "#a83a3a", fill("M-34 112 Q0 94 34 112 V136 H-34 Z", tongue) .. fill("M-34 66 H34 V80 Q0 74 -34 80 Z", "#fffdf8"), 5) end,
  teeth = function() return solid("M-32 80 Q0 88 32 78 Q26 112 0 112 Q-26 112 -32 80 Z", "#fffdf8", line("M-30 94 Q0 104 30 92", "#cdb9b0", 3.5), 5) end,
  o = function() return solid(circle(0, 92, 10, 12), "#a83a3a", nil, 5) end,
  flat = function() return line("M-14 92 H14", ink, 6.5) end,
  smirk = function() return line("M-18 92 Q8 98 28 80", ink, 6.5) .. line("M28 80 l6 2", ink, 5) end,
  wavy = function() return line("M-26 92 q7 -11 13 0 q7 11 13 0 q7 -11 13 0 q7 11 13 0", ink, 6) end,
}

local function moustache(c)
  return solid({ "M2 66 C-24 42 -74 54 -100 96 C-66 104 -24 100 0 82 C24 100 66 104 100 96 C74 54 24 42 -2 66 Z" }, c, line("M-70 86 Q-40 88 -14 74 M70 86 Q40 88 14 74", dark(c, 0.5), 4, 0.7))
end
local function full_beard(c, mouth)
  return solid({ "M-134 -10 C-128 48 -104 76 -52 70 Q0 52 52 70 C104 76 128 48 134 -10 C156 86 120 150 76 176 Q56 214 0 222 Q-56 214 -76 176 C-120 150 -156 86 -134 -10 Z" }, c, line("M-92 96 Q-70 140 -40 168 M92 96 Q70 140 40 168 M-20 140 Q-10 176 0 196 M24 136 Q24 160 14 184", dark(c, 0.5), 4.5, 0.8))
    .. (mouth == "shout" and solid("M-32 90 Q0 78 32 90 Q36 138 0 140 Q-36 138 -32 90 Z", "#a83a3a", fill("M-32 122 Q0 106 32 122 V144 H-32 Z", tongue), 5) or mouth == "laugh" and solid("M-26 92 Q0 100 26 92 Q24 118 0 119 Q-24 118 -26 92 Z", "#a83a3a", fill("M-26 108 H26 V124 H-26 Z", tongue), 5) or line("M-18 98 Q0 110 18 98", ink, 6))
    .. moustache(c)
end

-- The whole head: what lies behind the body, and what before it.
function head.draw(who, mood, glasses)
  local h = who.hair
  local cut = (hair[h[1]] or hair.short)(colour(h[2]), colour(h[3] or "tomato"), who.hat and who.hat[1] ~= "band")
  local skin, iris = who.skin or "#ffe0c0", colour(who.eyes or "#8a5a34")
  local warm = mix(skin, "#e8785a", 0.35)
  local m, look, long = moods[mood], looks[mood], not (h[1] == "short" or h[1] == "parted" or h[1] == "curls")
  local out = { solid({ circle(-128, 30, 19, 25), circle(128, 30, 19, 25) }, skin, nil, 6, warm) }
  out[#out + 1] = solid("M-127 -30 C-133 54 -100 106 -46 133 Q0 154 46 133 C100 106 133 54 127 -30 C124 -130 70 -172 0 -172 C-70 -172 -124 -130 -127 -30 Z", skin, brush.at(4, 18, fill(cast, mix(skin, "#c95a4a", 0.45), 0.5)), 6, warm)
  out[#out + 1] = '<g fill="#f2766a" opacity="0.36"><ellipse cx="-84" cy="72" rx="27" ry="16"/><ellipse cx="84" cy="72" rx="27" ry="16"/></g>' .. line("M-94 76 l6 -9 M-82 77 l6 -9 M74 77 l6 -9 M86 76 l6 -9", "#e0604a", 4, 0.55)
  out[#out + 1] = eye(-55, -1, iris, m[1], look, long) .. eye(55, 1, iris, m[4] or m[1], look, long) .. line("M-4 60 q5 5 9 0", mix(ink, skin, 0.2), 5)
  out[#out + 1] = who.beard == "full" and full_beard(colour(h[2]), m[3]) or mouths[m[3]]()
  if more[mood] then out[#out + 1] = more[mood]() end
  if who.beard == "moustache" then out[#out + 1] = brush.at(0, 12, moustache(colour(h[2])), 0.66) end
  if who.build == "old" then out[#out + 1] = line("M-102 34 l-14 -4 M-100 44 l-13 7 M102 34 l14 -4 M100 44 l13 7", warm, 4.5, 0.9) .. (who.beard and "" or line("M-46 66 Q-58 82 -48 98 M46 66 Q58 82 48 98", warm, 5, 0.9)) end
  if who.glasses then
    out[#out + 1] = ('<g transform="translate(0 %g)"><g fill="#ffffff" fill-opacity="0.16" stroke="%s" stroke-width="7"><circle cx="-56" cy="26" r="45"/><circle cx="56" cy="26" r="45"/></g>%s%s</g>')
      :format(glasses == "low" and 34 or 0, ink, line("M-12 20 Q0 10 12 20 M-100 16 L-124 4 M100 16 L124 4", ink, 7), line("M-84 12 L-70 -2 M-78 26 L-56 2 M30 12 L44 -2", "#ffffff", 6, 0.7))
  end
  -- Brows shine through the hair.
  local brow = mix(colour(h[2]), ink, 0.55)
  out[#out + 1] = line(brows[m[2]], brow, 8) .. cut.front .. line(brows[m[2]], brow, 8, 0.35) .. (not (h[1] == "ponytail" and who.hat) and cut.top or "") .. (who.hat and hat[who.hat[1]] and hat[who.hat[1]](colour(who.hat[2])) or "")
  return cut.behind, table.concat(out), cut.over or ""
end

return head
