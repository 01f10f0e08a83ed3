-- What hangs over people's heads. The game sets it below a person and moves the hand up and down.
return {
  Place { "Guide", at = { 0, 1.5, 0 }, Sprite { "Hand", picture = "q_role/hand" } },
  Sprite { "CookStatus", picture = "q_role/cooking" },
}
