-- The server's rules without a server, for reckoning with them: alone { "partners", "duels" } gives what these files of rules define,
-- with the content's own tables. What they answer to a request is ask(player, "C2S_…", fields); a refusal is an error.
local root = sources or "."
content = root .. "/content"

local tables, answers = {}, {}
local function rows(name)
  if not tables[name] then
    local found, list = pcall(dofile, content .. "/lua/tables/" .. name .. ".lua")
    tables[name] = { list = found and list or {}, by = {} }
    for i, row in ipairs(tables[name].list) do tables[name].by[row.id or row.level or row.monster_id or row.camp_id or row.key or i] = row end
  end
  return tables[name]
end

local rules = setmetatable({
  Row = function(name, id) return rows(name).by[id] or {} end, Rows = function(name) return { table.unpack(rows(name).list) } end,
  Attribution = function(row)
    local values = {}
    for _, pair in ipairs(row.attribution or {}) do values[pair[1]] = (values[pair[1]] or 0) + pair[2] end
    return values
  end,
  host = { Now = function() return 1766620800 end },
  Answer = function(request, rule) answers[request] = rule end, AnswerAbout = function(request, rule) answers[request] = function(fields, player) return rule(fields, player, player) end end, After = function() end, Refuse = function(fields) error(fields and fields.Msg or "refused", 0) end,
  Setting = function(_, default) return default end, ChildrenAttributes = function() return {} end, BondRates = function() return {} end, Done = function() end, Pay = function() end,
  Give = function(player, item, count)
    player.got = player.got or {}
    player.got[item] = (player.got[item] or 0) + count
  end,
  NeedLevelFor = function() end,
}, { __index = _G })

assert(loadfile(root .. "/server/core/state.lua", "t", rules))()
function rules.Today(player) -- always the same day
  player.today = player.today or {}
  return player.today
end

function rules.Draw(name, fits)
  local fitting, sum = {}, 0
  for _, row in ipairs(rows(name).list) do if fits(row) then fitting[#fitting + 1], sum = row, sum + (row.rate or 1) end end
  local drawn = math.random() * sum
  for _, row in ipairs(fitting) do
    drawn = drawn - (row.rate or 1)
    if drawn < 0 then return row end
  end
end

function rules.ask(player, request, fields) return answers[request](fields or {}, player) end

--- A player with so many partners, the first five at this level and the others at two thirds of it.
function rules.party(name, count, level, rank)
  local player = { pid = 1, name = name, partners = {} }
  for i, card in ipairs(rows "card".list) do
    if i <= count then player.partners[i] = { id = card.id, level = i <= 5 and level or math.max(1, level * 2 // 3), quality = rank, favors = 0 } end
  end
  return player
end

return function(names)
  for _, name in ipairs(names) do assert(loadfile(root .. "/server/rules/" .. name .. ".lua", "t", rules))() end
  return rules
end
