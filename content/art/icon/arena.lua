-- The stages of the arena: a wooden spoon, an iron wok, a copper pot, a silver cover and the golden chestnut.
local things = {
  { "#e9cf9f", "#c98f5a", '<g transform="rotate(38 110 108)"><path d="M101 96 H119 V186 Q110 194 101 186 Z" fill="$wood"/><ellipse cx="110" cy="66" rx="31" ry="38" fill="$woodLight"/><path d="M92 62 Q94 42 110 38" fill="none" stroke="$paper" stroke-width="6"/></g>' },
  { "#c9d2cf", "#7d8a94", '<path d="M32 96 Q18 96 20 110 Q24 120 44 116 M188 96 Q202 96 200 110 Q196 120 176 116" fill="none" stroke-width="10"/><path d="M38 92 H182 C182 142 152 168 110 168 C68 168 38 142 38 92 Z" fill="#59636d"/><ellipse cx="110" cy="92" rx="72" ry="17" fill="#7d8a94"/><path d="M56 116 Q64 142 88 152" fill="none" stroke="#a9b6bd" stroke-width="7"/>' },
  { "#f3cfa4", "#c96b4b", '<path d="M84 48 q-9 -12 0 -24 M112 44 q-9 -12 0 -24 M138 48 q-9 -12 0 -24" fill="none" stroke="$white" stroke-width="7"/><path d="M34 112 Q18 108 20 124 Q26 138 44 132 M186 112 Q202 108 200 124 Q194 138 176 132" fill="none" stroke-width="10"/><path d="M40 98 H180 C184 146 158 174 110 174 C62 174 36 146 40 98 Z" fill="#d9824a"/><path d="M32 84 H188 V102 H32 Z" fill="#c0683a"/><path d="M52 84 Q58 56 110 56 Q162 56 168 84 Z" fill="#e39a62"/><circle cx="110" cy="50" r="10" fill="#c0683a"/><path d="M56 116 Q58 144 82 158" fill="none" stroke="#ffd9b0" stroke-width="7"/>' },
  { "#dbe6ee", "#8fa9c0", '<path d="M30 146 H190 L178 164 H42 Z" fill="#b9c6d0"/><path d="M42 144 Q42 62 110 62 Q178 62 178 144 Z" fill="#e9eff2"/><circle cx="110" cy="52" r="12" fill="#b9c6d0"/><path d="M62 128 Q64 90 94 80" fill="none" stroke="$white" stroke-width="9"/><path d="M146 92 Q160 106 162 130" fill="none" stroke="#b9c6d0" stroke-width="7"/>' },
  { "$glowLight", "$rank5", '<path d="M110 38 C122 56 182 74 180 122 C178 160 146 174 110 174 C74 174 42 160 40 122 C38 74 98 56 110 38 Z" fill="$rank5"/><path d="M46 138 Q110 112 174 138 C166 164 140 174 110 174 C80 174 54 164 46 138 Z" fill="$glow"/><path d="M64 112 Q70 88 92 76" fill="none" stroke="$white" stroke-width="9"/><path d="M176 40 l6 14 14 6 -14 6 -6 14 -6 -14 -14 -6 14 -6 Z M34 56 l4 10 10 4 -10 4 -4 10 -4 -10 -10 -4 10 -4 Z" fill="$white" stroke-width="4"/>' },
}

local made = {}
for i, thing in ipairs(things) do
  made["arena_" .. i] = { 220, 220, ('<circle cx="110" cy="114" r="100" fill="$shadow" opacity="0.2"/><g stroke="$ink" stroke-width="7" stroke-linejoin="round" stroke-linecap="round"><circle cx="110" cy="108" r="100" fill="%s"/><circle cx="110" cy="108" r="84" fill="%s" stroke-width="4"/>%s</g>')
    :format(thing[2], thing[1], thing[3]) }
end
return made
