-- Everybody who moves: the pictures out of which content/animation/people.lua puts them together.
local people = dofile(content .. "/art/parts/people.lua")
local rig = dofile(content .. "/art/parts/rig.lua")

local tags = { Business = "_tagBusiness", Thief = "_tagThief" } -- the others get theirs from the game

-- Partners throw what their cards know them for. Who has a name of his own is the first to give in.
local function kind_of(part, name)
  local number = tonumber(name:match "^%l+(%d+)$") or 4101
  return part .. "_" .. (number - 4101) % rig.kinds[part] + 1
end

local function person(name, who)
  local drawn, parts = art_index "q_role", {}
  local function add(picture) parts[#parts + 1] = drawn[picture] and "textures/q_role.ab:" .. picture or "" end
  for _, part in ipairs(rig.own) do add(name .. "_" .. part) end
  for _, part in ipairs(rig.shared) do add(rig.kinds[part] and kind_of(part, name) or part) end
  local build = who.build or "plain"
  local high = -rig.joints(build).head[2] / 100 + 1.02 * rig.builds[build].head
  return Place { name, tag = name:match "^customer" and "_tagCustomer" or tags[name] or "",
    components = {
      Component "Engine.SpriteRenderer" { figure = true, reach = { left = -0.45, bottom = -0.16, width = 0.9, height = high + 0.16 }, parts = Assets(parts) },
      Component "Engine.Animator" { controller = Asset("animation/people.ab:" .. build) },
    },
  }
end

-- The merchant carries a board that tells when he will have new goods. Over his head it would lie on faces and bubbles.
local function with_time(node)
  node.children[#node.children + 1] = Place { "Sign", at = { 0, 0.43, 0 },
    Place { "Board", components = { Component "Engine.Canvas" {} },
      Image { "Paper", picture = "icon/goods_sign", width = 136, height = 46, touch = false },
      Text { "Time", text = "00:59:59", style = "heading", size = 26, width = 136, height = 46, wrap = false },
    },
  }
  return node
end

local made = {}
for name, who in pairs(people) do made[#made + 1] = name == "Business" and with_time(person(name, who)) or person(name, who) end
return made
