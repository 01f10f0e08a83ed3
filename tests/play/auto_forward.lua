-- Upriver by itself: from where a level or a month card allows it, the party walks on until somebody says stop.
include "shared/account.lua"
include "shared/left.lua"

local partners = {}
for i = 1, 10 do partners[i] = { id = 4100 + i, level = 8, quality = 1, favors = 0 } end
local function seed(level, gold, step)
  server.seed("chef1", { password = "chestnut", gold = gold, level = level, parts = { partners = partners, way = { chapter = 1, step = step, lost = 0, events = {}, last = 0 } } })
end
local function upriver()
  open "PopAdventureLevelUIForm"
  wait_for("component('PopAdventureLevelUIForm', PopAdventureLevelUIForm)._isConfigureStaff", 3, "the party")
end
local function progress() return player().AdventureLevel.chapterProgress end
local function is_on() return visible "Auto_forward/Checkmark" end

-- Who may not is told how, and nobody walks.
seed(5, 50000, 0)
log_in("chef1", "chestnut")
upriver()
tap "Auto_forward"
wait_for_form("PrivilegeConfirmUIForm", 2)
shot "auto-not-yet"
expect("the tick", is_on(), false)
tap "PrivilegeConfirmUIForm/ExitBtn"
wait(3)
expect("the way", progress(), 0)

-- Step after step, until it is turned off: the one under way is the last.
seed(10, 50000, 0)
come_back()
upriver()
tap "Auto_forward"
wait_for(function() return progress() == 15 end, 15, "three steps")
shot "auto-on"
expect("the tick", is_on(), true)
local asked = #sent "C2S_AdventureForward"
tap "Btn_forward" -- counts for nothing meanwhile
expect("steps", #sent "C2S_AdventureForward", asked)
tap "Auto_forward"
wait(6)
expect("the way", progress(), 15)
expect("steps", #sent "C2S_AdventureForward", asked)

-- On again, off and on within a step: still one step at a time.
for _ = 1, 3 do tap "Auto_forward" wait(0.2) end
wait_for(function() return progress() >= 25 end, 15, "two steps more")
expect("steps", #sent "C2S_AdventureForward" - asked, (progress() - 15) // 5)

-- Who leaves stops; the next visit begins without the tick.
tap "ExitBg"
wait(3)
local there = progress()
expect_whole_hub "walking by itself"
upriver()
wait(3)
expect("the tick", is_on(), false)
expect("the way", progress(), there)

-- At the end of the chapter, and when the gold is gone, it stops and says why.
for _, case in ipairs { { "arrived", 50000, 18, 1402, 100 }, { "poor", 300, 2, 1403, 20 } } do
  local name, gold, step, told, wanted = table.unpack(case)
  seed(10, gold, step)
  come_back()
  upriver()
  tap "Auto_forward"
  toast(told, 20)
  wait(0.3)
  shot("auto-" .. name)
  expect("the tick", is_on(), false)
  expect("the way", progress(), wanted)
  wait(3)
  expect("the way later", progress(), wanted)
end
