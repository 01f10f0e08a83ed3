-- The cellar at night: who and what waits in its niches, and what grandmother's apron has in its pocket.
local people = dofile(content .. "/art/parts/people.lua")
local figure = dofile(content .. "/art/parts/figure.lua")
local portrait = dofile(content .. "/art/parts/portrait.lua")
local food = dofile(content .. "/art/icon/food.lua")
local things = dofile(content .. "/art/icon/things.lua")
local made = {}

local width, height = 300, 270
local at = dofile(content .. "/art/parts/shapes.lua").at
local function drawn(inside, pen) return ('<g stroke="$ink" stroke-width="%g" stroke-linejoin="round" stroke-linecap="round">%s</g>'):format(pen or 6, inside) end
local function dish(name, x, y, scale, turn) return at(x, y, drawn(food[name] or things[name]), scale, turn) end
local lights = 0
local function glow(x, y, radius, strength)
  lights = lights + 1
  return ('<radialGradient id="n%d"><stop offset="0" stop-color="#ffc766" stop-opacity="%g"/><stop offset="1" stop-color="#ffc766" stop-opacity="0"/></radialGradient><circle cx="%g" cy="%g" r="%g" fill="url(#n%d)"/>')
    :format(lights, strength, x, y, radius, lights)
end

-- A niche in the wall, with a board to stand on.
local function niche(wall, inside, light)
  return ('<clipPath id="niche"><rect width="%d" height="%d" rx="26"/></clipPath><g clip-path="url(#niche)">'):format(width, height)
    .. ('<rect width="%d" height="%d" fill="%s"/>'):format(width, height, wall)
    .. '<g fill="$white" opacity="0.07"><rect x="14" y="16" width="82" height="34" rx="10"/><rect x="210" y="8" width="70" height="34" rx="10"/><rect x="-20" y="96" width="66" height="34" rx="10"/><rect x="246" y="110" width="70" height="34" rx="10"/><rect x="110" y="-8" width="86" height="30" rx="10"/></g>'
    .. glow(light or 150, 96, 190, 0.62) .. inside .. "</g>"
end
local board = drawn '<path d="M-10 232 H310 V284 H-10 Z" fill="#a8683c"/><path d="M-10 246 H310" fill="none" stroke="#c98a58" stroke-width="5"/>'

local function jar(x, y, colour, word, scale)
  return at(x, y, drawn(('<path d="M-32 0 Q-40 -58 -22 -70 H22 Q40 -58 32 0 Z" fill="%s"/><path d="M-26 -70 H26 L22 -90 Q0 -102 -22 -90 Z" fill="#c96b4b"/><rect x="-21" y="-50" width="42" height="32" rx="5" fill="#fff3d6" stroke-width="4"/>'):format(colour), 5.5)
    .. ('<text y="-25" font-family="Noto Sans CJK SC" font-weight="900" font-size="25" text-anchor="middle" fill="$tomatoShade">%s</text>'):format(word), scale)
end

-- Everybody with what they haven't touched.
for i, guest in ipairs {
  { "customer15", "food_pancake", "#5f4a58" }, { "customer5", "item_honey", "#5a5048" }, { "customer25", "food_pudding", "#4a4a62" }, { "customer22", "food_dumplings", "#4d5560" },
  { "customer13", "food_fish", "#62504a" }, { "Thief", "food_soup", "#4a4656" }, { "customer19", "food_pork", "#5c4f5c" }, { "customer10", "food_buns", "#585046" },
  { "customer21", "food_chicken", "#4e5650" }, { "customer11", "item_honey", "#5e4c50" },
} do
  made["cellar_guest_" .. i] = { width, height, niche(guest[3], at(128, 276, figure.standing(people[guest[1]]), 1.28) .. board .. dish(guest[2], 186, 146, 0.72)) }
end
local rival = setmetatable({ mood = "firm" }, { __index = people.Rival })
made.cellar_boss = { width, height, niche("#55424c", ('<svg x="18" y="-44" width="248" height="322" viewBox="60 -40 600 780">%s</svg>'):format(portrait.draw(rival)) .. board .. dish("food_dumplings", 190, 146, 0.72)) }

