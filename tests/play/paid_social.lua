-- What letters, neighbours and coming back bring: see shared/mishaps.lua.
include "shared/mishaps.lua"

local beginning = 1766620800 -- when plays begin
local letters = { mails = { last = 1, { mid = 1, id = 7, state = 2, values = {}, sent = beginning } }, written = { began = beginning } }

--- The form in which a player is asked by number.
local function ask(pid)
  return function()
    open "FriendUIForm"
    write("InputFieldFriend", tostring(pid))
  end
end

mishaps {
  { "a letter's present is taken", "S2C_RECEIVE_MAIL", { parts = letters }, { "MailUIForm", "MailOneKeyReceive" },
    { Diamonds = 10 }, once = true, silent = true, counted_by = "game" },
  { "the calendar is signed", "S2C_Sign", { parts = { calendar = { days = 1, last = 0 } } }, { "PopSignUIForm", "Btn_Sign" }, { Diamonds = 10 },
    once = true, silent = true, leave = "Btn_define", counted_by = "game" },
  { "a day's present is taken", "S2C_GetLoginAward", { parts = { visits = { count = 2, last = 0, taken = { [1] = true } } } },
    { "PopSevenDayLoginUIForm", "RewardModule#2" }, { ["item 6301"] = 3 }, once = true, silent = true, counted_by = "game" },
  { "the board of comfort is looked at", "S2C_VISIT_COMFORT", { level = 5 }, { "RankUIForm", "RankVisitBtn" }, { Gold = 300 }, once = true },
  { "the board of scores is looked at", "S2C_VisitScores", { level = 5 }, { "RankUIForm", "RankScorePage", "RankVisitBtn" }, { Gold = 300 }, once = true },
  { "the board of cooks is looked at", "S2C_VISIT_RANK_PLAYER", { level = 5 }, { "RankUIForm", "RankForcePage", "RankVisitBtn" }, { Gold = 300 }, once = true },
  { "a neighbour is asked to be a friend", "S2C_Friend_Apply", { level = 5 }, { ask(9001), "AddFriendBtn" }, { ["asked 9001"] = 1 }, once = true, silent = true, leave = "ExitBtn" },
  { "somebody is accepted as a friend", "S2C_DealFriendApply", { level = 5, parts = { friendRequests = { last = 1, { id = 1, pid = 9001 } } } },
    { "FriendUIForm", "ApplyToggle", "AgreeBtn" }, { ["friend 9001"] = 1 }, once = true, silent = true, news = { "ApplyPanel" } },
  { "a friend is given up", "S2C_Delete_Friend", { level = 5, parts = { friends = { last = 1, { id = 1, pid = 9001 } } } },
    { "FriendUIForm", "FriendModule#1/CatBtn", "DeleteBtn", "DeleteConfirmBtn" }, { ["friend 9001"] = -1 }, once = true },
  { "a friend is liked", "S2C_Praise", { level = 5, parts = { friends = { last = 1, { id = 1, pid = 9001 } } } },
    { "FriendUIForm", "FriendModule#1/LikeBtn" }, { ["liked 9001"] = 1 }, once = true, after = "FriendUIForm" },
  { "all friends are liked", "S2C_Praise_OneKey", { level = 5, parts = { friends = { last = 2, { id = 1, pid = 9001 }, { id = 2, pid = 9002 } } } },
    { "FriendUIForm", "OnekeyLikeBtn" }, { ["liked 9001"] = 1, ["liked 9002"] = 1 }, once = true, silent = true },
}
