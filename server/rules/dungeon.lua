-- The cellar: a run each day, through whoever and whatever is down there at night, to the rival. What a party has lost of its
-- stubbornness stays lost until it finds soup; who comes along, what it learns and what it finds in the apron help until the morning.

local monster, upgrade, cure, treasure, card, refresh = 1, 2, 3, 4, 5, 6 -- event_type
local boss, guest = 1, 2 -- who stands opposite
local power, zeal, grace, wit, speed = 5, 7, 8, 9, 10
local entrance = 2005 -- of the table "function"
local places, floors = 3, 11 -- events beside each other; and how many are dealt with before the last one

-- The party ----------------------------------------------------------------------------------------------

--- Today's run: {eaten = what the party has lost, floor, fed, joined = {{id, skill}, …}, learned = {levels by card},
--- places = {by card}, pocket = {buffs}, offer = {buffs to choose from}, row = {events}, beaten = whether the rival was}.
local function Run(player)
  local today = Today(player)
  if not today.cellar then
    NeedLevelFor(player, entrance)
    today.cellar = {eaten = 0, floor = 0, fed = 0, joined = {}, learned = {}, places = {}, pocket = {}, row = {}}
    DealRow(player, today.cellar)
    today.cellar.offer = OfferHelps(today.cellar)
  end
  return today.cellar
end

local function Average(player, field)
  local sum = 0
  for _, partner in ipairs(Partners(player)) do sum = sum + partner[field] end
  return sum // #Partners(player)
end

local function Learn(skill, levels)
  for _ = 1, levels do skill = (Row("skill", skill).next_to or 0) ~= 0 and Row("skill", skill).next_to or skill end
  return skill
end

