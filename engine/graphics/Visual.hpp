#pragma once
#include <cstdint>

#include "engine/core/Geometry.hpp"
#include "engine/scene/Node.hpp"

namespace Engine {

/// A component that affects how its node, or the nodes below it, are drawn.
class Visual : public Component {
 public:
  enum class Role : std::uint8_t { Graphic, Sprite, Canvas, Mask, Clip, Fade };
  const Role role;

  /// Whether a touch at a point in the world may reach this node and those below it. Asked of the touched
  /// node and all its ancestors.
  virtual bool LetsTouch(Vec3 /*place*/) const { return true; }

  /// Calls `visit` with the active visuals of a node.
  template <class F>
  static void Each(const Node& node, F&& visit, bool hiddenToo = false) {
    for (auto& component : node.Components())
      if (component->visual && (hiddenToo || component->IsShown())) visit(static_cast<Visual&>(*component));
  }

 protected:
  explicit Visual(Role r) : role(r) { visual = true; }
};

}  // namespace Engine
