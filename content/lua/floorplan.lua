-- Where everything stands in the restaurant, level by level. The tables of the maps, the growth and the furniture are
-- made from it, and the rooms are drawn after it.
--
-- Places are steps from the room's left corner: x towards the lower right, y towards the upper right. Two sides of the
-- room are walls (x below 0 and y above its size), the other two open to the street. The map's grid has 31 x 31 steps;
-- `column` and `row` say where on it the room begins. On the street, people keep to places with y below -1.
--
-- Slots: { kind, x, y, along }. Guests of a table sit along "x" or "y". Those of one kind stand together, in the order
-- in which players get them.

local function room(given)
  local size = given.size
  -- The same on every level, seen from the corner where the two streets meet.
  given.row = 7
  given.column = 24 - size
  given.gate = { size - 6, -1 }
  given.till = { size - 3, 4 }
  return given
end

return {
  -- The side of the grid, and its corners in world units.
  steps = 31,
  border = { { -14, -3 }, { 0, -10 }, { 0, 4 } },

  -- How far a restaurant can grow. From the last room on, it grows without getting larger.
  growth = 10,

  levels = {
    room {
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
    room {
      size = 22,
      worktop = { 7, 17.5, length = 9.4 },
      cooks = { { 2, 19 }, { 5, 19 }, { 8, 19 } },
      waiters = { { 12, 17 }, { 12, 19 }, { 14, 20 } },
      counter = { 8, 16 },
      lamps = { left = { 6.4, 12.4, 18.4 }, right = { 13.8, 19 } },
      slots = {
        { "single", 11, 8, "x" }, { "single", 12, 12, "x" },
        { "double", 2, 3, "y" }, { "double", 6, 3, "y" }, { "double", 10, 3, "y" },
        { "four", 5, 10, "y" }, { "four", 17, 11, "y" },
        { "decoration", 20, 20 }, { "decoration", 0, 0 }, { "decoration", 17, 20 }, { "decoration", 20, 16 },
        { "sale", 15, 7 },
      },
    },
    room {
      size = 24,
      worktop = { 7, 19.5, length = 9.4 },
      cooks = { { 2, 21 }, { 5, 21 }, { 8, 21 } },
      waiters = { { 12, 19 }, { 12, 21 }, { 14, 22 }, { 16, 21 } },
      counter = { 8, 18 },
      lamps = { left = { 6.4, 12.4, 18.4 }, right = { 13.8, 20.6 } },
      slots = {
        { "single", 11, 8, "x" }, { "single", 12, 12, "x" }, { "single", 12, 16, "x" },
        { "double", 2, 3, "y" }, { "double", 6, 3, "y" }, { "double", 10, 3, "y" }, { "double", 14, 3, "y" },
        { "four", 5, 9, "y" }, { "four", 6, 14, "y" }, { "four", 19, 13, "y" },
        { "decoration", 22, 22 }, { "decoration", 0, 0 }, { "decoration", 19, 22 }, { "decoration", 22, 18 }, { "decoration", 0, 12 },
        { "sale", 17, 7 },
      },
    },
  },
}
