-- The boards: who is strongest, best loved, quickest today, and most comfortable.

local entrance = 2006 -- of the table "function"
local longest = 50 -- places that a board shows

-- Whom nobody plays has rushes as well: an evening's takings, other ones each day.
local function FeverOf(player)
  local today = Today(player)
  if player.says and not today.feverBest then
    today.feverBest = player.level * (220 + (player.pid * 37 + today.day * 101) % 180)
  end
  return today.feverBest or 0
end

local boards = {
  force = function(player) return TotalAttributes(player)[combatAttribute] end,
  score = Score,
  fever = FeverOf,
  comfort = Comfort,
}

-- What is known of everybody by board; of rushes on a single day. Reckoning takes long, so it is done again only for who has changed.
local known, knownOn = {}, nil

local function Forget(player)
  for _, values in pairs(known) do values[player] = nil end
end
WhenTouched(Forget)

--- The values on a board by player. Whoever asks may have changed just now.
local function Values(board, asker)
  local day = DayOf(Now())
  if day ~= knownOn then known.fever, knownOn = nil, day end
  Forget(asker)
  known[board] = known[board] or {}
  local values = known[board]
  for _, player in ipairs(AllPlayers()) do values[player] = values[player] or boards[board](player) end
  return values
end

--- The best with a value on that board: {player, value}. Of equals the older player comes first.
local function Ranking(board, asker)
  local ranking, values = {}, Values(board, asker)
  for _, player in ipairs(AllPlayers()) do
    local value, place = values[player], #ranking
    if value > 0 and (place < longest or value > ranking[place].value) then
      while place > 0 and value > ranking[place].value do place = place - 1 end
      table.insert(ranking, place + 1, {player = player, value = value})
      ranking[longest + 1] = nil
    end
  end
  return ranking
end

--- The player's place among today's rushes; 0 when it has none.
function FeverPlace(player)
  local values, place = Values("fever", player), 1
  if values[player] == 0 then return 0 end
  for _, other in ipairs(AllPlayers()) do
    local isBefore = values[other] > values[player] or values[other] == values[player] and other.pid < player.pid
    if isBefore then place = place + 1 end
  end
  return place
end

-- One visit a day for each board.
local function VisitsLeft(player, board)
  return Today(player).boards and Today(player).boards[board] and 0 or 1
end

-- `names` are the fields of an entry; all boards but the first are sent with the best last.
local function Board(request, board, names, reply)
  local function Entry(player, value) return {[names[1]] = player.pid, [names[2]] = player.name, [names[3]] = value} end
  Answer(request, function(_, player)
    local ranking, rows = Ranking(board, player), {}
    for i, one in ipairs(ranking) do rows[board == "force" and i or #ranking + 1 - i] = Entry(one.player, one.value) end
    return reply(rows, Entry(player, known[board][player]), VisitsLeft(player, board))
  end)
end

Board("C2S_GET_RANK_LIST", "force", {"Pid", "UserName", "Value"}, function(rows, own, visits)
  return {Result = 1, VisitNum = visits, RankList = rows, UserRanking = own}
end)
Board("C2S_ScoreRanking", "score", {"pid", "Name", "Score"}, function(rows, own, visits)
  return {result = 1, visitNum = visits, rankings = rows, myranking = own}
end)
Board("C2S_COMFORT_RANKING", "comfort", {"pid", "name", "value"}, function(rows, own, visits)
  return {result = 1, visitNum = visits, rankings = rows, myranking = own}
end)
Board("C2S_GET_FEVER_RANK_LIST", "fever", {"pid", "name", "value"}, function(rows, own)
  return {result = 1, rankList = rows, userRank = own}
end)

local function Visit(request, board, success)
  Answer(request, function(_, player)
    NeedLevelFor(player, entrance)
    if VisitsLeft(player, board) < 1 then Refuse {msg = "visited today"} end
    local today, reward = Today(player), Row("misc_conf", "visit_reward").value
    today.boards = today.boards or {}
    today.boards[board] = true
    Give(player, reward[1], reward[2])
    return success
  end)
end
Visit("C2S_VISIT_RANK_PLAYER", "force", {Result = 1})
Visit("C2S_VisitScores", "score", {result = 1})
Visit("C2S_VISIT_COMFORT", "comfort", {result = 1})
