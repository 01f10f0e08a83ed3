-- A form stays open while the link is lost and found, and much has changed in between: it shows what it shows when it is opened anew.
include "shared/account.lua"
include "shared/screen.lua"
include "shared/catalogue.lua"

local began = 1766620800 -- when plays begin
local day = (began + 3 * 3600) // 86400

--- A player who has something of everything; of each thing so much more.
local function player_with(more)
  local function some(count) return count + more end
  local partners, bag = {}, {}
  for i = 1, 12 do partners[i] = { id = 4100 + i, level = some(5), quality = some(1), favors = some(10) } end
  for item = 1101, 1120 do bag[item] = some(50) end
  for item = 1201, 1206 do bag[item] = some(30) end
  for dish = 3001, 3030 do bag[dish] = some(20) end
  for _, item in ipairs { 6101, 6301, 6302, 6401, 6403, 7101, 7102, 9801, 900013, 900026 } do bag[item] = some(40) end
  local function piece(eid, id, wearer)
    return { eid = eid, id = id, card = wearer, enhance = some(0), star = some(0), refinings = some(0), refining = { { id = some(1), index = 1 } } }
  end
  return { password = "chestnut", level = 10, gold = some(1000000), diamond = some(5000), exp = some(9000), shops = 4, parts = {
    partners = partners, cardExp = some(20000), bag = bag, equipment = { piece(1, 5101, 4101), piece(2, 5102, 0) }, talents = { [101] = some(0) },
    customers = { [1] = { friendship = some(1), bond = 1 } }, counts = { [502] = some(100) }, arenaCoin = some(100),
    quarter = { open = true, buildings = { { id = some(101), card = 4110, till = began + 80000 }, { id = some(201), card = 0, till = 0 } } },
    children = { last = 2, { cid = 1, id = 1, parent = 4101, quality = 1, slot = 1, progress = some(10), name = "毛栗", raise = 1 },
      { cid = 2, id = 1, parent = 4102, quality = 1, slot = 0, progress = 270, name = "小核", raise = 1, result = 11 } },
    friends = { last = 2, { id = 1, pid = 9001 }, { id = 2, pid = 9002 } }, friendRequests = { last = 1, { id = 1, pid = 9003 } },
    mails = { last = 1, { mid = 1, id = 7, state = 2, values = {}, sent = began } }, written = { began = began },
    way = { chapter = 1, step = 6, lost = 0, events = { { id = 11, eid = 1 } }, last = 1 }, stories = { [1011] = true, [1012] = true },
    offer = { since = began, pack = 3, discount = 2, left = 1, haggled = 0 }, purchases = { [101] = 1 },
    arena = { stage = 1, stars = 0, season = 0, opponent = { type = 2, id = 32 } },
    today = { day = day, counts = { [302] = some(10) }, cellar = {
      eaten = 0, floor = 3, fed = some(0), joined = {}, learned = {}, places = {}, pocket = {}, row = { false, { event = 31 }, false } } },
  } }
end

