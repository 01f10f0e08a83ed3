-- Played by the pace of the first weeks: how far the party comes upriver each day, with a quarter of the day's gold, and what stood in
-- its way. Everybody's stories are known already.
include "../tests/play/shared/account.lua"

content = "content"
local stories = {}
for _, row in ipairs(dofile "content/lua/tables/story.lua") do stories[tostring(row.id)] = true end
local way = { chapter = 1, step = 0, lost = 0, events = {}, last = 0 }

local function seed(day, count, level, rank, gold)
  local partners = {}
  for i = 1, count do partners[i] = { id = 4100 + i, level = i <= 5 and level or math.max(1, level * 2 // 3), quality = rank, favors = 0 } end
  server.seed("chef1", { password = "chestnut", gold = gold, level = 10, parts = { partners = partners, way = way, stories = stories } })
  if day == 1 then log_in("chef1", "chestnut") else come_back() end
end
local function form(field) return state("component('PopAdventureLevelUIForm', PopAdventureLevelUIForm)." .. field) end

--- Steps until the end of the chapter; false when the gold is gone.
local function walk()
  while player().AdventureLevel.chapterProgress < 100 do
    if player().Gold < form "adventureCost" then return false end
    if front() == "ChapterEventUIForm" then
      tap "ChapterEventUIForm/OptionModule#1"
      wait_for_form("ChapterEventResultUIForm", 2)
      tap "ChapterEventResultUIForm/ConfirmBtn"
      wait(0.3)
    end
    tap "Btn_forward"
    wait_for(function() return form "_isRequestOver" end, 8, "the step")
  end
  if front() == "ChapterEventUIForm" then tap "ChapterEventUIForm/CancelBtn" end
  wait(0.3)
  return true
end

--- Whether the friend at the end gave in.
local function duel()
  local chapter = player().AdventureLevel.chapterID
  tap "Btn_forward"
  wait_for_form("BattleUIForm", 3)
  wait(1.2)
  tap "Btn_Skip"
  wait_for_form("PopSettlementUIForm", 3)
  wait(0.5)
  tap "PopSettlementUIForm/Btn_Quit"
  wait(0.7)
  if visible "Btn_define" then tap "Btn_define" wait(0.5) end
  return player().AdventureLevel.chapterID > chapter
end

print "day    gold  chapters  what stood in the way"
for _, when in ipairs {
  { 1, 9, 2, 1, 15000 }, { 2, 9, 8, 1, 34000 }, { 3, 10, 10, 1, 44000 }, { 4, 10, 12, 2, 44000 }, { 5, 10, 14, 2, 44000 }, { 7, 11, 16, 2, 60000 }, { 10, 12, 20, 3, 60000 }, { 14, 14, 24, 3, 80000 },
  { 20, 16, 26, 4, 80000 }, { 25, 18, 28, 4, 80000 }, { 30, 18, 30, 5, 80000 },
} do
  local day, gold = when[1], when[5]
  seed(table.unpack(when))
  open "PopAdventureLevelUIForm"
  wait_for("component('PopAdventureLevelUIForm', PopAdventureLevelUIForm)._isConfigureStaff", 3, "the party")
  local first, lost, obstacle = player().AdventureLevel.chapterID, 0, nil
  repeat
    if player().AdventureLevel.chapterID > 12 then obstacle = "nothing: everybody is home"
    elseif not walk() then obstacle = "gold for a step"
    elseif player().Gold < form "adventureCost" then obstacle = "gold for a duel"
    elseif not duel() then
      lost = lost + 1
      if lost == 3 then obstacle = "three duels lost" end
    end
  until obstacle
  local now = player().AdventureLevel
  print(("%3d %7d  %d to %-4d %s (%d lost, %d gold left, %d%% of the way)"):format(day, gold, first, now.chapterID, obstacle, lost, player().Gold, now.chapterProgress))
  way = { chapter = now.chapterID, step = now.chapterProgress // 5, lost = 0, events = {}, last = 0 }
  if now.chapterID > 12 then break end
end
