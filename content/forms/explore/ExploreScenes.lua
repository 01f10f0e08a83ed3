-- Where a walk leads. Partners come in from the right, and jump over what lies in the middle.
local ground = -1.42
return Sprite { "ExploreScenes", picture = "combat/walk_chestnuts", order = 10,
  components = { Component "Engine.Obstacle" { area = { left = -6, bottom = ground - 2, width = 12, height = 2 } } },
  Place { "center", components = { Component "Engine.Obstacle" { trigger = true, area = { left = -0.1, bottom = ground, width = 0.2, height = 3 } } } },
}
