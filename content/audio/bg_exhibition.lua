-- The afternoon's tune as the band plays it at the fair.
local tune = dofile(content .. "/audio/bg_manage.lua")
tune.beat = 0.3
return tune
