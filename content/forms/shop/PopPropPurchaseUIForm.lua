-- Sells as many of one thing as the player wants.
return Window { "PopPropPurchaseUIForm", width = 820, height = 780, modal = 0.5, title = 3420,
  Image { "purchase_item", picture = "icon/color_1", left = 90, top = 110, width = 200, height = 200,
    Image { "Img_icon", picture = "common/empty", fill = 32, keeps_shape = true },
  },
  Text { "Tex_name", style = "title", align = "left", wrap = false, left = 330, right = 70, top = 126, height = 76 },
  Text { "Tex_haveNum", style = "hint", align = "left", wrap = false, left = 330, right = 70, top = 216, height = 60 },
  Amount { "Amount", less = "Btn_reduce", more = "Btn_increase", field = "InputField", width = 560, top = 364 },
  Text { "CostText", text = 3423, style = "hint", align = "right", left = 90, width = 240, top = 504, height = 64 },
  Image { "Img_consumIcon", picture = "icon/diamond_icon", left = 356, top = 504, width = 64, height = 64, keeps_shape = true },
  Text { "Tex_consumNum", style = "heading", align = "left", wrap = false, left = 436, right = 80, top = 504, height = 64 },
  MainButton { "Btn_purchase", bottom = 70, width = 400, Text { "Tex_purchase", text = 1008, style = "button", left = 20, right = 20 } },
}
