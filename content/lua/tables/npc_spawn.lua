-- When visitors come: seconds between them, how many at once, and who, for each level of the shop.
local plan = dofile(content .. "/lua/floorplan.lua")
local function everywhere(kind)
  local group = {}
  for level = 1, #plan.levels do group[level] = level * 10 + kind end
  return { group }
end
local taught = { { 1, 1 } } -- once the first lesson is over, which has one guest
return {
  { id = 1, condition = taught, time = { 150, 300 }, max = 1, npc_group = everywhere(1) },
  { id = 2, condition = taught, time = { 200, 360 }, max = 1, npc_group = everywhere(2) },
  { id = 3, condition = taught, time = { 60, 120 }, max = 3, npc_group = everywhere(3) },
}
