-- Friends, who wants to be one, and likes. All of it happens between players, whether somebody plays them or not.

-- Texts of the language table.
local enough, isFriend, wasAsked, unknownPlayer, oneself, theirsEnough = 4801, 4802, 4803, 4869, 4870, 4871
local likesGone, likedEnough = 4017, 4018

local mostRequests = 100 -- that wait for an answer; the oldest give way
local ofThisPlayer = 1   -- of the two lists of requests: those that the player has sent

--- The player's friends, the newest last: {id, pid}.
local Friends = Part("friends", function() return {last = 0} end)
--- Who wants to be a friend, the newest last: {id, pid}.
local Requests = Part("friendRequests", function() return {last = 0} end)

local function Find(list, key, value)
  for i, one in ipairs(list) do
    if one[key] == value then return one, i end
  end
end

local function Remove(list, key, value)
  local _, place = Find(list, key, value)
  if place then table.remove(list, place) end
end

local function Add(list, pid)
  Remove(list, "pid", pid)
  list.last = list.last + 1
  list[#list + 1] = {id = list.last, pid = pid}
  return list.last
end

--- How often the player was liked since the day began. Whom nobody plays has guests who do so, too.
function Likes(player) return Today(player).beLiked or (player.likes or 0) // 10 end

--- The likes that guests go by: today's, and those of the neighbours who come for each dish. A restaurant that cooks more is liked more.
function LikesInTown(player)
  local dishes, shops = 0, Shops(player)
  for _, shop in ipairs(shops) do
    for _ in pairs(Dishes(shop, player)) do dishes = dishes + 1 end
  end
  return Likes(player) + Setting("dish_likes", 0) * dishes // #shops
end

function PushLikes(player) Push(player, "S2C_BE_LIKE", {likeCount = LikesInTown(player)}) end

--- What others read about a player in a list.
local function Card(id, player)
  return {
    id = id, pid = player.pid, name = player.name, portrait = Portrait(player), monthCardMap = CardsText(player), score = Score(player),
    beLikeCount = Likes(player),
  }
end

local function Cards(list)
  local cards = {}
  for _, one in ipairs(list) do
    local player = FindPlayer(one.pid)
    if player then cards[#cards + 1] = Card(one.id, player) end
  end
  return cards
end

--- Whether the two are friends.
function AreFriends(player, other) return Find(Friends(player), "pid", other.pid) ~= nil end

local function IsFull(player) return #Friends(player) >= Setting("friends_limit", 50) end

-- Requests --------------------------------------------------------------------------------------------------

--- Whom the player has asked, and who hasn't answered yet.
local Asked = Part("friendsAsked", function() return {} end)

--- The text that says why the player can't ask the other; none when it can.
function ObstacleToAsk(player, other)
  if not other then return unknownPlayer end
  if other == player then return oneself end
  if IsFull(player) then return enough end
  if AreFriends(player, other) then return isFriend end
  if Asked(player)[other.pid] then return wasAsked end
end

local function Forget(asker, other)
  Remove(Requests(other), "pid", asker.pid)
  Asked(asker)[other.pid] = nil
end

--- Whom the player has asked, as the game hears it.
local function AskedList(player)
  local asked = {}
  for i, pid in ipairs(Sorted(Asked(player))) do asked[i] = {id = i, pid = pid} end
  return {result = 1, type = ofThisPlayer, applys = Cards(asked)}
end

-- The asker may ask again.
local function TurnDown(asker, other)
  Forget(asker, other)
  Note(asker)
  Push(asker, "S2C_FriendsApplyList", AskedList(asker))
end

--- The player would like to be the other's friend.
function AskForFriendship(player, other)
  local waiting = Requests(other)
  if #waiting >= mostRequests then
    local oldest = FindPlayer(waiting[1].pid)
    if oldest then TurnDown(oldest, other) else table.remove(waiting, 1) end
  end
  Asked(player)[other.pid] = true
  Add(waiting, player.pid)
  Touch(player) -- it may be a neighbour, who sends no request
  Note(other)
  Push(other, "S2C_NEW_FRIEND_APPLY", {friendPid = player.pid})
end

--- The other would like to be the player's friend, and is from now on.
function AcceptFriend(player, other)
  Forget(other, player)
  Forget(player, other)
  Add(Friends(player), other.pid)
  local id = Add(Friends(other), player.pid)
  Touch(player)
  Note(other)
  Push(other, "S2C_BE_FRIEND", {friend = Card(id, player)})
end

--- Those who wait for the player's answer.
function WhoAsks(player)
  local players = {}
  for _, one in ipairs(Requests(player)) do players[#players + 1] = FindPlayer(one.pid) end
  return players
end

--- Those whose answer the player waits for.
function WhomAsked(player)
  local players = {}
  for _, pid in ipairs(Sorted(Asked(player))) do players[#players + 1] = FindPlayer(pid) end
  return players
end

--- The text that says why the player can't accept the other; none when it can.
function ObstacleToAccept(player, other)
  return AreFriends(player, other) and isFriend or IsFull(player) and enough or IsFull(other) and theirsEnough or nil
end

local function FriendList(player) return {result = 1, friends = Cards(Friends(player))} end
Answer("C2S_FriendList", function(_, player) return FriendList(player) end)

Answer("C2S_FriendApplyList", function(message, player)
  if message.type == ofThisPlayer then return AskedList(player) end
  return {result = 1, type = message.type, applys = Cards(Requests(player))}
end)

Answer("C2S_Friend_Apply", function(message, player)
  local other = FindPlayer(message.targetPid)
  local obstacle = ObstacleToAsk(player, other)
  if obstacle then Refuse {langId = obstacle} end
  AskForFriendship(player, other)
  return {result = 1}
end)

Answer("C2S_DealFriendApply", function(message, player)
  local accept = 1
  local request = Find(Requests(player), "id", message.friendApplyId) or Refuse {langId = 114}
  local other = FindPlayer(request.pid)
  if message.type ~= accept or not other then
    if other then TurnDown(other, player) end
    Remove(Requests(player), "id", request.id)
    return {result = 1}
  end
  local obstacle = ObstacleToAccept(player, other)
  if obstacle then Refuse {langId = obstacle} end
  AcceptFriend(player, other)
  return {result = 1}
end)

Answer("C2S_Delete_Friend", function(message, player)
  local friend = Find(Friends(player), "id", message.id) or Refuse {msg = "no friend of the player's"}
  Remove(Friends(player), "id", friend.id)
  local other = FindPlayer(friend.pid)
  if other then
    Remove(Friends(other), "pid", player.pid)
    Note(other)
    Push(other, "S2C_FriendList", FriendList(other))
  end
  return {result = 1}
end)

-- Likes -----------------------------------------------------------------------------------------------------

--- Whom the player has liked since the day began.
local function Liked(player)
  local today = Today(player)
  today.liked = today.liked or {}
  return today.liked
end

function LikedToday(player, other) return Liked(player)[other.pid] ~= nil end

--- The text that says why the player can't like the other; none when it can. Nobody is liked twice a day.
function ObstacleToLike(player, other)
  local liked, count = Liked(player), 0
  for _ in pairs(liked) do count = count + 1 end
  if other == player or liked[other.pid] or count >= Setting("like_num", 10) then return likesGone end
  if Likes(other) >= Setting("belike_num", 20) then return likedEnough end
end

function Like(player, other)
  Done(player, 903, 1)
  Liked(player)[other.pid] = true
  Today(other).beLiked = Likes(other) + 1
  Touch(player)
  Note(other)
  PushLikes(other)
end

local function PraiseInfo(player)
  return {result = 1, praisesPidSet = ListText(Sorted(Liked(player))), praisesCount = LikesInTown(player)}
end
Answer("C2S_Praise_Info", function(_, player) return PraiseInfo(player) end)

Answer("C2S_Praise", function(message, player)
  local other = FindPlayer(message.PraisePid) or Refuse {msg = "nobody"}
  if ObstacleToLike(player, other) then Refuse {msg = "not today"} end
  Like(player, other)
  return {result = 1}
end)

Answer("C2S_Praise_OneKey", function(_, player)
  local liked, obstacle = {}, nil
  for _, friend in ipairs(Friends(player)) do
    local other = FindPlayer(friend.pid)
    local why = other and ObstacleToLike(player, other)
    if why then
      obstacle = obstacle or not Liked(player)[other.pid] and why or nil
    elseif other then
      Like(player, other)
      liked[#liked + 1] = other.pid
    end
  end
  if #liked == 0 then Refuse {langid = obstacle or likesGone} end
  return {result = 1, likedIdList = liked}
end)

-- A new day begins while somebody plays: yesterday's likes are over.
local SeenDay = Part("likesDay", function(player) return Today(player).day end)
After("C2S_AddTodayOnline", function(_, player)
  if SeenDay(player) == Today(player).day then return end
  player.likesDay = Today(player).day
  Push(player, "S2C_Praise_Info", PraiseInfo(player))
end)
