-- Talents: trees that partners grow with insight.

local insight = 900013

--- Levels by talent.
local Talents = Part("talents", function() return {} end)

local function IsRoot(id) return Has(Row("misc_conf", "talent_begin").value or {}, id) end

-- What a talent needs: others, each at its level, or with -1 one of several that went as far as this one can go.
local function IsOpen(levels, talent)
  if IsRoot(talent.id) then return true end
  local open, failed = false, false
  for _, needed in ipairs(talent.condition) do
    local level = levels[needed[1]] or 0
    if needed[2] == -1 then
      open = open or level >= talent.limit
    else
      failed = failed or level < needed[2]
      open = not failed
    end
  end
  return open
end

-- The partner whose talents the group holds.
local function Owner(player, group)
  for _, partner in ipairs(Partners(player)) do
    if group > 0 and Row("card", partner.id).talent == group then return partner end
  end
  Refuse {Msg = "whose talent is that?"}
end

-- What the talents of a group bring to their partner. A row's `value` has it for each level: an attribute and how much.
local function Learn(player, group)
  local learned = {}
  for id, level in pairs(Talents(player)) do
    local gain = Row("talent_tree", id).group == group and Row("talent_tree", id).value[level]
    if gain then learned[gain[1]] = (learned[gain[1]] or 0) + gain[2] end
  end
  Owner(player, group).learned = learned
end

Answer("C2S_TalentTree", function(_, player)
  local levels = {}
  for i, id in ipairs(Sorted(Talents(player))) do levels[i] = ("[%d,%d]"):format(id, Talents(player)[id]) end
  return {Result = 1, SkillPoints = table.concat(levels, ";"), TalentCoin = ("[%d,%d]"):format(insight, Owned(player, insight))}
end)

Answer("C2S_TalentUpgrade", function(message, player)
  local talent, levels = Row("talent_tree", message.SkillID), Talents(player)
  if not talent.id then Refuse {Msg = "no such talent"} end
  Owner(player, talent.group)
  local level = levels[talent.id] or 0
  if level >= talent.limit then Refuse {Msg = "the last level"} end
  if not IsOpen(levels, talent) then Refuse {Msg = "something else comes first"} end
  Pay(player, talent.cost[level + 1])
  levels[talent.id] = level + 1
  Learn(player, talent.group)
  return {Result = 1}
end)

-- Whole groups are forgotten, for talents need each other. All insight comes back; what else was paid doesn't.
Answer("C2S_TalentTreeReset", function(message, player)
  local levels, groups, back = Talents(player), {}, 0
  for _, id in ipairs(message.TalentNode or {}) do
    if levels[id] then groups[Row("talent_tree", id).group] = true end
  end
  if not next(groups) then Refuse {Msg = "there is nothing to forget"} end
  Pay(player, {Row("misc_conf", "talent_reset").value})
  for id, known in pairs(levels) do
    local talent = Row("talent_tree", id)
    for level = 1, groups[talent.group] and known or 0 do
      for _, cost in ipairs(talent.cost[level]) do
        if cost[1] == insight then back = back + cost[2] end
      end
    end
    if groups[talent.group] then levels[id] = nil end
  end
  Give(player, insight, back)
  for group in pairs(groups) do Learn(player, group) end
  return {Result = 1}
end)
