-- What the player does changes the player's state, and nothing absurd does.

local json = require "rapidjson"

local function stock(dish)
  for _, item in ipairs(ask("C2S_Backpack").Items) do
    if item.ItemId == dish then return item.Num end
  end
  return 0
end

local function staff()
  local shop = ask("C2S_StaffData").ShopStaffs[1]
  return shop.ExtendSet .. shop.CookSet .. shop.ServeSet .. shop.Shopowner
end

register "anna"

-- Gold: 5 % for comfort and 2 % for a decoration come on top.
local gold = ask("C2S_KernalData").Gold
done("C2S_PickupGold", {GoldNum = 200, ComfortBuffRate = 90, type = 2})
equal(ask("C2S_KernalData").Gold, gold + 214)
equal(totals.Gold, gold + 214, "the pushed sum")
done("C2S_COIN_IN_COME", {coinNum = 10})
for _, amount in ipairs {-5, 1000000, 2147483647} do
  refused("C2S_PickupGold", {GoldNum = amount})
  refused("C2S_COIN_IN_COME", {coinNum = amount})
end
equal(ask("C2S_KernalData").Gold, gold + 224)

-- Comfort: after two minutes the guests expect more than the 50 that there is.
equal(done("C2S_AddTodayOnline").comfort, 50)
for minute = 1, 2 do
  control {advance = 60}
  equal(done("C2S_AddTodayOnline").totalOnlineTime, 60 * minute)
end
control {advance = 3600}
local online = done "C2S_AddTodayOnline"
equal(online.totalOnlineTime, 180, "time away counts for a minute, so it")
equal(online.buffRate, -10)
equal(done("C2S_TodayOnlineTime").time, 180)

-- Experience: fifty drops for a level, two a day.
refused("C2S_ExpIncome", {expNum = 0})
for drop = 0, 1 do
  done("C2S_ExpIncomeTimes", {ShopId = 0})
  equal(done("C2S_ExpIncomeTimes", {ShopId = 0}).IncomeTimes, drop)
  done("C2S_ExpIncome", {expNum = 0})
end
refused("C2S_ExpIncome", {expNum = 0})
equal(ask("C2S_KernalData").Exp, 20)
equal(totals.Exp, 20)
control {advance = 24 * 3600}
equal(refused("C2S_ExpIncomeTimes", {ShopId = 3}).ShopId, 3)
done("C2S_ExpIncome", {expNum = 0})

-- Dishes.
local before = stock(2001)
done("C2S_CookedFoodSubmit", {FoodId = 2001})
refused("C2S_CookedFoodSubmit", {FoodId = 2004})
refused("C2S_CookedFoodSubmit", {FoodId = 3001})
equal(stock(2001), before + 1)
done("C2S_CookedFoodConsume", {shopId = 0, foods = {{foodId = 2001, consumeNum = before}, {foodId = 2002, consumeNum = 1}}})
equal(stock(2001), 1)
for _, foods in ipairs {
  {{foodId = 2002, consumeNum = 1}, {foodId = 2001, consumeNum = 2}},
  {{foodId = 2001, consumeNum = 1}, {foodId = 2001, consumeNum = 1}},
  {{foodId = 2001, consumeNum = -1}},
} do
  equal(refused("C2S_CookedFoodConsume", {shopId = 7, foods = foods}).ShopId, 7, "the shop that waits")
end
control {fail = "S2C_CookedFoodConsume"}
equal(refused("C2S_CookedFoodConsume", {shopId = 7}).ShopId, 7, "the shop that waits")
equal(stock(2001), 1)

-- Staff. A card holds one post; the server's kinds of post are 1 to 4.
equal(staff(), "[12][13][14][15]")
done("C2S_SetStaff", {StaffType = 3, CardIDs = {13}, ShopPid = 0})
equal(staff(), "[12][][13][15]")
for _, wrong in ipairs {
  {StaffType = 2, CardIDs = {13, 14}, ShopPid = 0}, -- one place
  {StaffType = 2, CardIDs = {11}, ShopPid = 0},     -- not owned
  {StaffType = 0, CardIDs = {14}, ShopPid = 0},
  {StaffType = 2, CardIDs = {14}, ShopPid = 1},
} do
  refused("C2S_SetStaff", wrong)
end
local reply = done("C2S_SetStaff", {StaffType = 2, CardIDs = {14}, ShopPid = 0})
equal(reply.staffType, 2)
equal(staff(), "[12][14][13][15]")

-- Growth 15000 for attribute 2 and 10000 for 5 counts on top of the card's own.
for _, card in ipairs(ask("C2S_UserCardInfo").LisCard) do
  if card.CardID == 13 then equal(card.Cook, 30 + 4) end
end
equal(ask("C2S_CookAttr").CookSpeed, 34 + 60)
equal(ask("C2S_LineupAttributes").FightPower, 800 + 20)

-- Business events come one after another.
local event = ask "C2S_NextEventRefreshTime"
assert(Tables["business_event" .. event.CurrEventId])
control {advance = 600}
done "C2S_BusinessEventRefresh"
assert(ask("C2S_NextEventRefreshTime").Time >= event.Time + 600)
refused "C2S_BusinessEventRefresh"

