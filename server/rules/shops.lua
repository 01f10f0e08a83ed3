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
