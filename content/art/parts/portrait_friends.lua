-- Grandmother's friends, and who else speaks without being a partner: what each has in hand, and how each insists on not being
-- hungry. `melted` is what changes when somebody has given in. `behind` lies behind the body, `before` over everything.
local brush, things, poses, with = ... -- those of portrait_poses.lua
local colour, dark, ink = brush.colour, brush.dark, brush.ink
local fill, line, solid, band, circle, at = brush.fill, brush.line, brush.solid, brush.band, brush.circle, brush.at
local steam, rod, arm = with.steam, with.rod, with.arm
local other_hip = arm(546, 590, 470, 668, "fist", -110)

local function leek(x, y, turn, size)
  return at(x, y, solid({ band({ { 0, -96 }, { -10, -150 }, { -44, -206 } }, { 13, 15, 2 }), band({ { 2, -96 }, { 6, -170 }, { -4, -236 } }, { 13, 16, 2 }), band({ { 4, -96 }, { 22, -150 }, { 54, -196 } }, { 13, 15, 2 }) }, "leaf", line("M0 -110 L-4 -220 M-4 -110 L-34 -190 M8 -110 L40 -180", "leafShade", 4, 0.7))
    .. solid("M-13 0 Q0 10 13 0 L15 -104 Q0 -112 -15 -104 Z", "#fdfbe8", fill("M-20 -120 H20 V-74 Q0 -58 -20 -74 Z", "#bcd68c") .. line("M-4 -6 V-70 M5 -6 V-60", "#c9cfa4", 3.5)) .. line("M-8 4 l-6 14 M0 6 v16 M8 4 l6 14", ink, 4), size or 1, turn)
end
function things.radish() -- which is no leek
  return solid({ band({ { -4, -70 }, { -26, -130 }, { -64, -164 } }, { 9, 24, 3 }), band({ { 4, -70 }, { 26, -134 }, { 62, -160 } }, { 9, 24, 3 }), band({ { 0, -70 }, { 2, -150 }, { -6, -206 } }, { 9, 27, 3 }) }, "leaf", line("M0 -80 V-190 M-6 -84 L-50 -154 M8 -84 L48 -150", "#d6ebb4", 4.5, 0.8))
    .. solid("M-40 -64 Q0 -90 40 -64 C58 -6 38 66 14 112 Q6 134 -2 156 Q-6 130 -14 110 C-38 66 -58 -4 -40 -64 Z", "#fffdf6", fill("M-60 -100 H60 V-44 Q0 -20 -60 -44 Z", "#cfe3a2", 0.9) .. line("M-30 6 h20 M8 34 h18 M-22 62 h16", "#d9cdb8", 5))
end
function things.leeks() -- beside the radish
  return leek(-34, -20, -16, 0.92) .. leek(36, -20, 14, 0.88) .. leek(0, -12, -2, 1.02) .. solid("M-82 -40 Q0 -18 82 -40 L64 60 Q0 78 -64 60 Z", "#d9a866", line("M-80 -6 Q0 16 80 -6 M-74 28 Q0 48 74 28 M-44 -30 L-36 66 M0 -24 V72 M44 -30 L36 66", "woodShade", 4.5, 0.8)) .. solid("M-90 -50 Q0 -24 90 -50 L88 -28 Q0 -2 -88 -28 Z", "#e6bd7e")
end
function things.leek() return leek(6, 80, 10, 1.15) end

function things.oar()
  return rod(-14, 420, 14, -330, 12, "woodLight") .. solid("M2 -310 C-34 -340 -32 -440 -4 -474 Q20 -492 42 -472 C66 -436 60 -338 26 -310 Z", "woodLight", fill("M-60 -520 H90 V-430 Q20 -404 -60 -430 Z", "tomato") .. line("M16 -424 V-320", "woodShade", 6, 0.8)) .. line("M-16 -40 h30 M-15 -24 h30", "woodShade", 6)
