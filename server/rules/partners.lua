-- The player's partner cards and what they are good for.

combatAttribute = 5
local rate = 2 -- the attribution_type of what is no plain value

-- The lowest level that a table of levels has.
local function FirstLevel(name) return (Rows(name)[1] or {level = 1}).level end

--- Adds a card; its place in the list is its key for as long as the player lives.
function AddPartner(partners, id)
  partners[#partners + 1] = {
    id = id, level = FirstLevel "card_grow", quality = FirstLevel "card_advanced", favors = 0,
  }
end

-- Those whom the tables name; else the plainest card for each post, and one to spare.
local function StartPartners()
  local cards, partners, taken = Rows "card", {}, {}
  for _, id in ipairs(Row("misc_conf", "first_partners").value or {}) do AddPartner(partners, id) end
  if #partners > 0 then return partners end
  table.sort(cards, function(a, b)
    if a.color ~= b.color then return a.color < b.color end
    return a.id < b.id
  end)
  for _, card in ipairs(cards) do
    local kind = taken[card.card_type] and "spare" or card.card_type
    if not taken[kind] then AddPartner(partners, card.id) end
    taken[kind] = true
  end
  return partners
end

--- The owned cards in the order in which they came: {id, level, quality, favors}, and what dishes and talents have added, by attribute: eaten, learned.
Partners = Part("partners", StartPartners)

function OwnsPartner(player, id)
  for _, partner in ipairs(Partners(player)) do
    if partner.id == id then return true end
  end
  return false
end

-- What the card has by itself; bonds is BondRates(player). Rates are in ten-thousandths.
local function OwnAttributes(partner, bonds)
  local values = Attribution(Row("card", partner.id))
  local rates = Attribution(Row("card_growth", partner.id))
  for _, row in ipairs {Row("card_grow", partner.level), Row("card_advanced", partner.quality)} do
    for id, value in pairs(Attribution(row)) do
      values[id] = (values[id] or 0) + (rates[id] or 0) * value // 10000
    end
  end
  local cooking = values[combatAttribute] or 0
  values[combatAttribute] = cooking + cooking * (bonds[partner.id] or 0) // 10000
  return values
end

-- What dishes and talents have added.
local function Gained(partner)
  local sums = {}
  for _, gains in ipairs {partner.eaten or {}, partner.learned or {}} do
    for id, value in pairs(gains) do sums[id] = (sums[id] or 0) + value end
  end
  return sums
end

--- The attributes of the partner with what it wears, 0 where it has none; worn is WornEquipment(player), bonds BondRates(player).
function AttributesOf(partner, worn, bonds)
  local values = setmetatable(OwnAttributes(partner, bonds), {__index = function() return 0 end})
  if worn[partner.id] then
    for id, value in pairs(EquipmentAttributes(worn[partner.id])) do values[id] = values[id] + value end
  end
  for id, value in pairs(Gained(partner)) do values[id] = values[id] + value end
  return values
end

-- The same as the game reads it.
local function GainedText(partner)
  local gained, pairs = Gained(partner), {}
  for i, id in ipairs(Sorted(gained)) do pairs[i] = ("[%d,%d]"):format(id, gained[id]) end
  return table.concat(pairs, ";")
end

--- What all partners are good at together: the sums of plain values, and the means of rates. The children help.
function TotalAttributes(player)
  local sums, worn, bonds = setmetatable({}, {__index = function() return 0 end}), WornEquipment(player), BondRates(player)
  for _, partner in ipairs(Partners(player)) do
    for id, value in pairs(AttributesOf(partner, worn, bonds)) do sums[id] = sums[id] + value end
  end
  for id, value in pairs(sums) do
    if Row("attribution", id).attribution_type == rate then sums[id] = value // #Partners(player) end
  end
  for id, value in pairs(ChildrenAttributes(player)) do sums[id] = sums[id] + value end
  return sums
end

Answer("C2S_UserCardInfo", function(_, player)
  local cards, worn, bonds, workplaces = {}, WornEquipment(player), BondRates(player), Workplaces(player)
  for i, partner in ipairs(Partners(player)) do
    local values = AttributesOf(partner, worn, bonds)
    cards[i] = {
      CardID = partner.id, Level = partner.level, Quality = partner.quality, Favors = partner.favors,
      ShopPid = workplaces[partner.id] or 0, Extend = values[1], Cook = values[2], Waiter = values[3],
      Shopowner = values[4],
    }
  end
  return {Result = 1, LisCard = cards}
end)

