-- The travelling merchant with her wagon: a pack, its price, and what part of it she asks.
local function Line(name, text, value, given)
  given[1] = name
  given[2] = Text { "Text", text = text, style = "hint", size = 32, align = "left", left = 0, width = 300 }
  given[3] = value
  given.left, given.right, given.height = 84, 84, 64
  return Node(given)
end

return Node(Soft { "RandomShopUIForm",
  Button { "BlackMaskBtn", colour = { "shadow", 0.6 }, fill = true, shrinks = false },
  Image { "Merchant", picture = "icon/story_Business", width = 760, height = 1000, bottom = 830, touch = false },
  Paper { "BG", width = 1000, height = 1060, bottom = 70,
    Node { "Offer",
      Node { "RefreshTimeRoot", left = 84, right = 84, top = 92, height = 48,
        Text { "RefreshTime", text = 3412, style = "note", size = 30, align = "left", left = 0, width = 420 },
        Text { "RefreshTimeText", style = "link", align = "right", right = 0, width = 300 },
      },
      Columns { "ItemRoot", left = 60, right = 60, top = 150, height = 190, spacing = 26, align = { "center", "middle" }, Template(SourceCell { "ItemModule", width = 176, height = 176 }) },
      Line("InfoShopItemCost", 3413, PriceTag { "CostRoot", left = 330, width = 300 }, { top = 366 }),
      Line("CurrentDiscount", 3414, Node { "DiscountRoot", left = 316, width = 240, height = 110, turn = -4,
        Image { "DiscountIcon", picture = "common/ribbon", fill = true, touch = false },
        Image { "DiscountFreeIcon", picture = "common/ribbon", colour = "glow", fill = true, active = false, touch = false },
        Text { "DiscountText", style = "ribbon", left = 40, right = 40, top = 8, height = 72 },
      }, { top = 452 }),
      Image { "Rule", colour = "paperEdge", left = 70, right = 70, top = 576, height = 4, touch = false },
      PlainButton { "RefreshDiscountBtn", left = 70, width = 400, top = 614, height = 124, Text { "Text", text = 3411, style = "button_plain", left = 20, right = 20 } },
      PriceTag { "RefreshCost", left = 110, width = 200, top = 742 },
      Text { "RefreshDiscountCountText", style = "note", align = "right", left = 300, width = 150, top = 742, height = 60 },
      Text { "OddsText", style = "note", size = 28, spacing = 1.25, left = 84, right = 84, top = 836, height = 130 },
      PriceButton { "BuyBtn", price = "DiscountCostValue", icon = "icon/diamond_icon", right = 70, width = 420, top = 614, height = 124 },
      Text { "BuyText", text = 1008, style = "note", right = 70, width = 420, top = 742, height = 44 },
      Node { "CantBuyRoot", active = false, left = 50, right = 50, top = 590, bottom = 60,
        Image { "ScrollMask", colour = "paper", fill = true, Text { "Text", text = 3415, style = "hint", left = 40, right = 40, top = 150, height = 110 } },
        Text { "CantBuyBtn", text = 1030, style = "heading", top = 60, height = 80 },
      },
    },
  },
  Ribbon { "Title", label = "TitleNameText", text = 3401, bottom = 1060 },
  CloseButton { right = 40, bottom = 1060 },
  Node { "RefreshConfirmPanel", active = false,
    Image { "Cover", colour = { "shadow", 0.55 }, fill = true },
    Paper { "Min", width = 880, height = 640,
      Text { "Description", text = 3417, left = 90, right = 90, top = 120, height = 180 },
      TickBox { "SkipToggle", text = 3418, width = 400, top = 320 },
      PlainButton { "CancelBtn", text = 1007, x = -200, bottom = 80 },
      MainButton { "ConfirmBtn", text = 1006, x = 200, bottom = 80 },
    },
    Ribbon { "Title2", label = "TitleName", text = 3416, y = 312 },
  },
})
