-- The restaurant stands after the login, in the light of the hour, and follows the player's fingers.
include "shared/account.lua"

local function near(what, is, wanted, allowed)
  if math.abs(is - wanted) > allowed then error(("%s is %g, not %g"):format(what, is, wanted), 2) end
end

local function size() return state("Global.SysDefine").currCamSize end

join("chef1", "chestnut", "小栗")
near("the map's place", place "shop:0", 540, 0)

drag("shop:0", -200, 100)
local x, y = place "shop:0"
near("how far the map went", x, 340, 15)
near("how high the map went", y, 1060, 10)
shot "dragged"

pinch(200, 900, 2)
expect("the nearest view", size(), 4.5)
shot "near"
pinch(900, 100, 3)
expect("the widest view", size(), 20)
shot "wide"

-- At each edge the town still fills the screen.
for corner, way in pairs { left = { 900, 700 }, right = { -900, -700 } } do
  for _ = 1, 3 do drag("shop:0", way[1], way[2]) end
  shot("wide-" .. corner)
end

local midnight = 1766620800 - 8 * 3600
for name, minute in pairs { ["09-59"] = 599, ["10-00"] = 600, ["18-00"] = 1080 } do
  server.clock(midnight + minute * 60)
  restart()
  wait_to_see("LoginUIForm", 20)
  enter_game()
  wait(0.5)
  shot(name)
end
