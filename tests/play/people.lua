-- A guest comes in from the street, sits, eats and goes: what he does is said by his state, how he moves by his animator.
include "shared/account.lua"

random(2)
join("chef1", "chestnut", "小栗")

local function inside(code)
  return "(function() local director = SysDefine.dicShops[0].aiManager " .. code .. " end)()"
end

--- The leader of a group that walks past, where the player sees him.
local passer = inside [[
  for _, group in pairs(director.customerGroupMap) do
    local at = group[1]:GetNode():WorldPosition()
    local seen = math.abs(at.x) < 3.5 and math.abs(at.y) < 7
    if seen and tostring(group[1].stateHandle.state):find "CustomerPatrol" then return group[1] end
  end]]
--- Of the guest's group the one who stands before the others.
local nearest = inside [[
  local found
  for _, one in ipairs(director.customerGroupMap[Guest.data.groupId]) do
    local node = one:GetNode()
    if not found or node:WorldPosition().y < found:WorldPosition().y then found = node end
  end
  return found ]]

local person = { name = "the guest", node = "Guest:GetNode()" }

local function does(who, wanted)
  local is = state(("%s.animator:State()"):format(who))
  if not is:find(wanted) then error(("%s is in %s, not %s"):format(who, is, wanted), 2) end
end

--- Waits until the guest is in a state; he moves as it says.
local function follows(wanted, moves, seconds)
  wait_for(("tostring(Guest.stateHandle.state):find(%q, 1, true) ~= nil"):format(wanted), seconds, "the guest in " .. wanted)
  wait(0.5) -- it takes a step or two to a chair
  does("Guest", moves)
  film(wanted, 1.5, { around = person })
end

-- Somebody walks past the shop; touched, he comes in.
wait_for(passer .. " ~= nil", 90, "somebody who walks past")
state("Guest = " .. passer)
does("Guest", "^walk_")
tap { name = "the nearest of them", node = nearest }
follows("CustomerConsume", "^walk_", 5)
follows("CustomerOrder", "^sit_", 40)
follows("CustomerHaveMeal", "^sit_%a+.* eat", 120)
follows("CustomerCheckout", "^walk_%a+.* free", 60)

-- The cashier waits and blinks, and looks again.
local cashier = inside "return director.currentCashier"
does(cashier, "^stand_")
wait_for(("%s.animator:State():find 'blink'"):format(cashier), 10, "a blink")
shot "blinks"
wait(0.2)
does(cashier, "^stand_%a+ look")
