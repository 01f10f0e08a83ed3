#pragma once
#include "engine/core/Delegate.hpp"

#include "game/foundation/PressListener.hpp"

namespace Global {

/// Tells another component when a finger goes down on its object, and up again.
class PressCalls : public PressListener {
 public:
  Engine::Delegate<void()> downCallBack, upCallBack;

 protected:
  void OnPointerDown() override;
  void OnPointerUp() override;
  void OnPointerExit() override;
};

}  // namespace Global
