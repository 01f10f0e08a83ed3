-- Plays a duel and takes a picture each tenth of a second, then one of each field where duels are fought:
-- tools/player/run release --script bench/duel.lua --shots DIR
include "../tests/play/shared/account.lua"

local visitor = 26
local partners = {}
for i = 1, 8 do partners[i] = { id = 4100 + i, level = 5, quality = 1, favors = 0 } end
server.seed("chef", { password = "chestnut", level = 10, parts = { partners = partners, event = { id = visitor, since = 1766620800 + 3600 } } })
log_in("chef", "chestnut")
wait_for("PlayerKernalData.GetInstance().businessEventState.currentEvent", 5)
open "BusinessEventsUIForm"
wait(0.5)
tap "BusinessEventsUIForm/OptionObj#1"
wait_to_see("EventTipRoot", 2)
tap "EventTipConfirmBtn"
wait_for_form("BattleUIForm", 3)
state "Kept = component('BattleUIForm', BattleUIForm).battleData"
local busy, seconds, row = processor_time(), 0, 0
while front() == "BattleUIForm" do
  row = row + 1
  film(("duel-%02d"):format(row), 2, { pictures = 20 })
  seconds = seconds + 2
end
film("duel-over", 3, { pictures = 20 })
print(("%d seconds, %.2f ms of processor time a frame"):format(seconds, (processor_time() - busy) * 1000 / 60 / (seconds + 3)))
tap "Btn_Quit"
wait(0.5)
if front() == "ItemGainUIForm" then tap "ItemGainUIForm/ConfirmBtn" end

for _, field in ipairs { "battle_windmill", "ArenaBattleMap", "DungeonBattleMap", "story_1", "story_2", "story_4", "story_5", "story_6", "story_7", "story_8", "story_9", "story_10", "story_11" } do
  state(("Kept.battleBackground = '%s' BlackBoard.Instance.battleData = Kept UIManager.GetInstance():ShowUIForm_('BattleUIForm', false)"):format(field))
  wait(1.8)
  shot("field-" .. field)
  state "component('BattleUIForm', BattleUIForm):SkipBattle()"
  wait(0.5)
  tap "Btn_Quit"
  wait(0.3)
end
