-- Coins, tickets, drinks, presents, tools: 160 units square. Outlines come from outside; `soft` has none.
local function soft(inside) return '<g stroke="none">' .. inside .. "</g>" end
local ground = soft '<ellipse cx="84" cy="142" rx="46" ry="8" fill="$shadow" opacity="0.18"/>'
local star = dofile(content .. "/art/parts/shapes.lua").star

local function coin(rim, face, mark)
  return ('<circle cx="80" cy="88" r="58" fill="%s"/><circle cx="80" cy="78" r="58" fill="%s"/><circle cx="80" cy="78" r="43" fill="%s" stroke-width="4"/>'):format(rim, rim, face)
    .. soft '<path d="M34 66 a48 48 0 0 1 28 -32" fill="none" stroke="$white" stroke-width="9" opacity="0.8"/>' .. mark
end

local function ticket(colour, mark)
  return ('<g transform="rotate(-12 80 80)"><path d="M12 44 H148 V66 a14 14 0 0 0 0 28 V116 H12 V94 a14 14 0 0 0 0 -28 Z" fill="%s"/><path d="M110 52 V108" stroke="$white" stroke-width="5" stroke-dasharray="3 12"/>%s</g>'):format(colour, mark)
end

local function hourglass(frame, sand)
  return ground .. ('<path d="M46 26 H114 Q114 62 90 80 Q114 98 114 134 H46 Q46 98 70 80 Q46 62 46 26 Z" fill="#e6f3f0"/><path d="M56 52 H104 Q98 66 80 78 Q62 66 56 52 Z M54 132 Q58 108 80 104 Q102 108 106 132 Z" fill="%s" stroke-width="4"/><path d="M36 16 H124 V32 H36 Z M36 128 H124 V144 H36 Z" fill="%s"/>'):format(sand, frame)
end

local function biscuit(x, y, size)
  return ('<g transform="translate(%g %g) scale(%g)"><circle r="20" fill="$woodLight"/><g fill="$chestnutShade" stroke="none"><circle cx="-7" cy="-8" r="4"/><circle cx="8" cy="-5" r="4.5"/><circle cx="-3" cy="8" r="4.5"/></g></g>'):format(x, y, size or 1)
end

local function equip(mark) return ground .. mark end

