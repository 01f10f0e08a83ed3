-- A step of the tutorial. What the player shall tap shows through the hole in the cover, and nothing beside it can be
-- tapped. Whoever speaks stands above the words; both make room for the hole. A scene that is only watched has soft bars.
local function NamePlate(name, text, side)
  local plate = { name, active = false, width = 300, bottom = 242, height = 88,
    Image { "Ribbon", picture = "common/ribbon", touch = false },
    Text { text, style = "ribbon", size = 40, wrap = false, left = 60, right = 60, top = 4, height = 68 },
  }
  plate[side] = 70
  return Node(plate)
end

local function Spot(name, given)
  given[1], given.width, given.height = name, 0, 0
  return Node(given)
end

return Node(Soft({ "GuideUIForm",
  Spot("BlackTopBeginPos", { top = -60 }), Spot("BlackTopEndPos", { top = 48 }),
  Spot("BlackBottomBeginPos", { bottom = -60 }), Spot("BlackBottomEndPos", { bottom = 48 }),

  Button { "BlockRoot", colour = { "shadow", 0 }, active = false, shrinks = false },
  Image { "BlackTop", colour = "shadow", left = 0, right = 0, top = -108, height = 96, touch = false },
  Image { "BlackBottom", colour = "shadow", left = 0, right = 0, bottom = -108, height = 96, touch = false },

  -- The game darkens both as much as the step wants.
  Button { "Backdrop", colour = { "shadow", 0 }, shrinks = false },
  Image { "Mask", picture = "common/hole", active = false, width = 230, height = 230, touch = false,
    components = { Component "UIFW.ReverseMask" { showsGraphic = false } },
    Node { "Masked", width = 4000, height = 6000, components = { Component "UIFW.ReverseMaskedImage" { color = Colour { "shadow", 0 } } } },
  },

  Node(Soft({ "Root",
    Button { "OtherClickBtn", colour = { "white", 0 }, active = false, shrinks = false, width = 230, height = 230 },

    Node { "Talk", left = 0, right = 0, bottom = 346, height = 744, pivot = { 0.5, 0 },
      Spot("LeftPos", { left = 220, bottom = 444 }), Spot("RightPos", { right = 220, bottom = 444 }),
      -- Cut behind the name: she mustn't show through it while all of this fades.
      Node { "Bust", left = 0, right = 0, top = -40, bottom = 316, components = { Component "Engine.Clip" {} },
        Image { "RoleIcon", picture = "common/empty", width = 456, height = 600, touch = false, keeps_shape = true },
      },
      Node { "ContentFrame", left = 40, right = 40, bottom = 20, height = 240,
        Image { "Sheet", picture = "common/panel", left = -20, right = -20, top = -20, bottom = -20, touch = false },
        Text { "Content", size = 40, align = "left", left = 56, right = 56, top = 44, bottom = 44 },
      },
      NamePlate("LeftFrameRoot", "RoleNameLeft", "left"),
      NamePlate("RightFrameRoot", "RoleNameRight", "right"),
      Text { "TipText", text = 1010, style = "note", align = "right", size = 26, right = 90, width = 400, bottom = 38, height = 44 },
    },

    Node { "EffectRoot", active = false, width = 0, height = 0,
      Image { "ClickEffectObj", picture = "common/guide_ring", width = 190, height = 190, touch = false },
      Image { "Hand", picture = "icon/hand", width = 100, height = 108, x = 56, y = -66, touch = false },
    },
    Button { "AnyClickBtn", colour = { "white", 0 }, active = false, shrinks = false },
    TipPlace { "ToastPlace", x = -72, y = 914 },
  }, { resumes = true })),
  Button { "SkipBtn", picture = "common/toast", right = 16, top = 8, width = 262, height = 80, Text { "Text", text = 1021, style = "on_picture" } },
}, { seconds = 0.3, resumes = true }))
