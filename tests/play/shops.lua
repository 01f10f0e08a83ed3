-- The restaurant rises, a second one opens, the player goes from one to the other, and the till is emptied.
include "shared/account.lua"

local partners = {}
for i, id in ipairs { 4101, 4102, 4104, 4107 } do partners[i] = { id = id, level = 1, quality = 1, favors = 0 } end
server.seed("chef1", { password = "chestnut", level = 4, gold = 100000, exp = 8000, items = 3, parts = { partners = partners } })
log_in("chef1", "chestnut")

local function shown() return state "SysDefine.currShopPid" end
local function place_of(shop) return state("SysDefine.dicShops[" .. shop .. "].bg_map:GetNode():WorldPosition().x") end

open "PopShopExpendUIForm"
wait(0.5) shot "shops"
tap "UpgradeBtn"
wait(0.3) shot "shops-confirm"
server.hold "S2C_UserFurnitureInfo" -- the link is lost before the game knows what stands in the larger room: the feast comes all the same
tap "ConfirmBtn"
wait(0.2)
server.drop()
wait_for_form("PopCloudsAniUIForm", 3)
wait(1.2) shot "clouds"
local toasts = "native.Engine.Scene.Current():FindTag('_tagTipsPop'):SiblingIndex()"
local below = state(toasts)
wait_for_form("PopShopExpendSuccUIForm", 3)
wait(0.9) shot "feast"
expect("toasts below the clouds", state(toasts), below)
for _ = 1, 8 do -- who can't wait sees the new room all the same, before anything else comes
  tap { x = 540, y = 440 }
  wait(0.15)
end
expect("what is in front", front(), "PopShopExpendSuccUIForm")
expect("what is left of the clouds", state "component('PopShopExpendSuccUIForm', PopShopExpendSuccUIForm).sky.alpha", 0)
expect("the card over the new room", visible "PopShopExpendSuccUIForm/Card", false)
shot "level-5"
wait_to_see("PopShopExpendSuccUIForm/Card", 2)
wait(0.7) -- until then a finger that still hurries the clouds reaches nothing
expect("toasts over everything again", state(toasts) > below, true)
tap "BuildingToggle"
wait(1.5)
expect("what is in front", front(), "BuildingUIForm")
tap "MainToggle"
wait_for_form("PopCusUnlockingUIForm", 3) -- whoever is new waits until the player is back
tap "PopCusUnlockingUIForm/ExitBtn"
wait(0.5)

open "PopShopExpendUIForm"
wait(0.5)
tap "ExtendShopModule#2/btn_select"
shot "shops-new"
tap "UpgradeBtn"
tap "ConfirmBtn"
wait_for_form("PopCloudsAniUIForm", 3)
expect("the shop on screen before the clouds have closed", shown(), 0)
wait_for(function() return shown() == 1 end, 6, "the new restaurant")
wait_to_see("PopShopExpendSuccUIForm/ExitBtn", 4)
wait(0.7) shot "new-shop"
tap "NextLevelBtn" -- it lights up beside the card, which gives way, or the next feast wouldn't begin
wait(0.5)
expect("the card of the new restaurant", visible "PopShopExpendSuccUIForm/Card", false)
close "PopShopExpendUIForm"
expect("the first one's place", place_of(0), 50)

-- A task leads to the first restaurant's level, wherever the player is.
state "UIHelps.GotoTargetUIForm(nil, PrivilegeHelper.FindFunction('expand'))"
wait(0.5)
tap "UpgradeBtn"
expect("what is to rise", text "ConfirmTitle":find "栗灯小馆" ~= nil, true)
close "PopShopExpendUIForm"

open "PopShopSwitchUIForm"
wait(0.5) shot "switch"
expect("what a closed branch asks for", text "ExtendShopModule#3/Tex_lvlNumTips", "【河畔分店】升到5级")
state "SysDefine.dragZoom:ReturnTo({ x = 1, y = 0 }, 0.5)" -- as after a purchase
tap "ExtendShopModule#1/btn_select"
wait(2)
expect("the shop on screen", shown(), 0)
expect("the first one's place", place_of(0), 0)
expect("the second one's place", place_of(1), 100)

-- The link is lost amid the clouds, while something else is under way: back in the hub, the larger restaurant is there.
open "PopShopExpendUIForm"
wait(0.5)
tap "ExtendShopModule#2/btn_select"
tap "UpgradeBtn"
tap "ConfirmBtn"
wait_for_form("PopCloudsAniUIForm", 3)
server.hold "S2C_PropUse"
state "Net_Helps.SendMsgPropUse(1101, 1, 0, 0)"
server.drop()
wait_for_form("MainCity_Info", 8)
expect("the shop on screen", shown(), 1)
expect("its level", state "shop().level", 2)
expect("whether the kitchen's bubble may show", state "BlackBoard.Instance.CanShowTip", true)

background(500)
state "Net_Helps.SendOfflineRevenueRequest()"
wait(0.5)
local gold = player().Gold
open "PopOfflineRevenueUIForm"
wait(0.5) shot "offline"
tap "Btn_Confirm"
wait_for(function() return player().Gold > gold end, 3, "the gold of the night")
