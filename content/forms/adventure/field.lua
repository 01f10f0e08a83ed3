-- Where a duel is fought: the game gives it its picture. Being larger, it makes all who stand on it larger, too.
return {
  Sprite { "BattleMap", picture = "combat/battle_windmill", order = 10, scale = 1.3,
    Sprite { "Cloth", picture = "combat/battle_cloth", order = 10, at = { 0, -1 } },
  },

  -- What a blow did: the number, and what that means.
  Text { "CombatEffect", style = "blow", width = 520, height = 130,
    Text { "Effect_tips", style = "blow_note", width = 520, height = 72, y = 92 },
  },
}
