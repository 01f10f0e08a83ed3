-- The way upriver, its stories and walks can be left in every way at any moment; the restaurant is as before, and what was begun
-- can be gone on with.
include "shared/account.lua"
include "shared/left.lua"

local partners = {}
for i = 1, 9 do partners[i] = { id = 4100 + i, level = 5, quality = 1, favors = 0 } end
local way = { chapter = 1, step = 5, lost = 0, events = {}, last = 0 }
server.seed("chef1", { password = "chestnut", gold = 100000, level = 10, parts = { partners = partners, way = way, walks = { ["1"] = 50, last = 1766620800 } } })
log_in("chef1", "chestnut")

local function upriver()
  if front() ~= "PopAdventureLevelUIForm" then open "PopAdventureLevelUIForm" end
  wait_for("component('PopAdventureLevelUIForm', PopAdventureLevelUIForm)._isConfigureStaff", 3, "the party")
end

--- People run up, a bun flies, something is about to happen.
local function walk_on()
  upriver()
  tap "Btn_forward"
  wait(1.2)
end

local function listen()
  state "BlackBoard.Instance.storyData = DuelBuilder.Chapter({}, 1, 'story_1', 1011).story UIManager.GetInstance():ShowUIForm_('StoryUIForm', false)"
  wait(2.5)
  if visible "NextStepTip" then tap "NextBtn" end
  wait(0.6) -- somebody fades in
end

local function stroll()
  open "PopExploreUIForm"
  wait_to_see("ExploreMapModule#1", 2)
  wait(0.3)
  tap "ExploreMapModule#1/Tex_placeName"
  tap "Btn_explore"
  wait_for_form("PopEnterExploreUIForm", 2)
  wait(4.5)
end

walk_on()
tap "ExitBg"
wait(4)
expect("who is in front", front(), "MainCity_Info") -- what has happened waits for the next visit
expect_whole_hub "a step"
upriver()
wait(0.5)
expect("what waits", text "ChapterEventCountText", "1")
go_home()

for name, begin in pairs { step = walk_on, story = listen, walk = stroll } do
  begin()
  go_home()
  expect_whole_hub("a jump out of a " .. name)

  begin()
  server.drop()
  wait(8)
  go_home()
  expect_whole_hub("a link lost during a " .. name)

  leave_by_login(begin)
end

-- The end of the process.
walk_on()
come_back()
upriver()
expect("how far one has come", state "player().AdventureLevel.chapterProgress" > 25, true)
