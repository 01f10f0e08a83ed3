-- One run through the cellar, event after event, as a way to play it has it. `ask(player, request, message)` gives the server's answer to
-- C2S_DUNGEON_request, `row(table, id)` a row of the tables: bench/cellar.lua asks the rules themselves, bench/two_weeks.lua a server.
local ask, row = ...

local function kind_of(event) return event.EventId ~= 0 and row("dungeon_event", event.EventId).event_type or 0 end

--- An event that is the rival's table.
local function is_boss(event) return event.Enemy and event.Enemy.Type == 1 end

-- One event after the other, as the player's way has it. How a run went: won, lost, bites, done, beaten.
local function run(player, way)
  local result = { won = 0, lost = 0, bites = 0, done = 0, actions = 0 }
  while true do
    local info = ask(player, "INFO")
    if info.IsDungeonBossFinish == 1 then result.beaten = true return result end
    if info.BuffIds and #info.BuffIds > 0 then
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
        for i, skill in ipairs(skills) do if not chosen and row("skill", skill).next_to ~= 0 then chosen = i end end
        if chosen then ask(player, "UPGRADE_SKILL", { EventIndex = place, Index = chosen - 1, SkillId = skills[chosen] }) else ask(player, "ABANDON", message) end
      elseif kind == 3 then ask(player, "CURE_EVENT", message)
      elseif kind == 4 then ask(player, "TREASURE_EVENT", message)
      elseif kind == 5 then ask(player, "CARD_EVENT", { EventIndex = place, CardId = event.Cards[1] })
      elseif is_boss(info.Events[1]) or is_boss(info.Events[2]) or is_boss(info.Events[3]) then ask(player, "ABANDON", message)
      else ask(player, "REFRESH_EVENT", message) end
    end
  end
end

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

return run, ways
