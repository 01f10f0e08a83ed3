-- Accounts and their players, as plain tables, and who plays them on which link.
--
-- An account is {name, password (hashed), players = {[server id] = player}} and has a file of its own. A player
-- is {pid, sid, name, level, gold, …}: rules add what they need, made of texts, numbers, flags and tables.

--- The open links by number: {number, address, account, player}.
Links = {}

--- How long a player may go on without a login after its link was lost, in seconds.
local graceTime = 60

local accounts = {}    -- by name
local players = {}     -- by player id
local inOrder          -- the same as a list, until somebody comes
local accountOf = {}   -- by player
local playerNames = {} -- taken ones
local seats = {}       -- by player id: {link}, or {address, left} after a lost link
local touched = {}     -- accounts that may have changed
local kept = {}        -- by account: its file's text
local noted = {}       -- by account: what was noted down since

-- Files ----------------------------------------------------------------------------------------------------

local function FileOf(account) return account.name .. ".lua" end
local function NoteOf(account) return account.name .. ".newest" end
local function TextOf(account) return "return " .. host.Written(account) end

-- Writes the account down if it changed; throws when that fails.
local function KeepAccount(account)
  local text = TextOf(account)
  if text ~= kept[account] then
    host.WritePlayerFile(FileOf(account), text)
    kept[account] = text
  end
  if noted[account] then host.RemovePlayerFile(NoteOf(account)) end
  noted[account] = nil
end

local watchers = {}

