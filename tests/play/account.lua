-- A player registers, chooses a server and a name, and is remembered at the next start.
include "shared/account.lua"

wait_to_see "AccountPanel"
wait_for('text "ServerNameText" ~= ""', 3, "a first server")
wait(0.2) shot "login"

-- What the form refuses itself.
tap "Btn_register"
toast(101)
write("InputField_user", "chef 1")
tap "Btn_register"
toast(169)
write("InputField_user", "chef1")
tap "GameStartBtn"
toast(157)
expect("requests so far", #sent "C2S_Register" + #sent "C2S_Login", 0)

-- What the server refuses.
write("InputField_password", "chestnut")
tap "Btn_login"
toast(104)
server.hold "S2C_Register" -- and a second tap meanwhile
tap "Btn_register"
tap "Btn_register"
server.release "S2C_Register"
toast(102)
wait(0.2)
toast(102)
tap "Btn_register"
toast(103)
write("InputField_password", "walnut")
tap "Btn_login"
toast(105)
wait_for('not visible "TipsUIForm"', 5, "no toast")
tap "GameStartBtn"
toast(105)
write("InputField_password", "chestnut")
tap "Btn_login"
wait_for('not visible "AccountPanel"', 3, "the end of the account panel")

-- Another server, of another block and back.
tap "ServerBtn"
wait_to_see "ServerPanel"
wait(0.2)
shot "servers"
tap "BlockRoot/=新港"
expect("the first block is chosen still", visible "BlockRoot/BlockToggle[=老城]/On", false)
tap "ServerRoot/=云台坊"
expect("the server", text "ServerNameText", "云台坊")
tap "ServerBtn"
wait(0.2)
tap "BlockRoot/=老城"
tap "ServerRoot/=河灯巷"
expect("the server", text "ServerNameText", "河灯巷")

tap "AnnouncementButton"
wait(0.2)
shot "announcement"
tap "AnnouncementPanel/ExitBtn"
tap "ServiceButton"
wait(0.2)
shot "terms"
tap "ServicePanel/ExitBtn"

tap "GameStartBtn"
wait_to_see "InitUserPanel"

-- A script can put the two opening pages first. A tap shows the rest of a page, the next one goes on.
state [[
  local form = all(LoginUIForm)[1]
  form.initStepList = {
    function() form:ShowStory1() end, function() form:ShowStory2() end, function() form:ShowInitUserPanel() end,
  }
  form:ShowInitPanel()
]]
for page = 1, 2 do
  local name, whole = "Story0" .. page, state("all(LoginUIForm)[1].openingStory").desc[page]
  wait(0.5)
  expect("all of " .. name .. " is written", text(name .. "/Content") == whole, false)
  tap(name)
  expect("the text of " .. name, text(name .. "/Content"), whole)
  tap(name)
  expect(name, visible(name), false)
end

-- The name.
local offered = text "SetNameInput"
expect("a name is offered", #offered > 0, true)
wait(0.2) shot "naming"
for name, why in pairs { [""] = 109, ["小小栗子灯"] = 110, ["小 栗"] = 111, ["大傻瓜"] = 112 } do
  write("SetNameInput", name)
  tap "ConfirmBtn"
  toast(why)
end
shot "naming-refused"
expect("names sent", #sent "C2S_SetPlayerName", 0)
write("SetNameInput", "小栗")
tap "ConfirmBtn"
wait_for_form("LoadingUIForm", 3)
wait(0.5)
shot "loading"
local me = player()
expect("the player's server", me.Sid, 2)
expect("the player's block", me.AreaServer, "老城")
expect("the player has an id", me.Pid > 0, true)
wait_for_form("MainCity_Info", 10)

-- The next start.
restart()
wait_to_see("LoginUIForm", 20)
wait_for('text "ServerNameText" ~= ""', 3, "the server of the last time")
expect("the account panel", visible "AccountPanel", false)
expect("the account", text "InputField_user", "chef1")
expect("the server", text "ServerNameText", "河灯巷")

-- Of two answers to the login, the later one finds the player in the game.
server.hold "S2C_Login"
tap "GameStartBtn"
wait(1)
tap "GameStartBtn"
wait_for_form("LoadingUIForm", 3)
expect("the player", player().Pid, me.Pid)
wait_for_form("MainCity_Info", 10)
server.release "S2C_Login"
wait(2)
expect("the form in front", front(), "MainCity_Info")

-- A server of another block is found again.
background(600)
wait_for_form("LoginUIForm", 3)
wait_for('text "ServerNameText" ~= ""', 8, "a server")
tap "ServerBtn"
wait(0.2)
tap "BlockRoot/=新港"
tap "ServerRoot/=海风路"
tap "GameStartBtn"
wait_to_see "InitUserPanel"
tap "BackBtn"
restart()
wait_to_see("LoginUIForm", 20)
wait(0.5)
expect("the server", text "ServerNameText", "海风路")

-- Whoever is let in is remembered, whatever is written meanwhile.
tap "ServerBtn"
wait(0.2)
tap "BlockRoot/=老城"
tap "ServerRoot/=河灯巷"
server.hold "S2C_Login"
tap "GameStartBtn"
wait(0.5)
write_account("somebody", "chestnut")
server.release "S2C_Login"
wait_for_form("MainCity_Info", 10)
restart()
wait_to_see("LoginUIForm", 20)
expect("the account", text "InputField_user", "chef1")
