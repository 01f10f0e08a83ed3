-- Clouds that close over the street while a restaurant is rebuilt. The game moves them all to the middle; their pivots
-- spread them over the screen there.
return Node(Soft(Clouds({ "PopCloudsAniUIForm",
  Image { "Sky", colour = { "white", 0 }, fill = true },
  Image { "Rainbow", picture = "ui/rainbow", colour = { "white", 0 }, y = 330 },
}, true)))
