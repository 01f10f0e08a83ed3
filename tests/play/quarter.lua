-- The quarter opens, a building rises, partners work there, and earn something.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut", level = 4, gold = 200000, partners = 12, items = 120 })
log_in("chef1", "chestnut")
local function worker(type) return state("PlayerKernalData.GetInstance().buildInfoMap[" .. type .. "].card ~= nil") end
local function in_front(form) wait_for_form(form, 3) wait(0.4) end

tap "BuildingToggle"
wait(1) shot "quarter-closed"
tap "UnlockBtn"
wait(3) -- until the notice has gone
for type = 1, 2 do
  tap(("BuildingModule#%d/LockBtn"):format(type))
  in_front "BuildingUpgradeUIForm"
  if type == 1 then shot "build" end
  tap "BuildingUpgradeUIForm/UpgradeBtn"
  wait(3)
end
shot "quarter"

-- Fingers on its ground don't reach the restaurant behind it.
tap { x = 540, y = 1080 }
pinch(200, 700)
expect("who hears a tap on the road", front(), "BuildingUIForm")
expect("the quarter as large as before", state "AI_Helper.MainCamera().halfHeight == SysDefine.normalCamSize", true)

-- One by hand.
tap "BuildingModule#1/IdleBtn"
in_front "BuildingDetailUIForm"
shot "building"
tap "SetBtn"
wait(0.4)
tap "CardModule#1/SelectToggle"
shot "building-staff"
server.hold "S2C_SetBuildingCard"
tap "SettingConfirmBtn"
tap "SettingExitBtn"
tap { x = 30, y = 960 } -- beside the sheet
wait_for('front() == "BuildingUIForm"', 2, "the map")
tap "OneKeyBtn" -- while the first partner's move is under way
wait(0.2)
expect("nothing blocks the screen", front(), "BuildingUIForm")
server.release "S2C_SetBuildingCard"
wait(0.5)
expect("somebody works there", worker(1), true)
expect("nobody was sent to the second one", worker(2), false)
tap "BuildingModule#1/WorkBtn"
in_front "BuildingDetailUIForm"
shot "building-work"
tap "UseItemBtn"
wait(0.4)
tap "ItemModule#1/SelectToggele"
shot "building-faster"
tap "UseItemConfirmBtn"
wait(0.6)
tap "UseItemExitBtn"
tap "BuildingDetailUIForm/ExitBtn"

wait(1) shot "quarter-work"

-- What has finished is collected.
for _ = 1, 3 do background(550) end
wait(2) shot "quarter-finished"
tap "BuildingModule#1/FinishBtn"
wait(1) shot "quarter-reward"
expect("nobody works there any more", worker(1), false)
tap "ConfirmBtn"

-- Whoever is idle goes to the best building.
tap "OneKeyBtn"
wait(1) shot "quarter-one-key"
expect("the second one works", worker(2), true)
expect("nothing blocks the screen", front(), "BuildingUIForm")
expect("sparring partners who are at work, or alone", state [[(function()
  local work, last = ManageHelper.GetCardWorkMap(), 0
  for _ = 1, 30 do
    local next = component("BuildingArena", BuildingArenaController):NextRole()
    if next == last or work[next] == 99 then return next end
    last = next
  end
end)()]], nil)

-- Two finished buildings, one tap after the other: both are collected.
server.seed("chef1", { password = "chestnut", level = 4, partners = 10, parts = { quarter = { open = true, buildings = {
  ["1"] = { id = 101, card = 4110, till = 1000 }, ["2"] = { id = 201, card = 4109, till = 1000 } } } } })
log_out_and_in()
tap "BuildingToggle"
wait(0.5)
local before = #sent "C2S_CompleteProduction"
server.hold "S2C_CompleteProduction"
tap "BuildingModule#1/FinishBtn"
tap "BuildingModule#2/FinishBtn"
server.release "S2C_CompleteProduction"
wait(1)
expect("the requests", #sent "C2S_CompleteProduction" - before, 2)
for type = 1, 2 do expect("the worker", state(("player().buildInfoMap[%d].card"):format(type)), nil) end
