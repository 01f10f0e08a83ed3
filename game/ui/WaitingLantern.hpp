#pragma once
#include "engine/animation/Tween.hpp"

#include "game/ui/UIComponent.hpp"

namespace UIFW {

/// Swings above all forms while the player waits for the server, and takes no touches. On a good line nobody
/// sees it.
class WaitingLantern final : public UIComponent {
 protected:
  void Wake() override;
  void Update() override;

 private:
  Bound<> sign, lantern;
  Engine::Tween swing;
};

}  // namespace UIFW
