-- What the hub's buttons show: drawn on 160 units square, shown smaller.
local function soft(inside) return '<g stroke="none">' .. inside .. "</g>" end
local ground = soft '<ellipse cx="80" cy="146" rx="50" ry="8" fill="$shadow" opacity="0.2"/>'
local shapes = dofile(content .. "/art/parts/shapes.lua")
local star, svg = shapes.star, shapes.svg
local function at(x, y, scale, inside) return ('<g transform="translate(%g %g) scale(%g)">%s</g>'):format(x, y, scale, inside) end
local function gift(box, ribbon)
  return ground .. ('<path d="M26 66 H134 V140 H26 Z" fill="%s"/><path d="M18 48 H142 V74 H18 Z" fill="%s"/><path d="M68 48 H92 V140 H68 Z" fill="%s"/>'):format(box, box, ribbon)
    .. ('<path d="M80 46 C56 46 40 34 48 22 C58 8 78 26 80 46 C82 26 102 8 112 22 C120 34 104 46 80 46 Z" fill="%s"/>'):format(ribbon)
end
local function house(wall, roof, x)
  return ('<path d="M%d 70 H%d V140 H%d Z" fill="%s"/><path d="M%d 74 L%d 36 L%d 74 Z" fill="%s"/><path d="M%d 104 H%d V140 H%d Z" fill="$chestnut"/>'):format(x, x + 60, x, wall, x - 8, x + 30, x + 68, roof, x + 20, x + 40, x + 20)
end
local function small_pot(x, pot, lid)
  return at(x - 44, 0, 1, ('<path d="M12 100 q-8 0 -7 9 q1 8 12 7 M76 100 q8 0 7 9 q-1 8 -12 7" fill="none"/><path d="M12 94 H76 Q78 142 44 142 Q10 142 12 94 Z" fill="%s"/><path d="M24 108 Q24 122 32 130" fill="none" stroke="$white" stroke-width="5" opacity="0.7"/><path d="M8 94 Q12 70 44 70 Q76 70 80 94 Z" fill="%s"/><circle cx="44" cy="68" r="7" fill="$white" stroke-width="5"/>'):format(pot, lid))
end
local hat = '<path d="M44 84 C10 78 18 34 50 42 C56 12 104 12 110 42 C142 34 150 78 116 84 L112 136 H48 Z" fill="$white"/><path d="M47 112 H113" fill="none"/><path d="M66 88 V98 M94 88 V98" fill="none" stroke-width="4"/>'
local arrow = '<path d="M-26 -14 H2 V-34 L36 0 L2 34 V14 H-26 Z" fill="$leaf"/>'

local function card(face, band)
  return ground .. '<g transform="rotate(-8 80 84)"><rect x="14" y="38" width="132" height="92" rx="16" fill="' .. face .. '"/><path d="M14 60 H146" stroke="' .. band .. '" stroke-width="14"/><path d="M34 108 H78" stroke="$white" stroke-width="8"/></g>' .. at(112, 98, 0.8, '<path d="' .. star .. '" fill="$rank5" stroke-width="6"/>')
end

