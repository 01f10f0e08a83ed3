-- What is worn on the head; it lies over the hair. `x_rear` is x from behind, where that differs.
local strokes = ... -- those of the figure, for outlines are numbered
local pen, ink, colour, fill, line, solid = strokes.pen, strokes.ink, strokes.colour, strokes.fill, strokes.line, strokes.solid
local dark, pale, dot, spot = strokes.dark, strokes.pale, strokes.dot, strokes.spot

local hat = {}

function hat.chef(c)
  local d = dark(c, 0.12)
  local puff = "M-34 -156 C-54 -164 -50 -192 -28 -190 C-22 -208 24 -210 30 -192 C52 -194 56 -166 38 -156 Z"
  local band = "M-34 -160 Q4 -172 40 -158 L38 -142 Q4 -156 -32 -144 Z"
  return solid(puff, c, fill("M-60 -172 C-20 -160 30 -160 60 -174 L60 -140 L-60 -140 Z", d)) .. line("M-16 -164 L-18 -176 M8 -167 L9 -180 M26 -164 L30 -176") .. solid(band, c)
end

function hat.beret(c)
  return solid("M-46 -146 C-56 -172 -20 -190 12 -186 C44 -184 58 -164 48 -148 C24 -160 -20 -158 -46 -146 Z", c, fill("M-60 -154 C-20 -172 30 -172 60 -156 L60 -130 L-60 -130 Z", dark(c)))
    .. line("M0 -186 q2 -7 8 -8", ink, 5)
end

function hat.straw(c)
  return solid("M-62 -142 C-50 -162 52 -166 62 -142 C44 -130 -42 -128 -62 -142 Z", c, fill("M-66 -138 C-30 -148 30 -148 66 -140 L60 -120 L-60 -120 Z", dark(c, 0.16)))
    .. solid("M-36 -148 C-38 -184 40 -186 38 -148 C16 -156 -14 -156 -36 -148 Z", c) .. solid("M-37 -156 C-14 -166 18 -166 39 -156 L38 -146 C16 -156 -14 -156 -36 -146 Z", "tomato")
end

function hat.cap(c)
  return solid("M-44 -138 C-50 -176 -16 -182 4 -181 C34 -180 50 -164 46 -142 C20 -154 -20 -152 -44 -138 Z", c, fill("M-50 -176 C-40 -150 -20 -146 0 -146 L-50 -130 Z", dark(c)))
    .. solid("M10 -150 C34 -154 58 -148 64 -136 C54 -132 30 -136 8 -140 Z", dark(c, 0.12)) .. ('<circle cx="3" cy="-181" r="4.5" fill="%s" %s/>'):format(colour(c), pen)
end

function hat.band(c) -- a folded kerchief
  return solid("M-46 -134 C-30 -156 30 -158 47 -136 L46 -150 C30 -172 -28 -172 -45 -148 Z", c) .. fill("M-20 -154 m-3 0 a3 3 0 1 0 6 0 a3 3 0 1 0 -6 0 M4 -158 m-3 0 a3 3 0 1 0 6 0 a3 3 0 1 0 -6 0 M26 -154 m-3 0 a3 3 0 1 0 6 0 a3 3 0 1 0 -6 0", "white")
end

function hat.top(c)
  return solid("M-30 -152 L-34 -212 Q4 -222 42 -212 L38 -152 Z", c, fill("M-40 -168 Q4 -154 46 -168 L46 -154 L-40 -154 Z", "tomato")) .. solid("M-56 -150 Q4 -168 62 -150 Q52 -136 4 -140 Q-46 -136 -56 -150 Z", c)
end

function hat.bow(c)
  return solid("M-24 -166 C-44 -184 -50 -160 -44 -150 Z M-24 -166 C-10 -190 4 -174 0 -162 Z", c) .. solid("M-30 -172 a7 7 0 1 1 12 8 a7 7 0 1 1 -12 -8 Z", dark(c))
end

function hat.bear(c) -- a hood with ears
  local ear = function(x) return ('<circle cx="%d" cy="-170" r="15" fill="%s" %s/><circle cx="%d" cy="-169" r="7" fill="%s"/>'):format(x, colour(c), pen, x, pale(c, 0.5)) end
  return ear(-28) .. ear(36) .. solid("M-48 -108 C-56 -160 -20 -178 4 -176 C38 -176 56 -152 48 -108 C46 -92 34 -82 20 -79 C34 -92 40 -108 39 -120 C36 -142 18 -146 4 -146 C-16 -146 -32 -136 -32 -116 C-32 -100 -24 -88 -12 -79 C-32 -80 -46 -92 -48 -108 Z", c)
end

function hat.bear_rear(c)
  local ear = function(x) return dot(x, -168, 15, c) end
  return ear(-32) .. ear(32) .. solid("M-46 -112 C-54 -160 -20 -176 0 -176 C32 -176 52 -156 45 -116 C42 -92 24 -80 0 -80 C-26 -80 -42 -92 -46 -112 Z", c, fill("M-60 -100 C-20 -84 20 -84 60 -102 L60 -60 L-60 -60 Z", dark(c)))
