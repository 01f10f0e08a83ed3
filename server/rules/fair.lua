-- The food fair: each day offers some themes, and tickets to hold a fair on them.

local ticket, themesADay = 900014, 3

--- The best level at which one of the player's shops knows a dish.
local function BestLevel(player, dish)
  local best = 0
  for _, shop in ipairs(Shops(player)) do best = math.max(best, Dishes(shop, player)[dish] or 0) end
  return best
end

local function CanCook(player, fair)
  for _, demand in ipairs(fair.cost_2) do
    if BestLevel(player, demand[1]) < demand[2] then return false end
  end
  return true
end

-- Themes that weren't held today, by chance. If there is one that the player can cook for, it comes first.
local function Offer(player, held)
  local themes = {}
  for _, fair in ipairs(Rows "fair") do
    if not Has(held, fair.fair_id) then table.insert(themes, math.random(#themes + 1), fair) end
  end
  for i, fair in ipairs(themes) do
    if CanCook(player, fair) then
      table.insert(themes, 1, table.remove(themes, i))
      break
    end
  end
  local offer = {}
  for i = 1, math.min(themesADay, #themes) do offer[i] = themes[i].fair_id end
  return offer
end

-- What is on today: {offer, held}, lists of themes.
local function Fairs(player)
  local today = Today(player)
  today.fairs = today.fairs or {offer = Offer(player, {}), held = {}}
  return today.fairs
end

-- First thing in the morning, so that tickets out of letters come on top.
AfterAny(function(player)
  local today = Today(player)
  if today.hasTickets then return end
  today.hasTickets = true
  Give(player, ticket, math.max(Setting("fair_tickets", 0) - Owned(player, ticket), 0))
end)

local paid = 1

Answer("C2S_ExhibitionRefresh", function(message, player)
  local fairs = Fairs(player)
  if message.IsRefresh == paid then
    local offer = Offer(player, fairs.held)
    if #offer == 0 then Refuse {Msg = "all themes were held today"} end
    Pay(player, {Row("misc_conf", "fair_refresh").value})
    fairs.offer = offer
  end
  return {Result = 1, TicketNum = Owned(player, ticket), ExhibitionsID = fairs.offer, ExhibitedID = fairs.held}
end)

Answer("C2S_ThemeResult", function(message, player)
  local fairs, fair = Fairs(player), Row("fair", message.ThemeID)
  if not Has(fairs.offer, fair.fair_id) or Has(fairs.held, fair.fair_id) then Refuse {Msg = "the theme isn't on offer"} end
  if not CanCook(player, fair) then Refuse {Msg = "a dish is missing"} end
  Pay(player, {fair.cost_1})
  fairs.held[#fairs.held + 1] = fair.fair_id
  local result, profits = Draw "fair_result", {}
  local function Earn(awards, percent, evenNothing)
    for _, award in ipairs(awards) do
      local count = award[2] * percent // 100
      if count > 0 or evenNothing then profits[#profits + 1] = ListText {award[1], count} end
      Give(player, award[1], count)
    end
  end
  Earn(fair.award_1, result.award_1_rate, true)
  Earn(fair.award_2, result.award_2_rate)
  return {Result = 1, Profits = profits, ResultFairID = result.result_fair_id}
end)
