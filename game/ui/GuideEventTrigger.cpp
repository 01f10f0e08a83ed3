/*
 * Claims taps whether or not onClick has handlers, and passes them the node that carries this
 * component.
 */
#include "game/ui/GuideEventTrigger.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace UIFW {

bool GuideEventTrigger::Takes(Engine::PointerKind kind) const {
  HOTFIX_RETURN(bool, this, kind);
  return kind == Engine::PointerKind::Tap;
}

void GuideEventTrigger::OnPointer(const Engine::PointerEvent& event) {
  HOTFIX(this, event);
  onClick(&GetNode());
}

}  // namespace UIFW
