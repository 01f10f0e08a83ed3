-- The quarter's buildings: who works where, and what a round brings.

--- {open, by type: {id, card, till}}
local Quarter = Part("quarter", function() return {open = false, buildings = {}} end)

-- The building of a row's type. Its round takes no longer than it should, whatever the clock said when it began.
local function Built(player, row)
  local building = Quarter(player).buildings[row.type or 0]
  if building then building.till = math.min(building.till, Now() + (Row("building", building.id).time or 0)) end
  return building
end

--- How far one of them has been built; 0 where nothing stands yet.
function BuildingLevel(player, type)
  local building = Quarter(player).buildings[type]
  return building and Row("building", building.id).lvl or 0
end

-- The player's building with that row, or refuses.
local function BuildingOf(player, id)
  local building = Built(player, Row("building", id))
  if not building or building.id ~= id then Refuse {msg = "no such building"} end
  return building, Row("building", id)
end

Answer("C2S_UserBuildingInfo", function(_, player)
  local quarter, list = Quarter(player), {}
  for _, type in ipairs(Sorted(quarter.buildings)) do
    local building = Built(player, {type = type})
    list[#list + 1] = {id = building.id, cardId = building.card, completeTime = building.till}
  end
  return {result = 1, isUnlock = quarter.open and 1 or 0, buildList = list}
end)

Answer("C2S_UnlockBuilding", function(_, player)
  local quarter = Quarter(player)
  if quarter.open then Refuse() end
  Pay(player, {Row("misc_conf", "building_unlock_cost").value})
  quarter.open = true
  return {result = 1}
end)

-- Of a building that isn't there yet, the game names the first row.
Answer("C2S_BuildingLvUp", function(message, player)
  local quarter, row = Quarter(player), Row("building", message.id)
  local building = Built(player, row)
  local wanted = building and Row("building", message.id + 1) or row
  if not quarter.open or wanted.type ~= row.type or not row.type then Refuse() end
  if building and building.id ~= message.id or not building and row.lvl ~= 1 then Refuse() end
  if player.level < wanted.condition then Refuse() end
  Pay(player, wanted.lvl_up)
  quarter.buildings[row.type] = building or {card = 0, till = 0}
  quarter.buildings[row.type].id = wanted.id
  return {result = 1}
end)

function WorksInQuarter(player, card)
  for _, building in pairs(Quarter(player).buildings) do
    if building.card == card then return true end
  end
  return false
end

local function IsBusy(player, card) return WorksInQuarter(player, card) or Workplaces(player)[card] ~= nil end

Answer("C2S_SetBuildingCard", function(message, player)
  local building, row = BuildingOf(player, message.id)
  if building.card ~= 0 or not OwnsPartner(player, message.cardId) or IsBusy(player, message.cardId) then Refuse() end
  building.card, building.till = message.cardId, Now() + row.time
  return {result = 1}
end)

Answer("C2S_AccelerateBuild", function(message, player)
  local building = BuildingOf(player, message.id)
  local item = Row("item", message.itemId)
  if building.card == 0 or item.main_type ~= 7 then Refuse() end
  Pay(player, {{message.itemId, 1}})
  building.till = building.till - item.value
  return {result = 1, time = building.till}
end)

Answer("C2S_CompleteProduction", function(message, player)
  local building, row = BuildingOf(player, message.id)
  if building.card == 0 or Now() < building.till then Refuse {msg = "not ready"} end
  local rewards = {}
  local function Add(reward)
    Give(player, reward[1], reward[2])
    rewards[#rewards + 1] = {id = reward[1], value = reward[2]}
  end
  for _, reward in ipairs(row.rewards) do Add(reward) end
  for _, reward in ipairs(row.random_rewards) do
    if math.random() < 0.3 then Add(reward) end
  end
  building.card, building.till = 0, 0
  return {result = 1, rewards = rewards}
end)
