-- Asks whether the rush is to begin.
local function Bank(name, x, highest)
  local bank = { name }
  for row = 1, 6 do bank[row + 1] = Image { "Cloud" .. row, picture = "ui/cloud", x = x, y = highest - (row - 1) * 460, width = 1500, height = 750 } end
  return Node(bank)
end

return Node { "FeverConfirmUIForm",
  Node { "Root",
    Button { "BlackBlock", colour = { "shadow", 0.5 }, fill = true, shrinks = false },
    Paper(Soft { "Sheet", width = 880, height = 864,
      Image { "Fire", picture = "ui/fever", width = 220, height = 220, top = 70 },
      Text { "TitleName", text = 4412, style = "title", top = 300, height = 80, left = 60, right = 60 },
      Text { "Content", text = 4413, top = 384, height = 110, left = 60, right = 60 },
      Text { "FeverCountText", style = "heading", size = 38, top = 508, height = 56, left = 60, right = 60 },
      Text { "TipText", text = 4414, style = "note", top = 566, height = 88, left = 60, right = 60 },
      PlainButton { "ExitBtn", text = 1007, x = -196, bottom = 66 },
      MainButton { "ConfirmBtn", text = 4415, x = 196, bottom = 66 },
    }),
  },
  Node(Soft(OverTips { "EffectRoot", active = false,
    Image { "rainbow", picture = "ui/rainbow", colour = { "white", 0 }, y = 330 },
    Bank("LeftCloud", -300, 900), Bank("RightCloud", 300, 1080),
  })),
}
