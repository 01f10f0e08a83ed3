-- Guests who want one dish and no other, from a level of the player on.
return {
  { id = 1, name = "从前的味道", request = { 3001, 1 }, create_level_range = 1 },
  { id = 2, name = "两碗一样的面", request = { 3003, 2 }, create_level_range = 1 },
  { id = 3, name = "人人都会夸的饭", request = { 3002, 1 }, create_level_range = 1 },
  { id = 4, name = "雨天的南瓜汤", request = { 3005, 1 }, create_level_range = 2 },
  { id = 5, name = "软软的圆子", request = { 3007, 1 }, create_level_range = 3 },
  { id = 6, name = "一锅鸡，两副碗筷", request = { 3006, 1 }, create_level_range = 3 },
  { id = 7, name = "薄得透光的馄饨", request = { 3015, 2 }, create_level_range = 4 },
  { id = 8, name = "栗子山上的雪", request = { 3008, 1 }, create_level_range = 5 },
}
