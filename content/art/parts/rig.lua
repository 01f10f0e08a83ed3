-- How people are put together: the pictures of which everybody has an own one or shares, and the joints at which parts
-- move. Places are as drawn, from the feet, y downwards.
return {
  -- In the order in which figures bring them. Those marked with their own name are shared by all.
  own = { "hair", "arm", "leg", "trunk", "trunk_rear", "lap", "head", "head_rear", "thing", "thing_rear" },
  shared = { "shadow", "eyes_open", "eyes_closed", "mouth_full", "spoon", "tray" },
  joints = {
    head = { 0, -82 }, trunk = { 0, -34 }, near_arm = { -14, -78 }, far_arm = { 18, -78 }, near_leg = { -8, -34 }, far_leg = { 10, -36 },
  },
}