end
function things.tickets() -- by the size of one's stomach
  local function ticket(turn, c) return at(0, 0, solid("M-30 -26 H30 V-134 H-30 Z", c, line("M-14 -58 H14 M-14 -46 H8", "#a58a6c", 5) .. at(0, -94, solid("M-17 -8 H17 Q15 14 0 15 Q-15 14 -17 -8 Z", "white", nil, 4), 1), 5), 1, turn) end
  return ticket(-30, "#f3c4a0") .. ticket(-2, "#fff3d0") .. ticket(26, "#bfe0d8")
end

function things.wet_tickets()
  local function drop(x, y) return at(x, y, solid("M0 -20 C16 2 16 20 0 20 C-16 20 -16 2 0 -20 Z", "#bfe6f4", nil, 4.5)) end
  return things.tickets() .. drop(-78, -34) .. drop(62, -40) .. drop(-44, 66) .. drop(30, 78)
end

function things.flour() -- over the shoulder
  return solid({ "M-70 -84 C30 -150 130 -80 134 40 C140 170 70 218 -10 214 C-90 210 -120 130 -110 50 Q-104 -40 -70 -84 Z" }, "#f1e4c8", line("M-50 -60 Q10 0 96 -40 M-84 20 Q-60 60 -80 120", "#cdb58a", 6, 0.8) .. at(52, 72, line("M0 44 V-40", "#c9963f", 8) .. fill("M0 -30 q-26 -6 -24 -30 q22 4 24 30 M0 -30 q26 -6 24 -30 q-22 4 -24 30 M0 -2 q-26 -6 -24 -30 q22 4 24 30 M0 -2 q26 -6 24 -30 q-22 4 -24 30 M0 26 q-26 -6 -24 -30 q22 4 24 30 M0 26 q26 -6 24 -30 q-22 4 -24 30", "#e0ac4a"), 1, 10))
    .. fill(circle(120, -96, 15) .. circle(146, -70, 9) .. circle(96, -128, 8), "white", 0.85)
end
function things.sack_neck() return solid("M-26 -30 Q0 -44 26 -30 L18 4 L36 50 Q0 66 -36 50 L-18 4 Z", "#f1e4c8", line("M-8 -26 L-4 0 M10 -26 L6 0 M-16 20 L-22 48 M14 20 L20 48", "#cdb58a", 5)) end
function things.bun() return steam(-14, -62, 0.7) .. solid("M-58 14 C-66 -34 -28 -58 0 -66 C28 -58 66 -34 58 14 Q0 34 -58 14 Z", "#fffaf0", line("M0 -62 Q-18 -40 -30 -30 M0 -62 Q0 -40 2 -28 M0 -62 Q18 -42 32 -32", "#d9c4a0", 5)) .. solid("M-66 14 H66 L56 30 H-56 Z", "#e0b878") end

function things.lantern() -- the only thing one sees in a fog
  return fill(circle(0, 74, 128), "#ffe9a8", 0.22) .. fill(circle(0, 74, 92), "#ffe9a8", 0.3) .. line("M0 -6 V20", ink, 7) .. solid("M-46 34 C-84 50 -84 108 -46 126 H46 C84 108 84 50 46 34 Z", "#ffd778", line("M-24 34 Q-44 80 -24 126 M0 34 V126 M24 34 Q44 80 24 126", "#e59a3c", 5, 0.8) .. fill(circle(0, 86, 26, 32), "#fffbe0", 0.9))
    .. solid({ "M-36 18 H36 V38 H-36 Z", "M-36 122 H36 V140 H-36 Z" }, "woodShade", nil, 5) .. line("M0 142 v30 M-8 142 v22 M8 142 v22", "tomato", 6)
end
function things.muffler() -- as high as it goes
  return solid("M-116 -40 Q0 14 116 -40 Q138 -4 122 40 Q0 104 -122 40 Q-138 -4 -116 -40 Z", "#b9c4e0", line("M-112 -2 Q0 50 112 -2 M-100 32 Q0 80 100 32", dark("#b9c4e0", 0.4), 5))
