-- What may happen to two restaurants in one day: nobody at the till, an order that the server refuses, new staff,
-- more guests than places, a rush, and a larger room.
include "shared/account.lua"
include "shared/floor.lua"
include "shared/chain.lua"

local function all_well()
  local problems = floor_problems()
  if problems ~= "" then shot "floor" error(problems, 2) end
end
local function staff(post, cards)
  state(("player().StaffMap[0][%d] = { %s } MessageCenter.SendMessage 'AdjustCardWork'"):format(post, cards))
end
local function guests_in(shop_id) return state(("#SysDefine.dicShops[%d].aiManager.customerMap"):format(shop_id)) end
local function post(message, shop_id)
  state(("MessageCenter.SendMessage(%q, KeyValuesUpdate(nil, %d))"):format(message, shop_id))
end
local function invite(count, shop_id)
  state(("for _ = 1, %d do SysDefine.dicShops[%d].aiManager:GenerateNextCustomerGroup(true) end"):format(count, shop_id))
end
local function paid(shop_id)
  local count = 0
  for _, message in ipairs(sent "C2S_DROP_GOLD") do if (message.shopId or 0) == shop_id then count = count + 1 end end
  return count
end

wait(60)
all_well()

-- Without a cashier those who have eaten keep their tables.
staff(4, "")
wait(20)
local before = paid(0)
wait(60)
expect("those who paid nobody", paid(0), before)
wait_for("#shop().aiManager.checkoutQueue > 0", 60, "somebody who wants to pay")
all_well()
staff(4, "4107")
wait(20)
if paid(0) == before then error "nobody pays the new cashier" end

-- A refused order: the game asks for the stock, and serves again.
local asked, served = #sent "C2S_Backpack", #sent "C2S_CookedFoodConsume"
server.fail "S2C_CookedFoodConsume"
wait_for(function() return #sent "C2S_Backpack" > asked end, 60, "a look at the stock")
wait_for(function() return #sent "C2S_CookedFoodConsume" > served + 2 end, 60, "another order that is served")
forget_messages() -- the floor's check minds a refusal
all_well()

-- The waiters change while one of them carries dishes.
invite(3, 0)
wait_for("(function() for _, waiter in pairs(shop().aiManager.waiterWorkingMap) do if waiter.data.order then return true end end end)()", 60, "a waiter with dishes")
staff(3, "4105")
staff(2, "4103, 4102")
all_well()
wait(60)
all_well()

-- More guests than the room holds.
invite(25, 0)
wait_for("#shop().aiManager.customerQueue > 8", 60, "a long queue")
shot "queue"
wait(30)
if state "#shop().aiManager.customerQueue > 12" then error "the queue has no end" end
all_well()

-- A rush in one of them. The other goes on as before.
local elsewhere = guests_in(1)
post("BeginFever", 0)
expect("guests before the rush", guests_in(0), 0)
expect("guests elsewhere", guests_in(1), elsewhere)
wait(3)
expect("guests during the countdown", guests_in(0), 0)
post("StartFever", 0)
local paid_before = paid(0)
wait(30)
if guests_in(0) < 6 then error "nobody comes to the rush" end
shot "rush"
all_well()
expect("payments told during the rush", paid(0), paid_before)
post("EndFever", 0)
expect("guests after the rush", guests_in(0), 0)
expect("coins after the rush", state "#shop().lisGolds", 0)
wait(60)
all_well()

-- A larger room for the second one, with guests at tables, in the queue and on their ways.
invite(15, 1)
wait_for("#SysDefine.dicShops[1].aiManager.customerQueue > 4", 60, "a queue elsewhere")
invite(2, 1)
state [[
  AI_Helper.UpdateShop(LuaHelper.GetInstance():GetLuaEnv(), 1, 2)
  local growth, places = SysDefine.dicShops[1].role_Grow, player().dicUserFurniture[1]
  for i, place in ipairs(growth.furn_pos) do
    local piece = PosToFurniture()
    piece.usingFurni = 20000 + math.floor(tonumber(growth.furn_id[i]) % 1000 // 100) * 100 + 1
    places[place] = piece
  end
]]
post("UpgradeShopFinish", 1)
all_well()
wait(60)
all_well()
local paid_upgraded = paid(1)
wait(60)
all_well()
if paid(1) == paid_upgraded then error "nobody pays in the larger room" end
