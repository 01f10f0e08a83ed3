-- What is said and heard in the restaurant: the staff take turns and don't repeat themselves; taps and purchases make sounds.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut", gold = 5000, level = 3, partners = 12 })
log_in("chef1", "chestnut")

-- Guests order, and nobody tells the cooks what to make.
state "player().autoSolicit = true player().autoOrder = true"
wait_for(function() return state "FoodHelper.CheckAnyNotSatisfyOrder()" end, 180, "a dish that is wanted")
local lines, different = {}, 0
for _ = 1, 6 do
  wait(3.1) -- a bubble's time
  state 'MessageCenter.SendMessage "UpdateOrder"'
  local said = state [[ (function()
    local said = {}
    for _, cook in pairs(shop().aiManager.allCookMap) do if cook:IsSpeaking() then said[#said + 1] = cook.dialogue.content.text end end
    return said
  end)() ]]
  if #said > 1 then error(#said .. " cooks speak at once") end
  local line = said[1]
  if line and not lines[line] then lines[line], different = true, different + 1 end
end
expect("the cooks said something, and not always the same", different > 3, true)

-- Everybody speaks at once: what is heard of it lies on the screen, and no bubble over another for longer than a moment.
state [[ function crossing()
  local areas = {}
  for _, guest in pairs(shop().aiManager.customerMap) do
    if guest:IsSpeaking() then areas[#areas + 1] = guest.dialogue.Area(guest.dialogue:GetNode()) end
  end
  for i, one in ipairs(areas) do
    if one.left < 0 or one:Right() > 1080 then return true end
    for j = 1, i - 1 do
      local other = areas[j]
      if one.left < other:Right() and other.left < one:Right() and one.bottom < other:Top() and other.bottom < one:Top() then return true end
    end
  end
  heard = (heard or 0) + #areas
  return false
end ]]
for i = 1, 50 do
  if i % 5 == 1 then state 'for _, guest in pairs(shop().aiManager.customerMap) do guest:ShowDialogue "这一碗，暖到脚尖。" end' end
  wait(0.5)
  wait_for("not crossing()", 0.5, "bubbles beside each other")
end
expect("some of them are heard", state "heard" > 50, true)

state [[ Heard = {} GetClip = hotfix(AudioManager, "GetAudioClip", function(name) Heard[#Heard + 1] = name return GetClip(name) end) ]]
local function heard(name)
  return state(("(function() for _, one in ipairs(Heard) do if one == %q then return true end end return false end)()"):format(name))
end
state "SysDefine.dragZoom:ClickNPC(all(CookController)[1]:GetNode())"
expect("a tap on a cook is heard", heard "ef_Click", true)
wait(0.5)
close "PopWorktopUIForm"
wait(0.5)
open "FurnitureUIForm"
wait(1)
state "Heard = {}"
tap "FurniturePageBtn"
expect("a tap is heard", heard "ef_Click", true)
expect("nothing is paid by it", heard "ef_pay", false)
tap "ItemFurnModule#2/ClickBtn"
wait_for_form("FurniturePopUIForm", 2)
tap "BuyBtn"
wait_for(function() return heard "ef_pay" end, 2, "the coins on the counter")
