-- The great moments as rows of pictures, a tenth of a second apart: coins that are picked up, windows that close, a new
-- level, a new restaurant, a rush, a turn of the wheel, a chest, a task's reward, the first guest and the first new partner.
-- ONLY=level shows one.
--   tools/player/run release --script bench/moments.lua --shots DIR
include "../tests/play/shared/account.lua"
include "../tests/play/shared/lessons.lua"
local only = os.getenv "ONLY"

--- Rows of eight pictures for so many seconds.
local function show_moment(name, seconds)
  for row = 1, math.ceil(seconds / 0.8) do film(("%s-%d"):format(name, row), 0.8, { pictures = 8 }) end
end

local function rich_player(account)
  local today = (1766620800 + 3 * 3600) // 86400 -- when plays begin
  server.seed(account, { password = "chestnut", level = 5, gold = 100000, diamond = 500, exp = 20000, partners = 14, parts = {
    bag = { [6401] = 1 }, today = { day = today, counts = {}, dailyTasks = { [3] = true } }, mainTask = { id = 3, before = 0 }, counts = { [302] = 3 },
  } })
  log_in(account, "chestnut")
  wait(1)
end

local moments = {
  coins = function()
    state "for _ = 1, 6 do shop().aiManager:DropGold(120, shop().map.cashier_gold_pos, 2) end"
    wait(1)
    state "for _ = 1, #shop().lisGolds do shop().lisGolds[1]:GoldGuide() end"
    show_moment("coins", 1.6)
  end,
  window = function()
    for _, form in ipairs { "FurnitureUIForm", "ManageUIForm" } do
      open(form)
      wait(1)
      shot(form .. "-open") -- only what was drawn can fade
      close(form) -- a tap would take longer than what is to be seen
      film(form .. "-closes", 0.2, { pictures = 6 })
    end
  end,
  level = function()
    open "PopShopExpendUIForm"
    wait(0.5)
    tap "UpgradeBtn"
    wait(0.2)
    tap "PopShopExpendUIForm/ConfirmBtn"
    show_moment("level", 6.4)
    tap "PopShopExpendSuccUIForm/ExitBtn"
    wait(1)
    if front() ~= "MainCity_Info" then tap(front() .. "/ExitBtn") end
  end,
  branch = function()
    open "PopShopExpendUIForm"
    wait(0.5)
    tap "ExtendShopModule#2/btn_select"
    tap "UpgradeBtn"
    wait(0.2)
    tap "PopShopExpendUIForm/ConfirmBtn"
    show_moment("branch", 6.4)
    tap "PopShopExpendSuccUIForm/ExitBtn"
    wait(15)
    shot "branch-later"
  end,
  partner = function()
    state "PopGetCardRewardUIForm.Announce(4120)"
    show_moment("partner", 2.4)
    tap "Img_card_show"
    show_moment("partner-goes", 0.8)
  end,
  rush = function()
    tap "FeverBtn"
    wait(0.5)
    tap "FeverConfirmUIForm/ConfirmBtn"
    show_moment("rush", 8)
    wait_for_form("FeverResultUIForm", 70)
    show_moment("rush-result", 4)
    tap "FeverResultUIForm/ExitBtn"
  end,
  wheel = function()
    open "PopLotterySysUIForm"
    wait(0.7)
    tap "Btn_luckDraw"
    show_moment("wheel", 2.4)
    tap "Btn_define"
    wait(0.5)
    tap "ExitBg"
  end,
  chest = function()
    if not visible "DailyTaskBtn" then
      tap "CollectOffBtn"
      wait(0.6)
    end
    tap "DailyTaskBtn"
    wait(1)
    tap "DailyRewardModule#1/ReceiveBtn"
    show_moment("chest", 1.6)
    tap "ItemGainUIForm/ConfirmBtn"
    wait(0.5)
    tap "DailyTaskUIForm/ExitBtn"
    wait(0.5)
  end,
  task = function()
    tap "ReceiveBtn"
    show_moment("task", 0.8)
    tap "ItemGainUIForm/ConfirmBtn"
    show_moment("task-taken", 1.6)
  end,
}

rich_player "chef1"
for _, name in ipairs { "coins", "window", "partner", "rush", "wheel", "chest", "task", "level", "branch" } do
  if not only or only == name then moments[name]() end
end

if only and only ~= "lessons" then return end
restart()
wait_to_see("LoginUIForm", 20)
server.lessons(true)
join("novice", "chestnut", "小栗", "GuideUIForm")
local row = 0
while not visible "PopWorktopUIForm" do
  wait(0.3)
  row = row + 1
  film(("lesson-%02d"):format(row), 1.6, { pictures = 8 })
  local next = visible "ItemGainUIForm/ConfirmBtn" and "ItemGainUIForm/ConfirmBtn" or visible "ReceiveBtn" and "ReceiveBtn"
  if front() == "GuideUIForm" then follow_hand() elseif next then tap(next) end
  if row > 50 then break end
end
