-- The afternoon's tune, as one hums it when everybody comes at once.
local tune = dofile(content .. "/audio/bg_manage.lua")
tune.beat = 0.25
return tune
