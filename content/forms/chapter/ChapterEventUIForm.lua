-- Something happens on the way, and asks what to do.
return Window { "ChapterEventUIForm", width = 920, height = 1250, title_name = "TitleText",
  Image { "Card", picture = "combat/event_way_ask", width = 800, height = 320, top = 96, touch = false },
  Image { "Frame", picture = "combat/event_frame", width = 824, height = 344, top = 84, touch = false },
  Text { "DescriptionTitle", text = 1452, style = "note", left = 90, right = 90, top = 440, height = 44 },
  Text { "Description", size = 40, left = 90, right = 90, top = 484, height = 130 },
  Rows { "OptionRoot", left = 80, right = 80, bottom = 76, height = 560, spacing = 20, controls = "x", align = { "center", "bottom" },
    Template(MainButton { "OptionModule", height = 124, Text { "Text", style = "button", left = 40, right = 40 } }),
    PlainButton { "CancelBtn", height = 116, Text { "Text", text = 1450, style = "button_plain" } },
  },
}
