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

-- Lost for good.
server.stop()
wait_to_see "PopReconnectionUIForm/Root"
wait(2)
shot "reconnecting-long"
toast(133, 5)
expect("the login form", visible "LoginUIForm", true)
expect("the player", player().Pid, 0)
wait(6) -- it tries quietly for itself, in vain
server.start()

-- The login form looks after its link itself.
tap "GameStartBtn"
toast(132, 8)
wait_for_form("LoginUIForm", 2)
wait_for(function() return text "ServerNameText" ~= "" end, 3, "a server")
tap "GameStartBtn"
wait_for_form("MainCity_Info", 10)
expect("the player", player().Pid, first)

-- Somebody else takes over the account.
server.login "chef1"
toast(145)
wait_for_form("LoginUIForm", 3)

-- Another player.
join("chef2", "walnut", "小核桃")
expect("another player", player().Pid ~= first, true)

-- Ten minutes away end the login.
background(599)
wait(0.5)
expect("the front", front(), "MainCity_Info")
background(600)
wait_for_form("LoginUIForm", 3)

-- An answer from before comes too late.
server.push(201, { Result = 1, Pid = 99 })
server.push(212, { Result = 1, Pid = 99 })
wait(0.5)
expect("the form in front", front(), "LoginUIForm")
