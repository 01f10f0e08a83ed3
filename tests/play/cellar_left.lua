-- The cellar can be left in every way at any moment; the restaurant is as before, and the night goes on where it was left.
include "shared/account.lua"
include "shared/left.lua"

local partners = {}
for i = 1, 10 do partners[i] = { id = 4100 + i, level = 10, quality = 1, favors = 0 } end
local guest = { event = 5, enemy = 225, kind = 2, hp = 7000, full = 7000 }

--- With so many of each that there is always another one.
local function night()
  server.seed("chef1", { password = "chestnut", gold = 50000, diamond = 100, level = 10, parts = { partners = partners, today = { day = 20447, cellar = {
    eaten = 3000, floor = -500, fed = 0, joined = {}, learned = {}, places = {}, pocket = {}, row = { { event = 31 }, { event = 51, cards = { 4111, 4120, 4113 } }, guest },
  } } } })
end

night()
log_in("chef1", "chestnut")

local function down()
  if front() ~= "DungeonUIForm" then open "DungeonUIForm" end
  wait(1)
end
local function press(place)
  return function()
    down()
    tap("DungeonEventModule#" .. place .. "/ClickBtn")
    wait(0.7)
  end
end
for _, case in ipairs { { "soup", press(1) }, { "choice", press(2) }, { "duel", press(3) } } do
  local name, begin = table.unpack(case)
  local function anew() -- the same events each time
    night()
    come_back()
    begin()
  end
  anew()
  go_home()
  expect_whole_hub("a jump out of a " .. name)
  wait(3)
  expect_whole_hub("a while after a " .. name)

  anew()
  server.drop()
  wait(8)
  go_home()
  expect_whole_hub("a link lost during a " .. name)

  leave_by_login(anew)
end

-- The end of the process, with somebody about to come along.
night()
come_back()
press(2)()
come_back()
press(2)()
tap "CardConfirmBtn"
wait(0.5)
expect("who has come along", text "CardCountText", "1")
tap "DungeonUIForm/ExitBtn"
wait(0.5)
expect_whole_hub "the cellar"
