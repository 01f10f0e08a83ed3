-- The longest step on the way into each screen upriver, of duels, stories and walks, in milliseconds of the main thread:
-- tools/player/run release --script bench/outings.lua
include "../tests/play/shared/account.lua"

local partners = {}
for i = 1, 14 do partners[i] = { id = 4100 + i, level = 20, quality = 3, favors = 0 } end
local way = { chapter = 1, step = 20, lost = 0, events = { { id = 11, eid = 1 } }, last = 1 }
server.seed("chef1", { password = "chestnut", gold = 100000, level = 10, parts = { partners = partners, way = way } })
log_in("chef1", "chestnut")
wait(2)

local function measure(what, target)
  longest_step()
  tap(target)
  wait(0.4)
  print(("%-24s %6.1f ms"):format(what, longest_step() * 1000))
  wait(0.5)
end

measure("upriver", "AdventureToggle")
measure("what happens there", "ChapterEventBtn")
tap "ChapterEventUIForm/CancelBtn"
wait(0.5)
measure("a duel and its story", "Btn_forward")
tap "SkipBtn"
wait(0.3)
measure("the duel begins", "SkipConfirmBtn")
measure("the duel's end", "Btn_Skip")
measure("upriver, with a story", "PopSettlementUIForm/Btn_Quit")
state "UIHelps.GotoUIForm(nil, 'MainCity_Info')"
wait(0.5)
for _, time in ipairs { "first", "again" } do
  open "PopExploreUIForm"
  wait(0.5)
  tap "ExploreMapModule#1/Tex_placeName"
  measure("a walk, " .. time, "Btn_explore")
  tap "Btn_Jump"
  wait(0.3)
  measure("where to walk, " .. time, "Btn_Confirm")
  tap "PopExploreUIForm/ExitBtn"
  wait(0.5)
end
