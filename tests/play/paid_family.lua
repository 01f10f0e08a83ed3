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

-- Somebody grown up, and how the market is looked at.
local function grown(offer)
  return { level = 7, parts = { children = { last = 1, { cid = 1, id = 1, parent = 4101, quality = 1, slot = 0, progress = 270, name = "毛栗", raise = 1, result = 11, offer = offer } } } }
end
local function look()
  open "ChildMarriageUIForm"
  wait(0.5)
end
local market, suitors = "ChildMarriageUIForm", "ChildUnMarriedModule#1/MarryBtn"

mishaps {
  { "a child is fed", "S2C_CHILD_RAISE", hearth("毛栗", 1), { go_to_hearth, "ChildPanelRoot/RaiseButton" },
    { Gold = -meal.cost[2], CardExp = meal.award[2], ["energy 1"] = -1 }, close = { "ExitButton" }, leave = "ExitButton" },
  { "a child gets its name", "S2C_SET_CHILD_NAME", hearth(), { go_to_hearth, "SetNameButton", "SetNamePanel/ConfirmBtn" }, { unnamed = -1 },
    close = { "SetNamePanel/ExitBtn", "ExitButton" }, leave = { "SetNamePanel/ExitBtn", "ExitButton" }, once = true },
  { "a child is offered to everybody", "S2C_SET_GLOBAL_MARRY", grown(), { market, suitors, "SetGlobalBtn" }, { ["offered 1"] = 1 }, look = look, once = true,
    close = { "ToMarryExitBtn", "ChildMarriageUIForm/ExitBtn" }, leave = "ToMarryExitBtn" },
  { "an offer is taken back", "S2C_CANCEL_GLOBAL_MARRY", grown { since = 1766620800, to = 0 }, { market, "ChildUnMarriedModule#1/CancelBtn" }, { ["offered 1"] = -1 },
    look = look, once = true, silent = true, news = { "UnMarriedRedDot" } },
  { "a child marries", "S2C_GET_MARRY", grown(), { market, suitors, "ChildToMarryModule#1/MarryBtn" }, { weddings = 1 }, look = look, once = true, silent = true,
    close = { "ToMarryExitBtn", "ChildMarriageUIForm/ExitBtn" }, leave = "ToMarryExitBtn" },
}
