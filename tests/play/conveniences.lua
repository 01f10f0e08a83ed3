-- What makes work in the restaurant easier, and what makes it popular.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut", gold = 5000, partners = 6, items = 40 })
log_in("chef1", "chestnut")
local function shown(path) return state(("node(%q):IsActiveSelf()"):format(path)) end

-- A convenience that the player hasn't got yet explains itself, and nothing changes.
tap "MidRightCollectionToggle"
wait(0.5) shot "conveniences"
for _, control in ipairs { "AutoOrderToggle", "AutoSolicitToggle", "AutoPickupBtn" } do
  tap(control)
  wait_for_form("PrivilegeConfirmUIForm", 2)
  close "PrivilegeConfirmUIForm"
end
-- It is called there as on the tick box.
for name, ticked in pairs { makeFoodFast = 3911, oneKeyChildRaise = 1838, childRaiseFast = 1826, oneKeyDate = 2943, cardUpgradeFast = 2930 } do
  local words = state("UI_Define.sys_language.language" .. ticked)
  expect(words .. " is explained", state(("PrivilegeHelper.Describe(%q)"):format(name)):find(words, 1, true) ~= nil, true)
end
for _, flag in ipairs { "autoOrder", "autoSolicit" } do expect(flag, player()[flag], false) end
expect("the switch", shown "AutoOrderToggle/TurnOff", true)
expect("the toggle", state "component('AutoOrderToggle', Toggle):IsOn()", false)

-- With it, all orders that wait are taken at once. To turn it off needs nothing.
wait_for("#all(TimeEffect) > 0", 200, "an order")
state "player().Level = 10"
tap "AutoOrderToggle"
wait(0.4)
expect("orders that wait", state "#all(TimeEffect)", 0)
expect("taking orders", player().autoOrder, true)
expect("the switch", shown "AutoOrderToggle/TurnOn", true)
state "player().Level = 1"
tap "AutoOrderToggle"
expect("taking orders", player().autoOrder, false)

-- Another shop on screen: the switches show what the player has chosen.
state "player().autoSolicit = true SysDefine.actNormalHandle 'update_auto_solicit_order'"
expect("the switch", shown "AutoSolicitToggle/TurnOn", true)
expect("the other one", shown "AutoOrderToggle/TurnOn", false)

-- All that lies about is picked up by one tap.
state "player().Level = 10"
wait_for("#shop().lisGolds >= 2", 400, "two drops")
tap "AutoPickupBtn"
expect("what lies about", state "#shop().lisGolds", 0)

-- Likes, what people say, comfort and decoration add up.
state [[
  local p = player()
  SysDefine.likeAddMisc.value = { 2 }
  p.BelikeCount, p.comfort = 5, 0
  p.businessEventState.buffList, p.businessEventState.nextRefreshBuffTime = { 1 }, p.Timestamp + 3700
  MessageCenter.SendMessage "beLike"
]]
expect("the rise", text "LikeRiseValueText", "+5%")
expect("it is uncomfortable", shown "DownIcon" and shown "RaiseDownTip", true)
tap "LikeRiseBtn"
wait(0.5) shot "popular"
local lines = {}
for line in text("LikeRiseText"):gmatch "[^\n]+" do lines[#lines + 1] = line end
expect("likes until five", lines[1]:match "+10%%\t(%d%d):" ~= nil, true)
expect("what people say, for an hour and a minute", lines[2]:match "+10%%\t01:" ~= nil, true)
tap { x = 540, y = 300 }
expect("the panel", visible "LikeRisePanel", false)
state "player().businessEventState.buffList, player().BelikeCount = {}, 0 MessageCenter.SendMessage 'UpdateRaiseBuff'"
expect("the rise", text "LikeRiseValueText", "-15%")

-- A marriage: the score is asked for anew, and what it has gained is shown once.
state "player().TotalScore = 1 MessageCenter.SendMessage 'beMarry' MessageCenter.SendMessage 'beMarry'"
wait_to_see("ScoreChangeUIForm", 3)
shot "score"
local gained = state "BlackBoard.Instance.originAddValue"
expect("what it has gained", gained, player().TotalScore - 1)
