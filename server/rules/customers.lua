-- The customers who know the player's restaurants.

local startCount = 5

--- Friendship and bond levels of the unlocked customers, by id.
Customers = Part("customers", function()
  local friendship, bond = Rows("customer_friendship")[1] or {}, Rows("customer_trammels")[1] or {}
  local customers = {}
  for i, row in ipairs(Rows "customer") do
    if i > startCount then break end
    customers[row.id] = {friendship = friendship.friendship_lvl or 1, bond = bond.trammels_lvl or 1}
  end
  return customers
end)

--- How close the best friend among them feels.
function BestFriendship(player)
  local best = 0
  for _, known in pairs(Customers(player)) do best = math.max(best, known.friendship) end
  return best
end

Answer("C2S_UnlockCustomers", function(_, player)
  local customers, list = Customers(player), {}
  for i, id in ipairs(Sorted(customers)) do
    list[i] = {CustomerID = id, CustomerLv = customers[id].friendship, CustomerTrammelsLv = customers[id].bond}
  end
  return {Result = 1, Customers = list}
end)

--- How much better regulars who like them make the partners cook, by card, in ten-thousandths.
function BondRates(player)
  local rates = {}
  for id, known in pairs(Customers(player)) do
    for _, card in ipairs(Row("customer", id).card_id or {}) do
      rates[card] = (rates[card] or 0) + (Row("customer_trammels", known.bond).power_rate or 0)
    end
  end
  return rates
end

-- The partners that a kind of guest likes and the player has.
local function Friends(player, id)
  local cards = {}
  for _, card in ipairs(Row("customer", id).card_id or {}) do
    if OwnsPartner(player, card) then cards[#cards + 1] = card end
  end
  return cards
end

Answer("C2S_CustomerAttr", function(message, player)
  local known = Customers(player)[message.CustomerID] or {friendship = 1, bond = 1}
  return {FriendlyLev = known.friendship, FettersLev = known.bond, UnlockCardLis = Friends(player, message.CustomerID)}
end)

-- The next level's row of a known guest, once it is paid.
local function Raise(player, id, what, name)
  local known = Customers(player)[id] or Refuse {Result = 3}
  local nextLevel = Row(name, known[what] + 1)
  if not next(nextLevel) or known.friendship < (nextLevel.lvlup_limit or 0) then Refuse {Result = 3} end
  Pay(player, {nextLevel.cost})
  known[what] = known[what] + 1
  return known[what]
end

Answer("C2S_CustomerFriendship", function(message, player)
  return {Result = 1, FriendlyLev = Raise(player, message.CustomerID, "friendship", "customer_friendship")}
end)

Answer("C2S_CustomerFetters", function(message, player)
  return {Result = 1, FettersLev = Raise(player, message.CustomerID, "bond", "customer_trammels")}
end)

--- A larger restaurant gets to know somebody new, and so does one that has had many guests.
function MeetCustomer(player)
  for _, row in ipairs(Rows "customer") do
    if not Customers(player)[row.id] then
      Customers(player)[row.id] = {friendship = 1, bond = 1}
      return Push(player, "S2C_UnlockCus", {CustomerID = row.id})
    end
  end
end

local Met = Part("met", function() return {guests = 0} end)

After("C2S_DROP_GOLD", function(_, player)
  local met = Met(player)
  met.guests = met.guests + 1
  if met.guests < Setting("customer_meet", math.huge) then return end
  met.guests = 0
  MeetCustomer(player)
end)
