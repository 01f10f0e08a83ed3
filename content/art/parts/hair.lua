-- Hair. `behind` hangs behind the body, `cap` lies over the face, `rear` is the head from behind. -------------------
local strokes = ... -- those of the figure, for outlines are numbered
local pen, fill, line, solid = strokes.pen, strokes.fill, strokes.line, strokes.solid
local dark, pale, dot = strokes.dark, strokes.pale, strokes.dot

local crown = "M-46 -110 C-56 -160 -18 -178 4 -176 C34 -176 54 -154 47 -114"

local function gleam(h) return line("M-30 -150 C-23 -161 -12 -167 3 -167", pale(h, 0.3), 6) end

local hair = {}

function hair.bob(h)
  local d = dark(h)
  return {
    under = solid("M-46 -112 C-50 -90 -40 -79 -28 -79 L20 -79 C38 -81 46 -92 46 -114 Z", d),
    cap = solid(crown .. " C45 -104 41 -106 40 -112 C40 -124 38 -130 34 -136 C24 -126 10 -126 0 -130 C-8 -124 -18 -122 -24 -122 C-26 -112 -24 -100 -26 -90 C-30 -82 -38 -82 -42 -88 C-46 -94 -46 -102 -46 -110 Z", h)
      .. gleam(h) .. line("M34 -136 C34 -142 30 -148 26 -152 M-24 -122 C-20 -130 -14 -136 -8 -140"),
    rear = solid("M-46 -112 C-54 -160 -20 -178 0 -176 C32 -176 48 -156 44 -122 C42 -108 42 -98 36 -88 C24 -76 -24 -76 -38 -84 C-46 -92 -45 -102 -46 -112 Z", h,
      fill("M-50 -100 C-20 -84 20 -84 50 -104 L50 -70 L-50 -70 Z", d)) .. gleam(h) .. line("M-14 -90 Q-18 -102 -16 -114 M12 -88 Q16 -100 14 -112"),
  }
end

function hair.short(h)
  return {
    cap = solid("M-42 -104 C-50 -124 -50 -146 -36 -160 C-40 -164 -38 -170 -32 -172 C-26 -172 -22 -172 -20 -172 C-8 -182 30 -182 42 -156 C50 -144 46 -128 43 -118 C42 -124 40 -130 37 -134 C32 -128 26 -132 24 -140 C18 -130 6 -128 2 -140 C-2 -130 -12 -126 -20 -130 C-22 -120 -24 -114 -26 -106 C-30 -96 -38 -96 -42 -104 Z", h)
      .. gleam(h) .. line("M2 -140 C2 -146 4 -150 8 -154 M24 -140 C25 -146 24 -150 20 -154"),
    rear = solid("M-42 -112 C-52 -140 -48 -158 -36 -162 C-40 -166 -36 -172 -30 -171 C-14 -182 30 -180 42 -152 C48 -138 42 -120 38 -108 C34 -96 22 -92 10 -90 L4 -96 L-4 -88 L-10 -95 L-20 -90 C-32 -92 -38 -100 -42 -112 Z", h,
      fill("M-50 -112 C-20 -96 20 -96 50 -114 L50 -80 L-50 -80 Z", dark(h))) .. gleam(h),
  }
end

function hair.parted(h) -- a gentleman's
  return {
    cap = solid("M-41 -106 C-48 -128 -46 -150 -30 -162 C-12 -178 28 -178 40 -156 C48 -142 46 -128 43 -118 C42 -126 40 -134 34 -140 C18 -142 0 -146 -8 -154 C-10 -142 -18 -134 -24 -128 C-24 -118 -25 -110 -27 -102 C-32 -96 -38 -98 -41 -106 Z", h)
      .. line("M-2 -168 C6 -170 18 -168 26 -162", pale(h, 0.3), 6) .. line("M-8 -154 C-12 -160 -14 -164 -14 -168"),
    rear = solid("M-41 -112 C-52 -150 -24 -174 0 -174 C30 -174 48 -152 42 -122 C40 -106 32 -96 18 -93 C4 -90 -12 -90 -24 -94 C-34 -98 -39 -104 -41 -112 Z", h,
      fill("M-50 -110 C-20 -96 20 -96 50 -112 L50 -80 L-50 -80 Z", dark(h))) .. gleam(h),
  }
end

