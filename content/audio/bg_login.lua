-- The waltz before the door: an accordion walks down the street, a music box answers it.

local chords = {
  C = { "C3", "G2", "E4+G4" }, Am = { "A2", "E3", "E4+A4" }, F = { "F2", "C3", "F4+A4" }, Fm = { "F2", "C3", "F4+Ab4" },
  Dm = { "D3", "A2", "F4+A4" }, G = { "G2", "D3", "F4+B4" }, A = { "A2", "E3", "G4+C#5" }, D = { "D3", "A2", "F#4+C5" },
  C7 = { "C3", "G2", "E4+Bb4" },
}

-- Bass on one, the guitar on two and three. A chord that stays changes its bass.
local function accompany(names)
  local bass, guitar, brush, last = {}, {}, {}, nil
  for name in names:gmatch "%S+" do
    local low, other, high = table.unpack(chords[name])
    local stays = name == last
    bass[#bass + 1] = (stays and other or low) .. ":2 -"
    guitar[#guitar + 1] = "- " .. high .. ":0.9 -:0.1 " .. high .. ":0.8 -:0.2"
    brush[#brush + 1] = "- C5 C5:0.5 C5:0.5"
    last = not stays and name or nil
  end
  local function joined(bars) return table.concat(bars, " | ") end
  return joined(bass), joined(guitar), joined(brush)
end

local first = "E5:2 D5 | C5:2 G4 | A4 C5 F5 | E5:3 | D5:2 E5 | F5:2 A5 | G5 F5 D5 | G5:2 - | "
  .. "E5:1.5 F5:0.5 E5:0.5 D5:0.5 | C5:2 G4 | A4 C5 F5 | E5:2 A5 | A5 F5 D5 | B4 D5 F5 | E5:2 D5 | C5:2 -"
local middle = "A5:2 C6 | A5 F5 A5 | G5:2 E5 | G5:3 | F5:2 G5 | F5 D5 B4 | E5:2 C5 | E5 G5 Bb5 | "
  .. "A5:2 C6 | Ab5:2 C6 | G5:2 E5 | C#5 E5 G5 | F#5:2 A5 | D5 E5 F#5 | G5:3 | G5 F5 D5"
-- What the music box adds when the first part comes back, in the long notes of the tune.
local answer = "- G6 E6 | - E6 C6 | -:3 | - G6:0.5 C7:0.5 G6 | - F6 A6 | - A6 F6 | -:3 | - B6 D7 | "
  .. "- G6 E6 | - E6 C6 | -:3 | - C#6 E6 | -:3 | - F6 D6 | - G6 F6 | E6 G6 C7"

local bass, guitar, brush = accompany(
  "C Am F C Dm Dm G G C Am F A Dm G C C " ..
  "F F C C G G C C7 F Fm C A D D G G " ..
  "C Am F C Dm Dm G G C Am F A Dm G C C")

return Tune { beat = 0.4, bar = 3, loop = true, room = 0.24,
  Part { "accordion", volume = 0.3, pan = 0.12, first .. " | " .. middle .. " | " .. first },
  Part { "bells", volume = 0.2, pan = -0.4, at = 96, answer },
  Part { "guitar", volume = 0.2, pan = -0.25, guitar },
  Part { "bass", volume = 0.42, bass },
  Part { "brush", volume = 0.035, pan = 0.3, brush },
}
