-- Visitors who only want to look are won over in duels that the server works out. Skipped at any moment, a duel leaves nothing
-- behind.
include "shared/account.lua"
include "shared/left.lua"

local visitor = 19 -- the first of the table who wants a duel
local function onions() return state "PlayerKernalData.GetInstance().DicMaterials[1105]" or 0 end

-- What a duel changes for as long as it lasts.
local function around()
  local found = state [[(function()
    local main, own, music = AI_Helper.MainCamera(), UI_Define.UICamera, AudioManager.GetAppointAudioSource(PlayMusicType.BgMusic)
    return { main.halfHeight, main.layers, own.layers, music.clip and music.clip.name, tostring(music:IsPlaying()), tostring(UI_Define.AI_ItemRoot:IsActive()), tostring(main:IsEnabled()) }
  end)()]]
  return table.concat(found, " ") .. " " .. table.concat(open_forms(), " ")
end

local function invite(step, level, enter)
  local partners = {}
  for i = 1, 6 do partners[i] = { id = 4100 + i, level = level, quality = 1, favors = 0 } end
  server.seed("chef1", { password = "chestnut", level = 10, parts = { partners = partners, event = { id = visitor + step - 1, since = 1766620800 + 3600 } } })
  enter("chef1", "chestnut")
  wait_for("PlayerKernalData.GetInstance().businessEventState.currentEvent", 5)
  open "BusinessEventsUIForm"
  wait(0.5)
end

local function accept()
  tap "BusinessEventsUIForm/=那您尝一口再打分！"
  wait_to_see("EventTipRoot", 2)
  tap "EventTipConfirmBtn"
  wait_for_form("BattleUIForm", 3)
end

-- One is played to its end. What is left of both sides follows the server's account.
invite(1, 6, log_in)
shot "duel-invitation"
local before, had = around(), onions()
accept()
local told = received "S2C_ChapterBattle"
local fought = told[#told]
local pid = state "PlayerKernalData.GetInstance().Pid"
wait(1)
for i, act in ipairs(fought.Acts) do
  local own, other = act.BloodVolume, act.EnemyBloodVolume
  if act.Actione ~= pid then own, other = other, own end
  wait_for(("component('BattleUIForm', BattleUIForm).sides[1].number.text == '%d' and component('BattleUIForm', BattleUIForm).sides[2].number.text == '%d'"):format(own, other), 7, "action " .. i)
  expect("the round", text "Tex_RoundNum", tostring((i + 1) // 2))
end
wait_for_form("PopSettlementUIForm", 3)
wait(2.5)
shot "duel-over"
expect("what it brings, before one leaves", onions(), had)
tap "Btn_Quit"
wait_for_form("ItemGainUIForm", 2)
expect("what it brings", onions() - had, fought.End == 1 and 4 or 1)
shot "duel-reward"
tap "ItemGainUIForm/ConfirmBtn"
wait(0.5)
expect("the game around it", around():gsub(" BusinessEventsUIForm", ""), (before:gsub(" BusinessEventsUIForm", "")))

-- Another is skipped again and again, each time later.
invite(3, 1, function() come_back() end)
before = around()
accept()
state "Kept = component('BattleUIForm', BattleUIForm).battleData"
local function skip_after(moment)
  wait(moment)
  tap "Btn_Skip"
  wait_for_form("PopSettlementUIForm", 1)
  wait(0.5)
  expect("what covers the field", visible "Dark_bg" or visible "Img_goBattleIcon" or visible "UserSkillName_bg" or visible "MonsterSkillName_bg", false)
  if moment < 0.5 then shot "duel-lost" end
  tap "PopSettlementUIForm/ExitBtn"
  wait(0.4)
  if front() == "ItemGainUIForm" then tap "ItemGainUIForm/ConfirmBtn" wait(0.4) end
  expect("the game around it", (around():gsub(" ?BusinessEventsUIForm", "")), (before:gsub(" ?BusinessEventsUIForm", "")))
  expect("who stays on the field", state "#all(BattleHeroControl, true) + #all(CombatValueMove, true)", 0)
  state "BlackBoard.Instance.battleData = Kept UIManager.GetInstance():ShowUIForm_('BattleUIForm', false)"
end
for moment = 0, 6, 0.29 do skip_after(moment) end

-- So is a long one with everything that can happen: plain bites, skills and bright ones by both sides, some refused.
state [[(function()
  local acts, blood = {}, { 1000, 1000 }
  for i = 1, 20 do
    local own = i % 2 == 1 and 1 or 2
    local dodged = i % 5 == 0
    if not dodged then blood[3 - own] = blood[3 - own] - 90 end
    acts[i] = { Actione = own == 1 and player().Pid or 1, Hurt = dodged and 0 or 90, Rehurt = i % 3, Cure = i % 4, VamBlood = i % 7,
      AttackType = i % 3 + 1, SkillId = 1, BloodVolume = blood[own], EnemyBloodVolume = blood[3 - own], BeDodge = dodged and 1 or 0 }
  end
  local long = DuelBuilder.Chapter({ Acts = acts, InitBloodVolume = 1000, InitEnemyBloodVolume = 1000, End = 2 }, 1, 'story_1', 0)
  BlackBoard.Instance.battleData, Kept, Short = long, long, Kept
  UIManager.GetInstance():CloseUIForms('BattleUIForm')
  UIManager.GetInstance():ShowUIForm_('BattleUIForm', false)
end)()]]
wait_for("component('BattleUIForm', BattleUIForm)._goTherGas", 20)
wait_for("component('BattleUIForm', BattleUIForm)._goTherGas:Get(SpriteRenderer).color.a < 0.5", 2, "a fire that burns down")
for moment = 0.4, 80, 3.31 do skip_after(moment) end
state "UIManager.GetInstance():CloseUIForms('BattleUIForm') Kept = Short"

-- It can be left in other ways, too.
local function begin()
  if front() ~= "BattleUIForm" then state "BlackBoard.Instance.battleData = Kept UIManager.GetInstance():ShowUIForm_('BattleUIForm', false)" end
  wait(1.9) -- a fire may burn, or somebody run
end

begin()
tap "Btn_Skip"
wait_for_form("PopSettlementUIForm", 1)
tap "Btn_BecomeStronger"
wait(0.5)
expect_whole_hub "a jump"
state "UIHelps.GotoUIForm(nil, 'MainCity_Info')"

begin()
server.drop()
wait(8)
if front() == "BattleUIForm" then -- a short silence doesn't end it
  tap "Btn_Skip"
  wait_for_form("PopSettlementUIForm", 1)
  tap "Btn_Quit"
  wait(0.5)
end
expect_whole_hub "a lost link"

-- Who may not skip it yet is told from when on, and by the end that is off the screen.
state "player().Level = 4"
begin()
tap "Btn_Skip"
wait_for_form("PrivilegeConfirmUIForm", 1)
shot "duel-no-skipping"
wait_for_form("PopSettlementUIForm", 100)
expect("how to skip it", visible "PrivilegeConfirmUIForm", false)