-- Most forms open by name. These are reached from another one.
local page = { "PartnerUIForm", "4101/OpenBtn" }
local ways = {
  FurniturePopUIForm = { choose_piece(for_sale) },
  ShopQuickBuyUIForm = { "PartnerToggle", function() state "ShopQuickBuyUIForm.Offer(component('PartnerUIForm', PartnerUIForm).vimPillShopItem)" end },
  EquipDetailUIForm = { page[1], page[2], "Decorate_bg", "ReplaceBtn", function() hold("ReplaceEquipModule#1/ClickBtn", 1) end },
  UsePropUIForm = { "PartnerToggle", "Btn_vimPill" },
  UserInfoDetailUIForm = { "FriendUIForm", "FriendModule#1/CatBtn" },
  CatUserShopUIForm = { "FriendUIForm", "FriendModule#1/CatBtn", "UserInfoDetailUIForm/CatBtn" },
  PopPropPurchaseUIForm = { "PopLotterySysUIForm", "Btn_buyLottery" },
  ChapterEventUIForm = { "PopAdventureLevelUIForm", "ChapterEventBtn" },
  ArenaUserSkillUIForm = { "ArenaToggle", "EnemyStagePanel/CatBtn" },
  PartnerUIForm = { "PartnerToggle" },
  PartnerRoleInfoUIForm = page,
  PartnerRoleInfoPopUIForm = { page[1], page[2], "Btn_StoryShow" },
  EquipRaiseUIForm = { page[1], page[2], "Decorate_bg", "RaiseBtn" },
  CardQuickUpgradeUIForm = { "ManageUIForm", "ManageModule#2/Img_RoleDetails#1/UpgradeCardBtn" },
  PopManageUIForm = { "ManageUIForm", "ManageModule#2/Img_RoleDetails#1/ClickBtn" },
  PopCustomerUIForm = { "CustomerUIForm", "Q_CusModule#1/Img_Q_Cus" },
  PopFoodDevelopUIForm = { "PopWorktopUIForm", "Btn_Develop", "DevelopModule#1/Btn_FoodModule" },
  TalentTreeUIForm = { "TalentTreeUIForm", "TalentPointModule#1/ClickBtn" },
  BuildingUIForm = { "BuildingToggle" },
  BuildingDetailUIForm = { "BuildingToggle", "BuildingModule#1/WorkBtn" },
  BuildingUpgradeUIForm = { "BuildingToggle", "BuildingModule#1/WorkBtn", "BuildingDetailUIForm/UpgradeBtn" },
}

-- Before the game, about the link itself, or above all others.
local others = " RootUIForm LoginUIForm LoadingUIForm PopReconnectionUIForm PopRemoteLoginUIForm GuideUIForm "

local function home()
  state "UIHelps.GotoTargetUIForm(nil, PrivilegeHelper.FindFunction('main'))"
  wait(0.5)
end

local function go_to(form)
  home()
  for _, step in ipairs(ways[form] or { form }) do
    if type(step) == "function" then
      step()
    elseif step:find "^%w+UIForm$" then
      open(step)
    else
      wait_to_see(step, 3)
      if not pcall(tap, step) then show(step) tap(step) end
    end
    wait(0.7)
  end
  wait(3)
end

-- Partners stay in the order in which one has begun to page through them.
local passing = { "RoleInfoImgShow_bg" }

--- The link is lost, and found when the player has more of everything.
local function change_unheard()
  server.drop()
  server.seed("chef1", player_with(1))
  toast(132)
  wait(4)
end

--- What is to be seen of the open forms, and of those behind them once they are closed.
local function look_through()
  local found = screen()
  while #open_forms() > 2 do
    close(front())
    wait(1)
    for place, shows in pairs(screen()) do found[#open_forms() .. " " .. place] = shows end
  end
  return found
end

--- What an open form shows wrongly then.
local function faults_of(form)
  server.seed("chef1", player_with(0))
  log_out_and_in()
  go_to(form)
  expect("the form in front", front(), form)
  change_unheard()
  expect("the form in front once the link is back", front(), form)
  local open = look_through()
  go_to(form)
  return screen_faults(open, look_through(), passing)
end

server.seed("chef1", player_with(0))
log_in("chef1", "chestnut")
wait(1)
change_unheard()
local hub = screen "MainCity_Info"
log_out_and_in()
wait(4)
local faults = screen_faults(hub, screen "MainCity_Info", { "FeverFrame" }) -- that there are rushes is told after each login
for line in io.lines "content/forms/table.lua" do
  local form = line:match '{ "(%w+UIForm)", "%l'
  if form and not moments[form] and not others:find(" " .. form .. " ") and form:find(os.getenv "FORM" or "") then
    local good, found = pcall(faults_of, form)
    if not good then found = { form .. ": " .. tostring(found) } end
    table.move(found, 1, math.min(#found, 5), #faults + 1, faults)
  end
end
if #faults > 0 then error("open forms show what is no longer so:\n  " .. table.concat(faults, "\n  "), 0) end
