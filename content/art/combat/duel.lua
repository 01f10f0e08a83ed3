-- What surrounds a duel: the table with the scores, banners, the word at its beginning, and how it ended.
local food = dofile(content .. "/art/icon/food.lua")
local made = {}

local function drawing(width, height, inside, more)
  return ('<svg xmlns="http://www.w3.org/2000/svg" width="%g" height="%g" %s><g stroke="$ink" stroke-width="7" stroke-linejoin="round" stroke-linecap="round">%s</g></svg>'):format(width, height, more or "", inside)
end
local function plain(inside) return '<g stroke="none">' .. inside .. "</g>" end
local at = dofile(content .. "/art/parts/shapes.lua").at
local function dish(name, x, y, scale, turn) return at(x, y, at(-80, -80, '<g stroke-width="5">' .. food[name] .. "</g>"), scale, turn) end
local function word(text, x, y, size, colour, spacing)
  local shape = ('x="%g" y="%g" font-family="Noto Sans CJK SC" font-weight="900" font-size="%g" letter-spacing="%g" text-anchor="middle" stroke-linejoin="round"'):format(x, y, size, spacing or 0)
  return ('<text %s fill="none" stroke="$ink" stroke-width="%g">%s</text><text %s fill="none" stroke="$white" stroke-width="%g">%s</text><text %s fill="%s" stroke="none">%s</text>')
    :format(shape, size * 0.25, text, shape, size * 0.14, text, shape, colour, text)
end

-- The table in front: the scores lie on it, and what there is to eat.
local boards = {}
for i = 1, 5 do boards[i] = ("M%g 76 V640"):format(i * 180) end
made.battle_table = drawing(1080, 640, plain '<path d="M0 0 H1080 V30 H0 Z" fill="$shadow" opacity="0.18"/>'
  .. '<path d="M-20 18 H1100 V76 H-20 Z" fill="#e0ab70"/><path d="M-20 76 H1100 V660 H-20 Z" fill="#a8683c"/>'
  .. plain '<path d="M0 79 H1080 V104 H0 Z" fill="$shadow" opacity="0.28"/><path d="M0 28 H1080" stroke="#f3cd96" stroke-width="8"/>'
  .. ('<path d="%s" fill="none" stroke="#8a5230" stroke-width="6"/>'):format(table.concat(boards, " "))
  .. '<path d="M40 430 q50 14 96 0 M230 560 q46 12 90 0 M600 470 q50 14 96 0 M930 590 q46 12 90 0 M420 520 q30 10 70 0" fill="none" stroke="#95592f" stroke-width="5"/>'
  .. dish("food_noodles", 146, 512, 1.35) .. dish("food_dumplings", 934, 512, 1.35) .. dish("food_chestnuts", 300, 548, 0.95)
  .. '<g transform="translate(694 462) scale(0.8)"><part name="cat"/></g>' .. dish("food_buns", 800, 566, 0.8)) -- it is needed there

-- A side's place mat: ours is red, theirs blue.
for side, colour in pairs { left = "$tomato", right = "$sea" } do
  made["battle_mat_" .. side] = drawing(140, 140, plain '<rect x="8" y="14" width="126" height="124" rx="26" fill="$shadow" opacity="0.35"/>'
    .. ('<rect x="5" y="5" width="130" height="126" rx="26" fill="%s" stroke-width="6"/><rect x="15" y="15" width="110" height="106" rx="17" fill="$paper" stroke-width="0"/>'):format(colour), 'data-border="44"')
  made["battle_ring_" .. side] = drawing(196, 196, ('<circle cx="98" cy="98" r="86" fill="none" stroke-width="22"/><circle cx="98" cy="98" r="86" fill="none" stroke="%s" stroke-width="10"/>'):format(colour))
end
made.battle_face = drawing(172, 172, plain '<circle cx="86" cy="86" r="85" fill="$white"/>')
for name, look in pairs { left = { "$tomato", "$tomatoShade", "#ff9a80" }, right = { "$sea", "$seaShade", "#9fd0d8" } } do
  made["battle_bar_" .. name] = drawing(60, 52, plain(('<rect width="60" height="52" rx="20" fill="%s"/><path d="M2 32 H58 Q56 52 40 52 H20 Q4 52 2 32 Z" fill="%s"/><path d="M18 12 H42" stroke="%s" stroke-width="8"/>'):format(table.unpack(look))), 'data-border="22 20 22 20"')
