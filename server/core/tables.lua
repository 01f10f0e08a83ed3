--- The game's own config tables, as its scripts know them: Tables.item900002, Tables.itemIds, …
Tables = {}

local script = host.GameData()
if script then assert(load(script, "@luaData", "t", Tables))() end

--- A table's row, or an empty one. Fields that a row doesn't mention are absent.
function Row(name, id) return Tables[name .. id] or {} end

--- A new list of all rows of a table, in its order.
function Rows(name)
  local rows = {}
  for i, global in ipairs(Tables[name .. "Ids"] or {}) do rows[i] = Tables[global] end
  return rows
end

--- The first number of a setting, or the default while the tables lack it.
function Setting(key, default)
  local values = Row("misc_conf", key).value
  return values and values[1] or default
end

--- The values of a row's "attribution" by attribute.
function Attribution(row)
  local values = {}
  for _, pair in ipairs(row.attribution or {}) do values[pair[1]] = pair[2] end
  return values
end

--- One of a table's rows by chance, as their "rate" weighs them, and only of those that fit when a function tells;
--- an empty one when there is none.
function Draw(name, fits)
  local rows, sum = {}, 0
  for _, row in ipairs(Rows(name)) do
    if not fits or fits(row) then
      rows[#rows + 1] = row
      sum = sum + (row.rate or 1)
    end
  end
  local chance = math.random() * sum
  for _, row in ipairs(rows) do
    chance = chance - (row.rate or 1)
    if chance < 0 then return row end
  end
  return {}
end
