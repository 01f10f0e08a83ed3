-- What a request that costs, gives or moves something has to stand. A line of a table puts it through all of it:
--
--   include "shared/mishaps.lua"
--   mishaps {
--     { "the restaurant rises", "S2C_RestrUpgrade", { gold = 100000, exp = 10000 },
--       { "PopShopExpendUIForm", "ExtendShopModule#1/btn_select", "UpgradeBtn", "ConfirmBtn" }, { Gold = -500, Level = 1 } },
--   }
--
-- That is: what is done; its reply; the player, as for server.seed; the way from the hub, whose last step sends the
-- request; and what the player has more or less of afterwards. A step is a form to open, a target to tap or a function. A change is
-- a number, or true for any, by a name of facts() in owned.lua: "Gold", "item 1101", "partner 4101", "dish 0 3009" … What a feature adds
-- to the player's state is added there. paid(price, changes) takes a price from the tables (table_of).
--
-- Each request lives through this, every time with a new player, and at last a new login has to show the same:
--   failed   the server refuses: the player is told, nothing has changed, and the next try works, also when the link was lost and found
--            in between. What the screen shows then is what it shows after a new login
--   held     the reply takes 12 seconds, and a lantern says so; the player taps again at once and later, and closes the screen: it
--            is paid once. Then the reply comes a second time, and nothing more changes
--   lost     the link is cut with the request under way: the game shows what became of it, tells what came, and its screen works
--
-- What differs from the usual stands behind, by name:
--   once = true         it can't be done a second time
--   close = { … }       the buttons that lead back to the hub while the reply is awaited, if not the forms' own ExitBtn or CancelBtn
--   leave = button      one more that may be in the way home, or a list of them, or { … } several
--   silent = true       of a failure the player isn't told, or by another screen
--   failure = { … }     the fields of the refusal
--   requests = n        how many follow one tap
--   prepare = function  what the player does before
--   look = function     opens the screen on which alone the game asks for the state that changes
--   request = name      where several requests have that reply, and it isn't the one named like it
--   counts = function   tells by a request's fields whether it is meant
--   after = form        the one in front after the link came back, if not the hub; resume = function: what is done there
--   follow_up = true    the reply has the game ask for more, which it doesn't when the reply is lost
--   news = { … }        what the screen shows otherwise right after it than later, as patterns of places (screen.lua)
--   counted_by = who    "game": it counts by itself what it got; "server": it asks for the whole bag
include "shared/account.lua"
include "shared/owned.lua"
include "shared/screen.lua"

server.seed("chef1", { password = "chestnut" })
log_in("chef1", "chestnut")

--- A step that taps a row, if need be, and then the button of its panel, which closes with each try.
function through(row, button)
  return function()
    if not visible(button) then
      tap(row)
      wait(0.3)
    end
    tap(button)
  end
end

--- What changes when a price of the tables is paid, beside what it brings.
function paid(price, changes)
  local names = { [900001] = "Gold", [900002] = "Diamonds", [900003] = "Exp", [900004] = "CardExp", [900014] = "tickets", [900016] = "badges" }
  for _, part in ipairs(price) do changes[names[part[1]] or "item " .. part[1]] = -part[2] end
  return changes
end

local function enter()
  log_out_and_in()
  wait(0.2)
  return facts()
end

local function home(case)
  for _ = 1, 60 do
    local form = front()
    if form == "MainCity_Info" then return end
    if form == "PopGetPathUIForm" then tap { x = 540, y = 300 } end -- beside its sheet
    local buttons = { form .. "/ExitBtn", form .. "/ConfirmBtn", "MainToggle" }
    for i, button in ipairs(type(case.leave) == "table" and case.leave or { case.leave }) do table.insert(buttons, i, button) end
    for _, button in ipairs(buttons) do
      if visible(button) and pcall(tap, button) then break end
    end
    wait(1)
  end
  error("there is no way out of " .. front(), 0)
end

local function take(step)
  if type(step) == "function" then return step() end
  if step:find "^%w+UIForm$" then
    open(step)
    return wait_for_form(step, 3)
  end
  wait_to_see(step, 3)
  if not pcall(tap, step) then
    show(step)
    tap(step)
  end
end

--- Goes the way up to its last step.
local function reach(case)
  for i = 1, #case.way - 1 do
    take(case.way[i])
    wait(0.5)
  end
  case.form = front()