local drawn = {
  -- The row at the top.
  sign = ground .. '<rect x="22" y="30" width="116" height="110" rx="16" fill="$white"/><path d="M22 62 V46 Q22 30 38 30 H122 Q138 30 138 46 V62 Z" fill="$tomato"/><path d="M52 18 V42 M108 18 V42" stroke-width="10"/><path d="M54 100 L74 120 L110 80" fill="none" stroke="$leaf" stroke-width="14"/>',
  daily = ground .. '<rect x="28" y="24" width="104" height="118" rx="14" fill="$woodLight"/><rect x="42" y="42" width="76" height="88" rx="6" fill="$white" stroke-width="4"/><rect x="56" y="14" width="48" height="24" rx="10" fill="$rank1"/><path d="M52 64 L60 72 L72 58 M52 94 L60 102 L72 88" fill="none" stroke="$leaf" stroke-width="8"/><path d="M84 66 H106 M84 96 H106" stroke="$inkSoft" stroke-width="7"/>',
  achievement = ground .. '<path d="M42 26 H118 V62 Q118 100 80 104 Q42 100 42 62 Z" fill="$rank5"/><path d="M42 38 H20 Q20 74 50 78 M118 38 H140 Q140 74 110 78" fill="none" stroke-width="9"/><path d="M70 102 H90 V122 H70 Z" fill="$accentShade"/><path d="M50 122 H110 V142 H50 Z" fill="$chestnut"/>' .. at(80, 62, 0.75, '<path d="' .. star .. '" fill="$glowLight" stroke-width="5"/>'),
  shop = ground .. '<path d="M22 68 H138 L124 140 H36 Z" fill="$woodLight"/><path d="M44 68 C44 10 116 10 116 68" fill="none" stroke-width="11"/><path d="M18 62 H142 V80 H18 Z" fill="$wood"/><path d="M52 94 V126 M80 94 V126 M108 94 V126" stroke="$woodShade" stroke-width="6"/><circle cx="62" cy="52" r="17" fill="$tomato"/><circle cx="96" cy="50" r="19" fill="$rank5"/>',
  month = card("$sea", "$seaShade"),
  year = card("$berry", "$tomatoShade"),
  activity = '<path d="M80 6 V30" stroke-width="8"/><path d="M40 34 Q80 16 120 34 Q144 78 120 116 Q80 132 40 116 Q16 78 40 34 Z" fill="$tomato"/><path d="M64 26 Q46 74 64 122 M96 26 Q114 74 96 122" fill="none" stroke="$tomatoShade" stroke-width="6"/><path d="M54 22 H106 V36 H54 Z M54 112 H106 V126 H54 Z" fill="$rank5"/><path d="M68 128 V152 M80 128 V156 M92 128 V152" stroke="$rank5" stroke-width="7"/>',
  fund = ground .. '<path d="M36 92 H124 L114 144 H46 Z" fill="$brick"/><path d="M28 78 H132 V98 H28 Z" fill="$brickShade"/><path d="M80 78 V46" stroke-width="8"/><path d="M80 52 C50 56 36 40 34 18 C62 16 80 28 80 52 Z" fill="$leaf"/><path d="M80 46 C80 24 98 10 126 14 C126 38 108 52 80 46 Z" fill="$leafShade"/>',
  seven = ground .. '<path d="M60 62 V40 Q60 18 80 18 Q100 18 100 40 V62" fill="none" stroke-width="7"/><path d="M32 66 L46 42 L62 58 L80 38 L98 58 L114 42 L128 66 Z" fill="$white"/><path d="M26 62 H134 L128 142 H32 Z" fill="$berry"/><path d="M80 126 C54 108 52 84 66 82 Q77 82 80 93 Q83 82 94 82 C108 84 106 108 80 126 Z" fill="$glow"/>',
  first = ground .. '<path d="M30 72 C2 128 40 144 80 144 C120 144 158 128 130 72 Z" fill="$sea"/><path d="M24 80 Q80 28 136 80 L126 94 Q80 56 34 94 Z" fill="$rank5"/><circle cx="70" cy="40" r="11" fill="$glow"/><circle cx="91" cy="40" r="11" fill="$glow"/>' .. at(80, 108, 0.85, '<path d="' .. star .. '" fill="$glow" stroke-width="6"/>'),
  presents = gift("$accent", "$white"),
  online = ground .. '<path d="M32 36 L52 18 M128 36 L108 18" stroke-width="12"/><circle cx="80" cy="84" r="56" fill="$leaf"/><circle cx="80" cy="84" r="40" fill="$white" stroke-width="4"/><path d="M80 60 V86 L98 96" fill="none" stroke-width="9"/>',
  mailbox = ground .. '<path d="M68 96 H92 V146 H68 Z" fill="$woodShade"/><path d="M14 104 V62 Q14 28 46 28 H116 Q148 28 148 62 V104 Z" fill="$tomato"/><path d="M14 104 V62 Q14 28 46 28 Q78 28 78 62 V104 Z" fill="$tomatoShade"/><path d="M26 66 L58 50 L96 74 V104 H26 Z" fill="$white"/><path d="M26 66 L62 86 L96 74" fill="none" stroke-width="5"/><path d="M118 66 V22 H144 V42 H118" fill="$glow"/>',
  survey = ground .. '<path d="M30 22 H114 Q124 22 124 32 V140 H30 Z" fill="$white"/><path d="M30 22 V140" stroke="$tomato" stroke-width="12"/><path d="M54 50 H104 M54 74 H104 M54 98 H82" stroke="$inkSoft" stroke-width="7"/><path d="M86 128 L92 104 L132 62 L148 78 L108 120 Z" fill="$rank5"/>',

  -- What the shop needs.
  run = ground .. '<path d="M22 108 Q22 46 80 46 Q138 46 138 108 Z" fill="#e9eeec"/><circle cx="80" cy="36" r="11" fill="$rank5"/><path d="M10 108 H150 V124 Q150 130 144 130 H16 Q10 130 10 124 Z" fill="$accent"/><path d="M42 92 Q46 66 72 60" fill="none" stroke="$white" stroke-width="9"/>',
  staff = ground .. at(-10, -12, 0.86, hat) .. '<path d="M66 128 Q66 82 108 82 Q150 82 150 128 Z" fill="$sea"/><path d="M80 116 Q84 98 98 95" fill="none" stroke="$white" stroke-width="7"/><circle cx="108" cy="76" r="8" fill="$rank5" stroke-width="5"/><path d="M58 126 H156 V140 H58 Z" fill="$woodLight"/>',
  regulars = '<path d="M80 138 C28 104 12 78 16 52 C22 22 62 16 80 46 C98 16 138 22 144 52 C148 78 132 104 80 138 Z" fill="$berry"/><circle cx="60" cy="70" r="6" fill="$ink" stroke="none"/><circle cx="100" cy="70" r="6" fill="$ink" stroke="none"/><path d="M64 88 Q80 102 96 88" fill="none"/>',
  expand = ground .. house("$plaster", "$tomato", 30) .. at(114, 64, 1, '<g transform="rotate(-90)">' .. arrow .. "</g>"),
  shops = ground .. house("$plaster", "$tomato", 14) .. house("$plasterShade", "$sea", 86),

  -- Conveniences.
  order = ground .. '<rect x="34" y="26" width="92" height="114" rx="12" fill="$white"/><path d="M34 52 V38 Q34 26 46 26 H114 Q126 26 126 38 V52 Z" fill="$sea"/><path d="M52 74 H108 M52 96 H108 M52 118 H84" stroke="$inkSoft" stroke-width="7"/>',
  invite = ground .. '<path d="M24 66 H58 L118 28 V124 L58 90 H24 Z" fill="$tomato"/><path d="M44 92 L56 134 H78 L66 94" fill="$rank1"/><path d="M132 58 Q144 76 132 94" fill="none" stroke-width="9"/>',
  pickup = ground .. '<g fill="$rank5"><ellipse cx="60" cy="126" rx="42" ry="16"/><ellipse cx="60" cy="108" rx="42" ry="16"/><ellipse cx="60" cy="90" rx="42" ry="16"/><ellipse cx="108" cy="70" rx="36" ry="15"/><ellipse cx="108" cy="52" rx="36" ry="15"/></g>',
  fever = ground .. '<path d="M84 8 C92 42 132 56 130 98 C128 130 106 146 80 146 C50 146 30 126 32 96 C34 76 46 68 50 48 C62 56 66 64 68 74 C80 58 86 38 84 8 Z" fill="$tomato"/><path d="M82 82 C88 98 106 104 104 120 C102 134 92 140 80 140 C66 140 56 130 58 118 C60 104 74 100 82 82 Z" fill="$glow" stroke-width="4"/>',
  friends = ground .. '<g fill="$skin"><circle cx="52" cy="56" r="26"/><circle cx="112" cy="62" r="23"/></g><path d="M14 142 Q14 90 52 90 Q90 90 90 142 Z" fill="$tomato"/><path d="M82 142 Q82 96 114 96 Q148 96 148 142 Z" fill="$sea"/><path d="M28 50 Q30 26 54 28 Q76 30 78 52 Q54 48 48 40 Q42 50 28 50 Z M90 58 Q92 38 114 38 Q134 40 134 60 Q112 58 106 50 Q100 58 90 58 Z" fill="$chestnut"/>',
  chat = '<path d="M80 18 C122 18 148 40 148 72 C148 104 122 126 84 126 L48 148 L54 120 C26 112 12 94 12 72 C12 40 38 18 80 18 Z" fill="$white"/><path d="M44 64 H116 M44 86 H92" stroke="$inkSoft" stroke-width="8"/>',

  -- The tabs.
  home = ground .. '<path d="M30 72 H130 V142 H30 Z" fill="$plaster"/><path d="M14 76 L80 18 L146 76 Z" fill="$tomato"/><path d="M62 98 H98 V142 H62 Z" fill="$chestnut"/><circle cx="80" cy="60" r="11" fill="$glow" stroke-width="4"/>',
  street = ground -- the gate at its end
    .. '<path d="M34 60 H50 V142 H34 Z M110 60 H126 V142 H110 Z" fill="$tomato"/><path d="M28 130 H56 V144 H28 Z M104 130 H132 V144 H104 Z" fill="$stone" stroke-width="5"/><path d="M26 62 H134 V84 H26 Z" fill="$woodLight"/>'
    .. '<path d="M8 54 Q30 50 44 20 H116 Q130 50 152 54 Q148 64 138 62 H22 Q12 64 8 54 Z" fill="$sea"/><path d="M62 26 L54 56 M80 26 V56 M98 26 L106 56" fill="none" stroke-width="4"/><path d="M38 14 H122 V26 H38 Z" fill="$seaShade" stroke-width="5"/>'
    .. '<path d="M58 58 H102 V86 H58 Z" fill="$glow" stroke-width="5"/><path d="M70 72 H90" stroke-width="6"/><path d="M80 88 V94" fill="none" stroke-width="5"/><ellipse cx="80" cy="106" rx="17" ry="15" fill="$tomato" stroke-width="5"/><path d="M80 92 V120" stroke="$glow" stroke-width="4"/><path d="M80 122 V132" stroke="$rank5" stroke-width="6"/>',
  partners = ground .. hat,
  adventure = ground .. '<path d="M80 20 V142" stroke-width="20"/><path d="M80 22 V140" stroke="$wood" stroke-width="9"/><path d="M36 30 H116 L142 50 L116 70 H36 Z" fill="$leaf"/><path d="M124 80 H46 L20 98 L46 116 H124 Z" fill="$woodLight"/>',
  replay = '<circle cx="80" cy="80" r="68" fill="$paper"/><path d="M40 62 A46 46 0 1 1 36 94" fill="none" stroke="$accent" stroke-width="13"/><path d="M26 40 L34 76 L68 62 Z" fill="$accent" stroke-width="5"/><path d="M68 56 L108 80 L68 104 Z" fill="$tomato"/>',
  arena = ground .. '<g transform="rotate(42 80 80)"><path d="M72 60 H88 V146 H72 Z" fill="$wood"/><ellipse cx="80" cy="38" rx="24" ry="30" fill="#e9eeec"/></g><g transform="rotate(-42 80 80)"><path d="M72 60 H88 V146 H72 Z" fill="$wood"/><path d="M58 8 H102 V62 Q80 74 58 62 Z" fill="$rank1"/><path d="M72 10 V48 M88 10 V48" stroke-width="5"/></g>',
  bag = ground .. '<path d="M56 40 Q56 14 80 14 Q104 14 104 40" fill="none" stroke-width="10"/><path d="M28 72 Q28 34 62 34 H98 Q132 34 132 72 V142 H28 Z" fill="$chestnutLight"/><path d="M44 92 H116 V142 H44 Z" fill="$chestnut"/><path d="M44 104 H116" fill="none"/><path d="M72 98 H88 V116 H72 Z" fill="$rank5" stroke-width="4"/>',
  extra = ground .. '<g stroke-width="6"><rect x="18" y="20" width="54" height="54" rx="14" fill="$tomato"/><rect x="88" y="20" width="54" height="54" rx="14" fill="$rank5"/><rect x="18" y="88" width="54" height="54" rx="14" fill="$leaf"/><rect x="88" y="88" width="54" height="54" rx="14" fill="$sea"/></g>',

  -- The extra panel.
  explore = ground .. '<path d="M14 40 L56 24 L104 40 L146 24 V122 L104 138 L56 122 L14 138 Z" fill="$paper"/><path d="M56 24 V122 M104 40 V138" fill="none" stroke="$paperEdge" stroke-width="6"/><path d="M30 104 Q50 78 74 94 Q94 106 112 72" fill="none" stroke="$tomato" stroke-width="7" stroke-dasharray="2 14"/><path d="M106 54 L126 74 M126 54 L106 74" stroke="$tomato" stroke-width="9"/>',
  raise = ground .. '<circle cx="34" cy="44" r="20" fill="$chestnut"/><circle cx="126" cy="44" r="20" fill="$chestnut"/><g fill="$woodLight" stroke="none"><circle cx="35" cy="45" r="9"/><circle cx="125" cy="45" r="9"/></g><path d="M80 14 C62 30 14 40 14 90 C14 130 46 144 80 144 C114 144 146 130 146 90 C146 40 98 30 80 14 Z" fill="$chestnut"/><ellipse cx="80" cy="98" rx="46" ry="38" fill="$skin"/>'
    .. '<g fill="$ink" stroke="none"><circle cx="62" cy="98" r="7"/><circle cx="98" cy="98" r="7"/></g><g fill="$tomato" stroke="none" opacity="0.5"><circle cx="48" cy="112" r="8"/><circle cx="112" cy="112" r="8"/></g><path d="M50 80 L70 87 M110 80 L90 87 M72 118 Q80 111 88 118" fill="none" stroke-width="5"/>',
  spirits = ground .. '<g fill="$leaf"><circle cx="40" cy="72" r="32"/></g><g fill="$tomato"><circle cx="120" cy="72" r="32"/></g><circle cx="40" cy="80" r="21" fill="$skin" stroke-width="5"/><circle cx="120" cy="80" r="21" fill="$skin" stroke-width="5"/><circle cx="52" cy="76" r="13" fill="$chestnut"/><circle cx="108" cy="76" r="13" fill="$chestnut"/><circle cx="80" cy="104" r="40" fill="$chestnut"/><circle cx="80" cy="112" r="27" fill="$skin" stroke-width="5"/><g fill="$ink" stroke="none"><circle cx="70" cy="110" r="5"/><circle cx="90" cy="110" r="5"/><circle cx="34" cy="80" r="4"/><circle cx="126" cy="80" r="4"/></g><path d="M74 121 Q80 126 86 121" fill="none" stroke-width="4"/>',
  warm_pot = ground .. '<path d="M56 44 q-10 -14 0 -28 M80 40 q-10 -14 0 -28 M104 44 q-10 -14 0 -28" fill="none" stroke="$tomato" stroke-width="8"/><path d="M24 80 q-18 -4 -16 10 q4 12 20 8 M136 80 q18 -4 16 10 q-4 12 -20 8" fill="none"/><path d="M20 66 H140 C144 118 118 142 80 142 C42 142 16 118 20 66 Z" fill="$chestnutLight"/><path d="M14 56 H146 V74 H14 Z" fill="$chestnut"/><path d="M36 88 Q38 114 54 126" fill="none" stroke="$white" stroke-width="7"/>',
  stoves = ground .. '<path d="M80 58 C52 42 50 22 60 14 C69 7 79 14 80 24 C81 14 91 7 100 14 C110 22 108 42 80 58 Z" fill="$tomato"/>' .. small_pot(44, "$leaf", "$leafShade") .. small_pot(116, "$rank5", "$accentShade"),
  dungeon = ground .. '<path d="M20 142 V74 Q20 18 80 18 Q140 18 140 74 V142 Z" fill="$stone"/><path d="M42 142 V80 Q42 42 80 42 Q118 42 118 80 V142 Z" fill="$chestnut"/><path d="M80 42 V142 M60 50 V142 M100 50 V142" stroke-width="4"/><circle cx="92" cy="98" r="7" fill="$rank5" stroke-width="4"/>',
  rank = ground .. '<path d="M12 96 H58 V142 H12 Z" fill="$sea"/><path d="M102 108 H148 V142 H102 Z" fill="$brick"/><path d="M56 72 H104 V142 H56 Z" fill="$rank5"/>' .. at(80, 38, 0.95, '<path d="' .. star .. '" fill="$glow" stroke-width="6"/>'),
  guild = '<path d="M28 10 V152" stroke-width="12"/><path d="M34 20 H140 L116 58 L140 96 H34 Z" fill="$tomato"/><circle cx="76" cy="58" r="20" fill="$rank5" stroke-width="4"/>',
}

