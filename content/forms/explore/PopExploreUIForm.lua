-- Where to go for a walk: six places, what is found there and what the way costs. Taps beside the sheet close it.
local function Head(name, text, x, width)
  return Text { name, text = text, style = "note", left = x, width = width, top = 250, height = 44 }
end

local place = Template(Button { "ExploreMapModule", class = "View.InfoExploreMap", picture = "common/row", height = 142, shrinks = false,
  Image { "Img_select", picture = "common/row_on", fill = true, active = false, touch = false },
  -- The window on the place is a part of its picture.
  Mask { "Window", picture = "common/bar", shows = false, left = 10, width = 178, top = 10, bottom = 12, touch = false,
    Image { "Img_place", picture = "combat/walk_chestnuts", width = 248, height = 232, y = -18, touch = false },
  },
  Text { "Tex_placeName", style = "heading", size = 36, align = "left", left = 208, width = 210 },
  Columns { "DropOutEmpty", left = 400, width = 310, spacing = 0, align = { "center", "middle" },
    Template(Button { "Img_DropOut", width = 76, height = 110, colour = { "white", 0 }, Image { "Img_icon", picture = "common/empty", width = 68, height = 68, keeps_shape = true, touch = false } }),
  },
  Node { "UnlockCon_bg", right = 14, width = 166, active = false,
    Image { "Img_ConIcon", picture = "icon/gold_icon", left = 6, width = 52, height = 52, keeps_shape = true, touch = false },
    Text { "Tex_conNum", style = "heading", size = 34, rich = true, align = "left", wrap = false, left = 64, right = 0 },
  },
  Image { "Mask", picture = "common/row", colour = { "white", 0.75 }, fill = true, active = false, touch = false },
  Text { "Unlock_condition", style = "heading", size = 30, wrap = false, right = 10, width = 190, active = false },
})

return Window { "PopExploreUIForm", width = 980, height = 1420, ribbon = "TitleName_bg", title_name = "Tex_TitleName", title = 2201,
  Image { "Tries", picture = "common/pill", left = 60, width = 400, top = 90, height = 116, touch = false,
    Text { "Label", text = "今天还能去", style = "note", align = "left", left = 34, width = 170 },
    Text { "Tex_EverydayNum", style = "title", size = 46, align = "left", left = 206, right = 20 },
  },
  PlainButton { "ExploreBuyBtn", left = 480, width = 230, top = 90, height = 116, Text { "Text", text = "再去一次", style = "button_plain", size = 36, left = 14, right = 14, bottom = 10 } },
  Text { "RefreshTimeText", style = "note", left = 720, right = 40, top = 92, height = 60, active = false },
  Text { "Tex_SumCard", style = "note", left = 720, right = 40, top = 150, height = 50 },
  Node { "place_bg", Head("Tex_Plase", 2207, 60, 380), Head("Tex_Drop", 2209, 450, 290), Head("Tex_Consume", 2208, 770, 170) },
  Scroll { "DetailsContent", left = 50, right = 50, top = 300, bottom = 236,
    Rows { "Empty_DetailContents", long = true, spacing = 10, controls = "x", place },
  },
  Node { "Explore_bg", bottom = 70, height = 150, MainButton { "Btn_explore", width = 520, height = 150, Text { "Tex_explore", text = 2210, style = "button_large", left = 30, right = 30 } } },

  Node { "BuyExplorNumPanel", active = false,
    Image { "Shade", colour = { "shadow", 0.5 }, left = -200, right = -200, top = -300, bottom = -300 },
    Paper { "Sheet", width = 820, height = 560, Text { "Content", left = 80, right = 80, top = 130, bottom = 220 },
      PlainButton { "CancelBtn", x = -190, bottom = 76, width = 330, Text { "Text", text = 1007, style = "button_plain" } },
      MainButton { "ConfirmBtn", x = 190, bottom = 76, width = 330, Text { "Text", text = 1006, style = "button" } },
    },
    Ribbon { "Ribbon", label = "TitleName", text = 2211, y = 262 },
    CloseButton { x = 390, y = 250 },
  },
}
