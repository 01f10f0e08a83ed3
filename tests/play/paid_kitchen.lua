-- What dishes, guests, visitors, fairs and rushes cost and bring, is paid and given once, whatever happens to the reply: a table
-- of cases for shared/mishaps.lua.
include "shared/mishaps.lua"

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

local guest = "Q_CusModule#1/Img_Q_Cus"
local presents = { ["1201"] = 100, ["1202"] = 100 }

local nobody = { { id = 0, chain = 0, staff = { {}, {}, {}, {} } } }

local function themes() open "PopExhibitionUIForm" wait(0.4) end

local stock = {}
for dish = 3001, 3030 do stock[tostring(dish)] = 20 end
local function visitor(id) return { event = { id = id, since = 1766620800 + 3600 }, bag = stock } end

local function finish_rush()
  state "BlackBoard.Instance.feverTotalMoney = 500"
  open "FeverResultUIForm"
end

local dishes, gold = table_of("food", "id"), 900001
local friendship, bond = table_of "customer_friendship", table_of "customer_trammels"
local function gold_of(price)
  for _, part in ipairs(price) do if part[1] == gold then return -part[2] end end
end

mishaps {
  { "a dish is learnt", "S2C_DevelopFood", { gold = 100000, level = 2, parts = { bag = larder } }, { choose(3009, "葱花蛋饼"), "Btn_Confirm" },
    paid(dishes[3009].cost[1], { ["dish 0 3009"] = 1 }) },
  { "what is missing is replaced", "S2C_DevelopFood", { gold = 100000, diamond = 100, level = 2, parts = { bag = {} } },
    { choose(3009, "葱花蛋饼"), "Btn_Confirm", "DevelopReplaceConfirmPanel/ConfirmBtn" },
    { Gold = gold_of(dishes[3009].cost[1]), Diamonds = true, ["dish 0 3009"] = 1 },
    close = { "DevelopReplaceConfirmPanel/CancelBtn", "PopFoodDevelopUIForm/ExitBtn" } },
  { "a secret recipe is found", "S2C_DevelopFood", { gold = 100000, level = 2, partners = 3, parts = { bag = larder } },
    { choose(3019, "焙香奶茶"), mix(1118, 1109, 1117), "Btn_Confirm" },
    { ["item 1118"] = -1, ["item 1109"] = -1, ["item 1117"] = -1, ["dish 0 3019"] = 1 }, once = true },

  { "a guest becomes a friend", "S2C_CustomerFriendship", { parts = { bag = presents } }, { "CustomerUIForm", guest, "UpgradeBtn" },
    paid({ friendship[2].cost }, { ["friendship 1"] = 1 }), silent = true, failure = { Result = 3 } },
  { "a guest likes the partners", "S2C_CustomerFetters", { parts = { bag = presents, customers = { ["1"] = { friendship = 10, bond = 1 } } } },
    { "CustomerUIForm", guest, "TrammelToggle", "UpgradeBtn" }, paid({ bond[2].cost }, { ["bond 1"] = 1 }), silent = true, failure = { Result = 3 } },

  { "a cook gets a day off", "S2C_SetStaff", { level = 2, partners = 10 },
    { "ManageUIForm", "ManageModule#2/Img_RoleDetails#1/ClickBtn", "Pop_Img_ManageHeadIcon#1/ClickBtn", "Btn_confirm" },
    { ["post 0 2"] = true }, silent = true },
  { "everybody gets a post", "S2C_SetStaff", { level = 2, partners = 10, parts = { shops = nobody } }, { "ManageUIForm", "OneKeySetStaffBtn" },
    { ["post 0 2"] = true }, silent = true, requests = 4, follow_up = true },

  { "dishes are taken away", "S2C_UserEventSelect", { parts = visitor(1) }, { "BusinessEventsUIForm", "BusinessEventsUIForm/OptionObj#1" },
    { coins = true, visitor = true }, once = true, silent = true, failure = { Result = 0 }, leave = "EventTipConfirmBtn", news = { "BusinessEventsUIForm" } },
  { "somebody spreads the word", "S2C_UserEventSelect", { parts = visitor(3) }, { "BusinessEventsUIForm", "BusinessEventsUIForm/OptionObj#1" },
    { visitor = true }, once = true, silent = true, failure = { Result = 0 }, leave = "EventTipConfirmBtn", news = { "BusinessEventsUIForm" } },
  { "a visitor is won over", "S2C_ChapterBattle", { level = 10, parts = visitor(19) },
    { "BusinessEventsUIForm", "BusinessEventsUIForm/OptionObj#1", "EventTipConfirmBtn" },
    { ["item 1105"] = true, visitor = true }, request = "C2S_BusinessBattle", once = true, leave = "Btn_Skip" },

  { "other themes for the fair", "S2C_ExhibitionRefresh", { diamond = 100, level = 2 }, { "PopExhibitionUIForm", "Btn_Refresh" }, { Diamonds = true },
    silent = true, look = themes, counts = function(request) return request.IsRefresh == 1 end },
  { "a fair is held", "S2C_ThemeResult", { level = 2 }, { "PopExhibitionUIForm", "PopExhibitionUIForm/ThemeBtn#1", "Btn_define" }, { Gold = true, tickets = -1 },
    once = true, look = themes, close = { "Btn_Cancel", "PopExhibitionUIForm/ExitBtn" }, leave = "Btn_Receive", news = { "PopExhibitionUIForm" } },
  { "a rush is paid", "S2C_FINISH_FEVER", { level = 2 }, { finish_rush }, { Gold = 500, feverCount = -1 }, once = true,
    after = "FeverResultUIForm", resume = function() wait(4) end },
}
