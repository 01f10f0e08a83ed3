-- The lessons go on although the link is lost in some of them, each time with the reply to what was taught or claimed.
cuts = { "S2C_FINISH_MAIN_TASK", "S2C_SetStaff", "S2C_RestrUpgrade", "S2C_BuyFurniture" }
include "lessons.lua"
expect("links still to lose", #cuts, 0)
