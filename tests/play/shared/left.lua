-- The ways out of a screen that changes the world around it, and what must be as before afterwards.
include "shared/owned.lua"

--- The restaurant is seen and heard again as always.
function expect_whole_hub(after)
  expect("the layers seen after " .. after, state "UI_Define.UICamera.layers", 1 << 5)
  expect("the map after " .. after, state "AI_Helper.MainCamera():IsEnabled()", true)
  expect("how much of it is seen after " .. after, state "AI_Helper.MainCamera().halfHeight == SysDefine.currCamSize", true)
  expect("the guests' signs after " .. after, state "UI_Define.AI_ItemRoot:IsActive()", true)
  expect("the hole after " .. after, state "UI_Define.goMaskRever:IsActive()", false)
  expect("a cover after " .. after, visible "_UIMaskPanel", false)
  expect("the pace of time after " .. after, state "native.Engine.Clock.Shared():Scale()", 1)
  expect("who stays on the way after " .. after, state "#all(BattleHeroControl, true) + #all(CombatValueMove, true) + #all(RoleAventureControl, true) + #all(RoleExploreControl, true)", 0)
  expect("music after " .. after, state "AudioManager.GetAppointAudioSource(PlayMusicType.BgMusic):IsPlaying()", true)
  local music = state "AudioManager.GetAppointAudioSource(PlayMusicType.BgMusic).clip.name"
  for _, elsewhere in ipairs { "combat", "adventure", "explore", "dungeon" } do expect("the music after " .. after, music:find(elsewhere), nil) end
  expect("the duel after " .. after, state "UIHelps.CheckInBattle()", false)
end

local function expect_home(after)
  expect("who is in front after " .. after, front(), "MainCity_Info")
  expect_whole_hub(after)
end

local function go_home()
  state "UIHelps.GotoTargetUIForm(nil, PrivilegeHelper.FindFunction('main'))"
  wait(0.7)
end

local function enter_again()
  wait_to_see("LoginUIForm", 8)
  enter_game()
  wait(1)
end

local ways_out = {
  { "a jump home", go_home },
  { "a lost link", function() server.drop() wait(8) go_home() end },
  { "a second login", function() server.login "chef1" enter_again() end },
  { "ten minutes away", function() background(700) enter_again() end },
  { "the end of the process", function() come_back() wait(1) end },
}

local function take(move)
  if type(move) == "number" then return wait(move) end
  if type(move) == "function" then return move() end
  if move:find "^%w+UIForm$" then
    open(move)
    wait_for_form(move, 3)
  else
    wait_to_see(move, 3)
    tap(move)
  end
  wait(0.5)
end

local morning = 1766620800

local function begin(case)
  random(1)
  server.clock(morning)
  log_in_again("chef1", case.seed)
end

--- All that the player has, the things included that only the place itself shows. Ingredients are as good as each other, for some are
--- drawn. Dishes and coins are the restaurant's, which goes on meanwhile.
local function look(case)
  take(case.moves[1])
  local found = facts()
  local ingredients = 0
  for name, value in pairs(found) do
    if name:find "^item 1[12]%d%d$" then ingredients = ingredients + value end
    if name:find "^item [13]%d%d%d$" or name == "coins" then found[name] = nil end
  end
  found.ingredients = ingredients
  go_home()
  expect_home "a second visit"
  return found
end

local function expect_changes(case, changes)
  local found, others = look(case), {}
  for name, value in pairs(case.before) do others[name] = value end
  for name, change in pairs(changes) do
    if change == true then
      if found[name] == others[name] then error(name .. " is still " .. tostring(found[name]), 0) end
      others[name] = found[name]
    elseif name ~= 1 then
      others[name] = (others[name] or 0) + change
    end
  end
  expect_facts("what the player has", found, others)
end

--- The first moves, and out. The reply to the last one may be awaited still.
local function leave_after(case, count, way_out, reply)
  begin(case)
  local changes = {}
  for i = 1, count do
    if type(case.moves[i]) == "table" then changes = case.moves[i] else take(case.moves[i]) end
    if reply and i == count - 2 then server.hold(reply) end
  end
  way_out()
  if reply then
    server.release(reply)
    wait(1)
    if front() ~= "MainCity_Info" then tap(front() .. "/ConfirmBtn") end -- what somebody has brought is told wherever the player is
  end
  expect_home "it"
  expect_changes(case, changes)
end

local function tap_twice(target)
  wait_to_see(target, 3)
  local x, y = place(target)
  tap(target)
  wait(0.25 * math.random())
  tap { x = x, y = y }
  wait(0.5)
end

--- Each tap comes twice, and pauses are as they happen to be.
local function hurry(case)
  begin(case)
  local changes, isTaken = {}, true
  for _, move in ipairs(case.moves) do
    if type(move) == "table" then changes = isTaken and move or changes
    elseif type(move) == "number" then wait(2 * move * math.random())
    elseif type(move) == "function" or move:find "^%w+UIForm$" then take(move)
    else isTaken = pcall(tap_twice, move) end -- another tap, or the time, may have led past it
  end
  go_home()
  expect_home "it"
  expect_changes(case, changes)
end

times_left = times_left or 0

local function try(what, ...)
  times_left = times_left + 1
  local good, problem = pcall(...)
  if not good then error(what .. ": " .. problem, 0) end
end

local function leave_in_ways(case, count, reply)
  for i, way_out in ipairs(ways_out) do
    if every_way_out or i == times_left % #ways_out + 1 then
      try(("%s, left %s move %d by %s"):format(case.name, reply and "while a reply is awaited after" or "after", count, way_out[1]), leave_after, case, count, way_out[2], reply)
      if not every_way_out then return end
    end
  end
end

--- Leaves an outing after each of its moves: in every way if `every_way_out` is set, else in another one each time. A move is a form to
--- open, a target to tap, seconds to wait, or a function; the first leads there from the hub. Behind a move that pays or gives something
--- stands the reply and what the player has more or less of from then on: { "S2C_ARENA_BATTLE", badges = 20 }, or true for any change.
function leave(name, seed, moves)
  if not name:find(os.getenv "OUTING" or "") then return end
  local case = { name = name, seed = seed, moves = moves }
  begin(case)
  case.before = look(case)
  for count, move in ipairs(moves) do
    if type(moves[count + 1]) ~= "table" then leave_in_ways(case, count) end
    if type(move) == "table" and move[1] then leave_in_ways(case, count, move[1]) end
  end
  for round = 1, every_way_out and 5 or 1 do
    math.randomseed(round)
    try(("%s, in a hurry for the %d. time"):format(name, round), hurry, case)
  end
end
