-- The arena at the bridge: the judges look on from above, the next opponent stands on the tablecloth, and below lies what the
-- player has come to. At the top of the ladder a list of places takes the opponent's part. The hub's tabs cover the lower edge.
local function kind(name, place)
  return Node { name .. "Kind", width = 160, left = 330 + (place - 1) * 168, top = 236, height = 62,
    Image { "Mark", picture = "icon/camp_" .. name:lower() .. "_min", left = 0, width = 54, height = 54, touch = false },
    Text { name .. "Text", style = "heading", size = 34, wrap = false, align = "left", left = 62, right = 0 },
  }
end

local function round_head(given)
  given[#given + 1] = Image { "Icon", picture = "icon/head_1", fill = 14, keeps_shape = true, touch = false }
  given[#given + 1] = Image { "Ring", picture = "ui/head_ring", fill = 0, touch = false }
  return Node(given)
end

local opponent = Image { "EnemyStagePanel", class = "View.InfoArenaEnemy", picture = "common/panel", width = 1020, height = 560, y = -45, active = false,
  round_head { "Face", left = 50, top = 44, width = 230, height = 240 },
  Text { "Name", style = "title", size = 50, rich = false, wrap = false, align = "left", left = 326, right = 292, top = 50, height = 72 },
  Text { "CampName", text = 1527, style = "note", align = "left", left = 330, width = 80, top = 128, height = 44 },
  Text { "CampNameText", style = "link", wrap = false, align = "left", left = 412, width = 200, top = 128, height = 44 },
  Text { "Combat", text = 1528, style = "note", align = "left", left = 330, width = 80, top = 178, height = 50 },
  Text { "CombatText", style = "heading", size = 42, wrap = false, align = "left", left = 412, width = 260, top = 176, height = 54 },
  Text { "Own", text = "我们", style = "note", align = "right", left = 540, width = 70, top = 178, height = 50 },
  Text { "OwnCombatText", style = "heading", size = 34, colour = "inkSoft", wrap = false, align = "left", left = 622, width = 130, top = 176, height = 54 },
  kind("Warrior", 1), kind("Wisdom", 2), kind("King", 3),
  PlainButton { "RefreshEnemyBtn", text = 1529, right = 48, width = 220, height = 104, top = 48 },
  Text { "Refresh", text = 1530, style = "note", align = "right", right = 120, width = 140, top = 156, height = 40 },
  Text { "RefreshCountText", style = "link", align = "left", right = 70, width = 44, top = 156, height = 40 },
  PlainButton { "CatBtn", text = 1543, left = 64, width = 300, height = 116, bottom = 76 },
  Button { "BattleBtn", picture = Shared "button", right = 64, width = 540, height = 150, bottom = 60,
    Text { "Text", text = 1531, style = "button_large", top = 0, bottom = 10 },
  },
  Image { "ChallengeColdTimeRoot2", picture = "ui/strip", right = 82, width = 176, height = 58, bottom = 112, active = false, touch = false,
    Text { "ChallengeColdTimeText2", style = "count", size = 30, wrap = false, left = 14, right = 14 },
  },
}

local places = Image { "EnemiesPanel", picture = "common/panel", width = 1020, height = 580, y = -35, active = false,
  Scroll { "Places", left = 36, right = 36, top = 28, bottom = 30, -- so that the fourth shows its edge
    Rows { "EnemiesRoot", long = true, controls = "x", spacing = 10, padding = { 4, 4, 6, 6 },
      Template(Node { "EnemyModule", class = "View.InfoArenaEnemy", left = 0, right = 0, height = 152,
        Button { "CatBtn", picture = "common/row", fill = true },
        Text { "Rank", style = "heading", size = 34, wrap = false, left = 14, width = 150 },
        round_head { "Face", left = 170, width = 116, height = 122 },
        Text { "Name", style = "heading", size = 38, rich = false, wrap = false, align = "left", left = 310, right = 260, top = 26, height = 54 },
        Text { "CombatText", style = "link", wrap = false, align = "left", left = 310, right = 260, top = 82, height = 44 },
        MainButton { "BattleBtn", text = 1531, right = 22, width = 220, height = 112 },
      }),
    },
  },
}

local function row(root, label, text, value, top, more)
  return Node { root, left = 330, right = 300, top = top, height = 56, active = root ~= "RankPanel",
    Text { label, text = text, style = "note", size = 32, align = "left", width = 210, left = 0 },
    Text { value, style = "heading", size = 38, wrap = false, align = "left", left = 214, right = 0 },
    more,
  }
end

return Node { "ArenaUIForm",
  TipPlace { "ItemsPlace", left = 190, top = 195 },
  Image { "Sky", colour = "#3c4a70", left = 0, right = 0, y = 1240, height = 720 },
  Image { "Floor", colour = "#98613b", left = 0, right = 0, y = -1150, height = 900 },
  Image { "Place", picture = "combat/ArenaBattleMap", width = 1080, height = 2400, y = 90 },
  Image { "Table", picture = "combat/battle_table", left = 0, right = 0, height = 640, y = -640 },

  Node { "UserInfo", width = 1080, height = 1920,
    DiscButton { "ShopBtn", picture = "icon/arena_coin_icon", text = 1516, left = 26, top = 236 },
    DiscButton { "ReplayBtn", picture = "ui/replay", text = 1517, left = 26, top = 416 },
    DiscButton { "RankBtn", picture = "icon/arena_5", text = 1518, right = 26, top = 236 },
    DiscButton { "ArenaDetailBtn", picture = "ui/letter_open", text = 1526, right = 26, top = 416 },
    Image { "ArenaTimeRoot", picture = "ui/strip", touch = false, right = 22, width = 318, top = 40, height = 104,
      Text { "ArenaTime", text = 1519, style = "on_picture", size = 28, top = 8, height = 40 },
      Text { "ArenaTimeText", style = "on_picture", size = 32, wrap = false, left = 12, right = 12, top = 46, height = 50 },
    },
    Image { "Sheet", picture = "common/panel", width = 1020, height = 400, bottom = 250, touch = false },
    Node { "Own", width = 1020, height = 400, bottom = 250, -- above the chat
      Image { "StageIcon", picture = "icon/arena_1", left = 84, top = 44, width = 190, height = 190, keeps_shape = true, touch = false },
      row("ArenaStageRoot", "ArenaStage", 1520, "StageText", 72),
      Node { "StarPanel", left = 330, right = 60, top = 134, height = 64,
        Text { "ArenaStar", text = 1521, style = "note", size = 32, align = "left", left = 0, width = 210 },
        Columns { "StarRoot", left = 206, right = 0, top = 0, bottom = 0, spacing = 4, align = { "left", "middle" },
          Template(Node { "StarModule", width = 54, height = 62,
            Image { "Place", picture = "common/star", colour = { "ink", 0.25 }, width = 48, height = 48, keeps_shape = true, touch = false },
            Image { "Display", picture = "common/star", width = 52, height = 52, keeps_shape = true, touch = false },
          }),
        },
      },
      row("RankPanel", "UserRank", 1523, "UserRankText", 138),
      row("ArenaCoinRoot", "ArenaCoin", 1522, "ArenaCoinText", 206, Image { "Coin", picture = "icon/arena_coin_icon", width = 54, height = 54, left = 150, keeps_shape = true, touch = false }),
      row("ChallengeCountRoot", "ChallengeCount", 1524, "ChallengeCountText", 272),
      Image { "ChallengeColdTimeRoot", picture = "common/pill", right = 40, width = 330, height = 72, top = 272, active = false, touch = false,
        Text { "Text", text = 1525, style = "note", align = "left", left = 28, width = 130 },
        Text { "ChallengeColdTimeText", style = "link", wrap = false, align = "right", left = 150, right = 24 },
      },
    },
    Ribbon { "Ribbon", label = "Title", text = 1515, width = 420, bottom = 608, touch = false },
  },

  Node { "TargetInfo", width = 1080, height = 1920, y = 66,
    opponent, places,
    PlainButton { "TeamBtn", text = 1433, right = 70, width = 250, height = 104, bottom = 434 },
    PlainButton { "SkillBtn", text = 1448, right = 70, width = 250, height = 104, bottom = 322 },
  },

  BackButton { "ExitBtn", label = "Tex_title", text = 1501, width = 290 },

  Node { "ArenaDetailPanel", fill = true, active = false,
    Button { "ArenaDetailExitBtn", colour = { "shadow", 0.55 }, fill = true, shrinks = false },
    Paper { "Rules", width = 940, height = 620, touch = false,
      Ribbon { "Heading", text = 1526, top = -40 },
      Text { "TitleStageText", style = "title", left = 60, right = 60, top = 64, height = 76 },
      Text { "ArenaDetailText", align = "left", valign = "top", left = 74, right = 74, top = 170, bottom = 60 },
    },
  },
}
