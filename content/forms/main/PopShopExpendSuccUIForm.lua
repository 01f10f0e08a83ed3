-- The feast when a restaurant has risen.
local fireworks = { "Flowe_ani_bg", active = false }
local kinds = { "firework_red", "firework_blue", "firework_gold" }
for i, at in ipairs { { -420, 760 }, { -250, 880 }, { -60, 800 }, { 140, 900 }, { 330, 790 }, { 460, 620 }, { -470, 560 }, { -440, -640 }, { -180, -760 }, { 190, -780 }, { 450, -650 } } do
  fireworks[#fireworks + 1] = Image { "fire_" .. i, picture = "ui/" .. kinds[i % 3 + 1], x = at[1], y = at[2], touch = false }
end
fireworks[#fireworks + 1] = Image { "left_fireworks", picture = "ui/lf_lh01", x = -300, y = 640, touch = false }
fireworks[#fireworks + 1] = Image { "right_fireworks", picture = "ui/rg_lh01", x = 300, y = 640, touch = false }

return Window { "PopShopExpendSuccUIForm", width = 860, height = 1000, title = "小馆升级啦！",
  Image { "Glow", picture = "common/field", top = 92, width = 620, height = 372,
    Image { "ShopImg", picture = "icon/shop_2", fill = 20, keeps_shape = true },
  },
  Text { "LevelText", style = "title", size = 46, top = 474, height = 66, left = 60, right = 60 },
  Node { "Data_bg", left = 60, right = 60, top = 546, bottom = 48,
    Scroll { "DetailsContent",
      Rows { "Empty_DetailContents", left = 0, right = 0, top = 0, height = 0, pivot = { 0.5, 1 }, controls = "x", fits = "y", padding = { 16, 16, 10, 10 }, spacing = 6,
        Template(Node { "ExpendSuccInfoModule", height = 74,
          Image { "Star", picture = "common/star", left = 0, width = 48, height = 48 },
          Text { "Tex_change_desc", size = 36, align = "left", left = 68, right = 0 },
        }),
      },
    },
  },
  Node(fireworks),
}
