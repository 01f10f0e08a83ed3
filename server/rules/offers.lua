-- What is sold for money, and what comes with it.

local diamond = 900002
local day = 24 * 3600

-- Cards ------------------------------------------------------------------------------------------------------

--- Until when each of the player's cards holds, by its row in "month_card".
local Cards = Part("monthCards", function() return {} end)
--- The last day for which each card's letter was sent.
local Letters = Part("cardLetters", function() return {} end)

-- A letter for each day that a card holds, also for those on which the player didn't come.
local function SendLetters(player)
  local letters = Letters(player)
  for _, card in ipairs(Rows "month_card") do
    local last = math.min(DayOf(Cards(player)[card.id] or 0) - 1, Today(player).day)
    letters[card.id] = letters[card.id] or Today(player).day - 1
    while letters[card.id] < last do
      SendMail(player, card.mail)
      letters[card.id] = letters[card.id] + 1
    end
  end
end
-- The game reports once a minute.
After("C2S_AddTodayOnline", function(_, player) SendLetters(player) end)

--- Has a card hold once more as long, behind what is left of it.
function ExtendCard(player, id, times)
  SendLetters(player) -- those of a card that has run out meanwhile, too
  local cards, letters = Cards(player), Letters(player)
  if (cards[id] or 0) <= Now() then letters[id] = math.max(letters[id] or 0, Today(player).day - 1) end
  cards[id] = math.max(cards[id] or 0, Now()) + Row("month_card", id).time * day * times
  SendLetters(player)
end

--- The same as the text that the game reads.
function CardsText(player)
  local list = {}
  for i, id in ipairs(Sorted(Cards(player))) do list[i] = ('"%d":%d'):format(id, Cards(player)[id]) end
  return "{" .. table.concat(list, ",") .. "}"
end

-- Purchases --------------------------------------------------------------------------------------------------

--- How often the player has bought each row of "pay".
local Bought = Part("purchases", function() return {} end)

--- Their ids.
function BoughtIds(player) return Sorted(Bought(player)) end

local fund = 3 -- the pay_type; each is bought once

--- Gives what a row of "pay" holds, as if it had been paid for.
function GrantPurchase(player, id)
  local row, bought = Row("pay", id), Bought(player)
  if not row.id or row.pay_type == fund and bought[id] then Refuse() end
  local diamonds = row.award + (bought[id] and row.charge_award or row.fisrt_charge_award)
  bought[id] = (bought[id] or 0) + 1
  Give(player, diamond, diamonds)
  if Row("month_card", id).id then ExtendCard(player, id, 1) end
  CountSpending(player, row.price)
  Push(player, "S2C_PayPropFall", {PayId = id, Props = {{PropId = diamond, PropNum = diamonds}}})
end

-- The present for the first purchase -------------------------------------------------------------------------

local none, taken, waiting = 0, 1, 2
local function FirstPresent(player)
  return #BoughtIds(player) == 0 and none or player.hasFirstPresent and taken or waiting
end

Answer("C2S_FirstPay", function(_, player)
  return {result = 1, BuyedPayids = ListText(BoughtIds(player)), ReceiveAward = FirstPresent(player)}
end)

Answer("C2S_GetFirstPayAward", function(_, player)
  if FirstPresent(player) ~= waiting then Refuse {msg = "nothing waits"} end
  local award = Row("misc_conf", "first_pay_award").value
  for i = 1, #award, 2 do Give(player, award[i], award[i + 1]) end
  player.hasFirstPresent = true
  return {result = 1}
end)
