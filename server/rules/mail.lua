-- Letters: who writes when, and what becomes of them.

local unread, read, received = 1, 2, 3
local day = 24 * 3600

--- The player's letters: {mid, id, state, values (for the text), sent}.
local Box = Part("mails", function() return {last = 0} end)

local function RowOf(letter) return Row("mail", letter.id) end
local function TimeLeft(letter) return letter.sent + (RowOf(letter).mail_date or 7) * day - Now() end

--- Puts a letter into the player's box; values fill the places in its text.
function SendMail(player, id, values)
  local box = Box(player)
  box.last = box.last + 1
  table.insert(box, 1, {mid = box.last, id = id, state = unread, values = values or {}, sent = Now()})
  Push(player, "S2C_new_mail_dot", {})
end

-- Who writes on which occasion, once each. `since` is in days. What announces tomorrow comes on its `day` or not at all.
local occasions = {
  {id = 1, level = 2}, {id = 2, level = 2, since = 1}, {id = 3, level = 3}, {id = 4, level = 4}, {id = 5, level = 5},
  {id = 6, shops = 2}, {id = 7, since = 2}, {id = 8, since = 3}, {id = 9, level = 5}, {id = 10, partners = 10},
  {id = 11, since = 4}, {id = 12, level = 5, since = 1}, {id = 13, level = 6, since = 3}, {id = 14, level = 6, since = 5},
  {id = 15, since = 7}, {id = 16, level = 7, since = 9}, {id = 17, since = 11}, {id = 18, since = 13}, {id = 19, since = 18},
  {id = 20, since = 30}, {id = 21, since = 8}, {id = 22, since = 10}, {id = 23, since = 12},
  {id = 24, day = 8}, {id = 25, since = 9}, {id = 26, since = 10}, {id = 27, since = 11}, {id = 28, day = 12}, {id = 29, since = 13},
  {id = 30, since = 14}, {id = 31, since = 15}, {id = 32, day = 16}, {id = 33, since = 17}, {id = 34, since = 19}, {id = 35, since = 20},
}
local Written = Part("written", function() return {began = Now()} end)

local function IsDue(player, occasion)
  local days = (Now() - Written(player).began) // day
  return player.level >= (occasion.level or 1) and #Shops(player) >= (occasion.shops or 1)
    and #Partners(player) >= (occasion.partners or 0)
    and days >= (occasion.since or 0) and days == (occasion.day or days)
end

local function Write(player)
  local written = Written(player)
  for _, occasion in ipairs(occasions) do
    if not written[occasion.id] and IsDue(player, occasion) then
      written[occasion.id] = true
      SendMail(player, occasion.id, {tostring(player.level)})
    end
  end
end
-- The game reports once a minute.
After("C2S_AddTodayOnline", function(_, player) Write(player) end)

-- As the game writes dates.
local function DateText(time)
  local date = os.date("!*t", time + 8 * 3600)
  return ("%d/%d/%d"):format(date.year, date.month, date.day)
end

local function Clear(player)
  local box = Box(player)
  for i = #box, 1, -1 do
    if TimeLeft(box[i]) <= 0 or not RowOf(box[i]).id then table.remove(box, i) end
  end
  return box
end

Answer("C2S_GET_MAIL_LIST", function(_, player)
  local letters = {}
  for i, letter in ipairs(Clear(player)) do
    letters[i] = {
      Mid = letter.mid, Id = letter.id, State = letter.state, ContentParam = letter.values,
      SendDate = DateText(letter.sent), ExpiredTime = TimeLeft(letter),
    }
  end
  return {Result = 1, MailDataList = letters}
end)

-- Calls what(letter) for each letter that the request names. Some may have gone while they were looked at; refuses when all have.
local function Each(player, mids, what)
  local letters = {}
  for _, letter in ipairs(Clear(player)) do letters[letter.mid] = letter end
  local isThere = false
  for _, mid in ipairs(mids) do
    if letters[mid] then
      isThere = true
      what(letters[mid])
    end
  end
  if not isThere then Refuse() end
end

local function Gifts(letter) return RowOf(letter).items or {} end

Answer("C2S_READ_MAIL", function(message, player)
  Each(player, {message.Mid}, function(letter) letter.state = math.max(letter.state, read) end)
  return {Result = 1}
end)

Answer("C2S_RECEIVE_MAIL", function(message, player)
  local taken = {}
  Each(player, message.MidList, function(letter)
    if letter.state == received or #Gifts(letter) == 0 then return end
    for _, gift in ipairs(Gifts(letter)) do Give(player, gift[1], gift[2]) end
    letter.state = received
    taken[#taken + 1] = letter.mid
  end)
  return {Result = 1, ReceiveMails = taken}
end)

Answer("C2S_DELETE_MAIL", function(message, player)
  local gone = {}
  Each(player, message.MidList, function(letter)
    if letter.state == received or (letter.state == read and #Gifts(letter) == 0) then gone[letter.mid] = true end
  end)
  local box = Box(player)
  for i = #box, 1, -1 do
    if gone[box[i].mid] then table.remove(box, i) end
  end
  return {Result = 1, DeleteMails = Sorted(gone)}
end)
