-- The book of opinions: what is missing is said, what is written arrives once, and brings a present.
include "shared/account.lua"
server.seed("chef1", { password = "chestnut", level = 6, diamond = 100 })
log_in("chef1", "chestnut")
wait(1)
if not visible "SurveyBtn" then
  tap "CollectOffBtn"
  wait(0.6)
end
tap "SurveyBtn"
wait_for_form("SurveyUIForm", 3)
wait(0.5) shot "survey"

local function question(number, target) return "SurveyModule#" .. number .. "/" .. target end
local function says(id)
  local wanted = state(("SysHelper.GetLanguage(%d)"):format(id))
  wait_for(function() return visible "TipsUIForm" and text "Tex_TipsInfo" == wanted end, 3, wanted)
end
local function submit() tap "SubmitBtn" end
local function choose(number, option, kind)
  local target = question(number, "OptionModule#" .. option .. "/" .. kind .. "Toggle")
  show(target)
  tap(target)
end

submit()
says(4605)
choose(1, 1, "Single")
choose(1, 3, "Single")
choose(2, 3, "Multiple")
choose(2, 1, "Multiple")
choose(3, 2, "Single")
choose(4, 2, "Single")
choose(6, 1, "Single")
local wish = question(7, "InputContent")
show(wish)
-- {what is written, the text that says what is wrong with it}
state "SysDefine.surveyContentLengthMisc.value[1] = 200"
for _, case in ipairs { { "   ", 4605 }, { ("栗"):rep(76), 4610 } } do
  write(wish, case[1])
  wait(2.5)
  submit()
  says(case[2])
end
write(wish, "<color=#ff0000>栗子</color>糕")
wait(0.3) shot "survey-words"
expect("answers sent so far", #sent "C2S_SUBMIT_SURVERY", 0)

server.fail "S2C_SUBMIT_SURVERY"
submit()
toast(114)
expect("the answer is still there", text(wish .. "/Text"), "<color=#ff0000>栗子</color>糕")
server.hold "S2C_SUBMIT_SURVERY"
local before = #sent "C2S_SUBMIT_SURVERY"
submit()
submit()
tap "SurveyUIForm/ExitBtn" -- not while it is on its way
wait(0.3)
expect("it stays open", front(), "SurveyUIForm")
expect("how often it was sent", #sent "C2S_SUBMIT_SURVERY" - before, 1)
server.release "S2C_SUBMIT_SURVERY"
wait_for_form("ItemGainUIForm", 3)
wait(0.3) shot "survey-present"
tap "ItemGainUIForm/ConfirmBtn"
wait(0.5)
expect("diamonds", player().Diamonds, 130)
local answers = sent("C2S_SUBMIT_SURVERY")[#sent "C2S_SUBMIT_SURVERY"].options
expect("the single answer", table.concat(answers[1].index, ","), "2")
expect("several answers", table.concat(answers[2].index, ","), "0,2")
expect("an optional one", #answers[5].index, 0)
tap "SubmitedBtn"
says(4606)
tap "SurveyUIForm/ExitBtn"
wait_for_form("MainCity_Info", 3)
expect("the way there", state "node('SurveyBtn'):IsActiveSelf()", false)

-- A reply may have been lost: then the server has the answers already, and says so.
state "player().isFinishSurvey = false"
open "SurveyUIForm"
wait_for_form("SurveyUIForm", 3)
for i, option in pairs { 1, 1, 1, 1, [6] = 1 } do choose(i, option, i == 2 and "Multiple" or "Single") end
show(wish)
write(wish, "面")
submit()
says(4606)
expect("the present comes once", player().Diamonds, 130)
expect("nothing is left to write", visible "SubmitedBtn", true)
come_back()
expect("after a new login", state "player().isFinishSurvey", true)
