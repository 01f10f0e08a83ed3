-- The arena can be left in every way at any moment: before a fight and while it is fought, from its lists and its shop. The
-- restaurant is as before, and a fight counts once.
include "shared/account.lua"
include "shared/left.lua"

local partners = {}
for i = 1, 9 do partners[i] = { id = 4100 + i, level = 12, quality = 2, favors = 0 } end
server.seed("chef1", { password = "chestnut", level = 10, parts = { partners = partners, arenaCoin = 200 } })
log_in("chef1", "chestnut")

local function enter()
  if front() ~= "ArenaUIForm" then
    go_home()
    tap "MainToggle"
    tap "ArenaToggle"
  end
  wait_to_see("EnemyStagePanel", 3)
  wait(0.5)
end

local function fight()
  enter()
  tap "EnemyStagePanel/BattleBtn"
  wait(1.9) -- a fire may burn, or somebody run
end

local function shop()
  enter()
  tap "ShopBtn"
  wait_to_see("ShopItemModule#1", 3)
  tap "ShopItemModule#1/BuyBtn"
  wait(0.3)
end

local function watch()
  enter()
  tap "ReplayBtn"
  wait_to_see("ArenaReplayModule#1", 3)
  tap "ArenaReplayModule#1/CatBtn"
  wait(1.9)
end

for _, step in ipairs { { "the arena", enter }, { "a fight", fight }, { "a replay", watch }, { "its shop", shop } } do
  local name, begin = table.unpack(step)
  begin()
  go_home()
  expect_whole_hub("a jump out of " .. name)

  begin()
  server.drop()
  wait(8)
  go_home()
  expect_whole_hub("a link lost during " .. name)
end
leave_by_login(fight)

-- A reply that comes when the player has gone opens nothing.
enter()
server.hold(2652)
tap "EnemyStagePanel/BattleBtn"
go_home()
server.release(2652)
wait(1)
expect("who is in front", front(), "MainCity_Info")

-- The end of the process. Each fight was counted, and its badges are there.
come_back()
enter()
local fights, badges = #sent(1652), tonumber(text "ArenaCoinText") - 200
expect("what is left", text "ChallengeCountText", tostring(5 - fights))
if badges < 8 * fights or badges > 20 * fights then error(fights .. " fights brought " .. badges .. " badges") end
