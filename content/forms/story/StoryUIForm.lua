-- A story: a place, who speaks, and a paper on which the words appear. A tap anywhere goes on.
local paper = { y = -709, height = 350 } -- on the table, wherever the screen ends

-- A name on a ribbon's end, over the corner of the paper on the speaker's side.
local function Plate(name, side)
  return Image { name .. "Plate", picture = "combat/story_plate", [side] = 54, width = 330, top = -54, height = 92, touch = false,
    Text { name, style = "ribbon", left = 34, right = 34, top = 4, bottom = 8 },
  }
end

-- What nobody says. It stands on the picture, or on the board.
local function Aside(name, y)
  return Text { name, style = "on_picture", size = 44, spacing = 1.5, width = 800, height = 320, y = y }
end

return Node(Soft({ "StoryUIForm",
  TipPlace { "ToastPlace", top = 298 },
  Image { "BaseBG", colour = "#000000", left = 0, right = 0, top = -400, bottom = -400 },
  Image { "Background", picture = "common/empty", width = 1350, height = 2400 },
  Image { "Shade", picture = "combat/story_shade", left = 0, right = 0, bottom = -400, height = 1300, touch = false },

  Node { "StoryRoleRoot",
    -- Who speaks, down to the knees.
    Template(Node { "StoryRoleInfoModule", class = "View.InfoStoryRole", width = 760, height = 1000, Image { "Picture", picture = "common/empty", fill = true, keeps_shape = true, touch = false } }),
  },
  -- Hides where the pictures end, also while nobody speaks.
  Image { "Table", picture = "combat/battle_table", left = 0, right = 0, height = 640, y = -890, touch = false },
  Node { "PosLeft", x = -236, y = -110, width = 10, height = 10 },
  Node { "PosMid", x = 0, y = -110, width = 10, height = 10 },
  Node { "PosRight", x = 236, y = -110, width = 10, height = 10 },
  Node { "PosMidMid", x = 0, y = 120, width = 10, height = 10 },

  Image { "BlackBoard", picture = "combat/story_board", y = 90, active = false, touch = false },

  Button { "NextBtn", colour = { "white", 0 }, fill = true, shrinks = false },

  Paper(Soft({ "ContentFrame", left = 6, right = 6, y = paper.y, height = paper.height, active = false, touch = false,
    Plate("RoleNameLeft", "left"),
    Plate("RoleNameRight", "right"),
    Text { "Content", style = "body", size = 44, spacing = 1.3, align = "left", valign = "top", left = 76, right = 76, top = 74, bottom = 56 },
  }, { resumes = true })),
  Aside("ContentTop", -740),
  Aside("ContentMid", 90),
  Aside("ContentBottom", -560),

  Image { "NextStepTip", picture = "combat/story_next", right = 66, y = paper.y - 101, width = 80, height = 80, active = false, touch = false,
    components = { Component "Engine.Appear" {} },
  },
  Text { "AutoText", style = "link", left = 76, width = 200, y = paper.y - 103, height = 56, align = "left", active = false },

  Button { "AutoBtn", picture = "common/button_plain", right = 240, width = 176, top = 30, height = 100, Text { "Text", text = 4101, style = "button_plain", size = 36 } },
  Button { "SkipBtn", picture = "common/button_plain", right = 36, width = 176, top = 30, height = 100, Text { "Text", text = 1021, style = "button_plain", size = 36 } },

  Node { "SkipConfirmPanel", active = false,
    Image { "Cover", colour = { "shadow", 0.6 }, left = 0, right = 0, top = -400, bottom = -400 },
    Paper { "Min", width = 860, height = 520, Text { "Content", text = 4103, left = 80, right = 80, top = 130, bottom = 210 } },
    Ribbon { "Title", text = 4215, y = 240 },
    PlainButton { "SkipCancelBtn", x = -190, y = -150, Text { "Text", text = 1007, style = "button_plain" } },
    MainButton { "SkipConfirmBtn", x = 190, y = -150, Text { "Text", text = 1006, style = "button" } },
  },
}, { seconds = 0.4 }))
