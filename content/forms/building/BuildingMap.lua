-- The map of the quarter, which lies over the restaurants: a place for each kind of building, in their order, and one
-- where partners spar. A building stands on its place; what isn't built yet shows faintly over its plot. Who works there
-- stands beside it, on the path to the lane.
local slots = { "BuildingRoot" }
for type = 1, 10 do
  local row = (type - 1) // 2
  local lane = type % 2 == 1 and 1 or -1
  slots[#slots + 1] = Place { "Building" .. type, at = { lane == 1 and -2.7 or 2.8, 5.35 - row * 2.9 },
    Sprite { "Pic", picture = "icon/building_" .. type, order = 21, scale = 0.68 },
    Sprite { "LockPic", picture = "icon/building_" .. type, order = 21, colour = { "white", 0.42 }, scale = 0.68,
      Sprite { "Site", picture = "icon/building_site", order = 21, at = { 0, 0, 0.1 } },
    },
    Place { "AnimPos", at = { 1.3 * lane, -0.42, -0.3 }, scale = 0.68 },
    Place { "UIPos", at = { 0, 0 } },
  }
end

-- They drop in from above and are sent back there, for along the lane nothing covers them.
local arena = { "BuildingArena" }
for _, side in ipairs { { "Left", -1 }, { "Right", 1 } } do
  local name, way = side[1], side[2]
  for what, at in pairs { PreparePos = { 0.9, 14.6 }, EnterPos = { 0.9, 0 }, BattlePos = { 1.15, 0 }, CenterPos = { 0.35, 0 }, ExitPos = { 1.1, 14.6 } } do
    arena[#arena + 1] = Place { name .. what, at = { at[1] * way, at[2], -0.3 } }
  end
end
arena.at, arena.scale = { 0, 0.9 }, 0.76

return Place { "BuildingMap", at = { 0, 0, 0.5 },
  Sprite { "BG", picture = "background/quarter", order = 20 },
  Place(slots),
  Place(arena),
  Sprite { "Night", picture = "background/light_quarter", order = 30, active = false },
}
