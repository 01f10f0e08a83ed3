-- The heads that players choose from. icon_type 1: everybody has it; 2: it comes with time.
local rows = {}
for i, head in ipairs(dofile(content .. "/lua/heads.lua")) do
  local _, kind, needed = table.unpack(head)
  rows[i] = { id = i, icon = "head_" .. i, icon_type = kind and 2 or 1, unlock = { kind or 0, needed or 0 } }
end
return rows
