-- A visitor who wants to be beaten is fought, and what the battle brings is given once it is over. The server's part is
-- played here.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut", parts = { event = { id = 3, since = 1766620800 + 3600 } } })
log_in("chef1", "chestnut")
wait_for("PlayerKernalData.GetInstance().businessEventState.currentEvent", 5)
state [[
  LuaFW.LuaHelper.GetInstance():DoString("monster77 = { id = 77, monster_id = 77, monster_name = '贪吃的獾' }", "monster")
  local event = PlayerKernalData.GetInstance().businessEventState.currentEvent
  event.choice_result, event.monster_id = { 3, 6 }, 77
  event.succeed_bonus, event.failed_bonus = { 1101, 5 }, { 1101, 1 }
]]

local function things() return state "PlayerKernalData.GetInstance().DicMaterials[1101]" or 0 end
for _, fight in ipairs { { ending = 1, brings = 5 }, { ending = 2, brings = 1 } } do
  local before = things()
  open "BusinessEventsUIForm"
  tap "BusinessEventsUIForm/OptionObj#2"
  server.push(2058, { Result = 1 })
  wait_to_see("EventTipRoot", 2)
  tap "EventTipConfirmBtn"
  local asked = sent(1059)
  expect("the choice", asked[#asked].dialogIndex, 2)
  expect("its kind", asked[#asked].ChoiceResult, 6)
  server.push(2032, { Result = 1, End = fight.ending })
  wait(0.3)
  expect("the enemy", state "BlackBoard.Instance().battleData.attributeMap[77].name", "贪吃的獾")
  expect("before the battle is over", things(), before)
  for _ = 1, 2 do state "UIFW.MessageCenter.SendMessage('BattleFinish')" end
  wait_for_form("ItemGainUIForm", 2)
  expect("what the battle brings", things() - before, fight.brings)
  tap "ItemGainUIForm/ConfirmBtn"
  wait(0.5)
end
