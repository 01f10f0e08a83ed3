-- 星婆's turntable.

local function Patience() return Setting("raffle_patience", 1) end
local somebody = 1 -- the bonus_type of that dish

local Raffle = Part("raffle", function() return {since = 0} end)

local function Somebody(player)
  local point, rank = math.random(100), 3
  for place, rate in ipairs(Row("misc_conf", "raffle_ranks").value or {}) do
    if point <= rate then
      rank = 2 + place
      break
    end
    point = point - rate
  end
  local card = Draw("card", function(row) return row.color == rank end)
  return PartnerOrKeepsakes(player, card.id)
end

local function DrawPrize(player)
  local raffle = Raffle(player)
  raffle.since = raffle.since + 1
  local row = Draw "raffle_jackpot"
  if row.bonus_type == somebody or raffle.since >= Patience() then
    raffle.since = 0
    return Somebody(player)
  end
  return row.item_id[1], row.item_id[2]
end

Answer("C2S_LotteryDraw", function(message, player)
  local single, ten = Row("misc_conf", "raffle_cost").value, Row("misc_conf", "raffle_cost_ten").value
  local cost = message.DrawNum == single[2] and single or message.DrawNum == ten[2] + Setting("raffle_free", 0) and ten or Refuse()
  Pay(player, {cost})
  local prizes = {}
  for i = 1, message.DrawNum do
    local item, count = DrawPrize(player)
    Give(player, item, count)
    prizes[i] = {PropId = item, PropNum = count}
  end
  return {Result = 1, Prizes = prizes}
end)

Answer("C2S_LotteryBestReward", function(_, player)
  return {Result = 1, BestRewardNum = Patience() - Raffle(player).since}
end)
