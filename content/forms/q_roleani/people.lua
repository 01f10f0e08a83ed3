-- Everybody, put together from parts that can be moved. "Front" looks to the lower right, "Back" to the upper right; turned
-- round, to the lower and the upper left. Who sits shows "Lap" in place of the legs, and closed eyes are "Lids".
local people = dofile(content .. "/art/parts/people.lua")

-- Places in canvas units, as the parts are drawn: y downwards, from the feet.
local function part(name, picture, x, y, more)
  more = more or {}
  table.insert(more, 1, name)
  more.picture, more.at = "q_role/" .. picture, { x / 100, -y / 100, 0 }
  return Sprite(more)
end

local function drawn(picture) return art_index "q_role"[picture] ~= nil end

local tags = { Business = "_tagBusiness", Thief = "_tagThief" } -- the others get theirs from the game

local function person(name, who)
  local tag = name:match "^customer" and "_tagCustomer" or tags[name] or ""
  local function limb(side, kind, x, y, far)
    -- What is farther away lies in the shade, and an arm on the other side is turned round.
    local node = part(side, name .. "_" .. kind, x, y, { colour = far and "#e6d8d2" or nil })
    if far and kind == "arm" then node.scale = { -1, 1, 1 } end
    return node
  end
  local front = Place { "Front" }
  local function add(node) front.children[#front.children + 1] = node end
  if drawn(name .. "_hair") then add(part("Hair", name .. "_hair", 0, -82)) end
  add(limb("ArmFar", "arm", 18, -78, true))
  add(limb("LegFar", "leg", 10, -36, true))
  add(limb("LegNear", "leg", -8, -34))
  add(part("Trunk", name .. "_trunk", 0, -34))
  add(part("Lap", name .. "_lap", 0, -34, { active = false }))
  add(limb("ArmNear", "arm", -14, -78))
  add(part("Head", name .. "_head", 0, -82, {
    part("Eyes", "eyes_open", 0, 0),
    part("Lids", "eyes_closed", 0, 0, { active = false }),
  }))
  return Place { name, tag = tag,
    components = { Component "Engine.SpriteRenderer" { figure = true, picture = Asset "textures/q_role.ab:shadow" } },
    front,
    Place { "Back", active = false,
      limb("LegFar", "leg", 10, -36, true),
      limb("LegNear", "leg", -8, -34),
      limb("ArmFar", "arm", 18, -78, true),
      part("Trunk", name .. "_trunk_rear", 0, -34),
      limb("ArmNear", "arm", -14, -78),
      part("Head", name .. "_head_rear", 0, -82),
    },
  }
end

-- The merchant shows when he will have new goods.
local function with_time(node)
  node.children[#node.children + 1] = Place { "Sign", at = { 0, 2.1, 0 },
    components = { Component "Engine.Canvas" {} },
    Text { "Time", style = "on_picture", width = 240, height = 50 },
  }
  return node
end

local made = { Sprite { "Garbage", picture = "q_role/garbage" } }
for name, who in pairs(people) do made[#made + 1] = name == "Business" and with_time(person(name, who)) or person(name, who) end
return made
