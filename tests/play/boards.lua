-- The boards: everybody's places, the player's own, and the present for looking at them.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut", level = 5, partners = 8 })
log_in("chef1", "chestnut")
tap "ExtraToggle"
wait(0.5)
expect("the dot", visible "RankRedDot", true)
tap "RankBtn"
wait_for_form("RankUIForm", 3)
wait_to_see("RankInfoModule#1", 3)

local function expect_board(name, own)
  wait(0.5)
  shot(name)
  local count = state "#component('RankUIForm', RankUIForm).rankInfoList.rows"
  expect("places on the board " .. name .. " are many", count > 20, true)
  for i = 2, count do
    local above, below = tonumber(text("RankInfoModule#" .. i - 1 .. "/PlayerRankValueText")), tonumber(text("RankInfoModule#" .. i .. "/PlayerRankValueText"))
    if above < below then error(("%s: place %d has %d, place %d has %d"):format(name, i - 1, above, i, below)) end
  end
  expect("the player's own place is told", (text "UserRankText"):find "^%d+$" ~= nil, own)
end

expect_board("comfort", true)
expect("the first has a medal", visible "RankInfoModule#1/One" and not visible "RankInfoModule#1/PlayerRankText", true)
expect("the fourth has a number", text "RankInfoModule#4/PlayerRankText", "4")
local gold = player().Gold
for i, page in ipairs { "Comfort", "Score", "Force" } do
  tap("Rank" .. page .. "Page")
  if i > 1 then expect_board(page:lower(), true) end
  tap "RankVisitBtn"
  wait_for_form("ItemGainUIForm", 3)
  if i == 1 then wait(0.5) shot "present" end
  tap "ItemGainUIForm/ConfirmBtn"
  wait(0.5)
  expect("the visit is over", visible "RankVisitedBtn" and not visible "RankVisitBtn", true)
  expect("gold", player().Gold, gold + 300 * i)
end
tap "RankFeverPage"
expect_board("fever", false)
expect("nothing to visit", visible "RankVisitedBtn" or visible "RankVisitBtn", false)
tap "RankDetailBtn"
wait(0.3)
shot "rules"
tap "RankDetailPanelCloseBtn"

-- Two pages in a hurry: what comes late doesn't stand under the other's heading.
server.hold "S2C_ScoreRanking"
tap "RankScorePage"
tap "RankForcePage"
wait(0.5)
local shown = text "RankInfoModule#1/PlayerRankValueText"
server.release "S2C_ScoreRanking"
wait(0.5)
expect("the first place", text "RankInfoModule#1/PlayerRankValueText", shown)

-- A place leads to whose it is.
local name = text "RankInfoModule#2/PlayerNameText"
tap "RankInfoModule#2/Tap"
wait_for_form("UserInfoDetailUIForm", 3)
wait_to_see("UserInfoDetailUIForm/Name", 3)
wait(0.5)
shot "stranger"
expect("the card", text "UserInfoDetailUIForm/Name", name)
tap "AddFriendBtn"
wait_to_see("AddedFriendBtn", 3)
tap "UserInfoDetailUIForm/ExitBtn"
expect("the board again", front(), "RankUIForm")
tap "RankUIForm/ExitBtn"
expect("the dot", visible "RankRedDot", false)
