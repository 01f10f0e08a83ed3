-- A lantern swings while the server lets the player wait: after a tap, for a page that opens, and for what follows. On a good line
-- nobody sees it, nor for what the restaurant only reports.
include "shared/account.lua"
local sign = "Waiting/Sign"

--- Holds back a reply, and sees the lantern within half a second, until all is answered. Nothing below it is kept from being tapped.
local function slow(reply, act, beside)
  expect("the lantern before " .. reply, visible(sign), false)
  server.hold(reply)
  act()
  wait(0.3)
  expect("the lantern right after the tap", visible(sign), false)
  wait(0.15)
  expect("the lantern without " .. reply, visible(sign), true)
  if beside then expect("what lies below it", reachable(beside), true) end
  shot("waiting-" .. reply)
  server.release(reply)
  wait(0.2)
  expect("the lantern after " .. reply, visible(sign), false)
end

server.seed("chef1", { password = "chestnut", partners = 3, level = 8, gold = 100000, parts = { bag = { [900013] = 30 } } })
write_account("chef1", "chestnut")
slow("S2C_PreLogin", function() tap "Btn_login" end, "InputField_password")
enter_game()
wait(1)
for _ = 1, 2 do
  slow("S2C_GET_MAIL_LIST", function() open "MailUIForm" end)
  close "MailUIForm"
  wait(1)
end
open "TalentTreeUIForm"
wait(0.5)
tap "TalentPointModule#1/ClickBtn"
slow("S2C_TalentUpgrade", function() tap "UpgradeBtn" end, "PanelExitBtn")
tap "PanelExitBtn"
tap "TitleBtn"

-- What the restaurant reports keeps nobody waiting.
wait_for("#shop().lisGolds > 0", 120, "a coin")
server.hold "S2C_PickupGold"
tap { name = "the oldest coin", node = "shop().lisGolds[1]:GetNode()" }
wait(1)
expect("the lantern after a coin", visible(sign), false)
