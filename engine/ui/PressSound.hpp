#pragma once
#include <string>

#include "engine/core/Delegate.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

/// Names what is heard when the widget on its node is tapped. A widget without one makes the usual sound.
class PressSound final : public Component {
 public:
  std::string name;  // empty: nothing is heard

  /// Whoever plays sounds hears here of each tap; none: the usual sound.
  inline static Delegate<void(const Ref<PressSound>&)> onTap;
};

}  // namespace Engine
