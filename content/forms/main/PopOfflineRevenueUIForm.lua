-- What the restaurants earned while the player was away.
return Window { "PopOfflineRevenueUIForm", width = 860, height = 820, title = 1027, modal = true,
  Button { "Btn_tiops", picture = "common/plate", text = "?", style = "heading", width = 96, height = 96, left = 46, top = 70 },
  Image { "Img_goldIcon", picture = "icon/gold_icon", width = 190, height = 190, y = 150 },
  Text { "Tex_gold", style = "title", size = 76, y = -14, height = 96, left = 60, right = 60 },
  Text { "Tex_OfflineTime", style = "heading", size = 38, y = -92, height = 56, left = 60, right = 60 },
  Node { "MaxText", y = -148, height = 48, Text { "Tex_offlineTimeMax", text = 1016, style = "note" } },
  MainButton { "Btn_Confirm", sound = "ef_gold", bottom = 74, width = 400, Text { "Tex_btnConfirm", text = 3804, style = "button" } },
  Image { "Tips_bg", picture = "common/field", left = 60, right = 60, top = 176, height = 200, active = false,
    Text { "Tex_tips_t", text = 1027, style = "heading", size = 36, left = 40, right = 40, top = 16, height = 48 },
    Text { "Tex_tips", style = "hint", size = 30, left = 40, right = 40, top = 70, bottom = 16 },
  },
}
