-- What the game's panel for testers sends. Every player can open it, so only a server that was started for tests obeys.
local function OnlyInTests()
  if not host.recording then Refuse {msg = "this isn't a test"} end
end

Answer("C2S_GrantProp", function(message, player)
  OnlyInTests()
  local item = message.PropID
  if not Row("item", item).id or Row("equip", item).id then Refuse() end
  Give(player, item, Amount(message.Num, 10 ^ 12))
  return {Result = 1}
end)

Answer("C2S_PayNotice", function(message, player)
  OnlyInTests()
  GrantPurchase(player, message.PayId)
  return {Result = 1}
end)