end
function things.fog()
  return fill("M-222 200 Q-232 96 -160 92 Q-146 20 -66 40 Q-28 -34 50 14 Q120 -40 162 34 Q232 10 262 76 Q320 10 420 70 V260 H-222 Z", "#dfe6f4", 0.66) .. fill("M-176 200 Q-196 132 -124 124 Q-92 60 -24 104 Q36 50 92 108 Q150 56 200 116 Q262 84 300 126 Q350 70 420 120 V260 H-176 Z", "#f6f8fd", 0.85)
end

local function cup(y, x, c) return at(x, y, solid("M-42 -44 H42 Q38 0 18 4 L16 12 H-16 L-18 4 Q-38 0 -42 -44 Z", c, line("M-27 -32 Q-24 -14 -12 -8", "#ffffff", 7, 0.8), 5)) end
local function cups(count)
  local out, sway = {}, { 0, 3, -2, -6, -1, 5, 8, 3, -5 }
  for i = 1, count do out[i] = cup(-(i - 1) * 35, sway[i], i % 3 == 1 and "#f6f2e4" or i % 3 == 2 and "#a9c58c" or "#e0b878") end
  return table.concat(out)
end
function things.nine_cups() return cups(9) .. steam(-8, -332, 0.6) end
function things.eight_cups() return cups(8) end
function things.cup_of_tea() return steam(-12, -34, 0.7) .. cup(0, 0, "#f6f2e4") end

function things.pillow()
  local c = "#fffaf0"
  return solid("M-100 -58 Q0 -84 100 -58 Q124 -66 118 -40 Q104 0 118 42 Q124 66 98 60 Q0 84 -98 60 Q-124 66 -118 42 Q-104 0 -118 -40 Q-124 -66 -100 -58 Z", c, line("M-96 -40 q20 14 34 10 M96 -40 q-20 14 -34 10 M-94 42 q20 -14 34 -10 M94 42 q-20 -14 -34 -10", dark(c, 0.4), 5, 0.7) .. at(0, 2, fill("M8 -34 A34 34 0 1 0 30 18 A28 28 0 0 1 8 -34 Z", "glow"))) end
function things.sleep() return line("M0 0 H34 L0 40 H34 M52 -56 H78 L52 -26 H78 M88 -98 H106 L88 -76 H106", "#fffdf6", 10) end

function things.speaking_trumpet()
  return line("M-24 22 Q-10 54 26 36", ink, 20) .. line("M-24 22 Q-10 54 26 36", "glow", 9) .. solid("M56 -20 L56 16 L-70 62 Q-92 0 -70 -70 Z", "tomato", line("M50 -4 L-70 -34", "#ffc2a8", 9, 0.8) .. fill("M-100 -80 H-56 Q-72 0 -56 70 H-100 Z", "glow")) .. solid("M52 -24 H72 V20 H52 Z", "glow", nil, 5) .. line("M-104 -44 l-20 -11 M-108 -2 h-24 M-104 38 l-20 11", "#fffdf6", 11)
end
function things.whistling() return steam(-182, 0, 0.9) .. at(182, 0, '<g transform="scale(-1 1)">' .. steam(0, 0, 0.9) .. "</g>") end
function things.forgotten_lunch() -- fresh every day for three years
  return steam(0, -88, 0.7) .. solid("M-92 -34 H92 L80 56 Q0 74 -80 56 Z", "#5f93a0", line("M-78 -8 Q0 14 78 -8", "#cfe6ea", 6, 0.7) .. '<g fill="#fffdf6"><circle cx="-52" cy="26" r="8"/><circle cx="-14" cy="38" r="8"/><circle cx="26" cy="32" r="8"/><circle cx="58" cy="14" r="8"/></g>')
    .. solid({ "M0 -38 C-26 -92 -74 -84 -70 -56 Q-66 -36 0 -38 Z", "M0 -38 C26 -92 74 -84 70 -56 Q66 -36 0 -38 Z" }, "#5f93a0", line("M-14 -46 Q-34 -64 -52 -62 M14 -46 Q34 -64 52 -62", "#cfe6ea", 5, 0.7)) .. solid(circle(0, -40, 17, 14), "#44727f")
