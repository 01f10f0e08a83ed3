-- What a feature has just granted. A tap beside the sheet closes it too.
local function Rewards(given)
  return Node(Soft { given[1],
    Button { "ExitBtn", colour = { "shadow", 0.6 }, shrinks = false },
    given.partner or Node { "Nobody", active = false },
    Paper { "Sheet", width = 900, height = 600, y = 50,
      components = {
        Component "Engine.VerticalGroup" { padding = { left = 60, right = 60, top = -32, bottom = 84 }, align = { x = 0.5, y = 1 }, spacing = 52 },
        Component "Engine.SizeFitter" { height = true },
      },
      Ribbon { "Ribbon", label = "Title", text = "收获" },
      Scroll { "RewardList", width = 780, height = 400,
        Grid { given.list, long = true, cell = { 180, 180 }, spacing = 16, columns = 4, align = { "center", "top" } },
      },
      MainButton { given.button, width = 400, Text { given.label, text = 1006, style = "button" } },
    },
    Template(SourceCell { "ItemModule" }),
    WindowTips(),
  })
end

-- Looks over the sheet.
local partner = Paper { "Partner", active = false, width = 420, height = 490, y = 600,
  Image { "PartnerImg", picture = "common/empty", fill = 32, keeps_shape = true, touch = false },
  Text { "PartnerName", style = "on_picture", size = 44, left = 40, right = 40, bottom = 44, height = 60 },
}

return {
  Rewards { "ItemGainUIForm", list = "ItemRoot", button = "ConfirmBtn", label = "TitleNameText", partner = partner },
  Rewards { "PopBattleRewardUIForm", list = "Empty_DetailsContent", button = "Btn_define", label = "Tex_define" },
}
