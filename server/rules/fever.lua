-- The timed rush: how many runs are left today, and what each has earned.

local function RunsLeft(player) return Setting("fever_count", 3) - (Today(player).feverRuns or 0) end

Answer("C2S_GET_FEVER_COUNT", function(_, player) return {result = 1, count = RunsLeft(player)} end)

-- No second run can be over so soon.
local function IsTooSoon(last) return last and Now() < last.at + Setting("fever_time", 60) end

Answer("C2S_FINISH_FEVER", function(message, player)
  local today, gold = Today(player), message.goldSum
  local last = today.feverLast
  -- A game that didn't hear the answer sends its run again.
  if not (IsTooSoon(last) and last.gold == gold) then
    if RunsLeft(player) < 1 or IsTooSoon(last) then Refuse() end
    OweRushTips(player)
    player.gold = player.gold + Collect(player, gold)
    today.feverRuns = (today.feverRuns or 0) + 1
    Done(player, 908)
    today.feverBest = math.max(today.feverBest or 0, gold)
    today.feverLast = {gold = gold, at = Now()}
  end
  return {result = 1, rank = FeverPlace(player), dailyGoldMax = today.feverBest, count = RunsLeft(player)}
end)
