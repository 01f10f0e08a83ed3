#pragma once
#include "engine/core/Delegate.hpp"
#include "engine/ui/Pressable.hpp"

namespace Engine {

/// Calls its listeners when it is tapped.
class Button final : public Pressable {
 public:
  Event<> onClick;

  /// Simulates a tap; works even if the button isn't interactable.
  void Click() { onClick(); }

 protected:
  void OnTap() override { onClick(); }
};

}  // namespace Engine
