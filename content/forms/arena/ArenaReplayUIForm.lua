-- The latest fights: who came, who was visited, and who has risen by it.
local function side(of)
  local left = of == "Left"
  local function at(given, from, to)
    given[left and "left" or "right"], given.width = from, to
    return given
  end
  local function result(name, text, colour)
    return Image(at({ of .. name, picture = "common/pill", colour = colour, top = 22, height = 60, touch = false,
      Text { "Label", text = text, style = "count", size = 30 },
    }, 24, 84))
  end
  return Node(at({ of, top = 0, bottom = 0,
    result("WinTitle", 1550, "rank5"), result("FailTitle", 1551, "stone"),
    Text(at({ of .. "NameText", style = "heading", size = 36, rich = false, wrap = false, align = of:lower(), top = 24, height = 56 }, 122, 230)),
    Text(at({ of .. "RankText", style = "note", wrap = false, align = of:lower(), top = 92, height = 44 }, 30, 150)),
    Image(at({ of .. "Rise", picture = "common/up", turn = left and 0 or 180, top = 92, height = 44, keeps_shape = true, touch = false }, 190, 40)),
    Image(at({ of .. "NoChange", colour = "paperEdge", top = 111, height = 6, touch = false }, 192, 34)),
  }, 0, 370))
end

return Window { "ArenaReplayUIForm", width = 980, height = 1560, modal = 0.4, title_name = "TitleName", title = 1533,
  Scroll { "List", left = 44, right = 44, top = 100, bottom = 240,
    Rows { "ReplayRoot", long = true, controls = "x", spacing = 12, padding = { 8, 8, 8, 12 },
      Template(Image { "ArenaReplayModule", class = "View.InfoArenaReplay", picture = "common/row", left = 0, right = 0, height = 164, touch = false,
        side "Left", side "Right",
        Button { "CatBtn", colour = { "white", 0 }, width = 150, height = 120, y = 14, Image { "Go", picture = "ui/replay", width = 92, height = 92, keeps_shape = true, touch = false } },
        Text { "TimeText", style = "note", size = 24, wrap = false, width = 180, bottom = 8, height = 34 },
      }),
    },
  },
  Text { "Empty", text = 1547, style = "hint", align = "center", left = 60, right = 60, top = 560, height = 120, active = false },
  Text { "TipText", text = 1542, style = "note", left = 40, right = 40, bottom = 190, height = 44 },
  PlainButton { "UserReplayBtn", text = 1534, width = 400, bottom = 60 },
  Node { "UserReplayPanel", width = 400, height = 124, bottom = 60, active = false,
    MainButton { "UserReplayExitBtn", text = 1548, width = 400 },
  },
}
