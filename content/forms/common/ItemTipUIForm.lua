-- What was gained just now, line upon line, on the way up from the lower edge.
return Node { "ItemTipUIForm", width = 700, height = 300, y = -700,
  Node { "Root", width = 10, height = 10 },
  Node { "TipModule", width = 700, height = 62, active = false, alpha = 1,
    Columns { "Pill", width = 0, height = 56, controls = "x", fits = "x", padding = { 28, 28, 0, 0 }, align = { "center", "middle" },
      components = { Component "Engine.Image" { picture = Asset "textures/common.ab:pill", catchesTouches = false } },
      Text { "TipText", style = "heading", size = 32, height = 56, wrap = false },
    },
  },
}
