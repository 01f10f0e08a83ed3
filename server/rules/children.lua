-- The hearth spirits: they follow a partner home, are fed until they have grown up, and help the restaurant.

local tenThousand = 10000

--- All who ever came: {cid, id, parent, quality, slot, progress; name and raise, once named; result, once grown up}.
local Children = Part("children", function() return {last = 0} end)

local function Full(player)
  local growth = Row("role_grow", player.level)
  return FullEnergy(growth.adopt_num or 0, growth.energy or 0)
end

-- Energy for raising children: a value for each place that the player's level offers.
local Energy = Part("energy", Full)

local function EnergyNow(player)
  local energy, full = Energy(player), Full(player)
  Recover(energy, Row("role_grow", player.level).energy or 0, Setting("energy_recover", 600))
  table.move(full, #energy + 1, #full, #energy + 1, energy)
  return energy
end

Answer("C2S_GET_ENERGY", function(_, player)
  local energy = EnergyNow(player)
  return {Result = 1, energyStr = ListText(energy), LastTime = energy.last}
end)

--- Something good to drink for the child in a place: there may be more energy than usual.
function FeedEnergy(player, item, count, place)
  local energy = EnergyNow(player)
  if not energy[place] then Refuse {Msg = "for nobody"} end
  energy[place] = energy[place] + item.use[1] * count
end

-- Who comes.

local function FreeSlot(player)
  local taken = {}
  for _, child in ipairs(Children(player)) do
    if not child.result then taken[child.slot] = true end
  end
  for slot = 1, Row("role_grow", player.level).adopt_num or 0 do
    if not taken[slot] then return slot end
  end
end

-- The closer the partner, the warmer the flame can be.
local function QualityWith(partner)
  local qualities = {}
  for _, quality in ipairs(Rows "child_quality") do
    if partner.favors >= quality.condition then qualities[#qualities + 1] = quality.child_quality end
  end
  return qualities[math.random(#qualities)]
end

local chance = 8 -- one outing in so many brings a child home

--- A child may follow the partner home from an outing, if there is a place for it. To a cold hearth one always comes.
--- Returns what the game hears of it.
function ChildFromOuting(player, partner)
  local kinds, slot = {}, FreeSlot(player)
  for _, kind in ipairs(Rows "child") do
    if player.level >= kind.lvl_limit then kinds[#kinds + 1] = kind.child_id end
  end
  local children = Children(player)
  if not slot or #kinds == 0 or (#children > 0 and math.random(chance) > 1) then return end
  children.last = children.last + 1
  local child = {
    cid = children.last, id = kinds[math.random(#kinds)], parent = partner.id, quality = QualityWith(partner), slot = slot,
    progress = 0,
  }
  children[#children + 1] = child
  return {Id = child.id, Parent = child.parent, Quality = child.quality}
end

Answer("C2S_GET_CHILDREN", function(_, player)
  local reply = {Result = 1, Children = {}}
  for _, child in ipairs(Children(player)) do
    if not child.result then
      table.insert(reply.Children, {
        Id = child.id, Cid = child.cid, Parent = child.parent, Name = child.name or "", Raise = child.raise or 0,
        Quality = child.quality, RaiseProgressValue = child.progress, AdultResult = 0, adoptIndex = child.slot,
      })
    end
  end
  return reply
end)

-- How they are raised.

local function ChildOf(player, cid)
  for _, child in ipairs(Children(player)) do
    if child.cid == cid and not child.result then return child end
  end
  Refuse {Msg = "nobody of that name is at the hearth"}
end

Answer("C2S_SET_CHILD_NAME", function(message, player)
  local child, name, longest = ChildOf(player, message.Cid), message.Name, Setting("child_name_length", 1)
  if child.raise then Refuse() end
  if not Has(Row("role_grow", player.level).adopt_lvl or {}, message.Raise) then Refuse() end
  if not IsLegible(name) or utf8.len(name) > longest then Refuse() end
  child.name, child.raise = name, message.Raise
  return {Result = 1}
end)

local function Become(child)
  local results, sum = {}, 0
  for _, result in ipairs(Rows "child_result") do
    if result.race == Row("child", child.id).race then
      results[#results + 1] = result
      sum = sum + result.rate
    end
  end
  local drawn = math.random(sum)
  for _, result in ipairs(results) do
    drawn = drawn - result.rate
    if drawn <= 0 then return result.result_id end
  end
end

-- One meal; several, when the request says so; or, with `everything`, as many as energy and purse allow.
local everything = 10000
Answer("C2S_CHILD_RAISE", function(message, player)
  local child, energy = ChildOf(player, message.Cid), EnergyNow(player)
  local plan = Row("child_raise", child.raise or 0)
  if not plan.raise_lvl then Refuse {Msg = "it has no name yet"} end
  local limit = Setting("raise_proc_limit", 1)
  local rounds = message.IsOneKey and Amount(message.Rounds, everything) or 1
  if rounds == everything then rounds = math.min(energy[child.slot], Owned(player, plan.cost[1]) // plan.cost[2]) end
  rounds = math.min(rounds, math.ceil((limit - child.progress) / plan.grade))
  if rounds < 1 or energy[child.slot] < rounds then Refuse {Msg = "tired"} end
  Pay(player, {plan.cost}, rounds)
  energy[child.slot] = energy[child.slot] - rounds
  Give(player, plan.award[1], plan.award[2] * rounds)
  child.progress = math.min(child.progress + plan.grade * rounds, limit)
  if child.progress >= limit then child.result = Become(child) end
  return {Result = 1, RaiseProgressValue = child.progress, AdultResult = child.result or 0, energyStr = ListText(energy)}
end)

--- Those who have grown up.
function GrownUp(player)
  local grown = {}
  for _, child in ipairs(Children(player)) do
    if child.result then grown[#grown + 1] = child end
  end
  return grown
end

--- Somebody whom nobody plays has raised a child that looks for somebody to marry.
function RaisedBy(neighbour, quality)
  local children, kinds = Children(neighbour), Rows "child"
  local kind = kinds[math.random(#kinds)]
  local result = Draw("child_result", function(row) return row.race == kind.race and row.marry == 1 end)
  children.last = children.last + 1
  local child = {
    cid = children.last, id = kind.child_id, parent = neighbour.partners[1].id, quality = quality, slot = 0,
    progress = Setting("raise_proc_limit", 1), name = kind.name[math.random(#kind.name)], raise = 1, result = result.result_id,
  }
  children[#children + 1] = child
  return child
end

-- The kinds that have ever come.
Answer("C2S_GET_UNLOCK_CHILDREN", function(_, player)
  local kinds = {}
  for _, child in ipairs(Children(player)) do kinds[child.id] = true end
  return {Result = 1, Children = Sorted(kinds)}
end)

--- How much all of them have been fed.
function MealsOfChildren(player)
  local meals = 0
  for _, child in ipairs(Children(player)) do meals = meals + child.progress end
  return meals
end

-- What they are good for.

local function Learnt(child)
  local plan = Row("child_raise", child.raise or 0)
  if not plan.raise_lvl then return 0 end
  local base = Row("child", child.id).base_attribute[2]
  local grown = Single(Single(Single(plan.attribute_add / tenThousand) + 1) + Single((Row("child_quality", child.quality).raise_add or 0) / tenThousand))
  local whole = Single(grown * base)
  local step = math.floor(Single(Single(whole * Setting("child_atrAdd_period", 0)) * Single(0.01)))
  local result = child.result and Row("child_result", child.result).attribute_add or 0
  return child.progress // Setting("raise_proc_grade", 1) * step + math.floor(Single(Single(whole * result) / tenThousand))
end

--- What all children, at home or grown up, add to the attributes of the player's partners. Two at one stove do half as much
--- again.
function ChildrenAttributes(player)
  local values = {}
  for _, child in ipairs(Children(player)) do
    local talent = Row("child", child.id).base_attribute
    if talent then -- else its kind is no more
      local learnt = Learnt(child)
      values[talent[1]] = (values[talent[1]] or 0) + learnt + (child.wedding and learnt // 2 or 0)
    end
  end
  return values
end

Answer("C2S_GET_CHILD_ATTRIBUTION_TOTAL", function(_, player)
  local sum, score = 0, 0
  for id, value in pairs(ChildrenAttributes(player)) do
    sum, score = sum + value, score + value * Row("attribution", id).score // tenThousand
  end
  return {result = 1, attribution = sum, score = score}
end)
