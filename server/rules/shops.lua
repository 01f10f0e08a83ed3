-- The player's chain of shops.

--- The main shop first, whose level is the player's; then those opened since: {id, chain, level}. Features keep
--- what they know of a shop in it.
Shops = Part("shops", function() return {{id = 0, chain = 0}} end)

--- The player's shop with that id, or nil.
function ShopWith(player, id)
  for _, shop in ipairs(Shops(player)) do
    if shop.id == id then return shop end
  end
end

--- The growth row of the shop's level, or of the nearest that the tables have.
function Growth(player, shop)
  local level = shop.level or player.level
  local growth = Row("role_grow", level)
  if next(growth) then return growth end
  local function Distance(row) return row.level and math.abs(row.level - level) or math.huge end
  for _, row in ipairs(Rows "role_grow") do
    if Distance(row) < Distance(growth) then growth = row end
  end
  return growth
end

Answer("C2S_ShopInfo", function(_, player)
  local chain = {}
  for i, shop in ipairs(Shops(player)) do
    if i > 1 then chain[i - 1] = {ShopId = shop.id, Level = shop.level, ChainsId = shop.chain} end
  end
  return {Result = 1, ShopInfos = chain}
end)

-- The next level's row, once its price is paid.
local function Raise(player, level)
  local growth = Row("role_grow", level + 1)
  if not growth.level then Refuse {msg = "the last level"} end
  Pay(player, growth.cost)
  return growth.level
end

Answer("C2S_RestrUpgrade", function(_, player)
  player.level = Raise(player, player.level)
  MeetCustomer(player)
  return {Result = 1, Level = player.level, GoldRemain = player.gold}
end)

Answer("C2S_ShopUpgrade", function(message, player)
  local shop = ShopWith(player, message.ShopPid) or Refuse()
  if not shop.level then Refuse() end -- the main shop rises with the player
  shop.level = Raise(player, shop.level)
  return {Result = 1, Level = shop.level, ShopPid = shop.id}
end)

local function LevelOfChain(player, chain)
  for _, shop in ipairs(Shops(player)) do
    if shop.chain == chain then return shop.level or player.level end
  end
  return 0
end

-- The request names no chain: the first opens that isn't open yet, whose condition is met, and that the player can pay.
local function NextChain(player)
  for _, chain in ipairs(Rows "chains") do
    local wanted, affordable = chain.unlock or {}, true
    for _, cost in ipairs(chain.award or {}) do affordable = affordable and Owned(player, cost[1]) >= cost[2] end
    if LevelOfChain(player, chain.id) == 0 and LevelOfChain(player, wanted[1]) >= (wanted[2] or 0) and affordable then
      return chain
    end
  end
end

Answer("C2S_ShopExpend", function(_, player)
  local chain = NextChain(player) or Refuse {Msg = "no restaurant can be opened"}
  Pay(player, chain.award)
  local shops, id = Shops(player), 0
  for _, shop in ipairs(shops) do id = math.max(id, shop.id) end
  shops[#shops + 1] = {id = id + 1, chain = chain.id, level = 1}
  return {Result = 1, ShopPid = id + 1}
end)
