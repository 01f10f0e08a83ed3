-- A week in four restaurants, looked at each minute: nobody is forgotten, nothing piles up, and a step costs as much at its
-- end as at its beginning. The last day nobody picks anything up.
--   tools/player/run release --script bench/day.lua
include "../tests/play/shared/account.lua"
include "../tests/play/shared/floor.lua"
include "../tests/play/shared/chain.lua"

--- What the player does, or the hub for him.
local function collect()
  state "for _, shop in pairs(SysDefine.dicShops) do for _ = 1, #shop.lisGolds do shop.lisGolds[1]:GoldGuide() end end"
end

local first
for day = 1, 7 do
  local begun = processor_time()
  for minute = 1, 24 * 60 do
    if minute % 60 == 0 then forget_messages() end
    if day < 7 then collect() end
    watch_floor(1)
  end
  local now = count()
  now.memory, now.time = most_memory(), processor_time() - begun
  print(("day %d: %d nodes, %d components, %d tweens, %d listeners, %.0f MB, %.0f s of processor time")
    :format(day, now.nodes, now.components, now.tweens, now.listeners, now.memory, now.time))
  io.stdout:flush()
  first = first or now
  for _, what in ipairs {"nodes", "listeners", "memory", "time"} do
    local most = day < 7 and 1.3 or 2
    if now[what] > first[what] * most then error(("%s: %.0f, and %.0f on the first day"):format(what, now[what], first[what])) end
  end
end
