-- What people have with them. In `hand`, what hangs from, or stands on, a hand at 0, 0. On the `back`, in the figure's own
-- places: `front` shows past somebody who looks at us, `rear` lies over the back of who looks away.
local strokes = ... -- those of the figure, for outlines are numbered
local ink, colour, fill, line, solid = strokes.ink, strokes.colour, strokes.fill, strokes.line, strokes.solid
local dark, pale, dot, spot = strokes.dark, strokes.pale, strokes.dot, strokes.spot

local hand, back = {}, {}

local function box(x, y, width, height, c, inside)
  return solid(("M%g %g h%g v%g h%g Z"):format(x, y, width, height, -width), c, inside)
end
local function shaft(x1, y1, x2, y2, c, width) -- with its own outline
  local d = ("M%g %g L%g %g"):format(x1, y1, x2, y2)
  return line(d, ink, width + 6) .. line(d, c, width)
end

function hand.briefcase(c)
  return line("M-8 8 V3 Q-8 -1 -4 -1 H3 Q7 -1 7 3 V8", ink, 4.5) .. solid("M-20 8 H18 Q21 8 21 11 V31 Q21 34 18 34 H-20 Q-23 34 -23 31 V11 Q-23 8 -20 8 Z", c, fill("M-30 21 H30 V40 H-30 Z", dark(c))) .. spot(-1, 20, 3.5, "glow")
end
function hand.firstaid(c)
  return line("M-8 8 V3 Q-8 -1 -4 -1 H3 Q7 -1 7 3 V8", ink, 4.5) .. box(-20, 8, 40, 27, c) .. fill("M0 30 C-14 22 -11 12 -5 13 Q-1 13 0 17 Q1 13 5 13 C11 12 14 22 0 30 Z", "tomato")
end
function hand.portfolio(c) -- with drawings
  return line("M-8 6 Q0 -6 8 6", ink, 4.5) .. solid("M-30 8 L26 4 L28 36 L-28 40 Z", c, line("M-30 15 L30 11", pale(c), 4)) .. spot(0, 22, 5, "tomato") .. spot(9, 25, 4, "glow") .. spot(-8, 26, 4, "sea")
end
function hand.flowers(c) -- in a basket
  return line("M-19 14 Q0 -14 19 14", ink, 4.5) .. dot(-14, 9, 8, c) .. dot(12, 8, 8, "berry") .. dot(-1, 5, 9, "glow") .. spot(-14, 9, 3, "glow") .. spot(12, 8, 3, "glow") .. spot(-1, 5, 3.5, "white")
    .. solid("M-24 15 H24 L18 36 Q0 41 -18 36 Z", "#d9a866", line("M-30 23 H30 M-30 31 H30 M-12 10 V44 M0 10 V44 M12 10 V44", "woodShade", 2.5))
end
function hand.cane(c) return line("M-13 -2 Q-12 -13 -2 -12 Q4 -10 3 0 L7 38", ink, 10) .. line("M-13 -2 Q-12 -13 -2 -12 Q4 -10 3 0 L7 38", c, 4.5) end
function hand.basket(c) -- from the market
  return line("M-19 14 Q0 -20 19 14", ink, 4.5) .. shaft(-10, 14, -18, -14, "white", 5) .. line("M-18 -14 L-25 -28 M-18 -14 L-17 -30 M-18 -14 L-10 -27", "leaf", 5) .. dot(5, 11, 8, "tomato")
    .. solid("M-24 14 H24 L18 36 Q0 41 -18 36 Z", c, line("M-30 22 H30 M-30 30 H30 M-12 10 V44 M0 10 V44 M12 10 V44", dark(c), 2.5))
end
function hand.balloon(c)
  return line("M0 4 C-14 -26 -32 -40 -46 -82", ink, 3) .. solid("M-46 -82 C-74 -92 -80 -134 -52 -138 C-24 -138 -20 -96 -46 -82 Z", c) .. line("M-65 -122 Q-62 -130 -54 -131", "#ffffff", 5) .. solid("M-51 -76 L-46 -83 L-41 -76 Z", c)
