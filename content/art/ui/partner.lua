-- The pages of partners: what lies over their pictures.
local made = {}
local pen = 'stroke="$ink" stroke-width="6" stroke-linejoin="round" stroke-linecap="round"'
local svg = dofile(content .. "/art/parts/shapes.lua").svg

-- An open book with a heart, for what is told of somebody.
made.story = svg(160, 160, nil, '<ellipse cx="80" cy="138" rx="62" ry="8" fill="$shadow" opacity="0.2"/><g ' .. pen .. '><path d="M10 40 Q46 24 80 44 Q114 24 150 40 V130 Q114 116 80 134 Q46 116 10 130 Z" fill="$tomato"/><path d="M20 32 Q50 20 80 38 Q110 20 140 32 V118 Q110 106 80 124 Q50 106 20 118 Z" fill="$white"/><path d="M80 38 V124 M34 52 Q50 46 66 54 M34 72 Q50 66 66 74" fill="none" stroke-width="5"/><path d="M110 98 C88 84 90 62 100 62 Q108 62 110 70 Q112 62 120 62 C130 62 132 84 110 98 Z" fill="$berry" stroke-width="5"/></g>')
-- Where something could be worn.
made.equip_empty = svg(160, 160, nil, '<path d="M50 8 H110 L152 50 V110 L110 152 H50 L8 110 V50 Z" fill="$paperShade" stroke="$inkSoft" stroke-width="6" stroke-dasharray="16 12" stroke-linejoin="round"/><path d="M58 44 Q80 60 102 44 L106 74 Q122 92 120 122 Q80 132 40 122 Q38 92 54 74 Z" fill="$paperEdge" stroke="$inkSoft" stroke-width="5" stroke-linejoin="round"/><circle cx="118" cy="118" r="24" fill="$accent" ' .. pen .. '/><path d="M106 118 H130 M118 106 V130" stroke="$white" stroke-width="8" stroke-linecap="round"/>')
-- Where a card would hang.
made.partner_place = svg(328, 466, nil, '<g opacity="0.55"><rect x="14" y="14" width="300" height="438" rx="30" fill="$paper" opacity="0.6"/><rect x="14" y="14" width="300" height="438" rx="30" fill="none" stroke="$wood" stroke-width="6" stroke-dasharray="22 16" stroke-linecap="round"/><path d="M112 262 V216 Q76 208 80 172 Q86 138 124 142 Q138 112 166 114 Q194 112 206 142 Q244 138 250 172 Q252 208 218 216 V262 Z M112 240 H218" fill="none" stroke="$wood" stroke-width="7" stroke-linejoin="round"/></g>')
-- To the neighbours in the list.
for name, way in pairs { step_on = "M46 32 L68 56 L46 80", step_back = "M66 32 L44 56 L66 80" } do
  made[name] = svg(112, 118, nil, '<circle cx="56" cy="62" r="50" fill="$shadow" opacity="0.25"/><circle cx="56" cy="56" r="50" fill="$white" ' .. pen .. '/><path d="' .. way .. '" fill="none" stroke="$accent" stroke-width="15" stroke-linecap="round" stroke-linejoin="round"/>')