local function next_event(id)
  repeat
    control {advance = 600}
    done "C2S_BusinessEventRefresh"
  until ask("C2S_NextEventRefreshTime").CurrEventId == id
end
next_event(31)
equal(refused("C2S_UserEventSelect", {eventId = 32, dialogIndex = 1, ChoiceResult = 4}).Result, 0, "the answer to another event")
equal(refused("C2S_UserEventSelect", {eventId = 31, dialogIndex = 1, ChoiceResult = 4}).Result, 0, "a result that the choice hasn't")
equal(refused("C2S_UserEventSelect", {eventId = 31, dialogIndex = 1, ChoiceResult = 1, TakeOutId = 6}).Result, 0, "another order")
equal(stock(2001), 1)
local flour = stock(3001)
equal(refused("C2S_UserEventSelect", {eventId = 31, dialogIndex = 1, ChoiceResult = 1, TakeOutId = 7}).Result, 2, "too few portions")
equal(stock(3001), flour + 2, "the consolation")
equal(ask("C2S_NextEventRefreshTime").CurrEventId, 0)
next_event(31)
done("C2S_CookedFoodSubmit", {FoodId = 2001})
done("C2S_UserEventSelect", {eventId = 31, dialogIndex = 1, ChoiceResult = 1, TakeOutId = 7})
equal(stock(2001), 0)
refused("C2S_UserEventSelect", {eventId = 31, dialogIndex = 1, ChoiceResult = 1, TakeOutId = 7})

next_event(31)
equal(refused("C2S_UserEventSelect", {eventId = 31, dialogIndex = 1, ChoiceResult = 1, TakeOutId = 0}).Result, 2, "no dish that is known here")

next_event(32)
local gold_before = ask("C2S_KernalData").Gold
done("C2S_UserEventSelect", {eventId = 32, dialogIndex = 1, ChoiceResult = 4})
equal(ask("C2S_NextEventRefreshTime").BuffIds[1], 8)
done("C2S_PickupGold", {GoldNum = 100})
local with_buff = ask("C2S_KernalData").Gold - gold_before
control {advance = 60}
equal(ask("C2S_NextEventRefreshTime").BuffIds, nil)
done("C2S_PickupGold", {GoldNum = 100})
equal(with_buff, ask("C2S_KernalData").Gold - gold_before - with_buff + 30)

-- Portrait and codes.
equal(ask("C2S_KernalData").Portrait, "head_free")
refused("C2S_SET_PORTRAIT", {portrait = "head_locked"})
refused("C2S_SET_PORTRAIT", {portrait = "../head"})
done("C2S_SET_PORTRAIT", {portrait = "head_cook"})
gold = ask("C2S_KernalData").Gold
done("C2S_REDEEM_CODE", {code = "WELCOME"})
done("C2S_RECEIVE_MAIL", {MidList = {ask("C2S_GET_MAIL_LIST").MailDataList[1].Mid}})
equal(ask("C2S_KernalData").Gold, gold + 300)
equal(refused("C2S_REDEEM_CODE", {code = "WELCOME"}).langId, 3616)
equal(refused("C2S_REDEEM_CODE", {code = "welcome "}).langId, 3616)
equal(refused("C2S_REDEEM_CODE", {code = "WELCOMES"}).langId, 3615)

-- Stories.
done("C2S_COMPLETE_STORY", {StoryId = 41})
refused("C2S_COMPLETE_STORY", {StoryId = 42})
equal(#ask("C2S_GET_STORIES_COMPLETED").Stories, 1)

-- The till fills with a portion of each dish in half an hour, and stops some day.
done("C2S_GetOfflineRevenue", {gold = 999999})
control {advance = 600}
equal(done("C2S_OfflineRevenue").Revenue, (20 + 30) // 3)
gold = ask("C2S_KernalData").Gold
done("C2S_GetOfflineRevenue", {gold = 999999})
equal(ask("C2S_KernalData").Gold, gold + (20 + 30) // 3)
control {advance = 30 * 24 * 3600}
local till = done "C2S_OfflineRevenue"
equal(till.Revenue, till.TimeMax * (20 + 30) // 1800)

-- Whoever leaves the till leaves what came in. While nobody sits there, nothing more does.
done("C2S_SetStaff", {ShopPid = 0, StaffType = 4})
control {advance = 24 * 3600}
equal(done("C2S_OfflineRevenue").Revenue, till.Revenue)
equal(done("C2S_OfflineRevenue").TimeMax, 0)
done("C2S_GetOfflineRevenue", {gold = 1})
control {advance = 24 * 3600}
equal(done("C2S_OfflineRevenue").Revenue, 0)

-- All of it is still there after the server has ended.
local function picture()
  local replies = load_player()
  replies.C2S_OfflineRevenue, replies.C2S_RANDOM_SHOP_INFO, replies.C2S_SevenDayLogin = nil, nil, nil
  return json.encode(replies.C2S_KernalData) .. json.encode(replies.C2S_StaffData) .. json.encode(replies.C2S_Backpack) ..
         json.encode(replies.C2S_GET_STORIES_COMPLETED) .. json.encode(replies.C2S_UserFurnitureInfo)
end
local last = picture()
restart()
login "anna"
equal(picture(), last)
