-- Partners get their places: one post by hand, all others at once.
include "shared/account.lua"

local away = 4110 -- works in the quarter
server.seed("chef1", { password = "chestnut", gold = 5000, partners = 10,
  parts = { cardExp = 1000, quarter = { open = true, buildings = { ["1"] = { id = 101, card = away, till = 2 ^ 31 - 1 } } } } })
log_in("chef1", "chestnut")

local function staff(post) return state("player().StaffMap[0][" .. post .. "]", 1) or {} end
local cook = 2

open "ManageUIForm"
wait(0.6) shot "staff"
tap "ManageModule#2/Img_RoleDetails#1/ClickBtn"
wait_for_form("PopManageUIForm", 2)
wait(0.6) shot "staff-cooks"

-- One more than there are places takes the last one's. Who goes leaves a gap that the next one fills.
local function chosen() return table.concat(state "component('PopManageUIForm', PopManageUIForm)._lisSlectHalfCardID", " ") end
local function choose(partner)
  local rows = state("component('PopManageUIForm', PopManageUIForm).cardIds", 1)
  for i, id in ipairs(rows) do
    if id == partner then
      show("Pop_RoleModule_bg#" .. i)
      return tap("Pop_RoleModule_bg#" .. i .. "/Btn_RoleModule")
    end
  end
end
local first, second = chosen():match "(%d+) (%d+)"
choose(away)
expect("the last one goes", chosen(), first .. " " .. away)
local asked = #sent "C2S_SetStaff"
tap "Btn_confirm"
toast(2735)
shot "staff-away"
expect("nobody is called away from the quarter", #sent "C2S_SetStaff" - asked, 0)
choose(away)
choose(tonumber(second))
wait(3) -- the toast about the cook lies over the places
tap "Pop_Img_ManageHeadIcon#1/ClickBtn"
expect("the next one moves up", chosen(), second)
choose(tonumber(first))
tap "Btn_confirm"
wait_for_form("ManageUIForm", 2)
expect("the same cooks in another order are no news", #sent "C2S_SetStaff" - asked, 0)
tap "ManageModule#2/Img_RoleDetails#1/ClickBtn"
wait_for_form("PopManageUIForm", 2)
wait(3)

-- Nobody cooks: asked first, then done.
for _ = 1, #staff(cook) do tap "Pop_Img_ManageHeadIcon#1/ClickBtn" end
shot "staff-nobody"
tap "Btn_confirm"
wait(0.3) shot "staff-empty"
tap "SetStaffConfirmPanel/ConfirmBtn"
wait_for_form("ManageUIForm", 2)
wait(0.5) shot "staff-free"
expect("the cooks", #staff(cook), 0)

-- One button for all free places.
tap "OneKeySetStaffBtn"
wait(2) shot "staff-full"
expect("somebody cooks", #staff(cook) > 0, true)
expect("the best cooks", table.concat(staff(cook), " "), "4103 4102")
expect("the cooks on the floor", state "#shop().aiManager.allCookMap", #staff(cook))

-- A level for one of them: it shows with the next one's price, before anybody knows what it brings.
tap "ManageModule#2/Img_RoleDetails#1/UpgradeCardBtn"
wait_for_form("CardQuickUpgradeUIForm", 2)
expect("the level before", text "CardQuickUpgradeUIForm/LevelText", "Lv:1")
server.hold "S2C_CardScoreFrom"
tap "CardQuickUpgradeUIForm/UpgradeBtn"
wait(0.3)
expect("the level after", text "CardQuickUpgradeUIForm/LevelText", "Lv:2")
server.release "S2C_CardScoreFrom"

-- Where partners are few, the kitchen comes first.
server.seed("chef2", { password = "chestnut", partners = 2 })
restart()
wait_to_see("LoginUIForm", 20)
log_in("chef2", "chestnut")
open "ManageUIForm"
wait(0.3)
tap "ManageModule#2/Img_RoleDetails#1/ClickBtn"
wait_for_form("PopManageUIForm", 2)
for _ = 1, 2 do tap "Pop_Img_ManageHeadIcon#1/ClickBtn" end
tap "Btn_confirm"
tap "SetStaffConfirmPanel/ConfirmBtn"
wait_for_form("ManageUIForm", 2)
wait(0.5) shot "staff-few"
local requests = #sent "C2S_SetStaff"
tap "OneKeySetStaffBtn"
wait(1)
expect("the requests", #sent "C2S_SetStaff" - requests, 1)
expect("those who cook", #staff(cook), 2)
tap "OneKeySetStaffBtn"
wait(0.5)
expect("the requests when nobody is idle", #sent "C2S_SetStaff" - requests, 1)
