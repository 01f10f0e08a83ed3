-- What is known about a kind of hearth spirit.
return Window { "ChildDetailUIForm", width = 900, height = 1420, modal = 0.4, ribbon = "Title", title_name = "TitleNameText", title = 1811,
  Image { "Glow", picture = "common/round", colour = { "glow", 0.5 }, width = 560, height = 560, top = 110, touch = false },
  Image { "ChildImage", picture = "cardori/child_1_1", width = 494, height = 600, top = 74, touch = false },
  Text { "ChildRaceNameText", style = "title", left = 60, right = 60, top = 680, height = 76 },
  SectionTitle { "About", name = "ChildDescriptionTitle", text = 1812, left = 60, right = 60, top = 768 },
  Text { "ChildDescriptionText", left = 76, right = 76, top = 850, height = 150 },
  Text { "ChildAttribute", style = "note", size = 34, align = "left", left = 76, width = 440, top = 1020, height = 60 },
  Text { "ChildAttributeText", style = "heading", align = "right", right = 76, width = 240, top = 1020, height = 60 },
  Text { "ChildConditionText", style = "link", left = 60, right = 60, top = 1104, height = 60 },
  MainButton { "GoDateBtn", text = "去约会", width = 420, bottom = 70 },
}
