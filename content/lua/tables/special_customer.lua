-- Guests who want one dish and no other, from a level of the player on.
return {
  { id = 1, name = "外婆", request = { 3001, 1 }, create_level_range = 1 },
  { id = 2, name = "外婆和她的老姐妹", request = { 3003, 2 }, create_level_range = 1 },
}
