-- Something that was found on a walk.
return Node { "GetPropModule", width = 900, height = 72,
  Image { "Img_PropIcon", picture = "common/empty", left = 16, width = 64, height = 64, keeps_shape = true, touch = false },
  Text { "Tex_PropName", align = "left", left = 100, right = 200 },
  Text { "Tex_PropNum", style = "heading", size = 38, align = "right", right = 30, width = 160 },
  Image { "Line", colour = "paperEdge", left = 16, right = 16, bottom = -4, height = 3, touch = false },
}
