-- Coins and stars that lie on the floor until they are picked up. The icon starts high and falls, and the hand with it. Under a heap lie more.
return Button { "AI_Drop", width = 110, height = 110, colour = { "white", 0 }, shrinks = false, sound = false, -- it jingles
  Image { "Shadow", picture = "icon/drop_shadow", y = -34, touch = false },
  Node { "Pile", width = 10, height = 10, active = false,
    Image { "Left", picture = "icon/gold_icon", width = 60, height = 60, x = -32, y = -20, touch = false },
    Image { "Right", picture = "icon/gold_icon", width = 60, height = 60, x = 32, y = -20, touch = false },
    Image { "Middle", picture = "icon/gold_icon", width = 64, height = 64, y = -12, touch = false },
  },
  Image { "GoldIcon", picture = "icon/gold_icon", width = 76, height = 76, y = 120,
    Node { "GuideRoot", width = 10, height = 10, active = false,
      Image { "Hand", picture = "icon/hand", width = 112, height = 120, x = 16, y = -58, touch = false },
    },
  },
  Text { "GoldNum", text = "+12", style = "on_picture", width = 300, height = 56, y = 70, active = false },
}
