-- The settings.

local function Section(name, text_name, text, top)
  return Node { name, left = 70, right = 70, top = top, height = 72,
    Text { text_name, text = text, style = "heading", align = "left", left = 34 },
    Image { "Mark", colour = "tomato", left = 8, width = 10, height = 40 },
    Image { "Line", colour = "paperEdge", left = 8, right = 8, bottom = 0, height = 4 },
  }
end

-- A switch: a slider with two places that only its button moves.
local function Switch(name, button, top)
  return Slider { name, right = 90, width = 220, top = top, height = 96, interactable = false, bar = "Fill/On", handle = "Track/Knob",
    Image { "Back", picture = "common/switch", width = 220, height = 88 },
    Node { "Fill", left = 7, right = 7, top = 11, height = 70, Image { "On", picture = "common/switch_on", fill = true } },
    Node { "Track", left = 44, right = 44, top = 4, height = 84, Image { "Knob", picture = "common/knob" } },
    Text { "Tex_open", text = 3609, style = "count", size = 34, left = 20, width = 100, bottom = 14, top = 6 },
    Text { "Tex_shud", text = 3610, style = "count", size = 34, right = 20, width = 100, bottom = 14, top = 6 },
    Button { button, colour = { "white", 0 } },
  }
end

local function Label(name, text, top)
  return Text { name, text = text, align = "left", left = 110, width = 420, top = top, height = 96 }
end

return Window { "SetUpUIForm", width = 940, height = 1400, ribbon = "TitleName_bg", title_name = "Tex_TitleInfo", title = 3601,
  Node { "UserInfo", left = 0, right = 0, top = 90, height = 400,
    Section("user_info_t_bg", "Tex_userInfoT", 3602, 0),
    Button { "SetHeadBtn", colour = { "white", 0 }, left = 100, top = 116, width = 232, height = 232,
      Image { "HeadIcon", picture = "icon/head_1", width = 162, height = 162, y = 6 },
      Image { "Ring", picture = "ui/head_ring", y = 2 },
      Image { "MonthCardFrame", picture = "ui/month_ring" },
      Image { "YearCardFrame", picture = "ui/year_ring" },
      Image { "Pencil", picture = "common/pencil", right = -20, top = 46 },
    },
    Text { "Tex_nickname", style = "title", size = 48, align = "left", left = 370, right = 80, top = 112, height = 72 },
    Text { "Tex_AreaServer", style = "hint", size = 32, align = "left", left = 370, right = 80, top = 186, height = 46 },
    Text { "Tex_ID", style = "hint", size = 32, align = "left", left = 370, right = 80, top = 232, height = 46 },
    PlainButton { "CatBtn", text = "看看我的小馆", left = 366, width = 380, top = 292, height = 108, style = "button_plain" },
  },
  Node { "GameSettings", left = 0, right = 0, top = 520, height = 400,
    Section("settings_t_bg", "Tex_settingsT", 3606, 0),
    Label("Tex_music", 3607, 90), Switch("Slider_musicSwitch", "Btn_musicSwitch", 90),
    Label("Tex_soundEffect", 3608, 190), Switch("Slider_EffectSwitch", "Btn_effectSwitch", 190),
    Label("Tex_tip", "缺菜提醒", 290), Switch("Slider_TipSwitch", "Btn_TipSwitch", 290),
  },
  Node { "ExchangeCode", left = 0, right = 0, top = 950, height = 240,
    Section("exchange_t_bg", "Tex_exchangeTips", 3611, 0),
    Field { "InputFieldCode", placeholder = "写下兑换码", limit = 24, left = 90, right = 350, top = 100 },
    MainButton { "Btn_Send", right = 88, width = 240, top = 94, height = 116, Text { "Tex_send", text = 1020, style = "button" } },
  },
  PlainButton { "Btn_ExitLogin", bottom = 78, width = 420, Text { "Tex_exitLogin", text = 3612, style = "button_plain" } },
}
