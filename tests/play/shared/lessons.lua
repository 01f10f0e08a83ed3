-- What a player does whom the tutorial takes by the hand.

--- Taps what it wants; false while it wants nothing.
function follow_hand()
  if visible "AnyClickBtn" then tap "AnyClickBtn"
  elseif visible "OtherClickBtn" then tap "OtherClickBtn"
  elseif visible "GuideUIForm/Mask" then
    local x, y = place "GuideUIForm/Mask"
    tap { x = x, y = y }
  else
    return false
  end
  return true
end