local made = {}
for name, inside in pairs(drawn) do
  made[name] = '<svg xmlns="http://www.w3.org/2000/svg" width="120" height="120"><g transform="scale(0.75)" stroke="$ink" stroke-width="7" stroke-linejoin="round" stroke-linecap="round">' .. inside .. "</g></svg>"
end

-- The bar of tabs, and what lies behind the chosen one.
made.tabs = svg(200, 190, "20 40 20 20", '<path d="M0 16 H200 V200 H0 Z" fill="$shadow" opacity="0.2"/><path d="M-8 24 H208 V200 H-8 Z" fill="$wood" stroke="$ink" stroke-width="7"/><path d="M0 34 H200" stroke="$woodLight" stroke-width="8"/>')
made.chosen = svg(150, 176, "40 40 40 20", '<path d="M6 186 V38 Q6 6 38 6 H112 Q144 6 144 38 V186 Z" fill="$paper" stroke="$ink" stroke-width="6"/><path d="M20 40 Q20 20 40 20 H110 Q130 20 130 40" fill="none" stroke="$white" stroke-width="6" stroke-linecap="round"/>')
-- A quiet strip, for what is only read.
made.strip = svg(80, 64, "30 30 30 30", '<rect width="80" height="64" rx="30" fill="$shadow" fill-opacity="0.55"/>')
-- A bit of dusk, in which the lantern swings while the server is waited for.
made.dusk = '<svg xmlns="http://www.w3.org/2000/svg" width="152" height="152"><radialGradient id="a"><stop offset="0.35" stop-color="$glow" stop-opacity="0.75"/><stop offset="1" stop-color="$glow" stop-opacity="0"/></radialGradient><circle cx="76" cy="76" r="75" fill="$shadow" fill-opacity="0.7"/><circle cx="76" cy="76" r="66" fill="url(#a)"/></svg>'
-- What lies under unfolded buttons.
made.tray = svg(120, 120, "44 44 44 44", '<rect x="4" y="8" width="112" height="110" rx="36" fill="$shadow" opacity="0.25"/><rect x="4" y="4" width="112" height="110" rx="36" fill="$paperEdge" stroke="$ink" stroke-width="6"/><rect x="14" y="14" width="92" height="90" rx="27" fill="$paper"/>')
-- Sticks out of the screen's edge and brings back what was put away there.
made.handle = '<svg xmlns="http://www.w3.org/2000/svg" width="62" height="120"><path d="M-10 6 H28 Q56 6 56 34 V86 Q56 114 28 114 H-10 Z" fill="$paper" stroke="$ink" stroke-width="6"/><path d="M20 42 L36 60 L20 78" fill="none" stroke="$accentShade" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/></svg>'
made.more = '<svg xmlns="http://www.w3.org/2000/svg" width="34" height="34"><path d="M17 5 L30 27 H4 Z" fill="$leaf" stroke="$ink" stroke-width="4" stroke-linejoin="round"/></svg>'
made.less = '<svg xmlns="http://www.w3.org/2000/svg" width="34" height="34"><path d="M17 29 L30 7 H4 Z" fill="$tomato" stroke="$ink" stroke-width="4" stroke-linejoin="round"/></svg>'
for _, set in ipairs { "feast", "partner", "medals", "chat", "talents" } do
  for name, drawn in pairs(dofile(content .. "/art/ui/" .. set .. ".lua")) do made[name] = drawn end
end
return made
