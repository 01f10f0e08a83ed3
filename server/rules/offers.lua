-- What is given for paying.

--- Until when each of the player's cards holds, by its row in "month_card".
local Cards = Part("monthCards", function() return {} end)

--- Has a card hold once more as long, behind what is left of it.
function ExtendCard(player, id, times)
  local cards = Cards(player)
  cards[id] = math.max(cards[id] or 0, Now()) + Row("month_card", id).time * 24 * 3600 * times
end

--- The same as the text that the game reads.
function CardsText(player)
  local list = {}
  for i, id in ipairs(Sorted(Cards(player))) do list[i] = ('"%d":%d'):format(id, Cards(player)[id]) end
  return "{" .. table.concat(list, ",") .. "}"
end

-- Nothing can be bought here yet.
Answer("C2S_FirstPay", function() return {result = 1, BuyedPayids = "[]"} end)
