-- When visitors come: seconds between them, how many at once, and who, for each level of the shop.
return {
  { id = 1, condition = { { 3, 1 } }, time = { 240, 420 }, max = 1, npc_group = { { 11, 21 } } },
  { id = 2, condition = { { 3, 1 } }, time = { 300, 540 }, max = 1, npc_group = { { 12, 22 } } },
  { id = 3, condition = {}, time = { 90, 180 }, max = 2, npc_group = { { 13, 23 } } },
}
