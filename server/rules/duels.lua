-- Duels: two sides take turns at feeding each other until one of them gives in. Everything that fights uses this:
--
--   local duel = Duel(PartnersSide(player), MonsterSide(id))
--   if duel.won then … end                 -- the left side won
--   return ChapterReply(duel)              -- an S2C_ChapterBattle
--   local reply = SidesReply(duel)         -- the fields that S2C_DUNGEON_BATTLE_EVENT and S2C_ARENA_BATTLE share
--
-- A side is {id, type, name, cards, skills, hp, full, values}: values by attribute, skills in the order in which they
-- are tried. Change of it what a run or a rank changes, before the duel. Afterwards hp is what it has left.
--
-- What counts: who is quicker begins. A dish is as good as all kinds together, but a skill is three times as good as its
-- own kind, so skills should suit the side. Each time a single draw decides: the skills' chances lie one after the other,
-- and what lies beyond a hundred never comes. So a good order has the best four in front.

local player, monster = 1, 2
local normal, skilled, bright = 1, 2, 3 -- how a bite is played

-- Attributes. The rates from crit on are in ten-thousandths.
local power, zeal, grace, wit, speed, lips, calm = 5, 7, 8, 9, 10, 11, 12
local crit, critMore, back, backMore, recover, steal, stealMore = 13, 14, 15, 16, 17, 18, 19
local openLips, unsettle, noBack, extra = 20, 21, 22, 23
local kinds = {zeal, wit, grace} -- as skills and camps number them

local columns = {
  [zeal] = "warrior", [grace] = "king", [wit] = "wisdom", [speed] = "speed", [lips] = "hedge", [calm] = "defense",
  [crit] = "crit_rate", [critMore] = "crit_damage", [back] = "reflex_rate", [backMore] = "reflex_damage",
  [recover] = "recover_damage", [steal] = "vam_rate", [stealMore] = "vam_damage", [openLips] = "hedge_ignore",
  [unsettle] = "defense_ignore", [noBack] = "reflex_ignore", [extra] = "abuse_damage",
}

-- Sides ------------------------------------------------------------------------------------------------------

--- How stubborn partners are: the better the cooks, the pickier the mouths.
local stubbornness = 4

--- All the player's partners.
function PartnersSide(owner)
  local cards, values = {}, TotalAttributes(owner)
  for i, partner in ipairs(Partners(owner)) do cards[i] = partner.id end
  local hp = math.max(1, values[power] * stubbornness)
  return {
    id = owner.pid, type = player, name = owner.name, cards = cards, skills = SkillOrder(owner), values = values,
    hp = hp, full = hp,
  }
end

--- A row of the table "monster".
function MonsterSide(id)
  local row, values = Row("monster", id), {}
  for attribute, column in pairs(columns) do values[attribute] = row[column] or 0 end
  local hp = math.max(1, row.power_hp or 1)
  return {
    id = id, type = monster, name = row.monster_name or "", cards = {}, skills = row.skill_group or {},
    values = values, hp = hp, full = hp,
  }
end

--- How strong a side is, as partners' strength is counted.
function Strength(side) return side.full // stubbornness end

-- Skills -----------------------------------------------------------------------------------------------------

--- What a side's skills are like together: {rates = {by kind, in percent}, coverage, camp}. Those that never come, because others
--- fill the chance, don't count. The camp is 0 when too few are of one kind.
function SkillSummary(skills)
  local count, served, summary = {0, 0, 0}, 0, {rates = {0, 0, 0}, coverage = 0, camp = 0}
  for _, id in ipairs(skills) do
    if summary.coverage == 100 then break end
    local row = Row("skill", id)
    if count[row.skill_type] then count[row.skill_type] = count[row.skill_type] + 1 end
    served = served + 1
    summary.coverage = math.min(100, summary.coverage + (row.trigger_rate or 0))
  end
  for kind, number in ipairs(count) do
    summary.rates[kind] = served > 0 and number * 100 // served or 0
    local best = summary.rates[summary.camp] or 0
    if summary.rates[kind] >= (Row("camp_affect", kind).condition or 101) and summary.rates[kind] > best then
      summary.camp = kind
    end
  end
  return summary
end

-- What the camp adds: a share of its kind's points, in percent of what it helps.
local function AddCamp(values, skills)
  local camp = SkillSummary(skills).camp
  for _, affect in ipairs(Row("camp_affect", camp).affect or {}) do
    local percent = math.min(50, values[kinds[camp]] * affect[2] / 100)
    local bonus = affect[1] == power and "share" or affect[1]
    values[bonus] = (values[bonus] or 0) + percent * 100
  end
end

local function Choose(skills)
  local chance = math.random() * 100
  for _, id in ipairs(skills) do
    local skill = Row("skill", id)
    chance = chance - (skill.trigger_rate or 0)
    if chance < 0 then return skill end
  end
end

-- Plain dishes have names, too: one for each kind, and a side offers what it is best at.
local function PlainDish(values)
  local best = 1
  for kind, attribute in ipairs(kinds) do
    if values[attribute] > values[kinds[best]] then best = kind end
  end
  return Row("skill", best)
end

-- Bites ------------------------------------------------------------------------------------------------------

local function Happens(rate) return math.random() * 10000 < rate end
local function Share(value, rate) return math.floor(value * rate / 10000) end

