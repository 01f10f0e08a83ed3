-- The longest step on the way into each of the arena's screens, in milliseconds of the main thread, and what a full list of the best
-- costs: tools/player/run release --script bench/arena.lua --shots pictures
include "../tests/play/shared/account.lua"

local partners = {}
for i = 1, 20 do partners[i] = { id = 4100 + i, level = 20, quality = 4, favors = 0 } end
server.seed("chef1", { password = "chestnut", level = 10, parts = { partners = partners } })
log_in("chef1", "chestnut")
wait(2)

local function measure(what, begin)
  longest_step()
  begin()
  wait(1.5)
  print(("%-28s %6.1f ms"):format(what, longest_step() * 1000))
end

for _, time in ipairs { "first", "second" } do
  measure("the arena, " .. time, function() tap "ArenaToggle" end)
  for _, form in ipairs { "ArenaShop", "ArenaRank", "ArenaReplay" } do
    measure(form .. ", " .. time, function() open(form .. "UIForm") end)
    tap(form .. "UIForm/ExitBtn")
  end
  measure("skills, " .. time, function() tap "EnemyStagePanel/CatBtn" end)
  tap "ArenaUserSkillUIForm/ConfirmBtn"
  tap "MainToggle"
end

-- Two hundred places with the longest names and largest numbers.
tap "ArenaToggle"
tap "RankBtn"
wait(1)
local places = {}
for i = 1, 200 do places[i] = { Pid = i, Name = "贪吃的大栗子", CampId = i % 4, Level = 10, Combat = 9999999 } end
measure("two hundred places", function() server.push("S2C_GET_ARENARANK_LIST", { Result = 1, RankList = places }) end)
shot "arena-full"
