-- What the player owns, by item id.

-- These count among the player's own values and not in the bag.
local currencies = {
  [900001] = "gold", [900002] = "diamond", [900003] = "exp", [900004] = "cardExp", [900006] = "popularity",
  [900014] = "tickets", [900016] = "arenaCoin",
}

-- Enough to serve the first guests, and to take each dish one step further.
local function StartBag(player)
  local bag = {}
  local dishes = Dishes(Shops(player)[1], player)
  for _, dish in ipairs(UnlockedDishes(player)) do
    if dishes[dish.id] then bag[dish.id] = 10 end
    for _, cost in ipairs((dish.cost or {})[(dishes[dish.id] or 0) + 1] or {}) do
      if not currencies[cost[1]] then bag[cost[1]] = (bag[cost[1]] or 0) + cost[2] end
    end
  end
  return bag
end

--- The bag: counts by item id.
Bag = Part("bag", StartBag)

--- Whether the bag can hold the item.
function IsBagItem(item) return not (currencies[item] or Row("card", item).id or Row("equip", item).id) end

local keepsake = 900026

--- What a partner brings: themselves, or keepsakes when they are here already.
function PartnerOrKeepsakes(player, card)
  if not OwnsPartner(player, card) then return card, 1 end
  return keepsake, Row("misc_conf", "partner_keepsakes").value[Row("card", card).color - 2]
end

--- Adds to what the player owns of an item. In place of a partner who is there already come keepsakes.
function Give(player, item, count)
  if Row("card", item).id then
    item, count = PartnerOrKeepsakes(player, item)
    if item ~= keepsake then return AddPartner(Partners(player), item) end
  end
  if Row("equip", item).id then
    for _ = 1, count do AddEquipment(player, item) end
    return
  end
  local currency = currencies[item]
  local owner, key = currency and player or Bag(player), currency or item
  owner[key] = (owner[key] or 0) + count
end

--- How much the player owns of an item.
function Owned(player, item)
  local currency = currencies[item]
  return (currency and player or Bag(player))[currency or item] or 0
end

--- Takes a price, a list of {item, count}, `times` times; refuses when any of it is missing.
function Pay(player, price, times)
  local whole = {}
  for _, cost in ipairs(price or {}) do whole[cost[1]] = (whole[cost[1]] or 0) + cost[2] * (times or 1) end
  for item, count in pairs(whole) do
    if Owned(player, item) < count then Refuse {msg = "can't pay"} end
  end
  for item, count in pairs(whole) do Give(player, item, -count) end
end

Answer("C2S_Backpack", function(_, player)
  local bag, items = Bag(player), {}
  for i, id in ipairs(Sorted(bag)) do items[i] = {ItemId = id, Num = bag[id]} end
  return {Result = 1, Items = items}
end)

Answer("C2S_GetUseFoodCount", function(_, player)
  return {result = 1, useFoodCount = Today(player).foodsEaten or 0}
end)
