-- Everybody who is at the restaurant, and everybody who isn't yet. It lies below the hub's tabs.
local function Known(name, icon, title, value, given)
  given[1] = name
  given[2] = Image { "Icon", picture = icon, left = 0, width = 76, height = 76, keeps_shape = true, touch = false }
  given[3] = Text { name .. "_t", text = title, style = "note", align = "left", left = 90, right = 0, top = 4, height = 36 }
  given[4] = Text { value, style = "heading", align = "left", left = 90, right = 0, bottom = 2, height = 54 }
  given.height = 96
  return Node(given)
end

local function Places()
  local places = { "Places", left = 27, width = 1026, top = 80, height = 483 }
  for i = 0, 2 do places[#places + 1] = Image { "Place", picture = "ui/partner_place", left = 342 * i + 7, top = 0, touch = false } end
  return Node(places)
end

-- `places` lie below the cards of the first row: whoever has few partners sees that there is room.
local function Section(name, text, places)
  return Rows { name .. "_section", left = 0, right = 0, height = 0, fits = "y", controls = "x", align = { "left", "top" },
    Node { "Title", height = 80, places or Node { "NoPlaces" },
      Text { "Tex_title", text = text, style = "heading", size = 42, top = 12, height = 56 },
      Image { "Left", colour = "inkSoft", left = 70, width = 270, top = 38, height = 5, touch = false }, Image { "Right", colour = "inkSoft", right = 70, width = 270, top = 38, height = 5, touch = false },
    },
    Grid { name .. "_cards", height = 0, cell = { 342, 483 }, columns = 3, fits = "y", padding = { 27, 27, 0, 0 } },
  }
end

return Node { "PartnerUIForm",
  TipPlace { "ItemsPlace", left = 540, top = 171 },
  Image { "Wall", picture = "ui/wallpaper", mode = "tile", fill = true },
  Scroll { "CardList", left = 0, right = 0, top = 190, bottom = 356,
    Rows { "Content", long = true, controls = "x", padding = { 0, 0, 26, 30 }, Section("Here", 2902, Places()), Section("NotHere", 2903) },
  },
  Image { "Top", colour = "paper", left = 0, right = 0, top = 0, height = 160, touch = false },
  Image { "TitleBar", picture = "ui/counter_top", left = 0, right = 0, top = 0, height = 216, touch = false,
    BackButton { "Btn_title", text = 2901, width = 260, top = 16 },
    Known("CardCount", "ui/partners", 2939, "Tex_cardCount", { left = 340, width = 250, top = 32 }),
    Known("TotalScore", "common/star", 2940, "Tex_totalScore", { right = 20, width = 380, top = 32 }),
  },
  Image { "Date_bg", picture = "ui/counter_low", left = 0, right = 0, bottom = 150, height = 222, touch = true,
    Image { "Vim", picture = "common/field", left = 30, width = 330, top = 50, height = 84, touch = false,
      Image { "Icon", picture = "icon/vim_icon", left = 6, width = 76, height = 76, touch = false },
      Text { "Tex_vim", style = "heading", left = 84, right = 78 },
      Text { "Tex_vimTime", style = "heading", colour = "inkSoft", active = false, left = 84, right = 78 },
      Button { "Btn_vimPill", picture = "common/plus", right = -8, width = 84, height = 84 },
    },
    Text { "Tex_interact", style = "note", size = 28, left = 34, width = 250, top = 146, height = 40, align = "left" },
    Button { "Btn_help", colour = { "white", 0 }, left = 30, width = 330, top = 136, height = 60, ThumbRoom(),
      Image { "Mark", picture = "common/plate", right = 8, width = 58, height = 58, touch = false, Text { "Text", text = "?", style = "heading", size = 36 } },
    },
    TickBox { "OneKeyToggle", text = 2943, left = 386, width = 290, top = 54 },
    MainButton { "Btn_date", right = 28, width = 360, height = 124, top = 46, Text { "Text", text = 2941, style = "button", size = 48, left = 20, right = 20, y = 5 }, Dot "VimRedDot" },
  },

  Template(PartnerCard { "partner_card", class = "View.PartnerCell",
    Image { "Mask", picture = "ui/strip", colour = { "white", 0.85 }, left = 12, right = 12, top = 12, height = 370, active = false, touch = false, Image { "Lock", picture = "common/lock", width = 76, height = 82, touch = false } },
    PartnerMarks(),
    Dot "RedDot",
    Button { "OpenBtn", colour = { "white", 0 }, fill = true },
  }),
  Node(Soft { "Help_bg", active = false,
    Button { "Btn_helpExit", colour = { "shadow", 0.5 }, shrinks = false },
    Paper { "Sheet", width = 900, height = 560, touch = false, Text { "Tex_help", left = 70, right = 70, top = 70, bottom = 70 } },
  }),
}
