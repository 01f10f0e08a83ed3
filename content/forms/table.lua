-- The forms that the game opens by name, and the bundle of their layouts. Layout and class have the form's name;
-- `class` names another, or none when the layout carries it; `script` a module of content/lua that is the form itself.
local forms = {
  { "RootUIForm", "common", class = false },
  { "LoginUIForm", "system" },
  { "LoadingUIForm", "system" },
  { "PopReconnectionUIForm", "system" },
  { "PopRemoteLoginUIForm", "system" },
  { "SetUpUIForm", "system" },
  { "SetPortraitUIForm", "system" },
  { "MainCity_Info", "main" },

  { "GuideUIForm", "guide" },

  { "ItemGainUIForm", "item" },
  { "PopBattleRewardUIForm", "item" },
  { "PopItemDetailsUIForm", "item" },
  { "PopGetPathUIForm", "item" },
  { "ItemSourceUIForm", "item" },
  { "PrivilegeConfirmUIForm", "item" },
  { "UsePropUIForm", "item" },

  { "FurnitureUIForm", "main" },
  { "FurniturePopUIForm", "main" },
  { "FurnitureQuickUIForm", "main" },
  { "PopShopExpendUIForm", "main" },
  { "PopCloudsAniUIForm", "main" },
  { "PopShopExpendSuccUIForm", "main" },
  { "PopShopSwitchUIForm", "main" },
  { "PopOfflineRevenueUIForm", "main" },

  { "MailUIForm", "mail" },
  { "WorldChatUIForm", "worldchat" },
  { "FriendUIForm", "worldchat" },
  { "UserInfoDetailUIForm", "worldchat" },
  { "CatUserShopUIForm", "worldchat" },
  { "RankUIForm", "rank" },
  { "PopLotterySysUIForm", "lotterysystem" },
  { "PopExchangeShopUIForm", "lotterysystem" },
  { "ShopUIForm", "shop" },
  { "ShopQuickBuyUIForm", "shop" },
  { "PopPropPurchaseUIForm", "shop" },
  { "RandomShopUIForm", "shop" },
  { "DailyTaskUIForm", "task" },
  { "AchievementTaskUIForm", "task" },
  { "PopBackpackSysUIForm", "backpacksystem" },
  { "PopSignUIForm", "sign" },
  { "PopSevenDayLoginUIForm", "sevendaylogin" },
  { "PopRechargeSysUIForm", "recharge" },
  { "PopFirstChargeUIForm", "firstcharge" },
  { "MonthCardUIForm", "payactivity" },
  { "PayActivityUIForm", "payactivity" },
  { "FundUIForm", "fund" },
  { "SurveyUIForm", "worldchat" },

  { "BattleUIForm", "adventure" },
  { "PopSettlementUIForm", "adventure" },
  { "PopAdventureLevelUIForm", "adventure" },
  { "ChapterEventUIForm", "chapter" },
  { "ChapterEventResultUIForm", "chapter" },
  { "StoryUIForm", "story" },
  { "PopExploreUIForm", "explore" },
  { "PopEnterExploreUIForm", "explore" },
  { "DungeonUIForm", "dungeon" },
  { "ArenaUIForm", "arena" },
  { "ArenaShopUIForm", "arena" },
  { "ArenaRankUIForm", "arena" },
  { "ArenaReplayUIForm", "arena" },
  { "ArenaUserSkillUIForm", "arena" },

  { "PartnerUIForm", "partner" },
  { "PartnerRoleInfoUIForm", "partner" },
  { "PartnerRoleInfoPopUIForm", "partner" },
  { "PopGetCardRewardUIForm", "partner" },
  { "CardShowUIForm", "partner" },
  { "DateUIForm", "partner" },
  { "CardQuickUpgradeUIForm", "partner" },
  { "PopSkillSummaryUIForm", "partner" },
  { "PopSkillEditorUIForm", "partner" },
  { "PopSkillUpgradeJumpUIForm", "partner" },
  { "PopLineupAttributeUIForm", "partner" },
  { "TalentTreeUIForm", "talenttree" },
  { "EquipUIForm", "equip" },
  { "EquipDetailUIForm", "equip" },
  { "EquipRecycleConfirmUIForm", "equip" },
  { "EquipRaiseUIForm", "equip" },

  { "ChildRaiseUIForm", "child" },
  { "ChildGainUIForm", "child" },
  { "ChildAdultUIForm", "child" },
  { "ChildMarriageUIForm", "child" },
  { "ChildHandBookUIForm", "child" },
  { "ChildDetailUIForm", "child" },

  { "CustomerUIForm", "customer" },
  { "PopCustomerUIForm", "customer" },
  { "PopCusUnlockingUIForm", "customer" },
  { "BusinessEventsUIForm", "customer" },
  { "FeverConfirmUIForm", "customer" },
  { "FeverExitConfirmUIForm", "customer" },
  { "FeverResultUIForm", "customer" },
  { "PopWorktopUIForm", "worktop" },
  { "PopFoodMakeLisUIForm", "worktop" },
  { "PopFoodDevelopUIForm", "food" },
  { "FoodPopSouceUIForm", "food" },
  { "ManageUIForm", "manage" },
  { "PopManageUIForm", "manage" },

  { "PopExhibitionUIForm", "exhibition" },
  { "PopHoldConsumUIForm", "exhibition" },
  { "PopCutSceneAniUIForm", "exhibition" },
  { "PopEnterExhibitionUIForm", "exhibition" },
  { "PopEndExhibitionUIForm", "exhibition" },

  { "BuildingUIForm", "building" },
  { "BuildingDetailUIForm", "building" },
  { "BuildingUpgradeUIForm", "building" },
  { "BlockUIForm", "building" },
}
for _, page in ipairs(dofile(content .. "/forms/plain.lua")) do
  forms[#forms + 1] = { page[1], "system", class = "PlainUIForm" }
end

local function code_of(form)
  if form.class == false then return nil end
  if not form.script then return "View." .. (form.class or form[1]) .. ".cs" end
  if exists(content .. "/lua/" .. form.script .. ".lua.txt") then return form.script .. ".lua" end
  error(("forms/table.lua: %s has no script lua/%s.lua.txt"):format(form[1], form.script), 0)
end

-- What the game reads: name, bundle, layout and class.
for i, form in ipairs(forms) do forms[i] = { form[1], "prefabs/" .. form[2] .. ".ab", form[1], code_of(form) } end
return forms
