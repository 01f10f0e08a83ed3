-- A shop's place on the map. What the game finds here by name it fills with the pictures of the shop's level; the first
-- tells how far a new map can be moved. The town around lies below all maps, the light over everything, by day at the
-- same order as people and furniture.
return Place { "BG_Map", tag = "_tagSceneMap", at = { 0, 0, 1 },
  components = { Component "Engine.SpriteRenderer" { picture = Asset "textures/background.ab:town", sortingOrder = -40 } },
  Sprite { "Town", picture = "background/town_far", order = -50 },
  Place { "MapFurnitureRoot", at = { 0, 0, -1 } },
  Place { "BGMapFront", at = { 0, 0, -1.4 }, components = { Component "Engine.SpriteRenderer" {} } },
  Place { "BGMapTimeMask", at = { 0, 0, -1.5 }, components = { Component "Engine.SpriteRenderer" {} } },
}
