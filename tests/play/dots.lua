-- The hub's dots: what shows each, and what doesn't.
include "shared/account.lua"
join("chef1", "chestnut", "小栗")
wait(1)
-- Nobody waits for the player at the boards.
server.push("S2C_RANK_LIST", { Result = 1 })
server.push("S2C_COMFORT_RANKING", { result = 1 })
wait(0.1)

state [[
  -- A level that has all of them, and nothing that could be spent, raised or read.
  function Start()
    local p = player()
    p.Level, p.Gold, p.Diamonds, p.Exp, p.Vim, p.hasNewChat, p.isNewFriendApply = 8, 0, 0, 0, 0, false, false
    for id in pairs(p.DicMaterials) do p.DicMaterials[id] = 0 end
    for id in pairs(p.DicCardFavors) do p.DicCardFavors[id] = 0 end
  end
  function Own(from, to, count) for id = from, to do player().DicMaterials[id] = count end end
  function Record(class, fields)
    local record = class()
    for name, value in pairs(fields) do record[name] = value end
    return record
  end

  -- Rows of features that have none yet.
  LuaHelper.GetInstance():DoString([=[
    mail901, mail902 = { id = 901 }, { id = 902, items = { { 1101, 1 } } }
    misc_confraffle_cost_ten = { value = { 6401, 10 } }
    misc_conftalent_unlock, misc_conftalent_begin = { value = { 4101 } }, { value = { 1 } }
    daily_task901 = { id = 901, level = { 1, 9 }, judge = 302, condition = 5 }
    achievement9901 = { id = 9901, group = 99, judge = 302, condition = 5 }
    talent_tree1 = { id = 1, limit = 1, cost = { { { 900013, 3 } } } }
  ]=], "rows")
  local steps = component("MainCity_Info", MainCity_Info).payActivityMap
  for kind = 1, 3 do steps[kind] = { Record(native.Model.IPayActivity, { id = kind, condition = 5 }) } end
  local function fund(id, needed) return Record(native.Model.IFund, { id = id, conditon = needed, pay_id = 7 }) end
  SysDefine.achievementMap[99] = { Record(native.Model.IAchievementTask, { id = 9901, judge = 302, condition = 5 }) }
  SysDefine.fundMap[1], SysDefine.fundMap[2] = { fund(1, 10), fund(2, 99), fund(3, 5) }, { fund(4, 10) }
]]

local now = state "player().Timestamp"
local midnight = now - (now + 8 * 3600) % (24 * 3600) -- in the game's time zone; it is eight o'clock, a day begins at five
local function hour(at) return midnight + math.floor(at * 3600) end
local function mail(id, state) return { Result = 1, MailDataList = { { Mid = 1, Id = id, State = state } } } end
local function fund(fields)
  local reply = { result = 1, history_score = 0, educate_score = 0 }
  for name, value in pairs(fields) do reply[name] = value end
  return reply
end
local function tasks(list, id, value, complete)
  return { Result = 1, [list] = { { Id = id, GroupId = 99, Value = value } }, CompleteStr = complete }
end
local function child(raise, place) return { Result = 1, Children = { { Id = 1, Raise = raise, adoptIndex = place } } } end

