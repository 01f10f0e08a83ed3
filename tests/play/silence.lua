-- A server that leaves a request unanswered, on a link that looks whole: after half a minute the link is made anew, so nothing waits
-- for ever.
include "shared/account.lua"

local function silent(reply, act)
  server.hold(reply)
  act()
  wait(25)
  expect("the link is given up too early", visible "TipsUIForm", false)
  toast(132, 10)
  wait_for_form("MainCity_Info", 15)
  wait(1)
end

local stock = {}
for dish = 3001, 3030 do stock[tostring(dish)] = 20 end
server.seed("chef1", { password = "chestnut", level = 4, partners = 10, parts = {
  bag = stock, event = { id = 1, since = 1766620800 + 3600 }, shops = { { id = 0, chain = 0, staff = { {}, {}, {}, {} } } },
  quarter = { open = true, buildings = {
    ["1"] = { id = 101, card = 0, till = 0 }, ["2"] = { id = 201, card = 0, till = 0 } } },
} })
write_account("chef1", "chestnut")
tap "Btn_login"
wait_for('text "ServerNameText" ~= ""', 5, "a first server")

-- A step of the way into the game.
silent("S2C_Backpack", function()
  tap "GameStartBtn"
  wait_for_form("LoadingUIForm", 3)
end)

-- A visitor who has been given an answer.
silent("S2C_UserEventSelect", function()
  open "BusinessEventsUIForm"
  wait(0.5)
  tap "BusinessEventsUIForm/OptionObj#1"
end)

-- Everybody on the way to work, with the screen blocked meanwhile.
silent("S2C_SetBuildingCard", function()
  tap "BuildingToggle"
  wait(0.5)
  tap "OneKeyBtn"
  wait(0.5)
  expect("the screen is blocked", front(), "BlockUIForm")
end)
tap "BuildingToggle"
wait_for_form("BuildingUIForm", 3)