end
made.back = svg(64, 64, nil, '<path d="M40 12 L18 32 L40 52 M20 32 H54" fill="none" stroke="$accent" stroke-width="12" stroke-linecap="round" stroke-linejoin="round"/>')
-- The counter: an awning, and paper below, from edge to edge.
local cloth = {}
for i = 0, 11 do cloth[i + 1] = ('<path d="M%g 22 h90 v36 q0 26 -45 26 q-45 0 -45 -26 Z" fill="%s" stroke="$ink" stroke-width="5"/>'):format(i * 90, i % 2 == 0 and "$tomato" or "$white") end
made.counter_sheet = svg(1080, 200, "0 120 0 20", '<path d="M0 30 H1080 V200 H0 Z" fill="$paper"/><path d="M0 84 H1080 V104 H0 Z" fill="$shadow" opacity="0.12"/>' .. table.concat(cloth) .. '<path d="M0 24 H1080 V42 H0 Z" fill="$shadow" opacity="0.14"/><rect x="-20" y="6" width="1120" height="24" fill="$woodLight" ' .. pen .. '/><path d="M0 13 H1080" stroke="$white" stroke-width="4" opacity="0.5"/>')
-- The same above a list: paper that ends in an awning, so that the list comes out below it.
made.counter_top = svg(1080, 204, nil, '<path d="M0 0 H1080 V140 H0 Z" fill="$paper"/><g transform="translate(0 116)"><path d="M0 30 H1080 V94 H0 Z" fill="$shadow" opacity="0.1"/>' .. table.concat(cloth) .. '<path d="M0 24 H1080 V42 H0 Z" fill="$shadow" opacity="0.14"/><rect x="-20" y="6" width="1120" height="24" fill="$woodLight" ' .. pen .. '/><path d="M0 13 H1080" stroke="$white" stroke-width="4" opacity="0.5"/></g>')
-- And below it, without one.
made.counter_low = svg(1080, 120, "0 60 0 20", '<path d="M0 -10 H1080 V20 H0 Z" fill="$shadow" opacity="0.16"/><path d="M0 24 H1080 V120 H0 Z" fill="$paper"/><path d="M0 34 H1080 V46 H0 Z" fill="$shadow" opacity="0.1"/><rect x="-20" y="12" width="1120" height="24" fill="$woodLight" ' .. pen .. '/><path d="M0 19 H1080" stroke="$white" stroke-width="4" opacity="0.5"/>')
-- Behind lists of pictures: chestnuts and leaves, hardly seen.
made.wallpaper = svg(240, 240, nil, '<rect width="240" height="240" fill="$plaster"/><g fill="none" stroke="$plasterShade" stroke-width="6" stroke-linejoin="round" stroke-linecap="round"><path d="M60 34 C50 46 32 50 32 70 C32 88 46 94 60 94 C74 94 88 88 88 70 C88 50 70 46 60 34 Z M34 76 Q60 62 86 76"/><path d="M180 148 C206 156 206 196 180 212 C154 196 154 156 180 148 Z M180 160 V222"/></g>')
-- A board with a name on it.
made.name_board = svg(200, 150, "60 50 60 60", '<rect x="8" y="16" width="184" height="130" rx="34" fill="$shadow" opacity="0.28"/><rect x="6" y="6" width="188" height="130" rx="34" fill="$wood" ' .. pen .. '/><path d="M34 18 H166" stroke="$woodLight" stroke-width="7" stroke-linecap="round"/><rect x="20" y="24" width="160" height="98" rx="22" fill="$paper" stroke="$ink" stroke-width="4"/>')
-- Said by who stands above.
made.said = svg(800, 200, nil, '<path d="M62 46 H360 Q392 40 404 10 Q414 40 446 46 H738 Q786 46 786 92 V140 Q786 186 738 186 H62 Q14 186 14 140 V92 Q14 46 62 46 Z" fill="$shadow" opacity="0.25" transform="translate(0 8)"/><path d="M62 42 H360 Q392 36 404 6 Q414 36 446 42 H738 Q786 42 786 88 V134 Q786 180 738 180 H62 Q14 180 14 134 V88 Q14 42 62 42 Z" fill="$white" ' .. pen .. '/>')
-- Here somebody likes to be touched.
made.touch = svg(130, 130, nil, '<circle cx="65" cy="65" r="58" fill="$white" opacity="0.35"/><circle cx="65" cy="65" r="44" fill="none" stroke="$white" stroke-width="7"/><path d="M65 94 C34 74 34 46 50 46 Q61 46 65 57 Q69 46 80 46 C96 46 96 74 65 94 Z" fill="$tomato" stroke="$ink" stroke-width="5" stroke-linejoin="round"/>')
-- Softens a picture's edge where white words stand.
made.dusk_top = svg(40, 240, nil, '<linearGradient id="d" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="$shadow" stop-opacity="0.5"/><stop offset="1" stop-color="$shadow" stop-opacity="0"/></linearGradient><rect width="40" height="240" fill="url(#d)"/>')
-- The same at the side, where a picture comes in over the wallpaper.
made.haze = svg(600, 40, nil, '<linearGradient id="h" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="$plaster"/><stop offset="1" stop-color="$plaster" stop-opacity="0"/></linearGradient><rect width="600" height="40" fill="url(#h)"/>')
-- Somebody new: light from where the card is, and what is thrown for joy.
local rays, thrown = {}, {}
for i = 0, 17 do rays[i + 1] = ('<path d="M0 0 L-84 -1400 H84 Z" transform="rotate(%d)"/>'):format(i * 20) end
for i = 1, 46 do
  local x, y, turn = (i * 397) % 1080, (i * 751 + i * i * 13) % 1920, i * 47
  local c = ({ "$tomato", "$glow", "$leaf", "$white", "$sea" })[i % 5 + 1]
  thrown[i] = ('<path d="%s" transform="translate(%d %d) rotate(%d) scale(%g)" fill="%s"/>'):format(i % 3 == 0 and "M0 -20 L6 -6 L20 0 L6 6 L0 20 L-6 6 L-20 0 L-6 -6 Z" or i % 3 == 1 and "M-14 -8 H14 V8 H-14 Z" or "M-18 0 Q0 -18 18 0 Q0 10 -18 0 Z", x, y, turn, 0.8 + i % 4 * 0.3, c)
