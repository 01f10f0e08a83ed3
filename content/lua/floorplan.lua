-- Where everything stands in the restaurant, level by level. The tables of the maps, the growth and the furniture are
-- made from it, and the rooms are drawn after it.
--
-- Places are steps from the room's left corner: x towards the lower right, y towards the upper right. Two sides of the
-- room are walls (x below 0 and y above its size), the other two open to the street. The map's grid has 31 x 31 steps;
-- `column` and `row` say where on it the room begins. On the street, people keep to places with y below -1.
--
-- Slots: { kind, x, y, along }. Guests of a table sit along "x" or "y". Those of one kind stand together, in the order
-- in which players get them.

-- The houses, from small to large. The slots of a kind stand in the order in which levels open them.
local houses = {
  {
    size = 18,
    worktop = { 5, 13.5, length = 7.4 },
    cooks = { { 2, 15 }, { 5, 15 } },
    waiters = { { 9, 14 }, { 9, 16 } },
    counter = { 6, 12 }, -- where waiters fetch the dishes
    lamps = { left = { 6.4, 12.4 }, right = { 11.1 } }, -- on the walls
    slots = {
      { "single", 2, 8, "x" }, { "single", 7, 8, "x" },
      { "double", 2, 3, "y" }, { "double", 6, 3, "y" },
      { "four", 13, 13, "y" },
      { "decoration", 17, 16 }, { "decoration", 0, 0 },
      { "sale", 12, 8 },
    },
  },
  {
    size = 22,
    worktop = { 7, 17.5, length = 9.4 },
    cooks = { { 3, 19 }, { 6, 19 }, { 9, 19 } },
    waiters = { { 12, 17 }, { 12, 19 }, { 14, 20 } },
    counter = { 8, 16 },
    lamps = { left = { 6.4, 12.4, 18.4 }, right = { 13.8, 19 } },
    slots = {
      { "single", 11, 8, "x" }, { "single", 12, 12, "x" },
      { "double", 2, 3, "y" }, { "double", 6, 3, "y" }, { "double", 10, 3, "y" }, { "double", 16, 17, "y" },
      { "four", 5, 10, "y" }, { "four", 17, 11, "y" },
      { "decoration", 20, 20 }, { "decoration", 0, 0 }, { "decoration", 18, 20 }, { "decoration", 20, 16 }, { "decoration", 0, 13 },
      { "sale", 15, 7 },
    },
  },
  {
    size = 24,
    worktop = { 9, 19.5, length = 11.4 },
    cooks = { { 3, 21 }, { 5, 21 }, { 8, 21 }, { 10, 21 } },
    waiters = { { 14, 19 }, { 14, 21 }, { 16, 22 }, { 16, 20 } },
    counter = { 10, 18 },
    lamps = { left = { 6.4, 12.4, 18.4 }, right = { 13.8, 20 } },
    slots = {
      { "single", 21, 12, "x" }, { "single", 8, 15, "x" }, { "single", 13, 15, "x" }, { "single", 3, 15, "x" },
      { "double", 2, 3, "y" }, { "double", 6, 3, "y" }, { "double", 10, 3, "y" }, { "double", 14, 3, "y" },
      { "four", 3, 10, "y" }, { "four", 15, 10, "y" }, { "four", 9, 10, "y" }, { "four", 19, 17, "y" },
      { "decoration", 22, 22 }, { "decoration", 0, 0 }, { "decoration", 19, 22 }, { "decoration", 22, 20 }, { "decoration", 0, 7 },
      { "decoration", 0, 13 }, { "decoration", 0, 10 },
      { "sale", 18, 6 },
    },
  },
}

-- What a level's house has of everything: slots of each kind, posts, and what hangs and lies about, which stays once it
-- is there.
local levels, dressing = {}, {}
local function level(house, counts, extra)
  local room = { house = house, promoters = counts.promoters, dressing = {} }
  for name, value in pairs(houses[house]) do room[name] = value end
  -- The same on every level, seen from the corner where the two streets meet.
  room.row = 7
  room.column = 24 - room.size
  room.gate = { room.size - 6, -1 }
  room.till = { room.size - 3, 4 }
  for _, name in ipairs { "cooks", "waiters" } do room[name] = table.move(room[name], 1, counts[name], 1, {}) end
  room.slots = {}
  local taken = {}
  for _, slot in ipairs(houses[house].slots) do
    taken[slot[1]] = (taken[slot[1]] or 0) + 1
    if taken[slot[1]] <= counts[slot[1]] then room.slots[#room.slots + 1] = slot end
  end
  if extra then dressing[#dressing + 1] = extra end
  for _, name in ipairs(dressing) do room.dressing[name] = true end
  levels[#levels + 1] = room
end
level(1, { single = 2, double = 2, four = 1, decoration = 2, sale = 1, cooks = 2, waiters = 2, promoters = 1 })
level(2, { single = 2, double = 3, four = 2, decoration = 4, sale = 1, cooks = 3, waiters = 3, promoters = 2 })
level(2, { single = 2, double = 4, four = 2, decoration = 4, sale = 1, cooks = 3, waiters = 3, promoters = 2 }, "pennants")
level(2, { single = 2, double = 4, four = 2, decoration = 5, sale = 1, cooks = 3, waiters = 3, promoters = 2 }, "rugs")
level(3, { single = 3, double = 4, four = 2, decoration = 5, sale = 1, cooks = 4, waiters = 3, promoters = 2 })
level(3, { single = 3, double = 4, four = 3, decoration = 5, sale = 1, cooks = 4, waiters = 3, promoters = 2 }, "lanterns")
level(3, { single = 4, double = 4, four = 3, decoration = 5, sale = 1, cooks = 4, waiters = 4, promoters = 2 }, "posts")
level(3, { single = 4, double = 4, four = 3, decoration = 6, sale = 1, cooks = 4, waiters = 4, promoters = 3 }, "sign")
level(3, { single = 4, double = 4, four = 4, decoration = 6, sale = 1, cooks = 4, waiters = 4, promoters = 3 }, "roses")
level(3, { single = 4, double = 4, four = 4, decoration = 7, sale = 1, cooks = 4, waiters = 4, promoters = 3 }, "carpet")

return {
  -- The side of the grid, and its corners in world units: high enough for the hub's lowest rows to leave the street free.
  steps = 31,
  border = { { -14, 0 }, { 0, -7 }, { 0, 7 } },
  houses = houses,
  levels = levels,
}
