-- Introduces a new kind of guest.
return Window { "PopCusUnlockingUIForm", width = 820, height = 960, modal = 0.5, ribbon = "Img_Frame", title_name = "Text", title = "认识了新朋友！",
  Button { "BlackMask", colour = { "white", 0 }, width = 10, height = 10, left = 0, top = 0 },
  Image { "Rays", picture = "artword/fair_rays", width = 600, height = 600, y = 170, touch = false },
  Image { "Img_Q_Cus", picture = "common/empty", width = 330, height = 400, top = 110, keeps_shape = true },
  Text { "Tex_CusName", style = "title", top = 530, height = 80, left = 60, right = 60 },
  Node { "Introduce", left = 70, right = 70, top = 620, height = 110, Text { "Tex_Feature" } },
  MainButton { "Btn_Define", text = 1006, bottom = 72 },
}
