-- Clouds that close over the street, and the fireworks when a restaurant has risen.
local made = {}

local function drawing(width, height, inside)
  return ('<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d">%s</svg>'):format(width, height, inside)
end

local puffs = { { 120, 200, 96 }, { 250, 130, 120 }, { 410, 110, 132 }, { 560, 150, 112 }, { 670, 210, 90 }, { 400, 225, 126 }, { 240, 235, 110 }, { 560, 240, 108 } }
local function cloud(grow, look)
  local parts = {}
  for i, puff in ipairs(puffs) do parts[i] = ('<circle cx="%d" cy="%d" r="%d"/>'):format(puff[1], puff[2], puff[3] + grow) end
  return ('<g %s>%s</g>'):format(look, table.concat(parts))
end
made.cloud = drawing(800, 400, '<g transform="translate(10 34)">' .. cloud(5, 'fill="$paperEdge"') .. cloud(-3, 'fill="$white"')
  .. '<path d="M190 210 Q220 150 290 160 M440 170 Q520 130 580 200" fill="none" stroke="$paperShade" stroke-width="12" stroke-linecap="round"/></g>')

-- Its ends dissolve in the air.
local bands, fading = {}, {}
for i, colour in ipairs { "$tomato", "$accent", "$glow", "$leaf", "$sea", "$rank4" } do
  fading[i] = ('<linearGradient id="band%d" x1="0" y1="0" x2="0" y2="1"><stop offset="0.45" stop-color="%s"/><stop offset="1" stop-color="%s" stop-opacity="0"/></linearGradient>'):format(i, colour, colour)
  bands[i] = ('<path d="M%d 520 A%d %d 0 0 1 %d 520" stroke="url(#band%d)" stroke-width="34"/>'):format(i * 34, 540 - i * 34, 540 - i * 34, 1080 - i * 34, i)
end
made.rainbow = drawing(1080, 520, table.concat(fading) .. '<g fill="none" opacity="0.85">' .. table.concat(bands) .. "</g>")

-- Sparks that fly out: from a small star to a wide flower.
local function sparks(size, inner, outer, colours)
  local rays = {}
  for i = 0, 15 do
    local angle = i * math.pi / 8
    local x, y = math.cos(angle), math.sin(angle)
    local far = outer * (i % 2 == 0 and 1 or 0.72)
    rays[#rays + 1] = ('<path d="M%.1f %.1f L%.1f %.1f" stroke="%s"/>'):format(size / 2 + x * inner, size / 2 + y * inner, size / 2 + x * far, size / 2 + y * far, colours[i % #colours + 1])
  end
  return drawing(size, size, '<g stroke-width="11" stroke-linecap="round">' .. table.concat(rays) .. "</g>")
end
for frame = 1, 4 do
  made["lf_lh0" .. frame] = sparks(420, 12 + 26 * (frame - 1), 40 + 42 * frame, { "$tomato", "$glow", "$accent" })
  made["rg_lh0" .. frame] = sparks(420, 12 + 26 * (frame - 1), 40 + 42 * frame, { "$sea", "$glow", "$berry" })
end
made.firework_red = sparks(180, 22, 78, { "$tomato", "$glow" })
made.firework_blue = sparks(180, 22, 78, { "$sea", "$white" })
made.firework_gold = sparks(180, 22, 78, { "$accent", "$glow" })

return made
