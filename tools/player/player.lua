-- Starts the game with a server of its own. Arguments: --game PROGRAM --server PROGRAM --package FOLDER
-- [--data FOLDER] [--repack PROGRAM] [--script FILE [--shots FOLDER]]. Without a script, the player plays.
--
-- A script's time is simulated, and the server's clock goes with it: a step is taken as soon as the server has dealt with all
-- that the game sent, and the game has all that was answered. So minutes of play take seconds.

local json = require "rapidjson"

local options = {}
for i = 1, #arg, 2 do options[arg[i]:sub(3)] = arg[i + 1] end
local steps = 60        -- in a second
local longestBusy = 10  -- seconds of real time that the clock stands still for a download

local scratch = options.data or io.popen("mktemp -d"):read()
local game, control, ports, last, serverProcess
local wall = 1766620800  -- what the clocks show when play begins: 08:00 in the game's time zone
local elapsed = 0        -- seconds played

--- A failure in the script's own line, not in this file's.
local function fail(...) error(string.format(...), 0) end

local function ask(command)
  local answer = json.decode(game:ask(json.encode(command)))
  if answer.error then fail("%s", answer.error) end
  return answer
end

local function tell(command)
  local answer = json.decode(control:ask(json.encode(command)))
  if answer.error then fail("server: %s", answer.error) end
  return answer
end

local function startServer(...)
  local process = start {options.server, "--players", scratch .. "/players", "--package", options.package, ...}
  local good, line = pcall(process.read, process)
  if not good then os.exit(1) end  -- it has said why
  ports = json.decode(line)
  return process
end

local function read(file)
  local opened = assert(io.open(file))
  local content = opened:read "a"
  opened:close()
  return content
end

local function write(file, content)
  local opened = assert(io.open(file, "w"))
  opened:write(content)
  opened:close()
end

--- A server that obeys. One that comes back keeps its address.
local function startScriptedServer()
  local again = ports and {"--port", tostring(ports.port), "--http", tostring(ports.http)} or {}
  serverProcess = startServer("--control", "0", table.unpack(again))
  control = connect(ports.control)
  tell {clock = wall + math.floor(elapsed)}
end

local function startGame(package, ...)
  game = start {
    options.game, "--package", package, "--data", scratch .. "/data", "--server", tostring(ports.port), ...,
  }
end

local function startScriptedGame(package, ...)
  startGame(package or options.package, "--remote", "{remote}", "--clock", tostring(wall + math.floor(elapsed)), "--width", "1080", "--height", "1920", ...)
  last = ask {op = "hello"}
end

--- One step of the game, once nothing is under way between it and the server.
local function step()
  local clock = wall + math.floor(elapsed)
  if not control then
    last = ask {op = "step", patience = longestBusy}
  elseif last.link then
    local server = tell {sync = last.sent, clock = clock}
    last = ask {op = "step", received = server.sent, patience = server.stalled > 0 and 0 or longestBusy}
  else
    if elapsed % 1 < 1 / steps then tell {clock = clock} end
    last = ask {op = "step", patience = longestBusy}
  end
  elapsed = elapsed + 1 / steps
  if last.ended then fail("the game has ended") end
end

-- The calls of a script.

function wait(seconds)
  for _ = 1, math.max(1, math.ceil(seconds * steps - 1e-6)) do step() end
end

function wait_for(condition, seconds, what)
  for _ = 0, math.ceil((seconds or 10) * steps) do
    local met = condition()
    if met then return met end
    step()
  end
  shot("failure")
  fail("%s didn't happen within %g seconds", what or "what the script waits for", seconds or 10)
end

function exists(path) return ask({op = "find", path = path}).found end
function visible(path) return ask({op = "find", path = path}).visible end
function text(path) return ask({op = "text", path = path}).text end
--- The name of the picture that an image shows.
function picture(path) return ask({op = "picture", path = path}).picture end

--- Waits until something is there to be seen.
function wait_to_see(path, seconds)
  wait_for(function() return visible(path) end, seconds, path .. " on the screen")
end

--- Where something is on the screen, in canvas units from its lower left corner. It must be there to be touched.
function place(path)
  local at = ask {op = "find", path = path, touch = true}
  return at.x, at.y
end

local function press(path)
  local place = ask {op = "find", path = path, touch = true}
  ask {op = "pointer", phase = "press", x = place.x, y = place.y}
  step()
  return place
end

function hold(path, seconds)
  local place = press(path)
  if seconds > 0 then wait(seconds) end
  ask {op = "pointer", phase = "release", x = place.x, y = place.y}
  step()
end

function tap(path) hold(path, 0) end

--- dx and dy in canvas units, y upwards.
function drag(path, dx, dy, seconds)
  local place = press(path)
  local count = math.max(2, math.floor((seconds or 0.3) * steps))
  for i = 1, count do
    ask {op = "pointer", phase = "move", x = place.x + dx * i / count, y = place.y + dy * i / count}
    step()
  end
  ask {op = "pointer", phase = "release", x = place.x + dx, y = place.y + dy}
  step()
end

--- Two fingers round the middle of the screen, at these distances from each other.
function pinch(from, to, seconds)
  local count = math.max(2, math.floor((seconds or 0.5) * steps))
  local function both(phase, distance)
    ask {op = "pointer", id = 1, phase = phase, x = 540 - distance / 2, y = 960}
    ask {op = "pointer", id = 2, phase = phase, x = 540 + distance / 2, y = 960}
    step()
  end
  both("press", from)
  for i = 1, count do both("move", from + (to - from) * i / count) end
  both("release", to)
