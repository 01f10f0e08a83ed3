-- The lessons go on although the link is lost in three of them, each time with the reply to what was taught.
cuts = { "S2C_SetStaff", "S2C_RestrUpgrade", "S2C_BuyFurniture" }
include "lessons.lua"
expect("links still to lose", #cuts, 0)
