-- How a duel ended. The field stays in view: those who lost lie there, full and happy.
local function judged(name, text, tone)
  return { name, left = 60, right = 60, top = 66, height = 150, active = name ~= "Fail_bg",
    Image { "Ground", colour = "paper", fill = true, touch = false },
    Text { "Said", text = text, style = "title", colour = tone, left = 0, right = 0, top = 0, height = 80 },
    Text { "Who", text = name == "Fail_bg" and 4508 or 4506, style = "hint", left = 0, right = 0, top = 84, height = 56 },
  }
end

return Node(Soft { "PopSettlementUIForm",
  Image { "Anywhere", colour = { "white", 0 }, fill = true },
  Node { "SettlemenIcon_bg", width = 520, height = 500, top = 120, scale = 1.25,
    Image { "Img_effect_base", picture = "combat/battle_victory_s", width = 840, height = 840, touch = false },
    Image { "Img_base", picture = "combat/battle_victory_b", touch = false },
    Image { "Img_decorate", picture = "combat/battle_victory_d", touch = false },
    Node { "Title", scale = 1.4, y = -22, Image { "Img_font", picture = "artword/battle_victory_f", width = 260, height = 260, touch = false } },
  },
  Paper { "Sheet", left = 10, right = 10, bottom = -40, height = 804,
    Node(judged("Won", 4505, "tomato")),
    Node(judged("Fail_bg", 4507, "seaShade")),
    Image { "Bowls", picture = "combat/battle_bowls", top = 226, touch = false },
    PlainButton { "Btn_BecomeStronger", x = -226, top = 400, width = 400, height = 136, Text { "Tex_become_stronger", style = "button_plain", left = 20, right = 20, bottom = 10 } },
    MainButton { "Btn_Quit", x = 226, top = 400, width = 400, height = 136, Text { "Tex_quit", style = "button", left = 20, right = 20, bottom = 10 } },
    Text { "Tex_quit_tips", style = "note", left = 40, right = 40, top = 564, height = 50 },
  },
  CloseButton { right = 22, bottom = 690 },
})
