-- A branch opens after the one before it, with tables and with somebody for the stove, the guests and the till.
local rules = dofile(sources .. "/tests/server/alone.lua") { "partners", "shops", "furniture", "staff" }
rules.Owned = function() return 1e9 end
rules.ListText = function(list) return "[" .. table.concat(list, ",") .. "]" end
rules.WorksInQuarter = function() return false end

local player = rules.party("anna", 9, 1, 1)
player.level = 9
local function at_work(shop, post)
  return select(2, rules.ask(player, "C2S_StaffData").ShopStaffs[shop][post]:gsub("%d+", ""))
end
local function all_at_work()
  local count = 0
  for shop = 1, #rules.Shops(player) do
    for _, post in ipairs { "ExtendSet", "CookSet", "ServeSet", "Shopowner" } do count = count + at_work(shop, post) end
  end
  return count
end

local before = all_at_work()
equal(rules.ask(player, "C2S_ShopExpend").ShopPid, 1)
equal(player.shops[2].chain, 1)
for _, post in ipairs { "CookSet", "ServeSet", "Shopowner" } do
  equal(at_work(1, post) > 0, true)
  equal(at_work(2, post) > 0, true)
end
equal(all_at_work() >= before, true) -- nobody got lost on the way
equal(rules.ask(player, "C2S_UserFurnitureInfo").BranchStores[2].SingleTableUsed:match "^%[[1-9]" ~= nil, true)

-- However rich, nobody skips a branch.
equal(pcall(rules.ask, player, "C2S_ShopExpend"), false)
player.shops[2].level = 5
rules.ask(player, "C2S_ShopExpend")
equal(player.shops[3].chain, 2)
