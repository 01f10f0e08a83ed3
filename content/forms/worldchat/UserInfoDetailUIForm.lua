-- Somebody's card, and what one can do with them.
local function deed(name, picture, text, side, alpha)
  return PlainButton { name, active = false, alpha = alpha, [side] = 64, width = 356, height = 116, bottom = 236,
    Image { "Picture", picture = picture, width = 72, height = 72, left = 30, keeps_shape = true, touch = false },
    Text { "Text", text = text, style = "button_plain", size = 36, align = "left", left = 118, right = 16 },
  }
end

local page = Window { "Page", width = 880, height = 760, title = 4859,
  Image { "Card", picture = "common/field", left = 56, right = 56, top = 112, height = 260, touch = false },
  PersonCell { "Info", left = 88, right = 250, top = 156 },
  Button { "CatBtn", picture = "ui/disc", right = 96, top = 164, width = 132, height = 136,
    Image { "Picture", picture = "ui/home", width = 96, height = 96, y = 4, keeps_shape = true, touch = false },
  },

  deed("LikeBtn", "common/heart", 4860, "left"),
  deed("LikedBtn", "common/heart", 4861, "left", 0.6),
  deed("MarryBtn", "ui/stoves", 4862, "right"),
  PlainButton { "DeleteBtn", text = 4863, left = 64, width = 356, bottom = 80, active = false },
  PlainButton { "AddFriendBtn", text = 4866, left = 64, width = 356, bottom = 80, active = false },
  PlainButton { "AddedFriendBtn", text = 4872, left = 64, width = 356, bottom = 80, active = false },
  MainButton { "CatBtn2", text = 4873, right = 64, width = 356, bottom = 80, active = false },
  MainButton { "TalkBtn", text = 4874, right = 64, width = 356, bottom = 80, active = false },
  Text { "OwnText", text = 4875, style = "hint", left = 80, right = 80, bottom = 110, height = 180, active = false },

  Image { "DeleteConfirmPanel", colour = { "paper", 1 }, left = 40, right = 40, top = 92, bottom = 50, active = false,
    Text { "Question", text = 4876, style = "heading", left = 70, right = 70, top = 100, height = 240 },
    PlainButton { "DeleteCancelBtn", text = 4877, left = 26, width = 356, bottom = 34 },
    MainButton { "DeleteConfirmBtn", text = 4863, right = 26, width = 356, bottom = 34 },
  },
}
table.insert(page.children, 1, Button { "BlackMask", colour = { "shadow", 0.4 }, fill = true, shrinks = false })
return Node { "UserInfoDetailUIForm", page }
