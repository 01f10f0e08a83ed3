-- What a reply that pays or gives something has to stand: it fails, it comes when its screen is closed, it is lost with the
-- link. A case is a table:
--
--   name     what is done                          reply   the id of the reply; its request has the id without the thousand
--   seed     the player, as for server.seed        form    the screen where it is done
--   open     opens that screen, from the hub       press   what is tapped there last, a path or a function
--   ready    what leads to that tap, if anything   close   the buttons that lead back, in their order
--   changes  what the player has more or less of afterwards: by a name that facts() gives, how much, or true
--   once     it can't be done a second time        told    false when a failure opens another screen or shows nothing
--   requests  how many follow one after the other, if not one; left: when the screen is closed after the first
--   prepare  what the player does before           again   what leads back to the last tap after a failure
--   leave    a button on the way home that isn't named as usual
--   look     opens what makes the game ask for the state that changes
--   counts   which of the requests is meant, if they differ
--   failure  the fields of the failed reply
--   after    the form in front after the link came back, if it isn't the hub; resume: what the player does there
--   follow_up  the reply has the game ask for more, which it doesn't when the reply is lost
include "shared/account.lua"

server.seed("chef1", { password = "chestnut" })
log_in("chef1", "chestnut")

-- The game's own tables, from the repository's root.
content = "content"
function table_of(name) return dofile("content/lua/tables/" .. name .. ".lua") end

--- What changes when a price of the tables is paid, beside what it brings.
function paid(price, changes)
  local names = { [900001] = "Gold", [900002] = "Diamonds", [900003] = "Exp", [900014] = "tickets" }
  for _, part in ipairs(price) do changes[names[part[1]] or "item " .. part[1]] = -part[2] end
  return changes
end

