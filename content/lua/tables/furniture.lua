-- The places for furniture: a row for each slot of each level. Numbers: level, kind, place among its kind.
local plan = dofile(content .. "/lua/floorplan.lua")
local rows = {}

local kinds = {
  single = { type = 1, name = "单人桌位", marker = "EmptyTable", seats = 1 },
  double = { type = 2, name = "双人桌位", marker = "EmptyTable", seats = 2 },
  four = { type = 3, name = "四人桌位", marker = "EmptyLongTable", seats = 4 },
  decoration = { type = 4, name = "装饰位", marker = "EmptyDecoration", seats = 0 },
  sale = { type = 5, name = "外卖柜位", marker = "EmptySale", seats = 0 },
}

-- Where the guests of each kind sit, for tables along y: offset and the direction in which they look.
local seats = {
  single = { { 0, 2, 1 } },
  double = { { 0, 2, 1 }, { 0, -2, 3 } },
  four = { { -1, 2, 1 }, { 1, 2, 1 }, { -1, -2, 3 }, { 1, -2, 3 } },
}
local turned = { [1] = 4, [3] = 2 }

for level, room in ipairs(plan.levels) do
  local count = {}
  for _, slot in ipairs(room.slots) do
    local name, x, y, along = slot[1], slot[2], slot[3], slot[4]
    local kind = kinds[name]
    count[name] = (count[name] or 0) + 1
    -- Turned by a quarter, with the far side staying far: what lay towards the upper right lies towards the upper left.
    local function at(dx, dy)
      if along == "x" then dx, dy = -dy, -dx end
      return ("%02d%02d"):format(room.row + y + dy + 1, room.column + x + dx + 1)
    end
    local sit, looks, covers = {}, {}, {}
    for i, seat in ipairs(seats[name] or {}) do
      sit[i] = at(seat[1], seat[2])
      looks[i] = along == "x" and turned[seat[3]] or seat[3]
      covers[#covers + 1] = sit[i]
    end
    local wide = name == "four" and 2 or name == "decoration" and 0 or 1
    local deep = name == "decoration" and 0 or name == "sale" and 0 or 1
    for dx = -wide, wide do
      for dy = -deep, deep do covers[#covers + 1] = at(dx, dy) end
    end
    -- On the table's top, beside the heads of those who sit with their back to us.
    local dish = name == "four" and { 0.62, 0.45 } or name == "double" and { 0.12, 0.72 } or { 0, 0.76 }
    local row = {
      id = level * 1000 + kind.type * 100 + count[name],
      name = kind.name,
      type = kind.type,
      lvl = level,
      pos_fit = { 0, 0 },
      spin = along == "x" and 180 or 0,
      sit = sit,
      sit_direction = looks,
      sit_pos_fit = { 0, 0 },
      food_pos_fit = { along == "x" and -dish[1] or dish[1], dish[2] },
      walk_unable = covers,
      empty_prefab = kind.marker,
      empty_pos_fit = { 0, 0, 0 },
      picture = "",
    }
    if kind.seats > 0 then
      -- Guests come to and leave from the aisle beside their table.
      local aisle = wide + 1
      row.sit_pos_index = at(aisle, 0)
      row.order_pos = { at(-1, 1) }
      row.gold_pos = at(aisle, -1)
      row.leave_pos = { at(aisle, -1), at(aisle, 0), at(aisle, 1), at(aisle, 2) }
    elseif name == "sale" then
      row.sit_pos_index = at(0, 2)
      row.sit_direction = { 3 } -- the way in which a standing guest looks
      row.gold_pos = at(-2, 0)
    else
      row.sit_pos_index = at(0, 0)
      row.gold_pos = at(0, 0)
    end
    rows[#rows + 1] = row
  end
end

return rows
