-- The clock steps back and forth over the hour at which a day begins, and is put right after it was years ahead.

local hour, day = 3600, 24 * 3600
local border = 20000 * day + (Tables.misc_confdaily_time.value[1] - 8) * hour
local midnight = 20000 * day - 8 * hour

local function clock(time) control {clock = time} end
local function visits() return done(1078).counts end
local function minute_online()
  done(115)
  control {advance = 60}
  return done(115).time
end

-- Back and forth: the day begins once.
clock(midnight - 60)
register "anna"
equal(visits(), 1)
done(1053)
clock(midnight + 60)
done(1053)
for _ = 1, 3 do
  clock(midnight - 60)
  refused(1053)
  clock(midnight + 60)
  refused(1053)
end
equal(done(1052).SignedDays, 2)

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
  done(1053)
  done(1056)
  control {advance = hour}
  done(1057)
  done(119, {gold = 1})
  if relog then
    restart()
    clock(now)
    login "anna"
  else
    clock(now)
  end
  local event = done(1056)
  equal(event.Time <= now, true, "the visitor came by now, which")
  done(1052)
  equal(done(104).StrTime, 0)
  local before = visits()
  clock(now + 2 * hour)
  done(1057)
  equal(done(104).Revenue > 0, true, "that there are takings")
  clock(now + day)
  equal(visits(), before + 1, "the visits")
  done(1053)
end
