-- What dishes, guests, visitors, fairs and rushes cost and bring, is paid and given once, whatever happens to the reply: a table
-- of cases for shared/replies.lua.
include "shared/replies.lua"

local function choose(dish, name)
  return function()
    open "PopWorktopUIForm"
    wait(0.4)
    tap "Btn_Develop"
    wait(0.3)
    local row = state("player().dicDevelopFoodsLev[0][" .. dish .. "]") and tostring(dish) or "DevelopModule[=" .. name .. "]"
    show(row)
    tap(row .. "/Btn_FoodModule")
  end
end

--- Puts the ingredients of a secret recipe together.
local function mix(...)
  local items = { ... }
  return function()
    tap "ShowFoodMatBtn"
    for _, item in ipairs(items) do
      local cell = "FoodMatModule#" .. state(([[
        local shown = 0
        for _, cell in ipairs(component("PopFoodDevelopUIForm", PopFoodDevelopUIForm).foodMaterialInfoList.rows) do
          if cell:GetNode():IsActive() then shown = shown + 1 end
          if cell.data.staticData.id == %d then return shown end
        end
      ]]):format(item))
      show(cell)
      tap(cell .. "/ItemSourceBtn")
    end
    wait(0.3)
    tap "FoodMatPanel/ConfirmBtn"
  end
end

local larder = {}
for item = 1101, 1120 do larder[tostring(item)] = 50 end

local function regulars()
  open "CustomerUIForm"
  wait(0.3)
  tap "Q_CusModule#1/Img_Q_Cus"
end
local presents = { ["1201"] = 100, ["1202"] = 100 }

local function staff() open "ManageUIForm" end
local function cooks()
  staff()
  wait(0.5)
  tap "ManageModule#2/Img_RoleDetails#1/ClickBtn"
end
local nobody = { { id = 0, chain = 0, staff = { {}, {}, {}, {} } } }

local function themes() open "PopExhibitionUIForm" wait(0.4) end

local stock = {}
for dish = 3001, 3030 do stock[tostring(dish)] = 20 end
local function visitor(id) return { event = { id = id, since = 1766620800 + 3600 }, bag = stock } end
local function event() open "BusinessEventsUIForm" end

local function finish_rush()
  state "BlackBoard.Instance().feverTotalMoney = 500"
  open "FeverResultUIForm"
end

local dishes, gold = {}, 900001
for _, dish in ipairs(table_of "food") do dishes[dish.id] = dish end
local friendship, bond = table_of "customer_friendship", table_of "customer_trammels"
local function gold_of(price)
  for _, part in ipairs(price) do if part[1] == gold then return -part[2] end end
end

check_replies {
  { name = "a dish is learnt", reply = 2012, seed = { gold = 100000, level = 2, parts = { bag = larder } }, form = "PopFoodDevelopUIForm",
    open = choose(3009, "葱花蛋饼"), press = "Btn_Confirm", changes = paid(dishes[3009].cost[1], { ["dish 0 3009"] = 1 }) },
  { name = "what is missing is replaced", reply = 2012, seed = { gold = 100000, diamond = 100, level = 2, parts = { bag = {} } },
    form = "PopFoodDevelopUIForm", open = choose(3009, "葱花蛋饼"), ready = function() tap "Btn_Confirm" wait(0.3) end,
    press = "DevelopReplaceConfirmPanel/ConfirmBtn", close = { "DevelopReplaceConfirmPanel/CancelBtn", "PopFoodDevelopUIForm/ExitBtn" },
    changes = { Gold = gold_of(dishes[3009].cost[1]), Diamonds = true, ["dish 0 3009"] = 1 } },
  { name = "a secret recipe is found", reply = 2012, seed = { gold = 100000, level = 2, partners = 3, parts = { bag = larder } }, form = "PopFoodDevelopUIForm",
    open = choose(3019, "焙香奶茶"), ready = mix(1118, 1109, 1117), press = "Btn_Confirm",
    changes = { ["item 1118"] = -1, ["item 1109"] = -1, ["item 1117"] = -1, ["dish 0 3019"] = 1 }, once = true },

  { name = "a guest becomes a friend", reply = 2002, told = false, seed = { parts = { bag = presents } }, form = "PopCustomerUIForm", open = regulars,
    press = "UpgradeBtn", changes = paid({ friendship[2].cost }, { ["friendship 1"] = 1 }), failure = { Result = 3 } },
  { name = "a guest likes the partners", reply = 2003, told = false, seed = { parts = { bag = presents, customers = { ["1"] = { friendship = 10, bond = 1 } } } },
    form = "PopCustomerUIForm", open = regulars, ready = function() tap "TrammelToggle" wait(0.3) end, press = "UpgradeBtn",
    changes = paid({ bond[2].cost }, { ["bond 1"] = 1 }), failure = { Result = 3 } },

  { name = "a cook gets a day off", reply = 2017, told = false, seed = { level = 2, partners = 10 }, form = "PopManageUIForm", open = cooks,
    ready = function() wait(0.3) tap "Pop_Img_ManageHeadIcon#1/ClickBtn" end, press = "Btn_confirm",
    close = { "PopManageUIForm/ExitBtn", "ManageUIForm/ExitBtn" }, changes = { ["post 0 2"] = true } },
  { name = "everybody gets a post", reply = 2017, told = false, seed = { level = 2, partners = 10, parts = { shops = nobody } }, form = "ManageUIForm", open = staff,
    press = "OneKeySetStaffBtn", changes = { ["post 0 2"] = true }, requests = 4, left = 1, follow_up = true },

  { name = "dishes are taken away", reply = 2058, seed = { parts = visitor(1) }, form = "BusinessEventsUIForm", open = event,
    press = "BusinessEventsUIForm/OptionObj#1", leave = "EventTipConfirmBtn", failure = { Result = 0 }, told = false, changes = { coins = true, visitor = true },
    once = true },
  { name = "somebody spreads the word", reply = 2058, seed = { parts = visitor(3) }, form = "BusinessEventsUIForm", open = event,
    press = "BusinessEventsUIForm/OptionObj#1", leave = "EventTipConfirmBtn", failure = { Result = 0 }, told = false, changes = { visitor = true }, once = true },

  { name = "other themes for the fair", reply = 2040, told = false, seed = { diamond = 100, level = 2 }, form = "PopExhibitionUIForm", open = themes, look = themes,
    press = "Btn_Refresh", counts = function(request) return request.IsRefresh == 1 end, changes = { Diamonds = true } },
  { name = "a fair is held", reply = 2041, told = false, seed = { level = 2 }, form = "PopHoldConsumUIForm", look = themes,
    open = function() themes() tap "PopExhibitionUIForm/ThemeBtn#1" end, press = "Btn_define", close = { "Btn_Cancel", "PopExhibitionUIForm/ExitBtn" },
    leave = "Btn_Receive", changes = { Gold = true, tickets = -1 }, once = true },
  { name = "a rush is paid", reply = 2971, seed = { level = 2 }, form = "MainCity_Info", open = function() end, press = finish_rush,
    after = "FeverResultUIForm", resume = function() wait_to_see("RetryBtn", 11) tap "RetryBtn" wait(4) end,
    changes = { Gold = 500, feverCount = -1 }, once = true },
}
