-- The feast when a restaurant has risen: clouds part over the new room, and the news leave it in view.
local fireworks = { "Flowe_ani_bg", active = false }
local kinds = { "firework_red", "firework_blue", "firework_gold" }
for i, at in ipairs { { -420, 760 }, { -250, 880 }, { -60, 800 }, { 140, 900 }, { 330, 790 }, { 460, 620 }, { -470, 560 }, { -440, -640 }, { -180, -760 }, { 190, -780 }, { 450, -650 } } do
  fireworks[#fireworks + 1] = Image { "fire_" .. i, picture = "ui/" .. kinds[i % 3 + 1], x = at[1], y = at[2], touch = false }
end
fireworks[#fireworks + 1] = Image { "left_fireworks", picture = "ui/lf_lh01", x = -300, y = 640, touch = false }
fireworks[#fireworks + 1] = Image { "right_fireworks", picture = "ui/rg_lh01", x = 300, y = 640, touch = false }

return Node(Soft { "PopShopExpendSuccUIForm",
  Button { "Curtain", colour = { "white", 0 }, fill = true, shrinks = false, active = false },
  Node(Clouds { "Sky", alpha = 1, active = false, Image { "Rainbow", picture = "ui/rainbow", y = 330, touch = false } }),
  Node(Soft { "Headline", active = false, y = 60, width = 1000, height = 400,
    Image { "Rays", picture = "artword/fair_rays", touch = false },
    Image { "LeftLantern", picture = "artword/fair_lantern", x = -410, y = 20, touch = false }, Image { "RightLantern", picture = "artword/fair_lantern", x = 410, y = 20, touch = false },
    Text { "HeadlineText", style = "blow", size = 140, colour = "glow" },
  }),
  Node(Soft { "Card", active = false, width = 1000, bottom = 214, height = 520,
    Paper { "Sheet", left = -20, right = -20, top = -20, bottom = -20 },
    Image { "Glow", picture = "common/field", left = 44, width = 330, top = 84, height = 270,
      Image { "ShopImg", picture = "icon/shop_2", fill = 16, keeps_shape = true },
    },
    Text { "LevelText", style = "title", size = 50, left = 44, width = 330, top = 368, height = 76 },
    Node { "Data_bg", left = 400, right = 36, top = 74, bottom = 30,
      Scroll { "DetailsContent",
        Rows { "Empty_DetailContents", long = true, controls = "x", padding = { 10, 10, 10, 10 }, spacing = 4,
          Template(Node { "ExpendSuccInfoModule", height = 74,
            Image { "Star", picture = "common/star", left = 0, width = 48, height = 48 },
            Text { "Tex_change_desc", size = 34, align = "left", left = 64, right = 0 },
          }),
        },
      },
    },
    Ribbon { "Risen", label = "TitleText", text = "小馆升级啦！", top = -52 },
    Ribbon { "Opened", label = "TitleText", text = "欢迎光临！", top = -52 },
  }),
  Node(fireworks),
  CloseButton(Soft { x = 478, bottom = 680, active = false }),
})
