-- What the cooks still have to make.
return Window { "PopFoodMakeLisUIForm", width = 700, height = 900, title = 3910, ribbon = "TitleName_bg", title_name = "Tex_Title",
  Scroll { "DetailsContent", left = 60, right = 60, top = 110, bottom = 170,
    Rows { "Empty_DetailContents", long = true, controls = "x", spacing = 10, padding = { 0, 0, 20, 20 },
      Template(Node { "ListInfoModule", height = 50, Text { "Tex_LisInfo", align = "left", left = 20, right = 20 } }),
    },
  },
  Text { "Nothing", text = "都做完啦。\n客人点了菜，这里就会热闹起来。", style = "hint", left = 60, right = 60, top = 200, height = 300 },
  PlainButton { "Btn_hideTips", text = "?", width = 110, height = 110, right = 60, bottom = 50 },
  Image { "Tips_bg", picture = "common/plate", left = 60, right = 190, bottom = 50, height = 110, active = false, Text { "Tex_tips", text = 3915, style = "note", left = 40, right = 40 } },
}
