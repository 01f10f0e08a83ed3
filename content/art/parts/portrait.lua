-- Draws partners large, as their cards show them: from the front, standing, 720 by 1180 units, feet at 1070.
-- They are described in people.lua like everybody else; `holds` and `pose` are only seen here.
local iso = dofile(content .. "/art/parts/iso.lua")
local palette = dofile(content .. "/palette.lua")
local mix = iso.mix
local ink = palette.ink
local portrait = {}

local copies = 0
local function colour(name) return palette[name] or name end
local function dark(c, part) return mix(c, "#5a2a48", part or 0.24) end
local function pale(c, part) return mix(c, "#fff4d8", part or 0.4) end

local function fill(d, c, opacity) return ('<path d="%s" fill="%s" opacity="%g"/>'):format(d, colour(c), opacity or 1) end
local function line(d, c, width, opacity)
  return ('<path d="%s" fill="none" stroke="%s" stroke-width="%g" stroke-linejoin="round" stroke-linecap="round" opacity="%g"/>'):format(d, colour(c or ink), width or 5, opacity or 1)
end
-- An outlined shape, lighter above than below; `inside` stays within it.
local function solid(d, c, inside, width, shade)
  copies = copies + 1
  c = colour(c)
  return ('<linearGradient id="g%d" x1="0.2" y1="0" x2="0.6" y2="1"><stop offset="0" stop-color="%s"/><stop offset="0.5" stop-color="%s"/><stop offset="1" stop-color="%s"/></linearGradient><clipPath id="k%d"><path d="%s"/></clipPath><path d="%s" fill="url(#g%d)"/><g clip-path="url(#k%d)">%s</g>')
    :format(copies, pale(c, 0.14), c, shade or dark(c, 0.16), copies, d, d, copies, copies, inside or "") .. line(d, ink, width or 6)
end
-- Skin stays warm in the shade.
local function rosy(skin, part) return mix(skin, "#e8785a", part) end
local function tube(d, c, width) return line(d, ink, width + 12) .. line(d, c, width) end

-- Hair ------------------------------------------------------------------------------------------------------------

-- Its lower edge over the forehead: points from right to left, in turn where it parts and where a lock ends.
local fringes = {
  full = { { 452, 250 }, { 436, 300 }, { 420, 250 }, { 398, 296 }, { 380, 244 }, { 352, 300 }, { 336, 246 }, { 312, 296 }, { 298, 250 }, { 280, 300 }, { 268, 250 } },
  side = { { 452, 270 }, { 444, 300 }, { 432, 240 }, { 424, 262 }, { 404, 206 }, { 340, 292 }, { 330, 262 }, { 292, 306 }, { 284, 268 }, { 272, 312 }, { 266, 262 } },
  soft = { { 452, 266 }, { 440, 310 }, { 424, 250 }, { 400, 286 }, { 366, 206 }, { 332, 286 }, { 312, 262 }, { 284, 312 }, { 268, 262 } },
  wild = { { 454, 240 }, { 450, 290 }, { 426, 236 }, { 414, 286 }, { 396, 228 }, { 366, 278 }, { 356, 234 }, { 322, 290 }, { 316, 238 }, { 288, 296 }, { 284, 244 }, { 268, 290 }, { 264, 240 } },
  swept = { { 452, 220 }, { 446, 262 }, { 434, 196 }, { 400, 190 }, { 330, 176 }, { 292, 216 }, { 284, 206 }, { 274, 262 }, { 266, 230 } },
}

