-- The bag as a screen, and what becomes of things: used, opened, given away or made of each other.

Answer("C2S_BackpackSystem", function(_, player)
  local props = {}
  for _, id in ipairs(Sorted(Bag(player))) do
    if Bag(player)[id] > 0 and (Row("item", id).isShow or 0) > 0 then props[#props + 1] = {PropId = id, Number = Bag(player)[id]} end
  end
  return TellEquipment(player, "S2C_BackpackSystem", "Equipments", function(piece)
    return {Eid = piece.eid, Id = piece.id, StrengthenLvl = piece.enhance, StarLvl = piece.star, RefiningData = RefiningText(piece)}
  end, {Props = props})
end)

Answer("C2S_PropRecycling", function(message, player)
  local item, count = Row("item", message.PropId), Amount(message.PropNum, 10000)
  if not item.id or #(item.recycle or {}) < 2 then Refuse {Msg = "nobody wants it"} end
  Pay(player, {{item.id, 1}}, count)
  Give(player, item.recycle[1], item.recycle[2] * count)
  return {Result = 1}
end)

Answer("C2S_PropSynthesis", function(message, player)
  local item, count = Row("item", message.TargetId), Amount(message.TargetNum, 10000)
  if not item.id or #(item.combine or {}) < 2 then Refuse {Msg = "nobody can make it"} end
  Pay(player, {item.combine}, count)
  Give(player, item.id, count)
  return {Result = 1}
end)

-- A letter that calls partners: each calls one by chance, and who is here already leaves keepsakes.
local calls = {main = 6, sub = 1}

Answer("C2S_PropUse_Card", function(message, player)
  local item, count = Row("item", message.PropId), Amount(message.PropNum, 100)
  if item.main_type ~= calls.main or item.sub_type ~= calls.sub then Refuse() end
  Pay(player, {{item.id, 1}}, count)
  local props = {}
  for i = 1, count do
    local prize, number = PartnerOrKeepsakes(player, Draw("card").id)
    props[i] = {PropId = prize, Number = number}
    Give(player, prize, number)
  end
  return {Result = 1, Props = props}
end)

-- A box: `use` names what is in it, as pairs of item and count. It holds one of them.
local boxes = 98

Answer("C2S_UseDrop", function(message, player)
  local item, count = Row("item", message.prop_id), Amount(message.propNum, 100)
  local inside = #(item.use or {}) // 2
  if item.main_type ~= boxes or inside == 0 then Refuse() end
  Pay(player, {{item.id, 1}}, count)
  local props = {}
  for i = 1, count do
    local place = math.random(inside) * 2
    props[i] = {propId = item.use[place - 1], number = item.use[place]}
    Give(player, props[i].propId, props[i].number)
  end
  return {result = 1, props = props}
end)
