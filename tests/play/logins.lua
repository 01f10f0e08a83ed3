-- Ten starts and logins and an hour of play leave nothing behind.
include "shared/account.lua"

join("chef1", "chestnut", "小栗")

--- Out of the game, and what there is then: no restaurant with its comings and goings.
local function leave()
  background(600)
  wait_for_form("LoginUIForm", 3)
  wait_for(function() return text "ServerNameText" ~= "" end, 8, "the server")
  wait(2)
  return count()
end
local function play(seconds)
  tap "GameStartBtn"
  wait_for_form("MainCity_Info", 10)
  wait(seconds)
end
local function nothing_new(after, first, last)
  for what, number in pairs(first) do expect(what .. " after " .. after, last[what], number) end
end

wait(60)
local first = leave()
for _ = 1, 9 do
  play(2)
  leave()
end
play(2)
nothing_new("ten logins", first, leave())
play(3600)
nothing_new("an hour", first, leave())
