-- Pieces of equipment, and which partner wears them.

--- The owned pieces: {eid (its own id), id (of its rows), enhance, star, card (who wears it, or 0),
--- refining = {{id, index}, …}, refinings (how often it was refined)}.
Equipment = Part("equipment", function() return {} end)

-- What a piece has been refined to: as many lines as its kind has, all different. Those in `kept` stay, by their place.
local function Refine(id, kept)
  local kind, lines, taken = Row("equip", id), {}, {}
  for _, line in pairs(kept) do taken[line.id] = true end
  for i = 1, kind.refining_num or 0 do
    local row = kept[i] or Draw("equip_refining", function(row) return Has(kind.refining_team, row.id) and not taken[row.id] end)
    if kept[i] then
      lines[i] = kept[i]
    elseif row.id then
      taken[row.id] = true
      lines[i] = {id = row.id, index = math.min(math.random(#row.attri_rate), math.random(#row.attri_rate))}
    end
  end
  return lines
end

--- Adds a new piece of the kind.
function AddEquipment(player, id)
  local pieces, last = Equipment(player), 0
  for _, piece in ipairs(pieces) do last = math.max(last, piece.eid) end
  pieces[#pieces + 1] = {eid = last + 1, id = id, enhance = 0, star = 0, card = 0, refining = Refine(id, {}), refinings = 0}
end

--- The worn pieces by their wearer's card.
function WornEquipment(player)
  local worn = {}
  for _, piece in ipairs(Equipment(player)) do
    if piece.card > 0 then worn[piece.card] = piece end
  end
  return worn
end

local function StarRow(piece)
  for _, row in ipairs(Rows "equip_star") do
    if row.equip == piece.id and row.star == piece.star then return row end
  end
  return {}
end

--- What the piece adds, by attribute.
function EquipmentAttributes(piece)
  local values = {}
  local function Add(pair)
    if pair and pair[1] then values[pair[1]] = (values[pair[1]] or 0) + pair[2] end
  end
  Add(Row("equip", piece.id).attribution)
  Add(Row("equip_enhance", piece.enhance).attribution)
  Add(StarRow(piece).attribution)
  for _, line in ipairs(piece.refining) do Add((Row("equip_refining", line.id).attri_rate or {})[line.index]) end
  return values
end

--- The piece's refining lines as the game reads them.
function RefiningText(piece)
  local lines = {}
  for i, line in ipairs(piece.refining) do lines[i] = ('{"id":%d,"index":%d}'):format(line.id, line.index) end
  return ListText(lines)
end

-- A frame takes 32 KB, and a piece up to 150 bytes.
local piecesInFrame = 200

--- Tells the player all pieces, each as describe(piece), in the reply's field of that name. Those that one frame can't hold
--- go ahead in messages of the same kind; the last ones are left for the reply, which is returned.
function TellEquipment(player, reply, field, describe, first)
  local part = first or {}
  part.Result, part.Before, part[field] = 1, 0, {}
  for i, piece in ipairs(Equipment(player)) do
    if #part[field] == piecesInFrame then
      Push(player, reply, part)
      part = {Result = 1, Before = i - 1, [field] = {}}
    end
    table.insert(part[field], describe(piece))
  end
  return part
end

Answer("C2S_GET_ALL_EQUIP", function(_, player)
  return TellEquipment(player, "S2C_GET_ALL_EQUIP", "Equips", function(piece)
    return {
      Id = piece.id, Eid = piece.eid, Enhance = piece.enhance, Star = piece.star, CardId = piece.card,
      Refining = RefiningText(piece), RefiningCount = piece.refinings,
    }
  end)
end)

local function Piece(player, eid)
  for i, piece in ipairs(Equipment(player)) do
    if piece.eid == eid then return piece, i end
  end
  Refuse {Msg = "no such piece"}
end

Answer("C2S_PUT_ON_EQUIP", function(message, player)
  local chosen = Piece(player, message.Eid)
  if not OwnsPartner(player, message.CardId) then Refuse {Msg = "no such partner"} end
  for _, piece in ipairs(Equipment(player)) do
    if piece.card == message.CardId then piece.card = 0 end
  end
  chosen.card = message.CardId
  return {Result = 1}
end)

Answer("C2S_PUT_OFF_EQUIP", function(message, player)
  local piece = Piece(player, message.Eid)
  if piece.card == 0 or piece.card ~= message.CardId then Refuse {Msg = "somebody else wears it"} end
  piece.card = 0
  return {Result = 1}
end)

Answer("C2S_UPGRADE_EQUIP_ENHANCE", function(message, player)
  local piece = Piece(player, message.Eid)
  local level = Row("equip_enhance", piece.enhance + 1)
  if not level.id then Refuse {Msg = "the last level"} end
  Pay(player, {level.cost})
  piece.enhance = level.id
  return {Result = 1}
end)

Answer("C2S_UPGRADE_EQUIP_STAR", function(message, player)
  local piece = Piece(player, message.Eid)
  local star = StarRow {id = piece.id, star = piece.star + 1}
  if not star.id then Refuse {Msg = "the last star"} end
  Pay(player, {star.cost})
  piece.star = star.star
  return {Result = 1}
end)

Answer("C2S_REFRESH_EQUIP_REFINING", function(message, player)
  local piece, kept, locks, count = Piece(player, message.Eid), {}, 0, 0
  for _, line in ipairs(message.LockRefiningIndex or {}) do
    if not piece.refining[line] or kept[line] then Refuse {Msg = "no such line"} end
    kept[line], count = piece.refining[line], count + 1
    locks = locks + (Row("misc_conf", "refining_lock_cost").value[line] or 0)
  end
  if count == #piece.refining then Refuse {Msg = "nothing to refine"} end
  local prices = Rows "cost_increase"
  local price = {message.UseItem == 1 and Row("misc_conf", "refining_cost").value or prices[math.min(piece.refinings + 1, #prices)].cost}
  if locks > 0 then price[2] = {Tables[Tables.itemConstIds.refining_lock].id, locks} end
  Pay(player, price)
  piece.refining, piece.refinings = Refine(piece.id, kept), piece.refinings + 1
  return {Result = 1, Refining = RefiningText(piece)}
end)

Answer("C2S_RECYCLE_EQUIP", function(message, player)
  local chosen, gains = {}, {}
  for _, eid in ipairs(message.EidList or {}) do
    local piece = Piece(player, eid)
    if chosen[eid] then Refuse {Msg = "twice the same piece"} end
    chosen[eid] = true
    for _, row in ipairs {Row("item", piece.id), StarRow(piece), Row("equip_enhance", piece.enhance)} do
      if #(row.recycle or {}) > 1 then gains[#gains + 1] = row.recycle end
    end
  end
  if not next(chosen) then Refuse {Msg = "nothing chosen"} end
  local pieces = Equipment(player)
  for i = #pieces, 1, -1 do
    if chosen[pieces[i].eid] then table.remove(pieces, i) end
  end
  for _, gain in ipairs(gains) do Give(player, gain[1], gain[2]) end
  return {Result = 1}
end)
