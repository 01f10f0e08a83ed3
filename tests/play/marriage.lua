-- The stove market: two players on two devices marry their children. A neighbour takes an offer, too, and what others send
-- breaks no screen.
include "shared/account.lua"

local function grown(cid, race, quality, name, result, more)
  local child = { cid = cid, id = race, parent = 4101, quality = quality, slot = 0, progress = 270, name = name, raise = 2, result = race * 10 + (result or 1) }
  for key, value in pairs(more or {}) do child[key] = value end
  return child
end
local words = dofile "content/lua/texts/family.lua"
local function home(children) return { password = "chestnut", level = 7, gold = 100000, partners = 6, parts = { children = children } } end

local anna = server.seed("anna", home { last = 4, grown(1, 1, 3, "扎扎"), grown(2, 4, 3, "灯灯"), grown(3, 5, 2, "一蹦八丈高的虾仔"), grown(4, 2, 4, "枕枕", 2) }).pid
local bert = server.seed("bert", home { last = 1, grown(1, 3, 3, "慢慢") }).pid
log_in("anna", "chestnut")
use_game(2)
wait_to_see("LoginUIForm", 20)
log_in("bert", "chestnut")

local function wait_for_rows(row, wanted) wait_for(function() return count_rows(row) == wanted end, 3, wanted .. " of " .. row) end
local function market(rows)
  open "ChildMarriageUIForm"
  wait_for_form("ChildMarriageUIForm", 3)
  wait_for_rows("ChildUnMarriedModule", rows)
  wait(0.5)
end

-- Anna asks Bert by name, and thinks it over. One letter tells him.
use_game(1)
state(("(function() BlackBoard.Instance.appointPid = %d end)()"):format(bert))
market(3)
for _, button in ipairs { "MarryBtn", "CancelBtn", "MarryBtn" } do
  tap("ChildUnMarriedModule#2/" .. button)
  wait_to_see("ChildUnMarriedModule#2/" .. (button == "MarryBtn" and "CancelBtn" or "MarryBtn"), 3)
