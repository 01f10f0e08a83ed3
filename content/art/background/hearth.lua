-- The home of the hearth spirits: a wall of warm bricks, a mantelpiece for their pots, and the hearth below, cold and lit.
local iso = dofile(content .. "/art/parts/iso.lua")
local mix = iso.mix

local function svg(width, height, inside, more) return ('<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d" %s>%s</svg>'):format(width, height, more or "", inside) end
local function path(d, fill, width, more) return ('<path d="%s" fill="%s" stroke="$ink" stroke-width="%g" stroke-linejoin="round" stroke-linecap="round" %s/>'):format(d, fill, width or 7, more or "") end
local function plain(d, fill, opacity) return ('<path d="%s" fill="%s" opacity="%g"/>'):format(d, fill, opacity or 1) end
local shapes = dofile(content .. "/art/parts/shapes.lua")
local dice = shapes.dice

-- Some bricks of a wall; the others are left to be imagined.
local function bricks(x0, y0, x1, y1, colour, part, seed)
  local roll, out = dice(seed), {}
  for row = 0, (y1 - y0) // 54 do
    for x = x0 - (row % 2) * 62, x1, 124 do
      local pick = roll()
      if pick < part then
        out[#out + 1] = ('<rect x="%d" y="%d" width="112" height="43" rx="10" fill="%s" opacity="%g"/>'):format(x + 6, y0 + row * 54 + 6, pick < part / 2 and mix(colour, "#ffd9a0", 0.16) or mix(colour, "#3a1f2a", 0.2), 0.75)
      end
    end
  end
  return table.concat(out)
end

local wall = "#a5644c"

local function stones()
  local out = {}
  local function stone(d, i) out[#out + 1] = path(d, i % 2 == 0 and "#e3bd8c" or "#d3a574", 7) end
  for i = 0, 3 do -- the posts
    local y = 900 + i * 114
    stone(("M104 %d H176 V%d H104 Z"):format(y, y + 114), i)
    stone(("M904 %d H976 V%d H904 Z"):format(y, y + 114), i + 1)
  end
  local function at(turn, far)
    local a = math.rad(turn)
    return ("%.0f %.0f"):format(540 + (364 + far) * math.cos(a), 900 - (260 + far) * math.sin(a))
  end
  for i = 0, 10 do
    local a, b = i * 180 / 11, (i + 1) * 180 / 11
    stone(("M%s L%s L%s L%s L%s L%s Z"):format(at(a, 0), at(a, 72), at((a + b) / 2, 74), at(b, 72), at(b, 0), at((a + b) / 2, 2)), i + 1)
  end
  return table.concat(out)
end
local arch = "M176 1352 V900 " .. (function()
  local out = {}
  for i = 0, 22 do
    local a = math.rad(180 - i * 180 / 22)
    out[#out + 1] = ("L%.0f %.0f"):format(540 + 364 * math.cos(a), 900 - 260 * math.sin(a))
  end
  return table.concat(out, " ")
end)() .. " V1352 Z"

local function hanging(x, y, inside) return ('<g transform="translate(%d %d)">%s</g>'):format(x, y, inside) end
local ladle = path("M0 -4 V96", "none", 20) .. '<path d="M0 0 V94" stroke="$stone" stroke-width="8" stroke-linecap="round"/>' .. path("M-30 92 H30 Q30 136 0 136 Q-30 136 -30 92 Z", "$stone", 7) .. plain("M6 98 H26 Q26 130 4 132 Z", "$shadow", 0.2)
local function string_of(colours)
  local out = { path("M0 -6 V150", "none", 5) }
  for i = 0, 5 do
    local s = i % 2 == 0 and -1 or 1
    out[#out + 1] = path(("M%d %d q%d -16 %d 12 q%d 36 %d 44 q%d -20 %d -56 Z"):format(s * 2, 14 + i * 22, s * 20, s * 26, s * 2, -s * 10, -s * 20, -s * 16), colours[i % #colours + 1], 5)
  end
  return table.concat(out)
end

local scene = ('<rect y="-240" width="1080" height="2400" fill="%s"/>'):format(wall) .. bricks(0, 130, 1080, 1380, wall, 0.34, 7) .. bricks(0, -194, 1080, 76, wall, 0.34, 9)
  .. '<radialGradient id="warm" gradientUnits="userSpaceOnUse" cx="540" cy="1000" r="980"><stop offset="0.25" stop-color="#ffc069" stop-opacity="0.35"/><stop offset="0.6" stop-color="#7a3b3f" stop-opacity="0"/><stop offset="1" stop-color="#3a1f2a" stop-opacity="0.55"/></radialGradient><rect y="-240" width="1080" height="2400" fill="url(#warm)"/>'
  -- What is out of use hangs beside the hearth.
  .. hanging(48, 700, ladle) .. hanging(1030, 690, string_of { "$tomato", "$tomatoShade" })
  .. path("M10 698 H88 M996 688 H1066", "none", 9)
  .. plain(arch, "#40241f") .. ('<clipPath id="in"><path d="%s"/></clipPath><g clip-path="url(#in)">'):format(arch) .. bricks(176, 640, 904, 1300, "#40241f", 0.4, 31)
  .. plain("M176 640 H904 V1352 H176 Z", "$shadow", 0.15) .. "</g>"
  .. path(arch, "none", 8) .. stones()
  -- The ledge before the fire, and the floor.
  .. plain("M0 1380 H1080 V2160 H0 Z", "#8a5536") .. path("M-10 1440 H1090 M-10 1560 H1090 M-10 1690 H1090 M-10 1810 H1090 M-10 1930 H1090 M-10 2050 H1090", "none", 4, 'opacity="0.25"')
  .. path("M56 1330 H1024 L1060 1400 H20 Z", "#e3bd8c", 8) .. path("M20 1400 H1060 V1440 H20 Z", "#b98a5e", 8) .. plain("M76 1340 H1004 L1010 1352 H70 Z", "#fff0cc", 0.5)

-- A cold pot with somebody on its lid.
local cold = '<g transform="translate(540 1340)">' .. '<ellipse rx="210" ry="20" fill="$shadow" opacity="0.35"/>'
  .. path("M-176 -60 q-52 -18 -46 22 q4 30 56 22 M176 -60 q52 -18 46 22 q-4 30 -56 22", "none", 22) .. '<path d="M-176 -60 q-52 -18 -46 22 q4 30 56 22 M176 -60 q52 -18 46 22 q-4 30 -56 22" fill="none" stroke="#8b7f86" stroke-width="9"/>'
  .. path("M-186 -120 C-196 -30 -140 6 0 6 C140 6 196 -30 186 -120 Z", "#8b7f86", 8) .. plain("M60 -116 H184 C194 -34 140 2 40 2 C90 -30 80 -80 60 -116 Z", "$shadow", 0.22)
  .. path("M-204 -118 C-180 -184 180 -184 204 -118 Q0 -84 -204 -118 Z", "#a39a92", 8) .. plain("M-150 -134 Q-100 -160 -30 -162 L-34 -148 Q-100 -148 -140 -126 Z", "$white", 0.4)
  .. '<part name="cat" transform="translate(-124 -424) scale(1.46)"/></g>'

-- Fire --------------------------------------------------------------------------------------------------------------

local function blaze(wide, high, colour)
  return ('<path transform="translate(540 1352) scale(%g %g)" fill="%s" d="M-330 0 C-372 -96 -318 -150 -300 -214 C-276 -176 -262 -170 -246 -182 C-262 -280 -196 -330 -176 -410 C-136 -360 -124 -316 -118 -270 C-92 -300 -84 -340 -92 -392 C-30 -440 -24 -500 -32 -560 C56 -500 76 -420 70 -330 C92 -340 104 -366 104 -398 C150 -350 168 -300 164 -246 C188 -256 200 -286 204 -330 C262 -262 262 -210 254 -172 C276 -170 290 -190 296 -222 C340 -150 362 -92 330 0 Z"/>'):format(wide, high, colour)
end
-- Nobody comes too close.
local fender = {}
for i = 0, 12 do fender[#fender + 1] = ("M%d 1268 V1340"):format(216 + i * 54) end
fender = '<g fill="none" stroke-linecap="round"><path d="M196 1262 H884 M196 1340 H884 M196 1250 V1350 M884 1250 V1350" stroke="$ink" stroke-width="19"/>' .. ('<path d="%s" stroke="$ink" stroke-width="13"/>'):format(table.concat(fender))
  .. '<path d="M196 1262 H884 M196 1340 H884 M196 1250 V1350 M884 1250 V1350" stroke="#e0a94e" stroke-width="7"/></g><g fill="#e0a94e" stroke="$ink" stroke-width="6"><circle cx="196" cy="1240" r="15"/><circle cx="884" cy="1240" r="15"/></g>'
local sparks = {}
do
  local roll = dice(5)
  for i = 1, 26 do sparks[i] = ('<circle cx="%.0f" cy="%.0f" r="%.1f" fill="%s" opacity="%.2f"/>'):format(230 + roll() * 620, 700 + roll() * 420, 3 + roll() * 6, roll() < 0.5 and "$glow" or "$glowLight", 0.5 + roll() * 0.5) end
end
local fire = '<radialGradient id="hot" gradientUnits="userSpaceOnUse" cx="540" cy="1240" r="640"><stop offset="0" stop-color="#ffcf70"/><stop offset="0.45" stop-color="#e07a3e"/><stop offset="1" stop-color="#7a2f24"/></radialGradient>'
  .. ('<clipPath id="in"><path d="%s"/></clipPath><g clip-path="url(#in)"><rect x="170" y="630" width="740" height="730" fill="url(#hot)"/>'):format(arch) .. bricks(176, 640, 904, 1300, "#b04f30", 0.3, 31)
  .. blaze(1.04, 0.62, "#d9573c") .. blaze(-0.96, 0.5, "#f0a23a") .. blaze(0.9, 0.36, "$glow") .. blaze(-0.8, 0.22, "$glowLight") .. table.concat(sparks) .. "</g>" .. path(arch, "none", 8) .. fender
  -- Its light on the stones and on the ledge.
  .. '<radialGradient id="spill" gradientUnits="userSpaceOnUse" cx="540" cy="1000" r="560"><stop offset="0.5" stop-color="#ffcf70" stop-opacity="0"/><stop offset="0.66" stop-color="#ffcf70" stop-opacity="0.4"/><stop offset="1" stop-color="#ffcf70" stop-opacity="0"/></radialGradient>'
  .. ('<path d="M0 560 H1080 V1400 H0 Z %s" fill-rule="evenodd" fill="url(#spill)"/>'):format(arch) .. '<ellipse cx="540" cy="1366" rx="400" ry="30" fill="$glowLight" opacity="0.75"/>'

-- The mantelpiece.
local shelf = plain("M30 66 H1050 V96 H30 Z", "$shadow", 0.3) .. path("M120 50 H190 L170 104 H130 Z M890 50 H960 L950 104 H910 Z", "$woodShade", 7) .. path("M-10 8 H1090 V60 H-10 Z", "$wood", 8) .. plain("M0 14 H1080 V26 H0 Z", "$woodLight") .. path("M120 42 H300 M460 44 H560 M760 42 H930", "none", 4, 'opacity="0.35"')

-- Where a pot stands: a niche in the wall, dark, and with a light in it.
local niche = "M12 300 V122 C12 50 60 12 120 12 C180 12 228 50 228 122 V300 Z"
local function recess(inside) return svg(240, 300, ('<clipPath id="n"><path d="%s"/></clipPath>'):format(niche) .. plain(niche, "#59312a") .. '<g clip-path="url(#n)">' .. inside .. "</g>" .. ('<path d="%s" fill="none" stroke="$ink" stroke-width="8"/>'):format(niche)) end

local planks = {}
for i = 0, 4 do planks[#planks + 1] = path(("M%d 0 H%d V300 H%d Z"):format(12 + i * 44, 56 + i * 44, 12 + i * 44), i % 2 == 0 and "#8a5d45" or "#7d523d", 5) end
local lidded = '<g transform="translate(120 284)"><ellipse rx="84" ry="10" fill="$shadow" opacity="0.4"/>'
  .. path("M-76 -30 q-26 -8 -24 12 q4 14 30 8 M76 -30 q26 -8 24 12 q-4 14 -30 8", "none", 13) .. '<path d="M-76 -30 q-26 -8 -24 12 q4 14 30 8 M76 -30 q26 -8 24 12 q-4 14 -30 8" fill="none" stroke="#8b7f86" stroke-width="4"/>'
  .. path("M-80 -60 C-84 -16 -56 2 0 2 C56 2 84 -16 80 -60 Z", "#8b7f86", 6) .. plain("M30 -58 H78 C82 -18 56 -2 16 0 C38 -14 36 -40 30 -58 Z", "$shadow", 0.22)
  .. path("M-90 -58 C-78 -92 78 -92 90 -58 Q0 -42 -90 -58 Z", "#a39a92", 6) .. '<circle cy="-92" r="11" fill="$woodLight" stroke="$ink" stroke-width="6"/></g>'

return {
  -- For pots in which nobody has woken yet, and for places that open later.
  niche_shut = recess(table.concat(planks) .. path("M0 96 H240 V126 H0 Z M0 226 H240 V256 H0 Z", "#6e4636", 5)),
  pot_cold = svg(240, 300, lidded),
  hearth = shapes.scene(scene .. cold),
  hearth_fire = svg(1080, 860, '<g transform="translate(0 -560)">' .. fire .. "</g>"),
  hearth_shelf = svg(1080, 110, shelf),
  niche = recess(plain("M12 0 H60 V300 H12 Z", "$shadow", 0.35)),
  niche_lit = recess('<radialGradient id="l" gradientUnits="userSpaceOnUse" cx="120" cy="190" r="190"><stop offset="0" stop-color="#ffe9a8"/><stop offset="0.6" stop-color="#f7ae55"/><stop offset="1" stop-color="#c9663a"/></radialGradient><rect width="240" height="300" fill="url(#l)"/>'),
}
