-- The processor time that the game takes for the 29 replies after a login, with a player who owns more than anybody:
-- tools/player/run release --script bench/loading.lua
include "../tests/play/shared/account.lua"

server.seed("rich", { password = "chestnut", partners = 300, items = 2000, equipment = 500, shops = 2 })
write_account("rich", "chestnut")
tap "Btn_login"
wait(1)
for round = 1, 5 do
  tap "GameStartBtn"
  wait_for_form("LoadingUIForm", 5)
  local replies, used, steps = #received "S2C_SevenDayLogin", processor_time(), 0
  repeat
    wait(1 / 60)
    steps = steps + 1
  until #received "S2C_SevenDayLogin" > replies
  wait(1 / 60)
  print(("29 replies in %d steps: %.1f ms"):format(steps, (processor_time() - used) * 1000))
  wait_for_form("MainCity_Info", 10)
  background(600)
  wait_for_form("LoginUIForm", 3)
  wait_for(function() return text "ServerNameText" ~= "" end, 8, "the server")
end
