-- How partners stand on their cards, and what they hold: a pose says at a glance what somebody is like. people.lua names it.
-- `lean` is from the hips, `tilt` the head's. Arms: elbow, wrist, what the hand does, where it points (0 is up).
-- Things: which, where, how far turned.
local brush = ... -- that of the portrait, for its shapes are numbered
local ink, colour, dark = brush.ink, brush.colour, brush.dark
local fill, line, solid, band, circle, at, icon = brush.fill, brush.line, brush.solid, brush.band, brush.circle, brush.at, brush.icon
local food = dofile(content .. "/art/icon/food.lua")

local function dish(name, scale) return at(-80 * scale, -132 * scale, icon(food[name]), scale) end -- stands on 0, 0
local function steam(x, y, size) return at(x, y, line("M0 0 C-26 -30 24 -52 0 -88 C-14 -110 6 -124 12 -136 M40 -14 C18 -40 58 -56 40 -92", "#fffdf6", 13, 0.75), size) end
local function box(x, y, w, h, r) return ("M%g %g h%g q%g 0 %g %g v%g q0 %g %g %g h%g q%g 0 %g %g v%g q0 %g %g %g Z"):format(x + r, y, w - 2 * r, r, r, r, h - 2 * r, r, -r, r, 2 * r - w, -r, -r, -r, 2 * r - h, -r, r, -r) end
local function rod(x1, y1, x2, y2, w, c) return solid(band({ { x1, y1 }, { x2, y2 } }, { w, w }), c) end

local things = {}

function things.chestnuts() -- a bag of them, the one on top just opened
  local function nut(x, y, turn, open)
    return at(x, y, solid("M0 -38 C-10 -28 -38 -26 -38 8 C-38 32 -18 37 0 37 C18 37 38 32 38 8 C38 -26 10 -28 0 -38 Z", "chestnut", fill("M-44 16 Q0 -6 44 16 V44 H-44 Z", "woodLight") .. line("M-23 2 Q-22 -13 -9 -18", "#e8a878", 8)
      .. (open and fill("M0 -32 C-17 -12 -18 6 -4 24 C14 8 16 -14 0 -32 Z", "#ffe39a") .. line("M0 -32 C-17 -12 -18 6 -4 24 C14 8 16 -14 0 -32", ink, 4.5) or ""), 5), 1, turn)
  end
  return steam(14, -190, 0.9) .. nut(-36, -136, -16) .. nut(38, -134, 18) .. nut(-62, -100, -30) .. nut(64, -98, 26) .. nut(0, -112, 6, true)
    .. solid("M-78 -94 L-52 -78 L-26 -94 L0 -78 L26 -94 L52 -78 L78 -94 L62 22 Q0 36 -62 22 Z", "#fff6e2", fill("M-60 -110 H-38 L-30 40 H-46 Z M-11 -110 H11 L9 40 H-9 Z M38 -110 H60 L46 40 H30 Z", "tomato", 0.8)) .. solid(circle(0, -30, 28), "white", nil, 5) .. at(0, -30, fill("M0 -19 C-5 -14 -19 -13 -19 4 C-19 16 -9 19 0 19 C9 19 19 16 19 4 C19 -13 5 -14 0 -19 Z", "chestnut") .. fill("M-18 8 Q0 -1 18 8 Q14 19 0 19 Q-14 19 -18 8 Z", "woodLight"))
end
function things.loaves() -- asleep under a cloth
  return solid({ band({ { -116, -66 }, { 0, -100 }, { 116, -66 } }, { 40, 56, 40 }) }, "#e2a45c", line("M-70 -122 l22 34 M-18 -138 l20 34 M36 -136 l18 32", "#fff0c8", 9))
    .. solid("M-140 -64 Q0 -36 140 -64 L112 42 Q0 70 -112 42 Z", "#c98f52", line("M-130 -24 Q0 4 130 -24 M-120 14 Q0 42 120 14 M-86 -60 L-72 50 M-30 -50 L-26 58 M30 -50 L26 58 M86 -60 L72 50", "#8a5530", 5, 0.8))
    .. solid("M-150 -80 Q-60 -34 0 -52 Q70 -30 146 -82 Q150 -30 96 -18 L62 18 L26 -14 Q-30 -2 -70 -12 L-104 20 L-124 -22 Q-152 -40 -150 -80 Z", "#eef3f2", line("M-122 -50 Q-40 -20 0 -32 M120 -50 Q60 -20 30 -30", "#9fc4c6", 6)) .. at(-150, -130, line("M0 0 H26 L0 30 H26 M36 -44 H54 L36 -22 H54", "#fffdf6", 9), 1, -8)
