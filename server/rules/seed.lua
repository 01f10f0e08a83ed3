-- Ready-made players for tests and measurements.

-- As many of the table's ids as asked for. When it has too few, invented ones follow: enough for measuring what
-- lists cost, but the game has no rows for them.
local function Ids(name, count, fits)
  local ids, last = {}, 0
  for _, row in ipairs(Rows(name)) do
    if #ids < count and (not fits or fits(row.id)) then ids[#ids + 1] = row.id end
    last = math.max(last, row.id)
  end
  for i = #ids + 1, count do ids[i] = last + i end
  return ids
end

local makers = {}

function makers.partners(player, count)
  player.partners = {}
  for _, id in ipairs(Ids("card", count)) do AddPartner(player.partners, id) end
end

function makers.items(player, count)
  player.bag = {}
  for i, id in ipairs(Ids("item", count, IsBagItem)) do player.bag[id] = i end
end

-- The first hundred partners wear one each. Every third piece has no refining line, one or two.
function makers.equipment(player, count)
  local kinds, lines = Ids("equip", math.max(#Rows "equip", 1)), Ids("equip_refining", 2)
  player.equipment = {}
  for i = 1, count do
    local wearer = i <= 100 and Partners(player)[i]
    local piece = {
      eid = i, id = kinds[i % #kinds + 1], enhance = 1, star = 1, card = wearer and wearer.id or 0, refining = {},
      refinings = i % 3,
    }
    for line = 1, i % 3 do piece.refining[line] = {id = lines[line], index = line} end
    player.equipment[i] = piece
  end
end

function makers.shops(player, count)
  local chains = Ids("chains", count)
  for i = 2, count do Shops(player)[i] = {id = i - 1, chain = chains[i], level = 1} end
end

-- JSON has no numbers for keys.
local function Numbered(value)
  if type(value) ~= "table" then return value end
  local copy = {}
  for key, entry in pairs(value) do copy[tonumber(key) or key] = Numbered(entry) end
  return copy
end

--- Whatever else rules keep of a player, as they keep it.
function makers.parts(player, parts)
  for name, part in pairs(parts) do player[name] = Numbered(part) end
end

local function StartAnew(player)
  local fresh = NewPlayer(player.name)
  fresh.pid, fresh.sid = player.pid, player.sid
  for key in pairs(player) do player[key] = fresh[key] end
end

--- What the control channel's "seed" does.
function Seed(name, wishes)
  if not FindAccount(name) then AddAccount(name, wishes.password or error("a new account needs a password", 0)) end
  local account = FindAccount(name)
  local player = account.players[1] or AddPlayer(account, 1, NewPlayer(name))
  StartAnew(player)
  for _, total in ipairs {"level", "gold", "exp", "diamond"} do player[total] = wishes[total] or player[total] end
  for _, what in ipairs {"partners", "items", "equipment", "shops", "parts"} do
    if wishes[what] then makers[what](player, wishes[what]) end
  end
  Touch(player)
  return {pid = player.pid}
end
