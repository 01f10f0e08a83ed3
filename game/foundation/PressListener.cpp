/*
 * Sorts pointer events into the three handlers of a press. OnPointer relies on Takes: what is
 * neither press nor release counts as an exit, so a further kind needs its own branch.
 */
#include "game/foundation/PressListener.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace Global {

using Engine::PointerKind;

bool PressListener::Takes(PointerKind kind) const {
  HOTFIX_RETURN(bool, this, kind);
  return kind == PointerKind::Press || kind == PointerKind::Release || kind == PointerKind::Exit;
}

void PressListener::OnPointer(const Engine::PointerEvent& event) {
  HOTFIX(this, event);
  if (event.kind == PointerKind::Press) return OnPointerDown();
  if (event.kind == PointerKind::Release) return OnPointerUp();
  OnPointerExit();
}

}  // namespace Global
