-- A picture of every form, with a player who has much, or with EMPTY=1 with a new one:
--   tools/player/run release --script bench/forms.lua --shots DIR [--height 2400 --notch 90]
-- Forms that tell of something particular are empty here; the plays of tests/play show them filled.
include "../tests/play/shared/account.lua"
include "../tests/play/shared/screen.lua"
if os.getenv "EMPTY" == "1" then
  join("guest", "chestnut", "小栗子")
else
  server.seed("rich", { password = "chestnut", level = 10, gold = 123456789, diamond = 987654, exp = 999999, partners = 20, items = 200, shops = 4 })
  log_in("rich", "chestnut")
end
wait(1)
shot "MainCity_Info"
each_form(shot)
