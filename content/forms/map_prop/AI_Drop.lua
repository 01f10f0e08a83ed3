-- Coins and stars that lie on the floor until they are picked up. The icon starts high and falls.
return Button { "AI_Drop", width = 110, height = 110, colour = { "white", 0 }, shrinks = false,
  Image { "Shadow", picture = "icon/drop_shadow", y = -34, touch = false },
  Image { "GoldIcon", picture = "icon/gold_icon", width = 76, height = 76, y = 120 },
  Text { "GoldNum", text = "+12", style = "on_picture", width = 300, height = 56, y = 70, active = false },
  Node { "GuideRoot", width = 10, height = 10, active = false,
    Image { "Hand", picture = "icon/hand", width = 84, height = 90, x = 34, y = -62, touch = false },
  },
}
