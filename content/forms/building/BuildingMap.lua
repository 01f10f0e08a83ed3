-- The map of the quarter, which lies over the restaurants: a place for each kind of building, in their order, and one
-- where partners spar.
local slots = { "BuildingRoot" }
local places = { { -2.75, 5.3 }, { 2.45, 5.0 }, { -2.85, 2.65 }, { 2.55, 2.3 }, { -2.75, 0 }, { 2.45, -0.4 }, { -2.85, -2.7 }, { 2.55, -3.05 }, { -2.75, -5.4 }, { 2.45, -5.7 } }
for type, at in ipairs(places) do
  slots[#slots + 1] = Place { "Building" .. type, at = at,
    Sprite { "Pic", picture = "icon/building_" .. type, order = 21, at = { -1.5, 0 }, scale = 0.72 },
    Sprite { "LockPic", picture = "icon/building_" .. type, order = 21, colour = { "rank1", 0.6 }, at = { -1.5, 0 }, scale = 0.72 },
    Place { "AnimPos", at = { 0.7, -0.75, -0.3 } },
    Place { "UIPos", at = { 0, -1.05 } },
  }
end

local arena = { "BuildingArena" }
for _, side in ipairs { { "Left", -1 }, { "Right", 1 } } do
  local name, way = side[1], side[2]
  for what, at in pairs { PreparePos = { 6.4, -1 }, EnterPos = { 1.3, 0 }, BattlePos = { 1.7, 0 }, CenterPos = { 0.35, 0 }, ExitPos = { 6.4, 1 } } do
    arena[#arena + 1] = Place { name .. what, at = { at[1] * way, at[2], -0.3 } }
  end
end
arena.at = { 0, -7.2 }

return Place { "BuildingMap", at = { 0, 0, 0.5 },
  Sprite { "BG", picture = "background/quarter", order = 20 },
  Place(slots),
  Place(arena),
}
