-- Ten logins in a row leave nothing behind.
include "shared/account.lua"

join("chef1", "chestnut", "小栗")

local function listeners()
  local all = 0
  for _, count in pairs(state("Network.NetManager").msgListeners) do all = all + count end
  for _, count in pairs(state("UIFW.MessageCenter")._dicMessages) do all = all + count end
  return all
end

local function again()
  background(600) -- which ends a login
  wait_for_form("LoginUIForm", 3)
  wait_for(function() return text "ServerNameText" ~= "" end, 8, "the server")
  tap "GameStartBtn"
  wait_for_form("MainCity_Info", 10)
  wait(2)
  return { things = count(), listeners = listeners() }
end

local first = again()
for _ = 1, 9 do last = again() end
expect("listeners", last.listeners, first.listeners)
for what, number in pairs(first.things) do expect(what, last.things[what], number) end
