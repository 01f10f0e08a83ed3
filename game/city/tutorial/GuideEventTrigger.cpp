#include "game/city/tutorial/GuideEventTrigger.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace Control {

bool GuideEventTrigger::Takes(Engine::PointerKind kind) const {
  HOTFIX_RETURN(bool, this, kind);
  return kind == Engine::PointerKind::Tap && !onClick.Empty();
}

void GuideEventTrigger::OnPointer(const Engine::PointerEvent& event) {
  HOTFIX(this, event);
  onClick();
}

}  // namespace Control
