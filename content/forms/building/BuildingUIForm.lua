-- The map of the quarter: what is said over each building, and the two buttons.
-- A building can be touched as a whole; what can be done there stands on the plate before it.
local function State(root, button, inside)
  inside.width, inside.height, inside.y, inside.touch = inside.width or 200, inside.height or 62, -101, false
  return Node { root, fill = true, Button { button, colour = { "white", 0 }, fill = true, Image(inside) } }
end

return Node { "BuildingUIForm",
  Node { "InfoRoot",
    Template(Node { "BuildingModule", class = "View.InfoBuilding", width = 270, height = 264,
      State("WorkRoot", "WorkBtn", { "Plate", picture = "common/plate", Text { "RemainText", style = "heading", size = 28 } }),
      State("IdleRoot", "IdleBtn", { "Plate", picture = "common/plate", Text { "Text", text = "派人去", style = "note", colour = "accentShade", size = 28 } }),
      State("FinishRoot", "FinishBtn", { "Plate", picture = "common/button", height = 72, Text { "Text", text = "收获", style = "count" } }),
      State("LockRoot", "LockBtn", { "Lock", picture = "common/lock", width = 48, height = 52 }),
      Text { "TitleText", style = "on_picture", size = 28, y = -54, height = 42 },
    }),
  },
  PlainButton { "OneKeyBtn", text = "一键派工", width = 280, height = 104, x = 10, top = 140 },
  MainButton { "UnlockBtn", width = 520, height = 150, y = 60, Text { "Text", text = "打开街区", style = "button", left = 30, right = 250 }, PriceTag { "UnlockCostInfo", right = 40 } },
}
