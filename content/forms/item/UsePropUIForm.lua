-- Uses something where it is needed.
return Window { "UsePropUIForm", width = 820, height = 800, title = 3425,
  ItemCell { "InfoItem", left = 80, top = 110, width = 200, height = 200,
    Text { "Name", style = "title", size = 50, align = "left", wrap = false, left = 240, width = 430, top = 0, height = 66 },
    Text { "ItemDescription", style = "hint", size = 32, align = "left", valign = "top", left = 240, width = 430, top = 78, height = 120 },
  },
  Text { "UsePropCountText", style = "heading", left = 100, right = 100, top = 366, height = 60 },
  Amount { "Amount", number = false, top = 440 },
  MainButton { "UseBtn", text = 3426, width = 400, bottom = 80 },
}
