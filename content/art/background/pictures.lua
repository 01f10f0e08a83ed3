-- Everything of the restaurant's scene that doesn't move.
local folder = content .. "/art/background/"
local made = dofile(folder .. "rooms.lua")
return made