end

function things.echo() return line("M-158 -38 q-26 40 0 80 M-190 -64 q-44 66 0 132 M158 -38 q26 40 0 80 M190 -64 q44 66 0 132", "#fffdf6", 11) end
function things.empty_bowl() return solid("M-70 -44 H70 Q62 24 22 30 H-22 Q-62 24 -70 -44 Z", "#d9b070", line("M-54 -26 Q-48 6 -26 16", "#fbe6ba", 8)) .. solid(circle(0, -44, 70, 14), "#8a6a44", nil, 5) end

function things.pumpkin_soup()
  return steam(-34, -54, 0.9) .. steam(14, -58, 0.7) .. solid("M-78 -48 H78 Q70 30 24 36 H-24 Q-70 30 -78 -48 Z", "#5f93a0", line("M-60 -28 Q-54 6 -30 20", "#d9eef0", 9) .. line("M-30 6 l14 -10 l14 10 l14 -10 l14 10 l14 -10", "#d9eef0", 5)) .. solid(circle(0, -48, 78, 16), "#f0a040", line("M-34 -48 Q-8 -58 10 -48 T44 -50", "#fff3d0", 6), 5)
end
function things.wooden_ladle() return rod(0, 60, 14, -120, 9, "woodLight") .. solid("M-34 -136 H66 Q62 -82 16 -82 Q-30 -82 -34 -136 Z", "woodLight", line("M-20 -122 Q-14 -100 4 -96", "#f6d9a8", 7)) .. solid(circle(16, -136, 50, 12), "#f0a040", nil, 5) end

function things.crossbar() return rod(-262, 0, 262, 0, 15, "wood") end
local function straw(x, y) local d = "M-24 0 L-46 40 M-18 2 L-28 62 M-8 4 L-10 74 M8 4 L10 74 M18 2 L28 62 M24 0 L46 40" return at(x, y, line(d, ink, 14) .. line(d, "#f0c95c", 7)) end
local function sparrow(c) return solid("M-44 8 C-40 -34 -10 -46 14 -40 C20 -62 56 -60 56 -32 L76 -24 L54 -16 C50 18 8 34 -18 20 L-66 32 Z", c, fill("M-10 34 Q20 0 60 -10 V40 H-10 Z", "#fff0d8") .. fill("M-40 6 Q-14 -22 12 -8 Q-4 18 -40 6 Z", dark(c, 0.5), 0.7), 5) .. fill(circle(38, -36, 5), ink) .. line("M-6 26 v16 M10 24 v16", ink, 5) end
function things.cuffs() return straw(-214, 0) .. straw(214, 0) end
function things.sparrow() return sparrow "#b0764a" end
function things.honey_cake() return solid("M-54 -6 L-40 -50 H48 L58 -6 Q0 12 -54 -6 Z", "#f3c05a", fill("M-60 -60 H70 V-36 H-60 Z", "#fff0c0") .. fill(circle(-16, -18, 5) .. circle(14, -14, 5) .. circle(34, -22, 5), "#e08a2c")) end

function things.high_pot() -- from which she pours without looking
  return at(0, 0, line("M84 -34 Q146 -24 96 48", ink, 22) .. line("M84 -34 Q146 -24 96 48", "#b9d3e0", 11) .. solid("M-46 20 L-116 -18 L-108 -36 L-40 -24 Z", "#f4f1f8") .. solid("M-70 6 C-70 -54 84 -54 88 6 C88 66 -70 66 -70 6 Z", "#f4f1f8", line("M-44 -8 Q-36 -32 -10 -36", "#ffffff", 10) .. line("M-30 20 q18 -22 36 0 t36 0", "#7f9cc8", 7))
    .. solid({ circle(8, -56, 11), "M-34 -38 Q8 -62 52 -38 Z" }, "#b9d3e0"), 0.86)
