-- What a feature has just granted. A tap beside the sheet closes it too.
local function Rewards(given)
  return Node(Soft { given[1],
    Button { "ExitBtn", colour = { "shadow", 0.6 }, shrinks = false },
    -- When somebody new is among it, the sheet moves below whoever comes last.
    Image { "Light", picture = "ui/arrival", fill = true, active = false, touch = false },
    ArrivingCard { "Partner", active = false, y = 316, width = 700, height = 1000, scale = 0.68, name = "PartnerName", picture = Image { "PartnerImg", picture = "common/empty", width = 800, height = 1200, touch = false },
      Node { "Lit", width = 700, height = 1064, y = 47 }, -- what a lesson leaves in the light: up to the ribbon's upper edge
    },
    Ribbon(Soft { "Welcome", label = "WelcomeText", text = "来了新伙伴！", scale = 1.2, y = 806, active = false, touch = false }),
    Text(Soft { "PartnerWords", style = "on_picture", size = 46, left = 40, right = 40, y = -246, height = 70, active = false }),
    Text(Soft { "MoreComing", text = 1010, style = "on_picture", size = 32, left = 60, right = 60, y = -380, height = 48, active = false }),
    Paper { "Sheet", width = 900, height = 600, y = 50,
      components = {
        Component "Engine.VerticalGroup" { padding = { left = 60, right = 60, top = -32, bottom = 84 }, align = { x = 0.5, y = 1 }, spacing = 52 },
        Component "Engine.SizeFitter" { height = true },
      },
      Ribbon { "Ribbon", label = "Title", text = "收获" },
      Node { "Rim", height = 30, active = false },
      Scroll { "RewardList", width = 780, height = 400,
        Grid { given.list, long = true, cell = { 180, 180 }, spacing = 16, columns = 4, align = { "center", "top" } },
      },
      MainButton { given.button, width = 400, Text { given.label, text = 1006, style = "button" } },
    },
    Template(SourceCell { "ItemModule" }),
    TipPlace { "ToastPlace", y = -904 }, TipPlace { "GainPlace", left = 784, top = 166 }, -- where it stands in the hub: it doesn't jump
  })
end

return {
  Rewards { "ItemGainUIForm", list = "ItemRoot", button = "ConfirmBtn", label = "TitleNameText" },
  Rewards { "PopBattleRewardUIForm", list = "Empty_DetailsContent", button = "Btn_define", label = "Tex_define" },
}
