-- The ground of the quarter's map: meadows, a lane that winds through them, the river at the lower edge.
local function stones(list)
  local out = {}
  for i, at in ipairs(list) do out[i] = ('<ellipse cx="%d" cy="%d" rx="%d" ry="%g"/>'):format(at[1], at[2], at[3], at[3] * 0.45) end
  return table.concat(out)
end
return ([[<svg xmlns="http://www.w3.org/2000/svg" width="1500" height="2500" data-opaque="true">
<rect width="1500" height="2500" fill="#b5cc88"/>
<path d="M0 380 Q380 250 760 400 T1500 350 V820 Q1120 960 740 830 T0 900 Z" fill="#a9c47c"/>
<path d="M0 1330 Q400 1210 780 1350 T1500 1290 V1720 Q1120 1860 700 1740 T0 1800 Z" fill="#a9c47c"/>
<path d="M760 -20 C560 300 960 520 740 830 S560 1320 780 1600 S700 1980 750 2140" fill="none" stroke="#c9a877" stroke-width="150" stroke-linecap="round"/>
<path d="M760 -20 C560 300 960 520 740 830 S560 1320 780 1600 S700 1980 750 2140" fill="none" stroke="#ecd5a4" stroke-width="128" stroke-linecap="round"/>
<ellipse cx="750" cy="1990" rx="420" ry="130" fill="#c9a877"/><ellipse cx="750" cy="1984" rx="404" ry="120" fill="#f3e0b5"/>
<path d="M0 2170 Q380 2090 760 2190 T1500 2150 V2500 H0 Z" fill="#7fb3bd"/><path d="M0 2170 Q380 2090 760 2190 T1500 2150" fill="none" stroke="#fffdf6" stroke-width="12" opacity="0.7"/>
<g fill="#8fae63">%s</g></svg>]]):format(stones { { 120, 180, 60 }, { 1330, 260, 70 }, { 90, 1100, 50 }, { 1400, 1120, 60 }, { 180, 1900, 60 }, { 1370, 1830, 50 } })
