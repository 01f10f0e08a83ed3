-- Looks at everybody and everything in all restaurants, and tells what doesn't fit together. Its limits are
-- generous: whoever is named has been forgotten.
local inside = [[
  local longest = { -- seconds that somebody may stand still in a state
    CustomerIdle = 900, CustomerSit = 900, CustomerOrder = 1800, CustomerHaveMeal = 600, CustomerFollow = 60,
    CustomerDequeue = 60, CookWork = math.huge, CookIdle = math.huge, WaiterIdle = math.huge, CashierIdle = math.huge,
    PromoterIdle = math.huge, BusinessEventIdle = math.huge, GarbageIdle = math.huge,
  }
  local others = 10
  local now = native.Engine.Clock.Shared():Game()
  StoodSince = StoodSince or {}
  local problems, seen = {}, {}

  local function what(thing) return thing and tostring(thing):match "^[%w.]*":match "[%w]*$" or "nothing" end
  local function has(list, wanted)
    for _, one in pairs(list) do if one == wanted then return true end end
    return false
  end

  for id, shop in pairs(SysDefine.dicShops) do
    local director, people = shop.aiManager, 0
    local function bad(pattern, ...) problems[#problems + 1] = ("shop %d: "):format(id) .. pattern:format(...) end

    local function look(person, role)
      people = people + 1
      local data = person.dataBase
      local state, at = what(person.stateHandle.state), person:GetNode():WorldPosition()
      local name = ("%s %d"):format(role, data.identity)
      local here = ("%s %.2f %.2f"):format(state, at.x - shop.targetObjTran:WorldPosition().x, at.y - shop.targetObjTran:WorldPosition().y)
      local key = id .. " " .. name
      local before = StoodSince[key]
      seen[key] = before and before.here == here and before or { here = here, since = now }
      local stood = now - seen[key].since
      if stood > (longest[state] or others) then
        bad("%s has stood still at %s for %d seconds in %s", name, data.currentMapNode.gameObject.name, math.floor(stood), state)
      end
      return state
    end

    -- Guests: groups, their tables, the queue.
    local grouped = 0
    for number, group in pairs(director.customerGroupMap) do
      local leader = group[1]
      local state = look(leader, "guest")
      grouped = grouped + #group
      for i, member in ipairs(group) do
        if i > 1 then look(member, "guest") end
        if not director.customerMap[member.dataBase.identity] then bad("guest %d is in no list", member.dataBase.identity) end
        if member.data.leader ~= leader then bad("a guest of group %d follows somebody else", number) end
      end
      local seated = state == "CustomerToFurniture" or state == "CustomerSit" or state == "CustomerOrder" or state == "CustomerHaveMeal" or state == "CustomerDequeue"
      local table_ = leader.data.furniture
      local held = table_ and director.furnInUseMap[table_.staticData.sit_pos_index] == number
      if seated and not held then bad("group %d is in %s without a table", number, state) end
      if held and not seated and not has(director.currentDequeue, leader) then bad("group %d keeps a table in %s", number, state) end
      local queued = has(director.customerQueue, leader)
      if queued ~= (state == "CustomerLineUp" or state == "CustomerIdle") then bad("group %d is in %s and %s", number, state, queued and "queues" or "doesn't queue") end
    end
    if grouped ~= #director.customerMap then bad("%d guests, %d of them in groups", #director.customerMap, grouped) end
    for place, number in pairs(director.furnInUseMap) do
      if not director.customerGroupMap[number] then bad("table %s is taken by group %d, who are gone", place, number) end
    end
    for _, number in ipairs(director.checkoutQueue) do
      if not director.customerGroupMap[number] then bad("group %d wants to pay, and is gone", number) end
    end

    -- Orders and the kitchen.
    local demand = {}
    for _, order in ipairs(director.orderList) do
      local group = director.customerGroupMap[order.groupId]
      if not group then bad("an order of group %d, who are gone", order.groupId)
      elseif group[1].data.order ~= order then bad("an order that group %d doesn't know", order.groupId) end
      for dish, portions in pairs(order.dicOrderContent) do demand[dish] = (demand[dish] or 0) + portions end
    end
    for dish, portions in pairs(shop.dicFoodDemand) do
      if portions ~= (demand[dish] or 0) then bad("%d of dish %d are wanted, %d were ordered", portions, dish, demand[dish] or 0) end
    end
    for dish, portions in pairs(demand) do
      local guests = shop.dicCustomerOrder[dish]
      if not guests or #guests ~= portions then bad("%d wait for dish %d, %d were ordered", guests and #guests or 0, dish, portions) end
    end
    local cooking = {}
    for _, cook in pairs(director.cookingMap) do
      local food = cook.data.food
      if food then cooking[food.id] = (cooking[food.id] or 0) + 1 else bad "a cook works on nothing" end
    end
    for dish, portions in pairs(shop.dicFoodMakeList) do
      local free = shop.dicUnassiMakeList[dish] or 0
      if portions - free ~= (cooking[dish] or 0) then bad("dish %d: %d to make, %d of them free, %d in work", dish, portions, free, cooking[dish] or 0) end
    end

    -- Everybody else.
    local function all(list, role) for _, person in pairs(list) do look(person, role) end end
    all(director.customerSaleMap, "buyer")
    all(director.allCookMap, "cook")
    all(director.allPromoterMap, "promoter")
    all(director.thiefList, "thief")
    all(director.richManList, "rich man")
    all(director.garbageList, "garbage")
    for _, waiter in pairs(director.allWaiterMap) do
      local idle, working = look(waiter, "waiter") == "WaiterIdle", director.waiterWorkingMap[waiter.dataBase.identity]
      if idle == (working ~= nil) then bad("waiter %d is %s", waiter.dataBase.identity, idle and "idle at work" or "busy without work") end
    end
    if director.currentCashier then look(director.currentCashier, "cashier") end
    if director.currentBusiness then look(director.currentBusiness, "merchant") end
    if director.currentBusinessEvent then look(director.currentBusinessEvent, "visitor") end
    if shop.NPC_ParentNode:ChildCount() ~= people then bad("%d people stand there, the director knows %d", shop.NPC_ParentNode:ChildCount(), people) end
  end
  StoodSince = seen
  return table.concat(problems, "\n")
]]

-- Whatever a game reports of its restaurants has happened there, so the server never doubts it.
local reports = {
  S2C_PickupGold = "gold", S2C_COIN_IN_COME = "coins", S2C_CookedFoodSubmit = "a dish", S2C_CookedFoodConsume = "an order", S2C_ExpIncomeTimes = "a star",
  S2C_ExpIncome = "a star's experience", S2C_SucceedSolicit = "an invited group", S2C_DROP_GOLD = "a group that paid", S2C_FINISH_FEVER = "a rush",
}
--- What a play has fail on purpose, with these fields, isn't minded.
on_purpose = { Result = 99, result = 99 }
local function doubted()
  local problems = {}
  for name, what in pairs(reports) do
    for _, reply in ipairs(received(name)) do
      local result = reply.Result or reply.result
      if result ~= 1 and result ~= on_purpose.Result then problems[#problems + 1] = "\nthe server refuses " .. what end
    end
  end
  return table.concat(problems)
end

--- What is wrong in the restaurants; empty when all is well.
function floor_problems() return state(inside) .. doubted() end

--- Time goes by, and the restaurants are looked at each minute.
function watch_floor(minutes)
  for minute = 1, minutes do
    wait(60)
    local problems = floor_problems()
    if problems ~= "" then -- somebody may stand where he stood a minute ago, on another errand
      wait(3)
      problems = floor_problems()
    end
    if problems ~= "" then
      shot "floor"
      error(("after %d minutes:\n%s"):format(minute, problems), 0)
    end
  end
end
