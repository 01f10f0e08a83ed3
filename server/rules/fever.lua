-- The timed rush: how many runs are left today, and what each has earned.

local function RunsLeft(player) return Setting("fever_count", 3) - (Today(player).feverRuns or 0) end

Answer("C2S_GET_FEVER_COUNT", function(_, player) return {result = 1, count = RunsLeft(player)} end)

-- Nobody picks up more than a dear dish each fifth of a second.
local function Most(player)
  local prices = DishPrices(player)
  return Setting("fever_time", 60) * 5 * (prices[#prices] or 0) * 3
end

-- A game that didn't hear the answer sends its run again. No second run can be over so soon.
local function IsRepeated(player, gold)
  local last = Today(player).feverLast
  return last and last.gold == gold and Now() < last.at + Setting("fever_time", 60)
end

Answer("C2S_FINISH_FEVER", function(message, player)
  local today, gold = Today(player), message.goldSum
  if not IsRepeated(player, gold) then
    if RunsLeft(player) < 1 or gold < 0 or gold > Most(player) then Refuse() end
    player.gold = player.gold + gold
    today.feverRuns = (today.feverRuns or 0) + 1
    Done(player, 908)
    today.feverBest = math.max(today.feverBest or 0, gold)
    today.feverLast = {gold = gold, at = Now()}
  end
  return {result = 1, rank = FeverPlace(player), dailyGoldMax = today.feverBest, count = RunsLeft(player)}
end)