end

function hat.panda(c) -- the whole head of a costume, its mouth open for the face
  local ear = function(x) return dot(x, -176, 16, ink) end
  return ear(-32) .. ear(40) .. solid("M-54 -112 C-62 -170 -22 -190 4 -188 C42 -188 64 -164 56 -112 C54 -88 38 -76 20 -74 C34 -88 42 -104 41 -118 C38 -138 20 -142 4 -142 C-16 -142 -34 -134 -34 -114 C-34 -98 -26 -84 -12 -74 C-36 -74 -52 -90 -54 -112 Z", c)
    .. '<g transform="translate(-12 -160) rotate(-24)"><ellipse rx="10" ry="8" fill="#5a3825"/></g><g transform="translate(32 -160) rotate(24)"><ellipse rx="9" ry="8" fill="#5a3825"/></g>'
    .. spot(-10, -161, 3, "white") .. spot(31, -161, 3, "white") .. fill("M6 -153 h10 l-5 6 Z", ink)
end
function hat.panda_rear(c)
  local ear = function(x) return dot(x, -174, 16, ink) end
  return ear(-36) .. ear(36) .. solid("M-52 -112 C-60 -170 -22 -188 0 -188 C38 -188 60 -164 52 -114 C48 -88 26 -74 0 -74 C-30 -74 -48 -90 -52 -112 Z", c, fill("M-60 -98 C-20 -80 20 -80 60 -100 L60 -60 L-60 -60 Z", dark(c, 0.12)))
end

function hat.space(c) -- a bowl of glass round the head
  return solid("M-34 -86 Q4 -66 44 -86 L46 -74 Q4 -56 -36 -74 Z", c) .. ('<circle cx="4" cy="-124" r="59" fill="#cfeaf2" fill-opacity="0.15" %s/>'):format(pen)
    .. line("M-38 -146 C-32 -160 -20 -168 -8 -171", "#ffffff", 7) .. line("M50 -108 q-3 14 -13 22", "#ffffff", 5) .. line("M52 -156 L64 -184") .. dot(65, -187, 6, "tomato")
end
function hat.space_rear(c) return hat.space(c) end

function hat.helmet(c) -- a rider's
  return solid("M-48 -122 C-54 -168 -20 -186 4 -186 C38 -186 58 -164 50 -130 C46 -140 40 -146 32 -148 C12 -150 -10 -148 -24 -142 C-28 -130 -28 -112 -30 -100 C-40 -98 -47 -108 -48 -122 Z", c, fill("M-60 -126 C-50 -150 -30 -146 -24 -142 L-30 -90 L-60 -90 Z", dark(c)))
    .. line("M-10 -185 C-6 -172 -6 -158 -8 -148 M14 -186 C18 -174 18 -160 16 -149", "white", 7) .. solid("M14 -150 C36 -154 56 -146 60 -134 C48 -132 28 -136 12 -139 Z", dark(c, 0.4))
end
function hat.helmet_rear(c)
  return solid("M-46 -112 C-54 -164 -20 -186 4 -186 C38 -186 60 -162 52 -114 C40 -100 -32 -98 -46 -112 Z", c, fill("M-60 -124 C-20 -110 30 -110 60 -126 L60 -80 L-60 -80 Z", dark(c))) .. line("M-12 -184 C-16 -160 -16 -130 -12 -104 M18 -184 C22 -160 22 -130 18 -104", "white", 7)
end

function hat.southwester(c) -- against rain
  return solid("M-42 -146 C-44 -186 44 -190 46 -148 Z", c, fill("M-50 -160 Q4 -146 50 -160 L50 -140 L-50 -140 Z", dark(c)))
    .. solid("M-66 -118 C-60 -144 -30 -152 4 -153 C32 -154 52 -148 60 -138 C40 -140 10 -142 -14 -136 C-34 -130 -50 -116 -66 -118 Z", c) .. line("M4 -186 V-156")
end
function hat.southwester_rear(c)
  return solid("M-40 -146 C-42 -186 42 -190 44 -148 Z", c, fill("M-50 -160 Q4 -146 50 -160 L50 -140 L-50 -140 Z", dark(c))) .. solid("M-48 -148 Q2 -162 52 -148 C62 -126 58 -112 50 -104 Q2 -92 -46 -104 C-56 -114 -58 -130 -48 -148 Z", c, fill("M-70 -114 Q2 -98 70 -114 L70 -80 L-70 -80 Z", dark(c)))
end

function hat.hard(c)
  return solid("M-44 -146 C-46 -188 -12 -196 4 -196 C26 -196 52 -184 50 -148 Z", c, fill("M-50 -196 C-40 -170 -38 -158 -34 -140 L-60 -140 Z", dark(c))) .. solid("M-6 -146 V-198 Q4 -203 16 -198 V-146 Z", pale(c, 0.3)) .. solid("M-52 -140 Q4 -160 66 -144 Q66 -134 58 -134 Q4 -148 -46 -132 Q-54 -132 -52 -140 Z", c)
end

