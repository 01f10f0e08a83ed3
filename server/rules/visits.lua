-- What is given for coming back: the calendar, and the presents of the first seven days.

local function DateOf(time) return (time + 8 * 3600) // (24 * 3600) end

--- The calendar: how many days of it are signed, and when and on which day the last was.
local Calendar = Part("calendar", function() return {days = 0, last = 0, day = 0} end)

-- A full calendar begins anew on the next day.
local function Signed(player)
  local calendar = Calendar(player)
  local known, today = calendar.day or DateOf(calendar.last), DateOf(Now())
  calendar.day = known > today + 1 and today or known  -- as in NewestDay
  local isToday = calendar.day >= today
  if not isToday and calendar.days >= #Rows "sign" then calendar.days = 0 end
  return calendar, isToday
end

--- Whether the player has signed for this day. Dates change at midnight, so it may have been done before the day began.
function HasSigned(player) return Signed(player).day >= Today(player).day end

Answer("C2S_SignInfo", function(_, player)
  local calendar = Signed(player)
  return {Result = 1, SignTime = calendar.last, SignedDays = calendar.days}
end)

Answer("C2S_Sign", function(_, player)
  local calendar, isToday = Signed(player)
  if isToday then Refuse {Msg = "signed already"} end
  local reward = Row("sign", calendar.days + 1).reward or Refuse {Msg = "no such day"}
  Give(player, reward[1], reward[2])
  calendar.days, calendar.last, calendar.day = calendar.days + 1, Now(), DateOf(Now())
  return {Result = 1}
end)

-- Days on which the player came, and the days whose presents are taken.
local Visits = Part("visits", function() return {count = 0, last = 0, taken = {}} end)

Answer("C2S_SevenDayLogin", function(_, player)
  local visits, day = Visits(player), Today(player).day
  if visits.last < day then visits.count = visits.count + 1 end
  visits.last = day
  local taken = Sorted(visits.taken)
  return {result = 1, counts = visits.count, getedAward = taken, hasRedDot = math.min(visits.count, #Rows "login_award") > #taken and 1 or 0}
end)

Answer("C2S_GetLoginAward", function(message, player)
  local visits, award = Visits(player), Row("login_award", message.day)
  if not award.id or award.id > visits.count or visits.taken[award.id] then Refuse() end
  Give(player, award.award[1], award.award[2])
  visits.taken[award.id] = true
  return {result = 1, day = award.id}
end)
