-- How the thief moves: on tiptoe until he is in, then in a hurry, with his sack.
local tall = dofile(content .. "/animation/people.lua").tall
local sin, cos, abs, max, pi = math.sin, math.cos, math.abs, math.max, math.pi

-- Long slow steps with the knees high, hands before the chest, and now and then a look back.
local function sneak(at, joint)
  local t = at * 2 * pi
  local step = sin(t)
  joint.near_leg.turn, joint.far_leg.turn = 34 * step, -34 * step
  joint.near_leg.y, joint.far_leg.y = -12 * max(0, cos(t)), -12 * max(0, -cos(t))
  joint.near_leg.high, joint.far_leg.high = 1 - 0.18 * max(0, cos(t)), 1 - 0.18 * max(0, -cos(t))
  joint.trunk.y, joint.trunk.turn = 7 - 4 * abs(cos(t)), -13 + 3 * sin(2 * t)
  joint.head.turn = 8 + 5 * cos(t)
  joint.near_arm.turn, joint.far_arm.turn = 72 + 14 * sin(2 * t), 30 - 14 * sin(2 * t)
end

local function hurry(at, joint)
  local t = at * 2 * pi
  local step = sin(t)
  joint.near_leg.turn, joint.far_leg.turn = 42 * step, -42 * step
  joint.near_leg.y, joint.far_leg.y = -8 * max(0, cos(t)), -8 * max(0, -cos(t))
  joint.trunk.y, joint.trunk.turn = -7 * abs(cos(t)), -10 + 2 * step
  joint.head.turn = 4 * cos(2 * t)
  joint.near_arm.turn, joint.far_arm.turn = 60 - 20 * step, -12 + 44 * step
end

-- The same person with another walk, and with or without the sack.
local function moving(move, seconds, hidden)
  local set = {}
  for key, value in pairs(tall) do set[key] = value end
  set.clips = {}
  for name, clip in pairs(tall.clips) do
    set.clips[name] = clip
    if name:match "^walk_" then
      local walk = {}
      for key, value in pairs(clip) do walk[key] = value end
      walk.move, walk.seconds = move, seconds
      set.clips[name] = walk
    end
  end
  set.hidden = { table.unpack(tall.hidden) }
  for _, part in ipairs(hidden) do table.insert(set.hidden, part) end
  return set
end

return { enter = moving(sneak, 1.1, { "Pack", "PackRear" }), steal = moving(hurry, 0.38, {}) }
