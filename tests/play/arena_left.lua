-- The arena can be left in every way at any moment: its lists, a fight, a replay, its shop. The restaurant is as before, a fight counts
-- once, and its badges are there.
include "shared/account.lua"
include "shared/left.lua"

local partners = {}
for i = 1, 9 do partners[i] = { id = 4100 + i, level = 25, quality = 4, favors = 0 } end
local function at(stage, opponent)
  return { password = "chestnut", level = 10, parts = { partners = partners, arenaCoin = 200, arena = { stage = stage, stars = 0, season = 0, opponent = opponent } } }
end
local ladder = at(1, { type = 2, id = 32 })
server.seed("chef1", ladder)
log_in("chef1", "chestnut")

local function enter()
  tap "MainToggle"
  tap "ArenaToggle"
  wait_for('text "ArenaTimeText" ~= ""', 3, "the arena")
  wait(0.5)
end

leave("a fight", ladder, { enter, "EnemyStagePanel/BattleBtn", { "S2C_ARENA_BATTLE", badges = 20, fights = -1 }, 1, 9, "Btn_Skip", "PopSettlementUIForm/Btn_Quit", "ItemGainUIForm/ConfirmBtn" })
leave("a replay", ladder, { enter, "ReplayBtn", "ArenaReplayModule#1/CatBtn", 3, "Btn_Skip", "PopSettlementUIForm/Btn_Quit" })
leave("the shop", ladder, { enter, "ShopBtn", "ShopItemModule#1/BuyBtn", "BuyPanel/ConfirmBtn", { "S2C_ARENASHOP_BUY", badges = -table_of("shop", "id")[3].cost[2], ["item 6101"] = 1 }, "ItemGainUIForm/ConfirmBtn" })
leave("another opponent", ladder, { enter, "RefreshEnemyBtn", { "S2C_REFRESH_ARENA_LIST", ["other opponents"] = -1 } })
leave("the opponent's order", ladder, { enter, "EnemyStagePanel/CatBtn" })
leave("the own one", ladder, { enter, "SkillBtn", "PopSkillSummaryUIForm/EditorBtn" })
leave("the lineup", ladder, { enter, "TeamBtn" })
leave("the rules", ladder, { enter, "ArenaDetailBtn" })
leave("the best", ladder, { enter, "RankBtn", "RewardBtn" })
leave("a fight for a place", at(9), { enter, "EnemyModule#1/BattleBtn", { "S2C_ARENA_BATTLE", badges = true, fights = -1 }, 3, "Btn_Skip" })
