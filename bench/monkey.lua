-- A player without any sense: taps, drags and types anywhere, in whatever is open, while replies fail or come late and the
-- link breaks. Afterwards the game must still stand, and every screen have a way back to the restaurant.
--   SEED=7 MINUTES=10 tools/player/run release --script bench/monkey.lua --shots DIR
include "../tests/play/shared/account.lua"
include "../tests/play/shared/floor.lua"

local seed = tonumber(os.getenv "SEED") or 1
local minutes = tonumber(os.getenv "MINUTES") or 10
math.randomseed(seed)
random(seed)
local level = 1 + seed % 10
server.seed("monkey", { password = "chestnut", gold = 5000000, diamond = 5000, exp = 90000, level = level, partners = 12,
                        items = 60, shops = level < 4 and 1 or seed % 4 + 1 })
log_in("monkey", "chestnut")

--- All that could be pressed now; mostly only in the form in front.
local function buttons()
  local form = math.random() < 0.8 and front()
  return state(([[
    (function()
      Buttons = {}
      local from = %q ~= "" and node(%q) or Scene.Current():Root()
      for _, one in ipairs(from:GetInChildren(native.Engine.Button, false)) do Buttons[#Buttons + 1] = one end
      return #Buttons
    end)()
  ]]):format(form or "", form or ""))
end

local function name_of(number)
  return state(([[
    (function()
      local names, at = {}, Buttons[%d]:GetNode()
      while at and #names < 4 do table.insert(names, 1, at.name) at = at:Parent() end
      return table.concat(names, "/")
    end)()]]):format(number))
end

local story = {}
local function tell(...)
  story[#story + 1] = string.format(...)
  if #story > 20 then table.remove(story, 1) end
end

local replies = {
  "S2C_CustomerFriendship", "S2C_CustomerFetters", "S2C_BuyFurniture", "S2C_DevelopFood", "S2C_SetStaff", "S2C_StaffData",
  "S2C_ThemeResult", "S2C_UserEventSelect", "S2C_RestrUpgrade", "S2C_ShopExpend", "S2C_ShopUpgrade", "S2C_BuildingLvUp",
  "S2C_SetBuildingCard", "S2C_AccelerateBuild", "S2C_FINISH_FEVER", "S2C_PickupGold", "S2C_DROP_GOLD", "S2C_UserFurnitureInfo",
  "S2C_WorldChatUserInfo", "S2C_COMFORT_RANKING", "S2C_FriendsApplyList", "S2C_DealFriendApply",
}
local held

--- Fingers may miss; that the game has ended is never forgiven.
local function try(what, ...)
  local fine, why = pcall(what, ...)
  if fine then return true end
  local stands = pcall(state, "1")
  if not stands then error(why .. "\n" .. table.concat(story, "\n"), 0) end
  return false
end

local back_home

local function act()
  local dice = math.random(seed % 2 == 0 and 88 or 100) -- every other player has a good line
  if dice <= 70 then
    local count = buttons()
    if count == 0 then return wait(0.2) end
    local number = math.random(count)
    local name = name_of(number)
    if try(tap, { name = name, node = ("Buttons[%d]:GetNode()"):format(number) }) then tell("tap %s", name) end
  elseif dice <= 80 then
    local x, y = math.random(1080), math.random(1920)
    tell("tap %d, %d", x, y)
    try(tap, { x = x, y = y })
  elseif dice <= 88 then
    tell "drag"
    try(drag, { x = math.random(100, 980), y = math.random(300, 1600) }, math.random(-600, 600), math.random(-800, 800), 0.2)
  elseif dice <= 92 then
    local reply = replies[math.random(#replies)]
    tell("%s fails", reply)
    server.fail(reply, on_purpose)
  elseif dice <= 96 then
    if held then server.release(held) tell("%s comes", held) held = nil
    else held = replies[math.random(#replies)] server.hold(held) tell("%s is late", held) end
  elseif dice == 97 then
    tell "the link breaks"
    server.drop()
  elseif dice == 98 then
    tell "left for a while"
    background(math.random(5, 300))
  elseif dice == 99 then
    tell "thrown out"
    if math.random(2) == 1 then server.login "monkey" else background(600) end
    wait(1)
    back_home()
  else
    wait(math.random(5))
  end
  wait(math.random() < 0.3 and 0 or math.random() * 0.8)
end

--- Whatever has an X is closed, as a player does who is lost.
function back_home()
  if held then server.release(held) held = nil end
  for try_ = 1, 160 do -- a fair takes a while
    wait(0.5)
    local form = front()
    if form == "MainCity_Info" then
      if state "UIManager.GetInstance()._stackCurrPopUIForms[1] ~= nil" then break end -- still there, though closed
      return
    end
    if form == "LoginUIForm" then
      forget_messages() -- the server refused whatever was reported before
      for _, panel in ipairs { "ServerPanel", "ServicePanel", "AnnouncementPanel" } do
        if visible(panel) then try(tap, panel .. "/ExitBtn") end
      end
      if text "ServerNameText" == "" and try(tap, "ServerBtn") then
        wait(1)
        try(tap, "BlockToggle#2") -- the last one is in this part of the town
        try(tap, "ServerPanel/ExitBtn")
      end
      if visible "InitUserPanel" then try(tap, "ConfirmBtn") -- on the other server
      elseif not visible "AccountPanel" and text "ServerNameText" ~= "" then try(tap, "GameStartBtn")
      else try(log_in, "monkey", "chestnut") end
    elseif not form then wait(1)
    else
      local closed = false
      for _, way in ipairs { "SkipConfirmBtn", "ExitBtn", "CloseBtn", "BackBtn", "CancelBtn", "AbandonPanel/CancelBtn", "ConfirmBtn", "SkipBtn", "AffirmBtn", "BlackMask",
                              "ExitBg", "TitleName_bg", "CultureExit_T", "ShowExit_T", "Btn_Return", "TitleBtn", "ExitButton" } do
        if not closed and try(tap, form .. "/" .. way) then closed = true end
      end
      if not closed and not try(tap, "MainToggle") then try(tap, { x = 540, y = 60 + 90 * (try_ % 20) }) end
    end
  end
  shot("stuck-" .. seed)
  error(("no way back from %s:\n%s"):format(table.concat(open_forms(), ", "), table.concat(story, "\n")), 0)
end

local function purse()
  local mine = player()
  return ("%d gold, %d diamonds, %d experience"):format(mine.Gold, mine.Diamonds, mine.Exp)
end

for minute = 1, minutes do
  for _ = 1, 60 do act() end
  back_home()
  wait(1)
  local problems = floor_problems()
  if problems ~= "" then wait(3) problems = floor_problems() end
  if problems ~= "" then
    shot("floor-" .. seed)
    error(("after %d minutes:\n%s\n%s"):format(minute, problems, table.concat(story, "\n")), 0)
  end
end

-- What the player has is what the server knows of.
wait(2)
local before = purse()
restart()
wait_to_see("LoginUIForm", 20)
back_home()
if purse() ~= before then error(("%s, and after a new login %s"):format(before, purse()), 0) end
print(("seed %d: %d minutes, %s"):format(seed, minutes, before))
