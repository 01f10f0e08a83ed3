-- The choice of a portrait.

local function Heads(name, title)
  return SectionTitle { name .. "Title", text = title, height = 64 },
    Grid { name, left = 0, right = 0, height = 0, cell = { 252, 214 }, spacing = 0, columns = 3, fits = "y", align = { "center", "top" } }
end

local default_title, default = Heads("DefaultRoot", "谁都可以用")
local others_title, others = Heads("Root", "慢慢会有的")

return Node { "SetPortraitUIForm",
  Button { "Block", colour = { "shadow", 0.5 }, shrinks = false },
  ToggleGroup { "Choice", width = 0, height = 0 },
  Window { "Panel", width = 940, height = 1400, title = "换头像",
    Node { "CurrentHead", class = "View.InfoHead", left = 110, top = 84, width = 188, height = 196,
      Image { "Icon", picture = "icon/head_1", width = 162, height = 162, y = 4 },
      Image { "Ring", picture = "ui/head_ring" },
    },
    Text { "Hint", text = "挑一个最像你的吧！", style = "heading", align = "left", left = 340, right = 80, top = 134, height = 90 },
    Image { "Tray", picture = "common/field", left = 62, right = 62, top = 300, bottom = 216 },
    Scroll { "List", left = 76, right = 76, top = 314, bottom = 230,
      Rows { "Content", long = true, controls = "x", padding = { 16, 16, 16, 16 }, spacing = 18,
        default_title, default, others_title, others,
      },
    },
    MainButton { "ConfirmBtn", text = "就用这个", bottom = 70, width = 400 },
    Template(Node { "Module", class = "View.InfoHead", width = 208, height = 214,
      Toggle { "Toggle", colour = { "white", 0 }, width = 208, height = 208, top = 0, mark = "On", group = "Choice",
        Image { "Icon", picture = "icon/head_1", width = 172, height = 172 },
        Image { "On", picture = "common/chosen_ring", touch = false },
      },
      Image { "InUseRoot", picture = "common/plate", width = 150, height = 62, bottom = 0, Text { "Text", text = "使用中", style = "note", size = 26, left = 16, right = 16, bottom = 6 } },
      Node { "LockRoot",
        Button { "LockBtn", colour = { "white", 0 }, width = 208, height = 208, top = 0,
          Image { "Shade", picture = "common/round", colour = { "shadow", 0.55 }, width = 172, height = 172 },
          Image { "Lock", picture = "common/lock" },
        },
      },
    }),
  },
}
