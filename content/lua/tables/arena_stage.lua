-- The ladder of the arena. star: the wins that lead on to lvlUp; 0 at the top, where places count instead. A defeat takes
-- `decrease` of them, and who has none left falls back to front_stage, if there is one. robot: opponents of the table "monster"
-- who fill in for neighbours. award: what the season's end brings; win_award, lose_award: what a fight does.
local badge = 900016
local rows = {}

local function steps(name, count, star, decrease, award, robots)
  local stage = (rows[#rows] or { stage = 0 }).stage + 1
  for i = 1, count do
    local id = #rows + 1
    rows[id] = {
      id = id, name = count > 1 and ({ "小", "大" })[i] .. name or name, icon = "arena_" .. stage, stage = stage, stage_name = name, star = star,
      lvlUp = star > 0 and id + 1 or 0, front_stage = i > 1 and decrease > 0 and id - 1 or 0, decrease = decrease, award = { badge, award },
      robot = robots, win_award = { { badge, 20 } }, lose_award = { { badge, 8 } },
    }
  end
end

steps("木勺", 2, 2, 0, 40, { 32, 42 })
steps("铁锅", 2, 3, 0, 80, { 33, 43 })
steps("铜锅", 2, 3, 1, 120, { 33, 43 })
steps("银盖", 2, 3, 1, 200, { 33, 44 })
steps("金栗子", 1, 0, 0, 240, {})
return rows
