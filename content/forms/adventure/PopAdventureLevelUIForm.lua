-- The adventure, planned on a table: the map of the river with a lantern for each friend, and below it a painted scroll,
-- through which the party walks. What is inactive waits for the server to say where the party is. The scroll's picture is the world behind the form, in a hole of 932 by 490 units.
local hole = { width = 932, height = 490, y = -65 }

local map = { "Map", left = 0, width = 1080, top = 122, height = 640,
  Text { "River", text = "甜  水  河", style = "link", colour = "seaShade", left = 560, width = 260, top = 196, height = 50, turn = 0 },
}
for i, place in ipairs(dofile(content .. "/art/parts/river_map.lua")) do
  map[#map + 1] = Image { "Station" .. i, picture = "combat/station_0", width = 60, height = 74, left = place[1] + 22, top = place[2] - 62, touch = false }
end
map[#map + 1] = Image { "Here", picture = "combat/station_here", width = 96, height = 120, left = 676, top = 346, active = false, touch = false,
  Image { "Img_leader", picture = "icon/card_icon_4101", width = 64, height = 64, top = 13, touch = false },
}

-- What rises over the party when it has come a step farther.
local function Reward(name, x)
  return Image { name, picture = "common/pill", x = x, y = 415, width = 190, height = 72, active = false, touch = false,
    Image { "Img_Reward", picture = "icon/gold_icon", width = 54, height = 54, left = 14, keeps_shape = true, touch = false },
    Text { "Tex_RewardNum", style = "heading", size = 34, align = "left", left = 76, right = 12 },
  }
end

return Node { "PopAdventureLevelUIForm",
  TipPlace { "ItemsPlace", x = 412, y = -850 }, -- beside the button that brings them
  -- The table, beyond the screen's edges on long displays.
  Node { "PageBg",
    Image { "Above", colour = "#98613b", left = 0, right = 0, y = 1160, height = 500 },
    Image { "Table", picture = "combat/journey_top", y = 570 },
    Image { "Left", colour = "#98613b", width = 76, x = -502, height = hole.height, y = hole.y },
    Image { "Right", colour = "#98613b", width = 76, x = 502, height = hole.height, y = hole.y },
    Image { "Below", picture = "combat/journey_table", y = -635 },
    Image { "Beyond", colour = "#98613b", left = 0, right = 0, y = -1200, height = 500 },
    Text { "Tex_Tips", text = 1432, style = "note", colour = "#ecd0a4", y = -925, width = 1000, height = 44 },
  },
  Node { "Top", width = 1080, height = 1920, Node(map) },

  -- The scroll bends towards its rods.
  Node { "Scroll", width = hole.width, height = hole.height, y = hole.y,
    Image { "BendLeft", picture = "combat/scroll_bend", left = 0, width = 90, top = 0, bottom = 0, touch = false },
    Image { "BendRight", picture = "combat/scroll_bend", right = 0, width = 90, top = 0, bottom = 0, turn = 180, touch = false },
    Image { "SilkTop", picture = "combat/scroll_silk", mode = "tile", left = -20, right = -20, top = -40, height = 44, touch = false },
    Image { "SilkBottom", picture = "combat/scroll_silk", mode = "tile", left = -20, right = -20, bottom = -40, height = 44, touch = false },
    Image { "RodLeft", picture = "combat/scroll_rod", left = -84, height = 650, touch = false },
    Image { "RodRight", picture = "combat/scroll_rod", right = -84, height = 650, touch = false },
    Node { "Rewards", y = -300, width = 932, height = 490, Reward("ForwardReward_bg", -226), Reward("ForwardReward2_bg", -16) },
  },

  -- Who waits at the end of this chapter, and where.
  Ribbon { "Ribbon", label = "Tex_levelName", text = "往上游去", y = 208, touch = false },
  Image { "Place", picture = "common/pill", active = false, width = 212, height = 66, x = -358, y = 214, touch = false, Text { "Tex_mapName", style = "heading", size = 34, left = 14, right = 14 } },
  Image { "Advice", picture = "common/pill", active = false, width = 250, height = 96, x = 386, y = 224, touch = false, Text { "Tex_Recommend", style = "heading", size = 28, wrap = false, left = 10, right = 10 } },

  Image { "Way", picture = "common/plate", active = false, colour = "white", width = 1000, height = 116, y = -410, touch = false },
  Node { "ProgressBar", active = false, width = 940, height = 100, y = -410,
    Text { "Tex_progressName", text = 1430, style = "heading", size = 32, wrap = false, left = 0, width = 96 },
    Image { "Trough", picture = "common/trough", left = 104, right = 124, height = 48, touch = false },
    Node { "Road", left = 110, right = 130, height = 34,
      Image { "Blue", picture = "common/bar_leaf", left = 0, width = 300, height = 34, touch = false },
      -- 700 units and a cell of 35 put the bowls of five stages exactly where the bar reaches them.
      Grid { "Empty_Node", left = 0, right = 0, height = 34, cell = { 35, 35 }, spacing = 105, align = { "center", "middle" } },
    },
    Image { "Goal", picture = "combat/station_goal", right = 36, width = 64, height = 64, y = 17, touch = false },
    Text { "Tex_BattleNode", text = 1431, style = "note", size = 26, right = 6, width = 124, bottom = 13, height = 34 },
  },

  Node { "FunctionDetails", width = 1080, height = 180, y = -580,
    DiscButton { "LineupAttribute", picture = "ui/partners", label = "Tex_Lineup", text = 1433, scale = 1.13, x = -440 },
    DiscButton { "Skill", picture = "combat/skill_book", label = "Tex_Skill", text = 1434, scale = 1.13, x = -280 },
  },
  -- The page of the cookbook that the friend at the end has kept.
  Image { "Page", picture = "combat/page", active = false, x = 0, y = -574, turn = 3, touch = false,
    Image { "Img_page", picture = "icon/food_buns", width = 124, height = 124, y = 14, keeps_shape = true, touch = false },
    Text { "Tex_page", text = "留着的那一页", style = "note", size = 24, left = 8, right = 8, bottom = 14, height = 36 },
  },
  DiscButton { "ChapterEventBtn", picture = "combat/event_letter", label = "Text", text = 1451, scale = 1.13, x = 280, y = -580,
    Image { "Count", picture = "common/dot", width = 56, height = 56, right = 0, top = -6, active = false, touch = false, Text { "ChapterEventCountText", style = "count", size = 28, left = 4, right = 4 } },
  },
  DiscButton { "Auto_forward", active = false, picture = "combat/auto_shoes", label = "Label", text = 1435, scale = 1.13, x = 440, y = -580,
    Image { "Checkmark", picture = "common/chosen_ring", width = 134, height = 134, top = -10, active = false, touch = false },
  },

  MainButton { "Btn_forward", active = false, width = 600, height = 190, y = -790,
    Text { "Tex_forward", style = "button_large", left = 30, right = 230, top = 22, height = 82 },
    Text { "Tex_forward_1", style = "on_picture", size = 28, left = 20, right = 220, top = 106, height = 44 },
    Strip { "Cost", icon = "Img_conIcon", picture = "icon/energy_icon", value = "Tex_conNum", scale = 1.25, right = 56, width = 150, y = 6 },
  },

  BackButton { "ExitBg", label = "Tex_title", text = 1401, left = 20, top = 12 },
  Purse { "Gold_bg", icon = "Img_goldIcon", picture = "icon/gold_icon", value = "Tex_goldNum", more = "Btn_getGold", left = 506, width = 262, top = 24 },
  Purse { "Diamonds_bg", icon = "Img_DiamondsIcon", picture = "icon/card_exp_icon", value = "Tex_DiamondsNum", more = "Btn_getDiamonds", left = 792, width = 262, top = 24 },
}
