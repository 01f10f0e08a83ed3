-- What partners wear: the piece of one of them, the others, and what can be done with a piece.

-- The game fills all these by the names of an InfoEquip.
local function portrait(size)
  return Node { "Portrait", width = size, height = size, left = 24, top = 24,
    Image { "Frame", picture = "icon/color_2", fill = true, touch = false },
    Image { "Icon", picture = "common/empty", fill = size // 7, keeps_shape = true, touch = false },
    Text { "EnhanceText", style = "count", size = 34, align = "right", right = 14, left = 10, bottom = 10, height = 42 },
  }
end
local function stars(given)
  given[#given + 1] = Template(Image { "StarObject", picture = "common/star", width = 36, height = 36, touch = false })
  given.spacing, given.height = 2, 36
  return Columns(given)
end
local function score(given)
  given[#given + 1] = Text { "ScoreLabel", text = 2010, style = "note", align = "left", left = 0, width = 90 }
  given[#given + 1] = Text { "ScoreText", style = "link", align = "left", left = 96, right = 0 }
  given.height = 44
  return Node(given)
end

local function in_use(given)
  given[1], given[2] = "InEquipment", Text { "Text", style = "note", size = 26, left = 8, right = 8 }
  given.picture, given.width, given.height, given.touch = "common/pill", 124, 50, false
  return Image(given)
end

-- A piece with all there is to say of it.
local function Piece(name, top, mark)
  local function lines(label, text, value, x)
    return Node { label, left = x, width = 390, top = 250, height = 240,
      Text { "Label", text = text, style = "note", align = "left", left = 0, right = 0, top = 0, height = 40 },
      Text { value, style = "body", size = 34, align = "left", valign = "top", left = 0, right = 0, top = 46, bottom = 0 },
    }
  end
  return Image { name, class = "View.InfoEquip", picture = "common/row", left = 50, right = 50, top = top, height = 510, touch = false,
    portrait(200),
    Text { "NameText", style = "heading", align = "left", left = 252, right = 20, top = 34, height = 60 },
    stars { "StarRoot", left = 252, right = 20, top = 108, align = { "left", "middle" } },
    score { "Score", left = 252, right = 20, top = 162 },
    lines("Attributes", 2008, "AttributeText", 34), lines("Refinings", 2009, "RefiningText", 450), mark,
  }
end

-- A sheet of a form that has several. Beside it and on its cross, a tap closes it.
local function Sheet(given)
  local name, prefix, width, height, title = given[1], given.prefix, given.width, given.height, given.title
  local sheet = { "Sheet", width = width + 40, height = height + 40 }
  for i = 2, #given do sheet[#sheet + 1] = given[i] end
  return Node(Soft { name, active = false,
    Button { prefix .. "Mask", colour = { "shadow", 0.55 }, fill = true, shrinks = false },
    Paper(sheet),
    Ribbon { "Ribbon", text = title, y = height / 2 - 8 },
    CloseButton { prefix .. "ExitBtn", x = width / 2 - 22, y = height / 2 - 22 },
  })
end

local function Empty(name, text)
  return Node { name, left = 100, right = 100, top = 560, height = 330, active = false,
    Image { "Picture", picture = "ui/equip_empty", width = 160, height = 160, top = 0, keeps_shape = true, touch = false },
    Text { "Text", text = text, style = "hint", left = 0, right = 0, top = 180, height = 140 },
  }
end

local row = Image { "ReplaceEquipModule", class = "View.InfoEquip", picture = "common/row", height = 214,
  portrait(166),
  Text { "NameText", style = "heading", size = 38, align = "left", wrap = false, left = 212, width = 250, top = 26, height = 52 },
  stars { "StarRoot", left = 212, width = 200, top = 84, align = { "left", "middle" } },
  score { "Score", left = 212, width = 240, top = 132 },
  Text { "AttributeText", style = "body", size = 28, align = "left", left = 440, width = 200, top = 28, bottom = 16 },
  in_use { left = -6, top = -8 },
  MainButton { "ClickBtn", right = 22, width = 200, height = 108, Text { "Text", style = "button", size = 36, left = 12, right = 12, y = 4 } },
}

local worn = Image { "ReplaceEquip", class = "View.InfoEquip", picture = "common/row_on", left = 44, right = 44, top = 96, height = 214, touch = false,
  portrait(166),
  Text { "NameText", style = "heading", size = 38, align = "left", wrap = false, left = 212, width = 330, top = 26, height = 52 },
  stars { "StarRoot", left = 212, width = 200, top = 84, align = { "left", "middle" } },
  score { "Score", left = 212, width = 240, top = 132 },
  Text { "AttributeText", style = "body", size = 30, align = "left", left = 560, right = 20, top = 28, bottom = 16 },
}

local spare = Image { "RecycleEquipModule", class = "View.InfoEquip", picture = "common/row", width = 200, height = 250,
  Image { "SelectRoot", picture = "common/row_on", fill = -6, active = false, touch = false,
    Image { "Tick", picture = "common/tick", right = 12, bottom = 16, width = 44, height = 44, keeps_shape = true, touch = false },
  },
  Image { "Frame", picture = "icon/color_2", top = 10, width = 170, height = 170, touch = false },
  Image { "Icon", picture = "common/empty", top = 34, width = 122, height = 122, keeps_shape = true, touch = false },
  Text { "EnhanceText", style = "count", size = 32, align = "right", left = 30, right = 28, top = 128, height = 42 },
  stars { "StarRoot", left = 20, right = 20, top = 16, align = { "left", "middle" } },
  Text { "NameText", style = "link", size = 30, wrap = false, left = 8, right = 48, bottom = 12, height = 46 },
}

local function list(name, top, bottom, content)
  return Scroll { name, left = 44, right = 44, top = top, bottom = bottom, content }
end

-- On a partner's page, between the way back and the rank.
local gain = { -18, 874 }

local equip = Node { "EquipUIForm",
  WindowTips(gain),
  Sheet { "DetailPanel", prefix = "Detail", width = 960, height = 970, title = 2007,
    Piece("DetailEquip", 110),
    PlainButton { "PutOffBtn", text = 2018, left = 60, width = 400, bottom = 210 },
    PlainButton { "RecycleBtn", text = 2011, right = 60, width = 400, bottom = 210 },
    PlainButton { "ReplaceBtn", text = 2020, left = 60, width = 400, bottom = 66 },
    MainButton { "RaiseBtn", text = 2019, right = 60, width = 400, bottom = 66, Dot "RaiseRedDot" },
  },
  Sheet { "ReplacePanel", prefix = "Replace", width = 980, height = 1560, title = 2021,
    Image { "NothingWorn", picture = "common/field", left = 44, right = 44, top = 96, height = 214, touch = false,
      Image { "Place", picture = "ui/equip_empty", left = 34, width = 140, height = 140, touch = false },
      Text { "Text", text = 2031, style = "hint", align = "left", left = 212, right = 30 },
    },
    worn,
    Text { "Subtitle", text = 2022, style = "note", align = "left", left = 70, right = 60, top = 322, height = 44 },
    list("ReplaceScroll", 376, 200, Rows { "ReplaceRoot", long = true, controls = "x", spacing = 14, padding = { 8, 8, 12, 12 }, Template(row) }),
    Empty("ReplaceEmpty", 2027),
    PlainButton { "ReplaceRecycleBtn", text = 2011, width = 400, bottom = 62 },
  },
  Sheet { "RecyclePanel", prefix = "Recycle", width = 980, height = 1560, title = 2023,
    TickBox { "AutoSelectToggle", text = 2024, left = 60, top = 90, width = 700 },
    list("RecycleScroll", 200, 200, Grid { "RecycleRoot", long = true, cell = { 200, 250 }, spacing = 20, columns = 4, align = { "center", "top" }, padding = 12, Template(spare) }),
    Empty("RecycleEmpty", 2028),
    MainButton { "RecycleConfirmBtn", text = 1006, width = 400, bottom = 62 },
  },
  Node(Soft { "PutOffPanel", active = false,
    Image { "Cover", fill = true, colour = { "shadow", 0.55 } },
    Paper { "Sheet", width = 840, height = 500,
      Text { "Title", text = 2007, style = "title", left = 60, right = 60, top = 60, height = 80 },
      Text { "Message", text = 2025, style = "body", left = 70, right = 70, top = 160, height = 110 },
      PlainButton { "PutOffCancelBtn", text = 1007, left = 60, bottom = 66, width = 340 },
      MainButton { "PutOffConfirmBtn", text = 1006, right = 60, bottom = 66, width = 340 },
    },
  }),
}

local detail = Window { "EquipDetailUIForm", width = 960, height = 680, modal = 0.55, title = 2007,
  Piece("InfoEquip", 110, in_use { right = 24, top = 160 }),
  PlainButton { "RecycleBtn", text = 2011, width = 400, bottom = -150 },
}

local recycle = Window { "EquipRecycleConfirmUIForm", width = 860, height = 760, modal = 0.55, title = 1617,
  Text { "Message", text = 1618, style = "body", left = 60, right = 60, top = 110, height = 130 },
  Text { "GainText", style = "note", left = 60, right = 60, top = 258, height = 44 },
  Columns { "RecycleGainItemRoot", left = 40, right = 40, top = 320, height = 170, spacing = 24, align = { "center", "middle" }, Template(ItemCell { "RecycleGainItemModule" }) },
  PlainButton { "CancelBtn", text = 1007, left = 66, bottom = 70, width = 340 },
  MainButton { "ConfirmBtn", text = 1006, right = 66, bottom = 70, width = 340 },
}

-- A refining line. What is locked stays as it is.
local line = Image { "EquipRefiningModule", class = "View.InfoEquipRefining", picture = "common/row", height = 118,
  Text { "Description", style = "body", size = 34, align = "left", left = 34, right = 330, top = 10, bottom = 10 },
  PriceTag { "LockCost", right = 140, width = 150 },
  Toggle { "ClickToggle", colour = { "white", 0 }, right = 14, width = 116, height = 110,
    Image { "NotSelectPanel", picture = "common/box", width = 76, height = 76, touch = false },
    Image { "SelectPanel", picture = "common/lock", width = 66, height = 74, active = false, touch = false },
  },
}

local function way(name, text, x)
  return Node { name, x = x, width = 400, top = 356, height = 230,
    CostTag { name .. "Cost", x = 40, top = 0, width = 350 },
    Text { name .. "Max", text = 2030, style = "note", top = 4, height = 52, active = false },
    MainButton { name .. "Btn", text = text, width = 380, top = 84, Dot(name .. "RedDot") },
  }
end

local raise = Window { "EquipRaiseUIForm", width = 980, height = 1420, modal = 0.55, title = 2012, gain = gain,
  Text { "PieceTitle", text = 2014, style = "note", align = "left", left = 70, width = 200, top = 62, height = 44 },
  Image { "InfoEquip", class = "View.InfoEquip", picture = "common/row", left = 50, right = 50, top = 110, height = 220, touch = false,
    portrait(172),
    Text { "NameText", style = "heading", align = "left", wrap = false, left = 224, width = 320, top = 26, height = 56 },
    stars { "StarRoot", left = 224, width = 200, top = 90, align = { "left", "middle" } },
    score { "Score", left = 224, width = 260, top = 142 },
    Text { "AttributeText", style = "body", size = 32, align = "left", left = 560, right = 20, top = 28, bottom = 16 },
  },
  way("Enhance", 2015, -220), way("Star", 2016, 220),
  SectionTitle { "RefiningTitle", text = 2013, left = 50, right = 50, top = 596 },
  Rows { "RefiningRoot", left = 50, right = 50, top = 684, height = 400, controls = "x", spacing = 12, align = { "center", "top" }, Template(line) },
  TickBox { "UseItemToggle", text = 2017, left = 60, bottom = 240, width = 460, Dot { "UseItemRedDot", right = false, left = 56, top = 6 } },
  CostTag { "RefiningCost", width = 350, right = 55, bottom = 250 },
  MainButton { "RefiningBtn", text = 2013, width = 420, bottom = 80, Dot "RefiningRedDot" },
}

return { equip, detail, recycle, raise }
