-- Below at midnight: the bass goes on tiptoe, the music box opens a jar, and somebody chews in time.
local chords = {
  Am = { "A2", "E3", "A3+C4+E4" }, Dm = { "D3", "A2", "A3+D4+F4" }, E = { "E3", "B2", "G#3+B3+E4" }, F = { "F2", "C3", "A3+C4+F4" }, C = { "C3", "G2", "G3+C4+E4" }, G = { "G2", "D3", "G3+B3+D4" },
}
local bass, guitar, chews = {}, {}, {}
for name in ("Am Am Dm Am F C E E Am Am Dm Am F E Am Am F C G Am F C E E F C G Am Dm E Am Am"):gmatch "%S+" do
  local low, other, high = table.unpack(chords[name])
  bass[#bass + 1] = low .. ":0.5 -:1.5 " .. other .. ":0.5 -:1.5"
  guitar[#guitar + 1] = "- " .. high .. ":0.4 -:1.6 " .. high .. ":0.4 -:0.6"
  chews[#chews + 1] = "- C5:0.5 C5:0.5 - C5"
end
local function joined(bars) return table.concat(bars, " | ") end

local sneaks = "A4:0.5 -:0.5 C5:0.5 -:0.5 E5 - | E5:0.5 D#5:0.5 E5 -:2 | F5:0.5 -:0.5 D5:0.5 -:0.5 A4 - | C5:0.5 B4:0.5 A4 -:2"
local opens = "A4 C5 F5:2 | E5:1.5 D5:0.5 C5:2 | B4 C5 D5 B4 | G#4:3 -"
local caught = "A4 C5 F5:2 | E5 D5 C5 B4 | A4:3 - | -:4"
local alone = "F5:1.5 E5:0.5 F5 A5 | G5:1.5 F5:0.5 E5:2 | D5 E5 D5 B4 | C5:3 -"
local home = "F5:1.5 E5:0.5 D5 F5 | E5 D5 C5 B4 | A4:3 - | -:4"
local answers = "-:4 | -:2 A5:0.5 G#5:0.5 A5 | -:4 | -:2 E5:0.5 D#5:0.5 E5"

return Tune { beat = 0.36, bar = 4, loop = true, room = 0.34,
  Part { "bells", volume = 0.26, pan = 0.25, joined { sneaks, opens, sneaks, caught, alone, opens, alone, home } },
  Part { "accordion", volume = 0.1, pan = -0.3, joined { answers, "-:4 | -:4 | -:4 | -:4", answers, "-:4 | -:4 | -:4 | -:4", answers, "-:4 | -:4 | -:4 | -:4", answers, "-:4 | -:4 | -:4 | -:4" } },
  Part { "guitar", volume = 0.15, pan = -0.1, joined(guitar) },
  Part { "bass", volume = 0.42, joined(bass) },
  Part { "brush", volume = 0.03, pan = 0.3, joined(chews) },
}