--- All that the player owns, by name. The floor stands still meanwhile, or it would earn and serve.
local function facts()
  local text, found = state [[
    local facts, me = {}, player()
    local function add(value, ...) facts[#facts + 1] = table.concat({ ... }, " ") .. "=" .. tostring(value) end
    for _, shop in pairs(SysDefine.dicShops) do
      shop.aiManager.isInit = false
      shop.NPC_ParentNode:SetActive(false)
    end
    for _, name in ipairs { "Gold", "Diamonds", "Exp", "CardExp", "Level", "comfort", "feverCount", "isUnlockBulding" } do
      add(me[name], name)
    end
    add(me.TicketNum, "tickets")
    local coins = 0
    for _, shop in pairs(SysDefine.dicShops) do coins = coins + #shop.lisGolds end
    add(coins, "coins")
    for id, count in pairs(me.DicMaterials) do if count ~= 0 then add(count, "item", id) end end
    for id, level in pairs(me.DicCustomer) do add(level, "friendship", id) end
    for id, level in pairs(me.DicCustomerTrammels) do add(level, "bond", id) end
    for id, level in pairs(me.DicCardLevel) do add(level, "partner", id) end
    for _, shop in ipairs(me.shopInfoList) do
      add(shop.level, "shop", shop.shopId)
      add(shop.chainsId, "chain", shop.shopId)
      local room = SysDefine.dicShops[shop.shopId]
      add(room and room.level, "room", shop.shopId)
    end
    for shop, posts in pairs(me.StaffMap) do
      for post, cards in pairs(posts) do
        local names = {}
        for i, card in ipairs(cards) do names[i] = card end
        if #names > 0 then add(table.concat(names, ","), "post", shop, post) end
      end
    end
    for shop, dishes in pairs(me.dicDevelopFoodsLev) do
      for dish, level in pairs(dishes) do add(level, "dish", shop, dish) end
    end
    for shop, dishes in pairs(me.undevelopFoodMatMap) do
      for dish, materials in pairs(dishes) do
        local count = 0
        for _ in pairs(materials) do count = count + 1 end
        if count > 0 then add(count, "found", shop, dish) end
      end
    end
    for shop, places in pairs(me.dicUserFurniture) do
      for place, piece in pairs(places) do
        add(piece.usingFurni, "standing", shop, place)
        add(#piece.posToFurniLis, "owned", shop, place)
      end
    end
    for type, building in pairs(me.buildInfoMap) do
      add(building.staticData.id .. (building.state == 1 and " locked" or ""), "building", type)
      if building.card then
        add(building.card.staticData.id, "worker", type)
        add(building.completeTime, "until", type)
      end
    end
    local event = me.businessEventState.currentEvent
    if event then add(event.id, "visitor") end
    return table.concat(facts, "\n")
  ]], {}
  for name, value in text:gmatch "([^=\n]+)=([^\n]*)" do found[name] = tonumber(value) or value end
  return found
end

-- Both clocks show whole seconds.
local function same(name, one, other)
  return one == other or name:find "^until" and one and other and math.abs(one - other) <= 2
end

local function expect_facts(what, found, wanted, passing)
  local lines = {}
  local function compare(name)
    if not (passing and name:find(passing)) and not same(name, found[name], wanted[name]) then
      lines[#lines + 1] = ("%s is %s, not %s"):format(name, tostring(found[name]), tostring(wanted[name]))
    end
  end
  for name in pairs(found) do compare(name) end
  for name in pairs(wanted) do if found[name] == nil then compare(name) end end
  if #lines == 0 then return end
  table.sort(lines)
  if what ~= "" then shot "failure" end
  error(what .. ":\n  " .. table.concat(lines, "\n  "), 0)
end

local function enter()
  state "SysHelper.RestartGame()"
  wait_to_see("LoginUIForm", 5)
  wait_for(function() return text "ServerNameText" ~= "" end, 5, "the server")
  tap "GameStartBtn"
  wait_for_form("MainCity_Info", 10)
  wait(0.2)
  return facts()
end

local function home(case)
  for _ = 1, 60 do
    local form = front()
    if form == "MainCity_Info" then return end
    local buttons = { form .. "/ExitBtn", form .. "/ConfirmBtn", "MainToggle" }
    if case.leave then table.insert(buttons, 1, case.leave) end
    for _, button in ipairs(buttons) do
      if visible(button) and pcall(tap, button) then break end
    end
    wait(1)
  end
  error("there is no way out of " .. front(), 0)
end

local function open_screen(case, is_done)
  case.open()
  if case.form == "MainCity_Info" then return end
  if is_done and case.once then
    wait(0.4)
    expect("the screen stays closed", front() == "MainCity_Info", false)
  else
    wait_for_form(case.form, 3)
  end
  wait(0.4)
end

local function press(case) if type(case.press) == "string" then tap(case.press) else case.press() end end
local function reach(case)
  open_screen(case)
  if case.ready then case.ready() end
end
local function asked(case)
  local count = 0
  for _, request in ipairs(sent(case.reply - (case.reply > 1000 and 1000 or 100))) do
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
  for name, value in pairs(case.seed or {}) do seed[name] = value end
  server.seed("chef1", seed)
  local before = enter()
  if case.prepare then
    case.prepare()
    home(case)
    before = enter()
  end
  case.asked = asked(case)
  return before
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

local function failed(case)
  begin(case)
  local before = look(case)
  reach(case)
  server.fail(case.reply, case.failure)
  press(case)
  wait(0.3)
  expect("the player is told", visible "TipsUIForm", case.told ~= false)
  expect_facts("after the failure", look(case), before)
  if front() ~= case.form then
    home(case)
    reach(case)
  elseif case.again then
    case.again()
  end
  press(case)
  wait(0.5)
  home(case)
  local after = look(case)
  expect("the requests", asked(case) - case.asked, 1 + (case.requests or 1))
  expect_changes(case, before, after)
  expect_login(case, after)
end

local function held(case)
  begin(case)
  local before = look(case)
  reach(case)
  server.hold(case.reply)
  press(case)
  if type(case.press) == "string" then pcall(tap, case.press) end -- it may be out of reach by now
  for _, button in ipairs(case.close or { case.form .. "/ExitBtn" }) do pcall(tap, button) end
  server.release(case.reply)
  wait(1)
  expect("the requests", asked(case) - case.asked, case.left or case.requests or 1)
  home(case)
  local after = look(case)
  expect_changes(case, before, after)
  open_screen(case, true)
  home(case)
  expect_login(case, after)
  return after
end

local function lost(case, wanted)
  begin(case)
  reach(case)
  server.hold(case.reply)
  press(case)
  wait(0.1)
  server.drop()
  toast(132)
  wait_for_form(case.after or "MainCity_Info", 3)
  wait(1)
  server.release(case.reply)
  if case.resume then case.resume() end
  home(case)
  if not case.follow_up then expect_facts("after the link came back", look(case), wanted, "^until") end
  if case.once then
    open_screen(case, true)
  else
    reach(case)
    local before = asked(case)
    press(case)
    wait(1)
    local requests = asked(case) - before
    if requests < 1 or requests > (case.requests or 1) then error(requests .. " requests follow the next tap", 0) end
  end
  home(case)
  local after = look(case)
  expect_login(case, after)
end

--- Every case in all three ways. What goes wrong names both.
function check_replies(cases)
  for _, case in ipairs(cases) do
    local wanted
    for _, way in ipairs { { "failed", failed }, { "held", held }, { "lost", lost } } do
      local good, result = pcall(way[2], case, wanted)
      if not good then error(("%s, the reply %s: %s"):format(case.name, way[1], tostring(result)), 0) end
      wanted = wanted or way[1] == "held" and result or nil
    end
  end
end
