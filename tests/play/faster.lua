-- A raised cook cooks faster: the clock beside the dish says so, and the dish is there sooner.
include "shared/account.lua"

-- 栗子 has the kitchen to herself, and one dish to cook.
server.seed("chef1", { password = "chestnut", level = 3, partners = 1, parts = {
  cardExp = 90000, bag = { [1101] = 90, [1110] = 30 }, shops = { { id = 0, chain = 0, level = 3, dishes = { ["3006"] = 1 } } },
} })
log_in("chef1", "chestnut")
wait(1)

--- Has a portion cooked. Gives the seconds that the player is told, and those that it takes.
local function cook(picture)
  open "PopWorktopUIForm" wait(0.5)
  tap "MakeModule#1/Btn_Make"
  wait_for("#shop().dicUnassiMakeList == 0", 3, "the cook")
  wait(0.1) shot(picture)
  local told, steps = tonumber(text("MakeModule#1/Time"):match "%d+"), 0
  while state "#shop().dicFoodMakeList" > 0 do
    wait(0.25)
    steps = steps + 1
  end
  expect("the seconds that it takes, about", math.abs(steps / 4 - told) <= 1, true)
  tap "PopWorktopUIForm/ExitBtn" wait(0.3)
  return told, steps / 4
end
local told, took = cook "faster-before"

tap "PartnerToggle" wait_for_form("PartnerUIForm", 3) wait(0.5)
tap "4101/OpenBtn" wait_for_form("PartnerRoleInfoUIForm", 3)
tap "Btn_Culture" wait(0.5)
while state "player().DicCardLevel[4101]" < 20 do
  tap "Btn_CardUpgrade" wait(0.4)
  if visible "Breach_mask" then tap "Btn_breach" wait(0.5) end
end
tap "CultureExit_T" tap "TitleName_bg" wait(0.3)
tap "MainToggle" wait(0.5)

local tells, takes = cook "faster-after"
print(("%d and %g seconds before, %d and %g after"):format(told, took, tells, takes))
expect("fewer seconds on the clock", tells < told, true)
expect("fewer seconds in the kitchen", takes < took, true)
