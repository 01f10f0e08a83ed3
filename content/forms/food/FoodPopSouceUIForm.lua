-- Where an ingredient comes from.
return Window { "FoodPopSouceUIForm", width = 760, height = 620, title = "食材来源",
  Image { "Frame", picture = "icon/color_2", width = 180, height = 180, left = 60, top = 110, Image { "Img_MaterialIcon", picture = "common/empty", fill = 24, keeps_shape = true } },
  Text { "Tex_MaterialName", style = "heading", align = "left", left = 270, right = 50, top = 110, height = 60 },
  Text { "Tex_MaterialInfo", align = "left", valign = "top", left = 270, right = 50, top = 180, height = 180 },
  MainButton { "Btn_GoUIForm", width = 460, bottom = 60, Text { "Tex_btnInfo", style = "button", left = 24, right = 24 } },
}
