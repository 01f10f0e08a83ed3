-- Somebody new has come home with a partner. The ribbon carries the flame's name.
return Window { "ChildGainUIForm", width = 900, height = 1240, modal = 0.4, ribbon = "Title", title_name = "TitleName", title = 1814,
  Image { "Glow", picture = "common/round", colour = { "glow", 0.5 }, width = 620, height = 620, top = 130, touch = false },
  Image { "ChildImage", picture = "cardori/child_1_1", width = 560, height = 680, top = 100, touch = false },
  Text { "ChildQualityText", style = "rarity", size = 56, left = 60, right = 60, top = 790, height = 76 },
  Text { "ChildParentText", style = "note", size = 32, left = 60, right = 60, top = 884, height = 50 },
  Text { "ChildParentNameText", style = "heading", left = 60, right = 60, top = 934, height = 64 },
  PlainButton { "ConfirmBtn", left = 66, width = 370, bottom = 66, Text { "TitleNameText", text = 1006, style = "button_plain" } },
  MainButton { "GoRaiseBtn", right = 66, width = 370, bottom = 66, Text { "TitleNameText", text = 1815, style = "button" } },
}
