-- Who comes without being hungry: a thief, driven off, and another time too quick; a rich man; litter; a merchant.
include "shared/account.lua"

random(11)
join("chef1", "chestnut", "小栗")

local function who(class) return { name = class, node = ("all(%s)[1]:GetNode()"):format(class) } end
local function comes(class, seconds)
  wait_for(("#all(%s) > 0"):format(class), seconds)
  wait_for(("all(%s)[1]:CheckCanAttacked()"):format(class), 30)
end
local function goes(class, seconds) wait_for(("#all(%s) == 0"):format(class), seconds) end

--- Taps somebody until a count has run out. Whatever lies in front is picked up on the way.
local function tap_out(class, count)
  local left = ("all(%s)[1].data.%s"):format(class, count)
  for _ = 1, 30 do
    local x, y = place(who(class))
    tap { x = x, y = y + 60 }
    if state(left) <= 0 then return end
    wait(0.2)
  end
  error(class .. " doesn't feel the taps")
end

-- The merchant walks to and fro, and her sign counts down.
local sign = "all(BusinessController)[1].refreshLabel.text"
wait(2)
expect("the merchant's sign", state(sign):match "^00:5%d:%d%d$" ~= nil, true)
film("merchant", 2, { pictures = 4, around = who "BusinessController" })

comes("ThiefController", 310)
film("thief", 2, { pictures = 4, around = who "ThiefController" })
expect("taps that he bears", state "all(ThiefController)[1].data.beAttackCount", 3)
tap_out("ThiefController", "beAttackCount")
shot "driven-off"
expect("he can still be hit", state "all(ThiefController)[1]:CheckCanAttacked()", false)
goes("ThiefController", 30)

-- The next one is left alone, and gets away with a coin.
comes("ThiefController", 310)
wait_for("all(ThiefController)[1].data.pickGold", 60)
local picked = #sent "C2S_PickupGold"
wait_for("all(ThiefController)[1].data.lastPickUpTime > 0", 60)
film("theft", 1, { pictures = 4, around = who "ThiefController" })
expect("coins told to the server", #sent "C2S_PickupGold", picked)
goes("ThiefController", 90)

-- A rich man pays for each tap, and then goes.
comes("RichManController", 400)
local taps, payments = state "all(RichManController)[1].data.dropCount", #sent "C2S_COIN_IN_COME"
tap_out("RichManController", "dropCount")
shot "paid"
expect("payments", #sent "C2S_COIN_IN_COME" - payments, taps)
goes("RichManController", 30)

-- Litter is worth a few coins.
wait_for("#all(GarbageController) > 0", 200)
local heaps = state "#all(GarbageController)"
local function pick_up() state "for _ = 1, #shop().lisGolds do shop().lisGolds[1]:GoldGuide() end" end
pick_up() -- coins lie over it
wait(1)
payments = #sent "C2S_COIN_IN_COME"
-- Guests pass before it, and the hub may lie over a heap.
for try = 1, 60 do
  pick_up()
  local heap = ("all(GarbageController)[%d]"):format(try % heaps + 1)
  pcall(tap, { name = "litter", node = heap .. ":GetNode()" })
  if not state(heap .. ":CheckCanClear()") then break end
  wait(0.5)
end
film("litter", 1.2, { pictures = 4, around = who "GarbageController" })
wait_for([[
  for _, heap in ipairs(all(GarbageController)) do
    if not heap:CheckCanClear() then return false end
  end
  return true
]], 5, "the swept heap to go")
expect("payments", #sent "C2S_COIN_IN_COME" - payments, 1)

-- After an hour the merchant asks for new goods, once.
local asked = #sent "C2S_RANDOM_SHOP_INFO"
local left, seconds = state(sign):match "^00:(%d%d):(%d%d)$"
wait(math.max(60 * left + seconds - 15, 0))
wait_for(("%s == '00:00:05'"):format(sign), 20)
wait(8)
expect("requests for new goods", #sent "C2S_RANDOM_SHOP_INFO" - asked, 1)
expect("the merchant's sign", state(sign):match "^00:59:%d%d$" ~= nil, true)

-- Somebody with a request waits for an answer.
wait_for("#all(BusinessEventController) > 0 and all(BusinessEventController)[1]:CheckIdle()", 60)
shot "request"
for _ = 1, 10 do
  x, y = place(who "BusinessEventController")
  tap { x = x, y = y + 60 }
  wait(0.3)
  if front() == "BusinessEventsUIForm" then break end
end
expect("the form in front", front(), "BusinessEventsUIForm")
