-- Dishes and what they are made of, 160 units square. Outlines come from outside; `soft` has none.
local function soft(inside) return '<g stroke="none">' .. inside .. "</g>" end
local function thin(inside) return '<g stroke-width="4">' .. inside .. "</g>" end
local function at(x, y, scale, inside, turn) return ('<g transform="translate(%g %g) scale(%g) rotate(%g)">%s</g>'):format(x, y, scale, turn or 0, inside) end
local function each(places, make)
  local out = {}
  for i, p in ipairs(places) do out[i] = make(p, i) end
  return table.concat(out)
end

local steam = '<path d="M62 34 q-8 -9 0 -18 M82 30 q-8 -9 0 -18 M102 34 q-8 -9 0 -18" fill="none" stroke="$white" stroke-width="7"/><path d="M62 34 q-8 -9 0 -18 M82 30 q-8 -9 0 -18 M102 34 q-8 -9 0 -18" fill="none" stroke="$paperEdge" stroke-width="3"/>'
-- Its front is drawn over what lies in it.
local function bowl(colour, content, filling, foot)
  return soft '<ellipse cx="84" cy="144" rx="48" ry="8" fill="$shadow" opacity="0.18"/>'
    .. ('<path d="M58 132 H102 L98 146 H62 Z" fill="%s"/><path d="M14 76 Q16 138 80 138 Q144 138 146 76 Z" fill="%s"/>'):format(foot or colour, colour)
    .. soft('<path d="M118 84 Q114 126 84 134 Q138 134 142 82 Z" fill="$shadow" opacity="0.12"/><path d="M26 92 Q30 112 46 122" fill="none" stroke="$white" stroke-width="7" opacity="0.6"/>')
    .. ('<ellipse cx="80" cy="76" rx="66" ry="24" fill="%s"/>'):format(colour) .. thin(('<ellipse cx="80" cy="77" rx="55" ry="18" fill="%s"/>'):format(filling)) .. content
end
local function eared(pot) return at(7.2, 13, 0.91, pot .. '<path d="M14 82 Q0 82 4 96 Q8 104 20 100 M146 82 Q160 82 156 96 Q152 104 140 100" fill="none" stroke="$ink" stroke-width="9"/>') end
local function plate(content)
  return soft '<ellipse cx="84" cy="126" rx="66" ry="24" fill="$shadow" opacity="0.18"/>'
    .. '<path d="M10 104 Q14 138 80 140 Q146 138 150 104 Z" fill="$paperShade"/><ellipse cx="80" cy="104" rx="70" ry="30" fill="$white"/>' .. thin '<ellipse cx="80" cy="105" rx="50" ry="19" fill="$paper"/>' .. content
end

local onion = function(p) return ('<circle cx="%g" cy="%g" r="5" fill="#9bc56e" stroke="#5d8446" stroke-width="3"/>'):format(p[1], p[2]) end
local cube = '<path d="M0 -12 L16 -5 V9 L0 17 L-16 9 V-5 Z" fill="#fffdf6"/><path d="M-16 -5 L0 3 L16 -5 M0 3 V17" fill="none" stroke-width="3"/>'
local egg_piece = '<path d="M-20 4 Q-24 -12 -6 -12 Q2 -22 14 -12 Q26 -8 20 6 Q10 16 -4 11 Q-16 14 -20 4 Z" fill="#ffd35c"/>'
local tomato_piece = '<path d="M-16 6 Q-14 -14 4 -14 Q18 -12 16 4 Q0 14 -16 6 Z" fill="#e8563f"/><path d="M-8 1 Q-4 -7 4 -7" fill="none" stroke="#ffb09a" stroke-width="4"/>'
local nut = '<path d="M0 -18 C-5 -13 -18 -12 -18 4 C-18 14 -9 17 0 17 C9 17 18 14 18 4 C18 -12 5 -13 0 -18 Z" fill="$chestnut"/><path d="M-17 8 C-8 3 8 3 17 8 C14 16 7 17 0 17 C-7 17 -14 16 -17 8 Z" fill="$woodLight" stroke-width="3"/><path d="M-8 -5 Q-12 -2 -12 2" fill="none" stroke="$chestnutLight" stroke-width="4"/>'

