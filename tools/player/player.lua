-- Starts the game with a server of its own. Arguments: --game PROGRAM --server PROGRAM --package FOLDER
-- [--data FOLDER] [--repack PROGRAM] [--script FILE [--shots FOLDER] [--unseen 1] [--height 2400] [--notch 90]]. Without a
-- script, the player plays. With a height and a notch, a play runs on a phone of another shape.
--
-- A script's time is simulated, and the server's clock goes with it: a step is taken as soon as the server has dealt with all
-- that the game sent, and the game has all that was answered. So minutes of play take seconds. With --unseen, pictures are only
-- unpacked once one is taken: a third of what a play costs, but not how the game runs for players.
--
-- What a script can call. A TARGET is the path of a node (engine/ui/NodePath.hpp): "Shop/Row[=Tea]/Buy", "Row#2", "=Tea";
-- or grid "0712", a place of the restaurant; or {x = 540, y = 960}, a point in canvas units from the lower left corner.
-- An EXPRESSION is Lua that runs inside the game and sees its classes and objects, private fields too, and the functions
-- of inside.lua: "shop().aiManager", "component('guest_3', CustomerController).state", "#all(Gold)".
--
--   time      wait(seconds)   wait_for(function or EXPRESSION, seconds, what)   wait_to_see(TARGET, seconds)
--             background(seconds): the game is left for a while   restart(changed files, options...): a new process
--             use_game(2): starts a second game, on a device of its own; what follows is about that one, until use_game(1).
--             Both go on all the time.
--   fingers   tap(TARGET)   hold(TARGET, seconds)   drag(TARGET, dx, dy, seconds)   pinch(from, to, seconds)
--             write(TARGET, text): into a field   show(TARGET): scrolls its list, or drags the map, until it stands well in view
--             A finger that wouldn't reach its target, since that is out of sight or covered, fails and says by what.
--   looking   exists, visible, reachable, text, picture, place (TARGET)   front()   open_forms()   open(form)   close(form)
--             state(EXPRESSION, depth): the value, objects as tables; of a class its static fields   player()
--             count(): nodes, components, routines, tweens, listeners   processor_time()   most_memory()
--             longest_step()   watch(true): each step is drawn from now on, as for a player
--   messages  log()   sent(request)   received(reply): all since the start, or since forget_messages(), by name: sent "C2S_SignIn"
--             counterpart(name): the reply to a request, or the request that a reply is for
--   server    server.stop, start, push, fail, hold, release, drop, clock, login, seed (an account), update, publish …: below
--   window    resize(width, height): while the game runs; restart(nil, "--height", "2400", "--notch", "90"): from its start
--   pictures  shot(name)   film(name, seconds, {pictures = 8, around = TARGET}): one strip; with apart = true one file each
--   chance    random(seed): the game's and the server's random numbers from now on; a play begins with random(1)
--   mishaps   tests/play/shared/mishaps.lua: a request through a failed, late, repeated and lost reply, by one line
--   files     include(script beside this one)   data_file(name)   write_data_file(name, content)

local json = require "rapidjson"
pairs = dofile "tools/ordered.lua"

local options = {}
for i = 1, #arg, 2 do options[arg[i]:sub(3)] = arg[i + 1] end
local steps = 60        -- in a second
local longestBusy = 10  -- seconds of real time that the clock stands still for a download

local scratch = options.data or io.popen("mktemp -d"):read()
local game, control, ports, last, serverProcess
local games, current = {}, 1  -- the other games, and the number of this one
local wall = 1766620800  -- what the clocks show when play begins: 08:00 in the game's time zone
local played, away = 0, 0  -- steps taken, and seconds in the background
local randomSeed = 1

local function wall_clock() return wall + math.floor(played / steps + away) end

--- A failure in the script's own line, not in this file's nor within the game.
local function fail(...) error((string.format(...):gsub("\nstack traceback.*", "")), 0) end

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

--- The server deals with what the game has sent, at the present time. Gives how far it is.
local function settle() return tell {sync = last.link and last.sent or 0, clock = wall_clock(), second = current == 2} end

