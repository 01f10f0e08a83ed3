-- What lies over the restaurants all the time. So far the player, the shop and the purse; the features' buttons join
-- them as they are built.

-- What the player owns of something.
local function Purse(given)
  given[#given + 1] = Image { "Pouch", picture = "ui/purse", left = 30, right = 0, height = 68 }
  given[#given + 1] = Image { "ItemIcon", picture = "common/empty", width = 76, height = 76, left = 0, y = 2, keeps_shape = true }
  given[#given + 1] = Text { "ItemValue", style = "count", size = 34, wrap = false, left = 82, right = 20 }
  given.class = "View.InfoItem"
  return Node(given)
end

return Node { "MainCity_Info",
  Node { "TitleRoot", top = 0, height = 240,
    Image { "TitleFrame", picture = "ui/beam", left = 0, right = 0, top = 0, height = 132 },
    Node { "TitleDetailRoot",
      Image { "ShopSign", picture = "ui/shop_sign", left = 182, width = 330, top = 106, height = 108,
        Text { "ChainsNameText", style = "heading", size = 32, align = "left", left = 26, right = 104, top = 32, height = 64 },
        Text { "ChainsLevelText", style = "heading", size = 32, colour = "accentShade", align = "right", right = 26, width = 80, top = 32, height = 64 },
      },
      Text { "Tex_Role_Name", style = "on_picture", size = 38, align = "left", left = 216, width = 300, top = 22, height = 64 },
      Button { "HeadFrame", colour = { "white", 0 }, left = 14, top = 16, width = 188, height = 196,
        Image { "Img_Head", picture = "icon/head_1", width = 162, height = 162, y = 4 },
        Image { "Ring", picture = "ui/head_ring" },
      },
      Purse { "TitleGold", right = 286, width = 248, top = 16, height = 80 },
      Purse { "TitleDiamond", right = 22, width = 248, top = 16, height = 80 },
    },
    -- Hangs here so that it moves down with the bar.
    Node { "LeftRoot", left = 20, width = 140, top = 250, height = 180,
      Node { "LeftCollectionRoot",
        Button { "SetUpBtn", picture = "ui/settings", top = 0,
          Text { "Name", text = 1218, style = "on_picture", size = 30, left = -20, right = -20, bottom = -32, height = 44 },
        },
      },
    },
  },
}
