-- The control channel, for tests. A command is a JSON object with one of these keys, and what stands behind it;
-- the answer is an object, {"error": why} when the command fails. A message is given by its name, as "S2C_PickupGold".
--
--   push: name, message: {…}, pid: player   sends a message, without a pid on the newest link
--   fail: name, fields: {…}, times: n       the next replies of that name fail, one without a number; their requests
--                                           change nothing
--   hold: name                              the next reply of that name waits
--   release: name                           … until now
--   counterpart: name                       {name}: of a request that of its reply, of a reply that of its request
--   drop: true, or pid                      closes all links, or the player's
--   clock: seconds                          holds the server's time there (Unix seconds)
--   advance: seconds                        moves the server's time
--   login: account, server: id              somebody else logs in to the account's player
--   seed: account, password: text, …        starts the account's player anew, and makes both if need be. Beside them
--                                           may stand level: n, and how many of each it shall have: partners: n,
--                                           items: n, equipment: n, shops: n; and
--                                           parts: {name: what the rules keep of the player under it}
--   lessons: false                          players made from now on have finished the tutorial already; true: again not
--   random: n                               seeds the server's random numbers
--   forget: true                            all messages so far: a long play's fill the memory
--   log: n                                  the messages from the n-th on: {messages, next}, each
--                                           {n, time, direction ("in" or "out"), name, link, message}
--   publish: package folder                 a second version in the download store
--   publish: {name: file}, version: text    … made of single files
--   withdraw: true                          back to the first version
--   break: file, fault: text                what goes wrong with a download: "refuse", "stall", "cut", "corrupt";
--                                           without a fault it is whole again

local json = require "rapidjson"

local secrets = {Passwd = true, SignedURL = true}

local messages = {}
local failures, holds = {}, {}

-- Rules may go on to change the tables that they sent.
local function Copy(value)
  if type(value) ~= "table" then return value end
  local copy = {}
  for key, entry in pairs(value) do copy[key] = secrets[key] and "…" or Copy(entry) end
  return copy
end

--- Remembers a message, without its secrets.
function Record(direction, name, link, message)
  if not host.recording then return end
  messages[#messages + 1] = {
    n = #messages + 1, time = host.Now(), direction = direction, name = name, link = link.number, message = Copy(message),
  }
end

--- The fields of the failure that was ordered for this reply, or nil.
function TakeFailure(reply)
  local failure = failures[reply]
  if not failure then return end
  failure.times = failure.times - 1
  if failure.times == 0 then failures[reply] = nil end
  return failure.fields
end

--- Whether the reply is held back, as ordered.
function Hold(link, reply, message)
  local held = holds[reply]
  if not held or held.link then return false end
  held.link, held.message = link, message
  return true
end

local function Known(name)
  return host.IsReceived(name) and name or error("the game receives no " .. name, 0)
end

local function PlayerWith(pid)
  for _, link in pairs(Links) do
    if link.player and link.player.pid == pid then return link end
  end
  error("nobody plays " .. pid, 0)
end

local function NewestLink()
  local newest
  for number, link in pairs(Links) do
    if not newest or number > newest.number then newest = link end
  end
  return newest or error("no game is connected", 0)
end

local commands = {}

function commands.push(name, command)
  Send(command.pid and PlayerWith(command.pid) or NewestLink(), Known(name), command.message or {})
end

function commands.fail(name, command)
  failures[Known(name)] = {fields = command.fields or {}, times = command.times or 1}
end

function commands.hold(name) holds[Known(name)] = {} end

function commands.release(name)
  local held = holds[Known(name)] or error("nothing is held", 0)
  holds[name] = nil
  if held.link and Links[held.link.number] then Send(held.link, name, held.message) end
end

function commands.counterpart(name) return {name = Counterpart(name)} end

function commands.drop(whom)
  if whom ~= true then return host.Close(PlayerWith(whom).number) end
  local numbers = {}
  for number in pairs(Links) do numbers[#numbers + 1] = number end
  for _, number in ipairs(numbers) do host.Close(number) end
end

function commands.clock(seconds) host.HoldTime(seconds) end
function commands.advance(seconds) host.MoveTime(seconds) end

function commands.login(name, command)
  local account = FindAccount(name) or error("there is no account " .. name, 0)
  local _, player = next(account.players)
  if command.server then player = account.players[command.server] end
  Enter({address = "elsewhere"}, account, player or error(name .. " has no player there", 0))
  return {pid = player.pid}
end

function commands.lessons(wanted) StartsWithLessons = wanted end

function commands.random(seed) math.randomseed(seed) end

function commands.seed(name, command) return Seed(name, command) end

function commands.log(from)
  return {messages = json.array(table.move(messages, from, #messages, 1, {})), next = #messages + 1}
end

function commands.forget() messages = {} end

function commands.publish(what, command) host.Publish(what, command.version) end
function commands.withdraw() host.Withdraw() end
commands["break"] = function(file, command) host.Break(file, command.fault) end

local function Obey(text)
  local command = json.decode(text)
  for key, value in pairs(command) do
    if commands[key] then return commands[key](value, command) or {} end
  end
  error("there is no such command", 0)
end

--- The program calls this for each line.
function Command(text)
  local good, answer = pcall(Obey, text)
  return json.encode(good and answer or {error = tostring(answer)})
end