end
function things.stream() return line("M116 -142 C70 -134 10 -90 0 0", ink, 15) .. line("M116 -142 C70 -134 10 -90 0 0", "#e0a860", 7) end
function things.white_cup() return solid("M-44 -34 H44 Q40 24 14 28 H-14 Q-40 24 -44 -34 Z", "#f4f1f8", line("M-24 0 q12 -14 24 0 t24 0", "#7f9cc8", 6)) .. solid(circle(0, -34, 44, 11), "#e0a860", nil, 5) end

function things.pointing_cane() return rod(18, 96, -34, -262, 10, "woodLight") .. line("M18 96 Q24 150 -16 146 Q-38 142 -34 116", ink, 30) .. line("M18 96 Q24 150 -16 146 Q-38 142 -34 116", "woodLight", 18) .. solid(circle(-34, -262, 13), "woodShade", nil, 5) end
function things.tasting_spoon() return rod(0, 30, 20, -84, 7, "#d9dee6") .. solid(circle(27, -112, 24, 32), "#e6ebf2", fill(circle(29, -108, 14, 20), "#d98a4c")) end
function things.empty_page() -- the last one
  return solid("M-136 -62 Q-66 -92 0 -62 Q66 -92 136 -62 L146 58 Q70 32 0 60 Q-70 32 -146 58 Z", "#b5402e") .. solid("M-122 -72 Q-60 -98 0 -70 L0 48 Q-62 22 -130 46 Z", "#fff8e2", line("M-98 -54 Q-60 -66 -24 -54 M-102 -30 Q-62 -42 -24 -30 M-104 -6 Q-64 -18 -24 -6 M-108 18 Q-80 8 -60 8", "#b99a78", 5.5)) .. solid("M122 -72 Q60 -98 0 -70 L0 48 Q62 22 130 46 Z", "#fffdf6")
end

-- The merchant's whole shop, on her back.
function things.wares()
  local function hung(x, y, inside) return line(("M%g %g v26"):format(x, y - 26), ink, 6) .. at(x, y, inside) end
  local lamp = solid("M-30 12 C-56 24 -56 66 -30 78 H30 C56 66 56 24 30 12 Z", "tomato", line("M-14 12 Q-28 44 -14 78 M14 12 Q28 44 14 78", "#ffc2a8", 4.5)) .. solid({ "M-24 0 H24 V14 H-24 Z", "M-24 76 H24 V90 H-24 Z" }, "glow", nil, 5) .. line("M0 92 v24", "glow", 7)
  local gourd = solid({ circle(0, 28, 19), circle(0, 70, 33) }, "#e0a24a", line("M-16 62 Q-14 48 -2 46", "#fbe0a4", 7)) .. line("M-15 44 Q0 52 15 44", "tomato", 8) .. line("M0 10 v-10", "leafShade", 8)
  local whirl = {}
  for i = 0, 3 do whirl[i + 1] = at(0, 0, solid("M0 0 L0 -48 Q34 -44 30 -14 Z", i % 2 == 0 and "berry" or "glow", nil, 5), 1, i * 90 + 12) end
  return solid("M-128 -150 H128 V330 H-128 Z", "#b07a48", line("M-128 -20 H128 M-128 90 H128", "#7c4a28", 8)) .. rod(-128, 330, -128, -196, 9, "wood") .. rod(128, 330, 128, -196, 9, "wood")
    .. rod(-58, -190, -84, -290, 15, "#cfe0b0") .. rod(-16, -190, -20, -300, 15, "#fff3dc") .. solid(circle(-20, -300, 15, 8), "#f3d9a0", nil, 5) .. solid(circle(-84, -290, 15, 8), "#a9c58c", nil, 5)
    .. rod(84, -180, 112, -280, 6, "woodLight") .. at(112, -284, table.concat(whirl) .. solid(circle(0, 0, 8), "white", nil, 5))
    .. solid("M-150 -220 H150 Q178 -218 176 -190 Q174 -160 148 -158 H-148 Q-174 -160 -176 -190 Q-178 -218 -150 -220 Z", "#5f93a0", line("M-172 -200 H172", "#bfe0e0", 7, 0.7) .. line("M-96 -224 V-150 M96 -224 V-150", "#ffd778", 16))
    .. rod(-232, -130, 232, -130, 9, "wood") .. hung(-204, -100, lamp) .. hung(-146, -100, gourd)