end
function hand.camera(c)
  return line("M-10 -2 Q-4 -16 10 -4", ink, 4) .. box(-16, -3, 32, 21, c) .. box(-5, -9, 12, 6, c) .. dot(0, 8, 7.5, "night") .. spot(-2, 6, 2.5, "white")
end
function hand.satchel(c)
  return line("M-14 6 Q0 -14 14 6", ink, 4) .. box(-20, 6, 40, 28, c, fill("M-30 0 H30 V18 Q0 30 -30 18 Z", pale(c, 0.2))) .. fill("M-8 12 h16 v10 h-16 Z", "white") .. line("M-8 12 L0 18 L8 12", ink, 2.5)
end
function hand.fish(c)
  return line("M0 0 V12", ink, 3) .. solid("M0 12 C14 18 16 34 4 46 L12 56 L-10 56 L-2 46 C-14 34 -12 18 0 12 Z", c, fill("M-20 10 H-2 V60 H-20 Z", pale(c))) .. spot(4, 21, 2.5, ink) .. line("M-6 29 q6 4 12 0 M-6 36 q6 4 12 0", dark(c), 2.5)
end
function hand.lollipop(c) return shaft(0, 12, 0, -16, "white", 3) .. dot(0, -28, 14, c) .. line("M0 -28 q6 -4 4 4 q-4 8 -11 1 q-4 -10 6 -14", "white", 4) end
function hand.lunchbox(c)
  return line("M-9 8 V3 Q-9 -2 -4 -2 H4 Q9 -2 9 3 V8", ink, 4.5) .. solid("M-20 20 Q-20 8 -8 8 H8 Q20 8 20 20 V34 H-20 Z", c, fill("M-30 20 H30 V25 H-30 Z", dark(c))) .. spot(0, 23, 3.5, "glow")
end
function hand.books(c)
  return box(-19, 8, 36, 9, "sea") .. box(-16, -1, 34, 9, c) .. box(-18, -10, 33, 9, "glow") .. line("M-14 12 H-8 M-11 3 H-5 M-13 -6 H-7", "white", 3)
end
function hand.magnifier(c) return shaft(0, 6, -4, -8, c, 5) .. ('<circle cx="-9" cy="-24" r="15" fill="#cfeaf2" fill-opacity="0.6" %s/>'):format(strokes.pen) .. line("M-17 -27 Q-15 -33 -9 -34", "#ffffff", 4) end
function hand.bottle(c) return box(-4, -14, 8, 7, "white") .. solid("M-8 -7 H8 L9 20 Q0 24 -9 20 Z", c, fill("M-20 2 H20 V9 H-20 Z", "white")) end
function hand.globe(c) -- in which the future shows
  return '<g transform="translate(-12 0)">' .. dot(0, -14, 17, c) .. line("M-9 -20 Q-6 -27 1 -28", "#ffffff", 5) .. fill("M4 -16 l2 4 4.4 .6 -3.2 3 .8 4.4 -4 -2.2 -4 2.2 .8 -4.4 -3.2 -3 4.4 -.6 Z", "glowLight") .. solid("M-12 2 L12 2 L9 10 H-9 Z", "glow") .. "</g>"
