-- What the neighbours do while somebody plays: they answer, ask and like, each in its own time. They go by the same
-- rules as everybody.

local firstLevel = 2     -- from which on they take notice of a restaurant
local mostWaiting = 2    -- who would like to be a friend and has no answer yet

-- The minute of the player's day at which a neighbour gets round to it.
local function IsTime(player, neighbour, latest)
  local today = Today(player)
  return (today.online or 0) // 60 >= 1 + (neighbour.pid * 7 + today.day) % latest
end

local function AnswerRequests(player)
  for _, neighbour in ipairs(WhomAsked(player)) do
    if neighbour.says and IsTime(player, neighbour, 6) and not ObstacleToAccept(neighbour, player) then AcceptFriend(neighbour, player) end
  end
end

-- One a day would like to know the player: whoever has a restaurant like the player's.
local function Ask(player)
  local today = Today(player)
  if today.wasAsked or (today.online or 0) < 180 or #WhoAsks(player) >= mostWaiting then return end
  local nearest, distance
  for _, neighbour in ipairs(Neighbours()) do
    local far = math.abs(neighbour.level - player.level)
    if not ObstacleToAsk(neighbour, player) and (not nearest or far < distance) then nearest, distance = neighbour, far end
  end
  today.wasAsked = true
  if nearest then AskForFriendship(nearest, player) end
end

-- Friends like the player on some days, and whom the player liked mostly returns it.
local function ReturnLikes(player)
  local day = Today(player).day
  for _, neighbour in ipairs(Neighbours()) do
    local mood = (neighbour.pid + day) % 3
    local wants = LikedToday(player, neighbour) and mood > 0 or AreFriends(player, neighbour) and mood == 0
    if wants and IsTime(player, neighbour, 15) and not ObstacleToLike(neighbour, player) then Like(neighbour, player) end
  end
end

-- Whoever is asked for a wedding says yes after a while. A child that anybody may marry isn't left waiting for long either.
local thinksFor, leavesToOthers = 120, 2 * 3600
local function JoinStoves(player)
  for _, child in ipairs(GrownUp(player)) do
    local offer = child.offer -- also one that ran out while the player was away
    if offer then
      local waited, neighbour = Now() - offer.since, FindPlayer(offer.to)
      if offer.to == 0 and waited >= leavesToOthers then neighbour = Neighbours()[1 + (child.cid * 7 + Today(player).day) % #Neighbours()] end
      if neighbour and neighbour.says and waited >= thinksFor then Marry(neighbour, SpouseAtHome(neighbour, child.quality, player), player, child) end
    end
  end
end

-- Now and then a friend has thought of the player's child: one a day at most.
local function ProposeWedding(player)
  local today = Today(player)
  for _, neighbour in ipairs(today.wasProposedTo and {} or Neighbours()) do
    local thinksOfIt = (neighbour.pid + today.day) % 5 == 0 and AreFriends(player, neighbour)
    if thinksOfIt and IsTime(player, neighbour, 10) and Propose(neighbour, player) then
      today.wasProposedTo = true
      return
    end
  end
end

-- The game reports once a minute.
After("C2S_AddTodayOnline", function(_, player)
  if player.level < firstLevel then return end
  AnswerRequests(player)
  Ask(player)
  ReturnLikes(player)
  JoinStoves(player)
  ProposeWedding(player)
end)
