-- Visitors who aren't guests, for each level of a shop. type: 1 thief, 2 rich man, 3 what somebody dropped.
local plan = dofile(content .. "/lua/floorplan.lua")
local rows = {}
for level, room in ipairs(plan.levels) do
  local gate = room.gate
  local worth = math.max(1, level - 3) -- coins keep pace with what guests pay
  local function at(x, y) return ("%02d%02d"):format(room.row + y + 1, room.column + x + 1) end
  local street = at(gate[1] - 12, -4)
  local aisle = { at(gate[1], 2), at(4, 6), at(gate[1] - 3, 6) }
  local free_floor = { at(room.size - 8, 13), at(room.size - 3, 15) } -- or hands would point at both at once
  local in_view = { at(gate[1] - 3, 5), at(gate[1] - 1, 4), at(gate[1] + 3, 1), at(gate[1] + 3, 10) } -- before the furniture
  rows[#rows + 1] = {
    id = level * 10 + 1, type = 1, prefab = "Thief", animCtrl = { { "thief.ab", "enter" }, { "thief.ab", "steal" } }, dialogue = { "不、不是我！我只是路过捡硬币的！" }, value = { 3, 200, 1200 }, time = 60,
    born_pos = { street }, enter_path = { at(gate[1], -2), at(gate[1], 2) }, path = aisle, exit_path = { at(gate[1], -2), street },
  }
  rows[#rows + 1] = {
    id = level * 10 + 2, type = 2, prefab = "RichMan", animCtrl = {}, dialogue = { "钱花不完，肚子先满了！" }, value = { 6, 150 * worth, 100 }, time = 45,
    born_pos = { street }, enter_path = { at(gate[1], -2), at(gate[1], 2) }, path = free_floor, exit_path = { at(gate[1], -2), street },
  }
  rows[#rows + 1] = {
    id = level * 10 + 3, type = 3, prefab = "Garbage", animCtrl = {}, dialogue = {}, value = { 100, 5 * worth * worth, 16 * worth * worth }, time = 0,
    born_pos = in_view, enter_path = {}, path = {}, exit_path = {},
  }
end
return rows
