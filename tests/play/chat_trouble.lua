-- What can go wrong in the chat: lists that fail, come late or are lost, friends who part, a history that nobody can read, and
-- players who would like to say more than they may.
include "shared/account.lua"

local form = "component('WorldChatUIForm', WorldChatUIForm)"
local friends = { last = 14 }
for i = 1, 14 do friends[i] = { id = i, pid = 9000 + i } end
local anna = server.seed("anna", { password = "chestnut", level = 4 }).pid
local bert = server.seed("bert", { password = "chestnut", level = 4, parts = { friends = { last = 1, { id = 1, pid = anna } } } }).pid
friends[15], friends.last = { id = 15, pid = bert }, 15
server.seed("anna", { password = "chestnut", level = 4, parts = { friends = friends } })
log_in("anna", "chestnut")

local function current() return state(form .. ".currentChatPage") end
local function lines(subject) return state(("#%s.chatPageDataMap[%d].chatDatas"):format(form, subject)) end
local function pages() return state(("local n = 0 for _ in pairs(%s.chatPageDataMap) do n = n + 1 end return n"):format(form)) end
local function talk_to(pid)
  state("BlackBoard.Instance.talkFriendPid = " .. pid)
  state "MessageCenter.SendMessage('UpdateWorldChat')"
  wait(0.2)
end

-- The lists fail: the pages are there, empty, and can be left.
for _, list in ipairs { "S2C_WorldChat", "S2C_GuildChat", "S2C_FriendChatList" } do server.fail(list) end
tap "WorldChatBtn"
wait_for(function() return pages() == 2 end, 3, "the pages")
expect("lines", lines(0) + lines(-1), 0)
wait(0.5)
shot "no-lines"
tap "WorldChatUIForm/ExitBtn"
wait_for_form("MainCity_Info", 3)

-- One is late, and then lost with the link: the chat asks again, and opens.
log_out_and_in()
server.hold "S2C_GuildChat"
tap "WorldChatBtn"
wait(1)
tap "WorldChatUIForm/ExitBtn"
expect("the chat before it has come", front(), "WorldChatUIForm")
server.drop(anna)
toast(132)
server.release "S2C_GuildChat"
wait_for(function() return pages() == 2 end, 10, "the pages")
if lines(-1) == 0 then error "the guild is silent" end
expect("the page", current(), 0)

-- Many friends, each with a page.
for i = 1, 14 do talk_to(9000 + i) end
expect("the page", current(), 9014)
expect("the last friend's tab is in view", reachable "PageGroup/Page[=四点半]" or reachable "PageGroup/Page[=芝麻开门]", true)
wait(0.3)
shot "many-friends"
talk_to(777)
expect("the page of somebody who is no friend", current(), 0)

-- A history that is none, and one with lines that nobody could have said.
local function remember(friend, history) state(("Preferences.SetString('FriendChat_%d_%d', %q)"):format(anna, friend, history)) end
remember(9001, "[{]")
remember(9002, "{}")
remember(9003, [=[[{"pid":9003,"msg":"还在","time":5},{"pid":9003,"msg":"Ids","isEmoji":true},{"msg":null},7]]=])
remember(9004, [=[[{"pid":9004,"msg":"还在","isEmoji":false,"time":1766620000},{"pid":9004,"msg":"9","isEmoji":true,"time":5}]]=])
log_out_and_in()
tap "WorldChatBtn"
wait_for(function() return pages() == 2 end, 3, "the pages")
for pid = 9001, 9004 do talk_to(pid) end
expect("lines that can be read", lines(9001) + lines(9002), 0)
expect("a line that is kept", lines(9004), 1)

-- The server lets nobody say more than he may, whatever the game sends.
local function own_lines()
  return state(("local n = 0 for _, line in ipairs(%s.chatPageDataMap[0].chatDatas) do n = n + (line.pid == %d and 1 or 0) end return n"):format(form, anna))
end
local function force(text, emoji)
  state(("Net_Helps.SendWorldChat(%q, %s)"):format(text, tostring(emoji or false)))
  wait(0.3)
end
talk_to(9001)
force(("面"):rep(61))
force ""
force("101", true)
force("9999", true)
expect("what the server lets nobody say", own_lines(), 0)
force "第一句"
force "第二句"
expect("how often one may talk", own_lines(), 1)

-- A friend who has left hears nothing, and is heard no more.
talk_to(bert)
use_game(2)
wait_to_see("LoginUIForm", 20)
log_in("bert", "chestnut")
tap "WorldChatBtn"
wait(0.5)
state("BlackBoard.Instance.talkFriendPid = " .. anna)
state "MessageCenter.SendMessage('UpdateWorldChat')"
wait(0.3)
use_game(1)
tap "WorldChatUIForm/ExitBtn"
tap "FriendBtn"
for _, button in ipairs { "FriendModule#1/CatBtn", "DeleteBtn", "DeleteConfirmBtn" } do
  wait_to_see(button, 3)
  tap(button)
end
wait_for_form("FriendUIForm", 3)
tap "FriendUIForm/ExitBtn"
tap "WorldChatBtn"
use_game(2)
write("ChatInput", "还在吗？")
tap "SendBtn"
local wanted = dofile "content/lua/texts/chat.lua"[4886] -- only the server says it
wait_for(function() return visible "TipsUIForm" and text "Tex_TipsInfo" == wanted end, 3, wanted)
use_game(1)
expect("what Anna hears", lines(bert), 0)

-- The guild changes.
state "MessageCenter.SendMessage('QuitGuild')"
expect("the old guild's lines", lines(-1), 0)
state "MessageCenter.SendMessage('JoinNewGuild')"
wait_for(function() return lines(-1) > 0 end, 3, "the new guild's lines")
expect("the page", current(), 0)

-- Whoever reads older lines isn't torn away by a new one.
state(form .. ".chatPageMap[0].scroll:SetVertical(0.5)")
wait(0.3)
local function height()
  local _, y = place "InfoUser[=月亮饼铺]/Name"
  return math.floor(y + 0.5)
end
local before, known = height(), lines(0)
server.push("S2C_WorldChatOne", { Pid = 9001, Name = "葱花太多", Portrait = "head_owner_1", Msg = "葱花不多，是碗小。", IsEmoji = 2, Time = 1766620900 }, anna)
wait_for(function() return lines(0) > known end, 3, "a new line")
wait(0.2)
expect("where the reader is", height(), before)

-- Beginners only listen.
state "player().Level = 0"
tap "EmojiBtn"
tap "BigEmojiToggle"
wait(0.3)
shot "beginner"
local told = #sent "C2S_WorldChatOne"
tap "BigEmojiModule#1/Click"
wait_for(function() return visible "TipsUIForm" and text "Tex_TipsInfo":find "街头闲聊" ~= nil end, 3, "why a beginner says nothing")
expect("what a beginner has said", #sent "C2S_WorldChatOne", told)
tap "WorldChatUIForm/ExitBtn"
wait_for_form("MainCity_Info", 3)

-- What is said before the lists have come isn't lost, though they don't have it.
log_out_and_in()
server.hold "S2C_WorldChat"
tap "WorldChatBtn"
wait(0.5)
server.hold "S2C_WorldChatOne"
write("ChatInput", "早呀")
tap "SendBtn"
server.release "S2C_WorldChat"
wait(0.5)
expect("what is given back", text "ChatInput", "")
server.release "S2C_WorldChatOne"
