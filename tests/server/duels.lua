-- Duels are decided by what the sides are good at, by their skills, and by the order of these.

local function row(name, id) return Tables[name .. id] or {} end
local rules = setmetatable({Row = row}, {__index = _G})
assert(loadfile(sources .. "/server/rules/duels.lua", "t", rules))()
math.randomseed(1)

local function side(id, strength, skills)
  local values = setmetatable({[7] = strength, [8] = strength, [9] = strength}, {__index = function() return 0 end})
  values[10], values[11], values[12], values[13], values[14] = strength // 2, strength // 4, strength // 3, 500, 2000
  return {id = id, type = 1, name = "", cards = {}, skills = skills, values = values, hp = strength * 20, full = strength * 20}
end

-- How often in a hundred times the first one wins; who begins takes turns.
local function wins(strength, skills, otherStrength, otherSkills)
  local count = 0
  for i = 1, 600 do
    local one, other = side(1, strength, skills), side(2, otherStrength, otherSkills)
    local quicker = i % 2 == 0 and one or other
    quicker.values[10] = quicker.values[10] * 1.01
    local duel = rules.Duel(one, other)
    if duel.won then count = count + 1 end
    local last = duel.bites[#duel.bites]
    assert((one.hp == 0) ~= (other.hp == 0) and duel.won == (other.hp == 0), "one side gives in")
    assert(#duel.bites <= 40, "nobody holds out for ever")
    assert(last.own == last.by.hp and (last.own == 0) ~= (last.other == 0), "the account ends as the duel does")
    for _, bite in ipairs(duel.bites) do
      assert(row("skill", bite.skill).name, "every dish has a name")
      assert(not bite.dodged or bite.hurt == 0, "lips that are shut take nothing")
    end
  end
  return count / 6
end

local function between(what, share, least, most)
  if share < least or share > most then error(("%s wins %.0f%% of the time"):format(what, share), 2) end
end

local skills = {41013, 41033, 41083, 41053, 41043, 41073}
between("an equal", wins(100, skills, 100, skills), 40, 60)
between("who is a little better", wins(110, skills, 100, skills), 58, 90)
between("who is much better", wins(150, skills, 100, skills), 90, 100)
between("who is much worse", wins(70, skills, 100, skills), 0, 10)
between("who has skills", wins(100, skills, 100, {}), 80, 100)

-- The chances of six skills are more than a hundred together: those at the end never come.
local best_first, best_last = {41033, 41103, 41083, 41093, 41043, 41063}, {41043, 41063, 41093, 41083, 41103, 41033}
between("who has the best skills in front", wins(100, best_first, 100, best_last), 55, 100)

-- What they share in replies: the actor's side comes first, and the dungeon knows sides by number.
local duel = rules.Duel(side(7, 100, skills), side(8, 100, skills))
local reply, chapter = rules.SidesReply(duel), rules.ChapterReply(duel)
for i, bite in ipairs(duel.bites) do
  equal(reply.Actions[i].Round, bite.by.id - 6)
  equal(reply.Actions[i].HP, bite.own)
  equal(chapter.Acts[i].EnemyBloodVolume, bite.other)
end
equal(reply.BattleResult, duel.won and 1 or 2)
equal(reply.LeftPlayerHP, 2000)
