-- What comes with the first purchase, and with whom.
local function Reward(i)
  return Button { "charge_reward_" .. i, colour = { "white", 0 }, width = 180, height = 180,
    Image { "Frame", picture = i < 3 and "icon/color_4" or "icon/color_3", fill = true, touch = false },
    Image { "Img_icon", picture = "common/empty", fill = 28, keeps_shape = true, touch = false },
    Text { "Tex_reward_num", style = "count", align = "right", left = 12, right = 20, bottom = 14, height = 42 },
  }
end

return Node(Soft { "PopFirstChargeUIForm",
  Button { "Btn_exit", colour = { "white", 0 }, fill = true, shrinks = false },
  Paper { "Empty_Content_bg", width = 1000, height = 1220, touch = true,
    Image { "Light", picture = "common/field", left = 60, width = 430, top = 120, height = 520, touch = false, Image { "Portrait", picture = "common/empty", fill = 14, keeps_shape = true, touch = false } },
    Text { "Tex_title_2", text = 2306, style = "heading", align = "left", left = 520, right = 60, top = 150, height = 64 },
    Text { "Tex_card_name", style = "title", size = 72, align = "left", left = 520, right = 60, top = 220, height = 96 },
    Text { "Tex_solo", style = "body", size = 33, align = "left", valign = "top", left = 520, right = 40, top = 336, height = 130 },
    Text { "Tex_owned", style = "hint", size = 32, align = "left", valign = "top", left = 520, right = 66, top = 486, height = 150 },
    Columns { "Rewards", left = 40, right = 40, top = 676, height = 190, spacing = 44, align = { "center", "middle" }, Reward(1), Reward(2), Reward(3) },
    Text { "Tex_charge_tips_1", text = 2305, style = "hint", size = 32, left = 90, right = 90, top = 880, height = 90 },
    MainButton { "Btn_recive", colour = { "white", 0 }, width = 460, height = 140, bottom = 90,
      Image { "Img_go_to", picture = "common/button_plain", fill = true, touch = false, Text { "Tex_go_to", text = 2302, style = "button_plain", left = 20, right = 20 } },
      Image { "Img_receive", picture = "common/button", fill = true, active = false, touch = false, Text { "Tex_receive", text = 2304, style = "button", left = 20, right = 20 } },
      Node { "Img_received", fill = true, active = false, Text { "Tex_received", text = 2303, style = "hint", size = 42 } },
    },
  },
  Ribbon { "Title", label = "Tex_title_1", text = 2301, y = 600 },
  CloseButton { x = 468, y = 578 },
})
