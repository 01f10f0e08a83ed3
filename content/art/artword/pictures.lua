-- Words that are pictures: each character stands on a lantern's glow, as if written with a broad brush.
local made = {}

local function word(character, colour, size)
  local text = ('x="110" y="%g" font-family="Noto Sans CJK SC" font-weight="900" font-size="%d" text-anchor="middle"'):format(110 + size * 0.36, size)
  return ([[<svg xmlns="http://www.w3.org/2000/svg" width="220" height="220">
    <text %s fill="none" stroke="$ink" stroke-width="38" stroke-linejoin="round">%s</text>
    <text %s fill="none" stroke="$white" stroke-width="22" stroke-linejoin="round">%s</text>
    <text %s fill="%s">%s</text>
  </svg>]]):format(text, character, text, character, text, colour, character)
end

local colours = { "$tomato", "$accent", "$rank5", "$leafShade", "$sea" }
for i, character in ipairs { "美", "食", "节", "开", "场" } do made["zxh_kswz" .. i] = word(character, colours[i], 164) end
for i, character in ipairs { "圆", "满", "成", "功" } do made["zxh_ymcg_wz" .. i] = word(character, colours[i], 164) end

-- The title over what a fair has brought.
made.fair_title = [[<svg xmlns="http://www.w3.org/2000/svg" width="905" height="250">
  <g stroke="$ink" stroke-width="8" stroke-linejoin="round">
    <path d="M20 96 H190 V214 H20 L66 155 Z M885 96 H715 V214 H885 L839 155 Z" fill="$tomatoShade"/>
    <path d="M110 60 Q452 18 795 60 V186 Q452 144 110 186 Z" fill="$tomato"/>
  </g>
  <path d="M132 78 Q452 38 773 78" fill="none" stroke="$white" stroke-width="6" opacity="0.45"/>
  <text x="452" y="134" font-family="Noto Sans CJK SC" font-weight="900" font-size="76" text-anchor="middle" letter-spacing="10" fill="$white" stroke="$ink" stroke-width="14" stroke-linejoin="round" paint-order="stroke">美食节账本</text>
</svg>]]
-- What shines behind the words, and what hangs above them.
local rays = {}
for i = 0, 11 do rays[i + 1] = ('<path d="M0 0 L-62 -500 H62 Z" transform="rotate(%d)"/>'):format(i * 30) end
made.fair_rays = '<svg xmlns="http://www.w3.org/2000/svg" width="1000" height="1000"><g transform="translate(500 500)" fill="$glow" opacity="0.35">' .. table.concat(rays) .. "</g></svg>"
made.fair_lantern = '<svg xmlns="http://www.w3.org/2000/svg" width="160" height="240"><part name="lantern"/></svg>'

-- How a duel ended: what slips out, and who let it slip. The game shrinks them to 260 units.
local function result(text, colour, under, cloth, fold)
  local function letters(x, y, size, more) return ('x="%g" y="%g" font-family="Noto Sans CJK SC" font-weight="900" font-size="%g" text-anchor="middle" stroke-linejoin="round" %s'):format(x, y, size, more or "") end
  local large, small = letters(260, 262, 236, 'letter-spacing="-8"'), letters(260, 396, 62, 'letter-spacing="10"')
  return ([[<svg xmlns="http://www.w3.org/2000/svg" width="520" height="520">
    <text %s fill="none" stroke="$ink" stroke-width="54">%s</text><text %s fill="none" stroke="$white" stroke-width="30">%s</text><text %s fill="%s">%s</text>
    <g stroke="$ink" stroke-width="9" stroke-linejoin="round"><path d="M46 344 H120 V436 H46 L72 390 Z M474 344 H400 V436 H474 L448 390 Z" fill="%s"/><path d="M96 326 H424 V416 H96 Z" fill="%s"/></g>
    <text %s fill="$white">%s</text></svg>]]):format(large, text, large, text, large, colour, text, fold, cloth, small, under)
end
made.battle_victory_f = result("真香", "$tomato", "赢了", "$tomato", "$tomatoShade")
made.battle_failed_f = result("饱了", "$sea", "输了", "$sea", "$seaShade")

return made
