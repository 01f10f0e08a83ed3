-- Tasks: what the player has done, and what comes next. Kinds of tasks have the numbers of the table "task_type".

--- How often the player has done what tasks of each kind ask for.
local Counts = Part("counts", function() return {} end)

--- Counts what a rule alone can tell to be done.
function Done(player, kind, more)
  local counts, today = Counts(player), Today(player)
  today.counts = today.counts or {}
  counts[kind] = (counts[kind] or 0) + (more or 1)
  today.counts[kind] = (today.counts[kind] or 0) + (more or 1)
end

local function Count(request, kinds, amount)
  After(request, function(message, player)
    for _, kind in ipairs(kinds) do Done(player, kind, amount and amount(message)) end
  end)
end

Count("C2S_BuyFurniture", {204})
Count("C2S_CookedFoodSubmit", {302})
Count("C2S_DROP_GOLD", {502})
Count("C2S_SucceedSolicit", {507})
Count("C2S_GetOfflineRevenue", {912})
Count("C2S_AddCardFavors", {402})
Count("C2S_AdventureForward", {702}, function(message) return message.OperateType end)
Count("C2S_Explore", {704})
Count("C2S_ARENA_BATTLE", {801})
Count("C2S_VISIT_RANK_PLAYER", {901})
Count("C2S_VisitScores", {901})
Count("C2S_VISIT_COMFORT", {901})
Count("C2S_CardLvUp", {403})
Count("C2S_PUT_ON_EQUIP", {414})
Count("C2S_ThemeResult", {701})
Count("C2S_LotteryDraw", {902}, function(message) return message.DrawNum end)

