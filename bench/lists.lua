-- What long lists of people and letters cost, in processor time: 200 friends, 200 requests, 100 letters.
-- tools/player/run release --script bench/lists.lua
include "../tests/play/shared/account.lua"
include "shared/cost.lua"

server.seed("chef1", { password = "chestnut", level = 4 })
log_in("chef1", "chestnut")

stop_floor()
wait(10) -- what the hub still loads isn't theirs

local people, letters = {}, {}
for i = 1, 200 do
  people[i] = { id = i, pid = 500 + i, name = "街坊" .. i, portrait = "head_owner_" .. (1 + i % 30), monthCardMap = "{}", score = i * 1000, beLikeCount = i }
end
for i = 1, 100 do
  letters[i] = { Mid = i, Id = 1 + i % 20, State = 1 + i % 3, ContentParam = { "5" }, SendDate = "2025-12-25", ExpiredTime = i * 6000 }
end

local function measure(what, form, shown, reply, answer, reach)
  for time = 1, 3 do
    local idle = cost(function() wait(1) end) / 60
    server.fail(reply, answer)
    local opening = cost(function() reach() wait(0.2) end) - 12 * idle
    wait(0.5)
    if not visible(shown) then error(shown .. " isn't there", 0) end
    local standing = cost(function() wait(1) end) / 60
    local scrolling = cost(function() drag({ x = 300, y = 700 }, 0, 900, 1) end) / 60
    print(("%s: %.1f ms to open, %.2f ms a frame to stand, %.2f to scroll"):format(what, opening, standing, scrolling))
    -- The first time brings all faces from the disk, beside the frames.
    for _ = 1, time == 1 and 20 or 0 do drag({ x = 300, y = 700 }, 0, 900, 0.3) end
    wait(time == 1 and 5 or 0.5)
    tap(form .. "/ExitBtn")
    wait(0.5)
  end
end

measure("200 friends", "FriendUIForm", "FriendModule#5", 2150, { result = 1, friends = people }, function() open "FriendUIForm" end)
measure("200 requests", "FriendUIForm", "ApplyModule#5", 2151, { result = 1, applys = people }, function()
  open "FriendUIForm"
  tap "ApplyToggle"
end)
measure("100 letters", "MailUIForm", "MailModule#100", 2034, { Result = 1, MailDataList = letters }, function() open "MailUIForm" end)
