-- A talent waits for those that it names, and what is forgotten has to be learnt in the same order again.
local rules = dofile(sources .. "/tests/server/alone.lua") { "partners", "talents" }
rules.Sorted = function(values)
  local keys = {}
  for key in pairs(values) do keys[#keys + 1] = key end
  table.sort(keys)
  return keys
end

local player = rules.party("anna", 3, 1, 1)
local function learn(talent, times)
  for _ = 1, times or 1 do
    if not pcall(rules.ask, player, "C2S_TalentUpgrade", { SkillID = talent }) then return false end
  end
  return true
end

equal(learn(103), false) -- waits for two levels of 101
equal(learn(101), true)
equal(learn(103), false)
equal(learn(101), true)
equal(learn(103, 5), true)
equal(learn(103), false) -- its last level
equal(learn(1901), false) -- nobody here has that one

-- One of several is enough, learnt as far as the talent itself can go.
local last = rules.Row("talent_tree", 107)
last.limit, last.condition = 2, { { 105, -1 }, { 106, -1 } }
equal(learn(106), true)
equal(learn(107), false)
equal(learn(106), true)
equal(learn(107), true)

rules.ask(player, "C2S_TalentTreeReset", { TalentNode = { 103 } }) -- the others of its group go with it
equal(player.got[900013], (3 + 4) + (4 + 5 + 6 + 7 + 8) + (8 + 9) + 20)
equal(player.got[900001], nil) -- the gold is gone
equal(learn(103), false)
