-- What moves without being anybody: litter, and the pan over a busy cook.
local sin, max, min, pi = math.sin, math.max, math.min, math.pi

local function joints(names)
  local made = {}
  for i, name in ipairs(names) do made[i] = { name, 0, 0 } end
  return made
end
local function part(name, joint) return { name, picture = name, joint = joint or name } end

-- Litter lies there with a fly over it; swept up, it hops away in a cloud of dust.
local litter = { "litter_shadow", "litter_paper", "litter_core", "litter_fly", "litter_dust" }
local heap = { part "litter_shadow", part "litter_paper", part "litter_core", part "litter_fly" }
local function dust(number) return { "Dust" .. number, picture = "litter_dust", joint = "dust" .. number } end
local places = { { -30, -6 }, { 4, -20 }, { 32, -2 } }

local function lie(at, joint)
  local t = at * 2 * pi
  joint.litter_fly.x, joint.litter_fly.y = 26 * sin(t), -44 + 9 * sin(3 * t)
  joint.litter_fly.turn = 14 * sin(5 * t)
end
local function swept(at, joint)
  local gone = min(1, at / 0.7)
  for i, name in ipairs { "litter_paper", "litter_core" } do
    local from = min(1, max(0, gone * 1.3 - (i - 1) * 0.2))
    joint[name].y = -60 * sin(from * pi)
    joint[name].x = 14 * (i * 2 - 3) * from
    joint[name].turn = 300 * from * (i * 2 - 3)
    joint[name].wide, joint[name].high = 1 - from, 1 - from
  end
  joint.litter_shadow.alpha, joint.litter_fly.alpha = 1 - gone, 0
  for i, place in ipairs(places) do
    local grown = min(1, max(0, at * 1.4 - i * 0.12))
    local puff = joint["dust" .. i]
    puff.x, puff.y = place[1] * (0.5 + grown), place[2] - 26 * grown
    puff.wide, puff.high = 0.3 + grown, 0.3 + grown
    puff.alpha = sin(grown * pi)
  end
end

-- What is in the pan is tossed and caught.
local function toss(at, joint)
  local up = at < 0.6 and sin(at / 0.6 * pi) or 0
  joint.cook_food.y, joint.cook_food.turn = -22 * up, at < 0.6 and 360 * at / 0.6 or 0
  joint.cook_pan.turn = 10 * sin(at * 2 * pi)
  joint.cook_pan.y = 3 * sin(at * 2 * pi)
end

-- Fire is gathered round a cook: it flares up on all sides and sparks are drawn in.
local fires = { { -250, -40, 0.8 }, { -140, -70, 1.1 }, { 0, -80, 1.4 }, { 140, -70, 1.1 }, { 250, -40, 0.8 } }
local function flare(at, joint)
  local up = min(1, at / 0.3)
  joint.glow.y = -130
  joint.glow.wide, joint.glow.high = 0.6 + 0.9 * up + 0.05 * sin(at * 12 * pi), 0.6 + 0.9 * up + 0.05 * sin(at * 12 * pi)
  for i, place in ipairs(fires) do
    local one, flicker = joint["fire" .. i], sin(at * 22 * pi + i * 1.7)
    local grown = min(1, max(0, at * 4 - i % 3 * 0.25))
    one.x, one.y = place[1], place[2]
    one.wide, one.high = place[3] * grown * (1 - 0.06 * flicker), place[3] * grown * (1 + 0.14 * flicker)
  end
  for i = 1, 8 do
    local spark, turn = joint["spark" .. i], i * pi / 4 + at * 3
    local near = (at * 3 + i * 0.37) % 1
    spark.x, spark.y = 420 * (1 - near) * math.cos(turn), -230 - 320 * (1 - near) * sin(turn)
    spark.alpha, spark.wide, spark.high = sin(near * pi), 0.8 + near, 0.8 + near
  end
end
local hearth, flames = { "glow" }, { { "Glow", picture = "glow", joint = "glow" } }
for _, i in ipairs { 2, 4, 1, 5, 3 } do flames[#flames + 1], hearth[#hearth + 1] = { "Fire" .. i, picture = "flame", joint = "fire" .. i }, "fire" .. i end
for i = 1, 8 do flames[#flames + 1], hearth[#hearth + 1] = { "Spark" .. i, picture = "spark", joint = "spark" .. i }, "spark" .. i end

return {
  fire = Controller { pictures = { "glow", "flame", "spark" }, first = "flare", joints = joints(hearth), views = { fire = flames },
    clips = { flare = { view = "fire", seconds = 1.6, loops = true, move = flare } } },
  litter = Controller { pictures = litter, first = "lie",
    joints = joints { "litter_shadow", "litter_paper", "litter_core", "litter_fly", "dust1", "dust2", "dust3" },
    views = { lies = heap, swept = { heap[1], heap[2], heap[3], dust(1), dust(2), dust(3) } },
    clips = {
      lie = { view = "lies", seconds = 2.4, rate = 30, loops = true, move = lie, trigger = "tri_idle_1" },
      swept = { view = "swept", seconds = 1, move = swept, trigger = "death_1" },
    } },
  cooking = Controller { pictures = { "cook_bubble", "cook_pan", "cook_food" }, first = "toss",
    joints = { { "cook_bubble", 40, -230 }, { "cook_pan", 0, 0, on = "cook_bubble" }, { "cook_food", 0, 0, on = "cook_bubble" } },
    views = { cooking = { part "cook_bubble", part "cook_food", part "cook_pan" } },
    clips = { toss = { view = "cooking", seconds = 0.9, loops = true, move = toss } } },
}
