-- Pages that ask the server for what they show, on a line where the answer takes its time. Opened for the first time, a page says
-- nothing that isn't so once the answer is there. Opened again, it shows at once what it showed last, but nothing of that can be
-- taken or bought, also when the link was lost before the answer came; and in the morning it doesn't show yesterday's.
include "shared/account.lua"
include "shared/screen.lua"

local began = 1766620800 -- when plays begin
server.seed("chef1", { password = "chestnut", level = 10, gold = 500000, diamond = 5000, partners = 12, items = 20, parts = {
  mails = { last = 1, { mid = 1, id = 7, state = 2, values = {}, sent = began + 70000 } }, friends = { last = 1, { id = 1, pid = 9001 } },
  children = { last = 2, { cid = 1, id = 1, parent = 4101, quality = 1, slot = 1, progress = 10, name = "毛栗", raise = 1 },
    { cid = 2, id = 1, parent = 4102, quality = 1, slot = 0, progress = 270, name = "小核", raise = 1, result = 11 } },
  shops = { { id = 0, chain = 0, staff = { {}, {}, {}, {} } } }, -- no guest brings a task on meanwhile
  purchases = { [101] = 1 }, offer = { since = began + 74000, pack = 3, discount = 2, left = 1, haggled = 0 },
} })
log_in("chef1", "chestnut")
return_after(20.9)
wait(1)

-- What each waits for; of some a button that takes or buys something. Those with `daily` have other things on another day.
local pages = {
  { "MailUIForm", "S2C_GET_MAIL_LIST" },
  { "PopSignUIForm", "S2C_SignInfo" },
  { "PopSevenDayLoginUIForm", "S2C_SevenDayLogin", "RewardModule#1", daily = true },
  { "PopFirstChargeUIForm", "S2C_FirstPay" },
  { "PayActivityUIForm", "S2C_GET_PAY_DAILY_INFO" },
  { "FundUIForm", "S2C_FundInfo", "FundModule#1/Empty_free/fund_prop_module" },
  { "PopExhibitionUIForm", "S2C_ExhibitionRefresh", "ThemeBtn#1", daily = true },
  { "ArenaShopUIForm", "S2C_GET_ARENASHOP_BUY_LIST", "ShopItemModule#1/BuyBtn", daily = true },
  { "ShopUIForm", "S2C_GET_SHOP_BUY_LIMIT", daily = true },
  { "RandomShopUIForm", "S2C_RANDOM_SHOP_INFO" },
  { "DailyTaskUIForm", "S2C_DAILY_TASK_INFO", daily = true },
  { "ArenaUIForm", "S2C_GET_ARENA_INFO" },
  { "PopSkillSummaryUIForm", "S2C_SkillSummary" },
  { "PopSkillEditorUIForm", "S2C_UserSkillSort" },
  { "TalentTreeUIForm", "S2C_TalentTree", "TalentPointModule#1/ClickBtn" },
  { "ChildRaiseUIForm", "S2C_GET_CHILDREN" },
  { "ChildMarriageUIForm", "S2C_GET_MARRIAGE_LIST" },
  { "UserInfoDetailUIForm", "S2C_WorldChatUserInfo" },
}
state "BlackBoard.Instance.catUserPid = 9001"

local function open_slowly(page)
  server.hold(page[2])
  open(page[1])
  wait(0.7)
  return screen(page[1])
end

local faults, blank = {}, {}
for _, page in ipairs(pages) do
  local form, reply, offer = table.unpack(page)
  local function fault(...) faults[#faults + 1] = form .. ": " .. table.concat({ ... }, " ") end
  blank[form] = open_slowly(page)
  server.release(reply)
  wait(1)
  local told = screen(form)
  for place, shows in pairs(blank[form]) do if told[place] ~= shows then fault("says", shows, "and then", told[place] or "nothing") end end
  if offer then expect(offer .. " can be pressed", reachable(form .. "/" .. offer), true) end
  close(form)
  wait(0.3)
  for _, line in ipairs(screen_faults(open_slowly(page), told, { "RedDot", "DiscountRoot" })) do fault("opened again,", line) end
  if offer and reachable(form .. "/" .. offer) then fault(offer, "can be pressed on the old page") end
  server.drop()
  toast(132)
  wait(1)
  for _, line in ipairs(screen_faults(screen(form), told, { "RedDot", "DiscountRoot", "MailModule" })) do fault("after a lost link,", line) end
  server.release(reply)
  close(form)
end

wait_for("UIHelps.ConvertTimeStampToDateTime(player().Timestamp).hour == 5", 400)
wait(4)
for _, page in ipairs(pages) do
  if page.daily then
    local form, rows = page[1], 0
    for place in pairs(open_slowly(page)) do if place:find "Clone" and not blank[form][place] then rows = rows + 1 end end
    if rows > 0 then faults[#faults + 1] = form .. " shows yesterday's in the morning" end
    server.release(page[2])
    close(form)
  end
end
if #faults > 0 then error("on a slow line:\n  " .. table.concat(faults, "\n  "), 0) end
