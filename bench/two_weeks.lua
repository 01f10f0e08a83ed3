-- Three weeks of somebody who comes three times a day: what is new each day, what there is to claim, what is worth having and within
-- reach, and what the gold went into. The restaurants are played on the screen; of walks, duels and presents the server is asked directly,
-- as the game would. DAYS=3 shows the beginning only, PLAYER=thrifty another character.
--   tools/player/run release --script bench/two_weeks.lua
include "../tests/play/shared/account.lua"
include "../tests/play/shared/keeper.lua"
local json = require "rapidjson"
local days = tonumber(os.getenv "DAYS" or 21)

-- saves: the share of what comes in that is laid aside for a larger restaurant. ventures: how much of a day's takings goes upriver.
-- spends: the share of the purse for which a single piece or building is improved. cheap: what a dish may cost at most, as long as there
-- is something to save for.
local characters = {
  usual = { saves = 0.5, ventures = 1 / 3, spends = 0.05 },
  all = { saves = 0.5, ventures = 1 / 3, spends = 0.05, learns_all = true },
  thrifty = { saves = 0.9, ventures = 1 / 6, spends = 0.05, cheap = 3000 },
  greedy = { saves = 0, ventures = 100, spends = 1 }, -- always the dearest thing that he has gold for
}
local me = characters[os.getenv "PLAYER" or "usual"]

local tables = {}
local function rows(name)
  tables[name] = tables[name] or dofile("content/lua/tables/" .. name .. ".lua")
  return tables[name]
end
local function row(name, id)
  for _, one in ipairs(rows(name)) do
    if (one.id or one.level or one.chap_id) == id then return one end
  end
  return {}
end

-- Asking the server -------------------------------------------------------------------------------------------

local ids, askers = {}, {} -- of requests, and how each names the player
for _, file in ipairs { "account", "player", "partners", "premises", "adventure", "arena", "commerce", "social", "family", "restaurant", "customers" } do
  local text = assert(io.open("schema/" .. file .. ".proto")):read "a"
  for name, id, fields in text:gmatch "message (C2S_[%w_]+) {%s+option %(request_id%) = (%d+)([^}]*)" do
    ids[name], askers[name] = tonumber(id), fields:match "int32 ([Pp]id) ="
  end
end

