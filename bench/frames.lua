-- The longest step on the way into the game and into its heaviest screens, in milliseconds of the main thread. Players see
-- one of more than 50 as a stumble. Beside it stands what it was while pictures and fonts were unpacked within the steps:
-- tools/player/run release --script bench/frames.lua
local before = { start = 150, hub = 326, quarter = 22, ["start again"] = 142, ["hub again"] = 280 }
local function report(where)
  print(("%-22s %6.1f ms  (%s)"):format(where, longest_step() * 1000, before[where] or "-"))
end

include "../tests/play/shared/account.lua"
report "start"
server.seed("chef1", { password = "chestnut", level = 4, gold = 200000, partners = 12, items = 120 })
log_in("chef1", "chestnut")
wait(2)
report "hub"
tap "BuildingToggle"
wait(2)
report "quarter"
tap "MainToggle"
for _, form in ipairs { "PopExhibitionUIForm", "PopShopExpendUIForm", "FurnitureUIForm", "ManageUIForm", "CustomerUIForm" } do
  longest_step()
  open(form)
  wait(1)
  report(form)
end
restart()
longest_step()
include "../tests/play/shared/account.lua"
report "start again"
log_in("chef1", "chestnut")
wait(2)
report "hub again"
