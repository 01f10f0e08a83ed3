-- How a new restaurant grows under a player who does what it asks for: cooks, picks up the coins, asks people in, does the
-- tasks, furnishes, and rises. Tells minute by minute who is there, what comes in and what goes out.
include "shared/account.lua"
include "shared/floor.lua"
local hours = 3

join("chef1", "chestnut", "小栗")

local function cook_what_is_wanted()
  state [[
    local shop, changed = shop(), false
    for dish, wanted in pairs(shop.dicFoodDemand) do
      local missing = wanted - (shop.dicFoodMakeList[dish] or 0)
      if missing > 0 then
        for _, list in ipairs { shop.dicFoodMakeList, shop.dicUnassiMakeList } do list[dish] = (list[dish] or 0) + missing end
        changed = true
      end
    end
    if changed then MessageCenter.SendMessage "ClickMakeFood" end
  ]]
end

local function pick_up() state "for _, gold in pairs(all(Gold)) do gold:GoldGuide() end" end

local function ask_somebody_in()
  state [[
    for _, guest in pairs(shop().aiManager.customerMap) do
      if guest:CheckConsume() then return SysDefine.dragZoom:ManualCustomerConsume(guest:data().leader) end
    end
  ]]
end

local function home()
  for _ = 1, 10 do
    local form = front()
    if form == "MainCity_Info" then return end
    if form == "ItemGainUIForm" then tap "ItemGainUIForm/ConfirmBtn" elseif visible(form .. "/ExitBtn") then tap(form .. "/ExitBtn") end
    wait(1)
  end
  error("there is no way out of " .. front())
end

--- Buys the dearest piece within the player's means; gives its price.
local function furnish(means)
  open "FurnitureUIForm"
  wait(1)
  local price, row, cell = table.unpack(state(([[ (function()
    local best, row, cell = 0, 0, 0
    for i, group in ipairs(component("FurnitureUIForm", FurnitureUIForm).infoList.rows) do
      for j, piece in ipairs(group.data.dataList) do
        local price = piece.costItem.itemValue
        local offered = piece.state == 2 and piece.comfortLimit <= player().comfort and not piece.extraCostItem
        if offered and price > best and price <= %d then best, row, cell = price, i, j end
      end
    end
    return { best, row, cell }
  end)() ]]):format(means)))
  if price > 0 then
    state(("component('FurnitureUIForm', FurnitureUIForm):ScrollTo(%d)"):format(row - 1))
    wait(0.3)
    local piece = ("FurnitureUIForm/Module#%d/ItemFurnModule#%d/ClickBtn"):format(row, cell)
    if cell > 3 then show(piece) end
    tap(piece)
    wait(0.3)
    tap "BuyBtn"
    wait(1.5)
  end
  home()
  return price
end

local function rise()
  open "PopShopExpendUIForm"
  wait(0.4)
  tap "UpgradeBtn"
  wait(0.4)
  tap "PopShopExpendUIForm/ConfirmBtn"
  wait(6)
  home()
end

-- The game's own table, from the repository's root.
content = "content"
local growth = dofile "content/lua/tables/role_grow.lua"

--- What the next level costs: experience and gold.
local function price_of_level()
  local cost = growth[player().Level + 1].cost
  return cost[1][2], cost[2][2]
end

local reached = {}
for minute = 1, hours * 60 do
  local least, most, sum, queue, earned, spent = 99, 0, 0, 0, player().Gold, 0
  for beat = 1, 18 do
    wait(3)
    cook_what_is_wanted()
    pick_up()
    if beat % 5 == 0 then ask_somebody_in() end
    if visible "ReceiveBtn" then
      tap "ReceiveBtn"
      wait(1)
      home()
    elseif (text "TaskValueText"):find "排好班" then
      open "ManageUIForm"
      wait(0.5)
      tap "OneKeySetStaffBtn"
      wait(1)
      home()
    end
    local guests, waiting = table.unpack(state "{ #shop().aiManager.customerMap, #shop().aiManager.customerQueue }")
    least, most, sum, queue = math.min(least, guests), math.max(most, guests), sum + guests, math.max(queue, waiting)
  end
  earned = player().Gold - earned
  local experience, gold = price_of_level()
  if player().Exp >= experience and player().Gold >= gold then
    rise()
    spent = gold
    reached[player().Level] = minute
  elseif minute % 2 == 0 and ((text "TaskValueText"):find "家具" or player().Exp < experience * 0.6) then
    spent = furnish(player().Gold * 3 // 10)
  end
  print(("%3d min  level %d  guests %2d to %2d, %4.1f on average  queue up to %2d  %4d groups paid  gold +%5d -%5d = %6d  experience %5d  comfort %4d"):format(
    minute, player().Level, least, most, sum / 18, queue, #sent(1088), earned, spent, player().Gold, player().Exp, player().comfort))
  if minute > 1 and least == 0 then error "the room is empty" end
  if minute % 10 == 0 then
    local problems = floor_problems()
    if problems ~= "" then error(problems, 0) end
  end
end
for level, minutes in pairs { [2] = 5, [3] = 15, [5] = 180 } do
  if (reached[level] or math.huge) > minutes then error(("level %d came after %s minutes"):format(level, reached[level])) end
end
