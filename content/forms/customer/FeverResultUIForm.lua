-- What a rush has earned.
local form = Window { "FeverResultUIForm", width = 880, height = 1040, title = 4412,
  Text { "Title", text = "生意兴隆！", style = "title", size = 72, colour = "accentShade", top = 90, height = 110 },
  Node(Soft { "MidRoot", top = 206, height = 290,
    Image { "Rays", picture = "artword/fair_rays", width = 420, height = 420, top = -65, touch = false },
    Text { "MidRootText", text = 3120, active = false, style = "heading", bottom = 0, height = 60 },
  }),
  Image { "Coins", picture = "ui/pickup", width = 270, height = 270, top = 216, touch = false },
  Node(Soft { "MoneyRoot", top = 510, height = 110,
    Text { "MoneyRootText", text = 3120, style = "hint", align = "right", left = 60, right = 512 },
    Text { "MoneyText", style = "title", size = 84, align = "left", left = 428, right = 60 },
  }),
  Node(Soft { "RankRoot", top = 626, height = 70,
    Text { "RankRootText", text = 3105, style = "hint", align = "right", left = 60, right = 512 },
    Text { "RankText", style = "heading", align = "left", left = 428, right = 60 },
  }),
  Text(Soft { "HistoryText", style = "note", top = 706, height = 44, left = 60, right = 60 }),
  PlainButton(Soft { "ShareBtn", text = 4411, x = -196, bottom = 90 }),
  MainButton(Soft { "AgainBtn", text = 4410, x = 196, bottom = 90 }),
  Text(Soft { "TipText", text = 1010, style = "on_picture", bottom = -100, height = 60 }),
  MainButton { "RetryBtn", text = "再报一次账", bottom = 110, width = 420, active = false,
    Text { "Why", text = "账还没有报上去，金币都在。", style = "heading", bottom = 320, height = 60, left = -180, right = -180 },
  },
  Image { "BlockObj", colour = { "white", 0 }, left = -100, right = -100, top = -460, bottom = -460 },
}
-- A tap beside the sheet goes on, once everything has been shown.
table.insert(form.children, 1, Button { "Cover", colour = { "shadow", 0.5 }, fill = true, shrinks = false })
return form
