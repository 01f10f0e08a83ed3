-- The richest player that measurements use fits into the protocol's frames.

control {seed = "rich", password = "secret", partners = 300, items = 2000, equipment = 500, shops = 2}
login "rich"
local replies = load_player()
equal(#replies.C2S_UserCardInfo.LisCard, 300)
equal(#replies.C2S_CardScoreFrom.CardScoreFroms, 300)
equal(#replies.C2S_Backpack.Items, 2000)
equal(#replies.C2S_GET_ALL_EQUIP.Equips, 200)  -- the rest follows
equal(#replies.C2S_ShopInfo.ShopInfos, 1)

-- The first card has 90 by itself; its piece, with a level, a star and a refining line, adds the rest.
equal(replies.C2S_UserCardInfo.LisCard[1].Cook, 90 + 5 + 10 + 100 + 1000)
equal(replies.C2S_UserCardInfo.LisCard[2].Extend, 40 + 7)

-- Each restaurant has its own stars and decorations: the second has none. What a guest owed tells where the gold lay.
control {
  seed = "branched", password = "secret", level = 2,
  parts = {shops = {{id = 0, chain = 0}, {id = 1, chain = 1, level = 1, furniture = {{}, {}, {}, {}, {}, {}, {}, {}, {}, {}, {}}}}},
}
login "branched"
for _, shop in ipairs {1, 1, 0, 0, 0} do
  control {advance = 60}
  done("C2S_ExpIncomeTimes", {ShopId = shop})
  done("C2S_ExpIncome", {expNum = 0})
end
equal(done("C2S_ExpIncomeTimes", {ShopId = 0}).IncomeTimes, 3)
equal(done("C2S_ExpIncomeTimes", {ShopId = 1}).IncomeTimes, 2)
refused("C2S_ExpIncome", {expNum = 0})
equal(ask("C2S_KernalData").Exp, 5 * 10)  -- worth as much at the last level, for the second restaurant still rises

local function pick_up(sum)
  local before = ask("C2S_KernalData").Gold
  done("C2S_PickupGold", {GoldNum = sum, ComfortBuffRate = 0, type = 2})
  return ask("C2S_KernalData").Gold - before
end
local function serve(shop)
  for _ = 1, 5 do done("C2S_CookedFoodSubmit", {FoodId = 2001}) end
  done("C2S_CookedFoodConsume", {shopId = shop, foods = {{foodId = 2001, consumeNum = 5}}})
end
serve(1)
local decorated = pick_up(200)
local bare = pick_up(100)
equal(decorated - 2 * bare, 4, "what the decoration adds")
equal(pick_up(200), 2 * bare, "a tip beside it")
serve(0)
equal(pick_up(100), bare + 2)

-- Friends have had much to say while somebody was away: the newest lines arrive, as many as fit.
local function befriend(name, ...)
  local friends = {last = select("#", ...)}
  for i, pid in ipairs {...} do friends[tostring(i)] = {id = i, pid = pid} end
  return control({seed = name, password = "secret", level = 10, parts = {friends = friends}}).pid
end
local away, talker = befriend "away", befriend "talker"
befriend("away", talker)
befriend("talker", away)
login "talker"
for line = 1, 130 do
  control {advance = 2}
  done("C2S_SendFriendChat", {targetPid = away, msg = ("汤"):rep(57) .. ("%03d"):format(line), isEmoji = 2})
end
login "away"
local lines = done("C2S_FriendChatList").multipleChat
equal(lines[#lines].msg:sub(-3), "130")
equal(#lines > 100, true, "more than a hundred lines")

-- However often somebody looks into a silent street, what was said there fits into a message.
for _ = 1, 60 do
  control {advance = 2 * 3600}
  done "C2S_WorldChat"
end
equal(#done("C2S_WorldChat").MultipleChat <= 60, true, "no more than an evening's talk")

-- Whoever was refused may ask again, also when the server ends just then.
local shy = control({seed = "shy", password = "secret", level = 10}).pid
login "talker"
done("C2S_Friend_Apply", {targetPid = shy})
restart()
login "shy"
done("C2S_DealFriendApply", {friendApplyId = done("C2S_FriendApplyList", {type = 0}).applys[1].id, type = 2})
restart()
login "talker"
done("C2S_Friend_Apply", {targetPid = shy})

-- A neighbour who has become a friend still knows it after the server has ended: somebody else asks next.
local morning, day = 1766620800, 24 * 3600
local nearest = 9001 -- to a restaurant like this one
local function begin(time)
  restart()
  control {clock = time}
  login "friendly"
end
control({seed = "friendly", password = "secret", level = 2, parts = {today = {day = (morning + 3 * 3600) // day, online = 60, wasAsked = true}}})
login "friendly"
done("C2S_Friend_Apply", {targetPid = nearest})
begin(morning)
done "C2S_AddTodayOnline"
equal(done("C2S_FriendList").friends[1].pid, nearest)
begin(morning + day)
for _ = 1, 4 do
  control {advance = 60}
  done "C2S_AddTodayOnline"
end
equal(done("C2S_FriendApplyList", {type = 0}).applys[1].pid, nearest + 1)
