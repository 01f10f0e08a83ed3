-- The first three places of a board.
local made = {}
for place, look in ipairs {
  { "$rank5", "$glowLight", "M46 62 L56 54 V90" },
  { "#c9d2d6", "$white", "M42 62 Q44 53 52 53 Q62 54 60 64 Q58 72 41 89 H62" },
  { "$chestnutLight", "#efc08f", "M42 58 Q52 48 60 57 Q63 68 51 70 Q65 72 61 84 Q52 96 41 86" },
} do
  made["medal_" .. place] = ([[<svg xmlns="http://www.w3.org/2000/svg" width="104" height="120"><g stroke="$ink" stroke-width="6" stroke-linejoin="round" stroke-linecap="round">
<path d="M24 6 H50 L62 46 L40 52 Z" fill="$tomato"/><path d="M80 6 H54 L42 46 L64 52 Z" fill="$sea"/>
<circle cx="52" cy="72" r="38" fill="%s"/><path d="M27 68 Q30 48 48 46" fill="none" stroke="%s"/><path d="%s" fill="none" stroke-width="8"/></g></svg>]]):format(table.unpack(look))
end
return made
