-- The map of the quarter: what is said over each building, and the two buttons.
-- A building can be touched as a whole; what can be done there stands on the plate before it.
local function State(root, button, inside)
  inside.width, inside.height, inside.y, inside.touch = inside.width or 200, inside.height or 62, -102, false
  return Node { root, fill = true, Button { button, colour = { "white", 0 }, fill = true, Image(inside) } }
end

return Node { "BuildingUIForm",
  Node { "InfoRoot",
    Template(Node { "BuildingModule", class = "View.InfoBuilding", width = 270, height = 290,
      State("WorkRoot", "WorkBtn", { "Plate", picture = "common/plate", Text { "RemainText", style = "heading", size = 28 } }),
      State("IdleRoot", "IdleBtn", { "Plate", picture = "common/plate", Text { "Text", text = "派人去", style = "note", colour = "accentShade", size = 28 } }),
      State("FinishRoot", "FinishBtn", { "Plate", picture = "common/button", height = 72, Text { "Text", text = "收获", style = "count" } }),
      Node { "LockRoot", fill = true, Button { "LockBtn", colour = { "white", 0 }, fill = true },
        Text { "NameText", style = "on_picture", size = 28, y = -58, height = 42 },
        Image { "BuildRoot", picture = "common/plate", width = 180, height = 62, y = -102, touch = false, Text { "Text", text = 4708, style = "note", colour = "accentShade", size = 28 } },
        Image { "WaitRoot", picture = "ui/strip", width = 172, height = 50, y = -102, touch = false,
          Image { "Lock", picture = "common/lock", width = 34, height = 37, left = 18 },
          Text { "NeedText", style = "on_picture", size = 24, wrap = false, left = 54, right = 10 },
        },
      },
      Text { "TitleText", style = "on_picture", size = 28, y = -58, height = 42 },
    }),
  },
  PlainButton { "OneKeyBtn", text = "一键派工", width = 280, height = 104, right = 26, top = 140 },
  MainButton { "UnlockBtn", width = 330, height = 180, y = 110, -- on the ring, where nobody spars yet
    Text { "Text", text = "打开街区", style = "button", left = 20, right = 20, top = 20, height = 66 }, PriceTag { "UnlockCostInfo", width = 180, bottom = 32 },
  },
}
