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
  return joints, {
    front = { shadow, back, hair, far_arm, far_leg, near_leg, trunk, hand, near_arm, head, eyes, lids, tray, holding },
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

-- Fights: those on the left look to the right. ----------------------------------------------------------------------

local function smooth(at) return at * at * (3 - 2 * at) end
local function strike(at, joint)
  local back, forth = smooth(math.min(1, at / 0.3)), smooth(math.max(0, math.min(1, (at - 0.3) / 0.15)))
  local home = smooth(math.max(0, (at - 0.6) / 0.4))
  local swing = (forth - back * (1 - forth) * 0.4) * (1 - home)
  joint.feet.x = 26 * swing
  joint.trunk.turn = -14 * swing
  joint.near_arm.turn = 20 + 110 * swing
  joint.far_arm.turn = -40 * swing
  joint.near_leg.turn, joint.far_leg.turn = 24 * swing, -24 * swing
  settle(joint)
end
local function duck(at, joint)
  local low = sin(at * pi)
  joint.feet.x, joint.trunk.turn = -22 * low, 16 * low
  joint.trunk.y = 5 * low
  joint.near_arm.turn, joint.far_arm.turn = 60 * low, -60 * low
end
local function stagger(at, joint)
  local hit = sin(at * pi) * (1 - at * 0.4)
  joint.trunk.turn, joint.head.turn = 18 * hit, 14 * hit * cos(at * 20)
  joint.near_arm.turn, joint.far_arm.turn = -40 * hit, 50 * hit
  joint.near_leg.turn = 10 * hit
end
local function tumble(at, joint) -- once round its middle, in the air
  local turn, middle = 2 * pi * smooth(at), 70
  joint.feet.turn = math.deg(turn)
  joint.feet.x, joint.feet.y = middle * sin(turn), middle * (cos(turn) - 1) - 60 * sin(at * pi)
  joint.near_arm.turn, joint.far_arm.turn = 70 * sin(at * pi), -70 * sin(at * pi)
  joint.ground.alpha = 1 - 0.6 * sin(at * pi)
end
local function fall(at, joint)
  local down = smooth(math.min(1, at / 0.6))
  joint.feet.turn, joint.feet.x, joint.feet.y = 82 * down, 30 * down, -12 * down
  joint.near_arm.turn, joint.far_arm.turn = -50 * down, 60 * down
  joint.feet.alpha = 1 - smooth(math.max(0, (at - 0.75) / 0.25))
  joint.ground.alpha = joint.feet.alpha
end
for side, way in ipairs { "down", "left" } do
  local function fight(name, trigger, seconds, move, next)
    clips[name .. "_" .. way] = { tag = way, view = "front", mirrored = side == 2, seconds = seconds, trigger = trigger, move = move, next = next }
  end
  local after = "stand_" .. way
  fight("strike", "tri_attack_" .. side, 0.6, strike, after)
  fight("duck", "injuryNor_" .. side, 0.5, duck, after)
  fight("stagger", "injuryRotate_3", 0.5, stagger, after)
  fight("tumble", "injuryRotate_4", 0.7, tumble, after)
  fight("fall", "death_" .. side, 1.6, fall)
end

local made = {}
for build in pairs(rig.builds) do
  local joints, views = body(build)
  made[build] = Controller { pictures = pictures, joints = joints, views = views, hidden = { "Lids", "Tray", "Holding", "Spoon", "Eating" },
    first = "stand_down", clips = clips }
end
return made
