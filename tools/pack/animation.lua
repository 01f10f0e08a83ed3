-- Makes poses of the clips in a file of content/animation. The file returns controllers by name:
--
--   person = Controller {
--     pictures = { "head", "arm" }, -- in the order in which the figures bring theirs
--     joints = { { "body", 0, -34 }, { "neck", 0, -48, on = "body" } }, -- places on the joint before, as drawn: y downwards
--     views = { front = { { "Head", picture = "head", joint = "neck" } } }, -- those farthest away first
--     hidden = { "Tray" }, -- parts that only a clip's `shows` brings out
--     first = "idle",
--     clips = { wave = { view = "front", seconds = 2, loops = true, trigger = "tri_wave",
--       move = function(at, joints) joints.neck.turn = 4 * math.sin(at * 2 * math.pi) end } },
--   }
--
-- `move` is asked for every moment from 0 to 1. It sets x, y (downwards), turn (against the clock), wide, high and alpha
-- of joints. A clip may be `mirrored`; `next` names what follows it; a `varied` one begins at another moment for each figure; `sorting` moves the figure's place among the others.
-- Clips of another `layer` run beside the poses and only show and hide parts.

local palette = dofile(content .. "/palette.lua")

function Controller(given) return given end

-- A matrix: the images of the axes, and of the origin; y upwards.
local function times(a, b)
  return {
    a[1] * b[1] + a[3] * b[2], a[2] * b[1] + a[4] * b[2],
    a[1] * b[3] + a[3] * b[4], a[2] * b[3] + a[4] * b[4],
    a[1] * b[5] + a[3] * b[6] + a[5], a[2] * b[5] + a[4] * b[6] + a[6],
  }
end
local function place(x, y, turn, wide, high)
  local c, s = math.cos(math.rad(turn)), math.sin(math.rad(turn))
  return { c * wide, s * wide, -s * high, c * high, x, -y }
end

local function tint(name)
  local r, g, b = (palette[name] or name):match "^#(%x%x)(%x%x)(%x%x)$"
  return tonumber(r, 16) / 255, tonumber(g, 16) / 255, tonumber(b, 16) / 255
end

local function index(list, name, what)
  for i, one in ipairs(list) do
    if one == name then return i - 1 end
  end
  error("there is no " .. what .. " " .. tostring(name), 0)
end

local function pose(set, parts, clip, at)
  local moved, places = {}, {}
  for _, joint in ipairs(set.joints) do moved[joint[1]] = { x = 0, y = 0, turn = 0, wide = 1, high = 1, alpha = 1 } end
  if clip.move then clip.move(at, moved) end
  for _, joint in ipairs(set.joints) do
    local m = moved[joint[1]]
    local own = place(joint[2] + m.x, joint[3] + m.y, m.turn, m.wide, m.high)
    local on = joint.on and places[joint.on]
    places[joint[1]] = { at = times(on and on.at or { clip.mirrored and -1 or 1, 0, 0, 1, 0, 0 }, own), alpha = m.alpha * (on and on.alpha or 1) }
  end
  local out = {}
  for _, part in ipairs(parts) do
    local joint = places[part.joint] or error("there is no joint " .. tostring(part.joint), 0)
    local m = times(joint.at, place(part.x or 0, part.y or 0, part.turn or 0, (part.flipped and -1 or 1) * (part.wide or 1), part.high or 1))
    for i = 1, 6 do out[#out + 1] = math.floor(m[i] * 1e4 + 0.5) / 1e4 end
    out[#out + 1] = joint.alpha
  end
  return out
end

local function names_of(set)
  local names, known = {}, {}
  for _, view in pairs(set.views) do
    for _, part in ipairs(view) do
      if not known[part[1]] then names[#names + 1], known[part[1]] = part[1], true end
    end
  end
  if #names > 64 then error("a figure has 64 parts at most", 0) end
  return names
end

local function made(set)
  local names, clips, triggers = names_of(set), {}, {}
  local function numbers(list)
    local found = {}
    for i, name in ipairs(list or {}) do found[i] = index(names, name, "part") end
    return found
  end
  local function add(name, clip)
    local parts = clip.view and (set.views[clip.view] or error("there is no view " .. clip.view, 0)) or {}
    local one = { name = name, layer = clip.layer or "Base", tag = clip.tag or "", next = clip.next or "", seconds = clip.seconds or 1,
      loops = clip.loops == true, varied = clip.varied == true, shows = numbers(clip.shows), hides = numbers(clip.hides), sorting = clip.sorting or { 0, 0, 0 }, parts = {}, places = {} }
    if clip.next and not set.clips[clip.next] then error(name .. ": there is no clip " .. clip.next, 0) end
    for i, part in ipairs(parts) do
      one.parts[i] = { index(names, part[1], "part"), index(set.pictures, part.picture, "picture"), tint(part.colour or "#ffffff") }
    end
    -- The moments of a loop end before its first one comes again.
    local moments = #parts == 0 and 0 or clip.move and math.max(1, math.floor(one.seconds * (clip.rate or 60) + 0.5)) or 1
    for i = 0, moments - 1 do
      table.move(pose(set, parts, clip, i / (one.loops and moments or math.max(1, moments - 1))), 1, 7 * #parts, #one.places + 1, one.places)
    end
    clips[#clips + 1] = one
    for _, trigger in ipairs(type(clip.trigger) == "table" and clip.trigger or { clip.trigger }) do triggers[#triggers + 1] = { trigger, name } end
  end
  add(set.first, set.clips[set.first] or error("there is no clip " .. tostring(set.first), 0))
  for name, clip in pairs(set.clips) do
    if name ~= set.first then add(name, clip) end
  end
  return { clips = clips, triggers = triggers, hidden = numbers(set.hidden) }
end

return function(path)
  local all = {}
  for name, set in pairs(dofile(content .. "/" .. path)) do
    local fine, result = pcall(made, set)
    if not fine then error(path .. ": " .. name .. ": " .. result, 0) end
    result.name = name
    all[#all + 1] = result
  end
  return all
end
