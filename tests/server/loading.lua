-- A new player's state is one that the game can load and the restaurant can open with.

local json = require "rapidjson"

local function row(name, id)
  return Tables[name .. id] or error(("there is no %s%s"):format(name, id), 2)
end

-- The furniture's two texts have to fit the growth row, place by place. Returns the pieces in use.
local function check_furniture(store, kind, places, owned_field, used_field)
  local used, place = json.decode(store[used_field]), 0
  for text in (store[owned_field] .. ";"):gmatch "(.-);" do
    if text ~= "" then
      place = place + 1
      local owned, found = json.decode(text), used[place] == 0
      for _, piece in ipairs(owned) do
        equal(row("item", piece).sub_type, kind, "the kind of " .. piece)
        found = found or piece == used[place]
      end
      assert(found, owned_field .. " has a piece in use that isn't owned")
    end
  end
  equal(place, places, owned_field)
  equal(#used, places, used_field)
  return used
end

local function check_store(store, growth)
  local furniture = growth.furniture
  equal(#growth.furn_pos, furniture[1] + furniture[2] + furniture[3] + furniture[4] + furniture[5], "furn_pos")
  local seats = #check_furniture(store, 1, furniture[1], "SingleTable", "SingleTableUsed") +
                #check_furniture(store, 2, furniture[2], "DoubleTable", "DoubleTableUsed") +
                #check_furniture(store, 3, furniture[3], "FourTable", "FourTableUsed")
  assert(seats > 0, "nobody can sit")
  check_furniture(store, 4, furniture[4], "Decorate", "DecorateUsed")
  check_furniture(store, 5, furniture[5], "special_cabinet", "special_cabinet_used")
  for i, field in ipairs {"worktop", "cashier", "wall", "floor", "enclosure", "doorway"} do
    local used = check_furniture(store, 5 + i, 1, field, field .. "_used")
    assert(used[1] ~= 0, "there is no " .. field)
  end
end

register "anna"
local replies = load_player()

local kernel, cards = replies.C2S_KernalData, {}
equal(kernel.Name, "anna")
equal(kernel.Level, 1)
assert(kernel.Gold > 0 and kernel.Combat > 0 and kernel.Portrait ~= "")
for _, head in ipairs(Tables.headIds) do equal(#Tables[head].unlock, 2, "what unlocks " .. head) end

for _, card in ipairs(replies.C2S_UserCardInfo.LisCard) do
  row("card", card.CardID)
  row("card_grow", card.Level)
  row("card_advanced", card.Quality)
  cards[card.CardID] = true
end
local keys = {}
for _, card in ipairs(replies.C2S_CardScoreFrom.CardScoreFroms) do
  assert(cards[card.cardId] and not keys[card.cardKeyId])
  keys[card.cardKeyId] = true
end
equal(#replies.C2S_CardScoreFrom.CardScoreFroms, #replies.C2S_UserCardInfo.LisCard)
equal(#replies.C2S_UserSkillSort.SkillsSort, #replies.C2S_UserCardInfo.LisCard)

equal(#replies.C2S_StaffData.ShopStaffs, 1)
for _, field in ipairs {"ExtendSet", "CookSet", "ServeSet", "Shopowner"} do
  local staff = json.decode(replies.C2S_StaffData.ShopStaffs[1][field])
  assert(#staff > 0, "nobody is on " .. field)
  for _, card in ipairs(staff) do assert(cards[card], "a stranger is on " .. field) end
end

assert(#replies.C2S_UnlockCustomers.Customers > 0)
for _, customer in ipairs(replies.C2S_UnlockCustomers.Customers) do
  row("customer", customer.CustomerID)
  row("customer_friendship", customer.CustomerLv)
  row("customer_trammels", customer.CustomerTrammelsLv)
end

assert(#replies.C2S_Backpack.Items > 0)
for _, item in ipairs(replies.C2S_Backpack.Items) do assert(row("item", item.ItemId) and item.Num > 0) end

local kitchen, unlocked = replies.C2S_FoodsData.ShopFoods[1], {}
for _, dish in ipairs(kitchen.LisUnlockFoodds) do unlocked[dish] = row("food", dish) and row("item", dish) end
assert(#kitchen.LisDvlFoods > 0, "there is nothing to eat")
for _, dish in ipairs(kitchen.LisDvlFoods) do assert(unlocked[dish.Id] and row("food", dish.Id).price[dish.Level]) end

equal(#replies.C2S_UserFurnitureInfo.BranchStores, 1)
check_store(replies.C2S_UserFurnitureInfo.BranchStores[1], row("role_grow", 1))

equal(replies.C2S_GET_VIM.Vim, row("role_grow", 1).vim)
equal(#json.decode(replies.C2S_GET_ENERGY.energyStr), row("role_grow", 1).adopt_num)
if #(Tables.random_shopIds or {}) > 0 then
  row("random_shop", replies.C2S_RANDOM_SHOP_INFO.RandomShopId)
  assert(replies.C2S_RANDOM_SHOP_INFO.BuyCount > 0, "no merchant comes")
end

-- A chain of two shops.
control {seed = "anna", shops = 2, level = 2}
login "anna"
replies = load_player()
equal(#replies.C2S_ShopInfo.ShopInfos, 1)
equal(#replies.C2S_FoodsData.ShopFoods, 2)
equal(#replies.C2S_StaffData.ShopStaffs, 2)
local levels = {[0] = 2, [replies.C2S_ShopInfo.ShopInfos[1].ShopId] = replies.C2S_ShopInfo.ShopInfos[1].Level}
for _, store in ipairs(replies.C2S_UserFurnitureInfo.BranchStores) do check_store(store, row("role_grow", levels[store.ShopPid])) end
