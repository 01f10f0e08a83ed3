-- What the choice among 300 partners costs, in processor time:
-- tools/player/run release --script bench/partners.lua
include "../tests/play/shared/account.lua"
include "shared/cost.lua"

server.seed("many", { password = "chestnut", partners = 300, equipment = 2000 })
log_in("many", "chestnut")

-- The tables have twenty; all others look like the first.
state [[
  LuaHelper.GetInstance():DoString([=[
    for id = 4121, 4410 do
      local row = { id = id }
      for field, value in pairs(card4101) do row[field] = row[field] or value end
      _G["card" .. id] = row
    end
  ]=], "partners")
]]
state "SysDefine.manageCurrentPortType = 2"
state "Net_Helps.SendMsgUserCardInfo()"
wait(0.5)

for time = 1, 3 do
  local opening = cost(function() open "PopManageUIForm" end)
  local rows = state "#component('PopManageUIForm', PopManageUIForm).cardIds"
  wait(0.5)
  local scrolling = cost(function() drag("Pop_RoleModule_bg#5", 0, 600, 1) end)
  print(("%d partners: %.1f ms to open, %.2f ms a frame to scroll"):format(rows, opening, scrolling / 60))
  tap "PopManageUIForm/ExitBtn"
end

-- Lists that only keep what is in view: all partners, and what they could wear.
local function long_list(what, reach, list)
  for time = 1, 3 do
    local opening = cost(function() reach() wait(0.2) end)
    local standing = cost(function() wait(1) end)
    local scrolling = cost(function() drag(list, 0, 1200, 1) end)
    print(("%s: %.1f ms to open, %.2f ms a frame to scroll, %.2f to stand"):format(what, opening, scrolling / 60, standing / 60))
    state "UIHelps.GotoUIForm(nil, 'MainCity_Info')"
    wait(0.2)
  end
end
local partners = state "#player():OwnedCards()"
long_list(partners .. " partners", function() open "PartnerUIForm" end, "PartnerUIForm/CardList")
local pieces = state "#player().EquipDatas"
long_list(pieces .. " pieces", function()
  state "BlackBoard.Instance.selectEquipCardId = 4405"
  open "EquipUIForm"
end, "ReplaceScroll")
long_list(pieces .. " pieces in the bag", function()
  open "PopBackpackSysUIForm"
  tap "Btn_EquipmentBg"
end, "PopBackpackSysUIForm/DetailsContent")
