-- A visitor's duel in the restaurant can be left in every way at any moment. It counts once, and what it brings is there.
include "shared/account.lua"
include "shared/left.lua"

--- The first, second … visitor who wants a duel is there.
local function invited(number, level)
  local partners = {}
  for i = 1, 6 do partners[i] = { id = 4100 + i, level = level, quality = 1, favors = 0 } end
  return { password = "chestnut", level = 10, parts = { partners = partners, event = { id = 18 + number, since = 1766620800 + 3600 } } }
end
server.seed("chef1", invited(1, 15))
log_in("chef1", "chestnut")

local function meet()
  wait(3)
  if state "PlayerKernalData.GetInstance().businessEventState.currentEvent" then open "BusinessEventsUIForm" end
  wait(0.5)
end

--- What it brings are ingredients, more to who wins.
local function duel(brings)
  return {
    meet, "BusinessEventsUIForm/=那您尝一口再打分！", "EventTipConfirmBtn", { "S2C_ChapterBattle", visitor = true, ingredients = brings }, 1, 9, "Btn_Skip", "PopSettlementUIForm/Btn_Quit",
    "ItemGainUIForm/ConfirmBtn",
  }
end
leave("a visitor's duel", invited(1, 15), duel(4))
leave("a lost one", invited(3, 1), duel(3))
