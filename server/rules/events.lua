-- Business events: a visitor with a wish, and after some time the next.

-- How a choice ends, as the event's choice_result says.
local takeAway, guest, decline, fight = 1, 2, 3, 6

local function Period() return Setting("event_refresh", 1800) end

--- Who has called since everybody last had: a list of ids.
local Callers = Part("callers", function() return {} end)

-- Whether a duel with them is open. The steps of their table are twice as strong each.
local function IsMatch(player, monster)
  local share = Row("monster", monster).power_hp / PartnersSide(player).full
  return share >= 0.65 and share < 1.3
end

-- Everybody calls before somebody calls again.
local function NewEvent(player)
  local function IsNew(row)
    for _, id in ipairs(Callers(player)) do
      if id == row.id then return false end
    end
    return not row.monster_id or IsMatch(player, row.monster_id)
  end
  local event = Draw("business_event", IsNew)
  if not event.id then
    player.callers = {}
    event = Draw("business_event", IsNew)
  end
  table.insert(Callers(player), event.id)
  return {since = Now(), id = event.id or 0}
end

--- The latest visitor: {since, id}; the id is 0 once it has its answer.
local Event = Part("event", NewEvent)
--- What an earlier one left behind: {id, till}.
local LatestBuff = Part("businessBuff", function() return {id = 0, till = 0} end)

-- It lasts no longer than it should, whatever the clock said when it began.
local function Buff(player)
  local buff = LatestBuff(player)
  buff.till = math.min(buff.till, Now() + (Row("business_buff", buff.id).time or 0))
  return buff
end

--- What a visitor's favour adds to takings just now, in percent.
function BusinessRate(player) return Now() < Buff(player).till and Row("business_buff", Buff(player).id).effect or 0 end

Answer("C2S_NextEventRefreshTime", function(_, player)
  local event, buff = Event(player), Buff(player)
  return {
    Result = 1, Time = event.since, CurrEventId = event.id, BuffIds = Now() < buff.till and {buff.id} or {},
    reGetTime = buff.till,
  }
end)

Answer("C2S_BusinessEventRefresh", function(_, player)
  if Now() < Event(player).since + Period() then Refuse {Msg = "the visitor is still there"} end
  player.event = NewEvent(player)
  return {Result = 1}
end)

local function Leave(player)
  Event(player).id = 0
  Done(player, 909)
end

-- What the visitor asks for: a dish and a number of portions. Nothing, when the restaurant knows none of the dishes.
local function Request(event, result, id)
  if id == 0 then return end
  for _, known in ipairs(event.event_cost or {}) do
    if known == id then
      return table.unpack(result == takeAway and Row("take_out", id).takeout_request or Row("special_customer", id).request)
    end
  end
  Refuse {Result = 0, Msg = "no such wish"}
end

-- Coins as dear as the whole order, counted where the dish is done best.
local function Thanks(player, dish, count)
  local price = Row("food", dish).price[1][2]
  for _, shop in ipairs(Shops(player)) do price = math.max(price, DishPrice(player, shop, dish) or 0) end
  return Setting("business_event_gold_num", 0) * count * price
end

-- The game pays the dishes when it hears of success, and takes a consolation when it doesn't. The gold follows as coins.
local function Serve(player, event, result, id)
  local dish, count = Request(event, result, id)
  local bag = Bag(player)
  if dish and (bag[dish] or 0) >= count then
    bag[dish] = bag[dish] - count
    Owe(player, Thanks(player, dish, count))
    return 1
  end
  if event.failed_bonus then Give(player, event.failed_bonus[1], event.failed_bonus[2]) end
  return 2
end

-- 0 is an answer that comes too late or that nobody offered: the game lets the player choose again.
Answer("C2S_UserEventSelect", function(message, player)
  local current, choice, result = Event(player), message.dialogIndex, message.ChoiceResult
  local event = Row("business_event", current.id)
  if current.id ~= message.eventId or (event.choice_result or {})[choice] ~= result then
    Refuse {Result = 0, Msg = "no such choice"}
  end
  if result >= fight then return {Result = 1} end  -- the duel ends it
  local outcome = 1
  if result == takeAway or result == guest then
    outcome = Serve(player, event, result, message.TakeOutId)
  elseif result ~= decline then
    local buff = Row("business_buff", event.buff_bonus[choice])
    player.businessBuff = {id = buff.id, till = Now() + buff.time}
  end
  Leave(player)
  return {Result = outcome}
end)

Answer("C2S_BusinessBattle", function(message, player)
  local current = Event(player)
  local event = Row("business_event", current.id)
  if
    current.id ~= message.eventId or message.ChoiceResult < fight
    or (event.choice_result or {})[message.dialogIndex] ~= message.ChoiceResult
  then
    Refuse {Msg = "no such duel"}
  end
  local duel = Duel(PartnersSide(player), MonsterSide(event.monster_id))
  local bonus = duel.won and event.succeed_bonus or event.failed_bonus
  if bonus then Give(player, bonus[1], bonus[2]) end
  Leave(player)
  return ChapterReply(duel)
end)
