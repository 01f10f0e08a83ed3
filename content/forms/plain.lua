-- Forms that only scripts or links name, with their titles. The game has a plain page for each; a script may bring the real one.
return {
  { "UpgradeUIForm", "小馆升级" },
  { "FoodUIForm", "菜谱" },
  { "FoodPopUIForm", "菜品详情" },
  { "FoodMatRequestUIForm", "食材不足" },
  { "ScoreChangeUIForm", "评分变化" },
}
