-- A visitor asks for dishes. What is served is paid in coins, once, whichever way the player leaves.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut", level = 2 })
log_in("chef1", "chestnut")

local function dishes(id) return state("Model.PlayerKernalData.GetInstance().DicMaterials[" .. id .. "]") or 0 end

-- They come one after the other until somebody wants food to take away.
local takes_away = [[
  local state = PlayerKernalData.GetInstance().businessEventState
  return state.currentEvent and state.currentEvent.event_type == 1 and state.eventCostIndex >= 0
]]
for _ = 1, 40 do
  if state(takes_away) then break end
  background(300)
  wait(3)
end
expect("somebody wants food to take away", state(takes_away), true)
open "BusinessEventsUIForm"
wait(0.5) shot "event"
local cost = state "component('BusinessEventsUIForm', BusinessEventsUIForm).costInfo.data"
local dish, count = cost.staticData.id, cost.itemValue
local before = dishes(dish)
local served = before >= count

-- Two taps answer once; the coins fall although the form is closed by its corner.
tap "BusinessEventsUIForm/OptionObj#1"
tap "BusinessEventsUIForm/OptionObj#1"
wait(0.5) shot "event-outcome"
expect("the answers", #sent(1058), 1)
expect("the dishes left", dishes(dish), served and before - count or before)
tap "EventTipConfirmBtn"
wait(1) shot "event-paid"
expect("the visitor has gone", state "PlayerKernalData.GetInstance().businessEventState.currentEvent == nil", true)
if served then
  expect("coins lie there", state "#shop().lisGolds" > 0, true)
else
  expect("a consolation", front(), "ItemGainUIForm")
end
