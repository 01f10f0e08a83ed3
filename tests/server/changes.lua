-- What the player does changes the player's state, and nothing absurd does.

local json = require "rapidjson"

local function stock(dish)
  for _, item in ipairs(ask(1022).Items) do
    if item.ItemId == dish then return item.Num end
  end
  return 0
end

local function staff()
  local shop = ask(1018).ShopStaffs[1]
  return shop.ExtendSet .. shop.CookSet .. shop.ServeSet .. shop.Shopowner
end

register "anna"

-- Gold: 5 % for comfort and 2 % for a decoration come on top.
local gold = ask(1006).Gold
done(1021, {GoldNum = 200, ComfortBuffRate = 90, type = 2})
equal(ask(1006).Gold, gold + 214)
equal(totals.Gold, gold + 214, "the pushed sum")
done(1093, {coinNum = 10})
for _, amount in ipairs {-5, 1000000, 2147483647} do
  refused(1021, {GoldNum = amount})
  refused(1093, {coinNum = amount})
end
equal(ask(1006).Gold, gold + 224)

-- Comfort: after two minutes the guests expect more than the 50 that there is.
equal(done(115).comfort, 50)
for minute = 1, 2 do
  control {advance = 60}
  equal(done(115).totalOnlineTime, 60 * minute)
end
control {advance = 3600}
local online = done(115)
equal(online.totalOnlineTime, 180, "time away counts for a minute, so it")
equal(online.buffRate, -10)
equal(done(114).time, 180)

-- Experience: fifty drops for a level, two a day.
refused(1075, {expNum = 0})
for drop = 0, 1 do
  done(1074, {ShopId = 0})
  equal(done(1074, {ShopId = 0}).IncomeTimes, drop)
  done(1075, {expNum = 0})
end
refused(1075, {expNum = 0})
equal(ask(1006).Exp, 20)
equal(totals.Exp, 20)
control {advance = 24 * 3600}
equal(refused(1074, {ShopId = 3}).ShopId, 3)
done(1075, {expNum = 0})

-- Dishes.
local before = stock(2001)
done(1054, {FoodId = 2001})
refused(1054, {FoodId = 2004})
refused(1054, {FoodId = 3001})
equal(stock(2001), before + 1)
done(1055, {shopId = 0, foods = {{foodId = 2001, consumeNum = before}, {foodId = 2002, consumeNum = 1}}})
equal(stock(2001), 1)
for _, foods in ipairs {
  {{foodId = 2002, consumeNum = 1}, {foodId = 2001, consumeNum = 2}},
  {{foodId = 2001, consumeNum = 1}, {foodId = 2001, consumeNum = 1}},
  {{foodId = 2001, consumeNum = -1}},
} do
  equal(refused(1055, {shopId = 7, foods = foods}).ShopId, 7, "the shop that waits")
end
control {fail = 2055}
equal(refused(1055, {shopId = 7}).ShopId, 7, "the shop that waits")
equal(stock(2001), 1)

-- Staff. A card holds one post; the server's kinds of post are 1 to 4.
equal(staff(), "[12][13][14][15]")
done(1017, {StaffType = 3, CardIDs = {13}, ShopPid = 0})
equal(staff(), "[12][][13][15]")
for _, wrong in ipairs {
  {StaffType = 2, CardIDs = {13, 14}, ShopPid = 0}, -- one place
  {StaffType = 2, CardIDs = {11}, ShopPid = 0},     -- not owned
  {StaffType = 0, CardIDs = {14}, ShopPid = 0},
  {StaffType = 2, CardIDs = {14}, ShopPid = 1},
} do
  refused(1017, wrong)
end
local reply = done(1017, {StaffType = 2, CardIDs = {14}, ShopPid = 0})
equal(reply.staffType, 2)
equal(staff(), "[12][14][13][15]")

-- Growth 15000 for attribute 2 and 10000 for 5 counts on top of the card's own.
for _, card in ipairs(ask(1016).LisCard) do
  if card.CardID == 13 then equal(card.Cook, 30 + 4) end
end
equal(ask(1069).CookSpeed, 34 + 60)
equal(ask(1028).FightPower, 800 + 20)

