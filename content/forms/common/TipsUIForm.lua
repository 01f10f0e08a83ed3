-- The toast: one line, or a few, for a moment. A tap on it lets it go earlier. It is narrow enough to leave the
-- windows' close buttons free, and high enough for what is tapped again and again in the lists below.
return Node(Soft { "TipsUIForm", class = "View.TipsUIForm",
  Button { "ExitBtn", picture = "common/toast", width = 780, height = 150, y = 680, shrinks = false,
    Text { "TitleText", text = 1036, style = "note", size = 24, left = 80, right = 80, top = 12, height = 32 },
    Text { "Tex_TipsInfo", style = "heading", size = 38, left = 40, right = 40, top = 40, bottom = 22 },
  },
})
