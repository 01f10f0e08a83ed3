-- Guests order, and the player has it cooked.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut", gold = 5000, partners = 6 })
log_in("chef1", "chestnut")
wait(1)

local function queued(list) return state("shop()." .. list .. "[" .. dish .. "]") or 0 end

-- The stock is as good as gone: only the game must believe it. The cook's bubble leads to the kitchen.
state "for dish in pairs(player().dicDevelopFoodsLev[0]) do player().DicMaterials[dish] = 0 end"
wait_for("#shop().dicFoodDemand > 0", 200, "an order")
wait_to_see("FoodTip", 2)
wait(0.4) shot "food-tip"
tap "FoodTip/Click"
wait_for_form("PopWorktopUIForm", 2)
wait(0.5) shot "worktop"

-- Who is waited for comes first. A tap makes one, a long press more and more.
local first = "MakeModule#1"
dish = state('component("MakeModule#1", InfoMakeFood).data.id')
expect("somebody waits for the first dish", visible(first .. "/CustomerRoot"), true)
expect("it shines", visible(first .. "/low_stocks_tips"), true)
tap(first .. "/Btn_Make")
expect("the portions to make", queued "dicFoodMakeList", 1)
for _, used in ipairs { "Btn_OnSale", "Btn_Develop", first .. "/Btn_Make", "PopWorktopUIForm/ExitBtn" } do
  expect("while the toast tells it, a way to " .. used, visible "TipsUIForm" and reachable(used), true)
end
hold(first .. "/Btn_Make", 1)
expect("the portions after a long press", queued "dicFoodMakeList", 5)
for row = 2, 3 do tap("MakeModule#" .. row .. "/Btn_Make") end
expect("the bubble when all is under way", state 'node("FoodTip"):IsActive()', false)
wait(2) shot "worktop-cooking"
tap "PopWorktopUIForm/ExitBtn" wait(0.3)
open "PopWorktopUIForm"
expect("the seconds left are there as soon as the kitchen opens", text("MakeModule#1/Time"):match "%d+" ~= nil, true)
wait_for(function() return state "#shop().dicFoodMakeList" == 0 end, 120, "the cooks to finish")
expect("a dish that is ready isn't missing", visible(first .. "/low_stocks_tips"), false)
expect("the portions that the server was told of", #sent "C2S_CookedFoodSubmit", 7)
shot "worktop-done"

-- Ten at a time are for those who may.
tap "Tog_Combo"
wait(0.5) shot "worktop-ten"
