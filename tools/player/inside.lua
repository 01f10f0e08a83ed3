-- Runs inside the game, for the expressions that a script of scripted play looks at (player.lua).
-- They see the game's classes by their names, with or without their namespace, and what stands below.

local look = require "look"
local namespaces = { native }
for _, space in pairs(native) do
  if not getmetatable(space) then namespaces[#namespaces + 1] = space end
end

local function FindName(_, name)
  local found
  for _, space in ipairs(namespaces) do
    local value = rawget(space, name)
    if value and found then error("there are several " .. name .. "; name its namespace too", 2) end
    found = found or value
  end
  return found
end
setmetatable(_G, { __index = FindName })

--- A node by its path on the screen, as the script's calls take it.
function node(path) return NodePath.Find(path) end

--- As the script's calls of these names; a wait for them runs wholly inside the game.
function visible(path)
  local at = node(path)
  return at and at:IsActive()
end
function text(path) return node(path):GetInChildren(Label, true)[1].text end
function front() return UI_Define.lisOpenedUIForm[1] end

--- The component of a node that is of a class.
function component(path, class)
  local at = node(path) or error("there is no " .. path, 0)
  return at:Get(class) or error(path .. " has no such component", 0)
end

--- All components of a class, in the order of the scene; on request those of hidden nodes too.
function all(class, hidden_too) return Scene.Current():Root():GetInChildren(class, hidden_too) end

function player() return PlayerKernalData.GetInstance() end

--- The restaurant that is shown.
function shop() return SysDefine.dicShops[SysDefine.currShopPid] or error("no restaurant is shown", 0) end

--- The marker of a place on its grid.
function grid(key) return shop().dicMapPosObj[key] or error("the restaurant has no place " .. key, 0) end

local compiled = {}
function Evaluate(expression)
  local run = compiled[expression]
  if not run then
    local problem
    run, problem = load("return " .. expression, expression)
    if not run then run = assert(load(expression, expression), problem) end
    compiled[expression] = run
  end
  return run()
end

function Look(expression, depth) return look(Evaluate(expression), depth > 0 and depth or nil) end
function Holds(expression) return Evaluate(expression) and true or false end

function Seed(number)
  SysHelper._random = native.Engine.Random(number)
  SysDefine.random = native.Engine.Random(number)
end

--- How many listeners wait for messages, from the server and within the game.
function Listeners()
  local count = 0
  for _, buses in ipairs { NetManager.msgListeners, MessageCenter._dicMessages } do
    for _, listeners in pairs(buses) do count = count + listeners:Count() end
  end
  return count
end
