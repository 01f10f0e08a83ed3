-- Draws the little hearth spirits from the front, 560 by 640 units, standing at 592. Each of the six races has an outline
-- and a temper of its own. At age 1 they sit in the warm pot in which they woke; at age 2 they stand, and help.
local brush = dofile(content .. "/art/parts/brush.lua")
local ink, colour, dark, pale = brush.ink, brush.colour, brush.dark, brush.pale
local fill, line, solid, spot, disc, tube, at = brush.fill, brush.line, brush.flat, brush.spot, brush.disc, brush.tube, brush.at
local spirit = { brush = brush }

-- Faces -----------------------------------------------------------------------------------------------------------

local left, right = 226, 334

local function ball(x, y, look)
  return ('<ellipse cx="%g" cy="%g" rx="17" ry="24" fill="#43261c"/><ellipse cx="%g" cy="%g" rx="11" ry="9" fill="#b4683a" opacity="0.75"/>'):format(x, y, x, y + 11) .. spot(x - 5 + (look or 0), y - 9, 7.5, "#ffffff") .. spot(x + 6 + (look or 0), y + 7, 3.5, "#ffffff", 0.9)
end
local function both(draw) return draw(left, -1) .. draw(right, 1) end
-- Eyes with their brows.
local eyes = {
  open = function() return both(function(x, s) return ball(x, 286) .. line(("M%g 244 q%g -8 %g -2"):format(x - 12, 12, 26), ink, 6) end) end,
  glare = function() return both(function(x, s) return ball(x, 288) .. fill(("M%g 258 h52 v%g l-52 %g Z"):format(x - 26, s > 0 and 4 or 14, s > 0 and 12 or -10), "skin") .. line(("M%g %g L%g %g"):format(x - s * 26, 274, x + s * 24, 256), ink, 9) end) end,
  asleep = function() return both(function(x) return line(("M%g 284 q22 20 44 0"):format(x - 22), ink, 8) end) end,
  half = function() return both(function(x) return ball(x, 290) .. fill(("M%g 258 h48 v26 h-48 Z"):format(x - 24), "skin") .. line(("M%g 285 Q%g 277 %g 285"):format(x - 24, x, x + 24), ink, 8) end) end,
  wide = function() return both(function(x, s) return spot(x, 284, 30, "#fffdf8") .. line(("M%g 284 a30 30 0 1 1 60 0 a30 30 0 1 1 -60 0 Z"):format(x - 30), ink, 6) .. ball(x, 287) .. line(("M%g %g L%g %g"):format(x - s * 20, 228, x + s * 18, 240), ink, 7) end) end,
  merry = function() return both(function(x) return line(("M%g 294 q22 -30 44 0"):format(x - 22), ink, 9) end) end,
  wink = function() return ball(left, 286) .. line(("M%g 244 q12 -10 26 -2"):format(left - 12), ink, 6) .. line(("M%g 290 q22 -22 44 0 M%g 246 q12 -10 26 0"):format(right - 22, right - 12), ink, 8) end,
  aside = function() return both(function(x) return spot(x, 286, 26, "#fffdf8") .. line(("M%g 286 a26 26 0 1 1 52 0 a26 26 0 1 1 -52 0 Z"):format(x - 26), ink, 6) .. ('<ellipse cx="%g" cy="282" rx="12" ry="16" fill="#43261c"/>'):format(x + 11) .. spot(x + 7, 275, 5, "#ffffff") .. line(("M%g 242 q14 -12 30 -4"):format(x - 12), ink, 6) end) end,
}
local mouths = {
  smile = line("M262 322 Q280 338 298 322", ink, 7),
  pout = line("M264 334 Q280 318 296 334", ink, 8),
  snore = solid("M268 322 q14 -10 26 0 q4 18 -12 20 q-16 0 -14 -20 Z", "#b9423c", nil, 6),
  calm = line("M266 326 H294", ink, 7),
  oh = solid("M262 336 Q264 316 280 318 Q298 316 298 336 Q290 326 280 332 Q270 326 262 336 Z", "#b9423c", nil, 6),
  grin = solid("M240 312 Q280 326 320 312 Q318 360 280 360 Q242 360 240 312 Z", "#b9423c", fill("M256 344 Q280 330 304 344 V370 H256 Z", "#f2938a") .. fill("M262 312 h20 v14 h-20 Z", "white"), 7),
  whistle = solid("M276 320 a12 13 0 1 1 1 0 Z", "#b9423c", nil, 6),
}
local skull = "M138 272 C136 176 200 128 280 128 C360 128 424 176 422 272 C422 350 362 392 280 392 C198 392 138 350 138 272 Z"
local function face(look, mouth, blush)
  return solid(skull, "skin", fill("M100 100 H460 V196 Q280 260 100 196 Z", "#e89a70", 0.35) .. fill("M380 150 Q440 300 320 392 L440 400 V150 Z", "#e89a70", 0.25))
    .. ('<g fill="#f2755f" opacity="%g"><ellipse cx="180" cy="328" rx="27" ry="17"/><ellipse cx="380" cy="328" rx="27" ry="17"/></g>'):format(blush or 0.5) .. eyes[look]() .. mouths[mouth]
