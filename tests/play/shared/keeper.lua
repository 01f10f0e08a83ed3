-- A player who keeps restaurants well: cooks, picks up the coins, asks people in, staffs, and buys what is offered.
-- What is on offer is worked out from the game's own tables, so that a choice needs no screen; buying does.
content = "content" -- the tables look at each other, from the repository's root
local function rows_by(name, key)
  local rows = {}
  for _, row in ipairs(dofile("content/lua/" .. name .. ".lua")) do rows[row[key or "id"]] = row end
  return rows
end
local growth, dishes = rows_by("tables/role_grow", "level"), rows_by "tables/food"
local furniture, chains = rows_by "furniture", rows_by "tables/chains"
local gold, diamond = 900001, 900002
local settings = rows_by("tables/misc_conf", "key")
local liking = settings.dish_likes.value[1] * settings.like_add.value[1] -- percent that guests pay more for another dish

--- The shop on screen is served: what was ordered is cooked, and some more as long as the player is elsewhere.
function tend(reserve)
  state(([[
    local shop, changed = shop(), false
    local levels = player().dicDevelopFoodsLev[SysDefine.currShopPid]
    for dish in pairs(levels) do
      local missing = (shop.dicFoodDemand[dish] or 0) + %d - (shop.dicFoodMakeList[dish] or 0) - SysHelper.GetAppointPropNum(dish)
      if missing > 0 then
        for _, list in ipairs { shop.dicFoodMakeList, shop.dicUnassiMakeList } do list[dish] = (list[dish] or 0) + missing end
        changed = true
      end
    end
    if changed then MessageCenter.SendMessage "ClickMakeFood" end
    for _, gold in pairs(all(Gold)) do gold:GoldGuide() end
  ]]):format(reserve or 0))
end

function ask_somebody_in()
  state [[
    for _, guest in pairs(shop().aiManager.customerMap) do
      if guest:CheckConsume() then return SysDefine.dragZoom:ManualCustomerConsume(guest.data.leader) end
    end
  ]]
end

-- What comes in between, wherever one is: a present, a story, a duel, a question.
local between = {
  "ItemGainUIForm/ConfirmBtn", "SkipConfirmBtn", "SkipBtn", "PopSettlementUIForm/Btn_Quit", "Btn_define", "Btn_Receive", "ChapterEventUIForm/OptionModule#1",
  "ChapterEventResultUIForm/ConfirmBtn", "PopEnterExploreUIForm/Btn_Confirm", "FeverResultUIForm/ExitBtn", "EventTipConfirmBtn",
}

--- Out of whatever is open.
function home()
  for _ = 1, 20 do
    local form = front()
    if form == "MainCity_Info" then return end
    if form == "PopGetPathUIForm" then tap { x = 540, y = 1850 } end -- beside it
    if form == "BattleUIForm" then wait(40) end -- it ends by itself
    for _, button in ipairs { "ExitBtn", "ExitBg", "ExitButton", "Btn_Return", "BackBtn", "TitleBtn", "TitleName_bg", "CultureExit_T", "DetailExitBtn", "ReplaceExitBtn", "ConfirmBtn" } do
      if visible(form .. "/" .. button) and pcall(tap, form .. "/" .. button) then break end
    end
    if front() == form then
      for _, button in ipairs(between) do
        if visible(button) and pcall(tap, button) then break end
      end
    end
    if front() == form and visible "MainToggle" then pcall(tap, "MainToggle") end
    wait(0.5)
  end
  error("there is no way out of " .. front())
end

function go_to_shop(number)
  open "PopShopSwitchUIForm"
  wait(0.1)
  tap(("ExtendShopModule#%d/btn_select"):format(number))
  wait(0.2)
  home()
end

--- Whoever is idle gets a place.
function staff()
  open "ManageUIForm"
  wait(0.2)
  tap "OneKeySetStaffBtn"
  wait(1)
  home()
end

