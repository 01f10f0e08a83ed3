-- The toast: one line, or a few, for a moment. A tap on it lets it go earlier. It is narrow enough to leave the
-- windows' close buttons free, and high enough for what is tapped again and again in the lists below.
return Node(Soft { "TipsUIForm", class = "View.TipsUIForm",
  Button { "ExitBtn", picture = "common/toast", width = 780, height = 196, y = 650, shrinks = false,
    Text { "TitleText", text = 1036, style = "note", size = 24, left = 80, right = 80, top = 24, height = 36 },
    Text { "Tex_TipsInfo", style = "heading", size = 38, left = 50, right = 50, top = 60, bottom = 34 },
  },
})
