-- What letters, friends and neighbours bring: see shared/mishaps.lua.
include "shared/mishaps.lua"

local beginning = 1766620800 -- when plays begin
local letters = { mails = { last = 1, { mid = 1, id = 7, state = 2, values = {}, sent = beginning } }, written = { began = beginning } }

mishaps {
  { "a letter's present is taken", 2036, { parts = letters }, { "MailUIForm", "MailOneKeyReceive" },
    { Diamonds = 10 }, once = true, silent = true },
}