--- The main task on the hub's strip: its row, and what the strip says.
local tasks = rows_by("tables/main_task", "desc")
function current_task()
  local strip = visible "TaskValueText" and text "TaskValueText" or ""
  return tasks[strip:match "^(.*) %(<color" or ""], strip:gsub("<.->", "") .. ""
end

--- Whether the task asks for this: new dishes, better ones, or furniture.
function is_asked_for(wish, task)
  local judge = task and task.judge
  if judge == 301 then return wish.buy.dish and wish.what:match " 1$" end
  if judge == 304 or judge == 305 then return wish.buy.dish end
  return (judge == 204 or judge == 913) and wish.buy.piece
end

-- Errands: what tasks ask for away from the restaurant ----------------------------------------------------------

-- What is tapped on the page that the task leads to, in turn, and how much gold one had better have for it.
local errands = {
  [104] = { "UnlockBtn", "BuildingModule#1/LockBtn", "BuildingUpgradeUIForm/UpgradeBtn", gold = 2000 },
  [402] = { "4101/OpenBtn", "Btn_roleInfoFeedback#1" },
  [403] = { "4101/OpenBtn", "Btn_Culture", "Btn_CardUpgrade" },
  [414] = { "4101/OpenBtn", "Decorate_bg", "ReplaceEquipModule#1/ClickBtn" },
  [506] = { "Q_CusModule#1/Img_Q_Cus", "PopCustomerUIForm/UpgradeBtn" },
  [701] = { "PopExhibitionUIForm/ThemeBtn#1" },
  [702] = { "Btn_forward", gold = 800 },
  [704] = { "ExploreMapModule#1/Tex_placeName", "Btn_explore", gold = 300 },
  [705] = { "Btn_forward", gold = 1000 },
  [801] = { "EnemyStagePanel/BattleBtn" },
  [901] = { "RankVisitBtn", "RankScorePage", "RankVisitBtn", "RankForcePage" },
  [902] = { "Btn_luckDraw" },
  [908] = { "FeverConfirmUIForm/ConfirmBtn" },
  [909] = { "BusinessEventsUIForm/OptionObj#1" },
}
-- What is only watched.
local shows = { PopCutSceneAniUIForm = true, PopEnterExhibitionUIForm = true, PopEndExhibitionUIForm = true, PopEnterExploreUIForm = true, BattleUIForm = true }

function is_errand(judge) return errands[judge] ~= nil end
function is_dear_errand(judge) return is_errand(judge) and errands[judge].gold ~= nil end

function pick_up_coin()
  for number = state "#shop().lisGolds", 1, -1 do -- some lie below others
    local drop = { name = "a coin", node = ("shop().lisGolds[%d]:GetNode()"):format(number) }
    if reachable(drop) then return tap(drop) or true end
  end
end

--- Before one leaves for the river, some of each dish are made, as the game says.
local function cook_ahead()
  open "PopWorktopUIForm"
  wait(0.3)
  for row = 1, 30 do
    local dish = ("PopWorktopUIForm/MakeModule#%d"):format(row)
    if not pcall(show, dish) then break end -- that was the last one
    for _ = 1, 5 do tap(dish .. "/Btn_Make") end
  end
  home()
end

--- Does what the main task asks for on the page that it leads to, as long as the gold lasts. Tells whether there was anything
--- to go for.
function run_errand(task)
  local errand = errands[task.judge]
  home() -- somebody new may have come in just now
  if not errand or player().Gold < (errand.gold or 0) or not visible "GotoBtn" then return false end
  if task.judge == 702 or task.judge == 705 then cook_ahead() end
  tap "GotoBtn"
  wait(1)
  local last, idle = 0, 0
  local function tap_one()
    for _, button in ipairs(between) do
      if visible(button) and pcall(tap, button) then return true end
    end
    if state "player().MainTask.value >= player().MainTask.staticData.condition" then return false end
    for i = 1, #errand do
      local next = (last + i - 1) % #errand + 1
      if visible(errand[next]) and pcall(tap, errand[next]) then
        last = next
        return true
      end
    end
    return state "shop().isFever" and pick_up_coin()
  end
  for _ = 1, 150 do
    idle = tap_one() and 0 or idle + 1
    if idle > 4 and not shows[front()] and not state "shop().isFever" then break end
    wait(0.5)
    if visible "TipsUIForm" and text "Tex_TipsInfo":find "不够了" then break end
    wait(0.5)
  end
  home()
  return true
