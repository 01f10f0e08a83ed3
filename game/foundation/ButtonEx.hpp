#pragma once
#include "engine/core/Delegate.hpp"

#include "game/foundation/PressListener.hpp"

namespace Global {

/// Tells a tap from a long press, which repeats as long as it lasts.
class ButtonEx : public PressListener {
 public:
  float pressTime = 0.5f;    // seconds until the first repeat; what is shorter is a tap
  float invokeTime = 0.15f;  // from one repeat to the next

  Engine::Delegate<void()> callback;       // the long press, and each repeat
  Engine::Delegate<void()> shortCallback;  // the tap
  Engine::Delegate<void()> upCallback;     // every release, wherever the finger is by then

 protected:
  void OnPointerDown() override;
  void OnPointerUp() override;
  void OnPointerExit() override;
  void Update() override;
  void Hidden() override;

 private:
  double lastTime = 0;   // game time of the press or of the last repeat; 0: not pressed
  bool isPress = false;  // this press has become a long one
};

}  // namespace Global
