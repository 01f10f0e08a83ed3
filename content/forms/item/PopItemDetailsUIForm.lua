-- What an item is good for, and how many there are.
return Window { "PopItemDetailsUIForm", width = 820, height = 900, title_name = "Tex_title", title = 1003,
  SectionTitle { "Info", left = 70, right = 70, top = 90, name = "Tex_PropInfoTitle", text = 1004 },
  Image { "PropIconQuality", picture = "icon/color_1", left = 104, top = 192, width = 184, height = 184,
    Image { "Img_PropIcon", picture = "common/empty", fill = 30, keeps_shape = true },
  },
  Text { "Tex_PropName", style = "title", align = "left", left = 330, right = 70, top = 200, height = 84 },
  Text { "Tex_PropNum", style = "hint", align = "left", left = 330, right = 70, top = 290, height = 60 },
  SectionTitle { "Desc", left = 70, right = 70, top = 420, name = "Tex_PropDescTitle", text = 1005 },
  Text { "Tex_PropDesc", align = "left", valign = "top", left = 104, right = 90, top = 516, height = 160 },
  MainButton { "Btn_determine", bottom = 76, width = 400, Text { "Tex_determine", text = 1006, style = "button" } },
}
