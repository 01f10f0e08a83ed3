-- What refining a piece of equipment costs: the first time, the second, and so on. The last price stays.
local rows = {}
for time = 1, 10 do rows[time] = { id = time, cost = { 900001, 2000 * time } } end
return rows