-- Who begins gives half a spoon. The longer it takes, the hungrier everybody is; nobody holds out for forty bites.
local patience, longest = 12, 40
local function Hunger(bite) return bite == 1 and 0.5 or 1 + math.max(0, bite - patience) * 0.15 end

-- The actor's values, with what the skill adds for this bite. What it adds to power are percent of the dish.
local function With(values, skill)
  local now = setmetatable({}, {__index = values})
  for _, affect in ipairs(skill and skill.affect or {}) do
    if affect[1] == power then
      now.share = (values.share or 0) + affect[2] * 100
    else
      now[affect[1]] = values[affect[1]] + affect[2]
    end
  end
  return now
end

local function Bite(actor, target, number)
  local skill = Choose(actor.skills)
  local mine, theirs = With(actor.values, skill), target.values
  local bite = {
    by = actor, skill = (skill or PlainDish(mine)).id or 0, kind = skill and skilled or normal,
    hurt = 0, rehurt = 0, cure = 0, blood = 0,
  }
  local dodge = 10000 * theirs[lips] / math.max(1, theirs[lips] + 4 * mine[speed]) - mine[openLips]
  bite.dodged = number < longest and Happens(dodge)
  if not bite.dodged then
    local dish = skill and kinds[skill.skill_type] and 3 * mine[kinds[skill.skill_type]] or mine[zeal] + mine[grace] + mine[wit]
    local resistance = theirs[calm] * math.max(0, 1 - mine[unsettle] / 10000)
    local worth = dish * (1 + (mine.share or 0) / 10000) * dish / math.max(1, dish + resistance)
    if Happens(mine[crit]) then
      bite.kind = bright
      worth = worth * (1.5 + mine[critMore] / 10000)
    end
    worth = worth * (0.9 + 0.2 * math.random()) * Hunger(number) + mine[extra]
    bite.hurt = number < longest and math.max(1, math.floor(worth)) or target.hp
    target.hp = math.max(0, target.hp - bite.hurt)
    if target.hp > 0 and Happens(theirs[back] - mine[noBack]) then
      bite.rehurt = math.min(actor.hp, Share(bite.hurt, 2000 + theirs[backMore]))
      actor.hp = actor.hp - bite.rehurt
    end
    if actor.hp > 0 and Happens(mine[steal]) then
      bite.blood = math.max(0, math.min(actor.full - actor.hp, Share(bite.hurt, 2000 + mine[stealMore])))
      actor.hp = actor.hp + bite.blood
    end
  end
  if actor.hp > 0 and actor.hp < actor.full then
    bite.cure = Share(actor.full - actor.hp, math.min(10000, mine[recover]))
    actor.hp = actor.hp + bite.cure
  end
  bite.own, bite.other = actor.hp, target.hp
  return bite
end

--- Has two sides feed each other: {left, right, won, bites}.
function Duel(left, right)
  local duel = {left = left, right = right, bites = {}, leftStart = left.hp, rightStart = right.hp}
  for _, side in ipairs {left, right} do
    side.values = setmetatable({}, {__index = side.values})
    AddCamp(side.values, side.skills)
  end
  local actor, target = left, right
  if right.values[speed] > left.values[speed] then actor, target = right, left end
  while left.hp > 0 and right.hp > 0 do
    duel.bites[#duel.bites + 1] = Bite(actor, target, #duel.bites + 1)
    actor, target = target, actor
  end
  duel.won = right.hp <= 0
  return duel
end

-- Replies ----------------------------------------------------------------------------------------------------

local function Result(duel) return duel.won and 1 or 2 end

function ChapterReply(duel)
  local acts, values = {}, duel.left.values
  for i, bite in ipairs(duel.bites) do
    acts[i] = {
      ActioneType = bite.by.type, Actione = bite.by.id, Hurt = bite.hurt, Rehurt = bite.rehurt, Cure = bite.cure,
      AttackType = bite.kind, SkillId = bite.skill, BloodVolume = bite.own, EnemyBloodVolume = bite.other,
      BeDodge = bite.dodged and 1 or 0, VamBlood = bite.blood,
    }
  end
  return {
    Result = 1, Acts = acts, Warrior = values[zeal], King = values[grace], Wisdom = values[wit], Speed = values[speed],
    InitBloodVolume = duel.leftStart, InitEnemyBloodVolume = duel.rightStart, End = Result(duel),
  }
end

function SidesReply(duel)
  local function Described(side, start)
    local values = side.values
    return {
      EnemyId = side.id, EnemyType = side.type, Warrior = values[zeal], King = values[grace], Wisdom = values[wit],
      Speed = values[speed], Name = side.name, CardList = side.cards, Combat = start,
    }
  end
  local actions = {}
  for i, bite in ipairs(duel.bites) do
    actions[i] = {
      Round = bite.by == duel.left and 1 or 2, Id = bite.by.id, Hurt = bite.hurt, Rehurt = bite.rehurt, Cure = bite.cure,
      ActionType = bite.kind, SkillId = bite.skill, HP = bite.own, EnemyHP = bite.other,
      BeDodge = bite.dodged and 1 or 0, Blood = bite.blood,
    }
  end
  return {
    Result = 1, Actions = actions, LeftPlayer = Described(duel.left, duel.leftStart),
    RightPlayer = Described(duel.right, duel.rightStart), LeftPlayerHP = duel.left.full,
    RightPlayerHP = duel.right.full, BattleResult = Result(duel),
  }
end