-- The hair on the head. `sides` is how far it hangs down beside the face.
local function crown(h, fringe, sides, wide)
  local points = fringes[fringe]
  wide = wide or 0
  local edge, strands = {}, {}
  for i = 2, #points do
    local a, b = points[i - 1], points[i]
    local down = b[2] > a[2]
    edge[#edge + 1] = ("Q%g %g %g %g"):format(down and (a[1] * 0.35 + b[1] * 0.65) + 6 or b[1] + 2, down and (a[2] + b[2]) / 2 - 2 or (a[2] * 0.6 + b[2] * 0.4) + 6, b[1], b[2])
    if not down and i < #points then strands[#strands + 1] = ("M%g %g Q%g %g %g %g"):format(b[1], b[2], b[1] * 0.9 + 36, b[2] - 34, b[1] * 0.72 + 101, b[2] - 70) end
  end
  local last = points[#points]
  local d = ("M%g %g C%g 150 280 90 362 90 C444 90 %g 150 %g %g Q%g %g %g %g L%g %g %s Q%g %g %g %g Q%g %g %g %g Z")
    :format(242 - wide, sides - 14, 222 - wide, 500 + wide, 480 + wide, sides - 14, 474 + wide, sides + 14, 456, sides - 4, points[1][1], points[1][2], table.concat(edge, " "),
      last[1] - 2, last[2] + 30, 264, sides - 4, 246 - wide, sides + 14, 242 - wide, sides - 14)
  local gloss = fill("M268 186 Q300 132 366 128 Q432 130 456 184 L446 198 L434 178 L420 192 L404 164 L386 178 L362 154 L340 176 L322 162 L306 186 L292 172 L280 202 Z", pale(h, 0.75), 0.5)
  return solid(d, h, gloss .. fill("M420 60 L520 60 L520 460 L446 460 Q470 240 420 60 Z", dark(h, 0.45), 0.35)) .. line(table.concat(strands, " "), dark(h, 0.5), 4.5)
end

local function lock(x, y, tip_x, tip_y, width, h)
  local bend = (tip_x - x) * 0.2 + width * 0.8
  return solid(("M%g %g C%g %g %g %g %g %g C%g %g %g %g %g %g Z"):format(x - width, y, x - width - bend * 0.3, y + (tip_y - y) * 0.5, tip_x - width * 0.6, tip_y - 40, tip_x, tip_y,
    tip_x + width * 1.1, tip_y - 60, x + width + bend, y + (tip_y - y) * 0.4, x + width, y), h)
end

-- What hangs behind the back, and what lies on the head.
local hair = {}
function hair.ponytail(h, tie)
  return { behind = solid("M430 120 C530 84 604 164 596 290 C592 380 560 430 520 470 C536 390 520 330 486 280 C464 240 440 190 430 120 Z", h, line("M470 140 C540 190 556 300 536 420 M456 150 C500 210 530 280 530 340", dark(h, 0.5), 4.5))
      .. solid("M424 122 Q448 92 476 104 Q488 130 466 150 Q436 160 424 122 Z", tie), front = crown(h, "side", 330) }
end
function hair.short(h) return { behind = solid("M250 250 C236 360 280 384 362 384 C444 384 486 360 470 250 Z", dark(h, 0.3)), front = solid("M330 100 Q300 64 262 84 Q290 92 300 118 Z M380 96 Q404 50 452 66 Q424 80 424 112 Z", h) .. crown(h, "wild", 300, 4) } end
function hair.parted(h) return { behind = solid("M252 250 C240 350 290 370 362 370 C434 370 482 350 468 250 Z", dark(h, 0.3)), front = crown(h, "swept", 290) } end
function hair.tails(h, tie)
  local function tail(side)
    local function x(v) return 360 + side * v end
    return solid(("M%g 210 C%g 170 %g 260 %g 400 C%g 480 %g 540 %g 580 C%g 520 %g 420 %g 350 C%g 300 %g 260 %g 250 Z"):format(x(108), x(200), x(236), x(220), x(214), x(196), x(164), x(160), x(132), x(132), x(130), x(120), x(108)), h,
      line(("M%g 230 C%g 300 %g 420 %g 520"):format(x(130), x(190), x(190), x(178)), dark(h, 0.5), 4.5)) .. solid(("M%g 196 L%g 174 L%g 214 L%g 244 Z M%g 196 L%g 178 L%g 212 L%g 240 Z"):format(x(118), x(156), x(150), x(152), x(118), x(92), x(100), x(96)), tie)
  end
  return { behind = tail(-1) .. tail(1), front = crown(h, "full", 326) }
end
function hair.bob(h) return { behind = solid("M246 220 C214 330 226 408 262 424 C300 440 424 440 460 424 C496 408 508 330 476 220 Z", dark(h, 0.3)), front = crown(h, "soft", 400, 10) } end
function hair.braid(h, tie)
  local out = {}
  for i = 0, 6 do out[#out + 1] = solid(("M%g %g q-30 16 -12 40 q20 14 38 -4 q14 -26 -26 -36 Z"):format(262 - i * 2, 352 + i * 36), h, nil, 5) end
  return { behind = solid("M250 250 C238 360 290 384 362 384 C434 384 486 360 470 250 Z", dark(h, 0.3)), front = crown(h, "soft", 350), over = table.concat(out) .. solid("M232 608 q14 -10 32 0 l-6 52 q-10 10 -22 0 Z", h) .. solid("M230 598 h36 v16 h-36 Z", tie, nil, 5) }
end
function hair.long(h)
  return { behind = solid("M244 200 C196 360 196 560 214 760 Q240 790 268 760 L452 760 Q486 790 508 756 C526 560 522 360 476 200 Z", dark(h, 0.22), line("M236 420 Q226 600 236 740 M490 420 Q500 600 484 740", dark(h, 0.5), 4.5)), front = lock(256, 300, 232, 600, 20, h) .. lock(466, 300, 484, 580, 18, h) .. crown(h, "side", 380, 4) }
end
function hair.buns(h, tie)
  local function bun(x) return solid(("M%g 96 m-46 0 a46 44 0 1 1 92 0 a46 44 0 1 1 -92 0 Z"):format(x), h, line(("M%g 98 q14 -26 36 -14 q10 22 -14 26"):format(x - 20), dark(h, 0.5), 4.5)) .. solid(("M%g 128 l-34 -10 l4 34 Z M%g 128 l34 -10 l-4 34 Z"):format(x, x), tie, nil, 5) end
  return { behind = bun(258) .. bun(466) .. solid("M250 250 C240 350 290 376 362 376 C434 376 484 350 470 250 Z", dark(h, 0.3)), front = crown(h, "full", 340) }
end
function hair.curls(h)
  local out = {}
  for i, p in ipairs { { 250, 300 }, { 232, 250 }, { 238, 196 }, { 264, 146 }, { 308, 108 }, { 362, 94 }, { 418, 108 }, { 462, 146 }, { 488, 196 }, { 494, 252 }, { 474, 304 }, { 252, 348 }, { 470, 350 } } do
    out[i] = solid(("M%g %g m-38 0 a38 38 0 1 1 76 0 a38 38 0 1 1 -76 0 Z"):format(p[1], p[2]), h, line(("M%g %g q14 -16 24 0 q2 14 -12 12"):format(p[1] - 12, p[2]), dark(h, 0.5), 4.5))
  end
  return { behind = table.concat(out), front = crown(h, "wild", 290) }
end

-- Hats ------------------------------------------------------------------------------------------------------------

local hat = {}
function hat.chef(c)
  return solid("M264 158 C190 140 196 44 270 50 C286 -6 434 -10 452 48 C528 40 536 138 460 158 Z", c, line("M300 150 L294 92 M362 146 V84 M424 150 L432 92", dark(c, 0.25), 5)) .. solid("M258 150 Q360 116 466 150 L460 206 Q360 172 264 206 Z", c)
end
function hat.band(c)
  return solid("M244 206 C270 108 454 108 480 206 L468 232 C440 152 284 152 256 232 Z", c, '<g fill="#fffdf6"><circle cx="284" cy="178" r="9"/><circle cx="322" cy="152" r="9"/><circle cx="364" cy="144" r="9"/><circle cx="406" cy="152" r="9"/><circle cx="442" cy="178" r="9"/></g>')
    .. solid("M452 150 q34 -46 60 -26 q2 34 -38 38 Z M466 158 q54 -10 58 20 q-22 24 -56 -4 Z", c)
end
function hat.cap(c)
  return solid("M246 196 C240 76 310 52 364 52 C420 52 488 80 478 196 Q362 148 246 196 Z", c, line("M364 52 Q352 110 356 166 M300 66 Q272 120 276 180 M428 66 Q450 120 446 180", dark(c, 0.4), 4.5)) .. solid("M262 184 Q362 128 462 184 Q500 214 470 222 Q362 178 254 222 Q226 212 262 184 Z", dark(c, 0.15)) .. ('<circle cx="362" cy="50" r="11" fill="%s" stroke="%s" stroke-width="6"/>'):format(c, ink)
end

-- The head --------------------------------------------------------------------------------------------------------

local function eye(x, iris, side)
  copies = copies + 1
  return ('<linearGradient id="i%d" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="%s"/><stop offset="0.55" stop-color="%s"/><stop offset="1" stop-color="%s"/></linearGradient>'):format(copies, mix(iris, "#1d0f18", 0.7), iris, mix(iris, "#ffe6b0", 0.45))
    .. ('<path d="M%g 322 Q%g 288 %g 290 Q%g 288 %g 320 Q%g 346 %g 346 Q%g 346 %g 322 Z" fill="#fffdf8"/>'):format(x - 22, x - 17, x, x + 17, x + 22, x + 16, x, x - 16, x - 22)
    .. ('<ellipse cx="%g" cy="320" rx="18.5" ry="26" fill="url(#i%d)"/><ellipse cx="%g" cy="318" rx="8" ry="12" fill="#1d0f18"/>'):format(x, copies, x)
    .. ('<ellipse cx="%g" cy="307" rx="7" ry="8.5" fill="#ffffff"/><circle cx="%g" cy="334" r="4" fill="#ffffff" opacity="0.9"/>'):format(x + 6, x - 7)
    .. line(("M%g 326 Q%g 284 %g 286 Q%g 286 %g 318"):format(x - 27, x - 18, x, x + 22, x + 27), ink, 9) .. line(("M%g 308 l%g -10"):format(x + side * 26, side * 11), ink, 6)
    .. line(("M%g 349 Q%g 353 %g 348"):format(x - 12, x, x + 12), mix(ink, "#ffdcb8", 0.35), 4)
end

local function face(who)
  local skin = who.skin or "#ffe0c0"
  local iris = colour(who.eyes or "#8a5a34")
  local out = { solid("M262 262 C240 262 244 324 268 322 Z M460 262 C482 262 478 324 454 322 Z", skin, nil, 6, rosy(skin, 0.15)) }
  out[2] = solid("M258 250 C254 330 282 384 330 402 Q361 414 392 402 C440 384 468 330 464 250 C464 160 420 130 361 130 C302 130 258 160 258 250 Z", skin, fill("M240 100 H480 V292 Q450 316 430 290 Q400 318 370 288 Q340 318 312 290 Q284 318 240 296 Z", rosy(skin, 0.6), 0.3), 6, rosy(skin, 0.12))
  out[3] = '<g fill="#f2836f" opacity="0.42"><ellipse cx="290" cy="360" rx="22" ry="12"/><ellipse cx="432" cy="360" rx="22" ry="12"/></g>'
  out[4] = eye(308, iris, -1) .. eye(414, iris, 1)
  local brow = mix(colour(who.hair[2]), ink, 0.45)
  out[5] = line("M284 268 Q306 256 330 264 M392 264 Q416 256 438 268", brow, 7) .. line("M358 350 q3 4 7 0", mix(ink, skin, 0.25), 4.5)
  if who.beard ~= "full" then out[6] = who.smile == "open" and solid("M342 368 Q361 376 380 368 Q378 390 361 391 Q344 390 342 368 Z", "#b9423c", fill("M346 384 H376 V400 H346 Z", "#f2938a"), 4.5) or line("M344 371 Q361 384 378 371", ink, 5.5) end
  if who.beard == "full" then
    out[6] = solid("M258 300 C262 348 284 372 318 370 Q361 352 404 370 C438 372 460 348 464 300 C474 394 428 446 361 452 C294 446 248 394 258 300 Z", colour(who.hair[2]), line("M300 400 Q316 428 340 436 M422 400 Q406 428 382 436", dark(colour(who.hair[2]), 0.5), 4.5)) .. solid("M338 386 Q361 394 384 386 Q380 406 361 407 Q342 406 338 386 Z", "#b9423c", nil, 4.5)
      .. solid("M361 362 C344 346 312 352 296 376 C316 388 346 386 361 374 C376 386 406 388 426 376 C410 352 378 346 361 362 Z", colour(who.hair[2]))
  end
  return table.concat(out)
end

local function glasses() return ('<g fill="#ffffff" fill-opacity="0.18" stroke="%s" stroke-width="6"><circle cx="308" cy="322" r="40"/><circle cx="414" cy="322" r="40"/></g>'):format(ink) .. line("M348 316 Q361 308 374 316 M268 314 L254 304 M454 314 L468 304", ink, 6) end

-- The body --------------------------------------------------------------------------------------------------------

local trunk = "M300 440 C268 446 242 462 236 496 C244 580 262 640 258 700 L464 700 C460 640 478 580 486 496 C480 462 454 446 422 440 Q361 470 300 440 Z"
local cuts = {
  dress = { skirt = "M262 660 C240 730 206 800 186 860 Q361 916 536 860 C516 800 482 730 460 660 Z", folds = "M300 700 Q276 790 258 872 M361 700 V890 M422 700 Q446 790 464 872" },
  shirt = {},
  coat = { skirt = "M258 660 C246 740 232 810 224 876 Q361 916 498 876 C490 810 476 740 464 660 Z", folds = "M361 640 V900 M286 740 Q274 820 268 880 M436 740 Q448 820 454 880" },
}

local function legs(who)
  local cloth, shoe, skirt = colour(who.legs or "#fbeedd"), colour(who.shoes or "brickShade"), who.wear[1] == "dress"
  local wide = skirt and 26 or 34
  local out = {}
  for _, x in ipairs { 312, 410 } do
    out[#out + 1] = solid(("M%g 690 L%g 1010 H%g L%g 690 Z"):format(x - wide - 12, x - wide, x + wide, x + wide + 12), cloth, fill(("M%g 690 H%g V1020 H%g Z"):format(x + 8, x + 80, x + 8), dark(cloth, 0.5), 0.18))
    out[#out + 1] = solid(("M%g 994 Q%g 966 %g 994 L%g 1040 Q%g 1068 %g 1068 H%g Q%g 1068 %g 1040 Z"):format(x - wide - 8, x, x + wide + 8, x + wide + 16, x + wide + 16, x + wide, x - wide, x - wide - 16, x - wide - 16), shoe, fill(("M%g 1052 h120 v30 h-120 Z"):format(x - 60), dark(shoe, 0.6), 0.6))
  end
  return table.concat(out)
end

-- What lies on the clothes.
local worn = {}
function worn.collar(c) return solid("M300 438 Q290 470 318 498 L361 470 L404 498 Q432 470 422 438 Q361 476 300 438 Z", c) end
function worn.buttons(c) return ('<g fill="%s" stroke="%s" stroke-width="4"><circle cx="361" cy="530" r="9"/><circle cx="361" cy="580" r="9"/><circle cx="361" cy="630" r="9"/></g>'):format(colour(c), ink) end
function worn.tie(c) return solid("M346 466 H376 L370 490 L386 612 L361 640 L336 612 L352 490 Z", c) end
function worn.bowtie(c) return solid("M361 474 L312 450 L316 502 Z M361 474 L410 450 L406 502 Z", c) .. ('<circle cx="361" cy="475" r="11" fill="%s" stroke="%s" stroke-width="5"/>'):format(colour(c), ink) end
function worn.waistcoat(c) return solid("M262 452 L300 440 L361 570 L422 440 L460 452 C476 560 462 640 470 716 L361 740 L252 716 C260 640 246 560 262 452 Z", c, line("M361 570 V740", ink, 5) .. '<g fill="#ffd778"><circle cx="376" cy="610" r="6"/><circle cx="376" cy="650" r="6"/><circle cx="376" cy="690" r="6"/></g>') end
function worn.lapels(c) return solid("M322 446 L361 560 L400 446 Q361 470 322 446 Z", c) .. solid("M300 440 L278 520 L312 528 L300 548 L361 640 L322 446 Z M422 440 L444 520 L410 528 L422 548 L361 640 L400 446 Z", "#5a5474") end
function worn.apron(c, who)
  local long = who.wear[1] == "dress" and 826 or 800
  return line("M306 520 Q300 470 318 440 M416 520 Q422 470 404 440", ink, 20) .. line("M306 520 Q300 470 318 440 M416 520 Q422 470 404 440", c, 10)
    .. solid(("M300 512 Q361 524 422 512 L430 640 C470 700 484 780 488 %g Q361 %g 234 %g C238 780 252 700 292 640 Z"):format(long, long + 40, long), c, line("M292 640 Q361 664 430 640", ink, 5) .. line("M312 710 H410 V760 Q361 776 312 760 Z", ink, 5) .. fill("M430 640 L500 640 V960 H452 Q466 760 430 640 Z", dark(colour(c), 0.5), 0.25))
end
function worn.sash(c) return solid("M254 640 Q361 676 468 640 L472 694 Q361 730 250 694 Z", c) .. solid("M330 700 L316 800 L346 796 L356 706 Z M366 706 L378 820 L408 806 L392 702 Z", c) end
function worn.scarf(c) return solid("M290 430 Q361 476 432 430 L442 474 Q361 524 280 474 Z", c) .. solid("M312 486 L298 604 L338 612 L352 500 Z", c, line("M300 588 L340 596", pale(colour(c), 0.6), 6)) end
function worn.stripes(c) return line("M230 540 Q361 566 492 540 M234 590 Q361 616 488 590 M240 640 Q361 666 482 640", c, 17) end
worn.hem = function(c) return fill("M170 820 Q361 880 550 820 V1000 H170 Z", c) end

-- Arms: one hangs or rests on the hip, the other may be raised with what it holds.
local function arm(who, side, pose)
  local function x(v) return 361 + side * v end
  local sleeve, skin = colour(who.sleeve or who.wear[2]), who.skin or "#ffe0c0"
  local paths = {
    down = { ("M%g 492 Q%g 580 %g 660 L%g 724"):format(x(102), x(134), x(136), x(130)), x(130), 752 },
    hip = { ("M%g 492 Q%g 560 %g 620 L%g 690"):format(x(102), x(160), x(176), x(122)), x(112), 702 },
    up = { ("M%g 496 Q%g 580 %g 610 Q%g 600 %g 520"):format(x(102), x(130), x(176), x(214), x(216)), x(216), 488 },
  }
  local p = paths[pose]
  local hand = ('<circle cx="%g" cy="%g" r="27" fill="%s" stroke="%s" stroke-width="6"/>'):format(p[2], p[3], skin, ink) .. line(("M%g %g q%g -16 %g -4"):format(p[2] - side * 8, p[3] + 12, side * 14, side * 20), ink, 4)
  return tube(p[1], sleeve, 50) .. line(p[1], dark(sleeve, 0.5), 9, 0.18), hand, p[2], p[3]
end

-- `held`: a drawing, 160 units square, that stands on the raised hand.
function portrait.draw(who, held)
  local h = who.hair
  local cut = hair[h[1]](colour(h[2]), colour(h[3] or "tomato"))
  local c = who.wear
  local shape = cuts[c[1]]
  local base = colour(c[2])
  local inside, over = {}, {}
  for i = 3, #c do
    local drawn = worn[c[i][1]](colour(c[i][2] or "white"), who)
    local list = (c[i][1] == "stripes" or c[i][1] == "hem") and inside or over
    list[#list + 1] = drawn
  end
  local shadow = fill("M440 430 H520 V1000 H448 Q480 620 440 430 Z", dark(base, 0.5), 0.25)
  local right, right_hand, hx, hy = arm(who, 1, held and "up" or "down")
  local left, left_hand = arm(who, -1, who.pose or "hip")
  local body = legs(who) .. (shape.skirt and solid(shape.skirt, base, table.concat(inside) .. shadow .. line(shape.folds, dark(base, 0.45), 4.5)) or "") .. left .. right
    .. ('<path d="M326 380 H396 V450 Q361 476 326 450 Z" fill="%s" stroke="%s" stroke-width="6"/>'):format(rosy(who.skin or "#ffe0c0", 0.28), ink)
    .. solid(trunk, base, table.concat(inside) .. shadow) .. table.concat(over)
  -- The head is large for the body, as everybody's here.
  local function grown(inside) return inside and '<g transform="translate(361 430) rotate(-3) scale(1.25) translate(-361 -426)">' .. inside .. "</g>" or "" end
  local head = grown(face(who) .. (who.glasses and glasses() or "") .. cut.front .. (who.hat and hat[who.hat[1]](colour(who.hat[2])) or ""))
  return grown(cut.behind) .. body .. left_hand .. head .. grown(cut.over)
    .. (held and ('<g transform="translate(%g %g) scale(1.15)"><g stroke="%s" stroke-width="6" stroke-linejoin="round" stroke-linecap="round">%s</g></g>'):format(hx - 92, hy - 186, ink, held) or "") .. right_hand
end

return portrait
