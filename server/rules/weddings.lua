-- Weddings: grown-up children of two homes join their stoves. A child is offered, to everybody or to a single player, and who has
-- another that burns as warm takes the offer.

-- A message holds no more. Of couples the latest are told, of others the eldest.
local mostCouples, mostOthers, mostOffers = 150, 80, 60
local raisingTakes = 4 * 24 * 3600 -- until a neighbour has the next one to offer

--- The child's offer {since, to (0: anybody)}, while it stands.
local function OfferOf(child)
  local offer = child.offer
  return offer and offer.since + Setting("child_sale_time", 0) >= Now() and offer or nil
end

local function LooksForSomebody(child) return not child.wedding and Row("child_result", child.result).marry == 1 end

local function Find(player, cid)
  for _, child in ipairs(GrownUp(player)) do
    if child.cid == cid and LooksForSomebody(child) then return child end
  end
  Refuse {Msg = "nobody here who could marry"}
end

-- The player's children whose offers stand.
local function Offered(player)
  local offered = {}
  for _, child in ipairs(GrownUp(player)) do
    if not child.wedding and OfferOf(child) then offered[#offered + 1] = child end
  end
  return offered
end

-- The lists ------------------------------------------------------------------------------------------------

local function Entry(child)
  return {
    Id = child.id, Cid = child.cid, Name = child.name or "", Raise = child.raise or 0, Quality = child.quality, AdultResult = child.result,
  }
end

local function First(list, most) return table.move(list, 1, math.min(#list, most), 1, {}) end

local function Latest(couples)
  table.sort(couples, function(a, b)
    if a.MarriageDate ~= b.MarriageDate then return a.MarriageDate < b.MarriageDate end
    return a.Child.Cid < b.Child.Cid
  end)
  return table.move(couples, math.max(#couples - mostCouples, 0) + 1, #couples, 1, {})
end

Answer("C2S_GET_MARRIAGE_LIST", function(_, player)
  local reply = {Result = 1, UnMarriedList = {}, MarriedList = {}, SingleList = {}}
  for _, child in ipairs(GrownUp(player)) do
    local entry, wedding = Entry(child), child.wedding
    if wedding then
      local family = FindPlayer(wedding.pid)
      table.insert(reply.MarriedList, {
        Child = entry, Partner = wedding.spouse, PartnerUserName = family and family.name or "", MarriageDate = wedding.at,
      })
    elseif LooksForSomebody(child) then
      local offer = OfferOf(child) or {since = 0, to = 0}
      entry.GlobalMarryTime, entry.appointPid = offer.since, offer.to
      table.insert(reply.UnMarriedList, entry)
    else
      table.insert(reply.SingleList, entry)
    end
  end
  reply.UnMarriedList, reply.SingleList = First(reply.UnMarriedList, mostOthers), First(reply.SingleList, mostOthers)
  reply.MarriedList = Latest(reply.MarriedList)
  return reply
end)

-- Those whom nobody plays have one child at a time to offer, each on its own hour.
local function OfferOfNeighbour(neighbour)
  local grown = GrownUp(neighbour)
  local child = grown[#grown]
  if child and child.wedding then
    if Now() - child.wedding.at < raisingTakes then return end
    child = nil
  end
  if child and OfferOf(child) then return end
  child = child or RaisedBy(neighbour, 1 + (neighbour.pid + #grown) % #Rows "child_quality")
  child.offer = {since = Now() - neighbour.pid * 1777 % (Setting("child_sale_time", 0) // 2), to = 0}
  Touch(neighbour)
end

Answer("C2S_GET_GLOBAL_MARRIAGE_LIST", function(message, player)
  local own = Find(player, message.Cid)
  for _, neighbour in ipairs(Neighbours()) do OfferOfNeighbour(neighbour) end
  local reply, newest = {Result = 1, MarriageList = {}, appointList = {}}, {}
  for _, other in ipairs(AllPlayers()) do
    for _, child in ipairs(other ~= player and Offered(other) or {}) do
      local entry = Entry(child)
      entry.UserName, entry.UserPid = other.name, other.pid
      if child.offer.to == player.pid then
        table.insert(reply.appointList, entry)
      elseif child.offer.to == 0 and child.quality == own.quality then
        newest[#newest + 1] = {entry = entry, since = child.offer.since, pid = other.pid, cid = child.cid}
      end
    end
  end
  table.sort(newest, function(a, b)
    if a.since ~= b.since then return a.since > b.since end
    return a.pid ~= b.pid and a.pid < b.pid or a.pid == b.pid and a.cid < b.cid
  end)
  for i, one in ipairs(First(newest, mostOffers)) do reply.MarriageList[i] = one.entry end
  reply.appointList = First(reply.appointList, mostOffers)
  return reply
end)

-- Offers ---------------------------------------------------------------------------------------------------

-- Whoever is asked by name finds a letter: one a day from each family, however often it changes its mind.
local function Tell(other, player, child)
  local today = Today(player)
  today.proposed = today.proposed or {}
  if other.says or today.proposed[other.pid] then return end
  today.proposed[other.pid] = true
  SendMail(other, 310, {player.name, child.name})
  Note(other)
end

Answer("C2S_SET_GLOBAL_MARRY", function(message, player)
  local child, to = Find(player, message.Cid), message.appointPid
  if OfferOf(child) then Refuse {Msg = "it is offered already"} end
  local other = FindPlayer(to)
  if to == player.pid or (to ~= 0 and not other) then Refuse {Msg = "nobody to offer it to"} end
  child.offer = {since = Now(), to = to}
  if other then Tell(other, player, child) end
  return {Result = 1, GlobalMarryTime = child.offer.since}
end)

Answer("C2S_CANCEL_GLOBAL_MARRY", function(message, player)
  Find(player, message.Cid).offer = nil
  return {Result = 1}
end)

-- Weddings -------------------------------------------------------------------------------------------------

local function Join(player, child, family, spouse)
  child.offer = nil
  child.wedding = {at = Now(), pid = family.pid, spouse = Entry(spouse)}
  Done(player, 602)
  if not player.says then SendMail(player, 300 + child.quality, {child.name}) end
end

--- The player's child marries the other's, who hears of it.
function Marry(player, child, other, spouse)
  Join(player, child, other, spouse)
  Join(other, spouse, player, child)
  Touch(player)
  Note(other)
  Push(other, "S2C_BE_MARRY", {result = 1})
end

--- Somebody in a neighbour's home who can marry the player's child of this quality, and isn't promised to another family.
function SpouseAtHome(neighbour, quality, player)
  for _, child in ipairs(GrownUp(neighbour)) do
    local offer = OfferOf(child)
    local isPromised = offer and offer.to ~= 0 and offer.to ~= player.pid
    if child.quality == quality and LooksForSomebody(child) and not isPromised then return child end
  end
  return RaisedBy(neighbour, quality)
end

Answer("C2S_GET_MARRY", function(message, player)
  local child, other = Find(player, message.Cid), FindPlayer(message.TargetPid)
  if not other or other == player then Refuse {Msg = "nobody to marry"} end
  local spouse = Find(other, message.TargetCid)
  local offer = OfferOf(spouse)
  if not offer or (offer.to ~= 0 and offer.to ~= player.pid) then Refuse {Msg = "it isn't offered"} end
  if spouse.quality ~= child.quality then Refuse {Msg = "one is warmer"} end
  Marry(player, child, other, spouse)
  return {Result = 1, TargetCid = spouse.cid, MarriageDate = child.wedding.at}
end)

--- A neighbour offers a child by name to somebody whose own is as warm and has nobody in view. Tells whether there is such a one.
function Propose(neighbour, player)
  for _, child in ipairs(GrownUp(player)) do
    if LooksForSomebody(child) and not OfferOf(child) then
      local spouse = SpouseAtHome(neighbour, child.quality, player)
      spouse.offer = {since = Now(), to = player.pid}
      Touch(neighbour)
      Tell(player, neighbour, spouse)
      return true
    end
  end
  return false
end

--- How often children of the two have married.
Answer("C2S_FRIEND_MARRY_COUNT", function(message, player)
  local count = 0
  for _, child in ipairs(GrownUp(player)) do
    if child.wedding and child.wedding.pid == message.friendPid then count = count + 1 end
  end
  return {result = 1, marryCount = count}
end)
