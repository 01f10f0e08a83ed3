-- A duel: the accordion insists that it isn't hungry, the music box offers another spoonful. In the end they sing the same.

local chords = {
  Am = { "A2", "E3", "A3+C4+E4" }, E = { "E2", "B2", "G#3+B3+E4" }, Dm = { "D3", "A2", "A3+D4+F4" }, G = { "G2", "D3", "G3+B3+F4" }, C = { "C3", "G2", "G3+C4+E4" }, F = { "F2", "C3", "A3+C4+F4" },
}
local bass, guitar, brush = {}, {}, {}
for name in ("Am Am E Am Dm Am E E Am Am E Am Dm G C E Dm G C F Dm Am E E Dm G C F Dm E Am Am"):gmatch "%S+" do
  local low, other, high = table.unpack(chords[name])
  bass[#bass + 1] = low .. " - " .. other .. " " .. low .. ":0.5 " .. other .. ":0.5"
  guitar[#guitar + 1] = "- " .. high .. ":0.5 -:0.5 - " .. high .. ":0.5 " .. high .. ":0.5"
  brush[#brush + 1] = "C5:0.5 C5:0.5 C5 C5:0.5 C5:0.5 C5"
end

local denies = "A4 C5 E5:1.5 D5:0.5 | C5 A4 -:2 | B4 D5 G#5:1.5 F5:0.5 | E5 C5 -:2 | -:4 | -:4 | -:4 | -:4"
local denies_less = "A4 C5 E5:1.5 D5:0.5 | C5 A4 -:2 | B4:0.5 C5:0.5 B4 G#4:2 | A4:2 -:2 | -:4 | -:4 | -:4 | -:4"
local offers = "-:4 | -:4 | -:4 | -:4 | F5:0.5 G5:0.5 A5 F5 D5 | E5:0.5 F5:0.5 E5 C5:2 | D5:0.5 C5:0.5 B4 D5 G#5 | E5:3 -"
local offers_more = "-:4 | -:4 | -:4 | -:4 | F5:0.5 G5:0.5 A5 F5 D5 | G5:0.5 A5:0.5 B5 G5 F5 | E5 G5 C6 G5 | G#5:3 -"
local both = "A5:1.5 G5:0.5 F5 A5 | G5:1.5 F5:0.5 D5 B4 | C5 E5 G5 C6 | A5:3 - | F5:1.5 E5:0.5 D5 F5 | E5:1.5 D5:0.5 C5 A4 | B4 E5 G#5 B5 | E5:3 -"
local agreed = "A5:1.5 G5:0.5 F5 A5 | G5:1.5 F5:0.5 D5 B4 | C5 E5 G5 C6 | A5:3 - | F5 D5 A5 F5 | E5 G#5 B5 G#5 | A5:2 E5 C5 | A4:3 -"
local function joined(bars) return table.concat(bars, " | ") end

return Tune { beat = 0.26, bar = 4, loop = true, room = 0.18,
  Part { "accordion", volume = 0.24, pan = -0.35, joined { denies, denies_less, both, agreed } },
  Part { "bells", volume = 0.3, pan = 0.35, joined { offers, offers_more, both, agreed } },
  Part { "guitar", volume = 0.2, pan = -0.15, joined(guitar) },
  Part { "bass", volume = 0.42, joined(bass) },
  Part { "brush", volume = 0.035, pan = 0.2, joined(brush) },
}
