-- Somebody new on the first day: he grows to the tenth level, is dressed, tells his first story and comes along on a walk. The
-- player owns what a first hour brings, keeps the restaurant, only goes where a dot shows, and does what stands on the screen.
include "shared/account.lua"
include "shared/keeper.lua"

-- What newcomer.lua's player has after fifty minutes: nobody has learned anything yet. 艾草 comes on top, by script.
local new = 4106
local partners = {}
for i, id in ipairs { 4101, 4104, 4107, 4109, 4102, 4105, 4111, 4112, 4113, 4115, 4103, new } do
  partners[i] = { id = id, level = 1, quality = 1, favors = 0 }
end
server.seed("chef1", { password = "chestnut", level = 5, gold = 2331, diamond = 293, parts = {
  cardExp = 624, partners = partners, till = { since = 1766620800 }, -- the till counts from when he plays
  bag = { [1101] = 7, [1102] = 9, [1103] = 7, [1104] = 17, [1107] = 4, [1108] = 2, [1109] = 4, [1111] = 4, [1115] = 2, [1118] = 2 },
} })
log_in("chef1", "chestnut")
wait(1)

--- Goes where a dot is.
local function follow(dot, target)
  expect("a dot at " .. target, visible(dot), true)
  tap(target)
end
local function partner(what) return state("player()." .. what .. "[" .. new .. "]") end
local function go_home() state "UIHelps.GotoUIForm(nil, 'MainCity_Info')" wait(0.5) end

--- Some minutes at the restaurant: whoever orders eats, and pays.
local function keep_restaurant(minutes)
  go_home()
  staff()
  for _ = 1, minutes * 20 do
    tend()
    ask_somebody_in()
    wait(3)
  end
end

--- What is lacking is sold in the shop that the screen leads to.
local function buy_what_lacks()
  local lacking = text "Tex_stuffTitle"
  tap "Btn_GetPath" wait_for_form("ShopUIForm", 3)
  wait(0.5)
  local shelf = 1
  while text(("ShopItemModule#%d/AwardRoot/Name"):format(shelf)) ~= lacking do shelf = shelf + 1 end
  local goods = "ShopItemModule#" .. shelf
  show(goods .. "/BuyBtn") tap(goods .. "/BuyBtn") wait(0.5)
  shot("first-partner-buys-" .. shelf)
  tap "BuyPanel/ConfirmBtn" wait(0.5)
  if front() ~= "ItemGainUIForm" then return keep_restaurant(2) end -- there wasn't gold enough
  tap "ItemGainUIForm/ConfirmBtn" wait(0.5)
  go_home()
end

-- He wears something: the first of grandmother's friends parts with it, upriver.
local upriver = {
  "ItemGainUIForm/ConfirmBtn", "SkipConfirmBtn", "SkipBtn", "PopSettlementUIForm/Btn_Quit", "Btn_define", "ChapterEventUIForm/OptionModule#2",
  "ChapterEventResultUIForm/ConfirmBtn", "Btn_forward",
}
local function go_upriver()
  tap "AdventureToggle" wait_for_form("PopAdventureLevelUIForm", 3)
  wait_for("component('PopAdventureLevelUIForm', PopAdventureLevelUIForm)._isConfigureStaff", 5)
  for _ = 1, 1200 do
    if state "#player().EquipDatas" > 0 and front() == "PopAdventureLevelUIForm" and not visible "Btn_define" then return go_home() end
    if visible "TipsUIForm" and text "Tex_TipsInfo":find "金币不够了" then
      keep_restaurant(2)
      tap "AdventureToggle" wait_for_form("PopAdventureLevelUIForm", 3) wait(1)
    end
    for _, button in ipairs(upriver) do
      if visible(button) and pcall(tap, button) then break end
    end
    wait(0.5)
  end
  error "there was nothing to wear"
end

-- Walks bring experience, and take strength, which comes back while the player is away.
local went_along = false
local function walk()
  follow("PartnerRedDot", "PartnerToggle") wait_for_form("PartnerUIForm", 3)
  wait(0.5)
  while state "player().Vim" > 0 do
    tap "Btn_date" wait_for_form("DateUIForm", 3)
    local walks = received "S2C_GO_DATE"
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

local function open_page()
  if front() ~= "PartnerUIForm" then tap "PartnerToggle" wait_for_form("PartnerUIForm", 3) wait(0.5) end
  show(new .. "/OpenBtn") tap(new .. "/OpenBtn") wait_for_form("PartnerRoleInfoUIForm", 3)
  wait(0.5)
end

--- As far as experience and what lies in the larder go. Past a hurdle, more is needed.
local function grow()
  open_page()
  if not visible "CultureRedDot" then return end
  tap "Btn_Culture" wait(0.4)
  while partner "DicCardLevel" < 10 do
    local level = partner "DicCardLevel"
    tap "Btn_CardUpgrade" wait(0.4)
    if visible "Breach_mask" then tap "Btn_breach" wait(0.5) end
    if front() == "PopGetPathUIForm" then
      if text "Tex_stuffTitle" == "伙伴经验" then tap { x = 540, y = 200 } wait(0.3) break end
      buy_what_lacks()
      open_page() tap "Btn_Culture" wait(0.4)
    elseif partner "DicCardLevel" == level then break end
  end
  shot "first-partner-grown"
  tap "CultureExit_T" wait(0.3)
end

local function talk_and_read()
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

local function dress()
  expect("nothing to wear yet", visible "EquipRedDot", false)
  tap "Decorate_bg" wait_for_form("EquipUIForm", 3)
  wait(0.4) shot "first-partner-bare"
  expect("where there is something", visible "ReplaceEmpty", true) -- it tells of those who wait upriver
  go_home()
  go_upriver()
  follow("PartnerRedDot", "PartnerToggle") wait_for_form("PartnerUIForm", 3)
  wait(0.5)
  show(new .. "/OpenBtn")
  follow(new .. "/RedDot", new .. "/OpenBtn") wait_for_form("PartnerRoleInfoUIForm", 3)
  wait(0.4)
  follow("EquipRedDot", "Decorate_bg") wait_for_form("EquipUIForm", 3)
  wait(0.4)
  tap "ReplaceEquipModule#1/ClickBtn" wait(0.8)
  shot "first-partner-dressed"
  tap "DetailExitBtn" wait(0.3)
end

local hours, dressed = 0, false
while true do
  walk()
  grow()
  if partner "DicCardFavors" == 0 then talk_and_read() end
  if not dressed then dress() dressed = true end
  go_home()
  if partner "DicCardLevel" >= 10 and went_along or hours >= 16 then break end
  return_to_till(4)
  go_home()
  hours = hours + 4
end
print(("the tenth level after %d hours"):format(hours))
expect("his level", partner "DicCardLevel", 10)
expect("a walk with him", went_along, true)