Answer("C2S_CardScoreFrom", function(_, player)
  local cards, worn, bonds = {}, WornEquipment(player), BondRates(player)
  for key, partner in ipairs(Partners(player)) do
    local piece = worn[partner.id] or {}
    cards[key] = {
      cardCombat = OwnAttributes(partner, bonds)[combatAttribute] or 0, cardKeyId = key, cardFavors = partner.favors,
      cardId = partner.id, cardLv = partner.level, cardAdv = partner.quality, equipId = piece.id,
      equipEnhance = piece.enhance, equipStar = piece.star, RefiningData = piece.id and RefiningText(piece),
      foodEffect = GainedText(partner),
    }
  end
  return {result = 1, CardScoreFroms = cards}
end)

--- The level of the skill that the partner knows by now.
function SkillOf(partner) return partner.skill or Row("card", partner.id).skill end

-- Whose skill comes when, by card; who isn't named comes last.
local SkillPlaces = Part("skillPlaces", function() return {} end)

--- Each partner's skill, in the order in which they are tried in duels.
function SkillOrder(player)
  local places, order, skills = SkillPlaces(player), {}, {}
  for i, partner in ipairs(Partners(player)) do
    order[i] = {place = places[partner.id] or 1000 + i, skill = SkillOf(partner)}
  end
  table.sort(order, function(a, b) return a.place < b.place end)
  for i, one in ipairs(order) do skills[i] = one.skill end
  return skills
end

AnswerAbout("C2S_UserSkillSort", function(_, player, whom)
  local skills = SkillOrder(whom or player)
  return {Result = 1, SkillsSort = skills, SkillCoverage = SkillSummary(skills).coverage}
end)

Answer("C2S_SkillEdit", function(message, player)
  local places, wanted = {}, {}
  for place, skill in ipairs(message.SkillsSort) do wanted[skill] = place end
  for _, partner in ipairs(Partners(player)) do
    places[partner.id] = wanted[SkillOf(partner)] or Refuse {Msg = "a skill is missing"}
  end
  player.skillPlaces = places
  return {Result = 1}
end)

--- What a party's skills and attributes are like together, as an S2C_SkillSummary.
function SummaryReply(skills, values)
  local summary = SkillSummary(skills)
  return {
    Result = 1, SwordsmanRate = summary.rates[1], SageRate = summary.rates[2], KingRate = summary.rates[3],
    SkillCoverage = summary.coverage, CampID = summary.camp, CriticalHit = values[13], BackInjuryRate = values[15],
    SuckingBloodRate = values[18], IgnoreDodge = values[20], IgnoreDefense = values[21], IgnoreBackInnjure = values[22],
  }
end

Answer("C2S_SkillSummary", function(_, player) return SummaryReply(SkillOrder(player), TotalAttributes(player)) end)

local function Named(names, values)
  local reply = {Result = 1}
  for id, name in pairs(names) do reply[name] = values[id] end
  return reply
end

local shopNames = {"SaleTime", "CookSpeed", "TipsRate", "CollectLimit"}
Answer("C2S_CookAttr", function(_, player) return Named(shopNames, TotalAttributes(player)) end)

local lineupNames = {
  [combatAttribute] = "FightPower", [7] = "Warrior", [8] = "King", [9] = "Wisdom", [10] = "Speed", [11] = "Hedge",
  [12] = "Defense", [13] = "CritRate", [14] = "CritDamage", [15] = "ReflexRate", [16] = "ReflexDamage",
  [17] = "RecoverDamage", [18] = "VamRate", [19] = "VamDamage", [20] = "HedgeIgnore", [21] = "DefenseIgnore",
  [22] = "ReflexIgnore", [23] = "AbuseDamage",
}

--- What a player's party is good at, as an S2C_LineupAttributes.
function LineupReply(player, values)
  local reply = Named(lineupNames, values)
  reply.Pid = player.pid
  return reply
end

AnswerAbout("C2S_LineupAttributes", function(_, player, whom)
  return LineupReply(whom or player, TotalAttributes(whom or player))
end)
