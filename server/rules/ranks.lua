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

--- Everybody with a value on that board, the best first: {player, value}.
local function Ranking(board)
  local ranking = {}
  for _, player in ipairs(AllPlayers()) do
    local value = boards[board](player)
    if value > 0 then ranking[#ranking + 1] = {player = player, value = value} end
  end
  table.sort(ranking, function(a, b)
    if a.value ~= b.value then return a.value > b.value end
    return a.player.pid < b.player.pid
  end)
  return ranking
end

--- The player's place among today's rushes; 0 when it has none.
function FeverPlace(player)
  for place, one in ipairs(Ranking "fever") do
    if one.player == player then return place end
  end
  return 0
end

-- One visit a day for each board.
local function VisitsLeft(player, board)
  return Today(player).boards and Today(player).boards[board] and 0 or 1
end

-- `names` are the fields of an entry; all boards but the first are sent with the best last.
local function Board(request, board, names, reply)
  local function Entry(player, value) return {[names[1]] = player.pid, [names[2]] = player.name, [names[3]] = value} end
  Answer(request, function(_, player)
    local ranking, rows = Ranking(board), {}
    local count = math.min(#ranking, longest)
    for i = 1, count do
      rows[board == "force" and i or count + 1 - i] = Entry(ranking[i].player, ranking[i].value)
    end
    return reply(rows, Entry(player, boards[board](player)), VisitsLeft(player, board))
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
