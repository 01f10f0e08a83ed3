-- What an item is, and where it comes from. Opened by scripts only.
return Window { "ItemSourceUIForm", width = 820, height = 640,
  title = "物品来源", modal = true,
  Image { "Frame", picture = "icon/color_1", left = 90, top = 120, width = 200, height = 200,
    Image { "ItemIcon", picture = "common/empty", fill = 32, keeps_shape = true },
  },
  Text { "ItemName", style = "title", align = "left", left = 330, right = 70, top = 120, height = 76 },
  Text { "ItemDescription", style = "hint", align = "left", valign = "top", left = 330, right = 70, top = 204, height = 130 },
  PlainButton { "ItemSourceBtn", bottom = 80, width = 560, Text { "ItemSourceName", style = "button_plain", left = 30, right = 30 } },
}