end
function things.price() -- which isn't her last word
  return rod(0, 24, 0, -60, 7, "woodLight") .. solid("M-44 -150 H44 Q56 -150 56 -138 V-74 Q56 -62 44 -62 H-44 Q-56 -62 -56 -74 V-138 Q-56 -150 -44 -150 Z", "#fff6dc", line("M22 -134 L-22 -78", "tomato", 11) .. ('<g fill="none" stroke="%s" stroke-width="9"><circle cx="-24" cy="-124" r="11"/><circle cx="24" cy="-88" r="11"/></g>'):format(colour "tomato"))
end

function things.spying() -- what he never looks at, drawn from life
  return solid("M-68 -84 H68 V84 H-68 Z", "#fff8e2", line("M0 -46 V-30 M-30 -30 H30 M-30 40 H30 M-30 -30 C-58 -12 -58 24 -30 40 M30 -30 C58 -12 58 24 30 40 M-10 -30 Q-22 6 -10 40 M10 -30 Q22 6 10 40 M0 40 V62", "tomato", 6.5)) .. solid("M-72 -92 H72 V-70 H-72 Z", "night") .. line("M-44 -100 v18 M-15 -100 v18 M15 -100 v18 M44 -100 v18", ink, 6)
end

poses.weeps = { lean = 3, left = arm(180, 610, 218, 752, "wrap", -4), right = arm(548, 594, 556, 506, "wrap", -88), mood = "tears", tilt = -7, things = { { "leeks", 214, 700, -4 }, { "radish", 528, 480, 2 } },
  melted = { mood = "sobs", tilt = 6, right = arm(542, 594, 524, 506, "grip", -6), things = { { "leeks", 214, 700, -4 }, { "leek", 512, 470, 0 } } } }
poses.rows = { lean = -3, left = arm(172, 584, 196, 492, "grip", -4), right = arm(540, 570, 570, 470, "grip", -10), mood = "aside", tilt = 6, things = { { "oar", 580, 470 }, { "tickets", 196, 476, -4 } },
  melted = { mood = "melted", tilt = -6, things = { { "oar", 580, 470 }, { "wet_tickets", 196, 476, -4 } } } }
poses.hauls = { lean = -5, left = arm(176, 600, 268, 640, "open", 84), right = arm(540, 600, 478, 498, "grip", -30), mood = "huff", tilt = -5, behind = { { "flour", 530, 500 } }, things = { { "sack_neck", 474, 488, 24 } },
  melted = { mood = "melted", left = arm(172, 590, 196, 506, "flat"), things = { { "sack_neck", 474, 488, 24 }, { "bun", 196, 476 } } } }
poses.lurks = { lean = 5, left = arm(178, 560, 196, 452, "grip", -10), right = other_hip, mood = "peeks", tilt = 8, things = { { "muffler", 361, 410 }, { "lantern", 196, 442 } }, before = { { "fog", 361, 680 } },
  melted = { mood = "red", tilt = -6, things = { { "lantern", 196, 442 } }, before = {} } }
poses.waits = { left = arm(184, 590, 168, 496, "open", -6), right = arm(532, 626, 570, 616, "flat"), mood = "still", tilt = 0, things = { { "nine_cups", 574, 590 } },
  melted = { mood = "proud", tilt = 5, left = arm(180, 606, 186, 560, "flat"), things = { { "eight_cups", 574, 590 }, { "cup_of_tea", 186, 538 } } } }
