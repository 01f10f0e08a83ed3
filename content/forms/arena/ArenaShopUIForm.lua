-- What badges buy, on a shelf of its own beside the bridge.
return Node(Soft { "ArenaShopUIForm",
  Paper { "Sheet", width = 1020, height = 1300,
    Purse { "ArenaCoinRoot", class = "View.InfoItem", width = 320, top = 96 },
    Scroll { "Shelves", left = 0, right = 0, top = 196, bottom = 50,
      Grid { "ShopItemRoot", long = true, cell = { 320, 420 }, columns = 3, padding = { 30, 30, 10, 10 },
        Template(Goods { "ShopItemModule", width = 320 }),
      },
    },
  },
  Ribbon { "Title", label = "TitleName", text = 1532, y = 630, touch = false },
  CloseButton { x = 478, y = 626 },
  BuyPanel {},
})
