-- The chat: two players in the street, in the guild and as friends; what others write can do nothing but be read.
include "shared/account.lua"

local anna = server.seed("anna", { password = "chestnut", level = 4 }).pid
local bert = server.seed("bert", { password = "chestnut", level = 5, parts = { friends = { last = 1, { id = 1, pid = anna } } } }).pid
server.seed("anna", { password = "chestnut", level = 4, parts = { friends = { last = 2, { id = 1, pid = bert }, { id = 2, pid = 9004 } } } })
log_in("anna", "chestnut")

local form = "component('WorldChatUIForm', WorldChatUIForm)"
local function lines(subject) return state(("#%s.chatPageDataMap[%d].chatDatas"):format(form, subject)) end
--- How often a page says that. Neighbours may have said something meanwhile.
local function count(subject, message)
  return state(("local n = 0 for _, line in ipairs(%s.chatPageDataMap[%d].chatDatas) do n = n + (line.msg == %q and 1 or 0) end return n"):format(form, subject, message))
end
local function current() return state(form .. ".currentChatPage") end
local function tab(name) return ("PageGroup/Page[=%s]"):format(name) end
--- Neighbours may have said something there that nobody has read.
local function street_talks() return visible(tab "闲聊" .. "/RedDot") end
local function typed() return state(form .. ".chatInput:Text()") end
local function reads(pid)
  local count = 0
  for _, request in ipairs(sent "C2S_ReadFriendChat") do count = count + (request.pid == pid and 1 or 0) end
  return count
end
local function say(text)
  write("ChatInput", text)
  tap "SendBtn"
end

-- Who comes for the first time finds the neighbours talking.
tap "WorldChatBtn"
wait_to_see("ChatPageModule/Root", 3)
wait(0.5)
shot "street"
expect("the page", current(), 0)
if lines(0) < 5 then error "the street is silent" end

