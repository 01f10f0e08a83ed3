-- What the other scripts here play with.

local json = require "rapidjson"

--- The config tables that the server has as well.
Tables = {}
assert(load(gameData, "@tables", "t", Tables))()

--- The newest totals that the server sent by itself.
totals = nil

local pid

-- Requests name the player in one of two spellings, or not at all.
local function send_as_player(id, message)
  for _, key in ipairs {"Pid", "pid"} do
    local named = {[key] = pid}
    for field, value in pairs(message) do named[field] = value end
    if pcall(send, id, json.encode(named)) then return end
  end
  send(id, json.encode(message))
end

--- Sends a request of the player and returns its reply.
function ask(id, message)
  send_as_player(id, message or {})
  local reply = id < 1000 and id + 100 or id < 10000 and id + 1000 or id
  while true do
    local received, text = receive()
    if received == 0 then error("no reply to " .. id, 2) end
    local answer = json.decode(text)
    if received == reply then return answer end
    if received == 203 then totals = answer end
  end
end

--- Asks for something that the server has to refuse.
function refused(id, message)
  local reply = ask(id, message)
  if (reply.Result or reply.result) == 1 then error("accepted: " .. id .. " " .. json.encode(message), 2) end
  return reply
end

--- Asks for something that has to succeed.
function done(id, message)
  local reply = ask(id, message)
  if (reply.Result or reply.result) ~= 1 then error("refused: " .. id .. " " .. json.encode(reply), 2) end
  return reply
end

function control(command) return json.decode(tell(json.encode(command))) end

function login(account)
  connect()
  local welcome = done(101, {Account = account, Passwd = "secret", Server = 1})
  pid = welcome.Pid
  return welcome
end

--- Makes an account with a new player, and logs in.
function register(account)
  connect()
  done(100, {Account = account, Passwd = "secret"})
  login(account)
  done(112, {account = account, name = account, sid = 1})
  return login(account)
end

function equal(actual, expected, what)
  if actual ~= expected then
    error(("%s is %s, not %s"):format(what or "it", tostring(actual), tostring(expected)), 2)
  end
end

--- The requests that follow a login, in their order.
loading = {
  {104}, {1006}, {1023}, {1018}, {1016}, {1022}, {1601}, {1030}, {1064}, {1069}, {1028}, {1038, {Level = 1}},
  {1042, {Level = 1}}, {1850}, {1080}, {1940}, {1071}, {1010}, {1007}, {1930}, {1110}, {1150}, {1151, {type = 0}},
  {1151, {type = 1}}, {1154}, {1988}, {1972}, {1750}, {1078},
}

--- All their replies, by the request's id.
function load_player()
  local replies = {}
  for _, request in ipairs(loading) do replies[request[1]] = done(request[1], request[2]) end
  return replies
end
