-- Pieces of equipment, and which partner wears them.

--- The owned pieces: {eid (its own id), id (of its rows), enhance, star, card (who wears it, or 0),
--- refining = {{id, index}, …}, refinings (how often it was refined)}.
Equipment = Part("equipment", function() return {} end)

--- Adds a new piece of the kind.
function AddEquipment(player, id)
  local pieces, last = Equipment(player), 0
  for _, piece in ipairs(pieces) do last = math.max(last, piece.eid) end
  pieces[#pieces + 1] = {eid = last + 1, id = id, enhance = 0, star = 0, card = 0, refining = {}, refinings = 0}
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

Answer("C2S_GET_ALL_EQUIP", function(_, player)
  local pieces = {}
  for i, piece in ipairs(Equipment(player)) do
    pieces[i] = {
      Id = piece.id, Eid = piece.eid, Enhance = piece.enhance, Star = piece.star, CardId = piece.card,
      Refining = RefiningText(piece), RefiningCount = piece.refinings,
    }
  end
  return {Result = 1, Equips = pieces}
end)
