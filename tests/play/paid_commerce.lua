-- What the bag and the shops turn into something else: see shared/mishaps.lua.
include "shared/mishaps.lua"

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
}
