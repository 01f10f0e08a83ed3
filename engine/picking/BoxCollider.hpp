#pragma once
#include <string_view>

#include "engine/core/Geometry.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

class Camera;

/// A flat box that makes its node respond to taps in the world, whether its picture is shown or not.
class BoxCollider final : public Component {
 public:
  /// In the node's own coordinates. By default, it is set to that of the node's sprite when the collider
  /// wakes.
  Box area;

  /// The front-most collider that a camera sees at a point on the Screen; of several at the same depth, the
  /// one that is drawn last. With a tag, only nodes with this tag count.
  static Ref<Node> Pick(const Camera& camera, Vec2 onScreen, std::string_view tag = {});

 protected:
  void Wake() override;

 private:
  bool Covers(Vec3 world) const;
};

}  // namespace Engine
