-- Everything that people do. They look to the lower right, or, seen from behind, to the upper right; the other two ways
-- are the same mirrored: down is to the lower right, left to the lower left, right to the upper right, up to the upper left.
local rig = dofile(content .. "/art/parts/rig.lua")
local sin, cos, abs, max, pi = math.sin, math.cos, math.abs, math.max, math.pi

local pictures = {}
for _, list in ipairs { rig.own, rig.shared } do table.move(list, 1, #list, #pictures + 1, pictures) end

local shade = "#e6d8d2" -- what is farther away

-- What differs with the build: where the joints are, and how large the parts.
local function body(build)
  local at = rig.joints(build)
  local arm = rig.builds[build].arms
  local function on_trunk(name, joint) return { name, at[joint][1] - at.trunk[1], at[joint][2] - at.trunk[2], on = "trunk" } end
  local function part(name, picture, joint, more)
    local made = { name, picture = picture, joint = joint }
    for key, value in pairs(more or {}) do made[key] = value end
    made.wide, made.high = rig.size(build, made.kind or picture:match "^%a+")
    return made
  end
  -- The trunk carries arms and head; legs stay on the floor while it bobs. An arm that holds something keeps out of the
  -- swing of the others.
  local joints = {
    { "ground", 0, 0 }, { "feet", 0, 0 }, { "trunk", at.trunk[1], at.trunk[2], on = "feet" },
    on_trunk("head", "head"), on_trunk("near_arm", "near_arm"), on_trunk("far_arm", "far_arm"),
    { "near_leg", at.near_leg[1], at.near_leg[2], on = "feet" }, { "far_leg", at.far_leg[1], at.far_leg[2], on = "feet" },
    on_trunk("holding", "near_arm"), on_trunk("eating", "near_arm"),
    { "hand", -16 * arm, 38 * arm, on = "near_arm" }, { "tray", -16 * arm, 38 * arm, on = "holding" }, { "spoon", -16 * arm, 38 * arm, on = "eating" },
    { "dish", 0, 0 }, { "sigh", 0, 0 },
  }
  local shadow = part("Shadow", "shadow", "ground", { kind = "trunk" })
  local far_arm, far_leg = part("FarArm", "arm", "far_arm", { flipped = true, colour = shade }), part("FarLeg", "leg", "far_leg", { colour = shade })
  local near_arm, near_leg, hand = part("NearArm", "arm", "near_arm"), part("NearLeg", "leg", "near_leg"), part("Hand", "hand", "hand")
  local trunk, trunk_rear = part("Trunk", "trunk", "trunk"), part("TrunkRear", "trunk_rear", "trunk")
  local back, back_rear = part("Pack", "back", "trunk"), part("PackRear", "back_rear", "trunk")
  local hair, head, head_rear = part("Hair", "hair", "head", { kind = "head" }), part("Head", "head", "head"), part("HeadRear", "head_rear", "head")
  local eyes, lids = part("Eyes", "eyes_open", "head", { kind = "head" }), part("Lids", "eyes_closed", "head", { kind = "head" })
  local tray, holding = part("Tray", "tray", "tray"), part("Holding", "arm", "holding")
  local spoon, eating = part("Spoon", "spoon", "spoon"), part("Eating", "arm", "eating")
  local function mood(name, picture) return part(name, picture, "head", { kind = "head" }) end
  local melted, dish = mood("Melted", "melted"), { "Dish", picture = "dish", joint = "dish" }
  local sigh, sigh_left = { "Sigh", picture = "sigh", joint = "sigh" }, { "SighLeft", picture = "sigh", joint = "sigh", flipped = true } -- to be read in mirrored clips
  local body_front = { shadow, back, hair, far_arm, far_leg, near_leg, trunk, hand, near_arm, head }
  local function with(...) return table.move({ ... }, 1, select("#", ...), #body_front + 1, table.move(body_front, 1, #body_front, 1, {})) end
  return joints, {
    front = with(eyes, lids, mood("Firm", "firm"), mood("Tempted", "tempted"), melted, tray, holding),
    -- In duels: who serves, who tastes and can't go on denying, and who has had enough.
    serving = with(eyes, lids, mood("Firm", "firm"), mood("Tempted", "tempted"), melted, dish),
    tasting = with(melted, mood("Thrilled", "thrilled"), dish),
    full = { shadow, back, hair, far_arm, trunk, part("Lap", "lap", "trunk"), near_arm, head, melted, sigh, sigh_left },
    back = { shadow, far_leg, near_leg, far_arm, tray, holding, trunk_rear, back_rear, hand, near_arm, head_rear },
    front_seat = { hair, far_arm, trunk, part("Lap", "lap", "trunk"), near_arm, head, eyes, lids, spoon, eating },
    back_seat = { far_arm, spoon, eating, trunk_rear, near_arm, head_rear },
  }
end

-- What is held hangs down or stays level, whatever the arm does.
local function settle(joint)
  joint.hand.turn = -0.8 * joint.near_arm.turn
  joint.holding.turn = 82 + 0.5 * joint.head.turn
  joint.tray.turn = -joint.holding.turn
  joint.spoon.turn = 30 - joint.eating.turn * 0.5
end

-- Quick short steps with a bounce: the leg that comes forward is lifted, the arms swing against the legs.
local function walk(at, joint, rear)
  local t = at * 2 * pi
  local step, way = sin(t), rear and -1 or 1
  joint.near_leg.turn, joint.far_leg.turn = 30 * step, -30 * step
  joint.near_leg.y, joint.far_leg.y = way * 3 * step - 7 * max(0, cos(t)), -way * 3 * step - 7 * max(0, -cos(t))
  joint.trunk.y = -5 * abs(cos(t))
  joint.trunk.turn = -2 + 1.5 * step
  -- They hang a little outwards.
  joint.near_arm.turn, joint.far_arm.turn = 14 - 30 * step, -12 + 30 * step
  joint.near_leg.x, joint.far_leg.x = 3, -3
  joint.head.turn = 2 * sin(t + 0.6)
  joint.head.y = 1.5 * cos(2 * t + 0.8)
  joint.ground.wide = 1 - 0.06 * abs(cos(t))
  settle(joint)
end

-- Breathing, with a glance aside now and then.
local function breathe(at, joint)
  local t = at * 2 * pi
  local breath = sin(2 * t)
  joint.trunk.high, joint.trunk.wide = 1 + 0.018 * breath, 1 - 0.008 * breath
  joint.head.turn = 2.5 * sin(t)
  joint.head.x = 1.2 * sin(t)
  joint.near_arm.turn, joint.far_arm.turn = 3 + 3 * sin(2 * t - 0.7), 3 + 3 * sin(2 * t - 0.4)
  settle(joint)
end

local function sit(at, joint)
  breathe(at, joint)
  joint.feet.y = 12
  joint.near_arm.turn, joint.far_arm.turn = 38 + 4 * sin(at * 4 * pi), -30 - 4 * sin(at * 4 * pi + 1)
  joint.head.turn = 4 * sin(at * 2 * pi)
  -- From the plate to the mouth, twice while the clip runs.
  local lift = max(0, sin(at * 4 * pi)) ^ 0.6
  joint.eating.turn = 62 + 74 * lift
  settle(joint)
end

local clips = {}
local ways = { -- how the game numbers them: walking, standing, sitting
  down = { "front", false, "tri_run_2", "tri_idle_1", "tri_sit_4" },
  left = { "front", true, "tri_run_3", "tri_idle_2", "tri_sit_1" },
  right = { "back", false, "tri_run_1", "tri_idle_3", "tri_sit_3" },
  up = { "back", true, "tri_run_4", "tri_idle_4", "tri_sit_2" },
}
for way, given in pairs(ways) do
  local seen, mirrored, run, idle, seat = table.unpack(given)
  local rear = seen == "back"
  clips["walk_" .. way] = { tag = way, view = seen, mirrored = mirrored, trigger = run, seconds = 0.46, loops = true, move = function(at, joint) walk(at, joint, rear) end }
  clips["stand_" .. way] = { tag = way, view = seen, mirrored = mirrored, trigger = idle, seconds = 4, rate = 30, loops = true, varied = true, move = breathe }
  -- Between the seat of a chair and its back.
  clips["sit_" .. way] = { tag = way, view = seen .. "_seat", mirrored = mirrored, trigger = seat, seconds = 4.4, rate = 30, loops = true, varied = true, move = sit,
    sorting = rear and { 0, -0.2, -0.6 } or { 0, -0.3, -0.5 } }
end

-- Blinking doesn't disturb what the rest does, so one clip serves wherever somebody looks.
clips.blink = { layer = "Face", seconds = 0.13, next = "look", shows = { "Lids" }, hides = { "Eyes" },
  trigger = { "tri_idle1_blink", "tri_idle2_blink", "tri_sit4_blink", "tri_sit1_blink" } }
clips.look = { layer = "Face", loops = true }

-- What the hands do, beside walking, standing and sitting.
clips.carry = { layer = "Hands", loops = true, shows = { "Tray", "Holding" }, hides = { "NearArm", "Hand" }, trigger = "tri_carry" }
clips.eat = { layer = "Hands", loops = true, shows = { "Spoon", "Eating" }, hides = { "NearArm" }, trigger = "tri_eat" }
clips.free = { layer = "Hands", loops = true, trigger = "tri_free" }

-- How a mouth stands in a duel, whatever else somebody does: shut, watering, or past denying. "tri_calm" is everyday's.
for trigger, look in pairs { tri_firm = "Firm", tri_tempted = "Tempted", tri_melted = "Melted" } do
  clips[look:lower()] = { layer = "Mood", loops = true, trigger = trigger, shows = { look }, hides = { "Eyes", "Lids" } }
end
clips.calm = { layer = "Mood", loops = true, trigger = "tri_calm" }

-- Duels: those on the left look to the right. -------------------------------------------------------------------------

local function clamp(at) return max(0, math.min(1, at)) end
local function smooth(at) at = clamp(at) return at * at * (3 - 2 * at) end
local function between(at, from, to) return clamp((at - from) / (to - from)) end

-- A dish is swung overhead and flies to whoever stands opposite; it gets there as the clip ends.
local function strike(at, joint)
  local back, forth, home = smooth(between(at, 0, 0.24)), smooth(between(at, 0.26, 0.38)), smooth(between(at, 0.55, 0.85))
  local lean = (forth - back * (1 - forth) * 0.7) * (1 - home)
  joint.feet.x, joint.feet.y = 20 * lean, -26 * sin(between(at, 0.2, 0.46) * pi)
  joint.trunk.turn = -16 * lean
  joint.near_arm.turn = (190 * back - 100 * forth) * (1 - home)
  joint.far_arm.turn = -60 * lean
  joint.near_leg.turn, joint.far_leg.turn = 26 * lean, -26 * lean
  settle(joint)
  local flight = between(at, 0.3, 1)
  local dish = joint.dish
  if flight == 0 then
    dish.x, dish.y = 4 - 22 * back, -70 - 108 * back
    dish.wide, dish.high = 0.4 + 0.6 * back, 0.4 + 0.6 * back
  else
    dish.x, dish.y = -18 + 250 * flight, -178 + 78 * flight - 880 * flight * (1 - flight)
    dish.turn = -360 * smooth(flight)
  end
  dish.alpha = at >= 1 and 0 or 1
end

-- Lips shut, head shaken.
local function refuse(at, joint)
  local low = sin(clamp(at * 1.2) * pi)
  joint.feet.x, joint.trunk.turn = -24 * low, 12 * low
  joint.head.turn, joint.head.x = 9 * sin(at * 8 * pi) * low, 5 * sin(at * 8 * pi) * low
  joint.near_arm.turn, joint.far_arm.turn = 84 * low, -76 * low
  settle(joint)
end

-- A bite: thrown back by it, then chewing in spite of oneself.
local function bite(at, joint)
  local hit, chew = sin(between(at, 0, 0.32) * pi), between(at, 0.25, 0.4) * (1 - between(at, 0.9, 1))
  local t = at * 8 * pi
  joint.feet.x, joint.trunk.turn, joint.head.turn = -10 * hit, 20 * hit, 16 * hit + 3 * chew * sin(t)
  joint.head.y, joint.head.high = 3 * chew * abs(sin(t)), 1 - 0.05 * chew * abs(sin(t))
  joint.near_arm.turn, joint.far_arm.turn = -50 * hit + 128 * chew, 60 * hit - 40 * chew
  joint.near_leg.turn = 14 * hit
  settle(joint)
  -- What flew there is eaten up to the last bit.
  local rest = 1 - between(at, 0.35, 0.9)
  joint.dish.x, joint.dish.y = 30 - 12 * hit, -86 + 4 * chew * sin(t)
  joint.dish.wide, joint.dish.high = 0.3 + 0.42 * rest, 0.3 + 0.42 * rest
  joint.dish.alpha = 1 - between(at, 0.88, 0.94)
end

-- The bite of a lifetime, or a won duel: once round the middle, in the air.
local function tumble(at, joint)
  local fly = between(at, 0.04, 0.72)
  local turn, middle = 2 * pi * smooth(fly), 70
  joint.feet.turn = math.deg(turn)
  joint.feet.x, joint.feet.y = middle * sin(turn), middle * (cos(turn) - 1) - 84 * sin(fly * pi)
  local cheer = smooth(between(at, 0, 0.15)) * (1 - smooth(between(at, 0.9, 1)))
  joint.near_arm.turn, joint.far_arm.turn = 150 * cheer, -150 * cheer
  joint.trunk.high = 1 - 0.12 * sin(between(at, 0.72, 0.86) * pi)
  joint.ground.alpha = 1
end

-- Down on the cloth, round and content, the legs stretched out; and so they stay.
local function fall(at, joint)
  local full, down = smooth(between(at, 0, 0.1)), smooth(between(at, 0.06, 0.2))
  local bounce, sway = sin(between(at, 0.2, 0.3) * pi), sin(at * 6 * pi) * down
  joint.trunk.wide, joint.trunk.high = 1 + 0.26 * full + 0.03 * sway, 1 - 0.06 * bounce
  joint.feet.x, joint.feet.y = -10 * down, 30 * down - 34 * sin(between(at, 0, 0.2) * pi) - 8 * bounce
  joint.trunk.turn = 17 * down + 2 * sway
  joint.head.turn, joint.head.wide = 8 * down + 4 * sway, 1 / joint.trunk.wide -- only the belly grows
  joint.near_arm.turn, joint.far_arm.turn = 52 * full + 5 * sway, -30 * full
  local said = smooth(between(at, 0.24, 0.32))
  joint.sigh.x, joint.sigh.y = -26, -128 - 34 * between(at, 0.24, 1)
  joint.sigh.wide, joint.sigh.high = 0.3 + 0.7 * said, 0.3 + 0.7 * said
  joint.sigh.alpha = said
end
local function digest(at, joint)
  local sway = sin(at * 2 * pi)
  fall(1, joint)
  joint.trunk.wide, joint.trunk.turn = 1.26 + 0.03 * sway, 17 + 2 * sway
  joint.head.turn, joint.head.wide = 8 + 4 * sway, 1 / joint.trunk.wide
  joint.sigh.y = joint.sigh.y + 4 * sin(at * 2 * pi)
end

for side, way in ipairs { "down", "left" } do
  local function fight(name, trigger, view, seconds, move, shows, next)
    clips[name .. "_" .. way] = { tag = way, view = view, mirrored = side == 2, seconds = seconds, trigger = trigger, move = move, shows = shows, next = next }
  end
  local after = "stand_" .. way
  fight("strike", "tri_attack_" .. side, "serving", 1, strike, { "Dish" }, after)
  fight("refuse", "injuryNor_" .. side, "serving", 0.9, refuse, {}, after)
  fight("bite", "injuryRotate_3", "tasting", 1, bite, { "Melted", "Dish" }, after)
  fight("tumble", "injuryRotate_4", "tasting", 1, tumble, { "Thrilled" }, after)
  local sigh = side == 1 and "Sigh" or "SighLeft"
  fight("fall", "death_" .. side, "full", 2, fall, { "Melted", sigh }, "digest_" .. way)
  fight("digest", nil, "full", 1.6, digest, { "Melted", sigh })
  clips["digest_" .. way].loops = true
end

local made = {}
for build in pairs(rig.builds) do
  local joints, views = body(build)
  made[build] = Controller { pictures = pictures, joints = joints, views = views, hidden = { "Lids", "Tray", "Holding", "Spoon", "Eating", "Firm", "Tempted", "Melted", "Thrilled", "Dish", "Sigh", "SighLeft" },
    first = "stand_down", clips = clips }
end
return made
