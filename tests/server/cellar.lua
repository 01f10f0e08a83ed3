-- A night in the cellar: what is there can be used, once, and nothing else; and who chooses well gets farther.
local rules = dofile(sources .. "/tests/server/alone.lua") { "equipment", "partners", "duels", "dungeon" }
math.randomseed(1)

local function ask(player, request, fields) return rules.ask(player, "C2S_DUNGEON_" .. request, fields) end
local function refuses(player, request, fields)
  local good = pcall(ask, player, request, fields)
  if good then error(request .. " was accepted", 2) end
end
local function night(row, more)
  local player = rules.party("anna", 10, 10, 1)
  local run = { eaten = 0, floor = 3, fed = 0, joined = {}, learned = {}, places = {}, pocket = {}, row = row }
  for name, value in pairs(more or {}) do run[name] = value end
  player.today = { cellar = run }
  return player, run
end

-- Only what lies there, and for what it is.
local soup, box, label, guest = { event = 31 }, { event = 41 }, { event = 21 }, { event = 5, enemy = 225, kind = 2, hp = 7000, full = 7000 }
local player = night { soup, box, guest }
for _, wrong in ipairs { { "CURE_EVENT", 2 }, { "CURE_EVENT", 4 }, { "CURE_EVENT", 0 }, { "TREASURE_EVENT", 1 }, { "BATTLE_EVENT", 1 }, { "CARD_EVENT", 1 }, { "ABANDON", 3 }, { "REFRESH_EVENT", 2 } } do
  refuses(player, wrong[1], { EventIndex = wrong[2], CardId = 4111 })
end
equal(ask(player, "TREASURE_EVENT", { EventIndex = 2 }).Rewards[1].Id, 900013)
equal(player.got[900013], 1)

-- Strength: soup brings back its share and no more than was lost, and a duel begins with what is left.
local run
player, run = night({ soup, false, guest }, { eaten = 1000 })
local most = ask(player, "INFO").CombatMax
ask(player, "CURE_EVENT", { EventIndex = 1 })
equal(ask(player, "INFO").Combat, most)
run.eaten = most
refuses(player, "BATTLE_EVENT", { EventIndex = 3 })
run.eaten = 500
equal(ask(player, "BATTLE_EVENT", { EventIndex = 3 }).LeftPlayer.Combat, most - 500)

-- Only who hides there comes along, and is strong at once.
player = night { { event = 51, cards = { 4111, 4112, 4113 } }, false, false }
refuses(player, "CARD_EVENT", { EventIndex = 1, CardId = 4120 })
equal(ask(player, "CARD_EVENT", { EventIndex = 1, CardId = 4112 }).Combat > most, true)
equal(ask(player, "SKILLS").SkillsSort[1], 41121)

-- A skill is learnt where it stands, until the last level.
player = night { label, label, label }
refuses(player, "UPGRADE_SKILL", { EventIndex = 1, Index = 1, SkillId = 41011 })
for level = 1, 2 do ask(player, "UPGRADE_SKILL", { EventIndex = level, Index = 0, SkillId = 41010 + level }) end
refuses(player, "UPGRADE_SKILL", { EventIndex = 3, Index = 0, SkillId = 41013 })

-- One help out of the pocket, before anything else.
player, run = night({ soup, false, false }, { offer = { 1, 2, 3 } })
refuses(player, "CURE_EVENT", { EventIndex = 1 })
refuses(player, "BUFF", { BuffId = 4 })
ask(player, "BUFF", { BuffId = 2 })
refuses(player, "BUFF", { BuffId = 1 })
equal(#run.pocket, 1)

-- The rival's table brings its reward once, and ends the night.
player = night({ false, { event = 80, enemy = 300, kind = 1, hp = 1, full = 20000 }, soup }, { last = true })
equal(ask(player, "BATTLE_EVENT", { EventIndex = 2 }).BattleResult, 1)
equal(player.got[6101], 1)
refuses(player, "BATTLE_EVENT", { EventIndex = 2 })
refuses(player, "SKIP")
equal(ask(player, "INFO").IsDungeonBossFinish, 1)
equal(ask(player, "INFO").Events[3].EventId, 0)

-- Helps win duels.
local function wins(pocket)
  local won = 0
  for _ = 1, 200 do
    local one = night({ { event = 80, enemy = 300, kind = 1, hp = 30000, full = 30000 }, false, false }, { last = true, pocket = pocket })
    won = won + (ask(one, "BATTLE_EVENT", { EventIndex = 1 }).BattleResult == 1 and 1 or 0)
  end
  return won
end
local without, with = wins {}, wins { 8, 15, 20 }
if with < without + 60 then error(("%d wins without helps, %d with three"):format(without, with)) end