-- How well each dish that any shop knows is done where it is done best.
local function DishLevels(player)
  local best, levels = {}, {}
  for _, shop in ipairs(Shops(player)) do
    for dish, level in pairs(Dishes(shop, player)) do best[dish] = math.max(best[dish] or 0, level) end
  end
  for _, level in pairs(best) do levels[#levels + 1] = level end
  return levels
end

local function Sum(values)
  local sum = 0
  for _, value in ipairs(values) do sum = sum + value end
  return sum
end

-- What isn't counted, but stands as it is now.
local present = {
  [101] = function(player) return player.level end,
  [102] = function(player) return #Shops(player) - 1 end,
  [103] = function(player) return HasSigned(player) and 1 or 0 end,
  [104] = function(player) return BuildingLevel(player, 1) end,
  [301] = function(player) return #DishLevels(player) end,
  [304] = function(player) return math.max(0, table.unpack(DishLevels(player))) end,
  [305] = function(player) return Sum(DishLevels(player)) end,
  [401] = function(player)
    local count = 0
    for _ in pairs(Workplaces(player)) do count = count + 1 end
    return count
  end,
  [405] = function(player) return #Partners(player) end,
  [506] = function(player) return BestFriendship(player) end,
  [705] = function(player) return FriendsFed(player) end,
  [802] = function(player) return ArenaStage(player) end,
  [913] = function(player) return Comfort(player) end,
}

-- Nobody is told more than is needed, unless less is better.
local function Shown(row, value)
  local isMore = (Row("task_type", row.judge).compare or 1) > 0
  return isMore and math.min(value, row.condition) or value
end

-- The main task ---------------------------------------------------------------------------------------------

-- Of these there are only a few a day: what was done before the task began counts, too.
local few = {}
for _, judge in ipairs {402, 414, 701, 702, 703, 704, 801, 901, 902, 908, 909} do few[judge] = true end

local function Begin(player, id)
  local judge = Row("main_task", id).judge
  return {id = id, before = not few[judge] and Counts(player)[judge] or 0}
end

-- {id, before}: what of its kind was done before, and doesn't count for it. Id 0: all are done.
local MainTask = Part("mainTask", function(player) return Begin(player, (Rows("main_task")[1] or {id = 0}).id) end)

local furniture = 204
local function Progress(player)
  local task, row = MainTask(player), Row("main_task", MainTask(player).id)
  if present[row.judge] then return present[row.judge](player) end
  if row.judge == furniture and not LacksFurniture(player) then return row.condition end -- who has it all can't buy more
  return (Counts(player)[row.judge] or 0) - task.before
end

Answer("C2S_MAIN_TASK_INFO", function(_, player)
  local row = Row("main_task", MainTask(player).id)
  if not row.id then return {Result = 1} end
  return {Result = 1, MainTask = {Id = row.id, Value = Shown(row, Progress(player))}}
end)

Answer("C2S_FINISH_MAIN_TASK", function(message, player)
  local row = Row("main_task", message.TaskId)
  if not row.id or row.id ~= MainTask(player).id then Refuse {Msg = "not the player's task"} end
  if Progress(player) < row.condition then Refuse {Msg = "not finished"} end
  for _, award in ipairs(row.award or {}) do Give(player, award[1], award[2]) end
  player.mainTask = Begin(player, row.next_to or 0)
  return {Result = 1}
end)

-- Daily tasks and achievements ------------------------------------------------------------------------------

local function IsReached(row, value)
  local compare = Row("task_type", row.judge).compare or 1
  return value ~= 0 and value * compare >= row.condition * compare
end

local function GiveAll(player, awards)
  for _, award in ipairs(awards or {}) do Give(player, award[1], award[2]) end
end

local function DoneToday(player, row)
  return present[row.judge] and present[row.judge](player) or (Today(player).counts or {})[row.judge] or 0
end

local upriver = 702
-- Nobody is asked to walk on where the way has ended. What was done before still counts.
local function CanBeDone(player, row)
  return row.judge ~= upriver or not HasArrived(player) or IsReached(row, DoneToday(player, row))
end

Answer("C2S_DAILY_TASK_INFO", function(_, player)
  local today, tasks = Today(player), {}
  for _, row in ipairs(Rows "daily_task") do
    if CanBeDone(player, row) then tasks[#tasks + 1] = {Id = row.id, Value = Shown(row, DoneToday(player, row))} end
  end
  return {
    Result = 1, DailyTaskList = tasks, CompleteStr = ListText(Sorted(today.dailyTasks or {})),
    CompleteAwardStr = ListText(Sorted(today.dailyAwards or {})),
  }
end)

Answer("C2S_FINISH_DAILY_TASK", function(message, player)
  local row, today = Row("daily_task", message.TaskId), Today(player)
  today.dailyTasks = today.dailyTasks or {}
  if not row.id or today.dailyTasks[row.id] then Refuse {Msg = "no such task today"} end
  if player.level < row.level[1] or player.level > row.level[2] then Refuse {Msg = "not for this level"} end
  if not IsReached(row, DoneToday(player, row)) then Refuse {Msg = "not finished"} end
  GiveAll(player, {row.award})
  today.dailyTasks[row.id] = true
  return {Result = 1}
end)

-- How much of the day's bar is filled.
local function Activity(today)
  local sum = 0
  for id in pairs(today.dailyTasks or {}) do sum = sum + (Row("daily_task", id).active or 0) end
  return sum
end

Answer("C2S_FINISH_DAILY_AWARD", function(message, player)
  local row, today = Row("daily_award", message.DailyAwardId), Today(player)
  today.dailyAwards = today.dailyAwards or {}
  if not row.id or today.dailyAwards[row.id] or Activity(today) < row.active then Refuse {Msg = "still locked"} end
  GiveAll(player, row.award)
  today.dailyAwards[row.id] = true
  return {Result = 1}
end)

-- The present step of each chain of achievements; 0 for one that is finished.
local Steps = Part("achievements", function() return {} end)

local function StepOf(player, group)
  if Steps(player)[group] then return Row("achievement", Steps(player)[group]) end
  for _, row in ipairs(Rows "achievement") do
    if row.group == group then return row end
  end
  return {}
end

local function Reached(player, row)
  return present[row.judge] and present[row.judge](player) or Counts(player)[row.judge] or 0
end

Answer("C2S_ACHIEVEMENT_TASK_INFO", function(_, player)
  local tasks, seen = {}, {}
  for _, first in ipairs(Rows "achievement") do
    local row = not seen[first.group] and StepOf(player, first.group) or {}
    if row.id then tasks[#tasks + 1] = {Id = row.id, Value = Shown(row, Reached(player, row)), GroupId = row.group} end
    seen[first.group] = true
  end
  return {Result = 1, AchievementTasks = tasks}
end)

local function Finish(player, ids)
  local seen = {}
  for _, id in ipairs(ids) do
    local row = Row("achievement", id)
    if not row.id or seen[id] or StepOf(player, row.group).id ~= id then Refuse {Msg = "not the present step"} end
    if not IsReached(row, Reached(player, row)) then Refuse {Msg = "not finished"} end
    seen[id] = true
  end
  for _, id in ipairs(ids) do
    local row = Row("achievement", id)
    GiveAll(player, row.award)
    Steps(player)[row.group] = row.next_to
  end
  return {Result = 1}
end

Answer("C2S_FINISH_ACHIEVEMENT_TASK", function(message, player) return Finish(player, {message.TaskId}) end)
Answer("C2S_ONE_KEY_FINISH_ACHIEVEMENT_TASK", function(message, player) return Finish(player, message.TaskIds) end)
