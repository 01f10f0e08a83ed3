-- The town's boards: the best of each, and where the player stands.
local function medal(name, place)
  return Image { name, picture = "ui/medal_" .. place, left = 26, width = 84, height = 97, keeps_shape = true, active = false, touch = false }
end

local row = Node { "RankInfoModule", class = "View.InfoRank", left = 0, right = 0, height = 118,
  Button { "Tap", picture = "common/row", fill = true },
  medal("One", 1), medal("Two", 2), medal("Three", 3),
  Text { "PlayerRankText", style = "heading", left = 18, width = 100 },
  Text { "PlayerNameText", style = "heading", size = 38, rich = false, wrap = false, align = "left", left = 150, right = 340 },
  Text { "PlayerRankValueText", style = "heading", size = 38, colour = "accentShade", wrap = false, align = "right", right = 40, width = 290 },
}

local function panel(name, title, close, text)
  return Image { name, colour = { "paper", 1 }, left = 40, right = 40, top = 92, bottom = 44, active = false,
    Text { "Title", text = title, style = "heading", left = 60, right = 60, top = 60, height = 70 },
    Image { "Picture", picture = "ui/rank", width = 240, height = 240, top = 170, keeps_shape = true, touch = false },
    Text { text, size = 40, spacing = 1.5, valign = "top", left = 60, right = 60, top = 460, bottom = 180 },
    PlainButton { close, text = 1009, width = 370, bottom = 14 },
  }
end

return Window { "RankUIForm", width = 980, height = 1560, modal = 0.4, title = 3101,
  Tabs { "Tabs", left = 40, right = 40, top = 96, each = 212, size = 34,
    { "RankComfortPage", text = 3125 }, { "RankScorePage", text = 3110 }, { "RankForcePage", text = 3109 }, { "RankFeverPage", text = 3122 },
  },
  Node { "TitleDetails_bg", left = 52, right = 52, top = 200, height = 56,
    Text { "TitleRankText", text = 3105, style = "note", left = 4, width = 120 },
    Text { "TitleNameText", text = 3106, style = "note", align = "left", left = 158, width = 300 },
    Text { "TitleRankValueText", style = "note", align = "right", right = 48, width = 300 },
  },
  Scroll { "Board", left = 44, right = 44, top = 258, bottom = 336,
    Rows { "RankListContent", long = true, controls = "x", spacing = 10, padding = { 8, 8, 8, 12 },
      Template(row),
    },
  },
  Image { "Own", picture = "common/row_on", left = 44, right = 44, bottom = 206, height = 118, touch = false,
    Text { "UserRankText", style = "heading", size = 38, left = 18, width = 124 },
    Text { "UserNameText", style = "heading", size = 38, rich = false, wrap = false, align = "left", left = 158, right = 440 },
    Text { "UserRankValueText", style = "heading", size = 34, colour = "accentShade", wrap = false, align = "right", right = 40, width = 400 },
  },
  PlainButton { "RankDetailBtn", text = 3111, left = 90, width = 370, bottom = 58 },
  MainButton { "RankVisitBtn", text = 3107, right = 90, width = 370, bottom = 58, active = false },
  PlainButton { "RankVisitedBtn", text = 3108, right = 90, width = 370, bottom = 58, active = false },
  panel("RankVisitRewardPanel", 3118, "RankVisitRewardPanelCloseBtn", "RankVisitRewardText"),
  panel("RankDetailPanel", 3111, "RankDetailPanelCloseBtn", "RankDetailText"),
}
