-- How long a player waits from the start of the program to the main scene, the health notice left out:
-- tools/player/run release --script bench/start.lua
local notice = 2
for _ = 1, 5 do
  local begun, steps = now(), 0
  restart()
  repeat
    wait(1 / 60)
    steps = steps + 1
    while now() - begun < steps / 60 do end  -- at the player's own pace
  until exists "MainScene"
  print(("start to main scene: %.2f s"):format(now() - begun - notice))
end
