-- What was gained just now, line upon line, between the restaurant's sign and its comfort: nothing there is read or tapped, and
-- windows begin below.
return Node { "ItemTipUIForm", width = 300, height = 300, left = 478, top = 115,
  Node { "Root", width = 10, height = 10 },
  Node { "TipModule", width = 300, height = 38, active = false, alpha = 1,
    Columns { "Pill", width = 0, height = 38, controls = "x", fits = "x", padding = { 16, 16, 0, 0 }, align = { "center", "middle" },
      components = { Component "Engine.Image" { picture = Asset "textures/common.ab:pill", catchesTouches = false } },
      Text { "TipText", style = "heading", size = 25, height = 38, wrap = false },
    },
  },
}
