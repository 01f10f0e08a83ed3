-- What diamonds cost, and what comes on top.
local function Badge(name, colour)
  return Image { name, picture = "common/plate", colour = colour, left = 26, right = 26, top = 300, height = 62, active = false, touch = false,
    Text { "Tex_rechargeTips", style = "link", size = 30, align = "right", wrap = false, left = 16, right = 210 },
  }
end

return CounterPage { "PopRechargeSysUIForm",
  Scroll { "DetailsContent", left = 30, right = 30, top = 252, bottom = 228,
    Grid { "Empty_DetailContents", long = true, cell = { 500, 471 }, spacing = 10, columns = 2, align = { "center", "top" }, padding = { 0, 0, 4, 0 },
      Template(Node { "RechargeModule", class = "View.InfoRecharge", width = 500, height = 471,
        Image { "Row", picture = "common/row", fill = true, touch = false },
        Image { "Img_exchangeShowIcon", picture = "common/empty", width = 210, height = 210, top = 16, keeps_shape = true, touch = false },
        Node { "PurchaseCoinBg", left = 0, right = 0, top = 226, height = 68,
          Image { "Img_CoinIcon", picture = "common/empty", width = 56, height = 56, x = -80, keeps_shape = true, touch = false },
          Text { "Tex_CoinNum", style = "title", size = 50, align = "left", wrap = false, left = 208, right = 20 },
        },
        Badge("Img_extra_TipsBg"), Badge("Img_double_TipsBg"),
        Image { "Img_giftIcon", picture = "common/empty", width = 46, height = 46, x = 66, top = 308, keeps_shape = true, touch = false },
        Text { "Tex_ExtraNum", style = "link", size = 34, align = "left", wrap = false, left = 348, right = 40, top = 300, height = 62 },
        MainButton { "Btn_Recharge", width = 360, height = 100, bottom = 6, Text { "Tex_moneyNum", style = "button", left = 20, right = 20 } },
      }),
    },
  },
  Text { "Words", text = 3205, style = "note", size = 26, wrap = false, left = 30, right = 30, height = 50, bottom = 174 },
  Counter { button = "Exit_bg", label = "Tex_Title", text = 3201, room = 360, Purse { "CoinNumBg", icon = "Img_coinIcon", value = "Tex_coinNum", right = 36, width = 310, top = 56 } },
}
