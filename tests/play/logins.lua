-- Ten logins and an hour of play leave nothing behind.
include "shared/account.lua"

join("chef1", "chestnut", "小栗")

--- The player cooks, and picks up what the guests left.
local function work(minutes)
  for _ = 1, minutes / 10 do
    wait(600)
    for _, form in ipairs { "PopWorktopUIForm", "FurnitureUIForm", "PopShopExpendUIForm", "CustomerUIForm" } do
      open(form)
      wait(1)
      close(form)
      wait(1)
    end
    state [[
      local shop = shop()
      for _, list in ipairs { shop.dicFoodMakeList, shop.dicUnassiMakeList } do list[3001] = (list[3001] or 0) + 6 end
      MessageCenter.SendMessage "ClickMakeFood"
      for _ = 1, #shop.lisGolds do shop.lisGolds[1]:GoldGuide() end
    ]]
  end
end
--- Out of the game, and what there is then: no restaurant with its comings and goings.
local function leave()
  background(600)
  wait_for_form("LoginUIForm", 3)
  wait_for('text "ServerNameText" ~= ""', 8, "the server")
  wait(2)
  return count()
end
local function enter()
  tap "GameStartBtn"
  wait_for_form("MainCity_Info", 10)
  wait(2)
end
local function nothing_new(after, first, last)
  for what, number in pairs(first) do expect(what .. " after " .. after, last[what], number) end
end

work(30) -- the forms that this opens are kept
local first = leave()
local last
for _ = 1, 10 do
  enter()
  last = leave()
end
nothing_new("ten logins", first, last)
enter()
work(60)
expect("guests have paid", #sent "C2S_DROP_GOLD" > 10, true)
nothing_new("an hour", first, leave())