function hair.long(h)
  local d = dark(h)
  return {
    behind = solid("M-44 -120 C-52 -92 -50 -66 -48 -46 C-40 -40 -30 -42 -26 -48 L26 -48 C34 -44 40 -48 42 -54 C44 -76 46 -96 44 -118 Z", d),
    cap = solid(crown .. " C46 -96 46 -84 44 -74 C40 -70 37 -72 36 -78 C38 -96 40 -112 38 -126 C30 -120 22 -128 18 -140 C10 -128 -6 -122 -20 -124 C-24 -110 -24 -92 -26 -66 C-30 -60 -40 -60 -44 -66 C-48 -82 -46 -100 -46 -110 Z", h)
      .. gleam(h) .. line("M18 -140 C18 -146 16 -150 12 -154 M-36 -108 C-37 -96 -37 -86 -36 -76"),
    rear = solid("M-46 -112 C-54 -160 -20 -178 0 -176 C32 -176 50 -156 45 -122 C47 -96 48 -70 42 -50 C30 -42 18 -46 8 -42 C-4 -46 -18 -40 -28 -44 C-40 -42 -46 -50 -46 -58 C-50 -80 -48 -98 -46 -112 Z", h,
      fill("M-54 -70 C-20 -56 20 -56 54 -72 L54 -30 L-54 -30 Z", d)) .. gleam(h) .. line("M-18 -60 Q-20 -86 -16 -106 M16 -58 Q20 -84 16 -104"),
  }
end

-- A smooth fringe, and on it what `more` adds.
local function gathered(h, front, behind, rear)
  return {
    behind = behind,
    cap = (front or "") .. solid("M-40 -106 C-50 -150 -22 -176 4 -175 C34 -175 52 -152 45 -116 C43 -126 40 -134 34 -140 C24 -130 0 -124 -22 -128 C-23 -118 -24 -110 -26 -103 C-30 -97 -37 -98 -40 -106 Z", h)
      .. gleam(h) .. line("M34 -140 C32 -146 28 -150 22 -154"),
    rear = solid("M-42 -112 C-52 -154 -22 -176 0 -175 C32 -175 48 -152 42 -122 C40 -106 30 -95 16 -92 C2 -90 -12 -90 -24 -94 C-34 -98 -40 -104 -42 -112 Z", h,
      fill("M-50 -108 C-20 -94 20 -94 50 -110 L50 -80 L-50 -80 Z", dark(h))) .. gleam(h) .. (rear or ""),
  }
end

function hair.ponytail(h, tie)
  local tail = "M-34 -154 C-56 -168 -76 -148 -72 -120 C-70 -102 -74 -90 -66 -74 C-61 -77 -57 -83 -56 -90 C-47 -96 -38 -106 -37 -118 Z"
  return gathered(h, solid(tail, h, fill("M-80 -112 C-60 -104 -50 -104 -34 -112 L-34 -70 L-80 -70 Z", dark(h))) .. solid("M-40 -158 Q-30 -154 -32 -142 Q-42 -140 -48 -148 Z", tie), nil,
    solid("M-14 -150 C-26 -130 -24 -96 -12 -74 C-6 -62 8 -62 12 -76 C22 -98 24 -130 12 -150 Z", h,
      fill("M-40 -96 C-10 -86 10 -86 40 -98 L40 -50 L-40 -50 Z", dark(h))) .. solid("M-15 -152 Q0 -160 14 -152 L13 -142 Q0 -148 -14 -142 Z", tie))
end

function hair.buns(h, tie)
  local function bun(x, y) return solid(("M%d %d m-17 0 a17 16 0 1 1 34 0 a17 16 0 1 1 -34 0 Z"):format(x, y), h) .. line(("M%d %d q6 -7 13 -3"):format(x - 8, y + 1)) end
  local function ribbon(x, y) return solid(("M%d %d l-11 -6 l1 13 Z M%d %d l11 -6 l-1 13 Z"):format(x, y, x, y), tie) end
  return gathered(h, bun(-30, -172) .. bun(36, -172), nil, bun(-32, -170) .. bun(32, -170) .. ribbon(-26, -156) .. ribbon(26, -156))
end

