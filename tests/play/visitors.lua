-- Who comes without being hungry: a thief, driven off and another time too quick; a rich man; litter.
include "shared/account.lua"

random(11)
join("chef1", "chestnut", "小栗")

local function who(class) return { name = class, node = ("all(%s)[1]:GetNode()"):format(class) } end
local function comes(class, seconds) wait_for(("#all(%s) > 0"):format(class), seconds) end
local function goes(class, seconds) wait_for(("#all(%s) == 0"):format(class), seconds) end
local function coins() return state "#shop().lisGolds" end

comes("ThiefController", 310)
wait_for("all(ThiefController)[1]:CheckCanAttacked()", 30)
film("thief", 2, { pictures = 4, around = who "ThiefController" })
-- A coin in front of him is picked up first.
for left = 2, 0, -1 do
  while state "all(ThiefController)[1]:data().beAttackCount" > left do
    local x, y = place(who "ThiefController")
    tap { x = x, y = y + 60 }
    wait(0.2)
  end
end
shot "driven-off"
expect("the thief stays", state "all(ThiefController)[1]:CheckCanAttacked()", false)
goes("ThiefController", 30)

-- The next one is left alone.
comes("ThiefController", 310)
wait_for("#shop().lisGolds > 0", 60)
local before = coins()
wait_for("all(ThiefController)[1]:data().lastPickUpTime > 0", 60)
film("theft", 1, { pictures = 4, around = who "ThiefController" })
shot "stolen"
goes("ThiefController", 90)
