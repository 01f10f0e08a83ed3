-- What players read about the rules is made from the tables that hold them. Texts and rows name it in braces:
--
--   "每天比{arena_fights}场"          a setting of "misc_conf"; one with several values is a list
--   "{item[7101].value}"              a value of a row, by its id or its `const`
--   "省下{time(item[7101].value)}"    seconds as people say them; percent(7) is 7%, share(50) 一半
--
-- Numbers are written out: 三十. "{0}" is filled in by the game and stays.

local digits = { [0] = "零", "一", "二", "三", "四", "五", "六", "七", "八", "九" }

--- As it is said before what is counted, up to 99,999,999.
local function numeral(number)
  if number == 2 then return "两" end
  if number >= 10000 then
    local rest = number % 10000
    return numeral(number // 10000) .. "万" .. (rest > 0 and (rest < 1000 and "零" or "") .. numeral(rest) or "")
  end
  local said, zero = "", false
  for _, step in ipairs { { 1000, "千" }, { 100, "百" }, { 10, "十" }, { 1, "" } } do
    local digit = number // step[1] % 10
    if digit > 0 then
      local many = digit == 2 and step[1] >= 1000 and "两" or digits[digit]
      said, zero = said .. (zero and "零" or "") .. (said == "" and digit == 1 and step[1] == 10 and "" or many) .. step[2], false
    elseif said ~= "" then
      zero = true
    end
  end
  return said ~= "" and said or digits[0]
end

local words = {}
function words.time(seconds)
  if seconds == 43200 then return "半天" end
  for _, unit in ipairs { { 86400, "天" }, { 3600, "小时" }, { 60, "分钟" } } do
    if seconds % unit[1] == 0 then return numeral(seconds // unit[1]) .. unit[2] end
  end
  return numeral(seconds) .. "秒"
end
function words.percent(part) return ("%g%%"):format(part) end
function words.share(part) return part == 50 and "一半" or "百分之" .. numeral(part) end
function words.digits(number) return tostring(number) end
function words.count(list) return #list end

-- The rows of a table by id and by name.
local function by_name(source, key)
  local found = {}
  for _, row in ipairs(source) do
    found[row[key]] = row
    if row.const then found[row.const] = row end
  end
  return found
end

-- What the names in braces stand for.
local function meanings(tables, keys)
  local known = { tables = {} }
  for name, source in pairs(tables) do
    known.tables[name] = by_name(source, keys[name])
    known[name] = known.tables[name]
  end
  for _, setting in ipairs(tables.misc_conf or {}) do
    known[setting.key] = #setting.value == 1 and setting.value[1] or setting.value
  end
  for name, word in pairs(words) do known[name] = word end
  return setmetatable(known, { __index = function(_, name) error("nothing is called " .. name, 0) end })
end

local function meaning(what, known)
  local value = assert(load("return " .. what, "{" .. what .. "}", "t", known))()
  if not math.type(value) then return value or error(what .. " is nothing", 0) end
  return numeral(math.tointeger(value) or error(what .. " isn't whole", 0))
end

local function fill(text, known)
  return (text:gsub("{([%a_][^{}]*)}", function(what)
    local is_known, value = pcall(meaning, what, known)
    return is_known and value or error(("\"%s\": %s"):format(text, value), 0)
  end))
end

local function fill_all(value, known)
  if type(value) == "string" then return fill(value, known) end
  if type(value) ~= "table" then return value end
  local filled = {}
  for key, part in pairs(value) do filled[key] = fill_all(part, known) end
  return filled
end

--- What an explanation tells by itself, though a table holds it; nil when there is nothing.
local function typed_number(text)
  text = text:gsub("{[^{}]*}", "")
  for _, number in ipairs { "%d", "二", "两", "三", "四", "五", "六", "七", "八", "九", "十", "百", "千", "万", "一分钟", "一小时", "一天" } do
    local found = text:match("[^\n，。]*" .. number .. "[^\n，。]*")
    if found then return found end
  end
end

return {
  fill = function(tables, keys, texts)
    local known = meanings(tables, keys)
    return fill_all(tables, known), fill_all(texts, known)
  end,
  typed_number = typed_number,
}
