-- Whoever plays alone has neighbours: they answer, ask, like, and can be visited. Every way back leads into the own
-- restaurant, whole.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut", level = 5, partners = 8 })
log_in("chef1", "chestnut")
wait(1)

-- What the player's own restaurant is like, wherever one comes from.
local function own()
  return state [[
    local shop, pieces = shop(), 0
    for _, piece in pairs(shop.dicPosFurniture) do if piece then pieces = pieces + 1 end end
    local at = shop.bg_map:GetNode():WorldPosition()
    return ("at %d, %d pieces, taps %s, %d maps, camera %.1f, overlays %s"):format(at.x, pieces, tostring(BlackBoard.Instance.CanRayHit),
      #SysDefine._environment:GetInChildren(native.Control.MapFurnitureController, true), SysDefine.currCamSize, tostring(UIFW.UI_Define.AI_ItemRoot:IsActiveSelf()))
  ]]
end
local before = own()
local hub = { visible "BottomRoot", visible "FriendBtn", visible "TopRoot" }
local function home(how)
  wait_for_form("MainCity_Info", 12)
  wait(0.5)
  expect("the own restaurant after " .. how, own(), before)
  for i, node in ipairs { "BottomRoot", "FriendBtn", "TopRoot" } do expect(node .. " after " .. how, visible(node), hub[i]) end
end

--- Into the restaurant of a neighbour, or of another player.
local function visit(pid)
  state(("BlackBoard.Instance.catUserPid = %d"):format(pid))
  open "UserInfoDetailUIForm"
  wait_to_see("UserInfoDetailUIForm/Name", 3)
  tap "UserInfoDetailUIForm/CatBtn"
  wait_for_form("CatUserShopUIForm", 3)
  wait(0.3)
end

wait_to_see("FoodTip", 300)
visit(9001)
expect("the own kitchen's bubble elsewhere", visible "FoodTip", false)
shot "smallest"
expect("the own restaurant", state "shop().bg_map:GetNode():WorldPosition().x", -50)
expect("the hub", visible "BottomRoot", false)
tap "LikeBtn"
tap "LikeBtn"
wait_to_see("CatUserShopUIForm/LikedBtn", 3)
expect("likes", #sent "C2S_Praise", 1)
wait(3)
tap "CatUserShopUIForm/LikedBtn"
toast(4022)
drag({ x = 300, y = 900 }, 200, 0, 0.3)
pinch(300, 700)
drag({ x = 300, y = 100 }, 0, 200, 0.3)
expect("the own restaurant", state "shop().bg_map:GetNode():WorldPosition().x", -50)
tap "BackBtn"
expect("the kitchen's bubble at home", visible "FoodTip", true)
home "the way back"

for _, pid in ipairs { 9010, 9020, 9030 } do
  visit(pid)
  shot("neighbour-" .. pid)
  tap "BackBtn"
  home "another visit"
end

-- The other ways out.
visit(9002)
state "UIHelps.GotoTargetUIForm(nil, PrivilegeHelper.FindFunction('partner'))"
wait_for_form("PartnerUIForm", 3)
tap "MainToggle"
home "a jump to another form"

visit(9002)
open "MailUIForm"
tap "MailUIForm/ExitBtn"
expect("in front after a letter", front(), "CatUserShopUIForm")
server.drop()
wait_for('not visible "PopReconnectionUIForm"', 12, "the link")
wait(2)
if front() == "CatUserShopUIForm" then
  expect("the own restaurant", state "shop().bg_map:GetNode():WorldPosition().x", -50)
  tap "BackBtn"
end
home "a lost link"

visit(9002)
server.login "chef1"
wait_for_form("LoginUIForm", 8)
wait_for('text "ServerNameText" ~= ""', 8, "the server")
tap "GameStartBtn"
home "a second login"

-- The settings lead straight into the own one.
open "SetUpUIForm"
tap "SetUpUIForm/CatBtn"
wait_for_form("CatUserShopUIForm", 3)
wait(0.3)
shot "own"
expect("a like for oneself", visible "CatUserShopUIForm/LikeBtn", false)
tap "BackBtn"
home "the own restaurant"
server.fail "S2C_StaffData"
open "SetUpUIForm"
tap "SetUpUIForm/CatBtn"
wait(1)
expect("after a visit that failed", front(), "SetUpUIForm")
tap "SetUpUIForm/ExitBtn"

-- The link is lost on the way in, and comes back.
for _, reply in ipairs { "S2C_WorldChatUserInfo", "S2C_UserFurnitureInfo", "S2C_StaffData" } do
  open "SetUpUIForm"
  server.hold(reply)
  tap "SetUpUIForm/CatBtn"
  wait(0.5)
  server.drop()
  wait(8)
  server.release(reply)
  wait(1)
  for _ = 1, 4 do
    if front() == "MainCity_Info" then break end
    tap(front() .. (visible(front() .. "/BackBtn") and "/BackBtn" or "/ExitBtn"))
    wait(0.3)
  end
  home("a link lost before " .. reply)
end

-- Whoever has closed the card isn't led anywhere by what comes late.
server.hold "S2C_UserFurnitureInfo"
state "BlackBoard.Instance.catUserPid = 9003"
open "UserInfoDetailUIForm"
wait_to_see("UserInfoDetailUIForm/Name", 3)
tap "UserInfoDetailUIForm/CatBtn"
tap "UserInfoDetailUIForm/CatBtn"
wait(0.3)
tap "UserInfoDetailUIForm/ExitBtn"
server.release "S2C_UserFurnitureInfo"
wait(1)
home "a visit that was called off"

-- A neighbour is asked, and answers after a while; somebody asks by itself.
tap "FriendBtn"
write("InputFieldFriend", "9004")
tap "AddFriendBtn"
toast(4800)
tap "FriendUIForm/ExitBtn"
wait_for("player().friendMap[9004]", 600, "an answer")
wait_for("player().isNewFriendApply", 600, "a neighbour who would like to know the player")
tap "FriendBtn"
wait_to_see("FriendModule#1", 3)
wait(0.5)
shot "friends"
tap "ApplyToggle"
wait_to_see("AgreeBtn", 3)
wait(0.5)
shot "neighbour-asks"
tap "AgreeBtn"
wait_to_see("ApplyModule#1/State", 3)
tap "FriendUIForm/ExitBtn"
wait_for("player().BelikeCount > 0", 1200, "a like")
