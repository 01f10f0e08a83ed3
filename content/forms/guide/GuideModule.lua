-- Hangs on whatever the tutorial points at.
return Node { "GuideModule", class = "View.InfoGuide", width = 0, height = 0,
  Node { "Root", width = 0, height = 0,
    Image { "ClickEffectObj", picture = "common/guide_ring", width = 120, height = 120, touch = false },
    Image { "Hand", picture = "icon/hand", width = 84, height = 90, x = 44, y = -52, touch = false },
  },
}
