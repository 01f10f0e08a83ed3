/*
 * Times a held press in Update and clicks the button once the delay has passed; release, exit and
 * hiding all end the press.
 */
#include "game/foundation/OnButtonPress.hpp"

#include "engine/core/Clock.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"
#include "engine/ui/Button.hpp"

namespace Global {

void OnButtonPress::BtnIniSet(bool isContinued, float delay) {
  HOTFIX(this, isContinued, delay);
  if (!button) button = GetNode().Get<Engine::Button>();
  continueClick = isContinued;
  _delay = delay;
}

bool OnButtonPress::IsCall() const {
  HOTFIX_RETURN(bool, this);
  return isCall;
}

void OnButtonPress::OnPointerDown() {
  HOTFIX(this);
  _isDown = true;
  _lastIsDownTime = Engine::Clock::Shared().Game();
}

void OnButtonPress::OnPointerUp() {
  HOTFIX(this);
  _isDown = isCall = false;
}

void OnButtonPress::OnPointerExit() {
  HOTFIX(this);
  _isDown = isCall = false;
}

void OnButtonPress::Update() {
  HOTFIX(this);
  if (!_isDown || isCall || !button || !button->interactable) return;
  const double now = Engine::Clock::Shared().Game();
  if (now - _lastIsDownTime <= _delay) return;
  // The next delay runs from this frame, not from when the click was due: with a delay of 0.5, a
  // click at 2.6 puts the next one after 3.1.
  _lastIsDownTime = now;
  // For a single click this blocks Update until the press ends.
  isCall = !continueClick;
  button->Click();
}

void OnButtonPress::Hidden() {
  HOTFIX(this);
  _isDown = isCall = false;
}

}  // namespace Global
