-- The strokes that small figures are drawn with, and what they wear and carry.
local iso = dofile(content .. "/art/parts/iso.lua")
local palette = dofile(content .. "/palette.lua")
local ink = palette.ink

local pen = ('stroke="%s" stroke-width="4.5" stroke-linejoin="round" stroke-linecap="round"'):format(ink)
local copies = 0

local function colour(name) return palette[name] or name end
local function fill(d, c) return ('<path d="%s" fill="%s"/>'):format(d, colour(c)) end
local function line(d, c, width) -- within a shape
  return ('<path d="%s" fill="none" stroke="%s" stroke-width="%s" stroke-linejoin="round" stroke-linecap="round"/>'):format(d, colour(c or ink), width or 3)
end
-- An outlined shape; `inside` is drawn within its edge.
local function solid(d, c, inside)
  if not inside then return ('<path d="%s" fill="%s" %s/>'):format(d, colour(c), pen) end
  copies = copies + 1
  return ('<clipPath id="c%d"><path d="%s"/></clipPath><path d="%s" fill="%s"/><g clip-path="url(#c%d)">%s</g><path d="%s" fill="none" %s/>')
    :format(copies, d, d, colour(c), copies, inside, d, pen)
end
local function dark(c, part) return iso.mix(c, "#6b2f45", part or 0.22) end
local function pale(c, part) return iso.mix(c, "#fff0cc", part or 0.35) end
local function dot(x, y, r, c) return ('<circle cx="%s" cy="%s" r="%s" fill="%s" %s/>'):format(x, y, r, colour(c), pen) end
local function spot(x, y, r, c) return ('<circle cx="%s" cy="%s" r="%s" fill="%s"/>'):format(x, y, r, colour(c)) end -- without an outline

return { pen = pen, ink = ink, colour = colour, fill = fill, line = line, solid = solid, dark = dark, pale = pale, dot = dot, spot = spot }
