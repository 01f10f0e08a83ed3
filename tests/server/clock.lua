-- The clock steps back and forth over the hour at which a day begins, and is put right after it was years ahead.

local hour, day = 3600, 24 * 3600
local border = 20000 * day + (Tables.misc_confdaily_time.value[1] - 8) * hour
local midnight = 20000 * day - 8 * hour

local function clock(time) control {clock = time} end
local function visits() return done("C2S_SevenDayLogin").counts end
local function minute_online()
  done "C2S_AddTodayOnline"
  control {advance = 60}
  return done("C2S_AddTodayOnline").time
end

-- Back and forth: the day begins once.
clock(midnight - 60)
register "anna"
equal(visits(), 1)
done "C2S_Sign"
clock(midnight + 60)
done "C2S_Sign"
for _ = 1, 3 do
  clock(midnight - 60)
  refused "C2S_Sign"
  clock(midnight + 60)
  refused "C2S_Sign"
end
equal(done("C2S_SignInfo").SignedDays, 2)

clock(border - 60)
equal(visits(), 1)
clock(border)
equal(visits(), 2)
equal(minute_online(), 120)
for time = 240, 480, 120 do
  clock(border - 60)
  equal(visits(), 2)
  clock(border)
  equal(visits(), 2)
  equal(minute_online(), time, "today's time in the game")
end

-- Years ahead, and put right while the player is in the game, or before the next login.
for round, relog in ipairs {false, true} do
  local now = border + round * day
  clock(now + 3000 * day)
  visits()
  done "C2S_Sign"
  done "C2S_NextEventRefreshTime"
  control {advance = hour}
  done "C2S_BusinessEventRefresh"
  done("C2S_GetOfflineRevenue", {gold = 1})
  if relog then
    restart()
    clock(now)
    login "anna"
  else
    clock(now)
  end
  local event = done "C2S_NextEventRefreshTime"
  equal(event.Time <= now, true, "the visitor came by now, which")
  done "C2S_SignInfo"
  equal(done("C2S_OfflineRevenue").StrTime, 0)
  local before = visits()
  clock(now + 2 * hour)
  done "C2S_BusinessEventRefresh"
  equal(done("C2S_OfflineRevenue").Revenue > 0, true, "that there are takings")
  clock(now + day)
  equal(visits(), before + 1, "the visits")
  done "C2S_Sign"
end
