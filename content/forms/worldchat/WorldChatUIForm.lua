-- The chat: a page for the street, one for the guild, and one for each friend.

-- Who says it. The head hangs beside the name, and reaches down beside the bubble.
local function person(side)
  return Node { "InfoUser", class = "View.InfoUser", width = 600, height = 42,
    Node { "Head", [side] = -136, width = 124, height = 124, top = -2,
      Image { "Icon", picture = "icon/head_1", width = 94, height = 94, y = 3, touch = false },
      Image { "Ring", picture = "ui/head_ring", width = 113, height = 118, touch = false },
      Image { "MonthCardFrame", picture = "ui/month_ring", width = 134, height = 134, active = false, touch = false },
      Image { "YearCardFrame", picture = "ui/year_ring", width = 134, height = 134, active = false, touch = false },
      Button { "ClickBtn", colour = { "white", 0 }, fill = true },
    },
    Text { "Name", style = "note", rich = false, wrap = false, align = side, left = 12, right = 12 },
  }
end

local function said(name, side, what)
  return Template(Rows { name, class = "View.InfoChat", left = 0, width = 940, top = 0, height = 0, align = { side, "top" }, fits = "y",
    padding = { side == "left" and 142 or 10, side == "right" and 142 or 10, 8, 18 }, person(side), what })
end

-- As wide as its text, up to what the game allows.
local function words(side)
  return Button { "TextClickBtn", picture = side == "left" and "ui/said_by_others" or "ui/said_by_me", shrinks = false, sound = false,
    components = {
      Component "Engine.VerticalGroup" { padding = { left = side == "left" and 46 or 28, right = side == "right" and 46 or 28, top = 18, bottom = 22 } },
      Component "Engine.SizeFitter" { width = true, height = true },
    },
    Text { "Text", align = "left", overflow = "show", width = 100, height = 50, components = { Component "Engine.SizeFitter" { width = true, height = true } } },
  }
end
local function picture() return Image { "EmojiPic", picture = "common/empty", width = 240, height = 240, keeps_shape = true, touch = false } end

local page = Template(Node { "ChatPageModule",
  Toggle { "Page", picture = "common/tab", width = 236, height = 92, mark = "Selected",
    Image { "Selected", picture = "common/tab_on", fill = true, touch = false },
    Text { "NameText", style = "heading", size = 36, rich = false, wrap = false, left = 18, right = 18 },
    Dot "RedDot",
  },
  Node { "Silence", width = 700, height = 420, active = false,
    Image { "Picture", picture = "ui/bun_innocent", width = 200, height = 200, top = 0, keeps_shape = true, touch = false },
    Text { "Text", text = 4888, style = "hint", left = 0, right = 0, top = 220, height = 130 },
  },
  Scroll { "Scroll", fill = 0,
    -- The oldest line still stands below the tip.
    Rows { "Root", left = 0, right = 0, bottom = 0, height = 0, pivot = { 0.5, 0 }, fits = "y", padding = { 0, 0, 76, 12 } },
  },
  said("leftChatModule", "left", words "left"),
  said("leftChatEmojiModule", "left", picture()),
  said("rightChatModule", "right", words "right"),
  said("rightChatEmojiModule", "right", picture()),
  Template(Node { "TimeModule", left = 0, width = 940, top = 0, height = 60, Text { "Time", style = "note", size = 26 } }),
})

local emojis = Image { "EmojiPanel", picture = "common/field", left = 48, right = 48, bottom = 176, height = 540, active = false,
  Tabs { "EmojiTabs", left = 20, right = 20, top = 18, each = 260, { "SmallEmojiToggle", text = 4883 }, { "BigEmojiToggle", text = 4884 } },
  Node { "SmallEmojiSelected", left = 8, right = 8, top = 124, bottom = 20,
    Scroll { "SmallEmojis", fill = 0,
      Grid { "SmallEmojiRoot", long = true, cell = { 140, 112 }, spacing = 8, columns = 6, align = { "center", "top" },
        Template(Node { "SmallEmojiModule", width = 140, height = 112,
          Button { "Click", colour = { "white", 0 }, fill = 0, Image { "Pic", picture = "common/empty", width = 88, height = 88, keeps_shape = true, touch = false } },
        }),
      },
    },
  },
  Node { "BigEmojiSelected", left = 8, right = 8, top = 124, bottom = 64, active = false,
    Scroll { "BigEmojis", fill = 0,
      Grid { "BigEmojiRoot", long = true, cell = { 168, 168 }, spacing = 8, columns = 5, align = { "center", "top" },
        Template(Node { "BigEmojiModule", width = 168, height = 168,
          Image { "Click", colour = { "white", 0 }, fill = 0 },
          Image { "Pic", picture = "common/empty", width = 156, height = 156, keeps_shape = true, touch = false },
        }),
      },
    },
  },
  Text { "BigEmojiTip", text = 4885, style = "note", left = 20, right = 20, bottom = 14, height = 44, active = false },
}

local form = Window { "WorldChatUIForm", width = 1000, height = 1640, title = 4880,
  Scroll { "Pages", along = "x", left = 40, right = 40, top = 86, height = 112,
    Columns { "PageGroup", left = 0, top = 0, width = 0, height = 112, pivot = { 0, 0.5 }, spacing = 12, fits = "x", align = { "left", "middle" }, padding = { 6, 6, 8, 0 },
      components = { Component "Engine.ToggleGroup" {} } },
  },
  Image { "Line", colour = "paperEdge", left = 40, right = 40, top = 204, height = 4 },
  Node { "ChatPageRoot", left = 50, right = 50, top = 212, bottom = 176, page },
  Image { "Tip", picture = "ui/strip", left = 110, right = 110, top = 220, height = 56, active = false, touch = false, Text { "Text", text = 4882, style = "count", size = 26, wrap = false, left = 24, right = 24 } },
  Button { "EmojiBtn", picture = "ui/disc", left = 48, width = 108, height = 112, bottom = 48, Image { "Picture", picture = "ui/bun_smile", width = 76, height = 76, y = 3, touch = false } },
  Field { "ChatInput", placeholder = 4826, left = 168, right = 262, bottom = 52 },
  MainButton { "SendBtn", text = 4881, right = 48, width = 202, height = 112, bottom = 46 },
  emojis,
}
table.insert(form.children, 1, Button { "BlockBtn", colour = { "shadow", 0.4 }, fill = true, shrinks = false })
-- What a held picture looks like, above everything.
table.insert(form.children, Image { "BigEmojiShowImg", picture = "common/empty", width = 400, height = 400, keeps_shape = true, active = false, touch = false })
return form
