-- Where talents are looked up: the slate that hung beside grandmother's stove, and what one writes on it with.
local made = {}
local pen = 'stroke="$ink" stroke-width="6" stroke-linejoin="round" stroke-linecap="round"'
local slate, chalk = "#46564f", "#eef0e4"
local svg = dofile(content .. "/art/parts/shapes.lua").svg

made.slate = svg(200, 200, "50 50 50 50", '<rect x="3" y="3" width="194" height="194" rx="22" fill="$woodLight" ' .. pen .. '/><rect x="22" y="22" width="156" height="156" rx="10" fill="' .. slate .. '" ' .. pen ..
  '/><path d="M27 40 Q27 27 40 27 H160 Q173 27 173 40" fill="none" stroke="$shadow" stroke-width="8" opacity="0.28"/><path d="M30 12 H170" stroke="$white" stroke-width="4" stroke-linecap="round" opacity="0.45"/>')

-- What was wiped away, and what somebody drew while the soup took its time.
made.slate_chalk = svg(900, 1440, nil, '<g fill="' .. chalk .. '" opacity="0.05"><ellipse cx="640" cy="170" rx="330" ry="90" transform="rotate(-14 640 170)"/><ellipse cx="220" cy="720" rx="300" ry="80" transform="rotate(-20 220 720)"/><ellipse cx="620" cy="1180" rx="340" ry="110" transform="rotate(-12 620 1180)"/></g>' ..
  '<g fill="none" stroke="' .. chalk .. '" stroke-width="7" stroke-linecap="round" stroke-linejoin="round" opacity="0.2">' ..
  '<path d="M80 1230 H270 Q270 1360 216 1360 H134 Q80 1360 80 1230 Z M60 1230 H290 M130 1196 q-20 -26 0 -50 q20 -26 0 -50 M176 1196 q-20 -26 0 -50 q20 -26 0 -50 M222 1196 q-20 -26 0 -50 q20 -26 0 -50"/>' ..
  '<path d="M740 1216 C716 1244 670 1256 670 1306 C670 1350 706 1362 740 1362 C774 1362 810 1350 810 1306 C810 1256 764 1244 740 1216 Z M676 1324 Q740 1290 804 1324"/>' ..
  '<path d="M770 900 C840 920 840 1010 770 1050 C700 1010 700 920 770 900 Z M770 930 V1084"/><path d="M70 330 l12 28 l30 3 l-23 20 l7 30 l-26 -16 l-26 16 l7 -30 l-23 -20 l30 -3 Z"/></g>')

made.chalks = svg(200, 110, nil, '<path d="M6 92 H194" stroke="$shadow" stroke-width="12" opacity="0.2" stroke-linecap="round"/><rect x="12" y="34" width="96" height="52" rx="12" fill="$woodLight" ' .. pen .. '/><path d="M15 66 H105 V76 Q105 83 96 83 H24 Q15 83 15 76 Z" fill="$paperEdge"/><path d="M14 64 H106" stroke="$ink" stroke-width="5"/>' ..
  '<rect x="122" y="62" width="62" height="22" rx="9" fill="$white" ' .. pen .. '/><rect x="130" y="38" width="46" height="22" rx="9" fill="$glow" ' .. pen .. ' transform="rotate(-8 153 49)"/>')
return made
