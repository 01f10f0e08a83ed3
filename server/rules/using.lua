-- What items do when they are used.

-- A dish makes a partner better at something; there is a limit for each day.
local function Eat(player, item, count, message)
  local partner, today = Partners(player)[message.TargetId] or Refuse {Msg = "for nobody"}, Today(player)
  local eaten = (today.foodsEaten or 0) + count
  if eaten > Setting("food_eat_limit", 0) then Refuse {Msg = "enough for today"} end
  today.foodsEaten = eaten
  partner.eaten = partner.eaten or {}
  partner.eaten[item.use[1]] = (partner.eaten[item.use[1]] or 0) + item.use[2] * count
end

-- By main and sub type, or main type alone: use(player, item, count, message), once they are taken out of the bag.
local uses = {
  ["1 2"] = function(player, item, count, message) TakePresents(player, item, count, message.TargetId) end,
  ["3"] = Eat,
  ["6 2"] = function(player, item, count) ExtendCard(player, item.use[1], count) end,
  ["6 3"] = DrinkVim,
  ["6 4"] = function(player, item, count, message) FeedEnergy(player, item, count, message.position) end,
}

Answer("C2S_PropUse", function(message, player)
  local item, count = Row("item", message.PropId), Amount(message.PropNum, 10000)
  local kind = tostring(item.main_type or 0)
  local use = uses[kind .. " " .. (item.sub_type or 0)] or uses[kind] or Refuse {Msg = "of no use by itself"}
  if Owned(player, item.id) < count then Refuse {Msg = "not enough"} end
  use(player, item, count, message)
  Give(player, item.id, -count)
  return {Result = 1, useFoodCount = Today(player).foodsEaten, monthCardMap = CardsText(player)}
end)
