/*
 * Passes each of the three press events on to its delegate, and drops the event if none is set.
 */
#include "game/foundation/PressCalls.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace Global {

void PressCalls::OnPointerDown() {
  HOTFIX(this);
  if (downCallBack) downCallBack();
}

void PressCalls::OnPointerUp() {
  HOTFIX(this);
  if (upCallBack) upCallBack();
}

void PressCalls::OnPointerExit() {
  HOTFIX(this);
  if (exitCallBack) exitCallBack();
}

}  // namespace Global
