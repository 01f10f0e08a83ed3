#pragma once
#include "engine/core/Delegate.hpp"

#include "game/foundation/PressListener.hpp"

namespace Global {

/// Tells another component when a finger goes down on its object, and up again. A finger that begins to drag
/// something else leaves first.
class PressCalls : public PressListener {
 public:
  Engine::Delegate<void()> downCallBack, upCallBack, exitCallBack;

 protected:
  void OnPointerDown() override;
  void OnPointerUp() override;
  void OnPointerExit() override;
};

}  // namespace Global
