-- Asks before the rush is broken off.
return Window { "FeverExitConfirmUIForm", width = 860, height = 540, modal = 0.4, title = "提前打烊？",
  Text { "Content", text = "高峰时段还没有结束。\n现在打烊，这一轮的金币就不算了。", top = 100, height = 190, left = 70, right = 70 },
  PlainButton { "ConfirmBtn", text = "打烊", x = -190, bottom = 70 },
  MainButton { "CancelBtn", text = "继续迎客", x = 190, bottom = 70 },
}
