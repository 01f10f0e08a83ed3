-- What letters, neighbours and coming back bring: see shared/mishaps.lua.
include "shared/mishaps.lua"

local beginning = 1766620800 -- when plays begin
local letters = { mails = { last = 1, { mid = 1, id = 7, state = 2, values = {}, sent = beginning } }, written = { began = beginning } }

mishaps {
  { "a letter's present is taken", 2036, { parts = letters }, { "MailUIForm", "MailOneKeyReceive" },
    { Diamonds = 10 }, once = true, silent = true },
  { "the calendar is signed", 2053, { parts = { calendar = { days = 1, last = 0 } } }, { "PopSignUIForm", "Btn_Sign" }, { Diamonds = 10 },
    once = true, silent = true, leave = "Btn_define" },
  { "a day's present is taken", 2079, { parts = { visits = { count = 2, last = 0, taken = { [1] = true } } } },
    { "PopSevenDayLoginUIForm", "RewardModule#2" }, { ["item 6301"] = 3 }, once = true, silent = true },
}
