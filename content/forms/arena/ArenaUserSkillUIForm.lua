-- What an opponent will serve, in the order in which it is tried.
local form = Window { "ArenaUserSkillUIForm", width = 900, height = 1120, ribbon = "Title", title_name = "Text", title = 1541,
  Text { "UserNameText", style = "title", rich = false, wrap = false, left = 60, right = 60, top = 76, height = 74 },
  Node { "TopTitle", left = 70, right = 70, top = 168, height = 60,
    Text { "AllSkillRate", text = 1446, style = "note", size = 32, align = "left", left = 0, width = 170 },
    Progress { "AllSkillSlider", left = 180, right = 130, height = 40, bar = "common/bar" },
    Text { "AllSkillRateText", style = "heading", size = 38, wrap = false, align = "right", right = 0, width = 130 },
  },
  Scroll { "Skills", left = 44, right = 44, top = 250, bottom = 212,
    Grid { "SkillRoot", long = true, cell = { 190, 240 }, spacing = 10, columns = 4, padding = { 12, 12, 10, 10 },
      Template(Image { "ArenaUserSkillModule", class = "View.InfoSkill", picture = "common/field", width = 190, height = 240, touch = false,
        Image { "Icon", picture = "common/empty", width = 120, height = 120, top = 20, keeps_shape = true, touch = false },
        Image { "Badge", picture = "common/round", left = -4, top = -4, width = 58, height = 58, touch = false, Text { "Order", style = "heading", size = 30, wrap = false } },
        Text { "Name", style = "heading", size = 28, wrap = false, left = 8, right = 8, top = 146, height = 42 },
        Text { "Rate", style = "link", wrap = false, left = 8, right = 8, top = 186, height = 40 },
      }),
    },
  },
  MainButton { "ConfirmBtn", text = 1006, width = 420, bottom = 64 },
}
table.insert(form.children, 1, Button { "BlackMask", colour = { "shadow", 0.4 }, fill = true, shrinks = false })
return form
