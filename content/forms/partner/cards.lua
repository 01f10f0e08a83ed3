-- A partner's card, large: somebody new, and somebody who was tapped in the restaurant.
-- Somebody new comes like this: the back falls in and settles (0 to 0.4 s), narrows to an edge (0.55), widens again as the
-- picture (0.75); then the ribbon, the name and the first words appear, one after the other.
return {
  Node(Soft { "PopGetCardRewardUIForm",
    Image { "Light", picture = "ui/arrival", fill = true },
    ArrivingCard { "Card", y = 70, name = "Tex_cardName", picture = Button { "Img_card_show", picture = "common/empty", width = 800, height = 1200, shrinks = false,
      Image { "Anywhere", picture = "common/empty", width = 3000, height = 6000 },
    } },
    Ribbon(Soft { "Title", label = "Tex_title", text = "来了新伙伴！", scale = 1.2, y = 790, touch = false }),
    Node { "GainPlace", y = -390, width = 10, height = 10 },
    Text(Soft { "Tex_solo", style = "on_picture", size = 48, left = 60, right = 60, y = -714, height = 110 }),
    Text(Soft { "Tex_continue", text = 1010, style = "on_picture", size = 32, left = 60, right = 60, bottom = 80, height = 48 }),
  }),
  Node(Soft { "CardShowUIForm",
    Button { "ExitBtn", colour = { "nightShade", 0.8 }, shrinks = false },
    Image { "CardImg", picture = "common/empty", width = 800, height = 1200, y = 60, touch = false },
    Image { "Frame", picture = "ui/card_frame", width = 860, height = 1260, y = 60, touch = false },
    Image { "Said", picture = "ui/said", y = -620, touch = false, Text { "Content", size = 48, left = 50, right = 50, top = 46, bottom = 26 } },
  }),
}
