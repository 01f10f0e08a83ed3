-- What floats over people in the restaurant: bubbles, rings, a hand that points. Each returns its width, its height and
-- what is drawn.
local function pen(width) return ('stroke="$ink" stroke-width="%g" stroke-linejoin="round" stroke-linecap="round"'):format(width) end

local hand = '<path d="M46 112 Q22 92 14 74 Q10 62 20 58 Q28 56 36 68 L42 76 L42 26 Q42 14 52 14 Q62 14 62 26 V56 Q72 48 78 58 Q88 52 92 62 Q102 58 104 70 Q106 94 92 112 Z" fill="$white" '
  .. pen(6) .. '/><path d="M62 56 V68 M78 58 V70 M92 62 V72" fill="none" ' .. pen(4) .. "/>"

return {
  drop_shadow = { 72, 26, '<ellipse cx="36" cy="13" rx="34" ry="11" fill="$shadow" opacity="0.25"/>' },
  bubble = { 88, 84, border = 34, ('<rect x="6" y="10" width="76" height="72" rx="28" fill="$shadow" opacity="0.2"/><rect x="6" y="5" width="76" height="70" rx="28" fill="$white" %s/>'):format(pen(5)) },
  bubble_tip = { 44, 30, ('<path d="M6 3 Q18 12 15 26 Q32 18 38 3" fill="$white" %s/><path d="M9 0 H35 V5 H9 Z" fill="$white"/>'):format(pen(5)) },
  order_ring = { 110, 110, ('<circle cx="55" cy="58" r="48" fill="$shadow" opacity="0.2"/><circle cx="55" cy="54" r="48" fill="$white" %s/>'):format(pen(5)) },
  order_fill = { 110, 110, '<circle cx="55" cy="54" r="38.5" fill="none" stroke="$accent" stroke-width="10"/>' },
  order_menu = { 60, 60, ('<path d="M10 8 H44 L50 14 V54 H10 Z" fill="$paper" %s/><path d="M18 22 H40 M18 32 H40 M18 42 H32" fill="none" stroke="$tomato" stroke-width="5" stroke-linecap="round"/>'):format(pen(4.5)) },
  hand = { 116, 124, hand },
  queue_sign = { 96, 66, border = 28, ('<rect x="6" y="9" width="84" height="54" rx="26" fill="$shadow" opacity="0.2"/><rect x="6" y="5" width="84" height="54" rx="26" fill="$tomato" %s/>'):format(pen(5)) },
  goods_sign = { 60, 46, border = 14, ('<rect x="4" y="4" width="52" height="38" rx="8" fill="$paper" %s/>'):format(pen(4.5)) },
  health_trough = { 60, 28, border = 13, ('<rect x="4" y="4" width="52" height="20" rx="10" fill="$white" %s/>'):format(pen(5)) },
  health_bar = { 44, 14, border = 6, '<rect width="44" height="14" rx="7" fill="$tomato"/>' },
}