--- The server's answer, or nil when it refuses.
local function ask(request, message)
  local id = ids["C2S_" .. request] or error("there is no request " .. request, 2)
  local answer = counterpart("C2S_" .. request)
  local fields = { [askers["C2S_" .. request]] = player().Pid }
  for name, value in pairs(message or {}) do fields[name] = value end
  local before = #received(answer)
  state(("NetManager.Send(%d, %q)"):format(id, json.encode(fields)))
  local all
  wait_for(function() all = received(answer) return #all > before end, 3, "an answer to " .. request)
  local reply = all[#all]
  return (reply.Result or reply.result) == 1 and reply or nil
end

--- Asks as long as it is granted, and at most so often. Gives how often it was.
local function repeat_ask(most, request, message)
  for times = 1, most do
    if not ask(request, message) then return times - 1 end
  end
  return most
end

local function level() return player().Level end
local function is_open(const)
  for _, feature in ipairs(rows "function") do
    if feature.const == const then return level() >= feature.lvl_limit end
  end
end

-- What there is to claim --------------------------------------------------------------------------------------

local claimed
local function claim(what, count)
  if count > 0 then claimed[what] = (claimed[what] or 0) + count end
end

local function claim_tasks()
  if not is_open "dailyTask" then return end
  local count = 0
  for _, task in ipairs(rows "daily_task") do count = count + repeat_ask(1, "FINISH_DAILY_TASK", { TaskId = task.id }) end
  claim("tasks", count)
  count = 0
  for _, chest in ipairs(rows "daily_award") do count = count + repeat_ask(1, "FINISH_DAILY_AWARD", { DailyAwardId = chest.id }) end
  claim("chests", count)
end

local function claim_achievements()
  if not is_open "achievement" then return end
  for _, task in ipairs(ask("ACHIEVEMENT_TASK_INFO").AchievementTasks) do
    local step = row("achievement", task.Id)
    while step.id and repeat_ask(1, "FINISH_ACHIEVEMENT_TASK", { TaskId = step.id }) == 1 do
      claim("achievements", 1)
      step = row("achievement", step.next_to)
    end
  end
end

local letters = {}
local function claim_letters()
  local with_gifts = {}
  for _, letter in ipairs(ask("GET_MAIL_LIST").MailDataList or {}) do
    letters[row("mail", letter.Id).title] = true
    if row("mail", letter.Id).items and letter.State ~= 3 then with_gifts[#with_gifts + 1] = letter.Mid end
  end
  if #with_gifts > 0 and ask("RECEIVE_MAIL", { MidList = with_gifts }) then claim("letters", #with_gifts) end
end

local function claim_everything()
  claim("till", repeat_ask(1, "GetOfflineRevenue"))
  claim("calendar", repeat_ask(1, "Sign"))
  ask "SevenDayLogin"
  for day = 1, 7 do claim("seven days", repeat_ask(1, "GetLoginAward", { day = day })) end
  for _, award in ipairs(rows "online_award") do claim("time online", repeat_ask(1, "OnlineAward", { id = award.id })) end
  claim_tasks()
  claim_achievements()
  claim_letters()
  if is_open "lottery_sys" then claim("draws", repeat_ask(20, "LotteryDraw", { DrawNum = 1 })) end
end

local earned, takings -- at the tables, today: in all, and in each restaurant

-- Partners, and where they go ---------------------------------------------------------------------------------

local function partners()
  local list = state "(function() local list = {} for id in pairs(player().DicCardLevel) do list[#list + 1] = id end return list end)()"
  table.sort(list)
  return list
end

local function grow_partners()
  repeat_ask(20, "GO_DATE")
  for _, card in ipairs(partners()) do ask("CardAdvUp", { CardID = card }) end
  for round = 1, 10 do -- five favourites, and the others more slowly
    local raised = 0
    for place, card in ipairs(partners()) do
      if place <= 5 or round % 3 > 0 then raised = raised + repeat_ask(1, "CardLvUp", { CardId = card, Rounds = 1 }) end
    end
    if raised == 0 then return end
  end
end

local function is_fully_grown() return not row("role_grow", level() + 1).level end

-- Some of what comes in is laid aside for the next larger restaurant.
local laid_aside, counted = 0, 0
local function to_spend()
  local gold = player().Gold
  laid_aside = math.min(laid_aside + math.max(gold - counted, 0) * me.saves // 1, gold)
  counted = gold
  if is_fully_grown() then laid_aside = 0 end
  return gold - laid_aside
end

--- As far as some of what the day has brought leads. For a duel he waits until he is as strong as recommended; who loses tries again tomorrow.
local function go_upriver()
  local least = math.max(0, player().Gold - earned * me.ventures)
  while player().Gold > least do
    local way = ask("AdventureForward", { OperateType = 0 })
    if not way or way.ChapterID > #rows "main_chapter" then return end
    for _, event in ipairs(way.eventDataList or {}) do ask("CHOICE_CHAPTER_EVENT", { id = event.id, eid = event.eid, index = 1 }) end
    if way.ChapterProgress < 100 then
      if not ask("AdventureForward", { OperateType = 1 }) then return end
    else
      if player().Combat < row("main_chapter", way.ChapterID).recommed then return end
      ask "ChapterBattle"
      if ask("AdventureForward", { OperateType = 0 }).ChapterID == way.ChapterID then return end
    end
  end
end

local function fight()
  for _ = 1, 5 do
    local arena = ask "GET_ARENA_INFO"
    local enemy = arena.Enemy or {}
    if not ask("ARENA_BATTLE", { EnemyId = enemy.EnemyId or (arena.Enemies or { {} })[1].Pid, EnemyType = enemy.EnemyType or 1 }) then return end
  end
end

local night, ways = assert(loadfile "bench/shared/night.lua")(function(_, request, message)
  return ask("DUNGEON_" .. request, message) or error("the cellar refuses " .. request, 0)
end, row)

local function work_in_quarter()
  ask "UnlockBuilding"
  local idle = partners()
  for type = 1, 10 do
    local building
    for _, one in ipairs(ask "UserBuildingInfo".buildList or {}) do
      if one.id // 100 == type then building = one end
    end
    if not building then ask("BuildingLvUp", { id = type * 100 + 1 }) end
    local better = building and not me.cheap and row("building", building.id + 1) or {}
    if better.type == type and better.lvl_up[1][2] < player().Gold * me.spends and ask("BuildingLvUp", { id = building.id }) then
      building.id = better.id
      claim("built", 1)
    end
    if building then
      claim("harvests", repeat_ask(1, "CompleteProduction", { id = building.id }))
      while #idle > 0 and not ask("SetBuildingCard", { id = building.id, cardId = table.remove(idle) }) do end
    end
  end
end

local function raise_children()
  for _, child in ipairs(ask "GET_CHILDREN".Children or {}) do
    if child.Name == "" then ask("SET_CHILD_NAME", { Cid = child.Cid, Name = "小栗子", Raise = 1 }) end
    ask("CHILD_RAISE", { Cid = child.Cid, Rounds = 10000, IsOneKey = true })
  end
end

-- Everybody wears what there is, and the first ones learn what insight is enough for.
local function equip_and_teach()
  local list, free = partners(), {}
  local pieces = ask "GET_ALL_EQUIP".Equips or {}
  for _, piece in ipairs(pieces) do
    for place, card in ipairs(list) do
      if card == piece.CardId then table.remove(list, place) break end
    end
    if (piece.CardId or 0) == 0 then free[#free + 1] = piece.Eid end
  end
  for place, eid in ipairs(free) do
    if list[place] then ask("PUT_ON_EQUIP", { CardId = list[place], Eid = eid }) end
  end
  if not is_open "talent" then return end
  for _, talent in ipairs(rows "talent_tree") do
    if talent.group <= 4 then repeat_ask(talent.limit, "TalentUpgrade", { SkillID = talent.id }) end
  end
end

--- Skills, letters and partners for what there is of badges and keepsakes, ingredients, fairs, better equipment.
local function buy_for_partners()
  local here = partners()
  for _, card in ipairs(here) do
    for skill = 1, 2 do ask("UpgradeCardSkill", { SkillID = card * 10 + skill }) end
  end
  if is_open "arena" then repeat_ask(5, "ARENASHOP_BUY", { Id = 3, count = 1 }) end
  for _, offer in ipairs(rows "shop") do
    if offer.shop_type == 3 then ask("PropExchange", { ShopItemId = offer.id, ShopItemNum = 1 }) end
    if offer.id > 100 and offer.shop_type == 2 and offer.cost[2] * 200 < player().Gold and state(("SysHelper.GetAppointPropNum(%d)"):format(offer.award[1])) < 25 then
      repeat_ask(offer.buy_limit, "PropExchange", { ShopItemId = offer.id, ShopItemNum = 1 })
    end
  end
  if is_open "exhibition" then
    for _, theme in ipairs((ask("ExhibitionRefresh", { IsRefresh = 0 }) or {}).ExhibitionsID or {}) do claim("fairs", repeat_ask(1, "ThemeResult", { ThemeID = theme })) end
  end
  for _, piece in ipairs(ask "GET_ALL_EQUIP".Equips or {}) do
    local better = row("equip_enhance", (piece.Enhance or 0) + 1)
    if better.id and (piece.CardId or 0) > 0 and better.cost[2] < player().Gold * me.spends then ask("UPGRADE_EQUIP_ENHANCE", { Eid = piece.Eid }) end
  end
end

local function go_out(hour)
  grow_partners()
  equip_and_teach()
  buy_for_partners()
  if is_open "building" then work_in_quarter() end
  if is_open "raise" then raise_children() end
  if is_open "explore" then
    for walk = #rows "explore", 1, -1 do repeat_ask(9, "Explore", { MapID = walk }) end
  end
  if is_open "arena" and hour >= 12 then fight() end
  if is_open "adventure" and hour >= 18 then go_upriver() end
  if is_open "dungeon" and hour >= 18 then pcall(night, nil, ways[1]) end
  state "Net_Helps.SendMsgBackpack() Net_Helps.SendMsgUserCardInfo()"
  wait(0.5)
end

-- The restaurants ---------------------------------------------------------------------------------------------

--- A larger restaurant first, which he saves for; then what the main task asks for; else the dearest that he has gold for.
local spent
local function shop_for()
  local now, best, purse, task = player(), nil, to_spend(), current_task()
  for _, wish in ipairs(wishes(me.learns_all)) do
    local is_new, most = wish.buy.dish and wish.what:match " 1$", purse
    wish.large = wish.buy.rise and wish.buy.shop == 0 or wish.buy.expand
    wish.rank = wish.gold
    if wish.large then wish.rank, most = 1e9, now.Gold
    elseif wish.buy.rise and wish.gold * 4 <= purse then wish.rank = 5e8 -- a branch grows on what is left over
    elseif me.learns_all and is_new then wish.rank = 6e8
    elseif me.saves > 0 and is_asked_for(wish, task) then wish.rank = 1e8 - wish.gold
    elseif me.cheap and not is_fully_grown() and not (wish.buy.dish and wish.gold <= me.cheap) then most = -1 end
    if wish.gold <= most and wish.diamonds <= now.Diamonds // (wish.large and 1 or 4) and (not best or wish.rank > best.rank) then best = wish end
  end
  if not best then return end
  buy(best)
  if best.large and best.buy.rise then laid_aside = 0 end
  counted = player().Gold
  local what = best.buy.dish and "dishes" or best.buy.piece and "furniture" or "restaurants"
  spent[what] = (spent[what] or 0) + best.gold
end

local picked_up = 0 -- how many reports of it are counted
local function count_takings()
  local here, percent = table.unpack(state "{ SysDefine.currShopPid, FloorReports.GoldRate(SysDefine.currShopPid) }")
  local reports = sent "C2S_PickupGold"
  for i = picked_up + 1, #reports do
    local gold = reports[i].GoldNum * percent // 100
    earned, takings[here] = earned + gold, (takings[here] or 0) + gold
  end
  picked_up = #reports
end

local function keep_restaurants(minutes)
  picked_up = 0
  for minute = 1, minutes do
    for beat = 1, 15 do
      wait(4)
      tend(5)
      if beat % 2 == 0 then ask_somebody_in() end
      if front() ~= "MainCity_Info" then home() end
      if visible "ReceiveBtn" then
        tap "ReceiveBtn"
        claim("main tasks", 1)
        wait(0.5)
        home()
        if state "ManageHelper.CheckAnySetCardInEmptyPos(SysDefine.currShopPid)" then staff() end
      end
    end
    count_takings()
    shop_for()
    local task = current_task()
    if task then run_errand(task) end
    local shops = state "#player().shopInfoList"
    count_takings()
    if shops > 1 then go_to_shop(minute % 2 == 0 and 1 or minute // 2 % (shops - 1) + 2) end -- mostly where most comes in
  end
end

-- Day by day --------------------------------------------------------------------------------------------------

--- Everything that the player has met so far, by name.
local function known()
  local found = {}
  local function add(name) found[name] = true end
  for number = 2, level() do add(("level %d"):format(number)) end
  for _, feature in ipairs(rows "function") do
    if feature.id < 3000 and feature.lvl_limit > 1 and feature.lvl_limit <= level() then add(feature.name) end
  end
  for _, card in ipairs(partners()) do add(row("card", card).name) end
  local dishes = state "(function() local list = {} for id in pairs(player().dicDevelopFoodsLev[0]) do list[#list + 1] = id end return list end)()"
  for _, dish in ipairs(dishes) do add(row("food", dish).name) end
  for number = 2, state "#player().shopInfoList" do add(rows "chains"[number].name) end
  if is_open "adventure" then
    for chapter = 1, math.min(ask("AdventureForward", { OperateType = 0 }).ChapterID, #rows "main_chapter") do add(row("main_chapter", chapter).map) end
  end
  if is_open "arena" then
    for stage = 1, ask "GET_ARENA_INFO".Stage do add(row("arena_stage", stage).name) end
  end
  for title in pairs(letters) do add("《" .. title .. "》") end
  found[""] = nil
  return found
end

local function names(found, before)
  local list = {}
  for name, count in pairs(found) do
    if not before then list[#list + 1] = ("%s %d"):format(name, count) elseif not before[name] then list[#list + 1] = name end
  end
  table.sort(list)
  return list
end

--- What he could have tomorrow, in any restaurant, and has earned back within four days: how much there is, and the dearest.
local function in_reach()
  local list, now, days, shops = {}, player(), 4, state "#player().shopInfoList"
  for number = 1, shops do
    if shops > 1 then go_to_shop(number) end
    local brought = takings[state "SysDefine.currShopPid"] or 0
    for _, wish in ipairs(wishes()) do
      wish.back = wish.raises > 0 and wish.gold / (wish.raises * brought) or math.huge
      if wish.back <= days and wish.gold <= now.Gold + earned and wish.diamonds <= now.Diamonds then list[#list + 1] = wish end
    end
  end
  if #list == 0 then return list end
  table.sort(list, function(a, b) return a.gold > b.gold end)
  local reach = { #list .. " things" }
  for i = 1, math.min(3, #list) do reach[i + 1] = ("%s for %d, back in %.1f days"):format(list[i].what, list[i].gold, list[i].back) end
  return reach
end

join("regular", "chestnut", "小栗")
local began = state "player().Timestamp"
local before, problems = known(), {}
for day = 1, days do
  claimed, spent = {}, {}
  earned, takings = 0, {}
  for _, hour in ipairs { 8, 13, 20 } do
    local now = state "player().Timestamp"
    local wanted = began + (day - 1) * 24 * 3600 + (hour - 8) * 3600
    if wanted > now + 600 then return_after((wanted - now) / 3600) end
    forget_messages()
    wait(1)
    home()
    claim_everything()
    go_out(hour)
    forget_messages()
    keep_restaurants(16)
    claim_everything()
  end
  local now = known()
  local lines = { new = names(now, before), claim = names(claimed), reach = in_reach(), spent = names(spent) }
  before = now
  print(("day %d: level %d, %d experience, strength %d, %d gold, %d earned at the tables"):format(day, level(), player().Exp, player().Combat, player().Gold, earned))
  for _, part in ipairs { "new", "claim", "reach", "spent" } do
    print(("  %-6s %s"):format(part, table.concat(lines[part], ", ")))
    local saves = part == "spent" and not is_fully_grown() and me.saves > 0
    if #lines[part] == 0 and not saves then problems[#problems + 1] = ("day %d has nothing for \"%s\""):format(day, part) end
  end
  io.stdout:flush()
  shot(("day-%02d"):format(day))
end
if #problems > 0 then error(table.concat(problems, "\n"), 0) end
