-- What something costs while the floor stands still, which would be measured as well.

--- Processor time of the frames in milliseconds, and what went beside them: to loading and to the music.
function cost(what)
  local before, frames_before = processor_time()
  what()
  local after, frames_after = processor_time()
  local frames = frames_after - frames_before
  return frames * 1000, (after - before - frames) * 1000
end

--- Pictures load in real time, however fast a play goes.
function wait_for_loading()
  repeat
    local _, beside = cost(function() os.execute "sleep 0.3" end)
  until beside < 20 -- the music goes on
end

function stop_floor()
  state "for _, shop in pairs(SysDefine.dicShops) do shop.aiManager.isInit = false shop.NPC_ParentNode:SetActive(false) end"
end
