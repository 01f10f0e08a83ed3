-- What has grown, with its new value. The gain flies in from the right.
-- The form in front says where, and leaves room for the toast, which may come at the same time.
local function Value(name, label, picture)
  return Image { name .. "Root", picture = "common/plate", width = 720, height = 104, touch = false, alpha = 1,
    Image { "Icon", picture = picture, left = 34, width = 84, height = 84, y = 3, touch = false },
    Text { "Label", text = label, style = "heading", align = "left", left = 134, width = 130 },
    Text { name .. "Text", style = "title", align = "left", wrap = false, left = 250, right = 210 },
    Node { "Add" .. name .. "Pos", right = 110, width = 10, height = 10 },
  }
end

return Node { "ScoreChangeUIForm", height = 300, left = 0, right = 0, y = 560, components = { Component "UIFW.PlacedByForm" { place = "GainPlace" } },
  Value("Score", "评分", "common/star"),
  Value("Like", "好感", "common/heart"),
  Value("Comfort", "舒适", "common/cushion"),
  Text { "AddText", style = "title", colour = "leafShade", width = 200, height = 80 },
}
