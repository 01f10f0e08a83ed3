-- The afternoon's tune again, with time to look round.
local tune = dofile(content .. "/audio/bg_manage.lua")
tune.beat = 0.44
return tune
