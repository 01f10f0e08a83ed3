-- 星婆's turntable at the corner. The prizes lie on its dishes, round the cat; her star runs from dish to dish.
-- How often something was won: a number that is its own badge.
local function Tally(text)
  local label = text.components[1].fields
  label.outlineColor, label.outlineWidth = Colour "tomatoShade", 13
  return text
end
local function Prize(i, places)
  local turn = (i - 1) * 2 * math.pi / places
  return Node { "Prize" .. i, width = 176, height = 176, x = 396 * math.sin(turn), y = 262 * math.cos(turn),
    Image { "Dish", picture = "background/dish", width = 166, height = 166, touch = false },
    -- "Selected": won in this draw, or just passed; "Selected2": where the star is.
    Image { "Selected", picture = "background/dish_won", width = 166, height = 166, active = false, touch = false },
    Image { "Selected2", picture = "background/dish_burst", width = 330, height = 330, active = false, touch = false,
      Image { "Dish", picture = "background/dish_won", width = 186, height = 186, touch = false },
      Image { "Star", picture = "background/dish_star", top = 2, touch = false },
    },
    Mask { "Round", picture = "common/round", shows = false, width = 132, height = 116, y = 10, touch = false, Image { "ItemIcon", picture = "common/empty", width = 118, height = 118, y = -2, keeps_shape = true, touch = false } },
    Text { "ItemValue", style = "count", size = 34, left = 10, right = 10, bottom = 14, height = 44 },
    Tally(Text { "ItemValue2", style = "count", size = 48, right = -4, width = 70, top = -8, height = 70, active = false }),
    Button { "ItemSourceBtn", colour = { "white", 0 }, fill = true },
  }
end
local ring = { "Root", width = 1000, height = 720, y = -170 }
for i = 1, 10 do ring[#ring + 1] = Prize(i, 10) end

local function Draw(name, given)
  return Node { name, width = 480, height = 250, x = given.x, bottom = 96,
    Text { "Tex_consuTips", text = 2515, style = "on_picture", x = -128, width = 50, top = 4, height = 56 },
    Strip { "Price", icon = "Img_consuIcon", picture = "icon/lottery_icon", value = "Tex_consuNum", scale = 1.25, width = 150, top = 2 },
    given.button, given.dot,
  }
end
local function Explained(box, window, block, text, top, height)
  return Image { box, picture = "common/field", left = 60, right = 60, top = top, height = height, touch = false,
    Scroll { window, left = 30, right = 30, top = 24, height = height - 48, Node { block, left = 0, right = 0, top = 0, height = 0, pivot = { 0.5, 1 },
      components = { Component "Engine.VerticalGroup" { controlsWidth = true, controlsHeight = true }, Component "Engine.SizeFitter" { height = true } },
      Text { text, align = "left", valign = "top", overflow = "show" } } },
  }
end

return Node(Soft { "PopLotterySysUIForm",
  Image { "Sky", colour = "#26324e", fill = true },
  Image { "Cloth", colour = "#4d3a70", left = 0, right = 0, bottom = 0, height = 500 },
  -- In the middle of taller windows, too.
  Node { "Stage", width = 1080, height = 1920,
    Image { "Stall", picture = "background/stall", top = 0 },
    -- The second one shows from the stop of the last prize until the prizes are listed.
    Image { "Host", picture = "background/star_host", top = 110, touch = false },
    Image { "HostCheers", picture = "background/star_host_cheers", top = 110, active = false, touch = false,
      Image { "Spark1", picture = "ui/firework_gold", width = 210, height = 210, x = -392, top = 210, touch = false }, Image { "Spark2", picture = "ui/firework_red", width = 150, height = 150, x = -300, top = 120, touch = false },
      Image { "Spark3", picture = "ui/firework_blue", width = 210, height = 210, x = 392, top = 190, touch = false }, Image { "Spark4", picture = "ui/firework_gold", width = 150, height = 150, x = 300, top = 110, touch = false },
    },
    Image { "Table", picture = "background/stall_table", top = 750, touch = false },
    Image { "Awning", picture = "background/stall_awning", top = 0, touch = false },
    Node(ring),
    DiscButton { "Btn_ProbabilityTips", picture = "ui/order", label = "Tex_probability", text = 2513, left = 104, top = 606 },
    DiscButton { "Btn_MallExchange", picture = "icon/keepsake_icon", label = "Tex_mallExchange", text = 2514, right = 104, top = 606, Image { "ExchangeRedDot", picture = "common/dot", right = 4, top = -4, touch = false } },
    Image { "Promise", picture = "ui/strip", width = 620, top = 1508, height = 62, touch = false, Text { "Tex_bestRewardTips", style = "on_picture", size = 34, left = 30, right = 30 } },
  },

  BackButton(BelowNotch { "ExitBg", label = "Tex_title", text = 2501, left = 20, width = 420, top = 14 }),
  Purse(BelowNotch { "UserLottery_Bg", icon = "Img_lotteryIcon", picture = "icon/lottery_icon", value = "Tex_lotteryNum", more = "Btn_buyLottery", right = 24, width = 270, top = 26 }),
  Draw("LuckDrawBtnBg", { x = -262, button = MainButton { "Btn_luckDraw", width = 480, height = 160, bottom = 10, Text { "Tex_luckDraw", text = 2520, style = "button_large", size = 54, left = 20, right = 20 } } }),
  Draw("TenLuckDrawBtnBg", { x = 262, button = MainButton { "Btn_tenLuckDraw", width = 480, height = 160, bottom = 10, Text { "Tex_tenLuckDraw", text = 2516, style = "button_large", size = 54, left = 20, right = 20 } },
    dot = Image { "TenLuckDrawRedDot", picture = "common/dot", right = 0, bottom = 148, touch = false } }),
  TickBox { "Toggle_skip_ani", text = "直接看结果", style = "on_picture", width = 310, bottom = 6 },

  Button { "ProbabilityTipsMask", colour = { "shadow", 0.6 }, fill = true, shrinks = false, active = false,
    Paper { "Sheet", width = 960, height = 1420,
      Ribbon { "Ribbon", label = "Tex_Title", text = 2513, top = -40 },
      Text { "Tex_RuleTitle", text = 2518, style = "heading", align = "left", left = 76, right = 76, top = 96, height = 64 }, Explained("BoxRule_bg", "DetailsContent_rule", "Empty_rule", "Tex_Rule", 166, 340),
      Text { "Tex_ProbabilityTitle", text = 2519, style = "heading", align = "left", left = 76, right = 76, top = 532, height = 64 }, Explained("Box_bability_bg", "DetailsContent_bability", "Empty_bability", "Tex_Probability", 602, 570),
      MainButton { "Btn_probabilityRetuen", width = 400, bottom = 76, Text { "Tex_probabilityRetuen", text = 1006, style = "button" } },
    },
  },
})
