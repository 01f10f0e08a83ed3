-- The way upriver, as it passes by in the scroll, and what tells where things happen on it. A party stands on the left;
-- whoever runs up to it from the right meets a bun in the zone, and never gets past the wall.
local ground = -1.45

return {
  Sprite { "AdventureMap", picture = "combat/scroll_blank", order = 10, class = "Control.AdventureMapMove" },
  Place { "AttackTrigger", components = { Component "Engine.Obstacle" { trigger = true, area = { left = -0.1, bottom = -3, width = 0.6, height = 6 } } } },
  Place { "WallCollider",
    Place { "Wall", components = { Component "Engine.Obstacle" { area = { left = -0.1, bottom = ground, width = 0.1, height = 6 } } } },
    Place { "Ground", components = { Component "Engine.Obstacle" { area = { left = -10, bottom = ground - 2, width = 20, height = 2 } } } },
  },
}
