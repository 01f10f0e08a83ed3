-- The day on which a spirit has grown up: light from behind, flags, and a step to stand on.
local scene = dofile(content .. "/art/parts/shapes.lua").scene
local rays = {}
for i = 0, 17 do
  local a, b = i * math.pi / 9, (i + 0.5) * math.pi / 9
  rays[#rays + 1] = ("M540 760 L%.0f %.0f L%.0f %.0f Z"):format(540 + 1600 * math.cos(a), 760 + 1600 * math.sin(a), 540 + 1600 * math.cos(b), 760 + 1600 * math.sin(b))
end
local function flags(y, sag, from)
  local colours = { "$tomato", "$white", "$leaf", "$rank5", "$sea", "$berry" }
  local out = { ('<path d="M-10 %d Q540 %d 1090 %d" fill="none" stroke="$ink" stroke-width="6"/>'):format(y, y + sag * 2, y) }
  for i = 0, 11 do
    local x = 32 + i * 92
    local t = (x + 10) / 1100
    local top = y + 4 * sag * t * (1 - t)
    out[#out + 1] = ('<path d="M%d %.0f h62 l-31 62 Z" fill="%s" stroke="$ink" stroke-width="6" stroke-linejoin="round"/>'):format(x, top, colours[(i + from) % 6 + 1])
  end
  return table.concat(out)
end
local bits, seed = {}, 11
local function roll() seed = (seed * 1103515245 + 12345) % 2147483648 return seed / 2147483648 end
for i = 1, 46 do
  bits[i] = ('<rect x="-9" y="-5" width="18" height="10" rx="3" transform="translate(%.0f %.0f) rotate(%.0f)" fill="%s"/>'):format(roll() * 1080, 260 + roll() * 900, roll() * 180, ({ "$tomato", "$leaf", "$sea", "$berry", "$white" })[i % 5 + 1])
end
return {
  grown = scene('<radialGradient id="g" gradientUnits="userSpaceOnUse" cx="540" cy="760" r="1100"><stop offset="0" stop-color="#ffe9a8"/><stop offset="0.45" stop-color="#f9b75c"/><stop offset="1" stop-color="#c9663a"/></radialGradient><rect y="-240" width="1080" height="2400" fill="url(#g)"/>'
    .. ('<path d="%s" fill="#fff3cf" opacity="0.32"/>'):format(table.concat(rays, " ")) .. table.concat(bits) .. flags(0, 40, 0) .. flags(76, 50, 3)
    -- A pot turned over makes the best step.
    .. '<ellipse cx="540" cy="1300" rx="380" ry="34" fill="$shadow" opacity="0.3"/><g stroke="$ink" stroke-width="8" stroke-linejoin="round"><path d="M250 1120 C240 1200 210 1250 200 1290 Q540 1330 880 1290 C870 1250 840 1200 830 1120 Z" fill="$chestnutLight"/><path d="M222 1226 Q540 1268 858 1226" fill="none" stroke="$glow" stroke-width="20"/><ellipse cx="540" cy="1120" rx="290" ry="46" fill="#e0a070"/></g><path d="M290 1150 Q284 1210 262 1256" fill="none" stroke="$white" stroke-width="13" stroke-linecap="round" opacity="0.6"/>'),
}
