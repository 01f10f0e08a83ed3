-- The player is thrown out at the worst moments: the login comes up free of what was going on, and the next one has a
-- restaurant that guests enter.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut" })
log_in("chef1", "chestnut")

local seed = { password = "chestnut", level = 5, gold = 1000000, exp = 100000, diamond = 500, partners = 8, items = 200 }

local visitor = "PlayerKernalData.GetInstance().businessEventState.currentEvent"

--- What can go on when it happens: {name, how it begins, seconds that it takes, how many moments of it are tried}.
local scenes = {
  { "an expansion", function()
    open "PopShopExpendUIForm"
    tap "PopShopExpendUIForm/UpgradeBtn"
    wait(0.3)
    tap "PopShopExpendUIForm/ConfirmBtn"
  end, 6, 21 },
  { "a visitor's answer", function()
    wait_for(visitor, 3)
    open "BusinessEventsUIForm"
    tap "BusinessEventsUIForm/OptionObj#1"
  end, 1, 5 },
  { "a fair", function()
    open "PopExhibitionUIForm"
    wait(0.5)
    tap "PopExhibitionUIForm/ThemeBtn#1"
    wait_for_form("PopHoldConsumUIForm", 2)
    tap "Btn_define"
  end, 45, 12 },
  { "a rush", function()
    tap "FeverBtn"
    wait_for_form("FeverConfirmUIForm", 2)
    tap "FeverConfirmUIForm/ConfirmBtn"
  end, 72, 10 },
  { "a present", function()
    state "BlackBoard.Instance.itemRewards = {{900001, 5}}"
    open "ItemGainUIForm"
    pcall(tap, "ItemGainUIForm/ConfirmBtn")
  end, 0.5, 3 },
  { "the way in", function()
    state "SysHelper.RestartGame()"
    wait_for('text "ServerNameText" ~= ""', 8, "the server")
    tap "GameStartBtn"
  end, 1.5, 15 },
}

local ways = {
  function() server.login "chef1" end,
  function() background(600) end,
  function() state "SysHelper.RestartGame()" end,
}

local function enter()
  wait_for_form("LoginUIForm", 20) -- the link ends in real time, which may be late for this clock
  wait(1)
  local forms = table.concat(open_forms(), ", ")
  expect("the forms at the login", forms, "LoginUIForm")
  expect("restaurants at the login", state "#SysDefine.dicShops", 0)
  enter_game()
  wait_for("#shop().aiManager.orderList > 0", 90, "an order")
end

for _, scene in ipairs(scenes) do
  local name, begin, seconds, moments = table.unpack(scene)
  for moment = 1, moments do
    state "SysHelper.RestartGame()"
    server.seed("chef1", seed)
    enter()
    begin()
    local after = math.max(seconds * (moment - 1) / (moments - 1), 1 / 60)
    wait(after)
    if moment == moments // 2 + 1 then shot("amid-" .. name:gsub("%W", "-")) end
    ways[moment % #ways + 1]()
    local good, problem = pcall(enter)
    if not good then
      shot "failure"
      error(("%s, thrown out after %.2f seconds (%d): %s"):format(name, after, moment % #ways + 1, problem), 0)
    end
  end
end
