-- What was gained just now, line upon line, on the way up from the lower edge.
return Node { "ItemTipUIForm", width = 700, height = 300, y = -700,
  Node { "Root", width = 10, height = 10 },
  Node { "TipModule", width = 700, height = 62, active = false, alpha = 1,
    Text { "TipText", style = "on_picture", fill = true, wrap = false },
  },
}
