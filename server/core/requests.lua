-- How requests are answered. A rule returns its reply as a table, or refuses; everything else is done here.

local rules = {}

-- Replies that aren't named like their request.
local replies = {
  C2S_Ping = "S2C_Pong",
  C2S_GET_RANK_LIST = "S2C_RANK_LIST",
  C2S_FriendApplyList = "S2C_FriendsApplyList",
  C2S_BusinessBattle = "S2C_ChapterBattle",
  C2S_CAT_ARENA_REPLAY = "S2C_ARENA_BATTLE",
  C2S_DUNGEON_SKILLS = "S2C_UserSkillSort",
  C2S_DUNGEON_SKILL_SUMMARY = "S2C_SkillSummary",
  C2S_DUNGEON_SKILL_EDIT = "S2C_SkillEdit",
  C2S_DUNGEON_ADD_ATTRIBUTES = "S2C_LineupAttributes",
}

local function ReplyTo(request)
  local reply = replies[request] or request:gsub("^C2S", "S2C")
  return host.HasField(reply) and reply or nil
end

--- The request that a reply is named after, or else the one that it answers; nil for what the server sends by itself.
local function RequestOf(reply)
  local request = reply:gsub("^S2C", "C2S")
  if host.HasField(request) then return request end
  for other, answer in pairs(replies) do
    if answer == reply then return other end
  end
end

--- The reply to a request, or the request that a reply is for.
function Counterpart(message)
  if not host.HasField(message) then error("there is no message " .. message, 0) end
  if message:find "^C2S" then return ReplyTo(message) end
  return RequestOf(message)
end

local function Add(request, rule, needsPlayer)
  assert(host.HasField(request), request .. " is no message")
  rules[request] = {Answer = rule, needsPlayer = needsPlayer}
end

--- Answers a request that anyone may send: rule(message, link) returns the reply. A later rule for the same
--- request takes the place of an earlier one.
function Anyone(request, rule) Add(request, rule, false) end

--- Answers a request of a player in the game: rule(message, player) returns the reply. What it changes in the
--- player is kept, and the game hears of new totals.
function Answer(request, rule) Add(request, rule, true) end

--- Answers a request whose pid names whom it is about, and not who asks: rule(message, player, whom). Nobody is nil.
function AnswerAbout(request, rule)
  Add(request, function(message, player) return rule(message, player, FindPlayer(message.Pid or message.pid)) end, true)
  rules[request].isAboutAnyone = true
end

local followers = {} -- by request

--- Calls follow(message, player) whenever a player's request has succeeded.
function After(request, follow)
  assert(host.HasField(request), request .. " is no message")
  followers[request] = followers[request] or {}
  table.insert(followers[request], follow)
end

local always = {}

--- Calls follow(player) after whatever a player asked for, for rules have no clock of their own. The game asks for something
--- once a minute at least.
function AfterAny(follow) always[#always + 1] = follow end

local Refusal = {}

--- Ends the rule with a failure reply. Its fields may say why: "langid" names the text that the player reads.
--- Refuse before you change anything.
function Refuse(fields) error(setmetatable(fields or {}, Refusal), 0) end

--- Refuses who hasn't reached the level from which on a feature is there. It is named by its row of "function".
function NeedLevelFor(player, feature)
  if player.level < Row("function", feature).lvl_limit then Refuse {Msg = "too early", msg = "too early"} end
end

--- The amount that a request names, when it is one that the game could mean; refuses anything else.
function Amount(value, most)
  if value < 1 or value > most then Refuse {msg = "absurd amount"} end
  return value
end

-- 1 is success. Here 2 means that the name is taken.
local failureCodes = {S2C_Register = 3}

--- A failed reply, with those of the fields that the message has. Whatever goes wrong, it names the shop that the request
--- named, for a shop waits for its own answers.
function Failure(reply, fields, request)
  local failure = {}
  if request and host.HasField(reply, "ShopId") then failure.ShopId = request.ShopId or request.shopId end
  for _, result in ipairs {"Result", "result"} do
    if host.HasField(reply, result) then failure[result] = failureCodes[reply] or 2 end
  end
  for field, value in pairs(fields or {}) do
    if host.HasField(reply, field) then failure[field] = value end
  end
  return failure
end

--- Sends a message on a link.
function Send(link, name, message)
  if not link.number then return end
  host.Send(link.number, name, message)
  Record("out", name, link, message)
end

--- Sends a message to a player, if it is in the game.
function Push(player, name, message)
  local link = LinkOf(player)
  if link then Send(link, name, message) end
end

local function Totals(player)
  return {Gold = player.gold, Exp = player.exp, Diamond = player.diamond, CardExp = player.cardExp}
end

local function PushNewTotals(player, before)
  local totals = Totals(player)
  for name, value in pairs(totals) do
    if value ~= before[name] then return Push(player, "S2C_RefreshTitleInfo", totals) end
  end
end

-- Turns whatever ends a rule early into a refusal, and reports it unless it is one.
local function Explain(trouble)
  if getmetatable(trouble) == Refusal then return trouble end
  host.Warn(debug.traceback(tostring(trouble), 2))
  return {}
end

-- The game waits for something, even where a rule returned what is no reply.
local function Reply(link, reply, answer, request)
  if Hold(link, reply, answer) then return end
  local good, trouble = pcall(Send, link, reply, answer)
  if good then return end
  host.Warn(trouble)
  Send(link, reply, Failure(reply, nil, request))
end

-- A game that goes on after a lost link asks about its own player first.
local function RunForPlayer(name, rule, link, message)
  local player = rule.isAboutAnyone and link.player or PlayerOf(link, message)
  if not player then return false, {msg = "not logged in"} end
  local before = Totals(player)
  local good, answer = xpcall(rule.Answer, Explain, message, player)
  if good and (answer.Result or answer.result) == 1 then
    for _, follow in ipairs(followers[name] or {}) do xpcall(follow, Explain, message, player) end
  end
  Note(player)
  return good, answer, function() PushNewTotals(player, before) end
end

-- A game whose login this server doesn't know, as after its own restart, has to log in again. It hears of it once.
local function SendToLogin(link)
  if link.account or link.isSentToLogin then return end
  link.isSentToLogin = true
  Send(link, "S2C_RemoteLogin", {ExceptionType = 2})
end

--- The program calls this for each request that came in.
function Received(number, name, message)
  CheckClock()
  local link = Links[number]
  Record("in", name, link, message)
  local reply, rule = ReplyTo(name), rules[name]
  local good, answer, finish = false, reply and TakeFailure(reply), nil
  if answer then
    host.Log(name .. " fails, as ordered")
  elseif not rule then
    host.Log(name .. " has no rule yet")
  elseif rule.needsPlayer then
    good, answer, finish = RunForPlayer(name, rule, link, message)
  else
    good, answer = xpcall(rule.Answer, Explain, message, link)
  end
  if reply then Reply(link, reply, good and answer or Failure(reply, answer, message), message) end
  if finish then finish() end
  for _, follow in ipairs(link.player and always or {}) do xpcall(follow, Explain, link.player) end
  if rule and rule.needsPlayer then SendToLogin(link) end
end
