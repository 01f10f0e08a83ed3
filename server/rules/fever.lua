-- The timed rush: how many runs are left today.
Answer("C2S_GET_FEVER_COUNT", function(_, player)
  return {result = 1, count = Setting("fever_count", 3) - (Today(player).feverRuns or 0)}
end)
