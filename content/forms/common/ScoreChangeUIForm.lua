-- What has grown, with its new value. The gain flies in from the right, within the plate.
-- The form in front says where, and leaves room for the toast, which may come at the same time.
local function Value(name, label, picture)
  return Image { name .. "Root", picture = "common/plate", width = 540, height = 88, touch = false, alpha = 1,
    Image { "Icon", picture = picture, left = 20, width = 64, height = 64, y = 3, touch = false },
    Text { "Label", text = label, style = "heading", size = 36, align = "left", wrap = false, left = 90, width = 76 },
    Text { name .. "Text", style = "heading", size = 40, align = "left", wrap = false, left = 170, right = 190 },
    Node { "Add" .. name .. "Pos", right = 152, width = 10, height = 10 },
  }
end

return Node(Soft({ "ScoreChangeUIForm", height = 300, left = 0, right = 0, y = 560, components = { Component "UIFW.PlacedByForm" { place = "GainPlace", timeToRead = 2.5 } },
  Value("Score", "评分", "common/star"),
  Value("Like", "好感", "common/heart"),
  Value("Comfort", "舒适", "common/cushion"),
  Text { "AddText", style = "heading", size = 40, colour = "leafShade", wrap = false, width = 120, height = 80 },
}, { resumes = true }))
