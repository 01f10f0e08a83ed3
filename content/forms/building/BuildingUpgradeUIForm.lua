-- Builds a building, or raises it.
local function Picture(name, x)
  return Node { name, class = "View.InfoBuilding", x = x, width = 320, top = 0, height = 340,
    Image { "Frame", picture = "common/field", left = 0, right = 0, top = 0, height = 280 },
    Image { "Pic", picture = "common/empty", top = 10, height = 260, left = 10, right = 10, keeps_shape = true },
    Text { "TitleText", style = "heading", size = 34, bottom = 0, height = 52 },
  }
end

local form = Window { "BuildingUpgradeUIForm", width = 900, height = 1130, y = -40, title = "街区",
  Node { "LockBlock", top = 84, height = 340, Picture("LockBuilding", 0) },
  Node { "UpgradeBlock", top = 84, height = 340, Picture("CurrentBuilding", -230), Image { "Arrow", picture = "common/go", width = 80, height = 80, y = 30 }, Picture("NextBuilding", 230) },
  Node { "InfoBuilding", class = "View.InfoBuilding", left = 60, right = 60, top = 440, height = 330,
    Text { "DescText", style = "hint", size = 32, top = 0, height = 50 },
    Text { "RewardTitle", text = "每次带来", style = "note", top = 60, height = 44 },
    Columns { "RewardRoot", top = 106, height = 150, spacing = 16, align = { "center", "middle" } },
    Text { "ConditionText", style = "note", top = 272, height = 44 },
    Template(ItemCell { "RewardModule", width = 144, height = 144 }),
  },
  Text { "CostTitle", text = "需要", style = "note", bottom = 336, height = 44 },
  Columns { "CostItemRoot", left = 60, right = 60, bottom = 250, height = 76, spacing = 30, align = { "center", "middle" },
    Template(CostTag { "ItemModule", width = 340 }),
  },
  MainButton { "UpgradeBtn", bottom = 74, width = 420, Text { "Text", style = "button" } },
}
table.insert(form.children, 1, Button { "BlackMask", colour = { "shadow", 0.3 }, fill = true, shrinks = false })
return form
