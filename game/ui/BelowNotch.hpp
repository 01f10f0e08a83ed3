#pragma once
#include "engine/scene/Component.hpp"

namespace UIFW {

/// Hangs its node below the display's cut-out. What reaches from edge to edge only begins there.
class BelowNotch final : public Engine::Component {
 protected:
  void Wake() override;
};

}  // namespace UIFW
