-- Two cards side by side, and below them in plain words what they are good for.
local function Gift(label, text, cell, top)
  return Node { "Gift", left = 30, right = 30, top = top, height = 150,
    Text { label, text = text, style = "hint", size = 32, align = "left", left = 10, right = 160 },
    ItemCell { cell, right = 6, width = 140, height = 140 },
  }
end
local function Card(name, title, picture)
  return Node { name, class = "View.InfoMonthCard", left = name == "MonthCard" and 24 or nil, right = name == "YearCard" and 24 or nil, width = 508, top = 272, height = 1010,
    Image { "Row", picture = "common/row", fill = true, touch = false },
    Text { "Text", text = 2809, style = "note", left = 30, right = 30, top = 24, height = 40 },
    Text { "CardName", text = title, style = "title", left = 30, right = 30, top = 62, height = 72 },
    Image { "Icon", picture = picture, width = 170, height = 170, top = 140, keeps_shape = true, touch = false },
    Text { "ReturnRateText", style = "link", size = 36, wrap = false, left = 30, right = 30, top = 316, height = 52 },
    Text { "DescriptionText", style = "body", size = 32, left = 34, right = 34, top = 372, height = 100 },
    Gift("AwardReward", 2807, "AwardInfo", 486),
    Gift("DailyAwardReward", 2808, "DailyAwardInfo", 646),
    Text { "EndTimeText", style = "link", size = 32, wrap = false, left = 20, right = 20, top = 806, height = 50 },
    MainButton { "BuyBtn", width = 380, bottom = 26, Text { "PriceText", style = "button", left = 20, right = 20 } },
  }
end

return CounterPage { "MonthCardUIForm",
  Card("MonthCard", 2811, "ui/month"), Card("YearCard", 2812, "ui/year"),
  Paper { "Words", left = 4, right = 4, top = 1284, height = 470, touch = false,
    Text { "Text", text = 2810, style = "hint", size = 32, align = "left", valign = "top", left = 72, right = 72, top = 46, bottom = 166 },
    Text { "Closed", text = 2814, style = "note", align = "left", left = 72, width = 520, bottom = 68, height = 84 },
    PlainButton { "GotoBtn", text = 2813, right = 60, width = 320, height = 104, bottom = 58 },
  },
  Counter { text = 2809, room = 360, Purse { "TitleDiamond", class = "View.InfoItem", right = 36, width = 310, top = 56 } },
}
