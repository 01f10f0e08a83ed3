-- The thanks for purchases: for those of a day, for days with one in a week, and for four weeks.
return {
  { id = 1, name = "今天", title = "今天的谢礼", icon = "basket_icon" },
  { id = 2, name = "这一周", title = "这一周来过几天", icon = "lottery_icon" },
  { id = 3, name = "四周", title = "四周一起算", icon = "keepsake_icon" },
}
