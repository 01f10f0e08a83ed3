-- Somebody new on the first day: he grows to the tenth level, is dressed, tells his first story and comes along on a walk. The
-- player only goes where a dot shows, and does what stands on the screen.
include "shared/account.lua"

-- Who is here after an hour, with what an hour brings. 铃铛 has just come.
local new = 4109
local partners = {}
for i, id in ipairs { 4101, 4102, 4104, 4105, 4107, 4106, new } do partners[i] = { id = id, level = id == new and 1 or 3, quality = 1, favors = 0 } end
server.seed("chef1", { password = "chestnut", level = 5, gold = 25000, parts = { partners = partners, bag = { [1101] = 12, [1110] = 3 } } })
log_in("chef1", "chestnut")
wait(1)

--- Goes where a dot is.
local function follow(dot, target)
  expect("a dot at " .. target, visible(dot), true)
  tap(target)
end
local function partner(what) return state("player()." .. what .. "[" .. new .. "]") end

-- He wears something: the first of grandmother's friends parts with it, upriver.
local function go_upriver()
  tap "AdventureToggle" wait_for_form("PopAdventureLevelUIForm", 3)
  wait_for("component('PopAdventureLevelUIForm', PopAdventureLevelUIForm)._isConfigureStaff", 5)
  wait_for(function()
    for _, button in ipairs { "ItemGainUIForm/ConfirmBtn", "SkipConfirmBtn", "SkipBtn", "PopSettlementUIForm/Btn_Quit", "Btn_define", "ChapterEventUIForm/OptionModule#2", "ChapterEventResultUIForm/ConfirmBtn", "Btn_forward" } do
      if visible(button) and pcall(tap, button) then break end
    end
    wait(0.5)
    return state "#player().EquipDatas" > 0 and front() == "PopAdventureLevelUIForm" and not visible "Btn_define"
  end, 600, "something to wear")
end

-- Walks bring experience, and take strength, which comes back while the player is away.
local went_along = false
local function walk()
  follow("PartnerRedDot", "PartnerToggle") wait_for_form("PartnerUIForm", 3)
  wait(0.5)
  while state "player().Vim" > 0 do
    tap "Btn_date" wait_for_form("DateUIForm", 3)
    local walks = received(2509)
    went_along = went_along or walks[#walks].Target == new
    tap "DateContinueBtn"
    wait(0.7)
    for _ = 1, 5 do
      if front() == "PartnerUIForm" then break end
      for _, button in ipairs { "/ConfirmBtn", "/ExitBtn" } do if visible(front() .. button) then tap(front() .. button) break end end
      wait(0.7)
    end
  end
end

local function grow()
  tap(new .. "/OpenBtn") wait_for_form("PartnerRoleInfoUIForm", 3)
  wait(0.5)
  if visible "CultureRedDot" then
    tap "Btn_Culture" wait(0.4)
    while partner "DicCardLevel" < 10 and visible "UpgradeLevelRedDot" do
      tap "Btn_CardUpgrade" wait(0.4)
      if visible "Breach_mask" then tap "Btn_breach" wait(0.5) end
    end
    shot "first-partner-grown"
    tap "CultureExit_T" wait(0.3)
  end
end

local hours = 0
repeat
  walk()
  grow()
  if partner "DicCardFavors" == 0 then
    expect("a dot for talking", visible "DailyInteractionRedDot", true)
    for i = 1, 5 do
      tap("Btn_roleInfoFeedback#" .. (i % 3 + 1)) wait(0.6)
    end
    follow("StoryRedDot", "Btn_StoryShow") wait_for_form("PartnerRoleInfoPopUIForm", 3)
    wait(0.4)
    tap "StoryModule#1/ShowButton" wait_for_form("StoryUIForm", 3)
    wait(0.5) tap "SkipBtn" wait(0.5) tap "SkipConfirmBtn"
    wait_for_form("PartnerRoleInfoPopUIForm", 3)
    tap "ExitBtn" wait(0.3)
    expect("the story is told", visible "StoryRedDot", false)
  end
  if hours == 4 then
    expect("nothing to wear yet", visible "EquipRedDot", false)
    tap "Decorate_bg" wait_for_form("EquipUIForm", 3)
    wait(0.4) shot "first-partner-bare"
    expect("where there is something", visible "ReplaceEmpty", true) -- it tells of those who wait upriver
    state "UIHelps.GotoUIForm(nil, 'MainCity_Info')" wait(0.5)
    go_upriver()
    state "UIHelps.GotoUIForm(nil, 'MainCity_Info')" wait(0.5)
    follow("PartnerRedDot", "PartnerToggle") wait_for_form("PartnerUIForm", 3)
    wait(0.5)
    follow(new .. "/RedDot", new .. "/OpenBtn") wait_for_form("PartnerRoleInfoUIForm", 3)
    wait(0.4)
    follow("EquipRedDot", "Decorate_bg") wait_for_form("EquipUIForm", 3)
    wait(0.4)
    tap "ReplaceEquipModule#1/ClickBtn" wait(0.8)
    shot "first-partner-dressed"
    tap "DetailExitBtn" wait(0.3)
  end
  state "UIHelps.GotoUIForm(nil, 'MainCity_Info')"
  wait(0.5)
  hours = hours + 4
  if partner "DicCardLevel" < 10 or not went_along or hours == 4 then
    return_after(4)
    wait(1)
  end
until partner "DicCardLevel" >= 10 and went_along and hours > 4 or hours > 48
print(("the tenth level after %d hours"):format(hours - 4))
expect("his level", partner "DicCardLevel", 10)
expect("a walk with him", went_along, true)
