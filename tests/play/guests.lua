-- Three minutes in a new restaurant: guests come, eat, pay and leave, and everybody's books agree.
include "shared/account.lua"
include "shared/floor.lua"

join("chef1", "chestnut", "小栗")

--- What the player does at the worktop.
local function cook(dish, portions)
  state(([[
    local shop = shop()
    for _, list in ipairs { shop.dicFoodMakeList, shop.dicUnassiMakeList } do list[%d] = (list[%d] or 0) + %d end
    MessageCenter.SendMessage "ClickMakeFood"
  ]]):format(dish, dish, portions))
end
cook(3001, 4)

-- The oldest lies on top.
local drop = { name = "the oldest drop", node = "shop().lisGolds[1]:GetNode()" }
local collected = 0
for second = 1, 180 do
  wait(1)
  if second % 10 == 0 and state "#shop().lisGolds > 0" then
    local gold = text "TitleGold/ItemValue"
    -- Sometimes one of the hub's notes lies over it.
    if pcall(tap, drop) then collected = collected + 1 end
    wait(1)
    if #sent "C2S_PickupGold" > 0 and text "TitleGold/ItemValue" == gold and #sent "C2S_PickupGold" == collected then error "the gold never came" end
  end
  if second % 60 == 0 then
    local problems = floor_problems()
    if problems ~= "" then error(problems, 0) end
    shot("minute-" .. second // 60)
  end
end

if collected < 5 then error("only " .. collected .. " drops could be picked up") end

-- Dishes were made, taken to tables, eaten and paid for, in this order.
local first = {}
for i, message in ipairs(log()) do
  if message.direction == "in" then first[message.name] = first[message.name] or i end
end
local steps = { "C2S_CookedFoodSubmit", "C2S_CookedFoodConsume", "C2S_DROP_GOLD", "C2S_PickupGold" }
for i = 2, #steps do
  if not (first[steps[i - 1]] and first[steps[i]] and first[steps[i - 1]] < first[steps[i]]) then
    error(("%s didn't come before %s"):format(steps[i - 1], steps[i]))
  end
end
expect("the dishes made", #sent "C2S_CookedFoodSubmit", 4)
if #sent "C2S_DROP_GOLD" < 3 then error(("only %d groups have paid"):format(#sent "C2S_DROP_GOLD")) end

-- The server counts the same dishes.
local before = state("Model.PlayerKernalData.GetInstance().DicMaterials", 1)
state "Net_Helps.SendMsgBackpack()"
wait(1)
local replies = received "S2C_Backpack"
for _, item in ipairs(replies[#replies].Items) do
  local own = before[tostring(item.ItemId)] or before[item.ItemId]
  if own ~= item.Num then error(("the server has %d of %d, the game %s"):format(item.Num, item.ItemId, tostring(own))) end
end

-- Whoever has gone is in no list any more.
expect("groups that are known and have no guests", state [[
  (function() local gone = 0 for _, group in pairs(shop().aiManager.customerGroupMap) do if not group[1] then gone = gone + 1 end end return gone end)()
]], 0)
