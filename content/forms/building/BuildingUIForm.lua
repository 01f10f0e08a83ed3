-- The map of the quarter: what is said over each building, and the two buttons.
local function Chip(name, text, given)
  table.insert(given, 1, name)
  given.picture, given.width, given.height = "common/plate", 216, 74
  given[#given + 1] = text and Text { "Text", text = text, style = "note", colour = "ink", size = 28, left = 20, right = 20 } or nil
  return Button(given)
end

return Node { "BuildingUIForm",
  Node { "InfoRoot",
    Template(Node { "BuildingModule", class = "View.InfoBuilding", width = 260, height = 120,
      Text { "TitleText", style = "on_picture", size = 28, top = 0, height = 42 },
      Node { "WorkRoot", top = 42, height = 76, Chip("WorkBtn", nil, { Text { "RemainText", style = "heading", size = 30 } }) },
      Node { "IdleRoot", top = 42, height = 76, Chip("IdleBtn", "派人去", {}) },
      Node { "FinishRoot", top = 42, height = 76, Button { "FinishBtn", picture = "common/button", width = 200, height = 80, text = "收获", style = "count" } },
      Node { "LockRoot", top = 42, height = 76, Chip("LockBtn", nil, { Image { "Lock", picture = "common/lock", width = 44, height = 48, touch = false } }) },
    }),
  },
  PlainButton { "OneKeyBtn", text = "一键派工", width = 300, height = 108, right = 24, top = 150 },
  MainButton { "UnlockBtn", width = 520, height = 150, y = 60, Text { "Text", text = "打开街区", style = "button", left = 30, right = 250 }, PriceTag { "UnlockCostInfo", right = 40 } },
}
