-- The shop's tune on a walk through the quarter.
return loadfile(content .. "/audio/bg_manage.lua")(0.5)
