-- The shop's tune on a walk through the quarter.
local tune = dofile(content .. "/audio/bg_manage.lua")
tune.beat = 0.5
return tune