-- What teaches.
local function paper(inside) return drawn('<path d="M-62 -78 H52 L66 -62 V78 H-62 Z" fill="$paper"/>' .. inside, 5.5) end
local lines = '<path d="M-42 -44 H40 M-42 -18 H46 M-42 8 H28" fill="none" stroke="#c9a06a" stroke-width="7"/>'
for i, inside in ipairs {
  jar(150, 236, "#d98a5a", "严", 1.9) .. jar(52, 236, "#8fb0a0", "梅", 0.9) .. jar(250, 236, "#b5708a", "酱", 0.9),
  at(148, 148, paper(lines .. '<path d="M-20 30 Q10 14 40 34 Q58 60 20 66 Q-26 66 -20 30 Z" fill="#8d5a38" stroke-width="4"/>'), 1.05, -8),
  jar(150, 236, "#7f9a6a", "泡", 1.7) .. at(150, 142, drawn('<path d="M-18 0 Q-14 8 -8 0 M10 0 Q16 8 22 0 M-12 20 Q2 30 16 20" fill="none"/>'), 1),
  drawn '<path d="M92 40 V214 M92 60 H150 M92 96 H134 M92 128 H164 M92 160 H142 M92 192 H156" fill="none" stroke="#ffe2a0" stroke-width="8"/>' .. dish("item_pumpkin", 176, 142, 0.6) .. dish("food_buns", 168, 40, 0.5),
  at(150, 150, drawn '<path d="M-98 34 Q-92 -58 0 -60 Q92 -58 98 34 Z" fill="#b9c4c2"/><path d="M-112 34 H112 V56 H-112 Z" fill="$stone"/><circle cx="0" cy="-72" r="15" fill="$wood"/><path d="M-66 12 Q-58 -30 -18 -38" fill="none" stroke="$white" stroke-width="9"/><path d="M-122 -30 l-22 -12 M-118 -62 l-16 -20 M122 -30 l22 -12 M118 -62 l16 -20" fill="none" stroke="$glow" stroke-width="8"/>'),
} do
  made["cellar_label_" .. i] = { width, height, niche("#5a4c4a", board .. inside) }
end

-- What brings the party's strength back.
local steam = drawn('<path d="M-24 -8 q-14 -18 0 -34 q12 -16 0 -32 M12 -8 q-14 -18 0 -34 q12 -16 0 -32" fill="none" stroke="$white" stroke-width="8" opacity="0.8"/>')
for i, inside in ipairs {
  dish("food_old_soup", 62, 64, 1.1) .. at(150, 88, steam, 0.9),
  dish("food_congee", 62, 64, 1.1) .. at(150, 88, steam, 0.9),
  at(150, 236, drawn '<path d="M-72 -176 Q-40 -190 -16 -176 L4 -66 H84 V-46 H-44 Z" fill="#d9a866"/><path d="M-62 -150 H-12 M-56 -122 H-6 M-50 -94 H0" fill="none" stroke="#a8683c" stroke-width="7"/><path d="M-38 -46 L-56 -8 M70 -46 L84 -8" fill="none" stroke-width="15"/><path d="M-38 -46 L-56 -8 M70 -46 L84 -8" stroke="#a8683c" stroke-width="6"/><path d="M-104 -18 Q10 22 122 -18" fill="none" stroke-width="15"/><path d="M-104 -18 Q10 22 122 -18" fill="none" stroke="#a8683c" stroke-width="6"/><path d="M-34 -70 H40 Q52 -70 50 -58 H-32 Z" fill="$tomato"/>'),
  at(150, 236, drawn '<path d="M-46 0 L-58 -128 H58 L46 0 Z" fill="#dff0ea"/><path d="M-52 -82 H52 L45 -6 H-45 Z" fill="#9fd0b8" stroke-width="4"/><path d="M-14 -108 Q-44 -150 -8 -172 Q20 -146 2 -108 Z M8 -108 Q10 -148 48 -150 Q48 -116 16 -104 Z" fill="$leaf"/><rect x="-30" y="-70" width="34" height="34" rx="8" fill="$white" opacity="0.85" stroke-width="4"/>'),
  at(150, 238, drawn '<path d="M-100 -20 Q-110 -74 -60 -80 H70 Q112 -72 102 -20 Q0 6 -100 -20 Z" fill="#f6f0e4"/><path d="M-78 -66 Q-96 -44 -78 -20 M-56 -70 Q-74 -44 -56 -14 M-90 -32 Q0 -10 98 -34" fill="none" stroke="$tomato" stroke-width="6"/>') .. at(162, 146, steam, 0.8),
  dish("food_montblanc", 26, 110, 0.8) .. dish("food_soup", 130, 96, 0.95) .. at(196, 116, steam, 0.6) .. at(84, 84, paper '<path d="M-40 -30 H38 M-40 0 H24" fill="none" stroke="$tomato" stroke-width="8"/>', 0.5, -10),
} do
  made["cellar_soup_" .. i] = { width, height, niche("#5f4c44", board .. inside) }