--- The skills in the order in which they are tried. Who has just come along is asked first, until the player says otherwise.
local function Skills(player, run)
  local order, skills = {}, {}
  local function Add(skill, place)
    local group = Row("skill", skill).group
    order[#order + 1] = {skill = Learn(skill, run.learned[group] or 0), place = run.places[group] or place}
  end
  for i, one in ipairs(run.joined) do Add(one.skill, -i) end
  for i, skill in ipairs(SkillOrder(player)) do Add(skill, 1000 + i) end
  table.sort(order, function(a, b) return a.place < b.place end)
  for i, one in ipairs(order) do skills[i] = one.skill end
  return skills
end

-- The mean level of skills, as the game reckons it.
local function SkillLevel(skills)
  local sum = 0
  for _, skill in ipairs(skills) do sum = sum + Row("skill", skill).level end
  return math.ceil(sum / #skills)
end

local function Help(values, affect)
  local attribute, amount = table.unpack(affect)
  if attribute == power then
    values.share = (values.share or 0) + amount * 100 -- of each dish
  elseif Row("attribution", attribute).attribution_type == 1 then
    values[attribute] = math.floor(values[attribute] * (1 + amount / 100))
  else
    values[attribute] = values[attribute] + amount
  end
end

--- The player's side as it goes into the next duel.
local function Party(player, run)
  local side = PartnersSide(player)
  local stubbornness = side.full / math.max(1, side.values[power])
  local level, quality = Average(player, "level"), Average(player, "quality")
  for _, one in ipairs(run.joined) do
    side.cards[#side.cards + 1] = one.id
    for id, value in pairs(AttributesOf({id = one.id, level = level, quality = quality}, {}, {})) do
      if Row("attribution", id).attribution_type == 1 then side.values[id] = side.values[id] + value end
    end
  end
  side.full = math.max(1, math.floor(side.values[power] * stubbornness))
  side.hp = math.max(0, side.full - run.eaten)
  side.skills = Skills(player, run)
  for _, id in ipairs(run.pocket) do
    local buff = Row("dungeon_buff", id)
    Help(side.values, buff.affect)
    for _, affect in ipairs(buff.with) do Help(side.values, affect) end
  end
  return side
end

-- Events --------------------------------------------------------------------------------------------------

-- Who stands opposite grows with the party, and from floor to floor.
local function Guest(player, run)
  local values = TotalAttributes(player)
  local strength = (values[zeal] + values[grace] + values[wit] + 3 * values[speed]) * (0.42 + 0.03 * run.floor)
  local best, first = 0, 201
  while Row("monster", first + best + 1).warrior and Row("monster", first + best).power_hp < strength * 6.5 do best = best + 1 end
  local step, there = math.random(0, 4), {}
  for place = 1, places do there[run.row[place] and run.row[place].event or 0] = true end
  if there[math.max(0, best - step) % 10 + 1] then step = (step + 1) % 5 end -- nobody comes twice
  local id = first + math.max(0, best - step)
  local full = Row("monster", id).power_hp
  return {event = (id - first) % 10 + 1, enemy = id, kind = guest, hp = full, full = full}
end

-- Nobody has a better appetite than the rival.
local function Rival(player)
  local full = math.floor(PartnersSide(player).full * 3.4)
  return {event = 80, enemy = Row("dungeon_event", 90).value[1], kind = boss, hp = full, full = full}
end

local function Count(run, type)
  local count = 0
  for place = 1, places do
    if run.row[place] and Row("dungeon_event", run.row[place].event).event_type == type then count = count + 1 end
  end
  return count
end

-- Partners who aren't at the restaurant yet, and haven't come along.
local function Strangers(player, run)
  local ids, joined = {}, {}
  for _, one in ipairs(run.joined) do joined[one.id] = true end
  for _, row in ipairs(Rows "card") do
    if not joined[row.id] and not OwnsPartner(player, row.id) then ids[#ids + 1] = row.id end
  end
  return ids
end

local function Three(ids)
  local three = {}
  while #ids > 0 and #three < 3 do three[#three + 1] = table.remove(ids, math.random(#ids)) end
  return three
end

local function CanLearn(player, run)
  for _, skill in ipairs(Skills(player, run)) do
    if (Row("skill", skill).next_to or 0) ~= 0 then return true end
  end
  return false
end

-- How often each kind comes, where it makes sense.
local function Weights(player, run)
  return {
    [monster] = Count(run, monster) < 2 and 50 or 0, [upgrade] = CanLearn(player, run) and 18 or 0, [cure] = run.eaten > 0 and 18 or 0, [treasure] = Count(run, treasure) == 0 and 9 or 0,
    [card] = #Strangers(player, run) > 0 and Count(run, card) == 0 and 20 or 0, [refresh] = Count(run, monster) > 0 and Count(run, refresh) == 0 and 7 or 0,
  }
end

local function Event(type) return {event = Draw("dungeon_event", function(row) return row.event_type == type and row.rate > 0 end).id} end

--- What comes next in a place that has become free; nothing behind the rival.
local function Deal(player, run)
  if run.beaten or run.last then return end
  if run.floor >= floors then
    run.last = true
    return Rival(player)
  end
  if run.eaten >= PartnersSide(player).full and Count(run, cure) == 0 then return Event(cure) end
  local weights, sum = Weights(player, run), 0
  for _, weight in ipairs(weights) do sum = sum + weight end
  local drawn, type = math.random() * sum, 0
  repeat
    type = type + 1
    drawn = drawn - weights[type]
  until drawn < 0 or type == refresh
  if type == monster then return Guest(player, run) end
  local event = Event(type)
  if type == card then event.cards = Three(Strangers(player, run)) end
  return event
end

function DealRow(player, run)
  run.row = {}
  for place = 1, places do run.row[place] = Deal(player, run) or false end
end

--- Three out of the apron's pocket, one of them of a kind with what was taken before.
function OfferHelps(run)
  local taken, ids, fitting = {}, {}, {}
  for _, id in ipairs(run.pocket) do taken[id] = Row("dungeon_buff", id).suits end
  for _, row in ipairs(Rows "dungeon_buff") do
    if not taken[row.id] then
      local list = ids
      for _, suits in pairs(taken) do if suits == row.suits then list = fitting end end
      list[#list + 1] = row.id
    end
  end
  local first = #fitting > 0 and table.remove(fitting, math.random(#fitting))
  local offer = Three(table.move(fitting, 1, #fitting, #ids + 1, ids))
  if first then offer[math.random(#offer)] = first end
  return offer
end

-- Answers --------------------------------------------------------------------------------------------------

local function Told(event)
  if not event then return {EventId = 0} end
  return {
    EventId = event.event, Cards = event.cards,
    Enemy = event.enemy and {Id = event.enemy, Hp = event.hp, HpMax = event.full, Type = event.kind} or nil,
  }
end

local function ToldRow(run)
  local events = {}
  for place = 1, places do events[place] = Told(run.row[place]) end
  return events
end

--- The event in the place that a request names, when it is of the kind that it means.
local function Find(run, message, type)
  local event = run.row[message.EventIndex]
  if not event or run.offer or type and Row("dungeon_event", event.event).event_type ~= type then Refuse {Msg = "nothing like that is there"} end
  return event
end

--- Something else takes the place of an event that is dealt with.
local function GoOn(player, run, place)
  run.floor = run.floor + 1
  run.row[place] = false
  run.row[place] = Deal(player, run) or false
  return Told(run.row[place])
end

Answer("C2S_DUNGEON_INFO", function(_, player)
  local run = Run(player)
  local party = Party(player, run)
  return {
    Result = 1, Events = ToldRow(run), CardNum = #run.joined, Combat = party.hp, CombatMax = party.full, BuffIds = run.offer,
    IsDungeonBossFinish = run.beaten and 1 or 0, CardAverageLevel = Average(player, "level"), CardAverageAdvanced = Average(player, "quality"),
    CardAverageSkills = party.skills, nextRefreshTime = DayBegins(DayOf(Now()) + 1),
  }
end)

-- Who has lost finds soup, for nobody goes to bed hungry; beside the rival's table only once.
local function Console(run, place)
  if Count(run, cure) > 0 or run.consoled == 1 then return end
  if run.row[place].kind == boss then
    local beside = place % places + 1
    for other = 1, places do
      if not run.row[other] then beside = other end
    end
    place, run.consoled = beside, (run.consoled or 0) + 1
  end
  run.row[place] = Event(cure)
end

local function Win(player, run, place)
  if run.row[place].kind == guest then
    run.fed = run.fed + 1
    run.offer = OfferHelps(run)
    return GoOn(player, run, place)
  end
  for _, reward in ipairs(Row("dungeon_event", 90).value2) do Give(player, reward[1], reward[2]) end
  run.beaten = true
  for other = 1, places do
    if other ~= place and run.row[other] and Row("dungeon_event", run.row[other].event).event_type ~= treasure then run.row[other] = false end
  end
  run.row[place] = {event = math.random(45, 46)}
  Done(player, 703)
end

Answer("C2S_DUNGEON_BATTLE_EVENT", function(message, player)
  local run = Run(player)
  local event, party = Find(run, message, monster), Party(player, run)
  if party.hp < 1 then Refuse {Msg = "nobody can eat any more"} end
  local other = MonsterSide(event.enemy)
  other.hp, other.full = event.hp, event.full
  local duel = Duel(party, other)
  run.eaten, event.hp = party.full - party.hp, other.hp
  if duel.won then Win(player, run, message.EventIndex) else Console(run, message.EventIndex) end
  return SidesReply(duel)
end)

Answer("C2S_DUNGEON_CURE_EVENT", function(message, player)
  local run = Run(player)
  local event, full = Find(run, message, cure), Party(player, run).full
  run.eaten = math.max(0, math.min(run.eaten, full) - math.floor(Row("dungeon_event", event.event).value[1] / 100 * full))
  return {Result = 1, NextEvent = GoOn(player, run, message.EventIndex)}
end)

Answer("C2S_DUNGEON_TREASURE_EVENT", function(message, player)
  local run, rewards = Run(player), {}
  for i, reward in ipairs(Row("dungeon_event", Find(run, message, treasure).event).value2) do
    Give(player, reward[1], reward[2])
    rewards[i] = {Id = reward[1], Value = reward[2]}
  end
  return {Result = 1, NextEvent = GoOn(player, run, message.EventIndex), Rewards = rewards}
end)

Answer("C2S_DUNGEON_CARD_EVENT", function(message, player)
  local run = Run(player)
  if not Has(Find(run, message, card).cards, message.CardId) then Refuse {Msg = "somebody else is there"} end
  local level = SkillLevel(Skills(player, run))
  run.joined[#run.joined + 1] = {id = message.CardId, skill = Learn(Row("card", message.CardId).skill, level - 1)}
  return {Result = 1, NextEvent = GoOn(player, run, message.EventIndex), Combat = Party(player, run).full}
end)

Answer("C2S_DUNGEON_UPGRADE_SKILL", function(message, player)
  local run = Run(player)
  Find(run, message, upgrade)
  local skill = Row("skill", message.SkillId)
  if Skills(player, run)[message.Index + 1] ~= message.SkillId or skill.next_to == 0 then Refuse() end
  run.learned[skill.group] = (run.learned[skill.group] or 0) + 1
  return {Result = 1, NextEvent = GoOn(player, run, message.EventIndex), SkillsSort = Skills(player, run)}
end)

Answer("C2S_DUNGEON_REFRESH_EVENT", function(message, player)
  local run = Run(player)
  Find(run, message, refresh)
  if run.last then Refuse {Msg = "the rival stays"} end
  run.floor = run.floor + 1
  DealRow(player, run)
  return {Result = 1, NextEvent = ToldRow(run)}
end)

Answer("C2S_DUNGEON_ABANDON", function(message, player)
  local run = Run(player)
  if Find(run, message).enemy then Refuse {Msg = "who has sat down stays"} end
  return {Result = 1, NextEvent = GoOn(player, run, message.EventIndex)}
end)

Answer("C2S_DUNGEON_BUFF", function(message, player)
  local run = Run(player)
  if not run.offer or message.BuffId ~= 0 and not Has(run.offer, message.BuffId) then Refuse {Msg = "not in the pocket"} end
  if message.BuffId ~= 0 then run.pocket[#run.pocket + 1] = message.BuffId end
  run.offer = nil
  return {Result = 1}
end)

Answer("C2S_DUNGEON_REBORN", function(_, player)
  local run, cost = Run(player), Row("misc_conf", "dungeon_reborn").value
  if run.eaten == 0 or run.beaten then Refuse {Msg = "nobody is full"} end
  Pay(player, {cost})
  run.eaten = 0
  return {Result = 1}
end)

--- Straight to the last table.
Answer("C2S_DUNGEON_SKIP", function(_, player)
  local run = Run(player)
  if run.beaten then Refuse {msg = "it is over"} end
  if not run.last then
    run.floor, run.last, run.row = floors, true, {false, Rival(player), false}
  end
  return {result = 1}
end)

-- The run's own skills and values ----------------------------------------------------------------------------

Answer("C2S_DUNGEON_SKILLS", function(_, player)
  local skills = Skills(player, Run(player))
  return {Result = 1, SkillsSort = skills, SkillCoverage = SkillSummary(skills).coverage}
end)

Answer("C2S_DUNGEON_SKILL_SUMMARY", function(_, player)
  local party = Party(player, Run(player))
  return SummaryReply(party.skills, party.values)
end)

Answer("C2S_DUNGEON_SKILL_EDIT", function(message, player)
  local run, order = Run(player), {}
  for place, skill in ipairs(message.SkillsSort) do order[skill] = place end
  local found = {}
  for _, skill in ipairs(Skills(player, run)) do
    found[Row("skill", skill).group] = order[skill] or Refuse {Msg = "a skill is missing"}
  end
  run.places = found
  return {Result = 1}
end)

Answer("C2S_DUNGEON_ADD_ATTRIBUTES", function(_, player) return LineupReply(player, Party(player, Run(player)).values) end)
