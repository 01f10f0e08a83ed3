-- What all features use to show items: rewards, where to get them, what they are, and privileges.
include "shared/account.lua"
join("chef1", "chestnut", "小栗")
state "player().Level = 3" -- when daily tasks begin
wait(1)

local function grant(rewards)
  state("BlackBoard.Instance.itemRewards = " .. rewards)
  open "ItemGainUIForm"
end

-- Three of them, one with more digits than anybody earns. They are shown, not counted.
local gold = player().Gold
grant "{ { 900001, 123456789012 }, { 1104, 3 }, { 6401, 1 } }"
wait(0.6) shot "reward"
expect("digits are not shortened", text "ItemGainUIForm/ItemModule#1/ItemValue", "123456789012")
expect("gold", player().Gold, gold)

-- A tap on one tells where it comes from, and leads there.
tap "ItemGainUIForm/ItemModule#2"
wait_for_form("PopGetPathUIForm", 2)
wait(0.4) shot "get-path"
expect("the item", text "Tex_stuffTitle", "面粉")
tap { x = 540, y = 300 }
wait_for_form("ItemGainUIForm", 2)
tap "ItemGainUIForm/ItemModule#3"
tap "Btn_GetPath"
wait_for_form("DailyTaskUIForm", 2)
expect("the pop-ups", table.concat(open_forms(), " "), "DailyTaskUIForm MainCity_Info")
tap "DailyTaskUIForm/ExitBtn"

-- Many at once; a new partner brings the partners' data up to date, once.
local asked = #sent "C2S_UserCardInfo"
grant [[(function()
  local all = { { 4102, 1 }, { 4103, 1 } }
  for i = 1, 10 do all[#all + 1] = { 1100 + i, i * 7 } end
  for i = 1, 8 do all[#all + 1] = { 3000 + i, i } end
  for i = 1, 4 do all[#all + 1] = { 1200 + i, i } end
  return all
end)()]]
wait(0.6) shot "reward-many"
expect("asked for partners", #sent "C2S_UserCardInfo" - asked, 1)
expect("lines that name them", state "#SysDefine.itemTipUIForm.infoList", 3)
-- They come in one after the other, and the list with the last. A tap hurries whoever is on the way, and a second one right
-- after it does no more.
local beside = { x = 40, y = 960 }
local function expect_arrived(name, is_last)
  expect("who is here", visible "ItemGainUIForm/PartnerWords" and text "ItemGainUIForm/PartnerName", name)
  expect("the list", visible "ItemGainUIForm/Sheet", is_last)
end
tap(beside)
tap(beside)
expect_arrived("阿焙", false)
wait(0.4)
tap(beside)
wait(2) shot "reward-somebody-new"
expect_arrived("沈勺", true)
tap(beside)
wait_for_form("MainCity_Info", 2)

-- A feature that had nothing to give doesn't show the last one's gifts, nor who was on the way when the player left.
grant "{ { 4104, 1 } }"
state "UIHelps.GotoUIForm(nil, 'MainCity_Info')"
grant "{}"
wait(0.6) shot "reward-none"
expect("a reward", visible "ItemGainUIForm/ItemModule#1", false)
expect("somebody new", visible "ItemGainUIForm/Partner", false)
tap "ItemGainUIForm/ConfirmBtn"

-- The other list, and what an item is.
state "UIHelps.GoToGetRewardUIForm({ [1110] = 60, [6101] = 1 })"
wait(0.6) shot "rewards-of-a-battle"
state "Osmanthus = component('PopBattleRewardUIForm/ItemModule#1', InfoItem).data.staticData"
tap "Btn_define"
wait_for_form("MainCity_Info", 2)
state "SysHelper.ItemDetailsShow(Osmanthus)"
wait(0.6) shot "item"
expect("none of it", text "Tex_PropNum", "拥有：0")
tap "Btn_determine"

-- A privilege that this player doesn't have.
state "PrivilegeHelper.GotoPrivilege(nil, PrivilegeHelper.FindFunction('autoOrder'), true)"
wait(0.6) shot "privilege"
tap "PrivilegeConfirmUIForm/ConfirmBtn"
wait_for_form("MonthCardUIForm", 2)
