-- How parties fare upriver by the pace of the first weeks: the share of duels that each wins against each of grandmother's friends.
-- The server's own rules and tables work it out; the game only stands by.
content = "content"
local tables = {}
local function rows(name)
  if not tables[name] then
    local found, list = pcall(dofile, "content/lua/tables/" .. name .. ".lua")
    tables[name] = { list = found and list or {}, by = {} }
    for i, row in ipairs(tables[name].list) do tables[name].by[row.id or row.level or row.monster_id or row.card_id or i] = row end
  end
  return tables[name]
end
local function nothing() end
local rules = setmetatable({
  Row = function(name, id) return rows(name).by[id] or {} end, Rows = function(name) return rows(name).list end,
  Part = function(name, make) return function(player) player[name] = player[name] or make(player) return player[name] end end,
  Attribution = function(row)
    local values = {}
    for _, pair in ipairs(row.attribution or {}) do values[pair[1]] = (values[pair[1]] or 0) + pair[2] end
    return values
  end,
  ChildrenAttributes = function() return {} end,
  Answer = nothing, Setting = function(_, default) return default end,
}, { __index = _G })
for _, name in ipairs { "equipment", "partners", "duels" } do assert(loadfile("server/rules/" .. name .. ".lua", "t", rules))() end

print("party          strength  wins of a hundred against the first to the twelfth")
-- When, how many partners, the favourites' level, their rank.
for _, when in ipairs { { "minute 40", 9, 2, 1 }, { "day 2", 9, 8, 1 }, { "day 4", 10, 12, 2 }, { "day 7", 11, 16, 2 }, { "day 10", 12, 20, 3 }, { "day 14", 14, 24, 3 }, { "day 25", 18, 28, 4 } } do
  local name, count, level, rank = table.unpack(when)
  local player = { pid = 1, name = name, partners = {} }
  for i, card in ipairs(rows "card".list) do
    if i <= count then player.partners[i] = { id = card.id, level = i <= 5 and level or math.max(1, level * 2 // 3), quality = rank, favors = 0 } end
  end
  local line = { ("%-14s %8d "):format(name, rules.PartnersSide(player).values[5]) }
  for friend = 1, 12 do
    local won = 0
    for _ = 1, 100 do if rules.Duel(rules.PartnersSide(player), rules.MonsterSide(friend)).won then won = won + 1 end end
    line[#line + 1] = ("%4d"):format(won)
  end
  print(table.concat(line))
end