end
made.arrival = '<svg xmlns="http://www.w3.org/2000/svg" width="1080" height="1920" data-scale="0.7"><radialGradient id="a" gradientUnits="userSpaceOnUse" cx="540" cy="880" r="1150"><stop offset="0" stop-color="#fff3c4"/><stop offset="0.35" stop-color="#fbc56e"/><stop offset="0.7" stop-color="#d9703f"/><stop offset="1" stop-color="#8a3a3a"/></radialGradient><radialGradient id="r" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="1150"><stop offset="0.2" stop-color="#fffbe0" stop-opacity="0.75"/><stop offset="1" stop-color="#fffbe0" stop-opacity="0.08"/></radialGradient><rect width="1080" height="1920" fill="url(#a)"/><g transform="translate(540 880)" fill="url(#r)">' .. table.concat(rays) .. '</g><g opacity="0.95">' .. table.concat(thrown) .. "</g></svg>"
-- The back of a card, before it turns.
local nuts = {}
for row = 0, 11 do for column = 0, 7 do nuts[#nuts + 1] = ('<path d="M0 -22 C-9 -12 -24 -8 -24 8 C-24 22 -12 27 0 27 C12 27 24 22 24 8 C24 -8 9 -12 0 -22 Z M-22 12 Q0 0 22 12" transform="translate(%d %d)"/>'):format(column * 104 + row % 2 * 52, row * 104 + 30) end end
made.card_back = '<svg xmlns="http://www.w3.org/2000/svg" width="800" height="1200" data-scale="0.7"><rect width="800" height="1200" fill="$tomatoShade"/><g fill="none" stroke="$tomato" stroke-width="7" stroke-linejoin="round">' .. table.concat(nuts) .. '</g><circle cx="400" cy="600" r="270" fill="$glow" opacity="0.22"/><circle cx="400" cy="600" r="220" fill="$paper" stroke="$ink" stroke-width="10"/><circle cx="400" cy="600" r="192" fill="none" stroke="$rank5" stroke-width="8"/><part name="lantern" transform="translate(232 372) scale(2.1)"/></svg>'
-- Round a card that has just come.
made.card_frame = svg(200, 200, "70 70 70 70", '<path fill-rule="evenodd" d="M40 6 H160 Q194 6 194 40 V160 Q194 194 160 194 H40 Q6 194 6 160 V40 Q6 6 40 6 Z M46 30 Q30 30 30 46 V154 Q30 170 46 170 H154 Q170 170 170 154 V46 Q170 30 154 30 Z" fill="$rank5" ' .. pen .. '/><path d="M46 18 H154 M18 46 V154" stroke="$glowLight" stroke-width="6" stroke-linecap="round"/><g fill="$glowLight" stroke="$ink" stroke-width="4" stroke-linejoin="round"><path d="M18 4 L25 11 L32 18 L25 25 L18 32 L11 25 L4 18 L11 11 Z M182 4 L196 18 L182 32 L168 18 Z M18 168 L32 182 L18 196 L4 182 Z M182 168 L196 182 L182 196 L168 182 Z"/></g>')
return made
