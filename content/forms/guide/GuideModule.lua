-- Hangs on whatever the tutorial points at, from above: names stand below.
return Node { "GuideModule", class = "View.InfoGuide", width = 0, height = 0,
  Node { "Root", width = 0, height = 0, y = 16,
    Image { "ClickEffectObj", picture = "common/guide_ring", width = 100, height = 100, touch = false },
    Image { "Hand", picture = "icon/hand", width = 84, height = 90, x = -18, y = 66, turn = 180, touch = false },
  },
}
