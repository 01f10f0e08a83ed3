-- The mailbox: letters are read, their presents taken, and what is done with is thrown away.
include "shared/account.lua"

local beginning = 1766620800 -- when plays begin
local function shown() return count_rows "MailModule" end

local function letter(mid, id, state, left)
  return { mid = mid, id = id, state = state, values = { "5" }, sent = beginning - 7 * 86400 + left }
end
local day = 86400
server.seed("reader", { password = "chestnut", level = 4, parts = {
  written = { began = beginning, [1] = true, [2] = true, [3] = true, [4] = true },
  mails = { last = 6, letter(6, 10, 1, 5 * day), letter(5, 12, 1, 3 * day), letter(4, 5, 2, 2 * day + 600), letter(3, 2, 2, day - 600), letter(2, 7, 3, 2 * day), letter(1, 999, 1, day), letter(0, 8, 1, 2 * day) },
} })
log_in("reader", "chestnut")
shot "hub"
open "MailUIForm"
wait_for(function() return shown() == 6 end, 3, "six letters; one that nobody knows is left out")
wait(0.5)
shot "letters"
expect("an unread letter with a present", visible "MailModule#1/RedDot", true)
expect("its mark", visible "MailModule#1/Unread", false)
expect("a plain unread one", visible "MailModule#2/Unread", true)
expect("a read one", visible "MailModule#4/Read", true)

tap "MailModule#1/Tap"
wait_to_see("MailInfoDetailPanel", 3)
wait(0.5)
shot "letter"
local before = state("player().Diamonds")
tap "MailInfoDetailReceiveBtn"
wait_for_form("ItemGainUIForm", 3)
shot "present"
tap "ItemGainUIForm/ConfirmBtn"
wait_for(function() return state("player().Diamonds") == before + 30 end, 3, "the present")
expect("the letter's present can be taken again", visible "MailInfoDetailReceiveBtn", false)
tap "MailInfoDetailExitBtn"

local function jars() return state "SysHelper.GetAppointPropNum(9801)" end
local jars_before = jars()
tap "MailOneKeyReceive"
wait_for_form("ItemGainUIForm", 3)
tap "ItemGainUIForm/ConfirmBtn"
wait_for(function() return state("player().Diamonds") == before + 50 end, 3, "the other present")
expect("what came in the bag", jars(), jars_before + 1)
tap "MailOneKeyReceive"
toast(2603)
wait(3)
forget_messages()
tap "MailOneKeyDelete"
wait_for(function() return shown() == 1 end, 3, "the letters that are done with to go")
wait(1)
expect("questions after the list", #sent "C2S_GET_MAIL_LIST", 0)
tap "MailModule#1/Tap"
wait_to_see("MailInfoDetailPanel", 3)
tap "MailInfoDetailDeleteBtn"
wait_to_see("EmptyMailPanel", 3)
shot "empty"

-- The last day is counted in hours, and in red.
local texts = dofile "content/lua/texts/mail.lua"
local function due(mid, left) return { Mid = mid, Id = 12, State = 1, SendDate = "2025/12/25", ExpiredTime = left } end
server.push("S2C_GET_MAIL_LIST", { Result = 1, MailDataList = { due(1, day - 1), due(2, day), due(3, 2 * day - 1) } })
wait_for(function() return shown() == 3 end, 3, "three letters")
for row, left in ipairs { (texts[2606]:gsub("{0}", "23"):gsub("{1}", "59")), (texts[2607]:gsub("{0}", "1")), (texts[2607]:gsub("{0}", "1")) } do
  local label = ("MailModule#%d/MailExpiredTimeText"):format(row)
  expect("the time left of letter " .. row, text(label), left)
  expect("it is red", state(("component('%s', native.Engine.Label).color.r > 0.5"):format(label)), row == 1)
end
shot "last_day"
tap "MailUIForm/ExitBtn"

-- Who has been away hears of who came, not of who comes tomorrow. A partner may come with a letter.
log_in_again("reader", { level = 1, parts = { written = { began = beginning - 9 * day } } })
wait(62)
open "MailUIForm"
wait_to_see("MailModule#1/MailTitleText", 3)
local titles = {}
for i = 1, shown() do titles[text(("MailModule#%d/MailTitleText"):format(i))] = i end
expect("tomorrow's guest is announced", titles["一只纸船"], nil)
show(("MailModule#%d/Tap"):format(titles["明天到了"]))
tap(("MailModule#%d/Tap"):format(titles["明天到了"]))
wait_to_see("MailInfoDetailPanel", 3)
tap "MailInfoDetailReceiveBtn"
wait_for_form("ItemGainUIForm", 3)
wait_for("player().DicCardLevel[4118] ~= nil", 3, "the partner")

-- One who is here already has left keepsakes: the game says so, and counts them as the server does. A letter that is taken while the box
-- is closed and opened again still tells what it brings.
local function keepsakes() return state "SysHelper.GetAppointPropNum(900026)" end
log_in_again("reader", { level = 4, parts = {
  written = { began = beginning, [1] = true, [2] = true, [3] = true, [4] = true },
  partners = { { id = 4118, level = 1, quality = 1, favors = 0 } }, mails = { last = 1, letter(1, 25, 2, 5 * day) },
} })
open "MailUIForm"
wait_to_see("MailModule#1", 3)
server.hold "S2C_RECEIVE_MAIL"
server.hold "S2C_GET_MAIL_LIST"
tap "MailOneKeyReceive"
tap "MailUIForm/ExitBtn"
open "MailUIForm"
server.release "S2C_RECEIVE_MAIL"
wait_for_form("ItemGainUIForm", 3)
wait(0.3)
shot "known"
expect("what is said", text "Tex_TipsInfo", "这位已经在店里了，改送信物 3 件。")
expect("keepsakes", keepsakes(), 3)
server.release "S2C_GET_MAIL_LIST"
tap "ItemGainUIForm/ConfirmBtn"
state "Net_Helps.SendMsgBackpack()"
wait(0.5)
expect("keepsakes that the server counts", keepsakes(), 3)
