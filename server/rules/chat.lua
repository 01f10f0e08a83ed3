-- What is said: in the street, in the guild, and between friends. A line is {pid, text, emoji, at}; who wrote it is looked up
-- when it is read. Neighbours talk too: see small_talk.lua.

-- Texts of the language table.
local noFriend, tooFast, nothing, tooLong = 4886, 4887, 4003, 4004

local kept = 60        -- lines of a place; who comes later has missed the rest
local waiting = 110    -- unread lines of friends: a message holds no more of the longest
local most, within = 8, 10 -- lines that somebody can say to all within so many seconds
local toFriends = 60   -- lines to friends within a minute: their page shows them as said, so nobody who writes or taps may get there

-- What the player said -------------------------------------------------------------------------------------

-- As the game counts what was typed: a character beyond the first 65,536 is two. Of a word that isn't for others it sends three stars.
local function Length(text)
  local units = 0
  for _, code in utf8.codes((text:gsub("%*%*%*", "*"))) do units = units + (code > 0xFFFF and 2 or 1) end
  return units
end

local isBig = 1
local function IsEmoji(text) return text:find "^%d+$" and Row("expression", text).id_type_output == isBig end

-- The line, if it can be said; only its text is the player's to choose.
local function Line(player, text, isEmoji)
  if player.level < Setting("world_chat_unlock", 1) then Refuse() end
  if isEmoji and not IsEmoji(text) then Refuse() end
  if not utf8.len(text) or IsBlank(text) then Refuse {langId = nothing} end
  if Length(text) > Setting("world_chat_limit", 60) then Refuse {langId = tooLong} end
  return {pid = player.pid, text = Unturned(text):gsub("%c", " "), emoji = isEmoji or nil, at = Now()}
end

local Spoken = Part("spoken", function() return {} end) -- the last lines: {at}

local function IsTooFast(player)
  local spoken = Spoken(player)
  if #spoken >= most and Now() - spoken[1].at < within then return true end
  spoken[#spoken + 1] = {at = Now()}
  if #spoken > most then table.remove(spoken, 1) end
end

-- Street and guild -----------------------------------------------------------------------------------------

--- What was said there last, the newest at the end.
Said = {street = Part("street", function() return {} end), guild = Part("guild", function() return {} end)}

local messages = {street = "S2C_WorldChatOne", guild = "S2C_GuildChatOne"}

local function Told(line)
  local writer = FindPlayer(line.pid)
  return writer and {
    Pid = line.pid, Name = writer.name, Portrait = Portrait(writer), Msg = line.text, IsEmoji = line.emoji and 1 or 2, Time = line.at,
    monthCardMap = CardsText(writer),
  }
end

-- The oldest give way.
local function Shorten(lines, count)
  while #lines > count do table.remove(lines, 1) end
end

--- Remembers the line as the newest.
function Remember(place, line)
  local said = Said[place](Town)
  said[#said + 1] = line
  Shorten(said, kept)
  Touch(Town)
end

--- Remembers the line, and tells everybody who plays but its writer.
function Say(place, line)
  Remember(place, line)
  for _, link in pairs(Links) do
    if link.player and link.player.pid ~= line.pid then Send(link, messages[place], Told(line)) end
  end
end

local function Place(place, request, list, rule)
  Answer(list, function()
    Recall(place)
    local lines = {}
    for _, line in ipairs(Said[place](Town)) do lines[#lines + 1] = Told(line) end
    return {Result = 1, MultipleChat = lines}
  end)
  -- Its writer reads the line in the reply. One that is refused comes back empty.
  Answer(request, function(message, player)
    local line = Line(player, message.Msg, message.IsEmoji == 1)
    if rule and not rule(player) or IsTooFast(player) then Refuse() end
    Say(place, line)
    Listen(player, place, line)
    return Told(line)
  end)
end

-- The game waits the whole time, but not every line is on its way equally long.
local LastInStreet = Part("lastInStreet", function() return {at = 0} end)
Place("street", "C2S_WorldChatOne", "C2S_WorldChat", function(player)
  local last = LastInStreet(player)
  if Now() - last.at < Setting("world_chat_interval", 10) - 3 then return false end
  last.at = Now()
  return true
end)
Place("guild", "C2S_GuildChatOne", "C2S_GuildChat") -- all owners of a restaurant are in the same one

-- Friends --------------------------------------------------------------------------------------------------

--- What friends have said to the player, who hasn't read it yet.
local Unread = Part("unreadChat", function() return {} end)

local function ToldFriend(line)
  local told = Told(line)
  return told and {
    pid = told.Pid, name = told.Name, portrait = told.Portrait, msg = told.Msg, isEmoji = told.IsEmoji, time = told.Time,
    monthCardMap = told.monthCardMap,
  }
end

local function Forget(lines, fits)
  for i = #lines, 1, -1 do
    if fits(lines[i]) then table.remove(lines, i) end
  end
end

--- What friends were told lately: {to, text, at}. A game that comes back asks about its player, says again what it doesn't know
--- to have been heard, and then asks for the letters. Meanwhile what was said before and hasn't been said again is `open`.
local ToldFriends = Part("toldFriends", function() return {} end)

After("C2S_KernalData", function(_, player)
  for _, one in ipairs(ToldFriends(player)) do one.open = true end
end)

After("C2S_GET_MAIL_LIST", function(_, player)
  Forget(ToldFriends(player), function(one) return one.open end)
end)
-- A game that is still on the same link after a minute has had its answers.
After("C2S_AddTodayOnline", function(_, player)
  Forget(ToldFriends(player), function(one) return Now() - one.at > 60 end)
end)

local function WasHeard(player, friend, line)
  for _, one in ipairs(ToldFriends(player)) do
    if one.open and one.to == friend.pid and one.text == line.text then
      one.open, one.at = nil, line.at
      return true
    end
  end
end

local function TellFriend(player, friend, line)
  local told = ToldFriends(player)
  local first = told[#told - toFriends + 1]
  if first and line.at - first.at < 60 then Refuse {langId = tooFast} end
  told[#told + 1] = {to = friend.pid, text = line.text, at = line.at}
  Shorten(told, toFriends)
end

--- Whispers the line to a friend of its writer.
function Whisper(friend, line)
  if friend.says then return end -- neighbours listen at once
  local unread = Unread(friend)
  unread[#unread + 1] = line
  Shorten(unread, waiting)
  Note(friend)
  Push(friend, "S2C_ReceiveFriendChat", {result = 1, multipleChat = ToldFriend(line)})
end

Answer("C2S_FriendChatList", function(_, player)
  Forget(Unread(player), function(line)
    local writer = FindPlayer(line.pid)
    return not writer or not AreFriends(player, writer)
  end)
  Shorten(Unread(player), waiting) -- there were more before all friends' lines counted together
  local lines = {}
  for i, line in ipairs(Unread(player)) do lines[i] = ToldFriend(line) end
  return {result = 1, multipleChat = lines}
end)

Answer("C2S_SendFriendChat", function(message, player)
  local friend = FindPlayer(message.targetPid)
  if not friend or not AreFriends(player, friend) then Refuse {langId = noFriend} end
  local line = Line(player, message.msg, message.isEmoji == 1)
  if WasHeard(player, friend, line) then return {result = 1} end
  TellFriend(player, friend, line)
  Whisper(friend, line)
  if friend.says then Listen(player, friend, line) end
  return {result = 1}
end)

Answer("C2S_ReadFriendChat", function(message, player)
  Forget(Unread(player), function(line) return line.pid == message.targetPid end)
  return {result = 1}
end)
