-- The afternoon's tune again, with time to look round.
return loadfile(content .. "/audio/bg_manage.lua")(0.44)
