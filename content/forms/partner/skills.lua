-- The partners in duels: what all of them are worth together, how their skills suit each other, and in which order they come.

-- A bar that the game fills from the left.
local function Bar(name, fill, given)
  given[#given + 1] = Image { name, picture = "common/trough", fill = true, touch = false }
  given[#given + 1] = Image { fill, picture = "common/bar_leaf", left = 0, width = 0, height = 30, touch = false }
  given.height = 44
  return Node(given)
end

-- Says more for a moment.
local function Tips(name, text, top)
  return Node(Soft { name, active = false, left = 50, right = 50, height = 200, top = top,
    Image { "Said", picture = "common/toast", fill = true, touch = false }, Text { text, left = 60, right = 60, top = 20, bottom = 20 },
  })
end
local function Question(given)
  given.picture, given.text, given.style, given.width, given.height = "common/plate", "?", "heading", 96, 96
  return Button(given)
end

local function Affect(number, top)
  return Node { "Affect" .. number, left = 196, right = 40, top = top, height = 46,
    Text { "AffectName" .. number, style = "body", size = 32, align = "left", wrap = false, left = 0, width = 430 }, Text { "AffectValue" .. number, style = "heading", size = 34, align = "right", wrap = false, right = 0, width = 200 },
  }
end
local sect = Image { "SkillSectModule", class = "View.InfoSkillSect", picture = "common/row", width = 928, height = 290, touch = false,
  Image { "CampIcon", picture = "icon/camp_warrior", left = 34, top = 44, width = 124, height = 124, touch = false },
  Text { "CampName", style = "heading", size = 38, left = 20, width = 152, top = 176, height = 56 },
  Bar("StatusBar", "RateBar", { "Rate", left = 196, right = 180, top = 74,
    Node { "ConditionBar", left = 0, width = 100, height = 60,
      Image { "Mark", colour = "tomato", right = -3, width = 6, height = 60, touch = false }, Text { "ConditionText", style = "note", colour = "tomatoShade", wrap = false, right = -60, width = 120, top = -42, height = 40 },
    },
  }),
  Text { "RateText", style = "heading", size = 40, align = "right", wrap = false, right = 40, width = 130, top = 68, height = 56 },
  Affect(1, 158), Affect(2, 212),
}

local summary = Window { "PopSkillSummaryUIForm", width = 980, height = 1540, title = 1434,
  Question { "Btn_tips", left = 50, top = 66 },
  Text { "CoverageName", style = "link", size = 34, align = "left", wrap = false, left = 170, width = 230, top = 84, height = 60 },
  Bar("CoverageBar", "CoverageFill", { "Coverage", left = 400, right = 200, top = 92 }),
  Text { "CoverageText", style = "heading", size = 40, align = "right", wrap = false, right = 60, width = 130, top = 86, height = 56 },
  Rows { "SectRoot", left = 46, right = 46, top = 186, height = 920, controls = "x", spacing = 16, Template(sect) },
  Image { "Active", picture = "common/field", left = 46, right = 46, top = 1130, height = 150, touch = false,
    Text { "ActiveCaption", style = "link", size = 34, align = "left", left = 40, width = 220 },
    Image { "CampGround", picture = "common/round", colour = "paperShade", left = 270, width = 124, height = 124, touch = false, Image { "ActiveIcon", picture = "icon/camp_warrior", fill = 10, touch = false } },
    Text { "ActiveName", style = "title", align = "left", left = 420, right = 30 },
    Text { "NotActive", text = 1445, style = "hint", align = "left", left = 270, right = 30 },
  },
  MainButton { "EditorBtn", text = 1448, width = 460, bottom = 72 },
  Tips("SectTips", "SectTipsText", 160),
}

-- Whoever drags the grip takes the whole row along; elsewhere the list scrolls.
local function stroke(y) return Image { "Stroke", colour = "accentShade", width = 56, height = 7, y = y, touch = false } end
local skill = Image { "SkillModule", colour = { "white", 0 }, width = 880, height = 120, class = "View.InfoSkillPlace",
  Button { "Row", picture = "common/row", width = 868, height = 108,
    Text { "PlaceText", style = "heading", colour = "inkSoft", left = 22, width = 76 },
    Image { "CampIcon", picture = "icon/camp_warrior_min", left = 110, width = 66, height = 66, keeps_shape = true, touch = false },
    Text { "NameText", style = "heading", size = 40, align = "left", wrap = false, left = 200, right = 270 },
    Text { "RateText", style = "link", size = 36, align = "right", wrap = false, right = 120, width = 140 },
    Image { "Grip", class = "View.SkillModule", colour = { "white", 0 }, right = 0, width = 130, active = false, stroke(18), stroke(0), stroke(-18) },
  },
}

local editor = Window { "PopSkillEditorUIForm", width = 980, height = 1580, y = -20, title = 1448,
  Question { "Btn_tips", left = 50, top = 66 },
  Text { "CoverageName", text = 1446, style = "link", size = 34, align = "left", wrap = false, left = 170, width = 230, top = 84, height = 60 },
  Bar("CoverageBar", "CoverageFill", { "Coverage", left = 400, right = 200, top = 92 }),
  Text { "CoverageText", style = "heading", size = 40, align = "right", wrap = false, right = 60, width = 130, top = 86, height = 56 },
  Text { "SortHint", text = 1449, style = "note", size = 30, left = 50, right = 50, top = 160, height = 84 },
  MorePartners { top = 880 },
  Scroll { "SkillScroll", left = 46, right = 46, top = 254, bottom = 230, Rows { "SkillRoot", long = true, align = { "center", "top" }, spacing = 0, padding = { 0, 0, 8, 8 }, Template(skill) } },
  PlainButton { "RecommendBtn", left = 60, width = 400, bottom = 72, Text { "RecommendText", style = "button_plain", left = 20, right = 20, y = 5 } },
  PlainButton { "EditorBtn", right = 60, width = 400, bottom = 72,
    Image { "EditorMark", picture = "common/round", left = 56, width = 40, height = 40, touch = false }, Image { "Pencil", picture = "common/pencil", left = 46, width = 60, height = 60, keeps_shape = true, touch = false }, Text { "EditorText", style = "button_plain", left = 90, right = 20, y = 5 },
  },
  Tips("TipsPanel", "TipsText", 160),
}

local jump = Window { "PopSkillUpgradeJumpUIForm", width = 820, height = 800, modal = 0.55, title = 2927,
  Image { "SkillGround", picture = "common/field", width = 210, height = 210, top = 96, touch = false, Image { "SkillIcon", picture = "common/empty", fill = 22, keeps_shape = true, touch = false } },
  Text { "SkillName", style = "title", left = 60, right = 60, top = 330, height = 80 },
  Text { "CardName", style = "link", left = 60, right = 60, top = 412, height = 50 },
  Text { "Description", style = "body", left = 70, right = 70, top = 480, height = 130 },
  MainButton { "JumpBtn", text = 1034, width = 400, bottom = 72 },
}

local function Side(name, icon, x)
  return Node { name .. "Side", x = x, top = 250, width = 270, height = 120,
    Image { name .. "Icon", picture = icon, left = 0, width = 110, height = 110, touch = false }, Text { name, style = "title", size = 50, align = "left", wrap = false, left = 122, right = -10 },
  }
end
local lineup = Window { "PopLineupAttributeUIForm", width = 980, height = 1300, title = 1442,
  Image { "Power", picture = "common/field", width = 560, height = 140, top = 84, touch = false, Text { "PowerCaption", text = 1443, style = "note", left = 20, right = 20, top = 16, height = 38 }, Text { "FightPower", style = "title", left = 20, right = 20, bottom = 12, height = 72 } },
  Side("Warrior", "icon/camp_warrior", -300), Side("King", "icon/camp_king", 0), Side("Wisdom", "icon/camp_wisdom", 300),
  SectionTitle { "Details", text = 1444, left = 50, right = 50, top = 400 },
  Grid { "AttributeRoot", left = 50, right = 50, top = 490, height = 600, cell = { 432, 74 }, spacing = 12, columns = 2, align = { "center", "top" },
    Template(Image { "AttributeModule", colour = { "paperShade", 0.6 }, touch = false, Text { "Name", align = "left", wrap = false, left = 24, width = 220 }, Text { "Value", style = "heading", size = 36, align = "right", wrap = false, right = 24, width = 190 } }),
  },
  MainButton { "ConfirmBtn", text = 1006, width = 420, bottom = 72 },
}

return { summary, editor, jump, lineup }