end

-- What the cat lies on.
local cat = '<g transform="translate(92 14) scale(0.74)"><part name="cat"/></g>'
local chest = at(150, 240, drawn '<path d="M-92 0 V-58 H92 V0 Z" fill="$wood"/><path d="M-98 -52 V-88 H98 V-52 Z" fill="$woodLight"/><path d="M-58 0 V-88 M58 0 V-88" fill="none" stroke="$glow" stroke-width="10"/><rect x="-16" y="-68" width="32" height="32" rx="6" fill="$glow"/>')
local basket = at(150, 240, drawn '<path d="M-96 -78 H96 L78 0 H-78 Z" fill="#d9a866"/><path d="M-92 -56 H92 M-88 -30 H88 M-50 -78 L-42 0 M0 -78 V0 M50 -78 L42 0" fill="none" stroke="#a8683c" stroke-width="5"/><path d="M-102 -86 H102 V-70 H-102 Z" fill="$woodLight"/>')
local sack = at(150, 240, drawn '<path d="M-92 0 Q-112 -56 -70 -88 H70 Q112 -56 92 0 Q0 12 -92 0 Z" fill="#e6cda0"/><path d="M-40 -40 h36 M-30 -22 h26" fill="none" stroke="#c99a62"/>')
for i, inside in ipairs {
  chest .. cat, basket .. cat, sack .. cat,
  at(150, 204, drawn '<path d="M-88 -42 H88 V42 H-88 Z" fill="$paper"/><path d="M-88 -42 L0 20 L88 -42" fill="none"/>') .. cat,
  at(150, 240, drawn '<path d="M-78 0 V-82 H78 V0 Z" fill="$night"/><path d="M-88 -76 H88 V-112 H-88 Z" fill="$sea"/><path d="M0 0 V-112" stroke="$glow" stroke-width="16"/><path d="M0 -112 C-60 -168 -78 -104 0 -112 C60 -168 78 -104 0 -112" fill="$glow"/>'),
  at(150, 240, drawn '<path d="M-70 0 L-80 -132 H80 L70 0 Z" fill="$sea"/><path d="M-40 -132 Q-36 -184 0 -184 Q36 -184 40 -132" fill="none" stroke-width="8"/><rect x="-34" y="-92" width="68" height="48" rx="6" fill="$white"/><path d="M-20 -76 H20 M-20 -60 H8" fill="none" stroke="$tomato"/>'),
} do
  made["cellar_chest_" .. i] = { width, height, niche("#52464e", board .. inside) }
end

