-- The afternoon's tune as the band plays it at the fair.
return loadfile(content .. "/audio/bg_manage.lua")(0.3)
