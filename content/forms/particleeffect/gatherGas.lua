-- Somebody gathers the fire for a great dish: it stands behind them, and on the field.
local pictures = {}
for i, name in ipairs { "glow", "flame", "spark" } do pictures[i] = "textures/combat.ab:battle_" .. name end
return Place { "gatherGas", components = {
  Component "Engine.SpriteRenderer" { figure = true, sortingOrder = 10, parts = Assets(pictures), reach = { left = -3, bottom = -2, width = 6, height = 6 } },
  Component "Engine.Animator" { controller = Asset "animation/things.ab:fire" },
} }