poses.watches = { lean = -4, left = arm(172, 600, 236, 652, "wrap", 172), right = arm(566, 530, 484, 356, "pinch", -44), mood = "awake", tilt = -8, things = { { "pillow", 214, 716, -10 } },
  melted = { mood = "asleep", tilt = 14, left = arm(180, 600, 306, 596, "wrap", 8), right = arm(540, 610, 422, 612, "wrap", 8), things = { { "pillow", 361, 540, 8 }, { "sleep", 520, 150 } } } }
poses.booms = { lean = -5, left = arm(160, 570, 202, 462, "wrap", 12), right = arm(560, 550, 584, 452, "open", 16), mood = "booms", tilt = 7, things = { { "speaking_trumpet", 192, 420, 12 }, { "whistling", 361, 150 } },
  melted = { mood = "melted", tilt = -5, left = arm(190, 620, 286, 632, "flat", 10), right = arm(532, 620, 436, 632, "flat", -10), things = { { "forgotten_lunch", 361, 580 } } } }
poses.hollers = { lean = 3, left = arm(172, 556, 246, 430, "open", 30), right = arm(550, 556, 476, 430, "open", -30), mood = "shout", tilt = 0, things = { { "echo", 361, 350 } },
  melted = { mood = "melted", tilt = 8, left = arm(184, 610, 200, 586, "flat"), right = arm(560, 540, 514, 390, "open", -10), things = { { "empty_bowl", 200, 556 } } } }
poses.serves = { left = arm(178, 606, 196, 582, "flat"), right = arm(540, 584, 552, 490, "grip", 6), mood = "warm", tilt = 6, things = { { "pumpkin_soup", 196, 548 }, { "wooden_ladle", 550, 470, 4 } },
  melted = { mood = "melted", left = arm(186, 620, 276, 600, "grip", 60), right = arm(536, 620, 446, 600, "grip", -60), things = { { "pumpkin_soup", 361, 590 } } } }
poses.scares = { left = arm(150, 506, 147, 600, "fist", 180), right = arm(572, 506, 575, 600, "fist", 180), mood = "blank", tilt = 0, behind = { { "crossbar", 361, 500 } }, things = { { "cuffs", 361, 596 }, { "sparrow", 544, 446 } },
  melted = { mood = "melted", tilt = -6, right = arm(548, 600, 566, 560, "flat"), things = { { "honey_cake", 566, 542 }, { "sparrow", 556, 462 } } } }
poses.pours = { lean = -2, left = arm(190, 620, 290, 640, "flat", 16), right = arm(552, 584, 542, 470, "grip", -20), mood = "taste", tilt = -5, things = { { "stream", 296, 578 }, { "white_cup", 296, 606 }, { "high_pot", 512, 452, -8 } },
  melted = { mood = "soothed", tilt = 5, left = arm(190, 610, 302, 566, "grip", 50), right = arm(532, 610, 420, 566, "grip", -50), things = { { "white_cup", 361, 540 } } } }
poses.judges = { lean = -2, left = arm(166, 570, 186, 470, "grip", -6), right = arm(546, 590, 530, 506, "grip", 8), mood = "firm", tilt = -6, things = { { "pointing_cane", 186, 452 }, { "tasting_spoon", 532, 480, 6 } },
  melted = { mood = "melted", tilt = 5, left = arm(182, 620, 238, 636, "grip", 60), right = arm(540, 620, 484, 636, "grip", -60), things = { { "empty_page", 361, 610 } } } }
poses.passes = { lean = 4, left = arm(176, 614, 258, 700, "wrap", -8), right = arm(566, 520, 544, 326, "pinch", -50), mood = "aside", tilt = 7, things = { { "spying", 246, 622, -8 } } }
poses.bargains = { lean = -2, left = arm(176, 590, 268, 518, "grip", 60), right = arm(560, 570, 552, 474, "grip", 6), mood = "wink", tilt = 6, behind = { { "wares", 361, 300 } }, things = { { "price", 556, 438, 6 } } }
