-- The arena: its ladder, fights that bring badges and are counted, the list of the best, replays, what opponents serve, and the
-- letter at the season's end.
include "shared/account.lua"

local function team(level, stars)
  local partners = {}
  for i = 1, 10 do partners[i] = { id = 4100 + i, level = level, quality = stars, favors = 0 } end
  return partners
end

local function opponent() return text "EnemyStagePanel/Name" end

local function enter()
  tap "ArenaToggle"
  wait_for('text "ArenaTimeText" ~= ""', 3, "the arena")
  wait(0.4)
end

--- From a fight on the cloth back to the arena, in a hurry; tells whether it was won.
local function finish()
  wait_for_form("BattleUIForm", 3)
  wait(1)
  tap "Btn_Skip"
  wait_for_form("PopSettlementUIForm", 3)
  wait(0.5)
  local x, y = place "Btn_Quit"
  tap "Btn_Quit"
  wait(0.1)
  tap { x = x, y = y } -- closes nothing that comes after it
  wait(0.5)
  local told = received "S2C_ARENA_BATTLE"
  return told[#told].BattleResult == 1
end

server.seed("chef1", { password = "chestnut", level = 10, parts = { partners = team(25, 2) } })
log_in("chef1", "chestnut")
random(4)

-- In through the hub's own tab.
tap "ArenaToggle"
wait_for_form("ArenaUIForm", 3)
wait_to_see("EnemyStagePanel", 3)
wait(0.5)
shot "arena"
expect("the stage", text "StageText", "小木勺")
expect("the stars' places", state "#component('ArenaUIForm', ArenaUIForm).infoStars.rows", 2)
expect("a place on the list", visible "RankPanel", false)
tap "ArenaDetailBtn"
wait(0.4)
shot "arena-rules"
tap "ArenaDetailExitBtn"

-- What the opponent will serve, which changes nothing of what one serves oneself.
local own = table.concat(player().cardSkillsLevel, " ")
tap "EnemyStagePanel/CatBtn"
wait_for_form("ArenaUserSkillUIForm", 2)
wait(0.5)
shot "arena-skills"
expect("whose", text "UserNameText", opponent())
expect("one's own skills", table.concat(player().cardSkillsLevel, " "), own)
tap "ArenaUserSkillUIForm/ConfirmBtn"

-- Somebody else, three times a day.
local x, y = place "RefreshEnemyBtn"
for i = 2, 0, -1 do
  local before = opponent()
  tap "RefreshEnemyBtn"
  tap { x = x, y = y } -- two quick taps are one wish
  wait(0.5)
  expect("it is the same one", opponent() == before, false)
  expect("what is left", text "RefreshCountText", tostring(i))
end
tap "RefreshEnemyBtn"
toast(1506)
wait(2)

-- A fight. Its badges are shown once it has been watched.
tap "EnemyStagePanel/BattleBtn"
tap "EnemyStagePanel/BattleBtn"
expect("a fight against somebody weaker is won", finish(), true)
wait_for_form("ItemGainUIForm", 2)
shot "arena-reward"
tap "ItemGainUIForm/ConfirmBtn"
wait(0.5)
expect("requests", #sent "C2S_ARENA_BATTLE", 1)
expect("the badges", text "ArenaCoinText", "20")
expect("what is left", text "ChallengeCountText", "4")
expect("the stars", visible "StarModule#1/Display", true)

-- One that fails changes nothing, and what is watched afterwards is no fight of one's own.
server.fail "S2C_ARENA_BATTLE"
tap "EnemyStagePanel/BattleBtn"
toast(114)
wait(1.5) -- until nothing lies over the list
tap "ReplayBtn"
wait_to_see("ArenaReplayModule#1", 3)
wait(0.5)
shot "arena-replays"
expect("the latest fight", text "ArenaReplayModule#1/LeftNameText", state "player().PlayerName")
tap "UserReplayBtn"
wait(0.3)
expect("a neighbour's fight", visible "ArenaReplayModule#2", false)
shot "arena-replays-own"
tap "UserReplayExitBtn"
tap "ArenaReplayModule#2/CatBtn"
wait_for_form("BattleUIForm", 3)
expect("all values of the two", state "component('BattleUIForm', BattleUIForm).battleData.banCatAttrDetail", true)
finish()
expect("who is in front", front(), "ArenaReplayUIForm")
tap "ArenaReplayUIForm/ExitBtn"
wait(0.5)
expect("what is left", text "ChallengeCountText", "4")

-- After every third fight the cooks rest, and after the fifth it is enough for a day.
local function fight()
  tap "EnemyStagePanel/BattleBtn"
  finish()
  tap "ItemGainUIForm/ConfirmBtn"
  wait(0.5)
end
fight()
fight()
shot "arena-resting"
tap "EnemyStagePanel/BattleBtn"
toast(1507)
wait(60)
fight()
fight()
expect("what is left", text "ChallengeCountText", "0")
tap "EnemyStagePanel/BattleBtn"
toast(1508)

-- What badges buy. Some of it is for those who have come farther.
wait(4)
tap "ShopBtn"
wait_to_see("ShopItemModule#3", 3)
wait(0.5)
shot "arena-shop"
local badges, letters = tonumber(text "ArenaShopUIForm/ArenaCoinRoot/ItemValue"), state "SysHelper.GetAppointPropNum(6101)"
expect("what is locked", visible "ShopItemModule#1/LockRoot", false)
expect("what is locked", visible "ShopItemModule#3/LockRoot", true)
tap "ShopItemModule#1/BuyBtn"
wait(0.5)
tap "BuyPanel/AddBtn"
shot "arena-shop-buying"
tap "BuyPanel/ConfirmBtn"
wait_for_form("ItemGainUIForm", 3)
tap "ItemGainUIForm/ConfirmBtn"
wait(0.5)
expect("letters", state "SysHelper.GetAppointPropNum(6101)", letters + 2)
badges = badges - 2 * table_of("shop", "id")[3].cost[2]
expect("badges", text "ArenaShopUIForm/ArenaCoinRoot/ItemValue", tostring(badges))
expect("what is left of them", text("ShopItemModule#1/BuyLimitText"):match ">(%d+)<", "3")
tap "ArenaShopUIForm/ExitBtn"
expect("badges in the arena", text "ArenaCoinText", tostring(badges))

-- The list of the best, and what the season's end brings.
tap "RankBtn"
wait_to_see("ArenaRankModule#5", 3)
wait(0.5)
shot "arena-best"
expect("the player's place", text "ArenaRankUIForm/UserRankText", "未上榜")
tap "RewardBtn"
wait(0.3)
shot "arena-prizes"
tap "ExitRewardBtn"
tap "ArenaRankUIForm/ExitBtn"
tap "ArenaUIForm/ExitBtn"
wait_for_form("MainCity_Info", 2)
server.clock(1766620800 + 8 * 24 * 3600)
wait(65)
open "MailUIForm"
wait_to_see("MailModule#1", 3)
wait(0.5)
shot "arena-letter"
local titles = {}
for i = 1, 12 do titles[visible("MailModule#" .. i) and text("MailModule#" .. i .. "/MailTitleText") or i] = true end
expect("the season's letter", titles["木勺"] or titles["铁锅"], true)

-- At the top, who wins takes the other's place.
server.seed("chef1", { password = "chestnut", level = 10, parts = { partners = team(30, 5), arenaCoin = 200, arena = { stage = 9, stars = 0, season = 0 } } })
come_back()
enter()
shot "arena-top"
expect("the player's place", text "UserRankText", "未上榜")
local place = text "EnemyModule#1/Rank"
tap "EnemyModule#1/BattleBtn"
expect("a fight against somebody weaker is won", finish(), true)
tap "ItemGainUIForm/ConfirmBtn"
wait(0.5)
expect("the player's place", text "UserRankText", place)
shot "arena-placed"

-- What partners wear comes into the closet.
tap "ShopBtn"
wait_to_see("ShopItemModule#3", 3)
show "ShopItemModule#4/BuyBtn"
tap "ShopItemModule#4/BuyBtn"
wait(0.5)
tap "BuyPanel/ConfirmBtn"
wait_for_form("ItemGainUIForm", 3)
wait_for("#player().EquipDatas == 1", 3, "a piece in the closet")

-- Places before and after a fight, as a replay works them out: who came was 1, who was visited 2.
for _, case in ipairs {
  { "[7,2,9,1]", 1, "4>2 2>3" }, { "1, 7, 2", 1, "1>1 3>3" }, { "[7,2]", 1, "201>2 2>3" }, { "[7]", 1, "201>201 201>202" }, { "", 1, "201>201 201>202" },
  { "[2,1]", 2, "201>201 201>201" }, { "[x,2,1]", 1, "2>1 1>2" },
} do
  expect("places of " .. case[1], state(([[(function()
    local fight = ArenaReplayData()
    fight.leftPid, fight.rightPid, fight.battleResult = 1, 2, %d
    ArenaReplayUIForm.FindRanks(fight, "%s")
    return ("%%d>%%d %%d>%%d"):format(fight.leftBeforeRank, fight.leftRank, fight.rightBeforeRank, fight.rightRank)
  end)()]]):format(case[2], case[1])), case[3])
end