end

--- Taps a field and types; an earlier content is replaced.
function type(path, content)
  tap(path)
  ask {op = "type", text = content}
  step()
end

function open(form) ask {op = "open", form = form} step() end
function front() return open_forms()[1] end
function open_forms() return ask({op = "forms"}).forms end

--- Static fields of a class, or a field of it by path, as tables.
function state(name) return ask({op = "state", name = name}).value end
function player() return state "Model.PlayerKernalData" end

--- What the game has written, or nil.
function data_file(name)
  local opened = io.open(scratch .. "/data/" .. name)
  local content = opened and opened:read "a"
  if opened then opened:close() end
  return content
end

function write_data_file(name, content) write(scratch .. "/data/" .. name, content) end

--- Leaves the game for a while and comes back.
function background(seconds)
  ask {op = "background", seconds = seconds}
  elapsed = elapsed + seconds
  tell {clock = wall + math.floor(elapsed)}
  step()
end

--- The game's package with other files in some places; an empty text takes a file away.
local function changedPackage(files)
  local folder = scratch .. "/package"
  os.execute(("rm -rf '%s'; cp -rs '%s' '%s'"):format(folder, options.package, folder))
  for name, content in pairs(files) do
    os.remove(folder .. "/" .. name)
    if content ~= "" then write(folder .. "/" .. name, content) end
  end
  return folder
end

--- A new process with the same data and the same server; on request with changed files in its package, and with further
--- options of the program.
function restart(files, ...)
  local secrets = ask({op = "secrets"}).secrets
  ask {op = "quit"}
  game:close()
  startScriptedGame(files and changedPackage(files), ...)
  ask {op = "secrets", secrets = secrets}
end

--- How many nodes, components and waiting routines there are.
function count() return ask {op = "count"} end

--- The processor time that the game has used, in seconds.
function processor_time() return ask({op = "processor"}).seconds end

--- Runs a file beside the script: steps that several scripts share.
function include(file) return dofile((options.script:match "^.*/" or "") .. file) end

function shot(name)
  if options.shots then ask {op = "shot", file = options.shots .. "/" .. name .. ".png"} end
end

--- All messages so far, "in" to the server or "out" of it: {direction, id, name, message, …}.
function log() return tell({log = 1}).messages end

local function messages(direction, id)
  local found = {}
  for _, message in ipairs(log()) do
    if message.direction == direction and (not id or message.id == id) then found[#found + 1] = message.message end
  end
  return found
end
function sent(id) return messages("in", id) end
function received(id) return messages("out", id) end

server = {}
--- The server is down until it starts again.
function server.stop()
  serverProcess:close()
  control = nil
end
function server.start() startScriptedServer() end
function server.push(id, message) tell {push = id, message = message} end
function server.fail(id, fields) tell {fail = id, fields = fields} end
function server.hold(id) tell {hold = id} end
function server.release(id) tell {release = id} end
function server.drop() tell {drop = true} end
function server.clock(seconds)
  wall = seconds - math.floor(elapsed)
  tell {clock = seconds}
end
function server.login(account) return tell {login = account} end
--- Starts an account's player anew: {password = text, level = n, partners = n, items = n, equipment = n, shops = n}.
function server.seed(account, what)
  what.seed = account
  return tell(what)
end
--- Offers a later version of the game's content. `changes` names files of content/ and what changes in them:
--- {["lua/texts/start.lua"] = {old, new}}.
function server.update(version, changes)
  local over, newer = scratch .. "/over", scratch .. "/newer"
  changes["version.txt"] = {"^.*$", version .. "\n"}
  os.execute(("rm -rf '%s'"):format(over))
  for name, change in pairs(changes) do
    local content, count = read("content/" .. name):gsub(change[1], change[2])
    if count == 0 then fail("%s has no %s", name, change[1]) end
    os.execute(("mkdir -p '%s/%s'"):format(over, name:match "^(.*)/" or "."))
    write(over .. "/" .. name, content)
  end
  local packed = os.execute(("'%s' --base '%s' --over '%s' --out '%s'"):format(options.repack, options.package, over, newer))
  if not packed then fail "the new version can't be packed" end
  tell {publish = newer}
  return newer
end
function server.publish(files, version) tell {publish = files, version = version} end
function server.withdraw() tell {withdraw = true} end
--- What goes wrong with a file of the download store, until it is mended.
for name, fault in pairs {corrupt = "corrupt", refuse = "refuse", stall = "stall", cut = "cut"} do
  server[name] = function(file) tell {["break"] = file, fault = fault} end
end
function server.mend(file) tell {["break"] = file} end

if not options.script then
  os.execute(("mkdir -p '%s'"):format(scratch))
  serverProcess = startServer()
  startGame(options.package)
  local code = game:wait()
  serverProcess:close()
  os.exit(code)
end

startScriptedServer()
startScriptedGame()
local good, problem = xpcall(dofile, function(e) return debug.traceback(tostring(e), 2) end, options.script)
if good then ask {op = "quit"} end
local code = game:close()
serverProcess:close()
if not options.data then os.execute("rm -rf '" .. scratch .. "'") end
if not good then error(problem, 0) end
if code ~= 0 then error("the game ended with " .. code, 0) end
