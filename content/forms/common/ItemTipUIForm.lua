-- What was gained just now, line upon line: they come out from behind the restaurant's sign and rise over the beam. Pages say
-- where else nothing is read or tapped.
return Node { "ItemTipUIForm", left = 300, width = 250, top = 0, height = 108, components = { Component "Engine.Clip" {}, Component "UIFW.PlacedByForm" { place = "ItemsPlace" } },
  Node { "Root", width = 10, height = 10, bottom = -23 },
  Node { "TipModule", width = 250, height = 36, active = false, alpha = 1,
    Columns { "Pill", width = 0, height = 34, controls = "x", fits = "x", padding = { 20, 20, 0, 0 }, align = { "center", "middle" },
      components = { Component "Engine.Image" { picture = Asset "textures/common.ab:pill", catchesTouches = false } },
      Text { "TipText", style = "heading", size = 25, height = 34, wrap = false },
    },
  },
}
