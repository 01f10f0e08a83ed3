-- Business events: a visitor with a request, and after some time the next.

local function Period() return Setting("event_refresh", 1800) end

local function NewEvent() return {since = Now(), id = Draw("business_event").id or 0} end

local Event = Part("event", NewEvent)

Answer("C2S_NextEventRefreshTime", function(_, player)
  local event = Event(player)
  return {Result = 1, Time = event.since, CurrEventId = event.id}
end)

Answer("C2S_BusinessEventRefresh", function(_, player)
  if Now() < Event(player).since + Period() then Refuse {Msg = "the visitor is still there"} end
  player.event = NewEvent()
  return {Result = 1}
end)
