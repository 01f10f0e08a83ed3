-- Notices come up by themselves while nothing lies over the hub, and a finger sends them away.
include "shared/account.lua"
server.seed("chef1", { password = "chestnut", level = 2 })
log_in("chef1", "chestnut")

local side = "NoticeTipUIForm/SideNotice"
wait_to_see(side, 100)
wait(1)
shot "notice"
tap { x = 620, y = 180 }
wait(1.2)
expect("a notice that was tapped", visible(side), false)

-- What comes while a form is open waits for it to close.
open "SetUpUIForm"
state "component('MainCity_Info', MainCity_Info):ShowNoticeTip({ 1, 2 })"
wait(1)
expect("a notice under a form", visible "NoticeTipUIForm/InfoNotice", false)
tap "SetUpUIForm/ExitBtn"
wait(2.6)
expect("the notice", text "InfoNotice/TitleText", "小馆有名气了")
shot "notice-top"
wait(2)
expect("the next one", text "InfoNotice/TitleText", "家具店上新")

-- What has begun is shown once, below whatever opens.
local top = "NoticeTipUIForm/InfoNotice"
open "SetUpUIForm"
expect("a notice below a form", visible(top), true)
tap "SetUpUIForm/ExitBtn"

-- Only a finger that moves up sends away what hangs from the top.
wait_for(function() return not visible(top) end, 3, "an end of notices")
wait(2)
expect("the same one again", visible(top), false)
local function pull(distance)
  state "component('MainCity_Info', MainCity_Info):ShowNoticeTip({ 1 })"
  wait(0.6)
  drag({ x = 540, y = 1500 }, 0, distance, 0.1)
  wait(0.6)
  return visible(top)
end
expect("a notice that was pulled down", pull(-200), true)
wait_for(function() return not visible(top) end, 5, "its end")
expect("a notice that was pushed up", pull(200), false)

-- What comes while notices are switched off is lost.
state [[
  BlackBoard.Instance.CanNoticeShowTip = false
  component('MainCity_Info', MainCity_Info):ShowNoticeTip({ 1 })
  BlackBoard.Instance.CanNoticeShowTip = true
  MessageCenter.SendMessage "UpdateTipState"
]]
wait(0.6)
expect("a lost notice", visible(top), false)

-- Those that come by themselves don't pile up below a form.
open "SetUpUIForm"
wait(400)
expect("more than one waiting", state "#component('NoticeTipUIForm', NoticeTipUIForm).noticeList > 1", false)
