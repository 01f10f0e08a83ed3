-- The arena lets one fight whom it has offered, as often as a day has fights, and ends its seasons once.
local json = require "rapidjson"
local fight, info, replays = "C2S_ARENA_BATTLE", "C2S_GET_ARENA_INFO", "C2S_GET_ARENA_REPLAY_LIST"
local ladder, top = 1, 9 -- rows of the table "arena_stage"
local player, monster = 1, 2

local strong = {}
for i = 1, 12 do strong[tostring(i)] = {id = 4100 + i, level = 30, quality = 5, favors = 0} end

local function start(stage, more)
  local parts = {partners = strong, arena = {stage = stage, stars = 0, season = 0, opponent = {type = monster, id = 32}}}
  for key, value in pairs(more or {}) do parts.arena[key] = value end
  control {seed = "anna", password = "secret", level = 10, parts = parts}
  login "anna"
  return done(info)
end
local function against(kind, id) return {EnemyType = kind, EnemyId = id} end

register "anna"

-- On the ladder: nobody else than the one who waits there, and no more than five a day, with a rest after three.
equal(start(ladder).Enemy.EnemyId, 32)
for _, other in ipairs {against(monster, 45), against(player, 32), against(player, 9001), against(player, 10001), against(0, 0)} do refused(fight, other) end
equal(done(info).ChallengeCount, 5)
for i = 1, 5 do
  local enemy = done(info).Enemy
  local reply = done(fight, against(enemy.EnemyType, enemy.EnemyId))
  equal(reply.BattleResult, 1)
  if i == 2 then equal(reply.Stage, ladder + 1) end
  enemy = done(info).Enemy
  if i == 3 then
    refused(fight, against(enemy.EnemyType, enemy.EnemyId))
    control {advance = 60}
  end
end
local after = done(info)
equal(after.ChallengeCount, 0)
equal(after.Coin, 100)
refused(fight, against(after.Enemy.EnemyType, after.Enemy.EnemyId))
local told = done(replays).ReplayList[1]
equal(told.LeftPlayerName, "anna")
equal(told.RankListStr, "[]", "places that a fight on the ladder changes")
-- What is watched again comes as a fight's reply.
local function watch(id)
  send("C2S_CAT_ARENA_REPLAY", ('{"ReplayId":%d}'):format(id))
  local received, text = receive()
  equal(received, "S2C_ARENA_BATTLE")
  return json.decode(text)
end
equal(watch(told.ReplayId).LeftPlayer.Name, "anna")
equal(watch(999).Result, 2)
equal(done(info).Coin, 100)

-- Badges buy as much as the shop has.
refused("C2S_ARENASHOP_BUY", {Id = 3, count = 3})
refused("C2S_ARENASHOP_BUY", {Id = 6, count = 1}) -- for those who have come farther
done("C2S_ARENASHOP_BUY", {Id = 3, count = 2})
equal(done("C2S_GET_ARENASHOP_BUY_LIST").ArenaCoin, 20)

-- Whose file is gone waits for nobody.
equal(start(ladder, {opponent = {type = player, id = 12345}}).Enemy.EnemyId ~= 12345, true)

-- At the top, a place is taken from who had it; nobody is there twice.
local list = start(top).RankList
local other = list[#list]
refused(fight, against(player, list[1]))
local places = done(fight, against(player, other)).RankList
equal(#places, #list + 1)
equal(places[#list + 1], other)
local seen = {}
for _, pid in ipairs(places) do
  equal(seen[pid], nil)
  seen[pid] = true
end

-- A season brings one letter, when it is over.
local function letters()
  local count = 0
  for _, letter in ipairs(ask("C2S_GET_MAIL_LIST").MailDataList or {}) do
    if letter.Id > 200 then count = count + 1 end
  end
  return count
end
equal(letters(), 0)
control {advance = 7 * 24 * 3600}
for _ = 1, 2 do
  done(info)
  equal(letters(), 1)
end
control {advance = 7 * 24 * 3600}
done(info)
equal(letters(), 1)
