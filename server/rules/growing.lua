-- How partners grow: levels, stars and their skill.

--- The player's partner of that card; refuses when there is none.
function PartnerOf(player, card)
  for _, partner in ipairs(Partners(player)) do
    if partner.id == card then return partner end
  end
  Refuse {Msg = "nobody of that name is here"}
end

local function Add(price, cost)
  if cost and cost[1] then price[#price + 1] = cost end
end

-- Several levels at once never lead past a limit.
Answer("C2S_CardLvUp", function(message, player)
  local partner, rounds, price = PartnerOf(player, message.CardId), Amount(message.Rounds, Setting("card_levels_at_once", 1)), {}
  for level = partner.level + 1, partner.level + rounds do
    local growth = Row("card_grow", level)
    if not growth.level then Refuse {Msg = "the last level"} end
    local limit = growth.break_cost or {}
    if rounds > 1 and #limit > 0 then Refuse {Msg = "past a limit"} end
    Add(price, growth.lvlup_cost)
    for _, cost in ipairs(limit) do Add(price, cost) end
  end
  Pay(player, price)
  partner.level = partner.level + rounds
  return {Result = 1}
end)

Answer("C2S_CardAdvUp", function(message, player)
  local partner = PartnerOf(player, message.CardID)
  local stars = Row("card_advanced", partner.quality + 1)
  if not stars.level then Refuse {Msg = "all stars"} end
  Pay(player, {stars.lvlup_cost})
  partner.quality = stars.level
  return {Result = 1}
end)

Answer("C2S_UpgradeCardSkill", function(message, player)
  local skill = Row("skill", message.SkillID)
  local partner = PartnerOf(player, skill.group)
  if SkillOf(partner) ~= skill.id or (skill.next_to or 0) == 0 then Refuse {Msg = "not to be learnt"} end
  Pay(player, {skill.update_cost})
  partner.skill = skill.next_to
  return {Result = 1}
end)
