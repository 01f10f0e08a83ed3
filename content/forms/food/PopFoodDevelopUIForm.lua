-- A dish is learnt or becomes better: what it brings above, what it takes below, one button.
local function Fact(name, caption, text, x, ...)
  return Image { name, picture = "common/field", width = 400, height = 96, x = x, touch = false,
    Text { caption, text = text, style = "note", align = "left", left = 24, width = 110 }, ...,
  }
end

-- An item with how many there are and how many it takes. What is still to be found, and what was chosen, cover it whole.
local function Cell(name, size)
  local function Picture(frame, ...)
    return Image { "ItemFrame", picture = frame, width = size, height = size, top = 0, touch = false },
      Image { "ItemIcon", picture = "common/empty", left = 24, right = 24, top = 24, height = size - 48, keeps_shape = true, touch = false }, ...
  end
  return Node { name, class = "View.InfoItemFood", width = size, height = size + 50,
    Image { "BlackRoot", picture = "common/row_on", left = -9, right = -9, top = -9, height = size + 18, touch = false, active = false },
    Node { "BaseInfo", class = "View.InfoItem",
      Picture("icon/color_1", Text { "ItemValueCost", style = "heading", size = 32, left = 0, right = 0, bottom = 0, height = 46 }),
    },
    Node { "LockRoot", active = false,
      Image { "Paper", colour = "paper", left = -10, right = -10, bottom = 0, height = 46, touch = false },
      Image { "Frame", picture = "icon/color_5", width = size, height = size, top = 0, touch = false, Text { "Question", text = "?", style = "button_large", size = 92 } },
    },
    Node { "SelectInfo", class = "View.InfoItem", active = false,
      Image { "Paper", colour = "paper", left = -10, right = -10, bottom = 0, height = 46, touch = false },
      Picture "icon/color_1",
    },
  }
end

local function Star(size) return Image { "Star", picture = "common/star", width = size, height = size, touch = false } end

local recipe = Node { "FoodMatPanel", active = false,
  Button { "Cover", colour = { "shadow", 0.5 }, fill = true, shrinks = false },
  Paper { "Sheet", width = 940, height = 1240, y = 0,
    Text { "TitleName", style = "title", top = 60, height = 80, left = 120, right = 120 },
    Columns { "FoodMatCostRoot", top = 160, height = 210, left = 60, right = 60, align = { "center", "middle" }, spacing = 36, Template(Cell("FoodMatCostModule", 160)) },
    Image { "Tray", picture = "common/field", left = 60, right = 60, top = 390, bottom = 220 },
    Text { "NoMaterials", text = "食材都用完了。\n逛逛街上的小店，再回来试试。", style = "hint", left = 100, right = 100, top = 420, bottom = 250 },
    Scroll { "Materials", left = 74, right = 74, top = 404, bottom = 234,
      Grid { "FoodMatRoot", long = true, cell = { 176, 176 }, spacing = 16, columns = 4, padding = { 22, 0, 20, 20 },
        Template(SourceCell { "FoodMatModule", width = 176, height = 176, Image { "Selected", picture = "common/tick", width = 76, height = 76, right = 0, top = 0, touch = false, active = false } }),
      },
    },
    MainButton { "ConfirmBtn", text = 1006, bottom = 66 },
  },
  CloseButton { x = 440, y = 590 },
}

local replace = Node { "DevelopReplaceConfirmPanel", active = false,
  Button { "Cover", colour = { "shadow", 0.5 }, fill = true, shrinks = false },
  Paper { "Sheet", width = 860, height = 620,
    Image { "Diamond", picture = "icon/diamond_icon", width = 130, height = 130, top = 66, touch = false },
    Text { "Content", left = 80, right = 80, top = 210, height = 170 },
    PlainButton { "CancelBtn", text = 3933, x = -190, bottom = 66 },
    MainButton { "ConfirmBtn", text = 1006, x = 190, bottom = 66 },
  },
  CloseButton { x = 400, y = 280 },
}

-- It lies on the kitchen and covers its ribbon and its cross.
local form = Window { "PopFoodDevelopUIForm", width = 1000, height = 1290, y = 155, title = "菜谱",
  Text { "Tex_Title", active = false, height = 10 }, -- the name stands beside the picture
  Node { "Min", left = 60, right = 60, top = 90, bottom = 60,
    Image { "ImgFrame", picture = "icon/color_2", width = 250, height = 250, left = 10, top = 16, touch = false,
      Image { "Img_foodIcon", picture = "common/empty", fill = 34, keeps_shape = true, touch = false },
      Image { "ImgMask", colour = { "paper", 0.45 }, fill = 36, touch = false },
    },
    Text { "FoodNameText", style = "title", size = 50, align = "left", left = 290, right = 10, top = 20, height = 70 },
    Image { "Level", picture = "common/bar_leaf", left = 288, width = 170, top = 98, height = 52, touch = false, Text { "FoodLevelText", style = "count", left = 10, right = 10 } },
    Text { "Tex_foodDesc", style = "hint", size = 32, align = "left", valign = "top", left = 290, right = 10, top = 156, height = 134 },
    Node { "Basics_bg", left = 0, right = 0, top = 292, height = 72, SectionTitle { "TitleBG", name = "Tex_Basic_Title", text = 3913 } },
    Node { "Facts", left = 0, right = 0, top = 382, height = 96,
      Fact("Sell_bg", "Tex_Sell_Title", 3918, -212,
        Image { "Img_SellIcon", picture = "icon/gold_icon", width = 58, height = 58, left = 88, touch = false }, Text { "Tex_Sell", style = "heading", align = "left", left = 152, right = 20 },
        Text { "NextSellText", style = "heading", size = 30, colour = "leafShade", align = "right", wrap = false, right = 18, width = 140 }),
      Fact("Edible_bg", "Tex_Edible_Title", 3917, 212, Text { "Tex_Edible", style = "heading", size = 36, align = "left", left = 136, right = 20 }),
    },
    Node { "Consume_bg", left = 0, right = 0, top = 502, height = 72, SectionTitle { "TitleBG", name = "Tex_ConTitle", text = 3914 } },
    Columns { "Empty_DetailContents", left = 0, right = 0, top = 600, height = 240, align = { "center", "middle" }, spacing = 36, Template(Cell("ItemModule", 176)) },
    Text { "UnlockText", style = "link", top = 850, height = 60, left = 20, right = 20 },
    PlainButton { "ShowFoodMatBtn", width = 400, top = 850, height = 116, Image { "Plus", picture = "common/plus", width = 76, height = 76, left = 34, touch = false }, Text { "Text", text = 3912, style = "button_plain", left = 116, right = 24 } },
    MainButton { "Btn_Confirm", width = 460, height = 140, bottom = 20, Text { "Tex_BtnInfo", style = "button_large", left = 24, right = 24 } },
    PlainButton { "MaxBtn", width = 460, height = 140, bottom = 20, Text { "Text", text = 3919, style = "button_plain" },
      Columns { "Stars", width = 560, height = 200, y = 340, align = { "center", "middle" }, spacing = 30, Star(130), Star(170), Star(130) },
    },
  },
}

-- Around the sheet and over it.
table.insert(form.children, 1, Button { "BlackMask", colour = { "shadow", 0.5 }, fill = true, shrinks = false })
table.insert(form.children, replace)
table.insert(form.children, recipe)
return form