--- A script's order to the server comes after what the game did before.
local function order(command)
  last = ask {op = "hello"}
  if last.link then settle() end
  return tell(command)
end

local function startServer(...)
  local process = start {options.server, "--players", scratch .. "/players", "--package", options.package, ...}
  local good, line = pcall(process.read, process)
  if not good then os.exit(1) end  -- it has said why
  ports = json.decode(line)
  return process
end

--- Runs a command, in which each %s stands for a word, whatever is in it.
local function shell(command, ...)
  local words = {...}
  for i, word in ipairs(words) do words[i] = "'" .. word:gsub("'", "'\\''") .. "'" end
  return os.execute(command:format(table.unpack(words)))
end

local function read(file)
  local opened = assert(io.open(file))
  local content = opened:read "a"
  opened:close()
  return content
end

local function save(file, content)
  local opened = assert(io.open(file, "w"))
  opened:write(content)
  opened:close()
end

--- A server that obeys. One that comes back keeps its address, which no other play's server takes meanwhile.
local function startScriptedServer()
  ports = ports or {port = reserve(), second = reserve(), http = reserve()}
  local second = ports.second
  serverProcess = startServer("--control", "0", "--port", tostring(ports.port), "--second", tostring(second), "--http", tostring(ports.http))
  ports.second = second
  control = connect(ports.control)
  tell {clock = wall_clock()}
  tell {random = randomSeed}
  tell {lessons = false}
end

--- Where the game writes.
local function data() return scratch .. "/data" .. (current > 1 and current or "") end

local function startGame(package, ...)
  game = start {options.game, "--package", package, "--data", data(), "--server", tostring(current == 2 and ports.second or ports.port), ...}
end

local function startScriptedGame(package, ...)
  startGame(package or options.package, "--remote", "{remote}", "--clock", tostring(wall_clock()), "--width", "1080", "--height", options.height or "1920", "--notch", options.notch or "0", "--unseen", options.unseen or "0", ...)
  last = ask {op = "hello"}
  ask {op = "define", script = read "tools/player/inside.lua"}
  ask {op = "seed", number = randomSeed}
end

--- Steps of this game, once nothing is under way between it and the server: at most so many, and no more than make ten
--- seconds, for the server may have something to say by its clock. The game stops sooner when it sent something, or once
--- `holds` is true. Gives how many it took, and whether it holds.
local function stepThis(count, holds)
  local command = {op = "step", count = math.min(count or 1, 10 * steps), holds = holds}
  local begun = now()
  repeat
    command.patience = now() - begun < longestBusy and 0.1 or 0
    if control and last.link then
      local server = settle()
      command.received, command.closed = server.sent, not server.open
      if server.stalled > 0 then command.patience = 0 end
    elseif control then
      if settle().stalled > 0 then command.patience = 0 end
    end
    command.sent = last.sent
    last = ask(command)
  until last.steps > 0
  if last.ended then fail("the game has ended") end
  return last.steps, last.holds
end

local function switchTo(number)
  games[current] = {game = game, last = last}
  current = number
  game, last = games[number].game, games[number].last
end

--- The same for all games. They hear from each other at least ten times a second.
local function step(count, holds)
  if #games < 2 then count = count or 1 else count = math.min(count or 1, steps // 10) end
  local taken, held = stepThis(count, holds)
  local one = current
  for other in ipairs(games) do
    if other ~= one then
      switchTo(other)
      local left = taken
      while left > 0 do left = left - stepThis(left) end
    end
  end
  if current ~= one then switchTo(one) end
  played = played + taken
  return taken, held
end

local function describe(target)
  if type(target) == "string" then return target end
  return target.name or ("the point %g, %g"):format(target.x, target.y)
end

--- Asks for something about a target.
local function ask_about(target, command)
  if type(target) == "string" then
    command.path = target
  else
    command.node, command.ground = target.node, target.ground
  end
  local answer = json.decode(game:ask(json.encode(command)))
  if answer.error then fail("%s %s", describe(target), answer.error) end
  return answer
end

-- The calls of a script.

