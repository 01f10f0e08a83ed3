-- The travelling merchant, and what is given for paying.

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

-- Nothing can be bought here yet.
Answer("C2S_FirstPay", function() return {result = 1, BuyedPayids = "[]"} end)
