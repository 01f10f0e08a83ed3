-- What the game shows over people and tables. It places these by their feet; they are drawn above the heads, `over` units
-- higher than their own place.
local over = 100

local function Bubble(given)
  given.picture, given.y = "icon/bubble", over + given.height / 2
  given.pivot = { 0.5, 0 }
  return Image(given)
end
local function Tip() return Image { "Tip", picture = "icon/bubble_tip", y = over - 3, touch = false } end

return {
  -- Fills while guests make up their minds; a tap hurries them.
  Button { "AI_TimeEffect", colour = { "white", 0 }, width = 110, height = 110, sound = "ef_order", shrinks = false,
    Image { "Ring", picture = "icon/order_ring", fill = true },
    Image { "Icon", picture = "icon/order_fill", fill = true, mode = "radial", touch = false },
    Image { "Menu", picture = "icon/order_menu", width = 52, height = 52, touch = false },
  },

  -- As wide as what is said.
  Node(Soft { "AI_Dialogue", width = 10, height = 10,
    Bubble { "Bubble", width = 200, height = 84, touch = false,
      components = {
        Component "Engine.HorizontalGroup" { padding = { left = 26, right = 26, top = 10, bottom = 22 }, controlsWidth = true, controlsHeight = true },
        Component "Engine.SizeFitter" { width = true, height = true },
      },
      Text { "Tex_content", text = "欢迎光临！", style = "note", colour = "ink", width = 150, height = 40, wrap = false, overflow = "show" },
    },
    Tip(),
  }),

  -- Its words go to the left: on the right there may be places to furnish.
  Node { "AI_RevenueDialogue", width = 10, height = 10,
    Button { "ClickBtn", picture = "icon/bubble", width = 200, height = 96, x = -50, y = over + 48, pivot = { 1, 0 },
      components = {
        Component "Engine.HorizontalGroup" { spacing = 10, padding = { left = 22, right = 22, top = 0, bottom = 16 }, controlsWidth = true, align = { x = 0, y = 0.5 } },
        Component "Engine.SizeFitter" { width = true },
      },
      Image { "Coin", picture = "icon/gold_icon", width = 52, height = 52, touch = false },
      Text { "RevenueText", text = "+1200", style = "note", colour = "ink", width = 150, height = 48, wrap = false, overflow = "show" },
    },
    Tip(),
  },

  Node { "AI_Sidler", width = 10, height = 10, alpha = 1,
    Slider { "Slider", width = 120, height = 30, y = over + 50, bar = "Bar", max = 100, value = 100, interactable = false,
      Image { "Trough", picture = "icon/health_trough", fill = true },
      Image { "Bar", picture = "icon/health_bar", fill = 8 },
    },
    Image { "Hand", picture = "icon/hand", width = 70, height = 75, x = 50, y = 30, active = false, touch = false },
  },

  -- A hand goes up and down between its node's height and its own.
  Node { "AI_HandGuide", width = 10, height = 10,
    Node { "Above", width = 10, height = 10, y = over,
      Image { "Hand", picture = "icon/hand", width = 84, height = 90, y = 40, turn = 180, active = false, touch = false },
    },
  },

  -- The icon is the node's own picture, so it stands on a point below itself.
  Image { "AI_Status", picture = "icon/AI_business_event", width = 84, height = 84, pivot = { 0.5, -(over + 14) / 84 }, touch = false },

  -- The dish for which a guest waits.
  Node { "AI_Wish", width = 10, height = 10,
    Image { "Bubble", picture = "icon/bubble", width = 88, height = 84, y = over + 42, touch = false,
      Image { "Dish", picture = "common/empty", left = 13, right = 13, top = 6, height = 62, keeps_shape = true, touch = false },
    },
    Tip(),
  },

  -- Above the heads of all who queue, and beside whoever stands at the gate.
  Image { "AI_queue_number", picture = "icon/queue_sign", width = 190, height = 66, pivot = { 0.85, -(over + 90) / 66 }, touch = false,
    Text { "Tex_content", text = "排队 8", style = "count", fill = 8 },
  },
}
