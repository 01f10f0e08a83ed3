-- Ten starts and logins and an hour of play leave nothing behind.
include "shared/account.lua"

join("chef1", "chestnut", "小栗")

local function again()
  background(600) -- which ends a login
  wait_for_form("LoginUIForm", 3)
  wait_for(function() return text "ServerNameText" ~= "" end, 8, "the server")
  tap "GameStartBtn"
  wait_for_form("MainCity_Info", 10)
  wait(2)
  return count()
end
local function nothing_new(after, first)
  local last = count()
  for what, number in pairs(first) do expect(what .. " after " .. after, last[what], number) end
end

local first = again()
for _ = 1, 9 do again() end
nothing_new("ten logins", first)
wait(3600)
nothing_new("an hour", first)
