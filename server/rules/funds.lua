-- The funds: a ladder for each of three scores, with a part for everybody and one for those who bought the fund.

-- The best that the player has reached of each: nobody slides down a ladder.
local Best = Part("fundScores", function() return {} end)

local function Scores(player)
  local best = Best(player)
  for kind, score in ipairs {Score(player), MealsOfChildren(player), Comfort(player)} do
    best[kind] = math.max(best[kind] or 0, score)
  end
  return best
end

-- Steps taken, by the code that requests give: 1 the free part of the first fund, 2 its paid part, 3 the free part of the
-- second, and so on.
local Taken = Part("fundsTaken", function() return {{}, {}, {}, {}, {}, {}} end)

Answer("C2S_FundInfo", function(_, player)
  local best, taken = Scores(player), {}
  for code, steps in ipairs(Taken(player)) do taken[code] = ListText(Sorted(steps)) end
  return {
    result = 1, buyed = ListText(BoughtIds(player)), history_score = best[1], educate_score = best[2], comfort = best[3],
    free_grow_up = taken[1], fund_grow_up = taken[2], free_upbring = taken[3], fund_upbring = taken[4],
    free_comfort = taken[5], fund_comfort = taken[6],
  }
end)

Answer("C2S_GetFundAward", function(message, player)
  local step, code = Row("fund", message.fund_id), message.but_type
  local taken, isPaid = Taken(player)[code], code % 2 == 0
  if not taken or step.grow_type ~= (code + 1) // 2 or taken[step.id] then Refuse {Msg = "no such part"} end
  if Scores(player)[step.grow_type] < step.conditon then Refuse {Msg = "not reached"} end
  if isPaid and not Has(BoughtIds(player), step.pay_id) then Refuse {Msg = "not bought"} end
  for _, award in ipairs(isPaid and step.award_pay or step.award_free) do Give(player, award[1], award[2]) end
  taken[step.id] = true
  return {result = 1, fund_id = step.id, reward_type = code}
end)
