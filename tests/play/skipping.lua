-- Whenever a player skips the tutorial, the restaurant goes on, and nothing lies over it.
include "shared/account.lua"
include "shared/lessons.lua"
server.lessons(true)

-- Back to the hub, past everything that begins or lies open.
local function leave_out_the_rest()
  local quiet = 0
  for _ = 1, 40 do
    local form = front()
    quiet = form == "MainCity_Info" and quiet + 1 or 0
    if quiet == 4 then return end
    if form == "GuideUIForm" then tap "GuideUIForm/SkipBtn"
    elseif form == "ItemGainUIForm" then take_rewards()
    elseif form ~= "MainCity_Info" then tap(form .. "/ExitBtn") end
    wait(0.5)
  end
  error("it never ends, with " .. front() .. " in front", 0)
end

for taps = 0, 14 do
  server.seed("hasty", { password = "chestnut" })
  if taps == 0 then log_in("hasty", "chestnut", "GuideUIForm") else come_back "GuideUIForm" end
  for _ = 1, taps do
    if front() == "GuideUIForm" then wait_for(follow_hand, 60, "something to tap") end
    wait(0.5)
  end
  shot("skip-" .. taps)
  leave_out_the_rest()
  local after = (" after %d taps"):format(taps)
  expect("the pace of time" .. after, state "native.Engine.Clock.Shared():Scale()", 1)
  expect("a hand on the player" .. after, state "GuideManager.Instance:CheckExecutingGuide()", false)
  expect("a cover" .. after, visible "_UIMaskPanel", false)
  wait_for("#shop().aiManager.customerMap > 0", 60, "guests" .. after)
end

-- Nor does a step remain of which a player logs out while it holds the time.
local before
for _ = 1, 4 do
  server.seed("hasty", { password = "chestnut" })
  state "SysHelper.RestartGame()"
  wait_to_see("LoginUIForm", 20)
  expect("the pace of time after a logout", state "native.Engine.Clock.Shared():Scale()", 1)
  enter_game "GuideUIForm"
  for _ = 1, 2 do follow_hand() wait(0.5) end
  wait_for('visible "OtherClickBtn"', 30, "a first guest")
  expect("the pace of time", state "native.Engine.Clock.Shared():Scale()", 0)
  local now = count()
  if before then expect("listeners", now.listeners, before.listeners) end
  if before then expect("tweens", now.tweens, before.tweens) end
  before = now
end

-- A lesson about something that the player can't pay gives him the game back.
server.seed("hasty", { password = "chestnut", level = 2, gold = 50, parts = { lessons = { true, true, true, true, true }, mainTask = { id = 8, before = 0 } } })
state "SysHelper.RestartGame()"
wait_to_see("LoginUIForm", 20)
enter_game "GuideUIForm"
wait_for(follow_hand, 5, "the way to the furniture")
wait_for_form("FurnitureUIForm", 10)
tap "FurnitureUIForm/ExitBtn"
wait_for_form("MainCity_Info", 2)
