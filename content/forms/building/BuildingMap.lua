-- The map of the quarter, which lies over the restaurants: a place for each kind of building, in their order, and one
-- where partners spar.
local slots = { "BuildingRoot" }
for type = 1, 10 do
  local row = (type - 1) // 2
  slots[#slots + 1] = Place { "Building" .. type, at = { type % 2 == 1 and -2.7 or 2.9, 4.9 - row * 2.75 },
    Sprite { "Pic", picture = "icon/building_" .. type, order = 21, scale = 0.64 },
    Sprite { "LockPic", picture = "icon/building_" .. type, order = 21, colour = { "#c3cbb0", 0.75 }, scale = 0.64 },
    Place { "AnimPos", at = { 0.75, -0.45, -0.3 }, scale = 0.68 },
    Place { "UIPos", at = { 0, 0 } },
  }
end

local arena = { "BuildingArena" }
for _, side in ipairs { { "Left", -1 }, { "Right", 1 } } do
  local name, way = side[1], side[2]
  for what, at in pairs { PreparePos = { 6.4, -1 }, EnterPos = { 0.9, 0 }, BattlePos = { 1.15, 0 }, CenterPos = { 0.35, 0 }, ExitPos = { 6.4, 1 } } do
    arena[#arena + 1] = Place { name .. what, at = { at[1] * way, at[2], -0.3 } }
  end
end
arena.at, arena.scale = { 0.1, -0.85 }, 0.76

return Place { "BuildingMap", at = { 0, 0, 0.5 },
  Sprite { "BG", picture = "background/quarter", order = 20 },
  Place(slots),
  Place(arena),
}
