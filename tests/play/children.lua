-- The hearth: a spirit follows a partner home, gets a name, is fed, grows up and makes room for the next.
include "shared/account.lua"

local function hearth(children, more)
  local parts = { children = children, cardExp = 100 }
  for name, part in pairs(more or {}) do parts[name] = part end
  return { password = "chestnut", level = 7, gold = 100000, partners = 6, parts = parts }
end
local function go_to_hearth()
  tap "ExtraToggle"
  wait_to_see("RaiseBtn", 3)
  tap "RaiseBtn"
  wait_for_form("ChildRaiseUIForm", 3)
end
local function child(cid, slot, race, progress)
  local made = { cid = cid, id = race, parent = 4101, quality = 3, slot = slot, progress = progress or 0 }
  if progress then made.name, made.raise = "毛栗", 1 end
  return made
end
-- The same keeper with another hearth.
local function begin_anew(seed) log_in_again("keeper", seed) end

server.seed("keeper", hearth { last = 0 })
log_in("keeper", "chestnut")
go_to_hearth()
wait(0.5)
expect("somebody is chosen at a cold hearth", visible "ChildPanelRoot", false)
shot "empty"
tap "ExitButton"
wait_for_form("MainCity_Info", 3)

open "PartnerUIForm"
wait_for_form("PartnerUIForm", 3)
wait(0.5)
tap "Btn_date"
wait_for_form("DateUIForm", 3)
tap "DateContinueBtn"
wait_for_form("ItemGainUIForm", 3)
tap "ItemGainUIForm/ConfirmBtn"
wait_for_form("ChildGainUIForm", 3)
wait(0.5)
shot "gain"
tap "GoRaiseBtn"
wait_for_form("ChildRaiseUIForm", 3)
wait_to_see("SetNameButton", 3)
wait(1)
expect("a child without a name can be fed", visible "RaiseButton", false)
shot "newborn"

tap "SetNameButton"
wait(0.5)
shot "naming"
expect("the longest name", state "component('InputChildName', InputField).limit", state "SysHelper.Get_Misc_conf_Data('child_name_length').value[1]")
write("InputChildName", "")
tap "SetNamePanel/ConfirmBtn"
toast(1807)
write("InputChildName", "八个字的名字好长")
tap "RaiseModule#2"
tap "SetNamePanel/ConfirmBtn"
wait_to_see("ChildPanelRoot/RaiseButton", 3)
expect("the way of raising", sent("C2S_SET_CHILD_NAME")[1].Raise, 2)
expect("the price of a meal", text "RaiseCostValueText", "300")
shot "named"

