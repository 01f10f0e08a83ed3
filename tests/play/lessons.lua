-- A new player does what the tutorial and the strip of the main task say, and nothing else.
include "shared/account.lua"
include "shared/lessons.lua"
server.lessons(true)
join("novice", "chestnut", "小栗", "GuideUIForm")
wait(30) -- a slow reader, for whom nobody comes too early
expect("merchants before the first lesson is over", state "#all(BusinessController)", 0)

local begun, pictures = state "native.Engine.Clock.Shared():Real()", 0
local function seconds() return math.floor(state "native.Engine.Clock.Shared():Real()" - begun) end

local said = ""
local function listen()
  local words = visible "ContentFrame" and text "ContentFrame/Content" or ""
  if words == "" or words == said then return end
  said, pictures = words, pictures + 1
  print(("%4d s  %s"):format(seconds(), words:gsub("\n", " ")))
  wait(0.3)
  shot(("lesson-%02d"):format(pictures))
end

--- How far what is said stands above or below the hole through which the target is seen.
local function distance()
  return state [[ (function()
    local form = component('GuideUIForm', GuideUIForm)
    local hole, talk = form.mask, form.talk
    local middle = hole:AnchoredPosition().y + form:GetNode():GetRect():Height() / 2
    return math.abs(middle - talk:AnchoredPosition().y - talk:Height() / 2) - (hole:Height() + talk:Height()) / 2
  end)() ]]
end

local function obey()
  listen()
  if visible "GuideUIForm/Mask" and distance() < -1 then error(("\"%s\" lies over what it is about"):format(said), 0) end
  expect("a notice in a lesson", visible "NoticeTipUIForm/InfoNotice", false)
  follow_hand()
end

--- Takes a reward while a piece of furniture is looked at, and has a look into the bag: the next lesson waits for the hub.
local function take_reward_from_the_bag()
  open "FurnitureQuickUIForm"
  tap "ReceiveBtn"
  wait(1)
  take_rewards()
  wait(0.5)
  tap "BackpackToggle"
  wait_for_form("PopBackpackSysUIForm", 2)
  tap "PopBackpackSysUIForm/Exit_bg"
  wait_for_form("GuideUIForm", 2)
end

-- What the strip asks for, by the ways that have been shown.
local function work()
  if visible "ReceiveBtn" and text "TaskValueText":find "招待3桌" then return take_reward_from_the_bag() end
  if visible "ReceiveBtn" then return tap "ReceiveBtn" end
  if visible "FoodTip" then
    tap "FoodTip/Click"
    wait(0.6)
    for _ = 1, 3 do tap "PopWorktopUIForm/MakeModule#1/Btn_Make" end
    return
  end
  local task = text "TaskValueText"
  if task:find "备好" then
    tap "GotoBtn"
    wait(0.6)
    for _ = 1, 8 do tap "PopWorktopUIForm/MakeModule#1/Btn_Make" end
    wait(0.5)
  elseif task:find "扩建" then
    tap "GotoBtn"
    wait(0.6)
    tap "UpgradeBtn"
    wait(0.3)
    tap "PopShopExpendUIForm/ConfirmBtn"
    wait(6)
  end
end

local last
local function step()
  local form = front()
  if form ~= last then print("", seconds() .. " s", form, visible "TaskValueText" and text "TaskValueText" or "") end
  last = form
  if form == "GuideUIForm" then obey()
  elseif form == "ItemGainUIForm" then take_rewards()
  elseif form == "MainCity_Info" then work()
  elseif visible(form .. "/ExitBtn") then tap(form .. "/ExitBtn") end
end

--- `cuts`, if a script has set it, lists replies that are lost with the link, each once.
local function cut_link()
  for i, reply in ipairs(cuts) do
    if #sent(counterpart(reply)) > 0 then
      table.remove(cuts, i)
      server.drop()
      wait(2)
      return server.release(reply)
    end
  end
end

cuts = cuts or {}
for _, reply in ipairs(cuts) do server.hold(reply) end
local is_sold_out = false
while player().Level < 3 do
  cut_link()
  if not is_sold_out and player().Level == 2 then -- somebody orders what there is none of
    is_sold_out = true
    state "(function() for dish in pairs(player().dicDevelopFoodsLev[0]) do player().DicMaterials[dish] = 0 end end)()"
  end
  if seconds() > 15 * 60 then error("after 15 minutes the restaurant has level " .. player().Level, 0) end
  step()
  wait(1)
end
print("level 3 after", seconds(), "seconds")
wait(5)
shot "level-3"

-- Each group was told to the server once, and after a new login nothing is taught again.
wait_for(function() step() wait(1) return front() == "MainCity_Info" and not visible "ReceiveBtn" end, 10, "a quiet hub")
local function reports()
  local told = {}
  for _, message in ipairs(sent "C2S_FINISH_GUIDE") do
    expect("reports of group " .. message.id, told[message.id], nil)
    told[message.id] = true
  end
  return told
end
local told = reports()
for group = 1, 8 do expect("a report of group " .. group, told[group], true) end -- the others only point at tabs
expect("merchants after it", state "#all(BusinessController)", 1)
expect("a visitor with a wish", state "PlayerKernalData.GetInstance().businessEventState.currentEvent ~= nil", true)
come_back()
wait(10)
expect("the form in front after a new login", front(), "MainCity_Info")
reports()
