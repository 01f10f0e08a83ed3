-- What a step upriver costs is what the game shows.
local rules = setmetatable({
  Row = function(name, id) return name == "misc_conf" and { value = id == "chap_cost_fix" and { 10, 10 } or { 50, 50 } } or {} end,
  Part = function() end, Answer = function() end, Setting = function(_, default) return default end,
  Single = function(value) return (string.unpack("f", string.pack("f", value))) end,
}, { __index = _G })
for _, script in ipairs {"core/state", "rules/adventure"} do
  assert(loadfile(("%s/server/%s.lua"):format(sources, script), "t", rules))()
end

for _, case in ipairs { { 1500, 19 }, { 5000, 12 }, { 1000, 20 }, { 150, 30 }, { 50, 20 }, { 90000, 10 } } do
  local price = rules.StepPrice(case[1], { recommed = 1000, push_cost = { 900001, 20 } })
  equal(price[1][1], 900001)
  equal(price[1][2], case[2])
end
