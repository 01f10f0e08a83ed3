-- At five in the morning a new day begins, also for who plays on: each screen that is open shows then what it shows when it is
-- opened anew, and a question about yesterday's things is withdrawn.
include "shared/account.lua"

local began = 1766620800 -- when plays begin
local day = (began + 3 * 3600) // 86400
--- One that has so many days left shortly after five.
local function letter(mid, days) return { mid = mid, id = 12, state = 2, values = {}, sent = began + 21 * 3600 - 20 - (7 - days) * 86400 } end
server.seed("chef1", { password = "chestnut", level = 10, gold = 500000, diamond = 5000, parts = {
  shops = { { id = 0, chain = 0, staff = { {}, {}, {}, {} } } }, -- no guest brings a task on meanwhile
  mails = { last = 2, letter(2, 4), letter(1, 0) }, thanks = { { period = day + 3, value = 1, taken = {} } },
  today = {
    day = day, arenaFights = 5, dailyTasks = { true }, counts = { [103] = 1 }, foodsEaten = 20, talks = 5, feverRuns = 3, walksBought = 3,
    onlineAwards = { true, true, true, true, true, true }, online = 40000, boards = { comfort = true },
    cellar = { eaten = 9, floor = 3, fed = 0, joined = {}, learned = {}, places = {}, pocket = {}, row = { false, false, { event = 51, cards = { 4111, 4120 } } } },
  },
} })
log_in("chef1", "chestnut")
return_after(20.98)

--- All that a form says but for the times that run on.
local function words(form)
  return state(([[
    local words = {}
    for _, label in ipairs(node(%q):GetInChildren(Label)) do
      if not label.text:match "%%d:%%d%%d" and not label.text:match "小时" then words[#words + 1] = label.text end
    end
    return table.concat(words, "|")
  ]]):format(form))
end

local screens = {
  "ArenaUIForm", "DailyTaskUIForm", "PartnerUIForm", "RankUIForm", "PopExploreUIForm", "ShopUIForm", "ArenaShopUIForm", "PopSignUIForm",
  "PopSevenDayLoginUIForm", "PayActivityUIForm", "PopShopExpendUIForm", "MailUIForm", "DungeonUIForm", "PopExhibitionUIForm",
}
local yesterday, today = {}, {}
for _, form in ipairs(screens) do
  open(form)
  wait(1)
  yesterday[form] = words(form)
  if form == "MailUIForm" then tap "MailModule#2/Tap" end
  if form == "DungeonUIForm" then tap "DungeonEventModule#3/ClickBtn" end
end
expect("somebody who would come along tonight", visible "DungeonCardPanel", true)
expect("the presents for time in the game", text "OnlineAwardText", "已领完")
expect("shortly before the new day", text("PopExhibitionUIForm/RefreshTime"):match ">(%d+:%d%d)<", "0:01")
tap "PopExhibitionUIForm/ThemeBtn#3"
wait_for_form("PopHoldConsumUIForm", 1)
random(5) -- other themes than this one
wait_for("UIHelps.ConvertTimeStampToDateTime(player().Timestamp).hour == 5", 120)
wait(4)
local stands = state "component('PopExhibitionUIForm', PopExhibitionUIForm):Offers(SysDefine.currFair.fair_id)"
expect("the theme that was chosen", front(), stands and "PopHoldConsumUIForm" or "PopExhibitionUIForm")
expect("somebody who would have come along", visible "DungeonCardPanel", false)
expect("as it begins", text("PopExhibitionUIForm/RefreshTime"):match ">(%d+:%d%d)<", "24:00")
expect("other themes are paid", player().Diamonds, 5000)
for _, form in ipairs(screens) do today[form] = words(form) end
for _, form in ipairs(open_forms()) do if form ~= "MainCity_Info" then close(form) end end
for _, form in ipairs(screens) do
  open(form)
  wait(1)
  expect(form .. " in the new day", today[form], words(form))
  close(form)
end
for _, form in ipairs { "ArenaUIForm", "DailyTaskUIForm", "PartnerUIForm", "RankUIForm", "PopSevenDayLoginUIForm", "MailUIForm", "PopExhibitionUIForm" } do
  if today[form] == yesterday[form] then error(form .. " shows no new day") end
end
expect("dishes eaten, and rushes left", state "player().foodUseCount .. ' ' .. player().feverCount", "0 3")
expect("the presents for time in the game", text("OnlineAwardText"):match "^%d%d:%d%d$" ~= nil, true)
expect("a drink with the thanks that were forgotten", state "SysHelper.GetAppointPropNum(6301)", 1)
