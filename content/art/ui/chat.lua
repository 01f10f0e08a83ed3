-- What is said in the street: bubbles, small pictures between the words, and large ones that speak for themselves.
local brush = dofile(content .. "/art/parts/brush.lua")
local spirit = dofile(content .. "/art/parts/spirit.lua")
local line, solid, spot, at = brush.line, brush.flat, brush.spot, brush.at
local made = {}

-- Bubbles. The tip points at the head beside them, and keeps its place however tall the bubble grows.
local function bubble(colour, mirrored)
  return ('<svg xmlns="http://www.w3.org/2000/svg" width="124" height="100" data-border="%s"><g transform="%s"><path d="M22 34 C22 16 32 6 50 6 H94 C110 6 118 16 118 32 V66 C118 84 110 92 94 92 H50 C32 92 22 84 22 66 V56 Q12 54 4 40 Q14 42 22 34 Z" fill="%s" stroke="$ink" stroke-width="5" stroke-linejoin="round"/></g></svg>')
    :format(mirrored and "36 60 52 36" or "52 60 36 36", mirrored and "matrix(-1 0 0 1 124 0)" or "", colour)
end
made.said_by_others, made.said_by_me = bubble "$white", bubble("$glowLight", true)

-- Small pictures: steamed buns with a face, 96 units square.
local function small(inside) return '<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96">' .. inside .. "</svg>" end
local eyes = {
  dots = spot(32, 50, 5.5, "ink") .. spot(64, 50, 5.5, "ink"),
  merry = line("M24 53 q8 -12 16 0 M56 53 q8 -12 16 0", nil, 5.5),
  shut = line("M24 49 q8 8 16 0 M56 49 q8 8 16 0", nil, 5.5),
  wide = spot(32, 48, 10, "ink") .. spot(32, 48, 6.5, "white") .. spot(32, 49, 3.5, "ink") .. spot(64, 48, 10, "ink") .. spot(64, 48, 6.5, "white") .. spot(64, 49, 3.5, "ink"),
  wink = spot(32, 50, 5.5, "ink") .. line("M56 52 q8 -10 16 0", nil, 5.5),
  cross = line("M23 42 L40 49 M73 42 L56 49", nil, 5.5) .. spot(33, 54, 5, "ink") .. spot(63, 54, 5, "ink"),
  stars = at(32, 50, brush.fill("M0 -12 L4 -4 L12 -3 L6 3 L8 11 L0 7 L-8 11 L-6 3 L-12 -3 L-4 -4 Z", "accentShade")) .. at(64, 50, brush.fill("M0 -12 L4 -4 L12 -3 L6 3 L8 11 L0 7 L-8 11 L-6 3 L-12 -3 L-4 -4 Z", "accentShade")),
  aside = spot(37, 48, 5.5, "ink") .. spot(69, 48, 5.5, "ink") .. line("M24 38 q7 -4 13 -1 M57 36 q7 -4 13 0", nil, 4),
}
local red = "#b9423c"
local mouths = {
  smile = line("M40 65 Q48 73 56 65", nil, 5),
  laugh = solid("M34 61 Q48 66 62 61 Q61 80 48 80 Q35 80 34 61 Z", red, nil, 4.5),
  drool = line("M38 65 Q48 73 58 65", nil, 5) .. solid("M59 67 q8 12 1 16 q-8 -2 -1 -16 Z", "#a9dbe6", nil, 3.5),
  flat = line("M41 68 H55", nil, 5),
  sad = line("M39 71 Q48 61 57 71", nil, 5),
  oh = solid("M48 60 a6.5 8 0 1 1 -0.1 0 Z", red, nil, 4.5),
  wavy = line("M36 68 q6 -7 12 0 q6 7 12 0", nil, 5),
  chew = line("M44 66 q5 5 9 0", nil, 5) .. spot(70, 66, 9, "#f3c9a0") ,
}
local function bun(look, mouth, more, colour)
  return small(solid("M48 8 C54 14 60 14 66 18 C82 26 91 42 90 58 C89 80 72 89 48 89 C24 89 7 80 6 58 C5 42 14 26 30 18 C36 14 42 14 48 8 Z", colour or "#fff3dd",
      brush.fill("M60 0 Q92 50 60 96 H100 V0 Z", "#e9c48f", 0.5)) .. line("M48 12 V27 M36 18 Q40 24 40 31 M60 18 Q56 24 56 31", "#c99a62", 4)
    .. '<g fill="#f2755f" opacity="0.5"><ellipse cx="20" cy="63" rx="8" ry="5.5"/><ellipse cx="76" cy="63" rx="8" ry="5.5"/></g>' .. eyes[look] .. mouths[mouth] .. (more or ""))
end
local tear = solid("M22 57 q9 14 0 19 q-9 -5 0 -19 Z", "#8fd0e0", nil, 3.5)
made.bun_smile = bun("dots", "smile")
made.bun_laugh = bun("merry", "laugh")
made.bun_hungry = bun("stars", "drool")
made.bun_sleepy = bun("shut", "oh", line("M72 12 h13 l-13 14 h13", "sea", 5))
made.bun_cry = bun("shut", "sad", tear .. at(52, 0, tear))
made.bun_angry = bun("cross", "sad", nil, "#f7b295")
made.bun_wow = bun("wide", "oh")
made.bun_wink = bun("wink", "smile")
made.bun_sweat = bun("dots", "wavy", solid("M78 20 q10 15 0 20 q-10 -5 0 -20 Z", "#8fd0e0", nil, 3.5))
made.bun_innocent = bun("aside", "flat")