end
function hand.notebook(c) return solid("M-28 -12 L-2 -16 L2 12 L-24 16 Z", c) .. line("M-20 -4 L-6 -6 M-19 2 L-5 0", "white", 3) end
function hand.flag(c) return shaft(3, 16, -24, -70, "woodLight", 4) .. solid("M-24 -70 Q-40 -78 -54 -66 Q-64 -58 -76 -62 L-68 -38 Q-56 -34 -46 -42 Q-32 -52 -16 -46 Z", c) .. spot(-46, -55, 6, "white") end
function hand.bell(c) return shaft(0, -4, 0, 6, "wood", 5) .. solid("M-5 6 Q-14 12 -15 26 H15 Q14 12 5 6 Z", c) .. spot(0, 29, 5, ink) end
local function aslant(drawn) return '<g transform="rotate(-52)">' .. drawn .. "</g>" end -- past the arm
function hand.ladle(c) return shaft(2, 10, -20, -24, c, 4) .. solid("M-48 -32 H-14 Q-13 -10 -31 -10 Q-49 -10 -48 -32 Z", c) .. solid("M-48 -32 a17 6 0 1 1 34 0 a17 6 0 1 1 -34 0 Z", "#e0a050") end
function hand.pan(c) return aslant(shaft(0, 4, 0, -10, "woodShade", 5) .. dot(0, -26, 17, c) .. spot(0, -26, 9, "white") .. spot(0, -26, 4.5, "glow")) end
function hand.teapot(c) return line("M-15 -2 Q-28 2 -16 14", ink, 5) .. solid("M15 4 L26 -8 L30 -3 L15 16 Z", c) .. solid("M-16 6 Q-14 -8 0 -8 Q14 -8 16 6 Q15 20 0 20 Q-15 20 -16 6 Z", c) .. dot(0, -10, 4, c) end
function hand.abacus(c) return box(-17, -2, 34, 26, c, fill("M-12 3 h24 v16 h-24 Z", "paper")) .. line("M-12 8 H12 M-12 15 H12", ink, 2) .. spot(-7, 8, 3, "tomato") .. spot(-1, 8, 3, "tomato") .. spot(8, 8, 3, "tomato") .. spot(-8, 15, 3, "glow") .. spot(5, 15, 3, "glow") end
function hand.balls(c) return dot(-8, -10, 8, c) .. dot(-27, -28, 8, "glow") .. dot(-30, -54, 8, "sea") end
function hand.sack(c) return solid("M-4 4 Q-8 -4 -12 -8 L12 -8 Q8 -4 4 4 C26 12 26 40 14 42 Q0 46 -14 42 C-26 40 -26 12 -4 4 Z", c, fill("M-30 32 Q0 42 30 32 V50 H-30 Z", dark(c))) .. spot(1, 24, 8, "glow") .. line("M-3 24 H5 M1 20 V28", ink, 2.5) end
function hand.microphone(c) return aslant(shaft(0, 8, 0, -10, "night", 5) .. dot(0, -19, 10, c) .. line("M-7 -19 H7 M0 -26 V-12", ink, 2)) end
function hand.newspaper(c) return solid("M-14 -18 L10 -22 L16 12 L-8 16 Z", c) .. line("M-9 -12 L7 -15", ink, 4) .. line("M-8 -4 L9 -7 M-6 3 L10 0 M-5 9 L5 7", "stone", 2.5) end
function hand.clapper(c) -- for a film's next take
  return box(-30, -6, 44, 28, c) .. solid("M-30 -6 L10 -24 L14 -15 L-26 3 Z", "white", line("M-20 -14 L-12 0 M-6 -20 L2 -6", ink, 6)) .. line("M-24 8 H6 M-24 15 H-6", "white", 3)
end
function hand.oar(c) return shaft(6, 36, -16, -62, c, 5) .. solid("M-13 -58 C-4 -74 -8 -96 -20 -106 C-34 -100 -36 -78 -22 -58 Z", c, fill("M-40 -110 H0 V-88 L-40 -80 Z", "tomato")) end
function hand.rose(c) return shaft(4, 12, -19, -20, "leaf", 3) .. solid("M-10 -6 Q-26 -6 -26 6 Q-14 8 -10 -6 Z", "leaf") .. dot(-24, -29, 12, c) .. line("M-24 -29 q5 -3 3 3 q-4 6 -9 0 q-2 -8 7 -9", pale(c), 3) end
function hand.rope(c) -- in a coil
  local function coil(r) return ('<ellipse cy="16" rx="%g" ry="%g" fill="none" stroke="%s" stroke-width="11"/><ellipse cy="16" rx="%g" ry="%g" fill="none" stroke="%s" stroke-width="5.5"/>'):format(r, r * 1.1, colour(ink), r, r * 1.1, colour(c)) end
  return coil(17) .. coil(9) .. line("M-6 32 L-2 50", ink, 10) .. line("M-6 32 L-2 50", c, 5)
