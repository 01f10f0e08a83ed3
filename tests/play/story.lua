-- A story is told line by line: by taps, by itself, and it can be skipped. It is reported once, and it isn't over before the server
-- knows.
include "shared/account.lua"
server.seed("chef1", { password = "chestnut", level = 6, partners = 6 })
log_in("chef1", "chestnut")

local function tell(id, more)
  state(("(function() local row = DuelBuilder.Chapter({}, 1, 'story_1', %d).story %s BlackBoard.Instance.storyData = row UIManager.GetInstance():ShowUIForm_('StoryUIForm', false) end)()"):format(id, more or ""))
end
local function form(field) return state("component('StoryUIForm', StoryUIForm)." .. field) end
local function place() return form "partIndex" * 100 + form "dialogueIndex" end
local function is_typed() return visible "NextStepTip" end

--- On to the next line, whatever moves between the two.
local function next_line()
  local before = place()
  tap "NextBtn"
  wait_for(function() return place() ~= before end, 4, "the next line")
end

-- A tap while a line is being written shows all of it; the next one goes on.
tell(1011)
wait_for(is_typed, 4, "the first line")
next_line()
wait_for('#text "StoryUIForm/Content" > 0', 4, "the next line to begin")
local line = place()
tap "NextBtn"
expect("the whole line", is_typed(), true)
expect("the line", place(), line)
next_line()

-- By itself it goes on a second after each line, until somebody taps.
wait_for(is_typed, 4, "a line")
line = place()
tap "AutoBtn"
expect("what asks for a tap", is_typed(), false)
wait(0.8)
expect("the line", place(), line)
wait(0.5)
expect("a later line", place() > line, true)
tap "NextBtn"
expect("by itself", visible "AutoText", false)
wait_for(is_typed, 4, "a line")
line = place()
wait(2)
expect("the line", place(), line)

-- Skipping may be thought over. A refusal leaves the story where it is, and two taps report it once.
tap "SkipBtn"
tap "SkipCancelBtn"
expect("the question", visible "SkipConfirmPanel", false)
server.fail("S2C_COMPLETE_STORY", {}, 1)
tap "SkipBtn"
tap "SkipConfirmBtn"
toast(114)
expect("who tells", front(), "StoryUIForm")
expect("what is known", state "player().StoryMap[1011] == nil", true)
wait(2)
local reported = #sent "C2S_COMPLETE_STORY"
server.hold "S2C_COMPLETE_STORY"
for _ = 1, 2 do tap "SkipConfirmBtn" end
expect("reports", #sent "C2S_COMPLETE_STORY", reported + 1)
server.release "S2C_COMPLETE_STORY"
wait_for_form("MainCity_Info", 2)
expect("what is known", state "player().StoryMap[1011]", true)

-- One that can be told again is never reported.
reported = #sent "C2S_COMPLETE_STORY"
tell(1012, "row.isRepeat = 1")
wait(0.5)
tap "SkipBtn"
tap "SkipConfirmBtn"
wait_for_form("MainCity_Info", 1)
expect("reports", #sent "C2S_COMPLETE_STORY", reported)

-- How it all began is told to whoever is new, and leads into the restaurant, though its end is refused once, and then lost with the link.
server.lessons(true)
restart()
wait_to_see("LoginUIForm", 20)
join("novice", "chestnut", "小栗", "StoryUIForm")
local opening, last = state "SysDefine.startStroy.id", "这天晚上"
while not text "ContentTop":find(last) do
  if is_typed() then tap "NextBtn" end
  wait(0.3)
end
wait_for(is_typed, 4, "the last line")
server.fail("S2C_COMPLETE_STORY", {}, 1)
tap "NextBtn"
toast(114)
server.hold "S2C_COMPLETE_STORY"
tap "NextBtn"
server.drop()
server.release "S2C_COMPLETE_STORY"
wait_for_form("GuideUIForm", 20)
wait_for("not UIHelps.CheckOpenUIForm('PopReconnectionUIForm')", 3, "the link")
expect("what is open", table.concat(open_forms(), " "), "GuideUIForm MainCity_Info")
expect("what is known", state(("player().StoryMap[%d]"):format(opening)), true)