-- What can't be said says why, and stays where it was typed.
tap "SendBtn"
toast(4003)
say "  　"
toast(4003)
say(("面"):rep(61))
toast(4004)
expect("the long text", #typed(), 61 * 3)
expect("lines sent", #sent "C2S_WorldChatOne", 0)
say(("面"):rep(58) .. "笨蛋") -- of which others read three stars
wait_for(function() return count(0, ("面"):rep(58) .. "***") == 1 end, 3, "the own line")
expect("the input", typed(), "")
say "再来一句"
toast(4005)
expect("lines sent", #sent "C2S_WorldChatOne", 1)
wait(0.5)
shot "own-line"

-- Pictures between words, and large ones.
tap "EmojiBtn"
wait_to_see("SmallEmojiModule#1", 3)
wait(0.3)
shot "small-emoji"
tap "SmallEmojiModule#3/Click"
expect("the input", typed(), "再来一句[馋]")
tap "BigEmojiToggle"
wait(0.3)
shot "big-emoji"
tap "BigEmojiModule#2/Click"
toast(4005)
hold("BigEmojiModule#2/Click", 0.3)
wait(11)
hold("BigEmojiModule#7/Click", 0.6)
expect("a held picture is sent", #sent "C2S_WorldChatOne", 1)
tap "BigEmojiModule#2/Click"
wait_for(function() return count(0, "202") == 1 end, 3, "the picture")
wait(0.3)
shot "picture-above"
expect("the picture is in view", reachable "rightChatEmojiModule/ClickBtn", true)
tap "EmojiBtn"
wait(0.3)
shot "picture-sent"

-- Bert hears it, and answers in the guild.
use_game(2)
wait_to_see("LoginUIForm", 20)
log_in("bert", "chestnut")
tap "WorldChatBtn"
wait_for(function() return exists "PageGroup/Page#2" end, 3, "the pages")
wait(0.5)
expect("Anna's picture", count(0, "202"), 1)
shot "others"
tap(tab "商会")
wait(0.3)
say "桌子[笑]谁借了<color=#FF0000>？</color>"
wait(0.5)
use_game(1)
expect("the guild's dot", visible(tab "商会" .. "/RedDot"), true)
expect("the hub's", player().hasNewChat, true)
tap(tab "商会")
wait(0.5)
shot "guild"
expect("the guild's dot", visible(tab "商会" .. "/RedDot"), false)
expect("the hub's", player().hasNewChat, street_talks())

-- Whispers: Anna has closed the chat; a dot leads her to the friend's page, which the device remembers.
tap "WorldChatUIForm/ExitBtn"
use_game(2)
tap "WorldChatUIForm/ExitBtn"
tap "FriendBtn"
wait_to_see("FriendModule#1/CatBtn", 3)
tap "FriendModule#1/CatBtn"
wait_to_see("UserInfoDetailUIForm/Name", 3)
tap "TalkBtn"
wait_for_form("WorldChatUIForm", 3)
wait(0.3)
expect("the friend's page", current(), anna)
shot "whisper-empty"
say "今晚的汤，给你留了一碗。"
wait(0.5)
expect("own lines", lines(anna), 1)
use_game(1)
expect("the hub's dot", visible "WorldChatBtn/RedDot", true)
wait(0.5)
shot "hub"
tap "WorldChatBtn"
wait(0.5)
expect("what Anna reported as read", reads(anna), 0)
tap(tab "bert")
wait(0.5)
expect("what Anna reported as read", reads(anna), 1)
say "我不饿。几点？"
wait(0.5)
shot "whisper"
use_game(2)
expect("what Bert reported as read", reads(bert), 1)
expect("Bert's dot", player().hasNewChat, street_talks())
expect("lines", lines(anna), 2)

-- A new process remembers the whispers. Two quick taps put the page away, and never the street's.
use_game(1)
come_back()
tap "WorldChatBtn"
wait_for(function() return exists "PageGroup/Page#2" end, 3, "the pages")
expect("friends' pages", exists "PageGroup/Page#3", false)
use_game(2)
say "七点。"
use_game(1)
wait_for(function() return exists(tab "bert") end, 3, "Bert's page")
tap(tab "bert")
wait(0.5)
expect("lines", lines(bert), 3)
local function tap_twice(target)
  tap(target)
  tap(target)
  wait(0.3)
end
tap_twice(tab "bert")
expect("Bert's page", exists(tab "bert"), false)
expect("the page", current(), 0)
tap_twice(tab "闲聊")
tap_twice(tab "商会")
tap(tab "闲聊")
expect("the street's page still opens", current(), 0)

-- Neighbours answer when they get round to it.
tap "WorldChatUIForm/ExitBtn"
state "BlackBoard.Instance.talkFriendPid = 9004"
tap "WorldChatBtn"
wait(0.5)
expect("the neighbour's page", current(), 9004)
say "在吗？汤还咸吗？"
wait_for(function() return lines(9004) > 1 end, 60, "an answer")
wait(0.3)
shot "neighbour"

-- What others send only ever reads as text. Nothing of it opens a form that it mustn't.
tap(tab "闲聊")
local function hear(line)
  line.Pid, line.Time = line.Pid or 9001, line.Time or state "player().Timestamp"
  server.push("S2C_WorldChatOne", line, anna)
  wait(0.1)
end
for _, line in ipairs {
  { Name = "", Msg = "" }, { Name = "空", Msg = "99999999999999999999", IsEmoji = 1 }, { Name = "空", Msg = "Ids", IsEmoji = 1 }, { Name = "空", Msg = "101", IsEmoji = 1 },
} do
  hear(line)
  expect("a line that nobody can read", count(0, line.Msg), 0)
end
hear { Name = ("很长的名字"):rep(60), Portrait = "../../nobody", Msg = ("没完没了 "):rep(2000), monthCardMap = ("9"):rep(500) }
hear { Name = "<size=300>大</size>", Msg = "<size=300>大</size>\n\n\n<sprite=nothing>[没有]<link=>" .. "</link>", Time = -2000000000 }
hear { Name = "坏链接", Msg = "<link=PrivilegeConfirmUIForm>点我</link>" }
wait(0.5)
shot "harm"
expect("a link to what needs to be told more", state(form .. ".chatPageMap[0].infoChats[1]:OnClickText()"), nil)
expect("the form in front", front(), "WorldChatUIForm")
hear { Name = "小周", Msg = "你有信。<link=MailUIForm>打开信箱</link>" }
wait(0.3)
shot "link"
state(form .. ".chatPageMap[0].infoChats[1]:OnClickText()")
wait_for_form("MailUIForm", 3)
tap "MailUIForm/ExitBtn"
tap "InfoUser[=小周]/ClickBtn"
wait_for_form("UserInfoDetailUIForm", 3)
tap "UserInfoDetailUIForm/ExitBtn"

-- The link is lost while others talk. Nothing is missing afterwards, and nothing is there twice.
server.drop(anna)
toast(132)
use_game(2)
tap(tab "闲聊")
say "有人吗？"
use_game(1)
wait_for(function() return count(0, "有人吗？") == 1 end, 10, "what was said meanwhile")
expect("an older line", count(0, ("面"):rep(58) .. "***"), 1)
tap "WorldChatUIForm/ExitBtn"
wait_for_form("MainCity_Info", 3)
