-- A child from its first day to its wedding, by somebody who looks in four times a day and pays with what the restaurant has
-- earned meanwhile. --shots gives a row of pictures for each step.
include "shared/account.lua"

local since = 1766620800 -- when plays begin
local dishes = {} -- that fill the till: as many as one has learnt by then
for dish = 3001, 3016 do dishes[tostring(dish)] = 1 end
server.seed("keeper", { password = "chestnut", level = 7, gold = 5000, partners = 8, parts = { -- with one for the till
  children = { last = 0 }, till = { since = since }, shops = { { id = 0, chain = 0, dishes = dishes } },
} })
log_in("keeper", "chestnut")
random(2) -- one child in ten never marries

local function row(name, seconds) film(name, seconds or 1, { pictures = 4 }) end
local function number(target) return tonumber(text(target):match "%d+") end
local function go_to_hearth()
  tap "ExtraToggle"
  wait_to_see("RaiseBtn", 3)
  tap "RaiseBtn"
  wait_for_form("ChildRaiseUIForm", 3)
  wait_to_see("ChildPanelRoot", 3)
end

-- The first day: it follows a partner home, and gets a name.
open "PartnerUIForm"
wait_for_form("PartnerUIForm", 3)
wait(0.5)
tap "Btn_date"
wait_for_form("DateUIForm", 3)
row "1-date"
tap "DateContinueBtn"
wait_for_form("ItemGainUIForm", 3)
tap "ItemGainUIForm/ConfirmBtn"
wait_for_form("ChildGainUIForm", 3)
row "2-follows_home"
tap "GoRaiseBtn"
wait_to_see("SetNameButton", 3)
tap "SetNameButton"
row "3-naming"
tap "SetNamePanel/ConfirmBtn"
wait_to_see("ChildPanelRoot/RaiseButton", 3)

--- Until it has no strength left, or has grown up. A finger that stays gives a meal after half a second, and then one each
--- 0.15 seconds.
local function feed()
  while front() == "ChildRaiseUIForm" and visible "ChildPanelRoot" do
    if text "EnergyText":find ":" then return end -- how long until the next
    local meals = number "EnergyText"
    if meals == 1 then tap "ChildPanelRoot/RaiseButton" else hold("ChildPanelRoot/RaiseButton", 0.42 + 0.15 * (meals - 1)) end
    wait(1)
  end
end

-- Four days: it learns to sit, to run, to be in the way, and to help.
local breaks, visits, pictures = { 4, 6, 4, 10 }, 1, 0
while true do
  local fed = number "ChildRaiseProgressValueText"
  if fed >= pictures * 270 / 4 then
    pictures = pictures + 1
    tap "ChildPanelRoot/RaiseButton"
    row("4-meal-" .. fed + 1, 0.9)
  end
  feed()
  if front() ~= "ChildRaiseUIForm" then break end
  return_to_till(breaks[(visits - 1) % #breaks + 1])
  go_to_hearth()
  visits = visits + 1
  if visits > 25 then error("it takes more than six days", 0) end
end
wait_for_form("ChildAdultUIForm", 3)
if visits < 12 then error("it takes less than three days", 0) end
row "5-grown"

-- Its wedding, with a neighbour's child.
tap "ContinueBtn"
row("6-what_it_became", 0.5)
tap "GoMarryBtn"
wait_to_see("ChildUnMarriedModule#1/MarryBtn", 3)
row("7-looks_for_somebody", 0.5)
tap "ChildUnMarriedModule#1/MarryBtn"
wait_to_see("ChildToMarryModule#1", 3)
row("8-suitors", 0.5)
tap "ChildToMarryModule#1/MarryBtn"
wait_to_see("UnMarriedEmpty", 3)
tap "MarriedToggle"
wait_to_see("ChildMarriedModule#1", 3)
row("9-wedding", 2)

-- The sweets come by post.
tap "ChildMarriageUIForm/ExitBtn"
local diamonds = player().Diamonds
open "MailUIForm"
wait_to_see("MailModule#1", 3)
row("10-sweets", 0.5)
tap "MailOneKeyReceive"
wait_for(("player().Diamonds > %d"):format(diamonds), 3, "the sweets")
