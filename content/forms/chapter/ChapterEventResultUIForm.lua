-- How it went on, and what came of it.
return Window { "ChapterEventResultUIForm", width = 920, height = 1080, title_name = "TitleText",
  Image { "Card", picture = "combat/event_way_well", width = 800, height = 320, top = 96, touch = false },
  Image { "Frame", picture = "combat/event_frame", width = 824, height = 344, top = 84, touch = false },
  Text { "TitleDescription", text = 1453, style = "note", left = 90, right = 90, top = 440, height = 44 },
  Text { "Description", size = 40, left = 90, right = 90, top = 488, height = 130 },
  SourceCell { "RewardInfo", top = 640, width = 170, height = 170 },
  MainButton { "ConfirmBtn", width = 420, bottom = 86, Text { "Text", text = 1006, style = "button" } },
}
