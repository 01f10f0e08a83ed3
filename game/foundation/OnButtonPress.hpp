#pragma once
#include "engine/reflect/Property.hpp"

#include "game/foundation/PressListener.hpp"

namespace Engine {
class Button;
}

namespace Global {

/// Clicks the button of its object while that is held: again and again, or once.
class OnButtonPress : public PressListener {
 public:
  Engine::Ref<Engine::Button> button;

  void BtnIniSet(bool continueClick, float delay);
  /// Whether the one click of this press is done.
  Engine::Property<bool> IsCall() const;

 protected:
  void OnPointerDown() override;
  void OnPointerUp() override;
  void OnPointerExit() override;
  void Update() override;
  void Hidden() override;

 private:
  bool isCall = false;
  float _delay = 0.5f;  // seconds before a click
  bool _isDown = false;
  double _lastIsDownTime = 0;  // game time of the press or of the last click
  bool continueClick = true;
};

}  // namespace Global