--- Calls watch(player) whenever a player may have changed.
function WhenTouched(watch) watchers[#watchers + 1] = watch end

--- Says that the player changed, when the change wasn't made by a request of its own.
function Touch(player)
  touched[accountOf[player]] = true
  for _, watch in ipairs(watchers) do watch(player) end
end

local function NoteDown(account, text)
  if not kept[account] then return KeepAccount(account) end -- a note without the file wouldn't be found
  host.NotePlayerFile(NoteOf(account), text)
  noted[account] = text
end

--- The same for what has to last whatever happens: it is noted down before a reply confirms it. The account's own file takes
--- longer to write and follows soon.
function Note(player)
  Touch(player)
  local account = accountOf[player]
  local text = TextOf(account)
  if text == (noted[account] or kept[account]) then return end
  local good, trouble = pcall(NoteDown, account, text)
  if not good then host.Warn("a player isn't noted down: " .. trouble) end
end

--- The program calls this soon after requests and when it ends.
function Keep()
  for account in pairs(touched) do
    local good, trouble = pcall(KeepAccount, account)
    if good then
      touched[account] = nil
    else
      host.Warn("a player isn't written down: " .. trouble)
    end
  end
end

local function Enrol(account)
  accounts[account.name], inOrder = account, nil
  for _, player in pairs(account.players) do
    players[player.pid], accountOf[player], playerNames[player.name] = player, account, true
  end
end

-- What all rules take for granted.
local needed = {
  pid = "number", sid = "number", name = "string", level = "number", gold = "number", exp = "number",
  diamond = "number", cardExp = "number",
}

local function CheckPlayer(player, sid)
  for name, kind in pairs(needed) do
    if type(player[name]) ~= kind then error(("player %s has no %s"):format(sid, name), 0) end
  end
end

local function CheckAccount(account, name)
  if account.name ~= name then error("it isn't " .. name .. "'s", 0) end
  if type(account.password) ~= "string" then error("it has no password", 0) end
  for sid, player in pairs(account.players) do CheckPlayer(player, sid) end
end

-- The account that stands in the file, and the file's text; or nil, and why not.
local function ReadAccount(file)
  local text = host.ReadPlayerFile(file)
  local chunk, trouble = load(text or "", file, "t", {})
  local good, account = pcall(chunk or error, trouble)
  if good then good, trouble = pcall(CheckAccount, account, file:match "^[^.]*") end
  if good then return account, text end
  return nil, trouble or account
end

local function AddAccountOf(file)
  local account, text = ReadAccount((file:gsub("lua$", "newest")))
  if account then
    noted[account], touched[account] = text, true
    return Enrol(account)
  end
  account, text = ReadAccount(file)
  if account then
    kept[account] = text
    return Enrol(account)
  end
  -- The name stays taken, so that nothing writes over what can still be saved by hand.
  host.Warn(("%s can't be read; nobody can log in there: %s"):format(file, text))
  accounts[file:gsub("%.lua$", "")] = {password = "", players = {}}
end

for _, file in ipairs(host.PlayerFiles()) do AddAccountOf(file) end

-- Accounts and players -------------------------------------------------------------------------------------

--- The account, or nil.
function FindAccount(name) return accounts[name] end

--- The player of an id, in the game or not; or nil.
function FindPlayer(pid) return players[pid] end

--- Makes an account whose name is free, and writes it down.
function AddAccount(name, password)
  local account = {name = name, password = host.HashPassword(password), players = {}}
  KeepAccount(account)
  Enrol(account)
end

--- All players in the order of their ids, in the game or not. The list is everybody's: only read it.
function AllPlayers()
  if not inOrder then
    inOrder = {}
    for i, pid in ipairs(Sorted(players)) do inOrder[i] = players[pid] end
  end
  return inOrder
end

function IsPlayerName(name) return playerNames[name] ~= nil end

--- Gives the account a new player, with a name of its own, on a server where it has none, and writes it down.
function AddPlayer(account, sid, player)
  -- Never one that somebody had: others still know him by it, though his file may be gone.
  local pid = Town.lastPid or 10000
  repeat pid = pid + 1 until not players[pid]
  Town.lastPid = pid
  Touch(Town)
  player.pid, player.sid = pid, sid
  account.players[sid] = player
  local good, trouble = pcall(KeepAccount, account)
  if not good then
    account.players[sid] = nil
    error(trouble, 0)
  end
  Enrol(account)
  return player
end

-- Nobody logs in to this account, and no name that can be registered is like it. When its file can't be read, the town
-- begins anew.
local settled = accounts["the-town"] or {}
if not settled.common then settled = {name = "the-town", password = "", players = {}, common = {}} end
Enrol(settled)

--- What the whole town shares, kept like a player: rules keep parts of it, and say Touch(Town) when they change them.
Town = settled.common
accountOf[Town] = settled

--- Gives the town somebody whom nobody plays, under a player id of its own; or the one who is there already.
function Settle(pid, player)
  if players[pid] then return players[pid] end
  player.pid, player.sid = pid, 1
  settled.players[pid] = player
  Enrol(settled)
  return player
end

-- Who plays ------------------------------------------------------------------------------------------------

--- The link on which the player is in the game, or nil.
function LinkOf(player)
  local seat = seats[player.pid]
  return seat and seat.link
end

--- Ends what the link plays.
function Leave(link)
  if link.player then seats[link.player.pid] = nil end
  link.account, link.player = nil, nil
end

--- The link plays the account from now on, and its player if there is one already. Whoever played it elsewhere is
--- thrown out.
function Enter(link, account, player)
  if link.player ~= player then Leave(link) end
  link.account, link.player = account, player
  if not player then return end
  BringBack(player, Now())
  local other = LinkOf(player)
  if other and other ~= link then
    other.player = nil
    Send(other, "S2C_RemoteLogin", {ExceptionType = 1})
  end
  seats[player.pid] = {link = link}
end

-- The game sends no login on a new link after a lost one. It may go on with the player only shortly after that
-- player's own link was lost, from the same address, and while nobody else plays it.
local function GoOn(link, pid)
  local seat = seats[pid]
  if not seat or seat.link or seat.address ~= link.address or host.Now() - seat.left > graceTime then return end
  Enter(link, accountOf[players[pid]], players[pid])
end

--- The player for whom the link may send this request, or nil.
function PlayerOf(link, message)
  local pid = message.Pid or message.pid
  if pid and not link.account then GoOn(link, pid) end
  local player = link.player
  if player and (not pid or pid == player.pid) then return player end
end

--- The program calls this for each new link.
function Opened(number, address) Links[number] = {number = number, address = address} end

--- The program calls this when a link ended.
function Closed(number)
  local link = Links[number]
  Links[number] = nil
  if link.player then seats[link.player.pid] = {address = link.address, left = host.Now()} end
end
