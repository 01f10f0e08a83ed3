--- The game's own config tables, as its scripts know them: Tables.item900002, Tables.itemIds, …
Tables = {}

local script = host.GameData()
if script then assert(load(script, "@luaData", "t", Tables))() end
