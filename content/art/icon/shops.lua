-- The restaurant from the street, level by level: three houses, and what comes to them.
local plan = dofile(content .. "/lua/floorplan.lua")
local figure = dofile(content .. "/art/parts/figure.lua")
local people = dofile(content .. "/art/parts/people.lua")
local ink = "#5a3825"
local width, height = 340, 236
local ground = 214

local function rect(x, y, w, h, fill, line, round)
  return ('<rect x="%.1f" y="%.1f" width="%.1f" height="%.1f" rx="%g" fill="%s" stroke="%s" stroke-width="%g"/>'):format(x, y, w, h, round or 3, fill, ink, line or 5)
end
local function pane(x, y, w, h, flowers)
  return rect(x - w / 2, y, w, h, "#ffe9a8", 4.5, 4) .. ('<path d="M%.1f %.1f v%.1f M%.1f %.1f h%.1f" stroke="%s" stroke-width="3.5"/>'):format(x, y, h, x - w / 2, y + h / 2, w, ink)
    .. (flowers and rect(x - w / 2 - 4, y + h - 2, w + 8, 9, "#a9683c", 3.5) .. ('<g fill="%s" stroke="%s" stroke-width="2.5"><circle cx="%.1f" cy="%.1f" r="6"/><circle cx="%.1f" cy="%.1f" r="7"/><circle cx="%.1f" cy="%.1f" r="6"/></g>')
      :format(flowers, ink, x - w / 3, y + h - 3, x, y + h - 5, x + w / 3, y + h - 3) or "")
end
-- Who sits behind the window, in its light.
local guests = { "customer1", "customer5", "customer8", "customer17" }
local function window(x, y, w, h, count)
  local seated = {}
  for i = 1, count do
    local who = people[guests[i]]
    seated[i] = ('<g transform="translate(%.1f %.1f) scale(0.36)">%s</g>'):format(x + w * (i - 0.5) / count, y + h + 16, figure.trunk(who) .. (figure.hair_behind(who) or "") .. figure.head(who) .. figure.look(who))
  end
  return ('<clipPath id="window"><rect x="%.1f" y="%.1f" width="%.1f" height="%.1f"/></clipPath>'):format(x, y, w, h)
    .. rect(x, y, w, h, "#ffe9a8", 0, 4) .. '<g clip-path="url(#window)">' .. table.concat(seated) .. "</g>" .. rect(x, y, w, h, "none", 4.5, 4)
