/*
 * Turns press events and frame updates into tap, repeat and release callbacks; they share
 * lastTime, where zero means that no press is being timed.
 */
#include "game/foundation/ButtonEx.hpp"

#include <utility>

#include "engine/core/Clock.hpp"
#include "engine/reflect/Hotfix.hpp"

namespace Global {

void ButtonEx::OnPointerDown() {
  HOTFIX(this);
  lastTime = Engine::Clock::Shared().Game();
  isPress = false;
}

void ButtonEx::OnPointerUp() {
  HOTFIX(this);
  const double pressed = std::exchange(lastTime, 0);
  const bool isTap = pressed > 0 && !isPress && Engine::Clock::Shared().Game() - pressed < pressTime;
  if (isTap) shortCallback();
  upCallback();
}

void ButtonEx::OnPointerExit() {
  HOTFIX(this);
  lastTime = 0;
}

void ButtonEx::Update() {
  HOTFIX(this);
  if (!callback || lastTime <= 0 || Engine::Clock::Shared().Game() - lastTime < pressTime) return;
  isPress = true;
  // With the default times, a press at 10.0 calls back at 10.5, then 10.65 and 10.8, since
  // pressTime is still measured from the moved lastTime.
  lastTime += invokeTime;
  callback();
}

void ButtonEx::Hidden() {
  HOTFIX(this);
  lastTime = 0;
}

}  // namespace Global
