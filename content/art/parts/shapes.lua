-- What drawings of all kinds begin with.
local shapes = { star = "M0 -30 L9 -11 L30 -8 L14 7 L18 28 L0 17 L-18 28 L-14 7 L-30 -8 L-9 -11 Z" }

--- A whole drawing. The border, if any, keeps its shape when the picture is stretched.
function shapes.svg(width, height, border, inside)
  return ('<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d"%s>%s</svg>'):format(width, height, border and (' data-border="%s"'):format(border) or "", inside)
end

--- A page's scene, drawn where a window of 9:16 shows it, and as far beyond as the tallest does.
function shapes.scene(inside)
  return ('<svg xmlns="http://www.w3.org/2000/svg" width="1080" height="2400" viewBox="0 -240 1080 2400">%s</svg>'):format(inside)
end

--- Something in its place, larger or turned.
function shapes.at(x, y, inside, scale, turn)
  return ('<g transform="translate(%g %g) rotate(%g) scale(%g)">%s</g>'):format(x, y, turn or 0, scale or 1, inside)
end

--- Chance that falls the same way each time: local roll = dice(7), then roll(from, to), or roll() from 0 to 1.
function shapes.dice(seed)
  return function(from, to)
    seed = (seed * 1103515245 + 12345) % 2147483648
    return (from or 0) + ((to or 1) - (from or 0)) * seed / 2147483648
  end
end

return shapes
