-- Friends, and those who would like to be: two pages of one book.
local function deed(name, picture, x)
  return Button { name, picture = "ui/disc", right = x, width = 100, height = 103,
    Image { "Picture", picture = picture, width = 70, height = 70, y = 2, keeps_shape = true, touch = false },
  }
end

local friend = Node { "FriendModule", class = "View.InfoFriend", left = 0, right = 0, top = 0, height = 204,
  Image { "Row", picture = "common/row", fill = true, touch = false },
  PersonCell { "Person", class = false, restaurant = false, left = 22, right = 372 },
  deed("LikeBtn", "common/heart", 256),
  Button { "LikedBtn", colour = { "white", 0 }, right = 256, width = 100, height = 103, active = false, shrinks = false,
    Image { "Picture", picture = "common/heart", colour = { "white", 0.45 }, width = 70, height = 70, y = 2, keeps_shape = true, touch = false },
    Image { "Tick", picture = "common/tick", x = 26, y = -22, touch = false },
  },
  deed("MarryBtn", "ui/stoves", 140),
  deed("CatBtn", "ui/home", 24),
}

local applicant = Node { "ApplyModule", class = "View.InfoFriendApply", left = 0, right = 0, top = 0, height = 204,
  Image { "Row", picture = "common/row", fill = true, touch = false },
  PersonCell { restaurant = false, left = 22, right = 430 },
  PlainButton { "RejectBtn", text = 4852, right = 224, width = 190, height = 104 },
  MainButton { "AgreeBtn", text = 4853, right = 24, width = 190, height = 104 },
  Node { "State", right = 30, width = 380, height = 104, active = false, Text { "StateText", style = "hint", align = "right", left = 0, right = 10 } },
}

local function list(name, root, row, more)
  return Scroll { name, left = 44, right = 44, top = 12, bottom = more or 44,
    Rows { root, left = 8, right = 8, top = 0, height = 0, pivot = { 0.5, 1 }, controls = "x", fits = "y", spacing = 14, padding = { 0, 0, 12, 12 }, Template(row) },
  }
end

local function nobody(name, text)
  return Node { name, left = 60, right = 60, top = 200, height = 420, active = false,
    Image { "Picture", picture = "ui/friends", width = 240, height = 240, top = 0, keeps_shape = true, touch = false },
    Text { "Text", text = text, style = "hint", left = 0, right = 0, top = 260, height = 130 },
  }
end

local form = Window { "FriendUIForm", width = 980, height = 1560, title = 4850,
  Tabs { "Tabs", left = 60, right = 60, top = 96, each = 380,
    { "FriendToggle", text = 4850 },
    { "ApplyToggle", text = 4851, Dot "ApplyRedDot" },
  },
  Node { "FriendPanel", left = 0, right = 0, top = 192, bottom = 0,
    list("Friends", "FriendRoot", friend, 352),
    nobody("FriendEmpty", 4854),
    Image { "Line", colour = "paperEdge", left = 80, right = 80, bottom = 336, height = 4 },
    Field { "InputFieldFriend", placeholder = 4856, left = 70, right = 372, bottom = 206, limit = 9 },
    PlainButton { "AddFriendBtn", text = 4857, right = 70, width = 286, bottom = 196 },
    MainButton { "OnekeyLikeBtn", text = 4858, bottom = 58, width = 420 },
  },
  Node { "ApplyPanel", left = 0, right = 0, top = 192, bottom = 0, active = false,
    list("Applicants", "ApplyRoot", applicant),
    nobody("ApplyEmpty", 4855),
  },
}
table.insert(form.children, 1, Button { "BlackMask", colour = { "shadow", 0.4 }, fill = true, shrinks = false })
return form