function wait(seconds)
  local left = math.max(1, math.ceil(seconds * steps - 1e-6))
  while left > 0 do left = left - step(left) end
end

--- An expression is asked inside the game, which is much quicker than a function is here.
function wait_for(condition, seconds, what)
  local left = math.ceil((seconds or 10) * steps) + 1
  if type(condition) == "string" then
    local met = state(condition)
    while not met and left > 0 do
      local taken
      taken, met = step(left, condition)
      left = left - taken
    end
    if met then return state(condition) end
  else
    for _ = 1, left do
      local met = condition()
      if met then return met end
      step()
    end
  end
  shot("failure")
  what = what or type(condition) == "string" and condition or "what the script waits for"
  fail("%s didn't happen within %g seconds", what, seconds or 10)
end

function exists(target) return ask_about(target, {op = "find"}).found end
function visible(target) return ask_about(target, {op = "find"}).visible end
function text(target) return ask_about(target, {op = "text"}).text end
--- The name of the picture that an image shows.
function picture(target) return ask_about(target, {op = "picture"}).picture end

--- Waits until something is there to be seen.
function wait_to_see(target, seconds)
  local seen = type(target) == "string" and ("visible(%q)"):format(target) or function() return visible(target) end
  wait_for(seen, seconds, describe(target) .. " on the screen")
end

--- A place of the restaurant's grid, or whoever stands there.
function grid(key) return {name = "the place " .. key, node = ("grid %q"):format(key), ground = true} end

--- Where something is on the screen, in canvas units from its lower left corner.
function place(target)
  if type(target) == "table" and target.x then return target.x, target.y end
  local at = ask_about(target, {op = "find", place = true})
  return at.x, at.y
end

local function press(target)
  local at = target
  if type(target) == "string" or not target.x then
    at = ask_about(target, {op = "find", place = true, touch = true})
    while at.early do -- nobody has seen yet what lies there now
      step()
      at = ask_about(target, {op = "find", place = true, touch = true})
    end
  end
  ask {op = "pointer", phase = "press", x = at.x, y = at.y}
  step()
  return at
end

--- A thumb rolls a little as it taps: 20 units.
function hold(target, seconds)
  local at = press(target)
  if seconds > 0 then wait(seconds) end
  ask {op = "pointer", phase = "move", x = at.x + 6, y = at.y + 8}
  step()
  ask {op = "pointer", phase = "release", x = at.x + 12, y = at.y + 16}
  step()
end

function tap(target) hold(target, 0) end

--- Whether a tap would reach it; otherwise also why not.
function reachable(target) return pcall(ask_about, target, {op = "find", place = true, touch = true}) end

--- dx and dy in canvas units, y upwards. With `still`, the finger rests before it is lifted, so nothing glides on.
function drag(target, dx, dy, seconds, still)
  local at = press(target)
  local count = math.max(2, math.floor((seconds or 0.3) * steps))
  for i = 1, count do
    ask {op = "pointer", phase = "move", x = at.x + dx * i / count, y = at.y + dy * i / count}
    step()
  end
  if still then wait(still) end
  ask {op = "pointer", phase = "release", x = at.x + dx, y = at.y + dy}
  step()
end

--- Scrolls or drags it into view, as far as its list or the map goes.
function show(target)
  local x, y = place(target)
  for _ = 1, 100 do
    local way = ask_about(target, {op = "way"})
    if way.shown then return end
    drag({x = way.x, y = way.y}, way.dx, way.dy, 0.2, 0.3)
    local newX, newY = place(target)
    if math.abs(newX - x) + math.abs(newY - y) < 1 then return end
    x, y = newX, newY
  end
end

--- Another shape of the window, while the game runs.
function resize(width, height) ask {op = "resize", width = width, height = height} step() end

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
function write(target, content)
  tap(target)
  ask {op = "type", text = content}
  step()
end

function open(form) ask {op = "open", form = form} step() end
--- However a player would close it.
function close(form) state(("UIManager.GetInstance():CloseUIForms(%q)"):format(form)) end
function front() return open_forms()[1] end
function open_forms() return ask({op = "forms"}).forms end