end
function things.ladle() return rod(0, 60, 30, -150, 9, "#f0b94a") .. solid("M-26 -156 H92 Q88 -92 34 -90 Q-20 -92 -26 -156 Z", "#f0b94a", line("M-10 -140 Q-4 -112 20 -106", "#fff6d0", 8)) .. solid(circle(33, -156, 59, 14), "#a5622f", line("M0 -156 Q30 -164 64 -154", "#e8a860", 6), 5) .. steam(14, -176, 0.8) end
function things.pages() -- of half a cookbook, out of a beard
  local function page(x, y, turn, mark) return at(x, y, solid("M-34 -44 L30 -48 L36 40 L-30 46 Z", "#fff8e2", line("M-20 -20 L20 -23 M-18 -4 L22 -7 M-16 12 L6 10", "#b99a78", 5) .. mark, 5), 1, turn) end
  return page(-66, 12, -24, fill(circle(16, 22, 10), "tomato", 0.8)) .. page(58, 32, 18, fill("M6 14 q14 -10 20 6 q-8 14 -20 -6 Z", "leaf", 0.9)) .. page(-4, 62, -4, fill(circle(10, 22, 9), "glow"))
end
function things.seat() -- a card for a regular's table
  return solid("M-62 -74 L66 -74 L84 58 L-80 58 Z", "#fffaf0", line("M-50 -58 H52 L66 42 H-62 Z", "berry", 5, 0.8), 6) .. line("M-14 -30 h34 l-18 54", "berry", 12) .. solid("M-80 58 H84 L76 74 H-72 Z", "#e8c9a8")
end
local function plates(which, heights)
  local out = {}
  for i, name in ipairs(which) do
    local y = -heights[i]
    out[i] = solid({ ("M-96 %g H96 Q80 %g 40 %g H-40 Q-80 %g -96 %g Z"):format(y - 26, y, y, y, y - 26) }, "#fffdf8") .. at(0, y - 20, dish(name, 0.88))
  end
  return table.concat(out)
end
function things.plates_left() return plates({ "food_rice", "food_tofu", "food_dumplings" }, { 0, 100, 200 }) end
function things.plates_right() return plates({ "food_noodles", "food_soup", "food_chicken" }, { 0, 100, 200 }) end
function things.basil() -- leans in to speak
  local leaves = {}
  for i, p in ipairs { { -52, -96, -50 }, { 46, -104, 46 }, { -34, -146, -24 }, { 34, -152, 30 }, { -2, -178, 0 }, { -66, -60, -70 }, { 64, -66, 70 }, { 2, -112, 8 } } do
    leaves[i] = at(p[1], p[2], solid("M0 26 C-34 14 -30 -30 0 -44 C30 -30 34 14 0 26 Z", i % 2 == 0 and "#7fb65a" or "#6aa04a", line("M0 20 V-28 M0 4 L-12 -8 M0 -6 L12 -18", "#d6ebb4", 4), 5), 1.05, p[3])
  end
  return line("M0 -20 V-150 M0 -60 L-46 -96 M0 -70 L44 -104", "#4f7a38", 9) .. table.concat(leaves) .. solid("M-60 -36 H60 L46 46 Q0 58 -46 46 Z", "#d98a5c", line("M-30 6 q6 8 12 0 M16 6 q6 8 12 0 M-6 18 q6 7 12 0", ink, 5)) .. solid(box(-68, -50, 136, 26, 8), "#e39a6a")
