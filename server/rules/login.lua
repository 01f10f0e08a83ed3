-- Accounts, the server list, and the way into the game and out of it.

-- Texts of the language table.
local unknownAccount, wrongPassword, closedServer = 104, 105, 106

local servers = {
  {sid = 1, name = "晨光街", block = "老城", state = 1},
  {sid = 2, name = "河灯巷", block = "老城", state = 2},
  {sid = 3, name = "海风路", block = "新港", state = 3},
  {sid = 4, name = "云台坊", block = "新港", state = 4},
}

local function IsServer(sid)
  for _, server in ipairs(servers) do
    if server.sid == sid then return true end
  end
  return false
end

-- The account that name and password open; refuses with the text that says why not. A check takes a moment in which
-- nobody else is served. That will do as long as the server is for one machine.
local function Admit(name, password)
  local account = FindAccount(name) or Refuse {langid = unknownAccount, msg = "unknown account"}
  if not host.MatchesPassword(password, account.password) then
    Refuse {langid = wrongPassword, msg = "wrong password"}
  end
  return account
end

local function Welcome(player)
  return {
    Result = 1, Pid = player.pid, Level = player.level, Timestamp = Now(), MonthCardMap = CardsText(player),
    RechargedIds = BoughtIds(player),
  }
end

Anyone("C2S_ServerList", function() return {result = 1, servers = servers} end)

Anyone("C2S_Register", function(message)
  local name, password = message.Account, message.Passwd
  if FindAccount(name) then return {Result = 2} end
  -- The name is a file's name as well.
  if not name:find("^[A-Za-z0-9]+$") or #name > 64 or password == "" then Refuse() end
  AddAccount(name, password)
  return {Result = 1}
end)

Anyone("C2S_PreLogin", function(message)
  Admit(message.Account, message.Passwd)
  if not IsServer(message.ServerId) then Refuse {langid = closedServer} end
  return {result = 1}
end)

Anyone("C2S_Login", function(message, link)
  local account = Admit(message.Account, message.Passwd)
  if not IsServer(message.Server) then Refuse {msg = "no such server"} end
  local player = account.players[message.Server]
  Enter(link, account, player)
  if not player then return {Result = 1, Pid = 0, Timestamp = Now()} end
  local welcome = Welcome(player)
  welcome.totalOnlineTime, welcome.isFinishSurvey = Online(player).total, player.opinions and 1 or 0
  return welcome
end)

Anyone("C2S_SetPlayerName", function(message, link)
  local account, name = link.account, message.name
  if not account or account.name ~= message.account then Refuse {msg = "not logged in"} end
  if not IsServer(message.sid) or account.players[message.sid] then Refuse {msg = "no player can be made there"} end
  local longest = Tables.misc_confname_length
  if not IsLegible(name) or longest and #name > longest.value[1] then Refuse {msg = "no name"} end
  if IsPlayerName(name) then Refuse {msg = "the name is taken"} end
  local player = AddPlayer(account, message.sid, NewPlayer(name))
  Enter(link, account, player)
  return Welcome(player)
end)

-- The game waits for its link to close; only this one, for the player may be in the game on another by now.
Anyone("C2S_LogOut", function(_, link)
  Leave(link)
  host.Close(link.number)
end)

Anyone("C2S_Ping", function() return {Pong = ""} end)
