-- The arena at the bridge: a ladder of stages, and above it the list of the best, which neighbours held before anybody played.

local player, monster = 1, 2 -- kinds of opponents
local mostPlaces = 200
local function Challenges() return Setting("arena_challenges", 0) end -- a day
local function Refreshes() return Setting("arena_refreshes", 0) end
local entrance = 1005 -- of the table "function"

--- The players at the top, first place first.
local Ranking = Part("arenaRanking", function()
  local ranking, neighbours = {}, Neighbours()
  for i = #neighbours, #neighbours // 2 + 2, -1 do ranking[#ranking + 1] = neighbours[i].pid end
  return ranking
end)

-- Whose file is gone has no place any more.
local places = Town.arenaRanking or {}
for place = #places, 1, -1 do
  if not FindPlayer(places[place]) then table.remove(places, place) end
end

local function PlaceOf(pid)
  for place, one in ipairs(Ranking(Town)) do
    if one == pid then return place end
  end
end

-- Seasons ----------------------------------------------------------------------------------------------------

--- The present season, and who had which place when the one before ended.
local SeasonsKept = Part("arenaSeasons", function(_, now) return {now = now, places = {}} end)

-- A season begins on a Monday.
local function Length() return Setting("arena_season", 7) end
local function Seasons()
  local now = (Today(Town).day + 3) // Length()
  local seasons = SeasonsKept(Town, now)
  if seasons.now ~= now then
    seasons.now, seasons.places = now, {}
    for place, pid in ipairs(Ranking(Town)) do seasons.places[pid] = place end
    Touch(Town)
  end
  return seasons
end

local function SeasonEnd(season) return DayBegins((season + 1) * Length() - 3) end

--- How far somebody has come: {stage (its row), stars, season, hasFought, opponent = {type, id}, rest (until when)}.
local Arena = Part("arena", function(one)
  return {stage = (Rows "arena_stage"[1] or {id = 0}).id, stars = 0, season = Seasons().now}
end)

local function StageOf(one) return Row("arena_stage", Arena(one).stage) end
local function IsAtTop(one) return StageOf(one).star == 0 end

--- The row of the stage that the player has reached.
function ArenaStage(one) return Arena(one).stage end

local function SeasonLetter(one, place)
  for _, row in ipairs(IsAtTop(one) and place and Rows "arena_rank" or {}) do
    if place <= row.rank[2] then return row.mail_id end
  end
  return 200 + StageOf(one).stage
end

-- Whoever has fought in a season gets a letter when it is over, or when they come back: by the place that they still had.
local function EndSeason(one)
  local arena, seasons = Arena(one), Seasons()
  if arena.season == seasons.now then return end
  local place = seasons.places[one.pid]
  if arena.hasFought then SendMail(one, SeasonLetter(one, place), {tostring(place)}) end
  arena.season, arena.hasFought = seasons.now, false
end
After("C2S_AddTodayOnline", function(_, one)
  if one.arena then EndSeason(one) end
end)

-- Fights -----------------------------------------------------------------------------------------------------

local kept = 15 -- fights that can be watched again

--- The latest fights, newest first, and when a neighbour fought last.
local Fights = Part("arenaFights", function() return {last = 0, neighbours = Now() - 24 * 3600} end)

-- Two sides meet. Who wins against somebody with a better place takes it, and the others move down.
local function Fight(left, right, time)
  local ranking, fights, duel = Ranking(Town), Fights(Town), Duel(left, right)
  local mine, theirs = PlaceOf(left.id), right.type == player and PlaceOf(right.id)
  local isForPlaces = theirs and left.isAtTop and (not mine or mine > theirs)
  fights.last = fights.last + 1
  table.insert(fights, 1, {
    id = fights.last, time = time, won = duel.won, left = left.id, leftName = left.name, right = right.id,
    rightName = right.name, before = ListText(isForPlaces and ranking or {}), reply = SidesReply(duel),
  })
  fights[kept + 1] = nil
  if duel.won and isForPlaces then
    if mine then table.remove(ranking, mine) end
    table.insert(ranking, theirs, left.id)
    ranking[mostPlaces + 1] = nil
  end
  Note(Town)
  return duel
end

local function SideOf(one)
  local side = PartnersSide(one)
  side.isAtTop = PlaceOf(one.pid) ~= nil or IsAtTop(one)
  return side
