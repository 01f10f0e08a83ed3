-- Dishes are learnt and get better; a secret recipe is found.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut", gold = 100000, diamond = 100, level = 2, partners = 3, items = 30 })
log_in("chef1", "chestnut")

local function level(dish) return state("player().dicDevelopFoodsLev[0][" .. dish .. "]") or 0 end
local function owned(item) return state("SysHelper.GetAppointPropNum(" .. item .. ")") end

local function choose(dish, name)
  local row = level(dish) > 0 and tostring(dish) or "DevelopModule[=" .. name .. "]"
  show(row)
  tap(row .. "/Btn_FoodModule")
  wait_for_form("PopFoodDevelopUIForm", 2)
  wait(0.3)
end

open "PopWorktopUIForm"
wait(0.4)
tap "Btn_Develop"
wait(0.4) shot "dishes"

-- A late reply counts for what was asked then.
choose(3009, "葱花蛋饼")
shot "dish"
server.hold "S2C_DevelopFood"
tap "Btn_Confirm"
tap "PopFoodDevelopUIForm/ExitBtn"
choose(3010, "清炒时蔬")
server.release "S2C_DevelopFood"
wait(0.5)
expect("the dish asked for is known", level(3009), 1)
expect("the one on screen isn't", level(3010), 0)
tap "PopFoodDevelopUIForm/ExitBtn"

-- What is missing can be had for diamonds.
choose(3006, "栗子焖鸡")
tap "Btn_Confirm"
wait_for(function() return level(3006) == 1 end, 2, "a dish of chestnuts")
wait(0.3) shot "dish-known"
tap "Btn_Confirm"
wait(0.3) shot "dish-replace"
local diamonds, lacks = player().Diamonds, 4 - owned(1101) + math.max(4 - owned(1106), 0)
tap "DevelopReplaceConfirmPanel/ConfirmBtn"
wait_for(function() return level(3006) == 2 end, 2, "the dish that was short of chestnuts")
expect("the diamonds", player().Diamonds, diamonds - 2 * lacks)
expect("the chestnuts", owned(1101), 0)
tap "PopFoodDevelopUIForm/ExitBtn"

-- A secret recipe: two of three are right, then all.
choose(3019, "焙香奶茶")
shot "recipe"
local function material(icon)
  return state([[
    local cells = component("PopFoodDevelopUIForm", PopFoodDevelopUIForm).foodMaterialInfoList.rows
    local shown = 0
    for i = 1, #cells do
      if cells[i]:GetNode():IsActive() then shown = shown + 1 end
      if cells[i].data.staticData.id == ]] .. icon .. [[ then return shown end
    end
  ]])
end
local function try(...)
  tap "ShowFoodMatBtn"
  for _, item in ipairs { ... } do
    local cell = "FoodMatModule#" .. material(item)
    show(cell)
    tap(cell .. "/ItemSourceBtn")
  end
  wait(0.3) shot("recipe-" .. #sent "C2S_DevelopFood")
  tap "FoodMatPanel/ConfirmBtn"
  tap "Btn_Confirm"
  wait(0.5)
end
try(1110, 1118, 1117)
expect("a wrong try teaches nothing", level(3019), 0)
shot "recipe-tried"
try(1117, 1109, 1118) -- what is known goes to its own place
local mixed = {}
for i, item in ipairs(sent("C2S_DevelopFood")[#sent "C2S_DevelopFood"].unLockItems) do mixed[i] = item.id end
expect("the places", table.concat(mixed, " "), "1118 1109 1117")
expect("the recipe is found", level(3019), 1)
shot "recipe-found"
tap "PopFoodDevelopUIForm/ExitBtn"

-- All others: further down, those of partners who aren't here yet.
show "DevelopModule[=帽子布丁]"
wait(0.3) shot "dishes-locked"
choose(3030, "帽子布丁")
shot "dish-locked"
tap "Btn_Confirm"
wait_for_form("PopWorktopUIForm", 1)