-- {dot, whether it shows, what tells the hub: a message of the game, or one of the server's with its record,
-- and what the player's state is then}
local cases = {
  { "ExpendRedDot", false, "MainItemRefresh" },
  { "ExpendRedDot", true, "MainItemRefresh", "player().Gold, player().Exp = 10 ^ 9, 10 ^ 6" },
  { "FurnitureRedDot", false, "MainItemRefresh" },
  { "FurnitureRedDot", true, "MainItemRefresh", "player().Gold = 10 ^ 9" },
  { "FoodRedDot", false, "UpdateBackPack" },
  { "FoodRedDot", true, "UpdateBackPack", "Own(1101, 1110, 999) player().Gold = 10 ^ 9" },
  { "CustomerRedDot", false, "UpdateCustomer" },
  { "CustomerRedDot", true, "UpdateCustomer", "Own(1101, 1204, 999) player().Gold = 10 ^ 9" },
  { "CustomerRedDot", false, "UpdateCustomer", "Own(1101, 1204, 999) player().Level = 0" },
  { "PartnerRedDot", false, "GetVim" },
  { "PartnerRedDot", true, "GetVim", "player().Vim = 999" },
  { "LotteryRedDot", false, "FinishLottery", "Own(6401, 6401, 9)" },
  { "LotteryRedDot", true, "FinishLottery", "Own(6401, 6401, 10)" },
  { "ChatRedDot", false, "UpdateChatRedDot", dot = "WorldChatBtn/RedDot" },
  { "ChatRedDot", true, "ClickChatPage", "player().hasNewChat = true", dot = "WorldChatBtn/RedDot" },
  { "FriendRedDot", true, "NewFriendApply", "player().isNewFriendApply = true", dot = "FriendBtn/RedDot" },
  { "FriendRedDot", false, "UpdateFriendApplyRedDot", dot = "FriendBtn/RedDot" },

  -- Unread mail counts, and what has something to take.
  { "MailRedDot", true, "S2C_GET_MAIL_LIST", mail(901, 1) },
  { "MailRedDot", false, "S2C_GET_MAIL_LIST", mail(901, 2) },
  { "LeftCollectionRedDot", true, "S2C_GET_MAIL_LIST", mail(902, 2) },
  { "LeftCollectionRedDot", false, "S2C_GET_MAIL_LIST", mail(902, 3) },
  -- Who signed in before five can do so again.
  { "SignRedDot", true, "S2C_SignInfo", { Result = 1, SignTime = hour(4.5 - 24) } },
  { "SignRedDot", false, "S2C_SignInfo", { Result = 1, SignTime = hour(4.5) } },
  { "SignRedDot", false, "S2C_SignInfo", { Result = 1, SignTime = hour(5) } },
  { "SignRedDot", true, "S2C_SignInfo", { Result = 1, SignTime = hour(6 - 24) } },
  -- Steps that are reached and not taken.
  { "PayActivityRedDot", false, "S2C_GET_PAY_DAILY_INFO", { result = 1, payValue = 4 } },
  { "PayActivityRedDot", true, "S2C_GET_PAY_CONTINUED_INFO", { result = 1, payDayCount = 5 } },
  { "PayActivityRedDot", false, "S2C_GET_PAY_CONTINUED_INFO", { result = 1, payDayCount = 5, receivedList = { 2 } } },
  -- The free part of a fund, and the other one for who has bought it. What lies behind a step out of reach doesn't count.
  { "FundRedDot", false, "S2C_FundInfo", fund { history_score = 9 } },
  { "FundRedDot", true, "S2C_FundInfo", fund { history_score = 10 } },
  { "FundRedDot", false, "S2C_FundInfo", fund { history_score = 10, free_grow_up = "[1]" } },
  { "FundRedDot", true, "S2C_FundInfo", fund { history_score = 10, free_grow_up = "[1]", buyed = "[7]" } },
  { "FundRedDot", false, "S2C_FundInfo", fund { history_score = 10, free_grow_up = "[1]", fund_grow_up = "[1]", buyed = "[7]" } },
  { "FundRedDot", true, "S2C_FundInfo", fund { educate_score = 10 } },
  { "TalentRedDot", false, "S2C_TalentTree", { Result = 1 } },
  { "TalentRedDot", true, "S2C_TalentTree", { Result = 1 }, "Own(900013, 900013, 3)" },
  { "TalentRedDot", false, "S2C_TalentTree", { Result = 1, SkillPoints = "[1,1]" }, "Own(900013, 900013, 3)" },
  { "RankRedDot", true, "S2C_RANK_LIST", { Result = 1, VisitNum = 1 } },
  { "RankRedDot", false, "S2C_RANK_LIST", { Result = 1 } },
  { "ExtraRedDot", true, "S2C_COMFORT_RANKING", { result = 1, visitNum = 1 } },
  { "ExtraRedDot", false, "S2C_COMFORT_RANKING", { result = 1 } },
  -- A child without a name, one with energy to spare, one old enough to marry.
  { "ChildRaiseRedDot", true, "S2C_GET_CHILDREN", child(0, 1) },
  { "ChildRaiseRedDot", false, "S2C_GET_CHILDREN", child(1, 9) },
  { "ChildRaiseRedDot", true, "S2C_GET_CHILDREN", child(1, 1), "player().EnergyMap[1] = 999" },
  { "ChildRaiseRedDot", false, "S2C_GET_CHILDREN", { Result = 1 } },
  { "ChildRaiseRedDot", true, "S2C_GET_MARRIAGE_LIST", { Result = 1, UnMarriedList = { { Id = 1 } } } },
  { "ChildRaiseRedDot", false, "S2C_GET_MARRIAGE_LIST", { Result = 1, UnMarriedList = { { Id = 1, GlobalMarryTime = now } } } },
  -- Tasks that are done and not yet rewarded, for players of their levels.
  { "DailyTaskRedDot", true, "S2C_DAILY_TASK_INFO", tasks("DailyTaskList", 901, 5) },
  { "DailyTaskRedDot", false, "S2C_DAILY_TASK_INFO", tasks("DailyTaskList", 901, 4) },
  { "DailyTaskRedDot", false, "S2C_DAILY_TASK_INFO", tasks("DailyTaskList", 901, 5, "[901]") },
  { "DailyTaskRedDot", false, "S2C_DAILY_TASK_INFO", tasks("DailyTaskList", 901, 5), "player().Level = 10" },
  { "AchievementTaskRedDot", true, "S2C_ACHIEVEMENT_TASK_INFO", tasks("AchievementTasks", 9901, 5) },
  { "AchievementTaskRedDot", false, "S2C_ACHIEVEMENT_TASK_INFO", tasks("AchievementTasks", 9901, 4) },
  { "AchievementTaskRedDot", false, "S2C_ACHIEVEMENT_TASK_INFO", { Result = 1 } },
  { "SevenRedDot", true, "S2C_SevenDayLogin", { result = 1, hasRedDot = 1 } },
  { "SevenRedDot", false, "S2C_SevenDayLogin", { result = 1 } },
  { "FirstChargeRedDot", true, "S2C_FirstPay", { result = 1, BuyedPayids = "[]" } },
  { "OnlineAwardRedDot", true, "S2C_TodayOnlineTime", { result = 1, time = 300 } },
  { "OnlineAwardRedDot", false, "S2C_TodayOnlineTime", { result = 1, time = 300, received = "[1]" } },

  -- These change who works where.
  { "ManageRedDot", false, "AdjustCardWork" },
  { "ManageRedDot", true, "AdjustCardWork", "player().LisCard[3] = {}" },
  { "RoleManageRedDot", true, "AdjustCardWork" },
  { "ManageRedDot", false, "AdjustCardWork", "player().LisCard[6] = {}" },
  { "RoleManageRedDot", false, "UpgradeLevel" },
}
for number, case in ipairs(cases) do
  local name, shown, message, given, changes = table.unpack(case)
  state "Start()"
  if not message:find "^S2C_" then
    if given then state(given) end
    state(("MessageCenter.SendMessage(%q)"):format(message))
  else
    if changes then state(changes) end
    server.push(message, given)
    wait(0.1)
  end
  expect(("case %d: %s"):format(number, name), state(("node(%q):IsActiveSelf()"):format(case.dot or name)), shown)
end

-- What a level opens has a dot until the player has looked into it, and so has the way there.
local function fresh(button) return visible(button .. "/Fresh/Dot") end
state "player().Level = 3 MessageCenter.SendMessage 'UpgradeLevel'"
expect("a dot on what is locked", fresh "BuildingRoot", false)
state "player().Level = 4 MessageCenter.SendMessage 'UpgradeLevel'"
expect("a dot on the new quarter", fresh "BuildingRoot", true)
open "BuildingUIForm"
expect("a dot on the quarter that was seen", fresh "BuildingRoot", false)
expect("a dot on the rest", fresh "ExtraRoot", true)

-- A building is ready when its time has come, whatever else happens.
expect("the building's dot", visible "BuildingRedDot", false)
state "player().buildInfoMap[9] = Record(native.Model.BuildingData, { state = 4 })"
wait(1)
expect("the building's dot", visible "BuildingRedDot", true)

-- The way to pay has its dot until the player has looked there.
expect("the dot of payments", state "node 'PayRedDot':IsActiveSelf()", true)
state "component('MainCity_Info', MainCity_Info):OnClickRecharge()"
expect("the dot of payments after a look", state "node 'PayRedDot':IsActiveSelf()", false)
