-- Visitors ask for dishes and favours. Everybody comes, every answer is tried, and what is served is paid in coins, once,
-- whichever way the player leaves.
include "shared/account.lua"

local function dishes(id) return state("Model.PlayerKernalData.GetInstance().DicMaterials[" .. id .. "]") or 0 end
local visitor = "PlayerKernalData.GetInstance().businessEventState.currentEvent"
local function next_visitor()
  for _ = 1, 4 do
    local who = state(visitor .. " and " .. visitor .. ".id")
    if who then return who end
    background(300) -- after a longer absence the game begins anew
    wait(1.2)
  end
  error "nobody calls"
end

local function not_empty(what, words) if (words or "") == "" then error(what .. " is empty", 2) end end

--- Opens the form and answers with the choice of that number. Gives what the choice was.
local function answer(choice, who)
  open "BusinessEventsUIForm"
  for _, node in ipairs { "EventTitle", "EventDescription" } do not_empty(who .. "'s " .. node, text(node)) end
  expect("the picture", picture "EventIcon", state(visitor .. ".event_icon"))
  for i = 1, state("#" .. visitor .. ".choice") do not_empty(who .. "'s choice " .. i, text("OptionObj#" .. i .. "/Content")) end
  if choice == 1 then wait(0.4) shot("event-" .. who) end
  tap("BusinessEventsUIForm/OptionObj#" .. choice)
  wait_to_see("EventTipRoot", 2)
  not_empty(who .. "'s answer", text "EventTipContent")
  wait(0.3) shot(("event-%d-%d"):format(who, choice))
end

local function leave()
  tap "EventTipConfirmBtn"
  wait(0.5)
  if front() == "BattleUIForm" then
    state "component('BattleUIForm', BattleUIForm):SkipBattle()"
    wait_for_form("PopSettlementUIForm", 1)
    tap "Btn_Quit"
    wait(0.2)
  end
  if front() == "ItemGainUIForm" then tap "ItemGainUIForm/ConfirmBtn" wait(0.2) end
  expect("the form in front", front(), "MainCity_Info")
  expect("the visitor has gone", state(visitor .. " == nil"), true)
end

--- Everybody calls as often as there are answers to try, and gets the next one each time.
local people = dofile "content/lua/tables/business_event.lua"
local callers = 3 -- of those who want a duel, the ones who are a match
for _, row in ipairs(people) do
  if not row.monster_id then callers = callers + 1 end
end
local function all_call(times)
  local calls = {}
  for _ = 1, times * callers do
    local who = next_visitor()
    calls[who] = (calls[who] or 0) + 1
    answer((calls[who] - 1) % #people[who].choice + 1, who)
    leave()
  end
  for who, row in ipairs(people) do
    if not row.monster_id or calls[who] then expect(row.name .. "'s calls", calls[who], times) end
  end
end

server.seed("chef1", { password = "chestnut", level = 7, items = 200 })
log_in("chef1", "chestnut")
all_call(3)
open "BusinessEventsUIForm"
wait(0.4) shot "event-nobody"
tap "BusinessEventsUIForm/ExitBtn"

--- Somebody wants food to take away, and there is enough of it or too little: the dish, the portions, how many there are.
local function order(enough)
  local takes_away = [[
    local state = PlayerKernalData.GetInstance().businessEventState
    return state.currentEvent and state.currentEvent.event_type == 1 and state.eventCostIndex >= 0
  ]]
  for _ = 1, 80 do
    if state(takes_away) then break end
    background(300)
    wait(1.2)
  end
  open "BusinessEventsUIForm"
  local cost = state "component('BusinessEventsUIForm', BusinessEventsUIForm).costInfo.data"
  local dish, count, there = cost.staticData.id, cost.itemValue, dishes(cost.staticData.id)
  if (there >= count) == enough then return dish, count, there end
  tap "BusinessEventsUIForm/ExitBtn"
  background(300)
  wait(1.2)
  return order(enough)
end

-- Two taps answer once; the coins fall although the form is closed by the wall behind it.
restart()
wait_to_see("LoginUIForm", 20)
server.seed("chef1", { password = "chestnut", level = 7, items = 200 }) -- what was there is eaten
log_in("chef1", "chestnut")
local dish, count, before = order(true)
local answers, coins = #sent "C2S_UserEventSelect", state "#shop().lisGolds"
tap "BusinessEventsUIForm/OptionObj#1"
tap { x = 540, y = 500 }
wait(0.5)
expect("the answers", #sent "C2S_UserEventSelect" - answers, 1)
expect("the dishes left", dishes(dish), before - count)
close "BusinessEventsUIForm"
wait(1) shot "event-paid"
expect("coins lie there", state "#shop().lisGolds" > coins, true)

-- Who has no dishes gets something for the good will.
restart()
wait_to_see("LoginUIForm", 20)
server.seed("chef2", { password = "chestnut" })
log_in("chef2", "chestnut")
dish, _, before = order(false)
tap "BusinessEventsUIForm/OptionObj#1"
wait(0.5) shot "event-short"
state "UIFW.MessageCenter.SendMessage('UpdateBusinessEvent')" -- takes the answer off the screen
wait_for_form("ItemGainUIForm", 2)
wait(0.6) shot "event-consolation"
expect("the visitor's answer is seen", visible "EventTipRoot", false)
expect("the dishes", dishes(dish), before)
