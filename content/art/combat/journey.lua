-- The table on which the adventure is planned: the map of the river, and the painted scroll that rolls past below it.
local scenery = dofile(content .. "/art/parts/scenery.lua")
local made = {}

local function drawing(width, height, inside, more)
  return ('<svg xmlns="http://www.w3.org/2000/svg" width="%g" height="%g" %s><g stroke="$ink" stroke-width="6" stroke-linejoin="round" stroke-linecap="round">%s</g></svg>'):format(width, height, more or "", inside)
end
local function plain(inside) return '<g stroke="none">' .. inside .. "</g>" end

-- Planks.
local function boards(width, height, from)
  local out = { plain(('<rect width="%d" height="%d" fill="#8f5a38"/>'):format(width, height)) }
  for i = 0, math.ceil(height / 130) do
    local y = i * 130 - from
    out[#out + 1] = plain(('<rect y="%d" width="%d" height="124" fill="%s"/><rect y="%d" width="%d" height="5" fill="#b57c50" opacity="0.8"/>'):format(y, width, i % 2 == 0 and "#9f683f" or "#98613b", y + 3, width))
      .. ('<g fill="none" stroke="#7f4e2f" stroke-width="3" opacity="0.5"><path d="M%d %d q120 -10 260 2 M%d %d q160 12 300 -2 M%d %d q90 -8 190 0"/></g>'):format((i * 370) % 800, y + 44, (i * 530 + 200) % 800, y + 86, (i * 210 + 500) % 900, y + 64)
  end
  return table.concat(out)
end

local places = dofile(content .. "/art/parts/river_map.lua")
-- Something small that stands at a chapter's place, or beside it.
local function mark(i, name, o, dx, dy, scale) return scenery.piece(name, o, places[i][1] + (dx or 0), places[i][2] + (dy or 0), scale or 0.42, 4, 0.08) end

local river = "M566 170 C600 216 500 222 400 216 C230 206 62 190 62 300 C62 410 200 398 400 400 C620 402 820 394 930 400 C1036 406 1036 562 930 572 C760 586 500 576 300 582 C180 586 90 586 24 592"
local map = plain '<filter id="soft" x="-10%" y="-10%" width="120%" height="130%"><feGaussianBlur stdDeviation="9"/></filter><rect x="26" y="34" width="1030" height="596" rx="14" fill="$shadow" opacity="0.5" filter="url(#soft)"/>'
  .. '<path d="M24 26 Q300 18 540 26 Q800 32 1056 22 Q1062 300 1054 612 Q800 622 540 612 Q280 606 26 616 Q18 320 24 26 Z" fill="#fbeccb"/>'
  .. plain '<clipPath id="sheet"><path d="M27 29 Q300 21 540 29 Q800 35 1053 25 Q1059 300 1051 609 Q800 619 540 609 Q280 603 29 613 Q21 320 27 29 Z"/></clipPath>'
  .. '<g clip-path="url(#sheet)">' .. plain '<path d="M0 470 C160 420 300 450 420 440 C600 420 800 450 1080 430 V640 H0 Z" fill="#d3dea0"/><path d="M640 380 C660 290 760 270 840 284 C960 250 1040 280 1080 300 V400 Z" fill="#d3dea0"/><path d="M330 380 C340 300 440 290 520 300 C600 280 660 320 680 380 Z" fill="#e2e0a4"/><path d="M84 384 C90 290 180 270 250 286 C310 290 330 340 330 384 Z" fill="#eef1ee"/><path d="M60 190 C80 150 180 130 240 140 C300 130 340 160 350 190 Z" fill="#f3dd8f"/>'
  .. '<g fill="$white" stroke="none"><ellipse cx="120" cy="170" rx="52" ry="20"/><ellipse cx="176" cy="184" rx="60" ry="18"/><ellipse cx="300" cy="182" rx="56" ry="18"/></g>'
  .. '<path d="M410 172 L486 62 L524 108 L566 40 L676 172 Z" fill="#b5c1cb" stroke-width="4"/><path d="M456 106 L486 62 L510 92 L496 88 L484 104 L472 92 Z M542 80 L566 40 L604 86 L586 80 L570 96 L556 78 Z" fill="$white" stroke-width="4"/><path d="M552 112 Q566 100 580 112 L584 176 H548 Z" fill="#bfe0e4" stroke-width="4"/>'
  .. ('<path d="%s" fill="none" stroke="#6b93a0" stroke-width="42"/><path d="%s" fill="none" stroke="#9fcbd0" stroke-width="33"/><path d="%s" fill="none" stroke="#ffffff" stroke-width="4" stroke-dasharray="34 60" opacity="0.8"/>'):format(river, river, river)
  .. plain '<path d="M282 20 h7 v600 h-7 Z M538 20 h7 v600 h-7 Z M796 20 h7 v600 h-7 Z" fill="$wood" opacity="0.18"/><path d="M289 20 h80 v600 h-80 Z M803 20 h80 v600 h-80 Z" fill="#ffffff" opacity="0.2"/></g>'
  .. mark(1, "stall", { goods = "fruit" })
  .. mark(2, "stalks", { high = 70, wide = 110 }, -30, 2, 0.6) .. mark(2, "boat", {}, 10, 48, 0.56)
  .. mark(3, "mill", { turn = 20 })
  .. mark(4, "house", { wide = 150, high = 80, windows = 2, door = 0, curtain = "$tomato", roof = "$night", lit = true }, 0, 0, 0.44)
  .. mark(5, "bush", { flowers = "$white" }, 18, 0, 0.7) .. mark(5, "bush", {}, -30, 4, 0.66)
  .. mark(6, "house", { wide = 140, high = 60, windows = 2, door = 0, roof = "$berry" }, 0, 0, 0.44)
  .. mark(7, "tent", {}, 0, 0, 0.34)
  .. mark(8, "pine", {}, -22, -2, 0.46) .. mark(8, "pine", {}, 12, 2, 0.5)
  .. mark(9, "house", { wide = 150, high = 84, windows = 2, door = 0, roof = "$brick", snowy = true, chimney = true })
  .. mark(10, "stalks", { high = 40, ear = "$glow", stalk = "#c69a45" }, 34, 4, 0.6) .. mark(10, "scarecrow", {}, -6, 0, 0.52)
  .. mark(12, "house", { wide = 190, high = 96, windows = 3, door = 0, curtain = "$tomato", lanterns = true, lit = true, chimney = true, roof = "$tomato" }, 0, 0, 0.46)
  .. '<path d="M44 46 Q540 38 1036 44 Q1042 320 1034 592 Q540 602 46 596 Q38 320 44 46 Z" fill="none" stroke="$wood" stroke-width="3" opacity="0.6"/>'
  .. '<g transform="translate(962 122)"><circle r="50" fill="#fff7e2" stroke-width="5"/><path d="M0 -40 L13 0 L0 40 L-13 0 Z" fill="$white" stroke-width="4"/><path d="M0 -40 L13 0 H-13 Z" fill="$tomato" stroke-width="4"/><path d="M-40 0 H-28 M40 0 H28" stroke-width="4"/></g>'
  .. '<g transform="translate(742 50) scale(0.66) rotate(6)"><part name="cat"/></g>'

made.journey_top = drawing(1080, 780, boards(1080, 780, 0) .. '<g transform="translate(0 122)">' .. map .. "</g>")
made.journey_table = drawing(1080, 650, boards(1080, 650, 0) .. plain '<path d="M0 0 H1080 V34 H0 Z" fill="$shadow" opacity="0.25"/>'
  -- a cup of tea, and provisions
  .. '<g transform="translate(106 520)">' .. plain '<ellipse cx="8" cy="12" rx="88" ry="68" fill="$shadow" opacity="0.25"/>' .. '<ellipse rx="84" ry="66" fill="$white"/><ellipse rx="62" ry="47" fill="$paperEdge" stroke-width="4"/><path d="M60 -12 Q104 -22 102 12 Q92 38 54 24" fill="none" stroke-width="20"/><path d="M60 -12 Q104 -22 102 12 Q92 38 54 24" fill="none" stroke="$white" stroke-width="9"/><ellipse cy="-6" rx="54" ry="42" fill="$white"/><ellipse cy="-6" rx="44" ry="33" fill="$chestnutLight" stroke-width="4"/>' .. plain '<path d="M-30 -14 Q-16 -32 10 -32 Q-14 -24 -22 -8 Z" fill="#ffffff" opacity="0.5"/>' .. '</g>'
  .. '<g transform="translate(966 536)">' .. plain '<ellipse cx="6" cy="30" rx="92" ry="30" fill="$shadow" opacity="0.25"/>'
  .. '<part name="chestnut" transform="translate(-92 -50) scale(0.62) rotate(-12)"/><part name="chestnut" transform="translate(-6 -34) scale(0.6) rotate(14)"/><part name="chestnut" transform="translate(-50 4) scale(0.62)"/></g>')

-- A chapter's lantern on the map: still dark, and lit.
local function lantern(glass, light, line)
  return drawing(84, 104, (light and plain '<radialGradient id="g"><stop offset="0.3" stop-color="#ffcf5a" stop-opacity="0.9"/><stop offset="1" stop-color="#ffcf5a" stop-opacity="0"/></radialGradient><circle cx="42" cy="54" r="42" fill="url(#g)"/>' or "")
    .. ('<path d="M42 8 V22" stroke-width="5"/><ellipse cx="42" cy="52" rx="27" ry="25" fill="%s" stroke-width="5"/><path d="M32 30 Q26 52 32 74 M52 30 Q58 52 52 74" fill="none" stroke-width="3" opacity="0.5"/><path d="M31 27 H53 M31 78 H53" stroke-width="7"/><path d="M42 80 V94" stroke="%s" stroke-width="5"/>'):format(glass, line))
end
made.station_0, made.station_1 = lantern("#e9dcc0", false, "$inkSoft"), lantern("$tomato", true, "$glow")
made.station_here = drawing(120, 150, plain '<ellipse cx="60" cy="140" rx="24" ry="7" fill="$shadow" opacity="0.3"/>' .. '<path d="M60 138 C44 110 10 98 10 56 C10 26 32 8 60 8 C88 8 110 26 110 56 C110 98 76 110 60 138 Z" fill="$tomato"/><circle cx="60" cy="56" r="38" fill="$paper" stroke-width="5"/>')

-- What a story writes on: the menu board of the bistro.
made.story_board = drawing(960, 700, '<path d="M14 14 H946 V686 H14 Z" fill="$wood"/><path d="M20 20 H940" stroke="$woodLight" stroke-width="8"/><path d="M48 48 H912 V652 H48 Z" fill="#3f5148"/>' .. plain '<g fill="#ffffff" opacity="0.05"><path d="M60 90 Q400 40 880 130 V210 Q400 130 60 200 Z M60 420 Q500 360 900 470 V560 Q420 470 60 540 Z"/></g>' .. '<path d="M700 650 h70 v12 h-70 Z" fill="$white" stroke-width="4"/>' .. '<g fill="none" stroke="#fffdf6" stroke-width="6" opacity="0.55"><path d="M760 560 H864 Q860 612 826 616 H798 Q764 612 760 560 Z M790 546 q-12 -14 0 -28 M812 546 q-12 -14 0 -28 M834 546 q-12 -14 0 -28 M100 108 H330 M100 590 H240"/></g>')

made.story_plate = drawing(200, 92, '<rect x="4" y="10" width="192" height="80" rx="28" fill="$shadow" opacity="0.25" stroke="none"/><rect x="4" y="4" width="192" height="78" rx="26" fill="$tomato"/><path d="M30 18 H170" stroke="$white" stroke-width="4" opacity="0.5"/>', 'data-border="44 36 44 40"')
made.story_next = drawing(80, 80, '<circle cx="40" cy="38" r="33" fill="$accent"/><path d="M26 31 L40 46 L54 31" fill="none" stroke="$white" stroke-width="10"/>')
-- Dusk over the lower part of a place, so that faces and paper stand out.
made.story_shade = drawing(40, 400, plain '<linearGradient id="s" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#3a1f10" stop-opacity="0"/><stop offset="1" stop-color="#3a2440" stop-opacity="0.34"/></linearGradient><rect width="40" height="400" fill="url(#s)"/>')

-- The scroll's rods, and the silk along its edges. Its picture bends towards the rods.
made.scroll_rod = drawing(96, 640, plain '<rect x="16" y="60" width="76" height="540" rx="20" fill="$shadow" opacity="0.35"/>'
  .. '<rect x="34" y="8" width="28" height="624" rx="12" fill="$woodShade"/><path d="M26 6 H70 V34 H26 Z M26 606 H70 V634 H26 Z" fill="$glow"/>'
  .. '<rect x="11" y="52" width="74" height="536" rx="16" fill="#e9d3a8"/>' .. plain '<path d="M14 66 q0 -11 12 -11 h10 v530 h-10 q-12 0 -12 -11 Z" fill="#ffffff" opacity="0.4"/><path d="M60 55 h10 q12 0 12 11 v508 q0 11 -12 11 h-10 Z" fill="$wood" opacity="0.35"/>'
  .. '<path d="M11 84 H85 M11 556 H85" stroke-width="5"/><path d="M13 70 H83 M13 570 H83" stroke="$tomato" stroke-width="18" stroke-linecap="butt"/>')
made.scroll_silk = drawing(120, 44, plain '<rect width="120" height="44" fill="$seaShade"/><g fill="$glow" opacity="0.85"><path d="M30 12 l10 10 -10 10 -10 -10 Z M90 12 l10 10 -10 10 -10 -10 Z"/><circle cx="0" cy="22" r="4"/><circle cx="60" cy="22" r="4"/><circle cx="120" cy="22" r="4"/></g>' .. '<path d="M0 3 H120 M0 41 H120" stroke-width="6" stroke-linecap="butt"/>')
made.scroll_bend = drawing(60, 60, plain '<linearGradient id="b"><stop offset="0" stop-color="#3a1f10" stop-opacity="0.55"/><stop offset="0.35" stop-color="#3a1f10" stop-opacity="0.16"/><stop offset="1" stop-color="#3a1f10" stop-opacity="0"/></linearGradient><rect width="60" height="60" fill="url(#b)"/>')

-- Not painted yet: seen until the game knows which place it is.
made.scroll_blank = drawing(1200, 540, plain '<rect width="1200" height="540" fill="#fbeccb"/><path d="M0 330 Q300 300 600 330 Q900 360 1200 330 V430 Q900 460 600 430 Q300 400 0 430 Z" fill="#f3dfb4"/>' .. '<g fill="none" stroke="$wood" opacity="0.35" stroke-width="5"><path d="M0 330 Q300 300 600 330 Q900 360 1200 330 M0 430 Q300 400 600 430 Q900 460 1200 430"/><path d="M60 210 Q180 130 300 200 Q420 120 560 210 M700 220 Q840 120 960 206 Q1060 150 1140 214" stroke-dasharray="20 16"/></g>'
  .. scenery.piece("sign", {}, 470, 322, 1, 4, 0.62) .. scenery.piece("bush", {}, 860, 340, 1, 4, 0.7) .. '<g opacity="0.5">' .. scenery.piece("cat", {}, 690, 340, 1.2, 4, 0) .. "</g>")

-- The dish that is served at the end of the way.
made.station_goal = drawing(120, 120, plain '<ellipse cx="60" cy="106" rx="46" ry="7" fill="$shadow" opacity="0.3"/>' .. '<path d="M14 84 Q16 30 60 30 Q104 30 106 84 Z" fill="$glow"/><path d="M32 70 Q36 46 56 42" fill="none" stroke="$white" stroke-width="7"/><circle cx="60" cy="22" r="9" fill="$tomato"/><path d="M6 84 H114 L104 100 H16 Z" fill="$white"/>')

-- A page out of a cookbook, with room for a dish.
made.page = drawing(220, 214, plain '<rect x="14" y="18" width="198" height="190" rx="8" fill="$shadow" opacity="0.35"/>' .. '<path d="M10 8 H176 L208 40 V200 H10 Z" fill="$white"/><path d="M176 8 V40 H208" fill="$paperShade" stroke-width="5"/><path d="M26 30 H120 M26 48 H90" stroke="$paperEdge" stroke-width="6"/>' .. '<path d="M92 -2 h36 v26 h-36 Z" fill="$glow" stroke-width="4" opacity="0.9"/>')

-- A bun arrives: it squashes, its smell bursts out, steam is left. Who runs into it flies off with joy.
local burst = "M0 -86 L18 -44 L62 -62 L46 -20 L90 0 L46 20 L62 62 L18 44 L0 86 L-18 44 L-62 62 L-46 20 L-90 0 L-46 -20 L-62 -62 L-18 -44 Z"
local heart = '<path d="M0 8 C-18 -4 -14 -18 -5 -16 Q0 -15 0 -9 Q0 -15 5 -16 C14 -18 18 -4 0 8 Z" fill="$berry" stroke-width="4"/>'
local bun = '<path d="M-46 20 C-58 -30 -20 -46 0 -48 C20 -46 58 -30 46 20 Q0 36 -46 20 Z" fill="$white"/><path d="M0 -46 Q-8 -28 -20 -24 M0 -46 V-22 M0 -46 Q8 -28 20 -24" fill="none" stroke-width="4"/>'
local function hit(inside) return drawing(200, 200, '<g transform="translate(100 100) scale(0.82)">' .. inside .. "</g>", 'data-pivot="0.5 0.2"') end
made.attack_icon_01 = hit('<g transform="scale(0.9)"><path d="' .. burst .. '" fill="$glow"/></g><g transform="rotate(-14) scale(0.9 1.1)">' .. bun .. "</g>")
made.attack_icon_02 = hit('<g transform="rotate(20) scale(1.25)"><path d="' .. burst .. '" fill="$glowLight" stroke-width="5"/></g><g transform="scale(1.25 0.78)">' .. bun .. '</g><g transform="translate(-72 -70) scale(1.5) rotate(-16)">' .. heart .. '</g><g transform="translate(76 -62) scale(1.2) rotate(18)">' .. heart .. "</g>")
made.attack_icon_03 = hit(plain '<g fill="$white" opacity="0.92"><circle cx="-50" cy="14" r="34"/><circle cx="0" cy="-8" r="46"/><circle cx="50" cy="16" r="32"/></g>' .. '<path d="M-22 -60 q-14 -18 0 -34 M18 -64 q-14 -18 0 -34" fill="none" stroke="$white" stroke-width="10"/><g transform="translate(-80 -50) scale(1.9) rotate(-16)">' .. heart .. '</g><g transform="translate(84 -66) scale(1.5) rotate(18)">' .. heart .. "</g>")

-- Round the cards of what happens on the way.
made.event_frame = drawing(160, 160, '<path fill-rule="evenodd" d="M5 29 Q5 5 29 5 H131 Q155 5 155 29 V131 Q155 155 131 155 H29 Q5 155 5 131 Z M15 15 V145 H145 V15 Z" fill="$white" stroke="none"/><rect x="14" y="14" width="132" height="132" rx="14" fill="none" stroke-width="5"/>', 'data-border="40"')

-- What the buttons show: on 160 units square.
local function icon(inside) return drawing(160, 160, inside) end
made.skill_book = icon '<path d="M80 44 Q50 24 16 34 V128 Q50 118 80 136 Q110 118 144 128 V34 Q110 24 80 44 Z" fill="$white"/><path d="M80 44 V136" stroke-width="5"/><path d="M32 56 Q50 52 64 60 M32 78 Q50 74 64 82 M32 100 Q50 96 64 104" fill="none" stroke="$inkSoft" stroke-width="6"/><path d="M94 92 Q94 112 112 112 Q130 112 130 92 Z" fill="$tomato" stroke-width="5"/><path d="M106 80 q-7 -8 0 -16 M118 80 q-7 -8 0 -16" fill="none" stroke="$tomato" stroke-width="5"/>'
made.event_letter = icon '<path d="M18 50 L80 14 L142 50 V134 H18 Z" fill="$woodLight"/><path d="M34 26 H126 V100 H34 Z" fill="$white"/><path d="M72 40 Q80 30 90 38 Q98 48 84 58 Q80 62 80 70 M80 84 v1" fill="none" stroke="$tomato" stroke-width="10"/><path d="M18 52 L80 98 L142 52 V134 H18 Z" fill="$paperShade"/><path d="M18 134 L66 90 M142 134 L94 90" stroke-width="5"/>'
made.auto_shoes = icon '<path d="M52 40 H92 L96 84 Q138 88 144 116 H48 Z" fill="$tomato"/><path d="M42 116 H146 V134 H42 Z" fill="$white"/><path d="M96 84 L84 96 M108 86 L98 98" stroke="$white" stroke-width="7"/><path d="M12 64 H38 M6 88 H36 M14 112 H32" stroke="$inkSoft" stroke-width="8"/>'

-- The notebook of a walk: a sheet of paper with a window, 400 by 390, through which one looks out.
made.walk_book = drawing(1040, 1460, plain '<filter id="soft" x="-10%" y="-10%" width="120%" height="120%"><feGaussianBlur stdDeviation="8"/></filter><path fill-rule="evenodd" d="M24 34 H1016 V1448 H24 Z M538 277 H938 V667 H538 Z" fill="$shadow" opacity="0.4" filter="url(#soft)"/>'
  .. '<path fill-rule="evenodd" d="M56 20 H984 Q1016 20 1016 52 V1402 Q1016 1434 984 1434 H56 Q24 1434 24 1402 V52 Q24 20 56 20 Z M538 277 V667 H938 V277 Z" fill="$paper"/>'
  .. '<path fill-rule="evenodd" d="M514 253 H962 V728 H514 Z M538 277 V667 H938 V277 Z" fill="$white" stroke-width="5"/>'
  .. plain '<path d="M538 277 H938 V293 H554 V667 H538 Z" fill="$shadow" opacity="0.2"/><g transform="rotate(-4 738 250)"><path d="M668 232 H808 V272 H668 Z" fill="$glow" opacity="0.85"/></g>'
  -- lines to write on, and a basket that waits to be filled
  .. '<path d="M86 838 H954 M86 915 H954 M86 992 H954 M86 1069 H954 M86 1146 H954 M86 1223 H954" stroke="$paperEdge" stroke-width="3" opacity="0.6"/>'
  .. scenery.piece("basket", {}, 846, 1214, 1.7, 5, 0.25) .. scenery.piece("stalks", { high = 44 }, 170, 1400, 1, 4, 0.5) .. scenery.piece("flowers", {}, 250, 1404, 0.7, 4, 0.4)
  .. '<g fill="$woodShade" stroke-width="4"><circle cx="50" cy="190" r="9"/><circle cx="50" cy="370" r="9"/><circle cx="50" cy="1080" r="9"/><circle cx="50" cy="1260" r="9"/></g>')
made.walk_rays = drawing(320, 320, plain((function()
  local out = { '<circle cx="160" cy="160" r="104" fill="$glowLight"/>' }
  for i = 0, 11 do out[#out + 1] = ('<path d="M160 160 L146 6 H174 Z" transform="rotate(%d 160 160)" fill="$glow" opacity="0.75"/>'):format(i * 30) end
  return table.concat(out) .. '<circle cx="160" cy="160" r="92" fill="$glowLight"/>'
end)()))
made.walk_basket = drawing(170, 130, scenery.piece("basket", {}, 82, 124, 1.35, 5)) -- what was found goes in here
made.walk_stamp = drawing(420, 150, '<g transform="rotate(-5 210 75)"><rect x="16" y="22" width="388" height="106" rx="18" fill="$white" stroke="$tomatoShade" stroke-width="9"/><rect x="30" y="36" width="360" height="78" rx="9" fill="none" stroke="$tomatoShade" stroke-width="4"/></g>')
return made