function hat.fedora(c)
  return solid("M-34 -146 C-36 -176 -26 -190 -14 -188 Q4 -180 20 -189 C36 -190 44 -176 42 -146 Z", c, fill("M-40 -162 Q4 -150 50 -162 L50 -140 L-40 -140 Z", dark(c, 0.5))) .. solid("M-60 -138 C-46 -156 -20 -158 4 -158 C30 -158 56 -154 68 -134 C46 -142 -34 -146 -60 -138 Z", c)
end

function hat.explorer(c)
  return solid("M-42 -144 C-44 -186 -14 -194 4 -194 C24 -194 50 -184 48 -146 Z", c, fill("M-50 -162 Q4 -148 60 -162 L60 -140 L-50 -140 Z", dark(c, 0.3))) .. dot(4, -195, 5, c) .. solid("M-62 -130 C-50 -150 -20 -156 4 -156 C30 -156 58 -150 70 -130 C46 -140 -34 -140 -62 -130 Z", c)
end

function hat.witch(c)
  return solid("M-30 -150 C-22 -178 -18 -200 -34 -222 C-38 -228 -32 -232 -26 -228 C2 -218 28 -190 40 -150 Z", c, fill("M-40 -166 Q4 -152 50 -166 L50 -140 L-40 -140 Z", "glow")) .. solid("M-66 -138 C-46 -160 50 -164 72 -138 C46 -128 -40 -126 -66 -138 Z", c)
    .. fill("M0 -196 l2.4 5 5.4 .7 -4 3.7 1 5.4 -4.8 -2.7 -4.8 2.7 1 -5.4 -4 -3.7 5.4 -.7 Z", "glow")
end

function hat.crown(c)
  return solid("M-20 -164 L-28 -194 L-10 -182 L4 -202 L18 -182 L36 -194 L28 -164 Q4 -172 -20 -164 Z", c) .. spot(4, -179, 4, "tomato") .. spot(-13, -175, 3, "sea") .. spot(21, -175, 3, "sea")
end

function hat.sweatband(c) return solid("M-46 -136 C-30 -152 30 -154 48 -138 L47 -152 C30 -168 -28 -168 -45 -150 Z", c, line("M-50 -139 C-28 -158 30 -160 52 -142", "white", 3)) end

function hat.blossom(c) -- in the hair, with a pin
  local function flower(x, y, r)
    local out = {}
    for i = 0, 4 do out[#out + 1] = dot(("%.1f"):format(x + r * math.cos(i * 1.2566)), ("%.1f"):format(y + r * math.sin(i * 1.2566)), r * 0.7, c) end
    return table.concat(out) .. spot(x, y, r * 0.75, "glow")
  end
  return line("M-44 -176 L-8 -160", "glow", 4) .. flower(-30, -166, 8) .. flower(-42, -148, 6)
end

function hat.feather(c) -- a hunter's hat
  return solid("M-50 -142 C-40 -178 -16 -186 -2 -184 C22 -180 48 -164 62 -140 C30 -152 -14 -154 -50 -142 Z", c, fill("M-60 -154 Q4 -168 70 -150 L70 -130 L-60 -130 Z", dark(c))) .. solid("M-24 -160 C-44 -176 -54 -198 -50 -214 C-32 -204 -18 -184 -14 -164 Z", "tomato") .. line("M-20 -162 C-32 -176 -42 -192 -46 -206")
end

-- The hearth spirits' own: a chestnut in its burr, a tea bush's first leaves, a shrimp's hat.
local function spikes()
  local out = {}
  for i = 0, 21 do
    local function at(turn, far) local a = math.rad(turn) return ("%.1f %.1f"):format(2 + far * math.cos(a), -124 + far * 0.98 * math.sin(a)) end
    local turn = -222 + i * 12.6
    out[i + 1] = ("M%s L%s L%s"):format(at(turn - 7, 47), at(turn, 64), at(turn + 7, 47))
  end
  return solid(table.concat(out, " "), "#93ad5c")
end
function hat.burr(c) return spikes() .. hat.bear(c) .. line("M-34 -142 C-26 -156 -16 -162 -4 -164", pale(c, 0.5), 6) end
function hat.burr_rear(c) return spikes() .. hat.bear_rear(c) end
function hat.sprout(c)
  local function leaf(turn) return ('<g transform="translate(4 -170) rotate(%d)">%s</g>'):format(turn, solid("M0 0 C-13 -8 -13 -26 0 -38 C13 -26 13 -8 0 0 Z", c) .. line("M0 -4 V-24", dark(c), 3)) end
  return leaf(-42) .. leaf(42) .. leaf(0)
end
function hat.shrimp(c)
  local feelers = "M-18 -176 C-34 -202 -54 -206 -66 -196 M26 -176 C42 -202 62 -206 74 -196"
  return line(feelers, ink, 8) .. line(feelers, c, 3) .. hat.southwester(c) .. spot(-8, -166, 4, ink) .. spot(22, -166, 4, ink)
end
function hat.shrimp_rear(c) return hat.southwester_rear(c) end

-- Those that hide all hair; their `_rear` is the whole head from behind.
hat.hoods = { bear = true, burr = true, panda = true }

return hat
