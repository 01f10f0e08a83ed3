-- Short sounds, by the names that the game calls them.
return {
  -- A fingertip on a table top, at every tap; coins on the counter.
  ef_Click = Tune { room = 0.04, Part { "wood", volume = 0.3, "C5:0.08" } },
  ef_pay = Tune { beat = 0.055, room = 0.1, Part { "wood", volume = 0.4, "G4" }, Part { "coin", volume = 0.3, "- E6 B6 - G6:6" } },
  -- The restaurant at work, heard often and so no louder than a tap, but above the music: a chair, the bell of the kitchen, a
  -- plate on a table cloth.
  ef_seat = Tune { beat = 0.07, room = 0.05, Part { "wood", volume = 0.3, "G4 C5" } },
  ef_dish_ready = Tune { room = 0.12, Part { "bells", volume = 0.12, "A6:0.5" } },
  ef_dish_served = Tune { beat = 0.05, room = 0.08, Part { "wood", volume = 0.3, "A4" }, Part { "coin", volume = 0.12, "- E6:3" } },
  -- A pencil ticks off an order; and everybody goes to their place.
  ef_order = Tune { beat = 0.055, room = 0.06, Part { "wood", volume = 0.3, "E5 A5" }, Part { "bells", volume = 0.14, "- E6:5" } },
  ef_staff = Tune { beat = 0.08, room = 0.08, Part { "wood", volume = 0.35, "C5 E5 G5" }, Part { "bells", volume = 0.25, "-:3 C6:6" } },
  ef_gold = Tune { room = 0.12, Part { "coin", volume = 0.4, "B6:0.07 E7:0.5" } },
  ef_get_item = Tune { beat = 0.09, Part { "bells", volume = 0.5, "G5 C6 E6 G6:7" } },
  ef_add_cooking = Tune { room = 0.08, Part { "drop", volume = 0.5, "A4:0.09 D5:0.2" } },
  ef_get_customer = Tune { beat = 0.16, Part { "bells", volume = 0.16, "E6 C6:5" } },
  ef_get_food = Tune { beat = 0.1, room = 0.08, Part { "bells", volume = 0.4, "E6 G6:6" } },
  -- Coins that slip through fingers, a slap with a rolled-up menu, coins thrown by the handful.
  ef_gold_stolen = Tune { beat = 0.08, room = 0.12, Part { "coin", volume = 0.35, "E7 B6 G6 E6 C6 A5:3" }, Part { "drop", volume = 0.3, "-:4 A3:3" } },
  ef_theif_be_attack = Tune { beat = 0.06, room = 0.05, Part { "thud", volume = 0.6, "D3:3" }, Part { "wood", volume = 0.5, "- A5 E5:2" } },
  ef_richman_drop = Tune { beat = 0.07, room = 0.14, Part { "coin", volume = 0.35, "B6 E7 G6 B6 D7 G7:6" } },
  -- A bun lands, and somebody is happy.
  ef_adventure_breach = Tune { beat = 0.06, room = 0.1, Part { "thud", volume = 0.5, "E3:2" }, Part { "bells", volume = 0.3, "- C6 E6 G6 C7:6" } },
  -- A spoonful goes down; and what each of the hearth spirits says when it is looked at.
  ef_raise_children = Tune { beat = 0.07, room = 0.08, Part { "drop", volume = 0.4, "A4 E5:2" }, Part { "bells", volume = 0.3, "-:2 G5 C6:5" } },
  ef_child_1 = Tune { beat = 0.08, room = 0.08, Part { "wood", volume = 0.6, "G4 - G4 C5:2" } },
  ef_child_2 = Tune { beat = 0.2, room = 0.1, Part { "drop", volume = 0.6, "G4:2 E4:3" } },
  ef_child_3 = Tune { beat = 0.2, room = 0.14, Part { "bells", volume = 0.25, "-:3 D5 G5:5" } },
  ef_child_4 = Tune { beat = 0.08, room = 0.14, Part { "bells", volume = 0.2, "E6 B6 E6 B6:5" } },
  ef_child_5 = Tune { beat = 0.07, room = 0.08, Part { "drop", volume = 0.4, "C5 G5 - C5 G5 - E5 C6:2" } },
  ef_child_6 = Tune { beat = 0.12, room = 0.12, Part { "bells", volume = 0.3, "A5 C6 B5 G5:5" } },
  ef_hit = Tune { room = 0.06, Part { "thud", volume = 0.6, "A2:0.25" }, Part { "wood", volume = 0.35, "A4:0.1" } },
  ef_battle_victory = Tune { beat = 0.11, room = 0.12,
    Part { "bells", volume = 0.45, "G5 G5 G5 C6:3 A5 C6:2 E6:8" },
    Part { "guitar", volume = 0.35, "C4+E4:3 C4+E4+G4:3 F4+A4:3 C4+G4+C5:8" },
  },
  -- Full and beaten; and a fire that is kindled.
  ef_battle_failed = Tune { beat = 0.16, room = 0.12, Part { "accordion", volume = 0.35, "G4 F4 E4 C4:6" }, Part { "bells", volume = 0.3, "-:6 E5:2 G5:4" } },
  ef_skill = Tune { beat = 0.07, room = 0.14, Part { "drop", volume = 0.35, "A3 D4 A4 D5" }, Part { "bells", volume = 0.3, "-:3 D6 A6 D7:7" } },
  -- The wheel's pointer clacks once more, and the stars come out.
  ef_luck_draw = Tune { beat = 0.07, room = 0.14, Part { "wood", volume = 0.4, "C5 - G4" }, Part { "bells", volume = 0.4, "-:3 C6 G6 E6 C7:7" } },
  ef_shop_upgrade = Tune { beat = 0.13,
    Part { "bells", volume = 0.4, "C5 E5 G5 C6:2 G5 C6:8" },
    Part { "guitar", volume = 0.35, "C4+E4+G4:3 F4+A4+C5:3 C4+G4+E5:8" },
  },
}
