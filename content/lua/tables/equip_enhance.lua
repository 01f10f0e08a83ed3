-- The levels to which any piece of equipment can be improved.
local rows = {}
for level = 1, 10 do
  rows[level] = { id = level, attribution = { 5, level * 20 }, cost = { 900001, 300 * level * level }, recycle = { 900001, 150 * level * level } }
end
return rows
