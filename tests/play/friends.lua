-- Two players on two devices become friends, like each other, look at each other's cards, and part again.
include "shared/account.lua"

local anna = server.seed("anna", { password = "chestnut", level = 4 }).pid
local bert = server.seed("bert", { password = "chestnut", level = 5 }).pid
log_in("anna", "chestnut")
use_game(2)
wait_to_see("LoginUIForm", 20)
log_in("bert", "chestnut")

local words = dofile "content/lua/texts/friends.lua" -- some are the server's only
local function ask(number, answer)
  write("InputFieldFriend", tostring(number))
  tap "AddFriendBtn"
  wait_for(function() return visible "TipsUIForm" and text "Tex_TipsInfo" == words[answer] end, 3, words[answer])
  wait(3)
end

-- Bert asks. What can't be asked says why.
tap "FriendBtn"
wait_to_see("FriendEmpty", 3)
wait(0.5)
shot "nobody"
tap "AddFriendBtn"
expect("requests for nothing", #sent "C2S_Friend_Apply", 0)
ask("abc", 4828)
ask(anna .. "x", 4828)
ask(0, 4828)
ask(777, 4869)
ask(bert, 4870)
ask(anna, 4800)
ask(anna, 4803)
expect("requests", #sent "C2S_Friend_Apply", 3)

-- Anna hears of it, and says yes.
use_game(1)
wait_for('visible "FriendBtn/RedDot"', 3, "the dot of a new request")
shot "dot"
tap "FriendBtn"
wait_to_see("ApplyRedDot", 3)
tap "ApplyToggle"
wait_to_see("ApplyModule#1", 3)
wait(0.5)
shot "request"
expect("the dot", visible "ApplyRedDot", false)
expect("the hub's dot", state "player().isNewFriendApply", false)
expect("who asks", text "ApplyModule#1/Name", "bert")
tap "AgreeBtn"
tap "AgreeBtn"
wait_to_see("ApplyModule#1/State", 3)
shot "accepted"
expect("answers", #sent "C2S_DealFriendApply", 1)
expect("the button", visible "AgreeBtn", false)
tap "FriendToggle"
wait_for(function() return count_rows "FriendModule" == 1 end, 3, "a friend")

-- Both have each other, and Bert at once.
use_game(2)
expect("Bert's friend", state(("player().friendMap[%d].name"):format(anna)), "anna")
tap "ApplyToggle"
wait_to_see("ApplyEmpty", 3)
shot "no-requests"
tap "FriendToggle"
wait_for(function() return count_rows "FriendModule" == 1 end, 3, "a friend")
wait(0.5)
shot "friend"
tap "LikeBtn"
tap "LikeBtn"
wait_to_see("LikedBtn", 3)
expect("likes", #sent "C2S_Praise", 1)
tap "OnekeyLikeBtn"
wait(0.5)
use_game(1)
expect("Anna was liked, beside those who come for her dishes", player().BelikeCount, 3 * 8 + 1)

-- Bert looks at Anna's card.
use_game(2)
wait(3)
tap "FriendModule#1/CatBtn"
wait_for_form("UserInfoDetailUIForm", 3)
wait_to_see("UserInfoDetailUIForm/Name", 3)
wait(0.5)
shot "card"
expect("the name", text "UserInfoDetailUIForm/Name", "anna")
for name, wanted in pairs { LikedBtn = true, LikeBtn = false, DeleteBtn = true, TalkBtn = true, AddFriendBtn = false, CatBtn2 = false, MarryBtn = true } do
  expect(name, visible("UserInfoDetailUIForm/" .. name), wanted)
end

-- … and at her restaurant, which is just as she has it.
local function pieces(places) return state(([[
  local pieces = {}
  for key, place in pairs(%s) do pieces[#pieces + 1] = key .. "=" .. place.usingFurni end
  return table.concat(pieces, " ")
]]):format(places)) end
use_game(1)
tap "FriendUIForm/ExitBtn"
local hers = pieces "player().dicUserFurniture[0]"
use_game(2)
tap "UserInfoDetailUIForm/CatBtn"
wait_for_form("CatUserShopUIForm", 3)
expect("her furniture", pieces "component('CatUserShopUIForm', CatUserShopUIForm).userData.dicUserFurniture[0]", hers)
expect("her partners", state "component('CatUserShopUIForm', CatUserShopUIForm).shop.NPC_ParentNode:ChildCount()" > 3, true)
expect("who isn't at a post or looks another way", state [=[
  local shop = component("CatUserShopUIForm", CatUserShopUIForm).shop
  local ways, posted, astray = { "stand_up", "stand_down", "stand_left", "stand_right" }, {}, {}
  local function place(node) return ("%.2f %.2f"):format(node:WorldPosition().x, node:WorldPosition().y) end
  for post, places in ipairs(shop.role_Grow.person_pos) do
    for i, key in ipairs(places) do
      local node, way = shop.dicMapPosObj[key], ways[shop.role_Grow.person_direct[post][i]]
      if node then posted[place(node)] = way end
    end
  end
  for _, figure in ipairs(shop.NPC_ParentNode:GetInChildren(native.Engine.Animator, true)) do
    if posted[place(figure:GetNode())] ~= figure:State() then astray[#astray + 1] = figure:State() end
  end
  return table.concat(astray, " ")
]=], "")
film("visit", 0.6, { pictures = 4 })
tap "BackBtn"
wait_for_form("MainCity_Info", 3)
tap "FriendBtn"
wait_to_see("FriendModule#1", 3)
tap "FriendModule#1/CatBtn"
wait_to_see("UserInfoDetailUIForm/Name", 3)
server.hold "S2C_FRIEND_MARRY_COUNT" -- a late answer opens no chat from somebody else's card
tap "TalkBtn"
tap "UserInfoDetailUIForm/ExitBtn"
state("BlackBoard.Instance.catUserPid = " .. bert)
open "UserInfoDetailUIForm"
wait_to_see("UserInfoDetailUIForm/Name", 3)
server.release "S2C_FRIEND_MARRY_COUNT"
wait(0.5)
expect("who is in front", front(), "UserInfoDetailUIForm")
tap "UserInfoDetailUIForm/ExitBtn"
tap "FriendModule#1/CatBtn"
wait_to_see("UserInfoDetailUIForm/Name", 3)
tap "TalkBtn"
wait_for_form("WorldChatUIForm", 3)
wait_for(function() return state "component('WorldChatUIForm', WorldChatUIForm).currentChatPage" == anna end, 3, "Anna's page")
tap "WorldChatUIForm/ExitBtn"

-- They part.
expect("the list below", front(), "FriendUIForm")
tap "FriendModule#1/CatBtn"
wait_to_see("UserInfoDetailUIForm/Name", 3)
tap "DeleteBtn"
wait(0.3)
shot "parting"
tap "DeleteCancelBtn"
tap "DeleteBtn"
tap "DeleteConfirmBtn"
wait_for_form("FriendUIForm", 3)
wait_to_see("FriendEmpty", 3)
use_game(1)
wait_for(("not player().friendMap[%d]"):format(bert), 3, "Anna to hear of it")
tap "FriendBtn"
wait_to_see("FriendEmpty", 3)

-- A request that was refused is gone, and may come again at once. Who asked sees it on the other's card.
write("InputFieldFriend", tostring(bert))
tap "AddFriendBtn"
toast(4800)
state("BlackBoard.Instance.catUserPid = " .. bert)
open "UserInfoDetailUIForm"
wait_to_see("UserInfoDetailUIForm/AddedFriendBtn", 3)
use_game(2)
wait_to_see("ApplyRedDot", 3)
tap "ApplyToggle"
wait_to_see("RejectBtn", 3)
tap "RejectBtn"
wait_to_see("ApplyModule#1/State", 3)
expect("the answer", text "StateText", words[4805])
tap "FriendToggle"
wait(0.3)
tap "ApplyToggle"
wait_to_see("ApplyEmpty", 3)
use_game(1)
wait_to_see("UserInfoDetailUIForm/AddFriendBtn", 3)
tap "UserInfoDetailUIForm/AddFriendBtn"
wait_to_see("UserInfoDetailUIForm/AddedFriendBtn", 3)

-- Both ask. One yes is enough, and nothing is left to answer.
use_game(2)
tap "FriendToggle"
wait(0.3)
write("InputFieldFriend", tostring(anna))
tap "AddFriendBtn"
toast(4800)
wait(3)
tap "ApplyToggle"
wait_to_see("AgreeBtn", 3)
tap "AgreeBtn"
wait_to_see("ApplyModule#1/State", 3)
use_game(1)
wait_to_see("UserInfoDetailUIForm/TalkBtn", 3)
tap "UserInfoDetailUIForm/ExitBtn"
wait(0.3)
tap "ApplyToggle"
wait_to_see("ApplyEmpty", 3)
expect("Anna waits for Bert", state(("player().addFriendMap[%d]"):format(bert)), nil)
use_game(2)
expect("Bert waits for Anna", state(("player().addFriendMap[%d]"):format(anna)), nil)

-- Who asks just when a finger is on somebody else's yes isn't taken for him.
local function asks(name)
  server.seed(name, { password = "chestnut", level = 4 })
  state "SysHelper.RestartGame()"
  wait_to_see("LoginUIForm", 5)
  wait(1)
  log_in(name, "chestnut")
  tap "FriendBtn"
  wait(0.5)
  write("InputFieldFriend", tostring(anna))
end
asks "carl"
tap "AddFriendBtn"
toast(4800)
asks "dora"
use_game(1)
wait_for('visible "ApplyModule#1/Name" and text "ApplyModule#1/Name" == "carl"', 3, "Carl's request")
local answers = #sent "C2S_DealFriendApply"
use_game(2)
tap "AddFriendBtn"
use_game(1)
hold("ApplyModule#1/AgreeBtn", 0.5)
wait(0.5)
expect("who has come under the finger", text "ApplyModule#1/Name", "dora")
expect("answers", #sent "C2S_DealFriendApply", answers)
