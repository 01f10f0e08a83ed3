-- A bun that somebody of the party throws. Whoever runs into it flies off with joy.
return Sprite { "attack_01", picture = "combat/attack_icon_01", order = 11,
  components = { Component "Engine.Obstacle" { trigger = true, area = { left = -0.5, bottom = -0.5, width = 1.1, height = 3 } } },
}
