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
  return Place { "Room" .. level,
    piece("Floor", at(0, 0), -30),
    piece("Wall", at(0, 0), -20),
    piece("Fence", at(0, 0), -10),
    piece("CookTable", at(r.worktop[1], r.worktop[2])),
    piece("Cashier", at(r.till[1], r.till[2])),
    piece("Door", at(r.gate[1], r.gate[2])),
  }
end

local rooms = {}
for level = 1, #plan.levels do rooms[level] = room(level) end
return rooms
