-- What items do when they are used, and what can be had for others.

-- By main and sub type: use(player, item, count, message), once they are taken out of the bag.
local uses = {
  ["1 2"] = function(player, item, count, message) TakePresents(player, item, count, message.TargetId) end,
  ["6 3"] = DrinkVim,
}

Answer("C2S_PropUse", function(message, player)
  local item, count = Row("item", message.PropId), Amount(message.PropNum, 10000)
  local use = uses[(item.main_type or 0) .. " " .. (item.sub_type or 0)] or Refuse {Msg = "of no use by itself"}
  if Owned(player, item.id) < count then Refuse {Msg = "not enough"} end
  use(player, item, count, message)
  Give(player, item.id, -count)
  return {Result = 1}
end)

-- Partners come once.
local partners = 3
Answer("C2S_PropExchange", function(message, player)
  local offer = Row("shop", message.ShopItemId)
  if offer.shop_type ~= partners or message.ShopItemNum ~= 1 then Refuse {Msg = "not for sale"} end
  if OwnsPartner(player, offer.award[1]) then Refuse {Msg = "here already"} end
  Pay(player, {offer.cost})
  Give(player, offer.award[1], 1)
  return {Result = 1}
end)
