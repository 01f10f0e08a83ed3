-- New themes come with the new day, at five in the morning, to who has the list open.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut", level = 2 })
log_in("chef1", "chestnut")

local hour, sinceEight = 3600, state "PlayerKernalData.GetInstance().Timestamp" % 3600
local function left() return text("RefreshTime"):match ">(%d+:%d%d)<" end

-- In naps that the link outlasts.
local function sleep(seconds)
  while seconds > 0 do
    background(math.min(seconds, 300))
    wait(0.1)
    seconds = seconds - 300.1
  end
end

open "PopExhibitionUIForm"
wait(1)
expect("after eight", left(), "21:00")
sleep(16 * hour + 1800 - sinceEight)
wait(31)
expect("after midnight", left(), "4:30")
sleep(4 * hour + 1680)
wait(31)
expect("shortly before the new day", left(), "0:01")
local asked = #sent "C2S_ExhibitionRefresh"
wait(60)
expect("as it begins", left(), "24:00")
expect("the list is asked for", #sent "C2S_ExhibitionRefresh" > asked, true)
expect("the price isn't paid", player().Diamonds, 200)