end
local function awning(x, y, w, colour)
  local out, count = {}, math.floor(w / 20 + 0.5)
  for i = 0, count - 1 do
    local a, b = x + w * i / count, x + w * (i + 1) / count
    out[#out + 1] = ('<path d="M%.1f %.1f H%.1f V%.1f Q%.1f %.1f %.1f %.1f Z" fill="%s" stroke="%s" stroke-width="4"/>'):format(a, y, b, y + 20, (a + b) / 2, y + 34, a, y + 20, i % 2 == 0 and colour or "#fffdf6", ink)
  end
  return table.concat(out)
end

local function roof(x0, x1, y, rise, colour)
  local out = { ('<path d="M%.1f %.1f L%.1f %.1f H%.1f L%.1f %.1f Z" fill="%s" stroke="%s" stroke-width="5.5"/>'):format(x0 - 12, y, x0 + 12, y - rise, x1 - 12, x1 + 12, y, colour, ink) }
  for i = 0, math.floor(rise / 13) - 1 do -- tiles, row by row
    local next = (i + 1) * 13 / rise
    local from, to = x0 - 8 + 24 * next, x1 + 8 - 24 * next
    local count, row = math.floor((to - from) / 13), {}
    for n = 1, count do row[n] = ("q%.2f 7 %.2f 0"):format((to - from) / count / 2, (to - from) / count) end
    out[#out + 1] = ('<path d="M%.1f %.1f %s" fill="none" stroke="%s" stroke-width="2.5" opacity="0.4"/>'):format(from, y - rise * next, table.concat(row, " "), ink)
  end
  return table.concat(out)
end

local looks = {
  { half = 78, storeys = 0, wall = "#f8e3bb", roof = "#cf6a4c" },
  { half = 98, storeys = 1, wall = "#f8e3bb", roof = "#cf6a4c" },
  { half = 124, storeys = 1, wall = "#fff0d0", roof = "#c9503f" },
}

local made = {}
for level, room in ipairs(plan.levels) do
  local look, has = looks[room.house], room.dressing
  local middle, half = width / 2, look.half
  local x0, x1 = middle - half, middle + half
  local first = ground - 84 -- the top of the ground floor
  local top = first - look.storeys * 52
  local out = { ('<ellipse cx="%g" cy="%g" rx="%g" ry="10" fill="%s" opacity="0.18"/>'):format(middle, ground + 4, half + 30, ink) }
  local function add(text) out[#out + 1] = text end
  add(rect(x1 - 44, top - 50, 20, 40, "#c27a5c", 4.5))
  add(rect(x0, top, half * 2, ground - top, look.wall, 5.5))
  add(roof(x0, x1, top + 3, 38, look.roof))
  if look.storeys > 0 then
    local count = room.house
    for i = 1, count do add(pane(x0 + half * 2 * (i - 0.5) / count, top + 10, 34, 30, has.roses and "#f08a90" or "#f0c05a")) end
  end
  add(rect(x0, first - 2, half * 2, 7, "#a9683c", 4))
  add(('<path d="M%g %g H%g V%g H%g Z" fill="#7fa8a0"/>'):format(x0 + 3, first + 68, x1 - 3, ground - 3, x0 + 3) .. ('<path d="M%g %g H%g" stroke="%s" stroke-width="4"/>'):format(x0, first + 69, x1, ink))
  add(window(x0 + 12, first + 26, half * 2 - 74, 40, room.house + 1))
  add(rect(x1 - 50, first + 26, 36, 58, "#a9683c", 4.5, 5) .. rect(x1 - 42, first + 38, 20, 18, "#ffe9a8", 3.5, 3) .. ('<circle cx="%g" cy="%g" r="3.5" fill="#ffd778"/>'):format(x1 - 22, first + 66))
  add(awning(x0 - 6, first + 2, half * 2 + 12, "#e0604a"))
  if has.pennants then
    for i = 0, 7 do
      local x = x0 + half * 2 * (i + 0.5) / 8
      add(('<path d="M%.1f %.1f h14 l-7 15 Z" fill="%s" stroke="%s" stroke-width="3"/>'):format(x - 7, top + 2, ({ "#ffd778", "#7fb0ac", "#e0604a", "#fffdf6" })[i % 4 + 1], ink))
    end
  end
  if has.rugs then add(('<path d="M%g %g h46 l8 9 h-62 Z" fill="#7fb0ac" stroke="%s" stroke-width="4"/>'):format(x1 - 55, ground, ink)) end
  if has.lanterns then
    for _, x in ipairs { x0 + 4, x1 - 4 } do add(('<path d="M%g %g v8" stroke="%s" stroke-width="3.5"/><ellipse cx="%g" cy="%g" rx="12" ry="11" fill="#e0503f" stroke="%s" stroke-width="4"/>'):format(x, first + 26, ink, x, first + 44, ink)) end
  end
  if has.posts then
    for _, x in ipairs { x0 - 26, x1 + 26 } do add(('<path d="M%g %g v-62" stroke="%s" stroke-width="9"/><path d="M%g %g v-62" stroke="#6f8f8c" stroke-width="4"/><path d="M%g %g h20 l-4 -24 h-12 Z" fill="#fff0b8" stroke="%s" stroke-width="4"/>'):format(x, ground, ink, x, ground, x - 10, ground - 60, ink)) end
  end
  if has.sign then add(rect(middle - 52, top - 34, 104, 30, "#fff5df", 5, 8) .. ('<path d="M%g %g q10 -16 20 0 q-1 12 -10 12 q-9 0 -10 -12 Z" fill="#a9683c" stroke="%s" stroke-width="3.5"/><path d="M%g %g h18 M%g %g h18" stroke="#e0604a" stroke-width="5"/>'):format(middle - 10, top - 19, ink, middle - 38, top - 18, middle + 20, top - 18)) end
  if has.roses then
    for i = 0, 14 do
      local x = x0 + half * 2 * i / 14
      add(('<circle cx="%.1f" cy="%.1f" r="7.5" fill="%s" stroke="%s" stroke-width="3"/>'):format(x, first - 2 + i % 2 * 5, i % 3 == 1 and "#f08a90" or "#8db06f", ink))
    end
  end
  if has.carpet then
    add(('<path d="M%g %g h36 l10 14 h-56 Z" fill="#c9503f" stroke="%s" stroke-width="4"/>'):format(x1 - 50, ground, ink))
    add(('<path d="M%g %g l5 10 11 1 -8 8 2 11 -10 -5 -10 5 2 -11 -8 -8 11 -1 Z" fill="#ffd778" stroke="%s" stroke-width="4"/>'):format(middle, top - 66, ink))
  end
  made["shop_" .. level] = { width, height, '<g stroke-linejoin="round" stroke-linecap="round">' .. table.concat(out) .. "</g>" }
end
return made
