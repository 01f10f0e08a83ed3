-- The toast: one line for a moment, where the form in front has room for it. A tap on it lets it go earlier.
return Node(Soft { "TipsUIForm", class = "View.TipsUIForm", left = 0, right = 0, height = 88, y = 662, components = { Component "UIFW.PlacedByForm" { place = "ToastPlace" } },
  Button { "ExitBtn", picture = "common/toast", width = 650, height = 88, shrinks = false,
    Text { "TitleText", text = 1036, style = "note", size = 22, left = 28, width = 50, top = 10, bottom = 18 },
    Text { "Tex_TipsInfo", style = "heading", size = 36, left = 86, right = 26, top = 9, bottom = 16 },
  },
})
