-- What 200 friends cost, in processor time:
-- tools/player/run release --script bench/friends.lua
include "../tests/play/shared/account.lua"
include "shared/cost.lua"

local count = 200
server.seed("chef1", { password = "chestnut", level = 4 })
local friends = { last = count }
for i = 1, count do friends[i] = { id = i, pid = server.seed("friend" .. i, { password = "chestnut" }).pid } end
server.seed("chef1", { level = 4, parts = { friends = friends } })
log_in("chef1", "chestnut")

stop_floor()
wait(1)
local idle = cost(function() wait(1) end) / 60
for _ = 1, 3 do
  local opening = cost(function() open "FriendUIForm" wait(0.1) end) - 6 * idle
  local rows = state "#component('FriendUIForm', FriendUIForm).friends"
  wait(0.5)
  local still = cost(function() wait(1) end) / 60
  local function drag_by(distance) return cost(function() drag({ x = 300, y = 600 }, 0, distance, 1) end) / 60 end
  local finger = drag_by(1)
  print(("%d friends: %.1f ms to open, %.2f ms a frame, %.2f more to scroll"):format(rows, opening, still, drag_by(900) - finger))
  tap "FriendUIForm/ExitBtn"
  wait(0.5)
end
