-- The six fixed pieces of a room, each at its place on the map; the game gives them their pictures. Floor, walls and
-- fence lie below everybody; the others stand among the people.
local plan = dofile(content .. "/lua/floorplan.lua")

local function room(level)
  local r = plan.levels[level]
  local corner, right, up = plan.border[1], plan.border[2], plan.border[3]
  local function at(x, y)
    local column, row = (r.column + x) / plan.steps, (r.row + y) / plan.steps
    return {
      corner[1] + (right[1] - corner[1]) * column + (up[1] - corner[1]) * row,
      corner[2] + (right[2] - corner[2]) * column + (up[2] - corner[2]) * row,
    }
  end
  local function piece(name, place, order)
    return Place { name, at = place, components = { Component "Engine.SpriteRenderer" { sortingOrder = order } } }
  end
  local placed = { "Room" .. level,
    piece("Floor", at(0, 0), -30),
    piece("Wall", at(0, 0), -20),
    piece("Fence", at(0, 0), -10),
    piece("CookTable", at(r.worktop[1], r.worktop[2])),
    piece("Cashier", at(r.till[1], r.till[2])),
    piece("Door", at(r.gate[1], r.gate[2])),
  }
  -- What the house has gained with its levels.
  local function dress(what, picture, x, y, order)
    if r.dressing[what] then placed[#placed + 1] = Sprite { picture, picture = "background/" .. picture, at = at(x, y), order = order } end
  end
  local last = r.size - 0.5
  for y = r.size % 4 / 2 + 1.5, last, 4 do
    dress("pennants", "pennants_left", -0.5, y, -19)
    dress("roses", "roses_left", -0.5, y, -17)
  end
  for x = last - 2, 1, -4 do
    if x > 12 then dress("pennants", "pennants_right", x, last, -19) end -- beside the kitchen's hood
    dress("roses", "roses_right", x, last, -17)
  end
  for _, y in ipairs(r.lamps.left) do dress("lanterns", "lantern_left", -0.5, y, -18) end
  for _, x in ipairs(r.lamps.right) do dress("lanterns", "lantern_right", x, last, -18) end
  for _, slot in ipairs(r.slots) do
    if slot[1] == "four" then dress("rugs", "rug", slot[2], slot[3], -29) end
  end
  dress("carpet", "carpet", r.gate[1], 2.6, -28)
  for _, x in ipairs { -0.5, 5.5, 11.5, r.size } do dress("posts", "lamp_post", x, -1, 0) end
  for y = 8, r.size, 6 do dress("posts", "lamp_post", r.size, y, 0) end
  dress("sign", "roof_sign", r.size - 6, last, -16)
  dress("carpet", "crown", -0.5, last, -16)
  return Place(placed)
end

local rooms = {}
for level = 1, #plan.levels do rooms[level] = room(level) end
return rooms
