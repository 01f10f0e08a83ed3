#pragma once
#include <string_view>

#include "engine/core/Geometry.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

class Camera;

/// A flat box that makes its node something to be picked in the world, whether its picture is shown or not.
class BoxCollider final : public Component {
 public:
  /// In the node's own coordinates. Left empty, it becomes that of the node's sprite when the collider wakes.
  Box area;

  /// What a camera sees first at a place on the Screen: the nearest, and of those equally near the one that
  /// is drawn over the others. With a tag, it looks through all that have another one.
  static Ref<Node> Pick(const Camera& camera, Vec2 onScreen, std::string_view tag = {});

 protected:
  void Wake() override;

 private:
  bool Covers(Vec3 world) const;
};

}  // namespace Engine
