-- Four restaurants that nobody looks after for a while: they share one stock, and their takings pile up.
include "shared/account.lua"
include "shared/chain.lua"

wait(1800)
for _, reply in ipairs(received(2055)) do expect("an order's dishes", reply.Result, 1) end

-- All of it is there when somebody comes, coin by coin, and the server adds what the game shows.
local lying = state [[ (function()
  local pieces, nodes = 0, 0
  for _, drop in ipairs(shop().lisGolds) do pieces, nodes = pieces + 1 + #drop.below, nodes + 1 end
  return { pieces = pieces, nodes = nodes }
end)() ]]
expect("much lies about", lying.pieces > 100, true)
expect("it is drawn as little", lying.nodes < 60, true)
shot "piles"
local told = #sent(1021) + #sent(1075)
state "for _ = 1, #shop().lisGolds do shop().lisGolds[1]:GoldGuide() end"
wait(0.2) shot "picked-up"
wait(2)
expect("what the server was told", #sent(1021) + #sent(1075) - told >= lying.pieces, true)
expect("what is left", state "#shop().lisGolds" < 5, true)
