-- What restaurants, their furniture and the quarter's buildings cost and bring, is paid and given once, whatever happens to the
-- reply: a table of cases for shared/mishaps.lua.
include "shared/mishaps.lua"
include "shared/catalogue.lua"

local function select_shop(number) return ("ExtendShopModule#%d/btn_select"):format(number) end

local function built(card, till)
  return { open = true, buildings = { ["1"] = { id = 101, card = card or 0, till = till or 0 } } }
end
local materials = { ["1103"] = 100 }
local function building()
  for _, button in ipairs { "LockBtn", "IdleBtn", "WorkBtn" } do
    if visible("BuildingModule#1/" .. button) then return tap("BuildingModule#1/" .. button) end
  end
end

local leave_shops, feast = { "CancelBtn", "PopShopExpendUIForm/ExitBtn" }, "PopShopExpendSuccUIForm"
local growth, chains, buildings = table_of "role_grow", table_of "chains", table_of "building"

mishaps {
  { "the restaurant rises", "S2C_RestrUpgrade", { gold = 100000, exp = 10000 }, { "PopShopExpendUIForm", select_shop(1), "UpgradeBtn", "ConfirmBtn" },
    paid(growth[2].cost, { Level = 1, ["room 0"] = 1 }), silent = true, close = leave_shops, after = feast },
  { "a branch rises", "S2C_ShopUpgrade", { gold = 100000, exp = 10000, level = 3, shops = 2 }, { "PopShopExpendUIForm", select_shop(2), "UpgradeBtn", "ConfirmBtn" },
    paid(growth[2].cost, { ["shop 1"] = 1, ["room 1"] = 1 }), silent = true, close = leave_shops, after = feast, news = { "ShopSign", "Btn_Shops", "LikeRise" } },
  { "a branch opens", "S2C_ShopExpend", { gold = 100000, diamond = 100, level = 5 }, { "PopShopExpendUIForm", select_shop(2), "UpgradeBtn", "ConfirmBtn" },
    paid(chains[2].award, { ["room 1"] = 1 }), once = true, silent = true, close = leave_shops, news = { "ShopSign", "Btn_Shops", "LikeRise" } },
  { "the till is emptied", "S2C_GetOfflineRevenue", { parts = { till = { since = 0 } } }, { "PopOfflineRevenueUIForm", "Btn_Confirm" }, { Gold = true }, once = true },

  { "furniture is bought", "S2C_BuyFurniture", { gold = 100000, diamond = 1000, level = 2 }, { choose_piece(for_sale), "BuyBtn" }, { Gold = true, comfort = true },
    silent = true, follow_up = true },
  { "furniture is changed", "S2C_UseFurniture", { gold = 100000, diamond = 1000, level = 2 }, { choose_piece(owned), "NotUseBtn" }, {},
    prepare = function() choose_piece(for_sale)() wait(0.5) tap "BuyBtn" wait(1) end },

  { "the quarter opens", "S2C_UnlockBuilding", { gold = 200000, level = 4 }, { "BuildingToggle", "UnlockBtn" }, { Gold = true, isUnlockBulding = true },
    once = true, close = { "MainToggle" } },
  { "a building is built", "S2C_BuildingLvUp", { gold = 200000, level = 4, parts = { quarter = { open = true, buildings = {} }, bag = materials } },
    { "BuildingToggle", building, "BuildingUpgradeUIForm/UpgradeBtn" }, paid(buildings[1].lvl_up, { ["building 1"] = true }), once = true },
  { "somebody works there", "S2C_SetBuildingCard", { level = 4, partners = 12, parts = { quarter = built() } },
    { "BuildingToggle", building, "SetBtn", "CardModule#1/SelectToggle", "SettingConfirmBtn" }, { ["worker 1"] = true },
    once = true, close = { "SettingExitBtn", "BuildingDetailUIForm/ExitBtn" } },
  { "a building rises", "S2C_BuildingLvUp", { gold = 200000, level = 10, parts = { quarter = built(), bag = materials } },
    { "BuildingToggle", building, "BuildingDetailUIForm/UpgradeBtn", "BuildingUpgradeUIForm/UpgradeBtn" },
    paid(buildings[2].lvl_up, { ["building 1"] = 1 }) },
  { "work goes faster", "S2C_AccelerateBuild", { level = 4, partners = 10, parts = { quarter = built(4110, 2 ^ 31 - 1), bag = { ["7101"] = 9 } } },
    { "BuildingToggle", building, "UseItemBtn", "ItemModule#1/SelectToggele", "UseItemConfirmBtn" }, { ["item 7101"] = -1, ["until 1"] = -600 },
    close = { "UseItemExitBtn", "BuildingDetailUIForm/ExitBtn" } },
  { "everybody goes to work", "S2C_SetBuildingCard", { level = 4, partners = 10, parts = { shops = { { id = 0, chain = 0, staff = { {}, {}, {}, {} } } }, quarter = {
      open = true, buildings = { ["1"] = { id = 101, card = 0, till = 0 }, ["2"] = { id = 201, card = 0, till = 0 } } } } },
    { "BuildingToggle", "OneKeyBtn" }, { ["worker 1"] = true, ["worker 2"] = true }, requests = 2, follow_up = true, close = { "MainToggle" } },
  { "the harvest is brought in", "S2C_CompleteProduction", { level = 4, partners = 10, parts = { quarter = built(4110, 1000) } },
    { "BuildingToggle", "BuildingModule#1/FinishBtn" }, { Gold = true, ["worker 1"] = true }, once = true, close = { "MainToggle" } },
}
