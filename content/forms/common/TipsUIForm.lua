-- The toast: one line, or a few, for a moment. A tap on it lets it go earlier.
return Node(Soft { "TipsUIForm",
  Button { "ExitBtn", picture = "common/toast", width = 900, height = 196, y = 470, shrinks = false,
    Text { "TitleText", text = 1036, style = "note", size = 24, left = 80, right = 80, top = 24, height = 36 },
    Text { "Tex_TipsInfo", style = "heading", size = 38, left = 84, right = 84, top = 60, bottom = 34 },
  },
})
