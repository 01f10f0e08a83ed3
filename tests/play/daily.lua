-- The day's tasks with their chests, and the achievements.
include "shared/account.lua"
local beginning = 1766620800
local today = (beginning + 3 * 3600) // 86400
server.seed("busy", { password = "chestnut", level = 6, parts = {
  today = { day = today, counts = { [103] = 1, [507] = 5, [502] = 12, [302] = 10, [912] = 1 }, dailyTasks = { [1] = true } },
  counts = { [502] = 1200, [507] = 45, [914] = 60000 },
} })
log_in("busy", "chestnut")

local function open_feature(button)
  if not visible(button) then
    tap "CollectOffBtn"
    wait(0.6)
  end
  tap(button)
end
open_feature "DailyTaskBtn"
wait_to_see("DailyTaskModule#1", 3)
wait(0.8)
shot "tasks"
expect("activity", text "DailyActiveValueText", "10")
for _ = 1, 2 do
  tap "DailyTaskModule#1/ReceiveBtn"
  wait_for_form("ItemGainUIForm", 3)
  wait(0.3)
  tap "ItemGainUIForm/ConfirmBtn"
  wait(0.6)
end
expect("activity", text "DailyActiveValueText", "35")
shot "chest"
tap "DailyRewardModule#1/ReceiveBtn"
wait_for_form("ItemGainUIForm", 3)
tap "ItemGainUIForm/ConfirmBtn"
wait(0.5)
tap "DailyRewardModule#3/ReceiveBtn"
wait_to_see("DailyAwardShowPanel", 2)
shot "inside"
tap { x = 540, y = 1700 }
tap "DailyTaskUIForm/ExitBtn"
wait_for_form("MainCity_Info", 3)

wait(0.5)
open_feature "AchievementTaskBtn"
wait_to_see("AchievementTaskModule#1", 3)
wait(0.5)
shot "achievements"
local diamonds = player().Diamonds
tap "AchievementTaskModule#1/ReceiveBtn"
wait_for_form("ItemGainUIForm", 3)
tap "ItemGainUIForm/ConfirmBtn"
wait(0.5)
tap "OneKeyReceiveBtn"
wait_for_form("ItemGainUIForm", 3)
tap "ItemGainUIForm/ConfirmBtn"
wait(0.5)
shot "claimed"
expect("diamonds have come", player().Diamonds > diamonds + 20, true)

-- Two are claimed before the first reply: what both bring is shown, one after the other. Who has fed all friends upriver isn't sent there again.
log_in_again("busy", { level = 6, parts = { way = { chapter = 13, step = 0, lost = 0, events = {}, last = 0 }, today = { day = today, counts = { [302] = 10, [402] = 3 } } } })
open "DailyTaskUIForm"
wait_to_see("DailyTaskModule#2/ReceiveBtn", 3)
expect("a way that has ended", exists "DailyTaskModule[=往上游走 5 步]", false)
server.hold "S2C_FINISH_DAILY_TASK"
for row = 1, 2 do tap(("DailyTaskModule#%d/ReceiveBtn"):format(row)) end
wait(0.5)
server.release "S2C_FINISH_DAILY_TASK"
for _, count in ipairs { "6", "1" } do
  wait_for_form("ItemGainUIForm", 3)
  wait(0.3)
  expect("how many it brings", text "ItemGainUIForm/ItemModule#1/ItemValue", count)
  tap "ItemGainUIForm/ConfirmBtn"
end
wait_for_form("DailyTaskUIForm", 1)
