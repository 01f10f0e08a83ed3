-- A walk without an aim: the guitar strolls, the music box bends down for something and finds it.
local chords = { D = { "D3", "A3", "D4+F#4" }, G = { "G2", "D3", "B3+D4" }, A = { "A2", "E3", "C#4+E4" }, Bm = { "B2", "F#3", "B3+D4" }, Em = { "E3", "B3", "G3+E4" } }
local bass, guitar = {}, {}
for name in ("D G D A Bm G Em A D G D A Bm Em A D"):gmatch "%S+" do
  local low, other, high = table.unpack(chords[name])
  bass[#bass + 1] = low .. ":3"
  guitar[#guitar + 1] = other .. " " .. high .. " " .. high
end
local function joined(bars) return table.concat(bars, " | ") end
local looks = "F#5:2 E5 | D5 B4:2 | A4 D5 F#5 | E5:3 | F#5:2 A5 | G5 D5:2 | E5 F#5 G5 | E5:3"
local finds = "F#5:2 E5 | D5 B4:2 | A4 D5 F#5 | A5:3 | B5 A5 F#5 | G5 E5:2 | C#5 E5 G5 | D5:3"

return Tune { beat = 0.42, bar = 3, loop = true, room = 0.26,
  Part { "bells", volume = 0.28, pan = 0.2, joined { looks, finds } },
  Part { "guitar", volume = 0.22, pan = -0.25, joined(guitar) },
  Part { "bass", volume = 0.32, joined(bass) },
}
