-- The link is lost and found again, or lost for good; somebody else logs in; the player logs out.
include "shared/account.lua"

join("chef1", "chestnut", "小栗")
local first = player().Pid

-- Lost and found again. A tap beside the form doesn't close it.
server.drop()
wait_to_see "PopReconnectionUIForm/Root"
shot "reconnecting"
toast(132)
wait_for_form("MainCity_Info", 2)
expect("the player", player().Pid, first)

-- Lost for good, before the game has said that it is back: it says so only of a link that is there.
wait_for('not visible "TipsUIForm"', 3, "no toast")
server.drop()
wait_to_see "PopReconnectionUIForm/Root"
wait_for("NetManager.CheckSendMsg()", 2, "the link")
server.stop()
for _ = 1, 10 do
  wait(0.1)
  expect("a toast", visible "TipsUIForm", false)
end
wait(2)
shot "reconnecting-long"
toast(133, 5)
expect("the login form", visible "LoginUIForm", true)
expect("the player", player().Pid, 0)
tap "GameStartBtn" -- it tries quietly for itself, until the player wants to see it
wait_to_see "PopReconnectionUIForm/Root"
wait(6) -- in vain
server.start()

-- The login form looks after its link itself. A wish that came to nothing is forgotten, one that is kept needs no second tap.
tap "ServerBtn"
toast(132, 8)
wait(1)
expect("the form in front", front(), "LoginUIForm")
server.drop()
wait(0.5)
tap "GameStartBtn"
toast(132, 8)
wait_for_form("MainCity_Info", 15)
expect("the player", player().Pid, first)

-- Somebody else takes over the account. Why the restaurant is gone can be read at the login.
server.login "chef1"
toast(145)
wait_for_form("LoginUIForm", 3)
wait(3)
toast(145, 0)
shot "thrown-out"
wait_for('not visible "TipsUIForm"', 2, "no toast")

-- Another player.
join("chef2", "walnut", "小核桃")
expect("another player", player().Pid ~= first, true)

-- A server that starts anew doesn't know who plays, and says so.
server.stop()
wait_to_see "PopReconnectionUIForm/Root"
server.start()
toast(146, 8)
wait_for_form("LoginUIForm", 3)
wait_for('text "ServerNameText" ~= ""', 8, "the server")
server.hold "S2C_Backpack"
tap "GameStartBtn"
wait_for_form("LoadingUIForm", 3)
wait(1)
server.stop()
wait(1)
server.start()
wait_for_form("LoginUIForm", 8)
enter_game()

-- Ten minutes away end the login.
background(599)
wait(0.5)
expect("the front", front(), "MainCity_Info")
background(600)
wait_for_form("LoginUIForm", 3)

-- An answer from before comes too late.
local function answer_late()
  server.push("S2C_Login", { Result = 1, Pid = 99 })
  server.push("S2C_SetPlayerName", { Result = 1, Pid = 99 })
  wait(0.5)
end
answer_late()
expect("the form in front", front(), "LoginUIForm")

-- Who was away before the login is no less in the game after it: a lost link is found again.
background(600)
wait(0.5)
tap "GameStartBtn"
toast(132, 8)
wait_for_form("MainCity_Info", 15)
server.drop()
toast(132)
wait_for_form("MainCity_Info", 2)
answer_late()
expect("the form in front", front(), "MainCity_Info")

-- The link is lost while a new player looks for a name, and again before the server says that it is taken over.
background(600)
wait_for_form("LoginUIForm", 3)
wait_for('text "ServerNameText" ~= ""', 8, "the server")
write_account("chef3", "almond")
tap "Btn_register"
toast(102)
tap "GameStartBtn"
wait_to_see "InitUserPanel"
server.drop()
wait(0.5)
write("SetNameInput", "小杏")
tap "ConfirmBtn"
toast(132)
wait_for_form("LoginUIForm", 2)
expect("the name", text "SetNameInput", "小杏")
server.hold "S2C_SetPlayerName"
tap "ConfirmBtn"
wait(0.5)
server.drop()
wait(0.5)
tap "ConfirmBtn"
wait_for_form("MainCity_Info", 10)
expect("the player", player().PlayerName, "小杏")

-- The link is lost before the login form has heard of any server.
server.hold "S2C_ServerList"
restart()
wait_to_see("LoginUIForm", 20)
wait(0.5)
expect("the server", text "ServerNameText", "")
server.drop()
wait_to_see "PopReconnectionUIForm/Root"
toast(132)
wait_for('text "ServerNameText" ~= ""', 3, "the server")

-- Who does something else until the streets are known doesn't enter by an earlier wish.
server.drop()
wait(0.5)
server.hold "S2C_ServerList"
tap "GameStartBtn"
toast(132)
wait_for_form("LoginUIForm", 2)
tap "AccountBtn"
server.release "S2C_ServerList"
wait(1)
expect("the form in front", front(), "LoginUIForm")
