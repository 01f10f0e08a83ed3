#include "game/city/tutorial/GuideEventTrigger.hpp"

#include "engine/input/Input.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

namespace Control {

bool GuideEventTrigger::Takes(Engine::PointerKind kind) const {
  HOTFIX_RETURN(bool, this, kind);
  return kind == Engine::PointerKind::Tap && !onClick.Empty();
}

void GuideEventTrigger::OnPointer(const Engine::PointerEvent& event) {
  HOTFIX(this, event);
  onClick();
}

/// A button that closes its own form hides this one before the tap gets here.
void GuideEventTrigger::Hidden() {
  HOTFIX(this);
  const auto& input = Engine::Input::Current();
  for (const int number : input.Fingers()) {
    const auto& finger = input.PointerOf(number);
    if (finger.released && finger.over && finger.over->IsChildOf(GetNode())) return onClick();
  }
}

}  // namespace Control
