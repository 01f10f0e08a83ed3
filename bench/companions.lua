-- Pictures of every screen that partners stand on: COUNT=1 for somebody who has only one, GROWN=1 for partners who have learned all.
--   COUNT=20 GROWN=1 tools/player/run release --script bench/companions.lua --shots DIR
include "../tests/play/shared/account.lua"
local count, grown = tonumber(os.getenv "COUNT" or 1), os.getenv "GROWN"

local partners, equipment = {}, {}
for i = 1, count do
  partners[i] = { id = 4100 + i, level = grown and 30 or 1, quality = grown and 5 or 1, favors = grown and 9999 or 0 }
  if grown then
    equipment[i] = { eid = i, id = 5100 + (i - 1) % 12 + 1, enhance = 10, star = 3, card = 4100 + i, refinings = 9, refining = { { id = 1, index = 4 }, { id = 2, index = 4 } } }
  end
end
local larder = grown and 9999 or 9
server.seed("chef1", { password = "chestnut", level = 8, gold = grown and 987654321 or 30000, diamond = 300, parts = {
  partners = partners, equipment = equipment, cardExp = grown and 123456789 or 500,
  bag = { [6101] = larder, [1201] = larder, [1103] = larder, [1105] = larder, [900013] = larder },
} })
log_in("chef1", "chestnut")

local function look(name, form)
  if form then wait_for_form(form, 3) end
  wait(1)
  shot(name)
end
local function go_home() state "UIHelps.GotoUIForm(nil, 'MainCity_Info')" wait(0.5) end

tap "PartnerToggle" look("list", "PartnerUIForm")
show "4101/OpenBtn" tap "4101/OpenBtn" wait(1) look("page", "PartnerRoleInfoUIForm")
tap "Btn_roleInfoFeedback#1" look "said" wait(1.5)
tap "Btn_Gift" look "presents" tap "Btn_Gift"
tap "Btn_StoryShow" look("stories", "PartnerRoleInfoPopUIForm") tap "ExitBtn" wait(0.3)
tap "Btn_Culture" look "growing"
tap "CultureDetailBtn" look "abilities" tap "Btn_define" wait(0.3)
tap "CultureExit_T" wait(0.5)
tap "Decorate_bg" look("dressing", "EquipUIForm")
go_home()
tap "PartnerToggle" wait_for_form("PartnerUIForm", 3) wait(0.5)
tap "Btn_date" look("walk", "DateUIForm")
if count < 20 then
  go_home()
  tap "PartnerToggle" wait_for_form("PartnerUIForm", 3) wait(0.5)
  show "4120/OpenBtn" tap "4120/OpenBtn" wait(1) look("not-here", "PartnerRoleInfoUIForm")
end

open "TalentTreeUIForm" look "talents"
tap "TalentPointModule#1/ClickBtn" look "talent"
go_home()
open "ManageUIForm" look "posts"
tap "ManageModule#2/Img_RoleDetails#1/UpgradeCardBtn" look("learning-at-work", "CardQuickUpgradeUIForm")
tap "CardQuickUpgradeUIForm/ExitBtn" wait(0.3)
tap "ManageModule#2/Img_RoleDetails#1/ClickBtn" look("cooks", "PopManageUIForm")
go_home()

tap "AdventureToggle" wait(1) look("journey", "PopAdventureLevelUIForm")
tap "LineupAttribute" look("lineup", "PopLineupAttributeUIForm") tap "ConfirmBtn" wait(0.3)
tap "PopAdventureLevelUIForm/Skill" look("skills", "PopSkillSummaryUIForm")
tap "PopSkillSummaryUIForm/EditorBtn" look("order", "PopSkillEditorUIForm")
tap "41011/Row" look("skill", "PopSkillUpgradeJumpUIForm")
go_home()
tap "BuildingToggle" wait(1)
tap "UnlockBtn" wait(3)
tap "BuildingModule#1/LockBtn" wait(0.6) tap "BuildingUpgradeUIForm/UpgradeBtn" wait(3)
tap "BuildingModule#1/IdleBtn" wait(0.8) tap "SetBtn" look "quarter"
go_home()
tap "ArenaToggle" wait(1) look("arena", "ArenaUIForm")
tap "BattleBtn" wait(1) look("duel", "BattleUIForm")
