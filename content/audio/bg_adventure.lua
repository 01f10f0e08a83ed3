-- Upriver: boots keep time, the accordion whistles what the music box answers from the far bank.
local chords = {
  C = { "C3", "G2", "E3+G3+C4" }, F = { "F2", "C3", "F3+A3+C4" }, G = { "G2", "D3", "F3+G3+B3" }, Am = { "A2", "E3", "E3+A3+C4" }, Dm = { "D3", "A2", "F3+A3+D4" }, Em = { "E3", "B2", "E3+G3+B3" },
}
local bass, guitar, boots = {}, {}, {}
for name in ("C C F C Am Dm G G C C F C F G C C F F Em Am Dm G C C F F Em Am Dm G C C"):gmatch "%S+" do
  local low, other, high = table.unpack(chords[name])
  bass[#bass + 1] = low .. " - " .. other .. " -"
  guitar[#guitar + 1] = "- " .. high .. ":0.6 -:1.4 " .. high .. ":0.6 -:0.4"
  boots[#boots + 1] = "C5 C5:0.5 C5:0.5 C5 C5"
end
local function joined(bars) return table.concat(bars, " | ") end

local whistles = "G4 C5 E5:1.5 D5:0.5 | C5 E5 G5:2 | A5 G5 F5:1.5 E5:0.5 | E5:3 - | C5 E5 A5:1.5 G5:0.5 | F5 E5 D5:2 | D5 E5 F5 D5 | G5:3 -"
local arrives = "G4 C5 E5:1.5 D5:0.5 | C5 E5 G5:2 | A5 G5 F5:1.5 E5:0.5 | E5:3 - | F5 A5 C6:1.5 A5:0.5 | G5 F5 D5 B4 | C5:3 - | -:4"
local answers = "-:4 | -:2 C6 G5 | -:4 | -:2 G5 C6 | -:4 | -:2 F5 A5 | -:4 | -:2 B5 D6"
local wide = "A5:1.5 G5:0.5 F5 A5 | C6:2 A5:2 | G5:1.5 F5:0.5 E5 G5 | A5:3 - | F5 A5 D6 C6 | B5 A5 G5 F5 | E5:1.5 D5:0.5 E5 G5 | C5:3 -"

return Tune { beat = 0.34, bar = 4, loop = true, room = 0.22,
  Part { "accordion", volume = 0.2, pan = -0.25, joined { whistles, arrives, wide, wide } },
  Part { "bells", volume = 0.24, pan = 0.35, joined { answers, answers, wide, wide } },
  Part { "guitar", volume = 0.2, pan = -0.1, joined(guitar) },
  Part { "bass", volume = 0.4, joined(bass) },
  Part { "brush", volume = 0.035, pan = 0.2, joined(boots) },
}
