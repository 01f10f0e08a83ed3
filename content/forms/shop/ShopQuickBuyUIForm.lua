-- Buys on the spot what has just run out.
return Window { "ShopQuickBuyUIForm", width = 820, height = 820, title = 3420,
  ItemCell { "InfoItem", count = false, left = 80, top = 104, width = 200, height = 200,
    Text { "Name", style = "title", size = 50, align = "left", wrap = false, left = 240, width = 430, top = 0, height = 66 },
    Text { "ItemDescription", style = "hint", size = 32, align = "left", valign = "top", left = 240, width = 430, top = 78, height = 76 },
    Text { "Owned", text = 1023, style = "note", size = 32, align = "left", left = 240, width = 80, top = 152, height = 48 }, Text { "ItemValue", style = "heading", size = 34, align = "left", wrap = false, left = 320, width = 350, top = 152, height = 48 },
  },
  Text { "BuylimitText", style = "link", wrap = false, left = 80, right = 80, top = 330, height = 48 },
  Amount { "Amount", less = "SubBtn", more = "AddBtn", number = "Input", top = 386 },
  CostTag { "InfoCost", width = 300, x = 50, top = 566 },
  MainButton { "BuyBtn", text = 1008, width = 400, bottom = 70 },
}