--- The value of an expression in the game; objects come as tables of their fields. Of what lies deeper than `depth`
--- levels only the names come. A class gives its static fields, or those of its one instance.
function state(expression, depth)
  local value = ask({op = "look", expression = expression, depth = depth or 0}).value
  if value ~= json.null then return value end
end
function player() return state "Model.PlayerKernalData" end

--- The same numbers are drawn in each play that begins so.
function random(seed)
  randomSeed = seed
  ask {op = "seed", number = seed}
  order {random = seed}
end

--- What the game has written, or nil.
function data_file(name)
  local opened = io.open(data() .. "/" .. name)
  local content = opened and opened:read "a"
  if opened then opened:close() end
  return content
end

function write_data_file(name, content) save(data() .. "/" .. name, content) end

--- Leaves the game for a while and comes back.
function background(seconds)
  ask {op = "background", seconds = seconds}
  away = away + seconds
  order {clock = wall_clock()}
  step()
end

--- The game's package with other files in some places; an empty text takes a file away.
local function changedPackage(files)
  local folder = scratch .. "/package"
  shell("rm -rf %s; cp -rs %s %s", folder, options.package, folder)
  for name, content in pairs(files) do
    os.remove(folder .. "/" .. name)
    if content ~= "" then save(folder .. "/" .. name, content) end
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

--- What follows is about the first game or the second, which starts when it is first asked for.
function use_game(number)
  if number == current then return end
  if #games == 0 then games[1] = {} end
  if games[number] then return switchTo(number) end
  games[current] = {game = game, last = last}
  games[number], current = {}, number
  startScriptedGame()
end

--- How many nodes, components, waiting routines, playing tweens and listeners for messages there are.
function count() return ask {op = "count"} end

--- The processor time that the game has used, in seconds: by all its threads, and by the one that makes the frames.
function processor_time()
  local used = ask {op = "processor"}
  return used.seconds, used.frames
end
--- That of the longest step since this was asked last; while the game is watched, of the longest frame, and how long the
--- slowest picture took on the clock.
function longest_step()
  local used = ask {op = "processor"}
  return used.longest, used.stood
end

--- From now on each step is drawn, as for a player. Otherwise only pictures are, and plays are much faster.
function watch(wanted) ask {op = "watch", wanted = wanted} end

--- The most memory that the game has held so far, in megabytes, and what its pictures hold now.
function most_memory()
  local memory = ask {op = "memory"}
  return memory.megabytes, memory.pictures
end

--- Runs a file beside the script: steps that several scripts share.
function include(file) return dofile((options.script:match "^.*/" or "") .. file) end

function shot(name)
  if options.shots then ask {op = "shot", file = options.shots .. "/" .. name .. ".png"} end
end

--- Some pictures of the next seconds: side by side in one, the whole screen or what is round a target; or each in a file.
function film(name, seconds, how)
  if not options.shots then return wait(seconds) end
  how = how or {}
  local pictures = how.pictures or 8
  for i = 1, pictures do
    if how.apart then
      shot(("%s-%02d"):format(name, i))
    elseif how.around then
      ask_about(how.around, {op = "frame"})
    else
      ask {op = "frame"}
    end
    wait(seconds / pictures)
  end
  if not how.apart then ask {op = "strip", file = options.shots .. "/" .. name .. ".png"} end
end

local messagesSoFar, nextMessage = {}, 1
local byName = {}  -- what they say, since plays of hours ask often

