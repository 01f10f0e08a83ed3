-- The furniture catalogue: a row for each place of the restaurant, which stays in view above it.
-- One that is on leads to its first row once more.
local function Page(name, text)
  return { name, text = text, Button { name .. "Btn", colour = { "white", 0 }, fill = true } }
end

-- What can be done with a piece lies at its foot; only what is for sale has the colour of what should be tapped.
local function foot(given)
  given.left, given.right, given.bottom, given.height = 16, 16, 14, 78
  return given
end
local function note(picture, width, height, name, text)
  local left = text and 62 or 40 -- what the game writes may be longer
  return Image { "Icon", picture = picture, width = width, height = height, left = left, touch = false },
    Text { name, text = text, style = "heading", size = 28, align = "left", wrap = false, left = left + 54, right = 10 }
end

local piece = Button { "ItemFurnModule", class = "View.InfoItemFurniture", picture = "common/row", width = 304, height = 384,
  Image { "Selected", picture = "common/row_on", fill = true, touch = false },
  Node { "ItemModule", class = "View.InfoItem", left = 16, right = 16, top = 16, height = 266,
    Image { "Corner", picture = "ui/corner", top = 0, touch = false },
    Image { "ItemIcon", picture = "common/empty", width = 200, height = 170, top = 22, keeps_shape = true, touch = false },
    Text { "Name", style = "heading", size = 30, left = 4, right = 4, top = 212, height = 52 },
  },
  Button { "ClickBtn", colour = { "white", 0 }, fill = true },
  Button(foot { "UnlockObj", picture = "common/button",
    Node { "CostItem", class = "View.InfoItem", width = 200, height = 60, y = 4,
      Image { "ItemIcon", picture = "icon/gold_icon", left = 14, width = 50, height = 50, keeps_shape = true, touch = false },
      Text { "ItemValue", style = "count", size = 34, align = "left", wrap = false, left = 74, right = 0 },
    },
  }),
  Button(foot { "PurchasedObj", picture = "common/button_plain", text = "摆出来", style = "heading" }),
  Button(foot { "InUseObj", colour = { "white", 0 }, note("common/tick", 46, 46, "Text", "使用中") }),
  Button(foot { "LockObj", picture = "common/plate", note("common/lock", 40, 44, "LockText") }),
  Image(foot { "LimitRoot", picture = "common/plate", touch = false, note("common/cushion", 44, 42, "LimitText") }),
  Image { "RedDot", picture = "common/dot", right = -2, top = -2 },
}

return Node(Soft { "FurnitureUIForm",
  Button { "ExitBtn2", colour = { "white", 0 }, left = 0, right = 0, top = 0, height = 620, shrinks = false },
  Paper { "Sheet", left = -20, right = -20, top = 610, bottom = -40,
    Tabs { "Tabs", left = 60, right = 60, top = 38, each = 280, size = 36,
      Page("FurniturePage", "桌椅"), Page("SpecialFurniturePage", "店面"), Page("DecoratePage", "装饰"),
    },
    Scroll { "VerticalScroll", left = 46, right = 46, top = 146, bottom = 50,
      Rows { "Root", long = true, controls = "x", spacing = 14, padding = { 0, 0, 6, 20 },
        Template(Node { "Module", class = "View.InfoItemFurnitureGroup", height = 454,
          Text { "TitleText", style = "heading", size = 36, align = "left", left = 18, right = 18, top = 0, height = 56 },
          Scroll { "HorizontalScroll", along = "x", left = 0, right = 0, top = 62, height = 390,
            Columns { "Root", left = 0, top = 0, bottom = 0, width = 0, pivot = { 0, 0.5 }, spacing = 14, padding = { 6, 6, 0, 0 },
              Template(piece),
            },
          },
        }),
      },
    },
  },
  CloseButton { right = 20, top = 590 },
})
