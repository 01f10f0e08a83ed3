-- A newcomer who knows nothing and does what the screens say: the tutorial's hand, the strip's task, the bubble of the
-- kitchen, hands over passers-by, coins, dots. He must get on: always have something that he can do, find passers-by where
-- a finger reaches them, and never earn less for long after he has bought something. MINUTES=60 shows the whole first hour,
-- SEED=2 another one.
include "shared/account.lua"
include "shared/lessons.lua"
include "shared/keeper.lua"
local minutes = tonumber(os.getenv "MINUTES" or 12)
random(tonumber(os.getenv "SEED" or 1))

server.lessons(true)
join("novice", "chestnut", "小栗", "GuideUIForm")

local function seconds() return math.floor(state "native.Engine.Clock.Shared():Real()") end
local begun = seconds()
local problems = {}
local function complain(...) problems[#problems + 1] = (...):format(select(2, ...)) end

-- Whom he could ask in -----------------------------------------------------------------------------------------------

--- Those who pass by, and the first of them whom a finger reaches.
local function passers_by()
  local names = state [[ (function()
    local list = {}
    for number, guest in pairs(shop().aiManager.customerMap) do if guest:CheckConsume() then list[#list + 1] = number end end
    return list
  end)() ]]
  local why
  for _, number in ipairs(names) do
    local guest = { name = "a passer-by", node = ("shop().aiManager.customerMap[%d]:GetNode()"):format(number) }
    local is_reached, problem = reachable(guest)
    if is_reached then return #names, guest end
    why = problem
  end
  return #names, nil, why
end

local touch = { seconds = 0, reached = 0, why = {} }
local function look_at_street()
  if front() ~= "MainCity_Info" then return end
  local count, guest, why = passers_by()
  if count == 0 then return end
  touch.seconds = touch.seconds + 1
  if guest then
    touch.reached = touch.reached + 1
  else
    why = tostring(why):match "outside the screen" or tostring(why):match "covered by.*/([^/]*/[^/]*)$" or tostring(why)
    touch.why[why] = (touch.why[why] or 0) + 1
  end
  return guest
end

-- What he does -------------------------------------------------------------------------------------------------------

--- Makes whatever shines.
local function cook(portions)
  for row = 1, 5 do
    local dish = ("PopWorktopUIForm/MakeModule#%d"):format(row)
    if not exists(dish) or not (portions or visible(dish .. "/low_stocks_tips")) then break end
    for _ = 1, portions or 3 do
      tap(dish .. "/Btn_Make")
      wait(0.3)
    end
    if portions then break end
  end
  home()
end

local function staff_all()
  open "ManageUIForm"
  wait(0.3)
  tap "OneKeySetStaffBtn"
  wait(1)
  home()
end

--- What the task sends him out for; else whatever shows a dot and leaves him half of what he has, a dish and a piece of
--- furniture by turns. For a larger restaurant he saves once he has half of what it takes.
local turn = 0
local function shop_for(judge, me)
  local function is_asked(how, what)
    if how.rise and how.shop == 0 then return true -- as the sign says
    elseif judge == 102 then return how.expand
    elseif judge == 204 or judge == 913 then return how.piece
    elseif judge == 301 then return how.dish and what:match " 1$"
    elseif judge == 304 or judge == 305 then return how.dish end
  end
  local lacks = visible "NextLevelBtn" and tonumber(text "NextLevelText":match "%d+" or 0)
  local saves = judge == 101 or judge == 102 or is_dear_errand(judge) or lacks and lacks <= me.Gold
  local best, best_rank
  for _, wish in ipairs(wishes()) do
    local how, rank = wish.buy, nil
    if is_asked(how, wish.what) and wish.gold <= me.Gold and wish.diamonds <= me.Diamonds then rank = 3e6 - wish.gold
    elseif not saves and not how.expand and wish.diamonds == 0 and wish.gold * 2 <= me.Gold then
      rank = ((turn % 2 == 0) == (how.dish ~= nil) and 2e6 or 1e6) - wish.gold
    end
    if rank and (not best or rank > best_rank) then best, best_rank = wish, rank end
  end
  if best then turn = turn + 1 end
  return best
end

local bought, last_task, last_shopping, away = "", "", 0, {} -- away: the minutes in which he was out on errands, or had just come back

--- He follows the strip once for each task: it must lead somewhere, or say where to look.
local function follow_strip()
  local task, strip = current_task()
  if not task or task.desc == last_task then return end
  last_task = task.desc
  print(("%14d s  %s"):format(seconds() - begun, strip))
  if not visible "GotoBtn" then return end
  tap "GotoBtn"
  wait(0.5)
  local form = front()
  if form == "MainCity_Info" and not visible "TipsUIForm" then complain("\"%s\" leads nowhere", task.desc) end
  shot(("task-%02d"):format(task.id))
  if form == "GuideUIForm" then return end
  if form == "PopWorktopUIForm" and task.judge == 302 then return cook(math.min(task.condition, 5)) end
  home()
  if is_errand(task.judge) then last_shopping = 0 end
end

--- He has a look at whatever a hand in the hub points at, and comes back.
local function follow_hint()
  for _, target in ipairs { "ExhibitionBtn", "PartnerToggle", "ExtraToggle", "BuildingToggle", "TalentTreeBtn" } do
    if visible(target .. "/GuideModule") then
      tap(target)
      wait(1)
      shot("hint-" .. target)
      if target == "ExtraToggle" then return true end
      if target:find "Btn" then home() end
      tap "MainToggle"
      return true
    end
  end
end

local function act(second, guest)
  if visible "ReceiveBtn" then return tap "ReceiveBtn" end
  if follow_hint() then return end
  if visible "ExtraPanel" then return tap "MainToggle" end -- it hides the coins
  follow_strip()
  if front() ~= "MainCity_Info" then return end
  if visible "FoodTip" then
    if not pcall(tap, "FoodTip/Click") then return end
    wait(0.5)
    return front() == "PopWorktopUIForm" and cook()
  end
  if pick_up_coin() then return end
  if guest and second % 4 == 0 then return pcall(tap, guest) end -- who may have gone by
  if visible "RoleManageRedDot" and state "ManageHelper.CheckAnySetCardInEmptyPos(SysDefine.currShopPid)" then return staff_all() end
  local task = current_task()
  if task and second - last_shopping >= 20 then
    last_shopping = second
    if run_errand(task) then
      for minute = second // 60 + 1, (seconds() - begun) // 60 + 2 do away[minute] = true end
      return
    end
    local wish = shop_for(task.judge, player())
    if wish then
      bought = bought .. " " .. wish.what
      buy(wish)
    elseif task.judge == 302 then
      open "PopWorktopUIForm"
      wait(0.3)
      cook(5)
    end
  end
end

-- Minute by minute ---------------------------------------------------------------------------------------------------

local function obey()
  if not follow_hand() then wait(0.2) end
end

--- What guests have paid and nobody has picked up yet, in all restaurants.
local function lying()
  return state [[ (function()
    local sum = 0
    for _, shop in pairs(SysDefine.dicShops) do
      for _, drop in ipairs(shop.lisGolds) do if drop:GetNode().tag == SysDefine.TAG_AI_GOLD then sum = sum + drop:Sum() end end
    end
    return sum
  end)() ]]
end

local incomes, purchases, reached = {}, {}, { 0 }
print "min level  income    held  touch  bought, task"
for minute = 1, minutes do
  local before, lay = { touch.reached, touch.seconds }, lying()
  bought = ""
  forget_messages()
  local shops = front() == "MainCity_Info" and state "#player().shopInfoList" or 1
  if shops > 1 then go_to_shop(minute % shops + 1) end -- he looks after each in turn
  while seconds() - begun < minute * 60 do
    local second = seconds() - begun
    local form = front()
    if form == "GuideUIForm" then obey()
    elseif form == "ItemGainUIForm" then take_rewards()
    elseif form == "MainCity_Info" then act(second, look_at_street())
    elseif visible(form .. "/ExitBtn") then tap(form .. "/ExitBtn") end
    wait(1)
  end

  local income = lying() - lay
  for _, coins in ipairs(sent "C2S_PickupGold") do income = income + coins.GoldNum end
  income = income * state "FloorReports.GoldRate(SysDefine.currShopPid)" // 100 -- a new dish or piece has guests pay more
  for _, coins in ipairs(sent "C2S_COIN_IN_COME") do income = income + coins.coinNum end
  for _, rush in ipairs(sent "C2S_FINISH_FEVER") do income = income + rush.goldSum end
  incomes[minute], purchases[minute] = income, bought ~= "" and bought
  local me = player()
  if not reached[me.Level] then reached[me.Level] = minute end
  local _, strip = current_task()
  local share = touch.seconds > before[2] and (touch.reached - before[1]) * 100 // (touch.seconds - before[2]) or -1
  print(("%3d %5d %7d %7d  %4d%% %s | %s"):format(minute, me.Level, income, me.Gold, share, bought, strip))
  io.stdout:flush()
  shot(("minute-%02d"):format(minute))
end

-- Whoever buys something earns less for three minutes at most. Minutes differ by a quarter when nothing is bought, and so the
-- mean of three by a seventh: "less" is what lies below even that. What is lost little by little shows in longer means.
-- Minutes in which he was away tell nothing, nor does a mean of few others.
local function mean(first, count)
  local sum, known = 0, 0
  for minute = first, first + count - 1 do
    if not away[minute] then sum, known = sum + incomes[minute], known + 1 end
  end
  return known * 2 > count and sum / known or 0 / 0
end

for minute = 4, minutes - 4 do
  if purchases[minute] then
    local before = mean(minute - 3, 3)
    local best = math.max(table.unpack(incomes, minute + 1, minute + 4))
    if best < before * 0.85 then
      complain("%d came in before%s in minute %d, and %d at most in the four minutes after", before // 1, purchases[minute], minute, best)
    end
  end
end
local long = 8
for minute = long + 1, minutes - 3 - long do
  if purchases[minute] then
    local before, after = mean(minute - long, long), mean(minute + 4, long)
    if after < before * 0.9 then
      complain("%d a minute came in before%s in minute %d, and %d later on", before // 1, purchases[minute], minute, after // 1)
    end
  end
end

print(("a passer-by could be touched in %d of %d seconds"):format(touch.reached, touch.seconds))
for why, count in pairs(touch.why) do print(("%6d s  %s"):format(count, why)) end
for level, minute in pairs(reached) do print(("level %d in minute %d"):format(level, minute)) end
for level, latest in pairs { [3] = 8, [4] = 25, [5] = 60 } do
  if minutes >= latest and (reached[level] or math.huge) > latest then complain("level %d came too late", level) end
end
if touch.reached * 2 < touch.seconds then complain "passers-by were out of reach most of the time" end
if #problems > 0 then error(table.concat(problems, "\n"), 0) end
