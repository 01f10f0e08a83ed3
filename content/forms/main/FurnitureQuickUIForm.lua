-- A piece of furniture that was tapped in the restaurant.
return Window { "FurnitureQuickUIForm", width = 820, height = 570, title = "家具",
  ItemCell { "InfoItem", count = false, width = 200, height = 200, left = 70, top = 100 },
  Text { "NameText", style = "title", size = 48, align = "left", left = 310, right = 60, top = 96, height = 66 },
  Text { "DescText", style = "hint", size = 30, align = "left", left = 310, right = 60, top = 166, height = 84 },
  Text { "ExpValueText", style = "heading", size = 34, align = "left", left = 310, width = 200, top = 258, height = 50 },
  Text { "ComfortValueText", style = "heading", size = 34, align = "left", left = 530, right = 40, top = 258, height = 50 },
  MainButton { "JumpBtn", text = "换一件", bottom = 70, width = 400 },
}
