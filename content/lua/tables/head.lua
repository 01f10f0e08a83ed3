-- The heads that players choose from. icon_type 1: everybody has it; 2: a partner brings it. unlock: the kind of
-- condition (1 the player's level, 2 a partner, 3 a customer, 0 none) and what it asks for.
local rows = {}
for i = 1, 8 do
  local partner = ({ [7] = 4101, [8] = 4105 })[i]
  rows[i] = { id = i, icon = "head_" .. i, icon_type = partner and 2 or 1, unlock = partner and { 2, partner } or { 0, 0 } }
end
return rows
