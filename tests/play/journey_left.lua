-- The way upriver, its duels, stories and walks can be left in every way at any moment; the restaurant is as before, and what was begun
-- can be gone on with.
include "shared/account.lua"
include "shared/left.lua"

local partners = {}
for i = 1, 9 do partners[i] = { id = 4100 + i, level = 15, quality = 3, favors = 0 } end

--- So far upriver in the first chapter.
local function at(step, event)
  local way = { chapter = 1, step = step, lost = 0, events = { event }, last = event and 1 or 0 }
  return { password = "chestnut", gold = 100000, diamond = 100, level = 10, parts = { partners = partners, way = way } }
end
server.seed("chef1", at(0))
log_in("chef1", "chestnut")

local function upriver()
  open "PopAdventureLevelUIForm"
  wait_for("component('PopAdventureLevelUIForm', PopAdventureLevelUIForm)._isConfigureStaff", 3, "the party")
end
local choose = "ChapterEventUIForm/OptionModule#1"

-- People run up, buns fly, and something happens.
leave("a step", at(3), { upriver, "Btn_forward", { "S2C_AdventureForward", Gold = true, CardExp = true, progress = 5 }, 0.7, 3 })
leave("a step with an event", at(5), { upriver, "Btn_forward", { "S2C_AdventureForward", Gold = true, CardExp = true, progress = 5 }, 4, choose, { "S2C_CHOICE_CHAPTER_EVENT", Gold = true, CardExp = true, progress = 5, ingredients = 5 } })
leave("an event", at(6, { id = 11, eid = 1 }), { upriver, "ChapterEventBtn", choose, { "S2C_CHOICE_CHAPTER_EVENT", ingredients = 5 }, "ChapterEventResultUIForm/ConfirmBtn" })
leave("steps that follow each other", at(0), { upriver, "Auto_forward", { Gold = true, CardExp = true, progress = true }, 4 })
leave("a chapter's duel", at(20), { -- it brings a knife
  upriver, "Btn_forward", { "S2C_ChapterBattle", Gold = true, pieces = 1, ["wearer 1"] = 0, ["enhanced 1"] = 0, ["starred 1"] = 0, ["refined 1"] = 0, chapter = 1, progress = -100 }, 2, "StoryUIForm/SkipBtn", "SkipConfirmBtn", 1, 9, "Btn_Skip", "PopSettlementUIForm/Btn_Quit",
  1, "StoryUIForm/SkipBtn", "SkipConfirmBtn", "Btn_define",
})
leave("a walk", at(0), { "PopExploreUIForm", "ExploreMapModule#1/Tex_placeName", "Btn_explore", { "S2C_Explore", Gold = -table_of "explore"[1].cost[2], ingredients = 4 }, 1, 4, "Btn_Jump", "PopEnterExploreUIForm/Btn_Confirm" })
leave("another walk", at(0), { "PopExploreUIForm", "ExploreBuyBtn", "BuyExplorNumPanel/ConfirmBtn", { "S2C_BUY_DAILY_EXPLOR_EXTRA", Diamonds = -table_of("misc_conf", "key").explore_buy.value[1] } })
