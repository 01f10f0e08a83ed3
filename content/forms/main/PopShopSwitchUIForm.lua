-- The choice of the restaurant on screen.
return Window { "PopShopSwitchUIForm", width = 900, height = 1180, title = 1226,
  Text { "Hint", text = 1227, style = "hint", size = 30, left = 70, right = 70, top = 84, height = 50 },
  Scroll { "List", left = 54, right = 54, top = 150, bottom = 66,
    Rows { "Root", long = true, controls = "x", spacing = 16,
      Template(ShopRow {}),
    },
  },
}
