-- The travelling merchant, and what is given for coming back and for paying.

-- The merchant stays away while the tables have nothing to sell.
local function NewOffer()
  local pack = Draw("random_shop").id
  return {since = Now(), pack = pack or 0, discount = Draw("random_discount").id or 0, left = pack and 1 or 0}
end

local Offer = Part("offer", NewOffer)

Answer("C2S_RANDOM_SHOP_INFO", function(_, player)
  if Now() >= Offer(player).since + Setting("random_shop_refresh", 3600) then player.offer = NewOffer() end
  local offer = Offer(player)
  return {
    Result = 1, RandomShopId = offer.pack, RandomDicountId = offer.discount, LastRefreshTime = offer.since,
    BuyCount = offer.left,
  }
end)

-- Days on which the player came, and the days whose rewards are taken.
local Visits = Part("visits", function() return {count = 0, last = 0, taken = {}} end)

Answer("C2S_SevenDayLogin", function(_, player)
  local visits, day = Visits(player), Today(player).day
  if visits.last ~= day then visits.count, visits.last = visits.count + 1, day end
  local taken = Sorted(visits.taken)
  return {result = 1, counts = visits.count, getedAward = taken, hasRedDot = visits.count > #taken and 1 or 0}
end)

-- Nothing can be bought here yet.
Answer("C2S_FirstPay", function() return {result = 1, BuyedPayids = "[]"} end)
