-- What brings partners closer: a few talks a day, and presents.

local function TalksLeft(player) return Setting("card_interact_time", 0) - (Today(player).talks or 0) end

Answer("C2S_DailyInteractNum", function(_, player) return {Result = 1, InteractNum = TalksLeft(player)} end)

Answer("C2S_AddCardFavors", function(message, player)
  local partner = PartnerOf(player, message.CardId)
  if TalksLeft(player) < 1 then Refuse {Msg = "enough for today"} end
  local today = Today(player)
  today.talks = (today.talks or 0) + 1
  partner.favors = partner.favors + Setting("card_interact_add", 0)
  return {Result = 1, Favors = partner.favors}
end)

--- Gives a partner presents that are paid for already. `key` is the partner's place among the player's.
function TakePresents(player, item, count, key)
  local partner = Partners(player)[key] or Refuse {Msg = "a present for nobody"}
  partner.favors = partner.favors + item.use[1] * count
end
