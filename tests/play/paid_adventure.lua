-- Steps upriver, what happens on them, duels and walks are paid and bring something once, whatever happens to the reply: a table of
-- cases for shared/mishaps.lua.
include "shared/mishaps.lua"

local partners = {}
for i = 1, 9 do partners[i] = { id = 4100 + i, level = 5, quality = 1, favors = 0 } end

local function at(step, event)
  return {
    gold = 20000, diamond = 100, level = 10,
    parts = { partners = partners, stories = { ["1011"] = true, ["1012"] = true }, way = { chapter = 1, step = step, lost = 0, events = { event }, last = 1 } },
  }
end

local function upriver()
  open "PopAdventureLevelUIForm"
  wait_for("component('PopAdventureLevelUIForm', PopAdventureLevelUIForm)._isConfigureStaff", 3, "the party")
end
local function is_step(request) return request.OperateType == 1 end

local function arena()
  tap "MainToggle"
  tap "ArenaToggle"
  wait_to_see("EnemyStagePanel", 3)
  wait(0.3)
end
-- Somebody who gives in soon waits there.
local strong = {}
for i = 1, 9 do strong[i] = { id = 4100 + i, level = 25, quality = 4, favors = 0 } end
local before_fight = { level = 10, parts = { partners = strong, arenaCoin = 100, arena = { stage = 1, stars = 0, season = 0, opponent = { type = 2, id = 32 } } } }
local function is_wish(request) return request.IsManual == 1 end

local chapters, settings = table_of "main_chapter", table_of("misc_conf", "key")

mishaps {
  { "a step upriver", "S2C_AdventureForward", at(3), { upriver, "Btn_forward" }, { Gold = true, CardExp = true, progress = 5 }, counts = is_step, look = upriver,
    close = { "ExitBg" }, leave = "ExitBg", news = { "ForwardReward" } },
  { "something happens on the way", "S2C_CHOICE_CHAPTER_EVENT", at(6, { id = 11, eid = 1 }), { upriver, "ChapterEventBtn", "ChapterEventUIForm/OptionModule#1" }, { ["item 1106"] = 5 },
    once = true, look = upriver, close = { "ChapterEventUIForm/CancelBtn", "ExitBg" }, leave = "ExitBg" },
  { "a friend is fed", "S2C_ChapterBattle", at(20), { upriver, "Btn_forward" }, paid({ chapters[1].battle_cost }, { pieces = 1, chapter = 1 }), once = true, look = upriver,
    close = { "ExitBg" }, leave = { "Btn_Skip", "PopSettlementUIForm/Btn_Quit", "Btn_define", "ExitBg" } },
  { "a walk", "S2C_Explore", at(1), { "PopExploreUIForm", "ExploreMapModule#1/Tex_placeName", "Btn_explore" }, paid({ table_of "explore"[1].cost }, { ["item 1101"] = true }),
    failure = { Result = 2, langId = 2205 }, leave = { "Btn_Jump", "Btn_Confirm" } },
  { "a walk more", "S2C_BUY_DAILY_EXPLOR_EXTRA", at(1), { "PopExploreUIForm", "ExploreBuyBtn", "BuyExplorNumPanel/ConfirmBtn" }, { Diamonds = -settings.explore_buy.value[1] },
    close = { "BuyExplorNumPanel/CancelBtn", "PopExploreUIForm/ExitBtn" } },
  { "a fight in the arena", "S2C_ARENA_BATTLE", before_fight, { arena, "EnemyStagePanel/BattleBtn" }, { badges = 20 }, look = arena,
    leave = { "Btn_Skip", "PopSettlementUIForm/Btn_Quit", "ItemGainUIForm/ConfirmBtn" } },
  { "another opponent", "S2C_REFRESH_ARENA_LIST", before_fight, { arena, "RefreshEnemyBtn" }, { ["other opponents"] = -1 }, counts = is_wish, look = arena },
  { "badges buy a letter", "S2C_ARENASHOP_BUY", before_fight, { arena, "ShopBtn", through("ShopItemModule#1/BuyBtn", "BuyPanel/ConfirmBtn") },
    paid({ table_of("shop", "id")[3].cost }, { ["item 6101"] = 1 }), look = arena, counted_by = "game" },
}
