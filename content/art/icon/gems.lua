-- Diamonds as the price list shows them: one, two, a heap, and then in what there is to carry them.
local function gem(x, y, size, turn)
  return ('<g stroke="none" transform="translate(%g %g) rotate(%g) scale(%.3f) translate(-60 -60)"><part name="gem"/></g>'):format(x, y, turn or 0, size / 120)
end
local ground = '<ellipse cx="80" cy="146" rx="56" ry="8" fill="$shadow" opacity="0.2" stroke="none"/>'
local function pile(y, size)
  return gem(54, y - size * 0.5, size, -14) .. gem(108, y - size * 0.5, size, 12) .. gem(80, y - size * 0.72, size) .. gem(42, y, size, -22) .. gem(118, y, size, 20) .. gem(80, y, size, 4)
end

return {
  pay_icon_101 = ground .. gem(80, 96, 92),
  pay_icon_102 = ground .. gem(54, 92, 76, -12) .. gem(104, 102, 80, 10),
  pay_icon_103 = ground .. gem(80, 56, 70) .. gem(46, 104, 72, -12) .. gem(114, 104, 72, 12),
  pay_icon_104 = ground .. pile(76, 54) .. '<path d="M14 84 H146 C146 122 118 142 80 142 C42 142 14 122 14 84 Z" fill="$white"/><path d="M24 100 Q80 112 136 100" fill="none" stroke="$sea" stroke-width="8"/>',
  pay_icon_105 = ground .. '<path d="M26 82 C26 0 134 0 134 82" fill="none" stroke="$woodShade" stroke-width="12"/>' .. pile(74, 54)
    .. '<path d="M12 80 H148 L130 144 H30 Z" fill="$woodLight"/><path d="M20 102 H140 M26 124 H134 M52 82 L58 142 M80 82 V142 M108 82 L102 142" fill="none" stroke="$woodShade" stroke-width="5"/>',
  pay_icon_106 = ground .. '<path d="M16 64 Q16 14 80 14 Q144 14 144 64 Z" fill="$chestnut"/>' .. pile(74, 56)
    .. '<rect x="10" y="82" width="140" height="62" rx="8" fill="$chestnutLight"/><path d="M38 82 V144 M122 82 V144" stroke="$rank5" stroke-width="12"/><rect x="64" y="76" width="32" height="34" rx="6" fill="$rank5"/><path d="M80 90 V98" stroke-width="7"/>',
}
