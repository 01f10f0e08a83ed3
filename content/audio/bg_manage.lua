-- An easy afternoon in the shop: a guitar sways, the music box and the accordion take turns. Others play it at a beat of their own.

local chords = {
  F = { "F2", "C3", "A3+C4+E4" }, Dm = { "D3", "A2", "A3+C4+F4" }, Gm = { "G2", "D3", "Bb3+D4+F4" }, C = { "C3", "G2", "Bb3+D4+E4" },
  Bb = { "Bb2", "F3", "A3+D4+F4" }, Am = { "A2", "E3", "G3+C4+E4" },
}

local function accompany(names)
  local bass, guitar, brush = {}, {}, {}
  for name in names:gmatch "%S+" do
    local low, other, high = table.unpack(chords[name])
    bass[#bass + 1] = low .. ":1.5 " .. other .. ":0.5 " .. other .. ":1.5 " .. low .. ":0.5"
    guitar[#guitar + 1] = high .. ":0.8 -:0.7 " .. high .. ":0.4 -:0.6 " .. high .. ":0.9 -:0.6"
    brush[#brush + 1] = "- C5:0.5 C5:0.5 - C5:0.5 C5:0.5"
  end
  local function joined(bars) return table.concat(bars, " | ") end
  return joined(bass), joined(guitar), joined(brush)
end

local first = "C5 A4 C5 D5 | F5:2 D5 C5 | Bb4 D5 F5 G5 | E5:3 - | A5 G5 F5 C5 | D5:2 F5 D5 | Bb4 A4 G4 Bb4 | C5:3 -"
local middle = "D5:1.5 F5:0.5 Bb5 A5 | G5:2 E5 C5 | C5 E5 A5 G5 | F5:3 - | G5 Bb5 A5 G5 | E5 G5 C6 Bb5 | A5:2 F5:2 | F5:3 -"
-- Small remarks in the long notes.
local remarks = "-:4 | -:4 | -:4 | -:2 G6 E6 | -:4 | -:4 | -:4 | -:2 E6 G6 | -:4 | -:4 | -:4 | -:2 A6 F6 | -:4 | -:4 | -:4 | -:2 C6 F6"

local bass, guitar, brush = accompany(("F Dm Gm C F Dm Gm C Bb C Am Dm Gm C F F "):rep(2))

return Tune { beat = ... or 0.4, bar = 4, loop = true, room = 0.22,
  Part { "bells", volume = 0.26, pan = 0.15, first .. " | " .. middle },
  Part { "accordion", volume = 0.2, pan = 0.15, at = 64, first .. " | " .. middle },
  Part { "bells", volume = 0.15, pan = -0.4, at = 64, remarks },
  Part { "guitar", volume = 0.2, pan = -0.25, guitar },
  Part { "bass", volume = 0.4, bass },
  Part { "brush", volume = 0.03, pan = 0.3, brush },
}
