#pragma once
#include "engine/core/Delegate.hpp"
#include "engine/ui/Pressable.hpp"

namespace Engine {

/// Tells its listeners of taps.
class Button final : public Pressable {
 public:
  Event<> onClick;

  /// As a tap, but by code: works on one that can't be used, too.
  void Click() { onClick(); }

 protected:
  void OnTap() override { onClick(); }
};

}  // namespace Engine