end

-- The list moves while nobody plays, too: every few hours a neighbour tries somebody a little above.
local pause = 6 * 3600
local function LetNeighboursFight()
  local fights, ranking = Fights(Town), Ranking(Town)
  fights.neighbours = math.max(fights.neighbours, Now() - 4 * pause)
  while Now() - fights.neighbours >= pause and #ranking > 1 do
    fights.neighbours = fights.neighbours + pause
    local place = math.random(2, #ranking)
    local one, other = FindPlayer(ranking[place]), FindPlayer(ranking[math.max(1, place - math.random(3))])
    if one.says then Fight(SideOf(one), SideOf(other), fights.neighbours) end
  end
end

-- Opponents --------------------------------------------------------------------------------------------------

-- Neighbours about as far along as the stage, whoever else has come just as far, and the table's robots.
local function DrawOpponent(one)
  if IsAtTop(one) then return end
  local arena, choice, neighbours = Arena(one), {}, Neighbours()
  local function Add(kind, id)
    local last = arena.opponent
    if not last or last.id ~= id then choice[#choice + 1] = {type = kind, id = id} end
  end
  for i = 2 * arena.stage - 1, math.min(2 * arena.stage + 3, #neighbours) do Add(player, neighbours[i].pid) end
  for _, robot in ipairs(StageOf(one).robot or {}) do Add(monster, robot) end
  for _, other in ipairs(AllPlayers()) do
    if other ~= one and not other.says and (other.arena or {}).stage == arena.stage then Add(player, other.pid) end
  end
  arena.opponent = choice[math.random(#choice)]
end

local function SideAgainst(kind, id)
  if kind == monster then return MonsterSide(id) end
  return SideOf(FindPlayer(id))
end

local function IsThere(opponent) return opponent and (opponent.type == monster or FindPlayer(opponent.id)) end

local function Opponent(one)
  if not IsThere(Arena(one).opponent) then DrawOpponent(one) end
  local opponent = Arena(one).opponent
  local side = SideAgainst(opponent.type, opponent.id)
  return {
    EnemyId = side.id, EnemyType = side.type, Name = side.name, Combat = Strength(side),
    HeadIcon = side.type == player and Portrait(FindPlayer(side.id)) or "", CampId = SkillSummary(side.skills).camp,
    Warrior = side.values[7], King = side.values[8], Wisdom = side.values[9],
  }
end

-- At the top: the next few places above, the player's own, and who follows.
local function Places(one)
  local ranking = Ranking(Town)
  local first = math.max(1, (PlaceOf(one.pid) or #ranking + 1) - 4)
  return table.move(ranking, first, math.min(first + 5, #ranking), 1, {})
end

local function AddOpponents(one, reply)
  if not IsAtTop(one) then
    reply.Enemy = Opponent(one)
    return reply
  end
  reply.Enemies, reply.RankList = {}, Ranking(Town)
  for i, pid in ipairs(Places(one)) do
    local other = FindPlayer(pid)
    reply.Enemies[i] = {Pid = pid, HeadIcon = Portrait(other), Name = other.name, Combat = TotalAttributes(other)[combatAttribute]}
  end
  return reply
end

local function IsOffered(one, kind, id)
  if IsAtTop(one) then return kind == player and id ~= one.pid and Has(Places(one), id) end
  local opponent = Arena(one).opponent
  return opponent ~= nil and opponent.type == kind and opponent.id == id
end

-- Requests ---------------------------------------------------------------------------------------------------

-- Until when the cooks rest: no longer than they should, whatever the clock said when they began.
local function Rest(one)
  local arena = Arena(one)
  arena.rest = math.min(arena.rest or 0, Now() + Setting("arena_challenge_cold_time", 0))
  return arena.rest
end

Answer("C2S_GET_ARENA_INFO", function(_, one)
  EndSeason(one)
  LetNeighboursFight()
  local arena, today = Arena(one), Today(one)
  return AddOpponents(one, {
    Result = 1, EndTime = SeasonEnd(arena.season), Stage = arena.stage, StageStar = arena.stars, Coin = one.arenaCoin or 0,
    ChallengeCount = Challenges() - (today.arenaFights or 0), RefreshCount = Refreshes() - (today.arenaRefreshes or 0),
    cdEndtime = Rest(one),
  })
end)

Answer("C2S_REFRESH_ARENA_LIST", function(message, one)
  if message.IsManual == 1 and not IsAtTop(one) then
    local today = Today(one)
    if (today.arenaRefreshes or 0) >= Refreshes() then Refuse {Msg = "nobody else today"} end
    today.arenaRefreshes = (today.arenaRefreshes or 0) + 1
    DrawOpponent(one)
  end
  return AddOpponents(one, {Result = 1})
end)

-- Counts the fight, and lets the cooks rest after every few.
local function TakeChallenge(one)
  local arena, today = Arena(one), Today(one)
  local count = (today.arenaFights or 0) + 1
  if count > Challenges() then Refuse {Msg = "no more today"} end
  if Now() < Rest(one) then Refuse {Msg = "the cooks are resting"} end
  today.arenaFights = count
  if count % Setting("arena_challenge_cold", Challenges()) == 0 then
    arena.rest = Now() + Setting("arena_challenge_cold_time", 0)
  end
end

local function Climb(one, hasWon)
  local arena, stage = Arena(one), StageOf(one)
  if stage.star == 0 then return end
  arena.stars = arena.stars + (hasWon and 1 or -stage.decrease)
  if arena.stars >= stage.star then
    arena.stage, arena.stars = stage.lvlUp, 0
  elseif arena.stars < 0 then
    local below = Row("arena_stage", stage.front_stage)
    arena.stage, arena.stars = below.id or stage.id, below.id and below.star - 1 or 0
  end
end

Answer("C2S_ARENA_BATTLE", function(message, one)
  NeedLevelFor(one, entrance)
  if not IsOffered(one, message.EnemyType, message.EnemyId) then Refuse {Msg = "nobody waits there"} end
  EndSeason(one)
  TakeChallenge(one)
  local arena = Arena(one)
  local hasWon = Fight(SideOf(one), SideAgainst(message.EnemyType, message.EnemyId), Now()).won
  Climb(one, hasWon)
  arena.hasFought = true
  DrawOpponent(one)
  for _, award in ipairs(StageOf(one)[hasWon and "win_award" or "lose_award"]) do Give(one, award[1], award[2]) end
  local reply = {Stage = arena.stage, StageStar = arena.stars}
  for field, value in pairs(Fights(Town)[1].reply) do reply[field] = value end
  reply.RankList = Ranking(Town)
  return reply
end)

Answer("C2S_GET_ARENA_REPLAY_LIST", function()
  local list = {}
  for i, fight in ipairs(Fights(Town)) do
    list[i] = {
      Timestamp = fight.time, ReplayId = fight.id, BattleResult = fight.won and 1 or 2, LeftPid = fight.left,
      LeftPlayerName = fight.leftName, RightPid = fight.right, RightPlayerName = fight.rightName, RankListStr = fight.before,
    }
  end
  return {Result = 1, ReplayList = list, Timestamp = Now()}
end)

Answer("C2S_CAT_ARENA_REPLAY", function(message)
  for _, fight in ipairs(Fights(Town)) do
    if fight.id == message.ReplayId then return fight.reply end
  end
  Refuse {Msg = "forgotten by now"}
end)

Answer("C2S_GET_ARENARANK_LIST", function()
  local list = {}
  for place, pid in ipairs(Ranking(Town)) do
    local one = FindPlayer(pid)
    list[place] = {
      Pid = pid, Name = one.name, CampId = SkillSummary(SkillOrder(one)).camp, Level = one.level,
      Combat = TotalAttributes(one)[combatAttribute],
    }
  end
  return {Result = 1, RankList = list}
end)

-- The shop ---------------------------------------------------------------------------------------------------

local badges = 1 -- the shop_type

Answer("C2S_GET_ARENASHOP_BUY_LIST", function(_, one)
  local list = {}
  for id, lots in pairs(Today(one).bought or {}) do list[#list + 1] = {Id = id, BuyLimitNum = lots} end
  return {Result = 1, ShopItemList = list, ArenaCoin = one.arenaCoin or 0}
end)

Answer("C2S_ARENASHOP_BUY", function(message, one)
  local offer = Row("shop", message.Id)
  if Arena(one).stage < (offer.condition or 0) then Refuse {Msg = "not come far enough"} end
  Sell(one, offer, message.count, badges)
  return {Result = 1}
end)
