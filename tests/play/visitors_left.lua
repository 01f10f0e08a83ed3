-- A visitor's duel in the restaurant can be left in every way at any moment. It counts once, and what it brings is there.
include "shared/account.lua"
include "shared/left.lua"

local partners = {}
for i = 1, 6 do partners[i] = { id = 4100 + i, level = 15, quality = 1, favors = 0 } end
local visitor = 19 -- the first of the table who wants a duel
local seed = { password = "chestnut", level = 10, parts = { partners = partners, event = { id = visitor, since = 1766620800 + 3600 } } }
server.seed("chef1", seed)
log_in("chef1", "chestnut")

local function meet()
  wait(3)
  if state "PlayerKernalData.GetInstance().businessEventState.currentEvent" then open "BusinessEventsUIForm" end
  wait(0.5)
end

leave("a visitor's duel", seed, {
  meet, "BusinessEventsUIForm/=那您尝一口再打分！", "EventTipConfirmBtn", { 2032, visitor = true, ingredients = 4 }, 1, 9, "Btn_Skip", "PopSettlementUIForm/Btn_Quit", "ItemGainUIForm/ConfirmBtn",
})
