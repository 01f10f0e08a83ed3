-- What hangs over people's heads, and what lies about. The game sets it below a person and moves the hand up and down.
local function moving(name, animation, reach, pictures)
  local parts = {}
  for i, picture in ipairs(pictures) do parts[i] = "textures/q_role.ab:" .. picture end
  return Place { name, components = {
    Component "Engine.SpriteRenderer" { figure = true, parts = Assets(parts), reach = { left = reach[1], bottom = reach[2], width = reach[3], height = reach[4] } },
    Component "Engine.Animator" { controller = Asset("animation/things.ab:" .. animation) },
  } }
end

return {
  Place { "Guide", at = { 0, 1.5, 0 }, Sprite { "Hand", picture = "q_role/hand" } },
  moving("CookStatus", "cooking", { -0.06, 1.8, 0.92, 1 }, { "cook_bubble", "cook_pan", "cook_food" }),
  moving("Garbage", "litter", { -0.5, -0.25, 1, 0.85 }, { "litter_shadow", "litter_paper", "litter_core", "litter_fly", "litter_dust" }),
}