end
local function fringe(h, more)
  return solid("M132 300 C116 164 196 112 280 112 C364 112 444 164 428 300 C408 280 402 250 398 222 C366 234 336 224 316 200 C288 232 228 240 176 218 C162 240 154 278 132 300 Z", h,
    line("M176 176 Q214 136 272 134", pale(colour(h), 0.45), 15, 0.85) .. line("M316 200 Q312 172 296 156 M398 222 Q392 196 380 182", dark(colour(h), 0.4), 6) .. (more or ""))
end

-- Four small petals round a bright middle.
local function bloom(x, y, scale, c)
  return at(x, y, solid("M0 -6 C-16 -34 16 -34 0 -6 M6 0 C34 -16 34 16 6 0 M0 6 C16 34 -16 34 0 6 M-6 0 C-34 16 -34 -16 -6 0", c or "glow", nil, 7) .. fill("M0 -6 C-16 -34 16 -34 0 -6 M6 0 C34 -16 34 16 6 0 M0 6 C16 34 -16 34 0 6 M-6 0 C-34 16 -34 -16 -6 0", c or "glow") .. spot(0, 0, 8, "rank5"), scale, 20)
end
local function leaf(x, y, turn, scale, c) return at(x, y, solid("M0 0 C-30 -18 -34 -62 0 -96 C34 -62 30 -18 0 0 Z", c or "leaf", fill("M0 4 V-100 H50 V4 Z", "leafShade", 0.5) .. line("M0 0 V-64", "leafShade", 5), 7), scale, turn) end

-- Bodies ----------------------------------------------------------------------------------------------------------

local trunk = "M226 372 C198 410 186 474 190 528 Q280 560 370 528 C374 474 362 410 334 372 Z"
local function feet(c, shoe, spread)
  spread = spread or 0
  local function one(x, s) return tube(("M%g 520 V556"):format(x), c, 36) .. solid(("M%g 592 C%g 592 %g 552 %g 552 C%g 552 %g 592 %g 592 Z"):format(x - 36 + s * 6, x - 46 + s * 6, x - 30 + s * 4, x + s * 4, x + 30 + s * 4, x + 46 + s * 6, x + 36 + s * 6), shoe, fill(("M%g 580 h110 v20 h-110 Z"):format(x - 55), "shadow", 0.2)) end
  return one(244 - spread, -1) .. one(316 + spread, 1)
end
local function body(c, inside) return solid(trunk, c, fill("M318 360 Q356 450 336 560 H400 V360 Z", dark(colour(c), 0.5), 0.3) .. (inside or "")) end
local function arm(d, sleeve, x, y) return tube(d, sleeve, 38) .. disc(x, y, 21, "skin", nil, 7) end

-- The races -------------------------------------------------------------------------------------------------------

local races = {}

