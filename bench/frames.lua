-- The longest frames on the way into the game and of its screens, first opening and later ones: step, opening and drawing, in
-- milliseconds of the main thread. Beyond 16 players see a stumble. Beside it how long a picture stood on the clock at most,
-- since the next one waited for what it shows.
-- tools/player/run release --script bench/frames.lua
local form_names = {
  "FurnitureUIForm", "PopShopExpendUIForm", "PopShopSwitchUIForm", "MailUIForm", "WorldChatUIForm", "FriendUIForm", "RankUIForm",
  "PopLotterySysUIForm", "PopExchangeShopUIForm", "ShopUIForm", "RandomShopUIForm", "DailyTaskUIForm", "AchievementTaskUIForm",
  "PopBackpackSysUIForm", "PopSignUIForm", "PopSevenDayLoginUIForm", "PopRechargeSysUIForm", "PopFirstChargeUIForm",
  "MonthCardUIForm", "FundUIForm", "PopAdventureLevelUIForm", "PopExploreUIForm", "DungeonUIForm", "ArenaUIForm", "ArenaShopUIForm",
  "PartnerUIForm", "TalentTreeUIForm", "EquipUIForm", "ChildRaiseUIForm", "ChildHandBookUIForm", "CustomerUIForm",
  "BusinessEventsUIForm", "PopWorktopUIForm", "PopFoodDevelopUIForm", "ManageUIForm", "PopExhibitionUIForm", "BuildingUIForm",
}
local long, over, count = 0.016, 0, 0

local function report(what)
  local longest, stood = longest_step()
  local _, pictures = most_memory()
  count = count + 1
  if longest > long then over = over + 1 end
  print(("%-32s %6.1f ms %s  slowest picture after %3.0f ms, all hold %3.0f MB"):format(
    what, longest * 1000, longest > long and "!" or " ", stood * 1000, pictures))
end

watch(true)
wait(1)
report "the first picture"
include "../tests/play/shared/account.lua"
report "start"
server.seed("chef1", { password = "chestnut", level = 30, gold = 200000, partners = 20, items = 2000, equipment = 200, shops = 4 })
log_in("chef1", "chestnut")
report "login"
wait(2)
report "hub"
tap "BuildingToggle"
wait(2)
report "quarter"
tap "MainToggle"
wait(2)
report "hub again"
for _, time in ipairs { "", ", later" } do
  for _, form in ipairs(form_names) do
    open(form)
    wait(0.4)
    report(form .. time)
    close(form)
    wait(0.1)
  end
end
restart()
watch(true)
include "../tests/play/shared/account.lua"
report "start again"
log_in("chef1", "chestnut")
wait(2)
report "hub again"
print(("%d of %d are longer than 16 ms"):format(over, count))
