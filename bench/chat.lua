-- What 500 lines of a chat cost, in processor time: those that the device remembers, and those that came while nobody looked.
-- tools/player/run release --script bench/chat.lua
include "../tests/play/shared/account.lua"
include "shared/cost.lua"

local friend = server.seed("friend", { password = "chestnut" }).pid
server.seed("chef1", { password = "chestnut", level = 4, parts = { friends = { last = 1, { id = 1, pid = friend } } } })
log_in("chef1", "chestnut")

stop_floor()
open "WorldChatUIForm"
wait(1)
tap "WorldChatUIForm/ExitBtn"
wait(1)
local idle = cost(function() wait(1) end) / 60

local form = "component('WorldChatUIForm', WorldChatUIForm)"
local function measure(what, subject)
  local opening = cost(function() open "WorldChatUIForm" wait(0.1) end) - 6 * idle
  wait(0.5)
  local function drawn() return state(("#%s.chatPageMap[%d].infoChats"):format(form, subject)) end
  local first = drawn()
  local still = cost(function() wait(1) end) / 60
  local function drag_by(distance) return cost(function() drag({ x = 300, y = 1400 }, 0, -distance, 1) end) / 60 end
  local finger = drag_by(1)
  local scrolling = drag_by(900) - finger
  local after = drawn()
  local steps = 0
  local climbing = cost(function()
    repeat
      local before = drawn()
      state(("%s.chatPageMap[%d].scroll:SetVertical(1)"):format(form, subject))
      wait(0.05)
      steps = steps + 1
    until drawn() == before
  end)
  state(("%s.chatPageMap[%d].scroll:SetVertical(0.5)"):format(form, subject))
  wait(0.5)
  local standing = cost(function() wait(1) end) / 60
  local finger_then = drag_by(1)
  print(("%s: %.1f ms to open with %d lines, %.2f ms a frame, %.2f more to scroll to %d; %.1f ms for ten older ones; with all %d: %.2f ms, %.2f more"):format(
    what, opening, first, still, scrolling, after, climbing / steps, drawn(), standing, drag_by(900) - finger_then))
  tap "WorldChatUIForm/ExitBtn"
  wait(0.5)
end

measure("the street", 0)

-- Remembered.
state(([[
  local lines = {}
  for i = 500, 1, -1 do lines[#lines + 1] = ('{"pid":%d,"msg":"第%%d句：汤咸了，急求爱喝水的客人[笑]","isEmoji":false,"time":%%d}'):format(i, 1766600000 + i * 90) end
  Preferences.SetString("FriendChat_" .. Player().Pid .. "_%d", "[" .. table.concat(lines, ",") .. "]")
]]):format(friend, friend))
state("BlackBoard.Instance.talkFriendPid = " .. friend)
measure("500 remembered lines", friend)

measure("the street again", 0)

-- While the chat was closed.
for i = 1, 500 do
  server.push("S2C_WorldChatOne", { Pid = 9001 + i % 30, Name = "街坊", Portrait = "head_owner_" .. (1 + i % 30), Msg = "第" .. i .. "句：汤咸了，急求爱喝水的客人[笑]", IsEmoji = 2, Time = 1766620900 + i })
end
wait(1)
measure("500 new lines", 0)
