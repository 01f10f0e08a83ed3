-- A server that has lost its mind: ids that don't exist, counts below nothing, texts without end. Its answers and news meet a
-- player who taps about. None of it ends the game, and once the server is itself again, the player is back in the restaurant.
--   SEED=7 ROUNDS=10 tools/player/run release --script bench/absurd.lua
include "../tests/play/shared/account.lua"
local json = require "rapidjson"

local seed = tonumber(os.getenv "SEED") or 1
local rounds = tonumber(os.getenv "ROUNDS") or 10
math.randomseed(seed)
random(seed)
local function pick(list) return list[math.random(#list)] end

-- What the messages hold: {list, kind, name} by message.
local fields, replies = {}, {}
for _, file in ipairs { "account", "player", "partners", "premises", "adventure", "arena", "commerce", "social", "family", "restaurant", "customers" } do
  local message
  for line in io.lines("schema/" .. file .. ".proto") do
    message = line:match "^message ([%w_]+)" or message
    fields[message or ""] = fields[message or ""] or {}
    local label, kind, name = line:match "^%s+(%a+) ([%w_]+) ([%w_]+) = "
    if kind then table.insert(fields[message], { list = label == "repeated", kind = kind, name = name }) end
    if line:find "server_id" and message ~= "S2C_RemoteLogin" then replies[#replies + 1] = message end
  end
end

local absurd = {
  int32 = { -1, 0, 1, 3, 99999, 101, 1101, 3001, 4101, 5101, 10001, 900001, 1766620800, 2147483647, -2147483648 },
  string = {
    "", "[]", "{", "[900001,-5]", "[[1,2],[3]]", "[4101,5];[4102,-3]", ";;", "null", "<color=#zz", "%s{0}{9}", "\xff\xfe", ("9"):rep(40),
    ("["):rep(2000), ("长"):rep(3000),
  },
}

--- Something of that kind; most of it as in a real message, if there was one.
local function spoilt(kind, real, depth)
  if not fields[kind] then return real ~= nil and math.random(4) > 1 and real or pick(absurd[kind] or { 0, 1 }) end
  local made = {}
  for _, field in ipairs(fields[kind]) do
    local was = type(real) == "table" and real[field.name] or nil
    if field.name:lower() == "result" then made[field.name] = math.random(10) > 1 and 1 or 2
    elseif field.list then
      made[field.name] = json.array {}
      for i = 1, pick { 0, 1, was and #was or 3, depth == 0 and 300 or 3 } do
        made[field.name][i] = spoilt(field.kind, was and was[i], depth + 1)
      end
    elseif math.random(8) > 1 then made[field.name] = spoilt(field.kind, was, depth + 1) end
  end
  return made
end

local story = {}
--- Fingers may miss, and a message be too long; that the game has ended is never forgiven.
local function try(what, call, ...)
  table.insert(story, what)
  if #story > 20 then table.remove(story, 1) end
  local fine, why = pcall(call, ...)
  if not fine and not pcall(state, "1") then error(why .. "\n" .. table.concat(story, "\n"), 0) end
end

local function tap_something()
  state [[ Buttons = (node(front() or "") or Scene.Current():Root()):GetInChildren(native.Engine.Button, false) ]]
  local count = state "#Buttons"
  if count > 0 then tap { name = "a button", node = ("Buttons[%d]:GetNode()"):format(math.random(count)) } end
end

server.seed("chef1", { password = "chestnut", level = 10, gold = 5000000, diamond = 5000, partners = 12, items = 60, equipment = 10, shops = 4 })
log_in("chef1", "chestnut")
for _ = 1, rounds do
  for _ = 1, 30 do
    local name = pick(replies)
    local real = received(name)
    local message = spoilt(name, real[#real], 0)
    local told = name .. " " .. json.encode(message):sub(1, 300)
    if math.random(2) == 1 then try("news: " .. told, server.push, name, message)
    else try("the next answer: " .. told, server.fail, name, message) end
    for _ = 1, 3 do try("a tap in " .. (front() or "nothing"), tap_something) end
    try("a while", wait, math.random())
  end
  server.stop()
  server.start()
  server.seed("chef1", { password = "chestnut", level = 10 })
  restart()
  wait_to_see("LoginUIForm", 20)
  tap "ServerBtn"
  wait(1)
  tap "ServerModule#1" -- the player may have been led to another one
  log_in("chef1", "chestnut")
end
print(("seed %d: %d rounds"):format(seed, rounds))
