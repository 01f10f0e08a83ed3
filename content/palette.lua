-- The colours of the game. Drawings write them as $name, layouts take them by name.
return {
  -- Lines and letters.
  ink = "#5a3825",
  inkSoft = "#96704f",
  white = "#fffdf6",

  -- Paper: panels, pages, fields.
  paper = "#fff5df",
  paperShade = "#f7e5c3",
  paperEdge = "#e9cf9f",
  shadow = "#3a1f10",

  -- What can be tapped, and nothing else.
  accent = "#f5913d",
  accentLight = "#ffb866",
  accentShade = "#dd7226",

  -- What things are made of.
  wood = "#b97a4a",
  woodLight = "#d49a63",
  woodShade = "#935b35",
  brick = "#c96b4b",
  brickShade = "#a9523a",
  plaster = "#f8e3bb",
  plasterShade = "#ecca94",
  glow = "#ffd778",
  glowLight = "#fff0b8",
  leaf = "#7fa65a",
  leafShade = "#5d8446",
  tomato = "#e0604a",
  tomatoShade = "#bf4636",
  berry = "#c9577a",
  sea = "#5f93a0",
  seaShade = "#44727f",
  stone = "#a39a92",
  stoneShade = "#847a74",
  chestnut = "#a55b32",
  chestnutLight = "#cd8450",
  chestnutShade = "#7c3f22",
  skin = "#f9cfa4",
  night = "#3c5068",
  nightShade = "#2c3b52",

  -- Ranks of things, plain to rare.
  rank1 = "#a9a29a",
  rank2 = "#7fa65a",
  rank3 = "#5f93c0",
  rank4 = "#a374c4",
  rank5 = "#f0a93a",
}