-- A tap is one meal; a finger that stays gives one after half a second, and then one each 0.15 seconds.
local before = #sent "C2S_CHILD_RAISE"
tap "ChildPanelRoot/RaiseButton"
wait(0.2)
shot "fed"
expect("meals of a tap", #sent "C2S_CHILD_RAISE" - before, 1)
hold("ChildPanelRoot/RaiseButton", 1)
wait(0.5)
expect("meals of a second", #sent "C2S_CHILD_RAISE" - before - 1, 4)
expect("the child's progress", text "ChildRaiseProgressValueText", "5")
wait(1)

tap "CatAttributionBtn"
wait_to_see("AttributionPanel", 3)
shot "family"
tap "AttributionPanel/ConfirmBtn"
tap "ChildRaiseDescriptionBtn"
wait(0.3)
shot "explained"
tap "ChildRaiseDescriptionPanel/ExitBtn"

-- One who is about to grow up; another is chosen before the reply comes, and stays as it was.
begin_anew(hearth { last = 3, child(1, 1, 4, 269), child(2, 3, 2, 140), child(3, 4, 6) })
go_to_hearth()
wait_to_see("ChildPanelRoot/RaiseButton", 3)
wait(0.5)
shot "three"
server.hold "S2C_CHILD_RAISE"
tap "ChildPanelRoot/RaiseButton"
wait(0.2)
tap "ChildModule#3"
wait(0.2)
server.release "S2C_CHILD_RAISE"
wait_for_form("ChildAdultUIForm", 3)
wait(0.5)
shot "grown"
local copy = "ChildRaiseUIForm/ChildModule#6" -- after the places and what they are copied from
expect("a copy waits", exists(copy), true)
tap "ContinueBtn"
wait(0.3)
shot "particulars"
tap "ChildAdultUIForm/ConfirmBtn"
wait(0.5)
shot "flight"
expect("a copy flies", exists(copy), true)
wait(1)
expect("a copy is left", exists(copy), false)
expect("the other child's progress", text "ChildRaiseProgressValueText", "140")
expect("the place is free", visible "ChildModule#1/EmptyRoot", true)
tap "ChildModule#1"
wait(0.2)
expect("an empty place has a panel", visible "ChildPanelRoot", false)

-- From level 7 on, ten meals at once.
tap "ChildModule#3"
wait_to_see("RaiseFastToggle", 1)
tap "RaiseFastToggle"
tap "ChildPanelRoot/RaiseButton"
wait_for('text "ChildRaiseProgressValueText" == "150"', 3, "ten meals")
tap "RaiseFastToggle"

-- Out of energy: a countdown, at its end one question, and the way to more.
begin_anew(hearth({ last = 1, child(1, 1, 5, 30) }, { energy = { 0, 0, 0, 0, last = 1766620800 - 1180 } }))
go_to_hearth()
wait_to_see("ChildPanelRoot/RaiseButton", 3)
wait(0.5)
shot "tired"
hold("ChildPanelRoot/RaiseButton", 1.2)
wait_for_form("ShopQuickBuyUIForm", 3)
shot "more_energy"
tap "ShopQuickBuyUIForm/ExitBtn"
wait_for_form("ChildRaiseUIForm", 3)
forget_messages()
wait_for('text "EnergyText" == "1/24"', 9, "new energy")
wait(3)
expect("questions after energy", #sent "C2S_GET_ENERGY", 1)

-- With a high level comes the box for all energy at once, in place of the one for ten meals.
local old = hearth { last = 1, child(1, 1, 5, 30) }
old.level = 10
begin_anew(old)
go_to_hearth()
wait_to_see("ChildPanelRoot/RaiseButton", 3)
expect("the box for ten meals", visible "RaiseFastToggle", false)
tap "OneKeyEnergyToggle"
tap "ChildPanelRoot/RaiseButton"
toast(1805)
expect("the child's progress", text "ChildRaiseProgressValueText", "60")
expect("what was asked for", sent("C2S_CHILD_RAISE")[#sent "C2S_CHILD_RAISE"].Rounds, 10000)
shot "all_at_once"

-- Who has grown up and isn't promised yet leaves a dot. On the way to the stove market nobody waits over the empty place.
local function grown(since) return { Result = 1, UnMarriedList = { { Id = 1, Cid = 1, GlobalMarryTime = since } } } end
server.push("S2C_GET_MARRIAGE_LIST", grown(0))
wait_to_see("MarryRedDot", 2)
server.push("S2C_GET_MARRIAGE_LIST", grown(5))
wait_for('not visible "MarryRedDot"', 2, "the dot to go")
begin_anew(hearth { last = 1, child(1, 1, 3, 269) })
go_to_hearth()
wait_to_see("ChildPanelRoot/RaiseButton", 3)
tap "ChildPanelRoot/RaiseButton"
wait_for_form("ChildAdultUIForm", 3)
expect("a copy waits", exists(copy), true)
tap "ContinueBtn"
tap "GoMarryBtn"
wait_for_form("ChildMarriageUIForm", 3)
tap "ChildMarriageUIForm/ExitBtn"
wait_for_form("ChildRaiseUIForm", 3)
wait(0.5)
shot "all_gone"
expect("a copy waits", exists(copy), false)

-- Two grow up at once: one window is confirmed, and both fly.
begin_anew(hearth { last = 2, child(1, 1, 4, 269), child(2, 2, 2, 269) })
go_to_hearth()
wait_to_see("ChildPanelRoot/RaiseButton", 3)
server.hold "S2C_CHILD_RAISE"
tap "ChildPanelRoot/RaiseButton"
wait(0.2)
tap "ChildModule#2"
wait(0.2)
tap "ChildPanelRoot/RaiseButton"
server.release "S2C_CHILD_RAISE"
wait_for_form("ChildAdultUIForm", 3)
tap "ContinueBtn"
wait(0.3)
tap "ChildAdultUIForm/ConfirmBtn"
wait(1.5)
expect("a copy is left", exists(copy), false)

-- The book of all kinds: who has been here stands first, and the others can be read about, too.
begin_anew(hearth { last = 2, child(1, 1, 4, 10), child(2, 2, 2, 10) })
go_to_hearth()
tap "HandBookBtn"
wait_to_see("ChildBookModule#6", 3)
wait(0.5)
shot "book"
local function kinds()
  local names = {}
  for i = 1, 6 do names[i] = text("ChildBookModule#" .. i .. "/Race") .. (visible("ChildBookModule#" .. i .. "/LockRoot") and "?" or "") end
  return table.concat(names, " ")
end
expect("the kinds", kinds(), "面团 灯花 栗壳? 茶芽? 虾跳? 桂朵?")
for _, one in ipairs { { 1, "面团" }, { 6, "桂朵" } } do
  tap("ChildBookModule#" .. one[1])
  wait_for_form("ChildDetailUIForm", 3)
  wait(0.5)
  shot("kind-" .. one[1])
  expect("the kind", text "ChildRaceNameText", one[2])
  tap "ChildDetailUIForm/ExitBtn"
  wait_for_form("ChildHandBookUIForm", 3)
end
tap "GoRaiseBtn"
wait_for_form("ChildRaiseUIForm", 3)
wait(0.5)
shot "back_at_the_hearth"
tap "HandBookBtn"
wait_to_see("ChildBookModule#6", 3)
tap "ChildBookModule#3"
wait_for_form("ChildDetailUIForm", 3)
tap "GoDateBtn"
wait_for_form("PartnerUIForm", 3)