end

-- What can be bought ------------------------------------------------------------------------------------------

local function total(price, owned)
  local coins, diamonds = 0, 0
  for _, part in ipairs(price) do
    if part[1] == gold then coins = coins + part[2]
    elseif part[1] == diamond then diamonds = diamonds + part[2]
    else diamonds = diamonds + math.max(part[2] - (owned[part[1]] or 0), 0) * 3 end -- as much as replaces the dearest
  end
  return coins, diamonds
end

--- Everything that the player could want now: {what, gold, diamonds, how to buy it, by how much it raises what the restaurant on screen
--- takes}. New dishes that bring less at first, though guests pay more where there is more to choose from, are among them when the main
--- task asks for dishes, or with `all_dishes`.
function wishes(all_dishes)
  local now = state([[ (function()
    local here, me, owned = SysDefine.currShopPid, player(), {}
    for id = 1101, 1118 do owned[tostring(id)] = SysHelper.GetAppointPropNum(id) end
    local levels, places, shops, unlocked = {}, {}, {}, {}
    for dish, level in pairs(me.dicDevelopFoodsLev[here]) do levels[tostring(dish)] = level end
    for _, dish in ipairs(me.lisUnlockFoods[here]) do unlocked[#unlocked + 1] = dish end
    for place, piece in pairs(me.dicUserFurniture[here]) do
      local ids = {}
      for _, id in ipairs(piece.posToFurniLis) do ids[#ids + 1] = id end
      places[place] = { piece.usingFurni, ids }
    end
    for _, shop in ipairs(me.shopInfoList) do shops[#shops + 1] = { shop.shopId, shop.level, shop.chainsId } end
    return { here, levels, unlocked, places, shops, owned, me.comfort, me.Exp, FloorReports.GoldRate(here) }
  end)() ]], 4)
  local here, levels, unlocked, places, shops, owned, comfort, experience, rate = table.unpack(now)
  local mine = {}
  for id, count in pairs(owned) do mine[tonumber(id)] = count end
  local list = {}
  local function add(what, price, buy, raises)
    local coins, diamonds = total(price, mine)
    list[#list + 1] = { what = what, gold = coins, diamonds = diamonds, buy = buy, raises = raises or 0 }
  end

  local level
  local open_chains = {}
  for number, shop in ipairs(shops) do
    if shop[1] == here then level = shop[2] end
    open_chains[shop[3]] = shop[2]
    local next = growth[shop[2] + 1]
    -- Smaller restaurants grow on what the first one can spare.
    local larger = growth[shops[1][2] + 1]
    local spare = shop[1] == 0 or next and (not larger or next.cost[1][2] * 4 <= larger.cost[1][2])
    if next and spare and experience >= next.cost[1][2] then
      add(("level %d"):format(next.level), { next.cost[2] }, { rise = number, shop = shop[1] })
    end
  end
  for id, chain in pairs(chains) do
    if not open_chains[id] and (open_chains[chain.unlock[1]] or 0) >= chain.unlock[2] then
      add("another restaurant", chain.award, { expand = id + 1 })
    end
  end
  all_dishes = all_dishes or (current_task() or {}).judge == 301
  -- What a minute of cooking brings: all known dishes are ordered equally often.
  local prices, times = 0, 0
  for id, known in pairs(levels) do
    local dish = dishes[tonumber(id)]
    prices, times = prices + dish.price[known][2], times + dish.time
  end
  for _, id in ipairs(unlocked) do
    local dish, known = dishes[id], levels[tostring(id)] or 0
    local cost = dish and dish.cost[known + 1] or {}
    if #cost > 0 and not (known == 0 and dish.senior > 0) then
      local more = dish.price[known + 1][2] - (known > 0 and dish.price[known][2] or 0)
      local raises = (prices + more) / (times + (known > 0 and 0 or dish.time)) * (known > 0 and 1 or 1 + liking / rate) / (prices / times) - 1
      if raises > 0 or known == 0 and all_dishes then add(dish.name .. " " .. known + 1, cost, { dish = id }, raises) end
    end
  end

  local here_now = growth[level]
  local names = { "single_table", "double_table", "triable_table", "descri", "sale_table", "cook_table", "cashier", "wall", "floor", "fence", "door" }
  local first = 0
  for kind, name in ipairs(names) do
    for place = 1, here_now.furniture[kind] do
      local key = kind <= 5 and here_now.furn_pos[first + place] or tostring(kind)
      local state = places[key] or { 0, {} }
      for _, id in ipairs(here_now[name]) do
        local piece, has = furniture[id], false
        for _, one in ipairs(state[2]) do has = has or one == id end
        if not has and id > state[1] and comfort >= piece.beauty_limit[place] then
          local more = name == "descri" and piece.use[1] - (state[1] > 0 and furniture[state[1]].use[1] or 0) or 0
          add(piece.name, piece.price[place], { piece = id, place = key, empty = state[1] == 0 }, more / 100 / rate)
        end
      end
    end
    if kind <= 5 then first = first + here_now.furniture[kind] end
  end
  return list
end

local function rise_or_expand(row)
  open "PopShopExpendUIForm"
  wait(0.4)
  tap(("PopShopExpendUIForm/ExtendShopModule#%d/btn_select"):format(row))
  tap "UpgradeBtn"
  wait(0.2)
  tap "PopShopExpendUIForm/ConfirmBtn"
end

local function buy_piece(wish)
  open "FurnitureUIForm"
  wait(0.6)
  local row, cell = table.unpack(state(([[ (function()
    for i, group in ipairs(component("FurnitureUIForm", FurnitureUIForm).infoList.rows) do
      if group.data.mapPos == %q then
        for j, piece in ipairs(group.data.dataList) do if piece.staticData.id == %d then return { i, j } end end
      end
    end
  end)() ]]):format(wish.place, wish.piece)))
  state(("component('FurnitureUIForm', FurnitureUIForm):ScrollTo(%d)"):format(row - 1))
  wait(0.2)
  local piece = ("FurnitureUIForm/Module#%d/ItemFurnModule#%d/ClickBtn"):format(row, cell)
  if cell > 3 then show(piece) end
  tap(piece)
  wait(0.2)
  tap "BuyBtn"
  wait(0.8)
end

local function learn(wish)
  open "PopWorktopUIForm"
  wait(0.2)
  tap "Btn_Develop"
  wait(0.2)
  local known = (state("player().dicDevelopFoodsLev[SysDefine.currShopPid][" .. wish.dish .. "]") or 0) > 0
  local row = known and tostring(wish.dish) or "DevelopModule[=" .. dishes[wish.dish].name .. "]"
  show(row)
  tap(row .. "/Btn_FoodModule")
  wait_for_form("PopFoodDevelopUIForm", 2)
  wait(0.1)
  tap "PopFoodDevelopUIForm/Btn_Confirm"
  wait(0.3)
  if visible "DevelopReplaceConfirmPanel" then
    tap "DevelopReplaceConfirmPanel/ConfirmBtn"
    wait(0.3)
  end
end

--- Buys it on the screen where it is sold.
function buy(wish)
  local how = wish.buy
  for _ = 1, 10 do -- a notice may lie over the buttons
    if not visible "TipsUIForm" then break end
    wait(0.5)
  end
  if how.rise or how.expand then
    rise_or_expand(how.rise or how.expand)
    wait(how.rise and 6 or 1.5)
  elseif how.piece then
    buy_piece(how)
  else
    learn(how)
  end
  home()
end
