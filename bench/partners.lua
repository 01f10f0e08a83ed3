-- What the choice among 300 partners costs, in processor time:
-- tools/player/run release --script bench/partners.lua
include "../tests/play/shared/account.lua"

server.seed("many", { password = "chestnut", partners = 300 })
log_in("many", "chestnut")

-- The tables have ten; all others look like the first.
state [[
  LuaHelper.GetInstance():DoString([=[
    for id = 4111, 4410 do
      local row = { id = id }
      for field, value in pairs(card4101) do row[field] = row[field] or value end
      _G["card" .. id] = row
    end
  ]=], "partners")
]]
state "SysDefine.manageCurrentPortType = 2"
state "Net_Helps.SendMsgUserCardInfo()"
wait(0.5)

local function cost(what)
  local before = processor_time()
  what()
  return (processor_time() - before) * 1000
end
for time = 1, 3 do
  local opening = cost(function() open "PopManageUIForm" end)
  local rows = state "#component('PopManageUIForm', PopManageUIForm).cards.rows"
  wait(0.5)
  local scrolling = cost(function() drag("Pop_RoleModule_bg#5", 0, 600, 1) end)
  print(("%d partners: %.1f ms to open, %.2f ms a frame to scroll"):format(rows, opening, scrolling / 60))
  tap "PopManageUIForm/ExitBtn"
end

-- The list of all. It is built when the server has told who is here.
for time = 1, 3 do
  local opening = cost(function() open "PartnerUIForm" wait(0.2) end)
  local cells = state "#component('PartnerUIForm', PartnerUIForm).cells.rows"
  local scrolling = cost(function() drag("PartnerUIForm/CardList", 0, 600, 1) end)
  print(("%d cards: %.1f ms to open, %.2f ms a frame to scroll"):format(cells, opening, scrolling / 60))
  open "MainCity_Info"
  wait(0.2)
end
