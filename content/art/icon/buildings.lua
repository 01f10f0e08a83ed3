-- The buildings of the quarter. Each is a house seen from the restaurant's side, with what one knows it by.
local iso = dofile(content .. "/art/parts/iso.lua")
local things, food = dofile(content .. "/art/icon/things.lua"), dofile(content .. "/art/icon/food.lua")

local function house(x0, y0, x1, y1, height, wall, roof, rise)
  local middle = (y0 + y1) / 2
  local top = height + (rise or 1.6)
  return iso.box(x0, y0, 0, x1, y1, height, wall, wall, 6)
    .. iso.face({ { x1, y0, height }, { x1, y1, height }, { x1, middle, top } }, iso.shade(wall), 6)
    .. iso.face({ { x0 - 0.3, y0 - 0.4, height - 0.2 }, { x1 + 0.3, y0 - 0.4, height - 0.2 }, { x1 + 0.3, middle, top + 0.1 }, { x0 - 0.3, middle, top + 0.1 } }, roof, 6)
end
local function door(x, colour) return iso.face({ { x, -0.01, 0 }, { x + 0.9, -0.01, 0 }, { x + 0.9, -0.01, 1.5 }, { x, -0.01, 1.5 } }, colour or "#7c4a2d", 4) end
local function window(x, z) return iso.face({ { x, -0.01, z }, { x + 0.8, -0.01, z }, { x + 0.8, -0.01, z + 0.8 }, { x, -0.01, z + 0.8 } }, "#ffe9a8", 4) end
local function tree(x, y, colour) return iso.body(iso.round(x, y, 0.16), 0, 1.1, "#935b35", "#935b35", 4) .. iso.body(iso.round(x, y, 0.8), 1, 2.4, colour, iso.light(colour), 5, 0.2) end
local function field(colour)
  local out = iso.box(0, 0, 0, 4.6, 4, 0.15, "#8a5a3a", "#a06c46", 5)
  for row = 0, 3 do
    for plant = 0, 4 do out = out .. iso.body(iso.round(0.5 + plant * 0.9, 3.4 - row * 0.95, 0.26), 0.15, 0.6, colour[(row + plant) % #colour + 1], nil, 3, 0.3) end
  end
  return out
end

-- Stands in front and names what comes from here.
local function sign(thing)
  local x, y = iso.at(4.2, -0.8, 0)
  return ('<g transform="translate(%.1f %.1f)"><path d="M0 0 V-40" stroke="#5a3825" stroke-width="9"/><circle cx="0" cy="-64" r="37" fill="#fffdf6" stroke="#5a3825" stroke-width="6"/><g transform="translate(-28 -92) scale(0.35)" stroke="#5a3825" stroke-width="8" stroke-linejoin="round" stroke-linecap="round">%s</g></g>'):format(x, y, things[thing] or food[thing] or error("there is no drawing " .. thing))
end

local ground = iso.shadow_of(0, 0, 4.4, 3.6)
local drawn = {
  field { "#e0604a", "#7fa65a", "#f0a93a" } .. sign "item_tomato",
  house(0.4, 0.6, 3.6, 3.2, 1.7, "#d49a63", "#c96b4b") .. door(1.4) .. tree(4.6, 3, "#7fa65a") .. sign "item_egg",
  house(0.6, 0.6, 3.2, 3, 2.8, "#f8e3bb", "#5f93a0") .. door(1.2) .. window(2.2, 1.6) .. iso.stroke({ { 3.4, 1.8, 0.2 }, { 3.4, 1.8, 3.6 } }, "#5a3825", 9) .. iso.stroke({ { 3.4, 0.2, 1.9 }, { 3.4, 3.4, 1.9 } }, "#5a3825", 9) .. sign "item_flour",
  tree(1, 3.4, "#b98a3f") .. tree(3.4, 3.2, "#c96b4b") .. tree(0.6, 1.2, "#c98a3a") .. tree(2.6, 1.2, "#a5743a") .. sign "item_chestnut",
  house(0.3, 0.5, 4, 3, 1.8, "#fffdf6", "#84746c", 1.2) .. door(1) .. window(2.4, 0.7) .. sign "item_tofu",
  house(0.2, 0.6, 4.2, 3.2, 2.1, "#c96b4b", "#fff5df", 1.8) .. door(1.2, "#fff5df") .. sign "item_milk",
  iso.body(iso.round(2, 1.8, 1.7), 0, 0.2, "#b97a4a", "#d49a63", 5) .. iso.stroke({ { 0.8, 1, 0.2 }, { 0.8, 1, 2.2 } }, "#5a3825", 10) .. iso.stroke({ { 3.2, 1, 0.2 }, { 3.2, 1, 2.2 } }, "#5a3825", 10) .. iso.body(iso.round(2, 1.8, 2), 2.1, 2.7, "#e0604a", "#c9577a", 6, -0.4) .. tree(4.4, 3.4, "#7fa65a") .. sign "item_osmanthus",
  iso.box(0, 0, 0, 5, 1.6, 0.35, "#b97a4a", "#d49a63", 5) .. house(0.6, 2, 3.4, 4, 1.7, "#5f93a0", "#fff5df") .. sign "item_fish",
  house(0.5, 0.5, 3.7, 3, 2.3, "#7fa65a", "#e0604a") .. door(1, "#fff5df") .. window(2.4, 1.1) .. sign "gift_letter",
  iso.body(iso.round(1.9, 1.8, 1.2), 0, 4.4, "#fffdf6", "#fffdf6", 6, -0.3) .. iso.body(iso.round(1.9, 1.8, 1), 1.6, 2.6, "#e0604a", "#e0604a", 4) .. iso.body(iso.round(1.9, 1.8, 0.8), 4.4, 5.3, "#ffd778", "#e0604a", 6) .. sign "gift_music",
}
local made = {}
for type, drawing in ipairs(drawn) do made["building_" .. type] = iso.drawing({ left = 50, right = 460, up = 330, down = 130 }, ground .. drawing) end
return made
