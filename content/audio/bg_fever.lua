-- The afternoon's tune, as one hums it when everybody comes at once.
return loadfile(content .. "/audio/bg_manage.lua")(0.25)
