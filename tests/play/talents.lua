-- Talents: a tree is looked at, a partner learns, works better for it, and begins anew.
include "shared/account.lua"
server.seed("chef1", { password = "chestnut", level = 8, partners = 3, gold = 1000000, diamond = 200, parts = { bag = { [900013] = 300 } } })
log_in("chef1", "chestnut")
local function speed() return state "shop().aiManager.allCookMap[4101].data.attributtion[2]" end
local function insight() return state "SysHelper.GetAppointPropNum(900013)" end
wait(1)
local slow = speed()

open "TalentTreeUIForm"
wait(0.8) shot "talents"
local places = { "40 -400", "340 -700", "40 -700", "190 -1000", "-110 -1000", "40 -1300", "-260 -700" } -- each branch to its end, the last one first
for i, place in ipairs(places) do
  local at = state(("component('TalentPointModule#%d', Rect):AnchoredPosition()"):format(i), 1)
  expect("the place of talent " .. i, ("%d %d"):format(at.x // 1, at.y // 1), place)
end

tap "TalentPointModule#1/ClickBtn" wait(0.5) shot "talents-first"
tap "UpgradeBtn" wait(0.8)
tap "UpgradeBtn" wait(0.8) shot "talents-learned"
local cost = table_of("talent_tree", "id")[101].cost
expect("what it took", insight(), 300 - cost[1][1][2] - cost[2][1][2])
expect("the cook's speed", speed() > slow, true)
tap "PanelExitBtn" wait(0.3)
wait(1.5) shot "talents-open"

-- What is locked says why.
tap "TalentPointModule#5/ClickBtn" wait(0.5) shot "talents-locked"
tap "UpgradeBtn" toast(3710) wait(2)
expect("nothing was asked", #sent "C2S_TalentUpgrade", 2)
tap "PanelExitBtn" wait(0.3)

-- The server teaches whatever the page offers, and nothing else.
local form, talent = "component('TalentTreeUIForm', TalentTreeUIForm)", "component('TalentPointModule#%d', InfoTalent).data"
for round = 1, 5 do
  for i = 1, #places do
    local row, replies = talent:format(i), #received "S2C_TalentUpgrade"
    local is_offered = state(("%s:IsOpen(%s) and %s:LevelOf(%s.id) < %s.limit"):format(form, row, form, row, row))
    if is_offered then
      tap(("TalentPointModule#%d/ClickBtn"):format(i)) wait(0.3)
      tap "UpgradeBtn" wait(0.5)
      tap "PanelExitBtn" wait(0.3)
    else
      state(("NetManager.Send(1044, '{\"Pid\":%d,\"SkillID\":%d}')"):format(player().Pid, state(row .. ".id"))) wait(0.5)
    end
    expect(("an answer for talent %d in round %d"):format(i, round), #received "S2C_TalentUpgrade", replies + 1)
    expect(("whether talent %d is taught in round %d"):format(i, round), received("S2C_TalentUpgrade")[replies + 1].Result == 1, is_offered)
  end
end

-- Insight comes back, gold doesn't.
local gold = player().Gold
tap "ResetBtn" wait(0.8)
expect("insight", insight(), 300)
expect("gold", player().Gold, gold)
expect("diamonds", player().Diamonds, 200 - table_of("misc_conf", "key").talent_reset.value[2])
expect("the cook's speed", speed(), slow)
tap "ResetBtn" toast(3702) wait(2)

-- Who isn't here yet learns nothing.
tap "Btn_talenTreeMask#4/ClickBtn" wait(0.5) shot "talents-other"
tap "TitleBtn"
wait_for_form("MainCity_Info", 3)
