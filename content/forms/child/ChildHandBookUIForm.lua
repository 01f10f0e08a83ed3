-- All kinds of hearth spirits. Those who haven't come yet are shadows behind a lock, and can be read about all the same.
local kind = Node { "ChildBookModule", class = "View.InfoChild", width = 286, height = 372,
  Button { "ClickBtn", picture = "common/row", fill = true },
  Image { "Glow", picture = "common/round", colour = { "glow", 0.45 }, width = 220, height = 220, top = 46, touch = false },
  Image { "Image", picture = "cardori/child_1_1", width = 210, height = 254, top = 26, keeps_shape = true, touch = false },
  Image { "LockRoot", picture = "common/row", colour = { "white", 0.66 }, fill = true, touch = false,
    Image { "Lock", picture = "common/lock", width = 84, height = 94, y = 34, touch = false },
  },
  Text { "Race", style = "heading", size = 38, wrap = false, left = 16, right = 16, bottom = 24, height = 56 },
}
return Window { "ChildHandBookUIForm", width = 980, height = 1120, modal = true, ribbon = "Title", title_name = "TitleNameText", title = 1816,
  Scroll { "Kinds", left = 46, right = 46, top = 96, bottom = 230,
    Grid { "ChildRoot", long = true, cell = { 286, 372 }, spacing = 20, columns = 3, padding = { 14, 14, 12, 12 },
      Template(kind),
    },
  },
  MainButton { "GoRaiseBtn", width = 420, bottom = 70, Text { "TitleNameText", text = 1815, style = "button" } },
}
