-- The lessons go on although the link is lost in three of them, each time with the reply to what was taught.
cuts = { 2017, 2005, 2008 }
include "lessons.lua"
expect("links still to lose", #cuts, 0)
