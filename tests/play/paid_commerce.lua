-- What the bag and the shops turn into something else: see shared/mishaps.lua.
include "shared/mishaps.lua"

local today = (1766620800 + 3 * 3600) // 86400 -- when plays begin
local function bag(items) return { parts = { bag = items } } end

-- Its panel closes with each try.
local function through(row, button)
  return function()
    if not visible(button) then
      tap(row)
      wait(0.3)
    end
    tap(button)
  end
end

mishaps {
  { "a basket is opened", 2950, bag { [9801] = 1 }, { "PopBackpackSysUIForm", through("PropModule#1", "Btn_use") }, { ["item 9801"] = -1 },
    once = true, close = { "Exit_bg" }, follow_up = true },
  { "a large hourglass is made", 2063, bag { [7101] = 6 }, { "PopBackpackSysUIForm", "Btn_SynthesisFBg", through("PropModule#1", "Btn_synthesis") },
    { ["item 7101"] = -6, ["item 7102"] = 1 }, once = true, silent = true, close = { "Exit_bg" }, follow_up = true },
  { "a day's task is claimed", 2803, { parts = { today = { day = today, counts = { [302] = 10 } } } },
    { "DailyTaskUIForm", "DailyTaskModule#1/ReceiveBtn" }, { ["item 1101"] = 3 }, once = true },
  { "a day's chest is opened", 2806, { parts = { today = { day = today, counts = {}, dailyTasks = { [3] = true, [4] = true, [5] = true }, dailyAwards = { [1] = true } } } },
    { "DailyTaskUIForm", "DailyRewardModule#2/ReceiveBtn" }, { Diamonds = 10, ["item 1102"] = 5 }, once = true },
  { "an achievement is claimed", 2805, { parts = { counts = { [502] = 100 } } }, { "AchievementTaskUIForm", "AchievementTaskModule#1/ReceiveBtn" },
    { Diamonds = 10 }, once = true },
}
