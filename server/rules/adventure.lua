-- The way upriver, and who waits on it.

local steps = 20 -- of a chapter
local happensAfter = {[6] = 1, [13] = 2} -- steps, and which of the chapter's events comes then

--- How far the player has come: {chapter, step, lost (duels in this chapter), events = {{id, eid}, …}, last (eid)}.
local Way = Part("way", function() return {chapter = 1, step = 0, lost = 0, events = {}, last = 0} end)

--- How many of grandmother's friends have given in.
function FriendsFed(player) return Way(player).chapter - 1 end

--- Whether all of them have, so that the way has come to its end.
function HasArrived(player) return not Row("main_chapter", Way(player).chapter).chap_id end

local function Progress(way) return way.step * 100 // steps end

--- What a step costs, as the game shows it: less for who is stronger than recommended, more for who is weaker.
function StepPrice(combat, row)
  local item, base = table.unpack(row.push_cost)
  local fix, limit = Row("misc_conf", "chap_cost_fix").value, Row("misc_conf", "chap_fiX_limit").value
  local function Change(which, difference, part)
    if part == 0 then return 0 end
    return math.min(Single(Single(fix[which] / 100) * (difference // part)), limit[which])
  end
  local change = 0
  if combat > row.recommed then change = Change(1, combat - row.recommed, row.recommed // 100) / -100 end
  if combat < row.recommed then change = Change(2, row.recommed - combat, combat // 100) / 100 end
  return {{item, math.floor((change + 1) * base)}}
end

-- What happens after a step, if anything. It waits until the player has chosen.
local function Happen(way)
  local row = Row("chapter_event", way.chapter * 10 + (happensAfter[way.step] or 0))
  if not row.id then return end
  way.last = way.last + 1
  return {id = row.id, eid = way.last}
end

local function Forward(way, player)
  local row = Row("main_chapter", way.chapter)
  if not row.chap_id or way.step >= steps then Refuse {Msg = "the way ends here", OperateType = 1, LoseTimes = way.lost} end
  Pay(player, StepPrice(TotalAttributes(player)[combatAttribute], row))
  way.step = way.step + 1
  Give(player, row.push_award[1], row.push_award[2])
  if Progress(way) % (100 // Setting("period_grade", 1)) == 0 then Give(player, row.award_grade[1], row.award_grade[2]) end
end

local asks, walks = 0, 1 -- what the request is for

Answer("C2S_AdventureForward", function(message, player)
  local way, event = Way(player), nil
  if message.OperateType == walks then
    Forward(way, player)
    event = Happen(way)
  elseif message.OperateType ~= asks then
    Refuse()
  end
  local reply = {
    Result = 1, OperateType = message.OperateType, ChapterID = way.chapter, ChapterProgress = Progress(way),
    LoseTimes = way.lost, eventDataList = table.move(way.events, 1, #way.events, 1, {}), eventData = event,
  }
  way.events[#way.events + 1] = event
  return reply
end)

Answer("C2S_CHOICE_CHAPTER_EVENT", function(message, player)
  local events = Way(player).events
  for i, event in ipairs(events) do
    local reward = event.eid == message.eid and event.id == message.id and Row("chapter_event", event.id).reward[message.index]
    if reward then
      table.remove(events, i)
      Give(player, reward[1], reward[2])
      return {result = 1}
    end
  end
  Refuse {msg = "no such choice"}
end)

-- A duel costs twice as much after the first defeat, and more after each.
Answer("C2S_ChapterBattle", function(_, player)
  local way = Way(player)
  local row = Row("main_chapter", way.chapter)
  if not row.chap_id or way.step < steps then Refuse {Msg = "nobody is there yet"} end
  Pay(player, {row.battle_cost}, way.lost > 0 and way.lost * 2 or 1)
  local duel = Duel(PartnersSide(player), MonsterSide(row.moster_id))
  if duel.won then
    Give(player, row.battle_award[1], row.battle_award[2])
    way.chapter, way.step, way.lost = way.chapter + 1, 0, 0
  else
    way.lost = way.lost + 1
  end
  return ChapterReply(duel)
end)
