#pragma once
#include <cstdint>

#include "engine/scene/Component.hpp"

namespace Engine {

/// A component that has a part in how its node, or what hangs below it, is drawn.
class Visual : public Component {
 public:
  enum class Role : std::uint8_t { Graphic, Sprite, Canvas, Mask, Clip, Fade };
  const Role role;

 protected:
  explicit Visual(Role r) : role(r) { visual = true; }
};

}  // namespace Engine
