-- A day in four restaurants, looked at each minute: nobody is forgotten, and nothing piles up.
--   tools/player/run release --script bench/day.lua
include "../tests/play/shared/account.lua"
include "../tests/play/shared/floor.lua"
include "../tests/play/shared/chain.lua"

--- What the player does, or the hub for him.
local function collect()
  state "for _, shop in pairs(SysDefine.dicShops) do for _ = 1, #shop.lisGolds do shop.lisGolds[1]:GoldGuide() end end"
end

local first
for hour = 1, 24 do
  for _ = 1, 60 do
    collect()
    watch_floor(1)
  end
  collect()
  wait(1)
  local now = count()
  first = first or now
  print(("%2d h: %d nodes, %d components, %d tweens, %d listeners, %.0f s of processor time, %d groups have paid")
    :format(hour, now.nodes, now.components, now.tweens, now.listeners, processor_time(), #sent(1088)))
  if now.nodes > first.nodes * 1.3 or now.listeners > first.listeners * 1.3 then error "things pile up" end
end
