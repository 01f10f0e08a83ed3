-- What the other scripts here play with.

local json = require "rapidjson"

--- The config tables that the server has as well.
Tables = {}
assert(load(gameData, "@tables", "t", Tables))()

--- The newest totals that the server sent by itself.
totals = nil

local pid

function control(command)
  local answer = json.decode(tell(json.encode(command)))
  return answer.error and error(answer.error, 2) or answer
end

-- Requests name the player in one of two spellings, or not at all.
local function send_as_player(request, message)
  for _, key in ipairs {"Pid", "pid"} do
    local named = {[key] = pid}
    for field, value in pairs(message) do named[field] = value end
    if pcall(send, request, json.encode(named)) then return end
  end
  send(request, json.encode(message))
end

local replies = {} -- by request

--- Sends a request of the player and returns its reply.
function ask(request, message)
  replies[request] = replies[request] or control({counterpart = request}).name
  send_as_player(request, message or {})
  while true do
    local received, text = receive()
    if received == "" then error("no reply to " .. request, 2) end
    local answer = json.decode(text)
    if received == replies[request] then return answer end
    if received == "S2C_RefreshTitleInfo" then totals = answer end
  end
end

--- Asks for something that the server has to refuse.
function refused(request, message)
  local reply = ask(request, message)
  if (reply.Result or reply.result) == 1 then error("accepted: " .. request .. " " .. json.encode(message), 2) end
  return reply
end

--- Asks for something that has to succeed.
function done(request, message)
  local reply = ask(request, message)
  if (reply.Result or reply.result) ~= 1 then error("refused: " .. request .. " " .. json.encode(reply), 2) end
  return reply
end

function login(account)
  connect()
  local welcome = done("C2S_Login", {Account = account, Passwd = "secret", Server = 1})
  pid = welcome.Pid
  return welcome
end

--- Makes an account with a new player, and logs in.
function register(account)
  connect()
  done("C2S_Register", {Account = account, Passwd = "secret"})
  login(account)
  done("C2S_SetPlayerName", {account = account, name = account, sid = 1})
  return login(account)
end

function equal(actual, expected, what)
  if actual ~= expected then
    error(("%s is %s, not %s"):format(what or "it", tostring(actual), tostring(expected)), 2)
  end
end

--- The requests that follow a login, in their order.
loading = {
  {"C2S_OfflineRevenue"}, {"C2S_KernalData"}, {"C2S_UnlockCustomers"}, {"C2S_StaffData"}, {"C2S_UserCardInfo"}, {"C2S_Backpack"},
  {"C2S_GET_STORIES_COMPLETED"}, {"C2S_UserSkillSort"}, {"C2S_CardScoreFrom"}, {"C2S_CookAttr"}, {"C2S_LineupAttributes"},
  {"C2S_GET_VIM", {Level = 1}}, {"C2S_GET_ENERGY", {Level = 1}}, {"C2S_GET_ALL_EQUIP"}, {"C2S_FirstPay"}, {"C2S_Praise_Info"},
  {"C2S_ShopInfo"}, {"C2S_FoodsData"}, {"C2S_UserFurnitureInfo"}, {"C2S_GET_GUIDE_INFO"}, {"C2S_UserBuildingInfo"},
  {"C2S_FriendList"}, {"C2S_FriendApplyList", {type = 0}}, {"C2S_FriendApplyList", {type = 1}}, {"C2S_FriendChatList"},
  {"C2S_GetUseFoodCount"}, {"C2S_GET_FEVER_COUNT"}, {"C2S_RANDOM_SHOP_INFO"}, {"C2S_SevenDayLogin"},
}

--- All their replies, by the request's name.
function load_player()
  local replies = {}
  for _, request in ipairs(loading) do replies[request[1]] = done(request[1], request[2]) end
  return replies
end
