-- The player's data comes in, one thing after the other, whatever goes wrong on the way.
include "shared/account.lua"
local json = require "rapidjson"

local requests = { "C2S_OfflineRevenue", "C2S_KernalData", "C2S_UnlockCustomers", "C2S_StaffData", "C2S_UserCardInfo", "C2S_Backpack",
  "C2S_GET_STORIES_COMPLETED", "C2S_UserSkillSort", "C2S_CardScoreFrom", "C2S_CookAttr", "C2S_LineupAttributes", "C2S_GET_VIM",
  "C2S_GET_ENERGY", "C2S_GET_ALL_EQUIP", "C2S_FirstPay", "C2S_Praise_Info", "C2S_ShopInfo", "C2S_FoodsData", "C2S_UserFurnitureInfo",
  "C2S_GET_GUIDE_INFO", "C2S_UserBuildingInfo", "C2S_FriendList", "C2S_FriendApplyList", "C2S_FriendApplyList", "C2S_FriendChatList",
  "C2S_GetUseFoodCount", "C2S_GET_FEVER_COUNT", "C2S_RANDOM_SHOP_INFO", "C2S_SevenDayLogin" }

local function leave()
  background(600)
  wait_for_form("LoginUIForm", 3)
  wait_for('text "ServerNameText" ~= ""', 8, "the server")
end
local function enter() enter_game("MainCity_Info", 15) end
local function size(map)
  local count = 0
  for _ in pairs(map) do count = count + 1 end
  return count
end

-- One request at a time, in their order.
join("chef1", "chestnut", "小栗")
local wanted, seen = {}, {}
for _, request in ipairs(requests) do
  wanted[#wanted + 1] = request
  wanted[#wanted + 1] = counterpart(request)
end
for _, message in ipairs(log()) do
  if #seen > 0 or message.name == requests[1] then seen[#seen + 1] = message.name end
end
expect("the conversation", table.concat(seen, ", ", 1, #wanted), table.concat(wanted, ", "))

-- What the server has is what the game knows.
server.seed("chef1", { level = 2, shops = 2, partners = 7, items = 20, equipment = 4 })
leave() enter()
local me = player()
local function told(reply)
  local replies = received(reply)
  return replies[#replies]
end
local function rows(what, list, id, value, known)
  expect(what, #list, size(known))
  for _, row in ipairs(list) do expect(what .. " " .. row[id], known[tostring(row[id])], row[value]) end
end
for mine, theirs in pairs { PlayerName = "Name", HeadImgID = "Portrait", Level = "Level", Exp = "Exp", Gold = "Gold",
  Diamonds = "Diamond", Popularity = "Popularity", CardExp = "CardExp", Combat = "Combat" } do
  expect(mine, me[mine], told("S2C_KernalData")[theirs])
end
rows("partner", told("S2C_UserCardInfo").LisCard, "CardID", "Level", me.DicCardLevel)
rows("thing", told("S2C_Backpack").Items, "ItemId", "Num", me.DicMaterials)
rows("customer", told("S2C_UnlockCustomers").Customers, "CustomerID", "CustomerLv", me.DicCustomer)
for _, shop in ipairs(told("S2C_StaffData").ShopStaffs) do
  local posts = { ["0"] = "ExtendSet", ["2"] = "CookSet", ["3"] = "ServeSet", ["4"] = "Shopowner" }
  for post, field in pairs(posts) do
    expect(field, json.encode(me.StaffMap[tostring(shop.ShopPid)][post]), shop[field])
  end
end
for _, shop in ipairs(told("S2C_FoodsData").ShopFoods) do
  rows("dish", shop.LisDvlFoods, "Id", "Level", me.dicDevelopFoodsLev[tostring(shop.ShopPid)])
end
for _, shop in ipairs(told("S2C_UserFurnitureInfo").BranchStores) do
  local walls = me.dicUserFurniture[tostring(shop.ShopPid)]["8"]
  expect("the wall of shop " .. shop.ShopPid, json.encode { walls.usingFurni }, shop.wall_used)
end
expect("the level", me.Level, 2)
expect("the level on the sign", text "ChainsLevelText", "2级")
expect("shops", size(state "Global.SysDefine".dicShops), 2)
expect("partners", size(me.DicCardLevel), 7)
expect("things in the bag", size(me.DicMaterials), 20)
expect("pieces of equipment", #me.EquipDatas, 4)
expect("a score", me.TotalScore > 0, true)
shot "loaded"

-- New totals come as a push.
server.push("S2C_RefreshTitleInfo", { Gold = 123456, Diamond = 77, Exp = 5, CardExp = 6 })
wait(0.1)
expect("gold on the screen", text "TitleGold/ItemValue", "12.35万")
expect("diamonds on the screen", text "TitleDiamond/ItemValue", "77")
expect("what the game knows", player().CardExp, 6)

-- Any reply may fail: the city opens all the same.
for i, request in ipairs(requests) do
  if request ~= requests[i - 1] then
    local reply = counterpart(request)
    leave()
    server.fail(reply)
    enter()
    expect("shops after a failed " .. reply, size(state "Global.SysDefine".dicShops) > 0, true)
    expect("the name after a failed " .. reply, player().PlayerName, "小栗")
    expect("furniture after a failed " .. reply, size(player().dicUserFurniture), 2)
  end
end

-- Without these there is nothing to play: they are asked for again, and then the player may try again.
for _, reply in ipairs { "S2C_KernalData", "S2C_UserFurnitureInfo", "S2C_ShopInfo", "S2C_GET_GUIDE_INFO" } do
  leave()
  server.fail(reply, nil, 2)
  tap "GameStartBtn"
  wait_for_form("LoadingUIForm", 3)
  wait_for_form("LoginUIForm", 5)
  toast(114)
  wait_for('text "ServerNameText" ~= ""', 8, "the server")
  enter()
end

-- The link is lost while a reply is awaited.
leave()
local before = #sent "C2S_Backpack"
server.hold "S2C_Backpack"
tap "GameStartBtn"
wait_for(function() return #sent "C2S_Backpack" > before end, 5, "the request for the bag")
server.drop()
wait_for_form("MainCity_Info", 15)
expect("requests for the bag, the last of them in the hub", #sent "C2S_Backpack" - before, 3)
expect("things in the bag", size(player().DicMaterials), 20)

-- A level that the tables don't have looks like the nearest.
server.seed("chef1", { level = 99, shops = 2 })
leave() enter()
expect("the level", player().Level, 99)
expect("furniture", size(player().dicUserFurniture), 2)
shot "level-99"
