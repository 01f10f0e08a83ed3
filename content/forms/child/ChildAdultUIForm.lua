-- A spirit has grown up: first what became of it, in a sentence, then the particulars.
local function Line(top, label, text, value)
  return Text { label, text = text, style = "note", size = 34, align = "left", left = 80, width = 330, top = top, height = 62 },
    Text { value, style = "heading", size = 42, align = "right", right = 80, width = 480, top = top, height = 62 }
end
local parent_text, parent = Line(154, "ChildParentText", 1808, "ChildParentNameText")
local job_text, job = Line(224, "ChildJobText", 1809, "ChildJobNameText")
local worth_text, worth = Line(294, "ChildAttributeNameText", "", "ChildAttributeText")

return Node(Soft { "ChildAdultUIForm",
  Image { "Ground", colour = "#c9663a", fill = true },
  Node { "Stage", height = 1920,
    Image { "Party", picture = "background/grown" },
    -- A risen score shows below it.
    Text { "Grown", text = "长大了！", style = "countdown", size = 132, colour = "white", top = 178, height = 180, left = 96, right = 24 },
    Image { "ChildImage", picture = "cardori/child_1_2", width = 560, height = 680, top = 478, touch = false },
    Paper { "Sheet", left = 10, right = 10, top = 1300, height = 600,
      Text { "ChildQualityNameText", style = "rarity", size = 48, top = 80, left = 60, right = 60, height = 62 },
      Node { "ChildAdultDescriptionRoot",
        Text { "ChildAdultDescriptionText", style = "heading", size = 46, spacing = 1.35, left = 84, right = 84, top = 160, height = 270 },
        Text { "Text", text = 1010, style = "note", size = 32, left = 60, right = 60, bottom = 70, height = 60 },
      },
      Node { "ChildAdultDetail", active = false,
        parent_text, parent, job_text, job, worth_text, worth,
        Columns { "Buttons", left = 66, right = 66, height = 140, bottom = 66, spacing = 68, align = { "center", "middle" }, -- there may be one only
          PlainButton { "ConfirmBtn", width = 430, height = 140, Text { "TitleNameText", text = 1006, style = "button_plain" } },
          MainButton { "GoMarryBtn", width = 430, height = 140, Text { "TitleNameText", text = 1810, style = "button" } },
        },
        Button { "DescriptionBtn", colour = { "white", 0 }, right = 40, top = 26, width = 100, height = 100, Text { "Text", text = "…", style = "title", colour = "accentShade" } },
      },
      Ribbon { "NamePlate", label = "ChildNameText", rich = false, top = -40, touch = false },
    },
    Node { "GainPlace", top = 420, width = 0, height = 0 },
  },
  Button { "ContinueBtn", colour = { "white", 0 }, fill = true, shrinks = false },
})
