-- The furniture of the shops and the comfort that it brings.

-- The kinds in their order: the fields of the reply, and the growth row's list of pieces to choose from. The last six
-- have one place in each shop.
local kinds = {
  {"SingleTable", "SingleTableUsed", "single_table"}, {"DoubleTable", "DoubleTableUsed", "double_table"},
  {"FourTable", "FourTableUsed", "triable_table"}, {"Decorate", "DecorateUsed", "descri"},
  {"special_cabinet", "special_cabinet_used", "sale_table"}, {"worktop", "worktop_used", "cook_table"},
  {"cashier", "cashier_used", "cashier"}, {"wall", "wall_used", "wall"}, {"floor", "floor_used", "floor"},
  {"enclosure", "enclosure_used", "fence"}, {"doorway", "doorway_used", "door"},
}
local decorations = 4
local placed = 5
local furnitureType = 2 -- main_type of their items

local function Places(growth, kind) return kind > placed and 1 or (growth.furniture or {})[kind] or 0 end

-- Who has a taste has come to it step by step, and kept some of what stood there before.
local function Kept(shop, player, place, choice)
  local taste = math.min(shop.taste or 1, #choice)
  return taste > 1 and choice[(player.pid * 5 + place * 3) % (taste * 2)]
end

-- The same set in every place, the plainest if the shop has no taste of its own, and decorations that differ.
local Furniture = Part("furniture", function(shop, player)
  local growth, furniture = Growth(player, shop), {}
  for kind, names in ipairs(kinds) do
    furniture[kind] = {}
    for place = 1, Places(growth, kind) do
      local choice = growth[names[3]] or {}
      local piece = kind == decorations and choice[place] or choice[math.min(shop.taste or 1, #choice)]
      furniture[kind][place] = {using = piece or 0, owned = {piece}}
      local kept = kind ~= decorations and Kept(shop, player, kind + place, choice)
      if kept and kept ~= piece then table.insert(furniture[kind][place].owned, 1, kept) end
    end
  end
  return furniture
end)

-- The shop's places of a kind, as many as its level has.
local function PlacesOf(player, shop, kind)
  local places = Furniture(shop, player)[kind]
  for place = #places + 1, Places(Growth(player, shop), kind) do places[place] = {using = 0, owned = {}} end
  return places
end

-- Whoever visits somebody sees it too.
AnswerAbout("C2S_UserFurnitureInfo", function(_, _, whom)
  local stores = {}
  for i, shop in ipairs(Shops(whom or Refuse())) do
    stores[i] = {ShopPid = shop.id}
    for kind, names in ipairs(kinds) do
      local owned, using = {}, {}
      for place, state in ipairs(PlacesOf(whom, shop, kind)) do
        owned[place], using[place] = ListText(state.owned), state.using
      end
      stores[i][names[1]], stores[i][names[2]] = table.concat(owned, ";"), ListText(using)
    end
  end
  return {Result = 1, BranchStores = stores}
end)

-- A place of the shop for a piece, counted from 1 among those of its kind, and the piece's row.
local function PlaceFor(player, message, id)
  local shop, piece = ShopWith(player, message.ShopPid) or Refuse(), Row("item", id)
  local kind = kinds[piece.main_type == furnitureType and piece.sub_type or 0] and piece.sub_type or Refuse()
  local place = PlacesOf(player, shop, kind)[message.FloorNumber] or Refuse {Msg = "no such place"}
  return place, piece, Growth(player, shop)[kinds[kind][3]] or {}
end

Answer("C2S_BuyFurniture", function(message, player)
  local place, piece, offered = PlaceFor(player, message, message.FurniturId)
  if not Has(offered, piece.id) or Has(place.owned, piece.id) then Refuse {Msg = "not for sale"} end
  local number = message.FloorNumber
  if Comfort(player) < ((piece.beauty_limit or {})[number] or 0) then Refuse {Msg = "not comfortable enough"} end
  Pay(player, (piece.price or {})[number])
  place.owned[#place.owned + 1] = piece.id
  player.exp = player.exp + math.max(piece.value or 0, 0)
  return {Result = 1, ShopPid = message.ShopPid}
end)

Answer("C2S_UseFurniture", function(message, player)
  local place, piece = PlaceFor(player, message, message.FurniturID)
  if not Has(place.owned, piece.id) then Refuse {Msg = "not owned"} end
  place.using = piece.id
  return {Result = 1, ShopPid = message.ShopPid}
end)

--- Whether some piece is for sale that the player hasn't bought.
function LacksFurniture(player)
  for _, shop in ipairs(Shops(player)) do
    for kind, names in ipairs(kinds) do
      local offered = Growth(player, shop)[names[3]] or {}
      for _, place in ipairs(PlacesOf(player, shop, kind)) do
        if #place.owned < #offered then return true end
      end
    end
  end
  return false
end

--- The comfort of everything that stands in the shops or could.
function Comfort(player)
  local comfort = 0
  for _, shop in ipairs(Shops(player)) do
    for _, places in ipairs(Furniture(shop, player)) do
      for _, state in ipairs(places) do
        for _, piece in ipairs(state.owned) do comfort = comfort + (Row("item", piece).beauty or 0) end
      end
    end
  end
  return comfort
end

--- What comfort adds to takings, or takes off when it falls short of what guests expect by now; in percent.
function ComfortRate(player)
  local expected = 0
  for i, row in ipairs(Rows "comfort_level") do
    if i > 1 and (player.level < row.level or Online(player).total < row.time) then break end
    expected = row.comfort
  end
  return Comfort(player) < expected and -Setting("comfort_debuff", 0) or Setting("comfort_buff", 0)
end

--- What the shop's decorations add to takings, in percent.
function DecorationRate(player, shop)
  local rate = 0
  for _, state in ipairs(Furniture(shop, player)[decorations]) do
    rate = rate + ((Row("item", state.using).use or {})[1] or 0) // 100
  end
  return rate
end
