-- Each reply is lost in its turn, together with the link. Afterwards the game knows what the server knows, and nothing is paid
-- twice or not at all.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut", level = 5, partners = 8, items = 50 })
log_in("chef1", "chestnut")

-- What a new login draws or counts anew.
local passing = {
  "OfflineReward", "randomShopIndex", "businessEventAIIndex", "eventCostIndex", "lastDropExpTime", "_loginTimestamp",
  "_lastRealtimeSinceStartup", "totalOnlineTime", "VimLastTime", "EnergyLastTime", "TotalScore", "expCountText",
  "hasNewChat", -- what was said in the street is news only to whoever was there
}
for _, name in ipairs(passing) do passing[name] = true end

local function lines(value, name, found)
  if type(value) ~= "table" then found[name] = tostring(value) return found end
  for key, part in pairs(value) do
    if not passing[key] then lines(part, name .. "." .. key, found) end
  end
  return found
end
local function knowledge() return lines(state("Model.PlayerKernalData", 6), "player", {}) end

local function stop_floor()
  state "for _, shop in pairs(SysDefine.dicShops) do shop.aiManager.isInit = false shop.NPC_ParentNode:SetActive(false) end"
end

local function enter()
  log_out_and_in()
  stop_floor()
  wait(0.5)
end

