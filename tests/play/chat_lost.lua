-- Friends talk while the link breaks: whatever a page shows as said arrives, once, and what was read stays read.
include "shared/account.lua"

local form = "component('WorldChatUIForm', WorldChatUIForm)"
local anna = server.seed("anna", { password = "chestnut", level = 4 }).pid
local bert = server.seed("bert", { password = "chestnut", level = 4, parts = { friends = { last = 1, { id = 1, pid = anna } } } }).pid
server.seed("anna", { password = "chestnut", level = 4, parts = { friends = { last = 1, { id = 1, pid = bert } } } })

local function talk_to(pid)
  state("BlackBoard.Instance.talkFriendPid = " .. pid)
  tap "WorldChatBtn"
  wait_for(function() return state(form .. ".currentChatPage") == pid end, 3, "the friend's page")
  wait(0.3)
end
local function say(text)
  write("ChatInput", text)
  tap "SendBtn"
end
--- What a page says, the oldest first.
local function page(pid)
  return state(([[
    local said = {}
    for _, line in ipairs(%s.chatPageDataMap[%d].chatDatas) do table.insert(said, 1, line.msg) end
    return table.concat(said, " ")
  ]]):format(form, pid))
end

log_in("anna", "chestnut")
talk_to(bert)
use_game(2)
wait_to_see("LoginUIForm", 20)
log_in("bert", "chestnut")
talk_to(anna)

-- The server has heard the first line, but not the others. Two of them are the same.
use_game(1)
server.hold "S2C_SendFriendChat"
say "一"
wait(0.3)
server.drop(anna)
for _ = 1, 2 do state(("%s:SendFriendChat(%d, '二', false)"):format(form, bert)) end
toast(132)
pcall(server.release, "S2C_SendFriendChat")
wait(2)
expect("what Anna sees", page(bert), "一 二 二")
use_game(2)
expect("what Bert hears", page(anna), "一 二 二")

-- What was confirmed or refused isn't said again.
use_game(1)
server.fail("S2C_SendFriendChat", { langId = 4887 })
say "三"
wait(0.3)
say "四"
wait(0.3)
server.drop(anna)
toast(132)
wait(2)
use_game(2)
expect("what Bert hears", page(anna), "一 二 二 四")

-- Bert answers, and Anna reads it just when the link breaks. Only a new login could tell her that it is new.
use_game(1)
tap "PageGroup/Page#1"
use_game(2)
say "五"
use_game(1)
wait_for(function() return player().hasNewChat end, 3, "the dot")
server.drop(anna)
state(("%s:SelectPage(%d)"):format(form, bert))
toast(132)
wait(2)
expect("the dot", player().hasNewChat, false)
tap "WorldChatUIForm/ExitBtn"
come_back()
expect("the dot after a new login", player().hasNewChat, false)
talk_to(bert)
expect("what Anna remembers", page(bert), "一 二 二 三 四 五")

-- The game ends before the server has heard a line, or before it has said so. It is said when the game comes back, once.
server.hold "S2C_SendFriendChat"
say "六"
wait(0.3)
server.drop(anna)
state(("%s:SendFriendChat(%d, '七', false)"):format(form, bert))
come_back()
pcall(server.release, "S2C_SendFriendChat")
wait(1)
use_game(2)
expect("what Bert hears", page(anna), "一 二 二 四 五 六 七")

-- Hours may lie between, and a dead link may have swallowed more than anybody can say at once. Who says the same on another day is heard.
use_game(1)
talk_to(bert)
server.hold "S2C_SendFriendChat"
say "八"
wait(0.3)
server.drop(anna)
for _ = 1, 12 do state(("%s:SendFriendChat(%d, '九', false)"):format(form, bert)) end
background(3 * 3600)
pcall(server.release, "S2C_SendFriendChat")
wait_to_see("LoginUIForm", 20)
enter_game()
wait(1)
talk_to(bert)
say "八"
wait(0.3)
use_game(2)
expect("what Bert hears", page(anna), "一 二 二 四 五 六 七 八" .. (" 九"):rep(12) .. " 八")

-- What is said in the street or the guild shows once the server has heard it. Otherwise the player has it back.
tap "PageGroup/Page[=商会]"
for i = 1, 9 do say("第" .. i .. "句") end
toast(4005)
expect("what was said too fast", text "ChatInput", "第9句")
wait(11)
server.hold "S2C_GuildChatOne"
say "借张桌子"
server.drop(bert)
toast(132)
pcall(server.release, "S2C_GuildChatOne")
wait(2)
expect("what the server has heard", text "ChatInput", "")
write("ChatInput", "还桌子")
server.drop(bert)
state(form .. ":OnClickSend()")
local words = dofile "content/lua/texts/chat.lua"
wait_for(function() return visible "TipsUIForm" and text "Tex_TipsInfo" == words[4889] end, 10, words[4889])
expect("what it hasn't", text "ChatInput", "还桌子")
