-- What something costs while the floor stands still, which would be measured as well.

--- Processor time in milliseconds.
function cost(what)
  local before = processor_time()
  what()
  return (processor_time() - before) * 1000
end

function stop_floor()
  state "for _, shop in pairs(SysDefine.dicShops) do shop.aiManager.isInit = false shop.NPC_ParentNode:SetActive(false) end"
end
