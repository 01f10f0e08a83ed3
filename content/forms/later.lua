-- Forms whose features aren't built yet: name and title. Each has a plain page until then; whoever builds one takes
-- its line out here and puts his own into table.lua.
return {
  { "UpgradeUIForm", "小馆升级" },
  { "FoodUIForm", "菜谱" },
  { "FoodPopUIForm", "菜品详情" },
  { "FoodMatRequestUIForm", "食材不足" },
  { "ScoreChangeUIForm", "评分变化" },
}
