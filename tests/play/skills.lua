-- The partners in duels: what they are worth together, how their skills suit each other, and the order in which these come.
include "shared/account.lua"

local partners = {}
for i = 1, 6 do partners[i] = { id = 4100 + i, level = 6, quality = 1, favors = 0 } end
server.seed("chef1", { password = "chestnut", gold = 100000, level = 7, parts = { partners = partners, way = { chapter = 1, step = 20, lost = 0, events = {}, last = 0 } } })
log_in("chef1", "chestnut")
tap "AdventureToggle" wait_for_form("PopAdventureLevelUIForm", 2)
wait(1.5)

tap "LineupAttribute" wait_for_form("PopLineupAttributeUIForm", 2)
wait(0.6) shot "skills-lineup"
local lineup = received "S2C_LineupAttributes"
expect("the strength", text "FightPower", tostring(lineup[#lineup].FightPower))
expect("a rate", text "AttributeModule#4/Value", ("%g%%"):format(lineup[#lineup].CritRate / 100))
tap "ConfirmBtn" wait(0.3)

-- Two of six skills are of each kind but one.
tap "PopAdventureLevelUIForm/Skill" wait_for_form("PopSkillSummaryUIForm", 2)
wait(0.6) shot "skills-summary"
tap "PopSkillSummaryUIForm/Btn_tips" wait(0.5) shot "skills-tips"
wait(3) expect("tips go by themselves", visible "SectTips", false)
tap "PopSkillSummaryUIForm/EditorBtn" wait_for_form("PopSkillEditorUIForm", 2)
wait(0.6) shot "skills-order"

local function order()
  return table.concat(state "local ids = {} for i, row in ipairs(SysDefine.lisSkillObjSort) do ids[i] = tonumber(row.name) // 10 - 4100 end return ids", "")
end
expect("the order", order(), "123456")

-- Rows stay where they are until the order is edited. Then they are dragged by their grips.
local row = 120
drag("41011/Row", 0, -3 * row, 0.3)
expect("nothing moves", order(), "123456")
wait(0.5)
tap "PopSkillEditorUIForm/EditorBtn"
film("skills-dragged", 0.1, { pictures = 1 })
drag("41011/Grip", 0, -3 * row, 0.4)
expect("the first one dropped on the fourth", order(), "234156")
wait(0.2) shot "skills-changed"
drag("41061/Grip", 0, 5 * row, 0.4)
expect("the last one dropped on the first", order(), "623415")
drag("41031/Grip", -900, 0, 0.3)
expect("dropped on nothing", order(), "623415")
tap "PopSkillEditorUIForm/EditorBtn" toast(128)
expect("what is kept", table.concat(sent("C2S_SkillEdit")[1].SkillsSort, " "), "41061 41021 41031 41041 41011 41051")

-- What is recommended is only looked at until it is kept.
wait(2)
tap "RecommendBtn" wait(0.4) shot "skills-recommended"
local best = order()
expect("another order", best ~= "623415", true)
tap "PopSkillEditorUIForm/ExitBtn" wait_for_form("PopAdventureLevelUIForm", 2)

-- A refusal leaves the old order.
local function edit()
  tap "PopAdventureLevelUIForm/Skill" wait(0.5)
  tap "PopSkillSummaryUIForm/EditorBtn" wait(0.5)
end
edit()
expect("the order that holds", order(), "623415")
tap "RecommendBtn" wait(0.2)
expect("those of wit, who are most, come first", order():match "^[256]+" ~= nil, true)
server.fail "S2C_SkillEdit"
tap "RecommendBtn" toast(114) wait(0.5)
expect("the old order again", order(), "623415")

-- A skill leads to where it is learned better.
tap "41061/Row" wait_for_form("PopSkillUpgradeJumpUIForm", 2)
wait(0.5) shot "skills-one"
tap "JumpBtn" wait_for_form("PartnerRoleInfoUIForm", 3)
wait(1) shot "skills-learn"
expect("whose page it is", state "SysDefine.patnerSelectCardID", 4106)
expect("where skills grow", visible "Btn_Upgrade", true)
tap "CultureExit_T" tap "TitleName_bg" wait(0.5)

-- In a duel the first ones in the order come, whose chances fill the hundred.
tap "AdventureToggle" wait_for_form("PopAdventureLevelUIForm", 3)
wait(1)
tap "Btn_forward"
wait_for(function()
  if visible "SkipBtn" then tap "SkipBtn" end
  if visible "SkipConfirmBtn" then tap "SkipConfirmBtn" end
  return #received "S2C_ChapterBattle" > 0
end, 10, "the duel")
local served, me = {}, player().Pid
for _, act in ipairs(received("S2C_ChapterBattle")[1].Acts) do
  if act.Actione == me then served[act.SkillId // 10 - 4100] = true end
end
expect("somebody served something", next(served) ~= nil, true)
for partner in pairs(served) do expect("whose skill came", ("6234"):find(partner) ~= nil, true) end

-- A night in the cellar has an order of its own.
state "UIHelps.GotoUIForm(nil, 'MainCity_Info')" wait(0.5)
open "DungeonUIForm" wait(1)
state "BlackBoard.Instance.battleType = BattleType.Dungeon"
open "PopSkillSummaryUIForm" wait(0.5)
tap "PopSkillSummaryUIForm/EditorBtn" wait(0.5)
expect("the order that it begins with", order(), "623415")
tap "RecommendBtn" wait(0.3)
local kept = order()
tap "RecommendBtn" toast(128)
expect("what was kept there", #sent "C2S_DUNGEON_SKILL_EDIT", 1)
expect("the order for everything else", state "player().cardSkillsLevel[1]", 41061)
tap "PopSkillEditorUIForm/ExitBtn" wait(0.3)
open "PopSkillSummaryUIForm" wait(0.5)
tap "PopSkillSummaryUIForm/EditorBtn" wait(0.5)
expect("the order down there", order(), kept)

-- Where partners can't be visited yet, the way there leaves nothing behind that would open a page later.
log_in_again("chef1", { password = "chestnut", level = 1, partners = 3 })
open "PopSkillEditorUIForm" wait(0.5)
tap "41011/Row" wait_for_form("PopSkillUpgradeJumpUIForm", 2)
tap "JumpBtn" toast(1028)
expect("a page that waits", state "SysDefine.isAutoSwitchRoleUIForm or SysDefine.isAutoSwitchCulture", false)