--- All messages so far, "in" to the server or "out" of it: {direction, name, message, …}.
function log()
  if control then
    local new = order {log = nextMessage}
    nextMessage = new.next
    table.move(new.messages, 1, #new.messages, #messagesSoFar + 1, messagesSoFar)
    for _, message in ipairs(new.messages) do
      byName[message.name] = byName[message.name] or {}
      table.insert(byName[message.name], message.message)
    end
  end
  return messagesSoFar
end

--- For plays of many hours, whose messages would fill the memory.
function forget_messages()
  order {forget = true}
  messagesSoFar, nextMessage = {}, 1
  byName = {}
end

--- The reply to a request, or the request that a reply is for; nil for what the server sends by itself.
function counterpart(name) return tell({counterpart = name}).name end

local function messages(name, direction)
  if not string.find(name, "^" .. direction) then fail("the name of a message begins with %s: %s", direction, name) end
  log()
  local found = byName[name] or {}
  if #found == 0 and control then counterpart(name) end  -- which fails where there is no such message
  return table.move(found, 1, #found, 1, {})
end
function sent(request) return messages(request, "C2S_") end
function received(reply) return messages(reply, "S2C_") end

server = {}
--- The server is down until it starts again.
function server.stop()
  log()
  nextMessage = 1
  serverProcess:close()
  control = nil
end
function server.start() startScriptedServer() end
--- To the game that connected last, or to the player of that id.
function server.push(name, message, pid) order {push = name, message = message, pid = pid} end
function server.fail(reply, fields, times) order {fail = reply, fields = fields, times = times} end
function server.hold(reply) order {hold = reply} end
function server.release(reply) order {release = reply} end
--- All links, or the player's.
function server.drop(pid) order {drop = pid or true} end
function server.clock(seconds)
  wall = wall + seconds - wall_clock()
  order {clock = seconds}
end
--- Plays begin without the tutorial. With true, players made from now on are taught.
function server.lessons(wanted) order {lessons = wanted} end
function server.login(account) return order {login = account} end
--- Starts an account's player anew: {password = text, level = n, gold = n, exp = n, diamond = n, partners = n, items = n, equipment = n, shops = n,
--- parts = {name = what the rules keep of the player under it}}.
function server.seed(account, what)
  what.seed = account
  return order(what)
end
--- Offers a later version of the game's content. `changes` names files of content/ and what changes in them, as
--- {["lua/texts/start.lua"] = {old, new}}, or the whole text of a new file.
function server.update(version, changes)
  local over, newer = scratch .. "/over", scratch .. "/newer"
  changes["version.txt"] = version .. "\n"
  shell("rm -rf %s", over)
  for name, change in pairs(changes) do
    local content, count = change, 1
    if type(change) == "table" then content, count = read("content/" .. name):gsub(change[1], change[2]) end
    if count == 0 then fail("%s has no %s", name, change[1]) end
    shell("mkdir -p %s", over .. "/" .. (name:match "^(.*)/" or "."))
    save(over .. "/" .. name, content)
  end
  local packed = shell("%s --base %s --over %s --out %s", options.repack, options.package, over, newer)
  if not packed then fail "the new version can't be packed" end
  order {publish = newer}
  return newer
end
function server.publish(files, version) order {publish = files, version = version} end
function server.withdraw() order {withdraw = true} end
--- What goes wrong with a file of the download store, until it is mended.
for name, fault in pairs {corrupt = "corrupt", refuse = "refuse", stall = "stall", cut = "cut"} do
  server[name] = function(file) order {["break"] = file, fault = fault} end
end
function server.mend(file) order {["break"] = file} end

if not options.script then
  shell("mkdir -p %s", scratch)
  serverProcess = startServer()
  startGame(options.package)
  local code = game:wait()
  serverProcess:close()
  os.exit(code)
end

if options.shots then shell("mkdir -p %s", options.shots) end
startScriptedServer()
startScriptedGame()
--- Where the script was, without this file's own lines.
local function explain(problem)
  local lines = {tostring(problem)}
  for line in debug.traceback("", 2):gmatch "[^\n]+" do
    if line:find ".lua:" and not line:find "player/player.lua" then lines[#lines + 1] = "  " .. line:match "^%s*(.*)" end
  end
  return table.concat(lines, "\n")
end

local good, problem = xpcall(dofile, explain, options.script)
local code = 0
games[current] = {game = game}
for _, one in ipairs(games) do
  if good then pcall(one.game.ask, one.game, json.encode {op = "quit"}) end
  code = math.max(code, one.game:close())
end
serverProcess:close()
if not options.data then shell("rm -rf %s", scratch) end
if good and code == 0 then return end
io.stderr:write(good and "the game ended with " .. code or problem, "\n")
os.exit(1)