local function icon(inside) return small(brush.icon(inside)) end
made.bit_heart = icon '<path d="M48 86 C14 62 5 46 9 30 C14 11 38 9 48 28 C58 9 82 11 87 30 C91 46 82 62 48 86 Z" fill="$tomato"/><path d="M22 32 q3 -8 11 -8" fill="none" stroke="$white"/>'
made.bit_soup = icon '<path d="M34 26 q-7 -8 0 -16 M50 26 q-7 -8 0 -16 M66 26 q-7 -8 0 -16" fill="none"/><path d="M7 42 H89 Q88 84 48 86 Q8 84 7 42 Z" fill="$sea"/><path d="M14 56 Q48 66 82 56" fill="none" stroke="$white"/>'
made.bit_chilli = icon '<path d="M68 25 C88 44 62 88 12 84 C34 72 38 52 44 34 C48 22 62 18 68 25 Z" fill="$tomato"/><path d="M58 25 Q62 8 78 10" fill="none" stroke="$leafShade" stroke-width="9"/>'
made.bit_chestnut = icon '<path d="M48 8 C39 22 10 28 10 55 C10 78 28 86 48 86 C68 86 86 78 86 55 C86 28 57 22 48 8 Z" fill="$chestnut"/><path d="M12 62 C30 50 66 50 84 62 C78 82 64 86 48 86 C32 86 18 82 12 62 Z" fill="$chestnutLight"/>'
made.bit_lantern = icon '<path d="M48 6 V18 M48 76 V90" stroke-width="7"/><path d="M30 20 H66 Q90 46 66 74 H30 Q6 46 30 20 Z" fill="$tomato"/><path d="M38 20 Q28 46 38 74 M58 20 Q68 46 58 74" fill="none" stroke="$glow"/>'
made.bit_thumb = icon '<path d="M36 44 L50 10 Q62 10 60 24 L56 38 H80 Q88 40 86 50 L80 78 Q78 84 70 84 H36 Z" fill="$skin"/><path d="M10 42 H34 V86 H10 Z" fill="$sea"/>'
made.bit_paw = icon '<ellipse cx="48" cy="64" rx="24" ry="20" fill="$accentLight"/><g fill="$accentLight"><ellipse cx="17" cy="42" rx="9" ry="12"/><ellipse cx="37" cy="24" rx="9" ry="12"/><ellipse cx="59" cy="24" rx="9" ry="12"/><ellipse cx="79" cy="42" rx="9" ry="12"/></g>'
made.bit_moon = icon '<path d="M60 8 C30 8 10 28 10 50 C10 74 30 88 50 88 C66 88 80 78 86 62 C58 70 40 40 60 8 Z" fill="$glow"/>'

-- Large ones: the hearth spirits and the cat, 300 units square, with what goes on round them.
local function large(x, y, width, inside, more)
  return ('<svg xmlns="http://www.w3.org/2000/svg" width="300" height="300"><svg width="300" height="300" viewBox="%g %g %g %g">%s</svg>%s</svg>'):format(x, y, width, width, inside, more or "")
end
local function whole(race, fed, more) return large(-30, -14, 624, spirit.draw(race, 2, false, fed), more) end
local function potted(race, fed, more) return large(-30, -14, 624, spirit.draw(race, 1, false, fed), more) end
local function heart(x, y, size) return at(x, y, solid("M0 22 C-30 2 -30 -22 -12 -22 Q-3 -22 0 -11 Q3 -22 12 -22 C30 -22 30 2 0 22 Z", "tomato", nil, 5), size) end
local function marks(x, y, c) return line(("M%g %g l14 -22 M%g %g l25 -9 M%g %g l2 -25"):format(x, y, x + 8, y + 12, x - 14, y - 6), c, 8) end
made.spirit_not_hungry = whole(1, false, line("M20 40 q12 -12 22 0 q12 12 22 0", nil, 7))
made.spirit_delicious = whole(1, true, heart(38, 54, 1) .. heart(268, 86, 0.7))
made.spirit_asleep = potted(2, false, line("M226 22 h24 l-24 28 h24 M262 66 h15 l-15 18 h15", "sea", 8))
made.spirit_tea = whole(3, false)
made.spirit_frightened = whole(4, false, marks(250, 60, "tomato"))
made.spirit_hooray = large(-64, -74, 692, spirit.draw(5, 2, false, true), marks(256, 70, "accentShade") .. at(300, 0, '<g transform="scale(-1 1)">' .. marks(256, 70, "leafShade") .. "</g>"))
made.spirit_not_me = whole(6, false, line("M262 72 q14 8 2 20 M274 60 q24 16 4 44", "rank5", 6))
made.spirit_full = potted(4, true, heart(262, 44, 0.8))
made.cat_sits = large(-18, -10, 206, '<part name="cat"/>', line("M238 66 V104 M238 122 V124", "accentShade", 12))
made.spirit_dinner = potted(5, false, line("M232 60 q-12 -14 0 -28 M258 60 q-12 -14 0 -28", "inkSoft", 7))
return made
