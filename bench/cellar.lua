-- How runs through the cellar go by the pace of the first weeks, for who chooses with care, who takes whatever comes, and who leaves
-- everything out: duels won, the share of runs that end at the rival's table with him fed, and how many bites all of it takes. The
-- server's own rules and tables work it out; the game only stands by.
local rules = dofile "tests/server/alone.lua" { "equipment", "partners", "duels", "dungeon" }

local function ask(player, request, message) return rules.ask(player, "C2S_DUNGEON_" .. request, message) end
local function kind_of(event) return event.EventId ~= 0 and rules.Row("dungeon_event", event.EventId).event_type or 0 end

-- One event after the other, as the player's way has it. How a run went: won, lost, bites, done, beaten.
local function run(player, way)
  local result = { won = 0, lost = 0, bites = 0, done = 0, actions = 0 }
  while true do
    local info = ask(player, "INFO")
    if info.IsDungeonBossFinish == 1 then result.beaten = true return result end
    if info.BuffIds then
      ask(player, "BUFF", { BuffId = way.helps and info.BuffIds[way.helps == "fitting" and 1 or math.random(#info.BuffIds)] or 0 })
    else
      local place, best = nil, -1
      for i, event in ipairs(info.Events) do
        local wish = way.wish(kind_of(event), event, info)
        if wish > best then place, best = i, wish end
      end
      if best < 0 then return result end
      local event = info.Events[place]
      local kind, message = kind_of(event), { EventIndex = place }
      result.done = result.done + 1
      if kind == 1 then
        if info.Combat < 1 then return result end
        local duel = ask(player, "BATTLE_EVENT", message)
        result.bites = result.bites + #duel.Actions
        result[duel.BattleResult == 1 and "won" or "lost"] = result[duel.BattleResult == 1 and "won" or "lost"] + 1
      elseif way.leaves then ask(player, "ABANDON", message)
      elseif kind == 2 then
        local skills, chosen = ask(player, "SKILLS").SkillsSort, nil
        for i, skill in ipairs(skills) do if not chosen and rules.Row("skill", skill).next_to ~= 0 then chosen = i end end
        if chosen then ask(player, "UPGRADE_SKILL", { EventIndex = place, Index = chosen - 1, SkillId = skills[chosen] }) else ask(player, "ABANDON", message) end
      elseif kind == 3 then ask(player, "CURE_EVENT", message)
      elseif kind == 4 then ask(player, "TREASURE_EVENT", message)
      elseif kind == 5 then ask(player, "CARD_EVENT", { EventIndex = place, CardId = event.Cards[1] })
      elseif info.Events[1].Enemy and info.Events[1].Enemy.Type == 1 or info.Events[2].Enemy and info.Events[2].Enemy.Type == 1 or info.Events[3].Enemy and info.Events[3].Enemy.Type == 1 then ask(player, "ABANDON", message)
      else ask(player, "REFRESH_EVENT", message) end
    end
  end
end

local function is_boss(event) return event.Enemy and event.Enemy.Type == 1 end
local ways = {
  { "with care", helps = "fitting", wish = function(kind, event, info)
    if kind == 0 then return -1 end
    if is_boss(event) then return 0 end
    if kind == 1 then return info.Combat > 0.35 * info.CombatMax and 50 or info.Combat > 0 and 1 or -1 end
    return ({ [2] = 80, [3] = info.Combat < 0.6 * info.CombatMax and 90 or 10, [4] = 100, [5] = 95, [6] = 5 })[kind]
  end },
  { "as it comes", helps = "any", wish = function(kind, _, info) return (kind == 0 or kind == 1 and info.Combat < 1) and -1 or math.random() end },
  { "all left out", leaves = true, wish = function(kind, event, info)
    if kind == 0 or kind == 1 and info.Combat < 1 then return -1 end
    return is_boss(event) and 20 or kind == 1 and 0 or 10
  end },
}

print("party      way            done  won  lost  bites  the rival is fed, of a hundred")
for _, when in ipairs { { "day 3", 10, 10, 1 }, { "day 7", 11, 16, 2 }, { "day 14", 14, 24, 3 }, { "day 25", 18, 28, 4 }, { "later", 20, 30, 6 } } do
  for _, way in ipairs(ways) do
    local sums, runs = { won = 0, lost = 0, bites = 0, done = 0, beaten = 0 }, 200
    for _ = 1, runs do
      local went = run(rules.party(table.unpack(when)), way)
      for key in pairs(sums) do sums[key] = sums[key] + (went[key] == true and 1 or went[key] or 0) end
    end
    print(("%-10s %-14s %4.1f %4.1f %5.1f %6.1f %6.0f"):format(when[1], way[1], sums.done / runs, sums.won / runs, sums.lost / runs, sums.bites / runs, sums.beaten * 100 / runs))
  end
end
