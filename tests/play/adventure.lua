-- The first chapter upriver, as a newcomer walks it: steps, what happens on them, a story, the duel, what it brings.
include "shared/account.lua"
include "shared/left.lua"

local partners = {}
for i = 1, 9 do partners[i] = { id = 4100 + i, level = 3, quality = 1, favors = 0 } end
server.seed("chef1", { password = "chestnut", gold = 100000, level = 5, parts = { partners = partners } })
log_in("chef1", "chestnut")

local function on_the_way(field) return state("player().AdventureLevel." .. field) end
local function party() return state "component('PopAdventureLevelUIForm', PopAdventureLevelUIForm)._isConfigureStaff" end
local function is_free() return state "component('PopAdventureLevelUIForm', PopAdventureLevelUIForm)._isRequestOver" end

tap "AdventureToggle"
wait_for_form("PopAdventureLevelUIForm", 2)
wait_for(party, 3, "the party")
wait(1)
shot "adventure"
local function step(shows)
  tap "Btn_forward"
  if shows then film(shows, 2.4, { pictures = 12 }) end
  wait_for(is_free, 6, "the step")
end

-- Steps cost gold and bring experience. Twice something happens, and what one chooses comes back as something good.
for number = 1, 20 do
  step(number == 1 and "adventure-step")
  expect("the way", on_the_way "chapterProgress", number * 5)
  if number == 4 then shot "adventure-reward" end
  if number == 6 or number == 13 then
    wait_for_form("ChapterEventUIForm", 1)
    expect("what waits", text "ChapterEventCountText", "1")
    wait(0.3)
    shot("adventure-event-" .. number)
    if number == 6 then -- one may think about it
      tap "ChapterEventUIForm/CancelBtn"
      wait(0.3)
      tap "ChapterEventBtn"
      wait_for_form("ChapterEventUIForm", 1)
    end
    tap "ChapterEventUIForm/OptionModule#2"
    wait_for_form("ChapterEventResultUIForm", 2)
    wait(0.5)
    shot("adventure-result-" .. number)
    tap "ChapterEventResultUIForm/ConfirmBtn"
    wait(0.3)
    expect("what waits", text "ChapterEventCountText", "0")
  end
end
shot "adventure-arrived"

--- Listens to a story to its end.
local function listen(name)
  wait_for_form("StoryUIForm", 3)
  local line = 0
  repeat
    wait(0.2)
    if visible "NextStepTip" then
      line = line + 1
      if line <= 4 then shot(name .. line) end
      tap "NextBtn"
    end
  until front() ~= "StoryUIForm"
end

tap "Btn_forward"
listen "adventure-before-"
wait(4)
shot "adventure-duel"
state "player().Level = 10" -- who may skip it
tap "Btn_Skip"
wait_for_form("PopSettlementUIForm", 2)
wait(1)
shot "adventure-won"
tap { x = 540, y = 640 } -- beside the buttons
listen "adventure-after-"
wait(0.5)
shot "adventure-award"
expect("who shows what it brings", front(), "PopBattleRewardUIForm")
expect("the knife", state "#player().EquipDatas", 1)
tap "Btn_define"
wait(1)
expect("the chapter", on_the_way "chapterID", 2)
shot "adventure-second"
state "UIHelps.GotoUIForm(nil, 'MainCity_Info')"
wait(0.5)
expect_whole_hub "the first chapter"

-- Whoever closed the game once a duel was won hears at the next visit how the chapter ended, and once only.
log_in_again("chef1", { level = 5, parts = { partners = partners, stories = { [1011] = true }, way = { chapter = 2, step = 0, lost = 0, events = {}, last = 0 } } })
for _, first in ipairs { "StoryUIForm", "PopAdventureLevelUIForm" } do
  tap "AdventureToggle"
  wait_for(party, 3, "the party")
  expect("who is in front", front(), first)
  if first == "StoryUIForm" then
    tap "SkipBtn"
    tap "SkipConfirmBtn"
    wait_for_form("PopAdventureLevelUIForm", 3)
  end
  tap "ExitBg"
  wait_for_form("MainCity_Info", 2)
end

-- A link that is lost before the way is known leaves no empty map.
server.hold "S2C_AdventureForward"
tap "AdventureToggle"
wait(0.5)
server.drop()
toast(132)
wait_for(party, 3, "the party")
tap "ExitBg"
wait_for_form("MainCity_Info", 2)
