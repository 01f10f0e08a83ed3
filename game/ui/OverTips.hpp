#pragma once
#include "game/ui/UIComponent.hpp"

namespace UIFW {

/// What covers the whole screen also covers the toasts that still show. They lie over pop-ups otherwise.
class OverTips final : public UIComponent {
 protected:
  void Shown() override;
  void Opened() override;
  void Hidden() override;
};

}  // namespace UIFW
