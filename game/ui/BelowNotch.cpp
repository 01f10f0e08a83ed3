/*
 * Makes room for the notch once, on waking.
 */
#include "game/ui/BelowNotch.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"

#include "game/ui/UIHelps.hpp"

namespace UIFW {

void BelowNotch::Wake() {
  HOTFIX(this);
  const Engine::Rect* rect = GetNode().GetRect();
  // Different anchor heights, such as 0 and 1, mean a stretched node, which only has its top
  // adjusted. With equal ones the whole node moves.
  const bool reachesDown = rect && rect->AnchorMin().y < rect->AnchorMax().y;
  if (reachesDown)
    UIHelps::AdjustTopByNotch(GetNode());
  else
    UIHelps::MoveByNotch(GetNode());
}

}  // namespace UIFW
