#pragma once
#include "engine/core/Geometry.hpp"
#include "engine/core/Ref.hpp"

namespace Engine {

class Camera;
class Node;

/// What a pointer meets in the interface of the current scene.
struct Hit {
  Ref<Node> node;      // none where only the world lies below
  Ref<Camera> camera;  // that shows it

  /// The top-most graphic that catches touches at a place on the Screen, leaving out a node and what hangs
  /// below it.
  static Hit At(Vec2 onScreen, const Node* without = nullptr);
};

}  // namespace Engine
