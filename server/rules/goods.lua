-- What is for sale: by the table "shop", and from the travelling merchant's wagon.

local partners = 3 -- the shop_type; they come once

--- How many lots of each offer the player has bought today: what is limited is so for a day.
local function Bought(player)
  local today = Today(player)
  today.bought = today.bought or {}
  return today.bought
end

--- Sells lots of an offer, if it is one of that kind of shop; refuses when none are left or the price is missing.
function Sell(player, offer, lots, kind)
  lots = Amount(lots, 9999)
  local bought = Bought(player)[offer.id or 0] or 0
  if offer.shop_type ~= kind then Refuse {Msg = "not for sale"} end
  if offer.buy_limit > 0 and bought + lots > offer.buy_limit then Refuse {Msg = "sold out"} end
  Pay(player, {offer.cost}, lots)
  Give(player, offer.award[1], offer.award[2] * lots)
  Bought(player)[offer.id] = bought + lots
end

Answer("C2S_GET_SHOP_BUY_LIMIT", function(_, player)
  local bought, list = Bought(player), {}
  for i, id in ipairs(Sorted(bought)) do list[i] = {Id = id, BuyCount = bought[id]} end
  return {Result = 1, ShopItemList = list}
end)

local town = 2
Answer("C2S_PropExchange", function(message, player)
  local offer = Row("shop", message.ShopItemId)
  if offer.shop_type == partners and OwnsPartner(player, offer.award[1]) then Refuse {Msg = "here already"} end
  Sell(player, offer, message.ShopItemNum, offer.shop_type == partners and partners or town)
  return {Result = 1}
end)

-- The merchant stays away while the tables have nothing to sell.
local function NewOffer()
  local pack = Draw("random_shop").id
  return {since = Now(), pack = pack or 0, discount = Draw("random_discount").id or 0, left = pack and 1 or 0, haggled = 0}
end

local Offer = Part("offer", NewOffer)

Answer("C2S_RANDOM_SHOP_INFO", function(_, player)
  if Now() >= Offer(player).since + Setting("random_shop_refresh", 3600) then player.offer = NewOffer() end
  local offer = Offer(player)
  return {
    Result = 1, RandomShopId = offer.pack, RandomDicountId = offer.discount, LastRefreshTime = offer.since,
    BuyCount = offer.left, RefreshDiscountCount = offer.haggled or 0, IsSkip = player.hagglesUnasked and 1 or 0,
  }
end)

-- Each try costs twice as much as the one before.
Answer("C2S_RANDOM_SHOP_REFRESH", function(message, player)
  local offer, first = Offer(player), Row("misc_conf", "random_shop_discount").value
  local tries = offer.haggled or 0
  if offer.left < 1 or tries >= Setting("random_shop_refresh_count", 0) then Refuse {Msg = "she won't talk about it"} end
  if Row("random_discount", offer.discount).discount == 0 then Refuse {Msg = "it's free already"} end
  Pay(player, {first}, 1 << tries)
  offer.haggled, offer.discount = tries + 1, Draw("random_discount").id
  player.hagglesUnasked = message.IsSkip == 1
  return {Result = 1, RandomDicountId = offer.discount}
end)

-- A part of a price, in single precision as the game shows it.
local function Discounted(price, percent) return math.floor(Single(Single(percent / 100) * price)) end

Answer("C2S_RANDOM_SHOP_BUY", function(_, player)
  local offer = Offer(player)
  if offer.left < 1 then Refuse {Msg = "sold out"} end
  local pack = Row("random_shop", offer.pack)
  Pay(player, {{pack.cost[1], Discounted(pack.cost[2], Row("random_discount", offer.discount).discount)}})
  for _, goods in ipairs(pack.award) do Give(player, goods[1], goods[2]) end
  offer.left = offer.left - 1
  return {Result = 1}
end)
