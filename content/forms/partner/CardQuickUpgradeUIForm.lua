-- Somebody at work learns a level, without leaving the list of posts.
local function Ability(name, top)
  return Text { name, style = "body", size = 36, align = "left", wrap = false, left = 440, right = 60, top = top, height = 60 }
end

return Window { "CardQuickUpgradeUIForm", width = 900, height = 1080, title = 1014,
  Image { "Ground", picture = "common/field", left = 60, width = 320, top = 90, height = 380, touch = false },
  Image { "Q_Picture", picture = "common/empty", left = 80, width = 280, top = 100, height = 300, keeps_shape = true, touch = false },
  Text { "LevelText", style = "heading", left = 80, width = 280, top = 400, height = 60 },
  Image { "GoodAt", picture = "common/row_on", left = 410, right = 50, top = 100, height = 72, touch = false, Image { "Star", picture = "common/star", right = 20, width = 44, height = 44, touch = false } },
  Ability("PromoterText", 106), Ability("CookText", 194), Ability("WaiterText", 282), Ability("CashierText", 370),
  Image { "Post", picture = "common/row", left = 60, right = 60, top = 500, height = 120, touch = false,
    Image { "StaffType", picture = "icon/post_tab_2", left = 18, width = 176, height = 66, touch = false, Text { "StaffTypeName", style = "count", size = 30, wrap = false, left = 8, right = 24 } },
    Text { "StaffDescrition", style = "body", size = 34, align = "left", left = 220, right = 20 },
  },
  Columns { "CostRoot", left = 60, right = 60, top = 650, height = 200, spacing = 50, align = { "center", "middle" }, Template(CostCell { "ItemModule", width = 140 }) },
  MainButton { "UpgradeBtn", text = 1014, width = 440, bottom = 72 },
  Image { "UpgradeMaxBtn", picture = "common/button_plain", width = 440, height = 124, bottom = 72, touch = false,
    Image { "Star", picture = "common/star", width = 130, height = 130, top = -224, touch = false },
    Text { "Praise", text = 2948, style = "hint", left = -160, right = -160, top = -84, height = 56 },
    Text { "Text", text = 2908, style = "button_plain", left = 20, right = 20, y = 5 } },
}
