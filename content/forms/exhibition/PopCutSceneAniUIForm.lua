-- The fair begins: code moves Lanterns, Stalls, Front and the words in. What catches touches lies over the mask.
local function word(name, x, y) return Node { "At", x = x, y = y, width = 220, height = 220, Image { name, picture = "common/empty", width = 220, height = 220, touch = false } } end
local lights = { "Lanterns" }
for i = 1, 6 do lights[i + 1] = Image { "Lantern" .. i, picture = "artword/fair_lantern", x = -630 + 180 * i, top = i % 2 == 0 and 60 or -20, touch = false } end

return Node { "PopCutSceneAniUIForm",
  Image { "Dusk", colour = "#ae9199", fill = true },
  Image { "Sky", picture = "combat/fair_sky", left = 0, right = 0, top = 0, bottom = 700, touch = false },
  Image { "Rays", picture = "artword/fair_rays", width = 1040, height = 1040, y = 270, touch = false },
  Node(lights),
  Node { "Stalls", Image { "Ground", colour = "#b39888", left = 0, right = 0, bottom = -400, height = 420, touch = false }, Image { "Street", picture = "combat/bg_exhibition0", width = 1420, height = 710, bottom = 0, touch = false } },
  Node { "Front", Image { "Near", picture = "combat/bg_exhibition1", width = 1420, height = 710, bottom = 0, touch = false } },
  word("Img_font", -400, 210), word("Img_font (1)", -200, 270), word("Img_font (2)", 0, 290), word("Img_font (3)", 200, 270), word("Img_font (4)", 400, 210),
  Button { "Skip_btn", colour = { "white", 0 }, fill = true, shrinks = false,
    Text { "Hint", text = "点一下，快一点", style = "on_picture", bottom = 130, height = 60 },
  },
}