-- Who is caught chewing.
local eyes = drawn('<ellipse cx="-26" cy="0" rx="20" ry="24" fill="$white"/><ellipse cx="26" cy="0" rx="20" ry="24" fill="$white"/><circle cx="-20" cy="4" r="8" fill="$ink"/><circle cx="32" cy="4" r="8" fill="$ink"/>')
local curtain = drawn '<path d="M20 -10 H280 V226 Q250 240 222 224 Q190 240 150 224 Q110 240 80 224 Q50 240 20 226 Z" fill="$tomatoShade"/><path d="M70 -10 Q60 110 72 222 M128 -10 Q138 110 124 226 M190 -10 Q176 110 192 228 M240 -10 Q248 110 238 224" fill="none" stroke="#8f2f2a" stroke-width="7"/>'
for i, inside in ipairs {
  curtain .. at(150, 118, '<ellipse rx="84" ry="54" fill="#2c2026"/>' .. eyes), board .. '<ellipse cx="150" cy="150" rx="104" ry="92" fill="#2c2026" opacity="0.85"/>' .. at(150, 132, eyes, 1.1) .. dish("food_buns", 106, 150, 0.6),
  at(150, 244, drawn '<path d="M-96 0 Q-112 -110 -80 -140 H80 Q112 -110 96 0 Z" fill="#8f6a4a"/><ellipse cx="0" cy="-140" rx="84" ry="24" fill="#2c2026"/>') .. at(150, 98, eyes, 0.85) .. drawn '<path d="M74 92 L150 46 L226 92 L214 106 L150 66 L86 106 Z" fill="#b98a5c"/>',
  drawn '<path d="M-10 70 H310 V104 H-10 Z" fill="$wood"/><path d="M-10 104 H310 V150 Q290 170 264 150 Q236 170 208 150 Q180 170 150 150 Q120 170 92 150 Q64 170 36 150 Q12 170 -10 150 Z" fill="$white"/>' .. board
    .. at(150, 232, drawn '<path d="M-112 0 V-40 H-88 V-16 Q-62 -14 -64 0 Z M-22 0 V-40 H2 V-16 Q28 -14 26 0 Z" fill="$tomato"/><path d="M68 0 V-40 H92 V-16 Q118 -14 116 0 Z" fill="$sea"/>'),
} do
  made["cellar_curtain_" .. i] = { width, height, niche("#4c4250", inside) }
end

-- When the light goes out.
for i, inside in ipairs {
  at(150, 232, drawn '<path d="M-24 0 V-112 H24 V0 Z" fill="$white"/><path d="M0 -112 V-126" fill="none"/><path d="M-62 0 H62 V14 H-62 Z" fill="$glow"/>') .. drawn '<path d="M30 60 H170 Q206 60 204 34 Q200 12 176 22 M16 92 H236 Q276 96 268 128 Q256 148 236 134 M44 124 H120" fill="none" stroke="#d9d4ea" stroke-width="9"/>',
  at(0, 82, cat) .. drawn '<path d="M246 -6 V64" fill="none"/><circle cx="246" cy="78" r="14" fill="$glow"/>',
  at(150, 236, drawn '<path d="M-96 0 V-190 H96 V0 Z" fill="#8f5f3c"/><path d="M-96 -64 H96 M-96 -128 H96" fill="none" stroke-width="9"/>') .. jar(96, 168, "#d98a5a", "辣", 0.52) .. jar(150, 168, "#8fb0a0", "甜", 0.52) .. jar(204, 168, "#c9a24a", "酸", 0.52) .. jar(120, 104, "#b5708a", "梅", 0.52) .. jar(180, 104, "#7f9a6a", "蜜", 0.52)
    .. drawn '<path d="M262 92 A120 60 0 0 1 200 226 M222 236 L196 228 L212 206" fill="none" stroke="$glow" stroke-width="9"/>',
  at(150, 124, drawn '<circle r="92" fill="$woodLight"/><circle r="72" fill="$paper"/><path d="M0 0 V-52 M0 0 V-34" fill="none" stroke-width="10"/><path d="M0 -66 V-58 M66 0 H58 M0 66 V58 M-66 0 H-58" fill="none"/><circle r="7" fill="$ink"/>'),
} do
  made["cellar_draught_" .. i] = { width, height, niche("#3f4058", (i == 4 and "" or board) .. inside) }
end