return {
  exp_icon = ('<g transform="translate(80 82) scale(2.2)"><path d="%s" fill="$rank5" stroke-width="3"/></g>'):format(star) .. soft '<path d="M50 66 L68 62 L76 44" fill="none" stroke="$white" stroke-width="8"/>',
  card_exp_icon = '<path d="M40 26 H112 Q124 26 124 38 V134 H52 Q36 134 36 120 V36 Q36 26 46 26 Z" fill="$sea"/><path d="M52 134 Q40 134 40 122 Q40 112 52 112 H124 V134 Z" fill="$white"/><path d="M56 26 V110" stroke="$seaShade"/>'
    .. ('<g transform="translate(90 68) scale(0.85)"><path d="%s" fill="$glow" stroke-width="6"/></g>'):format(star),
  popularity_icon = '<path d="M80 136 C30 104 16 78 20 54 C24 26 62 20 80 48 C98 20 136 26 140 54 C144 78 130 104 80 136 Z" fill="$berry"/>' .. soft '<path d="M36 62 Q36 44 52 40" fill="none" stroke="$white" stroke-width="10" opacity="0.8"/>',
  talent_icon = coin("$seaShade", "#bfe3e0", '<path d="M80 54 C60 64 56 84 62 102 C80 104 100 92 100 66 Q92 56 80 54 Z" fill="$leaf"/><path d="M64 104 Q74 82 90 70" fill="none" stroke-width="4"/>'),
  fair_ticket_icon = ticket("$accent", '<path d="M36 78 H84 Q82 104 60 104 Q38 104 36 78 Z" fill="$white" stroke-width="5"/><path d="M52 68 q-6 -7 0 -14 M68 68 q-6 -7 0 -14" fill="none" stroke="$white" stroke-width="6"/>'),
  arena_coin_icon = coin("$wood", "$woodLight", '<g transform="rotate(-38 80 80)"><path d="M80 62 V112" stroke-width="13"/><path d="M80 62 V112" stroke="$white" stroke-width="5"/><ellipse cx="80" cy="54" rx="10" ry="14" fill="$white" stroke-width="5"/></g><g transform="rotate(38 80 80)"><path d="M80 62 V112" stroke-width="13"/><path d="M80 62 V112" stroke="$white" stroke-width="5"/><ellipse cx="80" cy="54" rx="10" ry="14" fill="$white" stroke-width="5"/></g>'),
  keepsake_icon = ground .. '<path d="M80 44 C52 34 58 8 80 14 C102 8 108 34 80 44" fill="none" stroke="$tomato" stroke-width="8"/><path d="M52 42 H108 L122 58 V136 H38 V58 Z" fill="$woodLight"/>'
    .. soft '<path d="M50 64 V124" stroke="$white" stroke-width="7" stroke-linecap="round" opacity="0.7"/>' .. '<path d="M80 124 C46 100 52 72 68 74 Q76 75 80 84 Q84 75 92 74 C108 72 114 100 80 124 Z" fill="$tomato"/>',
  lottery_icon = ticket("$berry", ('<g transform="translate(60 80) scale(0.8)"><path d="%s" fill="$glow" stroke-width="5"/></g>'):format(star)),
  -- Hot chocolate in a mug, milk with honey in a bottle.
  vim_icon = ground .. '<path d="M116 74 Q150 70 148 96 Q146 120 110 118" fill="none" stroke-width="23"/><path d="M116 74 Q150 70 148 96 Q146 120 110 118" fill="none" stroke="$tomato" stroke-width="11"/>'
    .. '<path d="M20 58 H122 L116 128 Q114 144 98 144 H44 Q28 144 26 128 Z" fill="$tomato"/><path d="M24 96 H119 L117 114 H25 Z" fill="$white" stroke-width="4"/><ellipse cx="71" cy="58" rx="51" ry="17" fill="$tomato"/><ellipse cx="71" cy="59" rx="41" ry="11" fill="#6d3d26" stroke-width="4"/>'
    .. '<path d="M50 50 L66 46 L70 58 L54 62 Z M76 54 L92 52 L94 63 L79 65 Z" fill="$white" stroke-width="4"/>' .. soft '<path d="M35 74 L37 88" fill="none" stroke="$white" stroke-width="7" opacity="0.7"/>'
    .. '<path d="M58 34 q-8 -9 0 -19 M84 34 q-8 -9 0 -19" fill="none" stroke="$white" stroke-width="11"/><path d="M58 34 q-8 -9 0 -19 M84 34 q-8 -9 0 -19" fill="none" stroke="$paperEdge" stroke-width="5"/>',
  energy_icon = ground .. '<path d="M62 22 H98 V46 Q120 60 120 82 V130 Q120 144 106 144 H54 Q40 144 40 130 V82 Q40 60 62 46 Z" fill="$white"/><path d="M56 12 H104 V32 H56 Z" fill="#f5b03c"/>'
    .. '<path d="M41 76 Q50 64 60 76 Q66 92 74 78 Q84 62 92 80 Q100 94 108 76 Q114 68 119 76 V62 Q112 54 98 46 H62 Q46 54 41 68 Z" fill="#f5b03c" stroke-width="4"/>'
    .. '<path d="M80 94 L98 104 V124 L80 134 L62 124 V104 Z" fill="$glow" stroke-width="4"/>' .. soft '<path d="M52 96 V128" fill="none" stroke="$paperShade" stroke-width="7"/>',
  lock_icon = ground .. '<path d="M52 74 V52 Q52 24 80 24 Q108 24 108 52 V74" fill="none" stroke-width="22"/><path d="M52 74 V52 Q52 24 80 24 Q108 24 108 52 V74" fill="none" stroke="$rank1" stroke-width="10"/><rect x="34" y="68" width="92" height="72" rx="16" fill="$rank5"/><circle cx="80" cy="98" r="9" fill="$ink"/><path d="M80 100 V120" stroke-width="8"/>',
  stone_icon = ground .. '<path d="M46 58 L78 24 L118 50 L126 100 L84 138 L38 112 Z" fill="$rank4"/><path d="M46 58 L84 72 L118 50 M84 72 V138 M84 72 L78 24" fill="none" stroke-width="4"/>' .. soft '<path d="M52 64 L82 76 L82 128 L44 106 Z" fill="$white" opacity="0.3"/>',
  speed_small_icon = hourglass("$woodLight", "$glow"),
  speed_big_icon = hourglass("$rank5", "$tomato"),

  -- Presents.
  gift_letter = ground .. '<path d="M16 46 H144 V124 H16 Z" fill="$paper"/><path d="M16 46 L80 98 L144 46 M16 124 L62 84 M144 124 L98 84" fill="none"/><path d="M80 112 C62 100 62 86 72 86 Q79 86 80 94 Q81 86 88 86 C98 86 98 100 80 112 Z" fill="$tomato" stroke-width="4"/>',
  -- Letters that call partners: one more star for who is here, and a portrait of who isn't yet.
  letter_star = ground .. '<path d="M16 50 H144 V132 H16 Z" fill="$berry"/><path d="M16 132 L62 92 M144 132 L98 92" fill="none"/><path d="M16 50 L80 104 L144 50 Z" fill="#f3a9b4"/>' .. ('<g transform="translate(80 78) scale(1.5)"><path d="%s" fill="$rank5" stroke-width="4"/></g>'):format(star),
  letter_partner = ground .. '<g transform="translate(16 8) scale(0.8)"><path d="M10 84 L80 40 L150 84 V146 H10 Z" fill="$seaShade"/><path d="M22 2 H138 V130 H22 Z" fill="$glowLight"/>' -- it fits a round dish
    .. '<path d="M30 134 Q32 106 62 102 H98 Q128 106 130 134 Z" fill="$tomato" stroke-width="5"/><path d="M48 58 H112 Q114 106 80 108 Q46 106 48 58 Z" fill="#ffdcb8" stroke-width="5"/><path d="M68 78 v5 M92 78 v5" stroke-width="9"/><path d="M71 93 Q80 100 89 93" fill="none" stroke-width="5"/><path d="M46 66 L44 48 Q22 42 32 24 Q42 10 56 16 Q66 4 80 4 Q94 4 104 16 Q118 10 128 24 Q138 42 116 48 L114 66 Q80 74 46 66 Z" fill="$white" stroke-width="6"/>'
    .. '<path d="M10 92 L80 132 L150 92 V146 H10 Z" fill="$sea"/><path d="M10 146 L56 120 M150 146 L104 120" fill="none"/></g>' .. ('<g transform="translate(80 30) scale(0.62)"><path d="%s" fill="$rank5" stroke-width="4"/></g>'):format(star),
  gift_flowers = '<path d="M44 66 L116 66 L90 146 H70 Z" fill="$paper"/><path d="M60 66 L78 146 M100 66 L82 146" fill="none" stroke="$paperEdge" stroke-width="5"/><g fill="$berry"><circle cx="48" cy="54" r="19"/><circle cx="112" cy="54" r="19"/></g><circle cx="80" cy="36" r="20" fill="$glow"/><circle cx="80" cy="64" r="18" fill="$white"/><g fill="$rank5" stroke-width="3"><circle cx="48" cy="54" r="7"/><circle cx="112" cy="54" r="7"/><circle cx="80" cy="36" r="7"/><circle cx="80" cy="64" r="6"/></g><path d="M62 104 Q80 96 98 104 L94 116 Q80 110 66 116 Z" fill="$tomato"/>',
  gift_music = ground -- a chestnut turns before the mirror
    .. '<path d="M24 84 L36 18 H124 L136 84 Z" fill="$woodLight"/><path d="M42 78 L51 32 H109 L118 78 Z" fill="#cfe8ea" stroke-width="4"/>' .. soft '<path d="M58 70 L66 42 M74 52 L77 42" fill="none" stroke="$white" stroke-width="7" stroke-linecap="round"/>'
    .. '<path d="M80 84 V72" stroke="$ink" stroke-width="9"/><path d="M80 38 C75 44 61 45 61 60 C61 71 70 74 80 74 C90 74 99 71 99 60 C99 45 85 44 80 38 Z" fill="$chestnut" stroke-width="5"/><path d="M63 65 Q80 56 97 65 Q94 74 80 74 Q66 74 63 65 Z" fill="$glowLight" stroke-width="3"/>'
    .. '<path d="M138 116 H152 V98" fill="none" stroke-width="7"/><circle cx="152" cy="95" r="6" fill="$tomato" stroke-width="4"/><path d="M18 84 H142 V134 Q142 142 134 142 H26 Q18 142 18 134 Z" fill="$tomato"/><path d="M18 84 H142 V96 H18 Z" fill="$rank5"/>'
    .. '<path d="M66 128 V108 L92 104 V124" fill="none" stroke="$ink" stroke-width="5"/><ellipse cx="60" cy="128" rx="7" ry="5" fill="$glow" stroke-width="4"/><ellipse cx="86" cy="124" rx="7" ry="5" fill="$glow" stroke-width="4"/>',
  gift_cookies = ground -- a jar, and one biscuit that didn't fit
    .. '<path d="M38 44 H104 Q118 56 118 76 V126 Q118 142 102 142 H40 Q24 142 24 126 V76 Q24 56 38 44 Z" fill="#e6f3f0"/><g stroke-width="4">' .. biscuit(50, 122) .. biscuit(90, 122) .. biscuit(70, 98) .. biscuit(46, 82) .. biscuit(96, 84) .. "</g>"
    .. soft '<path d="M35 74 Q35 62 44 56 M35 88 V104" fill="none" stroke="#ffffff" stroke-width="8" stroke-linecap="round"/>' .. '<path d="M30 26 H112 V46 H30 Z" fill="$tomato"/><path d="M62 14 H80 V26 H62 Z" fill="$glow" stroke-width="5"/>' .. biscuit(126, 118, 1.2),

  -- What partners wear.
  equip_knife = equip '<path d="M24 116 L104 36 Q126 18 134 30 Q134 62 74 122 L52 128 Z" fill="#dfe6e4"/><path d="M40 112 L116 36" fill="none" stroke="$white" stroke-width="6"/><path d="M50 104 L70 124 L42 150 Q30 154 22 146 Q18 138 24 130 Z" fill="$chestnut"/>',
  equip_apron = equip '<path d="M56 28 H104 L108 62 Q134 78 130 142 H30 Q26 78 52 62 Z" fill="$tomato"/><path d="M56 28 Q80 2 104 28" fill="none"/><path d="M54 96 H106 V118 Q80 128 54 118 Z" fill="$white"/><path d="M52 62 Q30 60 18 74 M108 62 Q130 60 142 74" fill="none"/>',
  equip_tray = equip '<path d="M34 88 Q34 34 80 34 Q126 34 126 88 Z" fill="#dfe6e4"/><circle cx="80" cy="26" r="9" fill="$rank5"/><path d="M48 80 Q50 52 74 46" fill="none" stroke="$white" stroke-width="8"/><ellipse cx="80" cy="96" rx="66" ry="15" fill="$rank1"/><path d="M58 112 Q80 124 102 112 V136 Q80 146 58 136 Z" fill="#ffdcb8"/>',
  equip_bell = equip '<path d="M80 24 C50 24 46 56 44 84 Q42 100 26 110 H134 Q118 100 116 84 C114 56 110 24 80 24 Z" fill="$rank5"/><path d="M24 110 H136 V124 H24 Z" fill="$accentShade"/><circle cx="80" cy="134" r="11" fill="$rank5"/><path d="M60 82 Q60 50 72 42" fill="none" stroke="$white" stroke-width="8"/><path d="M68 24 Q80 8 92 24" fill="none"/>',
  equip_shoes = equip '<g fill="$sea"><path d="M52 62 Q52 38 76 40 L92 44 Q98 64 126 68 Q144 72 142 92 H52 Z"/><path d="M18 102 Q18 78 42 80 L58 84 Q64 104 92 108 Q110 112 108 132 H18 Z"/></g><path d="M50 90 H144 V102 H50 Z M16 130 H110 V142 H16 Z" fill="$white"/><path d="M58 84 Q48 92 34 90 M92 44 Q82 52 68 50" fill="none"/>',
  equip_ladle = equip '<path d="M118 12 Q134 10 132 26 L102 96 L86 90 Z" fill="$woodLight"/><path d="M22 84 H114 Q114 138 68 138 Q22 138 22 84 Z" fill="$chestnutLight"/><ellipse cx="68" cy="84" rx="46" ry="15" fill="$glow"/>' .. soft '<path d="M36 106 Q42 122 56 126" fill="none" stroke="$white" stroke-width="7" opacity="0.6"/>',
  equip_abacus = equip '<path d="M16 30 H144 V132 H16 Z" fill="$woodLight"/><path d="M30 44 H130 V118 H30 Z" fill="$paper"/><path d="M50 44 V118 M80 44 V118 M110 44 V118" fill="none" stroke-width="4"/><path d="M30 68 H130" stroke-width="8"/><g fill="$tomato" stroke-width="4"><ellipse cx="50" cy="56" rx="12" ry="7"/><ellipse cx="80" cy="57" rx="12" ry="7"/><ellipse cx="110" cy="56" rx="12" ry="7"/><ellipse cx="50" cy="108" rx="12" ry="7"/><ellipse cx="50" cy="92" rx="12" ry="7"/><ellipse cx="80" cy="108" rx="12" ry="7"/><ellipse cx="80" cy="82" rx="12" ry="7"/><ellipse cx="110" cy="92" rx="12" ry="7"/><ellipse cx="110" cy="78" rx="12" ry="7"/></g>',
  equip_horn = equip '<path d="M58 92 L66 138 H88 L80 98 Z" fill="$woodLight"/><path d="M30 60 L112 22 V126 L30 96 Z" fill="$tomato"/><ellipse cx="114" cy="74" rx="18" ry="52" fill="$white"/><ellipse cx="116" cy="74" rx="7" ry="24" fill="$tomatoShade"/><path d="M18 58 H36 V98 H18 Z" fill="$glow"/>',
  equip_glasses = '<path d="M16 70 Q14 36 40 34 M144 70 Q146 36 120 34" fill="none" stroke-width="9"/><path d="M66 80 Q80 66 94 80" fill="none" stroke-width="10"/><g fill="$chestnut"><circle cx="44" cy="90" r="34"/><circle cx="116" cy="90" r="34"/></g><g fill="#e6f3f0" stroke-width="4"><circle cx="44" cy="90" r="23"/><circle cx="116" cy="90" r="23"/></g>' .. soft '<path d="M32 90 L46 74 M104 90 L118 74" fill="none" stroke="$white" stroke-width="8" stroke-linecap="round"/>',
  equip_umbrella = equip '<path d="M80 70 V128 Q80 146 98 142" fill="none" stroke-width="17"/><path d="M80 70 V128 Q80 146 98 142" fill="none" stroke="$woodLight" stroke-width="7"/><path d="M10 86 Q20 22 80 16 Q140 22 150 86 Q132 74 115 86 Q98 74 80 86 Q62 74 45 86 Q28 74 10 86 Z" fill="$berry"/><path d="M80 16 Q52 40 45 86 M80 16 Q108 40 115 86 M80 16 V86" fill="none" stroke-width="4"/><path d="M80 6 V18" stroke-width="10"/>',
  equip_fan = equip '<path d="M80 138 L8 70 Q36 18 80 18 Q124 18 152 70 Z" fill="$glow"/><path d="M80 138 L48 108 Q62 88 80 88 Q98 88 112 108 Z" fill="$chestnut"/><path d="M80 138 L32 44 M80 138 L56 28 M80 138 V18 M80 138 L104 28 M80 138 L128 44" fill="none" stroke-width="4"/><circle cx="80" cy="136" r="8" fill="$tomato"/>',
  equip_hat = equip '<path d="M40 98 C4 94 8 40 46 46 C52 12 108 12 114 46 C152 40 156 94 120 98 V138 H40 Z" fill="$white"/><path d="M40 112 H120 V138 H40 Z" fill="$tomato"/><path d="M62 96 V74 M98 96 V74" fill="none"/>',

  -- What visitors and cooks have to say.
  AI_cook_event = '<path d="M26 84 q-20 -2 -18 12 q4 12 22 8 M134 84 q20 -2 18 12 q-4 12 -22 8" fill="none"/><path d="M22 72 H138 C140 120 118 142 80 142 C42 142 20 120 22 72 Z" fill="$sea"/><path d="M16 62 H144 V80 H16 Z" fill="$seaShade"/><path d="M36 94 Q38 114 52 126" fill="none" stroke="$white" stroke-width="8"/><path d="M56 48 q-12 -13 0 -28 M80 44 q-12 -13 0 -28 M104 48 q-12 -13 0 -28" fill="none" stroke="$white" stroke-width="13"/><path d="M56 48 q-12 -13 0 -28 M80 44 q-12 -13 0 -28 M104 48 q-12 -13 0 -28" fill="none" stroke="$tomato" stroke-width="7"/>',
  AI_business_event = '<path d="M80 12 C118 12 146 36 146 70 C146 104 118 126 84 126 L50 150 L54 120 C28 112 14 92 14 70 C14 36 42 12 80 12 Z" fill="$white"/><path d="M80 38 V80" stroke="$tomato" stroke-width="16"/><circle cx="80" cy="102" r="8" fill="$tomato" stroke="none"/>',

  -- Stages of a way: an empty bowl, and one that somebody has filled.
  level_node_0 = '<path d="M18 68 H142 Q140 128 98 136 H62 Q20 128 18 68 Z" fill="#e9dcc0" stroke-width="12"/>',
  level_node_1 = '<path d="M58 46 q-12 -14 0 -30 M102 46 q-12 -14 0 -30" fill="none" stroke="$white" stroke-width="12"/><path d="M28 70 Q36 44 80 44 Q124 44 132 70 Z" fill="$glow" stroke-width="12"/><path d="M18 68 H142 Q140 128 98 136 H62 Q20 128 18 68 Z" fill="$tomato" stroke-width="12"/>',
}
