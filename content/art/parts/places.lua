-- The places along the river, in the order of the chapters. scenery.lua draws them, and has all pieces.
-- far: from the farthest on · on_river, beside, near: what stands there, where along the way (0 to 1200) and at what
-- height; people's feet are at 365, so what is near stays below 430.
-- story: where the page of a story stands · event: the left edge of the cards that tell what happens on the way, and where a dish stands there (`dish`, or the chapter's)
local function bistro(o) -- and the street before it
  local bench, lit = { { "cat", 604, 248 }, { "barrel", 604, 308 }, { "lamp", 690, 306 } }, o.hour == "dusk"
  local place = { hour = o.hour, ground = "stone", story = 160, sparks = lit, clear = o.clear, far = { { "town", y = 270, count = 9, far = 0.35 } }, near = o.near }
  place.beside = { { "house", 60, 302, wide = 170, high = 176, floors = 2, windows = 3, roof = "$sea" },
    { "house", 430, 302, wide = 280, high = 110, door = 0, windows = 5, roof = "$tomato", curtain = not o.shut and "$tomato", lanterns = not o.shut, chimney = o.shut and "cold" or true, flowers = not o.shut, shut = o.shut }, table.unpack(bench) }
  for _, more in ipairs(o.beside or {}) do table.insert(place.beside, more) end
  return place
end

return {
  -- Where the walks lead. Their pictures show 460 units round the middle given as `walk`.
  chestnuts = { -- 后山栗林
    hour = "morning", ground = "grass", air = "leaves", walk = 600, clear = true,
    far = { { "hills", y = 170, high = 30, count = 3, colour = "#b9cf8f" }, { "hills", y = 232, high = 16, count = 4, colour = "#a9c06a", shift = 0.2 } },
    beside = { { "tree", 420, 296, scale = 1.25, leaf = "#d9a441", shade = "#b97f33" }, { "tree", 790, 300, scale = 1.1, leaf = "#c9b04a", shade = "#9a8a3a" }, { "pine", 610, 290, scale = 0.8, far = 0.2 }, { "cat", 700, 262 }, { "barrel", 700, 312 }, { "basket", 500, 318 } },
    near = { { "log", 600, 384, scale = 0.8 }, { "bush", 400, 470, leaf = "#c98f3f" }, { "flowers", 760, 470 }, { "stone", 590, 462 } },
  },
  garden = { -- 露水菜地
    hour = "morning", ground = "grass", river = "brook", walk = 600, clear = true,
    far = { { "hills", y = 190, high = 22, count = 2, colour = "#b9d2a0" }, { "hills", y = 236, high = 8, count = 3, rows = 3, colour = "#a8c66c", shift = 0.3 } },
    beside = { { "house", 440, 300, wide = 110, high = 66, door = 0, windows = 2, roof = "$leafShade", flowers = true }, { "fence", 590, 298, wide = 170 }, { "scarecrow", 730, 300 }, { "cat", 640, 262 }, { "cabbages", 800, 316, count = 3 } },
    near = { { "basket", 600, 384, scale = 0.7 }, { "cabbages", 470, 432, count = 3 }, { "cabbages", 720, 432, count = 4 } },
  },
  hives = { -- 蜂箱坡
    hour = "noon", ground = "wheat", walk = 600, air = "petals", clear = true,
    far = { { "hills", y = 150, high = 40, count = 2, colour = "#c3cf86" }, { "hills", y = 224, high = 20, count = 3, colour = "#d9cf78", shift = 0.2 } },
    beside = { { "hive", 430, 304 }, { "hive", 540, 298, scale = 0.9 }, { "tree", 650, 298, leaf = "#f0d27a", shade = "#d9b054" }, { "hive", 770, 304 }, { "cat", 772, 226 } },
    near = { { "stone", 600, 384 }, { "flowers", 440, 470 }, { "flowers", 600, 474, seed = 8 }, { "flowers", 760, 470, seed = 3 } },
  },
  tide = { -- 退潮滩
    hour = "dusk", ground = "sand", river = "broad", walk = 600, clear = true,
    far = { { "hills", y = 212, high = 10, count = 2, colour = "#c9a7a0" } },
    on_river = { { "boat", 470, 262, scale = 0.7 }, { "boat", 740, 256, scale = 0.5, mirrored = true } },
    beside = { { "stone", 430, 306, scale = 1.2 }, { "barrel", 520, 306, scale = 0.8 }, { "crab", 650, 306 }, { "cat", 780, 300 } },
    near = { { "crab", 600, 384 }, { "crab", 470, 424 }, { "stone", 740, 430, scale = 1.1 }, { "crab", 640, 434, scale = 0.7 } },
  },
  dock = { -- 旧船坞
    hour = "noon", ground = "wood", river = "broad", walk = 600,
    far = { { "town", y = 236, count = 10, scale = 0.6, far = 0.5 } },
    on_river = { { "bridge", 780, 262, wide = 220 }, { "stalks", 430, 270, wide = 90, high = 48 } },
    beside = { { "hull", 560, 306 }, { "cat", 560, 232 }, { "lamp", 720, 306 }, { "barrel", 780, 308 }, { "sign", 410, 308, scale = 0.9 } },
    near = { { "log", 600, 384, scale = 0.8 }, { "barrel", 410, 434 }, { "sacks", 760, 434 }, { "stalks", 590, 448, wide = 110, high = 34 } },
  },
  lighthouse = { -- 灯塔礁
    hour = "night", ground = "stone", river = "broad", walk = 600, sparks = true,
    far = { { "hills", y = 226, high = 12, count = 2, colour = "#8f9fc0" } },
    on_river = { { "boat", 450, 262, scale = 0.8 } },
    beside = { { "lighthouse", 690, 300, scale = 0.95 }, { "stone", 590, 306, scale = 1.3 }, { "stone", 790, 306, scale = 1.5 }, { "cat", 590, 276 }, { "floor_lantern", 500, 304, scale = 0.9 } },
    near = { { "stone", 600, 384 }, { "stone", 440, 432, scale = 1.4 }, { "crab", 560, 432 }, { "stone", 770, 436, scale = 1.7 } },
  },
  -- Anywhere between two places.
  way = {
    hour = "morning", ground = "grass", river = "brook", air = "leaves", event = { 220, 500 }, dish = "food_buns", clear = true,
    far = { { "hills", y = 190, high = 16, count = 3, colour = "#b9cf8f" } },
    beside = { { "tree", 290, 296, leaf = "#b4c765" }, { "sign", 420, 302, scale = 0.95 }, { "bush", 680, 300, flowers = "$white" } },
  },
  -- How it all began: the bistro as it once was, shut for twenty years, and on the evening when its lantern burns again.
  once = bistro { hour = "noon", beside = { { "stall", 230, 306, goods = "buns", wide = 110 } }, near = { { "flowers", 250, 556, scale = 1.2 }, { "basket", 430, 530, scale = 1.2 }, { "flowers", 640, 560, scale = 1.2, seed = 8 } } },
  closed = bistro { hour = "late", shut = true, near = { { "stalks", 250, 560, wide = 120, high = 60, scale = 1.4 }, { "stone", 430, 540, scale = 1.5 }, { "stalks", 640, 566, wide = 90, high = 54, scale = 1.4, seed = 4 } } },
  open = bistro { hour = "dusk", beside = { { "string", 230, 50, wide = 400, count = 4 }, { "string", 630, 50, wide = 400, count = 4 } }, near = { { "floor_lantern", 230, 510 }, { "bush", 430, 564, scale = 1.6, flowers = "$tomato" }, { "floor_lantern", 640, 512 } } },
  [1] = { -- 桥头早市
    hour = "morning", ground = "stone", river = "broad", story = 200, event = { 170, 500 },
    far = { { "hills", y = 190, high = 20, count = 2, colour = "#b6cf9a" }, { "town", y = 234, count = 12, scale = 0.6, far = 0.45 } },
    on_river = { { "bridge", 560, 264, wide = 330 }, { "boat", 180, 266 }, { "boat", 980, 262, scale = 0.8, mirrored = true } },
    beside = {
      { "stall", 110, 306, goods = "fruit", colour = "$leaf", wide = 180 }, { "sacks", 240, 312 }, { "stall", 360, 306, goods = "buns", colour = "$tomato" }, { "willow", 740, 304 }, { "stall", 900, 306, goods = "pot", colour = "$sea", wide = 170 }, { "cat", 236, 258 }, { "barrel", 1010, 312 }, { "lamp", 1110, 306 },
      { "string", 0, 64, wide = 600, drop = 34, count = 12, flags = true }, { "string", 600, 64, wide = 600, drop = 34, count = 12, flags = true },
    },
    near = { { "basket", 90, 520, scale = 1.3 }, { "stalks", 330, 560, wide = 120, high = 80, scale = 1.3 }, { "basket", 470, 530, scale = 1.2 }, { "flowers", 720, 560, scale = 1.2 }, { "sacks", 980, 556, scale = 1.3 } },
  },
  [2] = { -- 芦苇渡
    hour = "morning", ground = "wood", river = "broad", story = 760, event = { 170, 440 },
    far = { { "hills", y = 196, high = 18, count = 2, colour = "#b9d2b4" }, { "hills", y = 226, high = 8, count = 3, colour = "#c4d59a", shift = 0.4 } },
    on_river = { { "boat", 330, 274, scale = 1.2 }, { "boat", 620, 262, scale = 0.7 }, { "stalks", 480, 272, wide = 120, high = 56 }, { "stalks", 1040, 270, wide = 160, high = 60, seed = 3 } },
    beside = { { "stalks", 90, 300, wide = 170, high = 96, ear = "$wood" }, { "sign", 230, 308 }, { "house", 840, 302, wide = 170, high = 88, door = -30, curtain = "$sea", windows = 3, roof = "$woodShade" }, { "barrel", 964, 310 }, { "cat", 964, 252 }, { "stalks", 620, 300, wide = 110, high = 88, ear = "$wood", seed = 9 }, { "lamp", 1110, 306 } },
    near = { { "stalks", 110, 580, wide = 190, high = 90, scale = 1.5, ear = "$wood" }, { "boat", 470, 540, scale = 1.4 }, { "stalks", 780, 584, wide = 160, high = 86, scale = 1.5, ear = "$wood", seed = 4 }, { "barrel", 1040, 560, scale = 1.4 } },
  },
  [3] = { -- 风车坡
    hour = "noon", ground = "wheat", river = "brook", air = "wind", story = 90, event = { 180, 545 },
    far = { { "hills", y = 176, high = 26, count = 2, colour = "#a9c98c" }, { "hills", y = 222, high = 20, count = 3, shift = 0.3, colour = "#c9cc74" } },
    on_river = { { "mill", 900, 244, scale = 0.5, turn = 40, far = 0.25 }, { "mill", 620, 232, scale = 0.36, turn = 10, far = 0.4 } },
    beside = {
      { "mill", 300, 304, turn = 22, scale = 1.05 }, { "house", 470, 302, wide = 130, high = 84, roof_high = 62, windows = 2, door = 26, flowers = true, roof = "$brick", chimney = true },
      { "sacks", 390, 314 }, { "tree", 720, 300, scale = 0.9 }, { "fence", 830, 306, wide = 150 }, { "cat", 846, 268 }, { "tree", 1060, 304, leaf = "#b4c765" }, { "sign", 1150, 308 }, { "stalks", 960, 306, wide = 120, ear = "$glow", stalk = "#c69a45" }, { "stalks", 90, 306, wide = 150, ear = "$glow", stalk = "#c69a45", seed = 3 },
    },
    near = {
      { "stalks", 40, 566, wide = 190, high = 78, scale = 1.5, ear = "$glow", stalk = "#c69a45" }, { "flowers", 300, 556, scale = 1.2 }, { "stone", 470, 500, scale = 1.2 }, { "flowers", 620, 560, seed = 8, scale = 1.1 },
      { "stalks", 830, 570, wide = 200, high = 76, scale = 1.5, ear = "$glow", stalk = "#c69a45", seed = 5 }, { "flowers", 1060, 556, seed = 2, scale = 1.2 },
    },
  },
  [4] = { -- 雾夜市
    hour = "night", ground = "stone", river = "broad", air = "mist", sparks = true, story = 300, event = { 230, 500 },
    far = { { "town", y = 236, count = 10, scale = 0.8, far = 0.55 } },
    on_river = { { "bridge", 980, 262, wide = 300 }, { "boat", 250, 268 }, { "boat", 700, 262, scale = 0.8, mirrored = true } },
    beside = {
      { "stall", 130, 306, goods = "pot", colour = "$sea" }, { "lamp", 262, 306 }, { "stall", 400, 306, goods = "buns", colour = "$tomato", wide = 180 }, { "barrel", 520, 310 }, { "cat", 520, 254 },
      { "willow", 650, 304 }, { "stall", 830, 306, goods = "fruit", colour = "$leaf" }, { "lamp", 960, 306 }, { "house", 1100, 302, wide = 150, high = 108, windows = 2, door = 0, curtain = "$tomato", lanterns = true, roof = "$sea" },
      { "string", 0, 70, wide = 400, count = 4 }, { "string", 400, 70, wide = 400, count = 4 }, { "string", 800, 70, wide = 400, count = 4 },
    },
    near = { { "floor_lantern", 270, 500 }, { "floor_lantern", 540, 506 }, { "floor_lantern", 940, 506 }, { "barrel", 70, 560, scale = 1.5 }, { "barrel", 146, 576, scale = 1.5 }, { "bush", 400, 560, leaf = "$leafShade", flowers = "$berry", scale = 1.6 }, { "flowers", 640, 566, scale = 1.2 }, { "sacks", 830, 560, scale = 1.3 }, { "bush", 1060, 566, leaf = "$leafShade", scale = 1.7 } },
  },
  [5] = { -- 茶山
    hour = "morning", ground = "tea", river = "brook", air = "petals", story = 640, event = { 480, 830 },
    far = { { "hills", y = 120, high = 50, count = 2, rows = 9, colour = "#9fc07c" }, { "hills", y = 196, high = 30, count = 3, rows = 5, colour = "#8fb765", shift = 0.4 } },
    beside = { { "bush", 60, 302 }, { "bush", 170, 306 }, { "bush", 280, 302 }, { "house", 640, 302, wide = 220, high = 92, door = 0, windows = 4, curtain = "$leaf", roof = "$leafShade" }, { "cat", 770, 246 }, { "barrel", 770, 306 }, { "bush", 900, 304 }, { "bush", 1010, 302 }, { "willow", 440, 302, leaf = "#a9c468" }, { "basket", 1110, 312 } },
    near = { { "bush", 80, 560, scale = 1.7 }, { "bush", 260, 576, scale = 1.6 }, { "basket", 440, 530, scale = 1.2 }, { "bush", 640, 566, scale = 1.7 }, { "bush", 820, 578, scale = 1.6 }, { "flowers", 1030, 560, scale = 1.2 } },
  },
  [6] = { -- 打盹村
    hour = "noon", ground = "grass", river = "brook", air = "petals", story = 330, event = { 330, 670 },
    far = { { "hills", y = 180, high = 24, count = 2, colour = "#b4cf90" }, { "hills", y = 228, high = 14, count = 3, colour = "#bcd17f", shift = 0.3 } },
    beside = { { "house", 130, 302, wide = 150, high = 76, door = 30, windows = 2, flowers = true, roof = "$berry" }, { "tree", 300, 302, leaf = "#f0b7bd", shade = "#d98f9c" }, { "house", 470, 302, wide = 180, high = 84, door = -40, windows = 3, flowers = true, roof = "$sea", chimney = true }, { "sacks", 600, 312 }, { "cat", 620, 258 }, { "tree", 760, 302 }, { "house", 940, 302, wide = 150, high = 78, door = 0, windows = 2, flowers = true, roof = "$brick" }, { "fence", 1090, 306, wide = 130 } },
    near = { { "flowers", 90, 556, scale = 1.3 }, { "sacks", 300, 556, scale = 1.5 }, { "flowers", 520, 560, scale = 1.2, seed = 9 }, { "bush", 760, 566, scale = 1.6, flowers = "$white" }, { "flowers", 1010, 558, scale = 1.3, seed = 6 } },
  },
  [7] = { -- 马戏草地
    hour = "dusk", ground = "grass", river = "brook", sparks = true, story = 320, event = { 200, 440 },
    far = { { "hills", y = 200, high = 22, count = 2, colour = "#9fb98a" } },
    beside = { { "tent", 320, 304, scale = 1.1 }, { "lamp", 500, 306 }, { "stall", 640, 306, goods = "fruit", colour = "$berry" }, { "tent", 880, 302, scale = 0.8, colour = "$sea" }, { "cat", 760, 262 }, { "barrel", 760, 314 }, { "tree", 1060, 302 }, { "lamp", 110, 306 },
      { "string", 0, 60, wide = 600, drop = 30, count = 12, flags = true }, { "string", 600, 60, wide = 600, drop = 30, count = 12, flags = true } },
    near = { { "flowers", 120, 558, scale = 1.3 }, { "floor_lantern", 330, 510 }, { "barrel", 560, 566, scale = 1.5 }, { "floor_lantern", 800, 512 }, { "flowers", 1020, 560, scale = 1.3, seed = 8 } },
  },
  [8] = { -- 回声谷
    hour = "noon", ground = "grass", river = "brook", air = "wind", story = 560, event = { 330, 520 },
    far = { { "peaks", y = 236, high = 210, count = 4, colour = "#c5b79f", bare = true, far = 0.3 }, { "peaks", y = 246, high = 120, count = 6, colour = "#b3a184", bare = true, seed = 8, far = 0.12 } },
    beside = { { "pine", 90, 302, scale = 1.2 }, { "pine", 180, 306, scale = 0.8 }, { "stone", 300, 308, scale = 1.7 }, { "cat", 300, 266 }, { "sign", 430, 308 }, { "house", 640, 302, wide = 140, high = 76, door = 0, windows = 2, roof = "$leafShade", chimney = true }, { "pine", 820, 302, scale = 1.1 }, { "stone", 930, 308, scale = 1.3 }, { "pine", 1080, 304 } },
    near = { { "stone", 110, 540, scale = 2 }, { "flowers", 330, 560, scale = 1.1 }, { "bush", 560, 566, scale = 1.6 }, { "stone", 830, 540, scale = 1.8 }, { "flowers", 1050, 560, scale = 1.2, seed = 5 } },
  },
  [10] = { -- 云上稻田
    hour = "morning", ground = "cloud", story = 350, event = { 330, 620 }, clear = true,
    far = { { "peaks", y = 220, high = 176, count = 3, far = 0.45 }, { "clouds", y = 176, far = 0, colour = "#c3dfe8" }, { "clouds", y = 214, far = 0, seed = 4 }, { "hills", y = 246, high = 16, count = 3, rows = 2, colour = "#e3cf72", row = "#c9a94f", far = 0.05 } },
    beside = { { "stalks", 90, 304, wide = 200, high = 54, ear = "$glow", stalk = "#b9a04a" }, { "scarecrow", 420, 306 }, { "sign", 560, 310 }, { "cat", 500, 312 }, { "stalks", 690, 304, wide = 220, high = 54, ear = "$glow", stalk = "#b9a04a", seed = 2 }, { "house", 930, 302, wide = 140, high = 70, door = 0, windows = 2, roof = "$glow" }, { "stalks", 1100, 304, wide = 120, high = 54, ear = "$glow", stalk = "#b9a04a", seed = 5 } },
    near = { { "stalks", 150, 580, wide = 220, high = 80, scale = 1.4, ear = "$glow", stalk = "#b9a04a" }, { "stalks", 620, 584, wide = 200, high = 80, scale = 1.4, ear = "$glow", stalk = "#b9a04a", seed = 6 }, { "basket", 860, 526, scale = 1.2 } },
  },
  [11] = { -- 甜水源
    hour = "night", ground = "grass", river = "broad", sparks = true, story = 420, event = { 270, 490 },
    far = { { "peaks", y = 240, high = 200, count = 4, far = 0.4 } },
    on_river = { { "waterfall", 420, 270, scale = 1.05, far = 0.05 } },
    beside = { { "pine", 80, 302, scale = 1.2 }, { "pine", 180, 304, scale = 0.9 }, { "stone", 610, 308, scale = 1.3 }, { "cat", 610, 274 }, { "house", 800, 302, wide = 150, high = 78, door = 0, windows = 2, curtain = "$sea", lanterns = true, roof = "$sea", chimney = true }, { "lamp", 950, 306 }, { "willow", 1080, 304 } },
    near = { { "flowers", 100, 558, scale = 1.3 }, { "floor_lantern", 320, 508 }, { "stone", 520, 540, scale = 1.7 }, { "flowers", 740, 560, scale = 1.2, seed = 9 }, { "floor_lantern", 960, 512 }, { "bush", 1100, 566, scale = 1.5 } },
  },
  [12] = { -- 灯笼街
    hour = "dusk", ground = "stone", story = 330, event = { 200, 520 }, sparks = true,
    far = { { "town", y = 270, count = 9, far = 0.3 } },
    beside = {
      { "house", 130, 302, wide = 170, high = 176, floors = 2, door = 0, windows = 3, roof = "$sea", curtain = "$sea" }, { "house", 430, 302, wide = 280, high = 110, door = 0, windows = 5, roof = "$tomato", curtain = "$tomato", lanterns = true, chimney = true, flowers = true }, { "cat", 604, 248 }, { "barrel", 604, 308 }, { "lamp", 690, 306 },
      { "house", 850, 302, wide = 190, high = 108, door = 0, windows = 3, roof = "$brick", curtain = "$leaf" }, { "tree", 1030, 302 }, { "stall", 1150, 306, goods = "buns", wide = 130 },
      { "string", 0, 60, wide = 400, count = 4 }, { "string", 400, 60, wide = 400, count = 4 }, { "string", 800, 60, wide = 400, count = 4 },
    },
    near = { { "floor_lantern", 130, 510 }, { "bush", 330, 564, scale = 1.6, flowers = "$tomato" }, { "floor_lantern", 560, 512 }, { "barrel", 760, 566, scale = 1.5 }, { "flowers", 980, 560, scale = 1.2 } },
  },
  [9] = { -- 雪线客栈
    hour = "dusk", ground = "snow", river = "ice", air = "snow", clear = true, story = 170, event = { 330, 540 },
    far = { { "peaks", y = 250, high = 190, count = 4, far = 0.35 }, { "hills", y = 238, high = 14, count = 3, colour = "#e9eef0", far = 0.15 } },
    beside = {
      { "pine", 60, 300, scale = 1.1 }, { "pine", 150, 306, scale = 0.8 }, { "house", 420, 302, wide = 290, high = 178, roof_high = 70, floors = 2, windows = 4, door = 0, curtain = "$tomato", lanterns = true, chimney = true, roof = "$brick" },
      { "snowman", 640, 312 }, { "sign", 740, 308 }, { "pine", 850, 302 }, { "pine", 930, 308, scale = 0.7 }, { "fence", 1060, 306, wide = 170 }, { "cat", 1040, 268 }, { "lamp", 1150, 306 },
    },
    near = { { "bush", 80, 560, leaf = "#8fa88c", scale = 1.8 }, { "stone", 300, 500 }, { "fence", 520, 560, wide = 200, scale = 1.5 }, { "bush", 760, 566, leaf = "#8fa88c", scale = 1.5 }, { "stone", 960, 520, scale = 1.5 }, { "pine", 1120, 640, scale = 1 } },
  },
}
