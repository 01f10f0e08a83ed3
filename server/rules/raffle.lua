-- 星婆's turntable.

-- A partner comes by rank in 7, 2.5 and 0.5 of a hundred draws, and at the latest with every thirtieth.
local ranks = {{rank = 3, rate = 70}, {rank = 4, rate = 25}, {rank = 5, rate = 5}}
local patience = 30
local somebody = 1 -- the bonus_type of that dish

local Raffle = Part("raffle", function() return {since = 0} end)

local function Somebody(player)
  local point, rank = math.random(100), 3
  for _, chance in ipairs(ranks) do
    if point <= chance.rate then
      rank = chance.rank
      break
    end
    point = point - chance.rate
  end
  local card = Draw("card", function(row) return row.color == rank end)
  return PartnerOrKeepsakes(player, card.id)
end

local function DrawPrize(player)
  local raffle = Raffle(player)
  raffle.since = raffle.since + 1
  local row = Draw "raffle_jackpot"
  if row.bonus_type == somebody or raffle.since >= patience then
    raffle.since = 0
    return Somebody(player)
  end
  return row.item_id[1], row.item_id[2]
end

Answer("C2S_LotteryDraw", function(message, player)
  local single, ten = Row("misc_conf", "raffle_cost").value, Row("misc_conf", "raffle_cost_ten").value
  local cost = message.DrawNum == single[2] and single or message.DrawNum == ten[2] + 1 and ten or Refuse()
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
  return {Result = 1, BestRewardNum = patience - Raffle(player).since}
end)
