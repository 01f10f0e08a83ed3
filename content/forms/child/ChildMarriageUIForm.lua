-- Grown-up spirits and whom they share a stove with: three pages, and over them those who would fit. Names are what somebody
-- typed, and their tags are letters.

-- Somebody in a list, and what can be done about it. Those of another family stand at the other side: where a child's button was
-- tapped lies none that marries it.
local function Somebody(name, family, ...)
  local side = family and "right" or "left"
  local left, right = 206, 330
  if family then left, right = right, left end
  return Node { name, class = "View.InfoChild", left = 0, right = 0, top = 0, height = 236,
    Image { "Row", picture = "common/row", fill = true, touch = false },
    Image { "Glow", picture = "common/round", colour = { "glow", 0.45 }, [side] = 22, width = 168, height = 168, y = -6, touch = false },
    Image { "GrownImage", picture = "cardori/child_1_2", [side] = 20, width = 172, height = 208, y = 4, keeps_shape = true, touch = false },
    Text { "Name", style = "heading", size = 40, rich = false, align = "left", wrap = false, left = left, right = right, top = 26, height = 56 },
    Text { "QualityName", style = "rarity", size = 30, align = "left", wrap = false, left = left, width = 100, top = 86, height = 46 },
    family and Text { "UserName", style = "link", size = 30, rich = false, align = "left", wrap = false, left = left + 106, right = right, top = 86, height = 46 }
      or Text { "Race", style = "note", size = 30, align = "left", wrap = false, left = left + 106, right = right, top = 86, height = 46 },
    Text { "AttributeName", style = "note", size = 32, align = "left", wrap = false, left = left, right = right, top = 142, height = 50 },
    ...,
  }
end

local unmarried = Somebody("ChildUnMarriedModule", false, Node { "Deeds", right = 24, width = 296, top = 0, bottom = 0,
  MainButton { "MarryBtn", text = 1817, width = 240, height = 112 },
  Node { "GlobalMarryRoot", active = false,
    Text { "GlobalMarryText", style = "note", size = 28, left = 0, right = 0, top = 14, height = 38 },
    Text { "GlobalMarryTimeText", style = "heading", size = 38, wrap = false, left = 0, right = 0, top = 50, height = 50 },
    PlainButton { "CancelBtn", text = "再想想", width = 240, height = 108, bottom = 18 },
  },
})

local single = Somebody("ChildSingleModule", false, Text { "Free", text = "锅背在身上，\n走到哪儿都是家", style = "note", size = 30, right = 24, width = 300, height = 110 })

local suitor = Somebody("ChildToMarryModule", true, MainButton { "MarryBtn", text = 1817, left = 40, width = 240, height = 112 })

-- One of the two at the same stove.
local function Spouse(name, family, at)
  return Node { name, class = "View.InfoChild", width = 320, height = 330, x = at, top = 10,
    Image { "GrownImage", picture = "cardori/child_1_2", width = 180, height = 218, top = 4, keeps_shape = true, touch = false },
    Text { "Name", style = "heading", size = 36, rich = false, wrap = false, left = 8, right = 8, top = 222, height = 50 },
    family and Text { "UserName", style = "link", size = 28, rich = false, wrap = false, left = 8, right = 8, top = 270, height = 42 }
      or Text { "Race", style = "note", size = 28, wrap = false, left = 8, right = 8, top = 270, height = 42 },
  }
end
local couple = Node { "ChildMarriedModule", class = "View.InfoCouple", left = 0, right = 0, top = 0, height = 346,
  Image { "Row", picture = "common/row", fill = true, touch = false },
  Image { "Glow", picture = "common/round", colour = { "glow", 0.45 }, width = 230, height = 230, y = 34, touch = false },
  Image { "Stoves", picture = "ui/stoves", width = 164, height = 164, y = 34, touch = false },
  Text { "MarriageDateText", style = "note", size = 30, wrap = false, width = 230, top = 270, height = 42 },
  Spouse("Child", false, -290), Spouse("Partner", true, 290),
}

local function List(name, root, row, bottom)
  return Scroll { name, left = 44, right = 44, top = 12, bottom = bottom or 44,
    Rows { root, left = 8, right = 8, top = 0, height = 0, pivot = { 0.5, 1 }, controls = "x", fits = "y", spacing = 14, padding = { 0, 0, 12, 12 }, Template(row) },
  }
end
local function Nobody(name, picture, text)
  return Node { name, left = 60, right = 60, top = 230, height = 440, active = false,
    Image { "Picture", picture = picture, width = 240, height = 240, top = 0, keeps_shape = true, touch = false },
    Text { "Text", text = text, style = "hint", left = 0, right = 0, top = 264, height = 140 },
  }
end
local function Page(name, active, ...) return Node { name, left = 0, right = 0, top = 192, bottom = 0, active = active, ... } end

local form = Window { "ChildMarriageUIForm", width = 980, height = 1560, ribbon = "Title", title_name = "TitleName", title = 1817,
  Tabs { "Tabs", left = 40, right = 40, top = 96, each = 292, size = 36,
    { "UnMarriedToggle", text = 1818, page = "UnMarriedPanel", Dot "UnMarriedRedDot" },
    { "MarriedToggle", text = 1819, page = "MarriedPanel" },
    { "SingleToggle", text = 1820, page = "SinglePanel" },
  },
  Page("UnMarriedPanel", true, List("UnMarried", "UnMarriedRoot", unmarried), Nobody("UnMarriedEmpty", "ui/warm_pot", "这会儿没有谁在等。\n灶上的小家伙，再喂几口？")),
  Page("MarriedPanel", false, List("Married", "MarriedRoot", couple), Nobody("MarriedEmpty", "ui/stoves", "两口灶，还各烧各的。")),
  Page("SinglePanel", false, List("Single", "SingleRoot", single), Nobody("SingleEmpty", "ui/spirits", "还没有谁背着锅出门。")),
}
table.insert(form.children, 1, Button { "BlackMask", colour = { "shadow", 0.4 }, fill = true, shrinks = false })
table.insert(form.children, Node { "ToMarryPanel", active = false,
  Button { "Cover", colour = { "shadow", 0.55 }, fill = true, shrinks = false },
  Paper { "Sheet", width = 1020, height = 1600,
    Tabs { "OfferTabs", left = 60, right = 60, top = 96, each = 400,
      { "GlobalToggle", text = 1822 },
      { "FriendToggle", text = 1840 },
    },
    Node { "Offers", left = 0, right = 0, top = 192, bottom = 0,
      List("Suitors", "ToMarryRoot", suitor, 300),
      Nobody("ToMarryEmpty", "ui/letter", "眼下没有合适的。\n贴张红纸，让别家来找。"),
    },
    Text { "ToMarryRuleText", text = 1841, style = "hint", size = 32, left = 60, right = 60, bottom = 218, height = 56 },
    PlainButton { "SetGlobalBtn", text = 1821, width = 520, bottom = 76 },
  },
  Ribbon { "Whom", text = "跟谁合灶", y = 772 },
  Button { "ToMarryExitBtn", picture = "common/close", x = 468, y = 758 },
})
return form
