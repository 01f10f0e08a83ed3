-- The maps: what is drawn, and where people walk. All levels lie at the same corner of the town.
local plan = dofile(content .. "/lua/floorplan.lua")
local rows = {}

local function key(row, column) return ("%02d%02d"):format(row + 1, column + 1) end

for level, room in ipairs(plan.levels) do
  local function at(x, y) return key(room.row + y, room.column + x) end
  local last = plan.steps - 1
  local size, gate, till = room.size, room.gate, room.till

  -- The fence, the worktop with what stands before it, and the stoves can't be walked on.
  local worktop = room.worktop
  local left = worktop[1] - worktop.length + 2.7
  local function inside(x, y)
    local behind_counter = y >= worktop[2] - 0.8 and y <= worktop[2] + 0.8 and x <= left + worktop.length + 0.3
    local crate = y >= worktop[2] - 2.5 and y < worktop[2] and x <= left + 3.2
    local stoves = y >= size - 1 and x <= left + worktop.length
    local at_till = math.abs(x - till[1]) <= 1.6 and y >= till[2] - 0.6 and y <= till[2] + 2.6 -- and behind it
    return not (behind_counter or crate or stoves or at_till)
  end
  local function open(row, column)
    local x, y = column - room.column, row - room.row
    local doorway = math.abs(x - gate[1]) <= 1
    if x >= 0 and x < size and y >= 0 and y < size then return inside(x, y) end
    if y < 0 then return y < -1 or doorway or x > size end -- the street along the canal, and the way through the fence
    return x > size -- the street along the park
  end
  local able, unable = {}, {}
  for row = 0, last do
    for column = 0, last do
      if open(row, column) then able[#able + 1] = (row + 1) * 100 + column + 1 else unable[#unable + 1] = key(row, column) end
    end
  end

  local queue = {}
  for i = 0, 5 do queue[#queue + 1] = at(gate[1] + 1 + i, -5) end

  local room_for_four = 0
  for _, slot in ipairs(room.slots) do
    if slot[1] == "four" then room_for_four = room_for_four + 1 end
  end

  -- Who passes by comes along one street and goes on along the other, from edge to edge of the map.
  local first, beyond = 3, last - 3
  rows[level] = {
    map_id = level,
    background = "town",
    background_prefab = "Room" .. level,
    background_front = "town_front",
    border = plan.border,
    customer_born_pos = {
      { key(1, first), key(1, first - 1), key(1, first - 2), key(1, first - 3) },
      { key(beyond, 27), key(beyond + 1, 27), key(beyond + 2, 27), key(beyond + 3, 27) },
      { key(0, first), key(0, first - 1), key(0, first - 2), key(0, first - 3) },
    },
    customer_born_path = {
      { key(1, first), key(1, 27), key(last, 27) },
      { key(beyond, 27), key(1, 27), key(1, 0) },
      { key(0, first), key(0, 26), key(last, 26) },
    },
    customer_born_time = { 5, 9 },
    customer_count_weight = { 40, 44, 4 + 4 * room_for_four, 4 + 4 * room_for_four }, -- large groups need the large tables
    gate_pos = { at(gate[1], -2), at(gate[1], 1) },
    queue_pos = queue,
    check_out = { at(till[1] - 2, 2), at(till[1], 2) },
    cashier_gold_pos = at(till[1] - 3, 3), -- not over those who come to the gate
    exp_pos = at(gate[1] - 2, 5),
    worktop_pos = at(room.counter[1], room.counter[2]),
    cooking_pos = { 2, 5 },
    leave_line = {
      { at(gate[1], 1), at(gate[1], -2), key(3, 0) },
      { at(gate[1], 1), at(gate[1], -2), key(3, 28), key(last, 28) },
    },
    walk_able = able,
    walk_unable = unable,
    bg_morning = "light_morning",
    bg_noon = "light_noon",
    bg_afternoon = "light_afternoon",
    bg_night = "light_night_" .. level,
    business_born_pos = { key(3, 14), key(3, 25), key(8, 25) }, -- and not past the visitor with a wish
    event_image = "",
    event_born_pos = { key(0, last), key(0, 26), key(12, 25) }, -- beyond the till, where nothing covers who waits there
    map_icon = "shop_" .. level,
    sale_born_time = { 35, 60 },
  }
end

return rows
