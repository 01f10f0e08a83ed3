-- A night in the cellar: a help out of the apron, one event of each kind, a guest, the rival, and what he leaves behind.
include "shared/account.lua"
include "shared/left.lua"

local partners = {}
for i = 1, 10 do partners[i] = { id = 4100 + i, level = 10, quality = 1, favors = 0 } end
local today = 20447

--- The player with such a run; what it doesn't say is as in the evening.
local function seed(run)
  local night = { eaten = 0, floor = 3, fed = 0, joined = {}, learned = {}, places = {}, pocket = {}, row = {} }
  for name, value in pairs(run) do night[name] = value end
  server.seed("chef1", { password = "chestnut", gold = 50000, diamond = 100, level = 10, parts = { partners = partners, today = { day = today, cellar = night } } })
end
local function go_down()
  open "DungeonUIForm"
  wait(1)
end
local function form(field) return state("component('DungeonUIForm', DungeonUIForm)." .. field) end
local function module(place) return "DungeonEventModule#" .. place end
local function press(place) tap(module(place) .. "/ClickBtn") end
local function own(item) return state(("SysHelper.GetAppointPropNum(%d)"):format(item)) end

-- The first evening: three helps to choose from, and whatever has been dealt.
server.seed("chef1", { password = "chestnut", level = 7, partners = 10 })
log_in("chef1", "chestnut")
tap "ExtraToggle"
wait(0.5)
tap "DungeonBtn"
wait_for_form("DungeonUIForm", 2)
wait(1)
expect("the helps", #form 'dungeonBuffs', 3)
shot "cellar-helps"
tap "DungeonBuffExitBtn"
wait(0.4)
shot "cellar-helps-left"
tap "AbandonPanel/CancelBtn"
tap "DungeonBuffModule#2/SelectToggle"
server.drop() -- the choice stays
toast(132)
wait(1)
tap "DungeonBuffConfirmBtn"
wait(0.3)
expect("the apron", visible "DungeonBuffPanel", false)
expect("what was taken", sent("C2S_DUNGEON_BUFF")[1].BuffId, received("S2C_DUNGEON_INFO")[1].BuffIds[2])
shot "cellar-evening"

-- Somebody comes along, soup, and a label that teaches.
seed { eaten = 3000, row = { { event = 21 }, { event = 31 }, { event = 51, cards = { 4111, 4120, 4113 } } } }
come_back()
go_down()
shot "cellar-row"
local function strength() return form "combat", form "combatMax" end
local had, most = strength()
press(3)
wait(0.4)
expect("who is seen first", form "currentSelectCard.staticData.id", 4111)
shot "cellar-somebody"
tap "DungeonCardModule#2/SelectToggle"
wait(0.2)
shot "cellar-somebody-else"
local x, y = place "CardConfirmBtn"
tap "CardConfirmBtn"
film("cellar-next", 1.4, { pictures = 8 })
tap { x = x, y = y } -- nothing to be paid lies there
local has, more = strength()
expect("who has come along", sent("C2S_DUNGEON_CARD_EVENT")[1].CardId, 4120)
expect("the party grows", more > most, true)
expect("and its strength as much", has - had, more - most)
expect("how many", text "CardCountText", "1")
expect("bowls paid for", #sent "C2S_DUNGEON_REBORN", 0)

-- The party of this night has its own worth, and its own order of skills, in which who is new comes first. A lost link, after
-- which the game asks for the everyday ones, changes neither.
local everyday = table.concat(player().cardSkillsLevel, " ")
tap "TeamBtn"
wait_for_form("PopLineupAttributeUIForm", 2)
wait(0.4)
shot "cellar-lineup"
server.drop()
toast(132)
wait(1)
expect("what it is worth", tonumber(text "PopLineupAttributeUIForm/FightPower") * 4, more)
tap "PopLineupAttributeUIForm/ConfirmBtn"
wait(0.3)
tap "SkillBtn"
wait_for_form("PopSkillSummaryUIForm", 2)
tap "PopSkillSummaryUIForm/EditorBtn"
wait_for_form("PopSkillEditorUIForm", 2)
wait(0.4)
shot "cellar-order"
expect("the everyday skills", table.concat(player().cardSkillsLevel, " "), everyday)
server.drop()
toast(132)
wait(1)
expect("whose skill comes first", state "SysDefine.lisSkillObjSort[1].name", "41201")
for _ = 1, 2 do tap "RecommendBtn" wait(0.3) end -- looked at, and kept
toast(128)
expect("an order for the night", #sent "C2S_DUNGEON_SKILL_EDIT", 1)
expect("the everyday one", #sent "C2S_SkillEdit", 0)
wait(2)
tap "PopSkillEditorUIForm/ExitBtn"
wait_for_form("DungeonUIForm", 2)
wait(1)

had, most = strength()
server.hold "S2C_DUNGEON_CURE_EVENT"
press(2)
press(1) -- counts for nothing, as long as the soup is awaited
wait(0.3)
expect("no label is read meanwhile", visible "DungeonUpgardePanel", false)
server.release "S2C_DUNGEON_CURE_EVENT"
film("cellar-soup", 2.2, { pictures = 8 })
wait(0.3)
expect("soup", form "combat", math.min(most, had + math.floor(0.3 * most)))
expect("cured", #sent "C2S_DUNGEON_CURE_EVENT", 1)

wait(1.2)
press(1)
wait(0.5)
tap "UpgradeBtn"
toast(4217)
hold("DungeonUpgardeModule#3", 1.2)
shot "cellar-skill"
tap "ExitSkillDetailBtn"
server.drop() -- the game asks for the everyday skills then
toast(132)
wait(1)
local third = form "skillDatas[3].staticData.id"
shot "cellar-label"
tap "UpgradeBtn"
wait(0.5)
expect("the skill", sent("C2S_DUNGEON_UPGRADE_SKILL")[1].SkillId, third)
expect("its place", sent("C2S_DUNGEON_UPGRADE_SKILL")[1].Index, 2)
expect("the label", visible "DungeonUpgardePanel", false)

-- What the cat lies on, a draught, and a guest.
seed { eaten = 800, row = { { event = 41 }, { event = 61 }, { event = 5, enemy = 225, kind = 2, hp = 700, full = 7000 } } }
come_back()
go_down()
shot "cellar-row-2"
local insight = own(900013)
press(1)
wait_for_form("ItemGainUIForm", 2)
expect("insight", own(900013), insight + 1)
tap "ItemGainUIForm/ConfirmBtn"
wait(1.2)
press(3)
wait_for_form("BattleUIForm", 2)
wait(2)
shot "cellar-duel"
tap "Btn_Skip"
wait_for_form("PopSettlementUIForm", 3)
wait(0.5)
tap "PopSettlementUIForm/Btn_Quit"
wait(1)
expect("who is in front", front(), "DungeonUIForm")
expect("another help", visible "DungeonBuffPanel", true)
tap "DungeonBuffConfirmBtn"
wait(0.5)
press(2)
film("cellar-draught", 2.3, { pictures = 8 })
wait(0.3)
expect("a draught", #sent "C2S_DUNGEON_REFRESH_EVENT", 1)

-- Strength comes back for a price, and there is a shorter way to the last table.
tap "RebornBtn"
wait(0.5)
expect("as strong as ever", form "combat" == form "combatMax", true)
expect("what it took", player().Diamonds, 100 - table_of("misc_conf", "key").dungeon_reborn.value[2])
tap "RebornBtn"
toast(4223)
tap "SkipBtn"
wait(0.4)
shot "cellar-skip"
tap "SkipPanel/ConfirmBtn"
wait(1)
shot "cellar-rival"
tap "SkipBtn"
toast(4235)

-- The rival. What it brings shows after the duel; what he has forgotten ends the night.
seed { eaten = 0, floor = 12, last = true, row = { false, { event = 80, enemy = 300, kind = 1, hp = 10, full = 20000 }, false } }
come_back()
go_down()
expect("who is there", text(module(2) .. "/EventName"), "对面饭馆老板")
local letters = own(6101)
state "finished = 0 MessageCenter.AddMsgListener('DungeonFinish', function() finished = finished + 1 end)"
press(2)
wait_for_form("BattleUIForm", 2)
wait(1.5)
expect("his name", text "Tex_MonsterName", "对面饭馆老板")
tap "Btn_Skip"
wait_for_form("PopSettlementUIForm", 3)
wait(0.5)
tap "PopSettlementUIForm/Btn_Quit"
wait(1)
expect("the reward", visible "DungenoRewardPanel", true)
expect("a letter", own(6101), letters + 1)
expect("the tasks hear of it", state "finished", 1)
shot "cellar-reward"
state "UIHelps.GotoTargetUIForm(nil, PrivilegeHelper.FindFunction('partner'))"
go_down()
expect("the reward, which nobody has read", visible "DungenoRewardPanel", true)
expect("the tasks hear of it", state "finished", 1)
tap "DungenoRewardExitBtn"
wait(0.3)
expect("it isn't over yet", visible "DungeonFinishPanel", false)
shot "cellar-left-behind"
tap "SkipBtn"
toast(4235)
tap "RebornBtn"
toast(4236)
press(2)
wait_for_form("ItemGainUIForm", 2)
tap "ItemGainUIForm/ConfirmBtn"
wait(1)
expect("it is over", visible "DungeonFinishPanel", true)
expect("the short way", visible "SkipBtn", false)
shot "cellar-over"
tap "DungeonUIForm/ExitBtn"
wait(0.5)
expect_whole_hub "the cellar"

-- When the next morning has come, the game asks once for the new night.
go_down()
local told, asked = received "S2C_DUNGEON_INFO", #sent "C2S_DUNGEON_INFO"
local night = told[#told]
night.nextRefreshTime = state "player().Timestamp" + 2
server.push("S2C_DUNGEON_INFO", night)
wait(5)
expect("asked once", #sent "C2S_DUNGEON_INFO", asked + 1)
