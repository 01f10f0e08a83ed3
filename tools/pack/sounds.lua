-- Music and sounds, written as notes. A file of content/audio returns one tune, named like the file, or several by name:
--
--   Tune { beat = 0.4, bar = 3, loop = true,
--     Part { "piano", volume = 0.8, pan = -0.2, "E5:2 D5 | C5:2 G4 | C4+E4+G4:3" },
--   }
--
-- A note lasts one beat unless it says how many; notes joined by + sound together, "-" is a rest. Bars are checked.
-- Instruments stand in content/audio/instruments.lua; what their numbers mean, in Tune.hpp.

local instruments
local steps = { C = -9, D = -7, E = -5, F = -4, G = -2, A = 0, B = 2 } -- half tones from the A of the same octave
local problem

local function fail(what) error(problem .. ": " .. what, 0) end

local function pitch(note)
  local letter, sign, octave = note:match "^([A-G])([#b]?)(%d)$"
  if not letter then fail("there is no note " .. note) end
  local step = steps[letter] + (sign == "#" and 1 or sign == "b" and -1 or 0) + 12 * (tonumber(octave) - 4)
  return 440 * 2 ^ (step / 12)
end

function Part(given) return given end

-- The part's notes, and how many beats it takes.
local function read(part, tune, notes)
  local name, text = part[1], part[2]
  if not instruments[name] then fail("there is no instrument " .. name) end
  local beat, in_bar, bars = part.at or 0, 0, 1
  for word in text:gmatch "%S+" do
    if word == "|" then
      if math.abs(in_bar - (tune.bar or in_bar)) > 1e-6 then fail(name .. ": bar " .. bars .. " has " .. ("%g"):format(in_bar) .. " beats") end
      in_bar, bars = 0, bars + 1
    else
      local sounds, length = word:match "^([^:]+):?([%d.]*)$"
      length = tonumber(length) or 1
      for note in (sounds ~= "-" and sounds or ""):gmatch "[^+]+" do
        notes[#notes + 1] = {
          instrument = name,
          start = beat * tune.beat,
          length = length * tune.beat,
          pitch = pitch(note),
          -- The first beat of a bar leads.
          volume = (part.volume or 1) * (in_bar == 0 and 1 or 0.86),
          pan = part.pan or 0,
        }
      end
      beat, in_bar = beat + length, in_bar + length
    end
  end
  return beat
end

function Tune(given)
  given.beat = given.beat or 1
  local notes, beats, used = {}, 0, {}
  for _, part in ipairs(given) do
    beats = math.max(beats, read(part, given, notes))
    used[part[1]] = instruments[part[1]]
  end
  return { notes = notes, instruments = used, length = beats * given.beat, loops = given.loop == true, room = given.room or 0.2 }
end

return function()
  local found = {}
  if not exists(content .. "/audio") then return found end
  instruments = dofile(content .. "/audio/instruments.lua")
  for _, file in ipairs(files(content .. "/audio")) do
    local name = file:match "^(.*)%.lua$"
    if name and name ~= "instruments" then
      problem = "audio/" .. file
      local made = dofile(content .. "/audio/" .. file)
      for key, tune in pairs(made.notes and { [name] = made } or made) do found[#found + 1] = { name = key, tune = tune } end
    end
  end
  table.sort(found, function(a, b) return a.name < b.name end)
  return found
end
