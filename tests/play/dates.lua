-- Dates whose month and day have one digit, wherever they are read. Plays begin on a day that has two of each.
include "shared/account.lua"

local day = 86400
local morning = 1772672820 -- the fifth of March 2026, seven past nine
server.clock(morning)
restart()
wait_to_see("LoginUIForm", 20)
local bride = { cid = 1, id = 1, parent = 4101, quality = 3, slot = 0, progress = 270, name = "扎扎", raise = 2, result = 11 }
bride.wedding = { at = morning - 3 * day, pid = 9001, spouse = { Id = 3, Cid = 1, Name = "慢慢", Raise = 1, Quality = 3, AdultResult = 31 } }
server.seed("anna", { password = "chestnut", level = 7, parts = {
  children = { last = 1, bride },
  mails = { last = 1, { mid = 1, id = 12, state = 1, values = { "5" }, sent = morning - day } },
} })
log_in("anna", "chestnut")

open "MailUIForm"
wait_to_see("MailModule#1", 3)
wait(0.5)
shot "letter"
expect("the letter's date", text "MailModule#1/MailSendDateText", "2026/3/4")
tap "MailUIForm/ExitBtn"

open "ChildMarriageUIForm"
tap "MarriedToggle"
wait_to_see("ChildMarriedModule#1", 3)
wait(0.5)
shot "couple"
expect("the wedding's date", text "MarriageDateText", "2026/3/2")
tap "ChildMarriageUIForm/ExitBtn"

tap "WorldChatBtn"
wait_to_see("ChatPageModule/Root", 3)
server.push("S2C_WorldChatOne", { Pid = 9001, Name = "小周", Msg = "早", IsEmoji = 2, Time = morning + 3600 })
wait(0.5)
shot "chat"
local times = 1
while exists("ChatPageModule/Root/TimeModule#" .. times + 1) do times = times + 1 end
expect("a line's time", text("ChatPageModule/Root/TimeModule#" .. times .. "/Time"), "2026/3/5 10:07")
