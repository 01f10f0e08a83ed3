-- What other players are called, own and say of themselves reaches the screen as it is: empty, endless, unknown or made
-- to harm. Nothing of it breaks a page, reads as markup, opens a form or finds a file.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut", level = 4 })
log_in("chef1", "chestnut")
wait(1)

local cards = {
  { "", "", "", 0 },
  { ("长"):rep(3000), "head_1", '{"1":99999999999,"x":{}}', 2 ^ 31 - 1 },
  { "<color=#ff0000><size=300>大</size>", "../../../etc/passwd", "{", -5 },
  { "<link=MailUIForm>点我</link>", "<size=9>", "null", 1 },
  { "一行\n两行\n三行\n四行", "head_999", "[1,2,3]", 1 },
  { "{0}{1:D99}%s\\n\"'--", "textures/icon.ab:head_1", '{"1":"x"}', 1 },
}
local function people(extra)
  local list = {}
  for i, card in ipairs(cards) do
    list[i] = { id = i, pid = 500 + i, name = card[1], portrait = card[2], monthCardMap = card[3], score = card[4], beLikeCount = card[4] }
  end
  list[#list + 1] = { id = -1, pid = -1, name = "负数", portrait = "head_2" }
  return list
end
--- What the server answers next to a request.
local function answer(reply, fields) server.fail(reply, fields) end
local function plain(node, wanted) expect(node, text(node), wanted) end

answer("S2C_FriendList", { result = 1, friends = people() })
tap "FriendBtn"
wait_for("#component('FriendUIForm', FriendUIForm).friends == 7", 3, "seven friends")
wait(0.5)
shot "friends"
plain("FriendModule#5/Name", cards[3][1]) -- the newest comes first
expect("a name's link", state "#component('FriendModule#4/Name', native.Engine.Label):Links()", 0)
expect("an unknown face", picture "FriendModule#5/Icon", "head_1")
for i = 1, 4 do
  tap("FriendModule#" .. i .. "/CatBtn") -- none of them exists
  wait(0.5)
  expect("the form after a card of nobody", front(), "FriendUIForm")
end

-- Only rows in view exist. Scrolled down, they show the others, in their order.
local function listed()
  return state [[
    local rows = {}
    for _, row in ipairs(component("FriendUIForm", FriendUIForm).friendInfoList:Rows()) do
      rows[#rows + 1] = { pid = row.data.pid, y = row:GetNode():WorldPosition().y }
    end
    table.sort(rows, function(a, b) return a.y > b.y end)
    for i, row in ipairs(rows) do rows[i] = row.pid end
    return table.concat(rows, " ")
  ]]
end
expect("the newest friends", listed():sub(1, 6), "-1 506")
drag({ x = 300, y = 700 }, 0, 900, 0.5, 1)
expect("the oldest friends", listed():sub(-7), "502 501")
shot "scrolled"

wait(3)
answer("S2C_FriendsApplyList", { result = 1, applys = people() })
tap "ApplyToggle"
wait_for("#component('FriendUIForm', FriendUIForm).applyDatas == 7", 3, "seven requests")
wait(0.5)
shot "requests"
tap "ApplyModule#2/AgreeBtn"
wait(3)
tap "FriendUIForm/ExitBtn"

-- Somebody's card, and a restaurant that no table knows.
local function look(card, level)
  answer("S2C_WorldChatUserInfo", { name = card[1], level = level, shopCount = 2 ^ 31 - 1, score = card[4], monthCardMap = card[3], portrait = card[2], praisesCount = 2 ^ 31 - 1 })
  state "BlackBoard.Instance.catUserPid = 9001"
  open "UserInfoDetailUIForm"
  wait(0.5)
end
for i = 2, #cards do
  look(cards[i], i == 2 and 2 ^ 31 - 1 or 1)
  shot("card-" .. i)
  plain("UserInfoDetailUIForm/Name", cards[i][1])
  tap "UserInfoDetailUIForm/ExitBtn"
end

local odd = "[999999,-1,1101,4101,0,2147483647]"
local stores = {
  { ShopPid = 0, SingleTable = "[1101];[4101];;[", SingleTableUsed = odd, DoubleTableUsed = odd, FourTableUsed = odd, DecorateUsed = odd, wall_used = odd, floor_used = "[1101]" },
  { ShopPid = 0 }, { ShopPid = 7, SingleTableUsed = odd },
}
local staff = { { ShopPid = 0, ExtendSet = odd, CookSet = "[4101,4101,4101,4101,4101,4101,4101,4101,4101]", ServeSet = "{", Shopowner = "" } }
for level = -1, 12, 13 do
  look({ "怪屋", "head_3", "", 1 }, level)
  answer("S2C_UserFurnitureInfo", { Result = 1, BranchStores = stores })
  answer("S2C_StaffData", { Result = 1, ShopStaffs = staff })
  tap "UserInfoDetailUIForm/CatBtn"
  wait_for_form("CatUserShopUIForm", 3)
  wait(0.5)
  shot("odd-restaurant-" .. level)
  tap "BackBtn"
  wait_for_form("MainCity_Info", 3)
  expect("the own furniture", state "player().dicUserFurniture[0] and shop().level", 4)
end

-- The boards.
local places = {}
for i, card in ipairs(cards) do places[i] = { pid = 500 + i, name = card[1], value = card[4] } end
answer("S2C_COMFORT_RANKING", { result = 1, rankings = places, myranking = places[2] })
open "RankUIForm"
wait_for("#component('RankUIForm', RankUIForm).rankInfoList.rows == 6", 3, "six places")
wait(0.5)
shot "board"
answer("S2C_GET_FEVER_RANK_LIST", { result = 1 })
tap "RankFeverPage"
wait(0.5)
shot "empty-board"
expect("the player's own place", text "UserRankText", "未上榜")