end
function hand.speaker(c) -- for music in the street
  return line("M-12 6 V0 Q-12 -5 0 -5 Q12 -5 12 0 V6", ink, 4.5) .. box(-19, 5, 38, 42, c) .. dot(0, 32, 11, "night") .. spot(0, 32, 4, "stone") .. dot(0, 14, 5, "night")
end
function hand.bowl(c) return line("M-18 -20 q-5 -6 0 -12 M-6 -22 q-5 -6 0 -12 M6 -20 q-5 -6 0 -12", "white", 4) .. solid("M-30 -12 H16 Q14 12 -1 14 H-13 Q-28 12 -30 -12 Z", c, fill("M-40 -14 H30 V-6 H-40 Z", "glow")) end
function hand.ice(c) return dot(-17, -14, 10, "white") .. dot(3, -14, 10, "glowLight") .. dot(-7, -25, 10, "white") .. spot(-7, -38, 4, "tomato") .. solid("M-30 -12 H16 Q14 12 -1 14 H-13 Q-28 12 -30 -12 Z", c, line("M-22 -4 Q-20 4 -14 7", "white", 4)) end
function hand.boat(c) -- folded out of a menu
  return solid("M-16 -8 L-5 -32 L7 -8 Z", c, fill("M-5 -32 L7 -8 H-5 Z", dark(c))) .. solid("M-32 -10 H22 L10 10 H-20 Z", c, line("M-18 -2 H-2", "tomato", 3))
end
function hand.purse(c) -- not his own
  return line("M0 0 V8", ink, 4) .. solid("M-14 14 C-26 34 -16 42 0 42 C16 42 26 34 14 14 Z", c) .. solid("M-17 17 Q0 4 17 17 L14 23 Q0 13 -14 23 Z", "glow") .. dot(0, 8, 4.5, "glow")
end
function hand.kettle(c) -- with a dent
  return line("M-14 10 Q-14 -10 0 -10 Q14 -10 14 10", ink, 4.5) .. solid("M15 20 L28 8 L32 13 L17 32 Z", dark(c)) .. solid("M-18 12 H18 L21 34 Q0 42 -21 34 Z", c, fill("M-30 28 Q0 36 30 26 V50 H-30 Z", dark(c))) .. line("M-10 20 l5 5 l-2 5", dark(c, 0.5), 3) .. dot(0, 9, 4, "wood")
end
function hand.fan(c) return solid("M0 4 L-30 -16 C-24 -38 16 -42 26 -20 Z", c, fill("M0 4 L-17 -7 C-12 -20 8 -22 15 -10 Z", "paper")) .. line("M0 4 L-17 -30 M0 4 L0 -36 M0 4 L15 -30", ink, 2.5) end

function hand.lantern(c) return line("M0 -2 V8", ink, 4) .. solid("M-11 10 C-24 16 -24 34 -11 40 H11 C24 34 24 16 11 10 Z", c, line("M-5 8 Q-11 25 -5 42 M5 8 Q11 25 5 42", "accentShade", 2.5)) .. line("M-10 9 H10 M-10 41 H10 M0 43 V50", ink, 5) end
function hand.pillow(c) return '<g transform="rotate(-14)">' .. solid("M-26 -10 Q0 -16 26 -10 Q33 -12 30 -4 Q26 6 30 17 Q33 25 26 23 Q0 29 -26 23 Q-33 25 -30 17 Q-26 6 -30 -4 Q-33 -12 -26 -10 Z", c) .. fill("M4 -3 A10 10 0 1 0 10 12 A8 8 0 0 1 4 -3 Z", "glow") .. "</g>" end
function hand.trumpet(c) return solid("M14 -5 L14 5 L-18 17 Q-24 0 -18 -19 Z", c, fill("M-30 -24 H-14 Q-19 0 -14 22 H-30 Z", "glow")) end

local function pair(front, rear) return function(c) return { front = front(c), rear = (rear or front)(c) } end end