local function compare(what)
  local game = knowledge()
  enter()
  local truth, faults = knowledge(), {}
  for name, value in pairs(truth) do
    if game[name] ~= value then faults[#faults + 1] = ("%s is %s, not %s"):format(name, game[name], value) end
  end
  for name, value in pairs(game) do
    if not truth[name] then faults[#faults + 1] = ("%s is %s, which nobody else knows"):format(name, value) end
  end
  table.sort(faults)
  if #faults > 0 then error(("%s:\n  %s"):format(what, table.concat(faults, "\n  ")), 0) end
end

--- The reply comes too late for the link.
local function lose(reply, act)
  server.hold(reply)
  act()
  wait(0.1)
  server.drop()
  toast(132)
  wait(1)
  pcall(server.release, reply)
end

-- What the game asks for its state.
enter()
for _, id in ipairs(state("StateList.Replies()", 1)) do
  local reply = state(("NetManager.protobufConfig.protobufS2C[%d]"):format(id))
  lose(reply, function() state "StateList.AskAgain()" end)
  expect("the form in front", front(), "MainCity_Info")
end
compare "after all of them"

-- What the floor reports. `taken` is how many of the reports the server hears before the link is lost.
local dish = 3001
local function drop_gold(kind) state(("shop().aiManager:DropGold(10, shop().map.cashier_gold_pos, %d)"):format(kind)) end
local function pick_up() state "shop().lisGolds[#shop().lisGolds]:GoldGuide()" end
local function stock() return state(("SysHelper.GetAppointPropNum(%d)"):format(dish)) end
local reports = {
  { "gold", "S2C_PickupGold", function() drop_gold(1) pick_up() end },
  { "gold that somebody threw", "S2C_COIN_IN_COME", function() drop_gold(4) pick_up() end },
  { "a cooked dish", "S2C_CookedFoodSubmit", function() state(("Net_Helps.SenMsgCookedFoodSumit(%d) SysHelper.SetAppointPropNum(%d, 1)"):format(dish, dish)) end },
}
for _, report in ipairs(reports) do
  local name, reply, act = table.unpack(report)
  local function total() return player().Gold * 1000 + stock() end
  local before = total()
  act()
  wait(1 / 60)
  wait(0.5)
  local worth = total() - before
  expect(name .. " brings something", worth > 0, true)
  for taken = 0, 2 do
    before = total()
    server.hold(reply)
    for _ = 1, taken do act() end
    wait(0.1)
    server.drop()
    for _ = taken + 1, 2 do act() end -- nobody hears these
    toast(132)
    pcall(server.release, reply)
    wait(1)
    expect(("%s, heard of %d times of two"):format(name, taken), total() - before, 2 * worth)
  end
  compare("after " .. name)
end

-- A guest's dishes are taken once, whether the server has heard of them or not, and also when it tells the stock only later.
local function portions()
  local sum = 0
  for _, count in pairs(state("PlayerKernalData.GetInstance().DicMaterials", 1)) do sum = sum + count end
  return sum
end
local ticks = "shop().aiManager:TickWaiterTask()"
for heard = 0, 2 do
  state [[
    BlackBoard.Instance.canWaiterDelivery = false
    for _, shop in pairs(SysDefine.dicShops) do shop.aiManager.isInit = true shop.NPC_ParentNode:SetActive(true) end
  ]]
  wait_for("shop().aiManager:GetSatisfyOrder() ~= nil", 120, "an order")
  stop_floor()
  local before = portions()
  server.hold "S2C_CookedFoodConsume"
  local function ask() state("BlackBoard.Instance.canWaiterDelivery = true " .. ticks) end
  if heard > 0 then ask() wait(0.1) end
  if heard == 2 then server.fail "S2C_Backpack" end
  local wanted = 0
  for _, food in ipairs(heard > 0 and sent("C2S_CookedFoodConsume")[#sent "C2S_CookedFoodConsume"].foods or {}) do wanted = wanted + food.consumeNum end
  server.drop()
  if heard == 0 then ask() end
  expect("the restaurant waits for dishes", state "shop().aiManager.orderRequest ~= nil", true)
  toast(132)
  pcall(server.release, "S2C_CookedFoodConsume")
  wait(0.5)
  if heard == 2 then wait(5) state(ticks) wait(0.5) end
  expect("the restaurant waits for dishes", state "shop().aiManager.orderRequest ~= nil", false)
  expect("dishes taken, heard of " .. heard, before - portions(), wanted)
  compare "after an order"
end

-- The portrait shows everywhere.
open "SetPortraitUIForm"
wait(0.3)
lose("S2C_SET_PORTRAIT", function()
  tap "SetPortraitUIForm/head_3"
  tap "SetPortraitUIForm/ConfirmBtn"
end)
expect("the portrait in the hub", picture "Img_Head", "head_3")
expect("the portrait in its form", picture "CurrentHead/Icon", "head_3")
tap "SetPortraitUIForm/ExitBtn"
compare "after a portrait"

-- An award is given once, and the next one can be had.
wait_for('text "OnlineAwardText" == "领取"', 310, "five minutes")
tap "CollectOffBtn"
lose("S2C_OnlineAward", function() tap "OnlineAwardBtn" end)
expect("the time to the next award", text "OnlineAwardText":match "^%d%d:%d%d$" ~= nil, true)
compare "after an award"

-- Somebody else calls after half an hour.
for _, reply in ipairs { "S2C_BusinessEventRefresh", "S2C_NextEventRefreshTime" } do
  local since = "PlayerKernalData.GetInstance().businessEventState.lastRefreshTime"
  local before, asked = state(since), #sent "C2S_BusinessEventRefresh"
  server.hold(reply)
  for _ = 1, 190 do
    wait(10)
    if #sent "C2S_BusinessEventRefresh" > asked then break end
  end
  wait(1)
  server.drop()
  toast(132)
  pcall(server.release, reply)
  wait(2)
  expect("a new visitor, without " .. reply, state(since) > before, true)
  compare "after a visitor"
end

-- What a rush has earned is paid once, however late the player tries again.
for heard = 0, 1 do
  local before, runs = player().Gold, player().feverCount
  state "BlackBoard.Instance.feverTotalMoney = 300"
  server.hold "S2C_FINISH_FEVER"
  local function finish() open "FeverResultUIForm" end
  if heard == 1 then finish() wait(0.1) end
  server.drop()
  if heard == 0 then finish() end
  toast(132)
  pcall(server.release, "S2C_FINISH_FEVER")
  wait(75)
  if visible "RetryBtn" then tap "RetryBtn" end
  wait(5)
  shot("rush-" .. heard)
  expect("the gold, heard of " .. heard, player().Gold, before + 300)
  expect("the runs left", player().feverCount, runs - 1)
  tap "FeverResultUIForm/ExitBtn"
  compare "after a rush"
end

-- What was learnt on a dying link is learnt.
server.seed("chef1", { password = "chestnut", parts = { lessons = { true, true, true, true, true, true, true, true, true, true, true } } })
enter()
state "player().GuideGroupMap[12] = true"
server.drop()
toast(132)
wait(1)
expect("the lesson", state "player().GuideGroupMap[12]", true)
compare "after a lesson"

-- What a lost reply has brought is told in the hub, once no page covers it. Nothing else is: neither coins picked up while the
-- link was lost again, nor partners whom the game had never heard of.
local jar, sent_at = 9801, 1766620800
server.seed("chef1", { password = "chestnut", level = 5, partners = 8, parts = { mails = { last = 1, { mid = 1, id = 8, state = 1, values = {}, sent = sent_at } } } })
server.fail "S2C_UserCardInfo"
enter()
open "MailUIForm"
wait(0.5)
server.hold "S2C_RECEIVE_MAIL"
tap "MailOneKeyReceive"
wait(0.1)
server.hold "S2C_AddTodayOnline"
server.hold "S2C_PickupGold"
server.drop()
toast(132)
drop_gold(1)
pick_up()
wait(0.1)
server.drop()
wait_for_form("MainCity_Info", 3)
open "FurnitureQuickUIForm"
for _, reply in ipairs { "S2C_RECEIVE_MAIL", "S2C_PickupGold", "S2C_AddTodayOnline" } do server.release(reply) end
wait(1)
expect("the form in front", front(), "FurnitureQuickUIForm")
close "FurnitureQuickUIForm"
wait_for_form("ItemGainUIForm", 1)
local told = take_rewards()
expect("the jar that is told of", told[tostring(jar)], 1)
told[tostring(jar)] = nil
expect("what else is told", next(told), nil)
