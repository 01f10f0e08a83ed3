-- Every outing, left in every way after every move; tests/play tries one of the ways each time. PLACE=cellar or OUTING="the rival" takes
-- a part of it.
--   tools/player/run release --script bench/left.lua
function include(file) return dofile("tests/play/" .. file) end

every_way_out = true
for _, place in ipairs { "arena", "cellar", "journey", "visitors" } do
  if (os.getenv "PLACE" or place) == place then
    include(place .. "_left.lua")
    restart()
  end
end
print(times_left .. " times left, and all is as before")
