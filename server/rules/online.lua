-- Time in the game, and what the shops earn meanwhile.

-- The game reports once a minute. Time away counts for no more than that.
local reportTime = 60

--- Seconds in the game: {total, last (when they were last counted)}.
Online = Part("online", function() return {total = 0, last = Now()} end)

local function Count(player)
  local online, today = Online(player), Today(player)
  local seconds = math.max(0, math.min(Now() - online.last, reportTime))
  online.last = Now()
  online.total = online.total + seconds
  today.online = (today.online or 0) + seconds
  return today.online
end

--- The same up to now. Nothing that the game asks for is left out.
function TimePlayed(player)
  Count(player)
  return Online(player).total
end
AfterAny(TimePlayed)

Answer("C2S_TodayOnlineTime", function(_, player)
  return {result = 1, time = Count(player), received = ListText(Sorted(Today(player).onlineAwards or {}))}
end)

Answer("C2S_OnlineAward", function(message, player)
  local award, taken = Row("online_award", message.id), Today(player).onlineAwards or {}
  if not award.id or taken[award.id] or Count(player) < award.time then Refuse() end
  Give(player, award.award[1], award.award[2])
  taken[award.id] = true
  Today(player).onlineAwards = taken
  return {result = 1}
end)

Answer("C2S_AddTodayOnline", function(_, player)
  return {
    result = 1, time = Count(player), comfort = Comfort(player), totalOnlineTime = Online(player).total,
    buffRate = ComfortRate(player),
  }
end)

-- The cashiers' till: gold comes in from one collection to the next, until it is full.
local Till = Part("till", function() return {since = Now(), kept = 0} end)

local function TimeSoFar(player) return math.max(Now() - Till(player).since, 0) end

-- Whoever sits at a restaurant's till takes money for eight hours, and a minute more for each point that they are good at it.
local function TillTime(player, shop)
  local cashier = Cashier(player, shop)
  return cashier and 8 * 3600 + 60 * cashier[4] or 0
end

-- Each restaurant sells a portion of each of its dishes in half an hour, at what beginners take for it.
local function Revenue(player)
  local sold = 0
  for _, shop in ipairs(Shops(player)) do
    local time = math.min(TimeSoFar(player), TillTime(player, shop))
    for dish in pairs(Dishes(shop, player)) do sold = sold + time * Row("food", dish).price[1][2] end
  end
  return (Till(player).kept or 0) + sold // 1800
end

--- Changes who sits at the tills, which leaves in them what came in before.
function ChangeCashiers(player, change)
  local revenue = Revenue(player)
  change()
  if Revenue(player) ~= revenue then player.till = {since = Now(), kept = revenue} end
end

Answer("C2S_OfflineRevenue", function(_, player)
  local longest = 0
  for _, shop in ipairs(Shops(player)) do longest = math.max(longest, TillTime(player, shop)) end
  return {Result = 1, StrTime = TimeSoFar(player), Revenue = Revenue(player), TimeMax = longest}
end)

-- What the game believes to get doesn't matter.
Answer("C2S_GetOfflineRevenue", function(_, player)
  player.gold = player.gold + Revenue(player)
  player.till = {since = Now(), kept = 0}
  return {result = 1}
end)
