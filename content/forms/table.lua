-- The forms that the game opens by name: bundle, layout and, unless the layout carries it, the form's class.
local forms = {
  { "RootUIForm", "prefabs/common.ab", "RootUIForm" },
  { "LoginUIForm", "prefabs/system.ab", "LoginUIForm", "View.LoginUIForm.cs" },
  { "LoadingUIForm", "prefabs/system.ab", "LoadingUIForm", "View.LoadingUIForm.cs" },
  { "PopReconnectionUIForm", "prefabs/system.ab", "PopReconnectionUIForm", "View.PopReconnectionUIForm.cs" },
  { "PopRemoteLoginUIForm", "prefabs/system.ab", "PopRemoteLoginUIForm", "View.PopRemoteLoginUIForm.cs" },
  { "SetUpUIForm", "prefabs/system.ab", "SetUpUIForm", "View.SetUpUIForm.cs" },
  { "SetPortraitUIForm", "prefabs/system.ab", "SetPortraitUIForm", "View.SetPortraitUIForm.cs" },
  { "MainCity_Info", "prefabs/main.ab", "MainCity_Info", "View.MainCity_Info.cs" },

  { "GuideUIForm", "prefabs/guide.ab", "GuideUIForm", "View.GuideUIForm.cs" },

  { "ItemGainUIForm", "prefabs/item.ab", "ItemGainUIForm", "View.ItemGainUIForm.cs" },
  { "PopBattleRewardUIForm", "prefabs/item.ab", "PopBattleRewardUIForm", "View.PopBattleRewardUIForm.cs" },
  { "PopItemDetailsUIForm", "prefabs/item.ab", "PopItemDetailsUIForm", "View.PopItemDetailsUIForm.cs" },
  { "PopGetPathUIForm", "prefabs/item.ab", "PopGetPathUIForm", "View.PopGetPathUIForm.cs" },
  { "ItemSourceUIForm", "prefabs/item.ab", "ItemSourceUIForm", "View.ItemSourceUIForm.cs" },
  { "PrivilegeConfirmUIForm", "prefabs/item.ab", "PrivilegeConfirmUIForm", "View.PrivilegeConfirmUIForm.cs" },

  { "FurnitureUIForm", "prefabs/main.ab", "FurnitureUIForm", "View.FurnitureUIForm.cs" },
  { "FurniturePopUIForm", "prefabs/main.ab", "FurniturePopUIForm", "View.FurniturePopUIForm.cs" },
  { "FurnitureQuickUIForm", "prefabs/main.ab", "FurnitureQuickUIForm", "View.FurnitureQuickUIForm.cs" },
  { "PopShopExpendUIForm", "prefabs/main.ab", "PopShopExpendUIForm", "View.PopShopExpendUIForm.cs" },
  { "PopCloudsAniUIForm", "prefabs/main.ab", "PopCloudsAniUIForm", "View.PopCloudsAniUIForm.cs" },
  { "PopShopExpendSuccUIForm", "prefabs/main.ab", "PopShopExpendSuccUIForm", "View.PopShopExpendSuccUIForm.cs" },
  { "PopShopSwitchUIForm", "prefabs/main.ab", "PopShopSwitchUIForm", "View.PopShopSwitchUIForm.cs" },
  { "PopOfflineRevenueUIForm", "prefabs/main.ab", "PopOfflineRevenueUIForm", "View.PopOfflineRevenueUIForm.cs" },

  { "BattleUIForm", "prefabs/adventure.ab", "BattleUIForm", "View.BattleUIForm.cs" },
  { "PopSettlementUIForm", "prefabs/adventure.ab", "PopSettlementUIForm", "View.PopSettlementUIForm.cs" },

  { "CustomerUIForm", "prefabs/customer.ab", "CustomerUIForm", "View.CustomerUIForm.cs" },
  { "PopCustomerUIForm", "prefabs/customer.ab", "PopCustomerUIForm", "View.PopCustomerUIForm.cs" },
  { "PopCusUnlockingUIForm", "prefabs/customer.ab", "PopCusUnlockingUIForm", "View.PopCusUnlockingUIForm.cs" },
  { "BusinessEventsUIForm", "prefabs/customer.ab", "BusinessEventsUIForm", "View.BusinessEventsUIForm.cs" },
  { "FeverConfirmUIForm", "prefabs/customer.ab", "FeverConfirmUIForm", "View.FeverConfirmUIForm.cs" },
  { "FeverExitConfirmUIForm", "prefabs/customer.ab", "FeverExitConfirmUIForm", "View.FeverExitConfirmUIForm.cs" },
  { "FeverResultUIForm", "prefabs/customer.ab", "FeverResultUIForm", "View.FeverResultUIForm.cs" },
  { "PopWorktopUIForm", "prefabs/worktop.ab", "PopWorktopUIForm", "View.PopWorktopUIForm.cs" },
  { "PopFoodMakeLisUIForm", "prefabs/worktop.ab", "PopFoodMakeLisUIForm", "View.PopFoodMakeLisUIForm.cs" },
  { "PopFoodDevelopUIForm", "prefabs/food.ab", "PopFoodDevelopUIForm", "View.PopFoodDevelopUIForm.cs" },
  { "FoodPopSouceUIForm", "prefabs/food.ab", "FoodPopSouceUIForm", "View.FoodPopSouceUIForm.cs" },
  { "ManageUIForm", "prefabs/manage.ab", "ManageUIForm", "View.ManageUIForm.cs" },
  { "PopManageUIForm", "prefabs/manage.ab", "PopManageUIForm", "View.PopManageUIForm.cs" },

  { "PopExhibitionUIForm", "prefabs/exhibition.ab", "PopExhibitionUIForm", "View.PopExhibitionUIForm.cs" },
  { "PopHoldConsumUIForm", "prefabs/exhibition.ab", "PopHoldConsumUIForm", "View.PopHoldConsumUIForm.cs" },
  { "PopCutSceneAniUIForm", "prefabs/exhibition.ab", "PopCutSceneAniUIForm", "View.PopCutSceneAniUIForm.cs" },
  { "PopEnterExhibitionUIForm", "prefabs/exhibition.ab", "PopEnterExhibitionUIForm", "View.PopEnterExhibitionUIForm.cs" },
  { "PopEndExhibitionUIForm", "prefabs/exhibition.ab", "PopEndExhibitionUIForm", "View.PopEndExhibitionUIForm.cs" },

  { "BuildingUIForm", "prefabs/building.ab", "BuildingUIForm", "View.BuildingUIForm.cs" },
  { "BuildingDetailUIForm", "prefabs/building.ab", "BuildingDetailUIForm", "View.BuildingDetailUIForm.cs" },
  { "BuildingUpgradeUIForm", "prefabs/building.ab", "BuildingUpgradeUIForm", "View.BuildingUpgradeUIForm.cs" },
  { "BlockUIForm", "prefabs/building.ab", "BlockUIForm", "View.BlockUIForm.cs" },
}
for _, page in ipairs(dofile(content .. "/forms/later.lua")) do
  forms[#forms + 1] = { page[1], "prefabs/system.ab", page[1], "View.PlainUIForm.cs" }
end
return forms