end
use_game(2)
expect("letters", #received "S2C_new_mail_dot", 1)
open "MailUIForm"
wait_to_see("MailModule#1", 3)
tap "MailModule#1/Tap"
wait_to_see("MailInfoDetailPanel", 3)
wait(0.5)
shot "asked"
expect("who asks", (text "MailInfoDetailContent"):find("anna家的灯灯", 1, true), 1)
tap "MailInfoDetailExitBtn"
tap "MailUIForm/ExitBtn"
market(1)
tap "ChildUnMarriedModule#1/MarryBtn"
wait_to_see("ChildToMarryModule#1", 3)
tap "FriendToggle"
wait_for('text "ChildToMarryModule#1/Name" == "灯灯"', 3, "who was meant")
tap "ChildMarriageUIForm/ToMarryExitBtn"
tap "ChildMarriageUIForm/ExitBtn"
use_game(1)
tap "ChildUnMarriedModule#2/CancelBtn"
wait_to_see("ChildUnMarriedModule#2/MarryBtn", 3)
tap "ChildMarriageUIForm/ExitBtn"
wait_for_form("MainCity_Info", 3)
forget_messages()

-- Anna has three who look for somebody, and one who never will.
use_game(1)
market(3)
shot "unmarried"
tap "SingleToggle"
wait_for_rows("ChildSingleModule", 1)
shot "single"
tap "MarriedToggle"
wait_to_see("MarriedEmpty", 3)
shot "no_couples"
tap "UnMarriedToggle"

-- The first is offered to everybody, taken back, and offered again.
tap "ChildUnMarriedModule#1/MarryBtn"
wait_to_see("ChildToMarryModule#1", 3)
wait(0.5)
shot "suitors"
tap "FriendToggle"
wait_to_see("ToMarryEmpty", 3)
shot "no_suitors"
tap "SetGlobalBtn"
tap "SetGlobalBtn"
wait_to_see("ChildUnMarriedModule#1/CancelBtn", 3)
expect("offers", #sent "C2S_SET_GLOBAL_MARRY", 1)
wait(1)
shot "offered"
tap "ChildUnMarriedModule#1/CancelBtn"
wait_to_see("ChildUnMarriedModule#1/MarryBtn", 3)
expect("the dot of who was taken back", visible "ChildUnMarriedModule#1/GlobalMarryRoot", false)
tap "ChildUnMarriedModule#1/MarryBtn"
wait_to_see("ChildToMarryModule#1", 3)
tap "SetGlobalBtn"
wait_to_see("ChildUnMarriedModule#1/CancelBtn", 3)

-- Bert finds it among the neighbours' children, and both know at once.
use_game(2)
market(1)
tap "ChildUnMarriedModule#1/MarryBtn"
wait_to_see("ChildToMarryModule#1", 3)
expect("the newest offer", text "ChildToMarryModule#1/Name", "扎扎")
expect("whose it is", text "ChildToMarryModule#1/UserName", "anna家的")
local before = player().TotalScore
tap "ChildToMarryModule#1/MarryBtn"
tap "ChildToMarryModule#1/MarryBtn"
wait_for_rows("ChildUnMarriedModule", 0)
wait_to_see("ScoreChangeUIForm", 3)
film("score", 2, { pictures = 4 })
expect("weddings", #sent "C2S_GET_MARRY", 1)
expect("the score has risen", player().TotalScore > before, true)
tap "MarriedToggle"
wait_for_rows("ChildMarriedModule", 1)
wait(0.5)
shot "couple"
expect("the date", text "MarriageDateText", "2025/12/25")
expect("the spouse", text "ChildMarriedModule#1/Partner/Name", "扎扎")
wait_for('not visible "ScoreChangeUIForm"', 9, "the score to have been read")
state "Net_Helps.SendGetTotalScore()"
wait(1)
expect("a score that hasn't risen", visible "ScoreChangeUIForm", false)
use_game(1)
wait_for_rows("ChildUnMarriedModule", 2)
tap "MarriedToggle"
wait_for_rows("ChildMarriedModule", 1)
expect("her child's spouse", text "ChildMarriedModule#1/Partner/Name", "慢慢")
expect("whose it is", text "ChildMarriedModule#1/Partner/UserName", "bert家的")
tap "ChildMarriageUIForm/ExitBtn"
open "MailUIForm"
wait_to_see("MailModule#1", 3)
wait(0.5)
shot "sweets"
tap "MailUIForm/ExitBtn"

-- From a neighbour's card a child is offered to that one only, who says yes after a while.
state "(function() BlackBoard.Instance.appointPid = 9005 end)()"
market(2)
tap "ChildUnMarriedModule#1/MarryBtn"
wait_to_see("ChildUnMarriedModule#1/CancelBtn", 3)
expect("to whom", sent("C2S_SET_GLOBAL_MARRY")[#sent "C2S_SET_GLOBAL_MARRY"].appointPid, 9005)
expect("what it waits for", text "GlobalMarryText", words[1835])
wait_for("#component('ChildMarriageUIForm', ChildMarriageUIForm).unMarriedList == 1", 400, "the neighbour's answer")
tap "MarriedToggle"
wait_for_rows("ChildMarriedModule", 2)
wait(0.5)
shot "couples"

-- What others send: no names, endless ones, tags, kinds that this game doesn't know.
local offer = { offer = { since = 1766620800, to = anna } }
local function strange(cid, race, quality, name) return grown(cid, race, quality, name, 1, offer) end
server.seed("carl", { password = "chestnut", parts = { name = "<size=300>" .. ("很长"):rep(100), children = { last = 6,
  strange(1, 1, 2, ""), strange(2, 2, 2, ("长长"):rep(500)), strange(3, 3, 2, "<color=#FF0000><size=400>红\n红</size>"), strange(4, 99, 2, "谁"),
  strange(5, 5, 77, "未知"), strange(6, 6, 3, "别的火"),
} } })
tap "ChildMarriageUIForm/ExitBtn"
wait_for_form("MainCity_Info", 3)
open "ChildMarriageUIForm"
tap "UnMarriedToggle"
wait_for_rows("ChildUnMarriedModule", 1)
tap "ChildUnMarriedModule#1/MarryBtn"
wait_to_see("ChildToMarryModule#1", 3)
tap "FriendToggle"
wait_for_rows("ChildToMarryModule", 5)
wait(0.5)
shot "strangers"
tap "ChildToMarryModule#4/MarryBtn"
toast(1837)
expect("weddings", #sent "C2S_GET_MARRY", 1)
tap "ChildToMarryModule#3/MarryBtn"
wait_for_rows("ChildUnMarriedModule", 0)
wait(3)
tap "MarriedToggle"
wait_for_rows("ChildMarriedModule", 3)
wait(0.5)
shot "strange_couple"

-- After years of it, the lists still fit into a message.
local many = { last = 700 }
for cid = 1, 700 do
  local spouse = { Id = 3, Cid = cid, Name = "一觉睡到大天亮的", Raise = 1, Quality = 3, AdultResult = 31 }
  many[cid] = grown(cid, cid % 6 + 1, 3, "一蹦八丈高的虾仔", 1, cid > 200 and { wedding = { at = 1766620800 + cid, pid = 9001 + cid % 30, spouse = spouse } } or nil)
end
use_game(2)
log_in_again("bert", home(many))
open "ChildMarriageUIForm"
wait_to_see("ChildUnMarriedModule#4", 3)
wait(0.5)
shot "many"
tap "MarriedToggle"
wait_to_see("ChildMarriedModule#3", 3)
wait(0.5)
shot "many_couples"

-- An offer whose time runs out while it is looked at, and one that ran out before.
local now = state "player().Timestamp"
log_in_again("bert", home { last = 2, grown(1, 1, 3, "扎扎", 1, { offer = { since = now - 43200 + 12, to = 0 } }), grown(2, 2, 3, "团团", 1, { offer = { since = now - 50000, to = 0 } }) })
open "ChildMarriageUIForm"
wait_to_see("ChildUnMarriedModule#1/CancelBtn", 3)
expect("what is over", visible "ChildUnMarriedModule#2/MarryBtn", true)
wait_to_see("ChildUnMarriedModule#1/MarryBtn", 15)
expect("the offer", visible "ChildUnMarriedModule#1/GlobalMarryRoot", false)

-- Who has friends is asked by name, too: now and then one of them thinks of the child that nobody has in view.
local friends = { last = 30 }
for i = 1, 30 do friends[i] = { id = i, pid = 9000 + i } end
local popular = home { last = 1, grown(1, 1, 3, "扎扎") }
popular.parts.friends = friends
popular.parts.today = { day = (state "player().Timestamp" + 3 * 3600) // (24 * 3600), online = 600 }
log_in_again("bert", popular)
wait(70)
local letters, papers = received "S2C_GET_MAIL_LIST", 0
for _, letter in ipairs(letters[#letters].MailDataList) do papers = papers + (letter.Id == 310 and 1 or 0) end
expect("red papers", papers, 1)
open "ChildMarriageUIForm"
wait_to_see("ChildUnMarriedModule#1/MarryBtn", 3)
tap "ChildUnMarriedModule#1/MarryBtn"
wait_to_see("ChildToMarryModule#1", 3)
tap "FriendToggle"
wait_for_rows("ChildToMarryModule", 1)
wait(0.5)
shot "asked_by_name"
tap "ChildToMarryModule#1/MarryBtn"
wait_for_rows("ChildUnMarriedModule", 0)