end
made.battle_trough = drawing(72, 64, '<rect x="3" y="3" width="66" height="58" rx="24" fill="#6b4630" stroke-width="6"/>' .. plain '<path d="M20 15 H52" stroke="#4d3020" stroke-width="7"/>', 'data-border="30 28 30 28"')

-- Rounds are counted on a plate.
made.battle_plate = drawing(190, 190, plain '<ellipse cx="98" cy="104" rx="88" ry="86" fill="$shadow" opacity="0.35"/>' .. '<circle cx="95" cy="93" r="86" fill="$white"/><circle cx="95" cy="93" r="62" fill="$paper" stroke="$paperEdge" stroke-width="5"/>'
  .. plain '<path d="M30 62 A72 72 0 0 1 62 30" fill="none" stroke="$glow" stroke-width="9"/><path d="M160 124 A72 72 0 0 1 128 156" fill="none" stroke="$paperShade" stroke-width="9"/>')

-- What is served, called out over whoever serves it.
for side, colour in pairs { left = { "$tomato", "$tomatoShade", 120 }, right = { "$sea", "$seaShade", 360 } } do
  local x = colour[3]
  made["battle_call_" .. side] = drawing(480, 170, plain '<rect x="16" y="22" width="456" height="112" rx="40" fill="$shadow" opacity="0.3"/>'
    .. ('<path d="M52 10 H428 Q468 10 468 50 V84 Q468 124 428 124 H%g L%g 162 L%g 124 H52 Q12 124 12 84 V50 Q12 10 52 10 Z" fill="%s" stroke-width="8"/>'):format(x + 34, x + (side == "left" and 26 or -26), x - 34, colour[1])
    .. plain(('<path d="M22 86 Q22 116 52 116 H428 Q458 116 458 86 Q440 100 420 100 H60 Q40 100 22 86 Z" fill="%s"/>'):format(colour[2])) .. '<path d="M44 30 Q56 24 74 24 H250" fill="none" stroke="$white" stroke-width="7" opacity="0.6"/>')
end

-- While somebody gathers the fire for a great dish, it is dark around them all. To be tinted.
made.battle_dark = [[<svg xmlns="http://www.w3.org/2000/svg" width="1080" height="1920" data-scale="0.25">
  <radialGradient id="d" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="1" gradientTransform="translate(540 1010) scale(640 420)"><stop offset="0.35" stop-color="#ffffff" stop-opacity="0.12"/><stop offset="1" stop-color="#ffffff"/></radialGradient>
  <rect width="1080" height="1920" fill="url(#d)"/></svg>]]

local function rays(colour, strength)
  local out = {}
  for i = 0, 11 do out[i + 1] = ('<path d="M0 0 L-66 -500 H66 Z" transform="rotate(%d)"/>'):format(i * 30) end
  return ('<svg xmlns="http://www.w3.org/2000/svg" width="1000" height="1000" data-scale="0.6"><radialGradient id="f" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="500"><stop offset="0.3" stop-color="%s" stop-opacity="%g"/><stop offset="1" stop-color="%s" stop-opacity="0"/></radialGradient><g transform="translate(500 500)" fill="url(#f)">%s</g></svg>')
    :format(colour, strength, colour, table.concat(out))
end
made.battle_rays = rays("#ffd778", 0.95)

local chopsticks = '<path d="M-150 -176 L128 182" stroke-width="34"/><path d="M-150 -176 L128 182" stroke="$accentLight" stroke-width="18"/><path d="M-150 -176 L-118 -135" stroke="$tomato" stroke-width="18"/>'
-- The word at the beginning, on a plate between crossed chopsticks.
made.battle_start = drawing(440, 440, at(220, 216, chopsticks .. '<g transform="scale(-1 1)">' .. chopsticks .. "</g>" .. '<circle r="146" fill="$white" stroke-width="9"/><circle r="112" fill="$paper" stroke="$paperEdge" stroke-width="6"/>')
  .. word("对味", 220, 262, 142, "$tomato")
  .. at(220, 338, '<path d="M-150 -18 H-108 V38 H-150 L-134 10 Z M150 -18 H108 V38 H150 L134 10 Z" fill="$seaShade"/><path d="M-120 -34 H120 V26 H-120 Z" fill="$sea"/>' .. '<text x="0" y="12" font-family="Noto Sans CJK SC" font-weight="900" font-size="42" letter-spacing="6" text-anchor="middle" fill="$white" stroke="none">谁先嘴软</text>'))

