-- What restaurants, their furniture and the quarter's buildings cost and bring, is paid and given once, whatever happens to the
-- reply: a table of cases for shared/replies.lua.
include "shared/replies.lua"

--- The catalogue's first piece in a state (2 for sale, 4 owned) of a kind.
local for_sale, owned = 2, 3
local function choose(wanted)
  return function()
    open "FurnitureUIForm"
    wait(0.5)
    local row, cell = table.unpack(state(([[ (function()
      for i, group in ipairs(component("FurnitureUIForm", FurnitureUIForm).infoList.rows) do
        for j, piece in ipairs(group.data.dataList) do
          if piece.state == %d and piece.comfortLimit <= player().comfort then return { i, j } end
        end
      end
    end)() ]]):format(wanted)))
    state(("component('FurnitureUIForm', FurnitureUIForm):ScrollTo(%d)"):format(row - 1))
    wait(0.3)
    local piece = ("FurnitureUIForm/Module#%d/ItemFurnModule#%d/ClickBtn"):format(row, cell)
    show(piece)
    tap(piece)
  end
end

local function shops() open "PopShopExpendUIForm" end
local function select_shop(number)
  return function()
    tap(("ExtendShopModule#%d/btn_select"):format(number))
    tap "UpgradeBtn"
    wait(0.3)
  end
end
local leave_shops = { "CancelBtn", "PopShopExpendUIForm/ExitBtn" }

local function quarter() tap "BuildingToggle" end
local function built(card, till)
  return { open = true, buildings = { ["1"] = { id = 101, card = card or 0, till = till or 0 } } }
end
local materials = { ["1103"] = 100 }
local function building()
  quarter()
  wait_for_form("BuildingUIForm", 3)
  wait(0.5)
  for _, button in ipairs { "LockBtn", "IdleBtn", "WorkBtn" } do
    if visible("BuildingModule#1/" .. button) then return tap("BuildingModule#1/" .. button) end
  end
end

local growth, chains, buildings = table_of "role_grow", table_of "chains", table_of "building"

check_replies {
  { name = "the restaurant rises", reply = 2005, told = false, seed = { gold = 100000, exp = 10000 }, form = "PopShopExpendUIForm", open = shops,
    ready = select_shop(1), press = "ConfirmBtn", close = leave_shops, changes = paid(growth[2].cost, { Level = 1, ["room 0"] = 1 }) },
  { name = "a branch rises", reply = 2072, told = false, seed = { gold = 100000, exp = 10000, level = 3, shops = 2 }, form = "PopShopExpendUIForm", open = shops,
    ready = select_shop(2), press = "ConfirmBtn", close = leave_shops, changes = paid(growth[2].cost, { ["shop 1"] = 1, ["room 1"] = 1 }) },
  { name = "a branch opens", reply = 2070, told = false, seed = { gold = 100000, diamond = 100, level = 5 }, form = "PopShopExpendUIForm", open = shops,
    ready = select_shop(2), press = "ConfirmBtn", close = leave_shops, changes = paid(chains[2].award, { ["room 1"] = 1 }), once = true },
  { name = "the till is emptied", reply = 219, seed = { parts = { till = { since = 0 } } }, form = "PopOfflineRevenueUIForm",
    open = function() open "PopOfflineRevenueUIForm" end, press = "Btn_Confirm", changes = { Gold = true }, once = true },

  { name = "furniture is bought", reply = 2008, told = false, seed = { gold = 100000, diamond = 1000, level = 2 }, form = "FurniturePopUIForm",
    open = choose(for_sale), press = "BuyBtn", changes = { Gold = true, comfort = true }, follow_up = true },
  { name = "furniture is changed", reply = 2009, seed = { gold = 100000, diamond = 1000, level = 2 }, form = "FurniturePopUIForm",
    prepare = function() choose(for_sale)() wait(0.5) tap "BuyBtn" wait(1) end,
    open = choose(owned), press = "NotUseBtn", changes = {} },

  { name = "the quarter opens", reply = 2115, seed = { gold = 200000, level = 4 }, form = "BuildingUIForm", open = quarter,
    press = "UnlockBtn", close = { "MainToggle" }, changes = { Gold = true, isUnlockBulding = true }, once = true },
  { name = "a building is built", reply = 2111, seed = { gold = 200000, level = 4, parts = { quarter = { open = true, buildings = {} }, bag = materials } },
    form = "BuildingUpgradeUIForm", open = building, press = "BuildingUpgradeUIForm/UpgradeBtn",
    changes = paid(buildings[1].lvl_up, { ["building 1"] = true }), once = true },
  { name = "somebody works there", reply = 2112, seed = { level = 4, partners = 12, parts = { quarter = built() } }, form = "BuildingDetailUIForm",
    open = building, ready = function() tap "SetBtn" wait(0.4) tap "CardModule#1/SelectToggle" end, press = "SettingConfirmBtn",
    close = { "SettingExitBtn", "BuildingDetailUIForm/ExitBtn" }, changes = { ["worker 1"] = true }, once = true },
  { name = "a building rises", reply = 2111, seed = { gold = 200000, level = 10, parts = { quarter = built(), bag = materials } },
    form = "BuildingUpgradeUIForm", open = function() building() wait(0.4) tap "BuildingDetailUIForm/UpgradeBtn" end,
    press = "BuildingUpgradeUIForm/UpgradeBtn", changes = paid(buildings[2].lvl_up, { ["building 1"] = 1 }) },
  { name = "work goes faster", reply = 2113, seed = { level = 4, partners = 10, parts = { quarter = built(4110, 2 ^ 31 - 1), bag = { ["7101"] = 9 } } },
    form = "BuildingDetailUIForm", open = building, ready = function() tap "UseItemBtn" wait(0.4) tap "ItemModule#1/SelectToggele" end,
    press = "UseItemConfirmBtn", close = { "UseItemExitBtn", "BuildingDetailUIForm/ExitBtn" }, changes = { ["item 7101"] = -1, ["until 1"] = -600 } },
  { name = "everybody goes to work", reply = 2112, seed = { level = 4, partners = 10, parts = { shops = { { id = 0, chain = 0, staff = { {}, {}, {}, {} } } }, quarter = { open = true,
      buildings = { ["1"] = { id = 101, card = 0, till = 0 }, ["2"] = { id = 201, card = 0, till = 0 } } } } }, form = "BuildingUIForm",
    open = quarter, ready = function() wait(0.5) end, press = "OneKeyBtn", close = { "MainToggle" }, changes = { ["worker 1"] = true, ["worker 2"] = true },
    requests = 2, follow_up = true },
  { name = "the harvest is brought in", reply = 2114, seed = { level = 4, partners = 10, parts = { quarter = built(4110, 1000) } }, form = "BuildingUIForm",
    open = quarter, ready = function() wait(0.5) end, press = "BuildingModule#1/FinishBtn", close = { "MainToggle" },
    changes = { Gold = true, ["worker 1"] = true }, once = true },
}
