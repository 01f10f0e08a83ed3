#pragma once
#include "engine/input/PointerEvent.hpp"

namespace Global {

/// Hears when a finger goes down on its object, leaves it, and goes up again.
class PressListener : public Engine::PointerListener {
 public:
  bool Takes(Engine::PointerKind kind) const override;
  void OnPointer(const Engine::PointerEvent& event) override;

 protected:
  virtual void OnPointerDown() = 0;
  /// Wherever the finger is by then.
  virtual void OnPointerUp() = 0;
  virtual void OnPointerExit() = 0;
};

}  // namespace Global
