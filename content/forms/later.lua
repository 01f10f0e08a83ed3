-- Forms whose features aren't built yet: name and title. Each has a plain page until then; whoever builds one takes
-- its line out here and puts his own into table.lua.
return {
  { "UpgradeUIForm", "小馆升级" },
  { "FoodUIForm", "菜谱" },
  { "FoodPopUIForm", "菜品详情" },
  { "FoodMatRequestUIForm", "食材不足" },
  { "PopRechargeSysUIForm", "充值" },
  { "PayActivityUIForm", "活动" },
  { "FundUIForm", "成长基金" },
  { "MonthCardUIForm", "月卡" },
  { "PopFirstChargeUIForm", "首充好礼" },
  { "SurveyUIForm", "意见簿" },
  { "ScoreChangeUIForm", "评分变化" },
}
