-- The front page until the restaurant can be played: the room behind it, and a word to the player.
return Node { "MainCity_Info",
  Image { "Cover", colour = { "white", 0 }, fill = true },
  Paper { "Sign", width = 860, height = 230, bottom = 90,
    Text { "Heading", text = "小馆正在准备开张", style = "title", left = 60, right = 60, top = 50, height = 70 },
    Text { "Message", text = "桌子擦好了，灯也亮了。客人们很快就来。", style = "hint", size = 32, left = 60, right = 60, bottom = 50, height = 50 },
  },
}
