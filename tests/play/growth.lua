-- How a new restaurant grows in three hours under a player who does what it asks for: cooks, picks up the coins, asks
-- people in, does the tasks, learns dishes, furnishes, rises, and opens a second restaurant. Tells minute by minute what
-- comes in, what goes out, and what for. HOURS=8 shows how it goes on.
include "shared/account.lua"
include "shared/floor.lua"
include "shared/keeper.lua"
local minutes = 60 * tonumber(os.getenv "HOURS" or 3)

join("chef1", "chestnut", "小栗")

local opened                     -- when the second restaurant did
local reached = {}               -- when the first one rose to each level
local wanted = {}                -- by restaurant: the gold that all would cost that it could have
local pocket = 0                 -- what may go into small things while the player saves for a large one

-- The order in which a good player buys: what makes the restaurants larger, tables where there are none, what the main task
-- asks for, dishes by what they bring, then the cheapest furniture.
local function rank(wish, task)
  local how = wish.buy
  if how.rise then return how.shop == 0 and 1e10 or 1e8 end
  if how.expand then return 1e9 end
  if how.empty then return 1e7 end
  if is_asked_for(wish, task) then return 1e6 + 1e6 / (wish.gold + 1) end
  return how.dish and 1e5 + 1e5 * wish.raises / (wish.gold + 100) or 1e5 / (wish.gold + 1)
end

--- What the player buys next. Half of what comes in is saved while a restaurant could grow.
local function choose(list, me, earned)
  local growing = false
  for _, wish in ipairs(list) do growing = growing or wish.large end
  pocket = growing and math.min(pocket + earned // 2, me.Gold) or me.Gold
  local best, task = nil, current_task()
  for _, wish in ipairs(list) do
    local means = wish.large and me.Gold or pocket
    if wish.gold <= means and wish.diamonds <= me.Diamonds and (not best or rank(wish, task) > rank(best, task)) then best = wish end
  end
  if best then pocket = math.max(pocket - best.gold, 0) end
  return best
end

--- Three seconds at the restaurant on screen.
local function serve(beat, minute)
  wait(3)
  tend(opened and 4 or 0)
  if beat % 2 == 0 then ask_somebody_in() end
  if opened and beat == 10 then go_to_shop(minute % 2 + 1) end
  if visible "ReceiveBtn" and pcall(tap, "ReceiveBtn") then -- unless somebody new comes just then
    wait(0.5)
    home()
    if state "SysDefine.currShopPid == 0 and ManageHelper.CheckAnySetCardInEmptyPos(0)" then staff() end
  end
end

print "min level  earned   spent    held  bought"
local incomes, quiet, longest_quiet, requests, problems = {}, 0, 0, 0, {}
local function complain(...) problems[#problems + 1] = (...):format(select(2, ...)) end

for minute = 1, minutes do
  local before = player().Gold
  for beat = 1, 18 do serve(beat, minute) end
  incomes[minute] = player().Gold - before -- without what errands cost
  local errand = current_task()
  if errand then run_errand(errand) end

  local me, list = player(), wishes()
  local recent = 0
  for i = math.max(1, minute - 4), minute do recent = recent + incomes[i] / math.min(minute, 5) end

  -- Always something within reach, never everything that both restaurants could have.
  local nearest, all = math.huge, 0
  for i = #list, 1, -1 do
    local wish = list[i]
    nearest, all = math.min(nearest, wish.gold), all + wish.gold
    wish.large = wish.buy.rise or wish.buy.expand
    if wish.buy.expand and (opened or me.Level < 3) then table.remove(list, i) end -- one after the other
  end
  if nearest > me.Gold + 10 * recent then complain("minute %d: the nearest thing costs %d", minute, nearest) end
  wanted[state "SysDefine.currShopPid"] = all
  all = 0
  for _, gold in pairs(wanted) do all = all + gold end
  if all <= me.Gold then complain("minute %d: everything can be had for %d", minute, all) end

  local wish = choose(list, me, incomes[minute])
  quiet = wish and 0 or quiet + 1
  if minute <= 180 then longest_quiet = math.max(longest_quiet, quiet) end
  if wish then
    buy(wish)
    local before = requests
    requests = 0
    for _, request in ipairs { "C2S_RestrUpgrade", "C2S_ShopUpgrade", "C2S_ShopExpend", "C2S_BuyFurniture", "C2S_DevelopFood" } do requests = requests + #sent(request) end
    if requests == before then complain("minute %d: %s couldn't be bought", minute, wish.what) end
    if wish.buy.rise and wish.buy.shop == 0 then reached[player().Level] = minute end
    if wish.buy.expand then opened = minute end
  end
  print(("%3d %5d %7d %7d %7d  %s"):format(minute, me.Level, incomes[minute], wish and wish.gold or 0, me.Gold - (wish and wish.gold or 0),
    wish and wish.what or ""))

  if minute % 10 == 0 then
    local wrong = floor_problems()
    if wrong ~= "" then -- somebody may stand where he stood ten minutes ago
      wait(3)
      wrong = floor_problems()
    end
    if wrong ~= "" then complain("minute %d: %s", minute, wrong) end
  end
end

local function by(what, minute, latest)
  print(("%s after %s minutes"):format(what, minute or "no"))
  if (minute or math.huge) > latest then complain("%s came too late", what) end
end
for level, latest in ipairs { 0, 5, 12, 30, 75, 130 } do
  if level > 1 then by("level " .. level, reached[level], latest) end
end
by("the second restaurant", opened, 80)

local function income(from, to)
  local sum = 0
  for minute = from, to do sum = sum + incomes[minute] end
  return sum // (to - from + 1)
end
local early, late = income(10, 40), income(150, 180)
print(("%d coins a minute at first, %d in the third hour; at most %d minutes without buying anything"):format(early, late, longest_quiet))
if late < 2.5 * early then complain "the restaurant earns hardly more than at first" end
if longest_quiet > 8 then complain "there was nothing to buy for too long" end
if #problems > 0 then error(table.concat(problems, "\n"), 0) end