back.schoolbag = pair(function(c)
  return solid("M-24 -84 C-44 -84 -47 -70 -46 -50 Q-46 -36 -34 -36 H-10 V-84 Z", c, fill("M-60 -52 H0 V-20 H-60 Z", dark(c)))
end, function(c)
  return solid("M-20 -84 H18 Q28 -84 28 -72 V-44 Q28 -34 18 -34 H-20 Q-30 -34 -30 -44 V-72 Q-30 -84 -20 -84 Z", c, fill("M-40 -58 H40 V-20 H-40 Z", dark(c))) .. box(-12, -62, 22, 9, "glow")
end)
back.guitar = pair(function(c)
  return shaft(-16, -60, -66, -134, c, 8) .. solid("M-60 -134 L-76 -148 L-84 -138 L-70 -124 Z", dark(c)) .. solid("M26 -62 C48 -62 54 -40 42 -30 C34 -18 14 -20 8 -34 Z", c)
end, function(c)
  return shaft(-4, -54, -58, -128, "woodShade", 8) .. solid("M-52 -128 L-68 -142 L-76 -132 L-62 -118 Z", dark(c)) .. solid("M-18 -66 C-6 -82 16 -76 16 -60 C32 -62 40 -42 30 -28 C20 -12 -4 -14 -8 -32 C-24 -32 -30 -54 -18 -66 Z", c) .. dot(8, -44, 7, "chestnutShade")
end)
back.crate = pair(function(c) -- keeps dishes warm
  return box(-56, -92, 60, 56, c, fill("M-60 -100 H10 V-76 H-60 Z", pale(c, 0.3))) .. line("M-50 -60 H-38", "white", 6)
end, function(c)
  return box(-34, -94, 66, 60, c, fill("M-60 -100 H60 V-78 H-60 Z", pale(c, 0.3))) .. dot(0, -58, 12, "white") .. line("M-5 -58 H5 M-4 -63 V-60 M0 -64 V-60 M4 -63 V-60", "tomato", 3)
end)
back.rucksack = pair(function(c)
  return solid("M-22 -96 C-50 -98 -54 -78 -52 -50 Q-52 -30 -38 -30 H-8 V-96 Z", c, fill("M-70 -50 H0 V-20 H-70 Z", dark(c))) .. solid("M-58 -104 a12 12 0 0 1 12 -12 H40 a12 12 0 0 1 0 24 H-46 a12 12 0 0 1 -12 -12 Z", "sea") .. line("M-30 -115 V-93 M28 -115 V-93", ink, 4)
end, function(c)
  return solid("M-22 -92 H20 Q34 -92 34 -76 V-42 Q34 -28 20 -28 H-22 Q-36 -28 -36 -42 V-76 Q-36 -92 -22 -92 Z", c, fill("M-50 -56 H50 V-20 H-50 Z", dark(c))) .. solid("M-46 -92 a11 11 0 0 1 11 -11 H34 a11 11 0 0 1 0 22 H-35 a11 11 0 0 1 -11 -11 Z", "sea") .. line("M-20 -102 V-82 M20 -102 V-82", ink, 4) .. dot(22, -46, 7, "glow")
end)
back.wares = pair(function(c) -- a whole shop
  return shaft(-46, -150, -46, -34, "wood", 4) .. solid("M-20 -106 H-44 Q-52 -106 -52 -98 V-42 Q-52 -34 -44 -34 H-8 V-106 Z", c, line("M-60 -82 H0 M-60 -58 H0", dark(c, 0.4), 4)) .. shaft(-62, -142, 54, -142, "wood", 4) .. solid("M-46 -172 H42 a11 11 0 0 1 0 22 H-46 a11 11 0 0 1 0 -22 Z", "sea") .. line("M-26 -171 V-151 M24 -171 V-151", "glow", 5)
    .. line("M-58 -142 V-130", ink, 3.5) .. solid("M-65 -130 C-75 -124 -75 -108 -65 -102 H-51 C-41 -108 -41 -124 -51 -130 Z", "tomato") .. line("M-64 -130 H-52 M-64 -102 H-52 M-58 -101 V-92", "glow", 4)
end, function(c)
  return solid("M-30 -108 H28 Q34 -108 34 -100 V-34 Q34 -28 28 -28 H-30 Q-36 -28 -36 -34 V-100 Q-36 -108 -30 -108 Z", c, line("M-50 -84 H50 M-50 -58 H50", dark(c, 0.4), 4)) .. dot(-1, -71, 4, "glow") .. dot(-1, -44, 4, "glow") .. shaft(-58, -116, 56, -116, "wood", 4) .. solid("M-42 -142 H40 a11 11 0 0 1 0 22 H-42 a11 11 0 0 1 0 -22 Z", "sea") .. line("M-24 -141 V-121 M22 -141 V-121", "glow", 5)
    .. line("M-52 -114 V-104", ink, 3.5) .. solid("M-59 -104 C-69 -98 -69 -82 -59 -76 H-45 C-35 -82 -35 -98 -45 -104 Z", "tomato") .. line("M-58 -104 H-46 M-58 -76 H-46 M-52 -75 V-66", "glow", 4)
end)
back.sack = pair(function(c)
  return solid("M-14 -86 C-30 -98 -44 -92 -56 -76 C-74 -52 -66 -28 -44 -28 Q-24 -26 -12 -40 Z", c, fill("M-80 -40 Q-50 -30 0 -46 V-10 H-80 Z", dark(c))) .. box(-54, -62, 14, 12, "white") .. line("M-51 -56 H-43", ink, 2.5)
end, function(c)
  return solid("M-8 -90 C-34 -88 -46 -60 -42 -40 C-38 -20 34 -18 38 -40 C42 -62 30 -88 8 -90 Z", c, fill("M-60 -40 Q0 -24 60 -42 V0 H-60 Z", dark(c))) .. box(-10, -66, 20, 16, "white") .. line("M-5 -58 H5", ink, 2.5) .. line("M-8 -88 Q0 -82 8 -88", ink, 4)
end)
back.parasol = pair(function(c) -- of oiled paper, over the shoulder
  local ribs = line("M-22 -206 L-92 -132 M-22 -206 L-60 -112 M-22 -206 L-22 -104 M-22 -206 L18 -112 M-22 -206 L50 -132", dark(c, 0.3), 3)
  return shaft(-10, -60, -22, -200, "wood", 4) .. solid("M-98 -128 C-92 -184 -52 -206 -22 -206 C8 -206 48 -184 54 -128 Q38 -138 18 -122 Q-2 -134 -22 -120 Q-42 -134 -62 -122 Q-82 -138 -98 -128 Z", c, ribs .. fill("M-110 -146 Q-22 -168 70 -146 L70 -156 Q-22 -180 -110 -156 Z", pale(c, 0.6)))
end)
back.tank = pair(function(c) return solid("M-26 -90 C-46 -90 -48 -76 -48 -50 Q-48 -34 -34 -34 H-10 V-90 Z", c) .. line("M-42 -62 H-26", "tomato", 6) end,
  function(c) return solid("M-24 -86 h20 v52 h-20 q-6 0 -6 -8 v-36 q0 -8 6 -8 Z", c) .. solid("M2 -86 h18 q8 0 8 8 v36 q0 8 -8 8 h-18 Z", c) .. line("M-22 -62 H-10 M8 -62 H20", "tomato", 6) end)
back.cape = pair(function(c) return solid("M-18 -82 C-44 -70 -54 -40 -56 -14 Q-40 -6 -24 -14 L-8 -60 Z", c) .. solid("M22 -80 C36 -64 42 -40 44 -18 L26 -14 Z", dark(c)) end,
  function(c) return solid("M-18 -84 Q2 -78 20 -84 C34 -62 40 -38 42 -12 Q20 0 2 -8 Q-20 0 -42 -12 C-40 -40 -32 -64 -18 -84 Z", c, line("M-12 -70 Q-20 -40 -20 -6 M12 -70 Q20 -40 20 -6", dark(c), 4)) end)

return { hand = hand, back = back }
