-- What the hearth costs and brings: see shared/mishaps.lua.
include "shared/mishaps.lua"

local meal = table_of("child_raise")[1]
local function go_to_hearth()
  tap "ExtraToggle"
  wait_to_see("RaiseBtn", 3)
  tap "RaiseBtn"
  wait_for_form("ChildRaiseUIForm", 3)
end
local function hearth(name, raise)
  return { level = 7, gold = 10000, parts = { children = { last = 1, { cid = 1, id = 1, parent = 4101, quality = 1, slot = 1, progress = 0, name = name, raise = raise } } } }
end

mishaps {
  { "a child is fed", 2503, hearth("毛栗", 1), { go_to_hearth, "ChildPanelRoot/RaiseButton" },
    { Gold = -meal.cost[2], CardExp = meal.award[2], ["energy 1"] = -1 }, close = { "ExitButton" }, leave = "ExitButton" },
  { "a child gets its name", 2502, hearth(), { go_to_hearth, "SetNameButton", "SetNamePanel/ConfirmBtn" }, { unnamed = -1 },
    close = { "SetNamePanel/ExitBtn", "ExitButton" }, leave = { "SetNamePanel/ExitBtn", "ExitButton" }, once = true },
}
