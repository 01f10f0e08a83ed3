-- The best of the arena, and what the end of the season brings.
local function medal(place)
  return Image { "RankIcon" .. place, picture = "ui/medal_" .. place, left = 26, width = 84, height = 97, keeps_shape = true, active = false, touch = false }
end
local name, camp, level, combat = { left = 146, width = 280 }, { right = 330, width = 150 }, { right = 226, width = 100 }, { right = 34, width = 190 }

local function cell(place, given)
  for edge, value in pairs(place) do given[edge] = value end
  return Text(given)
end

local function rewards(title, top, height, names, prizes)
  return Node { title.name, left = 60, right = 60, top = top, height = height,
    SectionTitle { "Heading", name = "Label", text = title.text, top = 0 },
    Text { names, align = "left", valign = "top", left = 30, width = 420, top = 92, bottom = 0 },
    Text { prizes, colour = "accentShade", align = "right", valign = "top", right = 30, width = 420, top = 92, bottom = 0 },
  }
end

return Window { "ArenaRankUIForm", width = 980, height = 1560, modal = 0.4, title_name = "TitleNameText", title = 1518,
  Node { "TitleDetail", left = 52, right = 52, top = 100, height = 56,
    Text { "TitleRankText", text = 1523, style = "note", left = 10, width = 110 },
    cell(name, { "TitleNameText", text = 1535, style = "note", align = "left" }),
    cell(camp, { "TitleCampName", text = 1536, style = "note" }),
    cell(level, { "TitleLevel", text = 1537, style = "note" }),
    cell(combat, { "TitleRankValueText", text = 1538, style = "note", align = "right" }),
  },
  Scroll { "Board", left = 44, right = 44, top = 158, bottom = 216,
    Rows { "RankRoot", long = true, controls = "x", spacing = 10, padding = { 8, 8, 8, 12 },
      Template(Image { "ArenaRankModule", class = "View.InfoArenaRank", picture = "common/row", left = 0, right = 0, height = 118, touch = false,
        medal(1), medal(2), medal(3),
        Text { "Rank", style = "heading", left = 18, width = 100 },
        cell(name, { "Name", style = "heading", size = 38, rich = false, wrap = false, align = "left" }),
        cell(camp, { "CampName", style = "note", size = 30, wrap = false }),
        cell(level, { "Level", size = 34, wrap = false }),
        cell(combat, { "Combat", style = "heading", size = 38, colour = "accentShade", wrap = false, align = "right" }),
      }),
    },
  },
  Node { "UserRank", left = 80, width = 420, bottom = 74, height = 104,
    Text { "Text", text = 1539, style = "note", size = 30, align = "left", top = 0, height = 46 },
    Text { "UserRankText", style = "title", wrap = false, align = "left", top = 40, height = 64 },
  },
  PlainButton { "RewardBtn", text = 1540, right = 80, width = 370, bottom = 62 },
  Image { "RewardPanelRoot", colour = { "paper", 1 }, left = 40, right = 40, top = 92, bottom = 44, active = false,
    rewards({ name = "ByPlace", text = 1545 }, 40, 460, "RankDescription", "RankRewardDescription"),
    rewards({ name = "ByStage", text = 1546 }, 540, 460, "StageDescription", "StageRewardDescription"),
    PlainButton { "ExitRewardBtn", text = 1006, width = 370, bottom = 60 },
  },
}