-- Business events come one after another.
local event = ask(1056)
assert(Tables["business_event" .. event.CurrEventId])
control {advance = 600}
done(1057)
assert(ask(1056).Time >= event.Time + 600)
refused(1057)

local function next_event(id)
  repeat
    control {advance = 600}
    done(1057)
  until ask(1056).CurrEventId == id
end
next_event(31)
equal(refused(1058, {eventId = 32, dialogIndex = 1, ChoiceResult = 4}).Result, 0, "the answer to another event")
equal(refused(1058, {eventId = 31, dialogIndex = 1, ChoiceResult = 4}).Result, 0, "a result that the choice hasn't")
equal(refused(1058, {eventId = 31, dialogIndex = 1, ChoiceResult = 1, TakeOutId = 6}).Result, 0, "another order")
equal(stock(2001), 1)
local flour = stock(3001)
equal(refused(1058, {eventId = 31, dialogIndex = 1, ChoiceResult = 1, TakeOutId = 7}).Result, 2, "too few portions")
equal(stock(3001), flour + 2, "the consolation")
equal(ask(1056).CurrEventId, 0)
next_event(31)
done(1054, {FoodId = 2001})
done(1058, {eventId = 31, dialogIndex = 1, ChoiceResult = 1, TakeOutId = 7})
equal(stock(2001), 0)
refused(1058, {eventId = 31, dialogIndex = 1, ChoiceResult = 1, TakeOutId = 7})

next_event(31)
equal(refused(1058, {eventId = 31, dialogIndex = 1, ChoiceResult = 1, TakeOutId = 0}).Result, 2, "no dish that is known here")

next_event(32)
local gold_before = ask(1006).Gold
done(1058, {eventId = 32, dialogIndex = 1, ChoiceResult = 4})
equal(ask(1056).BuffIds[1], 8)
done(1021, {GoldNum = 100})
local with_buff = ask(1006).Gold - gold_before
control {advance = 60}
equal(ask(1056).BuffIds, nil)
done(1021, {GoldNum = 100})
equal(with_buff, ask(1006).Gold - gold_before - with_buff + 30)

-- Portrait and codes.
equal(ask(1006).Portrait, "head_free")
refused(1094, {portrait = "head_locked"})
refused(1094, {portrait = "../head"})
done(1094, {portrait = "head_cook"})
gold = ask(1006).Gold
done(1095, {code = "WELCOME"})
done(1036, {MidList = {ask(1034).MailDataList[1].Mid}})
equal(ask(1006).Gold, gold + 300)
equal(refused(1095, {code = "WELCOME"}).langId, 3616)
equal(refused(1095, {code = "welcome"}).langId, 3615)

-- Stories.
done(1600, {StoryId = 41})
refused(1600, {StoryId = 42})
equal(#ask(1601).Stories, 1)

-- The till fills with a portion of each dish in half an hour, and stops some day.
done(119, {gold = 999999})
control {advance = 600}
equal(done(104).Revenue, (20 + 30) // 3)
gold = ask(1006).Gold
done(119, {gold = 999999})
equal(ask(1006).Gold, gold + (20 + 30) // 3)
control {advance = 30 * 24 * 3600}
local till = done(104)
equal(till.Revenue, till.TimeMax * (20 + 30) // 1800)

-- Whoever leaves the till leaves what came in. While nobody sits there, nothing more does.
done(1017, {ShopPid = 0, StaffType = 4})
control {advance = 24 * 3600}
equal(done(104).Revenue, till.Revenue)
equal(done(104).TimeMax, 0)
done(119, {gold = 1})
control {advance = 24 * 3600}
equal(done(104).Revenue, 0)

-- All of it is still there after the server has ended.
local function picture()
  local replies = load_player()
  replies[104], replies[1750], replies[1078] = nil, nil, nil
  return json.encode(replies[1006]) .. json.encode(replies[1018]) .. json.encode(replies[1022]) ..
         json.encode(replies[1601]) .. json.encode(replies[1007])
end
local last = picture()
restart()
login "anna"
equal(picture(), last)
