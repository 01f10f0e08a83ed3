-- A new player does what the tutorial says, and nothing else.
include "shared/account.lua"
server.lessons(true)
join("novice", "chestnut", "小栗", "GuideUIForm")

local words = {}
local function say()
  local said = visible "ContentFrame" and text "ContentFrame/Content" or ""
  if said ~= "" and said ~= words[#words] then
    words[#words + 1] = said
    print(("%4d s  %s"):format(state "math.floor(native.Engine.Clock.Shared():Real())", said))
    wait(0.3)
    shot(("lesson-%02d"):format(#words))
  end
end

local function hole() local x, y = place "GuideUIForm/Mask" return { x = x, y = y } end

function follow(minutes, done)
  for _ = 1, minutes * 60 do
    if done and done() then return true end
    if front() == "GuideUIForm" then
      say()
      if visible "AnyClickBtn" then tap "AnyClickBtn"
      elseif visible "OtherClickBtn" then tap "OtherClickBtn"
      elseif visible "GuideUIForm/Mask" then tap(hole()) end
    end
    wait(1)
  end
end
follow(tonumber(os.getenv "MINUTES") or 3)
print(front(), json and 1 or "")
shot "end"