function hair.tails(h, tie)
  local function tail(x, side)
    return solid(("M%d -128 C%d -130 %d -104 %d -78 C%d -68 %d -66 %d -74 C%d -92 %d -108 %d -116 Z"):format(x, x + side * 26, x + side * 28, x + side * 20,
      x + side * 14, x + side * 6, x + side * 4, x + side * 8, x + side * 4, x), h) .. solid(("M%d -132 q%d 2 %d 10 q%d 4 %d -2 Z"):format(x, side * 10, side * 6, -side * 8, -side * 8), tie)
  end
  return gathered(h, tail(-38, -1), tail(38, 1), tail(-38, -1) .. tail(38, 1) .. line("M0 -170 C2 -140 2 -116 0 -92"))
end

function hair.braid(h, tie) -- over the shoulder
  local function plait(x)
    local out = {}
    for i = 0, 3 do out[#out + 1] = solid(("M%d %d m-9 0 a9 9 0 1 1 18 0 a9 9 0 1 1 -18 0 Z"):format(x - i, -92 + i * 13), h) end
    return table.concat(out) .. solid(("M%d -44 l-6 12 l12 0 Z"):format(x - 3), h) .. solid(("M%d -49 h10 v7 h-10 Z"):format(x - 8), tie)
  end
  local made = gathered(h, nil, nil, line("M0 -170 C2 -140 2 -116 0 -92"))
  made.cap = made.cap .. plait(-34)
  made.rear = made.rear .. plait(-30)
  return made
end

function hair.curls(h)
  local function cloud(points, r)
    local out, inner = {}, {}
    for _, p in ipairs(points) do
      out[#out + 1] = ('<circle cx="%d" cy="%d" r="%d" fill="%s" %s/>'):format(p[1], p[2], p[3] or r, h, pen)
      inner[#inner + 1] = ('<circle cx="%d" cy="%d" r="%.1f" fill="%s"/>'):format(p[1], p[2], (p[3] or r) - 1.5, h)
    end
    return table.concat(out) .. table.concat(inner)
  end
  local curl = line("M-28 -156 q8 -8 14 0 M2 -166 q9 -6 14 3 M-38 -130 q2 -9 11 -8 M26 -152 q9 -2 10 7", dark(h), 3.5)
  return {
    under = cloud({ { -36, -104 }, { -30, -92, 12 }, { 40, -108, 12 } }, 15),
    cap = cloud({ { -38, -112 }, { -40, -134 }, { -28, -152 }, { -8, -164 }, { 14, -166 }, { 34, -154 }, { 44, -136, 14 }, { 26, -146 }, { 4, -146 }, { -16, -142 }, { 36, -138, 10 } }, 17) .. curl,
    rear = cloud({ { -38, -108 }, { -40, -132 }, { -28, -152 }, { -6, -162 }, { 16, -162 }, { 36, -150 }, { 44, -130 }, { 40, -108 }, { 24, -96 }, { 2, -92 }, { -20, -96 }, { 0, -126, 30 }, { -14, -120, 26 }, { 18, -124, 26 } }, 17) .. curl,
  }
end

function hair.bun(h) -- a grandmother's
  local knot = solid("M-28 -176 m-17 0 a17 15 0 1 1 34 0 a17 15 0 1 1 -34 0 Z", h)
  return gathered(h, knot, nil, solid("M-18 -146 a18 16 0 1 1 36 0 a18 16 0 1 1 -36 0 Z", h) .. line("M-8 -146 q8 -9 16 0"))
end

function hair.gathered_bun(h) -- low, at the back
  return gathered(h, solid("M-52 -108 m-14 0 a14 14 0 1 1 28 0 a14 14 0 1 1 -28 0 Z", h), nil, dot(0, -110, 16, h) .. line("M-8 -110 q8 -9 16 0"))
end

function hair.fringe(h) -- round the back of a bald head
  return {
    cap = solid("M-41 -128 C-47 -118 -46 -104 -38 -98 C-32 -94 -27 -98 -26 -106 C-25 -114 -25 -122 -28 -128 C-32 -134 -38 -134 -41 -128 Z", h) .. line("M-16 -154 C-8 -161 4 -163 12 -160", "#ffffff", 6),
    rear = solid("M-40 -132 C-48 -112 -40 -96 -22 -92 C-6 -89 14 -89 26 -94 C40 -100 44 -114 40 -130 C20 -118 -20 -118 -40 -132 Z", h),
    bald = true,
  }
end

return hair
