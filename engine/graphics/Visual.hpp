#pragma once
#include <cstdint>

#include "engine/core/Geometry.hpp"
#include "engine/scene/Node.hpp"

namespace Engine {

/// A component that takes part in how its node, or what hangs below it, is drawn.
class Visual : public Component {
 public:
  enum class Role : std::uint8_t { Graphic, Sprite, Canvas, Mask, Clip, Fade };
  const Role role;

  /// Whether a touch at a place in the world may reach the node and what hangs below it. All are asked that
  /// are on the touched object and above it.
  virtual bool LetsTouch(Vec3 /*place*/) const { return true; }

  /// Calls `visit` with those of a node that are shown.
  template <class F>
  static void Each(const Node& node, F&& visit, bool hiddenToo = false) {
    for (auto& component : node.Components())
      if (component->visual && (hiddenToo || component->IsShown())) visit(static_cast<Visual&>(*component));
  }

 protected:
  explicit Visual(Role r) : role(r) { visual = true; }
};

}  // namespace Engine
