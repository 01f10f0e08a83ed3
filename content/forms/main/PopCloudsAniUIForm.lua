-- Clouds that close over the street while a restaurant is rebuilt.
local clouds = { "PopCloudsAniUIForm",
  Image { "Sky", colour = { "white", 0 }, fill = true },
  Image { "Rainbow", picture = "ui/rainbow", colour = { "white", 0 }, y = 420 },
}
for i, at in ipairs { { -1100, 500 }, { 1100, 620 }, { -1200, 40 }, { 1200, 120 }, { -1050, -480 }, { 1050, -560 } } do
  clouds[#clouds + 1] = Image { "cloud_" .. i, picture = "ui/cloud", x = at[1], y = at[2], width = 1640, height = 820, scale = 1.5 }
end
return Node(clouds)
