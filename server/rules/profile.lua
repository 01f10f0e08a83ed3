-- The player's own values, portrait and redeem codes.

-- Texts of the language table.
local unknownCode, usedCode = 3615, 3616

--- What a player starts with.
function NewPlayer(name)
  return {name = name, level = 1, gold = 5000, diamond = 200, exp = 0, cardExp = 500, popularity = 0}
end

local function IsFree(player, head)
  local kind, value = table.unpack(head.unlock or {})
  if kind == 1 then return player.level >= value end
  if kind == 2 then return OwnsPartner(player, value) end
  if kind == 3 then return Customers(player)[value] ~= nil end
  return true
end

local function FreePortrait(player, icon)
  for _, head in ipairs(Rows "head") do
    if (not icon or head.icon == icon) and IsFree(player, head) then return head.icon end
  end
end

--- The picture that the player chose.
Portrait = Part("portrait", function(player) return FreePortrait(player) or "" end)

Answer("C2S_KernalData", function(_, player)
  return {
    Result = 1, Name = player.name, Level = player.level, Exp = player.exp, Portrait = Portrait(player),
    Gold = player.gold, Diamond = player.diamond, Popularity = player.popularity, CardExp = player.cardExp,
    Combat = TotalAttributes(player)[combatAttribute],
  }
end)

--- What everything that the player's partners are good at is worth, as the game counts it.
function Score(player)
  local sum = 0
  for id, value in pairs(TotalAttributes(player)) do sum = sum + (Row("attribution", id).score or 0) * value end
  return sum // 10000
end

-- Anybody may read this of anybody.
AnswerAbout("C2S_WorldChatUserInfo", function(_, _, whom)
  if not whom then Refuse() end
  return {
    name = whom.name, level = whom.level, shopCount = #Shops(whom), score = Score(whom), monthCardMap = CardsText(whom),
    praisesCount = Likes(whom), portrait = Portrait(whom),
  }
end)

Answer("C2S_SET_PORTRAIT", function(message, player)
  player.portrait = FreePortrait(player, message.portrait) or Refuse {msg = "not the player's to choose"}
  return {result = 1}
end)

local UsedCodes = Part("usedCodes", function() return {} end)

-- What a code brings comes with a letter.
Answer("C2S_REDEEM_CODE", function(message, player)
  local code = message.code:upper():match "%S+" -- phones write small letters, and add a blank
  for _, row in ipairs(Rows "redeem_code") do
    if row.code == code then
      if UsedCodes(player)[row.id] then Refuse {langId = usedCode} end
      UsedCodes(player)[row.id] = true
      SendMail(player, tonumber(row.mail_id))
      return {result = 1}
    end
  end
  Refuse {langId = unknownCode}
end)
