-- A first look at the game, from its start on.
wait(1) shot "1-notice"
wait_for(function() return not visible "ReportRoot" end, 5)
wait(0.1) shot "2-loading"
wait_for(function() return exists "MainScene" end, 30, "the main scene")
wait(1) shot "3-main"
