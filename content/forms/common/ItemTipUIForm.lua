-- What was gained just now, line upon line, on the beam beside the player's head: nothing there can be tapped, and no window
-- reaches so high.
return Node { "ItemTipUIForm", width = 700, height = 300, left = 20, top = 2,
  Node { "Root", width = 10, height = 10 },
  Node { "TipModule", width = 700, height = 44, active = false, alpha = 1,
    Columns { "Pill", width = 0, height = 44, controls = "x", fits = "x", padding = { 24, 24, 0, 0 }, align = { "center", "middle" },
      components = { Component "Engine.Image" { picture = Asset "textures/common.ab:pill", catchesTouches = false } },
      Text { "TipText", style = "heading", size = 27, height = 44, wrap = false },
    },
  },
}
