-- Clouds that close over the street while a restaurant is rebuilt. The game moves them all to the middle; their pivots
-- spread them over the screen there.
local clouds = { "PopCloudsAniUIForm",
  Image { "Sky", colour = { "white", 0 }, fill = true },
  Image { "Rainbow", picture = "ui/rainbow", colour = { "white", 0 }, y = 420 },
}
local width, height = 2140, 1070
for i, place in ipairs { { -1, 745 }, { 1, 690 }, { 1, -690 }, { -1, -760 }, { -1, -60 }, { 1, 20 } } do
  local side, y = place[1], place[2]
  clouds[#clouds + 1] = Image { "cloud_" .. i, picture = "ui/cloud", x = side * 1800, y = 0, width = width, height = height,
    pivot = { 0.5 - side * 330 / width, 0.5 - y / height } }
end
return Node(clouds)
