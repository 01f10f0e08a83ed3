-- Whenever a player skips the tutorial, the restaurant goes on, and nothing lies over it.
include "shared/account.lua"
include "shared/lessons.lua"
server.lessons(true)

-- Skips whatever begins, after so many taps, and waits for as long as each takes.
local function skip_after(taps)
  for _ = 1, taps do
    if front() ~= "GuideUIForm" then break end
    wait_for(follow_hand, 60, "something to tap")
    wait(0.5)
  end
  shot("skip-" .. taps)
  for _ = 1, 5 do
    if front() == "GuideUIForm" then tap "GuideUIForm/SkipBtn" end
    wait(0.5)
  end
end

for taps = 0, 9 do
  server.seed("hasty", { password = "chestnut" })
  if taps == 0 then log_in("hasty", "chestnut", "GuideUIForm") else come_back "GuideUIForm" end
  skip_after(taps)
  local after = (" after %d taps"):format(taps)
  if front() == "ItemGainUIForm" then tap "ItemGainUIForm/ConfirmBtn" end
  if front() ~= "MainCity_Info" then tap(front() .. "/ExitBtn") wait(0.5) end
  for _ = 1, 5 do
    if front() == "GuideUIForm" then tap "GuideUIForm/SkipBtn" end
    wait(0.5)
  end
  expect("the form in front" .. after, front(), "MainCity_Info")
  expect("the pace of time" .. after, state "native.Engine.Clock.Shared():Scale()", 1)
  expect("a hand on the player" .. after, state "GuideManager.Instance():CheckExecutingGuide()", false)
  expect("a cover" .. after, visible "_UIMaskPanel", false)
  wait_for("#shop().aiManager.customerMap > 0", 60, "guests" .. after)
end