-- Out of the pocket looks what it holds.
local wooden = '<path d="M80 150 V64" stroke-width="22"/><path d="M80 150 V64" stroke="$woodLight" stroke-width="10"/>'
local peeking = {
  food.item_osmanthus, wooden .. '<ellipse cx="80" cy="46" rx="30" ry="38" fill="#d98a4a"/><ellipse cx="74" cy="42" rx="14" ry="22" fill="#f0b070" stroke="none"/>',
  '<path d="M40 92 Q24 40 80 26 Q138 40 120 92 Q110 60 80 62 Q50 60 40 92 Z" fill="$accent"/><path d="M54 60 Q80 40 106 60" fill="none" stroke="$accentLight"/>', food.item_flour,
  wooden .. '<circle cx="80" cy="48" r="36" fill="$stone"/><g fill="$ink" stroke="none"><circle cx="68" cy="38" r="5"/><circle cx="92" cy="38" r="5"/><circle cx="80" cy="52" r="5"/><circle cx="62" cy="58" r="5"/><circle cx="98" cy="58" r="5"/></g>',
  '<path d="M36 70 Q40 10 80 10 Q120 10 124 70" fill="none" stroke-width="9"/><path d="M22 66 H138 L122 130 H38 Z" fill="#d9a866"/><circle cx="62" cy="56" r="17" fill="$tomato"/><circle cx="98" cy="54" r="17" fill="$leaf"/>',
  '<path d="M30 62 H128 Q142 62 142 80 Q142 98 128 98 H30 Q18 98 18 80 Q18 62 30 62 Z" fill="$sea"/><path d="M38 28 H122 Q136 28 136 46 Q136 64 122 64 H38 Q26 64 26 46 Q26 28 38 28 Z" fill="$sea"/><path d="M98 32 V60 M112 32 V60" stroke="$white" stroke-width="7"/><path d="M28 38 H10 M26 48 H8 M30 58 H14" fill="none" stroke-width="5"/>', things.gift_letter,
  '<ellipse cx="80" cy="54" rx="58" ry="30" fill="$white"/><ellipse cx="80" cy="52" rx="36" ry="16" fill="#d98a4a" stroke-width="4"/>',
  '<path d="M80 150 V70" stroke-width="26"/><path d="M80 150 V70" stroke="$rank1" stroke-width="13"/><ellipse cx="80" cy="46" rx="42" ry="44" fill="#dfe6e4"/><ellipse cx="72" cy="42" rx="20" ry="26" fill="$white" stroke="none"/>',
  '<circle cx="52" cy="56" r="25" fill="#7a3f52"/><circle cx="108" cy="56" r="25" fill="#7a3f52"/><circle cx="80" cy="34" r="25" fill="#9a5268"/><path d="M70 28 q10 8 20 0 M42 52 q10 8 20 0 M98 52 q10 8 20 0" fill="none" stroke-width="4"/>', food.food_pancake,
  food.item_onion, '<path d="M80 10 Q142 12 140 52 Q136 86 92 86 L66 108 L68 84 Q20 80 20 48 Q22 12 80 10 Z" fill="$white"/><path d="M50 50 h2 M80 50 h2 M108 50 h2" stroke-width="13"/>',
  '<path d="M22 76 Q26 26 80 24 Q134 26 138 76 Z" fill="#b9c4c2"/><path d="M14 76 H146 V92 H14 Z" fill="$stone"/><circle cx="80" cy="18" r="11" fill="$wood"/>', wooden .. '<path d="M54 16 H106 L100 76 H60 Z" fill="$woodLight"/><path d="M72 30 V62 M88 30 V62" fill="none" stroke="$woodShade"/>',
  '<path d="M52 22 Q92 10 112 50 Q122 90 84 130 Q92 86 70 66 Q50 50 52 22 Z" fill="$tomato"/><path d="M52 24 Q40 10 48 -2" fill="none" stroke="$leafShade" stroke-width="11"/>', things.card_exp_icon,
  '<path d="M46 130 V70 L34 44 Q36 32 48 40 L58 56 V20 Q64 10 72 20 V50 V12 Q80 2 88 12 V50 V20 Q96 10 104 22 V56 Q116 46 118 60 L106 92 V130 Z" fill="$white"/>', things.equip_apron,
}
local pocket = '<path d="M14 88 H146 V128 Q146 152 120 152 H40 Q14 152 14 128 Z" fill="$white"/><g stroke="none" fill="$tomato" opacity="0.55"><path d="M36 90 H56 V150 H36 Z M78 90 H98 V150 H78 Z M120 90 H140 V144 H120 Z M16 104 H144 V118 H16 Z M20 132 H140 V144 H20 Z"/></g><path d="M14 88 H146 V128 Q146 152 120 152 H40 Q14 152 14 128 Z" fill="none"/><path d="M10 82 H150 V98 H10 Z" fill="$tomato"/>'
local sunk = { [3] = 16, [7] = 8, [9] = 20, [11] = 22 }
for i, thing in ipairs(peeking) do made["pocket_" .. i] = { 160, 160, drawn(at(16, sunk[i] or 2, thing, 0.8) .. pocket) } end
return made
