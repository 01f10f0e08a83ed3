-- Made of what partners say in lua/favour.lua.
return dofile(content .. "/lua/favour.lua").talk
