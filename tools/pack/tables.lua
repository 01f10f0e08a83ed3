-- Builds the game's data script from the tables of content/lua/tables and the texts of content/lua/texts.
--
-- A table's file returns its rows in order. Each carries its id in the table's first field; `const` gives it a name
-- besides. The game's own row structs say which fields there are: an unknown one, or one of the wrong kind, is an
-- error, for the game would read 0 and nobody would notice.

local problem = nil -- where we are, for messages

local function fail(what) error(problem .. ": " .. what, 0) end

-- What a struct's member takes: "number", which may have to be whole, or "string"; and how deep it is in lists.
local function kind(declared)
  local depth = select(2, declared:gsub("std::vector", ""))
  return { base = declared:find("string") and "string" or "number", whole = declared:find("int") ~= nil, depth = depth }
end

-- The fields of each table, from the headers of the rows.
local function schemas()
  local found = {}
  for _, file in ipairs(files(rows)) do
    local header = read(rows .. "/" .. file)
    local name = header:match('[Aa] row of the table "([%w_]+)"')
    if name then
      local fields = { kinds = {} }
      for declared, field in header:match("struct.-{(.*)};"):gmatch("\n  ([%w_:<>]+) ([%w_]+)[^\n]*;") do
        if declared ~= "static" then
          fields[#fields + 1] = field
          fields.kinds[field] = kind(declared)
        end
      end
      found[name] = fields
    end
  end
  return found
end

local function check(value, wanted, depth, field)
  if depth == 0 then
    if type(value) ~= wanted.base then fail(field .. " must be a " .. wanted.base) end
    if wanted.whole and not math.tointeger(value) then fail(field .. " must be whole") end
    return
  end
  if type(value) ~= "table" then fail(field .. " must be a list") end
  for _, element in ipairs(value) do check(element, wanted, depth - 1, field) end
end

local goods = {
  "award", "^cost", "lvlup_cost$", "update_cost$", "break_cost$", "push_cost$", "battle_cost$", "^lvl_up$", "ed_bonus$", "^reward$", "rewards$", "^items$", "^drop",
  "^price$", "^recycle$",
}
local function names_goods(field)
  for _, name in ipairs(goods) do
    if field:find(name) then return true end
  end
end

-- What is paid or given: {item, count}, or a list of these.
local function check_goods(value, items, field)
  if type(value[1]) == "table" then
    for _, one in ipairs(value) do check_goods(one, items, field) end
  elseif value[1] and not items[value[1]] then
    fail(field .. ": there is no item " .. value[1])
  end
end

local function literal(value)
  if type(value) ~= "table" then return string.format("%q", value) end
  local parts = {}
  if #value > 0 or not next(value) then
    for _, element in ipairs(value) do parts[#parts + 1] = literal(element) end
  else
    local keys = {}
    for key in pairs(value) do keys[#keys + 1] = key end
    table.sort(keys)
    for _, key in ipairs(keys) do parts[#parts + 1] = key .. "=" .. literal(value[key]) end
  end
  return "{" .. table.concat(parts, ",") .. "}"
end

-- Fields that name an asset of a bundle, as references.lua lists them.
local function note(references, wanted, where, value)
  if type(value) == "table" then
    for _, element in ipairs(value) do note(references, wanted, where, element) end
  elseif value ~= "" then
    references[#references + 1] = { bundle = wanted, asset = value, where = where }
  end
end

local function add_table(out, name, fields, source, references, items)
  local ids, named, seen = {}, {}, {}
  for number, row in ipairs(source) do
    problem = "lua/tables/" .. name .. ".lua, row " .. number
    local id = row[fields[1]]
    if id == nil then fail("it has no " .. fields[1]) end
    problem = "lua/tables/" .. name .. ".lua, row " .. id
    local global = name .. id
    if seen[global] then fail("it is there twice") end
    seen[global] = true
    if row.const then
      if named[row.const] then fail("the name " .. row.const .. " is there twice") end
      named[row.const] = global
      if fields.kinds.const_id then row.const_id = row.const end
      row.const = nil
    end
    for field, value in pairs(row) do
      local wanted = fields.kinds[field]
      if not wanted then fail("there is no field " .. tostring(field)) end
      check(value, wanted, wanted.depth, field)
      if type(value) == "table" and names_goods(field) then check_goods(value, items, field) end
    end
    for field, bundle in pairs(references.of[name] or {}) do
      if row[field] then
        if type(bundle) == "function" then bundle = bundle(row) end
        note(references, bundle, problem .. ", " .. field, row[field])
      end
    end
    ids[#ids + 1] = global
    out[#out + 1] = global .. "=" .. literal(row)
  end
  out[#out + 1] = name .. "Ids=" .. literal(ids)
  out[#out + 1] = name .. "ConstIds=" .. literal(named)
end

local function read_texts()
  local folder, texts = content .. "/lua/texts", {}
  for _, file in ipairs(files(folder)) do
    problem = "lua/texts/" .. file
    for id, text in pairs(dofile(folder .. "/" .. file)) do
      if texts[id] then fail("text " .. id .. " is there twice") end
      texts[id] = text
    end
  end
  return texts
end

-- What a feature says of itself tells the numbers of the tables, as `told` fills them in.
local function check_explanations(features)
  for _, feature in ipairs(features) do
    problem = "lua/tables/function.lua, row " .. feature.id
    for _, part in ipairs(feature.induce or {}) do
      for _, text in ipairs(part) do
        local typed = told.typed_number(text)
        if typed then fail("\"" .. typed .. "\" has a number that may change elsewhere; tools/pack/told.lua says how to write it") end
      end
    end
  end
end

-- The game reads a text as language101.value or as tab_language.language101: it is the same one, whoever changes it.
-- The server runs the tables without Lua's own functions, and needs no texts.
local all_texts = [[
tab_language={}
if setmetatable then setmetatable(tab_language,{
  __index=function(_,name)local row=rawget(_G,name)return type(row)=="table"and row.value or nil end,
  __newindex=function(_,name,text)_G[name]=_G[name]or{}_G[name].value=text end})end]]

local function add_texts(out, texts)
  local ids = {}
  for id in pairs(texts) do ids[#ids + 1] = id end
  table.sort(ids)
  local names = {}
  for i, id in ipairs(ids) do
    names[i] = "language" .. id
    out[#out + 1] = names[i] .. "=" .. literal { key = id, value = texts[id] }
  end
  out[#out + 1] = "languageIds=" .. literal(names)
  out[#out + 1] = all_texts
end

return function()
  local out = { "-- Made by the packer from the game's tables." }
  local known = schemas()
  local references = { of = dofile(content .. "/lua/references.lua") }
  local names = {}
  for name in pairs(known) do names[#names + 1] = name end
  table.sort(names)
  for _, file in ipairs(files(content .. "/lua/tables")) do
    local name = file:match("^(.*)%.lua$")
    if name and not known[name] then error("lua/tables/" .. file .. ": the game knows no such table", 0) end
  end
  local tables, keys = {}, {}
  for _, name in ipairs(names) do
    local path = content .. "/lua/tables/" .. name .. ".lua"
    tables[name], keys[name] = exists(path) and dofile(path) or {}, known[name][1]
  end
  check_explanations(tables["function"] or {})
  local texts
  tables, texts = told.fill(tables, keys, read_texts())
  local items = {}
  for _, item in ipairs(tables.item) do items[item.id] = true end
  for _, name in ipairs(names) do add_table(out, name, known[name], tables[name], references, items) end
  -- The blocked words are no rows.
  out[#out + 1] = "shieldIds=" .. literal(dofile(content .. "/lua/blocked_words.lua"))
  add_texts(out, texts)
  references.of = nil
  local listed = {}
  for id, text in pairs(texts) do listed["t" .. id] = text end
  return { script = table.concat(out, "\n") .. "\n", references = references, texts = listed }
end
