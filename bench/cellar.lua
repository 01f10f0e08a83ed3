-- How runs through the cellar go by the pace of the first weeks, for who chooses with care, who takes whatever comes, and who leaves
-- everything out: duels won, the share of runs that end at the rival's table with him fed, and how many bites all of it takes. The
-- server's own rules and tables work it out; the game only stands by.
content = "content"
local tables = {}
local function rows(name)
  if not tables[name] then
    local found, list = pcall(dofile, "content/lua/tables/" .. name .. ".lua")
    tables[name] = { list = found and list or {}, by = {} }
    for i, row in ipairs(tables[name].list) do tables[name].by[row.id or row.level or row.monster_id or row.camp_id or row.key or i] = row end
  end
  return tables[name]
end
local answers = {}
local rules = setmetatable({
  host = { Now = function() return 1766620800 end }, Row = function(name, id) return rows(name).by[id] or {} end, Rows = function(name) return { table.unpack(rows(name).list) } end,
  Part = function(name, make) return function(player) player[name] = player[name] or make(player) return player[name] end end,
  Attribution = function(row)
    local values = {}
    for _, pair in ipairs(row.attribution or {}) do values[pair[1]] = (values[pair[1]] or 0) + pair[2] end
    return values
  end,
  Today = function(player) player.today = player.today or {} return player.today end, Now = function() return 1766620800 end,
  Has = function(list, value) for _, one in ipairs(list) do if one == value then return true end end return false end,
  ChildrenAttributes = function() return {} end, Give = function() end, Pay = function() end, Done = function() end, After = function() end,
  Answer = function(request, rule) answers[request] = rule end, Refuse = function(fields) error(fields and fields.Msg or "refused", 0) end,
  Setting = function(_, default) return default end,
}, { __index = _G })
function rules.Draw(name, fits)
  local fitting, sum = {}, 0
  for _, row in ipairs(rows(name).list) do if fits(row) then fitting[#fitting + 1], sum = row, sum + row.rate end end
  local drawn = math.random() * sum
  for _, row in ipairs(fitting) do
    drawn = drawn - row.rate
    if drawn < 0 then return row end
  end
end
for _, name in ipairs { "equipment", "partners", "duels", "dungeon" } do assert(loadfile("server/rules/" .. name .. ".lua", "t", rules))() end

local function ask(player, request, message) return answers["C2S_DUNGEON_" .. request](message or {}, player) end
local function kind_of(event) return event.EventId ~= 0 and rows "dungeon_event".by[event.EventId].event_type or 0 end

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
        for i, skill in ipairs(skills) do if not chosen and rows "skill".by[skill].next_to ~= 0 then chosen = i end end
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
  local name, count, level, rank = table.unpack(when)
  for _, way in ipairs(ways) do
    local sums, runs = { won = 0, lost = 0, bites = 0, done = 0, beaten = 0 }, 200
    for _ = 1, runs do
      local player = { pid = 1, name = name, partners = {} }
      for i, card in ipairs(rows "card".list) do
        if i <= count then player.partners[i] = { id = card.id, level = i <= 5 and level or math.max(1, level * 2 // 3), quality = rank, favors = 0 } end
      end
      local went = run(player, way)
      for key in pairs(sums) do sums[key] = sums[key] + (went[key] == true and 1 or went[key] or 0) end
    end
    print(("%-10s %-14s %4.1f %4.1f %5.1f %6.1f %6.0f"):format(name, way[1], sums.done / runs, sums.won / runs, sums.lost / runs, sums.bites / runs, sums.beaten * 100 / runs))
  end
end
