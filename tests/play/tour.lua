-- A first look at the game: from its start into the restaurant.
wait(1) shot "1-notice"
wait_for('not visible "ReportRoot"', 5)
wait(0.1) shot "2-loading"
include "shared/account.lua"
wait(0.5) shot "3-login"
join("guest", "chestnut", "小栗子")
wait(2) shot "4-restaurant"
