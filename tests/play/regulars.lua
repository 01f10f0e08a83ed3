-- The book of regulars: a friend is won with presents, once for each; a reply that comes late counts for the right one.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut", level = 2, partners = 6, items = 40 })
log_in("chef1", "chestnut")
local function friendship(id) return state("Model.PlayerKernalData.GetInstance().DicCustomer[" .. id .. "]") end

open "CustomerUIForm"
wait(0.5) shot "regulars"
tap "Q_CusModule#1/Img_Q_Cus"
wait(0.6) shot "regular"
server.hold "S2C_CustomerFriendship"
tap "UpgradeBtn"
tap "UpgradeBtn"
tap "PopCustomerUIForm/ExitBtn"
tap "Q_CusModule#2/Img_Q_Cus"
server.release "S2C_CustomerFriendship"
wait(0.6)
expect("the requests", #sent "C2S_CustomerFriendship", 1)
expect("the first one's friendship", friendship(1), 2)
expect("the second one's friendship", friendship(2), 1)
tap "TrammelToggle"
wait(0.4) shot "regular-bond"
tap "PopCustomerUIForm/ExitBtn"

-- A page never shows the levels of the one before, not even while the server is slow.
local function level() return text("Tex_FriendlyLev"):match ">(%d)" end
tap "Q_CusModule#1/Img_Q_Cus"
wait(0.3)
expect("the first one's page", level(), "2")
tap "PopCustomerUIForm/ExitBtn"
server.hold "S2C_CustomerAttr"
tap "Q_CusModule#2/Img_Q_Cus"
tap "TrammelToggle"
tap "FriendshipToggle"
expect("the second one's page", level(), "1")
server.release "S2C_CustomerAttr"
tap "PopCustomerUIForm/ExitBtn"

show "Q_CusModule#9"
tap "Q_CusModule#9/Img_Q_Cus"
wait(0.5) shot "stranger"
tap "ConfirmBtn"
server.push("S2C_UnlockCus", { CustomerID = 9 }) -- who comes once the player is back in the restaurant
wait(1.5)
expect("the form in front", front(), "CustomerUIForm")
tap "CustomerUIForm/ExitBtn"
wait_for_form("PopCusUnlockingUIForm", 2)
wait(0.4) shot "new-regular"
tap "Btn_Define"
expect("the form in front", front(), "MainCity_Info")

-- Whoever has had many guests gets to know one more.
log_in_again("chef1", { level = 2, parts = { met = { guests = 299 } } })
local known = state "#player().LisCustomer"
wait_for_form("PopCusUnlockingUIForm", 120)
expect("regulars", state "#player().LisCustomer", known + 1)

-- The last levels have their price, too.
log_in_again("chef1", { level = 2, parts = { bag = { [1201] = 99, [1202] = 99 }, customers = { [1] = { friendship = 9, bond = 4 } } } })
open "CustomerUIForm"
wait(0.5)
tap "Q_CusModule#1/Img_Q_Cus"
for _, tab in ipairs { "FriendshipToggle", "TrammelToggle" } do tap(tab) wait(0.3) tap "UpgradeBtn" wait(0.6) end
expect("the best friendship", friendship(1), 10)
expect("the deepest bond", state "player().DicCustomerTrammels[1]", 5)
