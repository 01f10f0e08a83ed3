-- The player's data comes in, one thing after the other, whatever goes wrong on the way.
include "shared/account.lua"
local json = require "rapidjson"

local requests = { 104, 1006, 1023, 1018, 1016, 1022, 1601, 1030, 1064, 1069, 1028, 1038, 1042, 1850, 1080, 1940, 1071, 1010, 1007, 1930,
  1110, 1150, 1151, 1151, 1154, 1988, 1972, 1750, 1078 }
local function reply_to(id) return id + (id < 1000 and 100 or 1000) end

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
for _, id in ipairs(requests) do
  wanted[#wanted + 1] = "in " .. id
  wanted[#wanted + 1] = "out " .. reply_to(id)
end
for _, message in ipairs(log()) do
  if #seen > 0 or message.id == 104 then seen[#seen + 1] = message.direction .. " " .. message.id end
end
expect("the conversation", table.concat(seen, ", ", 1, #wanted), table.concat(wanted, ", "))

-- What the server has is what the game knows.
server.seed("chef1", { level = 2, shops = 2, partners = 7, items = 20, equipment = 4 })
leave() enter()
local me = player()
local function told(id) return received(id)[2] end
local function rows(what, list, id, value, known)
  expect(what, #list, size(known))
  for _, row in ipairs(list) do expect(what .. " " .. row[id], known[tostring(row[id])], row[value]) end
end
for mine, theirs in pairs { PlayerName = "Name", HeadImgID = "Portrait", Level = "Level", Exp = "Exp", Gold = "Gold",
  Diamonds = "Diamond", Popularity = "Popularity", CardExp = "CardExp", Combat = "Combat" } do
  expect(mine, me[mine], told(2006)[theirs])
end
rows("partner", told(2016).LisCard, "CardID", "Level", me.DicCardLevel)
rows("thing", told(2022).Items, "ItemId", "Num", me.DicMaterials)
rows("customer", told(2023).Customers, "CustomerID", "CustomerLv", me.DicCustomer)
for _, shop in ipairs(told(2018).ShopStaffs) do
  local posts = { ["0"] = "ExtendSet", ["2"] = "CookSet", ["3"] = "ServeSet", ["4"] = "Shopowner" }
  for post, field in pairs(posts) do
    expect(field, json.encode(me.StaffMap[tostring(shop.ShopPid)][post]), shop[field])
  end
end
for _, shop in ipairs(told(2010).ShopFoods) do
  rows("dish", shop.LisDvlFoods, "Id", "Level", me.dicDevelopFoodsLev[tostring(shop.ShopPid)])
end
for _, shop in ipairs(told(2007).BranchStores) do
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
server.push(203, { Gold = 123456, Diamond = 77, Exp = 5, CardExp = 6 })
wait(0.1)
expect("gold on the screen", text "TitleGold/ItemValue", "12.35万")
expect("diamonds on the screen", text "TitleDiamond/ItemValue", "77")
expect("what the game knows", player().CardExp, 6)

-- Any reply may fail: the city opens all the same.
for i, id in ipairs(requests) do
  if id ~= requests[i - 1] then
    leave()
    server.fail(reply_to(id))
    enter()
    expect("shops after a failed " .. reply_to(id), size(state "Global.SysDefine".dicShops) > 0, true)
    expect("the name after a failed " .. reply_to(id), player().PlayerName, "小栗")
    expect("furniture after a failed " .. reply_to(id), size(player().dicUserFurniture), 2)
  end
end

-- Without these there is nothing to play: they are asked for again, and then the player may try again.
for _, reply in ipairs { 2006, 2007, 2071, 2930 } do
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
local before = #sent(1022)
server.hold(2022)
tap "GameStartBtn"
wait_for(function() return #sent(1022) > before end, 5, "the request for the bag")
server.drop()
wait_for_form("MainCity_Info", 15)
expect("requests for the bag", #sent(1022) - before, 2)
expect("things in the bag", size(player().DicMaterials), 20)

-- A level that the tables don't have looks like the nearest.
server.seed("chef1", { level = 99, shops = 2 })
leave() enter()
expect("the level", player().Level, 99)
expect("furniture", size(player().dicUserFurniture), 2)
shot "level-99"
