-- The bag: its three lists, what is opened and used, and what is made of something else.
include "shared/account.lua"
server.seed("collector", { password = "chestnut", level = 6, parts = { bag = {
  [1101] = 12, [1202] = 3, [3001] = 4, [7101] = 15, [9801] = 2, [6301] = 2, [6201] = 2,
} }, equipment = 4, partners = 10 })
log_in("collector", "chestnut")
local function owned(item) return state("SysHelper.GetAppointPropNum(" .. item .. ")") end
local function close_rewards()
  wait_for_form("ItemGainUIForm", 3)
  wait(0.3)
  tap "ItemGainUIForm/ConfirmBtn"
  wait(0.3)
end

tap "BackpackToggle"
wait_to_see("PropModule#6", 3)
wait(0.5)
shot "props"

-- A dish is for a partner, who is better at something then.
tap "PropModule#3"
wait(0.4)
tap "PropRecoveryAndUse/Btn_reduceNum"
tap "Btn_use" -- none at all
wait_to_see("PropUseChoice", 3)
wait(0.4)
tap "CardUseModule#1/Btn_Use"
toast(2225)
tap "ChoiceExitBtn"
wait(2)
tap "PropRecoveryAndUse/Btn_increaseNum"
tap "Btn_use"
wait_to_see("PropUseChoice", 3)
wait(0.4)
shot "whom"
tap "CardUseModule#1/Btn_Use"
wait_for('not visible "PropUseChoice"', 4, "the dish to be eaten")
expect("portions today", player().foodUseCount, 1)
wait(0.5)
expect("partners in the room who don't know yet", state [[
  local late = 0
  for _, staff in ipairs { shop().aiManager.allCookMap, shop().aiManager.allWaiterMap, shop().aiManager.allPromoterMap } do
    for card, one in pairs(staff) do
      local now = PartnerHelper.GetCardAttributtion(LuaHelper.GetInstance():GetLuaEnv(), card)
      for i = 1, 3 do if one.data.attributtion[i] ~= now[i] then late = late + 1 end end
    end
  end
  return late
]], 0)
expect("the dish's panel", visible "PropRecoveryAndUse", false)
wait(0.5)

-- Two months in the neighbourhood's club, with its conveniences, also after a new login.
tap "PropModule#4"
wait(0.4)
tap "PropRecoveryAndUse/Btn_increaseNum"
tap "Btn_use"
local function days() return state "(player().MonthCards.monthCard.endTime - player().Timestamp + 3600) // 86400" end
wait_for(function() return days() == 60 end, 3, "sixty days")
expect("a convenience", state "PrivilegeHelper.CheckPrivilege(PrivilegeHelper.FindFunction 'autoOrder')", true)
wait(0.5)

-- Boxes give what is in them.
tap "PropModule#6"
wait(0.4)
shot "box"
tap "PropRecoveryAndUse/Btn_increaseNum"
tap "Btn_use"
close_rewards()
wait_for('not visible "PropModule#6" or text "PropModule#6/ItemValue" ~= "2"', 3, "the baskets to go")
wait_for([[ (function()
  for _, thing in ipairs(component("PopBackpackSysUIForm", PopBackpackSysUIForm).backpackSystem.Props) do
    if SysHelper.GetAppointPropNum(thing.PropId) ~= thing.Number then return false end
  end
  return true
end)() ]], 3, "what was in them to be there for making things")

-- Small hourglasses make large ones.
tap "Btn_SynthesisFBg"
wait(0.3)
local before = owned(7102)
tap "PropModule#1"
wait(0.4)
shot "making"
tap "Btn_synthesis"
toast(1605)
wait_for(function() return owned(7102) == before + 1 end, 3, "a large hourglass")
wait(2)

tap "Btn_EquipmentBg"
wait(0.3)
shot "equipment"

-- The bag's bar leads home.
tap "Exit_bg"
wait_for_form("MainCity_Info", 3)
expect("waiters bring dishes again", state "BlackBoard.Instance.canWaiterDelivery", true)

come_back()
expect("the club's days", days(), 60)
