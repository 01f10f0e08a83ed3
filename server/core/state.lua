-- What rules keep of a player, and what time does to it.

--- A part of a player, or of something else that is kept. The function that this returns gives the part, and makes
--- it when it is first asked for: so players from before a feature get theirs too.
function Part(name, make)
  return function(owner, ...)
    if owner[name] == nil then owner[name] = make(owner, ...) end
    return owner[name]
  end
end

--- The server's time in whole seconds.
function Now() return math.floor(host.Now()) end

-- A moment that has passed already has one of these names wherever a rule keeps it.
local passed = {since = true, last = true, sent = true, began = true, at = true}

--- A clock that was ahead has left moments in the future, on which everything would wait: they become now.
function BringBack(part, now)
  for key, value in pairs(part) do
    if type(value) == "table" then
      BringBack(value, now)
    elseif passed[key] and math.type(value) == "integer" and value > now then
      part[key] = now
    end
  end
end

local latest = 0

--- Before each request: brings back those who play if the clock was set back since the last one.
function CheckClock()
  local now = Now()
  if now < latest then
    for _, link in pairs(Links) do BringBack(link.player or {}, now) end
  end
  latest = now
end

--- The newest day that has begun, for a day begins only once, though the clock may step back and forth over its
--- border. One further ahead comes from a clock that was wrong.
function NewestDay(known, day) return known > day + 1 and day or math.max(known, day) end

-- The game's clocks are eight hours ahead of UTC, and its days begin at an hour of their own.
local dayLength = 24 * 3600
local function Ahead() return (8 - Setting("daily_time", 0)) * 3600 end

--- The number of the day in which a moment lies. Day 0 was a Thursday.
function DayOf(time) return (time + Ahead()) // dayLength end

--- The moment in which a day begins.
function DayBegins(day) return day * dayLength - Ahead() end

--- What counts for a single day, like Today(player).feverRuns; empty when the next one begins.
function Today(player)
  local day = DayOf(Now())
  local today = player.today or {day = 0}
  day = NewestDay(today.day, day)
  if day > today.day then today = {} end
  today.day, player.today = day, today
  return today
end

--- Full energy that comes back with time: as many values as there are places for it.
function FullEnergy(places, most)
  local energy = {last = Now()}
  for place = 1, places do energy[place] = most end
  return energy
end

--- Gives the energy what has come back by now: 1 for each interval, up to the most.
function Recover(energy, most, interval)
  local now = Now()
  local steps = math.max(now - energy.last, 0) // interval
  local full = true
  for place, value in ipairs(energy) do
    energy[place] = math.max(value, math.min(value + steps, most))
    full = full and energy[place] >= most
  end
  energy.last = full and now or energy.last + steps * interval
end

--- A number as the game keeps it in single precision, for prices that both work out.
function Single(value) return (string.unpack("f", string.pack("f", value))) end

--- A list of numbers as the text in which some messages carry it.
function ListText(list) return "[" .. table.concat(list, ",") .. "]" end

function Has(list, value)
  for _, one in ipairs(list) do
    if one == value then return true end
  end
  return false
end

--- The keys of a set, in order.
function Sorted(set)
  local keys = {}
  for key in pairs(set) do keys[#keys + 1] = key end
  table.sort(keys)
  return keys
end
