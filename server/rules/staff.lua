-- Which partner works where. A shop's staff is a list of cards for each post: promoters, cooks, waiters, cashiers.

local posts = {"ExtendSet", "CookSet", "ServeSet", "Shopowner"}

--- How many hold a post in the shop. The growth rows know a post more, which nobody ever held.
function PlacesAtPost(player, shop, post)
  return (Growth(player, shop).person or {})[post == 1 and 1 or post + 1] or 0
end

--- The shop in which each card works.
function Workplaces(player)
  local workplaces = {}
  for _, shop in ipairs(Shops(player)) do
    for _, cards in ipairs(shop.staff or {}) do
      for _, card in ipairs(cards) do workplaces[card] = shop.id end
    end
  end
  return workplaces
end

-- Takes somebody off a post of which another shop has several: from the door first, since guests come all the same, then from
-- the fullest post, and from the kitchen last, for it decides what a restaurant earns.
local function Borrow(player, shop)
  local from, most = nil, 1
  for _, other in ipairs(Shops(player)) do
    for post, held in ipairs(other ~= shop and other.staff or {}) do
      local spare = #held > 1 and ({math.huge, #held - 0.5, #held, #held})[post] or 0
      if spare > most then from, most = held, spare end
    end
  end
  return from and table.remove(from)
end

-- A new shop is staffed with idle partners who are made for its posts. Where that leaves nobody to cook, to serve or to take
-- the money, another shop lends one.
local Staff = Part("staff", function(shop, player)
  local staff, busy = {{}, {}, {}, {}}, Workplaces(player)
  for _, partner in ipairs(Partners(player)) do
    local post = Row("card", partner.id).card_type
    if post and not busy[partner.id] and not WorksInQuarter(player, partner.id) and #staff[post] < PlacesAtPost(player, shop, post) then
      table.insert(staff[post], partner.id)
    end
  end
  for post = 2, 4 do
    if #staff[post] == 0 then staff[post][1] = Borrow(player, shop) end
  end
  return staff
end)

--- The attributes of whoever sits at the shop's till; nil while nobody does.
function Cashier(player, shop)
  local id = Staff(shop, player)[4][1]
  for _, partner in ipairs(Partners(player)) do
    if partner.id == id then return AttributesOf(partner, WornEquipment(player), BondRates(player)) end
  end
end

-- Whoever visits somebody sees them too.
AnswerAbout("C2S_StaffData", function(_, _, whom)
  local shops = {}
  for _, shop in ipairs(Shops(whom or Refuse())) do Staff(shop, whom) end -- one may borrow from another
  for i, shop in ipairs(Shops(whom)) do
    shops[i] = {ShopPid = shop.id}
    for post, cards in ipairs(Staff(shop, whom)) do shops[i][posts[post]] = ListText(cards) end
  end
  return {Result = 1, ShopStaffs = shops}
end)

-- Takes the cards off whatever post they hold.
local function Free(player, cards)
  for _, shop in ipairs(Shops(player)) do
    for _, held in ipairs(Staff(shop, player)) do
      for i = #held, 1, -1 do
        if cards[held[i]] then table.remove(held, i) end
      end
    end
  end
end

Answer("C2S_SetStaff", function(message, player)
  local shop, post = ShopWith(player, message.ShopPid), message.StaffType
  if not shop or not posts[post] then Refuse {Msg = "no such post"} end
  if #message.CardIDs > PlacesAtPost(player, shop, post) then Refuse {Msg = "too many for the post"} end
  local chosen = {}
  for _, card in ipairs(message.CardIDs) do
    if chosen[card] or not OwnsPartner(player, card) then Refuse {Msg = "not the player's"} end
    if WorksInQuarter(player, card) then Refuse {Msg = "at work in the quarter"} end
    chosen[card] = true
  end
  ChangeCashiers(player, function()
    Free(player, chosen)
    Staff(shop, player)[post] = message.CardIDs
  end)
  return {Result = 1, ShopPid = shop.id, staffType = post}
end)