local shrimp = '<path d="M-18 10 Q-22 -14 4 -16 Q24 -14 20 6 Q16 18 4 14 Q12 6 6 0 Q-4 -4 -8 12 Z" fill="#f58a5f"/><path d="M-12 -6 L-4 0 M0 -14 L2 -4 M14 -10 L8 -2" fill="none" stroke="#ffd9c4" stroke-width="4"/>'
local mushroom = '<path d="M-20 2 Q-18 -18 0 -18 Q18 -18 20 2 Q8 8 -20 2 Z" fill="#9c6240"/><path d="M-6 4 H7 L5 17 H-4 Z" fill="#fff1d8"/><path d="M-8 -10 L0 -4 M8 -11 L0 -4 M0 -4 V2" fill="none" stroke="#f4d9b0" stroke-width="4"/>'
local leaf_piece = '<path d="M-20 8 Q-18 -16 8 -16 Q24 -12 18 6 Q6 18 -20 8 Z" fill="#7fb65a"/><path d="M-16 6 Q0 0 12 -10" fill="none" stroke="#d6ebb4" stroke-width="4"/>'
local pork = '<path d="M-17 -8 L0 -16 L17 -8 V8 L0 16 L-17 8 Z" fill="#a8452f"/><path d="M-17 -8 L0 0 L17 -8 M0 0 V16" fill="none" stroke-width="3"/><path d="M-14 1 L-3 6" fill="none" stroke="#f4c6a0" stroke-width="5"/>'
local slice = '<path d="M-22 4 Q-12 -16 10 -14 Q24 -10 22 4 Q4 16 -22 4 Z" fill="#fff6ea"/><path d="M-12 2 Q0 -8 14 -6" fill="none" stroke="#f0b9a2" stroke-width="4"/>'
local bun = '<path d="M-30 14 Q-32 -20 0 -22 Q32 -20 30 14 Q0 24 -30 14 Z" fill="%s"/>'
local roll = '<path d="M-30 14 Q-34 -22 0 -24 Q34 -22 30 14 Q0 24 -30 14 Z" fill="#f9d79c"/>' .. soft '<path d="M-26 0 Q-24 -19 0 -20 Q24 -19 26 0 Q13 7 0 3 Q-13 7 -26 0 Z" fill="#d98a44"/><path d="M-15 -8 Q-8 -14 3 -14" fill="none" stroke="#ffe3b0" stroke-width="6"/>' -- brown on top, for it was brushed with milk
local flower = '<g stroke-width="2.5"><circle cx="-5" r="5" fill="#ffc84d"/><circle cx="5" r="5" fill="#ffc84d"/><circle cy="-5" r="5" fill="#ffc84d"/><circle cy="5" r="5" fill="#ffc84d"/></g>'
local whole_fish = '<path d="M-50 0 Q-28 -26 8 -22 Q30 -16 40 -2 L58 -18 V20 L40 4 Q26 20 0 20 Q-30 20 -50 0 Z" fill="%s"/><circle cx="-32" cy="-4" r="4" fill="$ink" stroke="none"/><path d="M-18 -14 Q-10 0 -18 12 M-2 -12 L6 0 M14 -10 L22 2" fill="none" stroke-width="4"/>'
local function rice(x, y, wide) return ('<path d="M%g %g Q%g %g %g %g Q%g %g %g %g Z" fill="$white"/>'):format(x - wide, y, x - wide * 0.9, y - wide, x, y - wide, x + wide * 0.9, y - wide, x + wide, y) end
local function some(piece, places, scale) return each(places, function(p, i) return at(p[1], p[2], scale or 0.9, piece, p[3] or i * 50 % 90 - 45) end) end
local function glass(drink, top)
  return soft '<ellipse cx="84" cy="146" rx="38" ry="7" fill="$shadow" opacity="0.18"/>' .. '<path d="M96 58 L116 8" stroke="$ink" stroke-width="14"/><path d="M96 58 L116 8" stroke="$tomato" stroke-width="6"/>'
    .. ('<path d="M36 44 H124 L112 146 H48 Z" fill="$white"/><path d="M41 66 Q80 76 119 66 L111 138 H49 Z" fill="%s"/>'):format(drink) .. soft '<path d="M54 78 L58 128" stroke="$white" stroke-width="8" fill="none" opacity="0.7"/>' .. top
end
local stick = '<path d="M0 -58 V62" stroke="$ink" stroke-width="10"/><path d="M0 -58 V62" stroke="$woodLight" stroke-width="4"/>'
local grilled = '<path d="M-15 -12 Q0 -18 15 -12 V12 Q0 18 -15 12 Z" fill="#d98a48"/><path d="M-9 -4 L8 -8 M-8 6 L9 2" fill="none" stroke="#8a4a24" stroke-width="4"/>'