end
local function press(case) take(case.way[#case.way]) end
--- A tap on what may be out of reach by now.
local function press_again(case)
  local last = case.way[#case.way]
  if type(last) == "string" then pcall(tap, last) end
end

--- What was done once may have closed the rest of the way, but its first screen still opens.
local function look_in(case)
  if #case.way < 2 then return end
  take(case.way[1])
  wait(0.5)
  home(case)
end

local function asked(case)
  local count = 0
  for _, request in ipairs(sent(case.request or counterpart(case.reply))) do
    if not case.counts or case.counts(request) then count = count + 1 end
  end
  return count
end

--- Some things the game only asks for on their own screen.
local function look(case)
  if case.look and front() == "MainCity_Info" then
    case.look()
    home(case)
  end
  return facts()
end

local function begin(case)
  random(1)
  local seed = { password = "chestnut" }
  for name, value in pairs(case.seed) do seed[name] = value end
  server.seed("chef1", seed)
  enter()
  if case.prepare then
    case.prepare()
    home(case)
    enter()
  end
  case.asked = asked(case)
end

local function expect_changes(case, before, after)
  if pcall(expect_facts, "", after, before) then error("nothing has changed", 0) end
  for name, change in pairs(case.changes) do
    if change == true then
      if same(name, before[name], after[name]) then error(name .. " is still " .. tostring(after[name]), 0) end
    else
      expect(name, (after[name] or 0) - (before[name] or 0), change)
    end
  end
end

--- A new login shows the same. Coins on the floor don't outlast it.
local function expect_login(case, after)
  enter()
  expect_facts("after a new login", look(case), after, "^coins")
end

local ways = {}
local function bags_asked_for() return #sent "C2S_Backpack" + #sent "C2S_BackpackSystem" end

--- The open form works as before once the link is found again, though a question or a choice may have to be made anew.
local function press_after_loss(case)
  local before = asked(case)
  pcall(press, case)
  wait(0.5)
  if asked(case) > before then return end
  home(case)
  reach(case)
  press(case)
end

--- The hub, and the screen on which it was done, however far the way to it has to be gone.
local function expect_screens(case, shown, hub)
  local passing = { "FeverFrame", table.unpack(case.news or {}) } -- that there are rushes is told after each login
  local faults = screen_faults(hub, screen "MainCity_Info", passing)
  local fewest
  for _, step in ipairs(next(shown) and case.way or {}) do
    if not pcall(take, step) then break end
    wait(3)
    local found = screen_faults(shown, screen(), passing)
    if not fewest or #found < #fewest then fewest = found end
    if #found == 0 then break end
  end
  table.move(fewest or {}, 1, #(fewest or {}), #faults + 1, faults)
  if #faults > 0 then error("the screen, and opened anew:\n  " .. table.concat(faults, "\n  "), 0) end
end

function ways.failed(case)
  begin(case)
  local before = look(case)
  reach(case)
  server.fail(case.reply, case.failure)
  press(case)
  wait(0.3)
  expect("the player is told", visible "TipsUIForm", not case.silent)
  expect_facts("after the failure", look(case), before)
  if front() ~= case.form then
    home(case)
    reach(case)
  end
  server.drop()
  toast(132)
  wait(1)
  local bags = bags_asked_for()
  press_after_loss(case)
  wait(0.5)
  if case.counted_by then expect("who counts", bags_asked_for() > bags and "server" or "game", case.counted_by) end
  wait(2.5)
  local shown = screen()
  home(case)
  if visible "MainToggle" then tap "MainToggle" end
  local hub = screen "MainCity_Info"
  local after = look(case)
  expect("the requests", asked(case) - case.asked, 1 + (case.requests or 1))
  expect_changes(case, before, after)
  expect_login(case, after)
  wait(1)
  expect_screens(case, shown, hub)
end

local function close(case)
  if case.close then
    for _, button in ipairs(case.close) do pcall(tap, button) end
    return
  end
  for _ = 1, 4 do
    local form = front()
    if form == "MainCity_Info" then return end
    if not pcall(tap, form .. "/ExitBtn") then pcall(tap, form .. "/CancelBtn") end
  end
end

--- What the server has answered last comes a second time.
local function repeat_reply(case)
  local replies = received(case.reply)
  local before = facts()
  server.push(case.reply, replies[#replies])
  wait(0.5)
  home(case)
  expect_facts("after the same reply has come twice", facts(), before)
end

function ways.held(case)
  begin(case)
  local before = look(case)
  reach(case)
  server.hold(case.reply)
  press(case)
  press_again(case)
  wait(0.5)
  expect("the lantern that swings meanwhile", visible "Waiting/Sign", true)
  wait(11.5)
  press_again(case)
  close(case)
  server.release(case.reply)
  wait(1)
  expect("the requests", asked(case) - case.asked, case.requests or 1)
  home(case)
  repeat_reply(case)
  local after = look(case)
  expect_changes(case, before, after)
  look_in(case)
  expect_login(case, after)
  return after
end

--- What came with the lost reply is told in the hub: each new thing and partner. Coins, which come as totals, may have been heard of.
local function expect_told(before)
  local told = {}
  if front() == "ItemGainUIForm" then
    told = take_rewards()
    wait(0.5)
  end
  for name, count in pairs(facts()) do
    local kind, id = name:match "^(%a+) (%d+)$"
    local more = kind == "item" and not id:find "^3%d%d%d$" and count - (before[name] or 0) or kind == "partner" and not before[name] and 1 or 0
    if more > 0 then expect("what is told of " .. name, told[id], more) end
  end
end

function ways.lost(case, wanted)
  begin(case)
  local before = facts()
  reach(case)
  server.hold(case.reply)
  press(case)
  wait(0.1)
  server.drop()
  toast(132)
  wait(0.5)
  expect_told(before)
  wait_for_form(case.after or "MainCity_Info", 3)
  wait(1)
  server.release(case.reply)
  if case.resume then case.resume() end
  home(case)
  if not case.follow_up then expect_facts("after the link came back", look(case), wanted, "^until") end
  if case.once then
    look_in(case)
  else
    reach(case)
    local before = asked(case)
    press(case)
    wait(1)
    local requests = asked(case) - before
    if requests < 1 or requests > (case.requests or 1) then error(requests .. " requests follow the next tap", 0) end
  end
  home(case)
  expect_login(case, look(case))
end

--- Each case in all three ways. What goes wrong names both.
function mishaps(cases)
  for _, case in ipairs(cases) do
    case.name, case.reply, case.seed, case.way, case.changes = table.unpack(case, 1, 5)
    local wanted
    for _, way in ipairs { "failed", "held", "lost" } do
      local good, result = pcall(ways[way], case, wanted)
      if not good then error(("%s, the reply %s: %s"):format(case.name, way, tostring(result)), 0) end
      wanted = wanted or way == "held" and result or nil
    end
  end
end
