-- Pictures of the premises' screens in states that are seldom seen, full and empty:
-- tools/player/run release --script bench/premises.lua --shots DIR
include "../tests/play/shared/account.lua"

local function look(name, seconds)
  wait(seconds or 0.5)
  shot(name)
end
local function catalogue(kind, cell, name)
  local row = state(([[ (function()
    for i, group in ipairs(component("FurnitureUIForm", FurnitureUIForm).infoList.rows) do if group.data.type == %d then return i end end
  end)() ]]):format(kind))
  local path = ("FurnitureUIForm/Module#%d/ItemFurnModule#%d/ClickBtn"):format(row, cell)
  state(("component('FurnitureUIForm', FurnitureUIForm):ScrollTo(%d)"):format(row - 1))
  wait(0.3)
  show(path)
  tap(path)
  look(name)
  if front() == "FurniturePopUIForm" then tap "FurniturePopUIForm/ExitBtn" end
end

-- A player who can't pay for anything, and has one restaurant.
server.seed("poor", { password = "chestnut", gold = 12, partners = 2, level = 4 })
log_in("poor", "chestnut")
open "PopShopSwitchUIForm" look "switch-one"
tap "PopShopSwitchUIForm/ExitBtn"
open "PopShopExpendUIForm" look "shops-poor"
tap "TipsBtn" look "shops-rules"
tap "TipsPanel/TipsCover"
tap "PopShopExpendUIForm/ExitBtn"
open "PopOfflineRevenueUIForm" look "offline-nothing"
tap "Btn_tiops" look "offline-rules"
tap "PopOfflineRevenueUIForm/ExitBtn"
tap "BuildingToggle" look "quarter-poor"
tap "MainToggle"
wait(0.5)

-- One who has all that can be had.
server.seed("rich", { password = "chestnut", level = 10, gold = 123456789, diamond = 987654, exp = 999999, partners = 10, items = 200, shops = 4 })
restart()
wait_to_see("LoginUIForm", 20)
log_in("rich", "chestnut")
open "PopShopExpendUIForm" look "shops-top"
tap "ExtendShopModule#2/btn_select" look "shops-chain"
tap "PopShopExpendUIForm/ExitBtn"
open "FurnitureUIForm"
wait(0.8)
tap "DecoratePageBtn" look "catalogue-decorations"
tap "SpecialFurniturePageBtn" look "catalogue-house"
catalogue(4, 5, "piece-diamonds")
catalogue(8, 2, "piece-wall")
catalogue(8, 1, "piece-in-use")
catalogue(9, 4, "piece-not-comfortable")
tap "FurnitureUIForm/ExitBtn"
tap "BuildingToggle"
wait(1)
tap "UnlockBtn"
wait(3)
tap "BuildingModule#1/LockBtn"
wait_for_form("BuildingUpgradeUIForm", 3)
tap "BuildingUpgradeUIForm/UpgradeBtn"
wait(3)
tap "BuildingModule#1/IdleBtn"
wait(0.5)
tap "SetBtn" look "building-nobody-chosen"
tap "SettingExitBtn"
tap "BuildingDetailUIForm/UpgradeBtn" look "building-raise"