-- How it ended. Won: they have said it. ------------------------------------------------------------------------------
local ears = {}
for i = 0, 6 do
  local a = math.rad(118 + i * 17)
  local x, y = 192 * math.cos(a), 176 * math.sin(a)
  ears[#ears + 1] = at(x, y, '<path d="M0 0 Q-16 -20 0 -46 Q16 -20 0 0 Z" fill="$glow" stroke-width="5"/>', 1.15, math.deg(a) + 180 + 38) .. at(x, y, '<path d="M0 0 Q-16 -20 0 -46 Q16 -20 0 0 Z" fill="$rank5" stroke-width="5"/>', 1.15, math.deg(a) + 180 - 34)
end
local branch = '<path d="M-20 186 Q-196 160 -204 -40" fill="none" stroke-width="16"/><path d="M-20 186 Q-196 160 -204 -40" fill="none" stroke="$leaf" stroke-width="6"/>' .. table.concat(ears)
made.battle_victory_s = rays("#ffe08a", 1)
made.battle_victory_b = drawing(520, 500, at(260, 266, branch .. '<g transform="scale(-1 1)">' .. branch .. "</g>" .. '<circle r="168" fill="$glow" stroke-width="9"/><circle r="146" fill="$white" stroke-width="6"/><circle r="118" fill="$paper" stroke="$paperEdge" stroke-width="5"/>'))
local confetti = {}
for i, c in ipairs { { 26, 110, 20 }, { 70, 30, -30 }, { 130, 74, 60 }, { 410, 66, 10 }, { 466, 24, 50 }, { 500, 120, -20 }, { 18, 250, 40 }, { 506, 262, 70 }, { 60, 360, 15 }, { 462, 372, -35 } } do
  confetti[i] = at(c[1], c[2], ('<rect x="-9" y="-14" width="18" height="28" rx="5" fill="%s" stroke-width="4.5"/>'):format(({ "$tomato", "$leaf", "$sea", "$glow", "$berry" })[i % 5 + 1]), 1, c[3])
end
made.battle_victory_d = drawing(520, 500, table.concat(confetti)
  .. at(260, 88, '<path d="M-56 30 L-66 -34 L-30 -8 L0 -52 L30 -8 L66 -34 L56 30 Z" fill="$glow"/><path d="M-57 12 H57 L56 34 H-56 Z" fill="$rank5"/><circle cx="0" cy="-54" r="9" fill="$tomato" stroke-width="5"/><circle cx="-67" cy="-36" r="8" fill="$tomato" stroke-width="5"/><circle cx="67" cy="-36" r="8" fill="$tomato" stroke-width="5"/>'))

-- Licked clean.
local bowls = {}
for i, colour in ipairs { "$sea", "$white", "$tomato", "#bfe0e0", "$leaf" } do
  bowls[i] = at(80 + (i - 1) * 130, 84, plain '<ellipse cx="4" cy="54" rx="44" ry="9" fill="$shadow" opacity="0.18"/>' .. ('<path d="M-22 38 H22 L18 52 H-18 Z" fill="%s" stroke-width="6"/><path d="M-56 -8 Q-54 42 0 42 Q54 42 56 -8 Z" fill="%s" stroke-width="6"/><ellipse cx="0" cy="-8" rx="56" ry="18" fill="$white" stroke-width="6"/><ellipse cx="0" cy="-4" rx="36" ry="9" fill="$paperShade" stroke="none"/><path d="M-40 12 Q-36 24 -24 32" fill="none" stroke="$white" stroke-width="6" opacity="0.7"/>'):format(colour, colour), 0.9, ({ -4, 3, 0, -3, 5 })[i])
    .. (i % 2 == 1 and at(112 + (i - 1) * 130, 42, '<path d="M0 -18 Q3 -3 16 0 Q3 3 0 18 Q-3 3 -16 0 Q-3 -3 0 -18 Z" fill="$glow" stroke-width="4.5"/>') or "")
end
made.battle_bowls = drawing(680, 150, table.concat(bowls))

-- Lost: we were the ones who said it, and had a good dinner.
made.battle_failed_s = rays("#c4d6ea", 0.5)
local stack = function(x, count)
  local out = {}
  for i = 0, count - 1 do out[i + 1] = at(x + (i % 2) * 5, 150 - i * 30, ('<path d="M-56 -14 H56 Q52 30 18 34 H-18 Q-52 30 -56 -14 Z" fill="%s" stroke-width="6"/><path d="M-40 4 Q-36 16 -26 22" fill="none" stroke="$white" stroke-width="5" opacity="0.7"/>'):format(({ "$sea", "$white", "$tomato", "#bfe0e0" })[i % 4 + 1])) end
  return table.concat(out)
end
made.battle_failed_b = drawing(520, 500, at(260, 266, stack(-186, 5) .. stack(190, 6) .. '<circle r="168" fill="$sea" stroke-width="9"/><circle r="146" fill="$white" stroke-width="6"/><circle r="118" fill="$paper" stroke="$paperEdge" stroke-width="5"/>'))
made.battle_failed_d = drawing(520, 500,
  -- A chestnut on its back, round and content.
  at(262, 84, plain '<ellipse cx="0" cy="34" rx="88" ry="12" fill="$shadow" opacity="0.25"/>' .. '<path d="M-84 6 C-84 -44 -40 -58 2 -58 C52 -58 84 -34 96 -2 C84 22 44 36 0 36 C-44 36 -84 34 -84 6 Z" fill="$chestnut"/><path d="M-84 6 C-84 -26 -66 -44 -44 -51 C-30 -30 -30 14 -46 33 C-70 30 -84 24 -84 6 Z" fill="$woodLight"/>'
    .. '<path d="M2 -24 q8 -9 16 0 M36 -22 q8 -9 16 0 M16 -4 q10 12 22 0" fill="none" stroke="$paper" stroke-width="6"/><path d="M-6 -46 Q12 -50 30 -46" fill="none" stroke="$chestnutLight" stroke-width="8"/>' .. plain '<ellipse cx="0" cy="-10" rx="9" ry="6" fill="$tomato" opacity="0.7"/><ellipse cx="56" cy="-8" rx="9" ry="6" fill="$tomato" opacity="0.7"/>')
  .. at(388, 62, '<path d="M0 0 h26 l-26 30 h26" fill="none" stroke="$white" stroke-width="16"/><path d="M0 0 h26 l-26 30 h26" fill="none" stroke="$seaShade" stroke-width="7"/>') .. at(430, 20, '<path d="M0 8 h18 l-18 20 h18" fill="none" stroke="$white" stroke-width="14"/><path d="M0 8 h18 l-18 20 h18" fill="none" stroke="$seaShade" stroke-width="6"/>'))

-- Somebody gathers the fire: a glow, and what rises from it.
made.battle_flame = drawing(300, 380, at(0, 0, '<path d="M150 24 C216 124 276 176 264 264 C256 332 208 360 150 360 C92 360 44 332 36 264 C32 208 68 176 92 128 C116 152 128 144 132 116 C140 84 132 52 150 24 Z" fill="$accent" stroke-width="7"/>' .. plain '<path d="M150 110 C192 176 232 208 224 270 C216 322 184 340 150 340 C116 340 84 322 76 270 C72 234 100 214 112 180 C132 194 144 150 150 110 Z" fill="$accentLight"/><path d="M150 196 C178 232 196 250 190 284 C184 318 168 330 150 330 C132 330 116 318 110 284 C108 258 126 246 132 226 C142 232 148 214 150 196 Z" fill="$glowLight"/>'), 'data-pivot="0.5 0.06"')
made.battle_more = drawing(58, 40, '<rect x="3" y="3" width="52" height="32" rx="16" fill="$accent" stroke-width="5"/><g fill="$white" stroke="none"><circle cx="18" cy="19" r="4"/><circle cx="29" cy="19" r="4"/><circle cx="40" cy="19" r="4"/></g>')
made.battle_glow = [[<svg xmlns="http://www.w3.org/2000/svg" width="600" height="600" data-scale="0.3"><radialGradient id="g"><stop offset="0" stop-color="#fff0b8"/><stop offset="0.5" stop-color="#ffb866" stop-opacity="0.55"/><stop offset="1" stop-color="#f5913d" stop-opacity="0"/></radialGradient><circle cx="300" cy="300" r="300" fill="url(#g)"/></svg>]]
made.battle_spark = drawing(44, 44, '<path d="M22 4 Q25 19 40 22 Q25 25 22 40 Q19 25 4 22 Q19 19 22 4 Z" fill="$glow" stroke-width="4"/>')

return made
