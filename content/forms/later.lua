-- Forms whose features aren't built yet: name and title. Each has a plain page until then; whoever builds one takes
-- its line out here and puts his own into table.lua.
return {
  { "UpgradeUIForm", "小馆升级" },
  { "FoodUIForm", "菜谱" }, { "FoodPopUIForm", "菜品详情" },
  { "FoodMatRequestUIForm", "食材不足" },

  { "BuildingUIForm", "街区" }, { "BuildingDetailUIForm", "建筑" }, { "BuildingUpgradeUIForm", "扩建" },
  { "PopExhibitionUIForm", "美食节" }, { "PopEnterExhibitionUIForm", "参加美食节" },
  { "PopEndExhibitionUIForm", "美食节结果" },
  { "PopHoldConsumUIForm", "继续举办" }, { "PopCutSceneAniUIForm", "片刻之后" },

  { "PartnerUIForm", "伙伴" }, { "PartnerRoleInfoUIForm", "伙伴详情" }, { "PartnerRoleInfoPopUIForm", "伙伴资料" },
  { "CardShowUIForm", "新伙伴" }, { "CardQuickUpgradeUIForm", "快速升级" }, { "TalentTreeUIForm", "天赋" },
  { "PopSkillSummaryUIForm", "技能一览" }, { "PopSkillEditorUIForm", "技能顺序" }, { "PopSkillUpgradeJumpUIForm", "提升技能" },
  { "PopLineupAttributeUIForm", "阵容属性" }, { "EquipUIForm", "装备" }, { "EquipDetailUIForm", "装备详情" },
  { "EquipRaiseUIForm", "强化装备" }, { "EquipRecycleConfirmUIForm", "回收装备" },

  { "ChildRaiseUIForm", "孩子" }, { "ChildHandBookUIForm", "成长册" }, { "ChildGainUIForm", "新成员" },
  { "ChildDetailUIForm", "孩子详情" }, { "ChildAdultUIForm", "长大了" }, { "ChildMarriageUIForm", "喜事" }, { "DateUIForm", "约会" },

  { "PopExploreUIForm", "探索" }, { "PopEnterExploreUIForm", "出发探索" }, { "PopAdventureLevelUIForm", "冒险" },
  { "BattleUIForm", "对决" }, { "PopSettlementUIForm", "结算" }, { "StoryUIForm", "故事" },
  { "ChapterEventUIForm", "途中见闻" }, { "ChapterEventResultUIForm", "见闻结果" }, { "DungeonUIForm", "地窖" },
  { "ArenaUIForm", "厨艺擂台" }, { "ArenaShopUIForm", "擂台商店" }, { "ArenaRankUIForm", "擂台排名" },
  { "ArenaReplayUIForm", "擂台回放" }, { "ArenaUserSkillUIForm", "对手技能" },

  { "ShopUIForm", "商店" }, { "RandomShopUIForm", "行脚商人" }, { "PopExchangeShopUIForm", "兑换" },
  { "ShopQuickBuyUIForm", "快速购买" }, { "PopPropPurchaseUIForm", "购买" }, { "PopRechargeSysUIForm", "充值" },
  { "PayActivityUIForm", "活动" }, { "FundUIForm", "成长基金" }, { "MonthCardUIForm", "月卡" },
  { "PopFirstChargeUIForm", "首充好礼" }, { "PopLotterySysUIForm", "抽签" },
  { "PopGetCardRewardUIForm", "抽到了" }, { "PopBackpackSysUIForm", "背包" }, { "UsePropUIForm", "使用道具" },
  { "PopSignUIForm", "签到" }, { "PopSevenDayLoginUIForm", "七日礼" },
  { "DailyTaskUIForm", "每日任务" }, { "AchievementTaskUIForm", "成就" },

  { "MailUIForm", "信箱" }, { "WorldChatUIForm", "街头闲聊" }, { "FriendUIForm", "好友" }, { "RankUIForm", "排行" },
  { "UserInfoDetailUIForm", "店长名片" }, { "CatUserShopUIForm", "串门" }, { "SurveyUIForm", "意见簿" },
  { "BlockUIForm", "请稍等" },
  { "ScoreChangeUIForm", "评分变化" },
}
