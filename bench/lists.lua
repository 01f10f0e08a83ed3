-- What long lists of people and letters cost, in processor time without drawing: 200 friends, 200 requests, 100 letters.
-- tools/player/run release --script bench/lists.lua
include "../tests/play/shared/account.lua"
include "shared/cost.lua"

server.seed("chef1", { password = "chestnut", level = 4 })
log_in("chef1", "chestnut")

stop_floor()
wait(10)
wait_for_loading() -- what the hub has begun to load isn't theirs

local people, letters = {}, {}
for i = 1, 200 do
  people[i] = { id = i, pid = 500 + i, name = "街坊" .. i, portrait = "head_owner_" .. (1 + i % 30), monthCardMap = "{}", score = i * 1000, beLikeCount = i }
end
for i = 1, 100 do
  letters[i] = { Mid = i, Id = 1 + i % 20, State = 1 + i % 3, ContentParam = { "5" }, SendDate = "2025/12/25", ExpiredTime = i * 6000 }
end

local function measure(what, form, shown, reply, answer, reach)
  for time = 1, 2 do
    server.fail(reply, answer)
    local opening, loading = cost(function() reach() wait(0.2) end)
    print(("%s, %s time: %.1f ms to open, and %.1f of loading"):format(what, time == 1 and "first" or "second", opening, loading))
    wait(0.5)
    if not visible(shown) then error(shown .. " isn't there", 0) end
    local standing = cost(function() wait(1) end) / 60
    local scrolling, beside = cost(function()
      for _ = 1, 20 do drag({ x = 300, y = 700 }, 0, 900, 1) end
    end)
    print(("  %.2f ms a frame to stand, %.2f to scroll, and %.2f of loading"):format(standing, scrolling / 1200, beside / 1200))
    wait(0.5)
    tap(form .. "/ExitBtn")
    wait(0.5)
  end
end

measure("200 friends", "FriendUIForm", "FriendModule#5", "S2C_FriendList", { result = 1, friends = people }, function() open "FriendUIForm" end)
measure("200 requests", "FriendUIForm", "ApplyModule#5", "S2C_FriendsApplyList", { result = 1, applys = people }, function()
  open "FriendUIForm"
  tap "ApplyToggle"
end)
measure("100 letters", "MailUIForm", "MailModule#100", "S2C_GET_MAIL_LIST", { Result = 1, MailDataList = letters }, function() open "MailUIForm" end)