-- 栗壳: a chestnut in its burr, with a bear's ears. Keeps everybody off, and would love to be hugged.
races[1] = { pot = "chestnutLight", band = "leaf", looks = { "glare", "glare", fed = "merry" }, mouths = { "pout", "pout", fed = "smile" }, blush = 0.85,
  behind = function()
    local burr, n = {}, 34
    for i = 0, n * 2 do
      local turn = math.rad(-232 + 284 * i / (n * 2))
      local far = i % 2 == 0 and 176 or 216
      burr[#burr + 1] = ("%s%.0f %.0f"):format(i == 0 and "M" or "L", 280 + far * math.cos(turn), 254 + far * 0.97 * math.sin(turn))
    end
    return solid(table.concat(burr, " ") .. " Z", "#93ad5c", fill("M300 20 H520 V460 H360 Q460 220 300 20 Z", "leafShade", 0.5)) end,
  front = function()
    local function ear(x) return disc(x, 112, 42, "chestnut", spot(x, 116, 23, "#f0b88a")) end
    local hood = "M280 64 C300 92 330 94 362 110 C426 140 456 204 446 286 C438 352 390 396 330 404 C384 374 404 326 400 282 C396 214 344 190 280 190 C216 190 164 214 160 282 C156 326 176 374 230 404 C170 396 122 352 114 286 C104 204 134 140 198 110 C230 94 260 92 280 64 Z"
    return ear(178) .. ear(382) .. solid(hood, "chestnut", fill("M300 50 Q470 180 400 420 H480 V50 Z", "chestnutShade", 0.55) .. line("M150 236 Q160 160 222 132", "#f0b88a", 15, 0.9) .. line("M280 100 V176 M230 122 Q216 150 214 180 M330 122 Q344 150 346 180", "chestnutShade", 6, 0.7)) end,
  stand = function()
    return feet("chestnutShade", "chestnutShade") .. body("chestnut", fill("M236 430 Q280 404 324 430 Q340 500 280 520 Q220 500 236 430 Z", "#f3cf9f"))
      .. tube("M212 418 Q196 470 262 466 L318 452", "chestnut", 38) .. tube("M348 418 Q366 474 300 476 L244 462", "chestnut", 38) .. disc(240, 458, 19, "skin", nil, 7) .. disc(320, 450, 19, "skin", nil, 7)
  end }

-- 面团: asleep, and rising. The hat rises, too.
races[2] = { pot = "#f3e3c4", band = "sea", looks = { "asleep", "asleep", fed = "open" }, mouths = { "snore", "snore", fed = "smile" }, blush = 0.7,
  behind = function() return "" end,
  front = function(fed)
    return solid("M128 300 C118 230 128 190 150 176 L410 176 C432 190 442 230 432 300 C418 284 412 256 404 232 C360 222 200 222 156 232 C148 256 142 284 128 300 Z", "#e7b76c", line("M156 232 Q150 210 156 190 M404 232 Q410 210 404 190", "wood", 6))
      .. solid("M166 160 C70 146 78 26 172 34 C184 -32 300 -52 344 2 C428 -30 504 66 428 128 C420 144 408 154 396 162 Z", "white", fill("M300 -60 Q440 40 360 180 H520 V-60 Z", "plasterShade", 0.55) .. line("M224 150 Q206 104 214 78 M300 150 V86 M366 150 Q384 112 380 84", "plasterShade", 9) .. line("M118 92 Q122 58 160 54", "#ffffff", 14))
      .. solid("M148 152 Q280 118 412 152 L420 214 Q280 180 140 214 Z", "white", fill("M330 100 H440 V230 H330 Z", "plasterShade", 0.5))
      .. (fed and "" or '<circle cx="322" cy="352" r="25" fill="#dff1f4" fill-opacity="0.75" stroke="#7fb0b8" stroke-width="5"/>' .. line("M310 346 q4 -10 12 -11", "#ffffff", 6))
  end,
  stand = function()
    return feet("#f6ead2", "#d9b98a") .. solid("M222 372 C166 400 146 480 168 528 C190 560 370 560 392 528 C414 480 394 400 338 372 Z", "white", fill("M330 360 Q390 470 340 560 H420 V360 Z", "plasterShade", 0.6) .. line("M280 392 V548", "plasterShade", 6))
      .. '<g fill="$sea" stroke="$ink" stroke-width="5"><circle cx="256" cy="424" r="9"/><circle cx="304" cy="424" r="9"/><circle cx="252" cy="512" r="9"/><circle cx="308" cy="512" r="9"/></g>'
      .. at(284, 472, tube("M-122 0 H122", "woodLight", 16) .. solid("M-84 -26 H84 Q96 0 84 26 H-84 Q-96 0 -84 -26 Z", "woodLight", fill("M-100 6 H100 V30 H-100 Z", "wood", 0.6)), 1, -20)
      .. arm("M206 414 Q168 458 222 492", "white", 230, 490) .. arm("M354 414 Q396 438 346 456", "white", 338, 454)
  end }

-- 茶芽: answers tomorrow. The tea will still be warm.
races[3] = { pot = "#a9c7a0", band = "white", looks = { "half", "half", fed = "merry" }, mouths = { "calm", "smile", fed = "smile" }, blush = 0.4,
  behind = function()
    local function bun(x) return disc(x, 128, 58, "leaf", fill(("M%g 60 h90 v150 h-70 Q%g 130 %g 60 Z"):format(x, x + 30, x), "leafShade", 0.5) .. line(("M%g 130 q8 -38 40 -28 q26 12 8 36 q-14 14 -26 0"):format(x - 24), "leafShade", 7)) end
    return bun(158) .. bun(402)
  end,
  front = function() return leaf(276, 118, -34, 0.95) .. leaf(284, 118, 34, 0.95) .. leaf(280, 120, 0, 0.72, "#b7d184") .. fringe("leaf")
      .. solid("M146 186 q-26 -8 -34 8 q4 20 34 12 Z M414 186 q26 -8 34 8 q-4 20 -34 12 Z", "tomato", nil, 6) end,
  stand = function()
    return feet("#e9dcc0", "leafShade") .. solid("M226 372 C190 420 168 500 160 552 Q280 590 400 552 C392 500 370 420 334 372 Z", "#a9c58c", fill("M330 360 Q390 470 350 600 H420 V360 Z", "leafShade", 0.4) .. fill("M140 530 Q280 570 420 530 V600 H140 Z", "#f3ecd2") .. line("M160 532 Q280 570 400 532", "leafShade", 6))
      .. solid("M232 372 L286 446 L344 372 L366 392 L288 482 L208 392 Z", "#f3ecd2") .. fill("M190 470 Q280 496 370 470 L374 500 Q280 526 186 500 Z", "leafShade")
      .. solid("M206 396 C160 424 152 470 196 500 L258 474 L240 412 Z", "#a9c58c") .. solid("M354 396 C400 424 408 470 364 500 L302 474 L320 412 Z", "#a9c58c")
      .. line("M268 396 q-10 -12 0 -22 M294 396 q-10 -12 0 -22", "#ffffff", 7, 0.9) .. solid("M236 414 H326 Q326 474 281 476 Q236 474 236 414 Z", "white", fill("M240 414 H322 V426 H240 Z", "#c99a4e") .. line("M250 446 Q280 458 312 446", "sea", 7))
      .. disc(232, 462, 19, "skin", nil, 7) .. disc(330, 462, 19, "skin", nil, 7)
  end }

-- 灯花: afraid of the dark, and therefore glows.
races[4] = { pot = "#d9705a", band = "glow", looks = { "wide", "wide", fed = "merry" }, mouths = { "oh", "oh", fed = "smile" }, blush = 0.55, glows = true,
  behind = function() return solid("M128 250 C98 320 108 384 132 404 C160 402 186 392 200 376 H360 C374 392 400 402 428 404 C452 384 462 320 432 250 Z", "#e2873a", fill("M340 240 H480 V430 H340 Z", "brickShade", 0.35)) end,
  front = function()
    return fringe("#f2a545")
      .. solid("M172 138 L150 34 L216 84 L280 6 L344 84 L410 34 L388 138 Q280 104 172 138 Z", "glow", fill("M300 0 L430 20 L400 160 H300 Z", "rank5", 0.75) .. line("M176 76 L190 118", "#ffffff", 8, 0.9), 8)
      .. solid("M280 52 c-20 24 -18 46 0 48 c18 -2 20 -24 0 -48 Z", "tomato", nil, 6) .. disc(150, 32, 11, "tomato", nil, 6) .. disc(410, 32, 11, "tomato", nil, 6)
  end,
  stand = function()
    return feet("#f6dcae", "tomatoShade") .. solid("M226 372 C186 420 164 500 152 556 Q280 592 408 556 C396 500 374 420 334 372 Z", "tomato", fill("M330 360 Q390 470 350 600 H430 V360 Z", "tomatoShade", 0.7) .. line("M146 548 Q280 590 414 548", "glow", 22))
      .. solid("M280 392 L252 560 H308 Z", "#fbe3b0", nil, 6) .. solid("M220 372 Q280 404 340 372 Q362 392 346 416 Q280 440 214 416 Q198 392 220 372 Z", "white", spot(238, 400, 5, "ink") .. spot(280, 412, 5, "ink") .. spot(322, 400, 5, "ink"))
      .. spot(280, 498, 92, "glow", 0.4) .. line("M280 424 V444", ink, 7) .. solid("M246 452 H314 Q330 486 314 520 H246 Q230 486 246 452 Z", "glowLight", spot(280, 492, 20, "rank5") .. line("M264 446 Q254 486 264 526 M296 446 Q306 486 296 526", "rank5", 5)) .. solid("M252 440 H308 V456 H252 Z M252 516 H308 V532 H252 Z", "chestnut", nil, 6)
      .. arm("M206 402 Q166 452 226 480", "tomato", 238, 482) .. arm("M354 402 Q394 452 334 480", "tomato", 322, 482)
  end }

-- 虾跳: never still. Nobody has seen both its feet on the ground.
races[5] = { pot = "#86b3bf", band = "tomato", looks = { "merry", "open", fed = "merry" }, mouths = { "grin", "grin", fed = "grin" }, blush = 0.55, jumps = 46,
  behind = function() return line("M190 96 C150 20 90 10 52 40 M370 96 C410 20 470 10 508 40", ink, 15) .. line("M190 96 C150 20 90 10 52 40 M370 96 C410 20 470 10 508 40", "#f08a5c", 5)
      .. solid("M140 250 C120 310 130 352 150 372 C170 376 190 372 200 360 H360 C370 372 390 376 410 372 C430 352 440 310 420 250 Z", "#6a3f2e") end,
  front = function()
    return solid("M142 292 C132 250 140 220 150 200 H410 C420 220 428 250 418 292 C404 276 400 250 394 232 C380 250 360 248 350 226 C330 250 300 250 286 226 C262 252 232 250 216 228 C200 250 180 248 168 232 C162 252 154 278 142 292 Z", "#6a3f2e")
      .. solid("M150 176 C150 60 220 40 280 40 C340 40 410 60 410 176 Z", "#f0805a", fill("M300 20 Q420 60 380 190 H440 V20 Z", "tomatoShade", 0.55) .. line("M280 44 V170 M212 62 Q190 110 190 168 M348 62 Q370 110 370 168", "tomatoShade", 7) .. line("M170 136 Q178 88 214 70", "#ffd0b0", 12))
      .. solid("M84 214 C110 150 190 146 280 146 C370 146 450 150 476 214 C478 238 446 232 420 218 C340 194 220 194 140 218 C114 232 82 238 84 214 Z", "#f0805a", fill("M60 206 Q280 160 500 206 V250 H60 Z", "tomatoShade", 0.45)) .. spot(238, 104, 9, "ink") .. spot(322, 104, 9, "ink")
  end,
  stand = function()
    return solid("M330 486 C400 500 452 470 470 420 C500 430 516 452 512 474 C532 478 538 500 528 518 C470 552 390 556 330 526 Z", "#f0805a", line("M380 500 Q388 520 384 540 M424 488 Q436 512 436 534 M470 430 Q484 480 512 500", "tomatoShade", 7))
      .. tube("M250 510 Q222 540 196 536", "#f3ead8", 34) .. solid("M206 568 C168 574 150 548 156 520 C176 510 204 514 214 530 Z", "glow") .. tube("M312 510 Q332 546 312 570", "#f3ead8", 34) .. solid("M280 596 C282 566 316 558 344 576 C358 588 350 604 330 604 H292 Z", "glow")
      .. body("sea", line("M188 500 Q280 530 372 500", "seaShade", 8) .. line("M280 380 V550", "seaShade", 7)) .. '<g fill="$glow" stroke="$ink" stroke-width="5"><circle cx="258" cy="424" r="9"/><circle cx="258" cy="466" r="9"/><circle cx="302" cy="424" r="9"/><circle cx="302" cy="466" r="9"/></g>'
      .. solid("M222 372 Q280 410 338 372 Q352 392 334 404 Q280 430 226 404 Q208 392 222 372 Z", "white", nil, 7)
      .. arm("M212 414 Q136 420 112 356", "sea", 108, 338) .. arm("M348 414 Q424 420 448 356", "sea", 452, 338)
  end }

-- 桂朵: smells sweet when fibbing. It smells very sweet just now.
races[6] = { pot = "#f0cf7a", band = "leaf", looks = { "aside", "aside", fed = "merry" }, mouths = { "whistle", "whistle", fed = "grin" }, blush = 0.7,
  behind = function()
    local function tail(s) local function x(v) return 280 + s * v end
      return solid(("M%g 196 C%g 176 %g 250 %g 326 C%g 390 %g 420 %g 424 C%g 380 %g 340 %g 290 Z"):format(x(120), x(206), x(226), x(214), x(206), x(176), x(150), x(164), x(150), x(118)), "#a8683a", line(("M%g 226 C%g 270 %g 340 %g 390"):format(x(146), x(184), x(188), x(176)), "chestnutShade", 6, 0.6)) end
    return tail(-1) .. tail(1)
  end,
  front = function()
    return fringe("#a8683a") .. leaf(174, 150, -64, 0.62) .. leaf(214, 112, 4, 0.62) .. bloom(196, 142, 1.25) .. bloom(152, 182, 0.86, "#ffc95c") .. bloom(244, 116, 0.86, "#ffc95c") .. bloom(406, 200, 0.86)
  end,
  stand = function()
    return feet("#fff0dc", "#e59a3c") .. arm("M212 410 Q168 450 194 496", "#ffe6a0", 204, 506) .. arm("M348 410 Q392 450 366 496", "#ffe6a0", 356, 506)
      .. body("#ffe6a0", line("M280 392 V470", "rank5", 5)) .. solid("M206 462 C160 480 126 510 118 540 Q144 556 160 538 Q182 562 206 544 Q228 568 254 548 Q280 570 306 548 Q332 568 354 544 Q378 562 400 538 Q416 556 442 540 C434 510 400 480 354 462 Q280 486 206 462 Z", "glow", line("M224 478 L190 540 M262 484 L252 546 M298 484 L308 546 M336 478 L370 540", "rank5", 6) .. fill("M340 450 H450 V570 H380 Z", "rank5", 0.4))
      .. bloom(280, 474, 0.72, "#fff0b8") .. solid("M228 372 Q280 400 332 372 Q340 394 322 404 Q280 418 238 404 Q220 394 228 372 Z", "white", nil, 7)
      .. bloom(84, 300, 0.5) .. bloom(482, 392, 0.6) .. bloom(66, 442, 0.62, "#ffc95c") .. bloom(498, 250, 0.46, "#ffc95c")
  end }

-- Glazed, with two ears, and a quilt in it.
local function quilt(y, size, c, from, to)
  local edge, cloth, folds = {}, {}, {}
  for i = from, to do
    local px, py = 280 + i * 58, y - math.abs(i) ^ 1.5 * 4.4
    edge[#edge + 1], cloth[#cloth + 1] = spot(px, py, size + 4, "ink"), spot(px, py, size - 3, c)
    folds[#folds + 1] = ("M%g %g q14 -12 26 -4"):format(px - 14, py - 8)
  end
  return table.concat(edge) .. table.concat(cloth) .. line(table.concat(folds, " "), "paperEdge", 6)
end
local function pot_back(look) return solid("M92 436 C92 404 176 388 280 388 C384 388 468 404 468 436 C468 470 384 488 280 488 C176 488 92 470 92 436 Z", "#6b3a24") .. quilt(424, 34, "paperShade", -2, 2) end
local function pot_front(look)
  local c = colour(look.pot)
  local function ear(s) return tube(("M%g 478 q%g -22 %g 12 q%g 30 %g 28"):format(280 + s * 186, s * 46, s * 44, -s * 4, -s * 50), dark(c, 0.2), 14) end
  return quilt(462, 36, "paper", -3, 3) .. ear(-1) .. ear(1) .. solid("M90 438 C90 474 176 496 280 496 C384 496 470 474 470 438 L474 452 C478 550 408 600 280 600 C152 600 82 550 86 452 Z", c,
      fill("M330 430 Q440 500 330 610 H490 V430 Z", dark(c, 0.5), 0.35) .. line("M60 506 Q280 570 500 506", look.band, 22) .. line("M118 492 Q116 540 156 566", "#ffffff", 13, 0.7))
end

-- `mood`: an age, or "fed" for the moment after a bite, when all of them forget themselves.
local function head(look, mood) return look.behind() .. face(look.looks[mood], look.mouths[mood], mood == "fed" and 0.85 or look.blush) .. look.front(mood == "fed") end
local glows = 0
local function glow(y) glows = glows + 1 return ('<radialGradient id="w%d"><stop offset="0.3" stop-color="$glow" stop-opacity="0.75"/><stop offset="1" stop-color="$glow" stop-opacity="0"/></radialGradient><circle cx="280" cy="%d" r="290" fill="url(#w%d)"/>'):format(glows, y, glows) end

spirit.count = #races

-- The pot as a cradle.
local stand = '<ellipse cx="280" cy="596" rx="190" ry="16" fill="$shadow" opacity="0.35"/>' .. line("M190 490 L170 574 M370 490 L390 574", ink, 34) .. line("M190 490 L170 574 M370 490 L390 574", "wood", 18)
  .. line("M96 544 Q280 622 464 544", ink, 34) .. line("M96 544 Q280 622 464 544", "woodLight", 18)

-- `on_stand`: as it sits in the hearth.
function spirit.draw(race, age, on_stand, fed)
  local look = races[race]
  local light = look.glows and glow(300) or ""
  if age == 1 then
    return light .. (on_stand and stand or '<ellipse cx="280" cy="598" rx="180" ry="20" fill="$shadow" opacity="0.25"/>') .. '<g transform="translate(0 ' .. (on_stand and -78 or 0) .. ')">' .. pot_back(look) .. '<g transform="translate(280 440) scale(0.94) translate(-280 -396)">' .. head(look, fed and "fed" or 1) .. "</g>" .. pot_front(look)
      .. disc(178, 482, 23, "skin", nil, 7) .. disc(382, 482, 23, "skin", nil, 7) .. "</g>"
  end
  local up = look.jumps or 0
  return light .. ('<ellipse cx="280" cy="596" rx="%d" ry="20" fill="$shadow" opacity="0.25"/>'):format(150 - up) .. ('<g transform="translate(0 %d)">'):format(-up) .. look.stand() .. head(look, fed and "fed" or 2) .. "</g>"
end
-- For others who are drawn in the same way.
spirit.face = face

return spirit
