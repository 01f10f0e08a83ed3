-- How people are put together: the pictures of which everybody has an own one or shares, and the joints at which parts
-- move. Places are as drawn, from the feet, y downwards.
local rig = {
  -- In the order in which figures bring them. What is nearly always seen is everybody's own, though it looks the same: so
  -- all that makes up a person lies on one page, and is drawn in one go.
  own = { "shadow", "eyes_open", "eyes_closed", "hair", "arm", "leg", "trunk", "trunk_rear", "lap", "head", "head_rear", "hand", "back", "back_rear" },
  shared = { "spoon", "tray", "firm", "tempted", "melted", "thrilled", "dish", "sigh" },
  kinds = { dish = 8, sigh = 4 }, -- of these there are several, dish_1 and so on; everybody has one
}

-- Against somebody of usual build: how long the legs are and the trunk is, how wide the trunk, how large arms and head.
rig.builds = {
  plain = { legs = 1, trunk = 1, wide = 1, arms = 1, head = 1 },
  tiny = { legs = 0.5, trunk = 0.66, wide = 0.84, arms = 0.66, head = 0.98, neck = 38 },
  child = { legs = 0.72, trunk = 0.76, wide = 0.86, arms = 0.76, head = 0.88 },
  stout = { legs = 0.94, trunk = 1.04, wide = 1.3, arms = 1.04, head = 1.02 },
  tall = { legs = 1.36, trunk = 1.16, wide = 1.02, arms = 1.16, head = 0.98 },
  old = { legs = 0.8, trunk = 0.92, wide = 1.06, arms = 0.94, head = 0.96 },
}

function rig.joints(build)
  local b = rig.builds[build]
  local hips = -34 * b.legs
  local shoulders = hips - 44 * b.trunk
  return {
    trunk = { 0, hips }, head = { 0, hips - (b.neck or 48) * b.trunk },
    near_arm = { -14 * b.wide, shoulders }, far_arm = { 18 * b.wide, shoulders },
    near_leg = { -8 * b.wide, hips }, far_leg = { 10 * b.wide, hips - 2 },
  }
end

-- How wide and how high a part is drawn.
function rig.size(build, kind)
  local b = rig.builds[build]
  if kind == "trunk" or kind == "lap" then return b.wide, kind == "lap" and (b.legs + b.wide) / 2 or b.trunk end
  if kind == "leg" then return (b.wide + b.arms) / 2, b.legs end
  if kind == "arm" then return b.arms, b.arms end
  if kind == "head" then return b.head, b.head end
  return math.min(1, b.arms), math.min(1, b.arms)
end

return rig