return {
  food_chestnuts = soft '<ellipse cx="84" cy="146" rx="46" ry="8" fill="$shadow" opacity="0.18"/>'
    .. thin(each({ { 64, 34, -14 }, { 102, 34, 16 }, { 44, 60, -24 }, { 118, 60, 22 }, { 81, 56, 4 } }, function(p) return at(p[1], p[2], 1.42, nut, p[3]) end))
    .. '<path d="M28 66 L44 74 L60 66 L76 76 L92 66 L108 76 L134 64 L122 146 Q80 154 42 146 Z" fill="$paper"/>'
    .. soft '<path d="M41 76 L52 72 L62 148 L48 147 Z M76 79 L88 72 L90 150 L76 150 Z M112 76 L126 70 L114 147 L104 149 Z" fill="$tomato" opacity="0.75"/>'
    .. '<circle cx="80" cy="112" r="21" fill="$white"/>' .. at(80, 112, 0.72, nut),

  food_rice = steam .. bowl("$sea", at(56, 70, 0.95, egg_piece) .. at(104, 72, 0.95, egg_piece, 150) .. at(80, 60, 0.9, tomato_piece) .. at(78, 80, 0.95, egg_piece, 20) .. at(116, 62, 0.7, tomato_piece, 40) .. at(46, 84, 0.7, tomato_piece, -20)
    .. each({ { 66, 62 }, { 92, 84 }, { 98, 60 }, { 62, 86 } }, onion), "$white"),

  food_noodles = bowl("$tomato", thin '<path d="M32 78 Q44 62 62 70 Q80 80 96 68 Q112 60 126 74 M36 84 Q56 72 74 82 Q96 92 122 80 M48 68 Q66 60 84 66 Q100 72 114 66 M56 90 Q78 84 102 90" fill="none" stroke="#d99a3c" stroke-width="9"/><path d="M32 78 Q44 62 62 70 Q80 80 96 68 Q112 60 126 74 M36 84 Q56 72 74 82 Q96 92 122 80 M48 68 Q66 60 84 66 Q100 72 114 66 M56 90 Q78 84 102 90" fill="none" stroke="#ffe09a" stroke-width="5"/>'
    .. each({ { 58, 74 }, { 72, 66 }, { 88, 76 }, { 102, 70 }, { 78, 86 }, { 66, 84 } }, onion), "#b97a3f")
    .. '<path d="M122 12 L88 72 M144 20 L104 76" stroke="$ink" stroke-width="12"/><path d="M122 12 L88 72 M144 20 L104 76" stroke="$accentLight" stroke-width="5"/>',

  food_chicken = eared(steam .. bowl("#8a5a42", at(50, 74, 0.9, nut) .. at(108, 78, 0.9, nut, 20) .. '<path d="M58 66 Q64 46 86 50 Q104 54 98 70 Q84 80 66 78 Q58 74 58 66 Z" fill="#e3a05a"/>' .. thin '<path d="M68 62 Q74 56 84 58" fill="none" stroke="#ffdca0" stroke-width="5"/>'
    .. at(78, 86, 0.75, nut, -15) .. each({ { 64, 88 }, { 96, 88 }, { 106, 62 } }, onion), "#7a3f22", "#6d452c")),

  food_soup = bowl("$white", thin '<path d="M46 78 Q58 66 76 74 Q94 84 112 74" fill="none" stroke="#fff5df" stroke-width="7"/>' .. each({ { 64, 86 }, { 92, 68 }, { 104, 84 } }, function(p) return ('<ellipse cx="%g" cy="%g" rx="6" ry="3.6" fill="#9bbd78" stroke="#5d8446" stroke-width="2.5"/>'):format(p[1], p[2]) end), "#f5a03c", "$paperShade")
    .. '<path d="M112 66 L148 22" stroke="$ink" stroke-width="13"/><path d="M112 66 L148 22" stroke="$woodLight" stroke-width="6"/>',

  food_tofu = steam .. bowl("$paperShade", at(54, 74, 0.85, cube) .. at(80, 66, 0.9, cube) .. at(108, 74, 0.85, cube) .. at(68, 84, 0.8, cube) .. at(94, 86, 0.8, cube)
    .. each({ { 68, 66 }, { 96, 70 }, { 82, 88 }, { 44, 84 }, { 116, 86 } }, onion), "#d9482f"),

  food_dumplings = bowl("#bfe0e0", each({ { 50, 74 }, { 68, 68 }, { 88, 66 }, { 108, 72 }, { 60, 84 }, { 80, 82 }, { 100, 84 } }, function(p) return ('<circle cx="%g" cy="%g" r="11" fill="$white" stroke-width="4"/>'):format(p[1], p[2]) end)
    .. soft(each({ { 60, 74 }, { 78, 72 }, { 96, 76 }, { 70, 90 }, { 90, 90 }, { 112, 82 }, { 46, 84 } }, function(p, i) return ('<circle cx="%g" cy="%g" r="3.6" fill="%s"/>'):format(p[1], p[2], i % 3 == 0 and "$tomato" or "#f0a93a") end)), "#fff0c0", "#8fc1c4"),

  food_montblanc = plate('<path d="M40 106 Q42 88 80 88 Q118 88 120 106 Q116 120 80 120 Q44 120 40 106 Z" fill="#f7dcae"/>'
    .. '<path d="M42 98 Q34 88 46 82 Q42 70 56 66 Q56 54 70 52 Q78 42 90 50 Q104 54 102 66 Q116 70 112 82 Q124 90 116 99 Q80 112 42 98 Z" fill="$chestnutLight"/>'
    .. thin '<path d="M46 84 Q80 98 112 84 M56 68 Q80 80 102 67 M68 54 Q80 62 91 52 M44 94 Q80 108 116 94 M50 76 Q80 90 108 75" fill="none" stroke="$chestnut"/>'
    .. '<path d="M62 50 Q64 36 80 38 Q96 36 98 50 Q80 58 62 50 Z" fill="$white"/>' .. at(80, 28, 0.95, nut)),

  food_pancake = plate('<ellipse cx="80" cy="98" rx="50" ry="24" fill="#f3c05c"/><path d="M30 96 Q34 68 82 70 Q128 74 130 96 Q100 86 80 92 Q56 88 30 96 Z" fill="#ffdc84"/>' .. each({ { 52, 84 }, { 72, 80 }, { 92, 82 }, { 112, 88 }, { 60, 104 }, { 84, 108 }, { 104, 104 } }, onion)),
  food_greens = plate(some(leaf_piece, { { 52, 96 }, { 108, 96 }, { 80, 102 }, { 64, 80 }, { 96, 80 }, { 80, 66 } }, 1.3)),
  food_tea_egg = bowl("#8a5a42", '<ellipse cx="56" cy="68" rx="24" ry="28" fill="#c98a58"/><ellipse cx="106" cy="68" rx="24" ry="28" fill="#c98a58"/><ellipse cx="81" cy="60" rx="25" ry="30" fill="#e0a873"/>'
    .. thin '<path d="M70 42 L78 54 L70 64 L82 76 M90 40 L84 54 L96 66 M46 56 L54 66 L46 78 M112 52 L106 66 L116 76" fill="none" stroke="#7c4a2a"/>', "#5d3824", "#6d452c"),
  food_congee = steam .. bowl("$sea", some(leaf_piece, { { 58, 74 }, { 104, 80 } }, 0.7) .. some(pork, { { 82, 70 }, { 68, 86 }, { 110, 68 } }, 0.55) .. each({ { 46, 80 }, { 92, 86 }, { 90, 64 } }, onion), "$white"),
  food_buns = steam .. soft '<ellipse cx="84" cy="140" rx="64" ry="12" fill="$shadow" opacity="0.18"/>' .. at(52, 76, 1, bun:format "$white") .. at(108, 76, 1, bun:format "$white") .. at(80, 92, 1.1, bun:format "#fffaf0")
    .. thin '<path d="M80 72 V84 M80 72 Q70 74 66 82 M80 72 Q90 74 94 82 M50 58 V66 M110 58 V66" fill="none"/>' .. '<path d="M12 100 Q80 124 148 100 L140 138 Q80 154 20 138 Z" fill="$woodLight"/><path d="M16 118 Q80 138 144 118" fill="none" stroke-width="4"/>',
  food_pork = bowl("$tomato", some(pork, { { 50, 70, 0 }, { 80, 78, 0 }, { 110, 70, 0 }, { 66, 56, 0 }, { 96, 56, 0 }, { 81, 42, 0 } }, 1) .. each({ { 60, 84 }, { 100, 84 }, { 80, 34 } }, onion), "#7a3f22"),
  food_wonton = steam .. bowl("$white", each({ { 52, 74 }, { 82, 68 }, { 110, 76 }, { 70, 86 }, { 96, 88 } }, function(p) return at(p[1], p[2], 0.85, '<path d="M-22 8 Q-20 -14 0 -14 Q20 -14 22 8 Q8 2 0 12 Q-8 2 -22 8 Z" fill="#fff1d8"/><circle cy="-3" r="6" fill="#f58a5f" stroke-width="3"/>') end) .. each({ { 66, 66 }, { 96, 74 } }, onion), "#f7d998", "$paperShade"),
  food_fish = plate(at(80, 92, 1.05, whole_fish:format "#dfe6e4", -4) .. each({ { 60, 78 }, { 74, 74 }, { 90, 76 }, { 104, 82 }, { 72, 106 }, { 92, 106 } }, onion)),
  food_fish_pot = steam .. bowl("#8a5a42", some(slice, { { 52, 74 }, { 84, 66 }, { 110, 76 }, { 74, 86 } }, 0.9) .. some(tomato_piece, { { 68, 66 }, { 98, 86 } }, 0.8) .. each({ { 56, 86 }, { 96, 70 } }, onion), "#e8704a", "#6d452c"),
  food_mushroom_rice = bowl("$leaf", rice(80, 76, 46) .. some(mushroom, { { 54, 74, -10 }, { 108, 74, 12 }, { 80, 46, 0 } }, 0.95) .. some('<path d="M-18 4 Q-10 -16 14 -10 Q22 4 8 12 Z" fill="#e3a05a"/>', { { 80, 78, 0 }, { 104, 54, 20 }, { 56, 54, 0 } }, 0.85), "$white"),
  food_milk_tea = glass("#d9a877", each({ { 60, 128 }, { 74, 132 }, { 88, 128 }, { 100, 130 }, { 68, 118 }, { 94, 116 } }, function(p) return ('<circle cx="%g" cy="%g" r="6" fill="#5a3322" stroke="none"/>'):format(p[1], p[2]) end)),
  food_osmanthus_cake = plate('<path d="M36 78 L80 58 L124 78 V104 L80 126 L36 104 Z" fill="#fff3c9"/><path d="M36 78 L80 98 L124 78 M80 98 V126" fill="none"/><path d="M36 90 L80 111 L124 90" fill="none" stroke="#f0a93a" stroke-width="6"/>' .. at(80, 78, 1.3, flower) .. at(58, 78, 1, flower) .. at(102, 78, 1, flower)),

  food_chestnut_puff = plate(at(50, 92, 0.95, bun:format "#e8a04e") .. at(110, 92, 0.95, bun:format "#e8a04e") .. at(80, 74, 1.05, bun:format "#f3b660") .. at(80, 60, 0.8, nut) .. at(46, 80, 0.65, nut) .. at(114, 80, 0.65, nut)),
  food_milk_rolls = plate(each({ { 56, 74 }, { 104, 74 }, { 38, 98 }, { 122, 98 }, { 80, 98 } }, function(p) return at(p[1], p[2], 0.86, roll) end)),
  food_old_soup = eared(steam .. bowl("#6d452c", some(mushroom, { { 50, 72, -12 }, { 108, 76, 14 } }, 0.95) .. '<path d="M60 70 Q66 48 88 52 Q106 58 98 76 Q80 84 60 70 Z" fill="#f0d0a0"/>' .. some(pork, { { 74, 88, 0 }, { 96, 88, 0 } }, 0.7), "#d9a050", "#54341f")),
  food_omelette = plate('<path d="M28 102 Q24 62 80 60 Q136 62 132 102 Q80 128 28 102 Z" fill="#ffd35c"/><circle cx="62" cy="86" r="5" fill="$ink" stroke="none"/><circle cx="98" cy="86" r="5" fill="$ink" stroke="none"/><path d="M60 98 Q80 114 100 98" fill="none" stroke="$tomato" stroke-width="8"/>'),
  food_fried_rice = plate(rice(80, 108, 48) .. some(shrimp, { { 52, 98, 0 }, { 106, 98, 30 }, { 80, 72, -10 } }, 0.9) .. each({ { 70, 94 }, { 92, 90 }, { 80, 106 }, { 64, 78 }, { 98, 76 } }, onion)),
  food_green_balls = plate(at(50, 92, 0.9, bun:format "#7fa65a") .. at(110, 92, 0.9, bun:format "#7fa65a") .. at(80, 78, 1, bun:format "#93bb6a") .. soft '<path d="M64 66 Q70 60 80 60 M36 84 Q40 78 48 78 M96 84 Q102 78 108 78" fill="none" stroke="#d6ebb4" stroke-width="7"/>'),
  food_golden_pumpkin = plate(some('<path d="M-26 8 L-20 -12 H20 L26 8 Q0 18 -26 8 Z" fill="#f5a03c"/><path d="M-18 -8 H18" fill="none" stroke="#ffe09a" stroke-width="6"/>', { { 50, 100, 0 }, { 110, 100, 0 }, { 80, 84, 0 }, { 80, 110, 0 }, { 62, 68, 0 }, { 100, 68, 0 } }, 0.95)),
  food_moon_tofu = steam .. bowl("#3c5068", '<circle cx="80" cy="74" r="17" fill="#fffdf6"/>' .. some(slice, { { 48, 78 }, { 112, 78 } }, 0.75) .. at(66, 90, 1, flower) .. at(98, 90, 1, flower) .. at(104, 64, 0.9, flower), "#dceaf0", "#2c3b52"),
  food_skewers = plate(each({ { 68, 74, 66 }, { 78, 92, 66 }, { 88, 110, 66 } }, function(p) return at(p[1], p[2], 0.92, stick .. at(0, -36, 1, grilled) .. at(0, -6, 1, '<path d="M-13 -6 H13 V6 H-13 Z" fill="#8fc167"/>') .. at(0, 22, 1, grilled), p[3]) end)),
  food_pudding = plate('<path d="M48 52 H112 L126 108 Q80 128 34 108 Z" fill="#ffe08a"/><path d="M46 58 Q48 42 80 42 Q112 42 114 58 Q116 74 106 72 Q100 62 92 74 Q84 86 76 72 Q68 62 60 72 Q48 78 46 58 Z" fill="#a85a2a"/><circle cx="80" cy="34" r="10" fill="$tomato"/>'),
  food_volcano = bowl("#54341f", some(cube, { { 40, 80, 0 }, { 66, 86, 0 }, { 94, 86, 0 }, { 120, 80, 0 }, { 54, 66, 0 }, { 80, 70, 0 }, { 106, 66, 0 }, { 67, 50, 0 }, { 93, 50, 0 } }, 0.95)
    .. '<path d="M80 26 Q98 30 102 48 Q112 60 106 72 Q98 78 95 64 Q92 58 90 68 Q86 88 78 80 Q74 72 72 62 Q66 80 58 70 Q54 58 62 46 Q64 30 80 26 Z" fill="#e8452f"/><path d="M72 40 Q66 48 66 56" fill="none" stroke="#ffb09a" stroke-width="6"/>'
    .. '<path d="M80 34 Q62 26 72 8 Q78 14 82 2 Q100 16 92 30 Q88 36 80 34 Z" fill="#ffb52e"/>' .. each({ { 48, 88 }, { 112, 90 }, { 82, 92 } }, onion), "#d9482f", "#3f2616"),
  food_milk_ice = bowl("#bfe0e0", '<path d="M24 78 Q26 58 42 54 Q46 32 66 34 Q80 18 96 34 Q114 34 118 54 Q134 58 136 78 Q108 92 80 92 Q52 92 24 78 Z" fill="$white"/>'
    .. soft '<path d="M104 42 Q112 46 111 58 Q126 62 128 77 Q112 84 96 86 Q112 66 104 42 Z" fill="#cfe6ef"/>' .. '<path d="M60 38 Q68 28 80 26 Q94 28 100 40 Q104 52 96 54 Q90 46 84 58 Q78 66 73 54 Q66 46 61 52 Q54 48 60 38 Z" fill="#f5b03c" stroke-width="4"/>'
    .. at(46, 70, 1.1, flower) .. at(76, 76, 1.2, flower) .. at(106, 68, 1.1, flower) .. at(80, 22, 1.3, flower), "#eef7fb", "#8fc1c4"),

  -- What they are made of.
  item_rice = soft '<ellipse cx="84" cy="144" rx="50" ry="8" fill="$shadow" opacity="0.18"/>' .. '<path d="M34 70 Q20 112 38 142 H122 Q140 112 126 70 Z" fill="#d9b27c"/><path d="M34 70 Q40 36 80 34 Q120 36 126 70 Q80 86 34 70 Z" fill="$white"/>' .. thin '<path d="M60 54 L66 50 M80 48 L86 52 M98 60 L104 56 M72 66 L78 62" fill="none" stroke="$paperEdge"/><path d="M58 112 H102 M80 92 V134 M66 96 L72 105 M94 96 L88 105 M74 117 L62 130 M86 117 L98 130" fill="none" stroke="$chestnutShade"/>',
  item_fish = soft '<ellipse cx="84" cy="124" rx="58" ry="8" fill="$shadow" opacity="0.18"/>' .. at(76, 82, 1.25, whole_fish:format "#8fb9c9", -8),
  item_shrimp = soft '<ellipse cx="86" cy="140" rx="50" ry="8" fill="$shadow" opacity="0.18"/>'
    .. thin '<path d="M32 62 Q8 50 12 18 M38 54 Q30 28 44 10 M50 100 l-8 16 M64 98 l-3 18 M78 90 l3 18" fill="none"/>'
    .. '<path d="M92 110 Q74 100 58 116 Q70 120 66 136 Q88 138 100 126 Z" fill="$tomato"/><path d="M20 74 Q34 28 84 24 C126 22 150 52 146 84 C142 114 118 130 92 126 L92 106 C108 104 114 92 110 80 C106 66 90 64 80 76 Q64 100 40 98 Q22 94 20 74 Z" fill="#f58a5f"/>'
    .. thin '<path d="M66 30 Q62 58 76 80 M92 26 Q94 48 92 66 M122 38 Q112 54 104 70 M144 66 Q126 72 112 82 M138 104 Q122 100 110 94" fill="none" stroke="#ffd9c4"/>' .. '<circle cx="43" cy="70" r="6" fill="$ink" stroke="none"/>',
  item_pork = soft '<ellipse cx="84" cy="134" rx="56" ry="8" fill="$shadow" opacity="0.18"/>' .. '<path d="M22 62 Q50 34 112 40 Q144 50 138 96 Q126 130 60 126 Q16 116 22 62 Z" fill="#e58a80"/><path d="M26 70 Q60 48 110 56 Q132 62 134 92" fill="none" stroke="#fff1e6" stroke-width="11"/><path d="M34 96 Q66 80 112 92" fill="none" stroke="#fff1e6" stroke-width="8"/>',
  item_mushroom = soft '<ellipse cx="84" cy="140" rx="42" ry="8" fill="$shadow" opacity="0.18"/>' .. '<path d="M62 84 H100 L104 136 Q80 146 58 136 Z" fill="#fff1d8"/><path d="M18 88 Q20 26 80 26 Q140 26 142 88 Q80 108 18 88 Z" fill="#9c6240"/><path d="M54 46 L76 62 L70 40 M104 44 L88 64 L112 72" fill="none" stroke="#f4d9b0" stroke-width="8"/>',
  item_greens = soft '<ellipse cx="84" cy="144" rx="36" ry="7" fill="$shadow" opacity="0.18"/>' .. '<path d="M70 92 Q20 92 22 50 Q30 18 62 30 Q80 0 100 28 Q136 18 140 52 Q140 90 92 92 Z" fill="#7fb65a"/><path d="M62 88 Q52 140 80 144 Q108 140 98 88 Q80 78 62 88 Z" fill="#f3f7df"/><path d="M80 134 V42 M72 92 L44 54 M90 92 L116 54" fill="none" stroke="#d6ebb4" stroke-width="6"/>',
  item_honey = soft '<ellipse cx="84" cy="146" rx="44" ry="7" fill="$shadow" opacity="0.18"/>' .. '<path d="M34 58 H126 Q138 100 120 144 H40 Q22 100 34 58 Z" fill="#f5b03c"/><path d="M36 40 H124 V60 H36 Z" fill="$woodLight"/><path d="M56 86 H104 V122 H56 Z" fill="$paper"/><path d="M80 92 L92 99 V112 L80 118 L68 112 V99 Z" fill="#f5b03c" stroke-width="4"/><path d="M44 72 Q38 96 44 120" fill="none" stroke="#ffe3a0" stroke-width="7"/>',
  item_tea = soft '<ellipse cx="84" cy="146" rx="42" ry="7" fill="$shadow" opacity="0.18"/>' .. '<path d="M40 52 H120 V144 H40 Z" fill="$sea"/><path d="M34 34 H126 V56 H34 Z" fill="$seaShade"/><circle cx="80" cy="100" r="26" fill="$paper"/>' .. at(80, 102, 0.95, leaf_piece, -20),
  item_chestnut = at(56, 92, 2.3, nut, -14) .. at(108, 100, 1.9, nut, 16),
  item_egg = soft '<ellipse cx="84" cy="132" rx="50" ry="9" fill="$shadow" opacity="0.18"/>' .. '<path d="M58 42 C36 44 20 80 22 104 C24 126 42 132 58 132 C78 132 92 122 92 100 C92 76 78 42 58 42 Z" fill="#f3c9a0"/><path d="M104 60 C86 62 74 90 76 110 C78 128 92 133 106 133 C122 133 136 124 135 106 C134 86 120 60 104 60 Z" fill="#ffe6cc"/>'
    .. '<path d="M40 72 Q46 60 54 58 M92 84 Q97 76 103 75" fill="none" stroke="$white" stroke-width="7"/>',
  item_tomato = soft '<ellipse cx="84" cy="136" rx="48" ry="9" fill="$shadow" opacity="0.18"/>' .. '<path d="M80 48 C50 36 18 56 20 90 C22 122 50 136 80 136 C110 136 138 122 140 90 C142 56 110 36 80 48 Z" fill="$tomato"/><path d="M38 78 Q42 62 56 58" fill="none" stroke="#ffb09a" stroke-width="9"/><path d="M80 50 L54 40 L70 56 L62 74 L80 62 L98 74 L90 56 L106 40 Z M80 50 Q78 34 88 26" fill="$leaf"/>',
  item_flour = soft '<ellipse cx="84" cy="144" rx="46" ry="8" fill="$shadow" opacity="0.18"/>' .. '<path d="M50 46 Q30 84 36 132 Q38 144 80 144 Q122 144 124 132 Q130 84 110 46 Z" fill="$paper"/><path d="M44 24 Q80 34 116 24 L108 48 Q80 56 52 48 Z" fill="$paperShade"/><path d="M50 46 Q80 56 110 46" fill="none" stroke="$tomato" stroke-width="7"/><path d="M80 122 V84 M80 96 Q66 94 64 82 Q78 82 80 96 M80 96 Q94 94 96 82 Q82 82 80 96 M80 112 Q66 110 64 98 Q78 98 80 112 M80 112 Q94 110 96 98 Q82 98 80 112" fill="$rank5" stroke-width="4"/>',
  item_onion = '<path d="M50 138 Q46 96 70 60 L50 20 M66 138 Q64 96 78 62 L82 14 M82 138 Q84 98 88 62 L112 22" fill="none" stroke="$ink" stroke-width="21"/><path d="M70 60 L50 20 M78 62 L82 14 M88 62 L112 22" stroke="$leaf" stroke-width="10"/><path d="M50 138 Q46 96 70 60 M66 138 Q64 96 78 62 M82 138 Q84 98 88 62" fill="none" stroke="#eef3d8" stroke-width="10"/><path d="M46 98 Q66 106 90 98" fill="none" stroke="$tomato" stroke-width="9"/>',
  item_chicken = soft '<ellipse cx="84" cy="138" rx="50" ry="8" fill="$shadow" opacity="0.18"/>' .. '<path d="M106 106 L128 128" stroke="$ink" stroke-width="24"/><path d="M106 106 L128 128" stroke="$white" stroke-width="12"/><circle cx="134" cy="124" r="9" fill="$white"/><circle cx="125" cy="134" r="9" fill="$white"/><path d="M30 40 C54 14 98 26 112 60 C120 84 112 112 92 114 C58 118 6 84 30 40 Z" fill="#e3a05a"/><path d="M38 58 Q46 42 62 42" fill="none" stroke="#ffdca0" stroke-width="9"/>',
  item_pumpkin = soft '<ellipse cx="84" cy="134" rx="54" ry="9" fill="$shadow" opacity="0.18"/>' .. '<path d="M46 56 C14 56 12 128 50 132 C62 136 98 136 110 132 C148 128 146 56 114 56 C98 48 62 48 46 56 Z" fill="#f5a03c"/><path d="M62 54 C42 72 44 120 62 134 M98 54 C118 72 116 120 98 134" fill="none" stroke="$accentShade"/><path d="M74 54 Q72 36 92 28 L100 36 Q86 44 88 54 Z" fill="$leaf"/><path d="M30 84 Q32 72 40 68" fill="none" stroke="#ffd9a0" stroke-width="8"/>',
  item_tofu = at(80, 84, 3.5, '<g stroke-width="1.8">' .. '<path d="M0 -14 L18 -5 V9 L0 18 L-18 9 V-5 Z" fill="#fffdf6"/><path d="M0 4 L18 -5 V9 L0 18 Z" fill="#f0e4cc"/><path d="M-18 -5 L0 4 L18 -5 M0 4 V18" fill="none"/></g>'),
  item_milk = soft '<ellipse cx="84" cy="146" rx="36" ry="7" fill="$shadow" opacity="0.18"/>' .. '<path d="M60 20 H100 V44 Q118 60 118 80 V132 Q118 144 106 144 H54 Q42 144 42 132 V80 Q42 60 60 44 Z" fill="#e3f3f3"/><path d="M42 84 H118 V132 Q118 144 106 144 H54 Q42 144 42 132 Z" fill="$white"/><path d="M56 14 H104 V32 H56 Z" fill="$tomato"/><path d="M56 72 V122" fill="none" stroke="$white" stroke-width="8"/>',
  item_osmanthus = '<path d="M24 138 Q70 110 128 30" fill="none" stroke="$ink" stroke-width="12"/><path d="M24 138 Q70 110 128 30" fill="none" stroke="$leafShade" stroke-width="4"/><path d="M60 112 Q30 108 20 78 Q52 78 60 112 Z M86 88 Q118 104 142 86 Q118 64 86 88 Z M104 62 Q84 40 94 14 Q120 30 104 62 Z" fill="$leaf"/>'
    .. each({ { 56, 84 }, { 76, 70 }, { 64, 66 }, { 84, 112 }, { 100, 116 }, { 92, 52 }, { 74, 90 }, { 124, 54 } }, function(p) return ('<circle cx="%g" cy="%g" r="9" fill="#ffc84d" stroke-width="4"/>'):format(p[1], p[2]) end),
}
