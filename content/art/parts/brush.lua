-- The strokes that large portraits, their places and the hearth spirits are drawn with.
local iso = dofile(content .. "/art/parts/iso.lua")
local palette = dofile(content .. "/palette.lua")
local mix, ink = iso.mix, palette.ink
local brush = { ink = ink, mix = mix }

local copies = 0
local function colour(name) return palette[name] or name end
local function dark(c, part) return mix(colour(c), "#5a2a48", part or 0.24) end
local function pale(c, part) return mix(colour(c), "#fff4d8", part or 0.4) end
brush.colour, brush.dark, brush.pale = colour, dark, pale

function brush.fill(d, c, opacity) return ('<path d="%s" fill="%s" opacity="%g"/>'):format(d, colour(c), opacity or 1) end
function brush.line(d, c, width, opacity)
  return ('<path d="%s" fill="none" stroke="%s" stroke-width="%g" stroke-linejoin="round" stroke-linecap="round" opacity="%g"/>'):format(d, colour(c or ink), width or 5, opacity or 1)
end

-- One or several paths, all drawn clockwise, with one outline round them; `inside` stays within it. There is light from the
-- upper left, and a shade on the lower right.
function brush.solid(d, c, inside, width, shade)
  if type(d) == "string" then d = { d } end
  copies, c = copies + 1, colour(c)
  local all = {}
  for i, one in ipairs(d) do all[i] = '<path d="' .. one .. '"/>' end
  local paths = table.concat(all)
  return ('<linearGradient id="g%d" x1="0.1" y1="0" x2="0.5" y2="1"><stop offset="0" stop-color="%s"/><stop offset="0.6" stop-color="%s"/></linearGradient><clipPath id="k%d">%s</clipPath>')
    :format(copies, pale(c, 0.2), c, copies, paths)
    .. ('<g fill="none" stroke="%s" stroke-width="%g" stroke-linejoin="round">%s</g><g fill="%s">%s</g>'):format(ink, (width or 6) * 2 - 1, paths, shade or dark(c, 0.2), paths)
    .. ('<g clip-path="url(#k%d)"><g fill="url(#g%d)" transform="translate(-8 -6)">%s</g>%s</g>'):format(copies, copies, paths, inside or "")
end

-- The same without light and shade: small things, and who is small.
function brush.flat(d, c, inside, width)
  copies = copies + 1
  return ('<clipPath id="k%d"><path d="%s"/></clipPath><path d="%s" fill="%s"/><g clip-path="url(#k%d)">%s</g>'):format(copies, d, d, colour(c), copies, inside or "") .. brush.line(d, ink, width or 8)
end

function brush.circle(x, y, r, ry) ry = ry or r return ("M%g %g a%g %g 0 1 1 %g 0 a%g %g 0 1 1 %g 0 Z"):format(x - r, y, r, ry, 2 * r, r, ry, -2 * r) end

function brush.disc(x, y, r, c, inside, width) return brush.flat(brush.circle(x, y, r), c, inside, width) end
function brush.spot(x, y, r, c, opacity) return brush.fill(brush.circle(x, y, r), c, opacity) end
function brush.tube(d, c, width) return brush.line(d, ink, width + 16) .. brush.line(d, c, width) end

-- A band through points that may grow and taper: limbs, locks of hair, ribbons, steam.
function brush.band(points, widths)
  local n, left, right = #points, {}, {}
  local function at(i) return points[math.max(1, math.min(n, i))] end
  local function through(i, t, axis)
    local a, b, c, d = at(i - 1)[axis], at(i)[axis], at(i + 1)[axis], at(i + 2)[axis]
    return 0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t),
      0.5 * ((c - a) + 2 * (2 * a - 5 * b + 4 * c - d) * t + 3 * (3 * b - a - 3 * c + d) * t * t)
  end
  for i = 1, n - 1 do
    for step = (i == 1 and 0 or 1), 14 do
      local t = step / 14
      local x, dx = through(i, t, 1)
      local y, dy = through(i, t, 2)
      local long, wide = math.max(0.01, math.sqrt(dx * dx + dy * dy)), widths[i] + (widths[i + 1] - widths[i]) * t * t * (3 - 2 * t)
      left[#left + 1] = ("%.1f %.1f"):format(x + dy / long * wide, y - dx / long * wide)
      table.insert(right, 1, ("%.1f %.1f"):format(x - dy / long * wide, y + dx / long * wide))
    end
  end
  local first, last = math.max(1, widths[1]), math.max(1, widths[n])
  return ("M%s A%.1f %.1f 0 0 1 %s L%s A%.1f %.1f 0 0 1 %s Z"):format(table.concat(left, " L"), last, last, right[1], table.concat(right, " L"), first, first, left[1])
end

function brush.at(x, y, inside, scale, turn) return ('<g transform="translate(%g %g) rotate(%g) scale(%g)">%s</g>'):format(x, y, turn or 0, scale or 1, inside) end
-- The pen of icons, for their drawings without an outline of their own.
function brush.icon(inside) return ('<g stroke="%s" stroke-width="6" stroke-linejoin="round" stroke-linecap="round">%s</g>'):format(ink, inside) end

return brush
