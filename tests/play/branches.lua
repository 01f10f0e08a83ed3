-- Four restaurants that nobody looks after for an hour: they share one stock, and their takings pile up.
include "shared/account.lua"
include "shared/chain.lua"

--- How many orders each restaurant has served in the next minutes.
local function serve(minutes)
  local before = #sent "C2S_CookedFoodConsume"
  wait(minutes * 60)
  local served, requests = { [0] = 0, 0, 0, 0 }, sent "C2S_CookedFoodConsume"
  for i = before + 1, #requests do
    local shop = requests[i].shopId or 0
    served[shop] = served[shop] + 1
  end
  return served
end

-- Where nobody serves or nobody cooks, guests wait. The other restaurants go on as before.
local served = serve(10)
state "player().StaffMap[2][3] = {} player().StaffMap[3][2] = {} MessageCenter.SendMessage 'AdjustCardWork'"
for _ = 1, 5 do
  local now = serve(10)
  expect("orders served without waiters", now[2], 0)
  for shop = 0, 1 do
    if now[shop] < 0.75 * served[shop] then error(("restaurant %d serves %d orders, and %d before"):format(shop, now[shop], served[shop])) end
  end
end
for _, reply in ipairs(received "S2C_CookedFoodConsume") do expect("an order's dishes", reply.Result, 1) end

-- All of it is there when somebody comes, coin by coin, and the server adds what the game shows.
local lying = state [[ (function()
  local pieces, nodes = 0, 0
  for _, drop in ipairs(shop().lisGolds) do pieces, nodes = pieces + 1 + #drop.below, nodes + 1 end
  return { pieces = pieces, nodes = nodes }
end)() ]]
expect("much lies about", lying.pieces > 100, true)
expect("it is drawn as little", lying.nodes < 60, true)
shot "piles"
local told = #sent "C2S_PickupGold" + #sent "C2S_ExpIncome"
state "for _ = 1, #shop().lisGolds do shop().lisGolds[1]:GoldGuide() end"
wait(0.2) shot "picked-up"
wait(2)
expect("what the server was told", #sent "C2S_PickupGold" + #sent "C2S_ExpIncome" - told >= lying.pieces, true)
expect("what is left", state "#shop().lisGolds" < 5, true)