end
function things.teapot() return solid("M-58 -6 L-70 44 L-124 -38 L-112 -52 Z", "sea") .. line("M66 -36 Q124 -28 72 40", ink, 23) .. line("M66 -36 Q124 -28 72 40", "seaShade", 12) .. solid("M-70 4 C-70 -56 70 -56 70 4 C70 64 -70 64 -70 4 Z", "sea", line("M-46 -12 Q-40 -34 -16 -38", "#d9eef0", 9) .. fill("M-16 24 q16 -36 34 -4 q-6 24 -34 4 Z", "leaf")) .. solid({ circle(0, -54, 12), "M-40 -40 Q0 -64 40 -40 Z" }, "seaShade") end
function things.abacus()
  local beads = {}
  for row = 0, 3 do for n = 0, 5 do local x = n < 2 + row % 3 and -96 + n * 28 or -56 + n * 28 beads[#beads + 1] = ('<ellipse cx="%g" cy="%g" rx="12" ry="15" fill="%s" stroke="%s" stroke-width="4.5"/>'):format(x, -54 + row * 36, row % 2 == 0 and colour "tomato" or colour "glow", ink) end end
  return solid(box(-134, -92, 268, 184, 16), "wood") .. fill(box(-112, -74, 224, 146, 6), "#fff0d0") .. line("M-112 -54 H112 M-112 -18 H112 M-112 18 H112 M-112 54 H112", "woodShade", 5) .. table.concat(beads)
end
function things.cup() return solid("M-46 -36 H46 Q44 26 16 34 H-16 Q-44 26 -46 -36 Z", "#f4f1f8", line("M-32 -4 Q-16 12 4 -4 Q16 -14 32 -4", "#8fa9d0", 7)) .. solid(circle(0, -36, 46, 12), "#bfe0e0", nil, 5) .. steam(-8, -60, 0.8) end
function things.saucer() return solid("M-64 -8 Q0 14 64 -8 L40 12 H-40 Z", "#d8cfe8") .. solid(circle(0, -10, 64, 13), "#f4f1f8", line("M-24 -10 Q0 -4 24 -10", "#8fa9d0", 5), 5) end
function things.bell() -- of the loud kind
  return rod(0, -30, 0, 34, 11, "wood") .. solid(circle(14, 150, 19), "woodShade") .. solid("M-24 30 C-72 44 -48 112 -92 144 Q0 172 92 144 C48 112 72 44 24 30 Z", "glow", line("M-38 56 Q-46 96 -62 122", "#fffbe0", 11) .. line("M-92 130 Q0 158 92 130", "rank5", 8))
    .. line("M104 92 q20 -22 10 -52", "#fffdf6", 11)
end
function things.oranges() -- in the air, with a menu that the hat let go
  local function orange(x, y) return at(x, y, solid(circle(0, 0, 36), "#f59a3d", line("M-20 -10 Q-14 -24 0 -26", "#ffe0a8", 8)) .. solid("M0 -32 Q18 -54 36 -42 Q26 -24 0 -32 Z", "leaf", nil, 5)) end
  return line("M-206 -70 C-290 -330 -160 -560 0 -560 C160 -560 290 -330 206 -70", "#fffdf6", 7, 0.55) .. orange(-232, -150) .. orange(-226, -330) .. orange(232, -300) .. orange(226, -130)
    .. at(150, -500, solid("M-40 -46 L38 -52 L44 42 L-34 48 Z", "#fff8e2", line("M-22 -26 L20 -29 M-20 -8 L22 -11 M-18 10 L8 8", "tomato", 5), 5), 1, 12)
end
function things.flame() -- a pan that means it
  return solid("M-96 -30 C-150 -120 -90 -160 -96 -224 C-50 -196 -40 -170 -36 -146 C-20 -190 -6 -230 -16 -290 C50 -250 66 -196 56 -142 C76 -160 82 -180 82 -200 C130 -150 128 -80 92 -30 Z", "#f0703a", fill("M-62 -30 C-96 -90 -58 -120 -60 -150 C-30 -130 -24 -100 -18 -90 C0 -120 6 -160 2 -190 C40 -150 44 -120 36 -86 C52 -96 58 -110 62 -120 C84 -90 80 -50 62 -30 Z", "glow") .. fill("M-30 -30 C-46 -64 -22 -84 -16 -100 C2 -80 4 -70 8 -60 C20 -70 24 -84 26 -92 C44 -64 38 -44 28 -30 Z", "#fff8d8"))
    .. rod(-106, 4, -206, 30, 13, "woodShade") .. solid("M-112 -34 H112 Q104 30 40 36 H-40 Q-104 30 -112 -34 Z", "nightShade", line("M-92 -12 Q-80 14 -44 20", "#8fa4bc", 8)) .. solid(circle(0, -34, 112, 19), "night", fill(circle(-40, -34, 16, 8), "tomato") .. fill(circle(14, -30, 18, 8), "#fff3d8") .. fill(circle(62, -36, 14, 7), "tomato"), 5)
end
function things.ice()
  return solid({ circle(-52, -74, 46), circle(50, -76, 46), circle(0, -112, 54) }, "#eef7fa", fill(circle(-20, -140, 9), "glow") .. fill(circle(24, -100, 9), "glow") .. fill(circle(-54, -78, 8), "glow") .. fill(circle(60, -80, 8), "glow") .. line("M-84 -78 Q-80 -104 -56 -108 M-34 -124 Q-24 -150 0 -154", "#ffffff", 9))
    .. solid("M-112 -52 H112 Q100 40 34 46 H-34 Q-100 40 -112 -52 Z", "#8fc0d8", line("M-92 -30 Q-82 8 -52 22", "#eef9ff", 10) .. line("M-40 0 l16 -10 l16 10 l16 -10 l16 10 l16 -10 l16 10", "#eef9ff", 6)) .. rod(62, -90, 118, -176, 6, "woodLight")
end
function things.heap() -- of rice, and one more spoon
  return solid("M-150 -40 C-150 -180 -74 -236 0 -236 C74 -236 150 -180 150 -40 Z", "#fffdf6", line("M-96 -110 l12 -8 M-60 -160 l13 -4 M-20 -196 l14 0 M30 -170 l13 5 M70 -120 l12 8 M-30 -120 l13 2 M20 -90 l12 -5 M-70 -70 l12 4 M84 -70 l10 -7", "#d9c9ae", 7) .. fill("M60 -260 H200 V0 H96 Q140 -130 60 -260 Z", "#d9b98e", 0.3))
    .. at(-34, -204, solid("M-30 22 Q-32 -20 0 -24 Q32 -20 30 22 Q0 36 -30 22 Z", "#e0604a", nil, 5), 0.7) .. solid("M-166 -52 H166 Q150 74 52 84 H-52 Q-150 74 -166 -52 Z", "leafShade", line("M-140 -22 Q-126 28 -84 48", "#cfe6b8", 11) .. line("M-60 14 H60 M-44 34 H44", "#cfe6b8", 7, 0.7)) .. steam(96, -214, 0.9)
end
function things.cloche() -- of silver, on a tray: his highness the noodle
  return solid("M-120 -12 H120 L96 16 H-96 Z", "#d9dee6") .. solid("M-104 -14 C-104 -140 104 -140 104 -14 Z", "#e6ebf2", line("M-76 -40 Q-68 -92 -20 -102", "#ffffff", 14) .. fill("M50 -160 H140 V0 H84 Q92 -80 50 -160 Z", "#8a93a8", 0.4)) .. solid({ circle(0, -118, 15) }, "glow") .. line("M138 -86 l30 -12 M110 -128 l20 -26 M0 -154 v-30", "#fff2b8", 10)
end
function things.ledger() -- of debts, with hearts
  return solid("M-66 -82 L62 -92 L74 72 L-56 84 Z", "glow", line("M-52 -60 L46 -68 M-48 -20 L50 -28 M-46 20 L20 14", "#b9832c", 7) .. fill("M30 52 C2 34 12 14 26 20 Q30 22 32 28 Q36 18 44 18 C58 18 54 40 30 52 Z", "tomato"), 6) .. line("M-66 -82 L-56 84", "rank5", 12) .. line("M-74 -50 l22 -2 M-72 -10 l22 -2 M-68 30 l22 -2", ink, 6)
end
function things.purse() -- yours
  return line("M0 -10 Q-4 24 0 46", ink, 7) .. at(0, 104, solid("M-70 -20 C-84 50 -44 74 0 74 C44 74 84 50 70 -20 Q0 -44 -70 -20 Z", "berry", line("M-50 18 q14 16 30 4 M24 22 q14 8 28 -6", dark("berry", 0.5), 5)) .. solid("M-66 -24 Q0 -62 66 -24 L60 -8 Q0 -40 -60 -8 Z", "glow") .. solid({ circle(-9, -52, 11), circle(9, -52, 11) }, "glow", nil, 5)) .. line("M86 70 l26 -12 M90 104 l28 2 M-86 70 l-26 -12 M-90 104 l-28 2", "#fff2b8", 9)
end
function things.brush() return rod(-16, 70, 26, -96, 8, "woodLight") .. solid("M14 -92 L42 -98 Q54 -140 38 -176 Q8 -140 14 -92 Z", "#3f3430") end
function things.receipt() -- that became a poem
  return solid(band({ { 0, -10 }, { -30, 90 }, { 36, 190 }, { -44, 300 }, { 40, 400 }, { 150, 440 }, { 240, 400 } }, { 44, 46, 46, 46, 46, 40, 34 }), "#fffaea", line("M-26 30 L16 40 M-44 66 L6 72 M-26 120 L34 104 M-4 150 L56 134 M8 190 L66 196 M-12 236 L44 250 M-60 270 L0 292 M-74 312 L-14 320 M-30 366 L16 334 M10 404 L44 366", "#a58a6c", 6))
end
local function boat(c) return solid("M-96 -16 L96 -16 L58 46 H-58 Z", c, fill("M0 -16 H110 L58 46 H0 Z", dark(c), 0.35) .. line("M-58 4 H-20 M-46 22 H-10", "tomato", 6, 0.8)) .. solid("M-50 -18 L0 -98 L50 -18 Z", c, fill("M0 -98 L50 -18 H0 Z", dark(c), 0.35)) end
function things.boat() return brush.at(0, 0, boat "#ffe6a0", 1.25) end
function things.map() -- the right way up, he says
  return solid("M-110 -70 L-40 -86 L36 -66 L112 -84 L104 66 L32 84 L-44 64 L-116 82 Z", "#f6e2b0", line("M-40 -86 L-44 64 M36 -66 L32 84", "#c9a468", 5) .. line("M-86 40 Q-60 -30 -10 0 Q30 30 40 -20 Q56 -50 84 -30", "tomato", 8) .. line("M74 -42 l22 22 M96 -42 l-22 22", "tomato", 8) .. fill("M-88 -36 l16 -28 l16 28 Z M-66 -34 l14 -24 l14 24 Z", "leaf") .. fill(circle(0, 46, 18, 9), "sea"))
end
function things.rose() return line("M-4 60 Q4 0 0 -70", ink, 15) .. line("M-4 60 Q4 0 0 -70", "leaf", 7) .. solid("M2 -6 Q40 -40 58 -14 Q36 10 2 -6 Z", "leaf", nil, 5) .. solid({ circle(0, -102, 38), circle(-24, -84, 26), circle(24, -84, 26) }, "tomato", line("M-16 -108 q12 -20 28 -6 q8 18 -10 22 q-20 0 -18 -16 M-34 -84 q20 22 34 16 M34 -88 q-10 20 -28 20", dark("tomato", 0.5), 5)) end
function things.spark() return fill("M0 -44 L10 -10 L44 0 L10 10 L0 44 L-10 10 L-44 0 L-10 -10 Z", "#fff6c8") end

local function arm(ex, ey, x, y, hand, turn) return { elbow = { ex, ey }, wrist = { x, y }, hand = hand, turn = turn or 0 } end
local hip = arm(176, 590, 252, 668, "fist", 110)

local poses = {
  -- Whoever has no pose of his own.
  stands = { left = hip, right = arm(490, 590, 486, 686, "fist", 180), mood = "calm", tilt = -3 },

  smells = { lean = -3, left = arm(168, 580, 196, 480, "point", -8), right = arm(540, 600, 492, 668, "flat", -6), mood = "scent", tilt = 7, things = { { "chestnuts", 484, 626, 4 } } },
  hushes = { lean = 3, left = arm(190, 604, 306, 722, "wrap", -3), right = arm(540, 586, 376, 440, "point", -6), mood = "hush", tilt = 5, things = { { "loaves", 300, 664, -3 } } },
  stirs = { lean = -3, left = arm(178, 586, 258, 520, "grip", 40), right = arm(534, 590, 556, 500, "grip", 0), mood = "sure", tilt = -4, things = { { "ladle", 560, 470, 8 }, { "pages", 358, 486 } } },
  welcomes = { lean = 4, left = arm(158, 560, 124, 470, "open", -24), right = arm(520, 604, 450, 668, "wrap", 8), mood = "joy", tilt = 5, step = true, things = { { "seat", 444, 596, 8 } } },
  carries = { left = arm(190, 612, 124, 596, "flat"), right = arm(532, 612, 598, 596, "flat"), mood = "cool", tilt = 0, things = { { "plates_left", 126, 564 }, { "plates_right", 596, 564 } } },
  listens = { lean = 4, left = arm(166, 584, 226, 660, "grip", 110), right = arm(566, 580, 574, 486, "flat"), mood = "scent", tilt = 10, things = { { "basil", 572, 418, -14 }, { "teapot", 150, 690, -8 } } },
  counts = { lean = -3, left = arm(180, 612, 290, 730, "wrap", -7), right = arm(540, 580, 534, 480, "point", 6), mood = "smirk", tilt = -5, things = { { "abacus", 318, 640, -7 }, { "spark", 552, 380 } } },
  tastes = { lean = 3, left = arm(172, 618, 262, 606, "flat", 12), right = arm(552, 606, 532, 506, "grip", -50), mood = "taste", tilt = 5, things = { { "saucer", 268, 586, 4 }, { "cup", 490, 480, 6 } } },
  calls = { lean = -4, left = arm(150, 520, 226, 414, "open", 30), right = arm(556, 546, 576, 410, "grip", 14), mood = "shout", tilt = -6, step = true, things = { { "bell", 576, 402, -14 } } },
  juggles = { lean = 3, left = arm(190, 606, 158, 512, "flat"), right = arm(532, 606, 564, 512, "flat"), mood = "wink", tilt = 5, step = true, things = { { "oranges", 361, 540 } } },
  flares = { lean = -4, left = hip, right = arm(534, 618, 440, 580, "grip", -100), mood = "grin", tilt = -5, things = { { "flame", 588, 566, -4 } } },
  freezes = { lean = 2, left = arm(190, 610, 262, 616, "grip", 60), right = arm(532, 610, 460, 616, "grip", -60), mood = "shiver", tilt = -4, close = true, things = { { "ice", 361, 616 } } },
  heaps = { lean = -2, left = arm(176, 626, 214, 654, "grip", 60), right = arm(546, 626, 508, 654, "grip", -60), mood = "melted", tilt = 4, things = { { "heap", 361, 676 } } },
  announces = { lean = -4, left = arm(184, 590, 316, 560, "open", 70), right = arm(548, 580, 562, 490, "flat"), mood = "proud", tilt = -7, things = { { "cloche", 566, 456, -3 } } },
  waives = { lean = 4, left = arm(160, 560, 128, 462, "open", -14), right = arm(524, 610, 440, 708, "wrap", 10), mood = "wink", tilt = 6, step = true, things = { { "ledger", 448, 626, 10 } } },
  returns = { lean = -4, left = hip, right = arm(536, 552, 590, 470, "grip", 60), mood = "smirk", tilt = -6, things = { { "purse", 612, 452 } } },
  writes = { lean = 3, left = arm(184, 600, 202, 540, "grip", 10), right = arm(538, 580, 560, 486, "grip", -10), mood = "dream", tilt = 6, things = { { "receipt", 196, 520 }, { "brush", 562, 450, 10 } } },
  sails = { lean = -2, left = arm(190, 620, 286, 622, "flat", 10), right = arm(532, 620, 436, 622, "flat", -10), mood = "joy", tilt = -5, things = { { "boat", 361, 562, -3 } } },
  leads = { lean = -4, left = arm(186, 560, 164, 472, "point", -62), right = arm(530, 620, 470, 700, "wrap", 6), mood = "sure", tilt = -4, step = true, things = { { "map", 478, 626, 186 } } },
  hides = { lean = 4, left = arm(184, 606, 256, 580, "grip", 30), right = arm(566, 540, 506, 404, "pinch", -20), mood = "dusk", tilt = 5, glasses = "low", things = { { "rose", 264, 548, -16 }, { "spark", 560, 220 }, { "spark", 176, 150 } } },
}

loadfile(content .. "/art/parts/portrait_friends.lua")(brush, things, poses, { steam = steam, rod = rod, arm = arm })
return things, poses
