-- The furniture catalogue: a row for each place of the restaurant, which stays in view above it.
-- One that is on leads to its first row once more.
local function Page(name, text)
  return { name, text = text, Button { name .. "Btn", colour = { "white", 0 }, fill = true } }
end

local function State(name, text, colour)
  return Button { name, picture = "common/plate", left = 18, right = 18, bottom = 14, height = 62,
    Text { "Text", text = text, style = "note", colour = colour or "ink", size = 26 },
  }
end

return Node(Soft { "FurnitureUIForm",
  Button { "ExitBtn2", colour = { "white", 0 }, left = 0, right = 0, top = 0, height = 620, shrinks = false },
  Paper { "Sheet", left = -20, right = -20, top = 610, bottom = -40,
    Tabs { "Tabs", left = 60, right = 60, top = 38, each = 280, size = 36,
      Page("FurniturePage", "桌椅"), Page("SpecialFurniturePage", "店面"), Page("DecoratePage", "装饰"),
    },
    Scroll { "VerticalScroll", left = 46, right = 46, top = 146, bottom = 50,
      Rows { "Root", left = 0, right = 0, top = 0, height = 0, pivot = { 0.5, 1 }, controls = "x", fits = "y", spacing = 14, padding = { 0, 0, 6, 20 },
        Template(Node { "Module", class = "View.InfoItemFurnitureGroup", height = 420,
          Text { "TitleText", style = "heading", size = 36, align = "left", left = 18, right = 18, top = 0, height = 56 },
          Scroll { "HorizontalScroll", along = "x", left = 0, right = 0, top = 60, height = 356,
            Columns { "Root", left = 0, top = 0, bottom = 0, width = 0, pivot = { 0, 0.5 }, spacing = 14, padding = { 6, 6, 0, 0 },
              Template(Button { "ItemFurnModule", class = "View.InfoItemFurniture", picture = "common/row", width = 236, height = 350,
                Image { "Selected", picture = "common/row_on", fill = true, touch = false },
                ItemCell { "ItemModule", count = false, width = 150, height = 150, top = 16 },
                PriceTag { "CostItem", width = 170, top = 186 },
                Button { "ClickBtn", colour = { "white", 0 }, fill = true },
                State("UnlockObj", "买", "accentShade"),
                State("PurchasedObj", "摆出来"),
                State("InUseObj", "使用中", "inkSoft"),
                Button { "LockObj", picture = "common/plate", left = 18, right = 18, bottom = 14, height = 62,
                  Image { "Lock", picture = "common/lock", width = 40, height = 44, left = 24 },
                  Text { "LockText", style = "note", size = 26, left = 70, right = 16 },
                },
                Image { "LimitRoot", picture = "common/plate", left = 18, right = 18, bottom = 14, height = 62, touch = false,
                  Image { "Heart", picture = "common/heart", width = 40, height = 38, left = 20 },
                  Text { "LimitText", style = "note", size = 26, left = 62, right = 12 },
                },
                Image { "RedDot", picture = "common/dot", right = -2, top = -2 },
              }),
            },
          },
        }),
      },
    },
  },
  CloseButton { right = 20, top = 590 },
})
